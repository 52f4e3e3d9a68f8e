import type { Product, ProductDetail } from '../../../src/app/services/records/product.ts';
import type { StoredProduct } from '../../store/products.ts';
import { isInStock } from '../cart/stock.ts';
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
  isEdited: product.isEdited,
  createDate: product.createDate,
  lastUpdateDate: product.lastUpdateDate,
  seller: sellerOf(product),
});

/** The public record: what the site earns, what awaits approval and what has its own operation stay behind. */
export function productDetail(product: StoredProduct): ProductDetail {
  const { sellerId, soldCount, designs, details, videos, images, tags, edit, portionPercent, portionPrice, ...detail } =
    product;
  return { ...detail, sellerUser: sellerOf(product) };
}
