import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { orderOperations } from './order.operations.ts';

@Injectable({ providedIn: 'root' })
export class OrderService extends backEnd('Order', orderOperations) {}
