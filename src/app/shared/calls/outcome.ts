import { Component, ElementRef, computed, inject, input } from '@angular/core';
import type { Loaded } from './loaded.ts';

/** Stands in the place of something that is read: while it is on its way, when it failed, and when there is none. */
@Component({
  selector: 'app-outcome',
  template: `
    @if (of().hasFailed()) {
      <p role="alert">خطایی رخ داده است</p>
      <button type="button" class="button" (click)="retry()">تلاش دوباره</button>
    } @else if (of().value() === undefined) {
      @if (of().isLoading() && bones()) {
        <div role="progressbar" aria-label="در حال بارگذاری">
          @for (place of places(); track $index) {
            <div class="bone"></div>
          }
        </div>
      }
    } @else if (hasNothing()) {
      @if (empty()) {
        <p class="muted">{{ empty() }}</p>
      } @else {
        <img src="/assets/images/error404.png" alt="" width="300" height="200" />
        <p class="none">موردی یافت نشد</p>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    p {
      margin-block: 20px;
    }
    img {
      margin-block-start: 16px;
    }
    .none {
      margin-block-start: 0;
      font-weight: 700;
    }
    .bone {
      margin-block: 12px;
    }
  `,
})
export class OutcomeComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly of = input.required<Pick<Loaded<unknown>, 'value' | 'isLoading' | 'hasFailed' | 'retry'>>();
  /** The text where nothing was found, in place of the usual picture. */
  readonly empty = input<string>();
  /** For a value that is no list itself, such as a page: whether it holds nothing. */
  readonly isEmpty = input(false);
  /** Grey rows while waiting; 0 where the screen keeps the room itself. */
  readonly bones = input(3);

  protected readonly places = computed(() => Array.from({ length: this.bones() }));
  protected readonly hasNothing = computed(() => {
    const value = this.of().value();
    return value === null || this.isEmpty() || (Array.isArray(value) && !value.length);
  });

  /** The pressed button disappears, so the focus moves to the part around it, where the answer will stand. */
  protected retry(): void {
    const part = this.host.parentElement!;
    part.tabIndex = -1;
    part.style.outline = '0';
    part.focus({ preventScroll: true });
    this.of().retry();
  }
}
