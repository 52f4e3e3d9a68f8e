import { bytes, json, options } from '../contract.ts';
import type { UserIdentityDetail } from '../records/identity.ts';
import type { NamedItem, UserAmountRequest } from '../records/person.ts';
import type { AdminEmailRequest } from '../records/site.ts';
import type {
  AdminUserDetail,
  ChangeEmailRequest,
  EmailTokenRequest,
  UserCourseGrant,
  UserListFilter,
  UserListPage,
  UserProductGrant,
  UserRoleRequest,
  UserRoles,
  UserSocial,
} from '../records/user.ts';

/** What the super admin sees of members, and does to them. */
export const userOperations = {
  Account: {
    ActiveAdminUserByEmail: options<{ email: string }>(),
    BlockAdminUserByEmail: options<{ email: string }>(),
    ActiveLockout: json<EmailTokenRequest>(),
    DeActiveLockout: json<EmailTokenRequest>(),
    AdminForceActive: json<UserRoleRequest>(),
    AdminForceDeActive: json<UserRoleRequest>(),
  },
  Admin: {
    GetUserListByFilter: json<UserListFilter, UserListPage>(),
    GetUserListCount: options<void, number>(),
    AdminChangeEmailUser: json<ChangeEmailRequest>(),
    AdminSendEmailToUser: json<AdminEmailRequest>(),
  },
  Course: {
    AdminGetUserCoursesName: json<number, NamedItem[]>(),
    AddCourseToUser: json<UserCourseGrant>(),
    RemoveCourseToUser: json<UserCourseGrant>(),
  },
  Product: {
    AdminGetUserProductsName: json<number, NamedItem[]>(),
    AddProductToUser: json<UserProductGrant>(),
    RemoveProductToUser: json<UserProductGrant>(),
  },
  User: {
    GetAdminUserDetail: json<number, AdminUserDetail, UserRoles>(),
    GetAdminUserSocial: json<number, UserSocial>(),
    GetUserDetailFile: bytes(json<number>()),
    AdminAddOrUpdateUserDetail: json<UserIdentityDetail>(),
    VerifyAdminUserById: json<number>(),
    DeVerifyAdminUserById: json<number>(),

    GetAdminUserWallet: json<number, number>(),
    AdminAddWallet: json<UserAmountRequest>(),
    AdminReduceWallet: json<UserAmountRequest>(),
    AdminAddPoint: json<UserAmountRequest>(),
    AdminReducePoint: json<UserAmountRequest>(),
    ShowPointBySms: json<number>(),
    ShowPointByEmail: json<number>(),

    AdminAddAllWallet: json<number>(),
    AdminReduceAllWallet: json<number>(),
    AdminAddAllPoint: json<number>(),
    AdminReduceAllPoint: json<number>(),
  },
};
