/*
 * Gives the administration of sellers and teachers one shared set of handlers, built once per role
 * and spread over the operation names. The table names no audience itself and takes the handlers
 * as vendorHandlers returns them.
 */
import { vendorOperations } from '../../src/app/services/operations/vendors.ts';
import type { Handlers } from '../domain/access/audience.ts';
import { sellerProfileOf, teacherProfileOf } from '../domain/people/profiles.ts';
import { vendorHandlers } from '../domain/people/vendors.ts';

/**
 * Each set is bound to its role here, so a seller operation must not borrow from the teacher set.
 */
const seller = vendorHandlers('Seller');
const teacher = vendorHandlers('Teacher');

/**
 * active, shown and resting are called with the state to set and return the handler, so each pair
 * of operations differs just in true or false. readEdit is given the function that shapes the
 * profile for its role.
 */
export const vendors: Handlers<typeof vendorOperations> = {
  Admin: {
    GetSellersByFilter: seller.page('sellers'),
    GetAdminSellersCount: seller.count,
    EditSellerProfileByAdmin: seller.save,
    ActivateSellerEditById: seller.approveEdit,
    ActivateSellerById: seller.active(true),
    DeActivateSellerById: seller.active(false),
    ActivateSellerShowById: seller.shown(true),
    DeActivateSellerShowById: seller.shown(false),
    ActivateSellerRestById: seller.resting(true),
    DeActivateSellerRestById: seller.resting(false),

    GetTeachersByFilter: teacher.page('teachers'),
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
