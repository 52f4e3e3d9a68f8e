/** What a caller sent is a text of this many letters, blanks at its ends aside. */
export const isText = (value: unknown, shortest: number, longest: number): value is string =>
  typeof value === 'string' && value.trim().length >= shortest && value.trim().length <= longest;
