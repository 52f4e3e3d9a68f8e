/*
 * Plays through the work of sellers, teachers and admins: applying, editing a profile, asking for
 * payouts and settling them, handling orders and looking up buyers. The browser acts for one
 * account at a time, while the member fixture gives a function that calls operations directly as
 * some account. Tests use it to prepare data, to act from elsewhere while a page is open, and to
 * read what was stored. The helpers of change-answer.ts change, hold or lose answers, for
 * situations that would otherwise hang on timing. Amounts are often read first and compared later,
 * so the order of these steps matters.
 */
import { rial } from '../src/app/rules/numbers.ts';
import { OWING } from '../src/app/rules/sales.ts';
import type { CashRequestPage } from '../src/app/services/records/payout.ts';
import type { SellerProfile } from '../src/app/services/records/profile.ts';
import type { SellerCart, SellerCartPage } from '../src/app/services/records/sale.ts';
import { changeAnswer, holdAnswer, loseAnswer } from './change-answer.ts';
import { button, confirm, fact, link, press, readOutcomeIsUnknown, send, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

// The role is a part of operation names and addresses, the second entry is the word the page uses
// for it, and the third ends the address where an applicant waits.
for (const [role, who, waitingPage] of [
  ['Teacher', 'مدرس', 'deactive'],
  ['Seller', 'فروشنده', 'deactive2'],
]) {
  test(`a visitor applies as ${role}, says who they are, and is let into the panel`, async ({ page, member }) => {
    await page.goto('/Account');
    await page.getByRole('link', { name: `درخواست ${who} شدن` }).click();
    await expect(page.getByRole('link', { name: `دریافت فایل ${who}` })).toHaveAttribute('href', /\.zip$/);
    await page.getByLabel('نام', { exact: true }).fill('نیما');
    await page.getByLabel('نام خانوادگی').fill('راد');
    await page.getByLabel('ایمیل').fill('nima@example.com');
    await page.getByLabel('شماره موبایل').fill('09120001122');
    await page.getByLabel('رمز عبور').fill('a long password');
    await button(page, 'عضویت در کالونمورا').click();
    await expect(page).toHaveURL(`/AccessDenied/${waitingPage}`);

    await page.getByRole('link', { name: `ویرایش پروفایل ${who}` }).click();
    // Saving is not possible yet, because the fields filled in below are still empty.
    await expect(button(page, 'ویرایش مشخصات')).toBeDisabled();
    // Typed with Persian digits. After the reload the field must hold 0012345678, so the digits
    // are converted on the way, and the leading zeros show that the value isn't treated as a
    // number.
    await page.getByLabel('کد ملی').fill('۰۰۱۲۳۴۵۶۷۸');
    await page.getByLabel('شماره شناسنامه').fill('۴۲');
    await page.getByLabel('آدرس').fill('تهران');
    await page.getByLabel('ماه').selectOption('اردیبهشت');
    // The second month of the solar calendar has 31 days, like the other months of its first half.
    await page.getByLabel('روز').selectOption('31');
    // Awaited twice over: the click needs somebody listening beforehand, and the body of the
    // request later gives the id by which the admin activates the applicant.
    const saved = page.waitForRequest(`**/Update${role}ProfileEdit`);
    await button(page, 'ویرایش مشخصات').click();
    await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();

    await page.reload();
    await expect(page.getByLabel('کد ملی')).toHaveValue('0012345678');
    await expect(page.getByLabel('شماره شناسنامه')).toHaveValue('42');
    await expect(page.getByLabel('روز')).toHaveValue('31');
    await page.getByRole('link', { name: 'برگششت' }).click();
    await expect(page).toHaveURL(`/AccessDenied/${waitingPage}`);

    // The activation ends the session, so the next call leads to the sign-in.
    await (
      await member('admin')
    )(`User/Activate${role}ById`, (await saved).postDataJSON().id);
    await page.reload();
    await expect(page).toHaveURL('/Account');
    await page.getByLabel('ایمیل').fill('nima@example.com');
    await page.getByLabel('رمز عبور').fill('a long password');
    await button(page, 'ورود').click();
    // Where the sign-in leads is left open; what counts is that the account page is gone. Going on
    // to the panel earlier could cut the sign-in short.
    await page.waitForURL(({ pathname }) => pathname !== '/Account');
    await page.goto(`/${role}Panel/ProfileEdit`);
    await expect(page.getByLabel('کد ملی')).toHaveValue('0012345678');
    // Takes the word with one or more of its fourth letter, since the link is spelled differently
    // from page to page.
    await page.getByRole('link', { name: /^برگش+ت$/ }).click();
    await expect(page).toHaveURL(`/${role}Panel`);
  });
}

test('an active seller keeps place and tariffs in the panel, never in the applicants’ form', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  await signIn('seller');
  await page.goto('/SellerEdit');
  await expect(page).toHaveURL('/AccessDenied');

  await page.goto('/SellerPanel/ProfileEdit');
  const tariff = page.getByLabel('حداقل هزینه ارسال یک مرسوله با تیپاکس');
  await tariff.fill('۱۹۹۰۰۰');
  await page.getByLabel('سال', { exact: true }).selectOption('1410');
  // The year decides which months can be chosen: for 1410 it is the first one alone. The record
  // read at the end has 1410-01-01 accordingly.
  await expect(page.getByLabel('ماه').getByRole('option')).toHaveText(['فروردین']);
  await page.getByLabel('استان').selectOption('اصفهان');
  await button(page, 'ویرایش مشخصات').click();
  // Choosing another province leaves the city open, and the form can't be saved until one is
  // picked.
  await expect(toast(page, 'شهر را انتخاب کنید')).toBeVisible();
  await page.getByRole('link', { name: /^برگش+ت$/ }).click();
  await link(page, 'پروفایل').click();
  // Leaving the form and coming back within the app keeps what was typed but not saved, still in
  // the digits it was typed in.
  await expect(tariff).toHaveValue('۱۹۹۰۰۰');

  await page.getByLabel('شهر').selectOption('اصفهان');
  await page.getByLabel('شرط ارسال رایگان برای خرید بالا وجود دارد؟').check();
  // With the condition ticked, an amount of 0 counts as missing.
  await page.getByLabel('مبلغ شرط ارسال رایگان').fill('0');
  await expect(page.getByText('کامل کنید: مبلغ شرط ارسال رایگان')).toBeVisible();
  await page.getByLabel('مبلغ شرط ارسال رایگان').fill('2000000');
  await fault({ operation: 'UpdateSellerProfileEdit', answer: 'Error', times: 1 });
  // The same form is sent twice. The first round meets the fault, which is used up by it, and the
  // second must succeed without anything being filled in again.
  for (const outcome of ['انجام نشد', 'با موفقیت انجام شد']) {
    await button(page, 'ویرایش مشخصات').click();
    await confirm(page, 'بله');
    await expect(toast(page, outcome)).toBeVisible();
  }
  const { data } = await (await member('seller'))<SellerProfile>('User/GetSellerProfileEdit');
  // Typed text has become a number, ۱۹۹۰۰۰ being stored as 199000. The other tariff was not
  // touched in the form and has to come through the save.
  expect(data).toMatchObject({ minTipaxPrice: 199_000, minPostPrice: 65_000, birthDay: '1410-01-01', isEdited: true });
  expect(data.cities.find(({ id }) => id === data.cityId)?.name).toBe('اصفهان');
});

// Each pair holds the place in the record and the place that must be sent. A known place goes back
// unchanged; where the record has none, 1 is sent for both members.
for (const [stored, sent] of [
  [
    { provinceId: 8, cityId: 30 },
    { provinceId: 8, cityId: 30 },
  ],
  [
    { provinceId: null, cityId: null },
    { provinceId: 1, cityId: 1 },
  ],
]) {
  test(`a seller whose record brings no cities can save, with the place ${JSON.stringify(stored)}`, async ({
    page,
    signIn,
  }) => {
    await signIn('seller');
    // JSON leaves out members that are undefined, so the page gets a record without any cities
    // member, not one with an empty list.
    await changeAnswer(page, 'GetSellerProfileEdit', { ...stored, cities: undefined });
    await page.goto('/SellerPanel/ProfileEdit');
    await page.getByLabel('فروش محصولات متوقف شود؟').check();
    await expect(page.getByLabel('استان')).toHaveCount(0);
    expect(await send(page, 'ویرایش مشخصات', 'UpdateSellerProfileEdit')).toMatchObject({
      ...sent,
      isProductDisabled: true,
    });
  });
}

for (const [role, review] of [
  ['Teacher', 'CashRequests'],
  ['Seller', 'SellerCashRequests'],
] as const) {
  test(`a ${role} asks for a payout, and the super admin pays it`, async ({ page, signIn, member }) => {
    const account = role === 'Teacher' ? 'teacher' : 'seller';
    const call = await member(account);
    const balance = async () => (await call<{ cash: number }>(`User/Get${role}UserWallet`)).data.cash;
    const history = async () => (await call<CashRequestPage>(`User/Get${role}CashRequestsByFilter`, {})).data;
    // Little enough is left for one request to be able to exceed it.
    while ((await call(`User/${role}CashRequest`, 50_000_000)).status === 'Success');
    const before = await balance();
    // Requests that wait don't lower the balance yet but can't be asked for again. With 60,000,000
    // in the wallet and 20,000,000 waiting, 40,000,000 is free. Both numbers are read after the
    // loop above, whose requests add to what waits.
    const free = before - (await history()).waitingCash!;

    await signIn(account);
    // The request is made from the second page of the history. The free amount and the new entry
    // have to show there all the same.
    await page.goto(`/${role}Panel/CashRequest?page=2`);
    const amount = page.getByLabel('مبلغ به تومان');
    await expect(page.getByText('موجودی کیف پول')).toContainText(rial(free));
    // One toman too much, the smallest amount that must be refused.
    await amount.fill(String(free + 1));
    await button(page, 'درخواست واریز').click();
    await confirm(page, 'بله');
    await expect(toast(page, 'مبلغ وجه بزرگ تر از موجودی است')).toBeVisible();

    await amount.fill('12345');
    await amount.press('Enter');
    await confirm(page, 'بله');
    // What is free falls as soon as the request is made: in the example from 40,000,000 to
    // 39,987,655.
    await expect(page.getByText('موجودی کیف پول')).toContainText(rial(free - 12_345));
    await expect(page.getByRole('listitem').filter({ hasText: rial(12_345) })).toContainText('واریز نشده');
    await expect(amount).toHaveValue('');

    await signIn('superadmin');
    await page.goto(`/SuperAdminPanel/${review}`);
    const row = page.getByRole('button', { name: rial(12_345) });
    await row.click();
    await expect(fact(page, 'شماره شبا')).toContainText('IR');
    // One birthday in two calendars that lie about 621 years apart: 1350 + 621 = 1971. So a solar
    // year in the 1350s goes with a date in the 1970s.
    await expect(fact(page, 'تاریخ تولد شمسی')).toContainText(/135\d\//);
    await expect(fact(page, 'تاریخ تولد میلادی')).toContainText(/197\d-/);
    await button(page, 'تایید درخواست').click();
    await confirm(page, 'تایید');
    await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
    await button(page, 'انجام شده').click();
    await expect(row).toContainText('واریز شده');
    // The payment takes the amount out of the wallet once: 60,000,000 becomes 59,987,655 in the
    // example.
    expect(await balance()).toBe(before - 12_345);

    // Fewer wait than the page before would need.
    await button(page, 'صفحه 3').first().click();
    // The button of the page that is shown is disabled, which is how these tests read the current
    // page. Changing the segment below must lead back to the first one.
    await expect(button(page, 'صفحه 3').first()).toBeDisabled();
    await button(page, 'انجام نشده').click();
    await expect(button(page, 'صفحه 1').first()).toBeDisabled();
  });
}

test('a payout that was paid from another window is not credited again', async ({ page, signIn, member }) => {
  const [teacher, other] = [await member('teacher'), await member('superadmin')];
  const balance = async () => (await teacher<{ cash: number }>('User/GetTeacherUserWallet')).data.cash;
  await teacher('User/TeacherCashRequest', 12_345);
  const { data } = await other<CashRequestPage>('User/GetAllUnDoneCashRequestsByFilter', {});
  // The amount serves as the mark by which the request just made is found among those of other
  // people. The exclamation mark relies on it being on the page that was read.
  const { id } = data.requests.find(({ cash }) => cash === 12_345)!;

  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/CashRequests');
  // Each round makes the request unpaid, loads it into the browser, and has it paid from
  // elsewhere. The browser then refuses a payout that it still takes for open. Among the unpaid
  // ones the request has left the list; among all of them it stays and shows its new state, hence
  // the two possible messages.
  for (const segment of ['انجام نشده', 'همه']) {
    await other('User/SetUnDoneCashRequestById', id);
    await button(page, segment).click();
    await page.reload();
    await page.getByRole('button', { name: rial(12_345) }).click();
    await other('User/SetDoneCashRequestById', id);
    // Read after the payment from elsewhere. If the refusal went through on outdated data, the
    // amount would come back and the balance would differ.
    const paid = await balance();
    await press(page, 'عدم تایید درخواست', 'عدم تایید');
    await expect(toast(page, /دیگر در این لیست نیست|اطلاعات تازه را در صفحه بررسی کنید/)).toBeVisible();
    expect(await balance()).toBe(paid);
  }
  // By now the page itself shows the request as paid. The same act is then meant for a paid
  // request and is carried out.
  await expect(fact(page, 'وضعیت درخواست')).toContainText('true');
  await press(page, 'عدم تایید درخواست', 'عدم تایید');
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
});

test('what can be paid out is the same on every page of the requests, even without a sum of what waits', async ({
  page,
  signIn,
  member,
}) => {
  const teacher = await member('teacher');
  const { cash } = (await teacher<{ cash: number }>('User/GetTeacherUserWallet')).data;
  const first = { pageId: 1, takeEntity: 12, title: null };
  const { requests } = (await teacher<CashRequestPage>('User/GetTeacherCashRequestsByFilter', first)).data;
  // Adds up what isn't paid yet: with 100 paid, and 50 and 30 waiting, it is 80. The sum is taken
  // from the first twelve requests and is expected on both pages.
  const waiting = requests.reduce((sum, request) => sum + (request.isDone ? 0 : request.cash), 0);
  // The sum is dropped from the answer, as JSON has no undefined. The page must then find out what
  // waits by itself, even while it shows page 2.
  await changeAnswer(page, 'GetTeacherCashRequestsByFilter', { waitingCash: undefined });
  await signIn('teacher');
  for (const number of [2, 1]) {
    await page.goto(`/TeacherPanel/CashRequest?page=${number}`);
    await expect(button(page, `صفحه ${number}`).first()).toBeDisabled();
    await expect(page.getByText('موجودی کیف پول')).toContainText(rial(cash - waiting));
  }
});

test('what can be paid out is right after a request, and a page beyond the last one leads back', async ({
  page,
  signIn,
  fault,
}) => {
  // Real back ends send amounts as texts, too.
  await changeAnswer(page, 'GetTeacherUserWallet', { cash: '900000' });
  await changeAnswer(page, 'GetTeacherCashRequestsByFilter', { waitingCash: '150000' });
  // Answered right here, so the back end doesn't learn of the request. The pattern has to match
  // the end of the address and leaves the operations that read the wallet and the list alone.
  await page.route('**/TeacherCashRequest', (route) => route.fulfill({ json: { status: 'Success' } }));
  await fault({ operation: 'User/GetTeacherUserBankDetail', answer: 'NotFound' });
  await signIn('teacher');
  await page.goto('/TeacherPanel/CashRequest?page=99');
  await expect(link(page, 'مشخصات بانکی')).toHaveAttribute('href', '/TeacherPanel/BankDetail');
  await expect(page.getByText('24 ساعت')).toHaveCount(0);
  const free = page.getByText('موجودی کیف پول');
  // 900,000 in the wallet less 150,000 waiting leaves 750,000, though both came as texts.
  await expect(free).toContainText(rial(750_000));
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  // No request is on page 99, yet the pager is there and leads back to the first page.
  await button(page, 'صفحه 1').first().click();
  await expect(button(page, 'صفحه 1').first()).toBeDisabled();

  // Persian digits with points between the thousands. They must be read as 500,000 and not as 500.
  await page.getByLabel('مبلغ به تومان').fill('۵۰۰.۰۰۰');
  await expect(page.getByText(rial(500_000))).toBeVisible();
  expect(await send(page, 'درخواست واریز', 'TeacherCashRequest')).toBe(500_000);
  // 750,000 - 500,000 = 250,000. Wallet and waiting sum are still answered with the old amounts,
  // so the page has to take the new request off by itself.
  await expect(free).toContainText(rial(250_000));
});

test('a payout and a further payment show although the answer got lost, so that nobody asks twice', async ({
  page,
  signIn,
  member,
}) => {
  await signIn('seller');
  await page.goto('/SellerPanel/CashRequest');
  // This answer comes without the back end being asked. The direct call further down then makes
  // the request, as if the work had been finished after the time ran out.
  await page.route('**/SellerCashRequest', (route) => route.fulfill({ status: 504 }));
  await page.getByLabel('مبلغ به تومان').fill('12345');
  await press(page, 'درخواست واریز');
  await readOutcomeIsUnknown(page);
  // The back end was still at work.
  await (
    await member('seller')
  )('User/SellerCashRequest', 12_345);
  await expect(page.getByRole('listitem').filter({ hasText: rial(12_345) })).toContainText('واریز نشده');

  await page.goto('/SellerPanel/Orders');
  await page.getByRole('button', { name: 'شماره سفارش' }).first().click();
  const line = page.locator('app-order-line').first();
  // Here the back end does carry out the change, and just its answer is dropped. The new state
  // must therefore appear although the page was never told of a success.
  await loseAnswer(page, 'ChangeProductCartStatus');
  await line.getByLabel('وضعیت').selectOption('نیاز به پرداخت مجدد');
  await line.getByLabel('مبلغ به تومان').fill('70000');
  await press(page, 'تغییر وضعیت');
  await readOutcomeIsUnknown(page);
  await expect(line.getByRole('status')).toHaveText('نیاز به پرداخت مجدد');
});

test('what was done shows in the list although whoever did it has gone back meanwhile', async ({ page, signIn }) => {
  /** Sends an act, steps back while it is on its way, and waits for its answer. */
  async function leave(operation: string, act: string, verb?: string): Promise<void> {
    const answer = await holdAnswer(page, operation);
    // The wait for the request begins before the press, and both must be through before the test
    // steps back. Otherwise the act might not have been sent yet.
    await Promise.all([page.waitForRequest(callsOf(operation)), press(page, act, verb)]);
    await page.goBack();
    await expect(page.locator('app-opened')).toHaveCount(0);
    // The list must be back before the answer is let go. The wait for the response is set up
    // first, since the answer can arrive as soon as it is released.
    await Promise.all([page.waitForResponse(callsOf(operation)), answer()]);
  }
  await signIn('seller');
  await page.goto('/SellerPanel/Orders');
  const order = page.getByRole('button', { name: 'شماره سفارش' }).nth(1);
  await order.click();
  const line = page.locator('app-order-line').last();
  await line.getByLabel('وضعیت').selectOption('نیاز به پرداخت مجدد');
  await line.getByLabel('مبلغ به تومان').fill('250000');
  await leave('ChangeProductCartStatus', 'تغییر وضعیت');
  // Opens the same row again without a reload: the change whose answer came after the page was
  // left must have reached the list.
  await order.click();
  await expect(line.getByRole('status')).toHaveText('نیاز به پرداخت مجدد');
  await expect(line.getByText(rial(250_000))).toBeVisible();

  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/SellerCashRequests');
  const requests = page.locator('button.row');
  const first = await requests.first().innerText();
  await requests.first().click();
  await leave('SetDoneSellerCashRequestById', 'تایید درخواست', 'تایید');
  // The earlier text was read with innerText, so the comparison has to use it too. Against the
  // default text content, the two could differ by layout alone and the check would pass without
  // any change.
  await expect(requests.first()).not.toHaveText(first, { useInnerText: true });
});

test('who asks for a payout in a second window is told what the first one has left', async ({
  page,
  signIn,
  member,
}) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/CashRequest');
  const free = page.getByText('موجودی کیف پول');
  // Reading the text below doesn't wait for a value, so the currency has to be there first.
  await expect(free).toContainText('تومان');
  // Removes everything but the digits, so that 2,000,000 with its currency becomes the number
  // 2000000.
  const amount = Number((await free.innerText()).replace(/\D/g, ''));
  await (
    await member('teacher')
  )('User/TeacherCashRequest', amount - 50_000);
  // The page still believes that the whole amount is free. With 2,000,000 shown, the direct call
  // has taken 1,950,000, so this request is refused and the page must correct itself to 50,000.
  await page.getByLabel('مبلغ به تومان').fill(String(amount));
  await press(page, 'درخواست واریز');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(free).toContainText(rial(50_000));
});

test('an order stays open when newer ones push it off its page, and then a row still opens', async ({
  page,
  signIn,
}) => {
  await signIn('seller');
  await page.goto('/SellerPanel/Orders');
  const orders = page.getByRole('button', { name: 'شماره سفارش' });
  await orders.first().click();
  const line = page.locator('app-order-line').first();
  await line.getByLabel('توضیحات').fill('با پیک');
  // The function form gets the data of the back end and drops the first order. From now on the
  // list reads as if that order had moved to the next page, while its details are still open.
  await changeAnswer(page, 'GetSellerCartByFilter', (data: SellerCartPage) => ({
    ...data,
    carts: data.carts.slice(1),
  }));
  await loseAnswer(page, 'ChangeProductCartStatus');
  await line.getByLabel('وضعیت').selectOption('ارسال شده');
  await press(page, 'تغییر وضعیت');
  await readOutcomeIsUnknown(page);
  await expect(line.getByRole('status')).toHaveText('ارسال شده');
  await expect(line.getByLabel('توضیحات')).toHaveValue('با پیک');
  await page.goBack();
  // The first row is another order now. It must open as usual, although the one opened before is
  // missing from the list.
  await orders.first().click();
  await expect(line).toBeVisible();
});

test('a seller opens a new order and asks for a further payment, which its buyer pays', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  await signIn('seller');
  await page.goto('/SellerPanel');
  await expect(link(page, 'صفحه اصلی فروشگاه')).toHaveAttribute('href', '/Product');
  await link(page, 'سفارشات').click();
  const newOrders = page.getByRole('button', { name: 'سفارش جدید' });
  await expect(newOrders).toHaveCount(3);
  await newOrders.first().click();
  await button(page, 'بازگشت به لیست سفارشات').click();
  // Opening an order is enough to make it count as seen: three new ones become two, and the focus
  // returns to an order's row.
  await expect(newOrders).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'شماره سفارش' }).and(page.locator(':focus'))).toBeVisible();
  // An order that was opened from the list closes by every way back, and opens again by the way forward.
  const orderList = page.getByRole('heading', { name: 'لیست سفارشات' });
  for (const back of [() => button(page, 'بازگشت').click(), () => page.goBack()]) {
    // Counted before the click, which turns one new order into a seen one. The rounds go from 2 to
    // 1 and from 1 to 0.
    const left = (await newOrders.count()) - 1;
    await newOrders.first().click();
    await expect(orderList).toBeHidden();
    await back();
    await expect(orderList).toBeVisible();
    await expect(newOrders).toHaveCount(left);
  }
  await page.goForward();
  await expect(button(page, 'بازگشت به لیست سفارشات')).toBeVisible();

  await signIn('buyer');
  await page.goto('/UserPanel/14');
  const order = page.locator('app-order', { hasText: 'بوست کنترل برقی' });
  // The first run of digits in the heading is the order's number. The seller finds the same order
  // by it below.
  const id = /\d+/.exec(await order.getByRole('heading').innerText())![0];

  await signIn('seller');
  await page.goto(`/SellerPanel/Orders?title=${id}`);
  await expect(page.getByPlaceholder('کد سفارش')).toHaveValue(id);
  await page.getByRole('button', { name: `شماره سفارش: ${id}` }).click();
  const line = page.getByRole('group', { name: 'بوست کنترل برقی' });
  const state = line.getByLabel('وضعیت');
  const change = line.getByRole('button', { name: 'تغییر وضعیت' });
  await state.selectOption('نیاز به پرداخت مجدد');
  await line.getByLabel('توضیحات').fill('هزینه نصب');
  // Each line of an order has its own note; what is typed for one must not show up in the other.
  await expect(page.getByRole('group', { name: 'اینترکولر' }).getByLabel('توضیحات')).toHaveValue('');
  // Asking for a further payment needs an amount, so the change can't be sent before one is given.
  await expect(change).toBeDisabled();
  await line.getByLabel('مبلغ به تومان').fill('70000');

  await fault({ operation: 'ChangeProductCartStatus', answer: 'NotFound', times: 1 });
  await change.click();
  await confirm(page, 'بله');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  // After the refusal the choice falls back to the state the order still has, which is why it must
  // be selected again before the next try.
  await expect(state.locator('option:checked')).toHaveText('تایید شده');
  await state.selectOption('نیاز به پرداخت مجدد');
  const request = page.waitForRequest(callsOf('ChangeProductCartStatus'));
  await change.click();
  await confirm(page, 'بله');
  // Kept for the direct call further down, which repeats this request with nothing but the price
  // changed.
  const asked = (await request).postDataJSON();
  await expect(line.locator('app-fact', { hasText: 'توضیحات:' })).toContainText('هزینه نصب');
  await expect(line.getByText(rial(70_000))).toBeVisible();
  await expect(line.locator('form')).toBeFocused();

  await signIn('buyer');
  await page.goto('/UserPanel/14');
  const owed = order.getByRole('listitem').filter({ hasText: 'بوست کنترل برقی' });
  await expect(owed).toContainText(rial(70_000));
  // The seller asks for another amount meanwhile: whoever is refused the old one sees what is owed now.
  await (
    await member('seller')
  )('Order/ChangeProductCartStatus', { ...asked, price: 80_000 });
  await owed.getByRole('button', { name: 'پرداخت آنلاین' }).click();
  // The page still offers to pay 70,000 while 80,000 is owed. The payment is refused, and the line
  // has to show the new amount without a reload.
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(owed).toContainText(rial(80_000));
  const paid = order.locator('app-fact', { hasText: 'مبلغ پرداخت شده:' });
  const before = Number((await paid.innerText()).replace(/\D/g, ''));
  await owed.getByRole('button', { name: 'از کیف پول' }).click();
  await confirm(page, 'پرداخت');
  await expect(owed).toContainText('در انتظار تایید');
  // The amount paid grows by what was owed last: 1,000,000 would become 1,080,000.
  await expect(paid).toContainText(rial(before + 80_000));

  await signIn('seller');
  await page.goto(`/SellerPanel/Orders/${id}`);
  await expect(line.getByText('پرداخت شده').first()).toBeVisible();
  // The buyer's payment alone has moved the line on from needing a further payment; the seller
  // didn't select this state.
  await expect(state.locator('option:checked')).toHaveText('در انتظار تایید');
});

test('a seller who asks for less sees first that the buyer has paid meanwhile', async ({ page, signIn, member }) => {
  const [seller, buyer] = [await member('seller'), await member('buyer')];
  const name = 'بوست کنترل برقی';
  // Gives the buyer's line for this product, or undefined if the order has none. So it serves both
  // as the condition for finding the order and for getting the line out of it.
  const lineOf = ({ productCart }: SellerCart) =>
    productCart.find(({ productName, email }) => productName === name && email.startsWith('buyer@'));
  const { data: page1 } = await seller<SellerCartPage>('Order/GetSellerCartByFilter', { pageId: 1, takeEntity: 36 });
  const order = page1.carts.find(lineOf)!;
  const { id, productId } = lineOf(order)!;
  const owing = { statusCode: OWING, description: '', price: 70_000 };
  await seller('Order/ChangeProductCartStatus', { id, productId, productName: name, cartId: order.id, ...owing });

  await signIn('seller');
  await page.goto(`/SellerPanel/Orders/${order.id}`);
  const line = page.getByRole('group', { name });
  await expect(line.getByText('پرداخت نشده').first()).toBeVisible();
  // The order is read again because the open payment came into being with the change above, and
  // its id is needed to pay it.
  const { data: now } = await seller<SellerCart>('Order/GetSellerCartDetailById', order.id);
  // Paid after the seller's page has loaded, which therefore still shows the payment as open when
  // the lower amount is sent.
  await buyer('Order/PayAgainByWallet', lineOf(now)!.payAgain!.find(({ isPay }) => !isPay)!.id);

  await line.getByLabel('مبلغ به تومان').fill('50000');
  await line.getByRole('button', { name: 'تغییر وضعیت' }).click();
  await confirm(page);
  await expect(toast(page, 'اطلاعات تازه را در صفحه بررسی کنید')).toBeVisible();
  await expect(line.getByText('پرداخت نشده')).toHaveCount(0);
  // The lower amount must not have been put on top of the payment already made.
  await expect(line.getByText(rial(50_000))).toHaveCount(0);
});

test('what a seller has changed is no news to them, nor is a further payment that they ask for no more', async ({
  page,
  signIn,
}) => {
  await signIn('seller');
  await page.goto('/SellerPanel/Orders');
  await page.getByRole('button', { name: 'شماره سفارش' }).first().click();
  const line = page.locator('app-order-line').first();
  // The first state needs an amount and shows it once. The two that follow must clear it away, and
  // the status read in each round has to be the one just chosen.
  for (const state of ['نیاز به پرداخت مجدد', 'ارسال شده', 'تایید شده']) {
    await line.getByLabel('وضعیت').selectOption(state);
    if (state === 'نیاز به پرداخت مجدد') await line.getByLabel('مبلغ به تومان').fill('70000');
    await line.getByRole('button', { name: 'تغییر وضعیت' }).click();
    await confirm(page);
    await expect(line.getByRole('status')).toHaveText(state);
    await expect(line.getByText(rial(70_000))).toHaveCount(state === 'نیاز به پرداخت مجدد' ? 1 : 0);
  }
});

test('an order that was opened from the list of new ones is new no more', async ({ page, signIn }) => {
  await signIn('seller');
  await page.goto('/SellerPanel/Orders');
  // New orders are shown in two places, as links in this navigation and as marked rows of the
  // list. Opening one through a link has to lower both counts from 3 to 2.
  const newOrders = page.getByRole('navigation', { name: 'سفارش های جدیدی دارید' }).getByRole('link');
  await expect(newOrders).toHaveCount(3);
  await newOrders.first().click();
  await button(page, 'بازگشت به لیست سفارشات').click();
  await expect(newOrders).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'سفارش جدید' })).toHaveCount(2);
});

// The last entry is the operation that reads the buyers, which differs between the two panels.
for (const [account, panel, buyers] of [
  ['teacher', 'TeacherPanel', 'User/GetCartHistoryByFilter'],
  ['admin', 'AdminPanel', 'User/GetAdminCartHistoryByFilter'],
] as const) {
  test(`the ${account} finds a buyer of a course and what they paid`, async ({ page, signIn, fault }) => {
    await signIn(account);
    await page.goto(`/${panel}/Students?title=آموزش تیونینگ پیشرفته`);
    await page.getByRole('button', { name: 'آموزش تیونینگ پیشرفته' }).click();
    const rows = page.getByRole('button', { name: /^\d+ - / });
    // 25 buyers at ten to a page make pages of 10, 10 and 5, hence the five rows on page 3.
    await expect(rows).toHaveCount(10);
    await expect(page.getByText('تعداد کل دانشجویان این دوره:')).toContainText('25');

    await fault({ operation: buyers, answer: 'Error', times: 1 });
    const lastPage = page.getByRole('navigation', { name: 'صفحات', exact: true }).getByLabel('صفحه 3');
    await lastPage.click();
    await expect(toast(page, 'انجام نشد')).toBeVisible();
    // The page that couldn't be read leaves the rows of the current one in place, and a second
    // click on the same button gets through.
    await expect(rows).toHaveCount(10);
    await lastPage.click();
    await expect(rows).toHaveCount(5);

    // Member 44 bought it with a code for 500,000 toman.
    await page.getByLabel('جستجو بر حسب').selectOption('شماره موبایل');
    await page.getByRole('searchbox').fill('9121348436');
    await page.getByRole('searchbox').press('Enter');
    await expect(rows).toHaveCount(1);
    await rows.click();
    // The course costs 4,700,000; less the 500,000 of the code, 4,200,000 was paid.
    await expect(fact(page, 'قیمت خریداری شده دوره')).toContainText(rial(4_200_000));
    await button(page, 'بازگشت به لیست دانشجو ها').click();
    await expect(rows).toBeFocused();

    // Cuts the first five characters off, so that User/GetCartHistoryByFilter becomes
    // GetCartHistoryByFilter. The changed answer lacks its search member, and a search without a
    // hit must still say that nothing was found.
    await changeAnswer(page, buyers.slice('User/'.length), { search: undefined });
    await page.getByRole('searchbox').fill('900000');
    await page.getByRole('searchbox').press('Enter');
    await expect(page.getByText('موردی یافت نشد')).toBeVisible();

    await button(page, 'بازگشت به دوره ها').click();
    await page.getByRole('button', { name: 'آموزش تیونینگ پیشرفته' }).click();
    await expect(rows).toHaveCount(10);
    // Going back to the courses ends the search. The next visit starts with an empty field and the
    // first ten buyers, and the pages can be turned as before.
    await expect(page.getByRole('searchbox')).toHaveValue('');
    await lastPage.click();
    await expect(rows).toHaveCount(5);
  });
}

for (const way of ['the list', 'its address']) {
  test(`a note for an order opened from ${way} outlasts a failed save and a failed reading`, async ({
    page,
    signIn,
    fault,
  }) => {
    const isListed = way === 'the list';
    // An order opened from the list is read again with the list, one opened by its address on its
    // own. The fault below has to hit whichever reading applies.
    const read = isListed ? 'GetSellerCartByFilter' : 'GetSellerCartDetailById';
    await signIn('seller');
    await page.goto('/SellerPanel/Orders');
    const order = page.getByRole('button', { name: 'شماره سفارش' }).first();
    const id = /\d+/.exec(await order.innerText())![0];
    if (isListed) await order.click();
    else await page.goto(`/SellerPanel/Orders/${id}`);

    const line = page.locator('app-order-line').first();
    const state = line.getByLabel('وضعیت');
    await state.selectOption('ارسال شده');
    await line.getByLabel('توضیحات').fill('با پیک');
    await fault({ operation: 'ChangeProductCartStatus', status: 500, times: 1 });
    await line.getByRole('button', { name: 'تغییر وضعیت' }).click();
    await confirm(page);
    await expect(page).toHaveURL('/Page500');

    await fault({ operation: read, status: 503, times: 1 });
    // The response is awaited along with the step back, so that the failed reading has happened
    // before the toast is looked for. The order must remain usable after it.
    await Promise.all([page.waitForResponse(`**/${read}`), page.goBack()]);
    await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
    await state.selectOption('ارسال شده');
    await expect(line.getByLabel('توضیحات')).toHaveValue('با پیک');
    await line.getByRole('button', { name: 'تغییر وضعیت' }).click();
    await confirm(page);
    await expect(line.getByRole('status')).toHaveText('ارسال شده');
    // It stays for the next state, and can't be sent twice for this one.
    await expect(line.getByLabel('توضیحات')).toHaveValue('با پیک');
    await expect(line.getByRole('button', { name: 'تغییر وضعیت' })).toBeDisabled();
  });
}

test('an order opens with its own state and no amount, whatever was begun there; the note stays', async ({
  page,
  signIn,
}) => {
  await signIn('seller');
  await page.goto('/SellerPanel/Orders');
  const order = page.getByRole('button', { name: 'شماره سفارش' }).first();
  await order.click();
  const line = page.locator('app-order-line').first();
  const state = line.getByLabel('وضعیت');
  const amount = line.getByLabel('مبلغ به تومان');
  // The state the order has before anything is chosen. It is the measure for each of the four
  // returns below.
  const own = await state.inputValue();
  const closeAndOpen = async () => {
    await button(page, 'بازگشت به لیست سفارشات').click();
    await order.click();
  };
  const lookAtProduct = async () => {
    await line.getByRole('heading', { level: 2 }).getByRole('link').click();
    await expect(page).toHaveURL(/\/p\//);
    await page.goBack();
  };
  const id = /\d+/.exec(await page.getByRole('heading', { name: 'کد سفارش' }).innerText())![0];
  const openByAddress = () => page.goto(`/SellerPanel/Orders/${id}`);
  // Four ways to leave and return: through the list, by a link to the product and back, by a
  // reload, and by the address. Each round ends with the order open again, which the next one
  // builds on.
  for (const comeBack of [closeAndOpen, lookAtProduct, () => page.reload(), openByAddress]) {
    await state.selectOption('نیاز به پرداخت مجدد');
    await amount.fill('70000');
    await line.getByLabel('توضیحات').fill('با پیک');
    await comeBack();
    await expect(line.getByLabel('توضیحات')).toHaveValue('با پیک');
    await expect(state).toHaveValue(own);
    // The state has to be chosen once more before the amount is looked at, because a further
    // payment is what the amount belongs to. The 70000 typed earlier must be gone, while the note
    // was kept.
    await state.selectOption('نیاز به پرداخت مجدد');
    await expect(amount).toHaveValue('');
  }
});
