/*
 * Drives the approval screens in a browser: accounts, articles, products, courses, videos and
 * images. The tests begin signed in as an admin, and some then switch to another account. Many
 * open a screen, change the same record behind it with a call made as another member, and press a
 * button; the press must bring up the news instead of deciding on something the admin hasn't seen.
 * Failed and lost answers are put in the same way, before the press that meets them. Where the
 * screen's word isn't enough, the result is read again as another member or after a reload.
 */
import type { Page } from '@playwright/test';
import type { CoursePage } from '../src/app/services/records/course.ts';
import type { ProductDetail } from '../src/app/services/records/product.ts';
import type { TeacherProfile } from '../src/app/services/records/profile.ts';
import { changeAnswer, loseAnswer } from './change-answer.ts';
import { button, card, confirm, fact, link, press, readOutcomeIsUnknown, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

/** What is said where the screen showed something else, and where it showed what is no longer there. */
const isNews = 'اطلاعات تازه را در صفحه بررسی کنید';
const isGone = 'این مورد دیگر در این لیست نیست';

// Tests that need a superadmin or the applicant sign in again over this one.
test.beforeEach(({ signIn }) => signIn('admin'));

test('an applicant is found, renamed and activated, and gets into the panel', async ({ page, signIn, fault }) => {
  await page.goto('/AdminPanel/ActivateTeacher');
  await expect(page.getByText(/تعداد کل مدرسین: [1-9]/)).toBeVisible();
  await page.getByLabel('جستجو بر حسب').selectOption('ایمیل');
  await page.getByRole('searchbox').fill('teacher.waiting');
  await page.keyboard.press('Enter');
  // The choice of e-mail is kept as searchId=5, and the reload that follows shows that the form is
  // filled from the address.
  await expect(page).toHaveURL(/take=10&title=teacher.waiting&searchId=5/);
  await page.reload();
  await expect(page.getByLabel('جستجو بر حسب')).toHaveValue('ایمیل');

  await card(page, 'پویا کیانی').click();
  await expect(page.getByRole('region', { name: 'پروفایل فعلی' })).toContainText('1356/7/16');
  await button(page, 'ویرایش').click();
  await page.getByLabel('نام خانوادگی').fill('کیانی‌راد');
  // The save fails once. The second press sends the form without typing the name again, so the
  // form has to stay open with its text after the failure.
  await fault({ operation: 'User/EditTeacherProfileByAdmin', status: 503, times: 1 });
  await press(page, 'ویرایش مشخصات');
  await expect(page.getByText('انجام نشد')).toBeVisible();
  await press(page, 'ویرایش مشخصات');

  await card(page, 'پویا کیانی‌راد').click();
  await press(page, 'فعال سازی');
  // Exact, because the word for inactive, "غیر فعال", contains the word for active.
  await expect(card(page, 'پویا کیانی‌راد').getByText('فعال', { exact: true })).toBeVisible();
  // The last proof is taken as the applicant, whose own panel has to open now.
  await signIn('teacher.waiting');
  await page.goto('/TeacherPanel');
  await expect(page.getByRole('navigation', { name: 'پنل مدرس' })).toBeVisible();
});

test('nothing of one seller shows or is saved under the next', async ({ page, fault }) => {
  await page.goto('/AdminPanel/ActivateSeller');
  const wallet = page.getByRole('group', { name: 'کیف پول' });
  await card(page, 'سعید بهمنی').click();
  // This amount is saved, while the 999 typed further down is not. Neither may turn up when the
  // next seller is opened.
  await wallet.getByLabel('مبلغ').fill('500');
  await press(page, 'اضافه کردن');
  await expect(wallet).toContainText('500 تومان');
  await button(page, 'ویرایش').click();
  await page.getByLabel('کد ملی').fill('999');
  await button(page, 'برگششت').click();
  await expect(button(page, 'ویرایش')).toBeFocused();
  await button(page, 'بازگشت').last().click();

  // Both faults are set before the card is opened, since opening it sends the reads. One fails
  // with a status of 503, the other with an answer of "Error", so the screen has nothing of its
  // own to show and must not keep the first seller's data.
  await fault({ operation: 'User/GetSellerProfileEditById', status: 503, times: 1 });
  await fault({ operation: 'User/GetAdminSellerWallet', answer: 'Error', times: 1 });
  await card(page, 'کامران نیک‌پور').click();
  await expect(wallet).toContainText('موجودی خوانده نشد');
  await expect(wallet.getByLabel('مبلغ')).toHaveValue('');
  // With an amount filled in, an empty field can't be the reason that the button is disabled: it
  // has to be the balance that wasn't read.
  await wallet.getByLabel('مبلغ').fill('500');
  await expect(button(page, 'اضافه کردن')).toBeDisabled();
  await expect(button(page, 'ویرایش')).toBeDisabled();
  await expect(page.getByText('seller.waiting@')).toHaveCount(0);

  // The fault was good for one call, so this retry succeeds. The form must then open with this
  // seller's own number, not with the 999 left unsaved before.
  await page.getByRole('region', { name: 'ویرایش ارسال شده' }).getByRole('button', { name: 'تلاش دوباره' }).click();
  await button(page, 'ویرایش').click();
  await expect(page.getByLabel('کد ملی')).toHaveValue('0008641969');
});

test('an account opens at its top, and its name stays in sight', async ({ page }) => {
  await page.goto('/AdminPanel/ActivateTeacher?take=36');
  await card(page, 'آرش صدری').click();
  await expect(button(page, 'ویرایش')).toBeInViewport();
  // Scrolls until the edit button, in view at first, has gone. Only a heading that stays put while
  // the rest moves can still be seen then.
  await button(page, 'تایید ویرایش').scrollIntoViewIfNeeded();
  await expect(button(page, 'ویرایش')).not.toBeInViewport();
  await expect(page.getByRole('heading', { name: 'آرش صدری' })).toBeInViewport();
});

test("a teacher's leave is told to the public", async ({ page, member }) => {
  // Searching by the id 4 leaves one card, which the click below needs: Playwright refuses to
  // click a locator that matches several.
  await page.goto('/AdminPanel/ActivateTeacher?searchId=4&title=4');
  await page.locator('app-account-card').click();
  await press(page, 'ثبت مرخصی');
  await expect(page.getByText('با موفقیت انجام شد')).toBeVisible();
  const call = await member('buyer');
  // Takes whichever course the teacher has first, so that no course id is fixed here.
  const { data } = await call<{ id: number }[]>('User/GetTeacherCoursesById', 4);
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto(`/c/${data[0].id}`);
  await expect(page.getByText('مدرس در مرخصی میباشد').first()).toBeVisible();
});

for (const { path, name, hasStateAmongEdits } of [
  { path: 'ArticleState', name: 'چرا موتور بعد از ریمپ داغ می‌کند؟', hasStateAmongEdits: true },
  { path: 'ProductArticleState', name: 'واشر سرسیلندر فلزی یا معمولی؟', hasStateAmongEdits: false },
]) {
  test(`${path} publishes an article and approves an edit`, async ({ page }) => {
    await page.goto(`/AdminPanel/${path}`);
    await card(page, name).click();
    await press(page, 'فعال کردن مقاله بدون انتشار');
    // An empty list means that the article has left it and was the only one waiting. A second
    // inactive article in the test data would break this line.
    await expect(page.getByText('موردی یافت نشد')).toBeVisible();

    await button(page, 'مقاله های ویرایش شده').click();
    await page.locator('app-teacher-article').getByRole('button').first().click();
    await expect(page.getByRole('link', { name: /به‌روز شده/ })).toBeVisible();
    // Number(true) is 1 and Number(false) is 0, so the button is expected once in ArticleState and
    // not at all in ProductArticleState.
    await expect(button(page, 'غیر فعال کردن مقاله')).toHaveCount(Number(hasStateAmongEdits));
    await press(page, 'تایید ویرایش');
    await button(page, 'مقاله های فعال').click();
    await expect(card(page, name)).toBeVisible();
    // The active list must hold both results: the article that was activated and the edit that was
    // approved after it.
    await expect(card(page, 'به‌روز شده')).toBeVisible();
  });
}

test('an admin publishes only the version that is on the screen', async ({ page, member, fault }) => {
  const [seller, buyer] = [await member('seller'), await member('buyer')];
  const name = 'روکش حرارتی توربو';
  // Sends item 62 again with another price, as its seller. The current edit is read first so that
  // the other fields go back as they were; the name is read as name but sent as productName.
  const ask = async (price: number) => {
    const { data } = await seller<ProductDetail>('Product/GetProductEditById', 62);
    const sent = {
      ...data,
      productId: 62,
      productName: data.name,
      isOffPrice: false,
      price,
      imageName: '/assets/images/product/24.webp',
    };
    expect((await seller('Product/AddOrUpdateProduct', sent)).status).toBe('Success');
  };
  const price = fact(page, 'قیمت کالا:');
  // Asks as a buyer, past the admin's page, so it gives the price that the public gets.
  const publicPrice = async () => (await buyer<ProductDetail>('Product/GetProductDetailById', 62)).data.price;

  await ask(199_000_000);
  await page.goto('/AdminPanel/ProductState');
  await card(page, name).click();
  await expect(price).toContainText('199,000,000');
  await expect(page.getByRole('img', { name })).toHaveAttribute('src', /24\.webp/);
  // While an edit waits, there is no button to activate the item. It is pressed further down, once
  // the edit has been approved.
  await expect(page.getByRole('button', { name: /^فعال کردن/ })).toHaveCount(0);
  await expect(page.getByText('ویرایش در انتظار تایید')).toBeVisible();
  // The price goes from 199 to 198 million behind the open screen. The first press must approve
  // nothing and only bring up 198; the second is made with that price in sight and goes through.
  await ask(198_000_000);
  await press(page, 'تایید ویرایش');
  await expect(toast(page, isNews)).toBeVisible();
  await expect(price).toContainText('198,000,000');
  await press(page, 'تایید ویرایش');
  await card(page, name).click();
  await press(page, 'فعال کردن');
  // Polled, because this read doesn't go through the page and may come before the activation is
  // done.
  await expect.poll(publicPrice).toBe(198_000_000);

  // From here the item is live at 198 million with an edit of 200 million beside it, and the
  // screen opens on the live price.
  await ask(200_000_000);
  await button(page, 'کالا های فعال').click();
  await card(page, name).click();
  await expect(price).toContainText('198,000,000');
  // Beside the live version a press only shows the edit: also after that has failed, or was put off.
  await fault({ operation: 'GetEditProductById', status: 503, times: 1 });
  await button(page, 'تایید ویرایش').click();
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await button(page, 'تایید ویرایش').click();
  await expect(price).toContainText('200,000,000');
  await button(page, 'برگشت').click();
  // The edit of 200 million was seen but put off, and now another replaces it. Opening the item
  // again must start from the live 198, and the press must fetch 201 instead of showing the 200
  // from before.
  await ask(201_000_000);
  await card(page, name).click();
  await expect(price).toContainText('198,000,000');
  await button(page, 'تایید ویرایش').click();
  await expect(price).toContainText('201,000,000');
  // The button of the live version is still there and buyers still get 198 million, so the click
  // before has shown the edit without approving it.
  await expect(button(page, 'غیر فعال کردن')).toBeVisible();
  expect(await publicPrice()).toBe(198_000_000);
  await press(page, 'تایید ویرایش');
  await expect.poll(publicPrice).toBe(201_000_000);
});

for (const { screen, save, read } of [
  { screen: 'UpdateCourse', save: 'ویرایش دوره', read: 'GetAdminCourseDetailById' },
  { screen: 'UpdateProduct', save: 'ویرایش', read: 'GetAdminProductDetailById' },
  { screen: 'UpdateArticle', save: 'ویرایش مقاله', read: 'GetArticleById' },
]) {
  const notice = 'ذخیره ی این فرم جای آن را می گیرد';

  test(`whoever saves in ${screen} in place of a waiting edit is told so`, async ({ page, signIn }) => {
    await signIn('superadmin');
    await page.goto(`/SuperAdminPanel/${screen}?take=36`);
    await card(page, '- ویرایش شده').first().click();
    await expect(page.getByRole('form').getByText(notice)).toBeVisible();
    await expect(page.getByRole('textbox', { name: 'توضیحات اصلی' })).toBeVisible();
    // Nothing has been changed yet, so there is nothing to save. The text filled in next is what
    // enables the button.
    await expect(button(page, save)).toBeDisabled();
    await page.getByLabel('توضیحات کوتاه').fill('کوتاه، ولی درست');
    await button(page, save).click();
    await expect(page.getByRole('alertdialog')).toContainText(notice);
  });

  test(`an edit that came while ${screen} was open isn't replaced unseen`, async ({ page, signIn }) => {
    await signIn('superadmin');
    await page.goto(`/SuperAdminPanel/${screen}?take=36`);
    // Leaves out the items marked as edited or under review, so the form opens on one that has no
    // waiting edit and gives no notice yet.
    const published = page
      .locator('app-item-card, app-teacher-article')
      .getByRole('button')
      .filter({ hasNotText: /ویرایش شده|درحال بررسی/ });
    await published.first().click();
    await page.getByLabel('توضیحات کوتاه').fill('کوتاه، ولی درست');
    // Set only after the form is open: its first read saw no edit, and the next one says that
    // there is one. The save has to read the item again to notice.
    await changeAnswer(page, read, { isEdited: true });
    await press(page, save);
    // The first press saves nothing. It tells about the edit and keeps the typed text, so that the
    // work isn't lost.
    await expect(toast(page, notice)).toBeVisible();
    await expect(page.getByRole('form').getByText(notice)).toBeVisible();
    await expect(page.getByLabel('توضیحات کوتاه')).toHaveValue('کوتاه، ولی درست');
    // A plain click, so that the text of the dialog can be checked before confirm answers it.
    await button(page, save).click();
    await expect(page.getByRole('alertdialog')).toContainText(notice);
    await confirm(page);
    await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
  });
}

test('an article that was switched off while its form was open can be saved all the same', async ({
  page,
  signIn,
  member,
}) => {
  const published = page
    .locator('app-teacher-article')
    .getByRole('button')
    .filter({ hasNotText: /ویرایش شده|درحال بررسی/ });
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/UpdateArticle?take=36');
  // Listening starts before the click, or the request could be gone before anyone waits for it.
  // Its query tells which article happened to be first.
  const read = page.waitForRequest(callsOf('GetArticleById'));
  await published.first().click();
  const id = Number(new URL((await read).url()).searchParams.get('id'));
  await page.getByLabel('توضیحات کوتاه').fill('کوتاه، ولی درست');
  // Switching the article off changes the record but brings no edit that the form would overwrite,
  // so the save below must not be held up.
  expect(await (await member('admin'))('Article/DeActiveArticleById', id)).toMatchObject({ status: 'Success' });
  await press(page, 'ویرایش مقاله');
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
});

test("an admin's correction of a profile says that it publishes the waiting edit", async ({ page, member }) => {
  const notice = 'با ذخیره، همه ی آن منتشر می شود';
  // The constant assertion keeps each role and field as its literal text, not as any string.
  for (const { role, own, field, text } of [
    { role: 'Teacher', own: 'teacher2', field: 'resume', text: 'رزومه ی تازه' },
    { role: 'Seller', own: 'seller2', field: 'telegram', text: '@taze' },
  ] as const) {
    const call = await member(own);
    // This answer serves three times: its id finds the account in the list, and its fields are
    // sent back twice with one of them changed.
    const { data } = await call<TeacherProfile>(`User/Get${role}ProfileEdit`);
    await page.goto(`/AdminPanel/Activate${role}?searchId=4&title=${data.id}`);
    await page.locator('app-account-card').click();
    await button(page, 'ویرایش').click();
    await expect(page.getByRole('form').getByText(notice)).toBeVisible();
    await button(page, 'ویرایش مشخصات').click();
    await expect(page.getByRole('alertdialog')).toContainText(notice);
    // Cancelled, so the first edit is still waiting when the owner sends the next one.
    await confirm(page, 'لغو');

    // The owner sends another edit while the admin still reads the first.
    await call(`User/Update${role}ProfileEdit`, { ...data, [field]: 'نیمه کاره' });
    // The form was filled from an edit that has since been replaced. The press must publish
    // neither, but load the newer text into the form.
    await press(page, 'ویرایش مشخصات');
    const boxes = page.getByRole('form').getByRole('textbox');
    // What is typed in a box is its value, not its text, so the values are read by hand. This
    // reading doesn't wait, which is why the next line polls it.
    const texts = () => boxes.evaluateAll((all) => all.map((box) => (box as HTMLInputElement).value));
    await expect.poll(texts).toContain('نیمه کاره');
    await button(page, 'برگششت').click();
    // The screen knows the half-finished edit, and a third one has come. The first approval only
    // brings up the new text; the second publishes it.
    await call(`User/Update${role}ProfileEdit`, { ...data, [field]: text });
    await press(page, 'تایید ویرایش');
    const edit = page.getByRole('region', { name: 'ویرایش ارسال شده' });
    await expect(edit).toContainText(text);
    await press(page, 'تایید ویرایش');
    await page.locator('app-account-card').click();
    await expect(page.getByRole('region', { name: 'پروفایل فعلی' })).toContainText(text);
    await button(page, 'ویرایش').click();
    // The form is awaited first, since a count of 0 would also hold before it had opened. With the
    // edit published, the notice has no more reason to appear.
    await expect(page.getByRole('form')).toBeVisible();
    await expect(page.getByText(notice)).toHaveCount(0);
  }
});

for (const kind of ['Course', 'Product']) {
  const first = (page: Page) => page.locator('app-item-card').getByRole('button').first();

  test(`${kind}VideoState plays a waiting video and activates it in place`, async ({ page, request, fault }) => {
    // A search by title gets nine pages with nothing on them, so the screen can't find the item
    // again by its name. Other answers are copied through JSON, whose reviver visits every nested
    // value and so changes the outside films at whatever depth they lie.
    await changeAnswer(page, `GetDeActiveVideo${kind}sByFilter`, (data: CoursePage) => {
      // Whoever searches for the item finds pages of newer ones with its name.
      if (data.title) return { ...data, pageCount: 9, courses: [], products: [] };
      // Of a film on the outside platform its identifier is enough.
      return JSON.parse(JSON.stringify(data), (_, value) =>
        value?.isAparat ? { ...value, videoUrl: 'kvfilm', hasPrediction: false } : value,
      );
    });
    await page.goto(`/AdminPanel/${kind}VideoState`);
    await first(page).click();
    const row = page.getByRole('button', { name: /^1- / });
    await row.click();
    // Fetches the film itself, since the element would be on the page even if its source led
    // nowhere.
    const film = await page.locator('video source').getAttribute('src');
    expect((await request.get(film!)).headers()['content-type']).toBe('video/mp4');

    // The second video is shown in a frame and has no download link.
    const outside = page.locator('app-item-video').nth(1);
    await outside.getByRole('button').first().click();
    await expect(outside.locator('app-video-frame')).toBeVisible();
    await expect(link(outside, 'دانلود')).toHaveCount(0);
    await outside.getByRole('button').first().click();

    // After the failed call the row must still say inactive. The same press succeeds next, because
    // the fault is spent.
    await fault({ operation: `${kind}/Active${kind}VideoById`, answer: 'Error', times: 1 });
    await press(page, 'فعال کردن');
    await expect(page.getByText('انجام نشد')).toBeVisible();
    await expect(row).toContainText('غیر فعال');
    await press(page, 'فعال کردن');
    await expect(button(page, 'غیر فعال کردن')).toBeVisible();

    // Opened again without a reload, the item must show the new state and not the one it was first
    // read with.
    await button(page, 'برگشت').click();
    await first(page).click();
    await expect(row.getByText('فعال', { exact: true })).toBeVisible();
    await page.reload();
    await first(page).click();
    await expect(page.locator('app-item-video')).toHaveCount(2);
  });

  test(`${kind}ImageState activates the image on show`, async ({ page }) => {
    await page.goto(`/AdminPanel/${kind}ImageState`);
    await first(page).click();
    await card(page, 'نمای نزدیک').click();
    await expect(button(page, 'غیر فعال')).toBeDisabled();
    // The gallery was opened on one image and now shows the next. The press has to activate the
    // one on show, and the two cards checked below tell them apart.
    await button(page, 'بعدی').click();
    // With the answer lost, the page can't tell whether the activation went through. The card must
    // still end up showing that it did.
    await loseAnswer(page, `Active${kind}ImageById`);
    await press(page, 'فعال');
    await readOutcomeIsUnknown(page);
    await expect(card(page, 'روی میز کار').getByText('فعال', { exact: true })).toBeVisible();
    await expect(card(page, 'نمای نزدیک')).toContainText('غیر فعال');

    await page.reload();
    await first(page).click();
    await expect(card(page, 'نمای نزدیک')).toBeVisible();
    // Read afresh, the list no longer holds the activated image, while the other still waits in
    // it.
    await expect(card(page, 'روی میز کار')).toHaveCount(0);
  });
}

for (const { sort, activate } of [
  { sort: 'Video', activate: 'فعال کردن' },
  { sort: 'Image', activate: 'فعال' },
] as const) {
  test(`Course${sort}State activates only what is on the screen`, async ({ page, member }) => {
    const [admin, keeper] = [await member('admin'), await member('superadmin')];
    const { data } = await admin<CoursePage>(`Course/GetDeActive${sort}CoursesByFilter`, { pageId: 1, takeEntity: 12 });
    const { id: courseId, name, courseVideos, courseImages } = data.courses[0];
    // Videos and images come under different names in the answer; this takes whichever list is
    // there.
    const medium = (courseVideos ?? courseImages)![0];
    // Reads the state past the admin's page. It gives undefined, not false, once the medium has
    // been deleted.
    const isActive = async () => {
      const all = await keeper<{ id: number; isActive: boolean }[]>(
        `Course/GetAdminCourseDetail${sort}sById`,
        courseId,
      );
      return all.data.find(({ id }) => id === medium.id)?.isActive;
    };
    const row = page.getByRole('button').filter({ hasText: /نمای/ }).first();
    /** An image's buttons stand in its gallery. */
    async function decide(act: string) {
      if (sort === 'Image') await row.click();
      await press(page, act);
    }

    // The key is made from the sort: "Video" is sent as video and "Image" as image. The old title
    // is stored before the screen opens, so that the change to the new one can be seen.
    await keeper(`Course/AdminAddOrUpdate${sort}`, {
      courseId,
      [sort.toLowerCase()]: { ...medium, title: 'نمای کهنه', courseTitle: 'نمای کهنه' },
    });
    await page.goto(`/AdminPanel/Course${sort}State`);
    await card(page, name).first().click();
    if (sort === 'Video') await row.click();
    await keeper(`Course/AdminAddOrUpdate${sort}`, {
      courseId,
      [sort.toLowerCase()]: { ...medium, title: 'نمای تازه', courseTitle: 'نمای تازه' },
    });
    // The title changed after the screen was read, so this press must show the new title and leave
    // the medium inactive. Only the second one activates it.
    await decide(activate);
    await expect(toast(page, isNews)).toBeVisible();
    await expect(row).toContainText('نمای تازه');
    expect(await isActive()).toBe(false);
    await decide(activate);
    await expect.poll(isActive).toBe(true);

    // The medium is gone while the screen still offers to switch it off. The button's name is the
    // first one with "غیر" before it.
    await keeper(`Course/AdminDelete${sort}`, medium.id);
    await decide(`غیر ${activate}`);
    await expect(toast(page, isGone)).toBeVisible();
    await expect(page.getByText('نمای تازه')).toHaveCount(0);
  });
}

// The state completes the name of the read, so "Edit" asks GetEditCoursesByFilter for a course
// that has an edit waiting.
for (const { done, state, segment, act } of [
  { done: 'ActiveEditCourseById', state: 'Edit', segment: 'دوره های ویرایش شده', act: 'تایید ویرایش' },
  { done: 'ActiveCourseById', state: 'DeActive', segment: 'دوره های غیر فعال', act: 'فعال کردن دوره' },
  { done: 'DeleteCourseById', state: '', segment: 'دوره های فعال', act: 'غیر فعال کردن دوره' },
]) {
  test(`an admin who comes after another one's ${done} is told that nothing is left to do`, async ({
    page,
    member,
  }) => {
    const other = await member('admin');
    const { data } = await other<CoursePage>(`Course/Get${state}CoursesByFilter`, { pageId: 1, takeEntity: 12 });
    const { id, name } = data.courses[0];
    await page.goto(`/AdminPanel/CourseState?title=${name}`);
    await button(page, segment).click();
    await card(page, name).click();
    // Waits until the page has read the course, so that the other admin surely acts after that and
    // not before.
    await expect(button(page, act)).toBeVisible();
    expect(await other(`Course/${done}`, id)).toMatchObject({ status: 'Success' });
    await press(page, act);
    await expect(toast(page, isGone)).toBeVisible();
    await expect(page.getByText(name)).toHaveCount(0);
  });
}

test('another segment keeps the search and begins at its first page', async ({ page }) => {
  const items = page.locator('app-item-card');
  // With one item to a page this is page 3. The other segment may have no such page, so the change
  // must go back to 1 but keep take and the search.
  await page.goto('/AdminPanel/CourseState?page=3&take=1&title=ا');
  await expect(items).toHaveCount(1);
  await button(page, 'دوره های ویرایش شده').click();
  await expect(items).toContainText('سوخت از صفر');
  await expect(page.getByRole('searchbox')).toHaveValue('ا');
  await expect(page).toHaveURL(/page=1&take=1/);
});

test('deciding on the last item of the last page leaves a way to those that still wait', async ({ page }) => {
  const items = page.locator('app-item-card');
  await page.goto('/AdminPanel/CourseState?page=3&take=1');
  await items.click();
  // Page 3 holds one item and is the last, so deciding on it leaves the page empty. The button for
  // the first page must remain as the way back.
  await press(page, 'فعال کردن دوره');
  await button(page, 'صفحه اول').click();
  await expect(page).toHaveURL(/page=1&take=1/);
  await expect(items).toContainText('درحال بررسی');
});

test('a page of another segment is still there after a reload', async ({ page }) => {
  const items = page.locator('app-item-card');
  await page.goto('/AdminPanel/CourseState?take=6');
  await button(page, 'دوره های فعال').click();
  await button(page, 'صفحه 2').first().click();
  // The button of the current page is disabled, so this waits for page 2 before its first item is
  // remembered.
  await expect(button(page, 'صفحه 2').first()).toBeDisabled();
  const first = await items.first().innerText();
  await page.reload();
  // The remembered text came from innerText, so the comparison uses it too; textContent would also
  // take in hidden text and other spacing.
  await expect(items.first()).toHaveText(first, { useInnerText: true });
  await expect(button(page, 'دوره های فعال')).toHaveAttribute('aria-pressed', 'true');
});
