/*
 * Finds the stiffness of a valve spring from the lift and the spring's force at the seat and at
 * that lift. The figures go to springRate, and show lays out the two rates that come back.
 */
import { Component } from '@angular/core';
import { springRate } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';

/** The stiffness of a valve spring. */
@Component({
  selector: 'app-valve-spring-rate',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator><app-calc-card [of]="spring" /></app-calculator>
  `,
})
export class ValveSpringRatePage {
  /**
   * The start result belongs to the default figures: (45 - 22) / 11 is about 2.091. Change a
   * default and start has to change with it.
   */
  protected readonly spring = calculation({
    title: 'محاسبه نرخ فنر سوپاپ',
    inputs: {
      lift: figure('لیفت', 11, [1, 1e6], 'cloud-download-outline', 'اندازه ی باز شدن سوپاپ برحسب میلیمتر'),
      close: figure('فشار نشیمنگاه', 22, [1, 1e6], 'cloud-upload-outline', 'نیروی فنر در نشیمنگاه برحسب کیلوگرم'),
      open: figure(
        'فشار در لیفت',
        45,
        [1, 1e6],
        'cloud-offline-outline',
        'نیروی فنر در لیفت معین شده ی سوپاپ برحسب کیلوگرم',
      ),
    },
    calculate: springRate,
    start: { rate: 2.091, rate2: 117.089 },
    // Both lines give one stiffness in two units; 1 Kg/mm is about 56 lbs/in, so 2.091 becomes
    // about 117.
    show: ({ rate, rate2 }) => [
      {
        title: 'نتیجه',
        lines: [
          { caption: 'VSR: ', value: rate, unit: 'Kg/mm' },
          { caption: 'VSR: ', value: rate2, unit: 'lbs/in' },
        ],
      },
    ],
  });
}
