/*
 * Builds one tool description and hands it to the shared table component inside the calculator
 * frame. The choice of engine type and the typed inputs feed `afrTable`, `implausibility` is the
 * check on those same figures, and `file` gives the name and load axis.
 */
import { Component } from '@angular/core';
import { afrTable } from '../../../rules/tuning/afr.ts';
import { implausibility } from '../../../rules/tuning/table.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { boost, dyno, engineType, idleRpm, rowsAndColumns, rpmRedline, sto } from '../shared/engine-inputs.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';

/** A table of air-fuel ratios to aim for. */
@Component({
  selector: 'app-afr',
  imports: [CalculatorComponent, TableToolComponent],
  template: `
    <app-calculator><app-table-tool [of]="tool" /></app-calculator>
  `,
})
export class AFRComponent {
  /**
   * Later keys win here: `peakTorqu` must stay below `...dyno`, or the spread would bring back the
   * shared maximum in place of 20000.
   */
  protected readonly tool = tableTool({
    title: 'محاسبه نسبت سوخت به هوا',
    choices: { engineType },
    inputs: {
      ...rowsAndColumns,
      sto,
      idleRpm,
      rpmRedline,
      ...dyno,
      peakTorqu: { ...dyno.peakTorqu, max: 20000 },
      boost,
    },
    check: (engine) => implausibility(engine, 5252),
    table: afrTable,
    file: { name: 'AFR', loadAxis: 'afrload1' },
  });
}
