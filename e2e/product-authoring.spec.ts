/*
 * Drives the product screens of sellers, admins and the super admin in a browser, checking both
 * what the page shows and what it sends. Tests sign in, reach a product through pick, type through
 * fill, and use send to press a button and get back what was posted to the named operation. The
 * functions that member gives call the server directly as another account, so data can change
 * behind a page that is already open. Failures and altered answers come from fault, changeAnswer,
 * holdAnswer or a route, and must be set up before the action whose request they concern.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import type { ProductDesign, ProductDetail, ProductPage } from '../src/app/services/records/product.ts';
import { changeAnswer, holdAnswer } from './change-answer.ts';
import { button, card, press, send, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';

/**
 * Matches a list entry such as "2- title", whatever its number. The pattern is open at the end, so
 * a bare title matches in any state, and a caller can append the state it expects.
 */
const row = (page: Page, title: string) => page.getByRole('button', { name: new RegExp(`^\\d+- ${title}`) });
/**
 * Unlike row, this is anchored at both ends, so a label does not match a longer one that starts
 * with it. The optional star allows for a required field.
 */
const box = (page: Page, label: string) =>
  page.getByRole('form').getByRole('textbox', { name: new RegExp(`^${label}( \\*)?$`) });

/**
 * Boxes are filled one after another in key order, each replacing what was there. An empty string
 * therefore clears a box.
 */
async function fill(page: Page, values: Record<string, string>) {
  for (const [label, text] of Object.entries(values)) await box(page, label).fill(text);
}

/**
 * The title in the address narrows the list before the card is clicked, so the product is found
 * whichever page of the full list it is on.
 */
async function pick(page: Page, screen: string, name: string) {
  await page.goto(`${screen}?title=${name}`);
  await card(page, name).click();
}

// Follows one product through approval and sale. The blue design starts at price 7000 with 5 in
// stock; its edit asks for 9000 and 8. A purchase before approval still costs 7000 and leaves 4,
// and approval then gives 9000 and 7, because the unit sold is also taken off the edited stock.
test('a product goes from its seller past the admin to a buyer, and so does a new price', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  test.slow();
  const [admin, buyer] = [await member('admin'), await member('buyer')];
  const name = 'کلاهک سوپاپ';
  await signIn('seller');
  await page.goto('/SellerPanel/AddProduct');
  // The price is typed in Persian digits and has to arrive as the number 5000 in the request
  // checked below.
  await fill(page, {
    'عنوان محصول': name,
    'قیمت به تومان': '۵۰۰۰',
    'توضیحات کوتاه': 'سبک و بادوام است',
    'توضیحات اصلی': 'از آلومینیوم تراشیده',
  });
  await page.getByLabel('محصول رنگ و طرح بندی دارد؟').check();
  await page.getByRole('radio', { name: 'با تخفیف' }).check();
  await expect(button(page, 'ایجاد محصول')).toBeDisabled();
  // 6000 is above the price of 5000, yet it enables the button: this rule is checked on pressing.
  // The missing category is reported first, so the discount message shows up after a category is
  // ticked.
  await fill(page, { 'قیمت تخفیف خورده به تومان': '6000' });
  await press(page, 'ایجاد محصول');
  await expect(toast(page, 'گروهی انتخاب نشده است')).toBeVisible();
  await page.getByRole('group', { name: 'تیونینگ', exact: true }).getByRole('checkbox').first().check();
  await press(page, 'ایجاد محصول');
  await expect(toast(page, 'تخفیف بیشتر از قیمت اصلی است')).toBeVisible();
  // Back on cash, the 6000 typed earlier must not be sent: offPrice is expected to be 0.
  await page.getByRole('radio', { name: 'نقدی' }).check();

  // One failure is used up by the first press. The second press sends the same form without
  // retyping, which shows that a failed save keeps the input.
  await fault({ operation: 'AddOrUpdateProduct', status: 503, times: 1 });
  await press(page, 'ایجاد محصول');
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  const sent = await send(page, 'ایجاد محصول', 'AddOrUpdateProduct');
  expect(sent).toMatchObject({
    productId: null,
    productName: name,
    price: 5000,
    offPrice: 0,
    point: 100,
    isActive: false,
  });
  // toMatchObject ignores extra and missing keys beyond those it lists, so the count catches a
  // field that is dropped from the request or added to it.
  expect(Object.keys(sent)).toHaveLength(51);
  await expect(page).toHaveURL('/SellerPanel');

  await pick(page, '/SellerPanel/ProductDesigns', name);
  await expect(box(page, 'تعداد')).toHaveValue('0');
  await fill(page, { عنوان: 'قرمز' });
  await expect(page.getByText('کامل کنید: قیمت به تومان، وزن')).toBeVisible();
  for (const title of ['قرمز', 'آبی']) {
    await fill(page, { عنوان: title, 'قیمت به تومان': '7000', 'قیمت با تخفیف به تومان': '0', تعداد: '5', وزن: '40' });
    // The wait starts together with the press, since a response that came before the wait began
    // would be missed.
    await Promise.all([page.waitForResponse(/DesignsEditById/), press(page, 'درج')]);
    // The emptied box shows that the form has been reset. Filling in the second design earlier
    // could lose its values to that reset.
    await expect(box(page, 'تعداد')).toHaveValue('');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }

  const { id } = (await admin<ProductPage>('Product/GetAdminProductsByFilter', { title: name })).data.products[0];
  const publicDesigns = async () =>
    (await buyer<ProductDesign[]>('Product/GetProductDetailProductDesignsById', id)).data;
  // Activating the product does not activate its designs, so the public list stays empty until the
  // admin has activated them below.
  await admin('Product/ActiveProductById', id);
  expect(await publicDesigns()).toEqual([]);
  await signIn('admin');
  await pick(page, '/AdminPanel/ProductDesigns', name);
  await button(page, 'ویرایش').click();
  for (const title of ['قرمز', 'آبی']) {
    await row(page, title).click();
    await press(page, 'فعال سازی');
    await expect(row(page, `${title} فعال`)).toBeVisible();
  }

  await signIn('seller');
  await pick(page, '/SellerPanel/ProductDesigns', name);
  await button(page, 'ویرایش').click();
  await row(page, 'آبی').click();
  // 9001 is one above the price, the smallest whole discount price that must be refused.
  await fill(page, { 'قیمت به تومان': '9000', 'قیمت با تخفیف به تومان': '9001', تعداد: '8' });
  await button(page, 'ویرایش').last().click();
  await expect(toast(page, 'تخفیف بیشتر از قیمت اصلی است')).toBeVisible();
  await fill(page, { 'قیمت با تخفیف به تومان': '0' });
  const blue = await send(page, 'ویرایش', 'AddOrUpdateDesign');
  await expect(row(page, 'آبی فعال - ویرایش شده')).toBeVisible();

  await buyer('Order/AddProductById', { productId: id, designId: blue.id, count: 1, orderSendTypeId: 1 });
  await signIn('buyer');
  await page.goto('/Cart');
  await page.getByRole('radio', { name: 'خانه' }).check();
  await page.getByRole('radio', { name: 'درگاه پرداخت آنلاین' }).check();
  await page.getByRole('checkbox', { name: 'شرایط خدمات' }).check();
  await button(page, 'ثبت و پرداخت نهایی').click();
  await expect(page).toHaveURL(/StartPay/);
  await page.getByRole('button', { name: 'پرداخت' }).click();
  // Payment takes effect some time after the click, hence the poll. Index 1 is the blue design,
  // which was inserted second.
  await expect.poll(async () => (await publicDesigns())[1]).toMatchObject({ price: 7000, count: 4 });

  await admin('Product/VerifyDesignEdit', blue.id);
  expect((await publicDesigns())[1]).toMatchObject({ price: 9000, count: 7 });
});

test('the form sends back what it has loaded, and 0 for what is switched off', async ({ page, signIn, fault }) => {
  // The zeros decide how the switches load: a discountPercent of 5 ticks the percentage box for
  // bulk orders, while a referableReducePercent of 0 leaves the one for returns unticked.
  const stored: Partial<ProductDetail> = {
    ...{
      hasDiscountLargeOrder: true,
      discountOrderCount: 4,
      discountPrice: 0,
      maxDiscountPrice: 900,
      discountPercent: 5,
    },
    ...{ referable: true, referableReducePrice: 0, referableReducePercent: 0, portionPrice: 2500, portionPercent: 0 },
  };
  const save = () => send(page, 'ویرایش', 'AddOrUpdateProduct');
  await changeAnswer(page, 'GetProductEditById', stored);
  // The first two saves are refused so that the form stays open for more changes. The third one
  // succeeds and leads back to the list.
  await fault({ operation: 'AddOrUpdateProduct', answer: 'Error', times: 2 });
  await signIn('seller');
  await pick(page, '/SellerPanel/UpdateProduct', 'روکش حرارتی توربو');
  await expect(page.getByText('کارمزد فروش این کالا')).toHaveText(/2,500 تومان/);
  await expect(page.getByLabel('تخفیف با درصد؟')).toBeChecked();
  await expect(page.getByLabel('میزان کسر مبلغ درصدی باشد؟')).not.toBeChecked();
  await expect(box(page, 'توضیحات اصلی')).toBeVisible();
  expect((await new AxeBuilder({ page }).analyze()).violations).toEqual([]);
  // The loaded values go back unchanged except portionPrice: the seller sees 2500 on the page, but
  // the form sends 0 for it.
  expect(await save()).toMatchObject({ ...stored, productId: 62, portionPrice: 0 });

  await page.getByLabel('تخفیف با درصد؟').uncheck();
  await page.getByLabel('میزان کسر مبلغ درصدی باشد؟').check();
  // A cleared box is sent as null, whereas the percentage that was switched off is sent as 0.
  await fill(page, { 'مبلغ تخفیف فروش عمده به تومان': '', 'درصد کسر شده بابت مرجوع': '2' });
  expect(await save()).toMatchObject({
    ...{ discountPrice: null, maxDiscountPrice: 900, discountPercent: 0 },
    ...{ referableReducePrice: 0, referableReducePercent: 2 },
  });

  // The discount must stay below the price of the smallest bulk order. With 4 pieces at 1000 that
  // is 4000, so 4000 is refused and 3999 passes.
  await fill(page, { 'قیمت به تومان': '1000', 'مبلغ تخفیف فروش عمده به تومان': '4000' });
  await expect(page.getByText('کامل کنید: مبلغ تخفیف فروش عمده به تومان')).toBeVisible();
  await fill(page, { 'مبلغ تخفیف فروش عمده به تومان': '3999' });
  await expect(button(page, 'ویرایش')).toBeEnabled();

  await fill(page, { 'درصد کسر شده بابت مرجوع': '101' });
  // Switching returns off does not excuse the 101 percent, which is still asked for. It is
  // switched on again so that the value can be corrected.
  await page.getByLabel('امکان مرجوعی دارد؟').uncheck();
  await expect(page.getByText('کامل کنید: درصد کسر شده')).toBeVisible();
  await page.getByLabel('امکان مرجوعی دارد؟').check();
  await fill(page, { 'درصد کسر شده بابت مرجوع': '3', 'تعداد سفارش عمده برای تخفیف بیشتر': '1' });
  await page.getByLabel('امکان مرجوعی دارد؟').uncheck();
  await expect(page.getByText('کامل کنید: تعداد سفارش عمده')).toBeVisible();
  // Here switching off does drop the invalid order count of 1: the save goes through and sends 0.
  await page.getByLabel('تخفیف در صورت سفارش بالا دارد؟').uncheck();
  // The wait is set up before saving, because the list is requested as soon as the save succeeds.
  // Its request no longer carries the title that pick searched for.
  const list = page.waitForRequest(/GetSellerProductsByFilter/);
  expect(await save()).toMatchObject({ discountOrderCount: 0, maxDiscountPrice: 0, referableReducePercent: 0 });
  expect((await list).postDataJSON()).toMatchObject({ isFiltered: false, pageId: 1, title: null });

  await expect(card(page, 'کیت لوله‌کشی روغن توربو')).toBeVisible();
});

// Each row names the account, its screen, the operation that loads the form and the one that saves
// it.
for (const [account, screen, read, save] of [
  ['seller', '/SellerPanel/UpdateProduct', 'GetProductEditById', 'AddOrUpdateProduct'],
  ['superadmin', '/SuperAdminPanel/UpdateProduct', 'GetAdminProductDetailById', 'AdminUpdateProduct'],
  ['seller', '/SellerPanel/ProductDesigns', 'GetSellerProductDetailDesignsEditById', 'AddOrUpdateDesign'],
  ['admin', '/AdminPanel/ProductDesigns', 'GetAdminProductDetailDesignsById', 'AdminAddOrUpdateDesign'],
] as const) {
  test(`${screen} puts nothing on sale again that was sold while its form was open`, async ({
    page,
    signIn,
    fault,
  }) => {
    const ofDesign = screen.endsWith('Designs');
    // Makes the form open with a stock of 999, as if later sales had not happened yet. The true
    // stock is 10 for the design and 52 for the product.
    const unsold = (stored: object) => ({ ...stored, count: 999 });
    await signIn(account);
    await changeAnswer(page, read, (data) => (Array.isArray(data) ? data.map(unsold) : unsold(data)));
    await pick(page, screen, 'ست شلنگ سیلیکونی');
    if (ofDesign) await button(page, 'ویرایش').click();
    if (ofDesign) await row(page, 'آبی').click();
    await expect(box(page, ofDesign ? 'تعداد' : 'موجودی')).toHaveValue('999');
    // From here on, reads give the real stock again. Saving must read it afresh, because the form
    // still holds 999.
    await page.unroute(callsOf(read));
    await box(page, ofDesign ? 'عنوان' : 'عنوان محصول').fill('شلنگ آبی');
    // The read that precedes the save fails once. The form must then stop with a message instead
    // of sending its outdated 999; the next press reads again and saves.
    await fault({ operation: read, status: 504, times: 1 });
    await press(page, 'ویرایش');
    await expect(toast(page, 'انجام نشد')).toBeVisible();
    expect(await send(page, 'ویرایش', save)).toMatchObject({ count: ofDesign ? 10 : 52 });
  });
}

test('a product that its seller leaves while it is being saved is not stored as a new one', async ({
  page,
  signIn,
}) => {
  await signIn('seller');
  await pick(page, '/SellerPanel/UpdateProduct', 'روکش حرارتی توربو');
  await fill(page, { 'عنوان محصول': 'روکش تازه' });
  // Held back only after the box has been filled, since the form itself loads through the same
  // operation. What waits now is the read made on saving.
  const letCome = await holdAnswer(page, 'GetProductEditById');
  await press(page, 'ویرایش');
  await page.goBack();
  // The form has to be gone before the answer is let through, or the test would not cover leaving
  // early. The request must still carry id 62, not the null of a new product.
  await expect(page.getByRole('form')).toHaveCount(0);
  const sent = page.waitForRequest(callsOf('AddOrUpdateProduct'));
  letCome();
  expect((await sent).postDataJSON()).toMatchObject({ productId: 62, productName: 'روکش تازه' });
});

test('categories that did not come are read again, and what is typed stays', async ({ page, signIn, fault }) => {
  await signIn('seller');
  await fault({ operation: 'GetAllProductsCategory', status: 503, times: 1 });
  await page.goto('/SellerPanel/AddProduct');
  await fill(page, { 'عنوان محصول': 'کلاهک سوپاپ' });
  await button(page, 'تلاش دوباره').click();
  await page.getByRole('checkbox', { name: 'صندلی' }).check();
  await expect(box(page, 'عنوان محصول')).toHaveValue('کلاهک سوپاپ');
});

// isEdited being false shows that the change was stored directly, without waiting for approval as
// a seller's edit does.
test("the super admin's changes count at once", async ({ page, signIn, member }) => {
  const name = 'روکش حرارتی توربو';
  await signIn('superadmin');
  await page.goto(`/SuperAdminPanel/UpdateProduct?page=1&take=12&title=${name}&sortId=0`);
  await card(page, name).click();
  await page.getByRole('radio', { name: 'با تخفیف' }).check();
  await expect(button(page, 'ویرایش')).toBeDisabled();
  await fill(page, { 'قیمت تخفیف خورده به تومان': '9000', 'سهم درصدی کالونمورا': '25' });
  await page.getByLabel('تماس برای قیمت؟').check();
  await press(page, 'ویرایش');
  await expect(card(page, 'کیت لوله‌کشی روغن توربو')).toBeVisible();
  const { data } = await (await member('superadmin'))('Product/GetAdminProductDetailById', 62);
  expect(data).toMatchObject({ portionPercent: 25, isCallOnly: true, isEdited: false });

  // The address still names the former search, which can be made again all the same.
  await page.getByPlaceholder('جستجو کنید').last().fill(name);
  await page.keyboard.press('Enter');
  // The absence of the other product is what proves the filter, as the wanted card could be in the
  // unfiltered list too.
  await expect(card(page, 'کیت لوله‌کشی روغن توربو')).toHaveCount(0);
  await expect(card(page, name)).toBeVisible();
});

test('a review pairs each design with its own edit, and keeps what it has accepted', async ({
  page,
  signIn,
  member,
  fault,
}) => {
  const admin = await member('admin');
  const { name } = (await admin<ProductDetail>('Product/GetProductDetailById', 43)).data;
  // Edits have ids of their own, and may come in any order or not at all.
  await page.route(/DesignsEditById/, async (route) => {
    const { data } = await (await route.fetch()).json();
    // Design 430 loses its edit, the other edits get shifted ids and new titles, and the order is
    // reversed. Pairing by position or by id would go wrong; productDesignId alone still leads to
    // the right design.
    const edits = (data as ProductDesign[])
      .filter(({ productDesignId }) => productDesignId !== 430)
      .map((edit) => ({ ...edit, id: edit.id + 1, title: `${edit.title} نو` }));
    await route.fulfill({ json: { status: 'Success', data: edits.reverse() } });
  });
  await signIn('admin');
  // A list that is refused does not open as an empty one.
  await fault({ operation: 'GetAdminProductDetailDesignsById', answer: 'Error', times: 1 });
  await pick(page, '/AdminPanel/ProductDesigns', name);
  await expect(toast(page, 'انجام نشد')).toBeVisible();
  await card(page, name).click();
  await button(page, 'ویرایش').click();
  expect(await send(page, 'حذف 1- دوخت سفید', 'AdminDeleteDesign', 'حذف')).toBe(430);

  await row(page, 'دوخت قرمز فعال - ویرایش شده').click();
  await expect(button(page, 'تایید ویرایش')).toBeInViewport();
  const theirs = page.getByRole('region', { name: 'نسخه ی فروشنده' });
  await expect(theirs.getByLabel('عنوان')).toHaveValue('دوخت قرمز نو');
  for (const label of ['عنوان', 'توضیحات', 'قیمت به تومان', 'قابل نمایش']) {
    await expect(theirs.getByLabel(label, { exact: true })).not.toBeEditable();
  }
  // An array must match in number as well, so the title and the price are marked as changed and
  // nothing else is.
  await expect(page.getByRole('insertion')).toHaveText(['دوخت قرمز نو', '3,890,000 تومان']);
  expect((await new AxeBuilder({ page }).analyze()).violations).toEqual([]);
  // The id sent is the design's own 431, not the shifted id of the edit.
  expect(await send(page, 'تایید ویرایش', 'VerifyDesignEdit')).toBe(431);
  await expect(button(page, 'تایید ویرایش')).toHaveCount(0);
  // The pressed button disappears, so focus has to move to a control that remains, or keyboard
  // users would lose their place.
  await expect(button(page, 'غیر فعال کردن')).toBeFocused();

  await row(page, 'دوخت نارنجی').click();
  // Leaving the design and coming back must show the accepted title with nothing left to save. The
  // next save then carries the accepted price along with the new weight.
  await row(page, 'دوخت قرمز نو').click();
  await expect(page.getByText('چیزی تغییر نکرده است')).toBeVisible();
  await fill(page, { وزن: '1300' });
  expect(await send(page, 'ویرایش', 'AdminAddOrUpdateDesign')).toMatchObject({ id: 431, price: 3_890_000 });

  // An edit that comes now isn't replaced unseen.
  const seller = await member('seller2');
  await row(page, 'دوخت قرمز').click();
  await fill(page, { وزن: '1400' });
  const { data: designs } = await admin<ProductDesign[]>('Product/GetAdminProductDetailDesignsById', 43);
  const design = designs.find(({ id }) => id === 431)!;
  expect(await seller('Product/AddOrUpdateDesign', { ...design, price: 4_000_000 })).toMatchObject({
    status: 'Success',
  });
  // This press does not save yet: it brings up the seller's new price and a warning that saving
  // replaces it. The second press saves, with the typed weight of 1400 intact.
  await press(page, 'ویرایش');
  await expect(page.getByRole('form').getByText('ذخیره ی این فرم جای آن را می گیرد')).toBeVisible();
  await expect(page.getByRole('insertion')).toContainText(['4,000,000 تومان']);
  expect(await send(page, 'ویرایش', 'AdminAddOrUpdateDesign')).toMatchObject({ weight: 1400 });
});

test('a design that was just activated is no new edit, and one that was deleted elsewhere goes', async ({
  page,
  signIn,
  member,
}) => {
  const [seller, admin] = [await member('seller2'), await member('admin')];
  const { name } = (await admin<ProductDetail>('Product/GetProductDetailById', 43)).data;
  const { data: designs } = await admin<ProductDesign[]>('Product/GetAdminProductDetailDesignsById', 43);
  // Gives the first design a pending edit. Activating the design changes it while that edit is on
  // screen, and the approval must still go through on the first press.
  await seller('Product/AddOrUpdateDesign', { ...designs[0], price: 4_000_000 });
  await signIn('admin');
  await pick(page, '/AdminPanel/ProductDesigns', name);
  await button(page, 'ویرایش').click();
  await row(page, designs[0].title).click();
  await press(page, 'فعال سازی');
  await expect(button(page, 'غیر فعال کردن')).toBeVisible();
  expect(await send(page, 'تایید ویرایش', 'VerifyDesignEdit')).toBe(designs[0].id);
  await expect(button(page, 'تایید ویرایش')).toHaveCount(0);

  await row(page, designs[1].title).click();
  // Deleted behind the open page, so the approval finds no such design. The page must say so and
  // drop the row.
  await admin('Product/AdminDeleteDesign', designs[1].id);
  await press(page, 'تایید ویرایش');
  await expect(toast(page, 'این مورد دیگر در این لیست نیست')).toBeVisible();
  await expect(row(page, designs[1].title)).toHaveCount(0);
  await expect(button(page, 'تایید ویرایش')).toHaveCount(0);
});

/**
 * The title must stay the first key in these three objects, because the test below renames the
 * entry through Object.keys(values)[0].
 */
const feature = { عنوان: 'مورد تازه' };
const video = { 'عنوان ویدئو': 'مورد تازه', 'آدرس ویدئو فشرده شده': 'film.mp4' };
const image = { 'عنوان تصویر': 'مورد تازه', 'آدرس تصویر': '/a.webp' };

// The last column is appended to the button names and brings its own leading space; where it is
// empty, the buttons carry the bare verb.
for (const [account, screen, values, noun] of [
  ['seller', '/SellerPanel/FurtherDetail', feature, ''],
  ['admin', '/AdminPanel/FurtherDetail', feature, ''],
  ['seller', '/SellerPanel/AddVideo', video, ''],
  ['superadmin', '/SuperAdminPanel/UpdateProductVideo', video, ' ویدیو'],
  ['seller', '/SellerPanel/AddImage', image, ''],
  ['superadmin', '/SuperAdminPanel/UpdateProductPhoto', image, ' تصویر'],
] as const) {
  test(`${screen} adds, changes and deletes`, async ({ page, signIn }) => {
    await signIn(account);
    await pick(page, screen, 'روکش حرارتی توربو');
    await fill(page, values);
    await press(page, `درج${noun}`);
    await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
    await button(page, 'ویرایش').click();
    await page.getByRole('button', { name: /مورد تازه غیر فعال/ }).click();
    await fill(page, { [Object.keys(values)[0]]: 'مورد بهتر' });
    await press(page, `ویرایش${noun}`);
    // Finding the delete button by the new title also proves that the change was stored. The
    // closing message requires that the product had no other entries on this screen.
    await page.getByRole('button', { name: /^حذف .*مورد بهتر/ }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'حذف' }).click();
    await expect(page.getByText(/^هنوز .* درج نشده است$/)).toBeVisible();
  });
}
