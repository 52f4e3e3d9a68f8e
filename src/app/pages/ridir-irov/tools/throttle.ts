/*
 * Estimates the most power that an engine's throttles allow, from their number and diameter. One
 * card passes both figures to throttlePower and shows the result in horsepower, with a help video
 * below it.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { throttlePower } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** The power that throttles let through. */
@Component({
  selector: 'app-throttle',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="power" />
      <app-help-video [video]="video()" topic="توان بر اساس دریچه گاز" />
    </app-calculator>
  `,
})
export class ThrottleComponent {
  /**
   * A signal from the app's settings; the template calls it to get the video.
   */
  protected readonly video = inject(AppSettings).RidirIrovThrottleVideo;

  /**
   * The subtitle limits the result to naturally aspirated engines. What n counts depends on the
   * engine: throttles with carburettors, but air ports with injection, as its help text says.
   */
  protected readonly power = calculation({
    subtitle: 'این محاسبات برای موتور های تنفس طبیعی میباشد',
    title: 'توان بر اساس تعداد و قطر دریچه گاز',
    inputs: {
      n: figure(
        'تعداد دریچه',
        4,
        [1, 1000],
        'apps-outline',
        'تعداد دریچه گاز در خودرو های کاربراتی و یا تعداد پورت هوا در خودرو های انژکتوری',
      ),
      s: figure('قطر دریچه (mm)', 36, [1, 1e6], 'filter-circle-outline', 'قطر دریچه گاز بر حسب میلیمتر'),
    },
    calculate: throttlePower,
    // The subtitle calls the value a maximum, so it isn't the power that the engine is bound to
    // give.
    show: (value) => [{ subtitle: 'حداکثر توان', title: 'HP', lines: [{ value, unit: 'اسب بخار' }] }],
  });
}
