/**
 * One calculator; id and ridirIrovId are equal. It opens while isActive: for all members when isFree, else for those
 * who own one of courseIds.
 */
export interface RidirIrovEntry {
  id: number;
  courseId: number;
  ridirIrovId: number;
  courseIds: number[];
  name: string;
  isActive: boolean;
  isFree: boolean;
  isVip: boolean;
}

/** A car of the gear-ratio calculator; id 0 adds. One to seven gears; width in mm, aspect in percent, rim in inches. */
export interface Car {
  id: number;
  name: string;
  gearRatios: number[];
  finalDrive: number;
  tyreWidth: number;
  tyreAspect: number;
  rimSize: number;
}
