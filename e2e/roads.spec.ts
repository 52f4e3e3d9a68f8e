/*
 * Walks two sales from nothing to a payout, with separate browsers for admin, super admin, vendor
 * and buyer. What one browser stores is the starting point for the next step in another, so the
 * steps depend on their order and cannot be run singly. The amounts stand at the head of each test
 * and go to the helpers below as arguments, to be compared with what the pages show. Pages stay
 * open between steps, so a helper starts wherever the step before has left its browser. Both walks
 * end with a crash of the server, after which reloaded pages must still show the results.
 */
import type { Page } from '@playwright/test';
import { rial } from '../src/app/rules/numbers.ts';
import { button, card, confirm, fact, link, press, toast } from './find.ts';
import { credentials, expect } from './fixtures.ts';
import { fill, menu, signIn, store, test } from './people.ts';

/** The two roads that cross all roles, from the demonstration data to a payout, and through a crash. */

test.describe.configure({ timeout: 480_000 });
// Tracing four browsers takes as long as the walk itself; the steps say where it has failed.
test.use({ actionTimeout: 30_000, trace: 'off', screenshot: 'only-on-failure' });

const { step } = test;
const [school, shop] = ['آموزشگاه', 'فروشگاه'];
const password = 'a long password';
/**
 * Role and side are words of the menus, not mere labels: the helpers build texts such as `پنل
 * ${role}` from them and open the submenu that the side names. Email and password register the
 * person in `apply` and later serve `signIn` as credentials.
 */
const nima = { role: 'مدرس', side: school, name: 'نیما', family: 'راد', email: 'nima@example.com', password };
const sara = { role: 'فروشنده', side: shop, name: 'سارا', family: 'دشتی', email: 'sara@example.com', password };
/**
 * Taken from `nima`, so `sara` has to keep the same fields to pass through the shared helpers.
 */
type Vendor = typeof nima;

const sheba = 'IR062960000000100324200001';
/**
 * A string matches every link whose name contains it, and a click on several matches throws, hence
 * `first()`.
 */
const follow = (page: Page, words: string) => page.getByRole('link', { name: words }).first().click();
/**
 * Finds an entry by what it says. The texts given here must therefore not recur in a second entry
 * of the same page.
 */
const post = (page: Page, text: string) => page.locator('app-thread-entry', { hasText: text });
const balance = (page: Page) => page.getByText('موجودی کیف پول').locator('b');

test('a course goes from a new teacher to a certificate, and its teacher is paid', async ({ arrive, site }) => {
  const [category, course, lesson] = ['گاز خنده', 'نیتروس از صفر', 'جلسه ی نخست'];
  // The question mark closes the number: without it the text of question 1 would also be found in
  // questions 10 to 16.
  const questions = Array.from({ length: 16 }, (_, index) => `پرسش ${index + 1}؟`);
  const [asked, answered] = ['فشار کپسول', 'نهصد تا هزار پوند.'];
  // The member's code takes 20 % off, and the teacher's 65 % of the rest are 641,976.4.
  const [price, paid, earned, payout] = [1_234_570, 987_656, 641_976, 600_000];

  const [admin, superAdmin] = await Promise.all([arrive('admin'), arrive('superadmin')]);
  await step('an admin opens a new category', () => addCategory(admin, school, category));
  // Neither has an account yet on this page: the teacher registers in the next step, and the
  // member signs in halfway through the purchase.
  const [teacher, member] = await Promise.all([arrive(), arrive()]);
  await step('a visitor applies as teacher', () => apply(teacher, nima));
  await step('the admin activates them', () => activate(admin, teacher, nima));

  await step('the teacher writes a course in the new category', async () => {
    await link(teacher, 'درج دوره جدید').click();
    await teacher.getByLabel('نقدی').check();
    await fill(teacher, { 'قیمت دوره به تومان': price, 'عنوان دوره': course });
    await fill(teacher, { 'توضیحات کوتاه': 'در چند جلسه ی کوتاه', 'توضیحات اصلی': 'از کپسول تا نازل' });
    await teacher.getByLabel(category).check();
    await store(teacher, 'ایجاد دوره');
  });

  await step('gives it a lesson', async () => {
    await link(teacher, 'درج و ویرایش ویدئو').click();
    await card(teacher, course).click();
    await fill(teacher, { 'عنوان ویدئو': lesson, 'حجم فایل': '1 MB' });
    await fill(teacher, { 'آدرس ویدئو فشرده شده': '2.mp4', 'آدرس ویدئو آنلاین': '2.mp4' });
    await store(teacher, 'درج ویدیو');
    // Storing has to leave the start of the form on screen, ready for another lesson.
    await expect(teacher.getByLabel('عنوان ویدئو')).toBeInViewport();
  });

  await step('and sixteen exam questions', async () => {
    await menu(teacher, 'پنل مدرس', 'تست و آزمون');
    await button(teacher, course).click();
    for (const question of questions) {
      // The first choice is the right one in each question, and the four texts are the same
      // throughout. The exam step relies on this when it picks its answers by their words.
      await fill(teacher, { 'عنوان سوال': question, 'تایم سوال': 600, 'گزینه صحیح': 1 });
      await fill(teacher, { 'عنوان گزینه اول': 'درست', 'عنوان گزینه دوم': 'نادرست' });
      await fill(teacher, { 'عنوان گزینه سوم': 'شاید', 'عنوان گزینه چهارم': 'هیچ کدام' });
      await store(teacher, 'درج سوال');
      // The form empties itself once a question is stored. Filling in the next one earlier could
      // lose its title to that reset.
      await expect(teacher.getByLabel('عنوان سوال')).toBeEmpty();
    }
    await expect(teacher.getByLabel('عنوان سوال')).toBeInViewport();
  });

  await step('the admin approves course, lesson and questions', async () => {
    await menu(admin, 'مدیریت', school, 'فعال یا غیرفعال سازی دوره');
    await card(admin, course).click();
    await store(admin, 'فعال کردن دوره');

    await menu(admin, 'مدیریت', school, 'فعال یا غیرفعال سازی ویدیو دوره');
    await card(admin, course).click();
    await card(admin, lesson).click();
    await store(admin, 'فعال کردن');

    await menu(admin, 'مدیریت', school, 'تست و آزمون');
    await button(admin, course).click();
    await button(admin, 'ویرایش سوال').click();
    for (const question of questions) {
      await card(admin, question).click();
      await store(admin, 'فعال کردن سوال و جواب ها');
      // The state has to follow the question mark directly. A search for the word alone would also
      // accept `غیرفعال`, the opposite, which contains it.
      await expect(card(admin, question)).toHaveText(/؟\s*فعال/);
    }
  });

  await step('the super admin gives it a certificate, a level and the teacher’s portion', async () => {
    await menu(superAdmin, 'مدیریت اصلی', 'ویرایش دوره');
    await card(superAdmin, course).click();
    await superAdmin.getByLabel('مدرک دارد؟').check();
    // The portion is set before the sale, since the balance that `payOut` expects is 65 % of what
    // the member pays.
    await fill(superAdmin, { 'تعداد سطح آزمون': 1, 'سهم درصدی مدرس': 65, 'حجم فایل': '1 MB' });
    await store(superAdmin, 'ویرایش دوره');
  });

  await step('a member finds it in its category, signs in and buys it with a code', async () => {
    await menu(member, 'دوره ها');
    await link(member, category).click();
    // An array asks for exactly as many cards as it has entries, so the new category must list
    // this course and nothing else.
    await expect(member.locator('app-item-card')).toHaveText([new RegExp(course)]);
    await follow(member, course);
    await button(member, 'ثبت نام در این دوره').click();
    await signIn(member, credentials('new'));
    // The first press led to the sign-in instead of the cart, so it is repeated as a member.
    await button(member, 'ثبت نام در این دوره').click();
    // The code takes 246,914 off 1,234,570. `checkOut` then finds 987,656 on the page and again at
    // the gateway.
    await fill(member, { 'کد تخفیف': 'TUNER20' });
    await button(member, 'اعمال کد تخفیف').click();
    await confirm(member, 'متوجه شدم');
    await checkOut(member, paid);
  });

  await step('watches the lesson and asks a question', async () => {
    await link(member, 'دوره های شما').click();
    await follow(member, course);
    await expectLessonToPlay(member, lesson);
    await link(member, 'پرسش سوال در دوره').click();
    await fill(member, { 'عنوان سوال': asked, 'توضیحات سوال': 'فشار کپسول چقدر باشد؟' });
    await store(member, 'ایجاد سوال', 'ارسال');
    await confirm(member, 'متوجه شدم');
  });

  await step('the teacher answers, and the member reads it', async () => {
    await menu(teacher, 'پنل مدرس', 'پرسش و پاسخ');
    await link(teacher, `1. ${course}`).click();
    await publishAndAnswer(teacher, asked, answered);
    // Here a second activation follows the answer, before the member looks for it. The seller's
    // walk does without one.
    await store(teacher, 'فعال شدن', 'فعال شدن');

    // The member's page has been open since before the answer, so it has to load the thread again.
    await member.reload();
    await link(member, asked).click();
    await expect(post(member, answered)).toContainText('نیما راد');
  });

  await step('the member passes the exam with two mistakes', async () => {
    await link(member, course).click();
    await link(member, 'شرکت در آزمون دوره').click();
    await press(member, 'دریافت مجوز آزمون');
    for (let number = 1; number <= questions.length; number++) {
      // Waiting for the number keeps the answers in step with the questions. Otherwise the choice
      // could still fall on the question before, whose four texts are the same.
      await expect(member.getByText(`سوال ${number} از 16`)).toBeVisible();
      // Questions 1 and 2 are answered wrongly and 3 to 16 rightly, which gives the 14 right
      // answers that `expectCertificate` looks for. The match must be exact because `نادرست`
      // contains `درست`.
      await member.getByRole('radio', { name: number > 2 ? 'درست' : 'نادرست', exact: true }).check();
      await button(member, 'ثبت و سوال بعدی').click();
    }
    await expect(member.getByText('شما با موفقیت در این آزمون قبول شدید')).toBeVisible();
  });

  await step('is asked for an identity, and enters it', async () => {
    await link(member, 'مدارک آزمون').click();
    // This first press is met with a demand for an identity. The paper itself opens in
    // `expectCertificate`, after the super admin has verified the data.
    await button(member, 'دریافت مدرک آزمون').click();
    await link(member, 'اطلاعات هویت').click();
    await expect(member.getByText('هنوز اطلاعات هویت خود را ثبت نکرده اید')).toBeVisible();
    // Numbers that begin with zero are given as strings, since a numeric literal would lose the
    // zeros. The super admin finds the member by this name and checks the father's name, and the
    // teacher's list of students shows the name after the crash.
    await fill(member, {
      نام: 'الهام',
      'نام خانوادگی': 'فروتن',
      'نام پدر': 'رضا',
      'شماره ملی': '0011223344',
      'شماره شناسنامه': 17,
      'محل صدور': 'شیراز',
      'محل تولد': 'شیراز',
      'تاریخ تولد میلادی': '1995-04-02',
      'شماره موبایل': '09121112233',
      کدپستی: '1234567890',
      آدرس: 'شیراز، خیابان زند',
      'تصویر کارت ملی': '/assets/images/avatar.webp',
      'تصویر شناسنامه': '/assets/images/avatar.webp',
    });
    await store(member, 'ثبت اطلاعات');
  });

  await step('the super admin verifies it', async () => {
    await menu(superAdmin, 'مدیریت اصلی', 'کاربران');
    await superAdmin.getByLabel('جستجو بر حسب').selectOption('هویت های تایید نشده');
    await button(superAdmin.getByRole('search'), 'جستجو').click();
    // An exact match passes over the option chosen above, whose text contains the same words, so
    // this waits for a result in the list.
    await expect(superAdmin.getByText('تایید نشده', { exact: true }).first()).toBeVisible();
    await button(superAdmin, 'الهام فروتن').click();
    await expect(fact(superAdmin, 'نام پدر:')).toContainText('رضا');
    await store(superAdmin, 'تایید کردن');
  });

  await step('the member gets the certificate', () => expectCertificate(member));
  await step('the teacher is paid out', () => payOut(teacher, superAdmin, nima, earned, payout));

  await step('after a crash of the server all of it is still there', async () => {
    await site.crashAndRestart();
    // The open pages still show what they loaded before the crash. A reload makes them ask the
    // restarted server.
    await Promise.all([teacher.reload(), member.reload()]);
    // Comes before the teacher opens another menu: `payOut` has left this page on the payout
    // requests, and `expectPaidOut` does not go there by itself.
    await expectPaidOut(teacher, earned, payout);
    await menu(teacher, 'پنل مدرس', 'دانشجو های من');
    await card(teacher, course).click();
    await card(teacher, 'الهام فروتن').click();
    // The teacher sees what was really paid, 987,656 after the code, not the price of the course.
    await expect(fact(teacher, 'قیمت خریداری شده دوره')).toContainText(rial(paid));

    await expectCertificate(member);
    await menu(member, 'پنل کاربری', 'دوره های شما');
    await follow(member, course);
    await expect(link(member.locator('app-links-card'), category)).toBeVisible();
    await expectLessonToPlay(member, lesson);
    await link(member, 'پرسش سوال در دوره').click();
    await link(member, asked).click();
    await expect(post(member, answered)).toBeVisible();
  });
});

test('a product goes from a new seller to a buyer, and its seller is paid', async ({ arrive, site }) => {
  const [category, product] = ['مخزن های گاز', 'کپسول نیتروس'];
  const designs = { قرمز: 2_100_000, آبی: 2_345_675 };
  // The comment goes on after a semicolon, while the admin's short form ends in a full stop. The
  // last check can therefore tell the shortened text from the first one.
  const [comment, answer, complaint] = ['سالم رسید؛ از من ارزان تر بخرید.', 'مبارک باشد.', 'خریدار تبلیغ می کند.'];
  // Two blue ones weigh 3 kg: 60,000 for the first two and 15,000 for the third. The site keeps 10 % of the goods.
  const [goods, paid, further, earned, payout] = [4_691_350, 4_766_350, 70_000, 4_222_215, 4_000_000];

  const [admin, superAdmin] = await Promise.all([arrive('admin'), arrive('superadmin')]);
  await step('an admin opens a new category', () => addCategory(admin, shop, category));
  const [seller, member] = await Promise.all([arrive(), arrive('new')]);
  // Locators are looked up at each use, so these two can be made before any order exists.
  const order = member.locator('app-order');
  const line = seller.getByRole('group', { name: product });
  await step('a visitor applies as seller', () => apply(seller, sara));
  await step('the admin activates them', () => activate(admin, seller, sara));

  await step('the seller names a place and a tariff', async () => {
    await link(seller, 'پروفایل').click();
    await seller.getByLabel('استان').selectOption('اصفهان');
    await seller.getByLabel('شهر').selectOption('اصفهان');
    await fill(seller, { 'رزومه خلاصه': 'فروشنده ی کپسول', 'رزومه کامل': 'ده سال فروش کپسول و نازل' });
    // Two designs of 1,500 g make 3 kg, so the order costs 60,000 + 15,000 = 75,000 to send. The
    // tariff counts after the admin has approved the edited profile.
    await seller.getByLabel('یک مرسوله با پست به').fill('60000');
    await seller.getByLabel('هزینه ارسال با پست به').fill('15000');
    await store(seller, 'ویرایش مشخصات');
  });

  await step('and writes a product with two designs in the new category', async () => {
    await menu(seller, 'پنل فروشنده', 'درج کالا جدید');
    // This price must not turn up in the order: the sum expected there is made of the price of the
    // chosen design.
    await fill(seller, { 'عنوان محصول': product, 'قیمت به تومان': 2_000_000 });
    await fill(seller, { 'توضیحات کوتاه': 'سبک و بادوام است', 'توضیحات اصلی': 'از آلومینیوم تراشیده' });
    await seller.getByLabel('محصول رنگ و طرح بندی دارد؟').check();
    await seller.getByLabel(category).check();
    await store(seller, 'ایجاد محصول');

    await link(seller, 'درج و ویرایش طرح ها').click();
    await card(seller, product).click();
    for (const [title, price] of Object.entries(designs)) {
      // A discounted price of 0 means no discount, as the buyer is charged the full 2,345,675 for
      // each. The stock of 5 and the weight of 1,500 g come back in the last step and in the
      // postage.
      await fill(seller, { عنوان: title, 'قیمت به تومان': price, 'قیمت با تخفیف به تومان': 0, تعداد: 5, وزن: 1500 });
      await store(seller, 'درج');
    }
  });

  await step('the admin approves tariff, product and designs', async () => {
    await openAccount(admin, sara);
    await store(admin, 'تایید ویرایش');

    await menu(admin, 'مدیریت', shop, 'فعال یا غیرفعال سازی کالا');
    await card(admin, product).click();
    await store(admin, 'فعال کردن');

    await menu(admin, 'مدیریت', shop, 'فعال یا غیرفعال سازی طرح کالا');
    await card(admin, product).click();
    await button(admin, 'ویرایش').click();
    for (const title of Object.keys(designs)) {
      await card(admin, title).click();
      await store(admin, 'فعال سازی');
    }
  });

  await step('a member finds it in its category and orders two by post', async () => {
    await menu(member, 'دسته بندی محصولات');
    await link(member, category).click();
    await expect(member.locator('app-item-card')).toHaveText([new RegExp(product)]);
    await follow(member, product);
    await member.getByLabel('طرح').selectOption('آبی');
    await member.getByLabel('نوع ارسال').selectOption('پست');
    // One press raises the quantity from one to two, so the goods come to 2 × 2,345,675 =
    // 4,691,350.
    await button(member, 'بیشتر').click();
    await button(member, 'اضافه کردن به سبد').click();
    await link(member, 'تکمیل فرآیند خرید').click();

    await button(member, 'آدرس جدید').click();
    await member.getByLabel('استان').selectOption('فارس');
    await member.getByLabel('شهر').selectOption('شیراز');
    await fill(member, { 'عنوان آدرس': 'خانه', نام: 'الهام', 'نام خانوادگی': 'فروتن' });
    await fill(member, { 'موبایل گیرنده': '09123456789', آدرس: 'خیابان زند، پلاک 12' });
    await button(member, 'درج آدرس').click();
    // The new address has to be chosen by itself. Waiting for that also keeps the payment from
    // starting before the address is stored.
    await expect(member.getByRole('radio', { name: 'خانه' })).toBeChecked();
    await checkOut(member, paid);
  });

  await step('the seller sees the order and asks for a further payment', async () => {
    await menu(seller, 'پنل فروشنده', 'سفارشات');
    await card(seller, 'سفارش جدید').click();
    await expect(fact(seller, 'آدرس:')).toContainText('خیابان زند، پلاک 12');
    // Status, note and amount belong to the line of this product, so they are sought inside its
    // group and not on the whole page.
    await line.getByLabel('وضعیت').selectOption('نیاز به پرداخت مجدد');
    await fill(line, { توضیحات: 'جعبه ی چوبی', 'مبلغ به تومان': further });
    await store(seller, 'تغییر وضعیت');
  });

  await step('the member pays it, and the seller sends the goods', async () => {
    await link(member, 'سفارشات').click();
    await expect(order).toContainText('جعبه ی چوبی');
    // A further payment goes straight to the gateway, for 70,000 alone, without the terms and the
    // final step of `checkOut`.
    await button(order, 'پرداخت آنلاین').click();
    await payAtGateway(member, further);

    // The seller opens the order anew to see the payment, and marks the goods as sent only after
    // it shows as paid.
    await menu(seller, 'پنل فروشنده', 'سفارشات');
    await card(seller, 'شماره سفارش').click();
    await expect(line).toContainText(new RegExp(`پرداخت شده\\s*${rial(further)}`));
    await line.getByLabel('وضعیت').selectOption('ارسال شده');
    await store(seller, 'تغییر وضعیت');
  });

  await step('the member comments, and the seller publishes and answers it', async () => {
    await link(member, 'سفارشات').click();
    await follow(member, product);
    await fill(member, { 'نظر شما:': comment });
    await store(member, 'ایجاد نظر', 'ارسال');
    await confirm(member, 'متوجه شدم');

    await menu(seller, 'پنل فروشنده', 'نظرات محصول');
    await link(seller, `1. ${product}`).click();
    await publishAndAnswer(seller, comment, answer);
  });

  await step('the seller reports the comment on the product’s page', async () => {
    await link(seller, `کالا ی: ${product}`).click();
    await seller.getByRole('heading', { name: 'نظر خود را وارد کنید' }).scrollIntoViewIfNeeded();
    await button(seller.getByRole('article').filter({ hasText: comment }), 'گزارش').click();
    await fill(seller, { 'دلیل گزارش:': complaint });
    await store(seller, 'ثبت گزارش', 'ارسال');
  });

  await step('the admin upholds the report and shortens the comment', async () => {
    await menu(admin, 'مدیریت', shop, 'گزارش نظرات کالا');
    await link(admin, complaint).click();
    await store(admin, 'تایید گزارش', 'تایید کردن');
    await link(admin, product).click();
    // Upholding the report leaves the comment in place, so the admin still finds it by its first
    // wording and edits it by hand.
    await button(post(admin, comment), 'ویرایش').click();
    await fill(admin, { نظر: 'سالم رسید.' });
    await store(admin, 'ویرایش', 'ویرایش');
  });

  // The balance must be 90 % of 4,691,350, that is 4,222,215. Neither the 75,000 for the post nor
  // the further 70,000 adds to it.
  await step('the seller is paid out', () => payOut(seller, superAdmin, sara, earned, payout));

  await step('after a crash of the server all of it is still there', async () => {
    await site.crashAndRestart();
    await Promise.all([seller.reload(), member.reload(), admin.reload()]);
    await expectPaidOut(seller, earned, payout);

    await menu(admin, 'مدیریت', shop, 'گزارش نظرات کالا');
    await expect(admin.locator('app-question-row', { hasText: complaint })).toContainText('تایید شده');

    await menu(member, 'پنل کاربری', 'سفارشات');
    // The three texts are sought in one list item. A second order in the list would make the check
    // fail, as the locator must match a single element.
    for (const words of [rial(goods), 'ارسال شده', `پرداخت مجدد: ${rial(further)}`]) {
      await expect(order.getByRole('listitem')).toContainText(words);
    }
    // Both payments count here: 4,766,350 + 70,000 = 4,836,350.
    await expect(fact(member, 'مبلغ پرداخت شده:')).toContainText(rial(paid + further));
    await follow(member, product);
    await member.getByLabel('طرح').selectOption('آبی');
    // Two of the five blue ones are sold, and the crash must not bring them back.
    await expect(member.getByText('تنها 3 عدد باقی مانده')).toBeVisible();
    await member.getByRole('heading', { name: 'نظر خود را وارد کنید' }).scrollIntoViewIfNeeded();
    await expect(member.getByRole('article').filter({ hasText: 'سالم رسید.' })).toContainText(answer);
  });
});

async function addCategory(admin: Page, side: string, title: string): Promise<void> {
  await menu(admin, 'مدیریت', side, 'ایجاد گروه جدید');
  await fill(admin, { عنوان: title, 'آدرس تصویر': '/assets/images/course/1.webp' });
  await store(admin, 'ایجاد گروه');
}

/**
 * Registers the visitor, completes the profile for the role and leaves the page at the notice that
 * the account awaits activation. `activate` takes over from there.
 */
async function apply(visitor: Page, { role, name, family, email, password }: Vendor): Promise<void> {
  await menu(visitor, 'ورود / عضویت');
  await link(visitor, `درخواست ${role} شدن`).click();
  await fill(visitor, { نام: name, 'نام خانوادگی': family, ایمیل: email, 'شماره موبایل': '09120001122' });
  await visitor.getByLabel('رمز عبور').fill(password);
  await button(visitor, 'عضویت در کالونمورا').click();

  await link(visitor, `ویرایش پروفایل ${role}`).click();
  // A string keeps the leading zeros of the national code, which the super admin reads again in
  // `payOut`.
  await fill(visitor, { 'کد ملی': '0012345678', 'شماره شناسنامه': 42, آدرس: 'تهران' });
  await visitor.getByLabel('ماه').selectOption('اردیبهشت');
  await button(visitor, 'ویرایش مشخصات').click();
  await expect(toast(visitor, 'با موفقیت انجام شد')).toBeVisible();
  // The wait is set up together with the click, so a quick answer is not missed. The cart must be
  // answered before the admin activates the account, because activation ends the session and a
  // late request would lead to the sign-in too early.
  await Promise.all([visitor.waitForResponse(/GetUserCart$/), menu(visitor, `پنل ${role}`)]);
  await expect(visitor.getByText('اکانت شما در مرحله فعال سازی است')).toBeVisible();
}

async function openAccount(admin: Page, { side, name, family }: Vendor): Promise<void> {
  // The side decides the name of the list: teachers for the school, sellers for anything else.
  await menu(admin, 'مدیریت', side, side === school ? 'مدرسین' : 'فروشندگان');
  await card(admin, `${name} ${family}`).click();
}

/** The applicant, who has waited with the page open, tries the panel again and gets in through the sign-in. */
async function activate(admin: Page, applicant: Page, vendor: Vendor): Promise<void> {
  await openAccount(admin, vendor);
  // The profile from `apply` is approved first. The account is then opened again from the list for
  // the activation itself.
  await store(admin, 'تایید ویرایش');
  await card(admin, `${vendor.name} ${vendor.family}`).click();
  await store(admin, 'فعال سازی');

  await menu(applicant, `پنل ${vendor.role}`);
  await signIn(applicant, vendor);
  await expect(applicant.locator('app-panel-menu')).toContainText(`پنل ${vendor.role}`);
}

/**
 * Expects a filled cart with its address, if one is needed, already chosen. The same sum is
 * checked before the order is placed and again at the gateway.
 */
async function checkOut(member: Page, toman: number): Promise<void> {
  await expect(member.getByRole('region', { name: 'پرداخت' })).toContainText(rial(toman));
  await member.getByRole('checkbox', { name: 'شرایط خدمات' }).check();
  await button(member, 'ثبت و پرداخت نهایی').click();
  await payAtGateway(member, toman);
}

async function payAtGateway(member: Page, toman: number): Promise<void> {
  // The amount is the last definition on the gateway's page. The helper ends on the page that
  // reports success, from which the next steps take their links.
  await expect(member.getByRole('definition').last()).toHaveText(rial(toman));
  await button(member, 'پرداخت').click();
  await expect(member.getByRole('heading', { name: 'پرداخت با موفقیت انجام شد' })).toBeVisible();
}

/**
 * Serves teacher and seller alike, from a page that lists the entries. The entry is published
 * before it is answered, and the answer is looked for after the refresh that the dialog offers.
 */
async function publishAndAnswer(owner: Page, entry: string, answer: string): Promise<void> {
  await link(owner, entry).click();
  await store(owner, 'فعال شدن', 'فعال شدن');
  await fill(owner, { 'پاسخ شما': answer });
  await store(owner, 'ایجاد پاسخ', 'ارسال');
  await confirm(owner, 'رفرش');
  await expect(post(owner, answer)).toBeVisible();
}

async function expectLessonToPlay(member: Page, lesson: string): Promise<void> {
  await card(member, lesson).click();
  const film = member.locator('app-item-video video');
  // Browsers may refuse to start a film with sound by script, so it is muted first. `evaluate`
  // waits for the promise of `play()` and fails if the film cannot start.
  await film.evaluate((video: HTMLVideoElement) => Object.assign(video, { muted: true }).play());
  // Retried until the time has moved on, which shows that the film really runs.
  await expect(film).not.toHaveJSProperty('currentTime', 0);
}

async function expectCertificate(member: Page): Promise<void> {
  await menu(member, 'پنل کاربری', 'مدارک آزمون');
  await expect(fact(member, 'تعداد پاسخ صحیح:')).toContainText('14');
  // The paper opens in a window of its own. The wait for it has to begin before the click, or the
  // window could open unnoticed.
  const [paper] = await Promise.all([member.waitForEvent('popup'), button(member, 'دریافت مدرک آزمون').click()]);
  // An image that has not loaded has a natural width of 0, so this also waits for the paper to be
  // drawn.
  await expect(paper.locator('img')).toHaveJSProperty('naturalWidth', 2339);
  await paper.close();
}

/**
 * Bank details come first, then the request, then the approval by the super admin. The owner's
 * page stays on the list of requests, where `expectPaidOut` reads it after a reload.
 */
async function payOut(owner: Page, superAdmin: Page, { role, side }: Vendor, earned: number, payout: number) {
  await menu(owner, `پنل ${role}`, 'مشخصات بانکی');
  await fill(owner, { 'نام بانک': 'بانک نمونه', 'نام شعبه': 'مرکزی', 'کد شعبه': 12, 'نوع حساب': 'جاری' });
  await fill(owner, { 'شماره کارت': '6037990000000001', 'شماره شبا': sheba, 'شماره حساب': '100324200001' });
  await store(owner, 'درج مشخصات');
  await menu(owner, `پنل ${role}`, 'درخواست وجه');
  // The whole balance is compared before anything is requested, so a wrong portion or fee shows up
  // here and not in the remainder.
  await expect(balance(owner)).toHaveText(rial(earned));
  await fill(owner, { 'مبلغ به تومان': payout });
  await store(owner, 'درخواست واریز');
  await expect(owner.getByRole('listitem').filter({ hasText: rial(payout) })).toContainText('واریز نشده');

  await menu(superAdmin, 'مدیریت اصلی', side, 'درخواست وجه');
  await card(superAdmin, rial(payout)).first().click();
  await expect(fact(superAdmin, 'شماره شبا')).toContainText(sheba);
  await expect(fact(superAdmin, 'کد ملی')).toContainText('0012345678');
  await store(superAdmin, 'تایید درخواست', 'تایید');
}

/**
 * Needs the owner's page on the payout requests. What remains is 641,976 − 600,000 = 41,976 for
 * the teacher and 4,222,215 − 4,000,000 = 222,215 for the seller.
 */
async function expectPaidOut(owner: Page, earned: number, payout: number): Promise<void> {
  await expect(owner.getByRole('listitem').filter({ hasText: rial(payout) })).toContainText('واریز شده');
  await expect(balance(owner)).toHaveText(rial(earned - payout));
}
