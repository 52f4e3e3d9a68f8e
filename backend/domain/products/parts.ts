/*
 * Describes the four part lists of a product to the shared editing code: where each list is stored
 * and when a part is sound. Designs and further details also have a link, since their changes are
 * reviewed.
 */
import type {
  FurtherDetail,
  ProductDesign,
  ProductImage,
  ProductVideo,
} from '../../../src/app/services/records/product.ts';
import type { Edited } from '../../store/common.ts';
import { isText } from '../common/checks.ts';
import { isSoundImage, isSoundVideo, type PartList } from '../items/parts.ts';
import type { ReviewedList } from './reviewed-parts.ts';
import { isSellable } from './writing.ts';

export const productVideoList: PartList<'product', ProductVideo> = {
  kind: 'product',
  of: (product) => product.videos,
  isSound: isSoundVideo,
};

export const productGallery: PartList<'product', ProductImage> = {
  kind: 'product',
  of: (product) => product.images,
  isSound: isSoundImage,
};

/**
 * A title is required, while the description may be empty.
 */
const isDescribed = ({ title, description }: { title: string; description: string }): boolean =>
  isText(title, 1, 10_000) && isText(description, 0, 1_000_000);

export const designList: ReviewedList<Edited<ProductDesign>> = {
  kind: 'product',
  of: (product) => product.designs,
  // A design is sold on its own, so its price, stock and weight are checked as well as its texts.
  isSound: (design) => isDescribed(design) && isSellable(design),
  // For id 7 this gives { productDesignId: 7 }; saving calls it with 0.
  link: (productDesignId) => ({ productDesignId }),
};

export const detailList: ReviewedList<Edited<FurtherDetail>> = {
  kind: 'product',
  of: (product) => product.details,
  isSound: isDescribed,
  link: (furtherDetailId) => ({ furtherDetailId }),
};
