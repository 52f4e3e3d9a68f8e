/*
 * Makes the product lists for the public, admins, sellers and buyers. Each kind of list first
 * chooses its stored products, then hands them to one shared step that applies the filter's
 * conditions, selects and turns the result into cards. The public lists take active and shown
 * products only. The makers return functions that read the store when called, so later changes
 * appear in the next answer.
 */
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { ProductFilter } from '../../../src/app/services/records/product.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import type { StoredProduct } from '../../store/products.ts';
import { isInStock } from '../cart/stock.ts';
import { ifAny, success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { newestFirst, select } from '../common/lists.ts';
import { entriesOf } from '../entries/threads.ts';
import { itemPage, partOf } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { productCard } from './records.ts';

/**
 * As in any sort comparison, a negative result puts the first product ahead; 0 leaves the decision
 * to the newest-first rule.
 */
type Order = (one: StoredProduct, other: StoredProduct) => number;
export const mostViewed: Order = (one, other) => other.viewCount - one.viewCount;
export const highestRated: Order = (one, other) => other.point - one.point;

/** The products of a list that are active and that their sellers show, newest first where its own order says no more. */
const products = (isListed: (product: StoredProduct) => boolean = () => true, order: Order = () => 0) =>
  store.products
    .filter((product) => product.isActive && product.isShow && isListed(product))
    .sort((one, other) => order(one, other) || newestFirst(one, other));

export const hasQuestions = ({ id }: StoredProduct): boolean =>
  entriesOf('product', 'question', id, undefined).length > 0;

function page(
  { isUsed = false, onlyUsed = false, onlyExisting = false, ...filter }: ProductFilter,
  found: StoredProduct[],
) {
  // Asking for a condition means new goods, unless it is used ones alone.
  const wanted = found.filter(
    (product) => (!isUsed || product.isUsed === onlyUsed) && (!onlyExisting || isInStock(product)),
  );
  // Cards are made last, so that select still works on whole stored products. The three conditions
  // go back into the page with their defaults filled in, such as false for a missing onlyUsed.
  return itemPage({ ...filter, isUsed, onlyUsed, onlyExisting }, 'products', select(wanted, filter).map(productCard));
}

export const firstProducts =
  (...listed: Parameters<typeof products>) =>
  ({ count }: { count: number }) =>
    success(
      products(...listed)
        .slice(0, count)
        .map(productCard),
    );

/**
 * Answers with success even when no product is left, whereas the searches below pass their list
 * through ifAny.
 */
export const productList =
  (...listed: Parameters<typeof products>) =>
  (filter: ProductFilter) =>
    success(page(filter, products(...listed)));

function search(filter: ProductFilter, listed: StoredProduct[]) {
  // This sorts the given array in place, so callers must hand over a fresh one and never
  // store.products itself. The filter and map calls of the present callers see to that.
  const found = page(filter, listed.sort(newestFirst));
  return ifAny(found.products, found);
}

export const productSearch = (isListed?: (product: StoredProduct) => boolean) => (filter: ProductFilter) =>
  search(filter, products(isListed));

/** For admins: products in whatever state. */
export const allProducts =
  (isListed: (product: StoredProduct) => boolean = () => true) =>
  (filter: ProductFilter) =>
    search(filter, store.products.filter(isListed));

/** For a seller: their own products, as they last saved them. */
export const authoredProducts = (
  filter: ProductFilter,
  user: User,
  isListed: (product: StoredProduct) => boolean = () => true,
) => search(filter, store.products.filter((product) => runs(user, product) && isListed(product)).map(draft));

/**
 * One shared category is enough. The product itself is left out, as it would otherwise match its
 * own categories.
 */
export const sameProducts = partOf('product', ({ id, categoryIds }) =>
  products(
    (product) => product.id !== id && product.categoryIds.some((category) => categoryIds.includes(category)),
  ).map(productCard),
);

/** What a member has bought stays listed when its seller no longer shows it. */
export function ownedProducts(filter: Paging, { productIds }: User) {
  // Being active is required but being shown is not. The order of productIds plays no part, since
  // the result is sorted by date.
  const owned = store.products.filter(({ id, isActive }) => isActive && productIds.includes(id));
  return success(page({ ...filter, isFiltered: false }, owned.sort(newestFirst)));
}
