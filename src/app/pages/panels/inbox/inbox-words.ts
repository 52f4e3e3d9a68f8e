import type { Field } from '../../../shared/fields/field.ts';
import type { Post } from '../../../shared/questions/post.ts';

export type Texts = Pick<Post, 'title' | 'description'>;

/** How an inbox speaks of its courses or products and of whoever runs them. */
export interface ItemWords {
  /** Begins the heading of the unseen ones. */
  those: string;
  /** As in "what … are you looking for?" */
  which: string;
  one: string;
  many: string;
  /** The way from an item's posts back to the items, where it isn't named after them. */
  up?: string;
  owner: string;
  /** The word in hidden threads, where it is another one. */
  hiddenOwner?: string;
}

export const courses: ItemWords = {
  those: 'دوره هایی',
  which: 'دوره ای',
  one: 'دوره ی',
  many: 'دوره ها',
  owner: 'مدرس',
};
export const products: ItemWords = { ...courses, those: 'محصولاتی', which: 'محصولی', one: 'محصول', many: 'محصولات' };
export const goods: ItemWords = { ...courses, those: 'کالا هایی', which: 'کالا ای', one: 'کالا ی', many: 'کالا ها' };

const text = (label: string, min: number, max: number): Field<Texts> => ({
  name: 'description',
  label,
  type: 'textarea',
  required: true,
  min,
  max,
});

const questions = {
  heading: 'پرسش و پاسخ',
  threadKey: 'questionid',
  unseen: 'که سوال جدیدی دارید',
  noUnseen: 'سوال جدیدی ندارید',
  noUnseenToast: 'سوال جدید ندارید',
  segments: [
    { key: false, text: 'سوالات عمومی' },
    { key: true, text: 'سوالات خصوصی' },
  ],
  placeholder: 'دنبال چه سوالی میگردی؟',
  listTitle: 'پرسش و پاسخ در کالونمورا',
  counted: 'پرسش ثبت شده',
  isNew: 'پیام جدید',
  none: 'سوالی یافت نشد',
  noneToast: 'سوالی پیدا نشد',
  /** Stands in an empty public list. */
  invitation: '',
  total: 'تعداد سوالات ثبت شده:',
  threadTitle: 'پرسش پاسخ در کالونمورا',
  toList: 'بازگشت به لیست سوالات',
  editFields: [{ name: 'title', label: 'عنوان', max: 80 }, text('توضیحات', 10, 10_000)] as Field<Texts>[],
  replyFields: [text('پاسخ شما', 10, 10_000)],
};

const comments: typeof questions = {
  heading: 'نظرات',
  threadKey: 'commentid',
  unseen: 'که نظر جدیدی دارید',
  noUnseen: 'نظر جدیدی ندارید',
  noUnseenToast: 'نظر جدید ندارید',
  segments: [
    { key: false, text: 'نظرات عمومی' },
    { key: true, text: 'نظرات مخفی' },
  ],
  placeholder: 'دنبال چه نظری میگردی؟',
  listTitle: 'نظرات در کالونمورا',
  counted: 'نظر ثبت شده',
  isNew: 'نظر جدید',
  none: 'نظری یافت نشد',
  noneToast: 'نظری پیدا نشد',
  invitation: 'نظر خود را مطرح کنید',
  total: 'تعداد نظرات ثبت شده:',
  threadTitle: 'نظرات در کالونمورا',
  toList: 'بازگشت به لیست نظرات',
  editFields: [text('نظر', 3, 2000)],
  replyFields: [text('پاسخ شما', 3, 2000)],
};

export const kindWords = { Question: questions, Comment: comments };
