import type { GatewayTransaction, PayHistoryEntry, WalletChargeHistoryFilter } from './order.ts';

/** What has been paid, by one member or by all. Every page repeats the filter that asked for it. */

export type PayHistoryFilter = WalletChargeHistoryFilter;
export type ExamPayHistoryFilter = WalletChargeHistoryFilter;
export type CartHistoryFilter = WalletChargeHistoryFilter;

export interface PayHistoryPage extends PayHistoryFilter {
  pageCount: number;
  payHistories: PayHistoryEntry[];
}

export interface ExamPayHistoryPage extends ExamPayHistoryFilter {
  pageCount: number;
  examPayHistories: PayHistoryEntry[];
}

export interface CartHistoryPage extends CartHistoryFilter {
  pageCount: number;
  cartHistories: CartHistoryEntry[];
}

/** The histories that have no order to choose. */
export interface UserHistoryFilter {
  takeEntity: number;
  pageId: number;
  userId: number;
}

export interface PointHistoryPage extends UserHistoryFilter {
  pageCount: number;
  pointHistories: OffCodeHistoryEntry[];
}

export interface PasswordHistoryPage extends UserHistoryFilter {
  pageCount: number;
  passHistories: PasswordHistoryEntry[];
}

/** An off code bought with points; point is what was paid. */
export interface OffCodeHistoryEntry {
  id: number;
  isDelete: boolean;
  isActive: boolean;
  createDate: string;
  offCode: string;
  offPercent: number;
  offPrice: number;
  limitDate: string | null;
  point: number;
}

/** When a password was set, and whether another has followed; never the password or its hash. */
export interface PasswordHistoryEntry {
  id: number;
  isDelete: boolean;
  createDate: string;
}

/** The prices are those of the whole line; offPrice is 0 where nothing was taken off. */
export interface LinePrices {
  price: number;
  offPrice: number;
}

export interface CartContent {
  courseCart?: ({ courseId: number; courseName: string } & LinePrices)[] | null;
  productCart?: ({ productId: number; productName: string } & LinePrices)[] | null;
}

/** One payment with all its transactions. cartId is its number, whatever it pays for; userPhone has no zero in front. */
export interface PaymentLookup extends CartContent {
  cartId: number;
  userId: number;
  userEmail: string;
  userPhone: string;
  userName: string;
  histories: GatewayTransaction[];
}

/** One cart, paid or not. */
export interface CartHistoryEntry extends CartContent {
  id: number;
  buyerUserId: number;
  createDate: string;
  lastUpdateDate: string;
  payHistory?: GatewayTransaction[] | null;
  cartUsedOffCode?: CartUsedOffCode[] | null;
}

export interface CartUsedOffCode {
  id: number;
  offCodeId: number;
  offCode: string;
  offPercent: number;
  offPrice: number;
  isCourse: boolean;
  isProduct: boolean;
  createDate: string;
  lastUpdateDate: string;
}
