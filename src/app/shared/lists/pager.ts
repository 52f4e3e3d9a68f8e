import { Component, ElementRef, computed, inject, input, output } from '@angular/core';
import { pagerItems, pagerSteps } from '../../rules/pager.ts';

/** The pages of a list around the current one; nothing while the list is on its way. */
@Component({
  selector: 'app-pager',
  host: { tabindex: '-1' },
  template: `
    @if (pageCount()) {
      <nav [attr.aria-label]="isAbove() ? 'صفحات، بالای لیست' : 'صفحات'">
        @if (previous(); as page) {
          <button type="button" aria-label="صفحه قبل" (click)="turn(page)">&lt;</button>
        }
        @for (item of items(); track $index) {
          @if (item === '...') {
            <span>...</span>
          } @else {
            <button
              type="button"
              [disabled]="item.isCurrent && !steps()"
              [attr.aria-current]="item.isCurrent ? 'page' : null"
              [attr.aria-label]="'صفحه ' + item.page"
              (click)="turn(item.page)"
            >
              {{ item.page }}
            </button>
          }
        }
        @if (next(); as page) {
          <button type="button" aria-label="صفحه بعد" (click)="turn(page)">&gt;</button>
        }
      </nav>
    }
  `,
  styles: `
    :host {
      outline: none;
    }
    nav {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: 8px;
      margin-block: 16px;
    }
    button {
      min-width: 44px;
      height: 44px;
      border: 0;
      border-radius: 10px;
      background: var(--sunken);
      color: var(--text);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }
    [aria-current] {
      background: none;
      box-shadow: inset 0 0 0 2px var(--accent);
      color: var(--accent);
      cursor: default;
    }
  `,
})
export class PagerComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly page = input<number>();
  readonly pageCount = input<number>();
  /** How many neighbours stand on each side of the current page. */
  readonly reach = input(1);
  /** The upper one of two pagers around a list. */
  readonly isAbove = input(false);
  /** Another look, for going step by step: with a button back and one on, within these pages. */
  readonly steps = input<{ startPage: number; endPage: number }>();
  readonly go = output<number>();

  protected readonly items = computed(() =>
    (this.steps() ? pagerSteps : pagerItems)(this.page() ?? 1, this.pageCount() ?? 0, this.reach()),
  );
  protected readonly previous = computed(() => {
    const [page, steps] = [this.page() ?? 1, this.steps()];
    return steps && page > Math.max(1, steps.startPage) ? page - 1 : 0;
  });
  protected readonly next = computed(() => {
    const [page, steps] = [this.page() ?? 1, this.steps()];
    return steps && page < steps.endPage ? page + 1 : 0;
  });

  /** The pressed button disappears while the next page loads, so the pager itself takes the focus. */
  protected turn(page: number): void {
    this.host.focus({ preventScroll: true });
    this.go.emit(page);
  }
}
