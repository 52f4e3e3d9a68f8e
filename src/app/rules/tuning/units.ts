/*
 * Tuners compare these figures with ones they noted years ago, so every formula in this folder keeps its own constants
 * and its order of operations, also where two of them mean the same thing (5250 and 5252, 61 and 61.02).
 */

/** The nearest whole number; a half goes up. */
export const whole = Math.round;

/** The nearest multiple of a step; a half goes up. */
export const nearest = (value: number, step: number): number => step * whole(value / step);

/** Rounds the double as it is stored, which is not `whole(10 * value) / 10`: 0.145 × 30 gives 4.3 here, 4.4 there. */
export const fixed = (value: number, decimals: number): number => Number(value.toFixed(decimals));

/** Rounds the value in tenths; see `fixed` for the other way. */
export const tenths = (value: number): number => whole(10 * value) / 10;

export const pi = 3.14159265;
export const nmPerLbFt = 1.3558179999442195;

/** At 61 cubic inches to the litre. */
export const cubicInches = (cc: number): number => (cc / 1000) * 61;

/** The share of a boosted engine's output that it would have without its boost. */
export const unboosted = (boost: number): number => 14.7 / (14.7 + boost * 0.6);

/** The figures that a formula takes, by their names. */
export type Of<Name extends string> = Record<Name, number>;
