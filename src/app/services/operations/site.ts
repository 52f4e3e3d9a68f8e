/*
 * Declares the typed contracts for site-wide content (settings, links, sliders, common questions),
 * Instagram messages, off codes and messages to or from members. Each entry ties an operation name
 * to the type it sends and the type it answers, with void where a read takes no input.
 */
import { get, json, nothing, options } from '../contract.ts';
import type {
  AdminEmailRequest,
  CommonQuestion,
  HelpfulLinkRequest,
  InstagramDirectRequest,
  InstagramFollowersRequest,
  OffCodeDraft,
  OffCodeRequest,
  SiteSetting,
  SliderRequest,
  UserMessageRequest,
} from '../records/site.ts';

/**
 * GetAllAdminSliders is given a string that differs from its key, so renaming one doesn't rename
 * the other. Among the writes, only AddOrUpdateSlider declares an answer type, a number.
 */
export const siteOperations = {
  Site: {
    GetSetting: get<void, SiteSetting>(),
    GetSettingNoCache: get<void, SiteSetting>(),
    UpdateSetting: json<SiteSetting>(),

    GetAllHelpfulLink: get<void, HelpfulLinkRequest[]>(),
    AddOrUpdateHelpfulLink: json<HelpfulLinkRequest>(),
    RemoveHelpfulLink: json<number>(),

    GetSliders: get<void, SliderRequest[]>(),
    GetAllAdminSliders: nothing<SliderRequest[]>('GetAllAdminSlide'),
    AddOrUpdateSlider: json<SliderRequest, number>(),
    RemoveSlide: json<number>(),
    ActiveSlide: json<number>(),

    GetAllCommonQuestions: options<void, CommonQuestion[]>(),
    AddOrUpdateCommonQuestion: json<CommonQuestion>(),
    RemoveCommonQuestion: json<number>(),

    InstagramBotUserDirectMsg: json<InstagramDirectRequest>(),
    InstagramBotFollowersDirectMsg: json<InstagramFollowersRequest>(),
    RemoveInstagramSession: options(),
  },
  User: {
    GetAllOffCodes: get<void, OffCodeRequest[]>(),
    GetAdminAllOffCodes: options<void, OffCodeRequest[]>(),
    GetAdminAllOffCodesById: json<number, OffCodeRequest>(),
    AddOffCodeByAdminId: json<OffCodeDraft>(),
    AdminDeleteOffCode: json<number>(),
    AdminRestoreOffCode: json<number>(),

    UserMessage: json<UserMessageRequest>(),
  },
  Admin: {
    AdminSendEmailToUsers: json<AdminEmailRequest>(),
  },
};
