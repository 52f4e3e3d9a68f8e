/*
 * Holds two independent calculators, one for the charge time of a coil and one for the inductance
 * of a winding, with a help video below them. Input keys are the names the imported rules receive,
 * so renaming one means changing its rule too. The video comes from the application settings.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { dwell, inductance, roundedCoil } from '../../../rules/tuning/ignition.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** An ignition coil's charge time, and a winding's inductance. */
@Component({
  selector: 'app-dwell',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="coil" />
      <app-calc-card [of]="winding" />
      <app-help-video [video]="video()" topic="زمان شارژ کویل" />
    </app-calculator>
  `,
})
export class DwellComponent {
  protected readonly video = inject(AppSettings).RidirIrovDwellVideo;

  /**
   * The keys do not follow the usual symbols: `I` is the inductance in millihenries and `A` the
   * current in amperes. Swapping them would still compile, since both are plain numbers.
   */
  protected readonly coil = calculation({
    title: 'محاسبه زمان شارژ کویل',
    inputs: {
      R: figure('مقاومت (اهم)', 0.4, [0, 100000], 'battery-dead-outline', 'مقاومت سیم پیچ کویل برحسب اهم'),
      I: figure('ظرفیت القا (mh)', 6.18, [0, 1000], 'barcode-outline', 'ظرفیت القا مغناطیسی کویل برحسب میلی هانری'),
      A: figure('جریان (A)', 6, [0, 1000], 'battery-charging-outline', 'جریان عبوری از کویل برحسب آمپر'),
    },
    calculate: dwell,
    asUsed: roundedCoil,
    show: (value) => [{ subtitle: 'زمان شارژ کویل', title: 'Dwell', lines: [{ value, unit: 'ms' }] }],
  });

  /**
   * `L` is the length of the winding in metres here, not its inductance. The area is in square
   * metres: 0.000314 is pi times the square of a radius of 0.01 m, or 1 cm.
   */
  protected readonly winding = calculation({
    title: 'محاسبه ظرفیت القایی',
    inputs: {
      N: figure('تعداد دور سیم پیچ', 10000, [0, 100000], 'battery-dead-outline', 'تعداد دور سیم پیچ'),
      Area: figure(
        'سطح مقطع سیم پیچ',
        0.000314,
        [0, 1000],
        'barcode-outline',
        'مساحت هسته داخلی   (Pi r^{2})  در متر مربع',
      ),
      L: figure('طول سیم پیچ (m)', 6, [0, 1000], 'battery-charging-outline', 'طول سیم پیچ در هر متر'),
    },
    calculate: inductance,
    // Gives the inductance in two units. The millihenry line uses the unit that the coil card
    // expects in its own inductance field.
    show: ({ H, mH }) => [
      {
        subtitle: 'ظرفیت القایی سیم پیچ',
        title: 'هانری',
        lines: [
          { value: H, unit: 'H' },
          { value: mH, unit: 'mH' },
        ],
      },
    ],
  });
}
