/*
 * Gives pages records whose ids or names are wrong, doubled, missing or of another type, and
 * checks that what the pages send, link to or show still fits the picked or opened item. Each test
 * changes the answer before it goes to the screen that asks for it, then reads the outcome from
 * the sent request, a link or the page. The tables become one test per row.
 */
import type { CourseDetail } from '../src/app/services/records/course.ts';
import type { CourseQuestion } from '../src/app/services/records/entry.ts';
import type { AdminSellerPage } from '../src/app/services/records/profile.ts';
import { changeAnswer } from './change-answer.ts';
import { card, fact, link, send } from './find.ts';
import { expect, test } from './fixtures.ts';

/** What was picked, opened or asked for counts, whatever an answer repeats of it. */

const [course, product] = [
  { name: 'کار با دینامومتر', id: 62 },
  { name: 'روکش حرارتی توربو', id: 62 },
];
const [article, shopArticle] = [
  { name: 'بعد از ریمپ', id: 91 },
  { name: 'واشر سرسیلندر فلزی', id: 191 },
];

/**
 * Each row holds the account, the screen, the item to pick, the operation whose record gets a
 * wrong id, the label of the button and the operation that it has to call.
 */
const acts = [
  ['teacher', '/TeacherPanel/UpdateCourse', course, 'GetCourseEditById', 'ویرایش دوره', 'AddCourse'],
  [
    'superadmin',
    '/SuperAdminPanel/UpdateCourse',
    course,
    'GetAdminCourseDetailById',
    'ویرایش دوره',
    'AdminUpdateCourse',
  ],
  ['seller', '/SellerPanel/UpdateProduct', product, 'GetProductEditById', 'ویرایش', 'AddOrUpdateProduct'],
  [
    'superadmin',
    '/SuperAdminPanel/UpdateProduct',
    product,
    'GetAdminProductDetailById',
    'ویرایش',
    'AdminUpdateProduct',
  ],
  ['teacher', '/TeacherPanel/UpdateArticle', article, 'GetArticleEditById', 'ویرایش مقاله', 'AddArticle'],
  ['seller', '/SellerPanel/UpdateArticle', shopArticle, 'GetProductArticleEditById', 'ویرایش', 'SellerAddArticle'],
  ['admin', '/AdminPanel/CourseState', course, 'GetDeActiveCourseById', 'فعال کردن دوره', 'ActiveCourseById'],
  ['admin', '/AdminPanel/ProductState', product, 'GetEditProductById', 'فعال کردن', 'ActiveProductById'],
  ['admin', '/AdminPanel/ArticleState', article, 'GetArticleEditById', 'فعال کردن مقاله', 'ActiveArticleById'],
  [
    'admin',
    '/AdminPanel/ProductArticleState',
    shopArticle,
    'GetProductArticleEditById',
    'فعال کردن مقاله',
    'ActiveProductArticleById',
  ],
] as const;

for (const [account, screen, { name, id }, read, verb, act] of acts) {
  test(`${screen} acts on the picked item for ${account}, whatever id its record has`, async ({ page, signIn }) => {
    await changeAnswer(page, read, { id: 7 });
    await signIn(account);
    await page.goto(`${screen}?page=1&title=${name}`);
    await card(page, name).click();
    // An admin's form is sent only once it holds something new.
    if (/^ویرایش/.test(verb)) await page.getByRole('textbox', { name: /^عنوان/ }).fill(`${name} ۲`);
    const sent = await send(page, verb, act);
    // The operations name the item in different fields, or send the bare id as the whole body: a
    // body of 62 has none of the three fields and falls through to itself. `??` keeps an id of 0,
    // so a wrong zero fails instead of being passed over.
    expect(sent.courseId ?? sent.productId ?? sent.id ?? sent).toBe(id);
  });
}

test('the placement exam is the one that was opened, whatever course its state names', async ({ page, signIn }) => {
  await changeAnswer(page, 'GetPlacementExamById', { courseId: 0 });
  await signIn('new');
  await page.goto('/Exam/0');
  // The state names course 0, and the request still has to name 20. Other fields of the request
  // don't matter here.
  expect(await send(page, 'ایجاد و شروع آزمون', 'MakeFreePlacementExam')).toMatchObject({ courseId: 20, isPay: true });
});

/**
 * One entry that names a course and a product at once. Which of the two a screen uses is told by
 * its row: the seller's questions take 7, the others 5, also the reports about products.
 */
const both = { courseId: 5, courseName: 'نام دوره', productId: 7, productName: 'نام کالا' };

for (const [account, screen, list, text, address] of [
  ['seller', '/SellerPanel/Orders', 'GetSellerUnSeenCartList', '1. 5', '/SellerPanel/Orders/5'],
  [
    'seller',
    '/SellerPanel/Questions',
    'GetSellerUnSeenProductQuestionsList',
    '1. نام کالا',
    '/SellerPanel/Questions/7',
  ],
  [
    'teacher',
    '/TeacherPanel/Comments',
    'GetTeacherUnSeenCourseCommentsList',
    '1. نام دوره',
    '/TeacherPanel/Comments/5',
  ],
  [
    'admin',
    '/AdminPanel/ReportProduct',
    'GetAdminUnSeenProductReportsList',
    '1. نام دوره',
    '/AdminPanel/ReportProduct/5',
  ],
] as const) {
  test(`${screen} leads to what is new, whatever else its entries name`, async ({ page, signIn }) => {
    await changeAnswer(page, list, () => [both]);
    await signIn(account);
    await page.goto(screen);
    // The address has to end there or go on with a query, so `/5` doesn't pass for `/50`.
    await expect(link(page, text)).toHaveAttribute('href', new RegExp(`^${address}(\\?|$)`));
  });
}

test("an account's cards take each line from the record that knows it", async ({ page, signIn }) => {
  await changeAnswer<AdminSellerPage>(page, 'GetSellersByFilter', (list) => ({
    ...list,
    sellers: list.sellers.map((seller) => ({ ...seller, minPostPrice: 0 })),
  }));
  // This record gives a price of 43,000 but no e-mail or phone, the list a price of 0. The page
  // has to take the price from here and the other two from elsewhere.
  await changeAnswer(page, 'GetSellerProfileEditById', { email: null, phone: null, minPostPrice: 43_000 });
  await signIn('admin');
  await page.goto('/AdminPanel/ActivateSeller');
  await card(page, 'سعید بهمنی').click();
  const edit = page.getByRole('region', { name: 'ویرایش ارسال شده' });
  await expect(fact(page, 'ارسال با پست (2kg)')).toContainText('43,000');
  await expect(edit.locator('app-fact', { hasText: 'ایمیل' })).toContainText('@');
  await expect(edit.locator('app-fact', { hasText: 'موبایل' })).toContainText('9');
});

test('the first entry of a thread is its question', async ({ page }) => {
  // Every entry loses its `parentId`, so an answer can't be told by it any more and the place in
  // the list has to decide.
  await changeAnswer<CourseQuestion[]>(page, 'GetCourseQuestionsDetailsById', (entries) =>
    entries.map(({ parentId, ...entry }) => entry),
  );
  await page.goto('/Questions/8?questionid=1');
  await expect(page.locator('app-thread-entry.answer')).not.toHaveCount(0);
  await expect(page.locator('app-thread-entry:not(.answer)')).toHaveCount(1);
});

for (const [account, screen, list, box] of [
  ['admin', '/AdminPanel/ActivateTeacher', 'GetTeachersByFilter', 'جستجو کنید'],
  ['teacher', '/TeacherPanel/Questions', 'GetTeacherCoursesByFilter', 'دنبال چه دوره ای میگردی؟'],
] as const) {
  test(`${screen} goes on with a search that the answer doesn't repeat`, async ({ page, signIn }) => {
    // The answer leaves out what was searched for and claims two pages, so that there is a second
    // page to turn to.
    await changeAnswer(page, list, { title: undefined, searchId: null, pageCount: 2 });
    await signIn(account);
    await page.goto(screen);
    const search = page.getByPlaceholder(box);
    await search.fill('a');
    await Promise.all([page.waitForResponse(`**/${list}`), search.press('Enter')]);
    const [second] = await Promise.all([page.waitForRequest(`**/${list}`), page.getByLabel('صفحه 2').first().click()]);
    expect(second.postDataJSON()).toMatchObject({ pageId: 2, title: 'a' });
    await expect(search).toHaveValue('a');
  });
}

test('categories are recognised by ids that come as texts', async ({ page, signIn }) => {
  // An id such as 5 becomes '5', which a strict comparison or `includes` wouldn't find among
  // numbers.
  const asTexts = ({ categoryIds, ...item }: CourseDetail) => ({ ...item, categoryIds: categoryIds.map(String) });
  await changeAnswer(page, 'GetCourseEditById', asTexts);
  await changeAnswer(page, 'GetDeActiveCourseById', asTexts);
  await signIn('teacher');
  await page.goto(`/TeacherPanel/UpdateCourse?page=1&title=${course.name}`);
  await card(page, course.name).click();
  // The locator is looked up anew at each use: it finds the one ticked box, and none after that is
  // unticked. Unticking matters because removing '5' by the number 5 would leave it in.
  const chosen = page.getByRole('group', { name: 'گروه های دسته بندی' }).getByRole('checkbox', { checked: true });
  await expect(chosen).toHaveCount(1);
  await chosen.uncheck();
  await expect(chosen).toHaveCount(0);

  await signIn('admin');
  await page.goto(`/AdminPanel/CourseState?page=1&title=${course.name}`);
  await card(page, course.name).click();
  await expect(page.getByRole('heading', { name: 'گروه های دوره' })).toBeVisible();
});
