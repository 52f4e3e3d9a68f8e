/*
 * Shows the outcome of a calculation as cards of large figures, with each value passed through
 * `written` on its way to the page. A formula may therefore hand over its raw result: 5 / 0 gives
 * Infinity and shows as "-", while 12.5 stays "12.5". Nothing is rounded here, so a tool rounds
 * before it fills a card. The host is a status region, which lets screen readers announce new
 * results.
 */
import { Component, input } from '@angular/core';

export interface ResultCard {
  subtitle?: string;
  title?: string;
  /**
   * `between` stands before every line but the first, so three lines show it twice. A line with a
   * caption is set smaller, with the caption and the value at opposite ends.
   */
  lines: readonly { caption?: string; value: number | string; unit?: string }[];
  /** The word between two lines. */
  between?: string;
}

/** A formula makes no number of figures that it can't use, such as a division by nothing. */
export const written = (result: number | string): string =>
  /NaN|Infinity/.test(String(result)) ? '-' : String(result);

/** What a calculation gave, in figures that read from an arm's length. */
@Component({
  selector: 'app-results',
  host: { role: 'status' },
  template: `
    @for (card of cards(); track $index) {
      <div class="card" dir="ltr">
        @if (card.subtitle) {
          <p class="muted" dir="auto">{{ card.subtitle }}</p>
        }
        @if (card.title) {
          <h3 dir="auto">{{ card.title }}</h3>
        }
        @for (line of card.lines; track $index) {
          @if (card.between && !$first) {
            <p class="muted">{{ card.between }}</p>
          }
          <!-- A line reads in the direction of its words; a number always from the left. -->
          <p dir="auto" [class.captioned]="line.caption">
            <span class="muted">{{ line.caption }}</span>
            <span dir="auto">
              <strong dir="ltr" [textContent]="written(line.value)"></strong>
              <span [textContent]="line.unit ? '&nbsp;' + line.unit : ''"></span>
            </span>
          </p>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
      scroll-margin: 16px;
    }
    .card {
      min-width: 0;
      margin: 0;
      border-block-start: 4px solid var(--good);
      text-align: center;
    }
    p {
      margin: 0;
    }
    strong {
      color: var(--good);
      font-size: 2.2rem;
      overflow-wrap: anywhere;
    }
    .captioned {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      column-gap: 12px;
    }
    .captioned + .captioned {
      border-block-start: 1px solid var(--line);
    }
    .captioned strong {
      font-size: 1.5rem;
    }
  `,
})
export class ResultsComponent {
  readonly cards = input.required<readonly ResultCard[]>();
  /**
   * A template reaches only members of its class, hence this handle on the function.
   */
  protected readonly written = written;
}
