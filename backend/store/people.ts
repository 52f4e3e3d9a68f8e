import type { Role } from '../../src/app/services/records/account.ts';
import type { City, NamedItem, UserAddress } from '../../src/app/services/records/person.ts';
import type { ProfileTexts } from '../../src/app/services/records/profile.ts';
import type { Edited } from './common.ts';

export type Vendor = 'Teacher' | 'Seller';

/** What a teacher or seller says of themselves, beside the name that every member has. */
export interface Profile extends Omit<ProfileTexts, 'name' | 'family'> {
  lastUpdateDate: string;
  /** Shown in the public lists. */
  isShow: boolean;
  /** On leave. */
  isRested: boolean;
}

/** A seller's place and tariffs: a price up to 2 kg and one for each further kilogram, by send type 2..6. */
export interface Shop {
  provinceId: number;
  cityId: number;
  /** The seller has stopped selling. */
  isProductDisabled?: boolean;
  hasFreeSendPrediction: boolean;
  freeSendPredictionPrice: number;
  tariffs: Partial<Record<number, { upTo2Kg: number; eachKg: number }>>;
}

export interface User {
  id: number;
  name: string;
  family: string;
  email: string;
  emailConfirm?: boolean;
  phone: string;
  phoneConfirm?: boolean;
  /** scrypt, as "salt:hash" in hexadecimal. */
  password: string;
  /** When it was changed, oldest first; nothing else of former passwords is kept. */
  passwordChanges?: string[];
  roles: Partial<Record<Role, 'Active' | 'DeActive'>>;
  isBlocked: boolean;
  /** Locked out until then; its calls answer 423. */
  lockedUntil: string | null;
  inviteId: number;
  createDate: string;
  /** When the super admin last changed the account. */
  lastUpdateDate?: string;
  wallet: number;
  /** Earnings of a teacher or seller. */
  earnings: number;
  points: number;
  courseIds: number[];
  productIds: number[];
  addresses: UserAddress[];
  /** A teacher's or seller's new name, which waits for approval with the rest of their profile. */
  edit?: { name?: string; family?: string };
  profile?: Edited<Profile>;
  shop?: Edited<Shop>;
}

/** A member who is signed in on some device. The token itself is known to that device alone. */
export interface OpenSession {
  tokenHash: string;
  userId: number;
}

export const peopleCollections = {
  users: [] as User[],
  sessions: [] as OpenSession[],
  provinces: [] as NamedItem[],
  cities: [] as City[],
};
