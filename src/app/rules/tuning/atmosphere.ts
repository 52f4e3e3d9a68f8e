import { type Of, fixed } from './units.ts';

const psiPerPascal = 0.0001450377;
/** Kelvin per metre of height, in the standard atmosphere. */
const lapse = -0.0065;
const kelvin = (celsius: number) => celsius + 273.15;

/** psi at `h` metres, where the sea has `p_sea` psi and `c` °C. */
export const pressureAt = ({ p_sea, h, c }: Of<'p_sea' | 'h' | 'c'>): number =>
  fixed((p_sea / psiPerPascal) * (1 + (lapse / kelvin(c)) * h) ** 5.255876113278518 * psiPerPascal, 2);

/** The metres at which the air has `p` psi. */
export function heightOf({ p_sea, p, c }: Of<'p_sea' | 'p' | 'c'>): number {
  const ratio = p / psiPerPascal / (p_sea / psiPerPascal);
  return fixed((kelvin(c) / lapse) * (ratio ** 0.1902632365084836 - 1), 1);
}
