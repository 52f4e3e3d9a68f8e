/*
 * Serves the writing of products and their designs, further details, videos and images, for
 * sellers and for admins. Designs and details go through reviewedParts, which has a seller side
 * and an admin side with activation and approval of edits. Videos and images use partEditor
 * instead, made once with authored and once with managed, and have no review step in this table.
 */
import { productAuthoringOperations } from '../../src/app/services/operations/product-authoring.ts';
import { type Handlers, holder } from '../domain/access/audience.ts';
import { authored, managed } from '../domain/items/managed.ts';
import { partEditor } from '../domain/items/parts.ts';
import { designList, detailList, productGallery, productVideoList } from '../domain/products/parts.ts';
import { productReads } from '../domain/products/reads.ts';
import { reviewedParts } from '../domain/products/reviewed-parts.ts';
import { correctProduct, writeProduct } from '../domain/products/writing.ts';

/**
 * Sellers read and change the edits of a design, while the admin side also offers the published
 * state and approveEdit to accept an edit.
 */
const designs = reviewedParts(designList);
const details = reviewedParts(detailList);
/**
 * Access is fixed when the editor is built: authored goes with the Seller operations and managed
 * with the SuperAdmin ones, so the editor and the role in holder must be changed together.
 */
const ownVideos = partEditor(productVideoList, authored);
const anyVideos = partEditor(productVideoList, managed);
const ownImages = partEditor(productGallery, authored);
const anyImages = partEditor(productGallery, managed);

/**
 * The admin roles differ by part: designs and further details ask for Admin, while the whole
 * product, its videos and its images ask for SuperAdmin. Video and image saves unpack the request,
 * because save takes the product id, the part and the user one by one. For the seller's draft,
 * drafted is given authored as its rule and returns the handler.
 */
export const productAuthoring: Handlers<typeof productAuthoringOperations> = {
  Product: {
    GetProductEditById: holder(['Seller'], productReads.drafted(authored)),
    AddOrUpdateProduct: holder(['Seller'], writeProduct),
    GetAdminProductDetailById: holder(['SuperAdmin'], productReads.whole),
    AdminUpdateProduct: holder(['SuperAdmin'], correctProduct),

    GetSellerProductDetailDesignsEditById: holder(['Seller'], designs.seller.edits),
    AddOrUpdateDesign: holder(['Seller'], designs.seller.save),
    DeleteDesign: holder(['Seller'], designs.seller.remove),

    GetAdminProductDetailDesignsById: holder(['Admin'], designs.admin.published),
    GetAdminProductDetailDesignsEditById: holder(['Admin'], designs.admin.edits),
    AdminAddOrUpdateDesign: holder(['Admin'], designs.admin.save),
    AdminDeleteDesign: holder(['Admin'], designs.admin.remove),
    ActiveDesign: holder(['Admin'], designs.admin.activate),
    DeActiveDesign: holder(['Admin'], designs.admin.deactivate),
    VerifyDesignEdit: holder(['Admin'], designs.admin.approveEdit),

    GetSellerFurtherDetailEditById: holder(['Seller'], details.seller.edits),
    AddOrUpdateFurtherDetail: holder(['Seller'], details.seller.save),
    // Both share it; a seller still gets no further than the own products.
    DeleteFurtherDetail: holder(['Seller', 'Admin'], details.admin.remove),

    GetAdminFurtherDetailById: holder(['Admin'], details.admin.published),
    GetAdminFurtherDetailEditById: holder(['Admin'], details.admin.edits),
    AdminAddOrUpdateFurtherDetail: holder(['Admin'], details.admin.save),
    ActiveFurtherDetail: holder(['Admin'], details.admin.activate),
    DeActiveFurtherDetail: holder(['Admin'], details.admin.deactivate),
    VerifyFurtherDetailEdit: holder(['Admin'], details.admin.approveEdit),

    GetSellerProductDetailVideosById: holder(['Seller'], ownVideos.read),
    AddOrUpdateVideo: holder(['Seller'], ({ productId, video }, user) => ownVideos.save(productId, video, user)),
    DeleteVideo: holder(['Seller'], ownVideos.remove),

    GetAdminProductDetailVideosById: holder(['SuperAdmin'], anyVideos.read),
    AdminAddOrUpdateProductVideo: holder(['SuperAdmin'], ({ productId, video }, user) =>
      anyVideos.save(productId, video, user),
    ),
    AdminDeleteProductVideo: holder(['SuperAdmin'], anyVideos.remove),

    GetSellerProductDetailImagesById: holder(['Seller'], ownImages.read),
    AddOrUpdateImage: holder(['Seller'], ({ productId, image }, user) => ownImages.save(productId, image, user)),
    DeleteImage: holder(['Seller'], ownImages.remove),

    GetAdminProductDetailImagesById: holder(['SuperAdmin'], anyImages.read),
    AdminAddOrUpdateProductImage: holder(['SuperAdmin'], ({ productId, image }, user) =>
      anyImages.save(productId, image, user),
    ),
    AdminDeleteProductImage: holder(['SuperAdmin'], anyImages.remove),
  },
};
