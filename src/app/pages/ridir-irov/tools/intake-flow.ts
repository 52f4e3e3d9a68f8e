/*
 * Builds a table of intake air flow from the engine's figures, with the unit kept apart from them.
 * The unit selector writes to a signal, and the table callback reads it to pick one of the tables
 * that intakeFlow returns.
 */
import { Component, signal } from '@angular/core';
import { type FlowUnit, intakeFlow } from '../../../rules/tuning/air-flow.ts';
import { cornerRange } from '../../../rules/tuning/colours.ts';
import { implausibility } from '../../../rules/tuning/table.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { boost, dyno, idleRpm, idleVacuum, rpmRedline, square, tableSize, temp } from '../shared/engine-inputs.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';
import { UnitSelectComponent } from '../shared/unit-select.ts';

/** A table of the air that an engine draws, in the unit last chosen. */
@Component({
  selector: 'app-cfm',
  imports: [CalculatorComponent, TableToolComponent, UnitSelectComponent],
  template: `
    <app-calculator>
      <app-table-tool [of]="tool"><app-unit-select above [(unit)]="unit" /></app-table-tool>
    </app-calculator>
  `,
})
export class CFMPage {
  /**
   * Bound both ways to the selector; pounds are shown until another unit is chosen.
   */
  protected readonly unit = signal<FlowUnit>('lbs');
  protected readonly tool = tableTool({
    title: 'محاسبه جریان هوا موتور (Intake Flow)',
    choices: { tableSize },
    inputs: { idleRpm, idleVacuum, rpmRedline, ...dyno, boost, temp },
    // The second argument differs between tools: the lambda page passes 5250 to the same function.
    check: (engine) => implausibility(engine, 5252),
    // intakeFlow returns its tables keyed by unit, so the unit is just an index into the result.
    table: (figures) => intakeFlow(square(figures))[this.unit()],
    range: cornerRange,
    file: { name: 'Flow', loadAxis: 'fuelload' },
  });
}
