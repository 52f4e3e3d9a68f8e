import { json } from '../contract.ts';
import type {
  FurtherDetail,
  ProductDesign,
  ProductDetail,
  ProductEditRequest,
  ProductImage,
  ProductImageRequest,
  ProductVideo,
  ProductVideoRequest,
} from '../records/product.ts';

/** Writing a product and what belongs to it: for its seller, for the admins who review it, and for the super admin. */
export const productAuthoringOperations = {
  Product: {
    AddOrUpdateProduct: json<ProductEditRequest>(),
    AdminUpdateProduct: json<ProductEditRequest>(),
    GetAdminProductDetailById: json<number, ProductDetail>(),
    GetProductEditById: json<number, ProductDetail>(),

    ActiveDesign: json<number>(),
    AddOrUpdateDesign: json<ProductDesign>(),
    AdminAddOrUpdateDesign: json<ProductDesign>(),
    AdminDeleteDesign: json<number>(),
    DeActiveDesign: json<number>(),
    DeleteDesign: json<number>(),
    GetAdminProductDetailDesignsById: json<number, ProductDesign[]>(),
    GetAdminProductDetailDesignsEditById: json<number, ProductDesign[]>(),
    GetSellerProductDetailDesignsEditById: json<number, ProductDesign[]>(),
    VerifyDesignEdit: json<number>(),

    ActiveFurtherDetail: json<number>(),
    AddOrUpdateFurtherDetail: json<FurtherDetail>(),
    AdminAddOrUpdateFurtherDetail: json<FurtherDetail>(),
    DeActiveFurtherDetail: json<number>(),
    DeleteFurtherDetail: json<number>(),
    GetAdminFurtherDetailById: json<number, FurtherDetail[]>(),
    GetAdminFurtherDetailEditById: json<number, FurtherDetail[]>(),
    GetSellerFurtherDetailEditById: json<number, FurtherDetail[]>(),
    VerifyFurtherDetailEdit: json<number>(),

    AddOrUpdateVideo: json<ProductVideoRequest>(),
    AdminAddOrUpdateProductVideo: json<ProductVideoRequest>(),
    AdminDeleteProductVideo: json<number>(),
    DeleteVideo: json<number>(),
    GetAdminProductDetailVideosById: json<number, ProductVideo[]>(),
    GetSellerProductDetailVideosById: json<number, ProductVideo[]>(),

    AddOrUpdateImage: json<ProductImageRequest>(),
    AdminAddOrUpdateProductImage: json<ProductImageRequest>(),
    AdminDeleteProductImage: json<number>(),
    DeleteImage: json<number>(),
    GetAdminProductDetailImagesById: json<number, ProductImage[]>(),
    GetSellerProductDetailImagesById: json<number, ProductImage[]>(),
  },
};
