import { typedNumber } from '../../rules/numbers.ts';

type Texts = readonly (string | null | undefined)[];

/** Authors write what they like; what is no number adds nothing. */
const numberIn = (text: string): number => typedNumber(text) || 0;

const twoDigits = (number: number): string => String(number).padStart(2, '0');

/** The sum of lengths written as minutes:seconds, as hours:minutes:seconds. */
export function totalVideoTime(lengths: Texts): string {
  const seconds = lengths.reduce((sum, length) => {
    const [minutes = 0, seconds = 0] = (length ?? '').split(':').map(numberIn);
    return sum + minutes * 60 + seconds;
  }, 0);
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
}

const units = ['KB', 'MB', 'GB', 'TB'];

/** The sum of sizes such as "512 MB", in the largest unit it reaches; without a unit a size counts as megabytes. */
export function totalSize(sizes: Texts): string {
  const sums = units.map(() => 0);
  for (const size of sizes) {
    if (!size) continue;
    const [amount, unit = 'MB'] = size.split(' ');
    const index = units.indexOf(unit.toUpperCase());
    if (index >= 0) sums[index] += numberIn(amount);
  }
  for (let index = 0; index < units.length - 1; index++) {
    sums[index + 1] += Math.floor(sums[index] / 1024);
    sums[index] %= 1024;
  }
  const largest = sums.findLastIndex((sum) => sum !== 0);
  if (largest < 0) return '0 KB';
  const total = sums[largest] + (sums[largest - 1] ?? 0) / 1024;
  return `${(Math.round(total * 1000) / 1000).toFixed(3)} ${units[largest]}`;
}
