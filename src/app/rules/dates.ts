const solar = new Intl.DateTimeFormat('en-u-ca-persian-nu-latn', { year: 'numeric', month: 'numeric', day: 'numeric' });

/** The device's local day in the Persian solar calendar, as year/month/day; empty for what is no date. */
export function persianDate(value: Date | string | number | null | undefined): string {
  const date = new Date(value ?? Number.NaN);
  if (Number.isNaN(date.getTime())) return '';
  const parts = Object.fromEntries(solar.formatToParts(date).map(({ type, value }) => [type, value]));
  return `${parts['year']}/${parts['month']}/${parts['day']}`;
}

/** The device's local time of day as "HH:mm:ss"; empty for what is no date. */
export function timeOfDay(value: Date | string | number | null | undefined): string {
  const date = new Date(value ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toTimeString().slice(0, 8);
}

/** The device's local time as a date-and-time field holds it: "2026-01-31T12:05". */
export const localMinute = (date: Date): string =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);

/** Less than 30 whole days old; something from the future counts, a bad date does not. */
export const isNew = (createDate: string): boolean =>
  Math.floor((Date.now() - new Date(createDate).getTime()) / 86_400_000) < 30;
