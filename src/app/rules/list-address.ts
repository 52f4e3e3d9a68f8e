/** Query parameters as the router gives them: one that is repeated is a list. */
type Query = Readonly<Record<string, string | readonly string[] | undefined>>;

type Name =
  | 'page'
  | 'take'
  | 'title'
  | 'startPrice'
  | 'endPrice'
  | 'categoryIds'
  | 'sortId'
  | 'isUsed'
  | 'onlyUsed'
  | 'onlyExisting';

/** How a list keeps its state in its address. */
export interface ListAddress {
  /** The parameters in the order in which they are written. */
  names: readonly Name[];
  /** The order of an address that has a page number and names none. */
  sortId: number;
  /** Category ids: one parameter each, sent as they stand or as numbers; or all in one parameter, joined by commas. */
  categories: 'texts' | 'numbers' | 'joined';
  /** A search keeps its text and size also where the address has no page number; other lists then start from nothing. */
  isSearch?: boolean;
}

const first = ['page', 'take', 'title', 'startPrice', 'endPrice'] as const;

export const courseList: ListAddress = { names: [...first, 'categoryIds', 'sortId'], sortId: 4, categories: 'texts' };
export const courseSearch: ListAddress = { ...courseList, categories: 'joined', isSearch: true };
export const productList: ListAddress = { ...courseList, categories: 'numbers' };
export const productSearch: ListAddress = {
  ...productList,
  names: [...first, 'categoryIds', 'sortId', 'onlyUsed', 'onlyExisting', 'isUsed'],
  isSearch: true,
};
export const filterableProductList: ListAddress = {
  ...productList,
  names: [...first, 'isUsed', 'onlyUsed', 'onlyExisting', 'categoryIds', 'sortId'],
  sortId: 0,
};

/** What an address asks for. Without a page number nothing is filtered, whatever else the address holds. */
export function readAddress(query: Query, { names, sortId, categories, isSearch }: ListAddress) {
  const all = (name: Name) => [query[name] ?? []].flat().filter(Boolean);
  const text = (name: Name): string | undefined => all(name)[0];
  const isOn = (name: Name) => names.includes(name) && text(name) === 'true';

  const isFiltered = query['page'] !== undefined;
  if (!isFiltered) return isSearch ? { isFiltered, take: text('take'), title: text('title') } : { isFiltered };

  const ids = all('categoryIds');
  const [isUsed, onlyUsed] = [isOn('isUsed'), isOn('onlyUsed')];
  return {
    isFiltered,
    page: text('page'),
    take: text('take'),
    title: text('title'),
    startPrice: text('startPrice'),
    endPrice: text('endPrice'),
    categoryIds:
      categories === 'texts' ? (ids.length === 1 ? ids[0] : ids) : ids.flatMap((id) => id.split(',')).map(Number),
    sortId: text('sortId') ?? sortId,
    // In a search the two are one choice: used things among the others, or nothing else.
    isUsed: isSearch ? isUsed !== onlyUsed : isUsed,
    onlyUsed: isSearch ? onlyUsed && !isUsed : onlyUsed,
    onlyExisting: isOn('onlyExisting'),
  };
}

/** The filter that a list was asked with, or its answer, which repeats it. */
export interface ListFilter {
  takeEntity?: number;
  title?: string | null;
  startPrice?: number | null;
  endPrice?: number | null;
  categoryIds?: readonly (number | string)[] | string | null;
  sortId?: number;
  isUsed?: boolean;
  onlyUsed?: boolean;
  onlyExisting?: boolean;
}

/** The query parameters of one page of a list; the router leaves out those that are null. */
export function writeAddress(filter: ListFilter, page: number, list: ListAddress) {
  const all = values(filter, page, list);
  return Object.fromEntries(list.names.map((name) => [name, all[name]]));
}

function values(filter: ListFilter, page: number, { categories, isSearch }: ListAddress): Record<Name, unknown> {
  const ids = [filter.categoryIds ?? []].flat();
  const { isUsed = false, onlyUsed = false, onlyExisting = false } = filter;
  return {
    page: Math.max(1, page),
    take: filter.takeEntity || null,
    title: filter.title || null,
    startPrice: filter.startPrice || null,
    endPrice: filter.endPrice || null,
    categoryIds: ids.length ? (categories === 'joined' ? ids.join(',') : ids) : null,
    sortId: filter.sortId || 0,
    isUsed: isSearch ? isUsed && !onlyUsed : isUsed,
    onlyUsed,
    onlyExisting,
  };
}
