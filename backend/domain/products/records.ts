import type { Product, ProductDetail } from '../../../src/app/services/records/product.ts';
import type { StoredProduct } from '../../store/products.ts';
import { isInStock, isOffered } from '../cart/stock.ts';
import { live } from '../common/edits.ts';
import { ownerOf } from '../items/items.ts';
import { sellerUser } from '../people/sellers.ts';

/** A stored product as clients get it. */

export const sellerOf = (product: StoredProduct) => {
  const seller = ownerOf(product);
  return seller ? sellerUser(seller) : null;
};

export const productCard = (product: StoredProduct): Product => ({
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
  isEdited: !!product.edit,
  createDate: product.createDate,
  lastUpdateDate: product.lastUpdateDate,
  seller: sellerOf(product),
});

/** The public record: what the site earns, what awaits approval and what has its own operation stay behind. */
export function productDetail(product: StoredProduct): ProductDetail {
  const {
    sellerId,
    soldCount,
    designs,
    details,
    videos,
    images,
    tags,
    isShared,
    portionPercent,
    portionPrice,
    ...detail
  } = live(product);
  return { ...detail, isExists: isOffered(product), sellerUser: sellerOf(product) };
}

/** The live record for those who manage the product: with the site's commission. */
export const fullProduct = (product: StoredProduct): ProductDetail => ({
  ...productDetail(product),
  isExists: product.isExists,
  portionPercent: product.portionPercent,
  portionPrice: product.portionPrice,
});
