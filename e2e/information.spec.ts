/*
 * Walks through the site's reading pages, from the story and contacts to the rules, the road map,
 * the support form and the common questions, as a visitor would. The tests find things by role and
 * visible Persian name, so a changed wording breaks them as a changed behaviour does. Failures are
 * arranged with `page.route`, a replaced browser function or the `fault` fixture. They have to be
 * in place before the step whose request they should meet, so the order of the lines within a test
 * matters.
 */
import { expect, test } from './fixtures.ts';

test('the about page changes between its story and its contacts, and leads to the terms of sale', async ({ page }) => {
  await page.goto('/about');
  await expect(page).toHaveTitle('کالونمورا - درباره ی ما | تماس با ما');
  // Counts frame components and any iframe outside one. A video is thus counted once, whether or
  // not its component has already put its own iframe in.
  await expect(page.locator('app-video-frame, iframe:not(app-video-frame *)')).toHaveCount(2);

  await page.getByRole('button', { name: 'راه های ارتباطی' }).click();
  const contacts = page.getByRole('list', { name: 'راه های ارتباطی' });
  await expect(contacts.getByRole('listitem')).toHaveCount(20);
  // The label keeps the local form, while the address has 0098 in place of the leading zero:
  // 09120000000 becomes 00989120000000.
  await expect(contacts.getByRole('link', { name: 'Phone: 09120000000' })).toHaveAttribute(
    'href',
    'tel:00989120000000',
  );
  // A count of 0 means that the videos have left the document; merely hidden ones would still be
  // counted.
  await expect(page.locator('app-video-frame, iframe:not(app-video-frame *)')).toHaveCount(0);

  await page.getByRole('link', { name: 'قوانین و شرایط خدمات' }).click();
  await expect(page.getByRole('heading', { name: 'قوه قهریه' })).toBeAttached();
});

test('the footer leads to the privacy policy, which gives way to the terms of use', async ({ page }) => {
  await page.goto('/payrules');
  await page.getByRole('link', { name: 'سیاست حفظ حریم خصوصی' }).click();
  await expect(page.getByRole('heading', { name: 'درباره کودکان' })).toBeAttached();

  // `pressed: false` finds the button only while it isn't the chosen one, so the click is sure to
  // be a change.
  await page.getByRole('button', { name: 'شرایط استفاده از خدمات', pressed: false }).click();
  await expect(page.getByRole('heading', { name: 'قانون حاکم' })).toBeAttached();
  await expect(page.getByRole('heading', { name: 'درباره کودکان' })).toHaveCount(0);
});

test('the road map leads to its six courses, in two columns from 1200 pixels on', async ({ page }) => {
  await page.goto('/ruruderira');
  const links = page.getByRole('list', { name: 'مسیر تیونر موفق' }).getByRole('heading').getByRole('link');
  await expect(links).toHaveCount(6);
  const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')));
  // `toEqual` compares the order, too: the courses stand in the order of the road map, not of
  // their ids.
  expect(addresses).toEqual([13, 12, 14, 10, 1, 21].map((id) => `/c/${id}`));

  // Links in one column share their right edge, where Persian lines begin, however long they are.
  // The number of different right edges is therefore the number of columns.
  const columns = () => links.evaluateAll((all) => new Set(all.map((link) => link.getBoundingClientRect().right)).size);
  await page.setViewportSize({ width: 1199, height: 800 });
  await expect.poll(columns).toBe(1);
  await page.setViewportSize({ width: 1200, height: 800 });
  await expect.poll(columns).toBe(2);

  // The round button covers nothing of what one reads on.
  const corners = page.locator('app-corner-buttons');
  await expect(corners).toHaveCSS('opacity', '1');
  // The wheel turns whatever lies under the pointer, so the pointer has to stand over the content
  // first.
  await page.mouse.move(300, 300);
  await page.mouse.wheel(0, 400);
  await expect(corners).toHaveCSS('opacity', '0');
  // After 400 pixels down, 100 up are enough to bring the button back.
  await page.mouse.wheel(0, -100);
  await expect(corners).toHaveCSS('opacity', '1');
});

test('a member writes to the support, and keeps the text when the captcha gives no token', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/suport');
  await page.getByLabel('عنوان').fill('پرداخت ناتمام');
  await page.getByLabel('توضیحات').fill('مبلغ از حسابم کم شد.');

  // Only the first request for the script is refused. The second press can succeed only if the
  // form asks for the script again.
  await page.route('**/captcha.js*', (route) => route.abort(), { times: 1 });
  await page.getByRole('button', { name: 'ارسال پیام' }).click();
  await expect(page.getByText('انجام نشد')).toBeVisible();
  await page.getByRole('button', { name: 'ارسال پیام' }).click();
  await expect(page.getByText('پیام شما ارسال شد')).toBeVisible();
  await expect(page).toHaveURL('/');
  // The notice alone would not show what was sent. Nothing has been typed again since the failure,
  // so finding the text here also proves that the form kept it.
  expect(await (await page.request.get('/outbox')).text()).toContain('مبلغ از حسابم کم شد.');
});

test('a contact is said to be copied only when it is', async ({ page, context, signIn }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn('buyer');
  await page.goto('/Suport');
  await page.getByRole('button', { name: '09120000000' }).click();
  await expect(page.getByText('کپی شد')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('09120000000');

  // Replaces the function in the page as it stands; a new `goto` would bring the browser's own
  // back. The second press must then tell of the failure.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error('Refused'))));
  await page.getByRole('button', { name: '09120000000' }).click();
  await expect(page.getByText('انجام نشد')).toBeVisible();
});

test('a contact can be copied over plain HTTP', async ({ page, server, signIn }) => {
  await signIn('buyer');
  const session = await page.context().storageState();
  // Browsers count localhost as secure even over HTTP, so another host name is needed to be
  // without `navigator.clipboard`. Local storage belongs to one origin, hence a plain text file of
  // that host is opened first, and the session is written there before the application starts.
  await page.goto(`${server.replace('localhost', 'site.example')}/robots.txt`);
  for (const { name, value } of session.origins[0].localStorage)
    await page.evaluate(([name, value]) => localStorage.setItem(name, value), [name, value]);
  await page.goto(`${server.replace('localhost', 'site.example')}/Suport`);
  await page.getByRole('button', { name: '09120000000' }).click();
  await expect(page.getByText('کپی شد')).toBeVisible();
  await expect(page.getByRole('button', { name: '09120000000' })).toBeFocused();
  // Pastes by keyboard, because the clipboard can't be read by script on this origin.
  await page.getByLabel('توضیحات').press('Control+V');
  await expect(page.getByLabel('توضیحات')).toHaveValue('09120000000');
});

test('common questions can be asked for again, and stay when a later read fails', async ({ page, fault }) => {
  const fail = (times: number) => fault({ operation: 'Site/GetAllCommonQuestions', status: 503, times });
  // The served page asks early, and the screen once more when that has failed.
  await fail(2);
  await page.goto('/CommonQuestions');
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(page.getByRole('article')).toHaveCount(6);

  await page.getByRole('link', { name: 'درباره ما | تماس با ما' }).click();
  await expect(page.getByRole('heading', { name: 'تاریخچه:' })).toBeVisible();
  // Makes sure that no older notice can satisfy the same check after the step back.
  await expect(page.getByText('انجام نشد')).toHaveCount(0);
  await fail(1);
  await page.goBack();
  await expect(page.getByText('انجام نشد')).toBeVisible();
  // The six articles come from the earlier read, as the new one has just failed.
  await expect(page.getByRole('article')).toHaveCount(6);
});
