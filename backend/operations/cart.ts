/*
 * Binds the cart, its discount code, payment and the address book to domain functions, for members
 * only. The two ways of showing a cart go through `withCart`, which supplies the cart to them.
 */
import { cartOperations } from '../../src/app/services/operations/cart.ts';
import { member, type Handlers } from '../domain/access/audience.ts';
import { addressBook, saveAddress } from '../domain/cart/addresses.ts';
import { showCart } from '../domain/cart/carts.ts';
import {
  addCourse,
  addProduct,
  applyCode,
  changeCount,
  removeById,
  removeCode,
  removeProduct,
  shortCart,
  withCart,
} from '../domain/cart/changes.ts';
import { payCartByBank, payCartByWallet } from '../domain/cart/checkout.ts';

/**
 * Several names share one function: `AddProductById` and `AddMoreProductById` both run
 * `addProduct`, so a change to it affects both. The flag of `payCartByBank` is true only for the
 * phone's operation.
 */
export const cart: Handlers<typeof cartOperations> = {
  Order: {
    GetUserCart: member(withCart(shortCart)),
    GetUserCartDetail2: member(withCart(showCart)),

    AddCourseById: member(addCourse),
    AddProductById: member(addProduct),
    AddMoreProductById: member(addProduct),
    ChangeProductCartCount: member(changeCount),
    RemoveCourseById2: member(removeById('course')),
    RemoveProductById: member(removeById('product')),
    RemoveProductByModel: member(removeProduct),

    AddOffCodeToCart: member(applyCode),
    RemoveOffPrice: member(removeCode),

    PayCartByBank: member(payCartByBank(false)),
    PhonePayCartByBank: member(payCartByBank(true)),
    PayCartByWallet: member(payCartByWallet),
  },
  User: {
    GetUserProductAddress: member(addressBook),
    AddOrUpdateUserProductAddress: member(saveAddress),
  },
};
