/*
 * Declares the typed contracts for reading and changing two kinds of record, Car and
 * RidirIrovEntry; only cars have a removal here.
 */
import { get, json } from '../contract.ts';
import type { Car, RidirIrovEntry } from '../records/tool.ts';

export const toolOperations = {
  Site: {
    AddOrUpdateCar: json<Car>(),
    AddOrUpdateRidirIrov: json<RidirIrovEntry>(),
    GetAllCars: get<void, Car[]>(),
    GetAllRidirIrov: get<void, RidirIrovEntry[]>(),
    GetRidirIrovById: json<number, RidirIrovEntry>(),
    RemoveCar: json<number>(),
  },
};
