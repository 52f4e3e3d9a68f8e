/*
 * Checks a car's figures before keep stores it, and drops a car by id.
 */
import type { Car } from '../../../src/app/services/records/tool.ts';
import { store } from '../../store/index.ts';
import { demand, success } from '../common/answers.ts';
import { isBetween, isText } from '../common/checks.ts';
import { drop, keep } from '../common/records.ts';

export function saveCar(car: Car) {
  const { name, gearRatios, finalDrive, tyreWidth, tyreAspect, rimSize } = car;
  demand(isText(name, 1, 100) && isBetween(gearRatios.length, 1, 7));
  // Zero would pass a mere check for negatives, so each figure must exceed it; NaN fails the
  // comparison too.
  demand([...gearRatios, finalDrive, tyreWidth, tyreAspect, rimSize].every((figure) => figure > 0));
  keep(store.cars, car);
  return success();
}

export const removeCar = (id: number) => success(drop(store.cars, id));
