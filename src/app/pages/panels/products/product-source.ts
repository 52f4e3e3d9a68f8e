import { type ProductSource, productsOf } from '../kit/item-sources.ts';

/** The super admin's product screens speak of courses. Call it where a component builds its fields. */
export const keptProducts = (role: 'Seller' | 'Admin'): ProductSource =>
  role === 'Seller'
    ? productsOf(role)
    : { ...productsOf(role), heading: 'دوره های شما', none: 'هنوز دوره ای ایجاد نکرده اید' };
