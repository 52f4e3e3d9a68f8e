import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { cartOperations } from './operations/cart.ts';
import { paymentOperations } from './operations/payments.ts';

const operations = {
  ...cartOperations.Order,
  ...paymentOperations.Order,
};

@Injectable({ providedIn: 'root' })
export class OrderService extends backEnd('Order', operations) {}
