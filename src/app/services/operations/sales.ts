/*
 * Declares the typed contracts for reading course sales and for handling a seller's orders, in one
 * group for Course and one for Order. The table is plain data, built once when the module loads;
 * OrderService spreads the Order group into its own table.
 */
import { json, nothing, under } from '../contract.ts';
import type { CourseFilter, CoursePage } from '../records/course.ts';
import type { UnseenEntry } from '../records/entry.ts';
import type {
  CourseCartHistoryDetail,
  CourseCartHistoryFilter,
  CourseCartHistoryPage,
  ProductCartStatus,
  SellerCart,
  SellerCartFilter,
  SellerCartPage,
} from '../records/sale.ts';

/**
 * One contract object stands under three keys, so only the key tells those operations apart, and a
 * change of type here reaches all three.
 */
const buyers = under('User', json<CourseCartHistoryFilter, CourseCartHistoryPage>());
/**
 * The answer may be null, so callers must handle a missing detail.
 */
const purchase = under('User', json<number, CourseCartHistoryDetail | null>());
const figure = under('User', json<number, number>());

/** The buyers of a course, and the orders of a seller. */
export const saleOperations = {
  Course: {
    GetAdminCartHistoryByFilter: buyers,
    GetAdminCartHistoryDetail: purchase,
    GetAdminCourseSellCount: figure,
    GetAdminCourseSellPriceCount: figure,
    GetAdminCoursesStudentByFilter: json<CourseFilter, CoursePage>(),
    GetCartHistoryByFilter: buyers,
    GetCartHistoryByFilterFirstTime: buyers,
    GetCartHistoryDetail: purchase,
    GetCourseSellCount: figure,
    GetCourseSellPriceCount: figure,
  },
  Order: {
    ChangeProductCartStatus: json<ProductCartStatus>(),
    GetSellerCartByFilter: json<SellerCartFilter, SellerCartPage>(),
    GetSellerCartDetailById: json<number, SellerCart>(),
    /** courseId carries the order's id. */
    GetSellerUnSeenCartList: nothing<UnseenEntry[]>(),
    SetProductCartSeen: json<number>(),
  },
};
