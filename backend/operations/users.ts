import { userOperations } from '../../src/app/services/operations/users.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { mailTo } from '../domain/site/messages.ts';
import { activate, block, changeEmail, giveRole, lock, suspendRole, unlock } from '../domain/users/accounts.ts';
import { bookForAll, bookForOne, grant, ownedNames, takeAway, tellPoints } from '../domain/users/holdings.ts';
import { correctIdentity, identityFile, markVerified, reviewIdentity, socialLinks } from '../domain/users/papers.ts';
import { searchUsers, userById } from '../domain/users/search.ts';
import { store } from '../store/index.ts';

const owner = ['SuperAdmin'] as const;

export const users: Handlers<typeof userOperations> = {
  Account: {
    ActiveAdminUserByEmail: holder(owner, activate),
    BlockAdminUserByEmail: holder(owner, block),
    ActiveLockout: holder(owner, lock),
    DeActiveLockout: holder(owner, unlock),
    AdminForceActive: holder(owner, giveRole),
    AdminForceDeActive: holder(owner, suspendRole),
  },
  Admin: {
    GetUserListByFilter: holder(owner, searchUsers),
    GetUserListCount: holder(owner, () => success(store.users.length)),
    AdminChangeEmailUser: holder(owner, changeEmail),
    AdminSendEmailToUser: holder(owner, (email) => mailTo([userById(email.userId)], email)),
  },
  Course: {
    AdminGetUserCoursesName: holder(owner, ownedNames('course')),
    AddCourseToUser: holder(owner, ({ courseId, userId }) => grant('course', courseId, userId)),
    RemoveCourseToUser: holder(owner, ({ courseId, userId }) => takeAway('course', courseId, userId)),
  },
  Product: {
    AdminGetUserProductsName: holder(owner, ownedNames('product')),
    AddProductToUser: holder(owner, ({ productId, userId }) => grant('product', productId, userId)),
    RemoveProductToUser: holder(owner, ({ productId, userId }) => takeAway('product', productId, userId)),
  },
  User: {
    GetAdminUserDetail: holder(owner, reviewIdentity),
    GetAdminUserSocial: holder(owner, socialLinks),
    GetUserDetailFile: holder(owner, identityFile),
    AdminAddOrUpdateUserDetail: holder(owner, correctIdentity),
    VerifyAdminUserById: holder(owner, markVerified(true)),
    DeVerifyAdminUserById: holder(owner, markVerified(false)),

    GetAdminUserWallet: holder(owner, (id) => success(userById(id).wallet)),
    AdminAddWallet: holder(owner, bookForOne('wallet', 1)),
    AdminReduceWallet: holder(owner, bookForOne('wallet', -1)),
    AdminAddPoint: holder(owner, bookForOne('points', 1)),
    AdminReducePoint: holder(owner, bookForOne('points', -1)),
    ShowPointBySms: holder(owner, tellPoints('phone')),
    ShowPointByEmail: holder(owner, tellPoints('email')),

    AdminAddAllWallet: holder(owner, bookForAll('wallet', 1)),
    AdminReduceAllWallet: holder(owner, bookForAll('wallet', -1)),
    AdminAddAllPoint: holder(owner, bookForAll('points', 1)),
    AdminReduceAllPoint: holder(owner, bookForAll('points', -1)),
  },
};
