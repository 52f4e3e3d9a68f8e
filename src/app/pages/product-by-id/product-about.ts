/*
 * Shows the videos, the description and the specifications of the product. Videos and
 * specifications are requested through ProductState's part, which hands each request the product's
 * id, and the description comes with the product itself. Ownership ties the pieces together: it
 * opens the videos, it makes the constructor's effect fetch them again when addresses are absent,
 * and it decides what a tap on a locked video answers.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError } from '../../rules/texts.ts';
import { ProductService } from '../../services/product.service.ts';
import { refusalAsNothing } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { ExpanderComponent } from '../../shared/item/expander.ts';
import { OutsideHtmlComponent } from '../../shared/item/outside-html.ts';
import { ItemVideoComponent } from '../../shared/item/video.ts';
import { ProductState } from './product-state.ts';

/** Everything that there is to read and watch about the product. */
@Component({
  selector: 'app-product-about',
  imports: [ExpanderComponent, FactComponent, ItemVideoComponent, OutcomeComponent, OutsideHtmlComponent, RouterLink],
  template: `
    @let item = product();
    <section class="card far">
      @if (videos()?.length) {
        <h2>ویدیو و لینک ها</h2>
        @for (video of videos(); track video.id) {
          <app-item-video
            [video]="video"
            [number]="$index + 1"
            [isItemOpen]="!!state.owned.value()"
            (locked)="presentAlertConfirm()"
          />
        }
      } @else if (videoList.hasFailed()) {
        <h2>ویدیو و لینک ها</h2>
        <app-outcome [of]="videoList" />
      }

      <header>
        <h2>معرفی</h2>
        <a class="button quiet" [routerLink]="['/ProductQuestions', item.id]">پرسش سوال</a>
      </header>
      <app-expander [height]="700"><div class="text prose" [appOutsideHtml]="item.description"></div></app-expander>

      @if (details()?.length) {
        <h2>مشخصات</h2>
        @for (detail of areDetailsOpen() ? details() : details()!.slice(0, 2); track detail.id) {
          <app-fact [label]="detail.title">{{ detail.description }}</app-fact>
        }
        <button
          type="button"
          class="button quiet wide"
          [attr.aria-expanded]="areDetailsOpen()"
          (click)="areDetailsOpen.set(!areDetailsOpen())"
        >
          {{ areDetailsOpen() ? 'بستن' : 'نمایش بیشتر' }}
        </button>
      }
    </section>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
    h2:not(:first-child),
    header:not(:first-child) {
      margin-block-start: 24px;
    }
    .button.wide {
      margin-block-start: 8px;
    }
  `,
})
export class ProductAboutComponent {
  private readonly products = inject(ProductService);
  private readonly session = inject(UserSession);
  private readonly ui = inject(UiHelper);
  protected readonly state = inject(ProductState);
  /**
   * This component may be rendered only while the product is there. The template reads item.id and
   * item.description without a check, so null or undefined would throw.
   */
  protected readonly product = computed(() => this.state.product()!);

  /** A request that fails can be made again: members have paid for them. */
  protected readonly videoList = this.state.part((id) =>
    refusalAsNothing(
      this.session.IsLoggedIn()
        ? this.products.GetAuthProductDetailVideosById2(id)
        : this.products.GetProductDetailVideosById2(id),
    ),
  );
  /**
   * The value alone, for the list and the effect. The whole videoList is kept as well, because the
   * template needs hasFailed and the outcome component needs the request itself.
   */
  protected readonly videos = this.videoList.value;
  /**
   * An undefined or empty list leaves the whole section out, heading and button included.
   */
  protected readonly details = this.state.part((id) => this.products.GetProductDetailFurtherDetailsById(id)).value;
  /**
   * While this is false the template cuts the details to the first two: of five, two show until
   * the button is pressed, then all five, and pressing again goes back to two.
   */
  protected readonly areDetailsOpen = signal(false);

  constructor() {
    // The back end keeps the addresses of locked videos to itself: a product just bought needs its videos again.
    effect(() => {
      // Ownership is the only signal this effect follows. If the videos were read outside
      // untracked, each new list would run it again, and a list that still had a video without an
      // address would be requested over and over. When no list has come, or each video has its
      // address, nothing is requested.
      if (this.state.owned.value())
        untracked(() => this.videos()?.some(({ videoUrl }) => !videoUrl) && this.videoList.retry());
    });
  }

  protected presentAlertConfirm(): void {
    // Both are taken off the object and called on their own, so neither may depend on being called
    // as a method of owned.
    const { value: isOwned, retry } = this.state.owned;
    // Undefined means that ownership is not known, which differs from a known "no". Telling people
    // to buy could then be wrong for someone who already has the product, so they get a general
    // error and the question is asked again. If the new answer is yes, the effect above sees to
    // the videos.
    if (isOwned() === undefined) {
      this.ui.toast(generalError);
      return retry();
    }
    void this.ui.notice('برای دسترسی به لینک دانلود ثبت خرید کنید', 'بستن');
  }
}
