import { type Of, cubicInches, fixed, tenths, whole } from './units.ts';

/** cc/min in one lb/hr */
const ccPerLb = 10.5;

/** What each of `n` injectors must deliver for `h` horsepower, in cc/min and lb/hr. */
export function injectorSize({ n, h }: Of<'n' | 'h'>) {
  const lb = tenths((h / n) * 0.588);
  return { cc: fixed(ccPerLb * lb, 1), lb };
}

export interface PressureChange {
  size: number;
  unit: 'cc/min' | 'lbs/hr';
  oldPressure: number;
  newPressure: number;
}

/** What an injector delivers at another fuel pressure. */
export function injectorAtPressure({ size, unit, oldPressure, newPressure }: PressureChange) {
  const lb = tenths((unit === 'cc/min' ? size / ccPerLb : size) * Math.sqrt(newPressure / oldPressure));
  return { cc: fixed(ccPerLb * lb, 3), lb };
}

/** The ohms to put in series with an injector of `res` ohms, and the circuit's watts. */
export const injectorResistor = ({ res, current, voltage }: Of<'res' | 'current' | 'voltage'>) => ({
  res: whole(voltage / current - res),
  watt: whole(voltage * current),
});

export interface Injection {
  /** cc */
  enginedisplacement: number;
  numcylinders: number;
  numinjectors: number;
  /** cc/min */
  injectorflow: number;
  numsquirts: number;
  /** 1 simultaneous, 0.5 alternating */
  injectorstaging: number;
  afr: number;
}

/** Milliseconds of injection for one cylinder's charge, and the same spread over injectors and squirts. */
export function requiredFuel(injection: Injection) {
  const { numcylinders: cylinders, numinjectors, numsquirts, injectorstaging, afr } = injection;
  const flow = injection.injectorflow / ccPerLb;
  const time = (divisor: number) => whole((1543 * cubicInches(injection.enginedisplacement)) / divisor) / 10;
  return {
    reqfuel: time(cylinders * afr * flow),
    dreqfuel: time(cylinders * (numinjectors / cylinders) * afr * flow * numsquirts * injectorstaging),
  };
}

/** The mass of air that burns one unit of a fuel with these counts of atoms. */
export function stoichiometry({ c, h, o, n }: Of<'c' | 'h' | 'o' | 'n'>): number {
  const oxygen = h / 4 + c - 0.5 * o;
  const molarMass = 12.01 * c + 1.008 * h + 16 * o + 14.01 * n;
  return fixed((32 * oxygen * 4.32) / molarMass, 3);
}
