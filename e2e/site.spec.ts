/*
 * Browser tests that drive the settings, off code, banner, question, e-mail and direct message
 * screens, then check the result from outside the form: in the body of the request sent, through
 * the API, in the outbox or on a public page. Steps within a test build on one another, since
 * later ones use the records and form contents left by earlier ones. Faults are set just before
 * the step that should meet them, and waits for responses or popups begin before the press that
 * causes them.
 */
import type { Page } from '@playwright/test';
import type { CourseVideo } from '../src/app/services/records/course.ts';
import type { SiteSetting } from '../src/app/services/records/site.ts';
import { loseAnswer } from './change-answer.ts';
import { button, confirm, noteToasts, press, readOutcomeIsUnknown, send, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

/**
 * The pattern is anchored at both ends, so the field for a link is not confused with the one for
 * the link's text; the optional tail admits a required mark such as " *". The name goes in
 * unescaped and must hold no pattern characters.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name: new RegExp(`^${name}\\W?\\*?$`) });
/**
 * Matches by substring, so it can yield several rows when codes share their text; such callers
 * must narrow it themselves.
 */
const row = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text });
const outbox = async (page: Page) => (await page.request.get('/outbox')).text();

test('the settings are saved whole, and a closed shop is closed at the next start', async ({ page, signIn, fault }) => {
  // Read before anything is edited, as the baseline for the comparison with the saved body further
  // down.
  const stored = (await (await page.request.get('/api/Site/GetSetting')).json()).data as SiteSetting;
  await signIn('superadmin');
  // Only the first reading fails, so the retry button gets the real settings and the form can be
  // filled.
  await fault({ operation: 'Site/GetSettingNoCache', answer: 'Error', times: 1 });
  await page.goto('/SuperAdminPanel/Setting');
  await button(page, 'تلاش دوباره').click();

  await field(page, 'آدرس ویدیو دویل').fill('https://video.example/v/abc12');
  await field(page, 'تلگرام').fill('javascript:alert(1)');
  await expect(page.getByText('فقط کد ویدیو را وارد کنید')).toBeVisible();
  // Both faulty fields are named together, in an order that is not the one they were filled in
  // here.
  await expect(page.getByText('کامل کنید: تلگرام، آدرس ویدیو دویل')).toBeVisible();
  await expect(button(page, 'ویرایش تنظیمات')).toBeDisabled();

  // Putting the stored value back leaves this field out of the expected changes.
  await field(page, 'آدرس ویدیو دویل').fill(stored.ridirIrovDwellVideo);
  await field(page, 'تلگرام').fill('https://telegram.example/new');
  await page.getByLabel('فروشگاه متوقف شود؟').check();
  await fault({ operation: 'Site/UpdateSetting', status: 500, times: 1 });
  await send(page, 'ویرایش تنظیمات', 'UpdateSetting');
  await expect(page).toHaveURL('/Page500');
  // The edits are not typed again after the error page, so the second sending proves that the form
  // kept them.
  await page.goBack();
  const sent = await send(page, 'ویرایش تنظیمات', 'UpdateSetting');
  const changes = { telegram: 'https://telegram.example/new', isProductDisabled: true };
  // toEqual ignores members that are undefined, so sentRecords has to be missing from the body,
  // while the untouched settings must come back exactly as they were stored.
  expect(sent).toEqual({ ...stored, sentRecords: undefined, ...changes });
  await expect(page.getByText('با موفقیت انجام شد')).toBeVisible();

  // An emptied date has to be stored as null, not as an empty string.
  await page.getByLabel('اعتبار تخفیف').fill('');
  await send(page, 'ویرایش تنظیمات', 'UpdateSetting');
  expect((await (await page.request.get('/api/Site/GetSetting')).json()).data.offDate).toBeNull();
  // A full load starts the application anew, so the closed shop is read from what was stored and
  // not from the memory of the settings screen.
  await page.goto('/Product');
  await expect(page.getByText('فروشگاه موقت تعطیل شده')).toBeVisible();
});

test('upkeep: a payment is settled once, videos follow their folder, blocked addresses open as text', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  const buyer = await member('buyer');
  // Asks as the buyer, so the address is the one a course member gets. Videos kept outside /films/
  // are passed over, and the course must have at least one inside it.
  const filed = async () => {
    const { data } = await buyer<CourseVideo[]>('Course/GetAuthCourseDetailVideosById2', 9);
    return data.find(({ videoUrl }) => videoUrl.startsWith('/films/'))!.videoUrl;
  };
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/Setting');

  await send(page, 'تایید تراکنش های خرید', 'CheckUnVerifyPayments');
  await expect(page.getByText('انجام شد')).toBeVisible();
  // The second run must find nothing left, which shows that the first one settled the payments.
  await send(page, 'تایید تراکنش های خرید', 'CheckUnVerifyPayments');
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();

  const before = await filed();
  await send(page, 'تغییر آدرس ویدیو های دوره', 'ForceChangeCourseVideosDirectoryName');
  const after = await filed();
  // Cutting the file name leaves the folder: /films/x/1.mp4 becomes /films/x/, which the screen
  // must show after the change.
  await expect(page.getByText(after.replace(/[^/]+$/, ''))).toBeVisible();
  expect((await page.request.get(before)).status()).toBe(404);
  expect((await page.request.get(after)).headers()['content-type']).toBe('video/mp4');

  // In one task: a busy device takes the press before it draws what was typed.
  const block = await button(page, 'بلوک کردن آی پی').elementHandle();
  // Setting the value from script fires no event, so input is dispatched by hand. Both that and
  // the click run before the page can render again, which separate Playwright actions would not
  // ensure. The button is passed as an element handle because a locator cannot be handed to
  // evaluate.
  await page.getByLabel('آدرس آی پی:').evaluate((box: HTMLInputElement, block) => {
    box.value = '۱۹۸.۵۱.۱۰۰.۹';
    box.dispatchEvent(new Event('input'));
    (block as HTMLElement).click();
  }, block);
  const [blocked] = await Promise.all([page.waitForResponse('**/SetBlockIp'), confirm(page)]);
  // The address was typed in Persian digits and has to be sent in Latin ones.
  expect(blocked.request().postDataJSON()).toMatchObject({ model: '198.51.100.9' });
  // Left without await on purpose: the popup opens during the next press, and awaiting it here
  // would block before that press.
  const opened = page.waitForEvent('popup');
  await send(page, 'لیست آی پی های بلوک شده', 'GetBlockIps');
  await expect((await opened).getByText('198.51.100.9')).toBeVisible();
  await fault({ operation: 'Site/GetBlockIps', answer: 'AccessDenied' });
  await send(page, 'لیست آی پی های بلوک شده', 'GetBlockIps');
  await expect(page.getByText('خطایی رخ داده است')).toBeVisible();
});

test('an off code is made, found by its id, changed with its minutes, deleted and restored', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('admin');
  await page.goto('/AdminPanel/OffCode');
  await field(page, 'کد تخفیف').fill('SPRING');
  await field(page, 'مبلغ تخفیف').fill('50000');
  await expect(page.getByText('کامل کنید: درصد تخفیف، تخفیف دوره')).toBeVisible();
  await field(page, 'درصد تخفیف').fill('۱۲');
  await field(page, 'مبلغ تخفیف').fill('');
  await page.getByLabel('تخفیف کالا؟').check();
  await page.getByLabel('زمان دار؟').check();
  // The code is marked as timed but no date has been filled in, so the press ends in a toast about
  // a past date.
  await button(page, 'ایجاد کد تخفیف').click();
  await expect(toast(page, 'تاریخ کد تخفیف گذشته است')).toBeVisible();
  await page.getByLabel('تاریخ').fill('2031-03-21T08:45');
  await send(page, 'ایجاد کد تخفیف', 'AddOffCodeByAdminId');
  await expect(field(page, 'کد تخفیف')).toHaveValue('');

  await button(page, 'ویرایش').click();
  // The percentage was typed as ۱۲, so finding 12% in the row shows that Persian digits were read
  // as a number.
  await row(page, 'SPRING').getByText('12%').click();
  await expect(field(page, 'کد تخفیف')).toHaveValue('SPRING');
  await field(page, 'کد تخفیف').fill('GONE');
  await button(page, 'ویرایش کد تخفیف').click();
  await expect(page.getByText('این کد در میان کد های حذف شده هست')).toBeVisible();
  await field(page, 'کد تخفیف').fill('SPRING');
  await page.getByLabel('نمایشی').check();

  // The list is read again on the way back from the error page, and the change waits to be sent once more.
  await fault({ operation: 'User/AddOffCodeByAdminId', status: 500, times: 1 });
  await send(page, 'ویرایش کد تخفیف', 'AddOffCodeByAdminId');
  await expect(page).toHaveURL('/Page500');
  // The wait is set up together with going back, so a quick answer is not missed. The list has to
  // be read before the change is sent again, to show that the reading does not overwrite the form.
  await Promise.all([page.waitForResponse('**/GetAdminAllOffCodes'), page.goBack()]);
  const sent = await send(page, 'ویرایش کد تخفیف', 'AddOffCodeByAdminId');
  // The minutes in 08:45 must survive being saved, listed, chosen for editing and sent again.
  expect(sent).toMatchObject({ offCode: 'SPRING', limitDate: '2031-03-21T08:45', isActive: true, isShow: true });

  const search = page.getByRole('searchbox', { name: 'آی دی تخفیف' });
  await search.fill('no number');
  await search.press('Enter');
  await expect(page.getByText('موردی یافت نشد')).toBeVisible();
  await search.fill('۲');
  await search.press('Enter');
  // An array given to toHaveText also fixes the number of rows: the search for ۲ must leave
  // exactly one.
  await expect(page.getByRole('region', { name: 'کد های تخفیف' }).getByRole('listitem')).toHaveText([/PARTS10/]);

  await send(page, 'حذف PARTS10', 'AdminDeleteOffCode', 'حذف');
  await expect(row(page, 'PARTS10')).toContainText('حذف شده');
  await send(page, 'برگرداندن PARTS10', 'AdminRestoreOffCode', 'برگرداندن');
  await expect(button(page, 'حذف PARTS10')).toBeVisible();
});

test('a search that has found nothing says so once, not again after a lost answer', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/OffCode');
  // The new code is filled in before the search, so that after switching back it can be sent at
  // once.
  await field(page, 'کد تخفیف').fill('SPRING');
  await field(page, 'درصد تخفیف').fill('12');
  await page.getByLabel('تخفیف کالا؟').check();
  await button(page, 'ویرایش').click();
  await page.getByRole('searchbox').fill('99999');
  await page.getByRole('searchbox').press('Enter');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await button(page, 'ایجاد').click();
  // Noting starts once the search's own toast has been seen, so what is collected belongs to the
  // lost answer.
  const told = await noteToasts(page);
  await loseAnswer(page, 'AddOffCodeByAdminId');
  const read = page.waitForResponse(callsOf('GetAdminAllOffCodesById'));
  await press(page, 'ایجاد کد تخفیف');
  // The search reading has to finish before the toasts are counted, or a repeated "not done" could
  // arrive after the check. The exact list below then allows nothing but the message about the
  // connection.
  await read;
  await readOutcomeIsUnknown(page);
  expect(await told()).toEqual(['اینترنت قطع است']);
});

test('a half-typed change outlasts the bin of another row, a search and a failed reading', async ({
  page,
  signIn,
  fault,
}) => {
  await signIn('admin');
  await page.goto('/AdminPanel/OffCode');
  await button(page, 'ویرایش').click();
  const codes = page.getByRole('region', { name: 'کد های تخفیف' }).getByRole('listitem');
  await row(page, 'COURSE500').getByRole('button').first().click();
  await field(page, 'مبلغ تخفیف').fill('1234');

  const question = page.getByRole('alertdialog');
  await button(page, 'حذف PARTS10').click();
  await expect(question).toContainText('PARTS10');
  // Refusing comes first, to show that asking about another row touches neither that row nor the
  // typed amount.
  await confirm(page, 'لغو');
  await expect(field(page, 'مبلغ تخفیف')).toHaveValue('1234');
  await expect(row(page, 'PARTS10')).not.toContainText('حذف شده');
  await send(page, 'حذف PARTS10', 'AdminDeleteOffCode', 'حذف');
  await expect(row(page, 'PARTS10')).toContainText('حذف شده');

  const search = page.getByRole('searchbox', { name: 'آی دی تخفیف' });
  await search.fill('2');
  await search.press('Enter');
  // The row being edited is no longer listed here, so the form cannot depend on finding it in the
  // list.
  await expect(codes).toHaveText([/PARTS10/]);
  await search.fill('');
  await fault({ operation: 'User/GetAdminAllOffCodes', status: 503, times: 1 });
  await search.press('Enter');
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  const { id, offCode, offPrice } = await send(page, 'ویرایش کد تخفیف', 'AddOffCodeByAdminId');
  // The id is reduced to whether it is positive, which is enough to show that the change still
  // belongs to a stored code.
  expect({ id: id > 0, offCode, offPrice }).toEqual({ id: true, offCode: 'COURSE500', offPrice: 1234 });
});

test('an off code keeps its text although a deleted one has the same', async ({ page, signIn }) => {
  await signIn('admin');
  await page.route('**/GetAdminAllOffCodes', async (route) => {
    const response = await route.fetch();
    const { status, data } = await response.json();
    // Adds a deleted copy of each code under an id from 900 up, so the second code's twin gets
    // 901. The route has to be in place before the page first reads the list.
    const twins = data.map((code: object, index: number) => ({ ...code, id: 900 + index, isDelete: true }));
    await route.fulfill({ response, json: { status, data: [...data, ...twins] } });
  });
  await page.goto('/AdminPanel/OffCode');
  await button(page, 'ویرایش').click();
  // The text now stands in two rows, so first() is needed; the id of 2 checked below confirms that
  // the original was chosen.
  await row(page, 'PARTS10').first().getByText('PARTS10').click();
  // Without exact, the label would also match longer ones that contain it.
  await page.getByLabel('فعال', { exact: true }).uncheck();
  const sent = await send(page, 'ویرایش کد تخفیف', 'AddOffCodeByAdminId');
  expect(sent).toMatchObject({ id: 2, offCode: 'PARTS10', isActive: false });
});

test('a new banner, link and common question reach the public', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel/ProductSliders');
  await field(page, 'عنوان').fill('جشنواره بهار');
  await field(page, 'آدرس تصویر').fill('/assets/images/slider/course-1.webp');
  await field(page, 'آدرس تصویر موبایل').fill('/assets/images/slider/course-1-phone.webp');
  await field(page, 'توضیحات').fill('بهار');
  await page.getByLabel('برای فروشگاه؟').check();
  await page.getByRole('form').getByRole('button', { name: 'درج' }).click();
  await confirm(page);
  await expect(page.getByText('با موفقیت انجام شد')).toBeVisible();

  await page.goto('/AdminPanel/HelpfulLink');
  await button(page, 'پرسش و پاسخ').click();
  await field(page, 'عنوان لینک').fill('انجمن');
  await send(page, 'ویرایش لینک', 'AddOrUpdateHelpfulLink');

  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/CommonQuestions');
  await field(page, 'عنوان').fill('ساعت کار؟');
  await field(page, 'پاسخ').fill('<b>هشت</b> تا پنج');
  await page.getByLabel('فعال?').check();
  await page.getByRole('form').getByRole('button', { name: 'درج' }).click();
  await expect(page.getByText('با موفقیت انجام شد')).toBeVisible();

  await page.goto('/CommonQuestions');
  // The tags have to be readable as text, which they would not be if the answer were rendered as
  // markup.
  await expect(page.getByRole('article').last()).toContainText('<b>هشت</b> تا پنج');
  await expect(page.getByRole('link', { name: 'انجمن' })).toBeAttached();
  await page.goto('/Product');
  await expect(page.getByTitle('جشنواره بهار').first()).toBeAttached();
});

test('an e-mail to all stands in the outbox; an emptied editor counts as empty', async ({ page, signIn }) => {
  await signIn('superadmin');
  await page.goto('/SuperAdminPanel/Email');
  await field(page, 'عنوان').fill('خبر تازه');
  await field(page, 'متن').pressSequentially('abcd');
  await expect(button(page, 'ارسال')).toBeEnabled();
  await field(page, 'متن').clear();
  await expect(button(page, 'ارسال')).toBeDisabled();
  await field(page, 'متن').fill('دوره تازه رسید');
  await page.getByLabel('ایمیل های تایید شده؟').uncheck();

  expect(await send(page, 'ارسال', 'AdminSendEmailToUsers', 'ارسال')).toMatchObject({ userId: 0, isVerified: false });
  // The editor holds its content as text rather than as a form value, hence toHaveText.
  await expect(field(page, 'متن')).toHaveText('');
  await expect(page.getByLabel('ایمیل های تایید شده؟')).toBeChecked();
  expect(await outbox(page)).toContain('<p>دوره تازه رسید</p>');
});

test('direct messages are for active admins, and keep the account for the next one', async ({ page, signIn }) => {
  await signIn('admin.waiting');
  await page.goto('/instagrambot');
  await expect(page).toHaveURL('/AccessDenied');

  await signIn('admin');
  await page.goto('/InstagramBot');
  await expect(page.getByLabel('پسورد')).toHaveValue('');
  // Found by label, because password inputs have no textbox role.
  await page.getByLabel('پسورد').fill('secret-word');
  await field(page, 'یوزر مقصد').fill('omid');
  await field(page, 'پیام').fill('سلام امید');
  await field(page, 'متن لینک').fill('ببین');
  await button(page, 'فالوئر ها').click();
  await expect(field(page, 'پیام')).toHaveValue('');
  await button(page, 'دایرکت').click();
  await button(page, 'ارسال').click();
  // This complaint can only appear if the link's text outlived the switch to the followers form
  // and back. The outbox check at the end shows the same for the message.
  await expect(page.getByText('لینک خالی است! اما متن لینک وجود دارد!')).toBeVisible();

  await field(page, 'لینک').fill('https://kalvenmora.example');
  await page.getByLabel('پروفایل هم ارسال شود؟').check();
  expect(await send(page, 'ارسال', 'InstagramBotUserDirectMsg', 'ارسال')).toMatchObject({ sendProfile: true });
  await expect(field(page, 'پیام')).toHaveValue('');
  // After sending, the message and the profile choice are reset while the password stays for the
  // next message.
  await expect(page.getByLabel('پسورد')).toHaveValue('secret-word');
  await expect(page.getByLabel('پروفایل هم ارسال شود؟')).not.toBeChecked();
  expect(await outbox(page)).toContain('سلام امید');
});
