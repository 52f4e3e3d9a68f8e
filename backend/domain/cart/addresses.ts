/*
 * Saves a member's delivery addresses and reads them back together with the provinces and cities
 * to choose from. A save has to pass the completeness check and then the ownership check before
 * anything is kept.
 */
import type { UserAddress } from '../../../src/app/services/records/person.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isText } from '../common/checks.ts';
import { byId, keep } from '../common/records.ts';
import { country } from '../people/sellers.ts';

/** A parcel can arrive there. */
const isComplete = (address: UserAddress): boolean =>
  isText(address.title, 1, 200) &&
  isText(address.name, 3, 100) &&
  isText(address.family, 3, 200) &&
  isText(address.address, 3, 2000) &&
  isText(address.homePhoneNumber, 0, 25) &&
  isText(address.companyName, 0, 300) &&
  isText(address.postCode, 0, 11) &&
  /^\d{10,15}$/.test(address.phoneNumber) &&
  store.cities.some(({ id, provinceId }) => id === address.cityId && provinceId === address.provinceId);

export const saveAddress = (sent: UserAddress, user: User) => {
  demand(isComplete(sent));
  // Gathers the addresses of all members, so that an id belonging to somebody else is recognised
  // and answered with AccessDenied.
  const everybodys = store.users.flatMap(({ addresses }) => addresses);
  // No id means a new address. includes compares object identity, so it holds only for an address
  // object in the member's own list.
  demand(!sent.id || user.addresses.includes(byId(everybodys, sent.id)), 'AccessDenied');
  // The owner and country come after the spread and so replace whatever the client sent for them.
  return success(keep(user.addresses, { ...sent, buyerUserId: user.id, countryId: country.countryId }));
};

export const addressBook = (_: void, user: User) =>
  success({ buyerUserProductAddresses: user.addresses, provinces: store.provinces, cities: store.cities });
