/*
 * Walks visitors, members, owners and teachers through the course page in a browser: watching,
 * buying, rating, commenting and reporting, and what shows when a step fails. Tests sign in
 * through the signIn fixture and make operations misbehave with the fault fixture, changeAnswer or
 * a plain page.route. Such a rule has to stand before the navigation or click whose request it is
 * meant for. The helpers at the top take the page and mostly return locators, which look the
 * element up again at each use and so stay good across reloads and changes of address.
 */
import type { Page } from '@playwright/test';
import { changeAnswer } from './change-answer.ts';
import { button, toast } from './find.ts';
import { expect, test } from './fixtures.ts';

/**
 * The title may be any part of the lesson's text. It has to fit one lesson of the page, since a
 * click on a locator with several matches fails.
 */
const lesson = (page: Page, title: string) => page.locator('app-item-video', { hasText: title });
const buy = (page: Page) => page.getByRole('button', { name: 'ثبت نام در این دوره' });
/**
 * More than one fact can contain these words, and an assertion on several matches would fail, so
 * the last one is taken.
 */
const price = (page: Page) => page.locator('app-course-facts app-fact', { hasText: 'قیمت دوره' }).last();
/**
 * Without exact, a button whose name merely contains this word would match too. Unlike its
 * neighbours this helper clicks at once and gives the promise of the click, so it must be awaited.
 */
const confirm = (page: Page) => page.getByRole('button', { name: 'ارسال', exact: true }).click();
/** On any page, also one that was left. */
const isPlaying = (page: Page) =>
  page.evaluate(() => [...document.querySelectorAll('video')].some((film) => !film.paused && film.currentTime > 0));

test('a visitor watches what is free, and comes back from signing in to buy the rest', async ({ page, signIn }) => {
  // The capital letter matters: the next check wants the address to end up in lower case.
  await page.goto('/C/8');
  await expect(page).toHaveURL(/\/c\/8$/);
  await expect(page).toHaveTitle('کالونمورا - آموزش تیونینگ پیشرفته');
  await expect(page.locator('meta[property="og:image"]')).toHaveAttribute('content', /\.png$/);
  await expect(price(page)).toContainText('4,700,000');

  await lesson(page, 'نقشه‌ی راه دوره').getByRole('button').click();
  await page.locator('video').evaluate((film: HTMLVideoElement) => {
    // A film that reaches its end counts as paused, so a short one could be over before isPlaying
    // looks. Looping keeps it running until the page is left.
    film.loop = true;
    return film.play();
  });
  await expect.poll(() => isPlaying(page)).toBe(true);
  await page.getByRole('link', { name: 'پرسش سوال در دوره' }).click();
  await expect(page.getByText('30 پرسش ثبت شده')).toBeVisible();
  // isPlaying searches the whole document, so a film that still ran in a page kept behind the new
  // one would be found here.
  await expect.poll(() => isPlaying(page)).toBe(false);
  await page.goBack();

  const locked = lesson(page, 'کمپرس و نشتی‌سنجی');
  await locked.getByRole('button').click();
  await expect(locked.locator('video, app-video-frame, a')).toHaveCount(0);
  await locked.getByRole('button', { name: 'خرید' }).click();
  await page.getByRole('button', { name: 'ثبت خرید' }).click();
  // The visitor is sent to sign in before anything is bought. Afterwards they are back at the
  // course, not in the cart, and have to press the button again.
  await page.waitForURL('/Account');
  await signIn('new');
  await expect(page).toHaveURL(/\/c\/8$/);
  await buy(page).click();
  await expect(page).toHaveURL(/\/Cart$/);
  await expect(page.locator('app-cart-lines').getByText('آموزش تیونینگ پیشرفته')).toBeVisible();
});

test('a locked lesson is offered only where it is for sale, and whoever cannot enrol is told', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('new');
  await page.goto('/c/49');
  const locked = lesson(page, 'خم بدون چین');
  await locked.getByRole('button').click();
  await locked.getByRole('button', { name: 'خرید' }).click();
  await expect(toast(page, 'دوره فروشی نیست')).toBeVisible();
  // The toast has been seen by now, so the answer to the click is there, and a dialog offering the
  // purchase would have had its chance to open.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await page.goto('/c/8');
  await expect(buy(page)).toBeVisible();
  // The failure is used up by one call. The first click therefore ends in the toast, and the
  // second gets as far as the route below.
  await fault({ operation: 'AddCourseById', status: 503, times: 1 });
  await buy(page).click();
  await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
  // It is in the cart, but the answer gets lost.
  await page.route('**/AddCourseById', async (route) => route.fulfill({ response: await route.fetch(), status: 504 }), {
    times: 1,
  });
  await buy(page).click();
  await button(page, 'متوجه شدم').click();
  // The second click did put the course into the cart, although it looked like a failure. Asking
  // for it again must lead to the cart and not to another error.
  await buy(page).click();
  await expect(page).toHaveURL('/Cart');
});

test('an owner has every lesson, likes the course and rates it once', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/c/9');
  const last = lesson(page, 'جدول لامبدا و VE');
  await last.getByRole('button').click();
  await expect(last.getByRole('link', { name: 'دانلود' })).toBeVisible();
  await expect(page.getByText('دسترسی به لینک های دانلود محدود است')).toBeHidden();
  await expect(buy(page)).toBeHidden();

  await page.getByRole('button', { name: 'میپسندم' }).click();
  await expect(page.getByText('پسندیده شد')).toBeVisible();
  // Pressing the button puts another one in its place. The focus has to move on to that one, or
  // keyboard users would lose their place.
  await expect(page.getByRole('button', { name: 'نمی پسندم' })).toBeFocused();
  // The reload shows that the like was stored and not merely drawn.
  await page.reload();
  await expect(page.getByText('پسندیده شد')).toBeVisible();

  const enter = page.getByRole('button', { name: 'شرکت در نظر سنجی' });
  await enter.click();
  const questions = page.getByRole('dialog').getByRole('group');
  // The index picks the question and the value its stars; 0 leaves the question out. So the third
  // one stays open, and the message below must name just that one.
  for (const [index, stars] of [5, 4, 0, 1].entries()) {
    if (stars) await questions.nth(index).getByLabel(`${stars} از 5`).check();
  }
  await page.getByRole('button', { name: 'ثبت امتیاز' }).click();
  await expect(page.getByText('به سوال سوم امتیازی نداده اید')).toBeVisible();
  await questions.nth(2).getByLabel('3 از 5').check();
  // Listening starts before the click, because a request that had already gone out would be
  // missed. The promise is awaited after the click.
  const sent = page.waitForRequest(/AddUserCourseRating/);
  await page.getByRole('button', { name: 'ثبت امتیاز' }).click();
  // A star counts 20 points: 5, 4, 3 and 1 stars are sent as 100, 80, 60 and 20.
  expect((await sent).postDataJSON()).toMatchObject({ courseId: 9, q1Rate: 100, q2Rate: 80, q3Rate: 60, q4Rate: 20 });
  await expect(page.getByText('نظر شما ثبت شد')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await enter.click();
  await expect(page.getByText('قبلا نظرسنجی شده است')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

// Pairs an address with a text that its page shows to an owner. The address also goes into the
// test's title, which has to differ from one round to the next.
for (const [address, right] of [
  ['/c/9', 'دوره خریداری شده'],
  ['/p/9', 'شرکت در نظر سنجی'],
  ['/Exam/9', 'پرداخت هزینه آزمون'],
  ['/Questions/9', 'عنوان سوال'],
]) {
  test(`an owner is known at ${address}, even when the start didn't learn what they own`, async ({
    page,
    signIn,
    fault,
  }) => {
    // Both faults are set before the sign-in, so that the first reading of what the buyer owns
    // fails. With times at 1 a later reading gets through, and the page has to make one.
    for (const operation of ['GetUserCoursesId', 'GetUserProductsId'])
      await fault({ operation, status: 500, times: 1 });
    await signIn('buyer');
    await page.goto(address);
    await expect(page.getByText(right).first()).toBeVisible();
  });
}

test('as long as nobody knows who owns a course, nobody is told that they do not, and it can be bought', async ({
  page,
  signIn,
  fault,
}) => {
  // No times here, unlike in the test before: who owns the course must stay unknown on all three
  // pages.
  await fault({ operation: 'GetUserCoursesId', status: 500 });
  await signIn('new');
  for (const address of ['/Exam/8', '/Questions/8']) {
    await page.goto(address);
    await expect(page.getByRole('button', { name: 'تلاش دوباره' })).toBeVisible();
    // Checked after the button for another try has shown up. On a page that is still empty, a text
    // that must be hidden would pass without proving anything.
    await expect(page.getByText('شما این دوره را تهیه نکرده اید')).toBeHidden();
  }
  await page.goto('/c/8');
  await expect(lesson(page, 'کمپرس و نشتی‌سنجی')).toBeVisible();
  await expect(page.getByText('دسترسی به لینک های دانلود محدود است')).toBeHidden();
  await buy(page).click();
  await expect(page).toHaveURL(/\/Cart$/);
});

test('members talk about a course, and lose no text to a failure', async ({ page, signIn, fault }) => {
  await page.goto('/c/8');
  await expect(page.getByRole('link', { name: 'برای ثبت نظر وارد شوید' })).toBeVisible();
  await page.getByRole('link', { name: 'برای ثبت نظر وارد شوید' }).click();
  await page.waitForURL('/Account');
  await signIn('new');
  await expect(page).toHaveURL(/\/c\/8$/);
  const text = page.getByLabel('نظر شما:');
  const send = page.getByRole('button', { name: 'ایجاد نظر' });
  // One character more than the 2000 that are allowed.
  await text.fill('ب'.repeat(2001));
  await expect(page.getByText('حداکثر 2000 کاراکتر مجاز است')).toBeVisible();
  await expect(send).toBeDisabled();
  await text.fill('صدای جلسه‌ی سوم کم است.');
  await page.getByLabel('خصوصی برای مدرس نمایش داده شود؟').check();
  await fault({ operation: 'Course/SendComment', answer: 'Error', times: 1 });
  await send.click();
  await confirm(page);
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
  // A refused comment leaves the text in its field, so the next click can send it again as it is.
  // The field is emptied after the success further down.
  await expect(text).toHaveValue('صدای جلسه‌ی سوم کم است.');
  await send.click();
  await confirm(page);
  await expect(page.getByText('نظر شما پس از تایید به نمایش در می آید')).toBeVisible();
  await page.getByRole('button', { name: 'متوجه شدم' }).click();
  await expect(text).toHaveValue('');

  const comment = page.getByRole('article').filter({ hasText: 'با گوشی هم راحت دیده می‌شود' });
  await expect(comment).toContainText('مدرس');
  await comment.getByRole('button', { name: 'ثبت پاسخ' }).click();
  await page.getByLabel('پاسخ شما:').fill('برای من هم همین طور.');
  await page.getByRole('button', { name: 'ایجاد پاسخ' }).click();
  // The request goes out when the dialog is confirmed, not when the reply button is pressed, so it
  // is enough to start listening here.
  const sent = page.waitForRequest(/ReplyCommentById/);
  await confirm(page);
  const reply = (await sent).postDataJSON();
  expect(reply).toMatchObject({ courseId: 8, isPrivate: false, parentId: expect.any(Number) });
  await page.getByRole('button', { name: 'متوجه شدم' }).click();
  await expect(comment).toBeVisible();
});

for (const [address, operation] of [
  ['/c/9', 'Course/ReplyCommentById'],
  ['/p/9', 'Product/ReplyCommentById'],
]) {
  test(`what was being written at ${address} is there when an ended session begins anew`, async ({
    page,
    signIn,
    fault,
  }) => {
    // Two drafts exist at the same time, a comment and a reply to somebody else's. Both have to
    // outlive the sign-in, though the refused request carried just the reply.
    const [text, reply] = [page.getByLabel('نظر شما:'), page.getByLabel('پاسخ شما:')];
    await signIn('new');
    await page.goto(address);
    await text.fill('از آن راضی هستم.');
    await page.getByRole('button', { name: 'ثبت پاسخ' }).first().click();
    await reply.fill('من هم همین طور.');
    await fault({ operation, status: 401, times: 1 });
    await page.getByRole('button', { name: 'ایجاد پاسخ' }).click();
    await confirm(page);
    await page.waitForURL('/Account');
    await signIn('new');
    await expect(page).toHaveURL(address);
    await expect(reply).toHaveValue('من هم همین طور.');
    // Giving up the reply brings the form for a comment back, with the draft that was begun there
    // first.
    await page.getByRole('button', { name: 'لغو' }).click();
    await expect(text).toHaveValue('از آن راضی هستم.');
  });
}

test('nobody else finds what was being written when a session ended', async ({ page, signIn, fault }) => {
  const text = page.getByLabel('نظر شما:');
  await signIn('new');
  await page.goto('/c/9');
  await text.fill('از آن راضی هستم.');
  await fault({ operation: 'Course/SendComment', status: 401, times: 1 });
  await page.getByRole('button', { name: 'ایجاد نظر' }).click();
  await confirm(page);
  await page.waitForURL('/Account');
  // Going back without signing in shows the page to a visitor, who gets the invitation instead of
  // the form and its draft.
  await page.goBack();
  const invitation = page.getByRole('link', { name: 'برای ثبت نظر وارد شوید' });
  await expect(invitation).toBeVisible();
  await expect(text).toBeHidden();
  await invitation.click();
  await page.waitForURL('/Account');
  // Another account than the one that wrote the text. The test above returns with the same account
  // and finds its drafts; here the field must be empty.
  await signIn('buyer');
  await expect(page).toHaveURL('/c/9');
  await expect(text).toHaveValue('');
});

test('a course that fails, is missing or has moved leaves nothing of another one behind', async ({ page, fault }) => {
  await page.goto('/c/abc');
  // An address without a number leads to the list of courses, while a number that no course has
  // gives the 404 page below.
  await expect(page).toHaveURL(/\/Course$/);
  await page.goto('/c/99999');
  await expect(page.getByRole('heading', { name: 'خطای 404' })).toBeVisible();

  await page.goto('/c/8');
  // Set after course 8 has loaded, so that it strikes the course opened from there. Title, price
  // button and error must then belong to the new course alone.
  await fault({ operation: 'GetCourseDetailById', status: 503, times: 1 });
  await page.getByRole('link', { name: 'خواندن نمودار داینو' }).first().click();
  await expect(page.getByRole('alert').filter({ hasText: 'خطایی رخ داده است' })).toBeVisible();
  await expect(buy(page)).toBeHidden();
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(page).toHaveTitle('کالونمورا - خواندن نمودار داینو');
  await page.goBack();
  await expect(page).toHaveTitle('کالونمورا - آموزش تیونینگ پیشرفته');

  await fault({ operation: 'GetCourseDetailById', answer: 'NotFound', times: 1 });
  await page.getByRole('link', { name: 'خواندن نمودار داینو' }).first().click();
  await expect(page).toHaveTitle(/خطای 404/);
});

test('nothing waits for a picture or for the voices', async ({ page, fault }) => {
  // A handler that neither answers nor passes the request on leaves it pending for good. The load
  // event can't come then, which is why the navigation below waits for the commit only.
  await page.route(/\.(webp|png|jpg)$/, () => undefined);
  // 86,400,000 milliseconds are 24 hours, far longer than a test runs.
  await fault({ operation: 'GetCourseUserVoice', delay: 86_400_000 });
  await page.goto('/c/12.7', { waitUntil: 'commit' });
  await expect(page).toHaveTitle(/سنسور های موتور/);
  await expect(page.locator('app-item-video').first()).toBeAttached();
  await expect(page.getByRole('link', { name: 'برای ثبت نظر وارد شوید' })).toBeAttached();
});

test('a picture that can’t be loaded leaves its ground, and markup its words', async ({ page }) => {
  await page.route(/\.(webp|png|jpg)$/, (route) => route.fulfill({ status: 404 }));
  // The short description holds a tag and two encoded quotation marks. The page must show plain
  // words, with the tag gone and the marks decoded.
  await changeAnswer(page, 'GetCourseDetailById', {
    shortDescription: '<b>دوره</b> &#34;توربو&#34;',
    description: '<p>نقشه <img src="/map.png" alt="نقشه"></p>',
  });
  await page.goto('/c/8');
  const head = page.locator('app-course-head');
  await expect(head.locator('p').first()).toHaveText(/آموزش تیونینگ پیشرفته دوره "توربو"\s*$/);
  for (const name of ['دوره "توربو"', 'نقشه']) {
    // The browser's broken mark stands for a picture that cannot be drawn.
    const isDrawn = (picture: HTMLImageElement) => {
      // decode() rejects for a picture that can't be drawn, and the two handlers turn that into
      // true or false. The function runs inside the browser, so it can't use variables of the
      // test.
      return picture.decode().then(
        () => true,
        () => false,
      );
    };
    await expect.poll(() => head.getByRole('img', { name }).evaluate(isDrawn)).toBe(true);
  }
});

test('related courses follow right below few comments, on any screen', async ({ page }) => {
  await page.setViewportSize({ width: 2560, height: 1440 });
  await page.goto('/c/25');
  await expect(page.locator('app-comments')).toContainText('هنوز نظری ثبت نشده است');
  const box = async (selector: string) => (await page.locator(selector).boundingBox())!;
  // The distance from the lower edge of the comments' last child to the top of the related
  // courses. With comments at 900 that are 200 high and related courses at 1140, it is 1140 - 900
  // - 200 = 40, which is below 60. Measuring the last child and not app-comments itself makes
  // empty room inside that element count as well.
  const gap = async () => {
    const comments = await box('app-comments > :last-child');
    return (await box('app-course-related')).y - comments.y - comments.height;
  };
  await expect.poll(gap).toBeLessThan(60);
});

test('a refusal is an answer: no lessons, no course, no courses of a teacher', async ({ page, fault }) => {
  await fault({ operation: 'GetCourseDetailVideosById2', answer: 'Error' });
  await page.goto('/c/8');
  await page.locator('app-course-facts').getByRole('button', { name: 'نمایش بیشتر' }).click();
  // The pattern runs from the colon to the end, so 10 or 21 wouldn't pass for 1.
  await expect(page.locator('app-fact', { hasText: 'تعداد ویدئو' })).toHaveText(/:\s*1\s*$/);
  // Trying again is offered after a failure. A refusal would come out the same a second time, so
  // the button must be missing.
  await expect(page.locator('app-course-body')).not.toContainText('تلاش دوباره');

  await fault({ operation: 'GetCourseDetailById', answer: 'AccessDenied' });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'خطای 404' })).toBeVisible();

  await fault({ operation: 'GetTeacherCoursesById', answer: 'Error' });
  await page.goto('/Teachers');
  await page.getByText(/^1- /).click();
  await expect(page.getByText('هنوز دوره ای ثبت نشده')).toBeVisible();
});

test('teachers see what they have not published yet, also while they wait for activation', async ({ page, signIn }) => {
  await signIn('teacher');
  await page.goto('/c/21');
  await expect(page.locator('app-item-video')).toHaveCount(8);
  // Signing in again within the test has to replace the first account; the count below is the one
  // for the teacher who still waits.
  await signIn('teacher.waiting');
  await page.goto('/c/21');
  await expect(page.locator('app-item-video')).toHaveCount(7);
});

test('a member reports the course, and goes on where the page was', async ({ page, signIn }) => {
  await signIn('new');
  await page.goto('/c/8');
  await page.locator('app-course-head').getByRole('button', { name: 'گزارش' }).click();
  const reason = page.getByLabel('دلیل گزارش:');
  await expect(reason).toBeFocused();
  // The form takes the place of the course's head until the report is sent. Then the head is back,
  // and the focus returns to the button that opened the form.
  await expect(page.locator('app-course-head')).toBeHidden();
  await reason.fill('تصویر اشتباه است.');
  const sent = page.waitForRequest(/ReportCourse/);
  await page.getByRole('button', { name: 'ثبت گزارش' }).click();
  await confirm(page);
  expect((await sent).postDataJSON()).toMatchObject({ reportId: 8, description: 'تصویر اشتباه است.' });
  await expect(page.getByText('گزارش ثبت شد')).toBeVisible();
  await expect(page.locator('app-course-head').getByRole('button', { name: 'گزارش' })).toBeFocused();
});
