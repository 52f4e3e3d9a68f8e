import type { Paged, Paging } from './paging.ts';

/** Public record of a teacher, and of the seller who wrote a shop article. isRested: on leave. */
export interface TeacherUser {
  id: number;
  name: string;
  family: string;
  resume: string;
  userAvatarAddress: string;
  isRested: boolean;
}

/** Public record of a seller. hasFreeSendPrediction: free sending from freeSendPredictionPrice toman on. */
export interface SellerUser {
  id: number;
  name: string;
  family: string;
  resume: string;
  userAvatarAddress: string;
  isRested: boolean;
  countryId: number;
  provinceId: number;
  cityId: number;
  countryName: string;
  provinceName: string;
  cityName: string;
  hasFreeSendPrediction: boolean;
  freeSendPredictionPrice: number;
}

/** Public profile of a teacher; plain texts. */
export interface TeacherShowProfile {
  name: string;
  family: string;
  userAvatarAddress: string;
  resume: string;
  mainResume: string;
  whatsApp: string;
  instagram: string;
  telegram: string;
  site: string;
  linkedIn: string;
}

export interface TeacherListFilter extends Paging {
  searchId: number;
}

/**
 * Page of the public teachers list. The first answer is kept and sent back, teachers emptied and pageId raised, for
 * every further page.
 */
export interface TeacherListPage extends Paging, Paged {
  searchId: number;
  teachers: TeacherUser[];
}

/**
 * id 0 = new; buyerUserId sent 0, countryId 1. phoneNumber 10..15 digits; homePhoneNumber, companyName and postCode
 * may be ''.
 */
export interface UserAddress {
  id: number;
  buyerUserId: number;
  family: string;
  name: string;
  title: string;
  phoneNumber: string;
  address: string;
  provinceId: number;
  homePhoneNumber: string;
  companyName: string;
  countryId: number;
  cityId: number;
  postCode: string;
}

export interface UserAddressBook {
  buyerUserProductAddresses?: UserAddress[];
  provinces: NamedItem[];
  cities: City[];
}

export interface City {
  id: number;
  name: string;
  provinceId: number;
}

export interface NamedItem {
  id: number;
  name: string;
}

/** Balance in toman. */
export interface Wallet {
  cash: number;
}

/** What an admin adds to an account or takes from it: toman or points. */
export interface UserAmountRequest {
  id: number;
  cash: number;
}
