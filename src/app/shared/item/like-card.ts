/*
 * Shows whether the signed-in member likes an item, lets them change it, and opens the rating
 * questions for owners. The state is loaded for the present item and member, and `isLiked` derives
 * from the answer; after a successful change it is set on the spot, without asking again. Rating
 * takes two steps: first the back end is asked whether this member may still rate, and only then
 * does the dialog open.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import bulbOutline from 'icons/bulb-outline.svg';
import heart from 'icons/heart.svg';
import heartDislikeOutline from 'icons/heart-dislike-outline.svg';
import heartOutline from 'icons/heart-outline.svg';
import { lastValueFrom } from 'rxjs';
import { fromHere } from '../../core/navigation/here.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { Overlays } from '../../core/overlays/overlays.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError } from '../../rules/texts.ts';
import { acts, reading } from '../calls/acts.ts';
import { loaded } from '../calls/loaded.ts';
import { ItemOperations, type Kind } from './item-calls.ts';

const liking = { like: 'میپسندم', unlike: 'نمی پسندم', liked: 'پسندیده شد' };
const article = { heading: 'این مقاله را میپسندید؟', ...liking };
/**
 * The keys are the kinds that the card accepts, and each must also name a table in
 * `ItemOperations`, where `calls` looks it up.
 */
const words = {
  course: { heading: 'این دوره را میپسندید؟', ...liking },
  product: { heading: 'لیست علاقه مندی', like: 'اضافه کردن', unlike: 'حذف کردن', liked: 'به لیست اضافه شد' },
  courseArticle: article,
  productArticle: article,
};

/** Whether a member likes a course, product or article; owners rate it here, too. Those who can't like it see nothing. */
@Component({
  selector: 'app-like-card',
  imports: [IconDirective],
  template: `
    @if (isWaiting()) {
      <section class="card center" role="status">درحال دریافت لایک</section>
    } @else if (isLiked() !== null) {
      <section class="card far">
        <h3>{{ words().heading }}</h3>
        @if (isLiked()) {
          <p>
            <app-icon name="heart" />
            {{ words().liked }}
          </p>
        }
        <button type="button" class="button quiet wide" [attr.aria-disabled]="isSending()" (click)="OnLike(!isLiked())">
          <app-icon [name]="isLiked() ? 'heart-dislike-outline' : 'heart-outline'" />
          {{ isLiked() ? words().unlike : words().like }}
        </button>
        @if (isOwned()) {
          <button type="button" class="button quiet wide" (click)="onRating()">
            <app-icon name="bulb-outline" />
            شرکت در نظر سنجی
          </button>
        }
      </section>
    }
  `,
  styles: `
    p {
      margin: 4px 0 0;
      color: var(--good);
    }
    .button {
      margin-block-start: 10px;
    }
  `,
})
export class LikeCardComponent {
  private readonly operations = inject(ItemOperations);
  private readonly overlays = inject(Overlays);
  private readonly session = inject(UserSession);
  private readonly act = acts();
  private readonly lead = fromHere();

  readonly kind = input.required<keyof typeof words>();
  readonly itemId = input.required<number>();
  /**
   * Set it only for a course or a product: the article tables have no `mayRate`, and the cast in
   * `onRating` hides that from the compiler.
   */
  readonly isOwned = input(false);

  protected readonly words = computed(() => words[this.kind()]);
  private readonly calls = computed(() => this.operations[this.kind()]);
  /**
   * Guests yield undefined in place of a request. The call itself doesn't use `viewer`; it makes
   * the requests of two members for the same item differ.
   */
  private readonly answer = loaded(
    () => (this.session.IsLoggedIn() ? { id: this.itemId(), viewer: this.session.token() } : undefined),
    ({ id }) => this.calls().liked(id),
  );
  protected readonly isWaiting = this.answer.isLoading;
  /** Null for those who cannot like. */
  protected readonly isLiked = linkedSignal(() => {
    // 1 gives true and 0 gives false. Any other number, and undefined while there is no answer,
    // gives null, for which the template draws no card.
    const state = this.answer.value();
    return state === 1 || (state === 0 ? false : null);
  });
  /** The button stays enabled meanwhile: a disabled one would lose the focus. */
  protected readonly isSending = signal(false);

  constructor() {
    addIcons({ bulbOutline, heart, heartDislikeOutline, heartOutline });
  }

  protected async OnLike(like: boolean): Promise<void> {
    // The button still takes clicks while it is marked as disabled, so a second one is stopped
    // here. The flag is raised before the first `await`; later, a quick second click could slip
    // through.
    if (!this.session.IsBuyer() || this.isSending()) return;
    this.isSending.set(true);
    // A failed call becomes undefined instead of throwing, so the flag below is lowered in that
    // case too and the button works again.
    const answer = await lastValueFrom(this.calls().like({ id: this.itemId(), like })).catch(() => undefined);
    // Only a confirmed change is shown; after a refusal or a failure the old state stays.
    if (answer?.status === 'Success') this.isLiked.set(like);
    this.isSending.set(false);
  }

  /** Each owner rates once; the back end knows who has. */
  protected async onRating(): Promise<void> {
    const kind = this.kind() as Kind;
    // The texts given here come after the spread, so they replace those of the same name in
    // `reading`.
    const mayRate = await this.act(this.operations[kind].mayRate(this.itemId()), {
      ...reading,
      refused: 'قبلا نظرسنجی شده است',
      failed: generalError,
    });
    if (mayRate) await this.lead(() => this.openQuestions());
  }

  private openQuestions(): Promise<unknown> {
    // Loaded on demand, so the code of the dialogs isn't fetched with the card. Whatever is not a
    // course gets the product's dialog.
    const dialogs = () => import('./rate-modals.ts');
    return this.kind() === 'course'
      ? this.overlays.openModal(() => dialogs().then((file) => file.CourseRateModalComponent), {
          courseId: this.itemId(),
        })
      : this.overlays.openModal(() => dialogs().then((file) => file.ProductRateModalComponent), {
          productId: this.itemId(),
        });
  }
}
