import type {
  CommonQuestion,
  HelpfulLinkRequest,
  SiteSetting,
  SliderRequest,
} from '../../src/app/services/records/site.ts';

/** A message that a real server would have sent by e-mail, text message or social network. */
export interface Message {
  to: string;
  subject: string;
  text: string;
  /** The text is HTML that has been made safe. */
  isHtml?: boolean;
  date: string;
}

export interface SupportMessage {
  id: number;
  userId: number;
  title: string;
  description: string;
}

export const siteCollections = {
  settings: {} as SiteSetting,
  sliders: [] as SliderRequest[],
  helpfulLinks: [] as HelpfulLinkRequest[],
  commonQuestions: [] as CommonQuestion[],
  supportMessages: [] as SupportMessage[],
  outbox: [] as Message[],
  /** The account with which the site is signed in to the social network; '' for none. */
  networkSession: '',
  blockedAddresses: [] as string[],
  videoFolders: { course: 'course-videos', product: 'product-videos' },
  /** Whether the public may look up members' certificates. */
  areDegreesShared: true,
};
