/*
 * Numbers the provinces and cities of the content table from 1, in table order, and finds a city's
 * ids by its name.
 */
import type { City, NamedItem } from '../../src/app/services/records/person.ts';
import { split } from './common.ts';
import { places } from './content/places.ts';

export const provinces: NamedItem[] = Object.keys(places).map((name, index) => ({ id: index + 1, name }));

/**
 * Numbering comes after flattening, so city ids run on from one province to the next.
 */
export const cities: City[] = provinces
  .flatMap((province) => split(places[province.name]).map((name) => ({ name, provinceId: province.id })))
  .map((city, index) => ({ id: index + 1, ...city }));

/** Where a city lies, as shops and addresses keep it. */
export function placeOf(cityName: string): { provinceId: number; cityId: number } {
  // A name that is not in the table throws on the next line.
  const city = cities.find(({ name }) => name === cityName)!;
  return { provinceId: city.provinceId, cityId: city.id };
}
