/** What is said where nothing more is known than that it went wrong. */
export const generalError = 'خطایی رخ داده است';
export const wasNotDone = 'انجام نشد';

/** Said of an act whose answer got lost: the back end may have done it, or be about to. */
export const unknownOutcome =
  'ارتباط قطع شد و پاسخی نرسید. شاید این کار انجام شده باشد: پیش از تلاش دوباره، نتیجه را بررسی کنید.';

/** Said of what was read before an act: another look is due, or there is nothing to act on. */
export const hasChanged = 'اطلاعات تازه را در صفحه بررسی کنید، سپس دوباره اقدام کنید';
export const isGone = 'این مورد دیگر در این لیست نیست';

/** Characters that HTML texts write by name; any may stand there by its number, too. */
const named = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: ' ',
    zwnj: '\u200c',
    laquo: '«',
    raquo: '»',
  }),
);

const character = (written: string, name: string, number?: string): string =>
  number ? String.fromCodePoint(Number(`0${number}`)) : (named.get(name) ?? written);

/** The words of an HTML text, for places that show no markup. */
export const plainText = (html: string | null | undefined): string =>
  (html ?? '')
    .replace(/<[a-z/!?][^>]*>/gi, ' ')
    .replace(/&(\w+|#(\d{1,6}|x[\da-f]{1,5}));/gi, character)
    .replace(/\s+/g, ' ')
    .trim();

/** What the outside video platform knows a film by. */
export const isVideoId = (text: string): boolean => /^[a-z\d]+$/i.test(text);

/** A text without tags is safe as HTML, and stays as it was typed: "A & B", "AFR < 12". */
export const hasMarkup = (text: string): boolean => /<[a-z/!?]/i.test(text);

/** An http(s) address or a path of this site: what is safe to link to and to load. */
export const isAddress = (text: string): boolean =>
  !/[\p{Cc}\\]/u.test(text) &&
  (/^https?:\/\/[^\s/?#<>^|]+([/?#]|$)/i.test(text) || /^(\/(?!\/)|(\.{1,2}\/)*assets\/)/.test(text));

/** A path of this site without its first "/". The home pages put that before a banner's link, which must not lead away. */
export const isOwnPath = (link: string): boolean => !/^[a-z]+:/i.test(link) && isAddress(`/${link}`);
