import type { Page } from '@playwright/test';

/** From now on an operation answers with some members of its data, and perhaps its status, other than the back end's. */
export async function changeAnswer(page: Page, operation: string, changes: object, status = 'Success'): Promise<void> {
  await page.route(`**/${operation}`, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    await route.fulfill({ response, json: { status, data: { ...data, ...changes } } });
  });
}

/** From now on an operation answers only when the test lets it, so that what shows meanwhile stays to be seen. */
export async function holdAnswer(page: Page, operation: string): Promise<() => void> {
  let letCome = () => {};
  const isLetCome = new Promise<void>((done) => (letCome = done));
  await page.route(`**/${operation}`, (route) => isLetCome.then(() => route.fallback()));
  return letCome;
}
