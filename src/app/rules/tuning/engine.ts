import { type Of, fixed, pi, whole } from './units.ts';

/** cm³, from millimetres. */
const cylinder = (bore: number, height: number) => (((pi * bore * bore) / 4) * height) / 1000;

export const engineVolume = ({ bore, strok, n }: Of<'bore' | 'strok' | 'n'>): number =>
  fixed(cylinder(bore, strok) * n, 2);

/** `h_v` is the chamber in the head and `p_v` the dish in the piston, in cm³; a dome is a negative dish. */
export function compressionRatio(engine: Of<'bore' | 'strok' | 'bore_gasket' | 'strok_gasket' | 'h_v' | 'p_v'>) {
  const { h_v, p_v } = engine;
  const gasket = cylinder(engine.bore_gasket, engine.strok_gasket);
  return fixed((cylinder(engine.bore, engine.strok) + gasket + h_v + p_v) / (gasket + h_v + p_v), 2);
}

/** cm, for an engine of `cubic` cm³ and `n` cylinders. */
export const runnerDiameter = ({ cubic, n, rpm }: Of<'cubic' | 'n' | 'rpm'>): number =>
  fixed(2 * Math.sqrt((cubic * rpm) / pi / 2.54 / n / 88200), 2);

/** Three lengths that resonate, in cm, for a runner of `r` cm across and a cam of `d` degrees. */
export function runnerLengths({ rpm, r, d }: Of<'rpm' | 'r' | 'd'>): number[] {
  const path = ((720 - d) * 360) / (12 * rpm) + 0.003 * r;
  return [4, 8, 12].map((divisor) => fixed((path / divisor) * 100, 2));
}

/** cm of pipe that is `od` cm across, on an engine of `engine` cc. */
export function headerLength({ od, engine, rpm }: Of<'od' | 'engine' | 'rpm'>): number {
  const inches = od / 2.54;
  return fixed((((engine / 16.3870639999) * 1900) / (inches * rpm * inches)) * 2.54, 1);
}

/** The power that `n` throttles of `s` mm let an unboosted engine breathe. */
export const throttlePower = ({ n, s }: Of<'n' | 's'>): number => whole((n / 2) * s * s * 0.115);

export const rodRatio = ({ r, s }: Of<'r' | 's'>): number => fixed(r / s, 3);

/** In kg/mm and lb/in, from the forces on the seat and at a lift. */
export function springRate({ lift, close, open }: Of<'lift' | 'close' | 'open'>) {
  const rate = fixed((open - close) / lift, 3);
  return { rate, rate2: fixed(55.997 * rate, 3) };
}

/** Crank degrees, not rounded; names that end in 2 are the exhaust's. */
export function valveEvents(cam: Of<'intakeDuration' | 'exhaustDuration' | 'lobeSeparation' | 'advance'>) {
  const { intakeDuration, exhaustDuration, lobeSeparation, advance } = cam;
  const open = intakeDuration / 2 - 110 + (110 - lobeSeparation) + advance;
  const close2 = exhaustDuration / 2 - 110 + (110 - lobeSeparation) - advance;
  return {
    centerline: lobeSeparation - advance,
    centerline2: lobeSeparation + advance,
    open,
    close: intakeDuration / 2 - 70 + (lobeSeparation - 110) - advance,
    open2: exhaustDuration / 2 - 70 + (lobeSeparation - 110) + advance,
    close2,
    overlap: open + close2,
  };
}

export const camDurations = ({ open, close, open2, close2 }: Of<'open' | 'close' | 'open2' | 'close2'>) => ({
  intDuration: open + close + 180,
  exhDuration: open2 + close2 + 180,
});
