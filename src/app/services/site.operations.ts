import { get } from './contract.ts';
import type { HelpfulLinkRequest, SiteSetting, SliderRequest } from './records/site.ts';

export const siteOperations = {
  GetAllHelpfulLink: get<void, HelpfulLinkRequest[]>(),
  GetSetting: get<void, SiteSetting>(),
  GetSliders: get<void, SliderRequest[]>(),
};
