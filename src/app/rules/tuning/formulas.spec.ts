/*
 * Checks the tuning formulas against worked values, down to the rounding of each result. `worked`
 * turns each pair of figures and expected text into one test named after the formula. Some cases
 * pin what comes out at the edges, such as Infinity, NaN or a negative number, so a change there
 * shows up too.
 */
import { describe, expect, it } from 'vitest';
import { areaOverRadius, operatingPoint, trim } from './air-flow.ts';
import { heightOf, pressureAt } from './atmosphere.ts';
import {
  camDurations,
  compressionRatio,
  engineVolume,
  headerLength,
  rodRatio,
  runnerDiameter,
  runnerLengths,
  springRate,
  throttlePower,
  valveEvents,
} from './engine.ts';
import { injectorAtPressure, injectorResistor, injectorSize, requiredFuel, stoichiometry } from './fuel.ts';
import { dwell, inductance } from './ignition.ts';
import { powerAtOtherEnd, powerOf, powerToWeight, roadSpeed, torqueOf } from './power.ts';

/** Worked values of a formula, each result as a screen would write it. */
const worked = <Figures>(formula: (figures: Figures) => number | object, ...cases: [NoInfer<Figures>, string][]) =>
  it.each(cases)(`${formula.name} of %j is %s`, (figures, written) => {
    const result = formula(figures);
    // Objects and arrays are joined in property order, so reordering the keys a formula returns
    // breaks its cases. Text also lets NaN and Infinity be written like other results.
    expect(typeof result === 'number' ? String(result) : Object.values(result).join(' ')).toBe(written);
  });

describe('air', () => {
  const sea = { p_sea: 14.7, c: 15 };
  worked(pressureAt, [{ ...sea, h: 1300 }, '12.57'], [{ ...sea, h: 0 }, '14.7'], [{ ...sea, h: 3000, c: 0 }, '9.96']);
  // 1300.8 rather than 1300, because 12.57 psi was already rounded to two decimals.
  worked(heightOf, [{ ...sea, p: 12.57 }, '1300.8'], [{ ...sea, p: 14.7 }, '0']);
  // In order: ratio, lb/min, cfm, kg/s and both powers. The ratio is 29.7 / 13.7, and 397 cfm
  // comes from the rounded 27.8 lb.
  worked(operatingPoint, [
    { peakHpRpm: 6000, ve: 95, engineVolum: 2000, boost: 15, atm: 14.7, temp: 50 },
    '2.2 27.8 397 0.21 242.6 303.3',
  ]);
  worked(trim, [{ in: 53.1, ex: 71 }, '55.9'], [{ in: 57.1, ex: 95 }, '36.1']);
  worked(areaOverRadius, [{ area: 53.1, radius: 71 }, '31.19']);
});

describe('engine', () => {
  const cylinder = { bore: 78.5, strok: 82, bore_gasket: 80, strok_gasket: 0.65, h_v: 37, p_v: 0 };
  worked(engineVolume, [{ ...cylinder, n: 4 }, '1587.46']);
  // With no bore nothing is swept, so the ratio falls to 1.
  worked(compressionRatio, [cylinder, '10.86'], [{ ...cylinder, p_v: -5 }, '12.25'], [{ ...cylinder, bore: 0 }, '1']);
  worked(runnerDiameter, [{ cubic: 1587.46, n: 4, rpm: 5000 }, '3.36']);
  worked(runnerLengths, [{ rpm: 5000, r: 3.36, d: 243 }, '71.8 35.9 23.93'], [{ rpm: 5000, r: 0, d: 720 }, '0 0 0']);
  worked(headerLength, [{ od: 4.5, engine: 2000, rpm: 6000 }, '31.3'], [{ od: 3.8, engine: 1800, rpm: 6500 }, '36.4']);
  worked(throttlePower, [{ n: 4, s: 36 }, '298'], [{ n: 2.5, s: 36 }, '186']);
  worked(rodRatio, [{ r: 60, s: 43 }, '1.395'], [{ r: 150, s: 100 }, '1.5']);
  // The second rate follows from the rounded first: 55.997 * 2.091 is 117.09, where the unrounded
  // rate would give 117.085.
  worked(
    springRate,
    [{ lift: 11, close: 22, open: 45 }, '2.091 117.09'],
    [{ lift: 1, close: 2, open: 1 }, '-1 -55.997'],
  );

  const cam = { intakeDuration: 220, exhaustDuration: 220, lobeSeparation: 110, advance: 4 };
  // The last figure is the overlap, `open` plus `close2`: 4 - 4 = 0, then 2.5 - 16 = -13.5.
  // Negative means the valves are never open together.
  worked(
    valveEvents,
    [cam, '106 114 4 36 44 -4 0'],
    [{ ...cam, intakeDuration: 221, exhaustDuration: 200, lobeSeparation: 112 }, '108 116 2.5 38.5 36 -16 -13.5'],
  );
  worked(camDurations, [{ open: 4, close: 36, open2: 44, close2: -14 }, '220 210']);
});

describe('power', () => {
  worked(torqueOf, [{ hp: 110, rpm: 6000 }, '131'], [{ hp: 100, rpm: 5252 }, '136']);
  worked(powerOf, [{ t: 131, rpm: 6000 }, '110']);
  worked(powerToWeight, [{ hp: 110, kg: 1350 }, '60.76']);
  // `horsepower` names the end where the given figure was taken. The two directions don't share
  // one factor: 110 / 133.3 is about 0.825, but 89 / 110 about 0.809.
  worked(
    powerAtOtherEnd,
    [{ hp: 110, horsepower: 'wheels', drivetrain: 'FWD', transmission: 'manual' }, '133.3'],
    [{ hp: 110, horsepower: 'crank', drivetrain: 'FWD', transmission: 'manual' }, '89'],
    [{ hp: 110, horsepower: 'wheels', drivetrain: 'AWD', transmission: 'classic' }, '148'],
    [{ hp: 110, horsepower: 'crank', drivetrain: 'AWD', transmission: 'classic' }, '79.2'],
  );

  it('turns engine speed into road speed', () => {
    const axle = { tyreWidth: 195, tyreAspect: 55, rimSize: 15, finalDrive: 4 };
    // Twice the engine speed through a gear of 3.5 gives 84.19 * 2 / 3.5 = 48.11.
    expect([roadSpeed(3000, 1, axle), roadSpeed(6000, 3.5, axle)]).toEqual([84.19, 48.11]);
  });
});

describe('fuel', () => {
  // The cc figure builds on the rounded pounds: 110 / 4 * 0.588 = 16.17 becomes 16.2, and 10.5
  // times that is 170.1.
  worked(
    injectorSize,
    [{ n: 4, h: 110 }, '170.1 16.2'],
    [{ n: 1, h: 28.1 }, '173.3 16.5'],
    [{ n: 2, h: 25 }, '77.7 7.4'],
  );
  worked(
    injectorAtPressure,
    [{ size: 180, unit: 'cc/min', oldPressure: 43.5, newPressure: 85 }, '252 24'],
    [{ size: 24.3, unit: 'lbs/hr', oldPressure: 43.5, newPressure: 43.5 }, '255.15 24.3'],
  );
  // An injector with more ohms than the circuit needs gives a negative result: 12 / 1 - 16 = -4.
  worked(
    injectorResistor,
    [{ res: 16, current: 1, voltage: 12 }, '-4 12'],
    [{ res: 1, current: 4, voltage: 14 }, '3 56'],
    [{ res: 4, current: 4, voltage: 14 }, '0 56'],
    [{ res: 4, current: 0, voltage: 14 }, 'Infinity 0'],
  );

  const engine = { enginedisplacement: 2000, numcylinders: 4, numinjectors: 4, injectorflow: 300 };
  const injection = { ...engine, numsquirts: 1, injectorstaging: 1, afr: 14.7 };
  // Staging, squirts and injectors per cylinder change just the second figure. In the last case
  // two injectors per cylinder and two squirts divide 6.1 by 4.
  worked(
    requiredFuel,
    [injection, '11.2 11.2'],
    [{ ...injection, injectorstaging: 0.5 }, '11.2 22.4'],
    [{ ...injection, afr: 6.5 }, '25.3 25.3'],
    [{ ...injection, afr: 0 }, 'Infinity Infinity'],
    [{ ...injection, enginedisplacement: 1600, numinjectors: 8, injectorflow: 440, numsquirts: 2 }, '6.1 1.5'],
  );
  // For the first fuel, 18 / 4 + 8 = 12.5 oxygen, so 32 * 12.5 * 4.32 / 114.224 = 15.128. With no
  // atoms it is 0 / 0.
  worked(
    stoichiometry,
    [{ c: 8, h: 18, o: 0, n: 0 }, '15.128'],
    [{ c: 1, h: 3, o: 2, n: 1 }, '1.698'],
    [{ c: 0, h: 0, o: 1, n: 0 }, '-4.32'],
    [{ c: 0, h: 0, o: 0, n: 0 }, 'NaN'],
  );
});

describe('ignition', () => {
  // Edge figures come back as Infinity or NaN instead of throwing, so a caller must expect both.
  worked(
    dwell,
    [{ R: 0.4, I: 6.18, A: 6 }, '3.45'],
    [{ R: 0.604, I: 6, A: 10 }, '6.93'],
    [{ R: 2, I: 6, A: 6 }, 'Infinity'],
    [{ R: 0.004, I: 6, A: 6 }, 'NaN'],
    [{ R: 1, I: 8, A: 0 }, '0'],
  );
  // One value twice: the second is a thousand times the first, to two decimals.
  worked(inductance, [{ N: 10000, Area: 0.000314, L: 6 }, '0.006576 6.58']);
});
