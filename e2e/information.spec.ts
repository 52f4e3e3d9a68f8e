import { expect, test } from './fixtures.ts';

test('the about page changes between its story and its contacts, and leads to the terms of sale', async ({ page }) => {
  await page.goto('/about');
  await expect(page).toHaveTitle('کالونمورا - درباره ی ما | تماس با ما');
  await expect(page.locator('iframe')).toHaveCount(2);

  await page.getByRole('button', { name: 'راه های ارتباطی' }).click();
  const contacts = page.getByRole('list', { name: 'راه های ارتباطی' });
  await expect(contacts.getByRole('listitem')).toHaveCount(20);
  await expect(contacts.getByRole('link', { name: 'Phone: 09120000000' })).toHaveAttribute(
    'href',
    'tel:00989120000000',
  );
  await expect(page.locator('iframe')).toHaveCount(0);

  await page.getByRole('link', { name: 'قوانین و شرایط خدمات' }).click();
  await expect(page.getByRole('heading', { name: 'قوه قهریه' })).toBeAttached();
});

test('the footer leads to the privacy policy, which gives way to the terms of use', async ({ page }) => {
  await page.goto('/payrules');
  await page.getByRole('heading', { name: 'قوه قهریه' }).hover();
  await page.mouse.wheel(0, 2000);
  await page.getByRole('link', { name: 'سیاست حفظ حریم خصوصی' }).click();
  await expect(page.getByRole('heading', { name: 'درباره کودکان' })).toBeAttached();

  await page.getByRole('button', { name: 'شرایط استفاده از خدمات', pressed: false }).click();
  await expect(page.getByRole('heading', { name: 'قانون حاکم' })).toBeAttached();
  await expect(page.getByRole('heading', { name: 'درباره کودکان' })).toHaveCount(0);
});

test('the road map leads to its six courses, in two columns from 1200 pixels on', async ({ page }) => {
  await page.goto('/ruruderira');
  const links = page.getByRole('list', { name: 'مسیر تیونر موفق' }).getByRole('heading').getByRole('link');
  await expect(links).toHaveCount(6);
  const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')));
  expect(addresses).toEqual([13, 12, 14, 10, 1, 21].map((id) => `/c/${id}`));

  const columns = () => links.evaluateAll((all) => new Set(all.map((link) => link.getBoundingClientRect().right)).size);
  await page.setViewportSize({ width: 1199, height: 800 });
  await expect.poll(columns).toBe(1);
  await page.setViewportSize({ width: 1200, height: 800 });
  await expect.poll(columns).toBe(2);
});
