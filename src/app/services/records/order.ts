import type { Paged, Paging } from './paging.ts';
import type { NamedItem, SellerUser } from './person.ts';

/**
 * Short form of the cart. Here courses[].id is the COURSE id (in CartDetail it is the line id); products[].id is
 * the line id. An absent list counts as empty.
 */
export interface UserCart {
  courses?: NamedItem[] | null;
  products?: ProductCartItem[] | null;
  changeAbleProducts?: StockChangedLine[] | null;
}

/**
 * Full cart. walletStock: the member's wallet balance. courseId: the course of a one-course code. The client
 * computes the invoice from this record; the server charges by the same rules.
 */
export interface CartDetail {
  id: number;
  walletStock: number;
  courses?: CartCourseLine[] | null;
  products?: CartProductLine[] | null;
  changeAbleProducts?: StockChangedLine[] | null;
  isOffCodeUsed: boolean;
  isProductOffCode: boolean;
  usedOffCodePercent: number;
  usedOffCodePrice: number;
  oneCourseOnly: boolean;
  courseId: number;
}

/** id is the line id; name and courseName hold the same text. */
export interface CartCourseLine {
  id: number;
  courseId: number;
  name: string;
  courseName: string;
  price: number;
  offPrice: number;
}

/**
 * defaultSendPrice (up to 2 kg) and defaultPriceEachKg come from the seller's tariff for the line's send type; 0
 * for types 1 and 7. extraDeliveryPrice counts once per line.
 */
export interface CartProductLine {
  id: number;
  productId: number;
  designId: number;
  name: string;
  designTitle: string;
  count: number;
  weight: number;
  price: number;
  offPrice: number;
  orderSendTypeId: number;
  hasFreeSend: boolean;
  extraDeliveryPrice: number;
  defaultSendPrice: number;
  defaultPriceEachKg: number;
  hasDiscountLargeOrder: boolean;
  hasDiscountForEachOrder: boolean;
  discountOrderCount: number;
  discountPercent: number;
  maxDiscountPercent: number;
  discountPrice: number;
  maxDiscountPrice: number;
  seller: SellerUser;
}

/**
 * Product line of a cart. A line is unique by productId and designId (0 = no design). designTitle
 * is '' without design, sellerId 0 when unknown. weight: grams of one unit.
 */
export interface ProductCartItem {
  productId: number;
  extraDeliveryPrice: number;
  orderSendTypeId: number;
  count: number;
  weight: number;
  designId: number;
  id?: number;
  name?: string;
  price?: number;
  offPrice?: number;
  seller?: SellerUser;
  sendRefId?: string;
  description?: string;
  statusCode?: number;
  defaultSendPrice?: number;
  defaultPriceEachKg?: number;
  cartId?: number;
  hasFreeSend?: boolean;
  productName?: string;
  designTitle?: string;
  sellerId?: number;
}

/** designId 0 = no design. change: what it was, if not the stock; 'cart' for what another window added or recounted. */
export interface StockChangedLine {
  name: string;
  designId: number;
  designTitle: string;
  change?: 'price' | 'cart';
}

/** At most one of offPercent and offPrice is not 0. The client copies it into its CartDetail. */
export interface OffCodeApplied {
  offPercent: number;
  offPrice: number;
  isProduct: boolean;
  oneCourseOnly: boolean;
  courseId: number;
}

/** The key has a capital O. */
export interface CartOffCode {
  OffCode: string;
}

/** addressId -1 for a cart without products. */
export interface PayCartRequest {
  addressId: number;
  cartId: number;
}

/**
 * url: the gateway's authority code, not an address (Success of the gateway operations). productCartViewModels:
 * lines that exceed the stock (AccessDenied).
 */
export interface PayCartAnswer {
  url?: string;
  productCartViewModels?: StockChangedLine[];
}

/**
 * id and tid are the numbers of the return path 'id-tid' (tid 0 for a wallet charge, null when missing); status and
 * authority are the gateway's Status and Authority, unchanged.
 */
export interface PaymentVerifyRequest {
  id: number;
  tid: number | null;
  status: string;
  authority: string;
}

/** One payment. isDelete: expired. refIds only in the histories of one user. */
export interface PayHistoryEntry {
  id: number;
  isDelete: boolean;
  isSuccess: boolean;
  createDate: string;
  price: number;
  refIds?: GatewayTransaction[];
}

/** One gateway attempt. authority: its code; refId: its tracking code. */
export interface GatewayTransaction {
  id: number;
  authority: string;
  refId: string;
  isSuccess: boolean;
  isDelete: boolean;
  price: number;
  createDate: string;
  lastUpdateDate: string;
}

/** A further payment that the seller asks of the buyer for one order line. */
export interface PayAgain {
  id: number;
  isPay: boolean;
  isDelete: boolean;
  price: number;
  payHistory: PayHistoryEntry[];
}

/** Recipient as stored with the order. */
export interface CartAddress {
  name: string;
  family: string;
  phoneNumber: string;
  homePhoneNumber: string;
  address: string;
  postCode: string;
  companyName: string;
  countryName: string;
  provinceName: string;
  cityName: string;
}

/** The last answer page is sent back as the next request. */
export interface WalletChargeHistoryFilter {
  takeEntity: number;
  pageId: number;
  sortId: number;
  searchId: number;
  searchText: string;
  userId: number;
}

export interface WalletChargeHistoryPage extends WalletChargeHistoryFilter {
  walletChargeHistories: GatewayTransaction[];
  pageCount: number;
}

/** One paid cart as its buyer sees it; price is what was paid for all of it. */
export interface UserOrder {
  id: number;
  createDate: string;
  price: number;
  courses: CartCourseLine[];
  products: UserOrderLine[];
  addressBackup: CartAddress | null;
}

/** price is what was paid for all of the line; description is the seller's last note on the line's state. */
export interface UserOrderLine {
  id: number;
  productId: number;
  productName: string;
  designId: number;
  designTitle: string;
  count: number;
  price: number;
  orderSendTypeId: number;
  statusCode: number;
  description: string;
  payAgain: PayAgain[];
}

export interface UserOrderPage extends Paging, Paged {
  orders: UserOrder[];
}
