/**
 * 39 keys, read and written whole. ...Video: identifiers on the outside video platform. isOff, offDate, limitTitle:
 * the timed sale banner; offDate is local time 'YYYY-MM-DDTHH:mm' without zone, kept text for text.
 */
export interface SiteSetting {
  limitTitle: string;
  isOff: boolean;
  offDate: string | null;
  isProductDisabled: boolean;
  isCourseDisabled: boolean;
  sellerPanelVideo: string;
  sellerRegisterLink: string;
  sellerRegisterVideo: string;
  androidApp: string;
  androidAppZip: string;
  iosApp: string;
  iosAppZip: string;
  backGround: string;
  faceBook: string;
  telegram: string;
  twitter: string;
  instagram: string;
  aparat: string;
  linkedIn: string;
  twitch: string;
  pinterest: string;
  discord: string;
  teacherRegisterLink: string;
  ridirIrovVideo: string;
  gearRatioVideo: string;
  teacherRegisterVideo: string;
  teacherPanelVideo: string;
  ridirIrovStoichVideo: string;
  ridirIrovDwellVideo: string;
  siteVersion: string;
  ridirIrovInjVideo: string;
  ridirIrovThrottleVideo: string;
  ridirIrovTurboVideo: string;
  ridirIrovRunnerVideo: string;
  ridirIrovHpVideo: string;
  ridirIrovTu5Video: string;
  placementExamVideo: string;
  courseExamVideo: string;
  whpToHpVideo: string;
}

/**
 * Banner, read and written; id 0 adds. isCourse / isProduct: shown on the school / shop home. Either
 * picture (wide, phone) may be ''; link is an own path without its leading '/', '' = none.
 */
export interface SliderRequest {
  id: number;
  isCourse: boolean;
  isProduct: boolean;
  title: string;
  imageName: string;
  imageNamePhone: string;
  link: string;
  description: string;
  isDelete?: boolean;
}

/** Helpful link, read and written; id 0 adds. */
export interface HelpfulLinkRequest {
  id: number;
  name: string;
  url: string;
}

/**
 * Off code, read and written; id null adds. point is never sent by the admin form; isDelete only in answers.
 * isPriceOff: a fixed amount (offPrice, toman) instead of offPercent. isShow: advertised publicly.
 */
export interface OffCodeRequest {
  id: number | null;
  point?: number;
  courseId: number;
  oneCourseOnly: boolean;
  buyerUserId: number;
  oneUserOnly: boolean;
  limitDate: string | null;
  isLimited: boolean;
  offCode: string;
  offPercent: number;
  isActive: boolean;
  isShow: boolean;
  isCourse: boolean;
  isProduct: boolean;
  isPriceOff: boolean;
  offPrice: number;
  isDelete?: boolean;
}

/** An off code as the admin's form sends it: a number box that was left empty counts as 0. */
export interface OffCodeDraft extends Omit<OffCodeRequest, OffCodeNumber>, Record<OffCodeNumber, number | '' | null> {}
type OffCodeNumber = 'offPercent' | 'offPrice' | 'buyerUserId' | 'courseId';

/** A frequently asked question, read and written; id 0 adds. isActive: published. link may be ''. */
export interface CommonQuestion {
  id: number;
  title: string;
  description: string;
  link: string;
  isImportant: boolean;
  isActive: boolean;
}

/** Where the files of course or product videos lie. */
export interface VideoDirectory {
  id: number;
  folderName: string;
  folderAddress: string;
}

/** A number and a text: an IP address (id 0), or an authority or tracking code (id 1). */
export interface IdModelRequest {
  id: number;
  model: string;
}

/** description is HTML. To all users: userId 0, and with isVerified only to confirmed addresses. */
export interface AdminEmailRequest {
  userId: number;
  title: string;
  description: string;
  isVerified: boolean;
}

/** A message to the support; token is the captcha's. */
export interface UserMessageRequest {
  title: string;
  description: string;
  token: string;
}

/** Carries an account's password, which is never stored, logged or echoed. */
export interface InstagramFollowersRequest {
  userName: string;
  password: string;
  msg: string;
  link: string;
  linkMsg: string;
  profileUserName: string;
  sendProfile: boolean;
}

export interface InstagramDirectRequest extends InstagramFollowersRequest {
  targetUserName: string;
}

/** What the outside address lookup knows about the caller. */
export interface Whereabouts {
  ip_address: string;
  latitude: number | string;
  longitude: number | string;
}
