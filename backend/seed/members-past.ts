import { openCart, putLine } from '../domain/cart/carts.ts';
import { startPayment } from '../domain/payments/payments.ts';
import { store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import { ago, localTimeIn } from './common.ts';
import { regulars } from './people.ts';

/** Percent off, and the days since the code was bought; each was good for two months. */
const boughtCodes = [
  [5, 190],
  [5, 140],
  [10, 90],
  [5, 40],
  [10, 12],
];

function addBoughtCodes(user: User): void {
  for (const [offPercent, days] of boughtCodes) {
    const id = store.offCodes.length + 1;
    const point = offPercent * 100;
    store.offCodes.push({
      ...store.offCodes[0],
      id,
      offCode: `CLUB${7000 + days * 13}`,
      offPercent,
      isShow: false,
      oneUserOnly: true,
      buyerUserId: user.id,
      isLimited: true,
      limitDate: `${localTimeIn(60 - days)}:00`,
    });
    store.codePurchases.push({ offCodeId: id, userId: user.id, point, createDate: ago(days) });
    user.points -= point;
  }
}

/** A cart with one course, left at the gateway that many days ago. */
function addLeftCart(user: User, days: number): void {
  const course = store.courses.find(
    ({ id, teacherId }) =>
      teacherId !== user.id && putLine(user, { kind: 'course', itemId: id, designId: 0, orderSendTypeId: 0 }, 1),
  )!;
  const cart = Object.assign(openCart(user)!, { createDate: ago(days + 3), lastUpdateDate: ago(days) });
  startPayment('cart', user, cart.id, course.offPrice || course.price, { phone: false });
  Object.assign(store.payments.at(-1)!, { state: days % 2 ? 'cancelled' : 'open', createDate: ago(days) });
}

/** What only the super admin comes across: former passwords, codes bought with points, left carts, a blocked member. */
export function addMembersPast(): void {
  const [buyer] = store.users;
  buyer.passwordChanges = [400, 310, 220, 95, 30].map(ago);
  addBoughtCodes(buyer);

  const others = regulars(store.users).slice(-9, -1);
  [70, 55, 48, 33, 20, 9, 2, 0].forEach((days, index) => addLeftCart(others[index], days));
  Object.assign(others[3], { isBlocked: true, lastUpdateDate: ago(25) });
}
