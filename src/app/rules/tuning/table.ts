import { cubicInches, nearest, nmPerLbFt } from './units.ts';

/** Values over engine speed and manifold pressure: a row of `cells` for each load, a column for each speed. */
export interface TuningTable {
  rpms: readonly number[];
  loads: readonly number[];
  cells: readonly (readonly number[])[];
}

/** `x` load rows and `y` rpm columns, from idle to cut-off. */
export interface TableShape {
  x: number;
  y: number;
  idleRpm: number;
  rpmRedline: number;
}

/** What a dyno sheet tells: hp, N·m, cc, and psi above the atmosphere. */
export interface Engine {
  peakHp: number;
  peakHpRpm: number;
  peakTorqu: number;
  peakTorquRpm: number;
  engineVolum: number;
  boost: number;
}

/** The values for the places 0 to `count` - 1. */
export const series = (count: number, at: (index: number) => number): number[] =>
  Array.from({ length: count }, (_, index) => at(index));

export const tableOf = (
  rpms: readonly number[],
  loads: readonly number[],
  cell: (rpm: number, load: number, row: number, column: number) => number,
): TuningTable => ({
  rpms,
  loads,
  cells: loads.map((load, row) => rpms.map((rpm, column) => cell(rpm, load, row, column))),
});

export const mapCells = (table: TuningTable, convert: (cell: number) => number): TuningTable => ({
  ...table,
  cells: table.cells.map((row) => row.map(convert)),
});

const rises = (axis: readonly number[]): boolean =>
  axis.every((value, place) => place === 0 || value > axis[place - 1]);

/** Of several ways to lay out an axis the first that names no value twice, else the last. */
export const rising = (...axes: number[][]): number[] => axes.find(rises) ?? axes.at(-1)!;

/** Why an engine can't be run by a table: a value that stands twice on an axis has two rows or columns to choose from. */
export function axisProblem({ rpms, loads }: TuningTable): string | undefined {
  if (!rises(rpms)) return 'فاصله دور آرام تا کاتاف برای این تعداد ستون کم است';
  return rises(loads) ? undefined : 'محدوده فشار هوا برای این تعداد سطر کم است';
}

/**
 * Two columns around idle, then even steps to the cut-off; `crowding` takes that many rpm off each step, as long as the
 * speeds still differ.
 */
export function rpmAxis(
  { y, idleRpm, rpmRedline }: TableShape,
  second = nearest(idleRpm + 350, 100),
  crowding = 0,
): number[] {
  const even = (rpmRedline - second) / (y - 2);
  const axis = (step: number, unit: number) => [
    nearest(idleRpm - 150, 100),
    second,
    ...series(y - 3, (index) => nearest(second + (index + 1) * step, unit)),
    nearest(rpmRedline, 100),
  ];
  return rising(axis(even - crowding, 100), axis(even, 100), axis(even, 1));
}

/** The first reason why no engine has these figures. At `crossover` rpm, hp and lb·ft are the same number. */
export function implausibility(engine: Engine, crossover: 5250 | 5252): string | undefined {
  const { peakHp, peakHpRpm, peakTorqu, peakTorquRpm, engineVolum } = engine;
  if (peakTorquRpm > peakHpRpm) return 'دور موتور اوج گشتاور نباید بیشتر از توان باشد';
  if ((crossover * peakHp) / peakHpRpm > peakTorqu / nmPerLbFt)
    return 'گشتاور در اوج توان نباید بیشتر از اوج گشتاور باشد';
  if (peakHp / cubicInches(engineVolum) > 3) return 'خروجی خاص برای مدل سازی خیلی زیاد است';
  return undefined;
}
