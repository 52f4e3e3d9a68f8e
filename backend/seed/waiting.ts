/*
 * Fills the shared store with work that waits for approval: inactive new courses, products and
 * articles, and proposed changes to published ones. The new records are copies of what the
 * demonstration teacher and seller already own, with the contents emptied and the texts replaced.
 * Accounts and published records must therefore be in the store beforehand, and since the new ids
 * are fixed, it may run only once for each filled store.
 */
import { found } from '../domain/common/answers.ts';
import { propose } from '../domain/common/edits.ts';
import type { Kind } from '../store/common.ts';
import { store } from '../store/index.ts';
import { account, ago, paragraph } from './common.ts';

/** What teachers and sellers have sent in and no admin has looked at yet. The demonstration accounts have some of each. */

const news = (id: number, name: string, shortDescription: string, days: number) => ({
  id,
  name,
  shortDescription,
  description: paragraph(shortDescription),
  isActive: false,
  viewCount: 0,
  createDate: ago(days),
  lastUpdateDate: ago(days),
});

function waitForCourses(): void {
  // Courses that already carry an edit are passed over. At least two must remain, because the
  // first two serve as patterns for the new ones.
  const own = store.courses.filter(
    (course) => course.teacherId === account('teacher').id && course.isActive && !course.edit && course.price > 0,
  );
  // Both new courses spread these same arrays. structuredClone gives each its own, so a lesson
  // pushed into one does not turn up in the other or in the pattern.
  const blank = { offPrice: 0, point: 100, soldCount: 0, isFinished: false, lessons: [], images: [], tags: [] };
  store.courses.push(
    structuredClone({
      ...own[0],
      ...blank,
      ...news(61, 'تنظیم لانچ کنترل', 'شروع حرکت سریع و بی‌خطر، از تعیین دور تا محافظت از کلاچ.', 1),
    }),
    structuredClone({
      ...own[1],
      ...blank,
      ...news(62, 'کار با دینامومتر', 'از بستن خودرو روی دستگاه تا خواندن نمودار گشتاور.', 3),
    }),
  );
  const last = own[own.length - 1];
  propose(last, { name: `${last.name}، ویرایش دوم`, price: last.price + 200_000 });
  // Course 12 would get picture 129.
  last.images.push({
    id: last.id * 10 + 9,
    isActive: false,
    title: 'میز کار دوره',
    url: '/assets/images/course/3.webp',
  });
}

function waitForProducts(): void {
  // The last product found must have at least two details: the first gets a proposed change and
  // the second is the pattern for a new one.
  const own = store.products.filter(
    (product) =>
      product.sellerId === account('seller').id && product.isActive && !product.designs.length && !product.isCallOnly,
  );
  const blank = { offPrice: 0, point: 100, soldCount: 0, details: [], videos: [], images: [], tags: [] };
  store.products.push(
    structuredClone({
      ...own[0],
      ...blank,
      ...news(61, 'کیت لوله‌کشی روغن توربو', 'شیلنگ رفت و برگشت با روکش فولادی و همه‌ی اتصال‌ها.', 1),
    }),
    structuredClone({
      ...own[1],
      ...blank,
      ...news(62, 'روکش حرارتی توربو', 'دمای محفظه‌ی موتور را پایین نگه می‌دارد.', 2),
    }),
  );
  const last = own[own.length - 1];
  propose(last, { price: last.price + 150_000, shortDescription: `${last.shortDescription} با بسته‌بندی تازه.` });
  propose(last.details[0], { description: `${last.details[0].description}، با برگه‌ی آزمایش` });
  // The id and the texts come after the spread, or the copy would keep those of the second detail.
  last.details.push({
    ...last.details[1],
    id: last.id * 10 + 9,
    isActive: false,
    title: 'بسته‌بندی',
    description: 'جعبه‌ی ضربه‌گیر',
  });
}

function waitForArticle(kind: Kind, author: string, id: number, name: string, text: string): void {
  // One article plays two parts, as the pattern for the new one and as the one to be changed.
  const own = found(store.articles.find((article) => article.kind === kind && article.authorId === account(author).id));
  // Copied before propose() runs, so that nothing the proposal does to the original can reach the
  // new article.
  store.articles.push(structuredClone({ ...own, ...news(id, name, text, 1), tags: [] }));
  propose(own, {
    name: `${own.name} (به‌روز شده)`,
    description: own.description + paragraph('پاسخ پرسش‌های خوانندگان به این نوشته افزوده شد.'),
  });
}

export function addWaiting(): void {
  waitForCourses();
  waitForProducts();
  waitForArticle('course', 'teacher', 91, 'چرا موتور بعد از ریمپ داغ می‌کند؟', 'سه علت رایج و راه پیدا کردن هر کدام.');
  waitForArticle('product', 'seller', 191, 'واشر سرسیلندر فلزی یا معمولی؟', 'کدام برای موتور شما مناسب است و چرا.');
}
