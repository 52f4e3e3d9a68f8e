/*
 * Plays payments through in a real browser: opening one, the visit to the gateway's StartPay page,
 * the return, and what cart, wallet, orders and courses show while the result is unknown. A
 * payment starts either from the page itself or from a member's direct call that atGateway then
 * follows, and the answer chosen at the gateway leads back to the return screen that outcome
 * reads. Trouble is staged by fault for single operations, by routes for the browser's own
 * traffic, and by holdAnswer for answers that have to wait. Such a hindrance must be in place
 * before the step that sends the request, and waiters are likewise created before the click or
 * release they watch.
 */
import type { Page, Request } from '@playwright/test';
import type { CartDetail, PayCartAnswer, UserOrderPage } from '../src/app/services/records/order.ts';
import { changeAnswer, holdAnswer } from './change-answer.ts';
import { button, confirm, sideMenu, toast } from './find.ts';
import { type Call, expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';
import { insidePhone } from './phone.ts';
import { scriptsWith } from './scripts.ts';

/**
 * Looks at the address only, so it serves both waitForRequest and the requestfailed event, and
 * takes in every request whose address has StartPay in it.
 */
const isToGateway = (request: Request) => request.url().includes('StartPay');
const indicator = (page: Page) => page.getByRole('dialog', { name: 'لطفا صبر کنید' });
const outcome = (page: Page) => page.locator('app-payment-return .outcome');
/**
 * The same heading stands on the return screen and on the pages that are closed meanwhile (cart,
 * wallet, exam), so one locator does for all of them.
 */
const isUnknown = (page: Page) => page.getByRole('heading', { name: 'نتیجه پرداخت هنوز مشخص نیست' });

test.describe('with the offline worker', () => {
  // A service worker may answer requests before page.route gets to see them, so the test in this
  // group stages nothing by routes.
  test.use({ serviceWorkers: 'allow' });

  test('a member finds a product, pays for it with a course, owns both and sees the order', async ({
    page,
    signIn,
    member,
  }) => {
    await signIn('buyer');
    await page.goto('/');
    await page.evaluate(() =>
      navigator.serviceWorker.register('/ngsw-worker.js').then(() => navigator.serviceWorker.ready),
    );
    // A page loaded before there was a worker is not under its control unless the worker claims
    // it. Loading once more lets the worker take the page over, and the poll below proves it
    // before the purchase begins.
    await page.reload();
    await expect.poll(() => page.evaluate(() => !!navigator.serviceWorker.controller)).toBe(true);

    // The course goes into the cart by a direct call, so that the product added on the page joins
    // a cart that already holds something.
    await (
      await member('buyer')
    )('Order/AddCourseById', 12);
    await page.goto('/p/43');
    await page.getByLabel('طرح').selectOption('دوخت قرمز');
    await page.getByLabel('نوع ارسال').selectOption('پست');
    // One press turns one piece into two, which the sum at the gateway and the order's line "2
    // عدد" both count on.
    await button(page, 'بیشتر').click();
    await button(page, 'اضافه کردن به سبد').click();
    await page.getByRole('link', { name: 'تکمیل فرآیند خرید' }).click();

    await page.getByRole('radio', { name: 'خانه' }).check();
    await page.getByRole('checkbox', { name: 'شرایط خدمات' }).check();
    await button(page, 'ثبت و پرداخت نهایی').click();
    await page.waitForURL(/StartPay/);
    // 890,000 for the course, 2 x 3,850,000, and 65,000 for the parcel.
    await expect(page.getByText('8,655,000 تومان')).toBeVisible();
    await button(page, 'پرداخت').click();
    await expect(outcome(page)).toContainText('پرداخت با موفقیت انجام شد');
    // Whoever opens the address again pays nothing and gets nothing more.
    await page.reload();
    await expect(outcome(page)).toContainText('پرداخت با موفقیت انجام شد');

    await page.getByRole('link', { name: 'سفارشات' }).click();
    const order = page.locator('app-order').first();
    await expect(order).toContainText('فرمان گود ۳۵ سانتی (دوخت قرمز)');
    await expect(order).toContainText('2 عدد، پست');
    await expect(order).toContainText('8,655,000 تومان');
    // Had the reload of the return address bought the cart again, a second order with the same sum
    // would stand here.
    await expect(page.locator('app-order', { hasText: '8,655,000 تومان' })).toHaveCount(1);
    await page.goto('/c/12');
    await expect(button(page, 'دوره خریداری شده').first()).toBeVisible();
  });
});

/** Puts course 12 into a member's cart. */
async function cartWithCourse(call: Call): Promise<number> {
  await call('Order/AddCourseById', 12);
  // Read back after the course has gone in, because the payment calls want the cart's id.
  return (await call<CartDetail>('Order/GetUserCartDetail2')).data.id;
}

/** Opens the gateway's page for a payment that the member has started elsewhere. */
async function atGateway(page: Page, started: Promise<{ data: string | PayCartAnswer }>): Promise<void> {
  // The answer is either the last part of the gateway's address as a plain string, or an object
  // that carries it in url. Taking the unawaited promise lets callers pass the call itself.
  const { data } = await started;
  await page.goto(`/pg/StartPay/${typeof data === 'string' ? data : data.url}`);
}

test('a wallet is charged by what was paid, and by nothing else', async ({ page, signIn, fault }) => {
  await signIn('buyer');
  await page.goto('/UserPanel/1');
  const amount = page.getByLabel('مبلغ شارژ به تومان');
  // 1,500 in Persian digits, below the least amount of 2,000. The message is expected only after
  // the field has been left.
  await amount.fill('۱۵۰۰');
  await amount.blur();
  await expect(page.getByText('حداقل مقدار 2,000 تومان است')).toBeVisible();
  await expect(button(page, 'شارژ کیف پول')).toBeDisabled();

  // Opens a payment of 250,000 and gives the named answer at the gateway: "انصراف" gives up,
  // "پرداخت" pays. It has to start on the wallet page, where the amount field is.
  const charge = async (answer: string) => {
    await amount.fill('۲۵۰۰۰۰');
    await button(page, 'شارژ کیف پول').click();
    await button(page, answer).click();
  };
  await charge('انصراف');
  await expect(outcome(page)).toContainText('کیف پول شما شارژ نشد');
  // Changes the status in the return address from NOK to OK by hand. The payment was given up, so
  // the address alone must not bring any money, and the balance below is still 5,000,000.
  await page.goto(page.url().replace('NOK', 'OK'));
  await expect(outcome(page)).toContainText('کیف پول شما شارژ نشد');
  await page.getByRole('link', { name: 'صفحه ی کیف پول' }).click();
  await expect(page.getByText('5,000,000 تومان')).toBeVisible();

  // The connection breaks on the way back: the money is not lost, and asking again is safe.
  await page.route(/OnlinePaymentWallet$/, (route) => route.abort());
  await charge('پرداخت');
  await expect(outcome(page)).toContainText('نتیجه پرداخت هنوز مشخص نیست');
  await expect(toast(page, 'نتیجه پرداخت هنوز مشخص نیست')).toBeVisible();
  // An unknown result must not be told as a failed one, or the buyer might pay a second time.
  await expect(toast(page, 'تراکنش با خطا مواجه شد')).toHaveCount(0);
  await page.getByRole('link', { name: 'صفحه ی کیف پول' }).click();
  await expect(isUnknown(page)).toBeVisible();
  // As long as the last charge is open, the wallet offers no field for another.
  await expect(amount).toHaveCount(0);
  // Set while the route still blocks the way, so the first request that gets through meets the
  // 500. The new balance can therefore only come from asking yet again, without a reload:
  // 5,000,000 + 250,000 = 5,250,000.
  await fault({ operation: 'OnlinePaymentWallet', status: 500, times: 1 });
  await page.unroute(/OnlinePaymentWallet$/);
  await expect(page.getByText('5,250,000 تومان')).toBeVisible();
  await expect(amount).toBeVisible();
  // Back at the return address, and after the reload too, the same payment is told as successful.
  // The balance at the end is still 5,250,000, so it was credited once.
  await page.goBack();
  await expect(outcome(page)).toContainText('کیف پول شما شارژ شد');
  await expect(outcome(page)).toContainText(/کد پیگیری\s*\d+/);
  await page.reload();
  await expect(outcome(page)).toContainText('کیف پول شما شارژ شد');
  await page.getByRole('link', { name: 'صفحه ی کیف پول' }).click();
  await expect(page.getByText('5,250,000 تومان')).toBeVisible();
});

test('what was paid at the bank is verified in the end, and cannot be paid again before', async ({
  page,
  context,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  const cartId = await cartWithCourse(buyer);
  await signIn('buyer');
  // This window opens the cart while it can still be paid, and never visits the gateway itself.
  // What it shows later it must have learned from the other window.
  const otherWindow = await context.newPage();
  await otherWindow.goto('/Cart');
  await expect(button(otherWindow, 'ثبت و پرداخت نهایی')).toBeVisible();

  // Routed on the context instead of the page, so that verification fails in both windows.
  await context.route(callsOf('Order/OnlinePayment'), (route) => route.fulfill({ status: 500 }));
  await atGateway(page, buyer('Order/PayCartByBank', { cartId, addressId: -1 }));
  await button(page, 'پرداخت').click();
  await expect(outcome(page)).toContainText('نتیجه پرداخت هنوز مشخص نیست');
  await button(page, 'منو').click();
  await sideMenu(page).getByRole('link', { name: 'سبد خرید' }).click();
  // The cart is checked on arrival and again after a reload, so the open payment outlives the page
  // that noted it. The second step then leaves for /Course, where the rest of the test stays.
  for (const look of [() => page.reload(), () => page.goto('/Course')]) {
    await expect(isUnknown(page)).toBeVisible();
    await expect(button(page, 'ثبت و پرداخت نهایی')).toHaveCount(0);
    await look();
  }
  // Each window asks for itself: what the other one has settled by then is not told here.
  await page.waitForRequest(callsOf('Order/OnlinePayment'));
  await expect(isUnknown(otherWindow)).toBeVisible();
  await expect(button(otherWindow, 'ثبت و پرداخت نهایی')).toHaveCount(0);

  // By now the server has forgotten the session; to verify takes none.
  await context.unroute(callsOf('Order/OnlinePayment'));
  // Handlers run newest first, and fallback passes a request on to the next older one, so the 500
  // from above has to be removed before this. A request with an authorization header gets 401;
  // only one without it reaches the server and can succeed.
  await context.route(callsOf('Order/OnlinePayment'), (route) =>
    route.request().headers()['authorization'] ? route.fulfill({ status: 401 }) : route.fallback(),
  );
  await expect(toast(page, 'پرداخت با موفقیت انجام شد')).toBeVisible();
  // The good news came to the page where the buyer happened to be, without taking the buyer
  // elsewhere.
  await expect(page).toHaveURL('/Course');
  await expect(otherWindow.getByText('سبد خرید شما خالی است')).toBeVisible();
  expect((await buyer('Course/GetUserCoursesId')).data).toContain(12);
});

test('what was paid counts although the window was closed before the application had come', async ({
  page,
  context,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  const cartId = await cartWithCourse(buyer);
  await signIn('buyer');
  await atGateway(page, buyer('Order/PayCartByBank', { cartId, addressId: -1 }));
  // The function that would release the scripts is dropped on purpose: they stay held until the
  // window closes, so the application cannot take part in this return.
  await holdAnswer(page, /\.js$/);
  await button(page, 'پرداخت').click();
  // With its scripts held the page may never finish loading, so waiting goes no further than the
  // commit. The element awaited next shows that the document itself has arrived.
  await page.waitForURL(/OnlinePayment/, { waitUntil: 'commit' });
  await expect(page.locator('#frame')).toBeAttached();
  await page.close();

  // A new window of the same context shares the storage of the closed one. The cart must come out
  // empty and the course owned without another visit to the return address.
  const next = await context.newPage();
  await next.goto('/Cart');
  await expect(next.getByText('سبد خرید شما خالی است')).toBeVisible();
  expect((await buyer('Course/GetUserCoursesId')).data).toContain(12);
});

// Each row holds the link to follow, the text of the empty list, and the element that stands for
// one purchase.
for (const [place, none, bought] of [
  ['سفارشات', 'هنوز سفارشی ندارید', 'app-order'],
  ['دوره های شما', 'هنوز دوره ای ندارید', 'app-item-card'],
])
  test(`what is confirmed late comes by itself to a buyer who waits under "${place}"`, async ({
    page,
    signIn,
    member,
  }) => {
    // This member starts with both lists empty, so the one entry at the end can only be the
    // purchase made here.
    const newcomer = await member('new');
    const cartId = await cartWithCourse(newcomer);
    await signIn('new');
    await page.route(callsOf('Order/OnlinePayment'), (route) => route.fulfill({ status: 503 }));
    await atGateway(page, newcomer('Order/PayCartByBank', { cartId, addressId: -1 }));
    await button(page, 'پرداخت').click();
    await expect(outcome(page)).toContainText('نتیجه پرداخت هنوز مشخص نیست');
    await page.getByRole('link', { name: place }).click();
    await expect(page.getByText(none)).toBeVisible();
    await page.unroute(callsOf('Order/OnlinePayment'));
    // Nothing reloads or navigates after the route is lifted, so the waiting page has to ask again
    // and renew its list by itself.
    await expect(page.locator(bought)).toHaveCount(1);
  });

test('a payment that nobody can verify closes only what costs something, and that for half an hour', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  const buyer = await member('buyer');
  await buyer('Order/AddCourseById', 52);
  // The code brings the cart down to zero, which the cart's own message confirms further down.
  // That gives a cart for which nothing is to be paid while a payment is open.
  await buyer('Order/AddOffCodeToCart', { OffCode: 'COURSE500' });
  await signIn('buyer');
  for (const [operation, address] of [
    ['Order/OnlinePayment', '/Cart/OnlinePayment/5-7'],
    ['Course/OnlinePaymentExam', '/Exam/OnlinePaymentExam/5-7'],
  ]) {
    // Without times the fault does not run out after one request, so neither payment is settled
    // for the rest of the test. Even Status=NOK in the address leaves the result unknown until the
    // server has confirmed it.
    await fault({ operation, status: 500 });
    await page.goto(`${address}?Status=NOK&Authority=A`);
    await expect(isUnknown(page)).toBeVisible();
  }
  await page.goto('/Exam/0');
  await expect(button(page, 'ایجاد و شروع آزمون')).toBeVisible();
  await page.goto('/Cart');
  await expect(page.getByText('سبدی که مبلغ آن صفر است پرداخت نمی شود')).toBeVisible();
  // Without the code the cart costs something again, and from here on it has to be closed like the
  // paid exam.
  await buyer('Order/RemoveOffPrice');

  const paid = [
    ['/Exam/9', 'پرداخت هزینه آزمون'],
    ['/Cart', 'ثبت و پرداخت نهایی'],
  ];
  for (const [address, pay] of paid) {
    await page.goto(address);
    await expect(isUnknown(page)).toBeVisible();
    await expect(button(page, pay)).toHaveCount(0);
  }
  // 31 x 60,000 ms is one minute more than the half hour. The clock is replaced before the pages
  // load, so they compare their notes with the later time. The heading stays, but paying is
  // possible again.
  await page.clock.install({ time: Date.now() + 31 * 60_000 });
  for (const [address, pay] of paid) {
    await page.goto(address);
    await expect(button(page, pay)).toBeVisible();
    await expect(isUnknown(page)).toBeVisible();
  }
});

test('whoever steps back from the bank after paying cannot pay again, though the browser had kept the cart asleep', async ({
  playwright,
  launchOptions,
  context,
  baseURL,
  signIn,
  member,
  fault,
}) => {
  await (
    await member('buyer')
  )('Order/AddCourseById', 12);
  await signIn('buyer');
  // A fault also holds for the browser launched below, which a route on this test's own page would
  // not.
  await fault({ operation: 'Order/OnlinePayment', status: 500 });
  // Playwright starts Chromium with the back-forward cache turned off. Only a browser launched
  // without that flag can keep the cart page asleep and wake it on the way back.
  const browser = await playwright.chromium.launch({
    ...launchOptions,
    ignoreDefaultArgs: ['--disable-back-forward-cache'],
  });
  // The session comes along in the storage state, so this has to follow signIn.
  const page = await browser.newPage({ baseURL, storageState: await context.storageState(), serviceWorkers: 'block' });
  // Not every browser tells a page later what it has slept through.
  await page.addInitScript(() => addEventListener('storage', (event) => event.stopImmediatePropagation()));
  await page.goto('/Cart');
  // A mark that lives only in this document. A reloaded page would have lost it, so finding it at
  // the end proves that the sleeping page woke instead of being fetched anew.
  await page.evaluate(() => Object.assign(window, { isSame: true }));
  await page.getByRole('checkbox', { name: 'شرایط خدمات' }).check();
  await button(page, 'ثبت و پرداخت نهایی').click();
  await button(page, 'پرداخت').click();
  await expect(isUnknown(page)).toBeVisible();
  // The test tool waits in vain for a page that only wakes.
  for (const address of [/StartPay/, /Cart$/]) {
    await page.evaluate(() => history.back());
    await expect(page).toHaveURL(address);
  }
  // The woken page still held the cart as it was before paying, so it has to look again on waking
  // and take the pay button away.
  await expect(isUnknown(page)).toBeVisible();
  await expect(button(page, 'ثبت و پرداخت نهایی')).toHaveCount(0);
  expect(await page.evaluate(() => 'isSame' in window)).toBe(true);
  await browser.close();
});

test('a paid payment is verified, whatever else fails around it', async ({ page, signIn, member, fault }) => {
  const buyer = await member('buyer');
  const cartId = await cartWithCourse(buyer);
  await signIn('buyer');
  await atGateway(page, buyer('Order/PayCartByBank', { cartId, addressId: -1 }));
  // The server has forgotten the session since, and it is having a bad day.
  for (const operation of ['GetUserCart', 'GetUserCoursesId', 'GetUserProductsId']) {
    await fault({ operation, status: 401, times: 1 });
  }
  // The verification itself is refused once and must be asked again. The faults are set after the
  // gateway's page has opened, so the requests before it cannot use up those that count once.
  await fault({ operation: 'Order/OnlinePayment', status: 401, times: 1 });
  await fault({ operation: 'GetAllHelpfulLink', status: 500 });
  await fault({ operation: 'GetSliders', status: 423 });
  await button(page, 'پرداخت').click();
  await button(page, 'بستن').click();
  await expect(outcome(page)).toContainText('پرداخت با موفقیت انجام شد');
  expect((await buyer('Course/GetUserCoursesId')).data).toContain(12);

  await page.getByRole('link', { name: 'دوره های شما' }).click();
  // The session is gone, so the link ends at the sign-in page. Signing in there has to lead on to
  // the page that was asked for first.
  await page.waitForURL('/Account');
  await signIn('buyer');
  await expect(page).toHaveURL('/UserPanel/4');
});

test('a payment is opened once, however slowly the gateway comes', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/UserPanel/1');
  await page.getByLabel('مبلغ شارژ به تومان').fill('250000');
  const openings: string[] = [];
  // Counts how many payments are opened. void keeps the listener from returning the result of
  // push.
  page.on('request', (request) => void (/ChargeWallet$/.test(request.url()) && openings.push(request.url())));
  const deliver = await holdAnswer(page, /StartPay/);
  const leaving = page.waitForRequest(/StartPay/);
  const pay = button(page, 'شارژ کیف پول');
  // The taps come from inside the page, every 50 ms at the place where the button stood at first.
  // Each click goes to whatever lies on top there, as a finger's would, so a layer over the button
  // catches it.
  await pay.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const taps = setInterval(() => {
      const target = document.elementFromPoint(x + width / 2, y + height / 2);
      target?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
      console.info('tapped');
    }, 50);
    addEventListener('pagehide', () => clearInterval(taps));
  });
  await leaving;
  // Three more taps are awaited after the browser has set out for the gateway, so the hurry really
  // falls into the waiting time before the answer is delivered.
  for (let taps = 0; taps < 3; taps++) await page.waitForEvent('console');
  deliver();
  await page.waitForURL(/StartPay/);
  expect(openings).toHaveLength(1);
});

test('a phone hands the gateway’s address to its browser, and whoever returns can go on', async ({ page, signIn }) => {
  await insidePhone(page);
  // A browser stays on its page when a navigation is answered with 204. This resembles a phone
  // that opens the gateway elsewhere while the application remains as it was.
  await page.route(/StartPay/, (route) => route.fulfill({ status: 204 }));
  await signIn('buyer');
  await page.goto('/UserPanel/1');
  await page.getByLabel('مبلغ شارژ به تومان').fill('250000');
  await Promise.all([page.waitForResponse(/StartPay/), button(page, 'شارژ کیف پول').click()]);
  await expect(indicator(page)).toBeVisible();
  // Stands in for the return to the application: the waiting dialog must go as soon as the page
  // hears of it.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(indicator(page)).toHaveCount(0);
});

for (const [way, end, text] of [
  ['steps back', '/About', 'درباره ما'],
  // The payment that was given up stands among the others.
  ['stops the browser', '/UserPanel/1', '250,000 تومان'],
])
  test(`whoever ${way} while the gateway is slow can go on`, async ({ page, signIn }) => {
    await signIn('buyer');
    await page.goto('/About');
    await button(page, 'منو').click();
    // Following the menu's link instead of loading the address keeps /About one step back in the
    // history, where the first of the two ways ends.
    await sideMenu(page).getByRole('link', { name: 'کیف پول' }).click();
    await page.getByLabel('مبلغ شارژ به تومان').fill('250000');
    await holdAnswer(page, /StartPay/);
    // The page does it: from outside, nothing reaches it before the gateway has answered.
    await page.evaluate((isBack) => {
      navigation.addEventListener('navigate', ({ destination }) => {
        // The half second lets the request go out first, so that there is something to break off.
        // isBack is handed in as an argument because the function runs in the page and cannot see
        // the test's variables.
        if (destination.url.includes('StartPay')) setTimeout(() => (isBack ? history.back() : stop()), 500);
      });
    }, end === '/About');
    // The failed request shows that the navigation was really given up; its held answer is never
    // delivered.
    await Promise.all([page.waitForEvent('requestfailed', isToGateway), button(page, 'شارژ کیف پول').click()]);
    await expect(page).toHaveURL(end);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByText(text).first()).toBeVisible();
  });

test('a browser that tells nobody of a stop is free after a while, and still opens one payment only', async ({
  page,
  signIn,
}) => {
  await page.addInitScript(() => {
    // Without the navigation object the page cannot learn from it that a navigation was stopped,
    // so only the passing of time can free the button.
    Object.defineProperty(window, 'navigation', { value: undefined });
    // A clock on which 15 seconds are one.
    for (const name of ['setTimeout', 'setInterval'] as const) {
      // The original timer is kept before it is replaced, otherwise the new one would call itself.
      // Dividing by 15 makes a wait of 30,000 ms last 2,000 ms.
      const begin = window[name].bind(window);
      Object.assign(window, { [name]: (run: () => void, time = 0) => begin(run, time / 15) });
    }
  });
  await signIn('buyer');
  await page.goto('/UserPanel/14');
  const openings: string[] = [];
  page.on('request', (request) => void (/PayAgainByBank$/.test(request.url()) && openings.push(request.url())));
  await holdAnswer(page, /StartPay/);
  const pay = button(page, 'پرداخت آنلاین');
  const leaving = page.waitForRequest(isToGateway);
  await pay.evaluate((element) => {
    // This timer runs on the fast clock too, so a tap comes about every 33 ms (500 / 15). The
    // button is scrolled to the middle each time because elementFromPoint finds nothing outside
    // the visible part of the page.
    setInterval(() => {
      element.scrollIntoView({ block: 'center', behavior: 'instant' });
      const { x, y, width, height } = element.getBoundingClientRect();
      const target = document.elementFromPoint(x + width / 2, y + height / 2);
      target?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    }, 500);
  });
  const first = await leaving;
  // A second departure shows that the button became free again. It goes to the same address, and
  // only one PayAgainByBank was sent, so the payment already opened is used again.
  const second = await page.waitForRequest(isToGateway);
  expect(second.url()).toBe(first.url());
  expect(openings).toHaveLength(1);
});

test('who goes back while a payment is being opened is not taken to the gateway', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/About');
  await button(page, 'منو').click();
  await sideMenu(page).getByRole('link', { name: 'کیف پول' }).click();
  await page.getByLabel('مبلغ شارژ به تومان').fill('250000');
  const answer = await holdAnswer(page, 'ChargeWallet');
  const asked = page.waitForRequest(/ChargeWallet$/);
  await button(page, 'شارژ کیف پول').click();
  // Going back before the request is on its way would test something else: a payment that had
  // never been opened.
  await asked;
  await page.goBack();
  await page.waitForURL('/About');
  // The waiter is created before the answer is released, and the checks follow only after the late
  // answer has arrived. By then the buyer is elsewhere, and the page must not move.
  const answered = page.waitForResponse(/ChargeWallet$/);
  answer();
  await answered;
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL('/About');
});

test('a payer comes back although the screen for it did not come at first', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  const cartId = await cartWithCourse(buyer);
  await signIn('buyer');
  await atGateway(page, buyer('Order/PayCartByBank', { cartId, addressId: -1 }));
  const screen = scriptsWith('app-payment-return');
  // Blocked only once the gateway's page is open, so that the failure falls on the way back. After
  // the route is lifted, "try again" must still know which payment it was about.
  await page.route(screen, (route) => route.abort());
  await button(page, 'پرداخت').click();
  await expect(page.getByRole('alert')).toHaveText('خطایی رخ داده است');
  await page.unroute(screen);
  await button(page, 'تلاش دوباره').click();
  await expect(outcome(page)).toContainText('پرداخت با موفقیت انجام شد');
});

test('money for a cart that was bought meanwhile goes to the wallet', async ({ page, signIn, member }) => {
  const buyer = await member('buyer');
  const cartId = await cartWithCourse(buyer);
  const request = { cartId, addressId: -1 };
  await signIn('buyer');
  await atGateway(page, buyer('Order/PayCartByBank', request));
  // The bank payment was opened first, and the wallet then buys the same cart before it is paid.
  // Paying at the bank now finds nothing left to buy.
  await buyer('Order/PayCartByWallet', request);
  await button(page, 'پرداخت').click();
  await expect(outcome(page)).toContainText('پرداخت شما انجام نشد');
  await expect(outcome(page)).toContainText('موجودی کیف پول خود را ببینید');
  await page.goto('/UserPanel/1');
  // The course costs 890,000: 5,000,000 - 890,000 = 4,110,000 after the purchase, and the bank's
  // 890,000 brings it back to 5,000,000.
  await expect(page.getByText('5,000,000 تومان')).toBeVisible();
});

test('what an order still owes is paid from the order', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/UserPanel/14');
  await button(page, 'پرداخت آنلاین').click();
  await page.waitForURL(/StartPay/);
  // exact is needed because a plain search also finds parts of a text: "3,850,000 تومان" contains
  // "850,000 تومان".
  await expect(page.getByText('850,000 تومان', { exact: true })).toBeVisible();
  await button(page, 'پرداخت').click();
  await expect(outcome(page)).toContainText('پرداخت با موفقیت انجام شد');
  await page.getByRole('link', { name: 'سفارشات' }).click();
  await expect(page.getByText('پرداخت مجدد: 850,000 تومان')).toBeVisible();
  await expect(page.getByText('نیاز به پرداخت مجدد')).toBeHidden();
});

test('a further payment whose answer got lost is told as what it was', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/UserPanel/14');
  const connection = /robots\.txt|\/api\//;
  await page.route(/PayAgainByWallet/, async (route) => {
    // The request does reach the server, so the payment takes place and only its answer is thrown
    // away. The wider route is set before the abort, so that questions the page asks right
    // afterwards fail as well and the result stays unknown.
    await route.fetch();
    await page.route(connection, (reading) => reading.abort());
    await route.abort();
  });
  await button(page, 'از کیف پول').click();
  await confirm(page, 'پرداخت');
  await expect(page.getByText('نتیجه پرداخت هنوز مشخص نیست')).toBeVisible();
  await expect(button(page, 'پرداخت آنلاین')).toHaveCount(0);
  await page.unroute(connection);
  // Once the connection is back the page finds out by itself what became of the payment, without a
  // reload or another press.
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
  await expect(page.getByText('پرداخت مجدد: 850,000 تومان')).toBeVisible();
});

for (const way of ['steps back to its page', 'comes back to the window'])
  test(`whoever has bought a course and ${way} finds it open`, async ({ page, signIn, member }) => {
    const buyer = await member('buyer');
    const cartId = await cartWithCourse(buyer);
    await signIn('buyer');
    await page.goto('/c/12');
    const buy = button(page, 'ثبت نام در این دوره').first();
    // The page must have shown the course as not yet bought, otherwise the change at the end would
    // prove nothing.
    await expect(buy).toBeVisible();
    const isBack = way.startsWith('steps');
    if (isBack) {
      await buy.click();
      await expect(button(page, 'ثبت و پرداخت نهایی')).toBeVisible();
    }
    // At the bank, which this window can't see.
    await buyer('Order/PayCartByWallet', { cartId, addressId: -1 });
    // Stepping back returns from the cart to the course, while the other way never leaves the page
    // and only tells it that its visibility has changed. Both have to make it ask again what the
    // member owns.
    if (isBack) await page.goBack();
    else await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(button(page, 'دوره خریداری شده').first()).toBeVisible();
  });

test('only a line that waits for a further payment offers one', async ({ page, signIn }) => {
  // Read anew for each answer, so the later change to 98 takes effect with the reload. Lines that
  // come with 98 are shown as 99 at first and then as they are; other lines pass untouched.
  let statusCode = 99;
  await changeAnswer(page, 'GetUserOrdersByFilter', (data: UserOrderPage) => ({
    ...data,
    orders: data.orders.map((order) => ({
      ...order,
      products: order.products.map((line) => (line.statusCode === 98 ? { ...line, statusCode } : line)),
    })),
  }));
  await signIn('buyer');
  await page.goto('/UserPanel/14');
  // An order has to be on the screen first, since a missing button also counts as hidden on a page
  // that is still empty.
  await expect(page.locator('app-order').first()).toBeVisible();
  await expect(button(page, 'پرداخت آنلاین')).toBeHidden();
  statusCode = 98;
  await page.reload();
  await expect(button(page, 'پرداخت آنلاین')).toBeVisible();
});

test('who paid in the phone application is handed back to it', async ({ page, member, fault }) => {
  // Without a session in this browser.
  await atGateway(page, (await member('buyer'))('Course/PhonePayExam', { examId: 1 }));
  // The first verification fails once, so handing back has to wait for a later one that succeeds.
  await fault({ operation: 'OnlinePaymentExam', status: 500, times: 1 });
  const handBack = page.waitForRequest('kalvenmora://success');
  await button(page, 'پرداخت').click();
  await handBack;
  await expect(page).toHaveURL(/OnlinePaymentExamPhone/);
  await expect(outcome(page)).toContainText('مجوز آزمون شما صادر شد');
});

test('an address that says too little is no return, and other spellings keep what it says', async ({ page }) => {
  // The first address lacks the authority, the second has no number, and the third has zero as its
  // first number. Each ends at the start page with an error instead of a return screen.
  for (const address of [
    '/Cart/OnlinePayment/5-7?Status=OK',
    '/Cart/OnlinePayment/abc?Status=OK&Authority=A',
    '/Exam/OnlinePaymentExam/0-7?Status=OK&Authority=A',
  ]) {
    await page.goto(address);
    await expect(page.getByText('تراکنش با خطا مواجه شد')).toBeVisible();
    await expect(page).toHaveURL('/');
  }
  const sent = page.waitForRequest(/OnlinePayment$/);
  await page.goto('/cart/phonepayment/5?Status=OK&Authority=A');
  // Lower case and the other path are understood as well. One number in place of a pair such as
  // 5-7 gives id 5 and tid null, while status and authority go to the server just as the address
  // spells them.
  expect((await sent).postDataJSON()).toEqual({ id: 5, tid: null, status: 'OK', authority: 'A' });
  await expect(outcome(page)).toContainText('پرداخت شما انجام نشد');
  await expect(button(page, 'بازگشت به اپلیکیشن')).toBeVisible();
});
