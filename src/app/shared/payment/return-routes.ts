import type { Routes } from '@angular/router';
import type { PaymentReturn } from '../../core/navigation/payment-returns.ts';
import { aliases, pageData } from '../../core/navigation/route-table.ts';

type Returns = typeof import('./gateway-returns.ts');

/** The route of a return screen with its other spellings: all that the path's words allow, unless some are given. */
export const returnRoute = (path: PaymentReturn, screen: keyof Returns, spellings?: readonly string[]): Routes => [
  {
    path: `${path}/:id`,
    loadComponent: () => import('./gateway-returns.ts').then((returns) => returns[screen]),
    ...pageData(`/${path}`, 'تراکنش بانکی'),
  },
  ...aliases(
    `${path}/:id`,
    spellings?.map((spelling) => `${spelling}/:id`),
  ),
];
