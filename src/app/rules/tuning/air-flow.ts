import { type Engine, type TableShape, type TuningTable, implausibility, mapCells, tableOf } from './table.ts';
import { type Of, fixed, pi, whole } from './units.ts';
import { type VeFigures, veTable } from './ve.ts';

/** lb/min, cubic feet per minute, kg/s. */
export type FlowUnit = 'lbs' | 'cfm' | 'kg';

/** Displacement in cc, and the temperature in the manifold in °C. */
interface Intake {
  engineVolum: number;
  temp: number;
}

/** Boost above the surrounding air, and that air's own pressure, in psi. */
interface Charge {
  boost: number;
  atm: number;
}

const displacement = (cc: number) => 0.061023744095 * cc;
/** lb per cubic foot */
const density = (temp: number) => -0.0002 * temp + 0.0801;
const psi = (kpa: number) => fixed(0.145 * kpa, 1);
const kgPerSecond = (lbs: number) => fixed(lbs / 132.3, 3);

/** The volume that an engine draws, over its load in psi. The masses follow from the whole cubic feet. */
export function intakeFlow(figures: VeFigures & Intake): Record<FlowUnit, TuningTable> {
  const { rpms, loads, cells } = veTable(figures);
  const cfm = tableOf(rpms, loads.map(psi), (rpm, _, row, column) =>
    whole((cells[row][column] * rpm * displacement(figures.engineVolum)) / 345600),
  );
  const lbs = (volume: number) => volume * density(figures.temp);
  return {
    cfm,
    lbs: mapCells(cfm, (volume) => fixed(lbs(volume), 2)),
    kg: mapCells(cfm, (volume) => kgPerSecond(lbs(volume))),
  };
}

/** lb/min: one filling in two revolutions, of an ideal gas at an absolute pressure in psi. */
function massFlow(ve: number, rpm: number, pressure: number, { engineVolum, temp }: Intake): number {
  const rankine = 460 + 1.8 * temp + 32;
  return fixed((((0.01 * ve * rpm) / 2) * displacement(engineVolum) * pressure) / (639.6 * rankine), 1);
}

/** A turbo's flow is a mass first: volume and kilograms follow from the rounded pounds. */
const inUnits = (lbs: number, temp: number): Record<FlowUnit, number> => ({
  lbs,
  cfm: whole(lbs / density(temp)),
  kg: kgPerSecond(lbs),
});

/** The compressor's inlet lies 1 psi below the air around it. */
const pressureRatio = ({ boost, atm }: Charge) => fixed((boost + atm) / (atm - 1), 1);

/** Air flow `x` at pressure ratio `y` and engine speed `z`. */
export interface DataPoint {
  x: number;
  y: number;
  z: number;
}

export type TurboFigures = TableShape & Engine & Intake & Charge;

export const turboImplausibility = (engine: Engine): string | undefined =>
  engine.boost > 40 ? 'بوست توربو نباید بیشتر از 40 باشد' : implausibility(engine, 5250);

/**
 * What an unboosted engine swallows once the boost is added. The `points` follow the last row at or below the air's
 * pressure, with the boost building up until peak torque.
 */
export function turboFlow(
  figures: TurboFigures,
  unit: FlowUnit,
): { turboMap: number; table: TuningTable; points: DataPoint[] } {
  const { boost, atm, temp, peakTorquRpm } = figures;
  const { rpms, loads, cells } = veTable({ ...figures, boost: 0, idleVacuum: 24 });
  const flow = (ve: number, rpm: number, pressure: number) => inUnits(massFlow(ve, rpm, pressure, figures), temp)[unit];
  const table = tableOf(rpms, loads.map(psi), (rpm, load, row, column) => flow(cells[row][column], rpm, load + boost));

  const firstAbove = loads.findIndex((load, row) => row > 0 && 0.145 * load > atm);
  const row = (firstAbove < 0 ? loads.length : firstAbove) - 1;
  const load = table.loads[row];
  const points = rpms.map((rpm, column) => {
    const built = rpm < peakTorquRpm ? (boost * ((100 * rpm) / peakTorquRpm)) / 100 : boost;
    return { x: flow(cells[row][column], rpm, load + built), y: pressureRatio({ boost: built, atm: load }), z: rpm };
  });
  return { turboMap: pressureRatio(figures), table, points };
}

/** A compressor's work at one speed, and the power its air feeds at air-fuel ratios of 12.5 (`bhp`) and 10 (`bhp2`). */
export function operatingPoint(figures: Intake & Charge & Of<'peakHpRpm' | 've'>) {
  const lbs = massFlow(figures.ve, figures.peakHpRpm, figures.atm + figures.boost, figures);
  const power = (afr: number) => fixed((60 * lbs) / 0.55 / afr, 1);
  return { pr: pressureRatio(figures), ...inUnits(lbs, figures.temp), bhp: power(12.5), bhp2: power(10) };
}

/** A wheel's trim in percent, from the diameters of inducer and exducer. */
export const trim = (wheel: Of<'in' | 'ex'>): number => fixed(((wheel.in * wheel.in) / (wheel.ex * wheel.ex)) * 100, 1);

/** A housing's A/R; `area` is the outlet's diameter. */
export const areaOverRadius = ({ area, radius }: Of<'area' | 'radius'>): number =>
  fixed(((area / 2) * (area / 2) * pi) / radius, 2);
