import type { Paged } from './paging.ts';
import type { City, NamedItem, TeacherListFilter } from './person.ts';

/** Who a teacher or seller is. birthDay is a day of the solar calendar, such as '1370-01-01'. */
export interface Identity {
  name: string;
  family: string;
  nationalCode: string;
  identificationCode: string;
  birthDay: string;
  address: string;
}

/** All that teachers and sellers alike say of themselves; plain texts. */
export interface ProfileTexts extends Identity {
  userAvatarAddress: string;
  resume: string;
  mainResume: string;
  telegram: string;
  instagram: string;
  whatsApp: string;
  linkedIn: string;
  site: string;
}

/** Toman. min…Price: a parcel of up to 2 kg; …EachKg: each further kilogram. */
export interface Tariffs {
  minBikeDeliveryPrice: number;
  bikeDeliveryPriceEachKg: number;
  minTipaxPrice: number;
  tipaxPriceEachKg: number;
  minPostPrice: number;
  postPriceEachKg: number;
  minSpecialPostPrice: number;
  specialPostPriceEachKg: number;
  minBurberryPrice: number;
  burberryPriceEachKg: number;
}

/** isProductDisabled: nothing of this seller is sold. The amount for free sending is null when its box was emptied. */
export interface ShopSettings extends Tariffs {
  isProductDisabled: boolean;
  hasFreeSendPrediction: boolean;
  freeSendPredictionPrice: number | null;
}

export interface ShopPlace {
  provinceId: number;
  cityId: number;
}

export interface TeacherProfileEditRequest extends ProfileTexts {
  id: number;
}

export interface SellerProfileEditRequest extends TeacherProfileEditRequest, ShopSettings, ShopPlace {
  countryId: number;
  isEdited: boolean;
}

/** The edit that awaits approval (isEdited), or the live profile when none does. */
export interface TeacherProfile extends TeacherProfileEditRequest {
  isEdited?: boolean;
}

/** The same for a seller, with all places to choose from. */
export interface SellerProfile extends SellerProfileEditRequest {
  provinces: NamedItem[];
  cities: City[];
}

/** An admin's save, which counts at once. E-mail, phone and flags are sent as they were listed and change nothing. */
export interface TeacherAdminProfile extends ProfileTexts {
  id: number;
  email: string;
  phone: string;
  isActive: boolean;
  isShow: boolean;
}

export interface SellerAdminProfile extends TeacherAdminProfile, ShopSettings {}

/** The live profile of a teacher or seller in the admins' lists. isActive: the role is; isRested: on leave. */
export interface AccountProfile extends TeacherAdminProfile {
  isRested: boolean;
  createDate: string;
  lastUpdateDate: string;
}

/** searchId names what is searched: 0 national code, 1 birth certificate, 2 name, 3 family, 4 id, 5 e-mail. */
export type SellerListFilter = TeacherListFilter;

export interface AdminTeacherPage extends TeacherListFilter, Paged {
  teachers: AccountProfile[];
}

export interface AdminSellerPage extends SellerListFilter, Paged {
  sellers: AccountProfile[];
}
