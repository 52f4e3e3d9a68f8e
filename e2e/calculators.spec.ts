/*
 * Checks the calculators below `/RidirIrov`, from the menu and the right to open a tool to the
 * figures, tables, charts and files they produce. Tests fill boxes by their accessible names,
 * press the calculate button and compare the text shown with results written down here. The access
 * group varies what a member owns or lets single requests fail, while the buyer group signs in
 * before each test and goes through individual tools. The last test works as the super admin and
 * then looks at the outcome as other members, by direct calls and in the browser.
 */
import { readFile, writeFile } from 'node:fs/promises';
import type { Locator, Page } from '@playwright/test';
import { changeAnswer } from './change-answer.ts';
import { button, toast } from './find.ts';
import { expect, test } from './fixtures.ts';

/**
 * Takes a card as well as the whole page, since several cards on one page may use the same label.
 */
const box = (within: Page | Locator, name: string) => within.getByRole('textbox', { name });
/**
 * Cards are counted in page order from zero. Placing a new card before another shifts the ones
 * that a test asks for by index.
 */
const card = (page: Page, index = 0) => page.locator('app-calc-card').nth(index);
const denied = /\/AccessDenied\/RidirIrov$/;

async function download(page: Page, name: string) {
  // The wait for the download has to start together with the click, because a quick download would
  // be over before a later wait began.
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, name).click()]);
  return { name: file.suggestedFilename(), text: await readFile(await file.path(), 'utf8') };
}

test('a visitor sees both layouts of the menu, and is back after signing in', async ({ page, signIn }) => {
  // The lower-case address is deliberate: the menu must open for it too, and after signing in the
  // address has its usual spelling.
  await page.goto('/ridirirov');
  const links = page.getByRole('navigation', { name: 'ابزارها' }).getByRole('link');
  await expect(links).toHaveCount(27);
  await expect(links.first()).toHaveText('راندمان حجمی (VE)');
  await page.getByRole('switch', { name: 'ورژن جدید' }).click();
  await expect(links.first()).toHaveText('نسبت دنده (Gear Ratio)');
  // For a visitor the tiles lead to the sign-in. After it the same tile must carry the address of
  // its tool, as checked at the end.
  await expect(links.first()).toHaveAttribute('href', '/Account');

  await page.getByRole('link', { name: 'عضویت / ورود' }).click();
  await page.waitForURL('/Account');
  await signIn('buyer');
  await expect(page).toHaveURL('/RidirIrov');
  await expect(page.getByRole('link', { name: 'نسبت دنده' })).toHaveAttribute('href', '/RidirIrov/GearRatio');
  await expect(page.getByText('این بخش فقط برای اعضای سایت باز میباشد')).toBeHidden();
});

test('a tile that asks for the sign-in leads back to the menu, not to a tool wanted earlier', async ({
  page,
  signIn,
}) => {
  // Being sent away from a tool leaves a wish to return to it. The tile clicked later from the
  // menu must replace that wish, or the sign-in would end at `VE`.
  await page.goto('/RidirIrov/VE');
  await page.waitForURL('/Account');
  await page.goto('/RidirIrov');
  await page.getByRole('link', { name: 'نسبت دنده' }).click();
  await page.waitForURL('/Account');
  await signIn('buyer');
  await expect(page).toHaveURL('/RidirIrov');
});

test('every tool of the menu opens for the owner of the full package, and calculates', async ({ page, signIn }) => {
  // Goes through 25 tools in one test, which needs more than the usual time; `slow` triples the
  // limit.
  test.slow();
  /** What each shows for the figures it starts with. */
  const tools = {
    VE: '20454952545556565553504846444240',
    AFR: '2513.313.314.6',
    Lambda: '250.9050.9050.993',
    Spark: '10131016.7',
    IntakeFlow: '14.51.42.453.43',
    Turbo: '2.90.81.31.9',
    Stoichiometry: '15.128 : 1',
    InjectorsRating: '170.1 cc/min',
    RequiredFuel: '11.2 ms',
    GearRatio: '84.19 km/h',
    Dwell: '3.45 ms',
    Throttle: '298 اسب بخار',
    HP: '131 Nm',
    Runner: '1587.46 cm³',
    Headers: '31.3 Cm',
    CamTiming: 'Close Exhaust: -4 ATDC',
    WhpToHp: '133.3',
    AtmosphericPressure: '12.57 psi',
    ValveSpringRate: '117.09 lbs/in',
    InjectorResistor: '14 Watt',
    RodRatio: '1.395',
    CustomTurbo: 'BHP: 303.3 - 242.6',
    Tu5Clearance: 'اندازه ای ثبت نشده است',
    M15: 'اندازه ای ثبت نشده است',
    DaewooEspero: 'اندازه ای ثبت نشده است',
  };
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn('buyer');
  await page.goto('/RidirIrov');
  for (const [path, shown] of Object.entries(tools)) {
    // Each round starts from the menu and must end there, or the link of the next tool isn't
    // found.
    await page.locator(`nav a[href="/RidirIrov/${path}"]`).click();
    // The three tools that say no size is recorded have nothing to calculate, so they are
    // recognised by the first word of their text and no button is pressed.
    if (!shown.startsWith('اندازه')) await button(page, 'محاسبه').first().click();
    // Cells of a table run together in the text, so the figures for `Lambda` read as 25, 0.905,
    // 0.905 and 0.993. The path is passed as the message to name the tool that failed.
    await expect(page.locator('app-calculator'), path).toContainText(shown);
    await page.goBack();
    // A table stood in the place of its form.
    if (['VE', 'AFR', 'Lambda', 'Spark', 'IntakeFlow', 'Turbo'].includes(path)) {
      await expect(button(page, 'محاسبه'), path).toBeVisible();
      // These six need two steps back, from the table to the form and from the form to the menu.
      // The others need only the one above.
      await page.goBack();
    }
  }
});

test.describe('access', () => {
  test('comes with a course, and going back from the refusal leaves it behind', async ({ page, signIn, member }) => {
    await signIn('new');
    await page.goto('/RidirIrov');
    // A member without courses is refused this tool but may open the one clicked further below, so
    // the refusal belongs to the tool and not to the account.
    await page.getByRole('link', { name: 'ضریب شاتون' }).click();
    await expect(page).toHaveURL(denied);
    await expect(page.getByText('شما اجازه دسترسی به duviz evar را ندارید')).toBeVisible();
    await expect(page.getByText('اکانت شما غیر فعال است')).toBeHidden();
    await page.goBack();
    // Works only if the step back led to the menu. Had the refused tool stayed in the history, it
    // would have been opened and refused again.
    await page.getByRole('link', { name: 'دریچه گاز' }).click();
    await expect(button(page, 'محاسبه')).toBeVisible();

    const buyer = await member('new');
    // Cart and order are made by direct calls, and only the payment itself is done in the browser.
    await buyer('Order/AddCourseById', 9);
    const { data: cart } = await buyer<{ id: number }>('Order/GetUserCartDetail2');
    const { data } = await buyer<{ url: string }>('Order/PayCartByBank', { cartId: cart.id, addressId: -1 });
    await page.goto(`/pg/StartPay/${data.url}`);
    // Waits for the payment to be answered, because the tool opened next depends on the course
    // having been bought. The wait is set up together with the click so that the answer can't be
    // missed.
    await Promise.all([page.waitForResponse('**/api/Order/OnlinePayment'), button(page, 'پرداخت').click()]);
    await page.goto('/RidirIrov/rodRatio');
    await expect(button(page, 'محاسبه')).toBeVisible();
    await expect(page).toHaveTitle('کالونمورا - ضریب شاتون (RodRatio) - duviz evar');
  });

  // The first row needs no fault, as the tool itself is switched off and even a buyer is refused.
  // The second turns the check away with 401, which must lead to the sign-in.
  for (const [why, path, fault, address] of [
    ['an inactive tool, free or not', 'Gyroscope', undefined, denied],
    ['an ended session', 'VE', { operation: 'GetRidirIrovById', status: 401 }, /\/Account$/],
  ] as const) {
    // The fixture is renamed because `fault` already stands for the row's own value in this loop.
    test(`ends at ${why}`, async ({ page, signIn, fault: provoke }) => {
      await signIn('buyer');
      if (fault) await provoke(fault);
      await page.goto(`/RidirIrov/${path}`);
      await expect(page).toHaveURL(address);
      await expect(page.getByText('لطفا صبر کنید')).toBeHidden();
    });
  }

  test('is asked for again where the back end has failed', async ({ page, signIn, fault }) => {
    await signIn('buyer');
    // Two requests fail here in turn, first the one for the tool and, on the retry, the one for
    // the member's courses. Each fails once, so the third attempt has to succeed without a reload.
    await fault({ operation: 'GetRidirIrovById', status: 503, times: 1 });
    await page.goto('/RidirIrov/VE');
    await expect(button(page, 'تلاش دوباره')).toBeVisible();
    await fault({ operation: 'GetUserCoursesId', status: 503, times: 1 });
    await button(page, 'تلاش دوباره').click();
    await expect(button(page, 'تلاش دوباره')).toBeVisible();
    await button(page, 'تلاش دوباره').click();
    await expect(button(page, 'محاسبه')).toBeVisible();
  });

  test('is no longer checked once its page is left', async ({ page, signIn }) => {
    await signIn('new');
    // The handler neither answers nor passes the request on, so the check stays open for as long
    // as the page wants it.
    await page.route('**/GetRidirIrovById', () => {});
    await page.goto('/RidirIrov');
    await page.getByRole('link', { name: 'ضریب شاتون' }).click();
    await expect(page.getByText('لطفا صبر کنید')).toBeVisible();
    // An aborted request is reported as failed. Listening starts before the step back, which is
    // what should cause the abort; otherwise a late answer could still act on the menu.
    const dropped = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/GetRidirIrovById'));
    await page.goBack();
    await dropped;
    await expect(page.getByText('لطفا صبر کنید')).toBeHidden();
    await expect(page).toHaveURL('/RidirIrov');
  });
});

test.describe('for a buyer', () => {
  // The promise is returned, so each test starts only once the sign-in is done.
  test.beforeEach(({ signIn }) => signIn('buyer'));

  test('a card takes Persian digits, keeps its result until asked, and resets only itself', async ({ page }) => {
    await page.goto('/RidirIrov/Dwell');
    const [coil, winding] = [card(page), card(page, 1)];
    // With zero there is no result to give, and a dash has to stand before each unit instead of
    // something like infinity.
    await box(winding, 'طول سیم پیچ').fill('0');
    await button(winding, 'محاسبه').click();
    await expect(winding).toContainText('هانری- H- mH');

    // A minus sign before a Persian digit is understood as a negative number and closes the
    // button, which shows that the digits were read.
    await box(coil, 'مقاومت').fill('-۱');
    await expect(button(coil, 'محاسبه')).toBeDisabled();
    await box(coil, 'مقاومت').fill('۰٫۷۰۴');
    await box(coil, 'ظرفیت القا').fill('4.2');
    await box(coil, 'جریان').fill('8');
    // Three boxes have changed, but the old result stays until Enter is pressed, and only then
    // 3.77 replaces 3.45.
    await expect(coil).toContainText('3.45 ms');
    await expect(button(coil, 'محاسبه')).toBeEnabled();
    await box(coil, 'جریان').press('Enter');
    await expect(coil).toContainText('3.77 ms');
    // The box takes Persian digits with the Persian decimal sign and shows 0.704 rounded, in Latin
    // digits.
    await expect(box(coil, 'مقاومت')).toHaveValue('0.7');

    await button(coil, 'ریست').click();
    await expect(coil).toContainText('3.45 ms');
    await expect(box(coil, 'مقاومت')).toHaveValue('0.4');
    // The reset of the first card must not touch the second, whose dashes are still there.
    await expect(winding).toContainText('هانری- H- mH');

    await button(coil, 'توضیحات').first().click();
    await expect(page.getByText('مقاومت سیم پیچ کویل برحسب اهم')).toBeVisible();
  });

  test('a fuel and its ratio are one text, and a car fills the gears', async ({ page, fault }) => {
    await page.goto('/RidirIrov/RequiredFuel');
    await page.getByLabel('نوع سوخت').selectOption('متانول (Methanol)');
    // Choosing a fuel writes its ratio into the box, and the calculation uses that figure.
    await expect(box(page, 'AFR')).toHaveValue('6.5');
    await button(page, 'محاسبه').click();
    await expect(card(page)).toContainText('25.3 ms');
    // A fraction, zero and an empty box are no ratios to calculate with, so the button stays
    // closed for each.
    for (const ratio of ['14/7', '0', '']) {
      await box(page, 'AFR').fill(ratio);
      await expect(button(page, 'محاسبه')).toBeDisabled();
    }
    await button(page, 'ریست').click();
    await expect(page.getByLabel('نوع سوخت').locator(':checked')).toHaveText('بنزین معمولی');

    // Here the back end does answer, but with an error as its content instead of a failing status.
    // The page must offer a retry in this case too.
    await fault({ operation: 'GetAllCars', answer: 'Error', times: 1 });
    await page.goto('/RidirIrov/GearRatio');
    // Typed while the list of cars is missing. The figure has to outlast the retry, since the
    // speed expected below is calculated from it.
    await box(page, 'دور موتور').fill('6000');
    await button(page, 'تلاش دوباره').click();
    await page.getByRole('combobox', { name: 'خودرو' }).selectOption('خودروی نمونه، شش دنده');
    await button(page, 'محاسبه').click();
    await expect(card(page)).toContainText('256.21 km/h');
  });

  test('a power that nothing can be said for leads to its box', async ({ page }) => {
    await page.goto('/RidirIrov/WhpToHp');
    // Just under the minimum of 50. The button isn't closed for it; pressing it moves the focus to
    // the box and brings the reason into view.
    await box(page, 'توان').fill('49.9');
    await button(page, 'محاسبه').click();
    await expect(box(page, 'توان')).toBeFocused();
    await expect(page.getByText('حداقل مقدار 50 است')).toBeInViewport();
  });

  test('a table refuses what is implausible, and is saved in the unit on show', async ({ page }) => {
    await page.goto('/RidirIrov/IntakeFlow');
    await page.getByLabel('ابعاد جدول').selectOption('8*8');
    // Lower than the torque that the engine would have at its peak power, which can't be. With 170
    // the same figures are accepted.
    await box(page, 'اوج گشتاور (Nm)').fill('100');
    await button(page, 'محاسبه').click();
    await expect(page.getByText('گشتاور در اوج توان نباید بیشتر از اوج گشتاور باشد')).toBeVisible();
    await box(page, 'اوج گشتاور (Nm)').fill('170');
    await button(page, 'محاسبه').click();

    await page.getByLabel('واحد اندازه گیری').selectOption('cfm');
    await expect(page.getByRole('cell').last()).toHaveText('176');
    await expect(page.getByRole('cell').last()).toHaveCSS('background-color', 'rgb(255, 135, 135)');
    const { name, text } = await download(page, 'دانلود');
    // The hour may have one digit or two, the other parts of the time always have two.
    expect(name).toMatch(/^Flow Table - \d{4}-\d\d-\d\d-\d\d?-\d\d-\d\d\.table$/);
    expect(text).toContain('14.5 \n</yAxis>');
    // The file has to hold the figures in the unit chosen on the page: its last row has eight
    // values for the 8*8 table and ends with 176, the same as the last cell on show.
    expect(text).toContain('\n20 35 70 98 123 142 162 176 \n</zValues>');

    await button(page, 'بازگشت').last().click();
    await button(page, 'ریست').click();
    await expect(box(page, 'اوج گشتاور (Nm)')).toBeEmpty();
    await expect(button(page, 'محاسبه')).toBeDisabled();
    // The reset empties the figures but keeps the size of the table that was chosen.
    await expect(page.getByLabel('ابعاد جدول').locator(':checked')).toHaveText('8*8');
  });

  test('every way back from a table leads to its figures', async ({ page }) => {
    await page.goto('/RidirIrov');
    await page.getByRole('link', { name: 'راندمان حجمی' }).click();
    // Differs from the starting figure, so that finding 90 after each return proves that the form
    // was kept and not built anew.
    await box(page, 'اوج توان (HP)').fill('90');
    const table = page.getByRole('group', { name: 'جدول' });
    // The browser's own step, the first and the last back button, and a step after a reload. The
    // reload must bring the table back before one can leave it.
    for (const goBack of [
      () => page.goBack(),
      () => button(page, 'بازگشت').first().click(),
      () => button(page, 'بازگشت').last().click(),
      async () => {
        await page.reload();
        await expect(table).toBeVisible();
        await page.goBack();
      },
    ]) {
      await button(page, 'محاسبه').click();
      await expect(table).toBeVisible();
      await goBack();
      await expect(box(page, 'اوج توان (HP)')).toHaveValue('90');
      await expect(page.getByRole('group', { name: 'محاسبه راندمان حجمی' })).toBeFocused();
    }
    // After four rounds a single step reaches the menu. If a return had added a page to the
    // history instead of going back, forms and tables would have piled up in between.
    await page.goBack();
    await expect(page).toHaveURL('/RidirIrov');
  });

  test('a help video stands with the form only, and needs a sound identifier', async ({ page }) => {
    await page.goto('/RidirIrov/Lambda');
    // The player comes for the keyboard as for the eye.
    await page.locator('app-video-frame').focus();
    // The player is loaded only once its place is reached. Focus alone must be enough, or those
    // who use the keyboard would never get it.
    await expect(page.locator('iframe')).toHaveAttribute('src', '/video/video/embed/videohash/kvlambda/vt/frame');
    await button(page, 'محاسبه').click();
    await expect(page.locator('app-video-frame')).toHaveCount(0);

    // This identifier would lead to another path inside the address of the player. The frame must
    // be left out while the tool itself still works.
    await changeAnswer(page, 'GetSetting', { ridirIrovHpVideo: '../../x' });
    await page.goto('/RidirIrov/HP');
    await expect(card(page)).toBeVisible();
    await expect(page.locator('app-video-frame')).toHaveCount(0);
  });

  test('a long title stands whole in the bar of a phone, and a unit reads from the left', async ({ page }) => {
    for (const [tool, name] of [
      ['AtmosphericPressure', 'محاسبه فشار هوا (Atmospheric Pressure)'],
      ['WhpToHp', 'تبدیل توان سر چرخ به اسب بخار سره میل لنگ (Whp to Hp)'],
      ['Turbo', 'محاسبه سایز توربو (Turbo Flow Rate)'],
    ]) {
      await page.goto(`/RidirIrov/${tool}`);
      const title = page.getByRole('heading', { level: 1 });
      await expect(title).toHaveText(name);
      // Returns how many pixels of the title are cut off in width and in height. Up to two are
      // allowed for rounding.
      const hidden = (box: Element) => [box.scrollWidth - box.clientWidth, box.scrollHeight - box.clientHeight];
      expect(Math.max(...(await title.evaluate(hidden))), tool).toBeLessThan(3);
    }

    const [degree, celsius] = await page.getByText('دمای هوای منیفولد').evaluate(({ firstChild: words }) =>
      ['°', 'C'].map((letter) => {
        // A range around a single character gives its position on the screen. The degree sign must
        // stand left of the C although the text around it runs from right to left.
        const range = document.createRange();
        const at = words!.textContent!.indexOf(letter);
        range.setStart(words!, at);
        range.setEnd(words!, at + 1);
        return range.getBoundingClientRect().left;
      }),
    );
    expect(degree).toBeLessThan(celsius);
  });

  test('the largest table scrolls under its axes', async ({ page }) => {
    await page.goto('/RidirIrov/VE');
    // The number of rows must be whole. The next value, 50, is accepted.
    await box(page, 'تعداد سطر جدول').fill('49.5');
    await expect(button(page, 'محاسبه')).toBeDisabled();
    await box(page, 'تعداد سطر جدول').fill('50');
    await box(page, 'تعداد ستون جدول').fill('50');
    await button(page, 'محاسبه').click();
    // The table has 50 by 50 cells, so 2499 is the index of the last one. With it in view the ends
    // of both axes must be visible too, which means they stay put while the cells scroll.
    await page.locator('td').nth(2499).scrollIntoViewIfNeeded();
    await expect(page.locator('thead th').last()).toBeInViewport();
    await expect(page.locator('tbody th').last()).toBeInViewport();

    await button(page, 'بازگشت').last().click();
    // The 50 rows are still set, and with this vacuum the range of pressure is too narrow to be
    // divided among them.
    await box(page, 'وکیوم').fill('5');
    await button(page, 'محاسبه').click();
    await expect(toast(page, 'محدوده فشار هوا برای این تعداد سطر کم است')).toBeVisible();
  });

  test('the compressor chart follows the unit, and every calculation starts in pounds', async ({ page }) => {
    await page.goto('/RidirIrov/Turbo');
    await button(page, 'محاسبه').click();
    const chart = page.getByRole('img', { name: 'Compressor Gragh' });
    await page.getByLabel('واحد اندازه گیری').selectOption('cfm');
    await expect(chart).toHaveAccessibleName(/Compressor Flow \(cfm\)/);
    await expect(chart.locator('canvas')).toBeVisible();
    // The chart can be read by keyboard: the first press shows the first point, with its flow in
    // the unit chosen above.
    await chart.press('ArrowRight');
    await expect(page.getByRole('tooltip')).toHaveText(/دور موتور: 800\s*نسبت فشار: 1.3\s*جریان: 23/);
    // The picture is read as text here, which suffices to find the letters of the PNG signature.
    expect((await download(page, 'ذخیره تصویر')).text).toContain('PNG');

    await button(page, 'بازگشت').last().click();
    await button(page, 'محاسبه').click();
    // The unit was last set to cfm. A new calculation must not take that over but start in pounds
    // again.
    await expect(chart).toHaveAccessibleName(/\/ Flow \(lbs\/min\)/);
  });

  test('a sensor file is converted, also when it is picked again after a reset', async ({ page }) => {
    // Windows line ends go in and plain ones come out, as the expected texts show.
    const file = { name: 'sensor.txt', mimeType: 'text/plain', buffer: Buffer.from('2490\t20\r\n0\t30\r\n') };
    const picker = page.getByLabel('فایل را انتخاب کنید');
    await page.goto('/RidirIrov/Inc');
    await picker.setInputFiles(file);
    await page.getByLabel('نوع فایل ورودی').selectOption('(Ohm/°F)');
    // With Fahrenheit chosen the temperatures pass unchanged. After the reset the type is back at
    // its default and the same file gives 68.0 for 20 and 86.0 for 30, being 20 × 1.8 + 32 and 30
    // × 1.8 + 32.
    expect((await download(page, 'تبدیل و دانلود')).text).toBe('2.500\t20\n0.000\t30\n');
    await button(page, 'ریست').click();
    await expect(button(page, 'تبدیل و دانلود')).toBeDisabled();
    // The picker has to be emptied by the reset, since a browser reports no change if the same
    // file is picked while it is still selected.
    await expect(picker).toHaveValue('');
    await picker.setInputFiles(file);
    expect((await download(page, 'تبدیل و دانلود')).text).toBe('2.500\t68.0\n0.000\t86.0\n');
  });

  test('a sensor file that was corrected is read anew, and a line that says nothing makes no file', async ({
    page,
  }) => {
    const path = test.info().outputPath('sensor.txt');
    const picker = page.getByLabel('فایل را انتخاب کنید');
    await page.goto('/RidirIrov/Inc');
    // The first line holds words instead of numbers. The message names that line, and no file may
    // be made from the rest.
    await writeFile(path, 'Ohm\tC\n2490\t20\n');
    await picker.setInputFiles(path);
    await button(page, 'تبدیل و دانلود').click();
    await expect(toast(page, 'خط 1 فایل خوانده نشد')).toBeVisible();

    // The file changes on disk after it was picked. The browser then refuses to read the old
    // selection, and the page has to ask for the file again.
    await writeFile(path, '2490\t20\n');
    await button(page, 'تبدیل و دانلود').click();
    await expect(toast(page, 'لطفا دوباره آن را انتخاب کنید')).toBeVisible();
    // To a browser the same name is no change.
    await page.evaluate(() => addEventListener('change', (event) => event.stopPropagation(), true));
    // Playwright reports a change even for the same file, so the listener above stops the event
    // before the page gets it. The page must notice the corrected file without it.
    await picker.setInputFiles(path);
    expect((await download(page, 'تبدیل و دانلود')).text).toBe('2.500\t68.0\n');
  });

  test('the speedometer says what the device gives, until its page is left', async ({ page }) => {
    // Runs before the scripts of the page, so the tool finds this substitute for the device's
    // position and not the real one.
    await page.addInitScript(() => {
      let listener: (event: Event) => void;
      // Keeps the callback of the tool and feeds it from `moved` events. The mark on the root
      // element lets the test see whether the watch is running.
      navigator.geolocation.watchPosition = (tell) => {
        listener = (event) => tell({ coords: (event as CustomEvent).detail } as GeolocationPosition);
        addEventListener('moved', listener);
        document.documentElement.dataset['watch'] = 'on';
        return 1;
      };
      navigator.geolocation.clearWatch = () => (document.documentElement.dataset['watch'] = 'off');
    });
    // Speeds are given in metres per second, as the browser does it: 25 × 3.6 makes the 90 km/h
    // expected below. `null` is what a device without a speed reports.
    const move = (speed: number | null) =>
      page.evaluate((speed) => dispatchEvent(new CustomEvent('moved', { detail: { speed } })), speed);
    const watch = () => page.evaluate(() => document.documentElement.dataset['watch']);

    await page.goto('/RidirIrov/Speedometer');
    await button(page, 'شروع').click();
    // A movement sent before the tool has started to watch would be lost.
    await expect.poll(watch).toBe('on');
    await move(null);
    await expect(page.getByText('دستگاه سرعتی گزارش نمیکند')).toBeVisible();
    await move(25);
    await expect(page.getByText('90 km/h')).toBeVisible();
    // A link is used because the mark must survive the change of page. A full load would clear it,
    // and `off` could never be seen.
    await page.getByRole('link', { name: 'صفحه اصلی', exact: true }).first().click();
    await expect.poll(watch).toBe('off');
  });
});

test('the super admin opens tools and keeps the cars', async ({ page, signIn, member, fault }) => {
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/RidirIrov');
  await page.getByRole('button', { name: 'ضریب شاتون' }).click();
  await expect(page.getByRole('checkbox').first()).toBeChecked();
  await page.getByRole('searchbox').fill('وایدبند');
  await page.getByRole('checkbox', { name: 'آموزش سنسور وایدبند' }).check();
  // The first attempt to save is answered with an error. The chosen courses must still be ticked,
  // as the second attempt is made without choosing again.
  await fault({ operation: 'AddOrUpdateRidirIrov', answer: 'Error', times: 1 });
  await button(page, 'ذخیره').click();
  await expect(page.getByText('انجام نشد')).toBeVisible();
  await button(page, 'ذخیره').click();
  await expect(page.getByRole('button', { name: 'ضریب شاتون' })).toContainText('با 2 دوره');
  await expect(page.getByRole('button', { name: 'ضریب شاتون' })).toBeFocused();
  const buyer = await member('buyer');
  // The course that was there before stays first and the new one follows. Arrays are compared in
  // full, so a lost, doubled or reordered course would fail here.
  expect(await buyer('Site/GetRidirIrovById', 28)).toMatchObject({ data: { courseIds: [9, 7] } });

  await page.goto('/SuperAdminPanel/RidirIrovBase');
  await page.getByRole('button', { name: 'ژیروسکوپ' }).click();
  await page.getByRole('checkbox', { name: 'فعال' }).check();
  await button(page, 'ذخیره').click();
  // This tool has no courses attached, so switching it on makes it free for members.
  await expect(page.getByRole('button', { name: 'ژیروسکوپ' })).toContainText('رایگان');

  await button(page, 'خودروها').click();
  await button(page, 'خودروی نمونه، پنج دنده').click();
  // Gear 7 is filled while gear 6 is still empty. Such a gap is refused, and filling gear 6 with
  // 0.7 closes it.
  await box(page, 'دنده 7').fill('۰٫۶');
  await button(page, 'ذخیره').click();
  await expect(page.getByText('دنده ها را به ترتیب وارد کنید')).toBeVisible();
  await box(page, 'دنده 6').fill('0.7');
  await button(page, 'ذخیره').click();
  await expect(box(page, 'نام خودرو')).toBeEmpty();
  const { data: cars } = await buyer<{ gearRatios: number[] }[]>('Site/GetAllCars');
  expect(cars[0].gearRatios).toEqual([3.5, 2, 1.4, 1, 0.8, 0.7, 0.6]);

  // The member who owns least opens the tool that has just been switched on, which shows that it
  // needs no course.
  await signIn('new');
  await page.goto('/RidirIrov/Gyroscope');
  await expect(page.getByText('دستگاه زاویه ای گزارش نمیکند')).toBeVisible();
  // The event is lost if the tool isn't listening yet, so it is sent again until the angle
  // appears. The short limit inside keeps each attempt brief; 12.34 is shown as 12.3°.
  await expect(async () => {
    await page.evaluate(() => dispatchEvent(new DeviceOrientationEvent('deviceorientation', { beta: 12.34 })));
    await expect(page.getByText('12.3°')).toBeVisible({ timeout: 500 });
  }).toPass();
});
