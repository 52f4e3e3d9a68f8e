import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { typedNumber } from '../../../rules/numbers.ts';
import { requiredFuel } from '../../../rules/tuning/fuel.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { choice, figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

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
      afr: choice<string>('نوع سوخت', '14.7', [
        ['14.7', 'بنزین معمولی'],
        ['15.7', 'پروپان (Propane)'],
        ['6.5', 'متانول (Methanol)'],
        ['9', 'اتانول (Ethanol)'],
        ['14.5', 'دیزل (Diesel)'],
      ]),
    },
    inputs: {
      // The same text as the fuel above: picking one writes its ratio here, and any other ratio may be typed.
      afr: { label: 'AFR = ', start: '14.7', icon: 'flask-outline' },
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
    calculate: (figures) => requiredFuel({ ...figures, afr: typedNumber(figures.afr) ?? 0 }),
    show: ({ reqfuel, dreqfuel }) => [
      { title: 'Req_Fuel (ms)', lines: [{ value: reqfuel, unit: 'ms' }] },
      { title: 'Downloaded Req_Fuel (ms)', lines: [{ value: dreqfuel, unit: 'ms' }] },
    ],
  });
}
