/*
 * Serves tools and cars from the store: members may read one tool or the list of cars, while the
 * full tool list and every change need a SuperAdmin.
 */
import { toolOperations } from '../../src/app/services/operations/tools.ts';
import { type Handlers, holder, member } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { removeCar, saveCar } from '../domain/tools/cars.ts';
import { readTool, saveTool } from '../domain/tools/tools.ts';
import { store } from '../store/index.ts';

/**
 * The lists are read inside arrow functions, so each request sees the current store.
 */
export const tools: Handlers<typeof toolOperations> = {
  Site: {
    GetRidirIrovById: member(readTool),
    GetAllRidirIrov: holder(['SuperAdmin'], () => success(store.tools)),
    AddOrUpdateRidirIrov: holder(['SuperAdmin'], saveTool),
    GetAllCars: member(() => success(store.cars)),
    AddOrUpdateCar: holder(['SuperAdmin'], saveCar),
    RemoveCar: holder(['SuperAdmin'], removeCar),
  },
};
