export { isAddress, isVideoId } from '../../../src/app/rules/texts.ts';

/** A text of this many letters; blanks at its ends don't make it long enough. */
export const isText = (text: string | null | undefined, shortest: number, longest: number): text is string =>
  text != null && text.trim().length >= shortest && text.length <= longest;

export const isBetween = (value: number, low: number, high: number): boolean => value >= low && value <= high;

/** A stored value may stay, whatever today's checks say of it: else nothing of its record could be saved. */
export const stays = (sent: unknown, stored: unknown): boolean => !!sent && sent === stored;

/** Toman, grams or pieces: whole and not negative. */
export const isAmount = (value: number): boolean => Number.isSafeInteger(value) && value >= 0;

/** The most that an admin can raise a wallet, points or earnings to. */
export const highestBalance = 999_999_999;

export const isPrice = (value: number): boolean => isAmount(value) && value <= 90_000_000_000;
