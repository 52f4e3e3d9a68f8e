import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { productOperations } from './product.operations.ts';

@Injectable({ providedIn: 'root' })
export class ProductService extends backEnd('Product', productOperations) {}
