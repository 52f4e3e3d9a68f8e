/*
 * Supplies two empty lists that index.ts merges into the store.
 */
import type { Car, RidirIrovEntry } from '../../src/app/services/records/tool.ts';

export const toolCollections = {
  tools: [] as RidirIrovEntry[],
  cars: [] as Car[],
};
