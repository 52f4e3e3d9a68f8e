/*
 * Drives the administrator's pages for members and payments in a browser and, beside them, calls
 * the back end as a member, so that a change can be checked both on the screen and where it is
 * stored. Before each test the page is signed in as superadmin; `member` gives a caller for
 * another account, `fault` makes a named operation fail, and `loseAnswer` keeps the page from
 * learning how a call ended. Parts of the page are found by role and Persian name, so those words
 * are under test as well.
 */
import type { Locator, Page } from '@playwright/test';
import type { CourseVideo } from '../src/app/services/records/course.ts';
import type { OwnIdentity } from '../src/app/services/records/identity.ts';
import type { CartDetail, PayCartAnswer } from '../src/app/services/records/order.ts';
import { loseAnswer } from './change-answer.ts';
import { button, confirm, fact, noteToasts, readOutcomeIsUnknown, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

const region = (page: Page, name: string) => page.getByRole('region', { name, exact: true });
/**
 * Without `exact` a part of the name is enough: 'کیف پول' would also find 'کیف پول کاربران', so
 * both on one page would make the locator ambiguous.
 */
const group = (page: Page, name: string) => page.getByRole('group', { name });
const box = (within: Page | Locator, name: string) => within.getByRole('textbox', { name });
const pager = (page: Page) => page.getByRole('navigation', { name: 'صفحات', exact: true });
const outbox = async (page: Page) => (await page.request.get('/outbox')).text();

/**
 * The @ ends the account's name, so that `new@` doesn't match an address that goes on after "new".
 */
async function open(page: Page, account: string, name: string): Promise<void> {
  await page.goto(`/SuperAdminPanel/Users?title=${account}@`);
  await button(page, name).click();
}

/**
 * For what asks before it acts; `verb` goes on to `confirm`. Adding a course or a role asks
 * nothing, so those buttons are clicked directly.
 */
async function act(page: Page, within: Page | Locator, name: string, verb?: string): Promise<void> {
  await button(within, name).click();
  await confirm(page, verb);
}

test.beforeEach(({ signIn }) => signIn('superadmin'));

test('the search lives in the address, and a late answer stays out of the next record', async ({ page }) => {
  // Search 2 is by mobile number, as the hint about the leading zero shows. The 45 hits at 3 a
  // page leave a second page to go to, and its address must keep `take`, `title` and `searchId`.
  await page.goto('/SuperAdminPanel/Users?searchId=2&title=912&take=3');
  await expect(page.getByText('شماره موبایل بدون صفر اول وارد شود')).toBeVisible();
  await expect(page.getByText('تعداد کل کاربران:')).toContainText('45');
  await button(pager(page), 'صفحه 2').click();
  await expect(page).toHaveURL(/page=2&take=3&title=912&searchId=2/);

  await page.getByLabel('جستجو بر حسب').selectOption('هویت های تایید نشده');
  await button(page.getByRole('search'), 'جستجو').click();
  await expect(page.getByText('تایید نشده', { exact: true })).toHaveCount(3);
  await page.goBack();
  await expect(page.getByRole('searchbox')).toHaveValue('912');

  let answerLate = () => {};
  // The promise's executor runs at once, so `answerLate` is the real release before the route is
  // set. `times: 1` holds back the first wallet request, Sina's; Elham's goes through.
  const late = new Promise<void>((resolve) => (answerLate = resolve));
  await page.route('**/GetAdminUserWallet', (route) => late.then(() => route.continue()), { times: 1 });
  await page.goto('/SuperAdminPanel/Users?take=36');
  await button(page, 'سینا رستگار').click();
  await expect(fact(page, 'نام پدر:')).toBeVisible();
  await box(page, 'عنوان').fill('سلام');
  await box(group(page, 'کیف پول'), 'مبلغ').fill('500');
  await button(page, 'برگشت').click();
  await expect(button(page, 'سینا رستگار')).toBeFocused();

  await button(page, 'الهام فروتن').click();
  // Her own balance has to be there before Sina's answer is let go, or hers could come last and
  // hide a mix-up.
  await expect(group(page, 'کیف پول').locator('b')).toBeVisible();
  answerLate();
  await expect(region(page, 'اطلاعات هویت کاربر')).toContainText('هنوز موردی ثبت نشده است');
  await expect(region(page, 'رول های کاربر')).toContainText('1- Buyer');
  await expect(box(page, 'عنوان')).toBeEmpty();
  await expect(box(group(page, 'کیف پول'), 'مبلغ')).toBeEmpty();
  await expect(group(page, 'کیف پول').locator('b')).toHaveText('0 تومان');
  // A letter that was begun waits for its own member.
  await page.goBack();
  await button(page, 'سینا رستگار').click();
  await expect(box(page, 'عنوان')).toHaveValue('سلام');
});

test('money, points, a course and a role reach the member', async ({ page, member, fault }) => {
  const elham = await member('new');
  await fault({ operation: 'User/GetAdminUserWallet', answer: 'Error', times: 1 });
  await fault({ operation: 'User/GetAdminUserDetail', answer: 'Error', times: 1 });
  await fault({ operation: 'Course/AdminGetUserCoursesName', answer: 'Error', times: 1 });
  await open(page, 'new', 'الهام فروتن');

  // What could not be read doesn't pass for something that the member lacks.
  await expect(page.getByText('دوره های کاربر خوانده نشد')).toBeVisible();
  await button(region(page, 'اطلاعات هویت کاربر'), 'تلاش دوباره').press('Enter');
  await expect(region(page, 'اطلاعات هویت کاربر')).toContainText('هنوز موردی ثبت نشده است');
  await expect(region(page, 'اطلاعات هویت کاربر')).toBeFocused();

  const wallet = group(page, 'کیف پول');
  // Persian digits count as 2500. The amount is valid, so it is the unread balance that keeps the
  // button disabled; after the retry the same amount is booked without being typed again.
  await box(wallet, 'مبلغ').fill('۲۵۰۰');
  await expect(wallet).toContainText('موجودی خوانده نشد');
  await expect(button(wallet, 'اضافه کردن')).toBeDisabled();
  await button(wallet, 'تلاش دوباره').click();
  await act(page, wallet, 'اضافه کردن');
  await expect(wallet.locator('b')).toHaveText('2,500 تومان');
  // 2,500 + 999,997,500 is 1,000,000,000, which the ceiling turns down; the member's own reading
  // proves that the 2,500 stayed as it was.
  await box(wallet, 'مبلغ').fill('999997500');
  await act(page, wallet, 'اضافه کردن');
  await expect(toast(page, 'بیشتر از سقف مجاز میباشد')).toBeVisible();
  expect((await elham('User/GetUserWallet')).data).toMatchObject({ cash: 2500 });
  // Who doesn't see that it was booked would book it again.
  await loseAnswer(page, 'AdminAddWallet');
  // The 500 is booked although no answer arrives, so the page has to read the balance again by
  // itself: 2,500 + 500 = 3,000.
  await box(wallet, 'مبلغ').fill('500');
  await act(page, wallet, 'اضافه کردن');
  await readOutcomeIsUnknown(page);
  await expect(wallet.locator('b')).toHaveText('3,000 تومان');

  // The back end would empty the wallet, and giving the amount back would make money.
  await box(wallet, 'مبلغ').fill('3001');
  await act(page, wallet, 'کسر کردن');
  await expect(toast(page, 'بیشتر از موجودی میباشد')).toBeVisible();
  expect((await elham('User/GetUserWallet')).data).toMatchObject({ cash: 3000 });

  const points = group(page, 'امتیاز');
  await loseAnswer(page, 'AdminAddPoint');
  await box(points, 'امتیاز').fill('70');
  await act(page, points, 'اضافه کردن');
  await readOutcomeIsUnknown(page);
  await expect(points.locator('b')).toHaveText('70');

  const adding = page.getByRole('form', { name: 'اضافه کردن دوره' });
  await adding.getByRole('textbox').fill('9999');
  await adding.getByRole('button').click();
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(adding.getByRole('textbox')).toHaveValue('9999');
  await adding.getByRole('textbox').fill('8');
  await adding.getByRole('button').click();
  await button(page, 'دوره های کاربر').click();
  await expect(region(page, 'مشخصات کاربر').getByRole('link')).toHaveAttribute('href', /\/c\/8$/);
  // Seen as the member: a lesson that isn't free and still has a video address proves that the
  // course is open to her, not only listed.
  const lessons = await elham<CourseVideo[]>('Course/GetAuthCourseDetailVideosById2', 8);
  expect(lessons.data.some(({ isFree, videoUrl }) => !isFree && videoUrl)).toBe(true);

  const removing = page.getByRole('form', { name: 'حذف کردن دوره' });
  await removing.getByRole('textbox').fill('8');
  await removing.getByRole('textbox').press('Enter');
  await expect(toast(page, 'موردی یافت نشد')).toBeVisible();
  await expect(region(page, 'مشخصات کاربر').getByRole('link')).toHaveCount(0);

  // A locator is looked up anew at each use, so `teacher` still fits when its button has changed
  // from adding to removing.
  const teacher = region(page, 'مدیریت رول ها').getByRole('listitem').filter({ hasText: 'Teacher' });
  await loseAnswer(page, 'AdminForceActive');
  await button(teacher, 'اضافه کردن').click();
  await readOutcomeIsUnknown(page);
  await button(teacher, 'حذف کردن').click();
  // A removed role stays in the list with false. An array asks for exactly as many items, in this
  // order, so a vanished or doubled row would fail.
  await expect(region(page, 'رول های کاربر').getByRole('listitem')).toHaveText([/1- Buyer.*true/, /2- Teacher.*false/]);

  await button(page, 'برگشت').click();
  await expect(fact(page, 'امتیاز:')).toContainText('70');
});

test('what is read again after a lost answer says nothing and takes nothing away', async ({ page, fault }) => {
  await open(page, 'new', 'الهام فروتن');
  // Adds course 8 and takes it away again, so that a later read of the courses finds none. The
  // button for them comes and goes with it: `Number(...)` gives 1 after adding and 0 after
  // removing.
  for (const way of ['اضافه', 'حذف']) {
    await page
      .getByRole('form', { name: `${way} کردن دوره` })
      .getByRole('textbox')
      .fill('8');
    await page.keyboard.press('Enter');
    await expect(button(page, 'دوره های کاربر')).toHaveCount(Number(way === 'اضافه'));
  }
  await expect(toast(page, 'موردی یافت نشد')).toBeVisible();
  const told = await noteToasts(page);
  // The repeated read gets two reasons to complain: no courses to find, and an error for the
  // identity. Neither may raise a toast.
  await fault({ operation: 'User/GetAdminUserDetail', answer: 'Error', times: 1 });
  await loseAnswer(page, 'AdminAddPoint');
  await box(group(page, 'امتیاز'), 'امتیاز').fill('70');
  // Waiting starts before the click, or a quick answer would be missed. `told` is asked only after
  // both answers, when their toasts would have had a cause.
  const reads = ['AdminGetUserCoursesName', 'GetAdminUserDetail'].map((read) => page.waitForResponse(callsOf(read)));
  await act(page, group(page, 'امتیاز'), 'اضافه کردن');
  await Promise.all(reads);
  await readOutcomeIsUnknown(page);
  expect(await told()).toEqual(['اینترنت قطع است']);
  await expect(region(page, 'رول های کاربر')).toContainText('Buyer');
});

test('messages go out, and a lock follows the changed e-mail', async ({ page, member }) => {
  const sina = await member('buyer');
  await open(page, 'buyer', 'سینا رستگار');
  await box(page, 'عنوان').fill('پاسخ شکایت');
  await box(page, 'متن').fill('مبلغ بازگردانده شد');
  await act(page, page, 'ارسال', 'ارسال');
  await expect(box(page, 'عنوان')).toBeEmpty();
  await act(page, page, 'اطلاعیه امتیاز و درصد تخفیف با SMS');
  await expect(toast(page, 'اس ام اس ارسال شد')).toBeVisible();
  // The letter went out before the SMS, yet the pattern wants the SMS first: the newest message
  // stands on top. The `s` flag lets the dot pass the line breaks between them.
  expect(await outbox(page)).toMatch(/امتیاز و درصد تخفیف شما.*مبلغ بازگردانده شد/s);

  await button(page, 'تغییر ایمیل کاربر').click();
  await box(page, 'ایمیل جدید').fill('admin@kalvenmora.example');
  await act(page, page, 'تغییر');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await box(page, 'ایمیل جدید').fill('sina+buyer@mail.example');
  await act(page, page, 'تغییر');
  await expect(box(page, 'ایمیل جدید')).toHaveCount(0);

  // The record is opened afresh from the list, so the list has to carry the new address; a lock
  // sent with the old one would show in the request body below.
  await button(page, 'برگشت').click();
  await button(page, 'سینا رستگار').click();
  await act(page, page, 'غیر فعال کردن کاربر');
  await expect(fact(page, 'وضعیت:')).toContainText('false');
  await button(page, 'سینا رستگار').click();
  await button(page, 'باز کردن قفل کاربر').click();
  await expect(page.getByRole('alertdialog')).toContainText('آیا مطمئن به فعال کردن هستید؟');
  await confirm(page, 'لغو');
  const locked = page.waitForResponse('**/ActiveLockout');
  await act(page, page, 'قفل کردن (12 ساعت)');
  expect((await locked).request().postDataJSON()).toEqual({ email: 'sina+buyer@mail.example', token: 'failed' });
  await expect(sina('User/GetUserWallet')).rejects.toThrow();
});

test('an identity is corrected, saved as a file and verified', async ({ page, fault }) => {
  await page.goto('/SuperAdminPanel/Users?searchId=6&take=36');
  await button(page, 'جواد میرزایی').click();
  const papers = region(page, 'اطلاعات هویت کاربر');
  await button(papers, 'ویرایش').click();
  // Markup as a name must come out as text wherever it is shown: in the record, and in the file
  // below.
  await box(papers, 'نام پدر').fill('<script>alert(1)</script>');
  await fault({ operation: 'User/AdminAddOrUpdateUserDetail', answer: 'Error', times: 1 });
  await act(page, papers, 'ویرایش');
  await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
  await act(page, papers, 'ویرایش');
  await expect(fact(page, 'نام پدر:')).toContainText('<script>');

  const opening = page.waitForEvent('popup');
  await button(papers, 'بکاپ گیری از اطلاعات').click();
  const file = await opening;
  await file.waitForURL(/^blob:/);
  // As text/plain the browser shows the script tag as characters; as HTML it would run it.
  expect(await file.evaluate(() => [document.contentType, document.body.textContent])).toEqual([
    'text/plain',
    expect.stringContaining('نام پدر: <script>alert(1)</script>'),
  ]);
  await file.close();

  await act(page, papers, 'تایید کردن');
  await expect(page.getByRole('heading', { name: 'کاربران ها' })).toBeVisible();
  await expect(button(page, 'جواد میرزایی')).toHaveCount(0);
});

test('papers are verified only as they are on the screen', async ({ page, member }) => {
  const [owner, other] = [await member('buyer'), await member('superadmin')];
  await open(page, 'buyer', 'سینا رستگار');
  // The fact's text holds its label too; dropping all but the digits leaves the number.
  const id = Number((await fact(page, 'کد کاربر').innerText()).replace(/\D/g, ''));
  const stored = async () => (await other<OwnIdentity>('User/GetAdminUserDetail', id)).data;
  await other('User/DeVerifyAdminUserById', id);
  await page.reload();
  const papers = region(page, 'اطلاعات هویت کاربر');
  // The old papers have to be on the screen before the owner changes them; a page that reads later
  // would have nothing outdated to verify.
  await expect(fact(page, 'نام پدر:')).toBeVisible();

  await owner('User/AddOrUpdateUserDetail', { ...(await stored()), fatherName: 'دیگری' });
  await act(page, papers, 'تایید کردن');
  await expect(toast(page, 'اطلاعات تازه را در صفحه بررسی کنید')).toBeVisible();
  await expect(fact(page, 'نام پدر:')).toContainText('دیگری');
  expect((await stored()).isVerify).toBe(false);

  // A correction leaves alone what their owner has changed meanwhile.
  await button(papers, 'ویرایش').click();
  await box(papers, 'محل تولد').fill('کرمان');
  // The form was opened with 'دیگری' as the father's name, and only the place of birth was changed
  // in it. Saving every field as it stands there would undo the owner's newer name; the stored
  // record must end up with both changes.
  await owner('User/AddOrUpdateUserDetail', { ...(await stored()), fatherName: 'پدر' });
  await act(page, papers, 'ویرایش');
  await expect(fact(page, 'نام پدر:')).toContainText('پدر');
  expect(await stored()).toMatchObject({ placeOfBirth: 'کرمان', fatherName: 'پدر' });

  // What was decided here itself is no news.
  await button(region(page, 'مدیریت رول ها'), 'اضافه کردن').first().click();
  await act(page, papers, 'تایید کردن');
  // Polled, as no sign on the screen is awaited after the click.
  await expect.poll(async () => (await stored()).isVerify).toBe(true);
});

test('histories show one at a time, in the chosen order, with the invoice of a payment', async ({ page, fault }) => {
  await open(page, 'buyer', 'سینا رستگار');
  await page.getByLabel('مرتب سازی بر حسب').selectOption('قدیمی موفق');
  await button(page, 'تاریخچه پرداخت').click();
  await button(page, 'جزئیات').nth(1).click();
  await expect(toast(page, 'موردی یافت نشد!')).toBeVisible();
  // Browser history and the page's own button must both lead from the invoice back to the list; as
  // functions, neither runs before an invoice is open.
  for (const back of [() => page.goBack(), () => button(region(page, 'تاریخچه پرداخت'), 'برگشت').click()]) {
    await button(page, 'جزئیات').first().click();
    // The space before 9 keeps 19 or 29 from passing.
    await expect(fact(page, 'کد دوره:')).toHaveText(/ 9$/);
    await back();
  }
  await expect(button(page, 'جزئیات').first()).toBeVisible();

  await button(page, 'تاریخچه شارژ کیف').click();
  const charges = region(page, 'تاریخچه شارژ کیف').getByRole('listitem');
  await expect(charges.first()).toContainText('1,000,000 تومان');
  await expect(button(page, 'جزئیات')).toHaveCount(0);
  // In the order after this one there is a single page.
  await page.getByLabel('مرتب سازی بر حسب').selectOption('بدون ترتیب');
  await button(page, 'رفرش').click();
  await button(pager(page), 'صفحه 3').click();
  // The disabled button is that of the current page: the order may change only once page 3 is
  // really open.
  await expect(button(pager(page), 'صفحه 3')).toBeDisabled();
  await page.getByLabel('مرتب سازی بر حسب').selectOption('قدیمی گرون ناموفق');
  await button(page, 'رفرش').click();
  // Four rows show that the new order began at its first page; its third would have nothing to
  // list.
  await expect(charges).toHaveText(Array(4).fill(/منقضی شده/));

  await button(page, 'تاریخچه کد های تخفیف کاربر').click();
  await button(pager(page), 'صفحه 2').click();
  await expect(region(page, 'تاریخچه کد های تخفیف').getByRole('listitem')).toHaveText([/CLUB.*5%/]);

  // A letter that was begun stays where it is, whatever opens below it.
  await box(page, 'عنوان').fill('سلام');
  await page.goBack();
  await expect(page.getByRole('button', { name: /^تاریخچه/ })).toHaveCount(5);
  await expect(box(page, 'عنوان')).toHaveValue('سلام');

  await fault({ operation: 'Order/GetAdminExamPayHistoryByFilter', answer: 'Error' });
  await button(page, 'تاریخچه مجوز آزمون').click();
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await fault({ operation: 'Order/GetAdminUserPassHistoryByFilter', answer: 'NotFound' });
  await button(page, 'تاریخچه رمز های عبور').click();
  await expect(toast(page, 'رمزی ثبت نشده است')).toBeVisible();
  // A history that can't be opened leaves all five to choose from, after an error as well as for
  // want of entries.
  await expect(page.getByRole('button', { name: /^تاریخچه/ })).toHaveCount(5);
});

test('a purchase of a minute ago is found; lists page; every wallet changes', async ({ page, member, fault }) => {
  const elham = await member('new');
  await elham('Order/AddCourseById', 8);
  const cart = (await elham<CartDetail>('Order/GetUserCartDetail2')).data;
  // A purchase begun but not paid. Its `url` is what the search by authority code takes, and the
  // first row of the unpaid carts must show it: the newest comes first.
  const { url } = (await elham<PayCartAnswer>('Order/PayCartByBank', { cartId: cart.id, addressId: -1 })).data;

  const result = region(page, 'نتیجه جستجو');
  async function search(kind: string, text = ''): Promise<void> {
    await page.getByLabel('نوع تراکنش').selectOption(kind);
    await page.getByRole('searchbox').fill(text);
    await page.getByRole('searchbox').press('Enter');
  }
  await page.goto('/SuperAdminPanel/PayHistory');
  await search('کد اتوریتی خرید دوره', url);
  await expect(fact(page, 'کد سبد خرید:')).toContainText(String(cart.id));
  await expect(result.getByText('new@kalvenmora.example')).toBeVisible();

  await search('خرید دوره', 'abc');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  // A refused search must not leave the former result standing as if it were its answer.
  await expect(result).toHaveCount(0);

  await search('سبد های خرید پرداخت نشده');
  await expect(result.getByRole('listitem').first()).toContainText(url!);
  await fault({ operation: 'Order/GetAdminCartHistoryByFilter2', answer: 'Error', times: 1 });
  const refused = page.waitForResponse('**/GetAdminCartHistoryByFilter2');
  await button(pager(page), 'صفحه 2').click();
  expect((await refused).request().postDataJSON()).toMatchObject({ pageId: 2, searchId: 9, sortId: 23 });
  // The pager stays on page 1 after the refusal; had it moved on, the button of page 2 would be
  // disabled and no second try possible.
  await expect(button(pager(page), 'صفحه 1')).toBeDisabled();
  await button(pager(page), 'صفحه 2').click();
  await expect(button(pager(page), 'صفحه 2')).toBeDisabled();

  await page.getByLabel('نوع تراکنش').selectOption('خرید دوره');
  await expect(result.getByRole('heading')).toHaveText('تراکنش خرید دوره');

  const wallets = group(page, 'کیف پول کاربران');
  // 150,001 is one over the limit, 150,000 just within it.
  await box(wallets, 'مبلغ').fill('150001');
  await expect(button(wallets, 'اضافه کردن')).toBeDisabled();
  await box(wallets, 'مبلغ').fill('150000');
  await act(page, wallets, 'اضافه کردن', 'اضافه کردن');
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
  expect((await elham('User/GetUserWallet')).data).toMatchObject({ cash: 150_000 });
});
