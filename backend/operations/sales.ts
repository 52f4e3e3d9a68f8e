/*
 * Gives teachers, admins and sellers their views of what was sold, each operation held to one role
 * by holder. Course sales come from a single factory used twice, while product orders have their
 * own functions for sellers.
 */
import { saleOperations } from '../../src/app/services/operations/sales.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { allCourses } from '../domain/courses/lists.ts';
import { authored, managed } from '../domain/items/managed.ts';
import { courseSales } from '../domain/sales/buyers.ts';
import { changeLineState, markOrderSeen, sellerOrder, sellerOrders, unseenOrders } from '../domain/sales/orders.ts';

/**
 * The same reports over two scopes: authored serves the teacher operations and managed the admin
 * ones. Swapping them would change whose sales a role sees.
 */
const own = courseSales(authored);
const all = courseSales(managed);

/**
 * The first-time and the later history operation share one handler, so they answer alike.
 */
export const sales: Handlers<typeof saleOperations> = {
  Course: {
    GetCartHistoryByFilterFirstTime: holder(['Teacher'], own.buyers),
    GetCartHistoryByFilter: holder(['Teacher'], own.buyers),
    GetCartHistoryDetail: holder(['Teacher'], own.purchase),
    GetCourseSellCount: holder(['Teacher'], own.count),
    GetCourseSellPriceCount: holder(['Teacher'], own.income),
    GetAdminCoursesStudentByFilter: holder(['Admin'], allCourses()),
    GetAdminCartHistoryByFilter: holder(['Admin'], all.buyers),
    GetAdminCartHistoryDetail: holder(['Admin'], all.purchase),
    GetAdminCourseSellCount: holder(['Admin'], all.count),
    GetAdminCourseSellPriceCount: holder(['Admin'], all.income),
  },
  Order: {
    GetSellerCartByFilter: holder(['Seller'], sellerOrders),
    GetSellerCartDetailById: holder(['Seller'], sellerOrder),
    GetSellerUnSeenCartList: holder(['Seller'], unseenOrders),
    SetProductCartSeen: holder(['Seller'], markOrderSeen),
    ChangeProductCartStatus: holder(['Seller'], changeLineState),
  },
};
