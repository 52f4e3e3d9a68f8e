import { Component, inject, signal } from '@angular/core';
import { type Observable, map, of, tap } from 'rxjs';
import { tapAloud } from '../../../core/network/quiet-calls.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { localMinute } from '../../../rules/dates.ts';
import { latinDigits, rial } from '../../../rules/numbers.ts';
import type { Answer } from '../../../services/contract.ts';
import type { OffCodeDraft, OffCodeRequest } from '../../../services/records/site.ts';
import { UserService } from '../../../services/user.service.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { keepers } from '../kit/keepers.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent, activity, recordList } from '../kit/record-list.ts';

type Code = Omit<OffCodeDraft, 'id' | 'point' | 'isDelete'>;

/** A choice that is ticked needs its value. */
const neededBy = (choice: keyof Code, name: keyof Code) => ({
  name,
  clash: (code: Code) => (code[choice] && !code[name] ? 'برای این انتخاب لازم است' : undefined),
});

const fields: Field<Code>[] = [
  { name: 'offCode', label: 'کد تخفیف', required: true, max: 200 },
  {
    name: 'offPercent',
    label: 'درصد تخفیف',
    type: 'decimal',
    min: 0,
    max: 100,
    clash: ({ isPriceOff, offPercent }) =>
      isPriceOff || offPercent ? undefined : 'درصد را وارد کنید، یا برای مبلغ «تخفیف نقدی؟» را بزنید',
  },
  { name: 'isPriceOff', label: 'تخفیف نقدی؟', type: 'checkbox' },
  { ...neededBy('isPriceOff', 'offPrice'), label: 'مبلغ تخفیف', type: 'amount', min: 0, max: 100_000_000 },
  {
    name: 'isCourse',
    label: 'تخفیف دوره؟',
    type: 'checkbox',
    group: 'کاربرد',
    clash: ({ isCourse, isProduct }) => (isCourse || isProduct ? undefined : 'دوره، کالا یا هر دو را انتخاب کنید'),
  },
  { name: 'isProduct', label: 'تخفیف کالا؟', type: 'checkbox' },
  { name: 'isActive', label: 'فعال', type: 'checkbox' },
  { name: 'isShow', label: 'نمایشی', type: 'checkbox' },
  { name: 'isLimited', label: 'زمان دار؟', type: 'checkbox', group: 'محدودیت ها' },
  { ...neededBy('isLimited', 'limitDate'), label: 'تاریخ', type: 'datetime' },
  { name: 'oneUserOnly', label: 'برای یک نفر؟', type: 'checkbox' },
  { ...neededBy('oneUserOnly', 'buyerUserId'), label: 'کد کاربر', type: 'number' },
  { name: 'oneCourseOnly', label: 'برای یک دوره؟', type: 'checkbox' },
  { ...neededBy('oneCourseOnly', 'courseId'), label: 'کد دوره', type: 'number' },
];

const blank = (): Code => ({
  courseId: 0,
  oneCourseOnly: false,
  buyerUserId: 0,
  oneUserOnly: false,
  limitDate: localMinute(new Date()),
  isLimited: false,
  offCode: '',
  offPercent: 0,
  isActive: true,
  isShow: false,
  isCourse: false,
  isProduct: false,
  isPriceOff: false,
  offPrice: 0,
});

const minuteOf = ({ limitDate }: Pick<Code, 'limitDate'>) => limitDate?.slice(0, 16);

/** A stored code may be over; one that is given a time anew must have some of it left. */
function timeProblem(code: Code, stored?: OffCodeRequest): string | undefined {
  const isNew = !stored?.isLimited || minuteOf(stored) !== minuteOf(code);
  const isOver = Date.parse(code.limitDate ?? '') <= Date.now();
  return code.isLimited && isNew && isOver ? 'تاریخ کد تخفیف گذشته است' : undefined;
}

/** Every off code; a deleted one stays in the list and can be brought back. */
@Component({
  selector: 'app-off-code',
  imports: [ListSearchComponent, PanelPageComponent, RecordListComponent],
  template: `
    <app-panel-page heading="کد تخفیف">
      <app-record-list [of]="list">
        <app-list-search aboveRows placeholder="آی دی تخفیف" [text]="searched()" (searched)="search($event)" />
        @if (list.selected(); as code) {
          <p aboveFields class="muted">
            <bdi>ID: {{ code.id }}</bdi>
          </p>
        }
      </app-record-list>
    </app-panel-page>
  `,
  styles: `
    app-list-search {
      display: block;
      margin-block-start: 8px;
    }
    p {
      margin: 0;
    }
  `,
})
export class OffCodeComponent {
  private readonly users = inject(UserService);
  private readonly ui = inject(UiHelper);

  protected readonly searched = signal('');
  private readonly codes = loaded(
    this.searched,
    (text) => (text ? this.byId(text) : this.users.GetAdminAllOffCodes()),
    { ...notDone, notFound: undefined },
  );

  protected readonly list = recordList<OffCodeRequest, Code>({
    rows: this.codes,
    heading: 'کد های تخفیف',
    none: 'موردی یافت نشد',
    text: ({ offCode }) => offCode,
    details: (code) => [code.isPriceOff ? rial(code.offPrice) : `${code.offPercent}%`],
    states: (code) => (code.isDelete ? [{ text: 'حذف شده', tone: 'bad' }] : activity(code)),
    fields,
    blank: blank(),
    check: (code, row) => this.clashOf(code.offCode, row) ?? timeProblem(code, row),
    adding: {
      ...keepers.Admin.adding,
      segment: 'ایجاد',
      heading: 'ایجاد کد تخفیف',
      action: 'ایجاد کد تخفیف',
      fields: fields.filter(({ name }) => name !== 'isActive'),
    },
    changing: { ...keepers.Admin.changing, heading: 'ویرایش کد تخفیف', action: 'ویرایش کد تخفیف', back: 'بازگشت' },
    toModel: (code) => ({ ...code, limitDate: minuteOf(code) }),
    // After a save the whole list shows, so that a new code is in it.
    save: (code, row) =>
      this.users
        .AddOffCodeByAdminId({ id: row?.id ?? null, ...code })
        .pipe(tap(({ status }) => status === 'Success' && this.searched.set(''))),
    remove: { ask: 'آیا مطمئن به حذف هستید؟', call: ({ id }) => this.users.AdminDeleteOffCode(id!) },
    restore: {
      ask: 'آیا مطمئن به برگرداندن هستید؟',
      verb: 'برگرداندن',
      call: ({ id }) => this.users.AdminRestoreOffCode(id!),
    },
  });

  constructor() {
    whenPageReturns(() => this.search(''));
  }

  protected search(text: string): void {
    if (text === this.searched()) this.codes.retry();
    else this.searched.set(text);
  }

  /** The back end refuses a second code of the same text, deleted or not, and doesn't say why. A stored one keeps its own. */
  private clashOf(text: string, own?: OffCodeRequest): string | undefined {
    const isSame = ({ offCode }: OffCodeRequest) => latinDigits(offCode.trim()) === latinDigits(text.trim());
    const twin = own && isSame(own) ? undefined : this.list.records.rows.value()?.find(isSame);
    return twin && (twin.isDelete ? 'این کد در میان کد های حذف شده هست' : 'این کد قبلا ثبت شده است');
  }

  private byId(text: string): Observable<Answer<OffCodeRequest[]>> {
    const id = Number(latinDigits(text));
    const call: Observable<Answer<OffCodeRequest>> = Number.isSafeInteger(id)
      ? this.users.GetAdminAllOffCodesById(id)
      : of({ status: 'NotFound' });
    return call.pipe(
      tapAloud({ next: ({ status }) => status === 'NotFound' && this.ui.unSuccessToast() }),
      map((answer) => (answer.status === 'Success' ? { ...answer, data: [answer.data] } : answer)),
    );
  }
}
