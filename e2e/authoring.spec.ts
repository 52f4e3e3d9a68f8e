/*
 * Drives the forms for articles, courses, products, videos and testimonials in a real browser and
 * checks mostly what they send to the back end. A test signs in, opens a screen, usually picks a
 * card, edits by label or by key, and then matches the request that `send` hands back. Stored
 * texts are planted with `changeAnswer` before the screen opens, so that editor tests start from
 * exact HTML. Failures are provoked in the same way, ahead of the step that should meet them.
 * Several tests are registered from tables, one for each row, where the panels share a behaviour
 * but differ in screen, button or operation.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { changeAnswer, holdAnswer, loseAnswer } from './change-answer.ts';
import { button, card, link, press, readOutcomeIsUnknown, send, sideMenu, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';
import { fill } from './people.ts';

/**
 * The article, course and product forms all give their rich text box this accessible name, so one
 * locator serves them all. Renaming the field in one form breaks the tests of that form here.
 */
const editor = (page: Page) => page.getByRole('textbox', { name: 'توضیحات اصلی' });

/**
 * Pastes without the system clipboard. The callback runs inside the page and can't see variables
 * of the test, hence `html` is passed as an argument.
 */
const paste = (page: Page, html: string) =>
  editor(page).evaluate((paper, html) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/html', html);
    // A browser does nothing by itself for a paste event made by script, so whatever appears
    // afterwards was put there by the editor's own handler. The event bubbles and can be cancelled
    // like a real one.
    paper.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  }, html);

test('a teacher writes an article by keyboard, loses nothing by a failure, and finds it again as written', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/AddArticle');
  await expect(editor(page)).toBeVisible();
  await page.getByLabel('عنوان مقاله').fill('نوشته ی تازه');
  await page.getByLabel('توضیحات کوتاه').fill('<b onclick="x()">می‌خوانیم</b> با هم');
  // One Tab leads from the short description into the tools, the arrows move along them, and Enter
  // picks the one for a heading. Nothing clicks into the editor afterwards, so focus has to go
  // there by itself for the next line to be typed.
  for (const key of ['Tab', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Enter']) await page.keyboard.press(key);
  // The line break is pressed as Enter, which ends the heading and opens the line that the paste
  // goes into.
  await page.keyboard.type('تیتر یک\n');
  // Each piece has its counterpart in the request below: `h1` becomes `h2`, `b` becomes `strong`,
  // the `javascript:` link leaves only its word, the style, the handler, the script and the local
  // picture vanish, and the hard space becomes a plain one.
  await paste(
    page,
    '<h1>دو</h1><p style="color:red" onclick="x()"><b>سه</b> <a href="javascript:x()">چهار</a><script>x()</script>' +
      '<img src="file:///a.png"></p><ul><li>پنج</li></ul><p>شش&nbsp;</p>',
  );
  await button(page, 'پیوند').click();
  await expect(page.getByLabel('آدرس پیوند')).toBeFocused();
  await page.keyboard.type('a.example\n');
  await expect(editor(page)).toBeFocused();
  await expect(editor(page).getByRole('link')).toBeInViewport();
  expect((await new AxeBuilder({ page }).analyze()).violations).toEqual([]);
  // This is the markup as the editor shows it, kept to be compared with what the editor shows once
  // the stored article is opened again.
  const written = await editor(page).innerHTML();

  // Only the first attempt fails. The second press sends the same form without anything being
  // typed again, so a form emptied by the failure would show in the request.
  await fault({ operation: 'AddArticle', status: 503, times: 1 });
  await press(page, 'ایجاد مقاله');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  expect(await send(page, 'ایجاد مقاله', 'AddArticle')).toMatchObject({
    id: null,
    shortDescription: '<b>می‌خوانیم</b> با هم',
    description:
      '<h2>تیتر یک</h2><h2>دو</h2><p><strong>سه</strong> چهار</p><ul><li>پنج</li></ul>' +
      '<p>شش <a href="https://a.example" rel="noopener noreferrer" target="_blank">https://a.example</a></p>',
    imageName: expect.stringMatching(/^http.*in-progress\.webp$/),
  });
  await expect(page).toHaveURL('/');

  await page.goto('/TeacherPanel/UpdateArticle');
  await card(page, 'نوشته ی تازه').click();
  // The text arrives some time after the click on the card, hence the polling. Equality means that
  // sending, storing and loading have changed nothing the author can see.
  await expect.poll(() => editor(page).innerHTML()).toBe(written);
  await editor(page).press('Control+a');
  await editor(page).press('Delete');
  // An emptied editor counts as a missing description. One undo has to bring the text back and
  // with it the right to save.
  await expect(button(page, 'ویرایش مقاله')).toBeDisabled();
  await button(page, 'واگرد').click();
  await expect(button(page, 'ویرایش مقاله')).toBeEnabled();
});

test('what the editor has no tools for outlasts an edit', async ({ page, signIn }) => {
  // A picture and a link with relative addresses, struck text, a rule and a subscript: an edit at
  // the end must return all of them as they were stored.
  const stored =
    '<p><img src="./assets/images/gone.jpg"></p><p><a href="c/12">دوره</a> <s>قدیم</s></p><hr><p>CO<sub>2</sub></p>';
  await signIn('teacher');
  await changeAnswer(page, 'GetArticleEditById', { description: stored });
  await page.goto('/TeacherPanel/UpdateArticle');
  await card(page, 'بعد از ریمپ').click();
  // The caret lands right behind the subscript. The typed word has to stand after `</sub>`, as
  // expected below, and not become part of the subscript.
  await editor(page).press('Control+End');
  await page.keyboard.type(' کمتر');
  const { description } = await send(page, 'ویرایش مقاله', 'AddArticle');
  // The editor may add these two attributes to the link. They are taken out before comparing, and
  // since `replace` with a string changes one occurrence, the text may hold no more than one link.
  expect(description.replace(' rel="noopener noreferrer" target="_blank"', '')).toBe(
    stored.replace('</sub>', '</sub> کمتر'),
  );
});

test('a cell of a stored table is corrected, and a deleted table comes back', async ({ page, signIn }) => {
  const row = (torque: string) => `<tr><td>M8</td><td>${torque}</td></tr>`;
  // The same builder makes the stored text and the expected one, so a difference can come only
  // from the torque: 25 goes in and 28 must come out.
  const table = (torque: string) => `<table><tbody><tr><th>پیچ</th><th>گشتاور</th></tr>${row(torque)}</tbody></table>`;
  await signIn('teacher');
  await changeAnswer(page, 'GetArticleEditById', { description: `<p>جدول</p>${table('25')}<p>پایان</p>` });
  await page.goto('/TeacherPanel/UpdateArticle');
  await card(page, 'بعد از ریمپ').click();
  const rows = editor(page).getByRole('row');
  // The caret is put at the very start of the paragraph behind the table, where Backspace would
  // normally join it with what stands before. Both rows must survive that.
  await editor(page).getByText('پایان').click();
  await page.keyboard.press('Home');
  // No key opens a table from outside.
  await page.keyboard.press('Backspace');
  await expect(rows).toHaveCount(2);
  // Selecting everything is the way in which the table does go, and undo must restore it whole,
  // with both rows.
  await editor(page).press('Control+a');
  await editor(page).press('Delete');
  await expect(rows).toHaveCount(0);
  await button(page, 'واگرد').click();
  await expect(rows).toHaveCount(2);

  // A double click selects the number, so typing replaces 25 instead of adding to it.
  await editor(page).getByRole('cell', { name: '25' }).dblclick();
  await page.keyboard.type('28');
  // A single undo has to take back both typed digits and show 25 again. The redo then restores 28,
  // which is what the request must carry.
  await button(page, 'واگرد').click();
  await expect(editor(page).getByRole('cell', { name: '25' })).toBeVisible();
  await button(page, 'از نو').click();
  expect(await send(page, 'ویرایش مقاله', 'AddArticle')).toMatchObject({
    description: `<p>جدول</p>${table('28')}<p>پایان</p>`,
  });
});

test('Tab leads from cell to cell and on to the next field, and an item moves among others', async ({
  page,
  signIn,
}) => {
  // Builds a table of one row and a list, for the stored text as well as for the expected one.
  const text = (cells: string[], items: string[]) =>
    `<table><tbody><tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr></tbody></table>` +
    `<ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>`;
  await signIn('teacher');
  await changeAnswer(page, 'GetArticleEditById', { description: text(['M8', '', ''], ['یک', 'دو', 'سه']) });
  await page.goto('/TeacherPanel/UpdateArticle');
  await card(page, 'بعد از ریمپ').click();
  await editor(page).getByText('یک').click();
  // From the start of the first item, Shift+ArrowDown selects up to the start of the second, so
  // the item is cut together with its break. Pasted before the third, it turns one, two, three
  // into two, one, three.
  for (const key of ['Home', 'Shift+ArrowDown', 'Control+x']) await page.keyboard.press(key);
  await editor(page).getByText('سه').click();
  for (const key of ['Home', 'Control+v']) await page.keyboard.press(key);

  await editor(page).getByText('M8').click();
  // Tab goes from `M8` to the first empty cell and then to the second, and typing must work in a
  // cell that holds nothing.
  for (const torque of ['25', '28']) {
    await page.keyboard.press('Tab');
    await page.keyboard.type(torque);
  }
  // From the last cell Tab leaves the editor. If it added a row or stayed inside, someone working
  // by keyboard could not reach the next field.
  await page.keyboard.press('Tab');
  await expect(editor(page)).not.toBeFocused();
  expect(await send(page, 'ویرایش مقاله', 'AddArticle')).toMatchObject({
    description: text(['M8', '25', '28'], ['دو', 'یک', 'سه']),
  });
});

test('the next word goes on in the line that was pasted, and a picture that was clicked can be deleted', async ({
  page,
  signIn,
}) => {
  await signIn('teacher');
  await changeAnswer(page, 'GetArticleEditById', {
    description: '<p>یک</p><p>دو</p><h2>سه</h2><p><img src="./assets/images/avatar.jpg" alt="نقشه"></p><p>چهار</p>',
  });
  await page.goto('/TeacherPanel/UpdateArticle');
  await card(page, 'بعد از ریمپ').click();
  await editor(page).getByText('دو').click();
  // Cuts the second paragraph with its break, so the clipboard holds a whole line and not just a
  // word. It is then pasted into a fresh line below the first.
  for (const key of ['Home', 'Shift+ArrowDown', 'Control+x']) await page.keyboard.press(key);
  await editor(page).getByText('یک').click();
  for (const key of ['End', 'Enter', 'Control+v']) await page.keyboard.press(key);
  // The typed words must join the pasted line and give `دو و نیم`. A caret left behind the paste
  // would put them into a paragraph of their own or into the heading that follows.
  await page.keyboard.type(' و نیم');

  // The click has to select the picture for Delete to act on it. Its paragraph stays behind empty,
  // as `<p><br></p>`, and the neighbours keep their text.
  await editor(page).getByAltText('نقشه').click();
  await page.keyboard.press('Delete');
  expect(await send(page, 'ویرایش مقاله', 'AddArticle')).toMatchObject({
    description: '<p>یک</p><p>دو و نیم</p><h2>سه</h2><p><br></p><p>چهار</p>',
  });
});

test('a short description keeps what stands behind its signs', async ({ page, signIn }) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/UpdateArticle');
  // An HTML parser would read from `<Baro` to the next `>` as one tag and swallow the words
  // between. In plain text a space after the sign prevents that: `MAP<Baro` becomes `MAP< Baro`.
  // In a text with real tags, such as `<b>` and `<wbr>`, those stay and the other signs are also
  // escaped: `AFR>13` becomes `AFR&gt;13`.
  for (const [typed, sent] of [
    ['وقتی MAP<Baro باشد، RPM<Limit و AFR>Lambda', 'وقتی MAP< Baro باشد، RPM< Limit و AFR>Lambda'],
    ['<b>اگر</b> Baro<MAP و TPS=100 و AFR>13<wbr>%', '<b>اگر</b> Baro&lt; MAP و TPS=100 و AFR&gt;13<wbr>%'],
  ]) {
    // Saving leads back to the list, so the second round has to pick the card again. The title
    // isn't touched, which is why it is still found by the same name.
    await card(page, 'بعد از ریمپ').click();
    await page.getByLabel('توضیحات کوتاه').fill(typed);
    expect(await send(page, 'ویرایش مقاله', 'AddArticle')).toMatchObject({ shortDescription: sent });
  }
});

/**
 * One row for each screen that edits articles. `id` is that of the card with this `title` and must
 * come back in the request; `saves` is the operation that the screen calls.
 */
const articleEditors = [
  { account: 'teacher', screen: '/TeacherPanel/UpdateArticle', title: 'بعد از ریمپ', id: 91, saves: 'AddArticle' },
  {
    account: 'seller',
    screen: '/SellerPanel/UpdateArticle',
    title: 'واشر سرسیلندر فلزی',
    id: 191,
    saves: 'SellerAddArticle',
  },
  {
    account: 'superadmin',
    screen: '/SuperAdminPanel/UpdateArticle',
    title: 'بعد از ریمپ',
    id: 91,
    saves: 'AdminUpdateArticle',
  },
  {
    account: 'superadmin',
    screen: '/SuperAdminPanel/UpdateProductArticle',
    title: 'انژکتور اصل',
    id: 102,
    saves: 'AdminUpdateProductArticle',
  },
] as const;

for (const { account, screen, title, id, saves } of articleEditors) {
  test(`${screen} saves the picked article and returns to the newest`, async ({ page, signIn }) => {
    await signIn(account);
    // Starts from a search on purpose. The new title doesn't match it, so the corrected card can
    // appear only if the search is dropped after saving.
    await page.goto(`${screen}?page=1&title=${title}`);
    await card(page, title).click();
    await page.getByLabel('عنوان مقاله').fill('عنوان دیگر');
    await expect(page.getByLabel('آدرس تصویر مقاله')).toHaveCount(account === 'superadmin' ? 1 : 0);
    const sent = await send(page, account === 'seller' ? 'ویرایش' : 'ویرایش مقاله', saves);
    // Without a picture being chosen, teachers and sellers send the placeholder while the super
    // admin sends another image name. The super admin is also the only one with a field for the
    // image address.
    expect([sent.id, sent.imageName.includes('in-progress')]).toEqual([id, account !== 'superadmin']);
    await expect(card(page, 'عنوان دیگر')).toBeVisible();
    await expect(page.getByLabel('جستجو کنید')).toHaveValue('');
    // Focus on the heading tells keyboard and screen reader users that they are back at the list,
    // since the button they pressed belonged to the form.
    await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
  });
}

test('a teacher creates a course, and is told first what is wrong with it', async ({ page, signIn }) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/AddCourse');
  await page.getByLabel('عنوان دوره').fill('دوره ی تازه');
  await page.getByLabel('توضیحات کوتاه').fill('در چند جلسه ی کوتاه');
  await editor(page).fill('همه چیز درباره ی توربو');
  await page.getByLabel('نقدی').check();
  // Zero is no price for a course that is sold, and the form names the incomplete field before
  // anything is sent.
  await page.getByLabel('قیمت دوره به تومان').fill('0');
  await expect(page.getByText('کامل کنید: قیمت دوره')).toBeVisible();
  await page.getByLabel('قیمت دوره به تومان').fill('۱۲۰۰۰۰');
  await page.getByLabel('با تخفیف').check();
  await expect(page.getByText('کامل کنید: قیمت تخفیف')).toBeVisible();
  // One toman above the price of 120,000, the smallest discount price that must be refused.
  await page.getByLabel('قیمت تخفیف خورده').fill('120001');

  // Two things are wrong now, the missing category and the discount. The category is told first,
  // and the discount only once a category is chosen.
  await press(page, 'ایجاد دوره');
  await expect(toast(page, 'گروهی انتخاب نشده است')).toBeVisible();
  // The second click on the first category takes it off again, so one of the three clicks' two
  // categories remains, as the length checked below confirms.
  for (const category of ['گیربکس', 'تعمیر موتور', 'گیربکس']) await page.getByLabel(category).click();
  await press(page, 'ایجاد دوره');
  await expect(toast(page, 'تخفیف بیشتر از قیمت اصلی است')).toBeVisible();
  await page.getByLabel('قیمت تخفیف خورده').fill('90000');

  const sent = await send(page, 'ایجاد دوره', 'AddCourse');
  // The price typed in Persian digits arrives as a number. Level and exam price were never
  // touched, so these are the values the form starts with.
  expect(sent).toMatchObject({ courseId: null, price: 120_000, offPrice: 90_000, level: 'مقدماتی', examPrice: 20_000 });
  expect(sent.categoryIds).toHaveLength(1);
  expect(sent).not.toHaveProperty('isBuy');
  await expect(page).toHaveURL('/TeacherPanel');

  await page.getByRole('link', { name: 'ویرایش دوره ها' }).click();
  await card(page, 'دوره ی تازه').filter({ hasText: 'درحال بررسی' }).click();
  await expect(page.getByLabel('با تخفیف')).toBeChecked();
  await expect(page.getByLabel('تعمیر موتور')).toBeChecked();
  // Whoever tries another price type finds the prices again.
  for (const type of ['رایگان', 'نقدی', 'با تخفیف']) await page.getByLabel(type).check();
  // The types were tried in turn, free and cash included, and neither may wipe the figure typed
  // for the discount.
  await expect(page.getByLabel('قیمت تخفیف خورده')).toHaveValue('90000');
  await page.getByLabel('نقدی').check();
  // The discount price still stands in the form, but under the cash type it must be sent as 0, or
  // the course would go on being sold at 90,000.
  expect(await send(page, 'ویرایش دوره', 'AddCourse')).toMatchObject({
    price: 120_000,
    offPrice: 0,
    portionPercent: 0,
  });
  await expect(card(page, 'دوره ی تازه')).not.toContainText('90,000');
});

// `exit` is where the form leads after saving. Without one it is the panel itself; only the
// teacher's article ends on the home page.
for (const { panel, tile, noun, saves, exit = panel } of [
  { panel: '/TeacherPanel', tile: 'درج دوره جدید', noun: 'دوره', saves: 'AddCourse' },
  { panel: '/TeacherPanel', tile: 'درج مقاله جدید', noun: 'مقاله', saves: 'AddArticle', exit: '/' },
  { panel: '/SellerPanel', tile: 'درج کالا جدید', noun: 'محصول', saves: 'AddOrUpdateProduct' },
  { panel: '/SellerPanel', tile: 'درج مقاله جدید', noun: 'مقاله', saves: 'SellerAddArticle' },
]) {
  test(`whoever has created something by "${tile}" of ${panel} steps back past the form`, async ({ page, signIn }) => {
    await signIn(panel === '/TeacherPanel' ? 'teacher' : 'seller');
    // The history is built step by step: this page, the panel, then the form. The last check
    // depends on there being exactly one page before the panel.
    await page.goto('/About');
    await button(page, 'منو').click();
    await link(sideMenu(page), panel === '/TeacherPanel' ? 'پنل مدرس' : 'پنل فروشنده').click();
    await link(page.locator('app-tiles'), tile).click();
    await page.getByLabel(`عنوان ${noun}`).fill('نوشته ی تازه');
    await page.getByLabel('توضیحات کوتاه').fill('سبک و بادوام است');
    await editor(page).fill('همه چیز درباره ی توربو');
    // Dots between Persian digits separate thousands here, so this is 500,000 and not 500. `first`
    // is needed because more than one label may contain this text.
    if (noun === 'محصول') await page.getByLabel('قیمت به تومان').first().fill('۵۰۰.۰۰۰');
    if (noun !== 'مقاله') await page.locator('app-category-chooser').getByRole('checkbox').first().check();
    const sent = await send(page, `ایجاد ${noun}`, saves);
    expect(sent.price ?? 0).toBe(noun === 'محصول' ? 500_000 : 0);
    await expect(page).toHaveURL(exit);
    await page.goBack();
    // If saving ends at the panel, one step back must reach `/About`, so the panel may not stand
    // in the history twice. If it ends at `/`, the step leads to the panel. In neither case does
    // the form come up again.
    await expect(page).toHaveURL(exit === panel ? '/About' : panel);
  });
}

test('the three discount tools show their prices at once', async ({ page, signIn }) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/UpdateCourse');
  const [one, other] = [card(page, 'کار با دینامومتر'), card(page, 'تنظیم لانچ کنترل')];
  await one.click();
  await expect(page.getByText('سهم شما از فروش این دوره')).toContainText('60%');
  await page.getByRole('form', { name: 'اعمال تخفیف دوره', exact: true }).getByLabel('درصد تخفیف').fill('25');
  // Of a price that isn't stored yet, it would become another percentage.
  const price = page.getByRole('textbox', { name: /^قیمت/ }).first();
  // Kept in order to be typed in again: the tool has to open once the field equals the stored
  // price, even though it was edited in between.
  const stored = await price.inputValue();
  await price.fill('1234567');
  await expect(button(page, 'اعمال تخفیف')).toBeDisabled();
  await expect(page.getByText('اول تغییرات دوره را ذخیره کنید')).toBeVisible();
  await price.fill(stored);
  await press(page, 'اعمال تخفیف');
  await expect(one).toContainText('25%');

  // The form of the single course is closed by now, so the label finds the field of the tool for
  // all courses. A discount of 100 percent is refused there, while 10 is accepted.
  await page.getByLabel('درصد تخفیف').fill('100');
  await expect(button(page, 'ویرایش دوره ها')).toBeDisabled();
  await page.getByLabel('درصد تخفیف').fill('10');
  await press(page, 'ویرایش دوره ها');
  await expect(other).toContainText('10%');
  // The discount for all courses leaves alone the one that has its own: the first keeps 25% while
  // the other gets 10%.
  await expect(one).toContainText('25%');

  await press(page, 'برداشتن تخفیف تمام دوره ها');
  await expect(one).not.toContainText('%');
});

test("the super admin changes any field of a course, and never sees the last course's share", async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/UpdateCourse');
  const share = page.getByText('سهم شما از فروش این دوره');
  await card(page, 'کار با دینامومتر').click();
  await page.getByLabel('سهم درصدی مدرس').fill('72.5');
  await page.getByLabel('مدت زمان ویدیو').fill('۰۲:۱۵');
  await page.getByLabel('دوره خریدنی است؟').uncheck();
  // Only the share, the time and the checkbox were changed. The other fields listed must go along
  // with their values, or saving would reset them.
  expect(await send(page, 'ویرایش دوره', 'AdminUpdateCourse')).toMatchObject({
    ...{
      courseId: 62,
      videoTime: '02:15',
      portionPercent: 72.5,
      isBuy: false,
      isVip: false,
      isStopped: false,
      hasDegree: true,
    },
    imageName: expect.stringContaining('/course/'),
  });
  await card(page, 'کار با دینامومتر').filter({ hasText: 'ویژه' }).click();
  await expect(share).toContainText('72.5%');
  // After a lost answer all is read again, and nothing moves meanwhile.
  await page.getByLabel('مدت زمان ویدیو').fill('03:15');
  // The answer is held back until `answer()` is called below, which leaves time to look at the
  // page while the share is being read again.
  const answer = await holdAnswer(page, 'GetTeacherPortion');
  await loseAnswer(page, 'AdminUpdateCourse');
  // The wait begins before the press, otherwise the request could pass unnoticed. Awaiting it
  // afterwards makes sure that the new reading is under way when the share is checked.
  const asked = page.waitForRequest(callsOf('GetTeacherPortion'));
  await press(page, 'ویرایش دوره');
  await asked;
  await readOutcomeIsUnknown(page);
  await expect(share).toContainText('72.5%');
  answer();

  await button(page, 'بازگشت').last().click();
  // With the share of the next course failing, the text must disappear. The 72.5% of the course
  // before would otherwise stand beside a course whose own field says 60.
  await fault({ operation: 'GetTeacherPortion', status: 503 });
  await card(page, 'تنظیم لانچ کنترل').click();
  await expect(page.getByLabel('سهم درصدی مدرس')).toHaveValue('60');
  await expect(share).toHaveCount(0);
});

test('the super admin adds, changes and deletes a testimonial', async ({ page, signIn }) => {
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/CourseMediaComment');
  await card(page, 'کار با دینامومتر').click();
  // No member has this code, so the back end refuses it. The same form must then take a valid code
  // and empty itself as a sign of success.
  await page.getByLabel('کد کاربر').fill('99999');
  await press(page, 'درج');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await page.getByLabel('کد کاربر').fill('1');
  await press(page, 'درج');
  await expect(page.getByLabel('کد کاربر')).toHaveValue('');

  await button(page, 'ویرایش').click();
  // The row reads as its place in the list, a name and the code of the user in brackets. `\S`
  // insists on a name, although the request below sends an empty `userName`.
  const row = page.getByRole('button', { name: /^1- \S.* \(1\)/ });
  await row.filter({ hasText: 'غیر فعال' }).click();
  await page.getByLabel('فعال است؟').check();
  expect(await send(page, 'ویرایش', 'AdminAddOrUpdateUserVoice')).toMatchObject({
    courseId: 62,
    userName: '',
    isActive: true,
  });
  await expect(row).not.toContainText('غیر فعال');

  await page.getByRole('button', { name: /^حذف 1-/ }).click();
  // Searched within the dialog because the delete button of the row also begins with this word,
  // and two matches would stop the test.
  await page.getByRole('alertdialog').getByRole('button', { name: 'حذف' }).click();
  await expect(page.getByText('هنوز نظری درج نشده است')).toBeVisible();
});

test('a discounted price that was typed is stored, although the phone has taken off all discounts', async ({
  page,
  signIn,
  member,
}) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/UpdateCourse?page=1&title=کار با دینامومتر');
  await card(page, 'کار با دینامومتر').click();
  await page.getByLabel('با تخفیف').check();
  // Stored first, so that there is a discount for the phone to take off later.
  await fill(page, { 'قیمت تخفیف خورده به تومان': '500000' });
  expect(await send(page, 'ویرایش دوره', 'AddOrUpdateCourse')).toMatchObject({ offPrice: 500_000 });
  await card(page, 'کار با دینامومتر').click();
  await fill(page, { 'قیمت تخفیف خورده به تومان': '400000' });
  // Calls the back end directly as the same teacher, after the new price was typed and before it
  // is saved. The typed 400,000 must win over the discount that was removed meanwhile.
  await (
    await member('teacher')
  )('Course/RemoveAllTeacherCourseOffPrice');
  expect(await send(page, 'ویرایش دوره', 'AddOrUpdateCourse')).toMatchObject({ offPrice: 400_000 });
});

/** Each is open on a laptop, while its author changes something else of it on the phone. */
for (const { account, screen, item, row, operation, button: name, onPhone, onLaptop, sent } of [
  {
    account: 'seller',
    screen: '/SellerPanel/UpdateProduct',
    item: 'روکش حرارتی توربو',
    operation: 'AddOrUpdateProduct',
    button: 'ویرایش',
    onPhone: { 'قیمت به تومان': '770000', موجودی: '3' },
    onLaptop: { 'عنوان محصول': 'روکش بهتر' },
    sent: { productName: 'روکش بهتر', price: 770_000, count: 3 },
  },
  {
    account: 'teacher',
    screen: '/TeacherPanel/UpdateArticle',
    item: 'بعد از ریمپ',
    operation: 'AddOrUpdateArticle',
    button: 'ویرایش مقاله',
    onPhone: { 'توضیحات کوتاه': 'توضیح تازه ی نویسنده' },
    onLaptop: { 'عنوان مقاله': 'عنوان بهتر' },
    sent: { name: 'عنوان بهتر', shortDescription: 'توضیح تازه ی نویسنده' },
  },
  {
    account: 'teacher',
    screen: '/TeacherPanel/AddVideo',
    item: 'آموزش سنسور وایدبند',
    row: true,
    operation: 'AddOrUpdateVideo',
    button: 'ویرایش ویدیو',
    onPhone: { 'مدت زمان ویدیو': '11:11' },
    onLaptop: { 'عنوان ویدئو': 'عنوان بهتر' },
    sent: { video: { courseTitle: 'عنوان بهتر', videoTime: '11:11' } },
  },
] as const) {
  test(`a correction in ${screen} leaves alone what was changed elsewhere meanwhile`, async ({
    page,
    context,
    signIn,
  }) => {
    await signIn(account);
    const phone = await context.newPage();
    // Both windows open the item before either changes it, so the laptop holds an outdated copy
    // when the phone saves.
    for (const window of [page, phone]) {
      await window.goto(`${screen}?page=1&title=${item}`);
      await card(window, item).click();
      // Only the videos have a second level: the card is the course, and the video is picked from
      // its list. The missing prompt shows that the choice has arrived before the fields are
      // filled.
      if (!row) continue;
      await button(window, 'ویرایش').click();
      await window.getByRole('button', { name: /^1- / }).first().click();
      await expect(window.getByText('یک مورد را از لیست انتخاب کنید')).toHaveCount(0);
    }
    await fill(phone, onPhone);
    await send(phone, name, operation);
    await fill(page, onLaptop);
    // The request must join both edits. For the product that is the laptop's title with the
    // phone's price of 770,000 and count of 3, not the figures the laptop had loaded.
    expect(await send(page, name, operation)).toMatchObject(sent);
  });
}
