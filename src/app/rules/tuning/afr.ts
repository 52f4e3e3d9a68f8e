import { type Engine, type TableShape, type TuningTable, rising, rpmAxis, series, tableOf } from './table.ts';
import { cubicInches, fixed, nearest, unboosted, whole } from './units.ts';

export interface AfrFigures extends TableShape, Engine {
  /** The fuel's stoichiometric ratio. */
  sto: number;
  engineType: 'piston' | 'rotary';
}

/** From 25 kPa to full boost, over even numbers where those are fine enough. */
function loadAxis({ x, boost }: AfrFigures): number[] {
  const top = boost * (101.3 / 14.7) + 101.3;
  const step = (top - 25) / (x - 1);
  const axis = (unit: number) => [25, ...series(x - 2, (index) => nearest(25 + (index + 1) * step, unit)), whole(top)];
  return rising(axis(2), axis(1));
}

/** The ratio at peak power, times 100: the harder an engine works for its size, the richer. */
function richest({ peakHp, peakHpRpm, engineVolum, boost }: Engine): number {
  const torquePerInch = (peakHp * unboosted(boost) * (5250 / peakHpRpm)) / cubicInches(engineVolum);
  if (torquePerInch > 1.2 || boost > 8) return 1200;
  return torquePerInch > 0.7 ? 1250 : 1300;
}

/** The targets of a piston engine on the given fuel, each handed to `cell` in whole tenths. */
function targets(figures: AfrFigures, cell: (tenths: number) => number): TuningTable {
  const { peakHpRpm, peakTorquRpm } = figures;
  const minAFR = richest(figures);
  const belowPetrol = 100 - (100 * figures.sto) / 14.7;
  const atFullLoad = (rpm: number) => {
    if (rpm < peakTorquRpm) return minAFR + 60;
    if (rpm >= peakHpRpm) return minAFR;
    return minAFR + (60 / (peakHpRpm - peakTorquRpm)) * (peakHpRpm - rpm);
  };
  return tableOf(rpmAxis(figures), loadAxis(figures), (rpm, load, _, column) => {
    const isIdle = column < 2;
    const petrol = isIdle ? (minAFR + 80) / 100 : atFullLoad(rpm) / 100 + 0.02 * (100 - load);
    return cell(whole(10 * (petrol - (petrol * belowPetrol) / 100)));
  });
}

/** Air-fuel ratios to aim for; a rotary engine runs richer by one. */
export const afrTable = (figures: AfrFigures): TuningTable =>
  targets(figures, (tenths) => (figures.engineType === 'rotary' ? tenths - 10 : tenths) / 10);

/** Lambda doesn't depend on the fuel, so it is that of petrol. */
export const lambdaTable = (figures: AfrFigures): TuningTable =>
  targets({ ...figures, sto: 14.7 }, (tenths) =>
    fixed((tenths / 10 - (figures.engineType === 'rotary' ? 1.00005 : 0.00005)) / 14.7, 3),
  );
