import { Injectable, inject, signal } from '@angular/core';
import { lastValueFrom } from 'rxjs';
import { CourseService } from '../services/course.service.ts';
import { OrderService } from '../services/order.service.ts';
import { ProductService } from '../services/product.service.ts';
import type { UserCart } from '../services/records/order.ts';
import { UserSession } from './user-session.ts';

/** What the signed-in member owns and has in the cart; empty for visitors. */
@Injectable({ providedIn: 'root' })
export class SharedState {
  private readonly courses = inject(CourseService);
  private readonly products = inject(ProductService);
  private readonly orders = inject(OrderService);
  private readonly session = inject(UserSession);

  readonly MyCourseIds = signal<readonly number[]>([]);
  readonly MyProductIds = signal<readonly number[]>([]);
  readonly getCartCoursesCount = signal(0);
  readonly getCartProductsCount = signal(0);
  private turn = 0;

  /**
   * Asks for the owned items and the cart anew: at start, after sign-in and after payments. A call that fails leaves its
   * list as it was; `isWhole` tells whether all of them were answered.
   */
  async refresh(): Promise<{ isWhole: boolean; cart?: UserCart }> {
    const turn = ++this.turn;
    const token = this.session.token();
    const [courseIds, productIds, cart] = await Promise.allSettled([
      lastValueFrom(this.courses.GetUserCoursesId()),
      lastValueFrom(this.products.GetUserProductsId()),
      lastValueFrom(this.orders.GetUserCart()),
    ]);
    // Somebody else may have signed in meanwhile, or a newer refresh, as after a payment, may have begun.
    if (this.session.token() !== token || this.turn !== turn) return { isWhole: false };
    if (courseIds.status === 'fulfilled') this.MyCourseIds.set(courseIds.value.data ?? []);
    if (productIds.status === 'fulfilled') this.MyProductIds.set(productIds.value.data ?? []);
    if (cart.status === 'fulfilled') this.takeCart(cart.value.data);
    return {
      isWhole: [courseIds, productIds, cart].every(({ status }) => status === 'fulfilled'),
      cart: cart.status === 'fulfilled' ? (cart.value.data ?? undefined) : undefined,
    };
  }

  takeCart(cart: UserCart | null | undefined): void {
    this.getCartCoursesCount.set(cart?.courses?.length ?? 0);
    this.getCartProductsCount.set(cart?.products?.length ?? 0);
  }

  clear(): void {
    this.MyCourseIds.set([]);
    this.MyProductIds.set([]);
    this.takeCart(undefined);
  }
}
