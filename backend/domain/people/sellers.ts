import type { NamedItem, SellerUser } from '../../../src/app/services/records/person.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { teacherUser } from './people.ts';

export const nameIn = (places: readonly NamedItem[], id: number | undefined): string =>
  places.find((place) => place.id === id)?.name ?? '';

/** The one country that the shop sends to. */
export const country = { countryId: 1, countryName: 'ایران' };

/** A seller as buyers see them, with their place and their offer of free sending. */
export const sellerUser = (user: User): SellerUser => ({
  ...teacherUser(user),
  ...country,
  provinceId: user.shop?.provinceId ?? 0,
  cityId: user.shop?.cityId ?? 0,
  provinceName: nameIn(store.provinces, user.shop?.provinceId),
  cityName: nameIn(store.cities, user.shop?.cityId),
  hasFreeSendPrediction: user.shop?.hasFreeSendPrediction ?? false,
  freeSendPredictionPrice: user.shop?.freeSendPredictionPrice ?? 0,
});
