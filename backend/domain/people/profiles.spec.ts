/*
 * Takes a seller's profile through its edit, approval and refusal, and checks that the shop works
 * with the approved values only. `save` sends a whole form through the seller's own operation, and
 * the effect is read from the edit view, the buyer's cart and the product.
 */
import { beforeEach, expect, it } from 'vitest';
import { cartFigures } from '../../../src/app/rules/cart.ts';
import type { SellerProfile } from '../../../src/app/services/records/profile.ts';
import { profiles } from '../../operations/profiles.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { as } from '../../testing/fixtures.ts';
import { cartOf, openShop } from '../../testing/shop.ts';
import { setRole } from '../access/roles.ts';
import { putLine } from '../cart/carts.ts';
import { productDetail } from '../products/records.ts';
import { approveProfile, hasProfileEdit } from './profiles.ts';

let buyer: User;
let seller: User;
const read = () => profiles.User.GetSellerProfileEdit(undefined, as(seller)).data!;

function save(change: Partial<SellerProfile>) {
  // A valid form to start from, so that a refusal can only come from the change under test. The
  // birthday holds too: the second month of the Persian calendar has 31 days.
  const who = { name: 'Kamran', family: 'Nikpour', nationalCode: '1', birthDay: '1370-02-31', address: 'Tehran' };
  const sent = { ...read(), ...who, resume: 'short', mainResume: 'long', ...change };
  return profiles.User.UpdateSellerProfileEdit(sent, as(seller)).status;
}

beforeEach(() => {
  buyer = openShop().sara;
  seller = store.users[2];
  setRole(seller, 'Seller', 'Active');
  // Each city lies in the province of the same number, so a matching and a mismatched pair are
  // both easy to send.
  store.cities = [1, 2].map((id) => ({ id, provinceId: id, name: `city ${id}` }));
});

const buyOne = () => putLine(buyer, { kind: 'product', itemId: 10, designId: 0, orderSendTypeId: 3 }, 1);

it('charges a new tariff once it is approved, and shows it to its seller until then', () => {
  const sending = () => cartFigures(cartOf(buyer)!).productsSendPrice;
  buyOne();
  expect(save({ minTipaxPrice: 44_000 })).toBe('Success');
  expect(read()).toMatchObject({ name: 'Kamran', minTipaxPrice: 44_000, isEdited: true });
  // The edit waits beside the stored profile: the seller already reads 44,000, while the cart
  // still counts 30,000 and the old name.
  expect([seller.name, sending()]).toEqual(['member 3', 30_000]);

  approveProfile(seller);
  expect([seller.name, sending(), read().isEdited]).toEqual(['Kamran', 44_000, false]);
});

it('sells nothing of a seller who has stopped', () => {
  save({ isProductDisabled: true });
  approveProfile(seller);
  expect([buyOne(), productDetail(store.products[0]).isExists]).toEqual([false, false]);
});

it('takes only who they are from somebody whose role is not active', () => {
  seller.roles.Seller = 'DeActive';
  // An empty resume would be refused from an active seller. Here everything beyond the identity is
  // dropped before the checks, so the save succeeds and only the identity, such as the address,
  // arrives.
  expect(save({ minTipaxPrice: 0, resume: '', site: 'new', provinceId: 2, cityId: 2 })).toBe('Success');
  expect(read()).toMatchObject({ address: 'Tehran', minTipaxPrice: 30_000, site: '', cityId: 1 });
});

// Each case breaks one rule. Month 7 has 30 days, and 1371 is no leap year, so its last month ends
// on day 29. Province 2 fails because the form still names city 1, which lies in province 1.
it.each<Partial<SellerProfile>>([
  { name: ' ' },
  { nationalCode: '1'.repeat(14) },
  { birthDay: '1370-07-31' },
  { birthDay: '1371-12-30' },
  { userAvatarAddress: 'javascript:alert(1)' },
  { minPostPrice: -1 },
  { postPriceEachKg: 10_000_000_001 },
  { provinceId: 2 },
  { hasFreeSendPrediction: true, freeSendPredictionPrice: 0 },
])('refuses %o and stores nothing of it', (change) => {
  // No edit may be left behind, not even for the valid fields sent along: all checks must come
  // before the first write.
  expect([save(change), hasProfileEdit(seller)]).toEqual(['Error', false]);
});
