import type { ProductCartItem, UserCart } from '../services/records/order.ts';
import type { ProductDesign, ProductDetail } from '../services/records/product.ts';

/** The designs that buyers choose from; none for a product that is sold as it is. */
export const designsOf = (
  { hasSeveralDesigns }: Pick<ProductDetail, 'hasSeveralDesigns'>,
  designs: readonly ProductDesign[] = [],
): ProductDesign[] => (hasSeveralDesigns ? designs.filter(({ isActive, isShow }) => isActive && isShow) : []);

/** How many can be had of a product, or of one of its designs. */
export const stockOf = (product: Pick<ProductDetail, 'isExists' | 'count'>, design?: ProductDesign): number =>
  product.isExists ? Math.max(0, (design ?? product).count) : 0;

type Thing = Pick<ProductCartItem, 'productId' | 'designId'>;

/** The cart's line for a thing: a product has one for each of its designs. */
export const lineFor = (cart: UserCart | undefined, thing: Thing): ProductCartItem | undefined =>
  cart?.products?.find((line) => line.productId === thing.productId && line.designId === thing.designId);

export const withoutLine = (cart: UserCart, thing: Thing): UserCart => {
  const gone = lineFor(cart, thing);
  return { ...cart, products: cart.products?.filter((line) => line !== gone) ?? [] };
};

/** The cart with the line in place of its former self. */
export const withLine = (cart: UserCart, line: ProductCartItem): UserCart => {
  const { products, ...rest } = withoutLine(cart, line);
  return { ...rest, products: [...(products ?? []), line] };
};

/** What a member does to a count. It is done once for the eye, and once more to what the cart holds when it is sent. */
export type Recount = (count: number) => number;

/** Plus and minus are a difference; no step ends above the stock. */
export const step =
  (by: number, stock: number): Recount =>
  (count) =>
    Math.max(1, Math.min(count + by, stock));

export const inOrder =
  (recounts: readonly Recount[]): Recount =>
  (start) =>
    recounts.reduce((count, recount) => recount(count), start);

/** The count that a typed one stands for, and what to say where that is another. */
export function typedCount(typed: number, stock: number): { count: number; notice?: string } {
  if (!(typed >= 1)) return { count: 1, notice: 'تعداد نمیتواند کوچک تر از 1 باشد' };
  return typed > stock ? { count: stock, notice: `موجودی ${stock} عدد است` } : { count: typed };
}

type Act = () => Promise<void>;

/**
 * Makes one act of a burst of taps, once they pause, and lets acts follow each other: none begins before the one before
 * has ended. Acts deal with their own failures.
 */
export class ActQueue {
  private waiting: { act: Act; timer: ReturnType<typeof setTimeout> } | undefined;
  private last = Promise.resolve();

  /** After a second without another tap. */
  later(act: Act): void {
    this.drop();
    this.waiting = { act, timer: setTimeout(() => void this.flush(), 1000) };
  }

  /** What waits is done at once; ends when nothing is left to do. */
  flush(): Promise<void> {
    const act = this.waiting?.act;
    this.drop();
    return act ? this.next(act) : this.last;
  }

  drop(): void {
    clearTimeout(this.waiting?.timer);
    this.waiting = undefined;
  }

  next(act: Act): Promise<void> {
    this.last = this.last.then(act);
    return this.last;
  }
}
