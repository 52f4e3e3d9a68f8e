/*
 * Builds the state for editing a product's videos or images, as a seller or as an admin. Picking a
 * product loads its media as the detail, and these become the rows of the list.
 */
import { inject } from '@angular/core';
import { ProductService } from '../../../services/product.service.ts';
import { blankVideo, imageList, videoFields, videoList } from '../kit/media-lists.ts';
import { picking } from '../kit/pick-page.ts';
import { keptProducts } from './product-source.ts';

/**
 * These are the beginnings of method names: a seller saves with AddOrUpdateVideo, an admin removes
 * with AdminDeleteProductImage.
 */
const writes = {
  Seller: { save: 'AddOrUpdate', remove: 'Delete' },
  Admin: { save: 'AdminAddOrUpdateProduct', remove: 'AdminDeleteProduct' },
} as const;

export function videoEditor(role: 'Seller' | 'Admin') {
  const api = inject(ProductService);
  const products = picking(keptProducts(role), ({ id }) => api[`Get${role}ProductDetailVideosById`](id));
  const list = videoList({
    role,
    rows: products.detail,
    blank: blankVideo,
    fields: Object.values(videoFields).flat(),
    // Saving needs an open product, since its id goes along with the video; removing takes the
    // video's id alone.
    save: (video) => api[`${writes[role].save}Video`]({ productId: products.item()!.id, video }),
    remove: (id) => api[`${writes[role].remove}Video`](id),
  });
  return { products, list };
}

export function imageEditor(role: 'Seller' | 'Admin') {
  const api = inject(ProductService);
  // Only sellers replace the wording for a refused call, with null; for admins nothing is passed.
  const words = role === 'Seller' ? { refused: null } : {};
  const products = picking(keptProducts(role), ({ id }) => api[`Get${role}ProductDetailImagesById`](id), words);
  const list = imageList({
    role,
    rows: products.detail,
    shortestText: 1,
    save: (image) => api[`${writes[role].save}Image`]({ productId: products.item()!.id, image }),
    remove: (id) => api[`${writes[role].remove}Image`](id),
  });
  return { products, list };
}
