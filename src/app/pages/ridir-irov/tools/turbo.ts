/*
 * Works out the air flow that a turbo must deliver and shows it as a table, a pressure ratio and a
 * chart. The tool holds the figures last calculated in shown, and the unit, the chart and the
 * ratio all derive from that signal. Choosing a unit recalculates the flow from the same figures,
 * while a new calculation drops the choice.
 */
import { Component, type WritableSignal, computed, inject, linkedSignal } from '@angular/core';
import { IconDirective } from '../../../shared/icons/icons.ts';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { type FlowUnit, turboFlow, turboImplausibility } from '../../../rules/tuning/air-flow.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { atm, dyno, idleRpm, rpmRedline, square, tableSize, temp, wantedBoost } from '../shared/engine-inputs.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';
import { written } from '../shared/results.ts';
import { TableToolComponent, tableTool } from '../shared/table-tool.ts';
import { UnitSelectComponent, unitNames } from '../shared/unit-select.ts';
import { CompressorChartComponent } from './compressor-chart.ts';

/** The air that a compressor must deliver, as a table and as a line to lay over its map. */
@Component({
  selector: 'app-turbo',
  imports: [
    CalculatorComponent,
    CompressorChartComponent,
    HelpVideoComponent,
    IconDirective,
    TableToolComponent,
    UnitSelectComponent,
  ],
  template: `
    <app-calculator>
      <app-table-tool [of]="tool">
        <app-help-video [video]="video()" topic="محاسبه سایز توربو" />
        @if (flow(); as flow) {
          <p above>
            نسبت فشار توربو =&nbsp;
            <strong>{{ written(flow.turboMap) }}</strong>
            <app-icon name="aperture-outline" />
          </p>
        }
        <app-unit-select above [unit]="unit()" (unitChange)="chosen.set($event)" />
        @if (flow(); as flow) {
          <app-compressor-chart below [points]="flow.points" [xTitle]="xTitle()" />
        }
      </app-table-tool>
    </app-calculator>
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      gap: 6px;
      margin: 0;
    }
    strong,
    app-icon {
      color: var(--good);
      font-size: 1.8rem;
    }
  `,
})
export class TurboComponent {
  protected readonly video = inject(AppSettings).RidirIrovTurboVideo;
  /**
   * A template reaches members of its class and not imports, so the function is made one.
   */
  protected readonly written = written;

  /**
   * The changed peakHp, peakTorqu and engineVolum must come after the spread of dyno, or its own
   * limits would win.
   */
  protected readonly tool = tableTool({
    title: 'محاسبه سایز توربو',
    choices: { tableSize },
    inputs: {
      idleRpm: { ...idleRpm, max: 30000 },
      rpmRedline,
      ...dyno,
      peakHp: { ...dyno.peakHp, max: 10000 },
      peakTorqu: { ...dyno.peakTorqu, max: 10000 },
      engineVolum: { ...dyno.engineVolum, min: 300 },
      boost: { ...wantedBoost, start: 10, max: 300 },
      atm,
      temp,
    },
    reset: 'inputs',
    check: turboImplausibility,
    // unit is declared further down, which works because this callback reads it when called and
    // not while the fields are being set up.
    table: (figures) => turboFlow(square(figures), this.unit()).table,
    corner: 'RPM / PSI',
  });

  /** Every calculation starts without a chosen unit, in pounds. */
  protected readonly chosen: WritableSignal<FlowUnit | undefined> = linkedSignal({
    source: this.tool.shown,
    // Runs again whenever shown changes and forgets the unit. Undefined, and not 'lbs', is kept so
    // that xTitle can tell an untouched selector from pounds chosen on purpose.
    computation: () => undefined,
  });
  protected readonly unit = computed(() => this.chosen() ?? 'lbs');
  /**
   * The title gains the word Compressor once a unit has been chosen, even if that unit is pounds
   * again.
   */
  protected readonly xTitle = computed(() => `${this.chosen() ? 'Compressor ' : ''}Flow (${unitNames[this.unit()]})`);
  /**
   * Without calculated figures this stays falsy, and the template leaves out both the ratio and
   * the chart. It uses the same figures and unit as the table, so the two agree.
   */
  protected readonly flow = computed(() => {
    const figures = this.tool.shown();
    return figures && turboFlow(square(figures), this.unit());
  });
}
