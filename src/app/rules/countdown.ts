/**
 * The time that is left as days:hours:minutes:seconds, a started second counting as whole; no days, no first number.
 * Empty when nothing is left.
 */
export function countdown(milliseconds: number): string {
  if (!(milliseconds > 0)) return '';
  const left = Math.ceil(milliseconds / 1000);
  const days = Math.floor(left / 86_400);
  const clock = [Math.floor((left % 86_400) / 3600), Math.floor((left % 3600) / 60), left % 60];
  return [...(days ? [days] : []), ...clock.map((part) => String(part).padStart(2, '0'))].join(':');
}
