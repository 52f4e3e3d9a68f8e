/*
 * Describes how products are listed and how the parts of a product page are read. The detail,
 * categories, images, designs, further details, seller and videos have entries of their own, so a
 * page needs several calls.
 */
import { get, json, options } from '../contract.ts';
import type { TagItem } from '../records/entry.ts';
import type { Paging } from '../records/paging.ts';
import type { SellerUser } from '../records/person.ts';
import type {
  FurtherDetail,
  Product,
  ProductCategoryRequest,
  ProductDesign,
  ProductDetail,
  ProductFilter,
  ProductImage,
  ProductPage,
  ProductVideo,
} from '../records/product.ts';

/**
 * Home lists asked for with { count: 8 } answer with a plain array; their ByFilter forms answer
 * with a ProductPage. The special and top lists exist only in the filtered form. GetUserProductsId
 * is declared with options, though its course counterpart uses get, so the helper can't be
 * inferred from the name.
 */
export const productOperations = {
  Product: {
    GetAllProductsCategory: get<void, ProductCategoryRequest[]>(),
    GetAuthProductDetailVideosById2: json<number, ProductVideo[]>(),
    GetHomeNewProducts: get<{ count: number }, Product[]>(),
    GetHomeNewProductsByFilter: json<ProductFilter, ProductPage>(),
    GetHomeOffPricedProducts: get<{ count: number }, Product[]>(),
    GetHomeOffPricedProductsByFilter: json<ProductFilter, ProductPage>(),
    GetHomeSpecialProductsByFilter: json<ProductFilter, ProductPage>(),
    GetHomeTopProductsByFilter: json<ProductFilter, ProductPage>(),
    GetHomeTopViewedProducts: get<{ count: number }, Product[]>(),
    GetHomeTopViewedProductsByFilter: json<ProductFilter, ProductPage>(),
    GetProductDetailById: json<number, ProductDetail>(),
    GetProductDetailCategoriesById: json<number, number[]>(),
    GetProductDetailFurtherDetailsById: json<number, FurtherDetail[]>(),
    GetProductDetailImagesById: json<number, ProductImage[]>(),
    GetProductDetailProductDesignsById: json<number, ProductDesign[]>(),
    GetProductDetailSellerById: json<number, SellerUser>(),
    GetProductDetailVideosById2: json<number, ProductVideo[]>(),
    GetProductTags: json<number, TagItem[]>(),
    GetProductsByFilter: json<ProductFilter, ProductPage>(),
    GetQuestionProductsByFilter: json<ProductFilter, ProductPage>(),
    GetSameProductsById: json<number, Product[]>(),
    GetUserProductsByFilter: json<Paging, ProductPage>(),
    GetUserProductsId: options<void, number[]>(),
  },
};
