import { Component, computed, input } from '@angular/core';
import { type Params, RouterLink } from '@angular/router';
import type { UnseenEntry } from '../../../services/records/entry.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';

/** The query of a list's first page, as links into one write it. */
export const firstPage = { page: 1, take: 12, sortId: 0 };

/** What waits to be looked at, each a numbered link. */
@Component({
  selector: 'app-unseen',
  imports: [OutcomeComponent, RouterLink],
  host: { class: 'card', '[class.waiting]': 'lines().length' },
  template: `
    @if (lines().length) {
      <h2>{{ heading() }}</h2>
      <nav [attr.aria-label]="heading()">
        @for (line of lines(); track $index) {
          <a class="cut" [routerLink]="[link(), line.id]" [queryParams]="query()">{{ $index + 1 }}. {{ line.name }}</a>
        }
      </nav>
    } @else if (of().value() === undefined) {
      <app-outcome [of]="of()" [bones]="1" />
    } @else {
      <p class="center">
        <span class="state warn">{{ none() }}</span>
      </p>
    }
  `,
  styles: `
    :host(.waiting) {
      border-inline-start: 4px solid var(--warn);
    }
    /* Half a line shows that there are more. */
    nav {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 300px), 1fr));
      gap: 6px;
      max-height: 328px;
      margin: 8px -5px -5px;
      padding: 5px;
      overflow-y: auto;
    }
    a {
      height: 44px;
      padding-inline: 12px;
      border-radius: 10px;
      background: var(--sunken);
      color: var(--text);
      line-height: 44px;
    }
    a:hover {
      color: var(--accent);
    }
    p {
      margin: 0;
      line-height: 88px;
    }
    .state {
      line-height: 2;
    }
  `,
})
export class UnseenComponent {
  readonly of = input.required<Loaded<UnseenEntry[]>>();
  readonly heading = input.required<string>();
  /** What is said while nothing waits. */
  readonly none = input.required<string>();
  /** The address that an entry's id follows. */
  readonly link = input.required<string>();
  readonly query = input<Params>(firstPage);
  /** What waits; an order stands in the place of a course, and has no name. */
  readonly kind = input<'Course' | 'Product' | 'Order'>('Course');

  protected readonly lines = computed(() =>
    (this.of().value() ?? []).map(({ courseId, courseName, productId, productName }) => {
      if (this.kind() === 'Product') return { id: productId, name: productName };
      return { id: courseId, name: this.kind() === 'Order' ? courseId : courseName };
    }),
  );
}
