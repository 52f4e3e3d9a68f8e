import { bytes, get, json, nothing, options, under } from '../contract.ts';
import type { IdModelRequest, VideoDirectory } from '../records/site.ts';

/** The jobs that the super admin runs by hand. */
export const upkeepOperations = {
  Course: {
    SendAdminUnSeenCourseCommentsList: nothing(),
    SendAdminUnSeenCourseQuestionsList: nothing(),
    AddNoOneTestsIfNotExist: options(),
    CalcCourses: options(),
  },
  Order: {
    CheckUnVerifyPayments: nothing(),
    CheckUnVerifyWalletCharges: nothing(),
  },
  Site: {
    GetBlockIps: bytes(get()),
    SetBlockIp: json<IdModelRequest>(),
    SetUnBlockIp: json<IdModelRequest>(),
  },
  User: {
    ActiveDegreeShared: json<number>('SetAllUserDegreeShared'),
    DeActiveDegreeShared: json<number>('SetAllUserDegreeShared'),
    GetCurrentCourseVideosDirectoryName: under('Course', options<void, VideoDirectory>()),
    ForceChangeCourseVideosDirectoryName: under('Course', options()),
    GetCurrentProductVideosDirectoryName: under('Product', options<void, VideoDirectory>()),
    ForceChangeProductVideosDirectoryName: under('Product', options()),
  },
};
