/*
 * Builds the table rows that describe one product line of a cart. Each row carries functions that
 * take the line later, so one list serves all product lines, while the cart is fixed when the list
 * is built because the discount depends on its off code.
 */
import { lineSendPrice, productLinePrice, unitPrice } from '../../rules/cart.ts';
import { rial } from '../../rules/numbers.ts';
import { shippingLabel } from '../../rules/shipping.ts';
import type { CartDetail, CartProductLine } from '../../services/records/order.ts';
import type { Fact } from '../../shared/facts/facts.ts';

/**
 * Price of the pieces without sending: 3 pieces at 50000 give 150000.
 */
const goods = (line: CartProductLine): number => unitPrice(line) * line.count;
/**
 * Hides both weight rows and the sending cost; the total row still adds lineSendPrice.
 */
const hasWeight = ({ weight }: CartProductLine): boolean => weight > 0;

/** Everything about one product of a cart, whose off code may lower it. */
export function lineFacts(cart: CartDetail): Fact<CartProductLine>[] {
  // If productLinePrice gives 120000 for goods of 150000, the discount is 30000. Zero hides its
  // row.
  const discount = (line: CartProductLine) => goods(line) - productLinePrice(line, cart);
  return [
    { label: 'نام محصول:', of: ({ name }) => name, link: ({ productId }) => `/p/${productId}` },
    { label: 'نام طرح:', of: ({ designTitle }) => designTitle, isShown: ({ designId }) => designId },
    { label: 'نوع ارسال:', of: ({ orderSendTypeId }) => shippingLabel(orderSendTypeId) },
    { label: 'تعداد:', of: ({ count }) => `${count} عدد` },
    { label: 'وزن مبنا:', of: ({ weight }) => `${weight} گرم`, isShown: hasWeight },
    { label: 'وزن کل:', of: ({ weight, count }) => `${weight * count} گرم`, isShown: hasWeight },
    {
      label: 'هزینه ارسال:',
      of: (line) => (line.hasFreeSend ? 'رایگان' : rial(lineSendPrice(line))),
      isShown: hasWeight,
    },
    { label: 'قیمت مبنا:', of: (line) => `${line.count} * ${rial(unitPrice(line))}` },
    { label: 'قیمت کل:', of: (line) => goods(line) + lineSendPrice(line), as: 'rial' },
    { label: 'تخفیف این خرید:', of: discount, as: 'rial', isShown: discount },
  ];
}
