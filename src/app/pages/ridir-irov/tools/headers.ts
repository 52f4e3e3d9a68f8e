/*
 * Shows a single card that works out the pipe length of an exhaust header. The card collects three
 * figures, headerLength turns them into one number, and show lays that number out in centimetres.
 */
import { Component } from '@angular/core';
import { headerLength } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';

/** The length of an exhaust header's pipes. */
@Component({
  selector: 'app-headers',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator><app-calc-card [of]="pipe" /></app-calculator>
  `,
})
export class HeadersPage {
  /**
   * headerLength receives the figures under the keys used here, so a renamed key has to be renamed
   * in its parameter too.
   */
  protected readonly pipe = calculation({
    title: 'محاسبه طول لوله هدرز',
    inputs: {
      od: figure('قطر لوله (cm)', 4.5, [0, 1000], 'ellipse-outline', 'قطر لوله ی استفاده شده بر حسب سانتیمتر'),
      engine: figure('حجم موتور (cc)', 2000, [1, 100000], 'stop-circle-outline', 'حجم موتور بر حسب سی سی'),
      rpm: figure(
        'دور موتور (rpm)',
        6000,
        [1, 50000],
        'speedometer-outline',
        'ماکسیمم دور موتوری که بیشترین توان را میدهد',
      ),
    },
    calculate: headerLength,
    // The result is one plain number, so a single block with one line is enough.
    show: (value) => [{ subtitle: 'طول لوله', title: 'Cm', lines: [{ value, unit: 'Cm' }] }],
  });
}
