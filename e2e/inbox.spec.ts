/*
 * Walks questions, comments and reports through their inboxes: a list of rows leads to a thread of
 * posts, where moderators activate, answer, edit, close and delete. `member` acts as another
 * account through the API while the page is signed in as somebody else, so a test can put
 * something in and read what comes out without leaving the page. `act` presses a button and
 * confirms the dialog that follows, and `reply` builds on it. Which list, segment and thread is
 * shown stands in the address, so many checks read the query or walk the history.
 */
import AxeBuilder from '@axe-core/playwright';
import type { Locator, Page } from '@playwright/test';
import { loseAnswer } from './change-answer.ts';
import { button, confirm, link, readOutcomeIsUnknown } from './find.ts';
import { expect, test } from './fixtures.ts';

const rows = (page: Page) => page.locator('app-question-row');
const posts = (page: Page) => page.locator('app-thread-entry');
/**
 * Matches by a part of the text and is looked up anew at each use, so a locator kept in a variable
 * also finds the post on the next page.
 */
const post = (page: Page, text: string) => posts(page).filter({ hasText: text });
/**
 * All values come as texts, so an id has to pass through `Number` before it is compared with one
 * from a record.
 */
const query = (page: Page) => Object.fromEntries(new URL(page.url()).searchParams);

/**
 * `word` is the label in the confirming dialog. It is given only where it differs from the
 * button's own.
 */
async function act(page: Page, within: Page | Locator, name: string, word = name): Promise<void> {
  await button(within, name).click();
  await confirm(page, word);
}

/**
 * Two dialogs follow: the first sends the answer, the second offers the refresh. Tests that close
 * the second in another way, or expect a failure, call `act` instead.
 */
async function reply(page: Page, text: string): Promise<void> {
  await page.getByLabel('پاسخ شما').fill(text);
  await act(page, page, 'ایجاد پاسخ', 'ارسال');
  await confirm(page, 'رفرش');
}

test('a question goes from its asker through the inboxes to the public, and away again', async ({
  page,
  signIn,
  member,
}) => {
  test.slow();
  const buyer = await member('buyer');
  const asked = { courseId: 1, title: 'روغن مناسب', description: 'چه روغنی برای این توربو بریزم؟', token: 'captcha' };
  await buyer('Product/SetProductQuestion', asked);

  await signIn('seller');
  await page.goto('/SellerPanel/Questions');
  await link(page, '1. توربوشارژر KV49').click();
  await expect(rows(page).first()).toContainText(/غیر فعال\s*پیام جدید\s*روغن مناسب/);
  await link(page, asked.title).click();
  // The thread has one post so far, so the button within all posts is a single one. Once the reply
  // is there, `answer` has to narrow the search.
  await act(page, posts(page), 'فعال شدن');
  await expect(button(page, 'غیر فعال شدن')).toBeFocused();
  const id = query(page)['questionid'];

  await reply(page, 'روغن تمام سنتتیک بریزید.');
  await expect(page.getByLabel('پاسخ شما')).toHaveValue('');
  const answer = post(page, 'تمام سنتتیک');
  await act(page, answer, 'فعال شدن');
  await act(page, answer, 'پاسخ برگزیده', 'بله');
  await act(page, page, 'بستن سوال', 'بستن');
  await expect(button(page, 'باز کردن سوال')).toBeVisible();
  await button(page, 'بازگشت').click();
  // The word for active is also the end of the word for inactive, so the lookbehind keeps an
  // inactive row from passing. Between the state and the title no note of a new message may stand
  // any more.
  await expect(rows(page).first()).toContainText(/(?<!غیر )فعال\s*روغن مناسب/);

  await page.goto(`/ProductQuestions/1?questionid=${id}`);
  await expect(answer).toContainText('پاسخ برگزیده');
  await expect(page.getByText('این سوال بسته شده است')).toBeVisible();

  await signIn('admin');
  await page.goto(`/AdminPanel/productquestions/1?questionid=${id}`);
  await button(posts(page).first(), 'ویرایش').click();
  await page.getByLabel('عنوان').fill('روغن توربو');
  await act(page, page, 'ویرایش');
  await expect(posts(page).first()).toContainText('روغن توربو');
  await act(page, answer, 'غیر فعال شدن');
  await expect(button(answer, 'فعال شدن')).toBeVisible();
  const published = () => buyer('Product/GetProductQuestionsDetailsById', Number(id));
  // Lists are compared with their length, so the answer that the admin just deactivated mustn't be
  // in it, while the question has the new title and its old description.
  expect(await published()).toMatchObject({ data: [{ title: 'روغن توربو', description: asked.description }] });

  await act(page, answer, 'حذف', 'حذف شدن');
  await expect(posts(page)).toHaveCount(1);
  await act(page, posts(page), 'حذف', 'حذف شدن');
  await expect(rows(page)).toHaveCount(12);
  await expect(link(page, 'روغن توربو')).toHaveCount(0);
  expect((await published()).status).toBe('NotFound');
});

/**
 * Each row holds the account, the inbox, a part of the name of its list of new things, the words
 * before the item's name, and the item's link, from which the test also takes the id.
 */
const inboxes = [
  ['admin', '/AdminPanel/Questions', 'دوره هایی که سوال', 'دوره ی: ', '/c/8'],
  ['admin', '/AdminPanel/ProductQuestions', 'محصولاتی که سوال', 'محصول: ', '/p/1'],
  ['teacher', '/TeacherPanel/Questions', 'دوره هایی که سوال', 'دوره ی: ', '/c/8'],
  ['seller', '/SellerPanel/Questions', 'محصول هایی که سوال', 'محصول: ', '/p/1'],
  ['admin', '/AdminPanel/Comments', 'دوره هایی که نظر', 'دوره ی: ', '/c/8'],
  ['admin', '/AdminPanel/ProductComments', 'دوره هایی که نظر', 'دوره ی: ', '/p/1'],
  ['teacher', '/TeacherPanel/Comments', 'دوره هایی که نظر', 'دوره ی: ', '/c/8'],
  ['seller', '/SellerPanel/Comments', 'کالا هایی که نظر', 'کالا ی: ', '/p/1'],
] as const;

for (const [account, address, unseen, itemWord, item] of inboxes) {
  test(`${address} leads to a private thread and answers it privately`, async ({ page, signIn }) => {
    const isComment = address.endsWith('Comments');
    await signIn(account);
    await page.goto(address);
    const name = item === '/c/8' ? 'آموزش تیونینگ پیشرفته' : 'توربوشارژر KV49';
    await page.getByRole('navigation', { name: unseen }).getByRole('link', { name }).click();
    await expect(page.getByText(/^\s*31 (پرسش|نظر) ثبت شده/)).toBeVisible();
    await page.getByRole('button', { name: /خصوصی|مخفی/ }).click();
    await expect(rows(page)).toHaveCount(4);
    await page.getByRole('link', { name: 'فاکتور' }).first().click();
    await expect(button(page, 'فعال شدن')).toBeVisible();
    await expect(link(page, itemWord + name)).toHaveAttribute('href', item);
    await expect(button(page, 'حذف')).toHaveCount(account === 'admin' ? 1 : 0);
    await expect(button(page, 'بستن سوال')).toHaveCount(isComment ? 0 : 1);

    // Starts to wait before the reply is sent and is awaited after it; begun later, it would miss
    // the request.
    const sent = page.waitForRequest(/\/Set(TeacherCourse|SellerProduct)/);
    await reply(page, 'برای شما ایمیل شد.');
    const record = (await sent).postDataJSON();
    const parentId = Number(query(page)[isComment ? 'commentid' : 'questionid']);
    // `'/c/8'.slice(3)` leaves '8'. Products also travel in `courseId`: for `/p/1` it has to be 1.
    expect(record).toMatchObject({ id: 0, courseId: Number(item.slice(3)), parentId, isPrivate: true });
    // A field too many or too few fails here: a comment has 12, a question 16.
    expect(Object.keys(record)).toHaveLength(isComment ? 12 : 16);
    // An answer to a comment is active at once and offers to be switched off, one to a question
    // waits to be switched on.
    await expect(button(post(page, 'ایمیل شد'), isComment ? 'غیر فعال شدن' : 'فعال شدن')).toBeVisible();
  });
}

test('the way to what is new leads to the segment that holds it', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  const asked = { title: 'فقط برای شما', description: 'چه روغنی برای این توربو بریزم؟', token: 'captcha' };
  await buyer('Product/SetProductQuestion', { courseId: 3, isPrivate: true, ...asked });
  await signIn('seller');
  await page.goto('/SellerPanel/Questions');
  await page.getByRole('link', { name: /ست پیستون فورج/ }).click();
  await expect(rows(page)).toContainText([asked.title]);
  // The question was asked privately, and the list opens with `h` at 'true', as it does after a
  // press on the private segment.
  expect(query(page)).toEqual({ page: '1', take: '12', sortId: '0', h: 'true' });
  await page.goBack();
  await expect(page).toHaveURL('/SellerPanel/Questions');
});

test('back leads to the row that was opened, and nothing begun in a thread is in the next', async ({
  page,
  signIn,
}) => {
  await signIn('admin');
  await page.goto('/AdminPanel/Comments/8');
  await button(page, 'صفحه 2').last().click();
  await expect(button(page, 'صفحه 2').first()).toBeDisabled();
  // The locator finds the tenth row of whichever page of the list is shown, so it is used only
  // while page 2 is open.
  const opened = rows(page).nth(9).getByRole('link');
  await opened.click();
  await expect(button(page, 'بازگشت به لیست نظرات')).toBeInViewport();
  await page.getByLabel('پاسخ شما').fill('نیمه کاره');
  await button(page, 'ویرایش').first().click();
  await expect(page.getByRole('textbox', { name: /^نظر/ })).toBeFocused();

  // The open edit form is a step of its own in the history: the first step back closes it and
  // gives the focus to its button, the second leaves the thread.
  await page.goBack();
  await expect(button(page, 'ویرایش').first()).toBeFocused();
  await page.goBack();
  await expect(opened).toBeFocused();
  await expect(opened).toBeInViewport();
  expect(query(page)['page']).toBe('2');
  await rows(page).first().getByRole('link').click();
  await expect(posts(page).first()).toBeVisible();
  await expect(page.getByLabel('پاسخ شما')).toHaveValue('');
  // What was begun waits in its own thread.
  await page.goBack();
  await opened.click();
  await expect(page.getByLabel('پاسخ شما')).toHaveValue('نیمه کاره');
});

test('whoever has left or deleted a thread is not led there again by going back', async ({ page, signIn }) => {
  await signIn('admin');
  // Three ways out: the button back, the same with an edit form still open, which adds a step to
  // the history, and deletion. After each a single step back has to reach the inbox, passing over
  // the thread.
  for (const leave of [
    () => button(page, 'بازگشت به لیست نظرات').click(),
    async () => {
      await button(posts(page).first(), 'ویرایش').click();
      await button(page, 'بازگشت به لیست نظرات').click();
    },
    () => act(page, posts(page).first(), 'حذف', 'حذف شدن'),
  ]) {
    await page.goto('/AdminPanel/Comments');
    await page.getByRole('link', { name: /^1\. / }).click();
    await rows(page).first().getByRole('link').click();
    await expect(posts(page).first()).toBeVisible();
    await leave();
    // The thread has to be gone before the step back; otherwise the step would start from the
    // thread itself.
    await expect(posts(page)).toHaveCount(0);
    await page.goBack();
    await expect(page).toHaveURL('/AdminPanel/Comments');
  }
});

test('a question about a post goes when its thread is left', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/Questions/8');
  await rows(page).first().getByRole('link').click();
  await button(posts(page).first(), 'حذف').click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // One step would close the question alone.
  await page.evaluate(() => history.go(-2));
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(rows(page).first().getByRole('link')).toBeFocused();
});

test('the notice of a sent answer closes by Escape and by a tap beside it, and the answer shows', async ({
  page,
  signIn,
}) => {
  await signIn('admin');
  await page.goto('/AdminPanel/Questions/8?questionid=1');
  for (const [text, close] of [
    ['پاسخ نخست مدیر', () => page.keyboard.press('Escape')],
    // What lies around the notice takes no tap before the notice has come in.
    ['پاسخ دوم مدیر', () => page.locator('.overlay.ready').click({ position: { x: 5, y: 5 } })],
  ] as const) {
    await page.getByLabel('پاسخ شما').fill(text);
    // `reply` would press the refresh; here the notice is closed without it, and the answer has to
    // show all the same.
    await act(page, page, 'ایجاد پاسخ', 'ارسال');
    await expect(button(page.getByRole('alertdialog'), 'رفرش')).toBeVisible();
    await close();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(post(page, text)).toBeVisible();
  }
});

test('a reply shows although its answer got lost, so that nobody sends it twice', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/Questions/8?questionid=1');
  await page.getByLabel('پاسخ شما').fill('پاسخی که ثبت شده است');
  // The post is stored though the page hears nothing of it, so the page has to show the thread as
  // it now is instead of reporting a plain failure.
  await loseAnswer(page, 'SetTeacherCourseQuestion');
  await act(page, page, 'ایجاد پاسخ', 'ارسال');
  await readOutcomeIsUnknown(page);
  await expect(post(page, 'پاسخی که ثبت شده است')).toBeVisible();
});

test('a search text stays a text on the way back from a thread that was opened by its address', async ({
  page,
  signIn,
}) => {
  // Unescaped, `&` would add `h=true` to the query, `#` would cut off the rest and `%` would break
  // the decoding. `h` at 'false' further down proves that none of this has leaked.
  const title = 'a&h=true#50%';
  await signIn('teacher');
  const counted = page.waitForResponse(/QuestionsCountById$/);
  await page.goto(`/TeacherPanel/Questions/8?take=100&title=${encodeURIComponent(title)}&questionid=1`);
  await expect(posts(page).first()).toBeVisible();
  await counted;
  await button(page, 'بازگشت').click();
  await expect(page.getByText('تعداد سوالات ثبت شده: 31')).toBeVisible();
  await expect(page.getByRole('searchbox')).toHaveValue(title);
  expect(query(page)).toEqual({ page: '1', take: '36', title, sortId: '0', h: 'false' });

  await button(page, 'سوالات خصوصی').click();
  await expect(page.getByText('سوالی یافت نشد')).toBeVisible();
  await expect(page.getByRole('searchbox')).toHaveValue(title);
  // A change of segment keeps the search text but sets `take` back to 12.
  expect(query(page)).toEqual({ page: '1', take: '12', title, sortId: '0', h: 'true' });
  await page.getByRole('searchbox').fill('');
  await page.getByRole('searchbox').press('Enter');
  await expect(rows(page)).toHaveCount(4);
});

test('a failed act changes nothing, and a failed answer or edit keeps its text', async ({ page, signIn, fault }) => {
  await signIn('admin');
  // Moderators answer about every course, also a paid one that they haven't bought.
  await page.route(/QuestionsDetailsById/, async (route) => {
    const body = await (await route.fetch()).text();
    // Which course it is about, the address says.
    const bare = body.replaceAll(/"courseId":\d+,/g, '');
    await route.fulfill({ body: bare.replaceAll('"isCourseFree":true', '"isCourseFree":false') });
  });
  await page.goto('/AdminPanel/Questions/8?questionid=1');
  await page.route(/render=/, (route) => route.abort());
  await page.getByLabel('پاسخ شما').fill('پاسخی که نمی رسد');
  await act(page, page, 'ایجاد پاسخ', 'ارسال');
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  await expect(page.getByLabel('پاسخ شما')).toHaveValue('پاسخی که نمی رسد');

  await fault({ operation: 'DeActiveCourseQuestion', answer: 'AccessDenied' });
  await act(page, posts(page).first(), 'غیر فعال شدن');
  await fault({ operation: 'EditCourseQuestion', status: 503 });
  await button(posts(page).first(), 'ویرایش').click();
  await page.getByLabel('عنوان').fill('عنوانی که نمی رسد');
  const [refused] = await Promise.all([page.waitForResponse(/EditCourseQuestion/), act(page, page, 'ویرایش')]);
  // The course's id was cut out of the answers above, so the 8 has to come from the address.
  expect(refused.request().postDataJSON()).toMatchObject({ id: 1, courseId: 8 });
  await expect(page.getByLabel('عنوان')).toHaveValue('عنوانی که نمی رسد');
  await button(page, 'لغو').click();
  await expect(button(posts(page).first(), 'غیر فعال شدن')).toBeVisible();
  // Both refused texts end in these words, so one check covers the answer and the edit.
  await expect(post(page, 'نمی رسد')).toHaveCount(0);
});

test('the items start from those asked about, a search goes through all, and a return starts anew', async ({
  page,
  signIn,
}) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    // Other requests don't match, and the empty array leaves `name` undefined. The pattern catches
    // both operations, the one for courses with questions and the one for all courses.
    const [, name] = /Get(Teacher\w*CoursesByFilter)/.exec(request.url()) ?? [];
    if (name) asked.push(`${name} ${request.postDataJSON().title}`);
  });
  await signIn('teacher');
  await page.goto('/TeacherPanel/Questions/-3');
  const card = page.getByRole('button').filter({ hasText: 'آموزش تیونینگ پیشرفته' });
  await expect(card).toBeVisible();
  await page.getByPlaceholder('دنبال چه دوره ای میگردی؟').fill('پیشرفته');
  await Promise.all([page.waitForResponse(/GetTeacherCoursesByFilter/), page.keyboard.press('Enter')]);
  await card.click();
  await expect(page).toHaveURL('/TeacherPanel/Questions/8?page=1&take=12&sortId=0');
  await page.goBack();
  // The exact order counts: first the courses asked about, without a title, then the search
  // through all, then on return the first operation again, now with the title kept.
  await expect
    .poll(() => asked)
    .toEqual([
      'TeacherQuestionCoursesByFilter null',
      'TeacherCoursesByFilter پیشرفته',
      'TeacherQuestionCoursesByFilter پیشرفته',
    ]);
});

test('a report on an answer leads to its thread, where it is replied to and deleted', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  const { data } = await buyer<{ id: number; description: string }[]>('Course/GetCourseQuestionsDetailsById', 1);
  // Entry 0 is the question of the thread, so entry 1 is an answer.
  const reported = data[1];
  await buyer('Course/ReportQuestion', { parentId: reported.id, comment: 'پاسخ نادرست است', token: 'captcha' });

  await signIn('admin');
  await page.goto('/AdminPanel/ReportCourseQuestion');
  await expect(rows(page).first()).toContainText(/تایید نشده\s*پیام جدید\s*پاسخ نادرست است/);
  await page.getByRole('link', { name: /^1\. / }).click();
  await loseAnswer(page, 'AdminVerifyCourseQuestionReport');
  await act(page, page, 'تایید گزارش', 'تایید کردن');
  await readOutcomeIsUnknown(page);
  await expect(button(page, 'عدم تایید گزارش')).toBeVisible();
  await link(page, 'آموزش تیونینگ پیشرفته').click();

  await reply(page, 'پاسخ درست این است.');
  await expect(post(page, 'پاسخ درست این است.')).toBeVisible();
  await act(page, post(page, reported.description), 'حذف', 'حذف شدن');
  await expect(page).toHaveURL(/questionid=1$/);
  await expect(post(page, 'پاسخ درست این است.')).toBeVisible();
  await expect(post(page, reported.description)).toHaveCount(0);

  // The thread was opened from the report, to which the way back leads once the list has taken the thread's place.
  await button(page, 'بازگشت به لیست سوالات').click();
  await expect(rows(page)).toHaveCount(12);
  await page.goBack();
  await button(page, 'بازگشت به لیست').click();
  await expect(rows(page).first()).toContainText(/تایید شده\s*پاسخ نادرست است/);
  const asked = page.waitForRequest(/ReportDetailsById/);
  await page.goto('/AdminPanel/ReportCourseQuestion/x');
  // `x` is no number; the request goes out with null as its body, and the page says that there is
  // nothing.
  expect((await asked).postDataJSON()).toBeNull();
  await expect(page.locator('app-outcome')).toHaveText('پاسخی ثبت نشده است');
});

test('every kind of report leads to what it is about', async ({ page, signIn }) => {
  test.slow();
  await signIn('admin');
  // Reports about an item lead to its own page and are done with that; those about a comment or
  // question lead into a thread, which has to open.
  for (const [kind, target] of [
    ['Course', /^\/c\/\d+$/],
    ['Product', /^\/p\/\d+$/],
    ['CourseComment', /^\/AdminPanel\/Comments\/\d+\?page=1&take=12&sortId=0&commentid=\d+$/],
    ['ProductComment', /^\/AdminPanel\/ProductComments\/\d+\?.*&commentid=\d+$/],
    ['ProductQuestion', /^\/AdminPanel\/ProductQuestions\/\d+\?.*&questionid=\d+$/],
  ] as const) {
    await page.goto(`/AdminPanel/Report${kind}`);
    await rows(page).first().getByRole('link').click();
    const itemLine = page.locator('app-report-detail').getByRole('paragraph').getByRole('link');
    await expect(itemLine).toHaveAttribute('href', target);
    if (kind === 'Course' || kind === 'Product') continue;
    await itemLine.click();
    await expect(posts(page).first()).toBeVisible();
  }
  await page.goto('/AdminPanel/reports');
  await expect(page.getByRole('heading', { name: 'لیست گزارش ها' })).toBeVisible();
});

test('lists and threads can be read by everyone, in both themes', async ({ page, signIn }) => {
  test.slow();
  await signIn('admin');
  // The last post stands for an owner's answer that is also the best one.
  await page.route(/QuestionsDetailsById/, async (route) => {
    const json = await (await route.fetch()).json();
    Object.assign(json.data.at(-1), { isTeacherAnswer: true, isBest: true });
    await route.fulfill({ json });
  });
  for (const theme of ['light', 'dark']) {
    // The theme is stored before the `goto`, so the page starts with it. It is passed as an
    // argument because the function runs in the browser and can't see the loop's variable.
    await page.evaluate((theme) => localStorage.setItem('theme', theme), theme);
    for (const address of ['Questions/8?questionid=1', 'ReportCourseComment']) {
      await page.goto(`/AdminPanel/${address}`);
      // One address shows posts, the other rows; whichever comes tells that the content is there
      // to be analysed.
      await expect(posts(page).or(rows(page)).first()).toBeVisible();
      const { violations } = await new AxeBuilder({ page }).include('ion-content > .body').analyze();
      // Written out as rule, element and reason, so a failure tells what is wrong without another
      // run.
      expect(violations.map(({ id, nodes }) => `${id} ${nodes[0].html} ${nodes[0].failureSummary}`)).toEqual([]);
    }
  }
});
