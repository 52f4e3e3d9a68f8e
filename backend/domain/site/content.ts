/*
 * Checks and stores what the owner edits of the site's public content. The saves of links, banners
 * and questions share a pattern: look up the former record if an id is sent, check the fields,
 * then keep the result. A value equal to the stored one passes even if it would be refused as new,
 * so that old content doesn't block other edits. Settings follow the same rule, name by name.
 */
import { isOwnPath } from '../../../src/app/rules/texts.ts';
import type {
  CommonQuestion,
  HelpfulLinkRequest,
  SiteSetting,
  SliderRequest,
} from '../../../src/app/services/records/site.ts';
import { store } from '../../store/index.ts';
import { demand, success } from '../common/answers.ts';
import { isAddress, isText, isVideoId, stays } from '../common/checks.ts';
import { byId, drop, keep } from '../common/records.ts';

/** What the owner sets for every visitor to see: settings, helpful links, banners and common questions. */

const isAddressOrNone = (text: string, stored?: string): boolean => !text || stays(text, stored) || isAddress(text);

/**
 * The order of the cases matters: offDate comes first because it may be null, which the type check
 * below would refuse.
 */
function isSoundSetting(name: string, value: unknown): boolean {
  if (name === 'offDate') return !value || !Number.isNaN(Date.parse(String(value)));
  if (typeof value !== 'string') return typeof value === 'boolean';
  if (name === 'limitTitle') return value.length <= 1000;
  if (name === 'siteVersion') return isText(value, 1, 1_000_000);
  // A text setting not named above must be an address, so an empty one is refused unless it is
  // already stored.
  return name.endsWith('Video') ? isVideoId(value) : isAddress(value);
}

export function saveSettings(sent: SiteSetting) {
  const isStored = (name: string, value: unknown) => stays(value, store.settings[name as keyof SiteSetting]);
  // One bad entry refuses the whole request, before any setting is written.
  demand(Object.entries(sent).every(([name, value]) => isStored(name, value) || isSoundSetting(name, value)));
  Object.assign(store.settings, sent);
  return success();
}

export function saveLink(sent: HelpfulLinkRequest) {
  // The demonstration links are paths, since they can't know the site's host.
  const former = sent.id ? byId(store.helpfulLinks, sent.id) : undefined;
  // Only a link that is new or changed needs http or https; a stored path passes as long as it
  // stays the same.
  demand(sent.name.trim() && (stays(sent.url, former?.url) || (/^https?:/i.test(sent.url) && isAddress(sent.url))));
  keep(store.helpfulLinks, sent);
  return success();
}

export const removeLink = (id: number) => success(drop(store.helpfulLinks, id));

export const shownBanners = () => success(store.sliders.filter(({ isDelete }) => !isDelete));

export function saveBanner(sent: SliderRequest) {
  // An id of 0 means a new banner, which has no stored values to excuse its fields.
  const former = sent.id ? byId(store.sliders, sent.id) : undefined;
  demand(stays(sent.title, former?.title) || isText(sent.title, 1, 100));
  demand(stays(sent.description, former?.description) || isText(sent.description, 1, 2000));
  demand(stays(sent.link, former?.link) || (sent.link.length <= 1000 && isOwnPath(sent.link)));
  demand(isAddressOrNone(sent.imageName, former?.imageName));
  demand(isAddressOrNone(sent.imageNamePhone, former?.imageNamePhone));
  // The mark is taken from the store and not from the request, so saving an edit can't bring back
  // a deleted banner.
  return success(keep(store.sliders, { ...sent, isDelete: !!former?.isDelete }));
}

export const markBanner = (isDelete: boolean) => (id: number) => {
  // The record stays in the list, so the same function with false restores it.
  byId(store.sliders, id).isDelete = isDelete;
  return success();
};

export function saveQuestion(sent: CommonQuestion) {
  const former = sent.id ? byId(store.commonQuestions, sent.id) : undefined;
  demand(sent.title.trim() && sent.description.trim() && isAddressOrNone(sent.link, former?.link));
  keep(store.commonQuestions, sent);
  return success();
}

export const removeQuestion = (id: number) => success(drop(store.commonQuestions, id));
