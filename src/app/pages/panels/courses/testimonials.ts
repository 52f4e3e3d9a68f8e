/*
 * A page where an admin picks a course and then adds, changes or deletes the comments on it. The
 * picker loads the comments of the chosen course, and the list takes them as rows. Its form holds
 * only what can be typed or ticked; `save` adds the ids and the other parts the service expects,
 * and `toRow` lays the form's values over the listed row.
 */
import { Component, inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import type { CourseMediaComment } from '../../../services/records/course.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { keepers } from '../kit/keepers.ts';
import { PickPageComponent, picking } from '../kit/pick-page.ts';
import { RecordListComponent, activity, recordList } from '../kit/record-list.ts';

/**
 * The form's type is taken from this object, so a new field starts here. The user id begins as
 * null, which leaves the box empty instead of showing a 0 that the minimum of 1 forbids.
 */
const blank = {
  buyerUserId: null as number | null,
  comment: '',
  logoName: '',
  voiceAddress: '',
  videoAddress: '',
  imageAddress: '',
  userPhoto: '',
  isActive: false,
  isTop: false,
  isShow: false,
  isTeacherAnswer: false,
};
type Testimonial = typeof blank;

const max = 1_000_000;
/**
 * Spread into each address field; what a field sets after the spread wins, as the placeholder of
 * `userPhoto` does.
 */
const address = { type: 'url', max, placeholder: 'https://...' } as const;

const fields: Field<Testimonial>[] = [
  {
    name: 'buyerUserId',
    label: 'کد کاربر',
    type: 'number',
    required: true,
    min: 1,
    placeholder: 'کد پرسنلی',
    help: 'کد یکی از کاربران سایت؛ نظر با نام او نشان داده میشود',
  },
  { name: 'userPhoto', label: 'عکس پروفایل', ...address, placeholder: 'عکس پروفایل' },
  { name: 'voiceAddress', label: 'آدرس ویس', ...address },
  { name: 'videoAddress', label: 'آدرس ویدئو', ...address },
  { name: 'imageAddress', label: 'آدرس عکس ضمیمه', ...address },
  { name: 'logoName', label: 'لوگو شبکه اجتماعی', ...address },
  { name: 'comment', label: 'نظر متنی', max, placeholder: 'نظر متنی' },
  { name: 'isActive', label: 'فعال است؟', type: 'checkbox' },
  { name: 'isTop', label: 'اولویت برتری دارد؟', type: 'checkbox' },
  { name: 'isShow', label: 'نمایش در صفحه اصلی؟', type: 'checkbox' },
  { name: 'isTeacherAnswer', label: 'پاسخ مدرس است؟', type: 'checkbox' },
];

/** What students say about a course, as the super admin keeps it. */
@Component({
  selector: 'app-course-media-comment',
  imports: [PickPageComponent, RecordListComponent],
  template: `
    <app-pick-page heading="نظرات صوتی دوره" backText="بازگشت" [of]="courses">
      <ng-template><app-record-list [of]="list" /></ng-template>
    </app-pick-page>
  `,
})
export class CourseMediaCommentPage {
  private readonly api = inject(CourseService);
  protected readonly courses = picking(coursesOf('Admin'), ({ id }) => this.api.GetAdminCourseUserVoices(id));
  /**
   * Reads `this.courses.detail` while the fields are being built, so `courses` must stay declared
   * above it.
   */
  protected readonly list = recordList<CourseMediaComment, Testimonial>({
    rows: this.courses.detail,
    heading: 'نظرات صوتی',
    none: 'هنوز نظری درج نشده است',
    // Number 2, by user 17 named Sina, reads "2- Sina (17)".
    text: ({ userName, buyerUserId }, number) => `${number}- ${userName} (${buyerUserId})`,
    states: activity,
    fields,
    blank,
    adding: { ...keepers.Admin.adding, heading: 'درج', action: 'درج' },
    changing: { ...keepers.Admin.changing, heading: 'ویرایش', action: 'ویرایش' },
    // A new comment has no row and goes out with id 0, a changed one with the id of its row. The
    // user is told by `buyerUserId` alone, and the name is sent empty.
    save: ({ buyerUserId, comment, ...rest }, row) =>
      this.api.AdminAddOrUpdateUserVoice({
        id: row?.id ?? 0,
        buyerUserId: buyerUserId!,
        courseId: this.courses.item()!.id,
        parentId: null,
        comment,
        userName: '',
        ...rest,
      }),
    // Whatever the form lacks, such as the id and `userName`, stays as the row had it.
    toRow: (testimonial, row) => ({ ...row, ...testimonial, buyerUserId: testimonial.buyerUserId! }),
    remove: { call: ({ id }) => this.api.AdminDeleteUserVoice(id) },
  });
}
