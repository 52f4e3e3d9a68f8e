/*
 * Describes the cart from adding items to paying, together with the delivery address kept under
 * User.
 */
import { get, json, nothing } from '../contract.ts';
import type {
  CartDetail,
  CartOffCode,
  OffCodeApplied,
  PayCartAnswer,
  PayCartRequest,
  ProductCartItem,
  UserCart,
} from '../records/order.ts';
import type { UserAddress, UserAddressBook } from '../records/person.ts';

/**
 * Courses are added and removed by a bare number, products mostly by a ProductCartItem.
 * RemoveProductById takes just a number, whereas RemoveProductByModel needs the whole item. The
 * three payment entries share one request and one answer type, so the name alone selects the way
 * of paying.
 */
export const cartOperations = {
  Order: {
    AddCourseById: json<number>(),
    AddMoreProductById: json<ProductCartItem>(),
    AddOffCodeToCart: json<CartOffCode, OffCodeApplied>(),
    AddProductById: json<ProductCartItem>(),
    ChangeProductCartCount: json<ProductCartItem>(),
    GetUserCart: nothing<UserCart>(),
    GetUserCartDetail2: nothing<CartDetail>(),
    PayCartByBank: json<PayCartRequest, PayCartAnswer, PayCartAnswer>(),
    PayCartByWallet: json<PayCartRequest, PayCartAnswer, PayCartAnswer>(),
    PhonePayCartByBank: json<PayCartRequest, PayCartAnswer, PayCartAnswer>(),
    RemoveCourseById2: json<number>(),
    RemoveOffPrice: nothing(),
    RemoveProductById: json<number>(),
    RemoveProductByModel: json<ProductCartItem>(),
  },
  User: {
    AddOrUpdateUserProductAddress: json<UserAddress, number>(),
    GetUserProductAddress: get<void, UserAddressBook>(),
  },
};
