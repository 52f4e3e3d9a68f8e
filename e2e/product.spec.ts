/*
 * Drives the product page in a browser and checks both what it draws and which requests leave it.
 * A typical test signs in, opens a product by its number and works the controls through the
 * Persian text on them. Where timing matters the order is fixed: the page's clock is installed
 * before the page opens and stopped later, answers are held and faults set before the tap that
 * meets them, and a list from calls() is begun after the requests that should not count. What
 * became of the cart is judged by what the page shows afterwards.
 */
import type { Page, Request } from '@playwright/test';
import { changeAnswer, holdAnswer, loseAnswer } from './change-answer.ts';
import { button, link, readOutcomeIsUnknown, toast } from './find.ts';
import { expect, test } from './fixtures.ts';

/** How the chosen thing would be sent. */
const way = (page: Page) => page.getByLabel('نوع ارسال:').locator('option:checked');
/**
 * The name is matched exactly, because a looser match would also take a text box whose label
 * merely contains this word.
 */
const count = (page: Page) => page.getByRole('textbox', { name: 'تعداد', exact: true });

/** What is asked of an operation from now on. */
function calls(page: Page, operation: string): Request[] {
  // The list is handed back empty and grows as requests leave, so a test keeps it and reads it
  // after the steps it is about.
  const made: Request[] = [];
  // A request counts once it is sent, whatever its answer. Its address has to end in the
  // operation, so one with a query string behind the name is passed over.
  page.on('request', (request) => request.url().endsWith(`/${operation}`) && made.push(request));
  return made;
}

/**
 * Stops the page's time, in which a second without a tap ends a burst of taps: a slow machine makes no pause between them.
 * The page draws only while the test runs its clock. That must be installed before the page opens: an interval that began
 * without it could never be ended.
 */
async function stopTime(page: Page): Promise<void> {
  // The page's own time is read, since a clock that was paused before no longer agrees with the
  // test's. The ten seconds ahead leave room for the time that passes between reading and pausing,
  // as the clock cannot be paused at a moment already gone.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
}

test('a design goes into the cart, and a burst of taps is one change that the cart shows at once', async ({
  page,
  signIn,
}) => {
  await signIn('new');
  await page.clock.install();
  await page.goto('/p/30');
  const price = page.locator('app-price-block');
  await expect(price).toContainText('470,000');
  await page.getByLabel('طرح:').selectOption('۶۳ میلی‌متر');
  await expect(price).toContainText('520,000');
  await expect(page.getByText('وزن کالا:').locator('..')).toContainText('200 گرم');
  await page.getByLabel('نوع ارسال:').selectOption('پست');
  // Both answers are held before the first tap, so the second tap surely comes while the product
  // is still on its way into the cart.
  const letAdd = await holdAnswer(page, 'AddProductById');
  const letChange = await holdAnswer(page, 'ChangeProductCartCount');
  await stopTime(page);
  await button(page, 'اضافه کردن به سبد').click();
  await button(page, 'بیشتر').click();
  // With the clock standing still, the second that ends the burst would never pass and the change
  // to 2 would never be sent.
  await page.clock.resume();
  letAdd();
  await expect(page.getByText('تعداد در سبد خرید: 1')).toBeVisible();
  // The two answers are let go one by one, so the cart's count can be seen at 1 before it becomes
  // 2.
  letChange();
  await expect(page.getByText('تعداد در سبد خرید: 2')).toBeVisible();
  await expect(page.getByLabel('نوع ارسال:')).toBeDisabled();

  // Begun here, after the change from 1 to 2 has been answered, so that change is not in the list.
  const changes = calls(page, 'ChangeProductCartCount');
  await stopTime(page);
  await button(page, 'بیشتر').click({ clickCount: 3 });
  // Half a second is less than the second that ends a burst: the field already shows 2 + 3 = 5,
  // while nothing has been sent.
  await page.clock.runFor(500);
  await expect(count(page)).toHaveValue('5');
  expect(changes).toHaveLength(0);
  // Leaving before the taps are sent loses nothing.
  await link(page, 'تکمیل فرآیند خرید').click();
  await page.clock.resume();
  await expect(page.locator('app-cart').getByText('5 عدد، پست')).toBeVisible();
  // Three taps make one request, and it carries the new total of 5, not a step of 3.
  expect(changes.map((request) => request.postDataJSON().count)).toEqual([5]);

  await page.goBack();
  await expect(page.getByText('تعداد در سبد خرید: 5')).toBeVisible();
  // Another design has a count of its own; how it is sent, and how many, stays for the next one.
  await page.getByLabel('طرح:').selectOption('۵۷ میلی‌متر');
  await expect(count(page)).toHaveValue('1');
  await expect(button(page, 'اضافه کردن به سبد')).toBeVisible();
  await page.getByLabel('نوع ارسال:').selectOption('دریافت حضوری');
  await count(page).fill('2');
  // Going to another option keeps the typed 2 and the chosen way of sending, because neither has
  // gone into the cart yet. A design that is in the cart shows its own count instead, as the 5
  // above did.
  await page.getByLabel('طرح:').selectOption({ index: 0 });
  await expect(count(page)).toHaveValue('2');
  await expect(way(page)).toHaveText('دریافت حضوری');
});

test('a product whose way into the cart lost its answer is counted there', async ({ page, signIn }) => {
  await signIn('new');
  await page.goto('/p/9');
  await loseAnswer(page, 'AddProductById');
  await button(page, 'اضافه کردن به سبد').click();
  await readOutcomeIsUnknown(page);
  // The answer that would have told the count is lost, so the page has to learn the 1 in some
  // other way, and the link to the cart has to agree with it.
  await expect(page.getByText('تعداد در سبد خرید: 1')).toBeVisible();
  await expect(link(page, 'سبد خرید، 1 مورد')).toBeVisible();
});

test('a tap too many presses neither the link to the cart nor the bin that come under the finger', async ({
  page,
  signIn,
}) => {
  await signIn('new');
  await page.goto('/p/9');
  /** Whether a tap meets the control in the moment in which it comes. */
  const isPressed = (control: string) =>
    page.evaluate(
      (control) =>
        new Promise<boolean>((tell) => {
          // Runs at each change of the page until the control exists, then asks which element lies
          // 20 pixels in from its corner. A control that is drawn but takes no taps yet is passed
          // over by elementFromPoint, which gives false. The promise keeps its first answer, so
          // later changes do not matter.
          const tapWhatComes = () => {
            const box = document.querySelector(control)?.getBoundingClientRect();
            if (box) tell(!!document.elementFromPoint(box.x + 20, box.y + 20)?.closest(control));
          };
          // An observer is called before the browser paints the change, which catches the control
          // at its very first moment. Attributes are watched too, as a control may be uncovered
          // without a node being added.
          new MutationObserver(tapWhatComes).observe(document.body, {
            subtree: true,
            childList: true,
            attributes: true,
          });
        }),
      control,
    );
  // Starting from 2, a single tap on the lesser count leads to 1, where the bin appears.
  await count(page).fill('2');
  await count(page).blur();
  // The watch is started ahead of the click and both are awaited together. Awaited alone it would
  // hang, since the control comes only through the click; started after the click it could miss
  // the moment.
  const [isLinkPressed] = await Promise.all([
    isPressed('app-purchase-buttons a[href="/Cart"]'),
    button(page, 'اضافه کردن به سبد').click(),
  ]);
  expect(isLinkPressed).toBe(false);
  const [isBinPressed] = await Promise.all([isPressed('[aria-label="حذف از سبد خرید"]'), button(page, 'کمتر').click()]);
  expect(isBinPressed).toBe(false);
  await expect(page.getByText('تعداد در سبد خرید: 1')).toBeVisible();
  await button(page, 'حذف از سبد خرید').click();
  await expect(toast(page, 'از سبد خرید حذف شد')).toBeVisible();

  await button(page, 'اضافه کردن به سبد').click();
  // The same link does take a click a little later: Playwright waits until the element receives
  // the pointer before it presses.
  await link(page, 'تکمیل فرآیند خرید').click();
  await expect(page).toHaveURL('/Cart');
});

test('two windows with the same product never undo each other', async ({ page, context, signIn }) => {
  await signIn('new');
  // A page of the same context shares its cookies and storage, so the second window belongs to the
  // same member.
  const other = await context.newPage();
  // Both windows are opened while the cart is still empty, so each will act on a view that the
  // other has made old.
  for (const window of [page, other]) {
    await window.goto('/p/9');
    await expect(button(window, 'اضافه کردن به سبد')).toBeEnabled();
  }
  await count(page).fill('۷');
  await button(page, 'اضافه کردن به سبد').click();
  await expect(page.getByText('تعداد در سبد خرید: 7')).toBeVisible();
  // This window still offers to add 1. The piece joins the 7 that are in the cart, 7 + 1 = 8, and
  // does not replace them.
  await button(other, 'اضافه کردن به سبد').click();
  await expect(other.getByText('تعداد در سبد خرید: 8')).toBeVisible();
  // The first window last saw 7 while the cart holds 8. The step is taken from the cart, 8 - 1 =
  // 7; taken from the window's own number it would give 6.
  await button(page, 'کمتر').click();
  await expect(page.getByText('تعداد در سبد خرید: 7')).toBeVisible();
  await expect(count(page)).toHaveValue('7');

  // Put in anew, to be sent by post.
  await count(other).fill('0');
  await count(other).blur();
  await other.getByLabel('نوع ارسال:').selectOption('پست');
  await button(other, 'اضافه کردن به سبد').click();
  await expect(other.getByText('تعداد در سبد خرید: 1')).toBeVisible();
  // The first window knows nothing of the removal or of the new way of sending. Its step still
  // lands on the new line, 1 + 1 = 2, and the cart goes on showing post.
  await button(page, 'بیشتر').click();
  await expect(page.getByText('تعداد در سبد خرید: 2')).toBeVisible();
  await page.goto('/Cart');
  await expect(page.getByText('2 عدد، پست')).toBeVisible();
});

test('nobody gets more than there is, and zero takes the line out', async ({ page, signIn }) => {
  await signIn('new');
  await page.clock.install();
  await page.goto('/p/30');
  await count(page).fill('۲۵');
  await button(page, 'اضافه کردن به سبد').click();
  await expect(toast(page, /موجودی \d عدد است/)).toBeVisible();
  await expect(count(page)).toHaveValue(/^\d$/);
  // The stock is read from the page, so the steps below hold for whichever single digit it is.
  const most = await count(page).inputValue();
  await expect(page.getByText(`تعداد در سبد خرید: ${most}`)).toBeVisible();
  // With force the click does not wait for the button to be enabled, so the tap at the limit is
  // made at once and has to be answered by the toast.
  await button(page, 'بیشتر').click({ force: true });
  await expect(toast(page, 'موجودی محدود است')).toBeVisible();

  // One less and one more again is no change, and the last piece can be had back.
  const changes = calls(page, 'ChangeProductCartCount');
  await stopTime(page);
  await button(page, 'کمتر').click();
  // Half a second keeps both taps in one burst. The 1500 milliseconds after the second tap then
  // end it, and as the count is back where it began there is nothing to send.
  await page.clock.runFor(500);
  await button(page, 'بیشتر').click();
  await page.clock.runFor(1500);
  await expect(count(page)).toHaveValue(most);
  await page.clock.resume();

  await count(page).fill('0');
  await count(page).press('Enter');
  await expect(button(page, 'اضافه کردن به سبد')).toBeVisible();
  await expect(count(page)).toHaveValue('1');
  await expect(link(page, 'سبد خرید، 0 مورد')).toBeVisible();
  // Still empty after the line was taken out, so a zero does not go through this operation either.
  expect(changes).toHaveLength(0);

  // The keyboard goes on from the button to what takes its place.
  await button(page, 'اضافه کردن به سبد').press('Enter');
  // The pressed button is gone by now. Without a move of the focus, a keyboard user would have to
  // start again from the top of the page.
  await expect(link(page, 'تکمیل فرآیند خرید')).toBeFocused();
});

test('a typed count goes as typed, and a step never ends above the stock', async ({ page, signIn, member }) => {
  const device = await member('new');
  const line = { productId: 9, designId: 0, orderSendTypeId: 4, weight: 0, extraDeliveryPrice: 0 };
  // Changes the cart from outside the page. It comes before the page opens, so the page starts out
  // with 2.
  await device('Order/AddProductById', { ...line, count: 2 });
  await signIn('new');
  await page.goto('/p/9');
  await expect(count(page)).toHaveValue('2');
  const changes = calls(page, 'ChangeProductCartCount');
  // The cart now holds 5 while the page still shows 2. A typed 3 means 3; sent as a step of one
  // more it would end at 6.
  await device('Order/ChangeProductCartCount', { ...line, count: 5 });
  await count(page).fill('3');
  await count(page).blur();
  await expect(page.getByText('تعداد در سبد خرید: 3')).toBeVisible();

  await device('Order/ChangeProductCartCount', { ...line, count: 6 });
  // From the next load the product says that there is 1 piece, while the cart holds 6. One less
  // would be 5, which is still above the stock, so the step goes down to 1.
  await changeAnswer(page, 'GetProductDetailById', { count: 1 });
  await page.reload();
  await expect(count(page)).toHaveValue('6');
  await button(page, 'کمتر').click();
  await expect(page.getByText('تعداد در سبد خرید: 1')).toBeVisible();
  // The list hears this page alone, so the device's own changes to 5 and 6 are not in it.
  expect(changes.map((request) => request.postDataJSON().count)).toEqual([3, 1]);

  // Whoever takes it out and puts it in again has it sent as before.
  await button(page, 'حذف از سبد خرید').click();
  await expect(button(page, 'اضافه کردن به سبد')).toBeVisible();
  await expect(way(page)).toHaveText('پست');
});

test('a product whose price is told by telephone lists its designs', async ({ page, signIn }) => {
  await signIn('new');
  await changeAnswer(page, 'GetProductDetailById', { isCallOnly: true });
  await page.goto('/p/30');
  await page.getByLabel('طرح:').selectOption('۶۳ میلی‌متر');
  await expect(page.getByText('وزن کالا:').locator('..')).toContainText('200 گرم');
  // The weight has been drawn before this check, so the button is not missing merely because the
  // page is still loading.
  await expect(button(page, 'اضافه کردن به سبد')).toBeHidden();
});

test('the whole page is there unscrolled, and its comments go on past a page of replies', async ({ page }) => {
  const comment = { createDate: '2024-01-01T00:00:00Z', userName: 'سارا' };
  // The reply with parentId 1 comes on the first page and the comment it answers on the second, so
  // after one page there is nothing to hang the reply on.
  const pages = [
    [{ ...comment, id: 2, parentId: 1, comment: 'پاسخ زودرس' }],
    [{ ...comment, id: 1, parentId: null, comment: 'نظر دیررس' }],
  ];
  const asked = calls(page, 'GetProductCommentsByFilter');
  await page.route(/GetProductCommentsByFilter/, (route) => {
    const filter = route.request().postDataJSON();
    // The filter is sent back within the answer, as the second request is expected to build on it.
    // An endPage of 2 tells the page where to stop.
    const data = { ...filter, courseId: 1, endPage: 2, comments: pages[filter.pageId - 1] };
    return route.fulfill({ json: { status: 'Success', data } });
  });
  await page.goto('/p/1');
  for (const text of ['معرفی', 'نظر خود را وارد کنید', 'آموزشگاه و فروشگاه']) {
    await expect(page.getByRole('heading', { name: text, exact: true })).toBeAttached();
  }
  // What is drawn late above it pushes it away again.
  await expect(async () => {
    // Scrolling there is what brings the comments. The inner wait is kept to two seconds so that a
    // try which was pushed away is soon repeated.
    await button(page, 'بستن نظرات').scrollIntoViewIfNeeded();
    const late = page.getByRole('article').filter({ hasText: 'نظر دیررس' });
    await expect(late).toContainText('پاسخ زودرس', { timeout: 2000 });
  }).toPass();
  const first = { takeEntity: 10, pageId: 1, title: null, sortId: 0, productId: 1 };
  // The second request carries what the first answer brought, but with its comments emptied.
  // Comparing the whole list also shows that no third page was asked for.
  expect(asked.map((request) => request.postDataJSON())).toEqual([
    first,
    { ...first, pageId: 2, courseId: 1, endPage: 2, comments: [] },
  ]);
});

test.describe('under a finger', () => {
  test.use({ hasTouch: true });

  test('a downward swipe closes the gallery', async ({ page, context }) => {
    await page.goto('/p/9');
    await button(page, 'تصویر 2 از 2').click();
    const picture = page.locator('app-gallery-modal img');
    // A trial click presses nothing; it waits until the picture is visible, still and reachable.
    await picture.click({ trial: true });
    // Playwright's own touchscreen can tap but not swipe, so the touches go through the browser's
    // debugging protocol, which needs Chromium.
    const touch = await context.newCDPSession(page);
    // It follows the finger only once it has come to rest.
    await expect(async () => {
      // Measured anew in each try, because the picture may still have been moving in the last one.
      const { y } = (await picture.boundingBox())!;
      await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 200, y: y + 10 }] });
      // Ten moves of 50 pixels each, up to 500, make a drag that the page can follow; a single
      // jump would not look like a finger.
      for (let way = 50; way <= 500; way += 50) {
        await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 200, y: y + way }] });
      }
      await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
      await expect(picture).toBeHidden({ timeout: 5000 });
    }).toPass({ timeout: 30_000 });
    // Closing the gallery must not take the reader off the product.
    await expect(page).toHaveURL('/p/9');
  });
});

test('what is not for sale cannot be added on any screen, and tells no price', async ({ page, signIn }) => {
  await signIn('new');
  const sizes = [390, 1440].map((width) => ({ width, height: 900 }));
  await page.goto('/p/4');
  // The page is resized, not reloaded, so a control that belongs to the other width must not turn
  // up afterwards.
  for (const size of sizes) {
    await page.setViewportSize(size);
    await expect(button(page, 'محصول موجود نیست')).toBeDisabled();
    await expect(button(page, 'اضافه کردن به سبد')).toBeHidden();
  }
  await page.goto('/p/2');
  for (const size of sizes) {
    await page.setViewportSize(size);
    await expect(link(page, 'برای قیمت تماس بگیرید').first()).toHaveAttribute('href', /^tel:\+\d+$/);
    await expect(button(page, 'اضافه کردن به سبد')).toBeHidden();
    await expect(page.locator('article.product')).not.toContainText('96,000,000');
  }
});

test('a purchase that fails says so and can be tried again', async ({ page, signIn, fault }) => {
  await signIn('new');
  await fault({ operation: 'Order/GetUserCart', status: 503 });
  await page.goto('/p/7');
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  // The failure above was set without a number of times. Before the retry the same operation gets
  // a short delay instead, with which it can succeed.
  await fault({ operation: 'Order/GetUserCart', delay: 10 });
  await button(page, 'تلاش دوباره').click();
  await expect(toast(page, 'انجام نشد')).toBeHidden();

  // This failure is told within the answer, not by the status as above. It happens once, so the
  // same button works at the next tap.
  await fault({ operation: 'AddProductById', answer: 'Error', times: 1 });
  await button(page, 'اضافه کردن به سبد').click();
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(link(page, 'سبد خرید، 0 مورد')).toBeVisible();
  await button(page, 'اضافه کردن به سبد').click();
  await expect(link(page, 'سبد خرید، 1 مورد')).toBeVisible();
  await fault({ operation: 'ChangeProductCartCount', status: 503, times: 1 });
  // Held back so that the 2 can be seen before the failure arrives and the count falls back to 1.
  const letFail = await holdAnswer(page, 'ChangeProductCartCount');
  await button(page, 'بیشتر').click();
  await expect(count(page)).toHaveValue('2');
  letFail();
  await expect(count(page)).toHaveValue('1');
});

test('whose session has ended comes back to the product after signing in', async ({ page, signIn, fault }) => {
  await signIn('new');
  await page.goto('/p/7');
  await expect(button(page, 'اضافه کردن به سبد')).toBeEnabled();
  // Set after the page has loaded, so the 401 meets the cart request that the tap brings about. It
  // is given once, and the cart can be read again after signing in.
  await fault({ operation: 'Order/GetUserCart', status: 401, times: 1 });
  await button(page, 'اضافه کردن به سبد').click();
  await expect(page).toHaveURL(/\/Account$/);
  await signIn('new');
  await expect(page).toHaveURL(/\/p\/7$/);
});

test('a visitor who wants to buy signs in and is back at the product', async ({ page, signIn }) => {
  await page.goto('/p/1');
  await link(page, 'خرید').click();
  await page.waitForURL('/Account');
  await signIn('new');
  await expect(page).toHaveURL(/\/p\/1$/);
  await expect(button(page, 'اضافه کردن به سبد')).toBeEnabled();
});

test('a product that is missing or fails to load never looks like another one', async ({ page, fault }) => {
  await page.goto('/p/9999');
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  await expect(page).toHaveTitle(/خطای 404/);
  await fault({ operation: 'GetProductDetailById', status: 503, times: 1 });
  // The videos have a failure of their own: retrying the product brings back the page, but this
  // section has to be retried by itself.
  await fault({ operation: 'GetProductDetailVideosById2', status: 503, times: 1 });
  await page.goto('/Products/Id/1');
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  await button(page, 'تلاش دوباره').click();
  await expect(page).toHaveTitle('کالونمورا - توربوشارژر KV49');
  const about = page.locator('app-product-about');
  await about.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(about.locator('app-item-video').first()).toBeVisible();

  const related = page.locator('app-product-related').getByRole('link').nth(1);
  await related.click();
  await expect(page).not.toHaveTitle(/KV49/);
  await page.goBack();
  await expect(page).toHaveTitle('کالونمورا - توربوشارژر KV49');
  // The page was opened under /Products/Id/1, yet the address it gives for sharing is the short
  // one.
  await expect(page.locator('meta[property="og:url"]')).toHaveAttribute('content', /\/p\/1$/);
});

test('an owner looks at the pictures and rates once', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/p/9');
  await button(page, 'تصویر 2 از 2').click();
  const gallery = page.locator('app-full-screen-photo-modal');
  // The second of two pictures was opened, so there is no next one.
  await expect(button(gallery, 'بعدی')).toBeDisabled();
  await button(gallery, 'قبلی').click();
  await expect(gallery.getByRole('status')).toHaveText('1');
  await button(page, 'بستن').click();
  await expect(gallery).toBeHidden();
  await button(page, 'تصویر 2 از 2').click();
  await expect(gallery).toBeVisible();
  // An open gallery counts as a step in the history: going back closes it and stays on the
  // product.
  await page.goBack();
  await expect(gallery).toBeHidden();
  await expect(page).toHaveURL(/\/p\/9$/);

  await button(page, 'شرکت در نظر سنجی').click();
  // Each of the four questions has its own row of stars, so a name such as "5 of 5" occurs four
  // times and nth() picks the question, counted from 0.
  const stars = (number: number) => page.getByRole('radio', { name: `${number} از 5` });
  await stars(5).nth(0).check();
  await stars(4).nth(1).check();
  await stars(3).nth(2).check();
  await button(page, 'ثبت امتیاز').click();
  await expect(toast(page, 'به سوال چهارم امتیازی نداده اید')).toBeVisible();
  await stars(2).nth(3).check();
  // The wait begins before the click, as a request that left earlier would be missed.
  const rate = page.waitForRequest(/AddUserProductRating/);
  await button(page, 'ثبت امتیاز').click();
  // A star is worth 20: 5, 4, 3 and 2 stars are sent as 100, 80, 60 and 40.
  expect((await rate).postDataJSON()).toMatchObject({ productId: 9, q1Rate: 100, q2Rate: 80, q3Rate: 60, q4Rate: 40 });
  await expect(toast(page, 'نظر شما ثبت شد')).toBeVisible();
  await button(page, 'شرکت در نظر سنجی').click();
  await expect(toast(page, 'قبلا نظرسنجی شده است')).toBeVisible();
});
