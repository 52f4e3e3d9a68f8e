import { type Of, fixed, nmPerLbFt, whole } from './units.ts';

export const torqueOf = ({ hp, rpm }: Of<'hp' | 'rpm'>): number => whole((hp / rpm) * 5252 * nmPerLbFt);

export const powerOf = ({ t, rpm }: Of<'t' | 'rpm'>): number => whole(((t / nmPerLbFt) * rpm) / 5252);

/** W/kg */
export const powerToWeight = ({ hp, kg }: Of<'hp' | 'kg'>): number => fixed((0.7456998658 * hp * 1000) / kg, 2);

/** The share of the crank's power that passes a drivetrain, and the horsepower it loses besides. */
const losses = {
  FWD: { manual: [0.9, 10], modern: [0.88, 9.9732], classic: [0.8497, 9.6952] },
  RWD: { manual: [0.88, 9.9732], modern: [0.86, 9.9512], classic: [0.829, 9.9122] },
  AWD: { manual: [0.86, 9.9512], modern: [0.84, 10.049], classic: [0.8098, 9.8758] },
  '4WD': { manual: [0.84, 10.049], modern: [0.82, 10.027], classic: [0.79, 9.9926] },
};

export interface MeasuredPower {
  hp: number;
  horsepower: 'wheels' | 'crank';
  drivetrain: keyof typeof losses;
  transmission: keyof typeof losses.FWD;
}

/** The power at the crank for one measured at the wheels, and the other way round. */
export function powerAtOtherEnd({ hp, horsepower, drivetrain, transmission }: MeasuredPower): number {
  const [share, loss] = losses[drivetrain][transmission];
  return fixed(horsepower === 'crank' ? share * hp - loss : (hp + loss) / share, 1);
}

/** A tyre as its side wall names it (195/55 R15), behind a final drive. */
export type Axle = Of<'tyreWidth' | 'tyreAspect' | 'rimSize' | 'finalDrive'>;

/** km/h */
export function roadSpeed(rpm: number, gear: number, { tyreWidth, tyreAspect, rimSize, finalDrive }: Axle): number {
  const diameter = rimSize * 25.4 + (2 * tyreWidth * tyreAspect) / 100;
  return fixed((rpm * Math.PI * diameter * 60) / (gear * finalDrive * 1e6), 2);
}
