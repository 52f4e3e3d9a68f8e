import type { CartAddress, PayAgain } from '../../src/app/services/records/order.ts';
import type { OffCodeRequest } from '../../src/app/services/records/site.ts';
import type { Kind } from './common.ts';

export interface CartLine {
  id: number;
  kind: Kind;
  itemId: number;
  /** 0 for courses and for products without designs. */
  designId: number;
  count: number;
  orderSendTypeId: number;
  /** Set when the cart is paid, so that a later change of the item leaves the order as it was. */
  name: string;
  designTitle: string;
  /** For all of them together. */
  paidPrice: number;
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
  paidPrice: number;
  address: CartAddress | null;
}

export const cartCollections = {
  carts: [] as Cart[],
  offCodes: [] as OffCodeRequest[],
  /** Off codes that a member has used up, as "member:code". */
  usedOffCodes: [] as string[],
};
