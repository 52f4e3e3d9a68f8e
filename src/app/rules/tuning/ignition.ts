import { type TableShape, type TuningTable, rpmAxis, series, tableOf } from './table.ts';
import { type Of, fixed, nearest, tenths, whole } from './units.ts';
import { boostKpa, vacuumKpa } from './ve.ts';

export interface SparkFigures extends TableShape {
  idleVacuum: number;
  /** mm */
  bore: number;
  boost: number;
  /** The degrees that compression, fuel and chamber each add to the advance. */
  compratio: number;
  fuel: number;
  quench: number;
}

/** From 25 kPa below idle, but at least 10, to full boost. */
function loadAxis({ x, idleVacuum, boost }: SparkFigures): number[] {
  const first = Math.max(10, 5 * whole(vacuumKpa(idleVacuum) / 5 - 5));
  const step = (boostKpa(boost) - first) / (x - 1);
  return series(x, (row) => whole(first + row * step));
}

/** Degrees of advance: 10 at idle, rising to the engine's base advance at 3000 rpm, less under load. */
export function sparkTable(figures: SparkFigures): TuningTable {
  const { idleRpm } = figures;
  const base = (figures.bore / 25.4 / 4) * 6 + figures.quench + figures.fuel + figures.compratio;
  const advance = (rpm: number, load: number) => {
    const factor = (100 + 0.3 * (100 - load)) / 100;
    if (rpm > 2999) return base * factor;
    if (rpm < idleRpm) return load <= 90 ? 13 : 5;
    if (rpm === idleRpm) return 10;
    return (base - ((3000 - rpm) / (3000 - idleRpm)) * (base - 10)) * factor;
  };
  const rpms = rpmAxis(figures, nearest(idleRpm, 50), 180);
  return tableOf(rpms, loadAxis(figures), (rpm, load) => tenths(advance(rpm, load)));
}

/** A coil's resistance in ohms, its inductance in mH, and the current to reach in amperes. */
export interface Coil {
  R: number;
  I: number;
  A: number;
}

const hundredths = (value: number) => whole(100 * value) / 100;

/** The figures that `dwell` works with. */
export const roundedCoil = ({ R, I, A }: Coil): Coil => ({ R: hundredths(R), I: hundredths(I), A: hundredths(A) });

/** The milliseconds in which 12 volts bring a coil to its current. */
export function dwell(coil: Coil): number {
  const { R, I, A } = roundedCoil(coil);
  return hundredths(Math.log(1 - (R * A) / 12) * ((I / R) * -1));
}

/** Of a winding of `N` turns, with its `Area` in m² and its length `L` in m. */
export function inductance({ N, Area, L }: Of<'N' | 'Area' | 'L'>) {
  const H = fixed((12.56636e-7 * N ** 2 * Area) / L, 6);
  return { H, mH: fixed(1000 * H, 2) };
}
