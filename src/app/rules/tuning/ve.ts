import { type Engine, type TableShape, type TuningTable, rising, rpmAxis, series } from './table.ts';
import { cubicInches, nearest, nmPerLbFt, unboosted, whole } from './units.ts';

export interface VeFigures extends TableShape, Engine {
  /** inHg */
  idleVacuum: number;
}

/** The manifold pressure, in kPa, at a vacuum in inHg and at a boost in psi. */
export const vacuumKpa = (vacuum: number): number => 101 - vacuum * (101 / 29.92);
export const boostKpa = (boost: number): number => boost * (101 / 14.7) + 101;

/** From idle to full boost, in multiples of 5 kPa where those are fine enough. */
function loadAxis({ x, idleVacuum, boost }: VeFigures): number[] {
  const first = nearest(vacuumKpa(idleVacuum), 5);
  const step = (boostKpa(boost) - first) / (x - 1);
  const axis = (unit: number) => series(x, (row) => nearest(first + row * step, unit));
  return rising(axis(5), axis(1));
}

/** Efficiency over rpm: a parabola with its top at peak torque that passes through peak power; flat where both are one. */
function efficiencyCurve(engine: Engine): (rpm: number) => number {
  const { peakTorquRpm: t, peakHpRpm: n } = engine;
  const share = unboosted(engine.boost);
  const displacement = cubicInches(engine.engineVolum);
  const atTorque = (((engine.peakTorqu / nmPerLbFt) * share) / displacement) * 85;
  const atPower = ((engine.peakHp * share * (5250 / n)) / displacement) * 85;
  const spread = n * n - 2 * t * n + t * t;
  const a = spread > 0 ? (atPower - atTorque) / spread : 0;
  const b = -2 * a * t;
  const c = atTorque + a * t * t;
  return (rpm) => a * rpm ** 2 + b * rpm + c;
}

/** Volumetric efficiency in percent. No cell lies below a quarter of the peak, or 5 % below its left neighbour. */
export function veTable(figures: VeFigures): TuningTable {
  const rpms = rpmAxis(figures);
  const loads = loadAxis(figures);
  const curve = efficiencyCurve(figures);
  const floor = 0.25 * curve(figures.peakTorquRpm);
  const cells = loads.map((load) => {
    let left = 0;
    return rpms.map((rpm) => {
      const efficiency = (curve(rpm) * (100 - 0.45 * (100 - load))) / 100;
      return (left = whole(Math.max(efficiency, floor, 0.95 * left)));
    });
  });
  return { rpms, loads, cells };
}
