/** What is said where nothing more is known than that it went wrong. */
export const generalError = 'خطایی رخ داده است';

/** The words of an HTML text, for places that show no markup. */
export const plainText = (html: string | null | undefined): string =>
  (html ?? '')
    .replace(/<[a-z/!?][^>]*>/gi, ' ')
    .replace(/&nbsp;/g, ' ')
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&amp;/g, '&')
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
