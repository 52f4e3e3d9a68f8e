import type { PageDescription } from '../../core/page-meta.ts';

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

/** The tags of these pages, as long as nothing more is known than the address. */
export const describe = (url: string): PageDescription => ({
  url,
  title: 'کالونمورا - پرسش و پاسخ تیونینگ | Tuning Questions',
  description:
    'پرسش و پاسخ تیونینگ | Tuning Questions | سیستم پرسش و پاسخ کالونمورا برای رفع مشکلات شما و ارائه ی خدمات تیونینگی بهتر | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
  image: '/assets/icon/icon.png',
  imageDescription: 'لوگو پرسش و پاسخ کالونمورا',
});
