/*
 * Offers the air flow units in a select and writes the chosen one back through the two-way `unit`;
 * converting the figures is left to the page.
 */
import { Component, model } from '@angular/core';
import type { FlowUnit } from '../../../rules/tuning/air-flow.ts';

export const unitNames: Record<FlowUnit, string> = { lbs: 'lbs/min', cfm: 'cfm', kg: 'kg/s' };

/** The unit in which a table of air flow is shown. */
@Component({
  selector: 'app-unit-select',
  template: `
    <label>
      واحد اندازه گیری
      <select #select (change)="unit.set(units[select.selectedIndex])">
        @for (each of units; track each) {
          <option [selected]="each === unit()">{{ names[each] }}</option>
        }
      </select>
    </label>
  `,
  styles: `
    label {
      display: flex;
      align-items: center;
      gap: 12px;
      font-weight: 600;
    }
    select {
      width: auto;
      font-weight: 400;
    }
  `,
})
export class UnitSelectComponent {
  readonly unit = model.required<FlowUnit>();
  protected readonly names = unitNames;
  /**
   * The change handler looks the unit up by option index, so this one list has to serve both the
   * options and the lookup.
   */
  protected readonly units = Object.keys(unitNames) as FlowUnit[];
}
