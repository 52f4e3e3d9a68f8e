/*
 * Compares what a page shows before its application has started with what the application then
 * draws in its place. `openSlowly` holds the main script back, so a test can look at the opening
 * for as long as it needs, and `letCome` releases the script. The opening has to be read and
 * measured before that call, because it is gone afterwards.
 */
import type { Page } from '@playwright/test';
import { changeAnswer } from './change-answer.ts';
import { expect, test } from './fixtures.ts';

/** Opens an address and holds the application back; answers the frame's opening, and what lets the application come. */
async function openSlowly(page: Page, address: string) {
  // The promise runs its function at once, so `letCome` is set before anything can call it; the
  // `!` tells the compiler so.
  let letCome!: () => void;
  const isLetCome = new Promise<void>((done) => (letCome = done));
  await page.route('**/main-*.js', (route) => isLetCome.then(() => route.continue()), { times: 1 });
  // The load event waits for the script that is held back, so waiting for it would never end.
  // `commit` returns as soon as the answer begins to arrive.
  await page.goto(address, { waitUntil: 'commit' });
  // The page's own ways to find things leave the opening out.
  return { opening: page.mainFrame().locator('#frame .opening'), letCome };
}

/** An address, and the largest thing of its first view. */
const firstViews = [
  ['/c/8', 'app-course-head img'],
  ['/p/1', '.main img'],
  ['/a/1', '.cover'],
  ['/pa/101', '.cover'],
  ['/Article', 'app-item-card img'],
  ['/Home/Search', 'app-item-card img'],
  ['/Product', 'figure img'],
  ['/About', '.logo'],
  ['/PrivacyPolicy', '.logo'],
  ['/PayRules', 'article p'],
  ['/RurudeRira', 'li p'],
  ['/CommonQuestions', 'article p span'],
];

for (const width of [390, 1440]) {
  test(`at ${width} pixels a first view shows before the application, where the page will have it`, async ({
    page,
  }) => {
    test.slow();
    await page.setViewportSize({ width, height: 844 });
    for (const [address, selector] of firstViews) {
      const { opening, letCome } = await openSlowly(page, address);
      // In the opening a card is a plain link: `app-item-card img` is looked for as `a img`.
      const early = opening.locator(selector.replace('app-item-card', 'a')).first();
      await expect(early, address).toBeVisible();
      // Images are compared by their address, anything else by its trimmed text.
      const content = (element: Element) => element.getAttribute('src') ?? element.textContent.trim();
      const [shown, place] = [await early.evaluate(content), (await early.boundingBox())!];

      letCome();
      await expect(opening).toHaveCount(0);
      const late = page.locator('ion-content').locator(selector).first();
      expect(await late.evaluate(content), address).toBe(shown);
      const distance = async () => {
        const box = (await late.boundingBox())!;
        // The largest of the four differences counts: 0.5 in x and 1.5 in height give 1.5, which
        // passes. Polling gives the page time to settle.
        return Math.max(...(['x', 'y', 'width', 'height'] as const).map((side) => Math.abs(box[side] - place[side])));
      };
      await expect.poll(distance, address).toBeLessThan(2);
    }
  });
}

test('an opening shows a name as the text that it is', async ({ page }) => {
  const name = '<img src=x onerror="throw 1"> & "توربو"';
  // Both values contain quotes, and the second would end an `src` attribute if it were put in
  // unescaped. The handlers must remain text and not become attributes.
  await changeAnswer(page, 'GetCourseDetailById', { name, imageUrl: '/x.png" onerror="throw 2' });
  const { opening } = await openSlowly(page, '/c/8');
  await expect(opening.getByRole('heading')).toHaveText(name);
  await expect(opening.locator('[onerror]')).toHaveCount(0);
});

test('on a tablet a course’s first view does not wait for the scripts of the lower page', async ({ page }) => {
  await page.setViewportSize({ width: 800, height: 1000 });
  // The callback is never called, so whatever the page puts off until it is idle does not come.
  // The headings must be in view without it.
  await page.addInitScript(() => (window.requestIdleCallback = () => 0));
  await page.goto('/c/8');
  await expect(page.getByRole('heading', { name: 'مشخصات مدرس' })).toBeInViewport();
  await expect(page.getByRole('heading', { name: 'مشخصات دوره' })).toBeInViewport();
  await expect(page.locator('app-course-body')).toHaveCount(0);
});
