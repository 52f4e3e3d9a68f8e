/*
 * Merges the Order groups of five operation tables into one and builds the injectable order
 * service from it.
 */
import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { cartOperations } from './operations/cart.ts';
import { historyOperations } from './operations/histories.ts';
import { paymentOperations } from './operations/payments.ts';
import { saleOperations } from './operations/sales.ts';
import { upkeepOperations } from './operations/upkeep.ts';

/**
 * On a duplicate key the later spread silently wins, so names must differ across groups.
 */
const operations = {
  ...cartOperations.Order,
  ...historyOperations.Order,
  ...paymentOperations.Order,
  ...saleOperations.Order,
  ...upkeepOperations.Order,
};

@Injectable({ providedIn: 'root' })
export class OrderService extends backEnd('Order', operations) {}
