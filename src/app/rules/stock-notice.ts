import type { StockChangedLine } from '../services/records/order.ts';

/** What a member is told when goods in the cart are no longer there in the number wanted. */
export const stockNotice = (lines: readonly StockChangedLine[]): string =>
  [
    'موجودی کالا های زیر تغییر یافته: ',
    ...lines.map(
      ({ name, designId, designTitle }, index) => `${index + 1}-${name}${designId ? `(${designTitle})` : ''}`,
    ),
  ].join('\n');
