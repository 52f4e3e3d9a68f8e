import { Injectable, type WritableSignal, inject, linkedSignal } from '@angular/core';
import { type Observable, lastValueFrom } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { UserCart } from '../../services/records/order.ts';
import { UserSession } from './user-session.ts';

/** Undefined as long as no answer has told what there is: that isn't the same as nothing. */
type OwnedIds = readonly number[] | undefined;

/** Visitors own nothing; of a member that has to be asked. */
const atFirst = (token: string | undefined): OwnedIds => (token ? undefined : []);

interface Refreshed {
  /** All calls were answered. */
  isWhole: boolean;
  cart?: UserCart;
}

/** What the signed-in member owns and has in the cart. */
@Injectable({ providedIn: 'root' })
export class SharedState {
  private readonly courses = inject(CourseService);
  private readonly products = inject(ProductService);
  private readonly orders = inject(OrderService);
  private readonly session = inject(UserSession);

  readonly MyCourseIds = this.ofMember(atFirst);
  readonly MyProductIds = this.ofMember(atFirst);
  readonly getCartCoursesCount = this.ofMember(() => 0);
  readonly getCartProductsCount = this.ofMember(() => 0);
  private turn = 0;
  private newest: Promise<Refreshed> | undefined;

  /** Undefined as long as nobody knows. */
  owns(kind: 'course' | 'product', id: number): boolean | undefined {
    return (kind === 'course' ? this.MyCourseIds() : this.MyProductIds())?.includes(id);
  }

  /**
   * Asks for the owned items and the cart anew: at start, after sign-in and after payments. A call that fails leaves its
   * list as it was.
   */
  refresh(): Promise<Refreshed> {
    return (this.newest = this.ask(++this.turn));
  }

  /** For pages that need what was not answered before: asks again, once for all who need it at the same time. */
  async refreshMissing(): Promise<void> {
    const { newest } = this;
    // It may still succeed.
    await newest;
    const isMissing = !this.MyCourseIds() || !this.MyProductIds();
    await (isMissing && this.newest === newest ? this.refresh() : this.newest);
  }

  takeCart(cart: UserCart | null | undefined): void {
    this.getCartCoursesCount.set(cart?.courses?.length ?? 0);
    this.getCartProductsCount.set(cart?.products?.length ?? 0);
  }

  private async ask(turn: number): Promise<Refreshed> {
    const token = this.session.token();
    const isNewest = () => this.session.token() === token && this.turn === turn;
    /** What has changed since the question, as by a purchase, its answer doesn't know yet. */
    const taken = async <Value>(answer: Promise<Value>, known: () => unknown, take: (value: Value) => void) => {
      const before = known();
      const value = await answer;
      if (isNewest() && known() === before) take(value);
      return value;
    };
    const inCart = () => `${this.getCartCoursesCount()} ${this.getCartProductsCount()}`;
    const answers = await Promise.allSettled([
      taken(lastValueFrom(this.orders.GetUserCart()), inCart, ({ data }) => this.takeCart(data)),
      taken(idsOf(this.courses.GetUserCoursesId()), this.MyCourseIds, (ids) => this.MyCourseIds.set(ids)),
      taken(idsOf(this.products.GetUserProductsId()), this.MyProductIds, (ids) => this.MyProductIds.set(ids)),
    ]);
    // Somebody else may have signed in meanwhile.
    if (this.session.token() !== token) return { isWhole: false };
    // Or a newer refresh has begun, as after a payment, and knows more.
    if (this.turn !== turn) return this.newest!;
    const [cart] = answers;
    return {
      isWhole: answers.every(({ status }) => status === 'fulfilled'),
      cart: cart.status === 'fulfilled' ? (cart.value.data ?? undefined) : undefined,
    };
  }

  /** The next member on this device begins anew. */
  private ofMember<Value>(computation: (token: string | undefined) => Value): WritableSignal<Value> {
    return linkedSignal({ source: this.session.token, computation });
  }
}

/** A refusal tells no more about what is owned than a lost answer. */
async function idsOf(call: Observable<Answer<number[]>>): Promise<number[]> {
  const { status, data } = await lastValueFrom(call);
  if (status !== 'Success' && status !== 'NotFound') throw new Error(status);
  return (data ?? []).map(Number);
}
