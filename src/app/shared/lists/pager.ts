import { Component, computed, input, output } from '@angular/core';
import { pagerItems } from '../../rules/pager.ts';

/** The pages of a list around the current one; nothing while the list is on its way. */
@Component({
  selector: 'app-pager',
  template: `
    @if (pageCount()) {
      <nav aria-label="صفحات">
        @for (item of items(); track $index) {
          @if (item === '...') {
            <span>...</span>
          } @else {
            <button
              type="button"
              [disabled]="item.isCurrent"
              [attr.aria-current]="item.isCurrent ? 'page' : null"
              [attr.aria-label]="'صفحه ' + item.page"
              (click)="go.emit(item.page)"
            >
              {{ item.page }}
            </button>
          }
        }
      </nav>
    }
  `,
  styles: `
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
  readonly page = input<number>();
  readonly pageCount = input<number>();
  readonly go = output<number>();
  protected readonly items = computed(() => pagerItems(this.page() ?? 1, this.pageCount() ?? 0));
}
