import type { TuningTable } from './table.ts';

export interface ColourRange {
  min: number;
  max: number;
}

/** From the least to the greatest cell; it never begins above 300 or ends below 0. */
export function calcMinMax({ cells }: TuningTable): ColourRange {
  const all = cells.flat();
  return { min: Math.min(300, ...all), max: Math.max(0, ...all) };
}

/** From the first cell to the last. */
export const cornerRange = ({ cells }: TuningTable): ColourRange => ({ min: cells[0][0], max: cells.at(-1)!.at(-1)! });

/** Blue at the least value, green in the middle, red at the greatest. Where all cells are alike, all are green. */
export function calcColor(value: number, { min, max }: ColourRange): string {
  if (max === min) return rgb(0, 255, 0);
  const avg = (max - min) / 2 + min;
  const percent = (from: number, to: number) => (100 * (value - from)) / (to - from);
  const rising = (from: number, to: number) => (percent(from, to) * 255) / 100;
  const falling = (from: number, to: number) => (255 * (100 - percent(from, to))) / 100;
  return value >= avg
    ? rgb(rising(min, max) + 3, falling(avg, max) + 34, 0)
    : rgb(0, rising(min, avg) + 34, falling(min, max) + 3);
}

/** No channel falls below 135, so dark digits read on every cell. */
const rgb = (...channels: number[]): string =>
  `rgb(${channels.map((channel) => Math.min(255, Math.max(135, channel))).join(', ')})`;
