/*
 * Tests the menu, dialogs, questions, notices and toasts in the moments when something is still
 * opening, closing or loading. Such moments are stretched with `holdAnswer`, which keeps back a
 * script or an answer and returns the function that lets it go, or they are hit from within the
 * page by `drum` and `pressAndGo`, without a round trip between test and browser. What is left is
 * then judged by the overlays on the page, the address and, for Back, the place in the history.
 * Holds and waits for requests have to be set up before the press that causes the request.
 */
import type { Locator, Page } from '@playwright/test';
import { holdAnswer } from './change-answer.ts';
import { button, card, confirm, link, sideMenu, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { scriptsWith } from './scripts.ts';

/** What lies over a page, under hands that don't wait until it rests. */

const heading = (page: Page) => page.getByRole('banner').getByRole('heading');

/**
 * Taps the place of a control in every frame until 300 ms after something has opened over it, as an impatient finger does,
 * whatever lies there.
 */
const drum = (control: Locator) =>
  control.evaluate(async (element) => {
    // The waiting indicator doesn't count as opened, so the taps go on until the real thing is
    // there.
    const opened = () => [...document.querySelectorAll('.overlay.open:not(.waiting)')];
    const tap = () => {
      const { x, y, width, height } = element.getBoundingClientRect();
      // Asks what lies on top at that point. Once something covers the control, the taps fall on
      // that instead, as those of a finger would.
      const target = document.elementFromPoint(x + width / 2, y + height / 2);
      target?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, composed: true, detail: 1 }));
    };
    // `elementFromPoint` finds nothing outside the window, so the control has to be scrolled into
    // view.
    element.scrollIntoView({ block: 'end' });
    // What is open already is remembered, because the control may itself stand in an overlay, like
    // the button in the menu that ends the session.
    const before = opened();
    let end = Infinity;
    for (; performance.now() < end; await new Promise(requestAnimationFrame)) {
      tap();
      // The end is set once, at the first new overlay; set anew in each frame, it would move on
      // for ever. If nothing opens, the loop runs until the test's time is up.
      if (end === Infinity && opened().some((overlay) => !before.includes(overlay))) end = performance.now() + 300;
    }
  });

/** Presses a control and goes a step through the history at once, before anything has had the time to open. */
const pressAndGo = (control: Locator, step: -1 | 1) =>
  control.evaluate((element: HTMLElement, step) => {
    element.click();
    history.go(step);
  }, step);

test.describe('the side menu', () => {
  test('never stays over the next page, and what is tapped while it moves presses nothing', async ({ page }) => {
    await page.goto('/About');
    await button(page, 'منو').click();
    // A real click would wait until the menu has stopped moving; a dispatched event does not.
    await link(sideMenu(page), 'مدرسین').dispatchEvent('click');
    await expect(heading(page)).toHaveText('مدرسین');
    await expect(sideMenu(page)).toBeHidden();

    await pressAndGo(button(page, 'منو'), -1);
    await expect(page).toHaveURL('/About');
    await expect(sideMenu(page)).toBeHidden();

    // The menu slides over its own button while the taps go on. The unchanged address shows that
    // none of them has pressed a link in it.
    await drum(button(page, 'منو'));
    await expect(sideMenu(page)).toBeVisible();
    await expect(page).toHaveURL('/About');
  });

  test('opened while the next page is on its way, goes when that comes', async ({ page }) => {
    await page.goto('/About');
    await expect(heading(page)).toBeVisible();
    // The teachers page can't be shown without this script, so the old page stays after the link
    // is pressed and its menu can be opened once more.
    const deliver = await holdAnswer(page, scriptsWith('app-teachers'));
    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    await button(page, 'منو').click();
    await expect(link(sideMenu(page), 'مدرسین')).toBeVisible();
    deliver();
    await expect(heading(page)).toHaveText('مدرسین');
    await expect(sideMenu(page)).toBeHidden();
  });

  test('gives way as soon as it begins to close, and opens again', async ({ page }) => {
    await page.goto('/About');
    const menu = button(page, 'منو');
    await menu.click();
    // A trial click presses nothing, but waits until the menu rests and can be reached.
    await sideMenu(page).click({ trial: true });
    // One task: the menu has had no time to move.
    await menu.evaluate((element) => {
      // Escape and the click follow each other without a frame between them. The click reaches the
      // button only if the closing menu stops catching taps at once, and the button must then open
      // it again.
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
      const { x, y, width, height } = element.getBoundingClientRect();
      document
        .elementFromPoint(x + width / 2, y + height / 2)!
        .dispatchEvent(new MouseEvent('click', { bubbles: true }));
    });
    await link(sideMenu(page), 'مدرسین').click();
    await expect(page).toHaveURL('/Teachers');
  });
});

/**
 * `script` names what has to be loaded before the thing can open. Categories need none, so the
 * part with the held script is skipped for them.
 */
const openers = {
  'the gallery': { address: '/c/9', name: 'گالری تصاویر', script: 'app-gallery-modal' },
  'the filter': { address: '/Home/Search', name: 'فیلتر', script: 'app-filter-dialog' },
  'a category': { address: '/ProductQuestions', name: 'تیونینگ', script: undefined },
};

for (const [what, { address, name, script }] of Object.entries(openers)) {
  test(`${what} opens once, however often it is tapped, and never over another page`, async ({ page }) => {
    await page.goto(address);
    const opener = button(page, name).first();
    await button(page, 'منو').click();
    await link(sideMenu(page), 'درباره ما').click();
    await expect(heading(page)).toHaveText('درباره ما');
    // Going to another page and back leaves that page ahead in the history, which the step forward
    // below needs.
    await page.goBack();
    // The page that is being left has categories, too.
    await expect(heading(page).filter({ hasText: 'درباره ما' })).toHaveCount(0);
    await expect(opener).toBeVisible();

    if (script) {
      const deliver = await holdAnswer(page, scriptsWith(script));
      await pressAndGo(opener, 1);
      await expect(page).toHaveURL('/About');
      deliver();
      // Gives a dialog that wrongly still opens the time to do so before the dialogs are counted.
      await page.waitForLoadState('networkidle');
      // Nothing lies over its button.
      await button(page, 'منو').click();
      // The one dialog is the menu just opened; a second would be the one whose page has been
      // left.
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await page.goBack();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await page.goBack();
    }

    await drum(opener);
    // One dialog after many taps, and one step back that closes it without leaving the page, mean
    // that it was opened once and took one step in the history.
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.goBack();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page).toHaveURL(address);
  });
}

test('a list of categories stays at its button when the phone is turned', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto('/Home/Search');
  await button(page, 'مکانیک').first().click();
  const list = page.getByRole('dialog', { name: 'مکانیک' });
  // A ratio of 1 asks for the whole list to be in view, not just a part of it. After the turn it
  // must again be so without having been opened anew.
  await expect(list).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(list).toBeInViewport({ ratio: 1 });
});

test('a dialog whose script cannot come says so, and then offers to load the page anew', async ({ page }) => {
  await page.goto('/Home/Search');
  // Stays in force for each further attempt until `unroute`, so the second press fails as well and
  // leads to the question.
  await page.route(scriptsWith('app-filter-dialog'), (route) => route.abort());
  await button(page, 'فیلتر').click();
  await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
  await button(page, 'فیلتر').click();
  // The browser asks for the script again.
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // Must come before the answer to the question, as the page is then loaded anew and its dialog
  // needs the script.
  await page.unroute(scriptsWith('app-filter-dialog'));
  await confirm(page, 'بارگذاری دوباره');
  await button(page, 'فیلتر').click();
  await expect(page.getByRole('dialog', { name: 'فیلتر' })).toBeVisible();
});

test('a question stays under a double tap, and its answer is sent', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/c/9');
  await page.getByLabel('نظر شما').fill('آموزش کاملی بود');
  // The taps go on for 300 ms over the opened question, where they could fall on its buttons or
  // beside it. It must still be there, and only once.
  await drum(button(page, 'ایجاد نظر'));
  const question = page.getByRole('alertdialog');
  await expect(question).toHaveCount(1);
  // The wait starts together with the click, so a request that goes out at once isn't missed.
  await Promise.all([page.waitForRequest(/SendComment/), question.getByRole('button').last().click()]);
});

test('a session ends once, however often the button is tapped', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/About');
  await button(page, 'منو').click();
  // The button stands in the menu, and the taps go to its place on the screen, so the menu has to
  // rest first.
  await sideMenu(page).click({ trial: true });
  await drum(button(page, 'خروج از حساب'));
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  await button(page, 'خروج').click();
  await expect(page).toHaveURL('/Account');
  await expect(sideMenu(page)).toBeHidden();
});

test('who goes back while a deletion is on its way stays there, and is told how it ended', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel');
  await link(page, 'حذف دوره').click();
  await card(page, 'توربو').first().click();
  const answer = await holdAnswer(page, 'DeleteCourseById');
  // Waiting for the request makes sure that the deletion is really under way before the step back.
  // Without it, Back might come first and nothing would be deleted.
  const asked = page.waitForRequest(/DeleteCourseById/);
  await confirm(page, 'حذف');
  await asked;
  await page.goBack();
  await expect(page).toHaveURL('/AdminPanel');
  answer();
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
  // A deletion otherwise ends by leading to the list. Here the late answer may only show its
  // notice and must leave the visitor on the panel.
  await expect(heading(page)).toHaveText('مدیریت');
  await expect(page).toHaveURL('/AdminPanel');
});

// `way` is the address to open and the link to follow there, `choice` what to tick before pressing
// `act`, and `answer` what deals with a question that follows. `read` is the operation whose
// answer is held back.
for (const { what, account, way, choice, act, answer, read } of [
  {
    what: 'an exam',
    account: 'new',
    way: ['/Exam', 'آزمون تعیین سطح'],
    act: 'ایجاد و شروع آزمون',
    answer: confirm,
    read: 'GetExamByIdForBegin',
  },
  {
    what: 'the price of an exam',
    account: 'buyer',
    way: ['/UserPanel/10', 'رفتن به صفحه ی آزمون'],
    choice: 'کیف پول',
    act: 'پرداخت هزینه آزمون',
    answer: confirm,
    read: 'GetCourseExamById',
  },
  {
    what: 'a certificate',
    account: 'buyer',
    way: ['/UserPanel', 'مدارک آزمون'],
    act: 'دریافت مدرک آزمون',
    read: 'CreateExamDegreeAsJpeg',
  },
] as const)
  test(`whoever steps back while ${what} is being read can go on at once`, async ({ page, signIn }) => {
    await signIn(account);
    await page.goto(way[0]);
    await link(page, way[1]).click();
    await expect(button(page, act)).toBeVisible();
    if (choice) await page.getByLabel(choice, { exact: true }).check();
    const letCome = await holdAnswer(page, read);
    await button(page, act).click();
    // The certificate has no question to answer, so nothing is called there.
    await answer?.(page);
    await expect(page.locator('.main-loading')).toBeVisible();
    await page.goBack();
    // The loading screen has to go with the step back, while the answer is still held; it is
    // released only afterwards.
    await expect(page.locator('.main-loading')).toHaveCount(0);
    letCome();
  });

test('a step back after a deletion leads to the panel, not to the same list once more', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel');
  await link(page, 'حذف دوره').click();
  await card(page, 'توربو').first().click();
  await confirm(page, 'حذف');
  // The list has to be there before the step back. If it had been added to the history instead of
  // taking the place of an entry, Back would end at the same list.
  await expect(page).toHaveURL(/DeleteCourse\?page=1/);
  await page.goBack();
  await expect(page).toHaveURL('/AdminPanel');
});

test.describe('Back', () => {
  // Text that has not been sent is lost when the page is left or loaded anew, so finding it again
  // proves that Back did neither.
  const comment = (page: Page) => page.getByLabel('نظر شما');
  /** The waiting indicator is none: it stands where a dialog's script is still on its way. */
  const coverings = (page: Page) => page.locator('.overlay:not(.waiting)');
  /** Where in the history the browser stands. */
  const place = (page: Page) => page.evaluate(() => navigation.currentEntry!.index);

  // The page opened here lies beneath those of the tests, so one step too many shows as `/About`.
  test.beforeEach(async ({ page, signIn }) => {
    await signIn('buyer');
    await page.goto('/About');
  });

  for (const [what, name] of Object.entries({
    'the menu': 'منو',
    'a list of categories': 'مکانیک',
    'a dialog': 'گالری تصاویر',
    'a question': 'ایجاد نظر',
  }))
    test(`closes ${what}, and nothing else`, async ({ page }) => {
      await page.goto('/c/9');
      await comment(page).fill('آموزش کاملی بود');
      await button(page, name).first().click();
      await expect(coverings(page)).toHaveCount(1);
      await page.goBack();
      await expect(coverings(page)).toHaveCount(0);
      await expect(comment(page)).toHaveValue('آموزش کاملی بود');
      await page.goBack();
      await expect(page).toHaveURL('/About');
    });

  test('closes a notice before the dialog beneath it', async ({ page, fault }) => {
    await fault({ operation: 'GetAllHelpfulLink', status: 403 });
    // The refusal is kept back until the gallery is open, so that its notice comes to lie on top
    // of the dialog.
    const answer = await holdAnswer(page, 'GetAllHelpfulLink');
    await page.goto('/c/9');
    await button(page, 'گالری تصاویر').click();
    await expect(page.getByRole('dialog')).toHaveCount(1);
    answer();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.goBack();
    await expect(coverings(page)).toHaveCount(0);
    await expect(page).toHaveURL('/c/9');
  });

  test('closes a notice that nobody has asked for, and never leaves the site by it', async ({ page, fault }) => {
    await fault({ operation: 'GetAllHelpfulLink', status: 403 });
    const answer = await holdAnswer(page, 'GetAllHelpfulLink');
    await page.goto('/c/9');
    for (const name of ['مدرسین', 'سوالات متداول']) {
      await button(page, 'منو').click();
      await link(sideMenu(page), name).click();
      await expect(heading(page)).toHaveText(name);
    }
    // Leaves an entry on either side of the current one, so that a wrong step in either direction
    // would show in the heading.
    await page.goBack();
    await expect(heading(page)).toHaveText('مدرسین');
    const start = await place(page);
    answer();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    // A browser's own button passes over whatever a page has added before it was touched, and over all before that.
    expect(await place(page)).toBe(start);
    await page.goBack();
    await expect(coverings(page)).toHaveCount(0);
    // The notice is closed by a real step back, and yet the visitor must end on the entry where
    // the notice appeared. Polling waits until that has settled.
    await expect.poll(() => place(page)).toBe(start);
    await expect(heading(page)).toHaveText('مدرسین');
  });

  test('closes the notice that comes while a sent reply closes, and the next reply opens', async ({ page }) => {
    await page.goto('/c/9');
    const [reply, text] = [button(page, 'ثبت پاسخ').first(), page.getByLabel('پاسخ شما:')];
    await reply.click();
    // The open reply has taken an entry, so the page itself stands one below: with the reply at 3,
    // `start` is 2.
    const start = (await place(page)) - 1;
    await text.fill('من هم همین طور');
    await button(page, 'ایجاد پاسخ').click();
    await confirm(page, 'ارسال');
    await expect(button(page, 'متوجه شدم')).toBeVisible();
    // Without an entry of its own, Back would leave the site of whoever came from another one.
    await expect.poll(() => place(page)).toBe(start + 1);
    await page.goBack();
    await expect(coverings(page)).toHaveCount(0);
    // Neither the reply nor the notice may leave its step behind, or the next reply would start
    // from the wrong place.
    await expect.poll(() => place(page)).toBe(start);
    await reply.click();
    await expect(text).toBeVisible();
  });

  test('of which the browser tells late takes nobody away from what they have opened since', async ({ page }) => {
    const deliver = await holdAnswer(page, scriptsWith('app-teachers'));
    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    // Imitates a browser that reports an earlier step late, while the teachers page is still
    // loading. The event carries the current state, so nothing has really moved, and the way to
    // that page must go on.
    await page.evaluate(() => dispatchEvent(new PopStateEvent('popstate', { state: history.state })));
    deliver();
    await expect(heading(page)).toHaveText('مدرسین');
  });

  test('finds no step left of a dialog, after a reload, a step forward, or a link in the menu', async ({ page }) => {
    await page.goto('/c/9');
    const gallery = button(page, 'گالری تصاویر');
    await expect(gallery).toBeVisible();
    const start = await place(page);

    await gallery.click();
    await expect.poll(() => place(page)).toBe(start + 1);
    await page.reload();
    // A reload removes the gallery but not its entry in the history. The page has to step down
    // from that entry by itself.
    await expect.poll(() => place(page)).toBe(start);

    await gallery.click();
    await expect(coverings(page)).toHaveCount(1);
    await page.keyboard.press('Escape');
    await expect.poll(() => place(page)).toBe(start);
    // Closing with Escape leaves the gallery's entry ahead. A step forward lands on it, finds no
    // gallery there and must be led back.
    await page.goForward();
    await expect.poll(() => place(page)).toBe(start);

    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    await expect(heading(page)).toHaveText('مدرسین');
    // One step from the teachers to the course and one more to `/About`: the menu that was open in
    // between has left no entry.
    await page.goBack();
    await expect(gallery).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL('/About');
  });
});

/** What a finger or the mouse means, and what people are told meanwhile. */
test.describe('hands on what lies over a page', () => {
  // The mouse works with coordinates of the window and waits for nothing, so what is measured here
  // has to be in view and at rest.
  const center = async (control: Locator) => {
    const { x, y, width, height } = (await control.boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };

  test('an answer pressed too early leaves the question standing, and the next one counts', async ({
    page,
    signIn,
  }) => {
    await signIn('buyer');
    // Must be installed before the page loads, so that the page's timers run on this clock from
    // the start.
    await page.clock.install();
    await page.goto('/c/9');
    await page.getByLabel('نظر شما').fill('آموزش کاملی بود');
    const ask = button(page, 'ایجاد نظر');
    await ask.scrollIntoViewIfNeeded();
    // Time stops 10 seconds ahead of the page's present, as a clock can't be paused in the past.
    // From here on it passes only through `runFor`.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
    await ask.click();
    const question = page.getByRole('alertdialog');
    const answer = question.getByRole('button').last();
    await page.mouse.move(...(await center(answer)));
    // It goes down before the question has been in view for a moment, and up after that.
    await page.clock.runFor(300);
    // The press begins 300 ms after the question was asked and ends at 1300 ms. Its end would be
    // late enough, so the question stays only if the beginning counts.
    await page.mouse.down();
    await page.clock.runFor(1000);
    await page.mouse.up();
    await page.clock.runFor(1000);
    await expect(question).toBeVisible();
    await page.clock.resume();
    await Promise.all([page.waitForRequest(/SendComment/), answer.click()]);
  });

  test('only a tap that began beside a dialog closes it', async ({ page }) => {
    await page.setViewportSize({ width: 1440, height: 900 });
    await page.goto('/Home/Search');
    await button(page, 'فیلتر').click();
    const price = page.getByLabel('شروع قیمت');
    await price.fill('2500000');
    // Waits until the dialog has stopped moving; otherwise the centre measured next would be out
    // of date.
    await price.click({ trial: true });
    // Marks the price, and lets go where the dialog has ended.
    await page.mouse.move(...(await center(price)));
    await page.mouse.down();
    // When a press begins in the field and ends beside the dialog, the browser sends the click to
    // an element that contains both places. Judged by that click alone, it would look like a tap
    // beside the dialog.
    await page.mouse.move(20, 450);
    await page.mouse.up();
    await expect(price).toHaveValue('2500000');
    await page.mouse.click(20, 450);
    await expect(price).toBeHidden();
  });

  test.describe('toasts leave the bar in view in reach,', () => {
    test.beforeEach(({ page }) =>
      // They stay: however slow the machine, the next page comes while they are told.
      page.addInitScript(() => {
        const wait = setTimeout;
        Object.assign(window, {
          // Timers of exactly 3000 ms never fire, which keeps the toasts up. Those of any other
          // length run as before.
          setTimeout: (act: () => void, time?: number) => (time === 3000 ? 0 : wait(act, time)),
        });
      }),
    );
    const standOn = async (bar: Locator) => {
      const toasts = (await bar.page().locator('.toasts').boundingBox())!;
      const { y } = (await bar.boundingBox())!;
      // The gap between the lower edge of the toasts and the bar. Toasts at 700 with a height of
      // 50 over a bar at 770 leave 20, which passes; a negative gap is an overlap, and 40 or more
      // is too far. The height is asked for as well, since an empty holder could stand in the
      // right place.
      const distance = y - toasts.y - toasts.height;
      return toasts.height > 0 && distance >= 0 && distance < 40;
    };

    test("be it the page's, which may have one below it, or that of the next one", async ({ page, signIn }) => {
      await signIn('new');
      await page.goto('/Product');
      // The row that it stands in moves.
      await page.locator('a[href="/p/1"]').first().dispatchEvent('click');
      await button(page, 'اضافه کردن به سبد').click();
      await expect(toast(page, 'به سبد خرید اضافه شد')).toBeVisible();
      await expect.poll(() => standOn(page.getByRole('region', { name: 'قیمت و خرید' }))).toBe(true);
      await link(page, 'تکمیل فرآیند خرید').click();
      // The toast from the product page is still up, and must now stand on the bar of the page
      // that has followed.
      await expect.poll(() => standOn(page.getByRole('region', { name: 'پرداخت' }))).toBe(true);
    });

    test("or a dialog's, unless that is far from them", async ({ page, signIn }) => {
      await signIn('buyer');
      await page.goto('/c/9');
      await button(page, 'شرکت در نظر سنجی').click();
      const rate = button(page, 'ثبت امتیاز');
      await rate.click();
      await expect(toast(page, 'به سوال اول امتیازی نداده اید')).toBeVisible();
      await expect.poll(() => standOn(rate)).toBe(true);
      // Here the dialog stands in the middle.
      await page.setViewportSize({ width: 1440, height: 1400 });
      // A precision of -1 allows less than 5 pixels either way, so 1331.5 passes and 1341 doesn't.
      // In a window 1400 high, that is near the lower edge and not at the dialog's button.
      await expect.poll(() => toast(page, 'به سوال اول').boundingBox()).toMatchObject({ y: expect.closeTo(1336, -1) });
    });
  });

  const dialogs = [
    { address: '/Home/Search', name: 'فیلتر', script: 'app-filter-dialog', heading: 'فیلتر' },
    { address: '/c/9', name: 'شرکت در نظر سنجی', script: 'app-rate-modal', heading: 'نظرسنجی' },
  ];
  for (const { address, name, script, heading } of dialogs) {
    test(`while the script of "${heading}" is on its way, people see that it comes, and a second tap changes nothing`, async ({
      page,
      signIn,
    }) => {
      await signIn('buyer');
      // Puts a page beneath the one under test, so a step too many would change the address at the
      // end.
      await page.goto('/About');
      await page.goto(address);
      const opener = button(page, name);
      const [place, asked] = [scriptsWith(script), page.waitForRequest(scriptsWith(script))];
      const deliver = await holdAnswer(page, place);
      await opener.click();
      await asked;
      // A locator's click would wait until nothing covers the button. The mouse taps the same
      // place whatever lies there, which is what a second tap does.
      await page.mouse.click(...(await center(opener)));
      const waiting = page.getByRole('dialog', { name: 'لطفا صبر کنید' });
      await expect(waiting).toBeVisible();
      deliver();
      await expect(page.getByRole('dialog', { name: heading })).toBeVisible();
      // The waiting indicator is a dialog as well, so a count of 1 also shows that it has gone.
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await page.goBack();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(page).toHaveURL(address);
    });
  }

  test('who leaves while a dialog is on its way takes the wish back', async ({ page }) => {
    await page.goto('/About');
    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    await expect(heading(page)).toHaveText('مدرسین');
    await page.goto('/Home/Search');
    const deliver = await holdAnswer(page, scriptsWith('app-filter-dialog'));
    await button(page, 'فیلتر').click();
    await expect(page.getByRole('dialog')).toHaveAccessibleName('لطفا صبر کنید');
    // A single step reaches the page before, so the waiting indicator must not use it up.
    await page.goBack();
    await expect(heading(page)).toHaveText('مدرسین');
    deliver();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

  test.describe('on an enlarged page', () => {
    // The scale of the page and the visual viewport behave as on a phone only when one is
    // emulated.
    test.use({ hasTouch: true, isMobile: true });

    test('a finger moves the view, and pushes no dialog away', async ({ page, context }) => {
      await page.goto('/p/9');
      await button(page, 'تصویر 2 از 2').click();
      const picture = page.locator('app-gallery-modal img');
      const [x, y] = await center(picture);
      // Playwright's own touchscreen offers taps but no drags, so the touches are sent through the
      // browser's debugging protocol, which ties this test to Chromium.
      const tools = await context.newCDPSession(page);
      const drag = async (distance: number) => {
        const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
          tools.send('Input.dispatchTouchEvent', { type, touchPoints });
        await touch('touchStart', { x, y });
        // Moves in ten steps, 20 pixels each for a distance of 200. A single jump would not
        // resemble a finger.
        for (let part = 0.1; part <= 1; part += 0.1) await touch('touchMove', { x, y: y + part * distance });
        await touch('touchEnd');
      };
      // How far the enlarged view has moved down within the window; 0 is its upper end.
      const top = () => page.evaluate(() => visualViewport!.offsetTop);
      await tools.send('Emulation.setPageScaleFactor', { pageScaleFactor: 2 });
      // A finger that goes up moves the view down. The way back then drags downwards, the
      // direction in which a dialog could be taken to be pushed away.
      await drag(-200);
      await expect.poll(top).toBeGreaterThan(100);
      // How far the view glides on after a finger depends on the machine, so it may take more than one to bring it back.
      await expect.poll(() => drag(300).then(top)).toBe(0);
      await expect(picture).toBeVisible();
    });
  });

  test('screen readers are told what a question is about', async ({ page, signIn }) => {
    await signIn('admin');
    await page.goto('/AdminPanel');
    await link(page, 'حذف دوره').click();
    await card(page, 'روغن موتور').first().click();
    const question = page.getByRole('alertdialog');
    // The description has to name the thing to be deleted before it asks, so that a listener knows
    // what the answer is for.
    await expect(question).toHaveAccessibleDescription(/روغن موتور.*آیا مطمئن به حذف هستید/);
  });

  test.describe('on an Android phone', () => {
    test.use({
      userAgent: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36',
    });

    test('the offer of the application takes no key from whoever types', async ({ page }) => {
      await page.clock.install();
      // Listens from before the page opens. The settings have to be there before the clock is
      // moved on.
      const settings = page.waitForResponse(/GetSetting$/);
      await page.goto('/Account');
      await settings;
      const [email, password] = [page.getByLabel('ایمیل'), page.getByLabel('رمز عبور')];
      await email.pressSequentially('buyer@');
      // Half a minute passes at once in the middle of the address, so that the offer appears
      // between two keys.
      await page.clock.runFor(30_000);
      await email.pressSequentially('kalvenmora.example');
      await expect(email).toHaveValue('buyer@kalvenmora.example');
      const offer = page.getByText('کالونمورا را روی گوشی خود نصب کنید');
      await expect(offer).toBeVisible();
      // Tab has to lead to the next field even though the offer is open, so the offer may neither
      // take the focus nor hold it.
      await email.press('Tab');
      await expect(password).toBeFocused();
      await button(page, 'بعدا').click();
      await expect(offer).toHaveCount(0);
    });
  });
});

test('a dialog ends above the bar of the phone itself, and has no ring around it', async ({ page, context }) => {
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: 34 } });
  await page.goto('/Home/Search');
  // Browsers draw the ring of focus mainly after the keyboard has been used. Opened with the
  // mouse, the dialog might have none anyway, and the check of the outline would prove nothing.
  await button(page, 'فیلتر').press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toBeFocused();
  await expect(dialog).toHaveCSS('outline-style', 'none');
  const end = async () => {
    const { y, height } = (await button(dialog, 'حذف فیلتر ها').boundingBox())!;
    return y + height;
  };
  // In a view 844 high with 34 taken by the phone's bar, the button has to end at 810 or above.
  // Polling waits while the dialog is still moving.
  await expect.poll(end).toBeLessThanOrEqual(844 - 34);
});

test('chosen stars and switches differ from others in any colours', async ({ page, signIn }) => {
  // With forced colours the browser puts its own few colours in place of the page's, so a state
  // shown by colour alone could vanish.
  await page.emulateMedia({ forcedColors: 'active' });
  await signIn('buyer');
  await page.goto('/c/9');
  const expectChange = async (thing: Locator, act: () => Promise<void>) => {
    // Takes the pointer away before both pictures, so that a hover effect can't be the difference
    // between them.
    await page.mouse.move(0, 0);
    const before = await thing.screenshot({ animations: 'disabled' });
    await act();
    await page.mouse.move(0, 0);
    // Compares the image files byte by byte, so it proves that something has changed but not what.
    // Animations are switched off so that they don't make the difference.
    expect(before.equals(await thing.screenshot({ animations: 'disabled' }))).toBe(false);
  };
  await button(page, 'شرکت در نظر سنجی').click();
  const question = page.getByRole('dialog').getByRole('group').first();
  await expectChange(question, () => question.getByLabel('3 از 5').check());
  await button(page.getByRole('dialog'), 'بستن').click();

  await button(page, 'منو').click();
  const voice = page.getByRole('switch', { name: 'دستیار صوتی' });
  await expectChange(voice, () => voice.click());
});
