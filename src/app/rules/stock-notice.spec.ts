/*
 * Pins the exact text of `stockNotice`, blank line between blocks included; numbering restarts at
 * 1 under each heading.
 */
import { stockNotice } from './stock-notice.ts';

/**
 * Without `change` it counts as stock, and designId 0 drops the brackets.
 */
const line = { name: 'A', designId: 0, designTitle: '' };

it('lists short lines under the stock, and dearer ones under the price', () => {
  const dearer = { ...line, name: 'D', change: 'price' } as const;
  expect(stockNotice([dearer])).toBe('قیمت موارد زیر تغییر یافته: \n1-D');
  expect(stockNotice([line, dearer, { name: 'C', designId: 4, designTitle: 'B' }])).toBe(
    'موجودی کالا های زیر تغییر یافته: \n1-A\n2-C(B)\n\nقیمت موارد زیر تغییر یافته: \n1-D',
  );
});
