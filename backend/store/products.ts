/*
 * Types a stored product and supplies the empty product and category lists that index.ts merges
 * into the store.
 */
import type { TagItem } from '../../src/app/services/records/entry.ts';
import type {
  FurtherDetail,
  ProductCategoryRequest,
  ProductDesign,
  ProductDetail,
  ProductImage,
  ProductVideo,
} from '../../src/app/services/records/product.ts';
import type { Edited, Shareable } from './common.ts';

/**
 * Left out of ProductDetail: sellerId, designs, details, videos and images take their place below,
 * and likes are kept per member in marks.ts.
 */
type Apart = 'sellerUser' | 'productDesigns' | 'furtherDetails' | 'productVideos' | 'productImages' | 'userLiked';

export interface StoredProduct extends Edited<Omit<ProductDetail, Apart>>, Shareable {
  sellerId: number;
  soldCount: number;
  designs: Edited<ProductDesign>[];
  details: Edited<FurtherDetail>[];
  videos: ProductVideo[];
  images: ProductImage[];
  tags: TagItem[];
}

export const productCollections = {
  products: [] as StoredProduct[],
  productCategories: [] as ProductCategoryRequest[],
};
