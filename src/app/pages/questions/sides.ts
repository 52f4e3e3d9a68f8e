import type { PageDescription } from '../../core/navigation/page-meta.ts';
import type { CourseQuestion } from '../../services/records/entry.ts';

/** What the questions about courses and those about products say and lead to, each in its own words. */
export const sides = {
  course: {
    address: '/Questions',
    home: '/',
    itemAddress: '/c',
    choose: 'دوره ای که ازش سوال داری انتخاب کن',
    items: 'لیست دوره ها',
    searchItems: 'سوالت مربوط به کدوم دوره هست؟',
    item: 'دوره ی: ',
    owner: 'مدرس',
  },
  product: {
    address: '/ProductQuestions',
    home: '/Product',
    itemAddress: '/p',
    choose: 'محصولی که ازش سوال داری انتخاب کن',
    items: 'لیست محصولات',
    searchItems: 'سوالت مربوط به کدوم محصول هست؟',
    item: 'محصول: ',
    owner: 'فروشنده',
  },
};

/** The tags of these pages, in general words as long as the item and a question about it are not known. */
export const describe = (url: string, itemName?: string, question?: CourseQuestion): PageDescription => ({
  url,
  title: itemName ? `پرسش و پاسخ - ${itemName}` : 'کالونمورا - پرسش و پاسخ تیونینگ | Tuning Questions',
  description: question
    ? `پرسش و پاسخ کالونمورا - ${[question.title, question.description].filter(Boolean).join(' | ')}`
    : 'پرسش و پاسخ تیونینگ | Tuning Questions | سیستم پرسش و پاسخ کالونمورا برای رفع مشکلات شما و ارائه ی خدمات تیونینگی بهتر | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
  image: '/assets/icon/icon.png',
  imageDescription: 'لوگو پرسش و پاسخ کالونمورا',
});
