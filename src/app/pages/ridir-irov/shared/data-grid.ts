/*
 * Draws a fixed table from texts that its caller has already formatted, with an optional title and
 * an optional row of wider headings above the column heads. The scrolling box takes its accessible
 * name from `heading`, or else from the first group, so a table needs at least one of the two. A
 * group with an empty text becomes a blank cell that still takes up its span.
 */
import { Component, input } from '@angular/core';

/** A table to look things up in. Its cells are texts, so they show as they were printed: "9.00", "-". */
@Component({
  selector: 'app-data-grid',
  host: { class: 'card' },
  template: `
    @if (heading()) {
      <hgroup>
        <p class="muted">نمونه های از قبل محاسبه شده</p>
        <h2>{{ heading() }}</h2>
      </hgroup>
    }
    <div tabindex="0" role="group" dir="ltr" [attr.aria-label]="heading() ?? groups()[0].text">
      <table>
        <thead>
          @if (groups().length) {
            <tr>
              @for (group of groups(); track group.text) {
                @if (group.text) {
                  <th dir="rtl" [colSpan]="group.span">{{ group.text }}</th>
                } @else {
                  <td [colSpan]="group.span"></td>
                }
              }
            </tr>
          }
          <tr>
            @for (text of head(); track text) {
              <th scope="col">{{ text }}</th>
            }
          </tr>
        </thead>
        <tbody>
          @for (row of rows(); track row) {
            <tr>
              @for (cell of row; track $index) {
                <td>{{ cell }}</td>
              }
            </tr>
          }
        </tbody>
      </table>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
    p {
      margin: 0;
    }
    div {
      overflow-x: auto;
    }
    table {
      width: 100%;
      font-size: clamp(0.85rem, 3.5vw, 1rem);
      font-variant-numeric: tabular-nums;
      text-align: center;
    }
    th,
    td {
      padding: 6px 4px;
    }
    thead {
      border-block-end: 2px solid var(--line);
    }
    [scope='col'] {
      color: var(--accent);
    }
    tbody tr:nth-child(even) {
      background: var(--ground);
    }
  `,
})
export class DataGridComponent {
  /** Of a table of worked samples. */
  readonly heading = input<string>();
  /** Headings over several columns. */
  readonly groups = input<readonly { text: string; span: number }[]>([]);
  /**
   * Group spans have to add up to the number of these texts to line up: spans of 1 and 3 go with
   * four. Each text also identifies its column, so they should differ.
   */
  readonly head = input.required<readonly string[]>();
  /**
   * A row is identified by its array and a cell by its position, so equal cells in a row are fine.
   */
  readonly rows = input.required<readonly (readonly string[])[]>();
}
