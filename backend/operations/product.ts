/*
 * Answers the product operations by reading the shared store and cutting stored products down to
 * public records. Lists start in products, which keeps active items and sorts them, and then pass
 * through page or a plain cut before productCard shapes each row. Parts of a single product go
 * through partOf, which hands the read function the product and the user. Likes, views, ratings,
 * comments and questions come from two handler sets built once for the kind 'product'. The store
 * is read inside the handlers at each request, so a change in it shows in the next answer.
 */
import type { productOperations } from '../../src/app/services/product.operations.ts';
import type { Product, ProductDetail, ProductFilter } from '../../src/app/services/records/product.ts';
import { member } from '../access.ts';
import { notFound, success, type Handlers } from '../answers.ts';
import { entryHandlers } from '../entries.ts';
import { itemFor, itemPage, ownerOf, partOf, runs } from '../items.ts';
import { newestFirst, select } from '../lists.ts';
import { markHandlers } from '../marks.ts';
import { sellerUser } from '../sellers.ts';
import { store, type StoredProduct } from '../store.ts';
import { videosFor } from '../videos.ts';
import { isInStock } from '../wares.ts';

/**
 * Gives null, not undefined, when ownerOf finds nobody, so the cards and the detail record always
 * carry a seller field.
 */
const sellerOf = (product: StoredProduct) => {
  const seller = ownerOf(product);
  return seller ? sellerUser(seller) : null;
};

/**
 * Fields are picked by hand, so a new field of StoredProduct stays out of the lists until it is
 * added here. isExists is worked out from isInStock at each call and is not copied from the
 * record.
 */
const productCard = (product: StoredProduct): Product => ({
  id: product.id,
  name: product.name,
  price: product.price,
  offPrice: product.offPrice,
  shortDescription: product.shortDescription,
  description: product.description,
  imageName: product.imageName,
  isExists: isInStock(product),
  isCallOnly: product.isCallOnly,
  isActive: product.isActive,
  isEdited: product.isEdited,
  createDate: product.createDate,
  lastUpdateDate: product.lastUpdateDate,
  seller: sellerOf(product),
});

/** The public record: what the site earns, what awaits approval and what has its own operation stay behind. */
function productDetail(product: StoredProduct): ProductDetail {
  // The names before the rest are taken out only to be dropped. Whatever is not named here is
  // published, so a new private field of StoredProduct must join this list, the opposite of
  // productCard.
  const { sellerId, soldCount, designs, details, videos, images, tags, edit, portionPercent, portionPrice, ...detail } =
    product;
  return { ...detail, sellerUser: sellerOf(product) };
}

/**
 * A negative result puts the first product ahead, and zero leaves the choice to newestFirst in
 * products.
 */
type Order = (one: StoredProduct, other: StoredProduct) => number;
/**
 * Highest first: with 10 views against 25 the result is 15, which is positive, so the product with
 * 25 goes ahead.
 */
const mostViewed: Order = (one, other) => other.viewCount - one.viewCount;
const highestRated: Order = (one, other) => other.point - one.point;

/** The active products of a list, newest first where its own order says no more. */
const products = (isListed: (product: StoredProduct) => boolean = () => true, order: Order = () => 0) =>
  store.products
    .filter((product) => product.isActive && isListed(product))
    .sort((one, other) => order(one, other) || newestFirst(one, other));

/**
 * An offPrice of 0 means that there is no discount.
 */
const isDiscounted = (product: StoredProduct): boolean => product.offPrice !== 0;
/**
 * One public, active question is enough. Private or inactive ones do not count, so the search for
 * products with questions does not give away that they exist.
 */
const hasQuestions = ({ id }: StoredProduct): boolean =>
  store.entries.some(
    (entry) =>
      entry.kind === 'product' &&
      entry.type === 'question' &&
      entry.itemId === id &&
      entry.isActive &&
      !entry.isPrivate,
  );

/**
 * With isUsed false, both new and used goods pass and onlyUsed has no effect. With isUsed true and
 * onlyUsed false, a product whose isUsed is true is dropped; with both true, it is kept and the
 * new ones go.
 */
function page(
  { isUsed = false, onlyUsed = false, onlyExisting = false, ...filter }: ProductFilter,
  found: StoredProduct[],
) {
  // Asking for a condition means new goods, unless it is used ones alone.
  const wanted = found.filter(
    (product) => (!isUsed || product.isUsed === onlyUsed) && (!onlyExisting || isInStock(product)),
  );
  // The three flags go back in with their defaults filled in, while select gets the filter without
  // them because they have been applied above.
  return itemPage({ ...filter, isUsed, onlyUsed, onlyExisting }, 'products', select(wanted, filter).map(productCard));
}

/**
 * The outer call fixes test and order once; the inner one builds the list anew for each request. A
 * count beyond the length of the list gives the whole list.
 */
const first =
  (...listed: Parameters<typeof products>) =>
  ({ count }: { count: number }) =>
    success(
      products(...listed)
        .slice(0, count)
        .map(productCard),
    );

/**
 * An empty page is still a success here, unlike in search.
 */
const list =
  (...listed: Parameters<typeof products>) =>
  (filter: ProductFilter) =>
    success(page(filter, products(...listed)));

/**
 * Takes a test but no order of its own, so its results are newest first before select sees them.
 */
const search = (isListed?: (product: StoredProduct) => boolean) => (filter: ProductFilter) => {
  const found = page(filter, products(isListed));
  // A search without a hit on the page asked for answers notFound, not an empty page.
  return found.products.length ? success(found) : notFound();
};

/** A list that belongs to a product: its owner also sees what the public does not see yet. */
const activeOf = <Part extends { isActive: boolean }>(read: (product: StoredProduct) => Part[]) =>
  partOf('product', (product, user) => read(product).filter((part) => part.isActive || runs(user, product)));

/**
 * Takes the user as an optional value, so that the public and the member operation below can share
 * it.
 */
const videos = partOf('product', (product, user) => videosFor(product, product.videos, user));

const entries = entryHandlers('product');
const marks = markHandlers('product');

/**
 * Passing undefined as the test lets the default of products stand, so mostViewed ranks all active
 * products. GetSameProductsById leaves out the product itself and needs at least one shared
 * category. GetUserProductsByFilter runs through list too, so an owned product that is no longer
 * active is missing from it, and it forces isFiltered to false whatever the request says.
 */
export const product: Handlers<typeof productOperations> = {
  GetAllProductsCategory: () => success(store.productCategories),
  GetHomeNewProducts: first(),
  GetHomeTopViewedProducts: first(undefined, mostViewed),
  GetHomeOffPricedProducts: first(isDiscounted),
  GetHomeNewProductsByFilter: list(),
  GetHomeTopViewedProductsByFilter: list(undefined, mostViewed),
  GetHomeOffPricedProductsByFilter: list(isDiscounted),
  GetHomeSpecialProductsByFilter: list((product) => product.isSpecial),
  GetHomeTopProductsByFilter: list(undefined, highestRated),
  GetProductsByFilter: search(),
  GetQuestionProductsByFilter: search(hasQuestions),

  GetProductDetailById: partOf('product', productDetail),
  GetProductDetailCategoriesById: partOf('product', (product) => product.categoryIds),
  GetProductDetailFurtherDetailsById: activeOf((product) => product.details),
  GetProductDetailImagesById: activeOf((product) => product.images),
  GetProductDetailProductDesignsById: activeOf((product) => product.designs),
  // A product that is not found and a product without a seller end in the same notFound.
  GetProductDetailSellerById: (id, { user }) => {
    const found = itemFor(user, 'product', id);
    const seller = found && sellerOf(found);
    return seller ? success(seller) : notFound<undefined>();
  },
  // Passes no user even if the caller is signed in, so what videosFor shows a member comes only
  // through the Auth operation below.
  GetProductDetailVideosById2: (id) => videos(id, { user: undefined }),
  GetAuthProductDetailVideosById2: member((id, user) => videos(id, { user })),
  GetProductTags: partOf('product', (product) => product.tags),
  GetSameProductsById: partOf('product', ({ id, categoryIds }) =>
    products(
      (product) => product.id !== id && product.categoryIds.some((category) => categoryIds.includes(category)),
    ).map(productCard),
  ),

  GetUserProductsId: member((_, user) => success(user.productIds)),
  GetUserProductsByFilter: member((filter, { productIds }) =>
    list(({ id }) => productIds.includes(id))({ ...filter, isFiltered: false }),
  ),

  AddOrUpdateUserLikedProduct: marks.like,
  GetProductDetailUserLikedById: marks.liked,
  AddOrUpdateUserViewedProduct: marks.view,
  GetProductDetailViewedShowById: marks.viewCount,
  CheckUserProductRating: marks.checkRating,
  AddUserProductRating: marks.rate,

  GetProductCommentsByFilter: entries.comments,
  GetAuthProductCommentsByFilter: entries.memberComments,
  onSendComment: entries.sendComment,
  ReplyCommentById: entries.sendComment,
  ReportComment: entries.reportComment,

  GetProductQuestionsByFilter: entries.questions.page,
  GetProductQuestionsCountById: entries.questions.count,
  GetProductQuestionsDetailsById: entries.questions.thread,
  GetProductHiddenQuestionsByFilter: entries.hiddenQuestions.page,
  GetProductHiddenQuestionsCountById: entries.hiddenQuestions.count,
  GetProductHiddenQuestionsDetailsById: entries.hiddenQuestions.thread,
  SetProductQuestion: entries.sendQuestion,
  ReportQuestion: entries.reportQuestion,
};
