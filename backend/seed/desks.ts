import { payoutLimits, REGISTERED } from '../../src/app/rules/sales.ts';
import { propose } from '../domain/common/edits.ts';
import { proposeProfile, sellerProfileOf, teacherProfileOf } from '../domain/people/profiles.ts';
import { store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import { account, ago } from './common.ts';

/** What lies on the desks of teachers and sellers: new orders, payouts, and changes of their profiles. */

/** Each seller has still to look at the two latest orders that other members than the demonstration buyer have made. */
function addNewOrders(): void {
  const orders = store.carts.filter(({ paidDate }) => paidDate).sort((a, b) => b.paidDate!.localeCompare(a.paidDate!));
  for (const line of orders.flatMap(({ lines }) => lines)) line.isSeen = line.statusCode !== REGISTERED;
  const lines = orders.filter(({ userId }) => userId !== account('buyer').id).flatMap(({ lines }) => lines);
  for (const { id } of [account('seller'), account('seller2')]) {
    const latest = lines.filter(({ terms }) => terms?.ownerId === id).slice(0, 2);
    for (const line of latest) Object.assign(line, { statusCode: REGISTERED, isSeen: false });
  }
}

/** Up to two thirds of what has been earned, in round amounts; the latest requests still wait. */
function addPayouts(user: User, count: number, waiting: number): void {
  const { min } = payoutLimits;
  const share = (user.earnings * 2) / 3 / count;
  for (let age = 0; age < count; age++) {
    const cash = Math.floor((share * (1 - (age % 4) / 10)) / min) * min;
    const isDone = age >= waiting;
    if (isDone) user.earnings -= cash;
    store.payouts.push({
      id: 20_001 + store.payouts.length,
      userId: user.id,
      role: user.shop ? 'Seller' : 'Teacher',
      cash,
      isDone,
      createDate: ago(0.2 + user.id / 37 + age * (isDone ? 9 : 0.4)),
    });
  }
}

function addProfileEdits(): void {
  const [teacher, seller] = [account('teacher2'), account('seller2')];
  proposeProfile('Teacher')({ ...teacherProfileOf(teacher), resume: 'مدرس و داور مسابقات دِرَگ' }, teacher);
  proposeProfile('Seller')({ ...sellerProfileOf(seller), minPostPrice: 80_000, telegram: '@rezvani_sport' }, seller);
  for (const applicant of [account('teacher.waiting'), account('seller.waiting')]) {
    propose(applicant.profile!, { address: 'کرج، بلوار طالقانی، کوچه‌ی نسترن، پلاک ۱۲' });
  }
}

export function addDesks(): void {
  addNewOrders();
  addPayouts(account('teacher'), 27, 2);
  addPayouts(account('seller'), 27, 2);
  // Without a bank account, nothing could be paid out yet.
  addPayouts(account('seller2'), 4, 4);
  // teacher2 has never asked.
  const others = store.users.filter(({ id, earnings }) => id > account('locked').id && earnings > 1_000_000);
  for (const teacher of others) addPayouts(teacher, 4, 1);
  addProfileEdits();
}
