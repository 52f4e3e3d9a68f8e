/*
 * Produces the seeded records that belong to the site as a whole, from its settings and banners to
 * discount codes and testimonials. Most of them start as short rows that name only what is
 * special; a function then adds the defaults and numbers the rows from 1 by their position. Moving
 * or inserting a row therefore changes the ids of those after it. The exported functions build new
 * objects at each call, and testimonials() also needs the finished list of users to look up names.
 */
import type { CourseMediaComment } from '../../src/app/services/records/course.ts';
import type {
  CommonQuestion,
  HelpfulLinkRequest,
  OffCodeRequest,
  SiteSetting,
  SliderRequest,
} from '../../src/app/services/records/site.ts';
import { fullName } from '../domain/people/people.ts';
import type { User } from '../store/people.ts';
import { localTimeIn } from './common.ts';
import { commonQuestions as questionTexts } from './content/common-questions.ts';
import { avatarOf } from './people.ts';

/**
 * A function and not a constant, so that offDate is worked out at each call instead of once when
 * the module loads.
 */
export const settings = (): SiteSetting => ({
  limitTitle: 'تا پایان جشنواره‌ی تخفیف',
  isOff: true,
  offDate: localTimeIn(2),
  isProductDisabled: false,
  isCourseDisabled: false,
  sellerPanelVideo: 'kvsellerpanel',
  sellerRegisterLink: '/assets/file/seller.zip',
  sellerRegisterVideo: 'kvsellerjoin',
  androidApp: '/assets/file/Kalvenmora.apk',
  androidAppZip: '/assets/file/Kalvenmora.zip',
  iosApp: 'https://apps.example/kalvenmora',
  iosAppZip: 'https://apps.example/kalvenmora.zip',
  backGround: '/assets/images/background.webp',
  faceBook: 'https://facebook.example/kalvenmora',
  telegram: 'https://telegram.example/kalvenmora',
  twitter: 'https://twitter.example/kalvenmora',
  instagram: 'https://instagram.example/kalvenmora',
  aparat: 'https://aparat.example/kalvenmora',
  linkedIn: 'https://linkedin.example/kalvenmora',
  twitch: 'https://twitch.example/kalvenmora',
  pinterest: 'https://pinterest.example/kalvenmora',
  discord: 'https://discord.example/kalvenmora',
  teacherRegisterLink: '/assets/file/teacher.zip',
  ridirIrovVideo: 'kvtools',
  gearRatioVideo: 'kvgearratio',
  teacherRegisterVideo: 'kvteacherjoin',
  teacherPanelVideo: 'kvteacherpanel',
  ridirIrovStoichVideo: 'kvstoich',
  ridirIrovDwellVideo: 'kvdwell',
  siteVersion: '2.7.6',
  ridirIrovInjVideo: 'kvinjector',
  ridirIrovThrottleVideo: 'kvthrottle',
  ridirIrovTurboVideo: 'kvturbo',
  ridirIrovRunnerVideo: 'kvrunner',
  ridirIrovHpVideo: 'kvpower',
  ridirIrovTu5Video: 'kvtu5',
  placementExamVideo: 'kvplacement',
  courseExamVideo: 'kvexam',
  whpToHpVideo: 'kvwheelpower',
});

/**
 * The picture number becomes part of the file name. Without the last element a banner has a
 * picture for both screen widths; with it, the address for the other width stays empty.
 */
type Banner = [place: 'course' | 'product', picture: number, title: string, link: string, only?: 'wide' | 'phone'];

/** The last one has been removed. */
const banners: readonly Banner[] = [
  ['course', 1, 'تیونینگ و تقویت موتور', 'c/10'],
  ['course', 2, 'دوره‌های تخفیف‌دار تا پایان جشنواره', 'Course/OffPricedCourses'],
  ['course', 3, 'آموزش تیونینگ پیشرفته', 'c/8', 'wide'],
  ['course', 3, 'نقشه‌ی سوخت را خودتان بسازید', '', 'phone'],
  ['product', 1, 'قطعات تقویتی با ضمانت اصالت', 'Products/NewProducts'],
  ['product', 2, 'لوازم کابین، ترمز و رینگ', 'Products/SpecialProducts', 'wide'],
  ['product', 2, 'کابین را به سلیقه‌ی خودتان بسازید', '', 'phone'],
  ['product', 1, 'حراج پایان تابستان', 'Products/NewProducts'],
];

/**
 * The row ['course', 3, …, 'wide'] becomes /assets/images/slider/course-3.webp with an empty phone
 * picture. The deleted mark goes by position, so a banner added at the end would take it over and
 * bring the present last one back; put new rows before it.
 */
export const sliders = (): SliderRequest[] =>
  banners.map(([place, picture, title, link, only], index) => ({
    id: index + 1,
    isCourse: place === 'course',
    isProduct: place === 'product',
    title,
    imageName: only === 'phone' ? '' : `/assets/images/slider/${place}-${picture}.webp`,
    imageNamePhone: only === 'wide' ? '' : `/assets/images/slider/${place}-${picture}-phone.webp`,
    link,
    description: title,
    isDelete: index === banners.length - 1,
  }));

export const helpfulLinks = (): HelpfulLinkRequest[] => [
  { id: 1, name: 'دوره‌های رایگان', url: '/Course/FreeCourses' },
  { id: 2, name: 'پرسش و پاسخ', url: '/Questions' },
  { id: 3, name: 'مدرسان کالونمورا', url: '/Teachers' },
  { id: 4, name: 'فروشگاه قطعات', url: '/Product' },
];

/**
 * The text is spread last, so a question that brings its own link or isImportant wins over the
 * default.
 */
export const commonQuestions = (): CommonQuestion[] =>
  questionTexts.map((text, index) => ({ id: index + 1, link: '', isImportant: false, isActive: true, ...text }));

/** What stands in every code counts only with its switch. */
const codes = (): (Pick<OffCodeRequest, 'offCode' | 'offPercent'> & Partial<OffCodeRequest>)[] => [
  { offCode: 'TUNER20', offPercent: 20, isCourse: true, isShow: true },
  { offCode: 'PARTS10', offPercent: 10, isProduct: true, isShow: true },
  { offCode: 'WEEKEND15', offPercent: 15, isCourse: true, isProduct: true, isShow: true, isLimited: true },
  { offCode: 'COURSE500', offPercent: 5, isCourse: true, isPriceOff: true, offPrice: 500_000 },
  { offCode: 'PARTS200', offPercent: 5, isProduct: true, isPriceOff: true, offPrice: 200_000 },
  { offCode: 'SENSOR30', offPercent: 30, isCourse: true, oneCourseOnly: true },
  { offCode: 'SINA25', offPercent: 25, isCourse: true, isProduct: true, oneUserOnly: true },
  { offCode: 'LASTYEAR', offPercent: 40, isCourse: true, isShow: true, isLimited: true, limitDate: localTimeIn(-90) },
  { offCode: 'NOTYET', offPercent: 50, isProduct: true, isShow: true, isActive: false },
  { offCode: 'GONE', offPercent: 60, isCourse: true, isShow: true, isDelete: true },
];

/**
 * The row overrides the defaults, but limitDate comes after the spread because the seconds have to
 * be appended to either source. WEEKEND15 names no date and gets localTimeIn(3) plus ":00", while
 * LASTYEAR keeps its own from localTimeIn(-90). SENSOR30 is bound to course 12 and SINA25 to
 * member 1 by the defaults, since their rows switch the limit on without naming an id.
 */
export const offCodes = (): OffCodeRequest[] =>
  codes().map((code, index) => ({
    id: index + 1,
    courseId: 12,
    oneCourseOnly: false,
    buyerUserId: 1,
    oneUserOnly: false,
    isLimited: false,
    isActive: true,
    isShow: false,
    isCourse: false,
    isProduct: false,
    isPriceOff: false,
    offPrice: 0,
    isDelete: false,
    ...code,
    limitDate: `${code.limitDate ?? localTimeIn(3)}:00`,
  }));

/**
 * The last element overrides whatever testimonials() fills in, so it only has to hold the
 * exceptions.
 */
type Voice = readonly [userId: number, courseId: number, comment: string, is?: Partial<CourseMediaComment>];

/**
 * The member ids must be among the users passed to testimonials(), otherwise fullName() is given
 * undefined. Sound files go round from 1 to 4 by position: the fifth row has index 4 and gets
 * 1.mp3 again. The row with a film has to clear voiceAddress itself, as it would otherwise keep
 * 2.mp3 beside the film.
 */
const voices: readonly Voice[] = [
  [38, 8, 'بعد از این دوره کارگاه خودم را باز کردم.', { isTop: true }],
  [39, 12, 'سنسورها دیگر برایم جعبه‌ی سیاه نیستند.'],
  [40, 8, 'اولین تنظیمم را پشت داینو تحویل دادم.'],
  [41, 14, 'موتور ماشینم را با پدرم بازسازی کردیم.'],
  [42, 8, 'جلسه‌ی دیتالاگ نگاهم را عوض کرد.', { isShow: false }],
  [43, 8, 'فیلم اولین استارت پروژه‌ام.', { voiceAddress: '', videoAddress: '/assets/video/2.mp4' }],
  [44, 1, 'هنوز منتظر تایید است.', { isActive: false }],
];

/** Students about their courses, most of them to be heard on the home page. */
export const testimonials = (users: readonly User[]): CourseMediaComment[] =>
  voices.map(([buyerUserId, courseId, comment, is], index) => ({
    id: index + 1,
    buyerUserId,
    courseId,
    parentId: null,
    comment,
    userName: fullName(users.find(({ id }) => id === buyerUserId)),
    logoName: '',
    voiceAddress: `/assets/audio/${(index % 4) + 1}.mp3`,
    videoAddress: '',
    imageAddress: '',
    userPhoto: avatarOf(buyerUserId),
    isActive: true,
    isTop: false,
    isShow: true,
    isTeacherAnswer: false,
    ...is,
  }));
