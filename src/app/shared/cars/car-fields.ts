/*
 * Describes the form for a car's tyre and gearing, and converts between the car's list of gear
 * ratios and the form's flat, named fields. The list of gear names drives the type, both
 * conversions and the last form fields, so these stay in step.
 */
import carOutline from 'icons/car-outline.svg';
import cogOutline from 'icons/cog-outline.svg';
import discOutline from 'icons/disc-outline.svg';
import { addIcons } from '../icons/icons.ts';
import type { Axle } from '../../rules/tuning/power.ts';
import type { Field } from '../fields/field.ts';

/**
 * The order is the order of the ratios: a name's index is its place in `gearRatios`.
 */
const gears = ['gear1', 'gear2', 'gear3', 'gear4', 'gear5', 'gear6', 'gear7'] as const;

/** A car's tyre and gearing as a form holds them; a gear that it doesn't have is null. */
export type CarFigures = Axle & Record<(typeof gears)[number], number | null>;

export const figuresOf = (car: Axle & { gearRatios: readonly number[] }): CarFigures => {
  const { tyreWidth, tyreAspect, rimSize, finalDrive, gearRatios } = car;
  // Ratios [3.5, 2.1] fill gear1 and gear2, and the other five become null. Ratios beyond the
  // seventh are dropped.
  const ratios = gears.map((gear, index) => [gear, gearRatios[index] ?? null]);
  return { tyreWidth, tyreAspect, rimSize, finalDrive, ...Object.fromEntries(ratios) };
};

/**
 * Gives seven entries with the nulls kept in place, so a shorter list doesn't come back at its old
 * length.
 */
export const gearsOf = (figures: CarFigures): (number | null)[] => gears.map((gear) => figures[gear]);

addIcons({ carOutline, cogOutline, discOutline });
const tyre = { type: 'decimal', required: true, min: 1, max: 1000, icon: 'disc-outline' } as const;
const ratio = { type: 'decimal', required: true, min: 0.01, max: 100, icon: 'cog-outline' } as const;

/**
 * The shared settings are spread first so that a field can replace them: the final drive its icon,
 * and the gears after the first their `required`.
 */
export const carFields: readonly Field<CarFigures>[] = [
  {
    ...tyre,
    name: 'tyreWidth',
    label: 'پهنای لاستیک (mm)',
    help: 'عدد اول روی لاستیک: 195 در 195/55 R15',
    group: 'لاستیک',
  },
  { ...tyre, name: 'tyreAspect', label: 'فاق لاستیک (%)', help: 'عدد دوم روی لاستیک: 55 در 195/55 R15' },
  { ...tyre, name: 'rimSize', label: 'قطر رینگ (inch)', help: 'عدد آخر روی لاستیک: 15 در 195/55 R15' },
  {
    ...ratio,
    name: 'finalDrive',
    label: 'نسبت دیفرانسیل',
    help: 'نسبت نهایی (Final Drive)',
    icon: 'car-outline',
    group: 'نسبت ها',
  },
  ...gears.map((name, index) => ({ ...ratio, name, label: `دنده ${index + 1}`, required: index === 0 })),
];
