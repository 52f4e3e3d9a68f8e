import type { Role } from '../src/app/services/records/account.ts';
import type { Article } from '../src/app/services/records/article.ts';
import type {
  CourseCategoryRequest,
  CourseDetail,
  CourseImage,
  CourseMediaComment,
  CourseVideo,
} from '../src/app/services/records/course.ts';
import type { CourseQuestion, TagItem, UserReport } from '../src/app/services/records/entry.ts';
import type { ExamUpdate } from '../src/app/services/records/exam.ts';
import type { CartAddress, PayAgain } from '../src/app/services/records/order.ts';
import type { City, NamedItem, UserAddress } from '../src/app/services/records/person.ts';
import type {
  FurtherDetail,
  ProductCategoryRequest,
  ProductDesign,
  ProductDetail,
  ProductImage,
  ProductVideo,
} from '../src/app/services/records/product.ts';
import type {
  HelpfulLinkRequest,
  OffCodeRequest,
  SiteSetting,
  SliderRequest,
} from '../src/app/services/records/site.ts';

export type Kind = 'course' | 'product';

/** A teacher's or seller's public side. */
export interface Profile {
  resume: string;
  mainResume: string;
  userAvatarAddress: string;
  site: string;
  telegram: string;
  instagram: string;
  whatsApp: string;
  linkedIn: string;
  /** Shown in the public lists. */
  isShow: boolean;
  /** On leave. */
  isRested: boolean;
}

/** A seller's place and tariffs: a price up to 2 kg and one for each further kilogram, by send type 2..6. */
export interface Shop {
  provinceId: number;
  cityId: number;
  hasFreeSendPrediction: boolean;
  freeSendPredictionPrice: number;
  tariffs: Partial<Record<number, { upTo2Kg: number; eachKg: number }>>;
}

export interface User {
  id: number;
  name: string;
  family: string;
  email: string;
  phone: string;
  /** scrypt, as "salt:hash" in hexadecimal. */
  password: string;
  roles: Partial<Record<Role, 'Active' | 'DeActive'>>;
  isBlocked: boolean;
  /** Locked out until then; its calls answer 423. */
  lockedUntil: string | null;
  inviteId: number;
  createDate: string;
  wallet: number;
  /** Earnings of a teacher or seller. */
  earnings: number;
  points: number;
  courseIds: number[];
  productIds: number[];
  addresses: UserAddress[];
  profile?: Profile;
  shop?: Shop;
}

export interface StoredCourse extends Omit<
  CourseDetail,
  'teacherUser' | 'courseImages' | 'courseVideos' | 'userLiked'
> {
  teacherId: number;
  soldCount: number;
  lessons: CourseVideo[];
  images: CourseImage[];
  tags: TagItem[];
  /** An owner's change that awaits approval; the public keeps seeing the live record. */
  edit?: Partial<CourseDetail>;
}

export interface StoredProduct extends Omit<
  ProductDetail,
  'sellerUser' | 'productDesigns' | 'furtherDetails' | 'productVideos' | 'productImages' | 'userLiked'
> {
  sellerId: number;
  soldCount: number;
  designs: ProductDesign[];
  details: FurtherDetail[];
  videos: ProductVideo[];
  images: ProductImage[];
  tags: TagItem[];
  edit?: Partial<ProductDetail>;
}

export interface StoredArticle extends Article {
  kind: Kind;
  authorId: number;
  description: string;
  createDate: string;
}

/** A comment or question with its answers, which name it in parentId. A comment has its text in description. */
export interface Entry extends Required<
  Omit<
    CourseQuestion,
    'token' | 'courseName' | 'courseId' | 'productId' | 'productName' | 'isRested' | 'isCourseFree' | 'userName'
  >
> {
  kind: Kind;
  type: 'comment' | 'question';
  itemId: number;
}

/** What one member thinks of one item; one record for each pair. */
export interface Mark {
  kind: Kind;
  itemId: number;
  userId: number;
  liked?: boolean;
  /** Mean of the four rated questions, 20..100. */
  rating?: number;
  /** When the member last opened the item's page; the item's viewCount already counts it. */
  viewedAt?: string;
}

export interface Report extends UserReport {
  kind: Kind;
  type: 'item' | 'comment' | 'question';
  itemId: number;
}

export interface CartLine {
  id: number;
  kind: Kind;
  itemId: number;
  /** 0 for courses and for products without designs. */
  designId: number;
  count: number;
  orderSendTypeId: number;
  /** Set when the cart is paid, so that a later change of the item leaves the order as it was. */
  name: string;
  designTitle: string;
  /** For all of them together. */
  paidPrice: number;
  /** 0 in the cart, else the state of the order line. */
  statusCode: number;
  description: string;
  payAgain: PayAgain[];
}

/** A member's cart; once paid it is an order. */
export interface Cart {
  id: number;
  userId: number;
  createDate: string;
  lines: CartLine[];
  offCodeId: number | null;
  paidDate: string | null;
  paidPrice: number;
  address: CartAddress | null;
}

export type PaymentKind = 'cart' | 'wallet' | 'payAgain' | 'exam';

/** One payment through the gateway, with the amount that the server worked out when it was started. */
export interface Payment {
  id: number;
  kind: PaymentKind;
  userId: number;
  /** The cart, the pay-again request or the exam; 0 for a wallet charge. */
  targetId: number;
  amount: number;
  phone: boolean;
  authority: string;
  /** What the gateway holds: 'open' until its page was answered. */
  state: 'open' | 'paid' | 'cancelled';
  refId: string;
  isSettled: boolean;
  addressId: number;
  createDate: string;
}

export interface Exam extends ExamUpdate {
  userId: number;
}

/** A message that a real server would have sent by e-mail, text message or social network. */
export interface Message {
  to: string;
  subject: string;
  text: string;
  date: string;
}

/** All data of the stand-in. It lives in memory and starts from the demonstration data at every start. */
export interface Store {
  users: User[];
  courses: StoredCourse[];
  products: StoredProduct[];
  articles: StoredArticle[];
  courseCategories: CourseCategoryRequest[];
  productCategories: ProductCategoryRequest[];
  testimonials: CourseMediaComment[];
  entries: Entry[];
  marks: Mark[];
  reports: Report[];
  carts: Cart[];
  payments: Payment[];
  exams: Exam[];
  offCodes: OffCodeRequest[];
  /** Off codes that a member has used up, as "member:code". */
  usedOffCodes: Set<string>;
  provinces: NamedItem[];
  cities: City[];
  settings: SiteSetting;
  sliders: SliderRequest[];
  helpfulLinks: HelpfulLinkRequest[];
  outbox: Message[];
}

export const store = {} as Store;

let lastId = 100_000;
/** A new number that no record of any kind has; the demonstration data stays below. */
export const newId = (): number => ++lastId;
