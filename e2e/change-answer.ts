import type { Page } from '@playwright/test';
import { callsOf } from './operations.ts';

/**
 * From now on an operation answers other data than the back end's: the same with some members changed, or what is made
 * of it; perhaps with another status, too.
 */
export async function changeAnswer<Data extends object>(
  page: Page,
  operation: string,
  changes: object | ((data: Data) => object),
  status = 'Success',
): Promise<void> {
  await page.route(callsOf(operation), async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    const changed = changes instanceof Function ? changes(data) : { ...data, ...changes };
    await route.fulfill({ response, json: { status, data: changed } });
  });
}

/**
 * From now on an operation, or whatever an address means, answers only when the test lets it: what shows meanwhile stays to
 * be seen.
 */
export async function holdAnswer(page: Page, asked: string | RegExp): Promise<() => void> {
  let letCome = () => {};
  const isLetCome = new Promise<void>((done) => (letCome = done));
  await page.route(typeof asked === 'string' ? callsOf(asked) : asked, (route) =>
    isLetCome.then(() => route.fallback()),
  );
  return letCome;
}

/** The back end acts once more as usual, but its answer never arrives. */
export const loseAnswer = (page: Page, operation: string): Promise<unknown> =>
  page.route(callsOf(operation), (route) => route.fetch().then(() => route.abort()), { times: 1 });
