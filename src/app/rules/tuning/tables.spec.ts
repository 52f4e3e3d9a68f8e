/*
 * Pins the axes, cells and colours of the tuning tables, and the reasons for refusing an engine,
 * to worked figures. The cases spread their changes over one shared engine and never alter it, so
 * they don't depend on their order. Rows are compared as joined text, so a formula that rounds
 * differently or takes its steps in another order can fail here by a single digit.
 */
import { describe, expect, it } from 'vitest';
import { type AfrFigures, afrTable, lambdaTable } from './afr.ts';
import { intakeFlow, turboFlow, turboImplausibility } from './air-flow.ts';
import { calcColor, calcMinMax, cornerRange } from './colours.ts';
import { sparkTable } from './ignition.ts';
import { axisProblem, implausibility, rpmAxis } from './table.ts';
import { veTable } from './ve.ts';

/**
 * Plausible as it stands: 100 hp at 5000 rpm needs about 105 lb·ft, below the peak of 170 N·m or
 * 125 lb·ft. A case that raises only the power breaks that limit.
 */
const engine = {
  x: 16,
  y: 16,
  idleRpm: 900,
  idleVacuum: 24,
  rpmRedline: 7000,
  peakHp: 100,
  peakHpRpm: 5000,
  peakTorqu: 170,
  peakTorquRpm: 3000,
  engineVolum: 2000,
  boost: 0,
  temp: 50,
};
/**
 * Joining also turns a negative zero into 0, and lets undefined through for a row that isn't
 * there.
 */
const text = (values: readonly number[] | undefined) => values?.join(' ');

describe('every table', () => {
  // With 4 columns the middle one is 1300 + 2850 = 4150, which rounds up to 4200. Up to a cut-off
  // of 2000 the steps are only 70 rpm, so hundreds would name 1400 twice and the axis falls back
  // to single revolutions.
  it.each([
    [{ y: 4 }, '800 1300 4200 7000'],
    [{ y: 6 }, '800 1300 2700 4200 5600 7000'],
    [{ y: 4, idleRpm: 300 }, '200 700 3900 7000'],
    [{ y: 12, rpmRedline: 2000 }, '800 1300 1370 1440 1510 1580 1650 1720 1790 1860 1930 2000'],
  ])('lays out its speeds for %o', (change, axis) => expect(text(rpmAxis({ ...engine, ...change }))).toBe(axis));

  // The order of the checks counts: the third case breaks the torque limit too, but must name the
  // speeds. In the last, 600 N·m carries the 400 hp, and 400 / 122 cubic inches is still above 3.
  it.each([
    [{}, undefined],
    [{ peakTorquRpm: 5000 }, undefined],
    [{ peakTorquRpm: 5500, peakHp: 400 }, 'دور موتور اوج گشتاور نباید بیشتر از توان باشد'],
    [{ peakHp: 400 }, 'گشتاور در اوج توان نباید بیشتر از اوج گشتاور باشد'],
    [{ peakHp: 400, peakTorqu: 600 }, 'خروجی خاص برای مدل سازی خیلی زیاد است'],
  ])('names the first thing that is implausible in %o', (change, reason) =>
    expect(implausibility({ ...engine, ...change }, 5252)).toBe(reason),
  );

  it('tells the two crossover speeds apart, and limits a turbo to 40 psi', () => {
    // 142.4 N·m is 105.03 lb·ft, between the 105.00 that 100 hp needs with 5250 and the 105.04 it
    // needs with 5252.
    const close = { ...engine, peakTorqu: 142.4 };
    expect(implausibility(close, 5252)).toBeDefined();
    expect(turboImplausibility({ ...close, boost: 40 })).toBeUndefined();
    expect(turboImplausibility({ ...engine, boost: 45 })).toBe('بوست توربو نباید بیشتر از 40 باشد');
  });

  // The channels keep their fractions, so rounding them would fail here. The quarters mirror each
  // other with red and blue swapped.
  it.each([
    [0, 'rgb(135, 135, 255)'],
    [25, 'rgb(135, 161.5, 194.25)'],
    [50, 'rgb(135, 255, 135)'],
    [75, 'rgb(194.25, 161.5, 135)'],
    [100, 'rgb(255, 135, 135)'],
  ])('colours %d of 100', (value, colour) => expect(calcColor(value, { min: 0, max: 100 })).toBe(colour));

  // Idling at 7000 puts the second column at 7400, beyond the cut-off, so no layout rises. In the
  // last case 50 rows share 85 to 101 kPa, steps of a third, which repeat even in whole kPa.
  it.each([
    [{}, undefined],
    [{ idleRpm: 7000 }, 'فاصله دور آرام تا کاتاف برای این تعداد ستون کم است'],
    [{ idleVacuum: 5, x: 50 }, 'محدوده فشار هوا برای این تعداد سطر کم است'],
  ])('is refused where an axis names a value twice: %o', (change, reason) =>
    expect(axisProblem(veTable({ ...engine, ...change }))).toBe(reason),
  );

  // Equal cells leave a range of zero, which must give the middle colour and not a division by
  // zero.
  it('colours equal cells green, and begins no range above 300', () => {
    expect(calcColor(0, { min: 0, max: 0 })).toBe('rgb(135, 255, 135)');
    expect(calcMinMax({ rpms: [], loads: [], cells: [[400, 500]] })).toEqual({ min: 300, max: 500 });
  });
});

describe('volumetric efficiency', () => {
  it('follows the curve over speed and load', () => {
    const table = veTable(engine);
    // The even step is 5.4 kPa, so rounding to fives skips 55: 52.4 becomes 50 and 57.8 becomes
    // 60.
    expect(text(table.loads)).toBe('20 25 30 35 40 45 50 60 65 70 75 80 85 90 95 100');
    expect(text(table.cells[0])).toBe('45 49 52 54 55 56 56 55 53 50 48 46 44 42 40 38');
    // The peak is 125.4 lb·ft / 122 cubic inches × 85 = 87. At 20 kPa 64 % of it is left, the 56
    // of the first row.
    expect(text(table.cells[15])).toBe('70 77 81 84 86 87 87 86 82 78 74 70 67 64 61 58');
    expect(calcMinMax(table)).toEqual({ min: 38, max: 87 });
  });

  // Peaks only 500 rpm apart make a steep parabola: the floor of 22 holds its left side, and on
  // the right each cell is 95 % of its neighbour, 87, 83, 79. Peaks at one speed give a flat
  // curve.
  it.each([
    [{ boost: 10 }, '66 72 76 79 81 82 81 80 77 73 69 66 63 60 57 54'],
    [{ peakHpRpm: 5500, peakTorquRpm: 5000 }, '22 22 22 22 22 22 22 22 34 74 87 83 79 75 71 67'],
    [{ peakTorquRpm: 5000, x: 6, y: 4 }, '87 87 87 87'],
  ])('has its top row for %o', (change, row) => expect(text(veTable({ ...engine, ...change }).cells.at(-1))).toBe(row));

  // A vacuum of 30 inHg comes out just below zero and rounds to 0. From 50 kPa the step is 3.4,
  // too fine for fives, so whole kPa are used.
  it.each([
    [{ idleVacuum: 30, x: 4 }, /^0 35 65 100$/],
    [{ boost: 200 }, /^20 115 215 310 .* 1475$/],
    [{ idleVacuum: 15 }, /^50 53 57 60 64 67 70 74 77 81 84 87 91 94 98 101$/],
  ])('has its loads for %o', (change, axis) => expect(text(veTable({ ...engine, ...change }).loads)).toMatch(axis));
});

describe('air flow', () => {
  it('of an intake comes in three units, over psi', () => {
    const { cfm, lbs, kg } = intakeFlow(engine);
    // These are the loads from 20 to 100 kPa times 0.145; the third must be 4.3, where rounding in
    // tenths would give 4.4.
    expect(text(kg.loads)).toBe('2.9 3.6 4.3 5.1 5.8 6.5 7.2 8.7 9.4 10.1 10.9 11.6 12.3 13 13.8 14.5');
    expect(text(cfm.cells[15])).toBe('20 35 49 62 76 89 101 112 122 127 131 133 137 140 142 143');
    expect(text(lbs.cells[15])).toBe('1.4 2.45 3.43 4.35 5.33 6.24 7.08 7.85 8.55 8.9 9.18 9.32 9.6 9.81 9.95 10.02');
    expect(kg.cells[15][15]).toBe(0.076);
    expect(cornerRange(cfm)).toEqual({ min: 13, max: 143 });
  });

  const turbo = { ...engine, boost: 10, atm: 14.7 };

  it('of a turbo has the whole boost in its table, and a rising one in its chart', () => {
    const { turboMap, table, points } = turboFlow(turbo, 'lbs');
    expect(turboMap).toBe(1.8);
    expect(text(table.cells[0])).toBe('0.8 1.3 1.9 2.4 2.9 3.4 3.9 4.3 4.7 4.9 5.1 5.3 5.4 5.5 5.6 5.6');
    expect([points[0], points[15]]).toEqual([
      { x: 1.6, y: 1.3, z: 800 },
      { x: 16.3, y: 1.8, z: 7000 },
    ]);
    const cfm = turboFlow(turbo, 'cfm');
    expect([cfm.points[0].x, cfm.points[15].x, cfm.table.cells[15][15]]).toEqual([23, 233, 233]);
  });

  // The expected ratios fit (boost + atm) / (atm - 1): 22 / 11 is 2 and 12 / 1 is 12, while the
  // chart's top stops at 6.8. Rows are counted from 1.
  it.each([
    [12, 12, 2, 2],
    [14.4, 15, 1.8, 1.9],
    [14.5, 16, 1.8, 1.8],
    [3, 1, 6.5, 6.8],
    [2, 1, 12, 6.8],
  ])('at %d psi of air charts row %d', (atm, row, ratio, top) => {
    const { turboMap, table, points } = turboFlow({ ...turbo, atm }, 'lbs');
    expect(turboMap).toBe(ratio);
    expect(points[15]).toEqual({ x: table.cells[row - 1][15], y: top, z: 7000 });
  });
});

describe('mixture', () => {
  const piston: AfrFigures = { ...engine, sto: 14.7, engineType: 'piston' };
  const rotary: AfrFigures = { ...piston, engineType: 'rotary' };

  it('gets richer with speed and load', () => {
    const { loads, cells } = afrTable(piston);
    expect(text(loads)).toBe('25 30 36 40 46 50 56 60 66 70 76 80 86 92 96 101');
    expect(text(cells[0])).toBe('13.3 13.3 14.6 14.6 14.6 14.6 14.5 14.4 14.2 14.1 14 14 14 14 14 14');
    expect(text(cells[15])).toBe('13.3 13.3 13.1 13.1 13.1 13.1 13 12.9 12.7 12.6 12.5 12.5 12.5 12.5 12.5 12.5');
  });

  // A rotary runs one point richer than a piston engine under the same boost. For ethanol the
  // ratios scale with `sto`: 13.3 × 9 / 14.7 is 8.1.
  it.each<[string, AfrFigures, string]>([
    ['boost', { ...piston, boost: 10 }, '12.8 12.8 10.8 10.6'],
    ['a boosted rotary', { ...rotary, boost: 10 }, '11.8 11.8 9.8 9.6'],
    ['a mild engine', { ...piston, peakHp: 60 }, '13.8 13.8 13.2 13'],
    ['ethanol', { ...piston, sto: 9 }, '8.1 8.1 7.8 7.6'],
    ['both peaks in one column', { ...piston, peakHpRpm: 4200, peakTorquRpm: 4200 }, '13.3 13.3 12.5 12.5'],
  ])('has its top row for %s', (_, figures, row) =>
    expect(text(afrTable({ ...figures, y: 4 }).cells.at(-1))).toBe(row),
  );

  // Dividing by `sto` cancels the fuel: 13.3 / 14.7 is 0.905 for both.
  it('is given as lambda to three decimals, the same for every fuel', () => {
    const firstRow = (figures: AfrFigures) => text(lambdaTable({ ...figures, y: 4 }).cells[0]);
    expect(firstRow(piston)).toBe('0.905 0.905 0.966 0.952');
    expect(firstRow({ ...piston, sto: 9 })).toBe('0.905 0.905 0.966 0.952');
    expect(firstRow(rotary)).toBe('0.837 0.837 0.898 0.884');
  });
});

describe('spark advance', () => {
  const spark = (change: object = {}) =>
    sparkTable({ ...engine, bore: 86, compratio: 1, fuel: -2, quench: 28, ...change });

  it('rises from idle to 3000 rpm and falls with load', () => {
    const { rpms, loads, cells } = spark();
    expect(text(rpms)).toBe('800 900 1200 1400 1700 1900 2200 2400 2700 2900 3200 3500 3700 4000 4200 7000');
    expect(text(loads)).toBe('10 16 22 28 34 40 46 52 59 65 71 77 83 89 95 101');
    // The base is 5.08 + 28 - 2 + 1 = 32.08 degrees, and 10 kPa multiplies it by 1.27, so the six
    // columns above 3000 rpm hold 40.7.
    expect(text(cells[0])).toMatch(/^13 10 16.7 .*( 40.7){6}$/);
    // Below idle the advance drops from 13 to 5 between the loads 89 and 95, as the limit is 90.
    expect([cells[13][0], cells[14][0], cells[15][10]]).toEqual([13, 5, 32]);
  });

  // Idle at 925 puts the second column at 950, so its 13 comes from the slope and not from the
  // idle value. With idle at 3000 the base advance must win over the 10 degrees of idle.
  it.each([
    [{ idleRpm: 925 }, /^13 13 16.4 /],
    [{ idleRpm: 3000 }, /^13 40.7 /],
    [{ fuel: 2 }, / 45.8$/],
  ])('has its first row for %o', (change, row) => expect(text(spark(change).cells[0])).toMatch(row));

  it('has axes of its own', () => {
    // Steps of 150 rpm less the crowding of 180 would run backwards, so the even layout is used.
    expect(text(spark({ rpmRedline: 3000 }).rpms)).toBe(
      '800 900 1100 1200 1400 1500 1700 1800 2000 2100 2300 2400 2600 2700 2900 3000',
    );
    // 84 kPa at idle less 25 starts the axis at 60; with the usual 20 kPa the minimum of 10
    // applies, as below.
    expect(text(spark({ idleVacuum: 5 }).loads)).toBe('60 63 65 68 71 74 76 79 82 85 87 90 93 96 98 101');
    expect(text(spark({ boost: 10, x: 8 }).loads)).toBe('10 33 56 78 101 124 147 170');
  });
});
