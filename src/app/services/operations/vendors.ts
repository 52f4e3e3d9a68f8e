import { json, nothing } from '../contract.ts';
import type { TeacherListFilter, UserAmountRequest } from '../records/person.ts';
import type {
  AdminSellerPage,
  AdminTeacherPage,
  SellerAdminProfile,
  SellerListFilter,
  SellerProfile,
  TeacherAdminProfile,
  TeacherProfile,
} from '../records/profile.ts';

/** What admins decide about the accounts of teachers and sellers. */
export const vendorOperations = {
  Admin: {
    GetSellersByFilter: json<SellerListFilter, AdminSellerPage>(),
    GetAdminSellersCount: nothing<number>(),
    EditSellerProfileByAdmin: json<SellerAdminProfile>(),
    ActivateSellerEditById: json<number>(),
    ActivateSellerById: json<number>(),
    DeActivateSellerById: json<number>(),
    ActivateSellerShowById: json<number>(),
    DeActivateSellerShowById: json<number>(),
    ActivateSellerRestById: json<number>(),
    DeActivateSellerRestById: json<number>(),

    GetTeachersByFilter: json<TeacherListFilter, AdminTeacherPage>(),
    GetAdminTeachersCount: nothing<number>(),
    EditTeacherProfileByAdmin: json<TeacherAdminProfile>(),
    ActivateTeacherEditById: json<number>(),
    ActivateTeacherById: json<number>(),
    DeActivateTeacherById: json<number>(),
    ActivateTeacherShowById: json<number>(),
    DeActivateTeacherShowById: json<number>(),
    ActivateTeacherRestById: json<number>(),
    DeActivateTeacherRestById: json<number>(),
  },
  User: {
    GetSellerProfileEditById: json<number, SellerProfile>(),
    GetAdminSellerWallet: json<number, number>(),
    AdminAddSellerWallet: json<UserAmountRequest>(),
    AdminReduceSellerWallet: json<UserAmountRequest>(),

    GetTeacherProfileEditById: json<number, TeacherProfile>(),
    GetAdminTeacherWallet: json<number, number>(),
    AdminAddTeacherWallet: json<UserAmountRequest>(),
    AdminReduceTeacherWallet: json<UserAmountRequest>(),
  },
};
