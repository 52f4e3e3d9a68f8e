/*
 * Describes the volumetric efficiency tool as one object that the shared table tool draws and
 * runs. Engine figures are gathered from shared inputs, examined by implausibility, and turned
 * into a table by veTable.
 */
import { Component } from '@angular/core';
import { implausibility } from '../../../rules/tuning/table.ts';
import { veTable } from '../../../rules/tuning/ve.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { boost, dyno, idleRpm, idleVacuum, rowsAndColumns, rpmRedline } from '../shared/engine-inputs.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';

/** A table of volumetric efficiency. */
@Component({
  selector: 'app-ve',
  imports: [CalculatorComponent, TableToolComponent],
  template: `
    <app-calculator><app-table-tool [of]="tool" /></app-calculator>
  `,
})
export class VEComponent {
  /**
   * The spreads merge into one flat set of inputs, so a name used twice would silently keep the
   * later one.
   */
  protected readonly tool = tableTool({
    title: 'محاسبه راندمان حجمی',
    inputs: { ...rowsAndColumns, idleRpm, idleVacuum, rpmRedline, ...dyno, boost },
    check: (engine) => implausibility(engine, 5252),
    table: veTable,
    file: { name: 'VE', loadAxis: 'fuelload' },
  });
}
