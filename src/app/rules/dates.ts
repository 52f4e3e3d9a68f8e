/** The solar calendar's first day, as days before 1970. */
const solarEpoch = 492_268;

/** The moment that a value tells, if it does. Many back ends write one that was never set as the first day of the year 1. */
function momentOf(value: Date | string | number | null | undefined): Date | undefined {
  const date = new Date(value ?? Number.NaN);
  return date.getFullYear() > 1 ? date : undefined;
}

/**
 * The device's local day in the Persian solar calendar, as year/month/day; empty for what is no date. Worked out by hand:
 * the first use of `Intl` holds a slow phone for a tenth of a second, and most first screens show a date or a price.
 */
export function persianDate(value: Date | string | number | null | undefined): string {
  const date = momentOf(value);
  if (!date) return '';
  const days = Math.floor((date.getTime() - date.getTimezoneOffset() * 60_000) / 86_400_000) + solarEpoch;
  // 33 years have 12,053 days, eight of them leap days; six months of 31 days are followed by months of 30.
  const year = 1 + Math.floor((33 * days + 3) / 12_053);
  const ofYear = days - 365 * (year - 1) - Math.floor((8 * year + 21) / 33);
  const [past, length] = ofYear < 6 * 31 ? [ofYear, 31] : [ofYear - 6, 30];
  return `${year}/${Math.floor(past / length) + 1}/${(past % length) + 1}`;
}

/** The device's local time of day as "HH:mm:ss"; empty for what is no date. */
export const timeOfDay = (value: Date | string | number | null | undefined): string =>
  momentOf(value)?.toTimeString().slice(0, 8) ?? '';

/** The device's local time as a date-and-time field holds it: "2026-01-31T12:05". */
export const localMinute = (date: Date): string =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);

/** Less than 30 whole days old; something from the future counts, a bad date does not. */
export const isNew = (createDate: string): boolean =>
  Math.floor((Date.now() - new Date(createDate).getTime()) / 86_400_000) < 30;
