/*
 * Gathers the maintenance jobs of a SuperAdmin: mailing unseen entries, completing exams, settling
 * unverified payments, blocking addresses and renaming video folders. Many rows call a factory
 * with a fixed kind, and the function it returns becomes the handler.
 */
import { upkeepOperations } from '../../src/app/services/operations/upkeep.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { completeIssuedExams } from '../domain/exams/no-answer.ts';
import { currentFolder, renameFolder } from '../domain/items/video-folders.ts';
import {
  blockAddress,
  blockedList,
  freeAddress,
  mailUnseen,
  settleUnverified,
  shareDegrees,
} from '../domain/site/upkeep.ts';

/**
 * Activating and deactivating share this one handler, and no flag is bound here to tell them
 * apart.
 */
const setDegreesShared = holder(['SuperAdmin'], shareDegrees);

/**
 * The arguments bound here choose what a job works on: 'cart' or 'wallet' for payments, 'course'
 * or 'product' for folders. The Persian texts say "unseen comments" and "unseen questions", so
 * they must match the entry type beside them.
 */
export const upkeep: Handlers<typeof upkeepOperations> = {
  Course: {
    SendAdminUnSeenCourseCommentsList: holder(['SuperAdmin'], mailUnseen('comment', 'نظرات دیده نشده')),
    SendAdminUnSeenCourseQuestionsList: holder(['SuperAdmin'], mailUnseen('question', 'پرسش های دیده نشده')),
    AddNoOneTestsIfNotExist: holder(['SuperAdmin'], completeIssuedExams),
    // The stand-in works out the discounted and the most viewed courses at every request, so they are never behind.
    CalcCourses: holder(['SuperAdmin'], () => success<void>()),
  },
  Order: {
    CheckUnVerifyPayments: holder(['SuperAdmin'], settleUnverified('cart')),
    CheckUnVerifyWalletCharges: holder(['SuperAdmin'], settleUnverified('wallet')),
  },
  Site: {
    GetBlockIps: holder(['SuperAdmin'], blockedList),
    SetBlockIp: holder(['SuperAdmin'], blockAddress),
    SetUnBlockIp: holder(['SuperAdmin'], freeAddress),
  },
  User: {
    ActiveDegreeShared: setDegreesShared,
    DeActiveDegreeShared: setDegreesShared,
    GetCurrentCourseVideosDirectoryName: holder(['SuperAdmin'], currentFolder('course')),
    ForceChangeCourseVideosDirectoryName: holder(['SuperAdmin'], renameFolder('course')),
    GetCurrentProductVideosDirectoryName: holder(['SuperAdmin'], currentFolder('product')),
    ForceChangeProductVideosDirectoryName: holder(['SuperAdmin'], renameFolder('product')),
  },
};
