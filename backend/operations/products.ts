/*
 * Binds each product operation to a domain function and to the audience that may call it. Public
 * reads are wrapped in anyone, while those that depend on the caller's own account are wrapped in
 * member, which also hands over the user. The rules for listing, searching and shaping records
 * live in the domain modules, so this table decides just who may call what.
 */
import { productOperations } from '../../src/app/services/operations/products.ts';
import { anyone, type Handlers, member } from '../domain/access/audience.ts';
import { readTags } from '../domain/catalogue/tags.ts';
import { success } from '../domain/common/answers.ts';
import { isDiscounted, partOf } from '../domain/items/items.ts';
import {
  firstProducts,
  hasQuestions,
  highestRated,
  mostViewed,
  ownedProducts,
  productList,
  productSearch,
  sameProducts,
} from '../domain/products/lists.ts';
import {
  productDesigns,
  productFeatures,
  productImages,
  productSeller,
  productVideos,
} from '../domain/products/page.ts';
import { productDetail } from '../domain/products/records.ts';
import { store } from '../store/index.ts';

/**
 * Calls such as firstProducts(isDiscounted) run once, while the table is built, and return the
 * handler that serves the requests. An undefined first argument skips the test and sets the order
 * alone. The public video operation hands on the id and nothing else, whereas the member one
 * passes productVideos itself, so that it receives the user as well.
 */
export const products: Handlers<typeof productOperations> = {
  Product: {
    GetAllProductsCategory: anyone(() => success(store.productCategories)),
    GetHomeNewProducts: anyone(firstProducts()),
    GetHomeTopViewedProducts: anyone(firstProducts(undefined, mostViewed)),
    GetHomeOffPricedProducts: anyone(firstProducts(isDiscounted)),
    GetHomeNewProductsByFilter: anyone(productList()),
    GetHomeTopViewedProductsByFilter: anyone(productList(undefined, mostViewed)),
    GetHomeOffPricedProductsByFilter: anyone(productList(isDiscounted)),
    GetHomeSpecialProductsByFilter: anyone(productList((product) => product.isSpecial)),
    GetHomeTopProductsByFilter: anyone(productList(undefined, highestRated)),
    GetProductsByFilter: anyone(productSearch()),
    GetQuestionProductsByFilter: anyone(productSearch(hasQuestions)),

    GetProductDetailById: anyone(partOf('product', productDetail)),
    GetProductDetailCategoriesById: anyone(partOf('product', (product) => product.categoryIds)),
    GetProductDetailFurtherDetailsById: anyone(productFeatures),
    GetProductDetailImagesById: anyone(productImages),
    GetProductDetailProductDesignsById: anyone(productDesigns),
    GetProductDetailSellerById: anyone(productSeller),
    GetProductDetailVideosById2: anyone((id) => productVideos(id)),
    GetAuthProductDetailVideosById2: member(productVideos),
    GetProductTags: anyone(readTags('product')),
    GetSameProductsById: anyone(sameProducts),

    GetUserProductsId: member((_, user) => success(user.productIds)),
    GetUserProductsByFilter: member(ownedProducts),
  },
};
