/*
 * Drives the shop's cart in a browser, from adding goods and courses to the payment by gateway or
 * wallet. A test usually fills the cart through calls made as a member, signs that member in,
 * opens the cart and then compares the page with what the back end did. Answers are lost, held,
 * changed or refused on the way, so interception has to be set up before the step that sends the
 * request. Sums are compared as the page prints them, so they depend on the prices in the test
 * data.
 */
import type { Page } from '@playwright/test';
import type { CartDetail } from '../src/app/services/records/order.ts';
import type { UserAddressBook } from '../src/app/services/records/person.ts';
import { changeAnswer, holdAnswer, loseAnswer } from './change-answer.ts';
import { button, confirm, press, readOutcomeIsUnknown, sideMenu, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

/** A line as the product page sends it. Ways of sending: 1 pick-up, 2 courier, 3 and 4 by parcel. */
const goods = (productId: number, count: number, orderSendTypeId: number, designId = 0) => ({
  productId,
  count,
  orderSendTypeId,
  designId,
  weight: 0,
  extraDeliveryPrice: 0,
});

/**
 * The price is looked up inside the payment region, so the same amount printed beside a line of
 * the cart cannot satisfy an expectation about the total.
 */
const total = (page: Page) => page.getByRole('region', { name: 'پرداخت' });

/**
 * Chooses a way to pay, agrees to the terms and submits, without waiting for a result, since
 * callers expect different ones. The choices stay on the page, so a later attempt in the same
 * visit just clicks the last button again.
 */
async function accept(page: Page, way = 'درگاه پرداخت آنلاین'): Promise<void> {
  await page.getByRole('radio', { name: way }).check();
  await page.getByRole('checkbox', { name: 'شرایط خدمات' }).check();
  await button(page, 'ثبت و پرداخت نهایی').click();
}

// Each sum follows from the one before: 30% of the 890,000 course is 267,000, so the code leads
// from 13,259,600 to 12,992,600. Removing the code restores the first sum, and removing the
// 4,700,000 course leaves 8,559,600.
test('codes and removals change the total, which is what the gateway asks for', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  await buyer('Order/AddProductById', goods(9, 8, 4));
  await buyer('Order/AddProductById', goods(43, 1, 3, 431));
  await buyer('Order/AddCourseById', 8);
  await buyer('Order/AddCourseById', 12);
  await signIn('buyer');
  await page.goto('/Cart');
  // 4,700,000 + 890,000 + 3,609,600 + 3,850,000, and two parcels for 65,000 and 145,000.
  await expect(total(page)).toContainText('13,259,600 تومان');

  // The delivery price of a line shows once its name has been clicked; these 145,000 are one of
  // the two parcels in the total.
  await page.getByText('فرمان گود ۳۵ سانتی (دوخت قرمز)').click();
  await expect(page.getByText('هزینه ارسال: 145,000 تومان')).toBeVisible();

  const code = page.getByLabel('کد تخفیف');
  await code.fill('LASTYEAR');
  await button(page, 'اعمال کد تخفیف').click();
  await expect(page.getByText('کد تخفیف نامعتبر است')).toBeVisible();
  // The spaces around the code and its Persian digits are deliberate: the page has to treat this
  // as SENSOR30. Typed plainly, the code would not test that.
  await code.fill(' SENSOR۳۰ ');
  await button(page, 'اعمال کد تخفیف').click();
  await expect(page.getByText('کد تخفیف فقط به دوره سنسور های موتور')).toBeVisible();
  // The code covers one course and the page says so in a dialog, which has to be acknowledged
  // before the cart can be used further.
  await button(page, 'متوجه شدم').click();
  await expect(total(page)).toContainText('12,992,600 تومان');

  await button(page, 'حذف کد تخفیف').click();
  // Removal takes two clicks, the first on the named button and the second on the confirmation.
  await button(page, 'حذف').click();
  await expect(total(page)).toContainText('13,259,600 تومان');
  await button(page, 'حذف آموزش تیونینگ پیشرفته').click();
  await button(page, 'حذف').click();
  await expect(total(page)).toContainText('8,559,600 تومان');

  await accept(page);
  await expect(page.getByText('آدرس انتخاب نشده')).toBeVisible();
  // With goods in the cart an address is required. The refused attempt moves the focus to the
  // first thing to choose, and the second attempt needs no new consent to the terms.
  await expect(page.getByRole('radio', { name: 'خانه' })).toBeFocused();
  await page.getByRole('radio', { name: 'خانه' }).check();
  await button(page, 'ثبت و پرداخت نهایی').click();
  await expect(page).toHaveURL(/StartPay/);
  await expect(page.getByText('8,559,600 تومان')).toBeVisible();
});

// The new total is the evidence here: it can change only if the operation took effect although its
// answer never came. 5,590,000 less 267,000 gives 5,323,000, the removed code brings 5,590,000
// back, and without the course for 4,700,000 there remain 890,000.
test('codes and removals whose answers got lost change the total all the same', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  await buyer('Order/AddCourseById', 8);
  await buyer('Order/AddCourseById', 12);
  await signIn('buyer');
  await page.goto('/Cart');
  for (const operation of ['AddOffCodeToCart', 'RemoveOffPrice', 'RemoveCourseById2'])
    await loseAnswer(page, operation);
  await expect(total(page)).toContainText('5,590,000 تومان');
  await page.getByLabel('کد تخفیف').fill('SENSOR30');
  await button(page, 'اعمال کد تخفیف').click();
  await readOutcomeIsUnknown(page);
  await expect(total(page)).toContainText('5,323,000 تومان');
  await press(page, 'حذف کد تخفیف', 'حذف');
  await readOutcomeIsUnknown(page);
  await expect(total(page)).toContainText('5,590,000 تومان');
  await press(page, 'حذف آموزش تیونینگ پیشرفته', 'حذف');
  await readOutcomeIsUnknown(page);
  await expect(total(page)).toContainText('890,000 تومان');
});

test('goods go to a new address, which a courier must be able to reach', async ({ page, signIn, member, fault }) => {
  // Way 2 is the courier, which makes the address in Isfahan below unusable and the one in Tehran
  // usable.
  await (
    await member('new')
  )('Order/AddProductById', goods(27, 1, 2));
  // Of a seller the cart needs to tell no more than the ids of the place.
  await page.route(/GetUserCartDetail2/, async (route) => {
    const response = await route.fetch();
    // Status and headers of the real answer are kept while the names of province and city are cut
    // out of its text, each with its trailing comma so that the JSON stays valid. The page then
    // has to judge the place by the ids.
    await route.fulfill({ response, body: (await response.text()).replace(/"(province|city)Name":"[^"]*",/g, '') });
  });
  await signIn('new');
  await page.goto('/Cart');
  await button(page, 'آدرس جدید').click();
  await page.getByLabel('استان').selectOption('اصفهان');
  await page.getByLabel('شهر').selectOption('اصفهان');
  await page.getByLabel('عنوان آدرس').fill('خانه');
  await page.getByLabel('نام', { exact: true }).fill('الهام');
  await page.getByLabel('نام خانوادگی').fill('فروتن');
  await page.getByLabel('موبایل گیرنده').fill('۰۹۱۲۳۴۵۶۷۸۹');
  await page.getByLabel('آدرس', { exact: true }).fill('خیابان بهار، پلاک ۱۲');

  // The fault is used up by the first attempt, so the second click saves the same form, which must
  // have kept its contents through the error.
  await fault({ operation: 'AddOrUpdateUserProductAddress', answer: 'Error', times: 1 });
  await button(page, 'درج آدرس').click();
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  // The wait begins before the click, because a request sent in between would be missed.
  const sent = page.waitForRequest(/AddOrUpdateUserProductAddress/);
  await button(page, 'درج آدرس').click();
  // The id 0 stands for an address that is yet to be created. The mobile number typed in Persian
  // digits with a leading zero is sent in Latin digits without it, and the postal code left blank
  // goes as an empty string.
  expect((await sent).postDataJSON()).toMatchObject({ id: 0, phoneNumber: '9123456789', postCode: '' });

  await expect(page.getByText('فقط در استان تهران شهر تهران مقدور است')).toBeVisible();
  await button(page, 'ویرایش آدرس').click();
  await page.getByLabel('استان').selectOption('تهران');
  // No parcel goes to a town that was chosen for another province.
  await expect(button(page, 'ویرایش کردن')).toBeDisabled();
  await expect(page.getByText('کامل کنید: شهر')).toBeVisible();
  await page.getByLabel('شهر').selectOption('تهران');
  await button(page, 'ویرایش کردن').click();
  // The saved address is chosen without a click, so the payment can follow at once.
  await expect(page.getByRole('radio', { name: 'خانه' })).toBeChecked();
  await accept(page);
  await expect(page).toHaveURL(/StartPay/);
});

test('what another buyer was faster with is told before anything is paid', async ({ page, signIn, member }) => {
  const [fast, slow] = [await member('buyer'), await member('new')];
  const book = await fast<UserAddressBook>('User/GetUserProductAddress');
  const home = book.data.buyerUserProductAddresses![0];
  // The second member gets a copy of the first one's address. Its id is set to 0 so that it is
  // added as new instead of pointing at a record of somebody else.
  await slow('User/AddOrUpdateUserProductAddress', { ...home, id: 0 });
  // There are two.
  await slow('Order/AddProductById', goods(36, 2, 1));
  await signIn('new');
  await page.goto('/Cart');
  await page.getByRole('radio', { name: 'خانه' }).check();

  // This purchase happens after the slow buyer's page has loaded with a count of 2. It takes one
  // of the two pieces, so that page is out of date when its payment is tried.
  await fast('Order/AddProductById', goods(36, 1, 1));
  const { id: cartId } = (await fast<CartDetail>('Order/GetUserCartDetail2')).data;
  expect(await fast('Order/PayCartByWallet', { cartId, addressId: home.id })).toMatchObject({ status: 'Success' });

  await accept(page);
  await expect(page.getByText('1-چراغ تایمینگ کارکرده‌ی تعمیرگاهی')).toBeVisible();
  await button(page, 'بروزرسانی سبد').click();
  await expect(page.getByText('تعداد پیشین: 2 عدد')).toBeVisible();
  await expect(total(page)).toContainText('1,400,000 تومان');
  // The address, the way to pay and the consent survive the update of the cart, so the button
  // alone is enough.
  await button(page, 'ثبت و پرداخت نهایی').click();
  await expect(page).toHaveURL(/StartPay/);
});

test('a line whose stock has changed is told once, however long the back end lists it', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  for (const id of [9, 27]) await buyer('Order/AddProductById', goods(id, 1, 4));
  await buyer('Order/AddCourseById', 12);
  // The array is kept in a variable because the changed answers refer to it: a name pushed later
  // appears in the next reading of the cart without a new interception.
  const changeAbleProducts = [{ name: 'کیت اول', designId: 0, designTitle: '' }];
  await changeAnswer(page, 'GetUserCartDetail2', (cart: CartDetail) => ({ ...cart, changeAbleProducts }));
  await signIn('buyer');
  await page.goto('/Cart');
  const notice = page.getByRole('alertdialog');
  await expect(notice).toContainText('1-کیت اول');
  await confirm(page, 'متوجه شدم');

  const remove = async (name: string) => {
    // The wait for the cart's next reading starts before the click and is awaited at the end.
    // Without it the following checks could run before the page has compared the new list with the
    // one it already told about.
    const compared = page.waitForResponse(/GetUserCartDetail2/);
    await page.getByRole('button', { name: `حذف ${name}` }).click();
    await confirm(page, 'حذف');
    await compared;
  };
  await remove('سنسور های موتور');
  await expect(page.getByText('سنسور های موتور')).toBeHidden();
  changeAbleProducts.push({ name: 'کیت دوم', designId: 0, designTitle: '' });
  // Stands for a return to the tab, upon which the page reads the cart again and finds the second
  // name.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // The numbering starts at 1 again, as the notice lists just the news and not the line that was
  // acknowledged before.
  await expect(notice).toContainText('1-کیت دوم');
  await expect(notice).not.toContainText('کیت اول');
});

test('a back end that says null for what is missing, and is slow with addresses, sells all the same', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  await buyer('Order/AddProductById', goods(9, 1, 4));
  const [home] = (await buyer<UserAddressBook>('User/GetUserProductAddress')).data.buyerUserProductAddresses!;
  const buyerUserProductAddresses = [{ ...home, homePhoneNumber: null, postCode: null, companyName: null }];
  await changeAnswer(page, 'GetUserCartDetail2', { courses: null, changeAbleProducts: null });
  await changeAnswer(page, 'GetUserProductAddress', { buyerUserProductAddresses }, 'NotFound');
  let answer = () => {};
  // The function given to a promise runs at once, so `answer` already holds its resolver on the
  // next line. Calling it later releases the waiting addresses.
  const addresses = new Promise<void>((resolve) => (answer = resolve));
  // Playwright asks the handler registered last first, so this one delays the request; `fallback`
  // then passes it on to handlers registered earlier, where `continue` would send it straight to
  // the network.
  await page.route(/GetUserProductAddress/, (route) => addresses.then(() => route.fallback()));
  await signIn('buyer');
  await page.goto('/Cart');
  // The line of the cart has to appear while the addresses are still held back.
  await expect(page.getByText('1 عدد، پست')).toBeVisible();
  answer();

  await page.getByRole('radio', { name: 'خانه' }).check();
  await button(page, 'ویرایش').click();
  const sent = page.waitForRequest(/AddOrUpdateUserProductAddress/);
  await button(page, 'ویرایش کردن').click();
  // Fields that came as null are sent back as empty strings, and the mobile number goes without
  // its leading zero, which the order shows again below.
  expect((await sent).postDataJSON()).toMatchObject({
    phoneNumber: '9121007919',
    homePhoneNumber: '',
    postCode: '',
  });
  await accept(page, 'کیف پول');
  await expect(page).toHaveURL('/UserPanel/14');
  await expect(page.locator('app-order').first()).toContainText('09121007919');
});

test('a lost answer of the wallet does not hide the purchase', async ({ page, signIn, member }) => {
  await (
    await member('buyer')
  )('Order/AddCourseById', 12);
  await signIn('buyer');
  await page.goto('/Cart');
  await loseAnswer(page, 'PayCartByWallet');
  await accept(page, 'کیف پول');
  // A purchase of courses alone ends on this page of the panel, while the one with goods in the
  // test above ends on 14.
  await expect(page).toHaveURL('/UserPanel/4');
  await expect(page.getByText('سنسور های موتور')).toBeVisible();
  await expect(page.locator('app-own-items')).not.toContainText('تومان');
  await expect(page.getByRole('navigation', { name: 'صفحات' })).toBeHidden();
  await page.goto('/Cart');
  await expect(page.getByText('سبد خرید شما خالی است')).toBeVisible();
});

test('whoever loads the page anew while the wallet pays learns that it may be paid', async ({
  page,
  signIn,
  member,
}) => {
  await (
    await member('buyer')
  )('Order/AddCourseById', 12);
  await signIn('buyer');
  await page.goto('/Cart');
  await holdAnswer(page, 'PayCartByWallet');
  // Listening and paying start together, and the reload waits until the request has left. An
  // earlier reload would leave nothing whose outcome could be unknown.
  await Promise.all([page.waitForRequest(callsOf('PayCartByWallet')), accept(page, 'کیف پول')]);
  await page.reload();
  await readOutcomeIsUnknown(page);
  await page.reload();
  // The course has to be visible first; a count of zero dialogs would also be true of a page that
  // has not rendered yet. The warning is thus shown after the first reload and not repeated after
  // the second.
  await expect(page.getByText('سنسور های موتور')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

for (const isPaid of [true, false]) {
  const end = isPaid ? 'it was paid' : 'nothing was paid';
  test(`until it is known how a payment ended, none is told to have failed or begun anew: ${end}`, async ({
    page,
    signIn,
    member,
  }) => {
    await (
      await member('buyer')
    )('Order/AddCourseById', 12);
    await signIn('buyer');
    // The clock is installed before the page loads so that the timers of the application run on it
    // and can be moved forward later.
    await page.clock.install();
    await page.goto('/PayRules');
    // Goes through the menu instead of loading the address, because a full load would throw away
    // what the running application remembers of the payment.
    const openCart = async () => {
      await button(page, 'منو').click();
      await sideMenu(page).getByRole('link', { name: 'سبد خرید' }).click();
    };
    await openCart();
    const connection = /robots\.txt|GetUserCartDetail2/;
    await page.route(/PayCartByWallet/, async (route) => {
      // For the paid case the request does reach the back end before its answer is dropped;
      // otherwise it is stopped here and nothing is bought. To the page both look the same.
      if (isPaid) await route.fetch();
      // The connection breaks at this moment and not earlier, since the cart has to be readable
      // until the payment is sent. It breaks before the payment is aborted, so the first attempt
      // to look up the outcome fails as well.
      await page.route(connection, (reading) => reading.abort());
      await route.abort();
    });
    await accept(page, 'کیف پول');
    const unknown = page.getByText('نتیجه پرداخت هنوز مشخص نیست');
    const pay = button(page, 'ثبت و پرداخت نهایی');
    await expect(unknown).toBeVisible();
    await button(page, 'بازگشت').click();
    await expect(unknown).toHaveCount(0);
    await expect(page).toHaveURL('/PayRules');
    await openCart();
    await expect(unknown).toBeVisible();
    // While the outcome is open there is no button to pay with, which prevents a second payment
    // for the same cart.
    await expect(pay).toHaveCount(0);
    await expect(toast(page, 'انجام نشد')).toHaveCount(0);

    // The connection is back, and the page has to find out by itself: a finished purchase is
    // recognised right away, an absent one after the time has passed.
    await page.unroute(connection);
    // For half a minute the back end may still be at work.
    if (!isPaid) await page.clock.fastForward(31_000);
    await expect(toast(page, isPaid ? 'با موفقیت انجام شد' : 'انجام نشد')).toBeVisible();
    if (isPaid) await expect(page).toHaveURL('/UserPanel/4');
    else await expect(pay).toBeVisible();
    await expect(unknown).toHaveCount(0);
  });
}

test('a payment that is made after the connection has given up is not told to have failed', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  await buyer('Order/AddCourseById', 12);
  const { id: cartId } = (await buyer<CartDetail>('Order/GetUserCartDetail2')).data;
  await signIn('buyer');
  await page.goto('/Cart');
  await page.route('**/PayCartByWallet', (route) => route.fulfill({ status: 504 }));
  // The two waits are chained so that a reading of the cart from before the payment does not
  // count. What is awaited is the reading after the 504, which still finds the cart unpaid.
  const lookedFor = page
    .waitForResponse('**/PayCartByWallet')
    .then(() => page.waitForResponse('**/GetUserCartDetail2'));
  await accept(page, 'کیف پول');
  await lookedFor;
  await expect(page.getByText('نتیجه پرداخت هنوز مشخص نیست')).toBeVisible();
  // The payment arrives late, outside the page, after one look has found nothing. The page has to
  // keep looking and accept the result without a reload.
  await buyer('Order/PayCartByWallet', { cartId, addressId: -1 });
  await expect(page).toHaveURL('/UserPanel/4');
  await expect(toast(page, 'انجام نشد')).toHaveCount(0);
});

test('the wallet pays what is on the screen, or nothing', async ({ page, signIn, member, fault }) => {
  const buyer = await member('buyer');
  // Asks the back end anew at each call, so the balance is the stored one and not what the page
  // shows.
  const cash = async () => (await buyer('User/GetUserWallet')).data;
  await buyer('Order/AddCourseById', 12);
  await buyer('Order/AddOffCodeToCart', { OffCode: 'SENSOR30' });
  await signIn('buyer');
  await page.goto('/Cart');
  await confirm(page, 'متوجه شدم');
  await expect(total(page)).toContainText('623,000 تومان');

  // The cart is read again before the wallet is charged. If that reading fails, the payment is not
  // sent and the balance stays at 5,000,000.
  await fault({ operation: 'GetUserCartDetail2', status: 503, times: 1 });
  await accept(page, 'کیف پول');
  await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
  expect(await cash()).toMatchObject({ cash: 5_000_000 });

  // On another device.
  await buyer('Order/RemoveOffPrice');
  const pay = button(page, 'ثبت و پرداخت نهایی');
  await pay.click();
  await expect(toast(page, 'سبد خرید شما تغییر کرده است')).toBeVisible();
  await expect(total(page)).toContainText('890,000 تومان');
  expect(await cash()).toMatchObject({ cash: 5_000_000 });
  // Something else for the same price.
  await changeAnswer(page, 'GetUserCartDetail2', ({ courses, ...cart }: CartDetail) => {
    // The id differs while the price stays 890,000, so comparing sums would not notice it; the
    // contents have to be compared too.
    return { ...cart, courses: courses?.map((line) => ({ ...line, courseId: 13 })) };
  });
  // The earlier message must be gone first, or the next expectation would be met by the old one.
  await expect(toast(page, 'سبد خرید شما تغییر کرده است')).toBeHidden();
  await pay.click();
  await expect(toast(page, 'سبد خرید شما تغییر کرده است')).toBeVisible();
  expect(await cash()).toMatchObject({ cash: 5_000_000 });

  // The screen now agrees with the latest reading, so the same click pays: 5,000,000 less 890,000
  // leaves 4,110,000.
  await pay.click();
  await expect(page).toHaveURL('/UserPanel/4');
  expect(await cash()).toMatchObject({ cash: 4_110_000 });
});

test('a purchase does not stand for all that the member owns, where nobody knows that yet', async ({
  page,
  signIn,
  member,
}) => {
  await (
    await member('buyer')
  )('Order/AddCourseById', 12);
  // The list of owned courses is unavailable during the purchase. The page may know of the new
  // course then, but must not take it for the whole list.
  await page.route(/GetUserCoursesId/, (route) => route.fulfill({ status: 503 }));
  await signIn('buyer');
  await page.goto('/Cart');
  await accept(page, 'کیف پول');
  await expect(page).toHaveURL('/UserPanel/4');
  await page.unroute(/GetUserCoursesId/);
  // This course was not bought here, so its mark as owned can only come from the full list, loaded
  // once the route is gone.
  await page.getByRole('link', { name: 'فول پکیج duviz evar' }).click();
  await expect(page.getByText('دوره خریداری شده')).toBeVisible();
});

test('a shop that closes while the cart is open says so', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  await buyer('Order/AddProductById', goods(9, 1, 4));
  await buyer('Order/AddCourseById', 12);
  await signIn('buyer');
  await page.goto('/Cart');
  await page.getByRole('radio', { name: 'خانه' }).check();
  // It is about a code only where there is one.
  await page.route(/PayCartByBank/, (route) => route.fulfill({ json: { status: 'Error' } }));
  // The setting changes after the cart has loaded, so the page learns of the closed shop when it
  // looks for the reason of the failed payment.
  await page.route(/GetSetting/, async (route) => {
    const response = await route.fetch();
    const { status, data } = await response.json();
    await route.fulfill({ response, json: { status, data: { ...data, isProductDisabled: true } } });
  });
  await accept(page);
  await expect(page.getByText('فروشگاه موقت تعطیل شده')).toBeVisible();
  await button(page, 'بستن').click();
  await expect(button(page, 'ثبت و پرداخت نهایی')).toBeDisabled();
  // Only goods are affected by the closing. Once the product is gone, the remaining course can be
  // paid for.
  await press(page, 'حذف شمع ایریدیوم سرد', 'حذف');
  await expect(button(page, 'ثبت و پرداخت نهایی')).toBeEnabled();
});

test('a payment waits for a code that was only typed, and a code tells what it does not do', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  await buyer('Order/AddProductById', goods(12, 1, 1));
  await buyer('Order/AddCourseById', 52);
  await signIn('buyer');
  await page.goto('/Cart');
  await page.getByRole('radio', { name: 'خانه' }).check();
  const code = page.getByLabel('کد تخفیف');
  // The code is typed but not applied, so paying now would charge the price without the discount
  // the buyer expects.
  await code.fill('PARTS10');
  await accept(page);
  await expect(page.getByText('این کد هنوز اعمال نشده است')).toBeVisible();
  await expect(code).toBeFocused();
  // As Safari's engine does when Back leads here again.
  await code.evaluate((box: HTMLInputElement) => box.form!.reset());
  await expect(code).toHaveValue('PARTS10');

  // The only product has a discount already.
  await code.press('Enter');
  await expect(page.getByText('کد تخفیف فقط به کالا هایی که تخفیف ندارند اعمال میشود')).toBeVisible();
  await confirm(page, 'متوجه شدم');
  await press(page, 'حذف کد تخفیف', 'حذف');
  await press(page, 'حذف گیج بوست دیجیتال', 'حذف');
  await code.fill('COURSE500');
  await code.press('Enter');
  await confirm(page, 'متوجه شدم');
  // The code brings the remaining course down to zero, and a cart of that sum cannot be paid;
  // removing the code makes payment possible again.
  await expect(button(page, 'ثبت و پرداخت نهایی')).toBeDisabled();
  await expect(page.getByText('سبدی که مبلغ آن صفر است پرداخت نمی شود')).toBeVisible();
  await press(page, 'حذف کد تخفیف', 'حذف');

  await code.fill('LASTYEAR');
  await code.press('Enter');
  await expect(toast(page, 'کد تخفیف نامعتبر است')).toBeVisible();
  // A code that was refused does not hold up the payment as one that was never tried does.
  await button(page, 'ثبت و پرداخت نهایی').click();
  await expect(page).toHaveURL(/StartPay/);
});

test('Back closes the form of an address, and a look at the terms costs nothing of it', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  await buyer('Order/AddProductById', goods(9, 1, 4));
  await signIn('buyer');
  await page.goto('/Cart');
  await button(page, 'آدرس جدید').click();
  await expect(page.getByLabel('عنوان آدرس')).toBeVisible();
  // The form has its own step in the browser's history, so Back returns to the list of addresses
  // and not to the page before the cart.
  await page.goBack();
  await page.getByRole('radio', { name: 'خانه' }).check();
  await button(page, 'ویرایش').click();
  await page.getByLabel('عنوان آدرس').fill('کارگاه');
  await page.getByRole('link', { name: 'شرایط خدمات' }).click();
  await expect(page).toHaveURL('/PayRules');
  await page.goBack();
  await expect(page.getByLabel('عنوان آدرس')).toHaveValue('کارگاه');
  await button(page, 'ویرایش کردن').click();
  await expect(page.getByRole('radio', { name: 'کارگاه' })).toBeChecked();
  const { data } = await buyer<UserAddressBook>('User/GetUserProductAddress');
  // Exactly one of the two titles may be left: the edit has to rename the address, not add a
  // second one beside it.
  expect(data.buyerUserProductAddresses?.filter(({ title }) => ['خانه', 'کارگاه'].includes(title))).toHaveLength(1);
});
