import type { CartAddress, PayAgain } from './order.ts';
import type { Paged, Paging } from './paging.ts';

/** What has been sold, as its teacher or seller sees it. */

/** searchId says what `search` is: 1 e-mail, 2 phone number without its zero, 3 name, 4 family name. */
export interface CourseCartHistoryFilter {
  takeEntity: number;
  searchId: number;
  search: string;
  pageId: number;
  courseId: number;
}

/** price is the list price; offPrice and offCodePercent are 0 where there was none. */
export interface PurchasePrices {
  price: number;
  offPrice: number;
  offCodePercent: number;
}

/** id is that of the purchase. */
export interface CourseCartHistoryItem extends PurchasePrices {
  id: number;
  name: string;
  family: string;
  createDate: string;
}

export interface CourseCartHistoryPage extends CourseCartHistoryFilter, Paged {
  cartHistory: CourseCartHistoryItem[];
}

/** isLikeVoted: the buyer has said whether they liked the course. */
export interface CourseCartHistoryDetail extends Omit<CourseCartHistoryItem, 'id'> {
  email: string;
  phoneNumber: string;
  courseName: string;
  offCode: string;
  isLikeVoted: boolean;
  isLiked: boolean;
}

/** title is an order number. */
export interface SellerCartFilter extends Paging {
  isFiltered: boolean;
}

export interface SellerCartPage extends SellerCartFilter, Paged {
  sortId: number;
  carts: SellerCart[];
}

export interface SellerCart {
  id: number;
  createDate: string;
  lastUpdateDate: string;
  currentSellerId: number;
  productCart: SellerCartLine[];
  addressBackup: CartAddress | null;
}

/** email is the buyer's; description is the seller's last note on the line's state. */
export interface SellerCartLine {
  id: number;
  productId: number;
  productName: string;
  designId: number;
  designTitle: string;
  email: string;
  description: string;
  statusCode: number;
  orderSendTypeId: number;
  count: number;
  isSeen: boolean;
  isDelete: boolean;
  sellerId: number;
  payAgain: PayAgain[] | null;
}

/** id is the line, cartId its order; price is the further payment that a line is to wait for, else 0. */
export interface ProductCartStatus {
  id: number;
  productId: number;
  productName: string;
  cartId: number;
  statusCode: number;
  description: string;
  price: number;
}
