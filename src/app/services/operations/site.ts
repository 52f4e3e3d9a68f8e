import { get } from '../contract.ts';
import type { HelpfulLinkRequest, OffCodeRequest, SiteSetting, SliderRequest } from '../records/site.ts';

export const siteOperations = {
  Site: {
    GetAllHelpfulLink: get<void, HelpfulLinkRequest[]>(),
    GetSetting: get<void, SiteSetting>(),
    GetSliders: get<void, SliderRequest[]>(),
  },
  User: {
    GetAllOffCodes: get<void, OffCodeRequest[]>(),
  },
};
