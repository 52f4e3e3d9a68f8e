/*
 * Shows one card that relates a connecting rod's length to the crankshaft's stroke, using
 * rodRatio.
 */
import { Component } from '@angular/core';
import { rodRatio } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';

/** A connecting rod's length over the stroke. */
@Component({
  selector: 'app-rod-ratio',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator><app-calc-card [of]="rod" /></app-calculator>
  `,
})
export class RodRatioPage {
  /**
   * Both lengths are asked for in millimetres. A ratio needs them in the same unit, so neither
   * label should change alone.
   */
  protected readonly rod = calculation({
    inputs: {
      r: figure('طول شاتون', 60, [1, 1e6], 'calculator-outline', 'طول شاتون از مرکز تا مرکز برحسب میلیمتر'),
      s: figure('کورس میل لنگ', 43, [1, 1e6], 'calculator-outline', 'کورس میل لنگ بر حسب میلیمتر'),
    },
    calculate: rodRatio,
    // A ratio of two lengths has no unit, so the line holds just the value.
    show: (value) => [{ title: 'ضریب شاتون', lines: [{ value }] }],
  });
}
