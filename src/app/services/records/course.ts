import type { Paged, Paging } from './paging.ts';
import type { TeacherUser } from './person.ts';

/**
 * Entry of every course list and card. Prices in toman; offPrice is the price after discount, 0 = none. isBuy: for
 * sale. isEdited: an edit of its teacher awaits approval. courseVideos and courseImages come only in the video and
 * image state lists.
 */
export interface Course {
  id: number;
  name: string;
  price: number;
  offPrice: number;
  shortDescription: string;
  description: string;
  imageUrl: string;
  createDate: string;
  lastUpdateDate: string;
  isBuy: boolean;
  isActive: boolean;
  isEdited: boolean;
  teacher: TeacherUser | null;
  courseVideos?: CourseVideo[];
  courseImages?: CourseImage[];
}

/**
 * Category, read and written; id 0 adds. urlTitle is the address of its picture. parentId: 1 mechanic, 2 tuning, 3
 * design, null for the three roots.
 */
export interface CourseCategoryRequest {
  courseCategoryId: number;
  title: string;
  urlTitle: string;
  parentId: 1 | 2 | 3 | null;
}

/**
 * The one full course record: public page, admin reads and edit forms. description is HTML; videoUrl is the
 * identifier of the intro video on the outside platform; videoTime 'mm:ss'; size '512 MB'; point 0..100.
 */
export interface CourseDetail {
  id: number;
  name: string;
  price: number;
  offPrice: number;
  viewCount: number;
  shortDescription: string;
  description: string;
  imageUrl: string;
  imageNamePNG: string;
  videoUrl: string;
  createDate: string;
  lastUpdateDate: string;
  categoryIds: number[];
  courseImages?: CourseImage[];
  courseVideos?: CourseVideo[];
  userLiked?: boolean | null;
  teacherUser: TeacherUser | null;
  isFinished: boolean;
  isActive: boolean;
  isEdited: boolean;
  videoTime: string;
  size: string;
  level: string;
  point: number;
  portionPercent?: number;
  portionPrice?: number;
  isStopped: boolean;
  stoppedReason: string;
  isBuy: boolean;
  isVip: boolean;
  hasDegree: boolean;
  freeExamCount: number;
  examPrice: number;
  examLevelCount: number;
}

/**
 * One lesson; id null = new. courseTitle is the lesson's title; videoTime 'mm:ss'; isFile: a file, not a video;
 * isAparat: on the outside video platform, its identifier is the last path segment of videoUrl. hasPrediction and
 * hasPredictionOnline: the address beside it is complete, else it is a file name in the current video folder.
 */
export interface CourseVideo {
  id: number | null;
  isActive: boolean;
  courseTitle: string;
  videoUrl: string;
  videoTime: string;
  isFree: boolean;
  videoDescription: string;
  isFile: boolean;
  isAparat: boolean;
  videoUrlOnline: string;
  hasPrediction: boolean;
  hasPredictionOnline: boolean;
  hasPredictionPreview: boolean;
  videoNamePreview: string;
  size: string;
}

/** id null or 0 = new. isActive is always sent false. */
export interface CourseImage {
  id: number | null;
  isActive: boolean;
  title: string;
  url: string;
}

/**
 * Testimonial of a student; id 0 = new. Requests send parentId null and userName ''. isTop: priority; isShow: on
 * the home page; logoName: address of a social-network logo.
 */
export interface CourseMediaComment {
  id: number;
  buyerUserId: number;
  courseId: number;
  parentId: number | null;
  comment: string;
  userName: string;
  logoName: string;
  voiceAddress: string;
  videoAddress: string;
  imageAddress: string;
  userPhoto: string;
  isActive: boolean;
  isTop: boolean;
  isShow: boolean;
  isTeacherAnswer: boolean;
}

export interface CourseFilter extends Paging {
  isFiltered: boolean;
  startPrice?: number | null;
  endPrice?: number | null;
  categoryIds?: number[] | string[] | string | null;
  sortId?: number;
}

/**
 * The filter echoed, plus one page of courses; the client writes its next address from the echo. folder: address of
 * the folder of the listed video files, only in the video state lists.
 */
export interface CoursePage extends Paging, Paged {
  isFiltered: boolean;
  startPrice: number | null;
  endPrice: number | null;
  categoryIds: number[] | null;
  sortId: number;
  courses: Course[];
  folder?: string;
}

/** id and buyerUserId 0; each rate is stars x 20 (20, 40, 60, 80, 100); the two dates are left out. */
export interface CourseRate {
  id: number;
  buyerUserId: number;
  courseId: number;
  q1Rate: number;
  q2Rate: number;
  q3Rate: number;
  q4Rate: number;
  description: string;
  createDate?: string;
  lastUpdateDate?: string;
}

export interface CourseVideoRequest {
  courseId: number;
  video: CourseVideo;
}

export interface CourseImageRequest {
  courseId: number;
  image: CourseImage;
}

/** The teacher's share of a course: percent 0..100, fractions allowed. */
export interface TeacherPortionRequest {
  courseId: number;
  percent: number;
}

/**
 * A course as it is saved; courseId null creates one. imageName is read back as imageUrl, videoName as videoUrl. Teachers
 * send placeholders for what they cannot choose, and leave the three flags out.
 */
export interface CourseEditRequest {
  isBuy?: boolean;
  isVip?: boolean;
  isStopped?: boolean;
  stoppedReason: string;
  portionPercent: number;
  portionPrice: number;
  courseId: number | null;
  courseName: string;
  price: number;
  offPrice: number;
  shortDescription: string;
  description: string;
  imageName: string;
  imageNamePNG: string;
  videoName: string;
  categoryIds: number[];
  isFinished: boolean;
  videoTime: string;
  size: string;
  level: string;
  hasDegree: boolean;
  freeExamCount: number;
  examPrice: number;
  examLevelCount: number;
  point: number;
}

/** percent 1..99; courseId 0 when no single course is meant. */
export interface CoursePriceByPercentRequest {
  percent: number;
  allCourse: boolean;
  courseId: number;
}
