import type { CartAddress, PayAgain } from '../../src/app/services/records/order.ts';
import type { OffCodeRequest } from '../../src/app/services/records/site.ts';
import type { Kind } from './common.ts';

/** By whom a line was sold, at which list price, and the off code that lowered it: its text, and any percentage. */
export interface Terms {
  ownerId: number;
  price: number;
  offCode: string;
  offCodePercent: number;
}

export interface CartLine {
  id: number;
  kind: Kind;
  itemId: number;
  /** 0 for courses and for products without designs. */
  designId: number;
  count: number;
  orderSendTypeId: number;
  /** As its member last saw it: once the cart is paid, a change of the item leaves the order as it was. */
  name: string;
  designTitle: string;
  /** For all of them together. */
  paidPrice: number;
  terms?: Terms;
  /** Its seller has opened it. */
  isSeen?: boolean;
  /** 0 in the cart, else the state of the order line. */
  statusCode: number;
  description: string;
  payAgain: PayAgain[];
}

/** A member's cart; once paid it is an order. */
export interface Cart {
  id: number;
  userId: number;
  createDate: string;
  lines: CartLine[];
  offCodeId: number | null;
  paidDate: string | null;
  /** When one of its lines last changed: by the member until it is paid, by a seller since. */
  lastUpdateDate?: string;
  paidPrice: number;
  address: CartAddress | null;
}

/** An off code that a member got for points. */
export interface CodePurchase {
  offCodeId: number;
  userId: number;
  point: number;
  createDate: string;
}

export const cartCollections = {
  carts: [] as Cart[],
  offCodes: [] as OffCodeRequest[],
  codePurchases: [] as CodePurchase[],
  /** Off codes that a member has used up, as "member:code". */
  usedOffCodes: [] as string[],
};
