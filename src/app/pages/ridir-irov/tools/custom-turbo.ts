/*
 * Shows three separate calculators on one page: the operating point of a compressor, the trim of a
 * wheel and the ratio of a housing. Each takes its own inputs through an imported rule to a list
 * of lines, and no card reads the result of another. The first reuses field definitions shared
 * with other engine tools and adjusts them for this page.
 */
import { Component } from '@angular/core';
import { areaOverRadius, operatingPoint, trim } from '../../../rules/tuning/air-flow.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { atm, dyno, temp, wantedBoost } from '../shared/engine-inputs.ts';
import { figure } from '../shared/figures.ts';

/** A compressor's work at one engine speed, its wheel's trim and its housing's A/R. */
@Component({
  selector: 'app-turbo2',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="point" />
      <app-calc-card [of]="wheel" />
      <app-calc-card [of]="housing" />
    </app-calculator>
  `,
})
export class Turbo2Page {
  /**
   * The spreads copy the shared fields, so the changed starts and limits apply here alone. They
   * must follow the spread to take effect: boost starts at 15 with a maximum of 100. `start` needs
   * every key that `show` unpacks.
   */
  protected readonly point = calculation({
    title: 'محاسبه سایز توربو',
    inputs: {
      peakHpRpm: { ...dyno.peakHpRpm, label: 'دوره موتوره', start: 6000, placeholder: '6000', min: 1000 },
      ve: figure(
        'راندمان حجمی (VE)',
        95,
        [1, 1000],
        'funnel-outline',
        'راندمان حجمی موتور در دور موتور مشخص شده بدون تاثیر فشار توربو',
      ),
      engineVolum: { ...dyno.engineVolum, min: 200 },
      boost: { ...wantedBoost, start: 15, max: 100 },
      atm: { ...atm, max: 100 },
      temp,
    },
    calculate: operatingPoint,
    start: { pr: 0, cfm: 0, lbs: 0, kg: 0, bhp: 0, bhp2: 0 },
    // The two power results share one line as text, with `bhp2` written before `bhp`.
    show: ({ pr, cfm, lbs, kg, bhp, bhp2 }) => [
      {
        title: 'نتیجه',
        lines: [
          { caption: 'Pressure Ratio: ', value: pr },
          { caption: 'CFM: ', value: cfm },
          { caption: 'lbs/min: ', value: lbs },
          { caption: 'kg/s: ', value: kg },
          { caption: 'BHP: ', value: `${bhp2} - ${bhp}` },
        ],
      },
    ],
  });

  /**
   * Trim is usually defined as the squared ratio of the small to the large diameter, times 100:
   * for 53.1 and 71 that is about 55.9. Both ranges start at 1, which keeps a zero diameter out of
   * them.
   */
  protected readonly wheel = calculation({
    title: 'محاسبه تریم توربو',
    inputs: {
      in: figure('Inducer', 53.1, [1, 20000], 'ellipse-outline', 'قطر کوچک پره توربو برحسب میلیمتر', '57.1'),
      ex: figure('Exducer', 71, [1, 20000], 'aperture-outline', 'قطر بزرگ پره توربو برحسب میلیمتر', '95'),
    },
    calculate: trim,
    start: 0,
    show: (value) => [{ title: 'Trim', lines: [{ caption: 'Trim: ', value }] }],
  });

  /**
   * The field keyed `area` is labelled as a diameter in millimetres, so what goes into
   * `areaOverRadius` under that key is a length. Keep this in mind when changing either the label
   * or the rule.
   */
  protected readonly housing = calculation({
    title: 'نسبت محیط به شعاع توربو',
    inputs: {
      area: figure('قطر هوزینگ', 53.1, [1, 20000], 'ellipse-outline', 'قطر محیط خروجی هوزینگ برحسب میلیمتر', '57.1'),
      radius: figure(
        'شعاع',
        71,
        [1, 20000],
        'swap-horizontal-outline',
        'فاصله ی محور توربو تا وسط محیط خروجی هوزینگ برحسب میلیمتر',
        '95',
      ),
    },
    calculate: areaOverRadius,
    start: 0,
    show: (value) => [{ title: 'A/R', lines: [{ caption: 'A/R: ', value }] }],
  });
}
