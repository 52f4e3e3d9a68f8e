/*
 * Builds a lambda table from the engine's figures through the shared table tool. The page supplies
 * the inputs, a plausibility check, the lambdaTable formula and the name and load axis for the
 * saved file; a help video sits inside the tool.
 */
import { Component } from '@angular/core';
import { settings } from '../../../../settings.ts';
import { lambdaTable } from '../../../rules/tuning/afr.ts';
import { implausibility } from '../../../rules/tuning/table.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { boost, dyno, engineType, idleRpm, rowsAndColumns, rpmRedline, sto } from '../shared/engine-inputs.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';

/** The table of air-fuel ratios as lambda, for remapping. */
@Component({
  selector: 'app-lambda',
  imports: [CalculatorComponent, HelpVideoComponent, TableToolComponent],
  template: `
    <app-calculator>
      <app-table-tool [of]="tool">
        <app-help-video
          [video]="video"
          topic="محاسبه جدول لامبدا (Lambda - Remap)"
          firstLine="ویدیو آموزش استفاده از محاسبه جدول لامبدا (Lambda - Remap)"
        />
      </app-table-tool>
    </app-calculator>
  `,
})
export class LambdaComponent {
  /**
   * Comes from the fixed settings and is a plain value, so the template passes it on without
   * calling it.
   */
  protected readonly video = settings.videos.lambda;
  /**
   * Each spread copies a shared input and replaces a few of its properties, which leaves the
   * definition untouched for the other tools. Here the table starts at 12 by 12, and the upper
   * limits are set for this page.
   */
  protected readonly tool = tableTool({
    title: 'محاسبه جدول لامبدا (Lambda - Remap)',
    choices: { engineType },
    inputs: {
      x: { ...rowsAndColumns.x, start: 12, placeholder: '12' },
      y: { ...rowsAndColumns.y, start: 12, placeholder: '12' },
      sto: { ...sto, help: 'لامبدا برای همه ی سوخت ها یکی است و به این ضریب بستگی ندارد' },
      idleRpm: { ...idleRpm, max: 3000 },
      rpmRedline: { ...rpmRedline, max: 12000 },
      peakHp: { ...dyno.peakHp, max: 1000 },
      peakHpRpm: { ...dyno.peakHpRpm, max: 12000 },
      peakTorqu: { ...dyno.peakTorqu, max: 1000 },
      peakTorquRpm: { ...dyno.peakTorquRpm, max: 12000 },
      engineVolum: { ...dyno.engineVolum, max: 12000 },
      boost: { ...boost, max: 40 },
    },
    // The same check as on the intake flow page, which passes 5252.
    check: (engine) => implausibility(engine, 5250),
    table: lambdaTable,
    file: { name: 'Lambda', loadAxis: 'afrload1' },
  });
}
