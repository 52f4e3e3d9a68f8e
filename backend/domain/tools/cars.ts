import type { Car } from '../../../src/app/services/records/tool.ts';
import { newId, store } from '../../store/index.ts';
import { demand, found, success } from '../common/answers.ts';
import { isBetween, isText } from '../common/checks.ts';

const carById = (id: number): Car => found(store.cars.find((car) => car.id === id));

export function saveCar(car: Car) {
  const { name, gearRatios, finalDrive, tyreWidth, tyreAspect, rimSize } = car;
  demand(isText(name, 1, 100) && isBetween(gearRatios.length, 1, 7));
  demand([...gearRatios, finalDrive, tyreWidth, tyreAspect, rimSize].every((figure) => figure > 0));
  if (car.id) Object.assign(carById(car.id), car);
  else store.cars.push({ ...car, id: newId() });
  return success();
}

export function removeCar(id: number) {
  store.cars.splice(store.cars.indexOf(carById(id)), 1);
  return success();
}
