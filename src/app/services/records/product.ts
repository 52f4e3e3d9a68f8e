import type { CourseFilter } from './course.ts';
import type { Paged, Paging } from './paging.ts';
import type { SellerUser } from './person.ts';

/**
 * Entry of every product list and card. offPrice 0 = no discount; isExists: in stock; isCallOnly: price by
 * telephone. The picture is imageName (courses: imageUrl). productVideos and productImages come only in the video
 * and image state lists.
 */
export interface Product {
  id: number;
  name: string;
  price: number;
  offPrice: number;
  shortDescription: string;
  description: string;
  imageName: string;
  isExists: boolean;
  isCallOnly: boolean;
  isActive: boolean;
  isEdited: boolean;
  createDate: string;
  lastUpdateDate: string;
  seller: SellerUser | null;
  productVideos?: ProductVideo[];
  productImages?: ProductImage[];
}

/** As CourseCategoryRequest, for products. */
export interface ProductCategoryRequest {
  productCategoryId: number;
  title: string;
  urlTitle: string;
  parentId: 1 | 2 | 3 | null;
}

/**
 * The one full product record: public page, admin reads and edit forms. count is the stock, weight in grams,
 * sendTime in working days, point 0..100. No flag, number or list is null (edit forms would stay invalid).
 */
export interface ProductDetail {
  id: number;
  name: string;
  price: number;
  offPrice: number;
  viewCount: number;
  shortDescription: string;
  description: string;
  imageName: string;
  imageNamePNG: string;
  createDate: string;
  lastUpdateDate: string;
  point: number;
  sendTime: number;
  count: number;
  weight: number;
  isExists: boolean;
  isShow: boolean;
  isActive: boolean;
  isEdited: boolean;
  isCallOnly: boolean;
  isSpecial: boolean;
  madeByKalvenmora: boolean;
  isUsed: boolean;
  isCorrupt: boolean;
  consumption: boolean;
  hasSeveralDesigns: boolean;
  hasPrivateDownloadLinks: boolean;
  isWholesale: boolean;
  isFreeSend: boolean;
  isOwnDeliverySend: boolean;
  isBikeDeliverySend: boolean;
  isTipaxSend: boolean;
  isPostSend: boolean;
  isSpecialPostSend: boolean;
  isBurberrySend: boolean;
  isTipaxSoRentSend: boolean;
  hasExtraDeliveryPrice: boolean;
  extraDeliveryPrice: number;
  hasDiscountLargeOrder: boolean;
  hasDiscountForEachOrder: boolean;
  discountOrderCount: number;
  discountPercent: number;
  maxDiscountPercent: number;
  discountPrice: number;
  maxDiscountPrice: number;
  hasGuarantee: boolean;
  guaranteeDescription: string;
  referable: boolean;
  referableDescription: string;
  referableReducePercent: number;
  referableReducePrice: number;
  categoryIds: number[];
  sellerUser: SellerUser | null;
  userLiked?: boolean | null;
  productDesigns?: ProductDesign[];
  furtherDetails?: FurtherDetail[];
  productVideos?: ProductVideo[];
  productImages?: ProductImage[];
  portionPercent?: number;
  portionPrice?: number;
}

/** What is told of a product on its page only, or kept by the back end. */
type Unwritten = 'id' | 'name' | 'viewCount' | 'createDate' | 'lastUpdateDate' | 'sellerUser' | 'userLiked';
type Parts = 'productDesigns' | 'furtherDetails' | 'productVideos' | 'productImages';

/**
 * A product as its form sends it; productId null creates. The values of a group that is switched off are 0 or false, and
 * an emptied optional number travels as null and counts as 0. isCallOnly comes from the super admin alone.
 */
export interface ProductEditRequest extends Required<Omit<ProductDetail, Unwritten | Parts | 'isCallOnly'>> {
  productId: number | null;
  productName: string;
  isOffPrice: boolean;
  isCallOnly?: boolean;
}

/** A variant with its own price, stock and weight; id 0 adds. In lists of edits productDesignId names the design. */
export interface ProductDesign {
  id: number;
  weight: number;
  productId: number;
  isActive: boolean;
  isShow: boolean;
  count: number;
  price: number;
  offPrice: number;
  title: string;
  description: string;
  isEdited: boolean;
  productDesignId: number;
}

/** One feature line; id 0 adds. furtherDetailId works as productDesignId of ProductDesign. */
export interface FurtherDetail {
  id: number;
  productId: number;
  isActive: boolean;
  isImportant: boolean;
  title: string;
  description: string;
  isEdited: boolean;
  furtherDetailId: number;
}

/** As CourseVideo, without preview and size; courseTitle is the video's title. */
export interface ProductVideo {
  id: number | null;
  isActive: boolean;
  courseTitle: string;
  videoUrl: string;
  videoTime: string;
  isFree: boolean;
  videoDescription: string;
  isFile: boolean;
  isAparat: boolean;
  videoUrlOnline: string;
  hasPrediction: boolean;
  hasPredictionOnline: boolean;
}

export interface ProductVideoRequest {
  productId: number;
  video: ProductVideo;
}

export interface ProductImageRequest {
  productId: number;
  image: ProductImage;
}

/** id null or 0 = new. isActive is always sent false. */
export interface ProductImage {
  id: number | null;
  isActive: boolean;
  title: string;
  url: string;
}

export interface ProductFilter extends CourseFilter {
  isUsed?: boolean;
  onlyUsed?: boolean;
  onlyExisting?: boolean;
}

/** The filter echoed, plus one page of products; the client writes its next address from the echo. */
export interface ProductPage extends Paging, Paged {
  isFiltered: boolean;
  startPrice: number | null;
  endPrice: number | null;
  categoryIds: number[] | null;
  sortId: number;
  isUsed: boolean;
  onlyUsed: boolean;
  onlyExisting: boolean;
  products: Product[];
}

/** As CourseRate. */
export interface ProductRate {
  id: number;
  buyerUserId: number;
  productId: number;
  q1Rate: number;
  q2Rate: number;
  q3Rate: number;
  q4Rate: number;
  description: string;
  createDate?: string;
  lastUpdateDate?: string;
}
