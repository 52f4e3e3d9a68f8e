/*
 * Runs the panels for teachers, sellers and administrators, and a few public pages, in a browser.
 * A test signs in through a fixture, opens an address, and then acts through the helpers of
 * find.ts. Where an answer has to fail, come late or be changed, that is arranged before the
 * action that asks for it, since a request already sent would pass it by. Many checks concern what
 * outlives a failure, a reload or a step back, so the order of history steps within a test is part
 * of what it proves. Tables of cases are turned into one test for each entry.
 */
import type { Page } from '@playwright/test';
import { changeAnswer, holdAnswer } from './change-answer.ts';
import { button, card, confirm, link, press, readOutcomeIsUnknown, send, toast } from './find.ts';
import { type Tools, credentials, expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';
import { menu, signIn as signInAt } from './people.ts';

/**
 * Both administrator roots have two menus, so each stands here once for each menu. The menu's name
 * is also the accessible name of the navigation that the test looks in.
 */
const menus = [
  { account: 'teacher', root: '/TeacherPanel', menu: 'پنل مدرس' },
  { account: 'seller', root: '/SellerPanel', menu: 'پنل فروشنده' },
  { account: 'admin', root: '/AdminPanel', menu: 'آموزشگاه' },
  { account: 'admin', root: '/AdminPanel', menu: 'فروشگاه' },
  { account: 'superadmin', root: '/SuperAdminPanel', menu: 'آموزشگاه' },
  { account: 'superadmin', root: '/SuperAdminPanel', menu: 'فروشگاه' },
] as const;

// The title needs the menu beside the root: /AdminPanel and /SuperAdminPanel come twice, and
// Playwright refuses two tests with one title.
for (const { account, root, menu } of menus) {
  test(`every entry of ${root}, ${menu}, opens its screen`, async ({ page, signIn }) => {
    // Triples the time limit, because a single test loads every screen of a menu one after
    // another.
    test.slow();
    await signIn(account);
    await page.goto(root);
    if (menu === 'فروشگاه') await button(page, menu).click();
    const links = page.getByRole('navigation', { name: menu, exact: true }).getByRole('link');
    // evaluateAll takes what is there without waiting. If the menu had not been drawn yet, the
    // loop below would run over an empty list and the test would pass without opening anything.
    await expect(links.first()).toBeVisible();

    // The addresses are taken out as plain strings first, since the first goto replaces the
    // document that the links belong to.
    for (const address of await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')!))) {
      await page.goto(address);
      // The address is given as the message of each expectation, so a failure tells which entry of
      // the menu it was. This check comes first because the ones for absence below would also pass
      // on a page that is still blank.
      await expect(page.getByRole('heading', { level: 1 }).or(page.getByText('works!')), address).toBeVisible();
      await expect(page.getByRole('progressbar'), address).toHaveCount(0);
      await expect(page.locator('[aria-busy=true]'), address).toHaveCount(0);
      // The $ belongs to the second phrase alone: the first one counts anywhere in a text, the
      // second only at its end.
      await expect(page.getByText(/خطایی رخ داده است|انجام نشد$/), address).toHaveCount(0);
      await expect(page, address).toHaveTitle(/کالونمورا - (پنل|مدیریت)/);
    }
  });
}

test('other spellings lead to their screen, unknown ones nowhere', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/deletecourse/5');
  // Both the lower case and the surplus /5 are dropped from the address. The spelling in capitals
  // below is not accepted, so this is no general disregard of case.
  await expect(page).toHaveURL('/AdminPanel/DeleteCourse');
  await page.goto('/AdminPanel/DELETECOURSE');
  await expect(page).toHaveTitle(/404/);
});

test('a teacher adds, changes and deletes a lesson, and loses nothing by a failure', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/AddVideo');
  // Opens the course by keyboard instead of a click. Focus then has to move to the heading of what
  // opened, or a keyboard user would be left on a card that is gone.
  await card(page, 'کار با دینامومتر').press('Enter');
  await expect(page.getByRole('heading', { name: 'کار با دینامومتر' })).toBeFocused();

  await page.getByLabel('عنوان ویدئو').fill('جلسه ی تازه');
  await page.getByLabel('آدرس ویدئو فشرده شده').fill('lesson.mp4');
  // Title and address alone are not enough: the button stays disabled, and the hint names the file
  // size as missing.
  await expect(button(page, 'درج ویدیو')).toBeDisabled();
  await expect(page.getByText('کامل کنید: حجم فایل')).toBeVisible();
  // Size and duration are typed with Persian digits. The saved lesson is expected with Latin ones
  // below: ۱۲ MB becomes 12 MB, and ۱۲:۳۰ becomes 12:30.
  await page.getByLabel('حجم فایل').fill('۱۲ MB');
  await page.getByLabel('مدت زمان ویدیو').fill('۱۲:۳۰');

  // With this box checked, lesson.mp4 has to be a whole address and is refused as incomplete.
  // Unchecked again, the same text is accepted as it is.
  await page.getByLabel('آدرس ویدیو کامل است؟').check();
  await button(page, 'درج ویدیو').click();
  await expect(page.getByText('آدرس ویدئو فشرده شده کامل نیست')).toBeVisible();
  await page.getByLabel('آدرس ویدیو کامل است؟').uncheck();
  // This is what arrives as hasPredictionPreview: true in the saved lesson.
  await page.getByLabel('ویدیو پیش نمایش در آپارات نیست؟').check();

  // Only the first save meets the 503. The form has to keep its values, because the second save
  // below sends them without anything being typed again.
  await fault({ operation: 'Course/AddOrUpdateVideo', status: 503, times: 1 });
  await button(page, 'درج ویدیو').click();
  await confirm(page);
  await expect(page.getByText('انجام نشد')).toBeVisible();
  await expect(page.getByLabel('عنوان ویدئو')).toHaveValue('جلسه ی تازه');
  // The course stays open, although its lessons can't be read again.
  await fault({ operation: 'Course/GetTeacherCourseDetailVideosById', status: 503, times: 1 });
  // This save gets through, but the reading of the lessons that follows it fails once. The failed
  // reading has to be arranged before the save, as it starts without a further click.
  const { video } = await send(page, 'درج ویدیو', 'AddOrUpdateVideo');
  expect(video).toMatchObject({ videoTime: '12:30', size: '12 MB', hasPredictionPreview: true });
  // After a stored save the form is empty for the next lesson, and its empty fields must not
  // complain before anybody has touched them.
  await expect(page.getByLabel('عنوان ویدئو')).toHaveValue('');
  await expect(page.getByText('این مورد را وارد کنید')).toHaveCount(0);

  await button(page, 'ویرایش').click();
  // Reads the lessons that could not be read after the save. Only then is there a row to choose;
  // its name begins with a number and tells that the new lesson is not active.
  await button(page, 'تلاش دوباره').click();
  await page.getByRole('button', { name: /^\d+- جلسه ی تازه غیر فعال/ }).click();
  await page.getByLabel('عنوان ویدئو').fill('جلسه ی پایانی');
  await button(page, 'ویرایش ویدیو').click();
  await confirm(page);
  await expect(page.getByLabel('عنوان ویدئو')).toHaveValue('');

  // What was selected for one course is not there for the next.
  await page.getByRole('button', { name: /^\d+- جلسه ی پایانی/ }).click();
  // More than one button bears this name. The first is the arrow in the bar, so last() takes the
  // one that belongs to the open course.
  await button(page, 'بازگشت').last().click();
  await expect(card(page, 'کار با دینامومتر')).toBeFocused();
  await card(page, 'تنظیم لانچ کنترل').click();
  await expect(page.getByLabel('عنوان ویدئو')).toHaveValue('');
  await button(page, 'بازگشت').last().click();

  await card(page, 'کار با دینامومتر').click();
  // A lesson's row and its delete button share most of their name. The row's name starts with the
  // number, the button's with the word for deleting, so the ^ in both patterns keeps them apart.
  await page.getByRole('button', { name: /^حذف \d+- جلسه ی پایانی/ }).click();
  await confirm(page, 'حذف');
  await expect(page.getByText('جلسه ی پایانی')).toHaveCount(0);
});

test("a picker's search stands in its address, and a fruitless one says so", async ({ page, signIn, fault }) => {
  await signIn('superadmin');
  // The very first reading of the list fails, so the screen has to offer a retry even before it
  // has shown a single row.
  await fault({ operation: 'Course/GetAdminCoursesByFilter', status: 503, times: 1 });
  await page.goto('/SuperAdminPanel/UpdateCoursePhoto');
  await button(page, 'تلاش دوباره').click();
  await button(page, 'صفحه 2').first().click();
  await expect(page).toHaveURL(/page=2&take=12&sortId=4/);

  // A page button passes over what was only typed, and one that leads nowhere leaves the rows.
  await page.getByRole('searchbox').fill('ناشناخته');
  // Page 3 fails once. The 12 rows of page 2 must remain, in keeping with take=12 in the address,
  // and pressing the same page button again must work.
  await fault({ operation: 'Course/GetAdminCoursesByFilter', status: 503, times: 1 });
  await button(page, 'صفحه 3').first().click();
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  await expect(page.locator('app-teacher-course')).toHaveCount(12);
  await button(page, 'صفحه 3').first().click();
  // The button of the page that is shown is disabled, which is how this test knows on which page
  // the list stands, here and at its end.
  await expect(button(page, 'صفحه 3').first()).toBeDisabled();
  // The word was typed but never submitted, so turning the page has discarded it. Below, Enter
  // submits it.
  await expect(page.getByRole('searchbox')).toHaveValue('');

  await page.getByRole('searchbox').fill('ناشناخته');
  await page.keyboard.press('Enter');
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  // The search has to survive a reload, and a step back has to lead to the list before it: an
  // empty box and 12 rows again.
  await page.reload();
  await expect(page.getByRole('searchbox')).toHaveValue('ناشناخته');
  await page.goBack();
  await expect(page.getByRole('searchbox')).toHaveValue('');
  await expect(page.locator('app-teacher-course')).toHaveCount(12);

  // The way back from an open course shows the same page of the list.
  await page.locator('app-teacher-course').first().getByRole('button').click();
  await expect(page.getByLabel('عنوان تصویر')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'صفحه 3').first()).toBeDisabled();
});

test('a first bank account can be entered, whatever refuses the missing one', async ({ page, signIn, fault }) => {
  await signIn('seller2');
  // Two refusals with different meanings: a 503 leaves it open whether there is an account, so
  // only a retry is offered, while the answer Error brings up the empty form for a first one.
  await fault({ operation: 'User/GetSellerUserBankDetail', status: 503, times: 1 });
  await page.goto('/SellerPanel/BankDetail');
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  await fault({ operation: 'User/GetSellerUserBankDetail', answer: 'Error', times: 1 });
  await button(page, 'تلاش دوباره').click();
  await expect(button(page, 'درج مشخصات')).toBeDisabled();
  // all() takes the boxes that are there without waiting for more. The check of the button above
  // makes sure that the form already stands.
  for (const box of await page.getByRole('textbox').all()) await box.fill('۱۲');
  // The first failure has been told by then.
  await expect(page.getByText('انجام نشد')).toHaveCount(0);
  // A stored write is a success, even when reading it again fails.
  await fault({ operation: 'User/GetSellerUserBankDetail', status: 503, times: 1 });
  const sent = await send(page, 'درج مشخصات', 'AddOrUpdateSellerUserBankDetail');
  // The four numbers are sent with Latin digits, while the bank's name is free text and keeps ۱۲
  // as it was typed.
  const figures = { bankBranchCode: '12', cardCode: '12', shebaCode: '12', accountCode: '12' };
  expect(sent).toMatchObject({ bankName: '۱۲', ...figures });
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  // Counts at once on purpose. An expectation with toHaveCount(0) would wait until a message had
  // faded away, and so would pass even if a failure had been shown.
  expect(await page.getByText('انجام نشد').count()).toBe(0);
  // Until the stored account has been read, its id is not known here, so saving stays barred.
  // After the retry the button offers to edit instead of to insert.
  await expect(button(page, 'درج مشخصات')).toBeDisabled();
  await button(page, 'تلاش دوباره').click();
  await expect(button(page, 'ویرایش مشخصات')).toBeEnabled();

  // A known account keeps its id, or the next save would add a second one.
  await fault({ operation: 'User/GetSellerUserBankDetail', answer: 'Error', times: 1 });
  // The reading after this save is answered with Error, as if there were no account. The id known
  // before must not be lost by that: the next save is compared with the same one.
  const { id } = await send(page, 'ویرایش مشخصات', 'AddOrUpdateSellerUserBankDetail');
  expect(id).toBeGreaterThan(0);
  expect(await send(page, 'ویرایش مشخصات', 'AddOrUpdateSellerUserBankDetail')).toMatchObject({ id });
});

// The same behaviour is checked for two forms in two panels. Only the operations that read and
// save, and the field that is filled in, differ.
for (const { account, screen, read, save, label } of [
  {
    account: 'teacher',
    screen: 'BankDetail',
    read: 'GetTeacherUserBankDetail',
    save: 'AddOrUpdateUserBankDetail',
    label: 'نام بانک',
  },
  {
    account: 'seller',
    screen: 'BankDetail',
    read: 'GetSellerUserBankDetail',
    save: 'AddOrUpdateSellerUserBankDetail',
    label: 'نام بانک',
  },
  {
    account: 'teacher',
    screen: 'ProfileEdit',
    read: 'GetTeacherProfileEdit',
    save: 'UpdateTeacherProfileEdit',
    label: 'نام خانوادگی',
  },
  {
    account: 'seller',
    screen: 'ProfileEdit',
    read: 'GetSellerProfileEdit',
    save: 'UpdateSellerProfileEdit',
    label: 'نام خانوادگی',
  },
] as const) {
  test(`${account}'s ${screen} keeps what is typed over the error page`, async ({ page, signIn, fault }) => {
    const box = page.getByLabel(label);
    await signIn(account);
    await page.goto(`/${account === 'teacher' ? 'TeacherPanel' : 'SellerPanel'}/${screen}`);
    await box.fill('تازه');
    // Leaves through a link within the application and not by goto, so that the step back returns
    // to a page that the application left by itself.
    await page
      .getByRole('link', { name: /^صفحه اصلی/ })
      .first()
      .click();
    await expect(page).not.toHaveURL(/Panel/);
    await fault({ operation: `User/${read}`, status: 503, times: 1 });
    // The wait for the answer begins together with the step back, or a quick answer could be
    // missed. The reading fails on return, and neither that nor the stored values may replace what
    // was typed.
    await Promise.all([page.waitForResponse(`**/${read}`), page.goBack()]);
    await expect(box).toHaveValue('تازه');

    // A 500 leads away to the error page, unlike the 503 of other tests, which is told in place.
    await fault({ operation: `User/${save}`, status: 500, times: 1 });
    await send(page, 'ویرایش مشخصات', save);
    await expect(page).toHaveURL('/Page500');
    await page.goBack();
    await expect(box).toHaveValue('تازه');
    // The quotes are part of what is searched for, so the typed word has to be a whole value in
    // the request. The search through the text works for all four forms, whatever the field is
    // called there.
    expect(JSON.stringify(await send(page, 'ویرایش مشخصات', save))).toContain('"تازه"');
  });
}

test('what was typed when the session ended shows to its own member only', async ({ page, signIn, fault }) => {
  const box = page.getByLabel('نام بانک');
  await signIn('teacher');
  await page.goto('/TeacherPanel/BankDetail');
  await box.fill('تازه');
  // Round one: the session ends during a save, the same teacher signs in and finds the text. Round
  // two: it ends again, but teacher2 signs in and must not see it.
  for (const account of ['teacher', 'teacher2'] as const) {
    await fault({ operation: 'User/AddOrUpdateUserBankDetail', status: 401, times: 1 });
    await send(page, 'ویرایش مشخصات', 'AddOrUpdateUserBankDetail');
    await expect(page).toHaveURL('/Account');
    await signIn(account);
    // Signing in may already have led back to the form. A further step back would then leave it,
    // so it is taken only from elsewhere.
    if (new URL(page.url()).pathname !== '/TeacherPanel/BankDetail') await page.goBack();
    // The pattern accepts any value that does not begin with the typed word, an empty one
    // included, so the test needs no knowledge of the account that teacher2 has stored.
    await expect(box).toHaveValue(account === 'teacher' ? 'تازه' : /^(?!تازه)/);
  }
});

test("an admin sets a course's portion and publishes it", async ({ page, signIn, fault }) => {
  await signIn('admin');
  await fault({ operation: 'Course/GetTeacherPortion', answer: 'Error', times: 1 });
  await page.goto('/AdminPanel/CourseState');
  await card(page, 'تنظیم لانچ کنترل').click();
  await button(page, 'تلاش دوباره').click();
  await button(page, 'ویرایش').click();
  await expect(page.getByLabel('درصد سهم')).toBeFocused();
  // A share above 100 percent can't be submitted. Below, ۱۲٫۵ with Persian digits and the Persian
  // decimal sign is accepted and shown as 12.5%.
  await page.getByLabel('درصد سهم').fill('101');
  await expect(button(page, 'ثبت')).toBeDisabled();
  await button(page, 'برگشت').click();

  await card(page, 'کار با دینامومتر').click();
  await button(page, 'ویرایش').click();
  await page.getByLabel('درصد سهم').fill('۱۲٫۵');
  await button(page, 'ثبت').click();
  await expect(page.getByText('12.5%')).toBeVisible();
  // The form gives way to the button that opened it, and focus has to go back there.
  await expect(button(page, 'ویرایش')).toBeFocused();

  await button(page, 'فعال کردن دوره').click();
  await confirm(page);
  // Waiting for the other course first proves that the list has been drawn again. On an empty page
  // the check that the published one is gone would pass too early.
  await expect(card(page, 'تنظیم لانچ کنترل')).toBeVisible();
  await expect(card(page, 'کار با دینامومتر')).toHaveCount(0);
  await page.goto('/Home/Search?title=کار با دینامومتر');
  await expect(page.getByRole('link', { name: /کار با دینامومتر/ })).toBeVisible();
});

for (const kind of ['Course', 'Product', 'Article', 'ProductArticle']) {
  test(`Delete${kind} shows its list anew after each deletion`, async ({ page, signIn }) => {
    await signIn('admin');
    await page.goto(`/AdminPanel/Delete${kind}?page=1`);
    // A locator is looked up afresh at each use, so after a deletion this means the item that has
    // moved up to the first place.
    const first = page.locator('app-item-card strong').first();
    for (let round = 0; round < 2; round++) {
      const name = await first.innerText();
      await first.click();
      await expect(page.getByRole('alertdialog')).toContainText(name);
      await confirm(page, 'حذف');
      // Needs neighbours with different names in the data: the change of the first name is the
      // sign that the list was read again. The second round shows that the new list can be used
      // like the first.
      await expect(first).not.toHaveText(name);
    }
  });
}

for (const { status, refuge } of [
  { status: 500, refuge: '/Page500' },
  { status: 401, refuge: '/Account' },
]) {
  test(`what an admin corrects in a taken exam outlasts a save that ends at ${refuge}`, async ({
    page,
    signIn,
    fault,
  }) => {
    await signIn('admin');
    await page.goto('/AdminPanel/Exam');
    await button(page, 'جستجو').click();
    await page.getByPlaceholder('دنبال کدوم دوره میگردی؟').fill('تیونینگ پیشرفته');
    await page.keyboard.press('Enter');
    await button(page, 'آموزش تیونینگ پیشرفته').click();
    await button(page, 'لیست آزمون').click();
    await page
      .getByRole('button', { name: /کد آزمون: / })
      .first()
      .click();
    // Each part of the exam has an edit button of the same name, so the button is looked for
    // within the region of its part.
    const edit = (part: string) => button(page.getByRole('region', { name: part }), 'ویرایش').click();
    // Lets one save fail, returns to the exam and hands back a function that saves again. The
    // caller can so look at the form between the two, and the second save shows that the
    // correction was still there.
    const save = async (operation: string) => {
      await fault({ operation: `Course/${operation}`, status, times: 1 });
      await send(page, 'ویرایش', operation);
      await expect(page).toHaveURL(refuge);
      // After a 401, signing in leads back to the exam by itself. The error page has no such way,
      // so there the test steps back.
      if (status === 401) await signIn('admin');
      else await page.goBack();
      await expect(page).toHaveURL('/AdminPanel/Exam');
      return () => send(page, 'ویرایش', operation);
    };

    await edit('مشخصات آزمون');
    await page.getByLabel('عنوان', { exact: true }).fill('عنوان تازه');
    const saveRecord = await save('AdminUpdateExam');
    expect(await saveRecord()).toMatchObject({ title: 'عنوان تازه' });

    await edit('لیست سوالات');
    const chosen = page.locator('fieldset').first().getByRole('radio').nth(2);
    await chosen.check();
    const saveAnswers = await save('AdminUpdateExamUserTestQuestionAnswers');
    await expect(chosen).toBeChecked();
    // Only the one answer that was changed is sent, not the whole list of questions.
    expect(await saveAnswers()).toHaveLength(1);
  });
}

test('a lesson is renamed whatever else it holds, and a new address is looked at', async ({ page, signIn }) => {
  // Values that the form would not accept from somebody typing them, but that a stored lesson may
  // hold. Renaming the lesson must neither be refused because of them nor alter them.
  const odd = {
    videoUrl: '-',
    videoNamePreview: 'preview-12.mp4',
    videoUrlOnline: 'www.films.example/a.mp4',
    size: '145\nMB',
  };
  await signIn('teacher');
  await changeAnswer(page, 'GetTeacherCourseDetailVideosById', ([lesson]: object[]) => [
    { ...lesson, ...odd, courseTitle: 'معرفی\nدوره', hasPredictionOnline: true },
  ]);
  // The save is answered here in the browser, so the odd lesson is never stored on the server.
  await page.route('**/AddOrUpdateVideo', (route) => route.fulfill({ json: { status: 'Success' } }));
  await page.goto('/TeacherPanel/AddVideo?title=تیونینگ پیشرفته');
  await card(page, 'آموزش تیونینگ پیشرفته').click();
  await button(page, 'ویرایش').click();
  await page.getByRole('button', { name: /^1- / }).click();
  // Types at the end instead of filling the box, since fill would replace the stored title and the
  // test would not notice what became of it.
  await page.getByLabel('عنوان ویدئو').press('End');
  await page.keyboard.type(' تازه');
  // The line break within the title is sent as a space, because the title was edited. The one
  // within the size, 145 and MB, goes back as it came.
  expect((await send(page, 'ویرایش ویدیو', 'AddOrUpdateVideo')).video).toMatchObject({
    courseTitle: 'معرفی دوره تازه',
    ...odd,
  });

  await page.getByRole('button', { name: /^1- / }).click();
  // The stored preview-12.mp4 passed a moment ago because nobody had touched it. Its neighbour
  // preview-13.mp4 is new, so it is checked and refused as incomplete.
  await page.getByLabel('آدرس ویدئو پیش نمایش').fill('preview-13.mp4');
  await button(page, 'ویرایش ویدیو').click();
  await expect(page.getByText('آدرس ویدئو پیش نمایش کامل نیست')).toBeVisible();
});

test('whoever steps back from a course that is late can go on at once', async ({ page, signIn, fault }) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel');
  await link(page, 'درج و ویرایش ویدئو').click();
  // The answer takes 20 seconds, far longer than the steps below need, so all of them happen while
  // the reading is still under way.
  await fault({ operation: 'GetTeacherCourseDetailVideosById', delay: 20_000 });
  await card(page, 'آموزش سنسور وایدبند').click();
  // The cover has to be seen once, or its absence after the step back would prove nothing.
  await expect(page.locator('.main-loading')).toBeVisible();
  await page.goBack();
  await expect(page.locator('.main-loading')).toHaveCount(0);
  await link(page, 'درج دوره جدید').click();
  await expect(page).toHaveURL('/TeacherPanel/AddCourse');
  // Giving up a reading is no failure, so no message may tell of one.
  await expect(page.locator('.toasts p')).toHaveCount(0);
});

test.describe('text that was begun', () => {
  const text = 'نیمه کاره';
  const save = 'ویرایش دوره';
  const first = (page: Page) => page.locator('app-item-card').getByRole('button').first();

  for (const { what, account, address, label, isOpened } of [
    { what: 'a comment', account: 'buyer', address: '/c/9', label: 'نظر شما' },
    { what: 'a message to the support', account: 'buyer', address: '/Suport', label: 'توضیحات' },
    { what: 'a new article', account: 'teacher', address: '/TeacherPanel/AddArticle', label: 'عنوان مقاله' },
    { what: 'a bank account', account: 'teacher', address: '/TeacherPanel/BankDetail', label: 'نام بانک' },
    { what: 'an off code', account: 'admin', address: '/AdminPanel/OffCode', label: 'کد تخفیف' },
    { what: 'a letter to all', account: 'superadmin', address: '/SuperAdminPanel/Email', label: 'عنوان' },
    {
      what: 'a changed product',
      account: 'seller',
      address: '/SellerPanel/UpdateProduct',
      label: 'عنوان محصول',
      isOpened: true,
    },
    { what: 'a lesson', account: 'teacher', address: '/TeacherPanel/AddVideo', label: 'عنوان ویدئو', isOpened: true },
  ] as const) {
    test(`outlives a reload, a step back and the side menu: ${what}`, async ({ page, signIn }) => {
      const box = page.getByRole('textbox', { name: label }).first();
      // Forms that belong to a record show only after a row of the list was opened. For the others
      // there is nothing to do.
      const open = () => (isOpened ? first(page).click() : undefined);
      await signIn(account);
      // Puts an entry into the history before the form, so that the step back has somewhere to
      // lead when no record was opened.
      await page.goto('/About');
      await page.goto(address);
      await open();
      await box.fill(text);
      await page.reload();
      await open();
      await expect(box).toHaveValue(text);
      await page.goBack();
      await expect(box).toHaveCount(0);
      // Forward has to bring the record back opened, so open() is not called here. After the side
      // menu, further down, the step back leads to the list and the record is opened anew.
      await page.goForward();
      await expect(box).toHaveValue(text);
      await menu(page, 'مدرسین');
      await expect(page).toHaveURL('/Teachers');
      await page.goBack();
      await open();
      await expect(box).toHaveValue(text);
    });
  }

  test('belongs to its record, and lies over what that holds now until its writer drops it', async ({
    page,
    signIn,
  }) => {
    const title = page.getByLabel('عنوان ویدئو');
    await signIn('teacher');
    await page.goto('/TeacherPanel/AddVideo');
    const course = card(page, 'آموزش سنسور وایدبند');
    await course.click();
    await title.fill(text);
    await button(page, 'بازگشت').last().click();
    // Opens another course than the one that was written in. Its title box has to be empty, since
    // the text belongs to the first course alone.
    await first(page).click();
    await expect(title).toHaveValue('');
    await page.goBack();
    await course.click();
    await expect(title).toHaveValue(text);

    await button(page, 'ویرایش').click();
    // The hyphen after the number matters: with it, 1 does not match a row 10 or 11.
    const row = (number: number) => page.getByRole('button', { name: new RegExp(`^${number}- `) }).first();
    await row(1).click();
    await expect(title).not.toHaveValue('');
    // inputValue reads at once, so the line before waits until the lesson has filled the box.
    // Otherwise an empty text could be taken for the stored title.
    const stored = await title.inputValue();
    await title.fill(text);
    await row(2).click();
    await expect(title).not.toHaveValue(text);
    await expect(page.getByText('ذخیره نشده')).toHaveCount(0);
    await row(1).click();
    await expect(title).toHaveValue(text);
    await expect(page.getByText('ذخیره نشده: عنوان ویدئو')).toBeVisible();
    await button(page, 'حذف تغییرات').click();
    await expect(title).toHaveValue(stored);
    // Going to another row and back makes sure that the draft was really dropped, and not merely
    // covered for as long as the row stayed open.
    await row(2).click();
    await row(1).click();
    await expect(title).toHaveValue(stored);
  });

  test('is no price alone: that goes when its record is left', async ({ page, signIn }) => {
    await signIn('teacher');
    await page.goto('/TeacherPanel/UpdateCourse');
    await first(page).click();
    const price = page.getByRole('textbox', { name: /^قیمت/ }).first();
    const before = await price.inputValue();
    const closeAndOpen = async () => {
      await page.goBack();
      await first(page).click();
    };
    const lookAround = async () => {
      await link(page, 'سیاست حفظ حریم خصوصی').click();
      await expect(page).toHaveURL('/PrivacyPolicy');
      await page.goBack();
    };
    // Two ways of leaving: closing the record, and following a link away from it and coming back.
    // In both the typed price must give way to the stored one, unlike the texts in the tests
    // above.
    for (const comeBack of [closeAndOpen, lookAround]) {
      await price.fill('1234567');
      await comeBack();
      await expect(price).toHaveValue(before);
    }
  });

  for (const { what, fail } of [
    {
      what: 'its answer got lost',
      async fail(page: Page) {
        // Cuts the connection once, so the page can't know whether the course was stored. That is
        // told differently from a refusal.
        await page.route(callsOf('AddOrUpdateCourse'), (route) => route.abort(), { times: 1 });
        await press(page, save);
        await readOutcomeIsUnknown(page);
        await page.goBack();
      },
    },
    {
      what: 'the session had ended',
      async fail(page: Page, { fault, signIn }: Pick<Tools, 'fault' | 'signIn'>) {
        await fault({ operation: 'AddOrUpdateCourse', status: 401, times: 1 });
        await press(page, save);
        await expect(page).toHaveURL('/Account');
        await signIn('teacher');
      },
    },
    {
      what: 'it was refused',
      async fail(page: Page, { fault }: Pick<Tools, 'fault'>) {
        await fault({ operation: 'AddOrUpdateCourse', answer: 'Error', times: 1 });
        await press(page, save);
        await expect(toast(page, 'انجام نشد')).toBeVisible();
        await page.goBack();
      },
    },
    {
      what: 'another window signed out and in before it was sent',
      async fail(page: Page) {
        // A second page of the same context shares cookies and storage with the first, as two
        // windows of one browser do. Signing out here therefore has to lead the first page to the
        // sign-in as well.
        const other = await page.context().newPage();
        await other.goto('/Page503');
        await button(other, 'منو').click();
        await button(other, 'خروج از حساب').click();
        await button(other, 'خروج').click();
        await expect(page).toHaveURL('/Account');
        await signInAt(other, credentials('teacher'));
      },
    },
  ]) {
    test(`is also a price that waits to be stored: ${what}`, async ({ page, signIn, fault }) => {
      const price = page.getByRole('textbox', { name: /^قیمت/ }).first();
      await signIn('teacher');
      // The first round types a price and lets the save fail. The second only opens the course
      // again and stops before typing, so the price that is then found can only be the one kept
      // from the failed save.
      for (const isBack of [false, true]) {
        await page.goto('/TeacherPanel/UpdateCourse');
        await first(page).click();
        if (isBack) break;
        await price.fill('1234567');
        await fail(page, { fault, signIn });
      }
      await expect(price).toHaveValue('1234567');
      await expect(page.getByText('ذخیره نشده: قیمت')).toBeVisible();
      // The kept price is sent as a number and not as the text of the box. Once it is stored, the
      // course opens without a note of unsaved changes.
      expect(await send(page, save, 'AddOrUpdateCourse')).toMatchObject({ price: 1_234_567 });
      await first(page).click();
      await expect(page.getByText('ذخیره نشده')).toHaveCount(0);
    });
  }

  test('says that something new may be stored, where the page was loaded anew meanwhile', async ({ page, signIn }) => {
    const title = page.getByLabel('عنوان مقاله');
    await signIn('teacher');
    await page.goto('/TeacherPanel/AddArticle');
    await title.fill(text);
    await page.getByLabel('توضیحات کوتاه').fill('توضیح این مقاله');
    await page.getByLabel('توضیحات اصلی').fill('متن اصلی این مقاله');
    await holdAnswer(page, 'AddOrUpdateArticle');
    // Waits until the request has gone out while its answer is held back. The reload then falls
    // between the two, where nobody can tell whether the article was stored.
    await Promise.all([page.waitForRequest(callsOf('AddOrUpdateArticle')), press(page, 'ایجاد مقاله')]);
    await page.reload();
    await readOutcomeIsUnknown(page);
    await expect(title).toHaveValue(text);
    // The warning is given once. After a second reload the text is still there, but the dialog
    // does not come again.
    await page.reload();
    await expect(title).toHaveValue(text);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });

  test('waits while an act beside it changes the same record', async ({ page, signIn }) => {
    await signIn('teacher');
    await page.goto('/TeacherPanel/UpdateCourse');
    await first(page).click();
    const [name, price] = [/^عنوان/, /^قیمت/].map((label) => page.getByRole('textbox', { name: label }).first());
    await name.fill(text);
    const before = await price.inputValue();
    await page.getByLabel('سطح دوره').fill(text);
    await page.getByLabel('دوره اتمام یافته؟').click();
    const categories = page.getByRole('group', { name: 'گروه های دسته بندی' });
    await categories.getByRole('checkbox', { checked: false }).first().check();
    await page.goBack();
    await page.getByLabel('درصد تخفیف').fill('10');
    // Sets a discount from the list while the draft of the same course is waiting. The draft must
    // not be lost by that, nor be stored along with it.
    await press(page, 'ویرایش دوره ها');
    await first(page).click();
    await expect(name).toHaveValue(text);
    // The price was not typed over, so it is no part of the draft and shows what the record holds.
    await expect(price).toHaveValue(before);
    // A save sends them all, so it names them all.
    const laidOver = 'عنوان، سطح دوره، گروه های دسته بندی، دوره اتمام یافته؟';
    await expect(page.getByText(`ذخیره نشده: ${laidOver}`)).toBeVisible();
    await button(page, 'ویرایش دوره').last().click();
    await expect(page.getByRole('alertdialog')).toContainText(`همراه با تغییرات قبلی شما: ${laidOver}`);
  });

  test('goes with its member', async ({ page, signIn }) => {
    await signIn('buyer');
    await page.goto('/c/9');
    await page.getByLabel('نظر شما').fill(text);
    await button(page, 'منو').click();
    await button(page, 'خروج از حساب').click();
    await confirm(page, 'خروج');
    await expect(page).toHaveURL('/Account');
    // The same member signs in again and still finds nothing. Signing out drops the draft for
    // good, whereas a session that merely ended keeps it for its member.
    await signIn('buyer');
    await page.goto('/c/9');
    await expect(page.getByLabel('نظر شما')).toHaveValue('');
  });
});

for (const { what, account, address, row } of [
  { what: 'an account', account: 'admin', address: '/AdminPanel/ActivateTeacher', row: 'app-account-card button' },
  { what: 'a member', account: 'superadmin', address: '/SuperAdminPanel/Users', row: 'app-user-card button' },
  { what: 'a payout request', account: 'superadmin', address: '/SuperAdminPanel/CashRequests', row: 'button.row' },
  { what: 'a category', account: 'admin', address: '/AdminPanel/EditCategory', row: 'app-category-tiles button' },
  {
    what: 'the tags of an article',
    account: 'admin',
    address: '/AdminPanel/ArticleTag',
    row: 'app-item-card [role=button]',
  },
] as const) {
  test(`Back and the arrow in the bar lead from ${what} to the list`, async ({ page, signIn }) => {
    await signIn(account);
    // With this entry before the list, a step that goes one too far would end at /About, and the
    // check for the row would fail.
    await page.goto('/About');
    await page.goto(address);
    const opened = page.locator('app-opened');
    // The list is not loaded anew between the two rounds, so the second also shows that a row can
    // be opened again after Back.
    for (const back of [() => page.goBack(), () => button(page, 'بازگشت').first().click()]) {
      await page.locator(row).first().click();
      await expect(opened).toBeVisible();
      await back();
      await expect(opened).toHaveCount(0);
      await expect(page.locator(row).first()).toBeVisible();
    }
  });
}

test('a notice that comes beside a save stays until it was read, and then a row opens again', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('admin');
  await page.goto('/AdminPanel/ActivateTeacher');
  await fault({ operation: 'GetAdminTeacherWallet', status: 403, times: 1 });
  // Both answers are held so that the test sets their order: first the refusal of the wallet, then
  // the success of the save. Left to themselves they could arrive either way round.
  const beside = await holdAnswer(page, 'GetAdminTeacherWallet');
  const saved = await holdAnswer(page, 'DeActivateTeacherById');
  const rows = page.locator('app-account-card button');
  const opened = page.locator('app-opened');
  const notice = page.getByRole('alertdialog');
  await rows.first().click();
  await Promise.all([page.waitForRequest(/DeActivateTeacherById/), press(page, 'غیر فعال سازی')]);
  beside();
  await expect(notice).toBeVisible();
  saved();
  // The finished save closes the record, but it must not take along the notice, which nobody has
  // read yet.
  await expect(opened).toHaveCount(0);
  await expect(notice).toContainText('آی پی شما');
  await confirm(page, 'بستن');
  // Shows that closing the notice left nothing behind that would keep the list from reacting.
  await rows.first().click();
  await expect(opened).toBeVisible();
});

for (const { what, account, address, way, row, read } of [
  {
    what: 'page 2 of a list',
    account: 'superadmin',
    address: '/SuperAdminPanel/UpdateCourse',
    way: 'صفحه 2',
    row: 'app-item-card [role=button]',
    read: 'GetAdminCourseDetailById',
  },
  {
    what: "a course's buyers",
    account: 'teacher',
    address: '/TeacherPanel/Students',
    way: 'آموزش تیونینگ پیشرفته',
    row: 'app-buyers button.row',
    read: 'GetCartHistoryDetail',
  },
] as const) {
  test(`Back while a record of ${what} is being read leads back, and the record stays away`, async ({
    page,
    signIn,
  }) => {
    await signIn(account);
    await page.goto('/About');
    await page.goto(address);
    // Remembers the place in the browser's history. The button below adds one entry, so from n it
    // goes to n + 1, and one step back has to end at n again.
    const start = await page.evaluate(() => navigation.currentEntry!.index);
    await page.getByRole('button', { name: way }).first().click();
    const answer = await holdAnswer(page, read);
    // The row is clicked while its answer is held. It may add no entry before the record has been
    // read, or Back would only undo that one and stay at n + 1.
    await Promise.all([page.waitForRequest(callsOf(read)), page.locator(row).last().click()]);
    await page.goBack();
    // Nobody waits for it any longer.
    await expect(page.locator('.overlay')).toHaveCount(0);
    // The answer arrives after the page was left. It may neither open the record nor add an entry,
    // which is what the two checks below look at.
    answer();
    await expect(page.locator('app-opened')).toHaveCount(0);
    expect(await page.evaluate(() => navigation.currentEntry!.index)).toBe(start);
  });
}

test('Back closes a purchase before the course that it belongs to', async ({ page, signIn }) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/Students?title=آموزش تیونینگ پیشرفته');
  await card(page, 'آموزش تیونینگ پیشرفته').click();
  const buyer = page.getByRole('button', { name: '1 - ' });
  await buyer.click();
  await expect(page.getByRole('heading', { name: 'جزئیات خرید' })).toBeVisible();
  await page.goBack();
  // Back has closed the purchase only: its row is there again and has the focus. The next step
  // back closes the course and leads to the list.
  await expect(buyer).toBeFocused();
  await page.goBack();
  await expect(buyer).toHaveCount(0);
  await expect(card(page, 'آموزش تیونینگ پیشرفته')).toBeVisible();
});

/** Each level is a button and what shows in the place of the one before; the first level is the page itself. */
const levels = {
  "a taken exam's corrections": {
    account: 'admin',
    address: '/AdminPanel/Exam',
    start: 'button:text("آزمون تعیین سطح")',
    steps: [
      ['آزمون تعیین سطح', 'app-set-views app-record-form'],
      ['لیست آزمون', '[id^=exam]'],
      [/کد کاربر: /, 'section[aria-label="مشخصات آزمون"]'],
      ['ویرایش', 'app-taken-exam form'],
    ],
  },
  "a member's payments": {
    account: 'superadmin',
    address: '/SuperAdminPanel/Users?title=buyer@',
    start: 'app-user-card',
    steps: [
      ['سینا رستگار', 'button:text("تاریخچه پرداخت")'],
      ['تاریخچه پرداخت', 'app-ledger'],
    ],
  },
  "a member's new e-mail": {
    account: 'superadmin',
    address: '/SuperAdminPanel/Users?title=buyer@',
    start: 'app-user-card',
    steps: [
      ['سینا رستگار', 'button:text("تغییر ایمیل کاربر")'],
      ['تغییر ایمیل کاربر', 'app-email-change form'],
    ],
  },
  "a member's papers": {
    account: 'superadmin',
    address: '/SuperAdminPanel/Users?title=buyer@',
    start: 'app-user-card',
    steps: [
      ['سینا رستگار', 'app-identity-card app-facts'],
      ['ویرایش', 'app-identity-card form'],
    ],
  },
  "a teacher's profile": {
    account: 'admin',
    address: '/AdminPanel/ActivateTeacher',
    start: 'app-account-card',
    steps: [
      [/فعال$/, '#account-state'],
      ['ویرایش', 'form:has-text("ویرایش مشخصات")'],
    ],
  },
  "a teacher's share": {
    account: 'admin',
    address: '/AdminPanel/CourseState',
    start: 'app-item-card',
    steps: [
      [/کار با دینامومتر/, 'app-portion-card .badge'],
      ['ویرایش', 'app-portion-card form'],
    ],
  },
  'a question that is being corrected': {
    account: 'admin',
    address: '/AdminPanel/Questions/8?questionid=1',
    start: 'app-thread-entry',
    steps: [['ویرایش', '.editing form']],
  },
  'the report of a question': {
    account: 'buyer',
    address: '/Questions/8?questionid=1',
    start: 'app-thread-entry',
    steps: [['گزارش', 'app-text-card form']],
  },
  'the report of a course': {
    account: 'buyer',
    address: '/c/9',
    start: 'app-course-head section',
    steps: [['گزارش', 'form:has-text("دلیل گزارش")']],
  },
  'a reply to a comment': {
    account: 'buyer',
    address: '/c/9',
    start: 'app-comment',
    steps: [['ثبت پاسخ', 'form:has-text("پاسخ شما")']],
  },
} as const;

for (const [what, { account, address, start, steps }] of Object.entries(levels)) {
  test(`Back closes ${what}, and nothing else`, async ({ page, signIn }) => {
    await signIn(account);
    await page.goto('/About');
    await page.goto(address);
    // One entry more than there are steps: shown[0] is the page itself, and shown[n] is what the
    // nth button brings up.
    const shown = [start, ...steps.map(([, shown]) => shown)].map((shown) => page.locator(shown).first());
    for (const [level, [name]] of steps.entries()) {
      await expect(shown[level]).toBeVisible();
      // Playwright ignores exact where the name is a regular expression, so the patterns in the
      // table still match a part of the name.
      await page.getByRole('button', { name, exact: true }).first().click();
    }
    await expect(shown.at(-1)!).toBeVisible();
    await page.goBack();
    await expect(shown.at(-1)!).toBeHidden();
    // Forward has to open the innermost level again, so that the loop below starts from the same
    // state as the first Back did.
    await page.goForward();
    // Closes one level at a time from the innermost outwards. The exam has four steps, so level
    // runs 4, 3, 2, 1, and each time the level before it must still be hidden.
    for (let level = steps.length; level > 0; level--) {
      await expect(shown[level]).toBeVisible();
      await expect(shown[level - 1]).toBeHidden();
      await page.goBack();
    }
    await expect(shown[0]).toBeVisible();
    // One more step has to leave the page. If opening the levels had added a surplus entry to the
    // history, this would not arrive at /About.
    await page.goBack();
    await expect(page).toHaveURL('/About');
  });
}
