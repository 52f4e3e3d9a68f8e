/*
 * Chooses the message that fits the off code in the cart: one for goods, one for courses in
 * general, one for a single course. A cart without a code gets none.
 */
import type { UiHelper } from '../../core/overlays/ui-helper.ts';
import { codeDiscount } from '../../rules/cart.ts';
import type { CartDetail } from '../../services/records/order.ts';

/** Tells a member what the off code in the cart is good for. */
export async function explainCode(cart: CartDetail | null | undefined, ui: UiHelper): Promise<void> {
  if (!cart?.isOffCodeUsed) return;
  const courses = cart.courses ?? [];
  const notice = (message: string) =>
    ui.alert({ header: 'توجه!', message, buttons: [{ text: 'متوجه شدم', value: null }], mustChoose: true });

  if (cart.isProductOffCode) {
    // Silent when the code lowers each product line, or when there are none.
    if (cart.products?.some((line) => !codeDiscount(line, cart))) {
      await notice('کد تخفیف فقط به کالا هایی که تخفیف ندارند اعمال میشود');
    }
  } else if (!cart.oneCourseOnly) {
    await notice('کد تخفیف فقط به دوره هایی که تخفیف ندارند اعمال میشود');
  } else {
    const course = courses.find(({ courseId }) => courseId === cart.courseId);
    // The code's course may not be in the cart; then its name is unknown and its id is shown.
    if (!course) return ui.toast(`تخفیف فقط به دوره با کد ${cart.courseId} قابل اعمال است`);
    await notice(`کد تخفیف فقط به دوره ${course.courseName} در صورتی که تخفیف نداشته باشد، اعمال میشود`);
  }
}
