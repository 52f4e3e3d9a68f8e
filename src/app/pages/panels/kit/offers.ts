import {
  Component,
  DestroyRef,
  type ElementRef,
  computed,
  effect,
  inject,
  input,
  output,
  untracked,
  viewChildren,
} from '@angular/core';
import type { Observable } from 'rxjs';
import { fromHere } from '../../../core/navigation/here.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Act, acts } from '../../../shared/calls/acts.ts';
import { type Latest, unseenChange } from './approval.ts';

/** An act that a screen offers for an item, as a button. */
export interface Offer<Item> extends Act {
  text: string;
  /** The look of the button: none for the main act, 'danger' for one that destroys, which stands last. */
  look?: 'quiet' | 'good' | 'danger';
  when?(item: Item): unknown;
  call(item: Item): Observable<Answer<unknown, unknown>>;
  /** The item after a success, for screens that don't read it again. */
  after?(item: Item): Item;
}

/** Draws a button for each act that applies to the item; a press asks, calls and tells the outcome. */
@Component({
  selector: 'app-offers',
  template: `
    <!-- An act and its reverse share one button, so that the focus stays on it. -->
    @for (offer of open(); track $index) {
      <button #button type="button" class="button" [class]="offer.look" (click)="take(offer)">{{ offer.text }}</button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 10px;
      margin-block-start: 16px;
    }
    button {
      flex: 1 1 auto;
    }
    .danger {
      order: 1;
    }
  `,
})
export class OffersComponent<Item> {
  private readonly act = acts();
  private readonly unseen = unseenChange();
  private readonly lead = fromHere();
  private readonly owner = inject(DestroyRef);

  readonly item = input.required<Item>();
  readonly offers = input.required<readonly Offer<Item>[]>();
  /** With it, an act is only sent for the item as it is by then; of that, all that the item holds must be on the screen. */
  readonly latest = input<Latest<Item>>();
  /** The latest was that there is none any more. */
  readonly gone = output();
  /** An act has succeeded; with the item as it is now, as far as the offer tells. */
  readonly done = output<Item>();

  protected readonly open = computed(() => this.offers().filter((offer) => !offer.when || offer.when(this.item())));

  private readonly buttons = viewChildren<ElementRef<HTMLElement>>('button');

  constructor() {
    // When the button with the focus is about to disappear, the last one that stays gets the focus.
    effect(() => {
      const buttons = untracked(this.buttons).map(({ nativeElement }) => nativeElement);
      const count = this.open().length;
      if (buttons.slice(count).some((button) => button === document.activeElement)) buttons[count - 1]?.focus();
    });
  }

  protected async take(offer: Offer<Item>): Promise<void> {
    const item = this.item();
    const objection = async () => {
      const own = await offer.objection?.();
      return own === undefined ? this.change(item) : own;
    };
    if (!(await this.act(offer.call(item), { ...offer, objection })) || this.owner.destroyed) return;
    this.lead(() => this.done.emit(offer.after?.(item) ?? item));
  }

  private change(item: Item) {
    const latest = this.latest();
    return latest && this.unseen(item, latest, () => this.owner.destroyed || this.lead(() => this.gone.emit()));
  }
}
