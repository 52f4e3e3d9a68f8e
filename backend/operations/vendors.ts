import { vendorOperations } from '../../src/app/services/operations/vendors.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { pageOf } from '../domain/common/lists.ts';
import { sellerProfileOf, teacherProfileOf } from '../domain/people/profiles.ts';
import { searchVendors, vendorHandlers } from '../domain/people/vendors.ts';

const seller = vendorHandlers('Seller');
const teacher = vendorHandlers('Teacher');

export const vendors: Handlers<typeof vendorOperations> = {
  Admin: {
    GetSellersByFilter: holder(['Admin'], (filter) =>
      success(pageOf(filter, 'sellers', searchVendors('Seller', filter))),
    ),
    GetAdminSellersCount: seller.count,
    EditSellerProfileByAdmin: seller.save,
    ActivateSellerEditById: seller.approveEdit,
    ActivateSellerById: seller.active(true),
    DeActivateSellerById: seller.active(false),
    ActivateSellerShowById: seller.shown(true),
    DeActivateSellerShowById: seller.shown(false),
    ActivateSellerRestById: seller.resting(true),
    DeActivateSellerRestById: seller.resting(false),

    GetTeachersByFilter: holder(['Admin'], (filter) =>
      success(pageOf(filter, 'teachers', searchVendors('Teacher', filter))),
    ),
    GetAdminTeachersCount: teacher.count,
    EditTeacherProfileByAdmin: teacher.save,
    ActivateTeacherEditById: teacher.approveEdit,
    ActivateTeacherById: teacher.active(true),
    DeActivateTeacherById: teacher.active(false),
    ActivateTeacherShowById: teacher.shown(true),
    DeActivateTeacherShowById: teacher.shown(false),
    ActivateTeacherRestById: teacher.resting(true),
    DeActivateTeacherRestById: teacher.resting(false),
  },
  User: {
    GetSellerProfileEditById: seller.readEdit(sellerProfileOf),
    GetAdminSellerWallet: seller.earnings,
    AdminAddSellerWallet: seller.credit,
    AdminReduceSellerWallet: seller.debit,

    GetTeacherProfileEditById: teacher.readEdit(teacherProfileOf),
    GetAdminTeacherWallet: teacher.earnings,
    AdminAddTeacherWallet: teacher.credit,
    AdminReduceTeacherWallet: teacher.debit,
  },
};
