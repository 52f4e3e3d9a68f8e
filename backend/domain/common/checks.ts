export { isVideoId } from '../../../src/app/rules/texts.ts';

/** A text of this many letters; blanks at its ends don't make it long enough. */
export const isText = (text: string | null | undefined, shortest: number, longest: number): text is string =>
  text != null && text.trim().length >= shortest && text.length <= longest;

/** An http(s) address or a path of this site: what is safe to link to and to load. */
export const isAddress = (text: string): boolean =>
  !/[\p{Cc}\\]/u.test(text) &&
  (/^https?:\/\//i.test(text) ? URL.canParse(text) : /^(\/(?!\/)|(\.{1,2}\/)*assets\/)/.test(text));

export const isBetween = (value: number, low: number, high: number): boolean => value >= low && value <= high;

/** Toman, grams or pieces: whole and not negative. */
export const isAmount = (value: number): boolean => Number.isSafeInteger(value) && value >= 0;
