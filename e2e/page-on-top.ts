import type { Locator, Page } from '@playwright/test';

/**
 * Pages that were left stay in the document: for a moment while they slide away, and for good below the next one. Every
 * way to find something leaves them out, so that no test meets a link twice, or reads the former page for the present one.
 * The same holds for dialogs that were closed, and for the served frame's opening, which looks like the page to come.
 */
export function seeOnlyPageOnTop(page: Page): void {
  const finders = ['locator', 'getByRole', 'getByText', 'getByLabel', 'getByPlaceholder', 'getByTitle', 'getByAltText'];
  for (const name of finders as (keyof Page)[]) {
    const find = (page[name] as (...what: unknown[]) => Locator).bind(page);
    Object.assign(page, { [name]: (...what: unknown[]) => find(...what).locator('on-top=') });
  }
}

/** A selector engine, run in the browser: it keeps an element unless that belongs to a page that was left. */
export function onTopEngine() {
  const isLeft = (element?: Element): boolean =>
    !!element &&
    (!!element.closest('ion-router-outlet > [inert], #frame .opening, .overlay:not(.open)') ||
      isLeft((element.getRootNode() as ShadowRoot).host));
  return {
    query: (element: Element) => (isLeft(element) ? null : element),
    queryAll: (element: Element) => (isLeft(element) ? [] : [element]),
  };
}
