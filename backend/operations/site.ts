/*
 * Serves the site's settings, links, banners, common questions, discount codes and messages.
 * Public reads use anyone, and changes go through holder with the role that may make them. Plain
 * reads answer straight from the store, while the rest is left to the content, message and code
 * modules.
 */
import { siteOperations } from '../../src/app/services/operations/site.ts';
import { anyone, type Handlers, holder } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import {
  markBanner,
  removeLink,
  removeQuestion,
  saveBanner,
  saveLink,
  saveQuestion,
  saveSettings,
  shownBanners,
} from '../domain/site/content.ts';
import {
  directToFollowers,
  directToUser,
  leaveNetwork,
  mailEverybody,
  writeToSupport,
} from '../domain/site/messages.ts';
import { advertisedCodes, allCodes, codeById, markCode, saveCode } from '../domain/site/off-codes.ts';
import { store } from '../store/index.ts';

/**
 * GetSetting and GetSettingNoCache return the same object and differ here only in audience.
 * Visitors get banners through shownBanners, whereas admins get the full stored list. Removing and
 * restoring a banner or a code is one function with the flag turned round, so the true and false
 * below must stay with their names.
 */
export const site: Handlers<typeof siteOperations> = {
  Site: {
    GetSetting: anyone(() => success(store.settings)),
    GetSettingNoCache: holder(['SuperAdmin'], () => success(store.settings)),
    UpdateSetting: holder(['SuperAdmin'], saveSettings),

    GetAllHelpfulLink: anyone(() => success(store.helpfulLinks)),
    AddOrUpdateHelpfulLink: holder(['Admin'], saveLink),
    RemoveHelpfulLink: holder(['Admin'], removeLink),

    GetSliders: anyone(shownBanners),
    GetAllAdminSliders: holder(['Admin'], () => success(store.sliders)),
    AddOrUpdateSlider: holder(['Admin'], saveBanner),
    RemoveSlide: holder(['Admin'], markBanner(true)),
    ActiveSlide: holder(['Admin'], markBanner(false)),

    GetAllCommonQuestions: anyone(() => success(store.commonQuestions)),
    AddOrUpdateCommonQuestion: holder(['SuperAdmin'], saveQuestion),
    RemoveCommonQuestion: holder(['SuperAdmin'], removeQuestion),

    InstagramBotUserDirectMsg: holder(['Admin'], directToUser),
    InstagramBotFollowersDirectMsg: holder(['Admin'], directToFollowers),
    RemoveInstagramSession: holder(['Admin'], leaveNetwork),
  },
  User: {
    GetAllOffCodes: anyone(advertisedCodes),
    GetAdminAllOffCodes: holder(['Admin'], allCodes),
    GetAdminAllOffCodesById: holder(['Admin'], codeById),
    AddOffCodeByAdminId: holder(['Admin'], saveCode),
    AdminDeleteOffCode: holder(['Admin'], markCode(true)),
    AdminRestoreOffCode: holder(['Admin'], markCode(false)),

    UserMessage: holder(['Buyer'], writeToSupport),
  },
  Admin: {
    AdminSendEmailToUsers: holder(['SuperAdmin'], mailEverybody),
  },
};
