import type { UserAddress } from '../../../src/app/services/records/person.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { denied, error, notFound, success } from '../common/answers.ts';
import { isText } from '../common/checks.ts';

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
  if (!isComplete(sent)) return error();
  const saved: UserAddress = { ...sent, id: sent.id || newId(), buyerUserId: user.id, countryId: 1 };
  if (!sent.id) user.addresses.push(saved);
  else {
    const former = store.users.flatMap(({ addresses }) => addresses).find(({ id }) => id === sent.id);
    if (!former) return notFound();
    if (!user.addresses.includes(former)) return denied();
    Object.assign(former, saved);
  }
  return success(saved.id);
};

export const addressBook = (_: void, user: User) =>
  success({ buyerUserProductAddresses: user.addresses, provinces: store.provinces, cities: store.cities });
