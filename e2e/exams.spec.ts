/*
 * Plays the exam feature through in a browser: buying a permit, taking an exam, reading
 * certificates, handing in identity papers and keeping the question bank and exam records. The
 * tests steer the page by its Persian labels, while the callers that member returns act on the
 * back end beside it, either to prepare data, to play a second person or device, or to check what
 * was stored. Faults, lost answers, altered answers and routes have to be set up before the step
 * that triggers the request. opened and answer work as a pair: the first catches the exam as
 * served, and the second uses its key to choose right or wrong options on purpose.
 */
import type { Page } from '@playwright/test';
import type { CoursePage } from '../src/app/services/records/course.ts';
import type { UserIdentityDetail } from '../src/app/services/records/identity.ts';
import type { ExamDetail, ExamPage, ExamQuestionPage } from '../src/app/services/records/exam.ts';
import { changeAnswer, loseAnswer } from './change-answer.ts';
import { button, confirm, link, press, send, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { menu } from './people.ts';

/**
 * The label is matched as a substring, so its closing colon matters: 'هزینه شرکت در آزمون:' does
 * not also catch the longer label that goes on with 'برای شما:'.
 */
const fact = (page: Page, label: string) => page.locator('app-fact', { hasText: label }).locator('b');

/** The exam as it is served when the act has opened it. */
async function opened(page: Page, act: () => Promise<unknown>): Promise<ExamDetail> {
  // The browser does not always keep what the page has read, so the exam is read on its way there.
  const served = new Promise<ExamDetail>((resolve) =>
    page.route('**/GetExamByIdForBegin', async (route) => {
      // The request really goes to the back end, and the page receives the same response that was
      // read here. A promise settles once, so a later request still passes through to the page but
      // does not change the exam returned.
      const response = await route.fetch();
      resolve((await response.json()).data);
      await route.fulfill({ response });
    }),
  );
  // The executor above has run by now, so the route was requested before act can cause the
  // reading. In the other order the exam could be served unseen, and served would stay pending
  // until the test times out.
  await act();
  return served;
}

/** Answers the questions with these numbers, rightly unless told otherwise. */
async function answer(
  page: Page,
  exam: ExamDetail,
  [first, last]: number[],
  isRight: (number: number) => boolean = () => true,
) {
  // Question numbers start at 1 and both ends are included, so [7, 16] answers ten questions,
  // taken from places 6 to 15 of the array.
  for (let number = first; number <= last; number++) {
    const { question, tests } = exam.questions[number - 1];
    // Focus on the heading shows that the page has moved on to this question. Without the wait,
    // the choice could land on the radios of the question before. It also proves that no question
    // was skipped or asked twice.
    await expect(page.getByRole('heading', { name: `${number}- ${question.title}`, exact: true })).toBeFocused();
    // Takes the first option whose truth is the one wanted: if option 1 is the right one, a wrong
    // answer picks place 1, the second radio. This relies on the radios standing in the order of
    // tests. A question without such an option would give -1, which nth reads as the last radio.
    const place = tests.findIndex(({ isTrue }) => isTrue === isRight(number));
    await page.getByRole('radio').nth(place).press('Space');
    // The key press below does not wait for anything by itself, so the button has to show first
    // that the choice was taken in.
    await expect(button(page, 'ثبت و سوال بعدی')).toBeEnabled();
    // Nothing waits for the outcome after the last question, so the caller has to check what
    // follows, be it the next question, a toast or an error page.
    await page.keyboard.press('Enter');
  }
}

test('a member pays a held permit, loses no answer to a bad connection, and gets a certificate that anybody can check', async ({
  page,
  signIn,
  fault,
  member,
}) => {
  // Triples the time limit, as sixteen questions with several failures and reloads take long.
  test.slow();
  await signIn('buyer');
  await page.goto('/UserPanel/10');
  await link(page, 'رفتن به صفحه ی آزمون').click();
  await page.getByRole('radio', { name: 'کیف پول' }).check();
  await button(page, 'پرداخت هزینه آزمون').click();
  await expect(page.getByRole('alertdialog')).toContainText('زمان آزمون همین حالا شروع می شود');
  const again = button(page, 'رفرش صفحه و تلاش مجدد');
  // loseAnswer is called inside act, after opened has set its route. Playwright tries the newest
  // matching route first, so a route set there comes before the one in opened, and the exam is
  // caught when the retry gets through.
  const exam = await opened(page, async () => {
    await loseAnswer(page, 'GetExamByIdForBegin');
    await confirm(page);
    await again.click();
  });
  await expect(button(page, 'ثبت و سوال بعدی')).toBeDisabled();
  await answer(page, exam, [1, 2]);
  await expect(page.getByText('سوال 3 از 16')).toBeVisible();

  // Taken without a word of it, refused, taken without a word before a reload, and failed at: each counts once.
  await loseAnswer(page, 'SetExamTestAnswer');
  await answer(page, exam, [3, 3]);
  await again.click();
  await fault({ operation: 'SetExamTestAnswer', answer: 'Error', times: 1 });
  await answer(page, exam, [4, 4]);
  await expect(toast(page, 'خطا - پاسخ درج نشد')).toBeVisible();
  await again.click();
  await expect(page.getByText('سوال 5 از 16')).toBeVisible();
  await loseAnswer(page, 'SetExamTestAnswer');
  await answer(page, exam, [5, 5]);
  await expect(again).toBeVisible();
  // The answer to question 5 reached no page, so after the reload only the back end can tell where
  // the exam stands. The next call to answer expects question 6 to have the focus.
  await page.reload();

  await fault({ operation: 'SetExamTestAnswer', status: 500, times: 1 });
  await answer(page, exam, [6, 6]);
  await expect(page).toHaveURL('/Page500');
  await page.goBack();
  await again.click();
  await loseAnswer(page, 'SetExamEnd');
  // Questions 7 to 10 are answered rightly and 11 to 16 wrongly. With the six right ones before,
  // that makes 10 right and 6 wrong out of 16, the counts checked below.
  await answer(page, exam, [7, 16], (number) => number <= 10);
  await expect(page.getByText('پایان آزمون هنوز ثبت نشده است')).toBeVisible();
  await button(page, 'تلاش دوباره').click();
  await expect(page.getByText('شما با موفقیت در این آزمون قبول شدید')).toBeVisible();
  await page.reload();
  await expect(page.getByText('شما با موفقیت در این آزمون قبول شدید')).toBeVisible();
  await expect(fact(page, 'تعداد پاسخ غلط:')).toHaveText('6');
  // One payment of 50,000 from the 5,000,000 that the buyer starts with. The retries of the lost
  // opening must not have charged a second time.
  expect((await (await member('buyer'))('User/GetUserWallet')).data).toMatchObject({ cash: 4_950_000 });

  await link(page, 'مدارک آزمون').click();
  // Waiting for the popup starts together with the click, as a window that opens before anybody
  // listens would be missed.
  const [window] = await Promise.all([page.waitForEvent('popup'), button(page, 'دریافت مدرک آزمون').first().click()]);
  // An image has a natural width of 0 until it is loaded and decoded, so this fails for a broken
  // picture even where the img element is there.
  await expect(window.locator('img')).toHaveJSProperty('naturalWidth', 2339);

  // What the browser kept for the member in local storage is dropped, and the goto that follows
  // loads the page afresh without it.
  await page.evaluate(() => localStorage.clear());
  await page.goto(`/Degree/${exam.examId}`);
  await expect(page.getByRole('heading', { name: 'آقا/خانم سینا رستگار' })).toBeVisible();
  await expect(fact(page, 'تعداد پاسخ صحیح:')).toHaveText('10');
  await expect(page.getByText('شما در این آزمون قبول شدید')).toBeVisible();
});

test('an answer that is handed in again before the page has come to rest costs no question', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('new');
  await page.goto('/Exam/0');
  await button(page, 'ایجاد و شروع آزمون').click();
  const exam = await opened(page, () => confirm(page));
  await fault({ operation: 'SetExamTestAnswer', status: 500, times: 1 });
  await answer(page, exam, [1, 1]);
  await expect(page).toHaveURL('/Page500');
  // The click is fired from inside the page at the moment when the returning view begins to enter,
  // earlier than a click from Playwright would come. Capturing on the document hears the event
  // before listeners on the view itself, and once keeps later views from clicking again. The
  // listener lives in the current document, so it works only because going back does not load a
  // new one.
  await page.evaluate(() => {
    const press = () => document.querySelector<HTMLElement>('app-online-exam [role=alert] + button')!.click();
    document.addEventListener('ionViewWillEnter', press, { capture: true, once: true });
  });
  await page.goBack();
  // Question 2 must be next. Had the answer to question 1 been counted twice, question 3 would
  // have the focus and this would fail.
  await answer(page, exam, [2, 2]);
  await expect(page.getByText('سوال 3 از 20')).toBeVisible();
});

test('the price follows the level, a short wallet is told, and the gateway issues the permit', async ({
  page,
  signIn,
  member,
}) => {
  const newcomer = await member('new');
  // The numbers are the levels of two exams that are made, begun and ended without the page. With
  // two taken on level 1, that level has its price while level 2 still costs 0, which the checks
  // on /Exam/47 depend on.
  for (const level of [1, 1]) {
    const { data: examId } = await newcomer<number>('Course/MakeFreeExam', { courseId: 47, level });
    await newcomer('Course/GetExamByIdForBegin', examId);
    await newcomer('Course/SetExamEnd', { examId });
  }
  await page.goto('/exam/abc');
  await page.getByRole('link', { name: 'آموزش تیونینگ پیشرفته' }).click();
  await expect(page.getByText('این بخش فقط برای اعضای سایت باز میباشد')).toBeVisible();
  await signIn('new');
  // Somebody else's.
  await page.goto('/Exam/OnlineExam/1');
  await expect(toast(page, 'امکان آزمون وجود ندارد')).toBeVisible();
  await expect(page).toHaveURL('/Exam');
  const isNotReady = page.getByText('این آزمون هنوز آماده نشده است');
  // The second number is used directly as the expected count of the 'not ready' text: 0 for course
  // 8, 1 for course 12. The visible text that is checked first makes sure that the page has
  // loaded, since a count of 0 would also hold on an empty page.
  for (const [course, lacksExam] of [
    [8, 0],
    [12, 1],
  ]) {
    await page.goto(`/Exam/${course}`);
    await expect(page.getByText('شما این دوره را تهیه نکرده اید')).toBeVisible();
    await expect(isNotReady).toHaveCount(lacksExam);
  }

  await page.goto('/Exam/47');
  await expect(fact(page, 'تعداد شرکت در آزمون شما:')).toHaveText('2');
  await page.getByLabel('سطح آزمون').selectOption({ label: 'سطح 2' });
  await expect(fact(page, 'هزینه شرکت در آزمون برای شما:')).toHaveText('0 تومان');
  // With a price of 0 there is no way of payment to choose, so the radios must be gone. They come
  // back with level 1.
  await expect(page.getByRole('radio')).toHaveCount(0);
  await page.getByLabel('سطح آزمون').selectOption({ label: 'سطح 1' });
  await page.getByRole('radio', { name: 'کیف پول' }).check();
  await button(page, 'دریافت مجوز آزمون').click();
  await page.getByRole('button', { name: 'بله' }).click();
  await expect(page.getByText('موجودی کیف پول کافی نیست')).toBeVisible();
  await confirm(page, 'لغو');

  await page.getByRole('radio', { name: 'پرداخت آنلاین' }).check();
  await button(page, 'دریافت مجوز آزمون').click();
  // Here only a permit is bought and the exam does not begin, unlike the wallet payment of a held
  // permit, whose dialog warns that the time starts at once.
  await expect(page.getByRole('alertdialog')).not.toContainText('شروع');
  await confirm(page);
  // Whoever leaves the bank without a word can take another exam, or the same.
  await expect(button(page, 'پرداخت')).toBeVisible();
  await page.goBack();
  await page.getByLabel('سطح آزمون').selectOption({ label: 'سطح 2' });
  await expect(fact(page, 'هزینه شرکت در آزمون برای شما:')).toHaveText('0 تومان');
  await page.getByLabel('سطح آزمون').selectOption({ label: 'سطح 1' });
  await press(page, 'دریافت مجوز آزمون');
  await button(page, 'پرداخت').click();
  await expect(page.getByText('مجوز آزمون شما صادر شد')).toBeVisible();
  await link(page, 'صفحه ی آزمون').click();
  await page.getByRole('link', { name: 'روغن موتور را درست انتخاب کنیم' }).click();
  await expect(button(page, 'شروع آزمون')).toBeVisible();
});

// Each row holds the way of payment, the operation behind it and the button to expect once the
// connection is back. The wallet has paid by then, so the exam can be started. Online nothing is
// paid yet, so the permit is offered again.
for (const [way, operation, onward] of [
  ['کیف پول', 'MakeExamByWallet', 'شروع آزمون'],
  ['پرداخت آنلاین', 'MakeExam', 'دریافت مجوز آزمون'],
])
  test(`a permit whose answer got lost leads on as soon as there is a connection: ${operation}`, async ({
    page,
    signIn,
    member,
  }) => {
    const buyer = await member('buyer');
    // Two finished exams on level 1 come first, so that the permit costs something and the page
    // offers the ways of payment that are chosen below.
    for (const level of [1, 1]) {
      const { data: examId } = await buyer<number>('Course/MakeFreeExam', { courseId: 47, level });
      await buyer('Course/GetExamByIdForBegin', examId);
      await buyer('Course/SetExamEnd', { examId });
    }
    await signIn('buyer');
    await page.goto('/Exam/47');
    await page.getByRole('radio', { name: way }).check();
    const connection = /robots\.txt|GetCourseExamById/;
    // The fetch lets the back end carry out the operation, and the abort then keeps its answer
    // from the page. In between, the readings are cut off as well. They have to be cut before the
    // abort, or the page could find out at once what became of the permit.
    await page.route(`**/${operation}`, async (route) => {
      await route.fetch();
      await page.route(connection, (reading) => reading.abort());
      await route.abort();
    });
    await button(page, 'دریافت مجوز آزمون').click();
    await confirm(page);
    await expect(page.getByText('نتیجه پرداخت هنوز مشخص نیست')).toBeVisible();
    // While the outcome is unknown no second purchase may be offered. The count of 0 means
    // something only after the message above is visible, as it would also hold before the page has
    // reacted.
    await expect(button(page, 'دریافت مجوز آزمون')).toHaveCount(0);
    await expect(toast(page, 'خطایی رخ داده است')).toHaveCount(0);
    // Only the cut connection is restored, by the same pattern that set it. Nothing is clicked
    // afterwards, so the page has to notice by itself and move on.
    await page.unroute(connection);
    await expect(button(page, onward)).toBeVisible();
  });

test('an exam whose terms have changed is not paid by the wallet, and a refusal shows them', async ({
  page,
  signIn,
  member,
}) => {
  const buyer = await member('buyer');
  await signIn('buyer');
  await page.goto('/Exam/9');
  await page.getByRole('radio', { name: 'کیف پول' }).check();
  // On another device.
  const { data: held } = await buyer<ExamDetail>('Course/GetCourseExamById', 9);
  // This comes after the page has shown its offer, so the page still believes that the exam is
  // unpaid when its own button is pressed.
  await buyer('Course/PayExamByWallet', { examId: held.examId });
  await button(page, 'پرداخت هزینه آزمون').click();
  await confirm(page);
  await expect(button(page, 'شروع آزمون')).toBeVisible();
  // 5,000,000 less 50,000 once. A second charge from the page would leave 4,900,000.
  expect((await buyer('User/GetUserWallet')).data).toMatchObject({ cash: 4_950_000 });
});

test('the wallet pays an exam for the price on the screen, and for the level of its permit', async ({
  page,
  signIn,
  member,
}) => {
  await signIn('buyer');
  await page.goto('/Exam/9');
  await page.getByRole('radio', { name: 'کیف پول' }).check();
  // The page has already loaded, so the screen still shows the old terms and the next reading
  // brings 900,000 and level 2. Set before the goto, the new price would be on the screen from the
  // start and there would be no change to notice.
  await changeAnswer(page, 'GetCourseExamById', { examPrice: 900_000, level: 2 });
  await button(page, 'پرداخت هزینه آزمون').click();
  await confirm(page);
  await expect(toast(page, 'شرایط آزمون تغییر کرده است')).toBeVisible();
  await expect(fact(page, 'هزینه شرکت در آزمون:')).toHaveText('900,000 تومان');
  // The payment was called off when the terms differed, so the wallet is still full.
  expect((await (await member('buyer'))('User/GetUserWallet')).data).toMatchObject({ cash: 5_000_000 });

  await button(page, 'پرداخت هزینه آزمون').click();
  await expect(page.getByRole('alertdialog')).toContainText('آزمون همین حالا شروع می شود');
  // Listening starts before the confirmation, as the request could otherwise have left before
  // anybody waits for it. The level in it has to be the one last read, 2.
  const sent = page.waitForRequest('**/PayExamByWallet');
  await confirm(page);
  expect((await sent).postDataJSON()).toMatchObject({ level: 2 });
});

test('an exam that the back end refuses to tell about offers no permit, whatever the refusal brings', async ({
  page,
  signIn,
}) => {
  // An examId of 0 is also what accompanies the offer of a new permit further below. Here it comes
  // with the status 'Error', so the page has to go by the status and not by the number.
  await changeAnswer(page, 'GetCourseExamById', { examId: 0, examPrice: 0 }, 'Error');
  await signIn('buyer');
  await page.goto('/Exam/9');
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  await expect(button(page, 'دریافت مجوز آزمون')).toBeHidden();
  // The same examId with 'NotFound' means that the member holds no exam, and now the permit is
  // offered.
  await changeAnswer(page, 'GetCourseExamById', { examId: 0 }, 'NotFound');
  await button(page, 'تلاش دوباره').click();
  await expect(button(page, 'دریافت مجوز آزمون')).toBeVisible();
});

test('the placement exam tells each area, also after a look at a course and a reload', async ({ page, signIn }) => {
  test.slow();
  await signIn('new');
  await page.goto('/Exam');
  await link(page, 'آزمون تعیین سطح').click();
  await button(page, 'ایجاد و شروع آزمون').click();
  const exam = await opened(page, () => confirm(page));
  // Questions 1 to 3 are answered wrongly and the other 17 rightly.
  await answer(page, exam, [1, 20], (number) => number > 3);
  await expect(toast(page, 'آزمون شما اتمام یافت')).toBeVisible();

  await link(page, 'طرز کار موتور:').click();
  await expect(page).toHaveURL('/c/13');
  for (const comeBack of [() => page.goBack(), () => page.reload()]) {
    await comeBack();
    // An array asks for exactly these five items in this order. The three wrong answers all fall
    // in the first area: one right out of four is 25%, and the other four areas have 100%.
    await expect(page.getByRole('listitem').filter({ hasText: '%' })).toHaveText([/25%/, ...Array(4).fill(/100%/)]);
  }

  // Whoever checks it over a broken connection is not told that there is no such exam.
  await page.route(/GetExamResultById/, (route) => route.abort(), { times: 1 });
  await page.goto(`/Degree/${exam.examId}`);
  await button(page, 'تلاش دوباره').click();
  await expect(fact(page, 'تعداد پاسخ غلط:')).toHaveText('3');
});

test('letters of twice the size leave room to answer beside the clock', async ({ page, signIn }) => {
  await signIn('new');
  await page.goto('/Exam/0');
  await button(page, 'ایجاد و شروع آزمون').click();
  await confirm(page);
  // The style is added after the exam has opened, and it doubles whatever is sized by the root
  // font.
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  // Playwright checks and clicks only what can really be hit at that spot, so a clock lying over
  // the radio or the button would make these steps time out.
  await page.getByRole('radio').nth(1).check();
  await button(page, 'ثبت و سوال بعدی').click();
  await expect(page.getByText('سوال 2 از 20')).toBeVisible();
});

test('papers can be corrected on the page where they were first filled in', async ({ page, signIn, member }) => {
  await signIn('new');
  await page.goto('/UserPanel/9');
  const address = page.getByLabel('آدرس');
  await page.getByLabel('تاریخ تولد میلادی').fill('1990-01-01');
  // all() does not wait and takes the boxes that are there at that moment. The fill of the birth
  // date before it has already waited for the form. The address is filled after the loop, so that
  // its street stands whatever the loop wrote.
  for (const box of await page.locator('form input:not([type="date"])').all()) await box.fill('1234567890');
  await address.fill('تهران، خیابان یک');
  // The first round sends the papers as filled in above, and the second corrects the street on the
  // same page. The name of the button changes between them, as the first save turns filling in
  // into editing.
  for (const [action, street] of [
    ['ثبت اطلاعات', 'تهران، خیابان یک'],
    ['ویرایش اطلاعات', 'تهران، خیابان دو'],
  ]) {
    await address.fill(street);
    await send(page, action, 'AddOrUpdateUserDetail');
    // After a save nothing differs from what is stored, so there is nothing to send.
    await expect(button(page, 'ویرایش اطلاعات')).toBeDisabled();
    const { data } = await (await member('new'))<UserIdentityDetail>('User/GetUserDetail');
    expect(data.address).toBe(street);
  }
});

test('a certificate waits for a verified identity, and a failed one never sounds like success', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('buyer');
  await page.goto('/UserPanel/9');
  await expect(page.getByText('اطلاعات هویت شما تایید شده است')).toBeVisible();
  await expect(button(page, 'ویرایش اطلاعات')).toBeDisabled();
  // The digits are Persian and begin with a zero. The last check of the test expects '0123', so
  // they must be turned into Latin digits without being treated as a number, which would lose the
  // zero.
  await page.getByLabel('کدپستی').fill('۰۱۲۳');
  await button(page, 'ویرایش اطلاعات').click();
  await confirm(page);
  await expect(page.getByText('اطلاعات هویت شما در انتظار تایید است')).toBeVisible();

  await page.goto('/UserPanel/11');
  await fault({ operation: 'Course/CreateExamDegreeAsJpeg', status: 503, times: 1 });
  await button(page, 'دریافت مدرک آزمون').click();
  // A single text is compared with a single element, so a second toast beside this one, such as
  // one of success, would fail the check.
  await expect(page.locator('.toasts p')).toHaveText('خطایی رخ داده است');
  await button(page, 'دریافت مدرک آزمون').click();
  await expect(toast(page, 'اطلاعات هویت شما تایید نشده')).toBeVisible();
  await link(page, 'اطلاعات هویت').click();
  await expect(page.getByLabel('کدپستی')).toHaveValue('0123');
});

/** The workspace of a course that has questions and taken exams. */
async function openBank(page: Page, panel: string) {
  await page.goto(`/${panel}/Exam`);
  await button(page, 'جستجو').click();
  await page.getByPlaceholder('دنبال کدوم دوره میگردی؟').fill('تیونینگ پیشرفته');
  // The reply is recognised by the search words in its request. Any listing of courses would
  // otherwise do, and the list could still change under the click that follows. The wait is set up
  // before Enter so that a quick reply is not missed.
  const searched = page.waitForResponse((answer) => !!answer.request().postData()?.includes('تیونینگ پیشرفته'));
  await page.keyboard.press('Enter');
  await searched;
  await button(page, 'آموزش تیونینگ پیشرفته').click();
}

test("a teacher's question waits until an admin switches it on", async ({ page, signIn, fault }) => {
  // The name is tied to its beginning, so the button 'حذف بوست چیست' does not match. The part
  // after these words is left open because the title is rewritten later on.
  const row = page.getByRole('button', { name: /^بوست چیست/ });

  await signIn('teacher');
  await openBank(page, 'TeacherPanel');
  await page.getByLabel('عنوان سوال').fill('بوست چیست؟');
  for (const place of ['اول', 'دوم', 'سوم', 'چهارم']) await page.getByLabel(`عنوان گزینه ${place}`).fill(place);
  await expect(page.getByText('کامل کنید: گزینه صحیح')).toBeVisible();
  await page.getByLabel('گزینه صحیح').fill('۳');
  await fault({ operation: 'Course/AddOrUpdateExamQuestion', answer: 'Error', times: 1 });
  // The first round meets the fault and the second goes through. Nothing is typed in between, so
  // the form must keep its content when saving fails, and is emptied only by success.
  for (const outcome of ['انجام نشد', 'با موفقیت انجام شد']) {
    await button(page.getByRole('form'), 'درج سوال').click();
    await confirm(page);
    await expect(toast(page, outcome)).toBeVisible();
  }
  await expect(page.getByLabel('عنوان سوال')).toHaveValue('');
  await button(page, 'ویرایش سوال').click();
  await row.click();
  await expect(page.getByLabel('گزینه صحیح')).toHaveValue('3');
  await expect(page.getByRole('button', { name: 'فعال کردن' })).toHaveCount(0);
  await page.getByLabel('عنوان سوال').fill('بوست چیست و چه می کند؟');
  await button(page.getByRole('form'), 'ویرایش سوال').click();
  await confirm(page);
  await expect(row).toHaveText(/چه می کند؟\s*غیر فعال/);

  await signIn('admin');
  await openBank(page, 'AdminPanel');
  await button(page, 'ویرایش سوال').click();
  // No room is left for 'غیر' between the sign and 'فعال', so an inactive question cannot pass. In
  // the second round the star appears for the switched-off option while the question itself stays
  // active.
  for (const [where, act, state] of [
    ['وضعیت سوال', 'فعال کردن سوال و جواب ها', /؟\s*فعال/],
    ['گزینه 2', 'غیر فعال کردن', /\*\s*فعال/],
  ] as const) {
    await row.click();
    await button(page.getByRole('group', { name: where }), act).click();
    await confirm(page);
    await expect(row).toHaveText(state);
  }
  await page.getByRole('button', { name: 'حذف بوست چیست' }).click();
  await confirm(page, 'حذف');
  await expect(row).toHaveCount(0);

  await button(page, 'لیست آزمون').click();
  const search = page.getByPlaceholder('جستجو بر اساس کد آزمون');
  const exams = page.getByRole('button', { name: /کد آزمون: / });
  // The code is typed but not sent. The failed page leaves the first 20 exams in place, and once
  // page 2 arrives the box must be empty, as the list was not searched for 44.
  await search.fill('44');
  await fault({ operation: 'GetAdminExamsByFilter', answer: 'Error', times: 1 });
  await button(page, 'صفحه 2').first().click();
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(exams).toHaveCount(20);
  await button(page, 'صفحه 2').first().click();
  await expect(button(page, 'صفحه 2').first()).toBeDisabled();
  await expect(search).toHaveValue('');
  await search.fill('44');
  await search.press('Enter');
  await expect(exams).toHaveText([/کد آزمون: 44/]);

  await button(page, 'ویرایش سوال').click();
  await expect(page.getByRole('region', { name: 'لیست سوالات' })).toBeVisible();
  await button(page, 'لیست آزمون').click();
  await expect(exams).toHaveCount(20);
  await expect(search).toHaveValue('');

  // Without a first page there is nothing to show.
  await fault({ operation: 'GetAdminExamQuestionByFilter', answer: 'Error' });
  await button(page, 'ویرایش سوال').click();
  await expect(page.getByRole('heading', { name: 'درج سوال' })).toBeVisible();
});

test('an admin publishes a question only as it is on the screen', async ({ page, signIn, member }) => {
  const teacher = await member('teacher');
  const { data: list } = await teacher<CoursePage>('Course/GetTeacherCoursesByFilter', { title: 'تیونینگ پیشرفته' });
  const filter = { courseId: list.courses[0].id, pageId: 1, takeEntity: 20, title: null, sortId: 0 };
  // Reads from the back end anew at each call, so it shows what is stored and not what the admin's
  // page holds. The first question of the list has to remain the one under test.
  const stored = async () =>
    (await teacher<ExamQuestionPage>('Course/GetExamQuestionByFilter', filter)).data.questions[0];
  /** Its teacher rewrites the question, and its key with it. */
  async function rewrite(title: string, truth: number) {
    const { question, tests } = await stored();
    // truth counts from 1: a 2 gives false, true, false, false. Ids and the other fields are kept,
    // so the question is rewritten and not added anew.
    const options = tests.map((option, place) => ({ ...option, isTrue: place + 1 === truth }));
    await teacher('Course/AddOrUpdateExamQuestion', { question: { ...question, title }, tests: options });
  }
  const form = page.getByRole('form');
  const row = page.getByRole('region', { name: 'لیست سوالات' }).getByRole('listitem').locator('.row').first();

  await rewrite('بوست چیست؟', 1);
  await signIn('admin');
  await openBank(page, 'AdminPanel');
  await button(page, 'ویرایش سوال').click();
  await row.click();
  await form.getByLabel('توضیحات سوال').fill('با دقت بخوانید');

  // The admin's form is now out of date. Pressing the button must not publish a text that the
  // admin has not seen: the form takes over the new title and key, keeps the typed description,
  // and the question stays inactive.
  await rewrite('بوست چه نیست؟', 2);
  await press(page, 'فعال کردن سوال و جواب ها');
  await expect(form.getByLabel('عنوان سوال')).toHaveValue('بوست چه نیست؟');
  await expect(form.getByLabel('گزینه صحیح')).toHaveValue('2');
  await expect(form.getByLabel('توضیحات سوال')).toHaveValue('با دقت بخوانید');
  expect((await stored()).question.isActive).toBe(false);

  await rewrite('بوست کجاست؟', 3);
  await press(page, 'ویرایش سوال');
  await expect(form).toHaveCount(0);
  // The admin changed only the description, so the teacher's latest title survives the save
  // instead of being overwritten by the older one from the form.
  expect((await stored()).question).toMatchObject({
    title: 'بوست کجاست؟',
    description: 'با دقت بخوانید',
    isActive: false,
  });

  await row.click();
  await button(page.getByRole('group', { name: 'گزینه 3' }), 'فعال کردن').click();
  await confirm(page);
  await expect(form).toHaveCount(0);
  const { question, tests } = await stored();
  expect(tests.map(({ isActive }) => isActive)).toEqual([false, false, true, false]);

  await row.click();
  // Deleted while the admin has it open, so the next press meets a question that no longer exists.
  await teacher('Course/DeleteExamQuestionById', question.id);
  await press(page, 'فعال کردن سوال و جواب ها');
  await expect(toast(page, 'این مورد دیگر در این لیست نیست')).toBeVisible();
  await expect(form).toHaveCount(0);
  await expect(row).not.toContainText('بوست');
});

test('a half-typed question outlasts the bin of another one, a failed reading and the error page', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('teacher');
  await page.goto('/TeacherPanel/Exam');
  await button(page, 'آموزش تیونینگ پیشرفته').click();
  await button(page, 'ویرایش سوال').click();
  const rows = page.getByRole('region', { name: 'لیست سوالات' }).getByRole('listitem');
  const other = rows.nth(1).locator('.text');
  // Kept as text before anything is deleted, since the locator goes by place and points to the
  // next question once this one is gone.
  const name = await other.innerText();
  await rows.first().getByRole('button').first().click();
  await page.getByLabel('عنوان سوال').fill('نیمه کاره');

  const bin = button(page, `حذف ${name}`).first();
  await bin.click();
  await expect(page.getByRole('alertdialog')).toContainText(name);
  await confirm(page, 'لغو');
  // The deletion itself succeeds and only the reading of the list after it fails. The deleted
  // question must leave the screen all the same, and the text begun in the first row must stay.
  await fault({ operation: 'Course/GetExamQuestionByFilter', answer: 'Error', times: 1 });
  await bin.click();
  await confirm(page, 'حذف');
  await expect(toast(page, 'لیست سوالات بارگذاری نشد')).toBeVisible();
  await expect(other).not.toHaveText(name);

  const save = async () => (await send(page, 'ویرایش سوال', 'AddOrUpdateExamQuestion')).question;
  await fault({ operation: 'Course/AddOrUpdateExamQuestion', status: 500, times: 1 });
  // The id is kept to show that the second save, after the error page, still corrects the same
  // question and does not add another.
  const { id } = await save();
  await expect(page).toHaveURL('/Page500');
  await page.goBack();
  expect(await save()).toMatchObject({ id, title: 'نیمه کاره' });
});

test('a question that was begun waits for its course or the placement exam, and is gone once it was sent', async ({
  page,
  signIn,
}) => {
  const title = page.getByLabel('عنوان سوال');
  const course = () => button(page, 'تنظیم لانچ کنترل').click();
  const placement = () => button(page, 'آزمون تعیین سطح').click();
  const back = () => button(page, 'بازگشت').last().click();
  await signIn('admin');
  await page.goto('/AdminPanel/Exam');
  await course();
  await title.fill('برای دوره');
  for (const place of ['اول', 'دوم', 'سوم', 'چهارم']) await page.getByLabel(`عنوان گزینه ${place}`).fill(place);
  await page.getByLabel('گزینه صحیح').fill('1');
  await back();
  await placement();
  // The text begun for the course must not turn up in the placement exam, as the two are kept
  // apart.
  await expect(title).toHaveValue('');
  await title.fill('برای تعیین سطح');
  await back();

  await course();
  await expect(title).toHaveValue('برای دوره');
  // The begun question has to outlast a visit to another page and, after that, a reload. Only then
  // is it sent, without being typed again.
  await menu(page, 'مدرسین');
  await expect(page).toHaveURL('/Teachers');
  await page.goBack();
  await course();
  await expect(title).toHaveValue('برای دوره');
  await page.reload();
  await course();
  await send(page, 'درج سوال', 'AdminAddOrUpdateExamQuestion');
  await expect(title).toHaveValue('');
  await back();
  await course();
  await expect(title).toHaveValue('');
  // The form being empty is not enough: a copy kept beyond the page would come back after a
  // reload. The text for the placement exam, which was not sent, must still be there at the end.
  await page.reload();
  await course();
  await expect(title).toHaveValue('');
  await back();
  await placement();
  await expect(title).toHaveValue('برای تعیین سطح');
});

test('a corrected question stays in the placement exam, and a new one waits', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/Exam');
  await button(page, 'آزمون تعیین سطح').click();
  await page.getByLabel('عنوان سوال').fill('کدام سنسور دمای هوا را می خواند؟');
  await page.getByLabel('کد دوره').fill('12');
  for (const place of ['اول', 'دوم', 'سوم', 'چهارم']) await page.getByLabel(`عنوان گزینه ${place}`).fill(place);
  await page.getByLabel('گزینه صحیح').fill('1');
  await send(page, 'درج سوال', 'AdminAddOrUpdateExamQuestion');

  await button(page, 'ویرایش سوال').click();
  const rows = page.getByRole('region', { name: 'لیست سوالات' }).getByRole('listitem').locator('.row');
  await expect(rows.first()).toHaveText(/^کدام سنسور دمای هوا.*غیر فعال/);
  await rows.nth(1).click();
  await page.getByLabel('عنوان سوال').fill('با عنوان درست');
  await send(page, 'ویرایش سوال', 'AdminAddOrUpdateExamQuestion');
  // Leaving for the exams and coming back opens the list of questions again, so the new title and
  // its state are not just what the form left behind.
  await button(page, 'لیست آزمون').click();
  await button(page, 'ویرایش سوال').click();
  // Only white space may stand between the title and 'فعال', so the correction has not switched
  // the question off.
  await expect(rows.nth(1)).toHaveText(/^با عنوان درست\s*فعال/);
});

test('an exam that is still being taken has neither counts nor a verdict', async ({ page, signIn }) => {
  await signIn('teacher');
  // Only the exam at index 0 is turned into an unfinished one, as 0 counts as false. The others
  // stay as served, which gives the loop below one of each kind.
  await changeAnswer<ExamPage>(page, 'GetTeacherExamsByFilter', ({ exams, ...list }) => ({
    ...list,
    exams: exams.map((exam, index) => (index ? exam : { ...exam, isDone: false, isPass: false, point: 0 })),
  }));
  await page.goto('/TeacherPanel/Exam');
  await button(page, 'آموزش تیونینگ پیشرفته').click();
  await button(page, 'لیست آزمون').click();
  // The place in the array is the row and the value tells whether that exam is finished: row 0 is
  // not, row 1 is. As a number the same value is the expected count, 0 or 1.
  for (const [row, isDone] of [false, true].entries()) {
    await page
      .getByRole('button', { name: /کد آزمون: / })
      .nth(row)
      .click();
    await expect(page.getByRole('heading', { name: isDone ? 'اتمام یافته' : 'نا تمام' })).toBeVisible();
    await expect(fact(page, 'تعداد پاسخ غلط:')).toHaveCount(Number(isDone));
    await expect(page.getByText(/کاربر در این آزمون قبول/)).toHaveCount(Number(isDone));
    await button(page.getByRole('region', { name: 'مشخصات آزمون' }), 'بازگشت').click();
  }
});

test('corrected answers outlast a step back, a look at the questions and a failed save', async ({
  page,
  signIn,
  fault,
}) => {
  const save = 'AdminUpdateExamUserTestQuestionAnswers';
  await signIn('admin');
  await page.goto('/AdminPanel/Exam');
  await button(page, 'آزمون تعیین سطح').click();
  await button(page, 'لیست آزمون').click();
  const row = page.getByRole('button', { name: 'کد کاربر: ' }).first();
  await row.click();
  const edit = button(page.getByRole('region', { name: 'لیست سوالات' }), 'ویرایش');
  await edit.click();
  const chosen = page.locator('fieldset').first().getByRole('radio').nth(2);
  await chosen.check();
  // The correction must survive both ways of return: forward through the history, and a new press
  // of the edit button. The count of 0 in between proves that the form had really been left.
  for (const comeBack of [() => page.goForward(), () => edit.click()]) {
    await page.goBack();
    await expect(chosen).toHaveCount(0);
    await comeBack();
    await expect(chosen).toBeChecked();
  }

  await button(page, 'ویرایش سوال').click();
  await expect(page.locator('app-question-bank li').first()).toBeVisible();
  await page.goBack();
  await expect(chosen).toBeChecked();
  await fault({ operation: `Course/${save}`, answer: 'Error', times: 1 });
  // Only the one corrected answer is sent, not the whole paper. As this save fails, the correction
  // stays and the same one is sent again below.
  expect(await send(page, 'ویرایش', save)).toHaveLength(1);
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await expect(chosen).toBeChecked();
  expect(await send(page, 'ویرایش', save)).toHaveLength(1);

  // What was saved, or given up by the button, is no correction any more.
  await edit.click();
  await page.locator('fieldset').nth(1).getByRole('radio').nth(2).check();
  await button(page, 'بازگشت').last().click();
  await edit.click();
  // One correction was saved and the other was given up by the back button, so nothing is left to
  // send.
  expect(await send(page, 'ویرایش', save)).toHaveLength(0);
  await page.goBack();
  await expect(row).toBeFocused();
});

test('an admin corrects an answer and the record of a placement exam', async ({ page, signIn, member }) => {
  const admin = await member('admin');
  const { data: list } = await admin<ExamPage>('Course/GetAdminLevelTestExamsByFilter', { title: 'رستگار' });
  const [{ examId }] = list.exams;

  await signIn('admin');
  await changeAnswer<ExamPage>(page, 'GetAdminLevelTestExamsByFilter', ({ exams, ...list }) => ({
    ...list,
    exams: exams.map((exam) => ({ ...exam, courseId: 0 })),
  }));
  await page.goto('/AdminPanel/Exam');
  await button(page, 'آزمون تعیین سطح').click();
  await button(page, 'لیست آزمون').click();
  await page.getByPlaceholder('جستجو بر اساس نام').fill('رستگار');
  await page.keyboard.press('Enter');
  await expect(page.getByText('تعداد کل آزمون: 1')).toBeVisible();
  await page.getByRole('button', { name: 'سینا رستگار' }).click();
  await expect(fact(page, 'تعداد سوالات:')).toHaveText('20');

  await button(page.getByRole('region', { name: 'لیست سوالات' }), 'ویرایش').click();
  const first = page.locator('fieldset').first();
  await first.getByRole('radio').nth(1).check();
  // The second choice replaces the first, so the answer stored at the end must be the third
  // option, tests[2], and not tests[1].
  await first.getByRole('radio').nth(2).check();
  await button(page, 'ویرایش').click();
  await confirm(page);
  await expect(first.getByRole('radio')).toHaveCount(0);
  await expect(first.locator('label').nth(2).getByLabel('پاسخ کاربر')).toBeVisible();
  const { data: paper } = await admin<ExamDetail>('Course/GetAdminExamById', examId);
  expect(paper.userTestQuestionAnswers[0].examTestQuestionAnswerId).toBe(paper.questions[0].tests[2].id);

  await button(page.getByRole('region', { name: 'مشخصات آزمون' }), 'ویرایش').click();
  // Only the points are typed on the page. The level and the verdict are changed elsewhere before
  // the save, so sending back the record as it was opened would undo them, and the last check
  // expects all three changes together.
  await page.getByLabel('امتیاز').fill('25');
  // What became of the exam since it was opened is not undone.
  const other = { ...list.exams[0], level: 7, isPass: false };
  expect((await admin('Course/AdminUpdateExam', other)).status).toBe('Success');
  await button(page, 'ویرایش').click();
  await confirm(page);
  await expect(fact(page, 'تعداد پاسخ غلط:')).toHaveText('0');
  const { data: result } = await admin<ExamPage>('Course/GetAdminLevelTestExamsByFilter', { title: 'رستگار' });
  expect(result.exams[0]).toMatchObject({ point: 25, level: 7, isPass: false });
});
