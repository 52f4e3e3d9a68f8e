/*
 * Gathers four cards that follow one another in use: engine volume, compression ratio, runner
 * diameter and runner length. The cards aren't wired together; the user types a result into the
 * next card. Figures needed by several cards are defined once above the class, so that their
 * labels and starting values agree.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { compressionRatio, engineVolume, runnerDiameter, runnerLengths } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/**
 * The volume card takes this as it is, and the compression card takes a copy with other limits.
 */
const bore = figure('قطر سیلندر (mm)', 78.5, [1, 100000], 'ellipse-outline', 'قطر سیلندر یا پیستون بر حسب میلیمتر');
const strok = figure('کورس پیستون (mm)', 82, [1, 100000], 'swap-vertical-outline', 'کورس پیستون برحسب میلیمتر');
/**
 * Shared by the volume and diameter cards.
 */
const n = figure('تعداد سیلندر', 4, [1, 1000], 'apps-outline', 'تعداد سیلندر');
/**
 * Shared by the diameter and length cards.
 */
const rpm = figure('دور موتور (rpm)', 5000, [1, 1e6], 'speedometer-outline', 'دور موتور مد نظر شما');
/**
 * Tells the user that the runner formulas are for naturally aspirated engines. The volume and
 * compression cards don't carry it.
 */
const unboostedOnly = 'این محاسبات برای موتور های تنفس طبیعی میباشد';

/** An intake manifold's runners, and the engine's volume and compression. */
@Component({
  selector: 'app-runner',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="volume" />
      <app-calc-card [of]="compression" />
      <app-calc-card [of]="diameter" />
      <app-calc-card [of]="length" />
      <app-help-video [video]="video()" topic="قطر و طول رانر" />
    </app-calculator>
  `,
})
export class RunnerComponent {
  protected readonly video = inject(AppSettings).RidirIrovRunnerVideo;

  protected readonly volume = calculation({
    title: 'محاسبه حجم موتور',
    inputs: { bore, strok, n },
    calculate: engineVolume,
    show: (value) => [{ subtitle: 'حجم موتور', title: 'cm³', lines: [{ value, unit: 'cm³' }] }],
  });

  /**
   * The spreads change the limits here without touching the volume card. The last two volumes may
   * be negative: a domed piston takes room from the chamber, so its volume is entered below zero,
   * while a dished one counts as positive.
   */
  protected readonly compression = calculation({
    title: 'محاسبه نسبت تراکم',
    inputs: {
      bore: { ...bore, min: 0, max: 1000 },
      strok: { ...strok, min: 0, max: 1e6 },
      bore_gasket: figure(
        'قطر واشر (mm)',
        80,
        [0, 1000],
        'ellipse-outline',
        'قطر واشر سرسیلندر (قطر حفره ی سیلندر و پیستون) بر حسب میلیمتر',
      ),
      strok_gasket: figure(
        'ضخامت واشر (mm)',
        0.65,
        [0, 1e6],
        'swap-vertical-outline',
        'ضخامت واشر سرسیلندر برحسب میلیمتر',
      ),
      h_v: figure(
        'حجم محفظه ی سرسیلندر',
        37,
        [-1e6, 1e7],
        'cube-outline',
        'حجم فرو رفتگی یا همان گودی محفظه ی احتراق سرسیلندر برحسب سانتیمتر مکعب (cc)',
      ),
      p_v: figure(
        'حجم سر پیستون',
        0,
        [-1e6, 1e6],
        'cube-outline',
        'حجم فرو رفتگی یا برآمدگی سر پیستون برحسب سانتیمتر مکعب (cc). دقت شود که پیستون برآمده باشد باید عدد منفی وارد شود',
      ),
    },
    calculate: compressionRatio,
    // The no-break space keeps the colon and the 1 on one line, so the result reads as a ratio to
    // one.
    show: (value) => [{ subtitle: 'نسبت تراکم', title: 'CR', lines: [{ value, unit: ':\u00a01' }] }],
  });

  /**
   * The starting volume is what the first card's starting figures give: a bore of 7.85 cm and a
   * stroke of 8.2 cm make about 396.87 cm³, and four cylinders make 1587.46. Whoever changes bore,
   * strok or n above should change it as well.
   */
  protected readonly diameter = calculation({
    subtitle: unboostedOnly,
    title: 'محاسبه قطر رانر',
    inputs: {
      cubic: figure(
        'حجم موتور (cm³)',
        1587.46,
        [1, 1e7],
        'cube-outline',
        'حجم موتوری که محاسبه کرده اید بر حسب سانتیمتر مکعب',
        '1587',
      ),
      n,
      rpm,
    },
    calculate: runnerDiameter,
    show: (value) => [{ subtitle: 'قطر رانر', title: 'cm', lines: [{ value, unit: 'cm' }] }],
  });

  /**
   * Asks for the diameter in centimetres, the unit in which the card before it shows its result.
   */
  protected readonly length = calculation({
    subtitle: unboostedOnly,
    title: 'محاسبه طول رانر',
    inputs: {
      rpm,
      r: figure('قطر رانر', 3.36, [0, 1e7], 'ellipse-outline', 'قطر رانر محاسبه شده برحسب سانتیمتر', '3.35'),
      d: figure('دوریشن میل سوپاپ', 243, [0, 1000], 'timer-outline', 'دوریشن میل سوپاپ برحسب درجه'),
    },
    calculate: runnerLengths,
    // runnerLengths returns a list of alternatives. Each becomes a line, with the word for "or"
    // between them, so the number of lines follows the list.
    show: (lengths) => [
      { subtitle: 'طول رانر', title: 'cm', between: 'یا', lines: lengths.map((value) => ({ value, unit: 'cm' })) },
    ],
  });
}
