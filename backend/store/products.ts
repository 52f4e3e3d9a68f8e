import type { TagItem } from '../../src/app/services/records/entry.ts';
import type {
  FurtherDetail,
  ProductCategoryRequest,
  ProductDesign,
  ProductDetail,
  ProductImage,
  ProductVideo,
} from '../../src/app/services/records/product.ts';

export interface StoredProduct extends Omit<
  ProductDetail,
  'sellerUser' | 'productDesigns' | 'furtherDetails' | 'productVideos' | 'productImages' | 'userLiked'
> {
  sellerId: number;
  soldCount: number;
  designs: ProductDesign[];
  details: FurtherDetail[];
  videos: ProductVideo[];
  images: ProductImage[];
  tags: TagItem[];
  edit?: Partial<ProductDetail>;
}

export const productCollections = {
  products: [] as StoredProduct[],
  productCategories: [] as ProductCategoryRequest[],
};
