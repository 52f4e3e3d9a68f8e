/*
 * Matches a cart line by its id with the same line in an earlier reading of the cart and words
 * what differs for display. Without an earlier cart the text is empty; a line missing from an
 * earlier cart is called newly added.
 */
import { lineSendPrice, unitPrice } from '../../rules/cart.ts';
import { rial } from '../../rules/numbers.ts';
import type { CartCourseLine, CartDetail, CartProductLine } from '../../services/records/order.ts';

type Line = CartCourseLine | CartProductLine;

const isProduct = (line: Line): line is CartProductLine => 'productId' in line;

/** How a line stood when the member last saw the cart, as far as it has changed since. */
export function changeOf(line: Line, before: CartDetail | undefined): string {
  const former = [...(before?.courses ?? []), ...(before?.products ?? [])].find(({ id }) => id === line.id);
  if (!former) return before ? 'تازه افزوده شده' : '';
  const changes = [];
  if (unitPrice(former) !== unitPrice(line)) changes.push(`قیمت پیشین: ${rial(unitPrice(former))}`);
  if (isProduct(former) && isProduct(line)) {
    // A changed count is told alone: sending costs are compared only while both counts are equal.
    if (former.count !== line.count) changes.push(`تعداد پیشین: ${former.count} عدد`);
    else if (lineSendPrice(former) !== lineSendPrice(line)) {
      changes.push(`هزینه ارسال پیشین: ${rial(lineSendPrice(former))}`);
    }
  }
  return changes.join('، ');
}
