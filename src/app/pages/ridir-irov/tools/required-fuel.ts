/*
 * Calculates how long injectors must open, with the air-fuel ratio given either by picking a fuel
 * or by typing a number. The two fields keep each other up to date through their changes
 * callbacks, which works because both hold the ratio as text. That text becomes a number twice:
 * once to check it and once to calculate with it.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { typedNumber } from '../../../rules/numbers.ts';
import { requiredFuel } from '../../../rules/tuning/fuel.ts';
import { problemOf } from '../../../shared/fields/field.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { choice, figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** What the AFR box holds: a number as in any other box, though it keeps the text by which a fuel is chosen. */
const ratio = { name: 'afr', label: '', type: 'decimal', required: true, min: 1, max: 60 } as const;

/** How long injectors must stay open. */
@Component({
  selector: 'app-required-fuel',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="time" />
      <app-help-video [video]="video" topic="محاسبه Required Fuel" />
    </app-calculator>
  `,
})
export class RequiredFuelComponent {
  protected readonly video = inject(AppSettings).RidirIrovReqFuelVideo;

  /**
   * The values of the first two choices are numbers that go straight into the formula, such as 0.5
   * for alternating injection. The fuel's value is text.
   */
  protected readonly time = calculation({
    title: 'محاسبه Required Fuel',
    choices: {
      numsquirts: choice<number>(
        'تعداد سیکل',
        1,
        [1, 2, 3, 4, 5, 6, 8].map((count) => [count, String(count)]),
      ),
      injectorstaging: choice('استیج انژکتور', 1, [
        [1, 'Simultaneous'],
        [0.5, 'Alternating'],
      ]),
      fuel: {
        ...choice<string>('نوع سوخت', '14.7', [
          ['14.7', 'بنزین معمولی'],
          ['15.7', 'پروپان (Propane)'],
          ['6.5', 'متانول (Methanol)'],
          ['9', 'اتانول (Ethanol)'],
          ['14.5', 'دیزل (Diesel)'],
        ]),
        // Picking a fuel copies its value into the AFR box: methanol puts '6.5' there.
        changes: ({ fuel }: { fuel: string }) => ({ afr: fuel }),
      },
    },
    inputs: {
      // The fuel above as its ratio, or any other ratio.
      afr: {
        label: 'AFR = ',
        start: '14.7',
        icon: 'flask-outline',
        required: true,
        // The key afr has to equal the name in ratio, by which problemOf finds the number to hold
        // against the limits of 1 and 60.
        problem: ({ afr }: { afr: string }) => problemOf(ratio, { afr: typedNumber(afr) }),
        // The way back from the box to the list. Typing '9' gives fuel the value of ethanol, while
        // '12' is the value of no option.
        changes: ({ afr }: { afr: string }) => ({ fuel: afr }),
      },
      enginedisplacement: figure('حجم موتور (cc)', 2000, [1, 16000], 'cube-outline', 'حجم موتور برحسب سی سی (cc)'),
      numcylinders: figure('تعداد سیلندر', 4, [1, 16], 'ellipse-outline', 'تعداد سیلندر'),
      numinjectors: figure('تعداد انژکتور', 4, [1, 16], 'pulse-outline', 'تعداد انژکتور'),
      injectorflow: figure(
        'حجم انژکتور',
        300,
        [1, 30000],
        'eyedrop-outline',
        'حجم انژکتور برحسب سی سی بر دقیقه (cc/min)',
        '380',
      ),
    },
    reset: 'all',
    // The number must come after the spread to replace the text of the same name. The assertion
    // relies on problem having accepted the text before this runs.
    calculate: (figures) => requiredFuel({ ...figures, afr: typedNumber(figures.afr)! }),
    // Unlike the injector cards, each value gets a block with a title of its own.
    show: ({ reqfuel, dreqfuel }) => [
      { title: 'Req_Fuel (ms)', lines: [{ value: reqfuel, unit: 'ms' }] },
      { title: 'Downloaded Req_Fuel (ms)', lines: [{ value: dreqfuel, unit: 'ms' }] },
    ],
  });
}
