/*
 * Builds a table of ignition advance from three choices and the engine's figures. The tool
 * collects them, sparkTable does the calculation, and the result can be saved under the name and
 * load axis given here. No plausibility check is passed, unlike for the other table tools.
 */
import { Component } from '@angular/core';
import { sparkTable } from '../../../rules/tuning/ignition.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { boost, idleRpm, idleVacuum, rowsAndColumns, rpmRedline } from '../shared/engine-inputs.ts';
import { choice, figure } from '../shared/figures.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';

/** A table of ignition advance. The value of each choice is the degrees that it adds. */
@Component({
  selector: 'app-spark',
  imports: [CalculatorComponent, TableToolComponent],
  template: `
    <app-calculator><app-table-tool [of]="tool" /></app-calculator>
  `,
})
export class SparkComponent {
  /**
   * The starting choices add 1, -2 and 28, which is 27 degrees together. Since the number is also
   * what tells one option from another, two options of the same choice need different numbers.
   */
  protected readonly tool = tableTool({
    title: 'محاسبه زاویه جرقه',
    choices: {
      compratio: choice('نسبت تراکم', 1, [
        [2, '< 9.0'],
        [1, '9.1 ~ 10.0'],
        [0, '10.1 ~ 11.5'],
        [-2, '> 11.6'],
      ]),
      fuel: choice('نوع سوخت', -2, [
        [-4, '(78 اکتان)'],
        [-3, '(82 اکتان)'],
        [-2, '(87 اکتان)'],
        [-1, 'معمولی (91 - 92 اکتان)'],
        [0, 'ویژه (94+ اکتان)'],
        [2, 'E85'],
        [3, '105+ اکتان'],
      ]),
      quench: choice('نوع محفظه احتراق', 28, [
        [33, 'از نوع سوپاپ باز'],
        [28, 'دارای 2 سوپاپ'],
        [22, 'دارای 3 یا 4 سوپاپ'],
        [20, 'دارای 5 سوپاپ'],
      ]),
    },
    inputs: {
      ...rowsAndColumns,
      idleRpm,
      idleVacuum,
      rpmRedline,
      bore: figure('قطر سیلندر (mm)', 86, [1, 1000], 'ellipse-outline', 'قطر پیستون یا سیلندر بر حسب میلیمتر'),
      boost,
    },
    table: sparkTable,
    file: { name: 'Ignition', loadAxis: 'ignload' },
  });
}
