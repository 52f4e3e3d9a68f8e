export type PagerItem = { page: number; isCurrent: boolean } | '...';

/** The current page with its neighbours, and the first and the last page where they lie further off. */
export function pagerItems(page: number, pageCount: number): PagerItem[] {
  const near = [page - 1, page, page + 1]
    .filter((number) => number >= 1 && number <= pageCount)
    .map((number) => ({ page: number, isCurrent: number === page }));
  const first: PagerItem[] = page > 2 && pageCount > 2 ? [{ page: 1, isCurrent: false }, '...'] : [];
  const last: PagerItem[] = page + 1 < pageCount ? ['...', { page: pageCount, isCurrent: false }] : [];
  return [...first, ...near, ...last];
}
