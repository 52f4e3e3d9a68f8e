/**
 * 39 keys, read and written whole. ...Video: identifiers on the outside video platform. isOff, offDate, limitTitle:
 * the timed sale banner; offDate is local time 'YYYY-MM-DDTHH:mm' without zone, kept text for text.
 */
export interface SiteSetting {
  limitTitle: string;
  isOff: boolean;
  offDate: string;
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
