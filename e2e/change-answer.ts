import type { Page } from '@playwright/test';

/** From now on an operation answers with some members of its data, and perhaps its status, other than the back end's. */
export async function changeAnswer(page: Page, operation: string, changes: object, status = 'Success'): Promise<void> {
  await page.route(`**/${operation}`, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    await route.fulfill({ response, json: { status, data: { ...data, ...changes } } });
  });
}
