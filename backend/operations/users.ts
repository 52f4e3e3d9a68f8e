/*
 * Lets a SuperAdmin manage accounts, ownership, identity papers, wallets and points of users.
 * Every operation is held to that one role, so a new row needs the same wrapper. Most rows bind a
 * domain function directly or call a factory whose fixed arguments set the direction of the
 * change. The few arrow functions adapt the request to the arguments that a domain function takes,
 * or read a value straight from the store.
 */
import { userOperations } from '../../src/app/services/operations/users.ts';
import { type Handlers, holder } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { userById } from '../domain/people/people.ts';
import { mailTo } from '../domain/site/messages.ts';
import { activate, block, changeEmail, giveRole, lock, suspendRole, unlock } from '../domain/users/accounts.ts';
import { bookForAll, bookForOne, grant, ownedNames, takeAway, tellPoints } from '../domain/users/holdings.ts';
import { correctIdentity, identityFile, markVerified, reviewIdentity, socialLinks } from '../domain/users/papers.ts';
import { searchUsers } from '../domain/users/search.ts';
import { store } from '../store/index.ts';

/**
 * grant and takeAway take the kind, then the item, then the user, so the arrow functions unpack
 * the request by name and keep that order. In bookForOne and bookForAll the second argument is the
 * sign: 1 stands behind the operations that add and -1 behind those that reduce, for wallet and
 * points alike. mailTo takes a list, hence the single user in brackets. GetUserListCount counts
 * all stored users and ignores any search filter.
 */
export const users: Handlers<typeof userOperations> = {
  Account: {
    ActiveAdminUserByEmail: holder(['SuperAdmin'], activate),
    BlockAdminUserByEmail: holder(['SuperAdmin'], block),
    ActiveLockout: holder(['SuperAdmin'], lock),
    DeActiveLockout: holder(['SuperAdmin'], unlock),
    AdminForceActive: holder(['SuperAdmin'], giveRole),
    AdminForceDeActive: holder(['SuperAdmin'], suspendRole),
  },
  Admin: {
    GetUserListByFilter: holder(['SuperAdmin'], searchUsers),
    GetUserListCount: holder(['SuperAdmin'], () => success(store.users.length)),
    AdminChangeEmailUser: holder(['SuperAdmin'], changeEmail),
    AdminSendEmailToUser: holder(['SuperAdmin'], (email) => mailTo([userById(email.userId)], email)),
  },
  Course: {
    AdminGetUserCoursesName: holder(['SuperAdmin'], ownedNames('course')),
    AddCourseToUser: holder(['SuperAdmin'], ({ courseId, userId }) => grant('course', courseId, userId)),
    RemoveCourseToUser: holder(['SuperAdmin'], ({ courseId, userId }) => takeAway('course', courseId, userId)),
  },
  Product: {
    AdminGetUserProductsName: holder(['SuperAdmin'], ownedNames('product')),
    AddProductToUser: holder(['SuperAdmin'], ({ productId, userId }) => grant('product', productId, userId)),
    RemoveProductToUser: holder(['SuperAdmin'], ({ productId, userId }) => takeAway('product', productId, userId)),
  },
  User: {
    GetAdminUserDetail: holder(['SuperAdmin'], reviewIdentity),
    GetAdminUserSocial: holder(['SuperAdmin'], socialLinks),
    GetUserDetailFile: holder(['SuperAdmin'], identityFile),
    AdminAddOrUpdateUserDetail: holder(['SuperAdmin'], correctIdentity),
    VerifyAdminUserById: holder(['SuperAdmin'], markVerified(true)),
    DeVerifyAdminUserById: holder(['SuperAdmin'], markVerified(false)),

    GetAdminUserWallet: holder(['SuperAdmin'], (id) => success(userById(id).wallet)),
    AdminAddWallet: holder(['SuperAdmin'], bookForOne('wallet', 1)),
    AdminReduceWallet: holder(['SuperAdmin'], bookForOne('wallet', -1)),
    AdminAddPoint: holder(['SuperAdmin'], bookForOne('points', 1)),
    AdminReducePoint: holder(['SuperAdmin'], bookForOne('points', -1)),
    ShowPointBySms: holder(['SuperAdmin'], tellPoints('phone')),
    ShowPointByEmail: holder(['SuperAdmin'], tellPoints('email')),

    AdminAddAllWallet: holder(['SuperAdmin'], bookForAll('wallet', 1)),
    AdminReduceAllWallet: holder(['SuperAdmin'], bookForAll('wallet', -1)),
    AdminAddAllPoint: holder(['SuperAdmin'], bookForAll('points', 1)),
    AdminReduceAllPoint: holder(['SuperAdmin'], bookForAll('points', -1)),
  },
};
