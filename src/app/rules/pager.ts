export type PagerItem = { page: number; isCurrent: boolean } | '...';

/** A page beyond the last, where a shorter segment or an emptied page leads, has the last ones for neighbours. */
const near = (page: number, pageCount: number, reach: number) =>
  Array.from({ length: 2 * reach + 1 }, (_, index) => Math.min(page, pageCount) - reach + index)
    .filter((number) => number >= 1 && number <= pageCount)
    .map((number) => ({ page: number, isCurrent: number === page }));

/** The current page with its neighbours, and the first and the last page where they lie further off. */
export function pagerItems(page: number, pageCount: number, reach = 1): PagerItem[] {
  const first: PagerItem[] = Math.min(page, pageCount) > reach + 1 ? [{ page: 1, isCurrent: false }, '...'] : [];
  const last: PagerItem[] = page + reach < pageCount ? ['...', { page: pageCount, isCurrent: false }] : [];
  return [...first, ...near(page, pageCount, reach), ...last];
}

/** For lists that are gone through step by step: the current page with two neighbours on each side. */
export const pagerSteps = (page: number, pageCount: number): PagerItem[] => near(page, pageCount, 2);
