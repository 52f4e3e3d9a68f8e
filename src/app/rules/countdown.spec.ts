/*
 * Checks countdown at its rounding edges: 24 hours less 500 ms rounds up to a full day, and NaN
 * gives nothing.
 */
import { countdown } from './countdown.ts';

const hours = 3_600_000;

it.each([
  [2 * 24 * hours + 3 * hours + 4 * 60_000 + 5250, '2:03:04:06'],
  [24 * hours - 500, '1:00:00:00'],
  [23 * hours + 10 * 60_000 + 5500, '23:10:06'],
  [600_000, '00:10:00'],
  [1, '00:00:01'],
  [0, ''],
  [-5, ''],
  [Number.NaN, ''],
])('shows %d ms as "%s"', (left, text) => expect(countdown(left)).toBe(text));
