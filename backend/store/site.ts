import type { HelpfulLinkRequest, SiteSetting, SliderRequest } from '../../src/app/services/records/site.ts';

/** A message that a real server would have sent by e-mail, text message or social network. */
export interface Message {
  to: string;
  subject: string;
  text: string;
  date: string;
}

export const siteCollections = {
  settings: {} as SiteSetting,
  sliders: [] as SliderRequest[],
  helpfulLinks: [] as HelpfulLinkRequest[],
  outbox: [] as Message[],
};
