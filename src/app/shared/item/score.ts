import { Component, computed, input } from '@angular/core';

/** The points of a course or a product, 0 to 100, as a number up to 5 and a star for each whole one. */
@Component({
  selector: 'app-score',
  template: `
    {{ score() }}
    <span aria-hidden="true">{{ '★'.repeat(score()) }}</span>
  `,
  styles: `
    :host {
      font-weight: 700;
    }
    span {
      color: var(--accent);
      letter-spacing: 2px;
    }
  `,
})
export class ScoreComponent {
  readonly point = input.required<number>();
  protected readonly score = computed(() => (5 * this.point()) / 100);
}
