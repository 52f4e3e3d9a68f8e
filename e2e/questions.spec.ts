/*
 * Drives the pages of questions and answers, for courses and for products: lists, threads, search,
 * private questions, forms and the picker. Much of the state is in the address, where page, title,
 * h and questionid are parameters, so the tests go back, reload and reopen kept addresses to see
 * what survives. Begun texts have to outlast failures and moves between questions, and disappear
 * once they have been sent. A wait for a request is set up before the step that sends it, and a
 * fault before the request it is to meet.
 */
import type { Page } from '@playwright/test';
import { changeAnswer } from './change-answer.ts';
import { expect, test } from './fixtures.ts';

/**
 * Matched exactly, so a longer title that contains this one is not taken for it.
 */
const question = (page: Page, title: string) => page.getByRole('link', { name: title, exact: true });
const entry = (page: Page, text: string) => page.locator('app-thread-entry', { hasText: text });
/**
 * Gives the decoded value, or null when the address lacks the parameter.
 */
const parameter = (page: Page, name: string) => new URL(page.url()).searchParams.get(name);

test('a reader pages, opens a question and comes back to where it stood', async ({ page }) => {
  await page.goto('/Questions/8');
  await page.getByRole('button', { name: 'صفحه 2' }).first().click();
  await question(page, 'انتخاب انژکتور').click();
  await expect(entry(page, 'مدرس')).toBeVisible();
  await expect(page.getByText('30 پرسش ثبت شده')).toBeHidden();
  // Kept to open the thread later without coming from the list.
  const thread = page.url();

  await page.goBack();
  // Being in view is more than being on the page: the scroll position has to come back as well.
  await expect(question(page, 'انتخاب انژکتور')).toBeInViewport();
  expect(parameter(page, 'page')).toBe('2');
  await page.goForward();
  await expect(entry(page, 'مدرس')).toBeVisible();
  await page.getByRole('link', { name: 'بازگشت به لیست سوالات' }).click();
  await expect(question(page, 'انتخاب انژکتور')).toBeInViewport();

  // Opened by its address, the thread has no list behind it to return to. The button below still
  // has to lead to one, with its number of questions.
  await Promise.all([page.waitForRequest(/GetCourseQuestionsCountById/), page.goto(thread)]);
  await expect(entry(page, 'مدرس')).toBeVisible();
  await page.getByRole('button', { name: 'بازگشت', exact: true }).click();
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
});

test('a search with reserved characters survives a reload and the tags that are shared', async ({ page }) => {
  await page.goto('/Questions/8');
  await page.getByRole('button', { name: 'جستجو' }).click();
  // Each sign would do harm if it went into the address as it is: & would begin a parameter
  // h=true, # would cut off the rest, and a bare % is no valid escape.
  await page.getByRole('searchbox').fill('a&h=true#50%');
  await page.getByRole('searchbox').press('Enter');
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  await page.reload();
  await expect(page.getByText('«a&h=true#50%»')).toBeVisible();
  const shared = await page.locator('meta[property="og:url"]').getAttribute('content');
  // The title has come through in one piece, and h is still false although the search text
  // contains "h=true".
  expect(Object.fromEntries(new URL(shared!).searchParams)).toEqual({
    page: '1',
    take: '12',
    title: 'a&h=true#50%',
    sortId: '0',
    h: 'false',
  });

  await page.getByRole('button', { name: 'پاک کردن جستجو' }).click();
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
});

test('an answer that comes late never replaces a newer one', async ({ page, fault }) => {
  await page.goto('/Questions/8');
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
  // Set once the first list is there, so the delay falls on page 2 and not on the list that the
  // test returns to.
  await fault({ operation: 'GetCourseQuestionsByFilter', delay: 1500, times: 1 });
  const late = page.waitForRequest(/GetCourseQuestionsByFilter/);
  await page.getByRole('button', { name: 'صفحه 2' }).first().click();
  // Going back before the request has left would leave no late answer to test.
  await late;
  await page.goBack();
  await expect(question(page, 'صاف کردن جدول')).toBeVisible();
  // Two seconds outlast the delay of 1.5. Without this wait the next check would pass at once,
  // before the late answer could do any damage.
  await page.waitForTimeout(2000);
  await expect(question(page, 'صاف کردن جدول')).toBeVisible();
});

test('private questions show beside their own list, and to nobody else', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/Questions/9');
  await page.getByRole('link', { name: 'سوالات خصوصی' }).click();
  await question(page, 'پیگیری سفارش').click();
  await expect(page.getByText('مخفی', { exact: true })).toBeVisible();
  const thread = page.url();
  await page.getByLabel('پاسخ شما').fill('هنوز نرسیده است.');
  await page.getByRole('button', { name: 'ایجاد پاسخ' }).click();
  const sent = page.waitForRequest(/SetCourseQuestion/);
  await page.getByRole('button', { name: 'ارسال', exact: true }).click();
  // Nothing was ticked for this answer: it is private because its question is.
  expect((await sent).postDataJSON()).toMatchObject({ courseId: 9, parentId: expect.any(Number), isPrivate: true });
  await page.getByRole('button', { name: 'متوجه شدم' }).click();

  await page.getByRole('link', { name: 'بازگشت به لیست سوالات' }).click();
  await page.getByRole('link', { name: 'بازگشت به لیست دوره ها' }).click();
  await page.locator('app-item-picker').getByRole('link', { name: 'سوالات عمومی' }).click();
  await page.getByRole('link', { name: 'سوالات خصوصی' }).click();
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  // The question seen a moment ago must not linger in a private list that has none to show.
  await expect(page.getByText('پیگیری سفارش')).toBeHidden();

  // Forgets who is signed in. The load that follows also drops what the page held in memory, so
  // the thread has to be asked for anew.
  await page.evaluate(() => localStorage.clear());
  await page.goto(thread);
  await expect(page.getByText('این بخش فقط برای اعضای سایت باز میباشد')).toBeVisible();
  // Counts elements instead of looking at what is visible, so a private text that was merely
  // hidden would fail here too.
  await expect(page.locator('app-thread-entry, app-question-row')).toHaveCount(0);
  await page.getByRole('link', { name: 'عضویت / ورود' }).click();
  await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
  await page.getByLabel('رمز عبور').fill(process.env['DEMO_PASSWORD'] ?? 'kalvenmora');
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  // Signing in leads back to the private thread that was asked for, not to a start page.
  await expect(page.getByText('مخفی', { exact: true })).toBeVisible();
});

test('an owner asks: a failure keeps the text, success explains the wait', async ({ page, signIn, fault }) => {
  await signIn('buyer');
  await page.goto('/Questions/9');
  const send = page.getByRole('button', { name: 'ایجاد سوال' });
  await page.getByLabel('عنوان سوال').fill('نصب');
  // A title alone is not enough; the button waits for the description.
  await expect(send).toBeDisabled();
  await page.getByLabel('توضیحات سوال').fill('روی پایه‌ی فابریک می‌نشیند؟');
  await page.getByLabel('ارسال مخفی سوال به مدرس؟').check();

  // Two kinds of failure follow, first by status and then within the answer, each with its own
  // message. Each happens once, so the third try goes through with the text still in place.
  await fault({ operation: 'SetCourseQuestion', status: 503, times: 1 });
  await send.click();
  await page.getByRole('button', { name: 'ارسال' }).click();
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  await fault({ operation: 'SetCourseQuestion', answer: 'AccessDenied', times: 1 });
  await send.click();
  await page.getByRole('button', { name: 'ارسال' }).click();
  await expect(page.getByText('انجام نشد')).toBeVisible();
  await expect(page.getByLabel('عنوان سوال')).toHaveValue('نصب');

  const sent = page.waitForRequest(/SetCourseQuestion/);
  await send.click();
  await page.getByRole('button', { name: 'ارسال' }).click();
  // A null parentId marks a new question, where an answer carries the number of its question.
  expect((await sent).postDataJSON()).toMatchObject({ title: 'نصب', courseId: 9, parentId: null, isPrivate: true });
  await expect(page.getByText('سوال شما پس از تایید به نمایش در می آید')).toBeVisible();
  // It has arrived, whether or not the notice is read.
  await page.reload();
  await expect(page.getByLabel('عنوان سوال')).toHaveValue('');
  await expect(page.getByLabel('ارسال مخفی سوال به مدرس؟')).not.toBeChecked();
});

test('a member answers and reports about a product; begun answers stay with their questions', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('new');
  // The answer is altered before the page opens, because the heading and the title take the
  // product's name from it.
  await changeAnswer(page, 'GetProductQuestionsByFilter', { courseName: null, productName: 'توربو' });
  await page.goto('/ProductQuestions/1');
  await expect(page.getByRole('heading', { name: 'توربو', exact: true })).toBeVisible();
  await expect(page).toHaveTitle('پرسش و پاسخ - توربو');
  // A locator looks for its element at each use, so this one serves the field of whichever
  // question is open.
  const answer = page.getByLabel('پاسخ شما');
  await question(page, 'رنگ پوسته').click();
  await answer.fill('خاکستری است.');
  await page.goBack();
  await question(page, 'وزن با جعبه').click();
  // The text begun for the other question must not show up here, and it has to be there again on
  // return.
  await expect(answer).toHaveValue('');
  await page.goBack();
  await question(page, 'رنگ پوسته').click();
  await expect(answer).toHaveValue('خاکستری است.');

  await page.getByRole('button', { name: 'ایجاد پاسخ' }).click();
  const sent = page.waitForRequest(/SetProductQuestion/);
  await page.getByRole('button', { name: 'ارسال' }).click();
  const { parentId, isPrivate } = (await sent).postDataJSON();
  // The address holds the question's number as text, so it is turned into a number before
  // comparing.
  expect({ parentId, isPrivate }).toEqual({ parentId: Number(parameter(page, 'questionid')), isPrivate: false });
  // The sign of waiting has to be gone altogether, or it would lie over the notice that is pressed
  // next.
  await expect(page.getByRole('dialog', { name: 'لطفا صبر کنید' })).toHaveCount(0);
  await page.getByRole('button', { name: 'متوجه شدم' }).click();
  await expect(answer).toHaveValue('');

  await page.getByRole('button', { name: 'گزارش' }).first().click();
  await page.getByLabel('دلیل گزارش:').fill('تبلیغ');
  // Fails once: the reason stays in its field, and the same report can be sent without typing it
  // again.
  await fault({ operation: 'Product/ReportQuestion', answer: 'Error', times: 1 });
  await page.getByRole('button', { name: 'ثبت گزارش' }).click();
  await page.getByRole('button', { name: 'ارسال' }).click();
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  await expect(page.getByLabel('دلیل گزارش:')).toHaveValue('تبلیغ');
  await page.getByRole('button', { name: 'ثبت گزارش' }).click();
  await page.getByRole('button', { name: 'ارسال' }).click();
  await expect(page.getByText('گزارش ثبت شد')).toBeVisible();
  await expect(answer).toBeVisible();
});

test('a question that was begun among the private ones stays private, unless its writer unticks that', async ({
  page,
  signIn,
}) => {
  await signIn('buyer');
  // With h=true the list opens on the private questions, which ticks the box for a new one.
  await page.goto('/Questions/9?h=true');
  await page.getByLabel('عنوان سوال').fill('شماره ی من');
  await page.getByRole('link', { name: 'سوالات عمومی' }).click();
  const isPrivate = page.getByRole('checkbox', { name: /مخفی/ });
  // The move to the public list would by itself suggest an open question, but what was begun as
  // private must not become public unnoticed.
  await expect(isPrivate).toBeChecked();
  await expect(page.getByLabel('عنوان سوال')).toHaveValue('شماره ی من');
  await isPrivate.uncheck();
  await page.getByLabel('توضیحات سوال').fill('چگونه عوض می شود؟');
  // Typing on must not bring back the tick that the writer has just removed.
  await expect(isPrivate).not.toBeChecked();
});

test('who may not write learns it before typing', async ({ page, signIn }) => {
  await page.goto('/Questions/8?questionid=48');
  await expect(page.getByText('این سوال بسته شده است')).toBeVisible();
  await expect(page.getByRole('button', { name: 'گزارش' })).toHaveCount(0);
  // The first question is closed for everybody; this one is open, and a visitor is told to become
  // a member first.
  await page.goto('/Questions/8?questionid=21');
  await expect(page.getByText('برای درج پاسخ ابتدا باید عضو سایت باشید')).toBeVisible();

  await signIn('buyer');
  await page.goto('/Questions/8');
  // Being signed in is not enough to ask here: the form stays away until the member has the
  // course.
  await expect(page.getByText('برای پرسش سوال باید ابتدا دوره را تهیه کنید')).toBeVisible();
  await expect(page.getByLabel('عنوان سوال')).toBeHidden();
});

test('a question that is gone ends on the not-found page, and back leads to the list', async ({ page }) => {
  await page.goto('/Questions/8');
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
  const question = page.locator('app-question-row').getByRole('link').first();
  // Opens a question that does not exist without reloading the page. pushState tells nobody about
  // the new address, so the popstate event is sent by hand to make the page read it.
  await question.evaluate((link: HTMLAnchorElement) => {
    history.pushState(null, '', link.href.replace(/questionid=\d+/, 'questionid=99999'));
    dispatchEvent(new PopStateEvent('popstate'));
  });
  // A slow phone still opens the page when the toast has gone.
  await expect(page.getByText('پاسخی ثبت نشده است')).toBeVisible();
  await expect(page).toHaveURL(/Page404/);
  // The list comes straight after the not-found page. If the dead question were still in between,
  // going back would end on the not-found page again.
  await page.goBack();
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
});

test('the picker finds a product that nobody has asked about yet', async ({ page, fault }) => {
  // Fails once, so the picker's first load shows the retry and the second one the products.
  await fault({ operation: 'GetQuestionProductsByFilter', status: 503, times: 1 });
  await page.goto('/ProductQuestions/-3');
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(page.getByRole('link', { name: 'توربوشارژر KV49' })).toBeVisible();
  await page.getByRole('button', { name: 'جستجو' }).click();
  await page.getByRole('searchbox').fill('نیست');
  await page.getByRole('searchbox').press('Enter');
  await expect(page.locator('app-outcome').getByText('موردی یافت نشد')).toBeVisible();
  await page.getByRole('searchbox').fill('مهره');
  await page.getByRole('searchbox').press('Enter');
  await page.getByRole('link', { name: 'مهره' }).click();
  // A product without questions still gets a list of its own, opened at the first page with the
  // usual size and order.
  await expect(page).toHaveURL(/ProductQuestions\/48\?page=1&take=12&sortId=0/);
  await expect(page.getByText('این بخش فقط برای اعضای سایت باز میباشد')).toBeVisible();
});
