import { Component, inject, signal } from '@angular/core';
import { tap } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { latinDigits } from '../../../rules/numbers.ts';
import { generalError } from '../../../rules/texts.ts';
import { CourseService } from '../../../services/course.service.ts';
import { OrderService } from '../../../services/order.service.ts';
import type { VideoDirectory, Whereabouts } from '../../../services/records/site.ts';
import { SiteService } from '../../../services/site.service.ts';
import { UserService } from '../../../services/user.service.ts';
import { Files } from '../../../shared/calls/files.ts';
import { loadedOnce, notDone } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';

/** It is about no record. */
type Job = Offer<null>;

const nothingToDo = { refused: 'موردی یافت نشد' };
const mailed = { done: 'ایمیل ارسال شد' };

const job = (text: string, call: Job['call'], own?: Partial<Job>): Job => ({
  text,
  call,
  look: 'quiet',
  done: 'انجام شد',
  refused: generalError,
  failed: generalError,
  ...own,
});

function videoFolder(noun: 'Course' | 'Product', heading: string) {
  const users = inject(UserService);
  const current = loadedOnce(() => users[`GetCurrent${noun}VideosDirectoryName`](), notDone);
  whenPageReturns(current.retry);
  const rename = () =>
    users[`ForceChange${noun}VideosDirectoryName`]().pipe(tap(({ status }) => status === 'Success' && current.retry()));
  return { heading, current, rename };
}

/** The back end's jobs, run by hand; the blocked IP addresses; and where the videos lie. */
@Component({
  selector: 'app-upkeep',
  imports: [FactsComponent, OffersComponent, OutcomeComponent],
  templateUrl: './upkeep.html',
  styleUrl: './upkeep.css',
})
export class UpkeepComponent {
  private readonly courses = inject(CourseService);
  private readonly orders = inject(OrderService);
  private readonly site = inject(SiteService);
  private readonly users = inject(UserService);
  private readonly files = inject(Files);
  private readonly ui = inject(UiHelper);

  protected readonly ip = signal('');
  protected readonly latinDigits = latinDigits;
  protected readonly place = signal<Whereabouts>({ ip_address: '0.0.0.0', latitude: 0, longitude: 0 });

  private readonly courseFolder = videoFolder('Course', 'محل ذخیره ویدیو های دوره');
  private readonly productFolder = videoFolder('Product', 'محل ذخیره ویدیو های فروشگاه');
  protected readonly folders = [this.courseFolder, this.productFolder];
  protected readonly folderFacts: Fact<VideoDirectory>[] = [
    { label: 'نام پوشه:', of: ({ folderName }) => folderName },
    { label: 'آدرس پوشه:', of: ({ folderAddress }) => folderAddress },
  ];

  protected readonly jobs = [
    job('ایمیل بررسی نظرات', () => this.courses.SendAdminUnSeenCourseCommentsList(), {
      ...mailed,
      refused: 'نظر جدیدی نیست',
    }),
    job('ایمیل بررسی پرسش ها', () => this.courses.SendAdminUnSeenCourseQuestionsList(), {
      ...mailed,
      refused: 'سوال جدیدی نیست',
    }),
    job('تایید تراکنش های خرید', () => this.orders.CheckUnVerifyPayments(), { ...nothingToDo, look: 'good' }),
    job('تایید تراکنش های کیف پول', () => this.orders.CheckUnVerifyWalletCharges(), { ...nothingToDo, look: 'good' }),
    job('تغییر آدرس ویدیو های دوره', this.courseFolder.rename, { refused: 'انجام نشد' }),
    job('تغییر آدرس ویدیو های فروشگاه', this.productFolder.rename, { refused: 'انجام نشد' }),
    job('Add No One Tests If Not Exist', () => this.courses.AddNoOneTestsIfNotExist(), nothingToDo),
    job('فعال سازی نمایش مدارک کاربران', () => this.users.ActiveDegreeShared(1), { look: 'good' }),
    job('غیرفعال سازی نمایش مدارک کاربران', () => this.users.DeActiveDegreeShared(0), { look: 'danger' }),
    job('محاسبه دوره های تخفیف دار و تاپ ویو', () => this.courses.CalcCourses()),
  ];
  protected readonly addressJobs = [
    job('بلوک کردن آی پی', () => this.site.SetBlockIp({ id: 0, model: this.ip() }), { look: 'danger' }),
    job('آزاد کردن آی پی', () => this.site.SetUnBlockIp({ id: 0, model: this.ip() }), { look: 'good' }),
  ];

  constructor() {
    this.locate();
    whenPageReturns(() => this.locate());
  }

  protected async showBlocked(): Promise<void> {
    if (!(await this.ui.confirm('آیا مطمئن هستید؟', 'بله'))) return;
    try {
      await this.files.open('blocked-ips', this.site.GetBlockIps());
      this.ui.successToast('انجام شد');
    } catch {
      this.ui.unSuccessToast(generalError);
    }
  }

  private locate(): void {
    this.users
      .getIPAddress()
      .subscribe({ next: (place) => this.place.set(place), error: () => this.ui.toast('IP Failed!') });
  }
}
