import type { StockChangedLine } from '../services/records/order.ts';

const headings = {
  stock: 'موجودی کالا های زیر تغییر یافته: ',
  price: 'قیمت موارد زیر تغییر یافته: ',
  cart: 'موارد زیر در سبد خرید تغییر یافته: ',
};

const numbered = ({ name, designId, designTitle }: StockChangedLine, index: number): string =>
  `${index + 1}-${name}${designId ? `(${designTitle})` : ''}`;

/** What a member is told when lines of the cart cannot be had as they were wanted; most often for their stock. */
export const stockNotice = (lines: readonly StockChangedLine[]): string =>
  Object.entries(headings)
    .map(([change, heading]) => [heading, ...lines.filter((line) => (line.change ?? 'stock') === change).map(numbered)])
    .filter((block) => block.length > 1)
    .map((block) => block.join('\n'))
    .join('\n\n') || headings.stock;
