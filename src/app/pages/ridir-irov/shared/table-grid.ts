/*
 * Draws a tuning table with engine speeds across the top and loads down the side, each cell
 * coloured by where its value lies in the given range. The computed rows join each load with its
 * cells and their colours, and they are worked out again when the table or the range changes. Rows
 * and columns keep the order they arrive in.
 */
import { Component, computed, input } from '@angular/core';
import { type ColourRange, calcColor } from '../../../rules/tuning/colours.ts';
import type { TuningTable } from '../../../rules/tuning/table.ts';

/** A tuning table in its colours; it scrolls both ways under its axes. */
@Component({
  selector: 'app-table-grid',
  host: { role: 'group', tabindex: '0', dir: 'ltr' },
  template: `
    <table>
      <thead>
        <tr>
          <th scope="col">{{ corner() }}</th>
          @for (rpm of table().rpms; track $index) {
            <th scope="col">{{ rpm }}</th>
          }
        </tr>
      </thead>
      <tbody>
        @for (row of rows(); track $index) {
          <tr>
            <th scope="row">{{ row.load }}</th>
            @for (cell of row.cells; track $index) {
              <td [style.background-color]="cell.colour">{{ cell.value }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    :host {
      display: block;
      max-height: calc(100dvh - 200px);
      min-height: 160px;
      overflow: auto;
      border-radius: 10px;
      isolation: isolate;
    }
    table {
      width: 100%;
      border-collapse: separate;
      font-variant-numeric: tabular-nums;
      text-align: center;
      white-space: nowrap;
    }
    th,
    td {
      min-width: 60px;
      padding: 4px;
      border: solid rgb(20 32 43 / 14%);
      border-width: 0 1px 1px 0;
    }
    /* The cells are light in both themes. */
    td {
      color: var(--ink);
      font-size: 1.05rem;
    }
    th {
      position: sticky;
      background: black;
      color: #fff;
      font-size: 0.85rem;
    }
    th:first-child {
      left: 0;
    }
    thead th {
      top: 0;
      z-index: 1;
      padding-block: 8px;
      background: var(--ink);
    }
    thead th:first-child {
      z-index: 2;
      font-size: 0.7rem;
    }
  `,
})
export class RidirIrovTableGrid {
  readonly table = input.required<TuningTable>();
  /**
   * Comes from outside rather than from the cells, so a tool can fix the ends of the colour scale
   * instead of letting each table stretch it.
   */
  readonly range = input.required<ColourRange>();
  /**
   * Stands in the top left cell, which stays in place while the table scrolls either way.
   */
  readonly corner = input.required<string>();

  protected readonly rows = computed(() => {
    const { loads, cells } = this.table();
    const range = this.range();
    // Loads and rows of cells are matched by position: with loads 20 and 40, `cells[1]` belongs to
    // 40. There has to be a row of cells for each load, and in it a value for each speed, or the
    // columns no longer match their heads.
    return loads.map((load, row) => ({
      load,
      cells: cells[row].map((value) => ({ value, colour: calcColor(value, range) })),
    }));
  });
}
