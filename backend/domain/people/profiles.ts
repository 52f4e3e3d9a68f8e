import { CalendarDate, PersianCalendar } from '@internationalized/date';
import { carriers, highestTariff, identityOf, profileChecks } from '../../../src/app/rules/profile.ts';
import type {
  Identity,
  ProfileTexts,
  SellerProfile,
  ShopPlace,
  ShopSettings,
  Tariffs,
  TeacherProfile,
} from '../../../src/app/services/records/profile.ts';
import { store } from '../../store/index.ts';
import type { Shop, User, Vendor } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAddress, isAmount, isText } from '../common/checks.ts';
import { approve, draft, overwrite, propose } from '../common/edits.ts';
import { country } from './sellers.ts';

/** A profile is stored in three records: the member's name, their texts, and a seller's shop. Here it is one. */

const textKeys = Object.keys(profileChecks) as (keyof ProfileTexts)[];

export const hasProfileEdit = (user: User): boolean => !!(user.edit ?? user.profile?.edit ?? user.shop?.edit);

/** The member as they would be with their edit approved. */
export const drafted = (user: User): User => ({
  ...draft(user),
  profile: user.profile && draft(user.profile),
  shop: user.shop && draft(user.shop),
});

export function teacherProfileOf(user: User): TeacherProfile & { isEdited: boolean } {
  const all = { ...found(user.profile), name: user.name, family: user.family };
  const texts = Object.fromEntries(textKeys.map((key) => [key, all[key]])) as unknown as ProfileTexts;
  return { id: user.id, ...texts, isEdited: hasProfileEdit(user) };
}

export function sellerProfileOf(user: User): SellerProfile {
  const { tariffs, edit, isProductDisabled = false, ...shop } = found(user.shop);
  const prices = carriers.flatMap(({ id, upTo2Kg, eachKg }) => [
    [upTo2Kg, tariffs[id]?.upTo2Kg ?? 0],
    [eachKg, tariffs[id]?.eachKg ?? 0],
  ]);
  return {
    ...teacherProfileOf(user),
    ...shop,
    ...(Object.fromEntries(prices) as Tariffs),
    isProductDisabled,
    countryId: country.countryId,
    provinces: store.provinces,
    cities: store.cities,
  };
}

/** What a form sends: who somebody is, or all texts, or those and a shop, with or without its place. */
type Sent = Identity | ProfileTexts | (ProfileTexts & ShopSettings & Partial<ShopPlace>);

/** Checks a profile and stores it: with `propose` it awaits approval, with `overwrite` it counts at once. */
export function saveProfile(user: User, role: Vendor, sent: Sent, write: typeof propose | typeof overwrite): void {
  const profile = found(user.profile);
  const { name, family, ...texts } = checkedTexts(sent, role);
  const shop = role === 'Seller' && 'isProductDisabled' in sent ? checkedShop(sent) : undefined;
  if (shop) write(found(user.shop), shop);
  write(profile, texts);
  write(user, { name, family });
}

/** False when no edit waited. */
export const approveProfile = (user: User): boolean =>
  [user, user.profile, user.shop].filter((record) => record && approve(record)).length > 0;

/** The owner's own save. Until their role is active, who they are is all that they can change. */
export const proposeProfile = (role: Vendor) => (sent: Sent, user: User) => {
  saveProfile(user, role, hasRole(user, role) ? sent : identityOf(sent), propose);
  return success();
};

function checkedTexts(sent: Identity & Partial<ProfileTexts>, role: Vendor): Identity & Partial<ProfileTexts> {
  const texts = identityOf(sent) as Identity & Partial<ProfileTexts>;
  for (const key of textKeys.filter((key) => key in sent)) {
    const { required, max = Infinity } = profileChecks[key];
    const text = sent[key];
    const mayBeEmpty = !required || (role === 'Seller' && key === 'identificationCode');
    demand(isText(text, mayBeEmpty ? 0 : 1, max));
    texts[key] = text.trim();
  }
  demand(isSolarDay(texts.birthDay) && (!texts.userAvatarAddress || isAddress(texts.userAvatarAddress)));
  return texts;
}

function isSolarDay(text: string): boolean {
  const [year, month, day] = text.split('-').map(Number);
  if (!/^1[34]\d\d-\d\d-\d\d$/.test(text)) return false;
  // The calendar moves a day that doesn't exist to the nearest one that does.
  const date = new CalendarDate(new PersianCalendar(), year, month, day);
  return date.month === month && date.day === day;
}

function checkedShop(sent: ShopSettings & Partial<ShopPlace>): Partial<Shop> {
  const { isProductDisabled, hasFreeSendPrediction, provinceId, cityId } = sent;
  const freeSendPredictionPrice = sent.freeSendPredictionPrice ?? 0;
  const prices = carriers.flatMap(({ upTo2Kg, eachKg }) => [sent[upTo2Kg], sent[eachKg]]);
  demand([freeSendPredictionPrice, ...prices].every((price) => isAmount(price) && price <= highestTariff));
  demand(!hasFreeSendPrediction || freeSendPredictionPrice);
  const tariffs = Object.fromEntries(
    carriers.map(({ id, upTo2Kg, eachKg }) => [id, { upTo2Kg: sent[upTo2Kg], eachKg: sent[eachKg] }]),
  );
  const settings = { isProductDisabled, hasFreeSendPrediction, freeSendPredictionPrice, tariffs };
  if (cityId === undefined && provinceId === undefined) return settings;
  demand(store.cities.some((city) => city.id === cityId && city.provinceId === provinceId));
  return { ...settings, provinceId, cityId };
}
