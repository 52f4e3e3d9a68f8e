/** The whole number at the start of a text, as in "12abc"; 0 when there is none. */
export const leadingInt = (text: unknown): number => Number.parseInt(String(text ?? ''), 10) || 0;

/** The number that a text of digits alone stands for, such as an id in an address. */
export const wholeNumber = (text: string | undefined): number | undefined =>
  /^\d{1,15}$/.test(text ?? '') ? Number(text) : undefined;

/** What is pasted may bring marks of direction along, which nobody sees. */
const digitsOf = (text: string): string =>
  text.replace(/\p{Bidi_Control}/gu, '').replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

/** Persian and Arabic digits, and the point between them, as numbers are written with. */
export const latinDigits = (text: string): string => digitsOf(text).replaceAll('٫', '.');

/** Phone numbers are kept without the zero that is dialled in front of their ten digits. */
export const dialled = (phoneNumber: string): string => phoneNumber.replace(/^[1-9]\d{9}$/, '0$&');

/** Digits as people type them or a phone fills them in: a mobile number such as "+98 912 345 6789" is "09123456789". */
export function typedPhone(text: string): string {
  const digits = latinDigits(text);
  const bare = digits.replace(/[\s\p{Pd}]/gu, '');
  return /^(\+98|0098|0)9\d{9}$/.test(bare) ? `0${bare.slice(-10)}` : digits;
}

/**
 * A number as people type it: in any digits, with a sign, grouped in threes or with a Persian point. Null for nothing,
 * NaN for what is no number.
 */
export function typedNumber(text: string): number | null {
  const plain = latinDigits(text).trim().replace('−', '-');
  if (!plain) return null;
  const isNumber = /^[-+]?((\d+|[1-9]\d{0,2}([,٬]\d{3})+)(\.\d*)?|\.\d+)(e[-+]?\d{1,2})?$/i.test(plain);
  return isNumber ? Number(plain.replace(/[,٬]/g, '')) : Number.NaN;
}

/**
 * The same where only a whole number can be meant, such as an amount: many write its thousands with points, and "250.000"
 * must not become 250. A point that parts no thousands makes it no number.
 */
export function typedWhole(text: string): number | null {
  const plain = digitsOf(text).trim().replace('−', '-');
  if (!plain) return null;
  const isWhole = /^[-+]?(\d+|[1-9]\d{0,2}([.,٬،\s])\d{3}(\2\d{3})*)$/.test(plain);
  return isWhole ? Number(plain.replace(/[.,٬،\s]/g, '')) : Number.NaN;
}

/** An amount as its digits in groups of three, followed by the currency. By hand, for the reason given in dates.ts. */
export const rial = (amount: number | string | null | undefined): string =>
  `${String(Math.round(Number(amount) || 0)).replace(/\B(?=(\d{3})+$)/g, ',')} تومان`;
