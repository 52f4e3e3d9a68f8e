/*
 * Answers two questions about injectors: which size a given power needs, and what an injector
 * gives once the fuel pressure changes. Both calculations return the same pair of values and share
 * one way of showing them. A fixed table of sizes by power stands below the cards for comparison.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { injectorAtPressure, injectorSize } from '../../../rules/tuning/fuel.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { DataGridComponent } from '../shared/data-grid.ts';
import { choice, figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/**
 * Works for both cards because injectorSize and injectorAtPressure each return cc and lb. Both
 * units are shown together, so the reader needn't convert.
 */
const show = ({ cc, lb }: { cc: number; lb: number }) => [
  {
    subtitle: 'حجم انژکتور',
    title: 'Inj Size',
    lines: [
      { value: cc, unit: 'cc/min' },
      { value: lb, unit: 'lbs/hr' },
    ],
  },
];

/** The injectors that a power needs, and what they give at another pressure. */
@Component({
  selector: 'app-injectors-rating',
  imports: [CalcCardComponent, CalculatorComponent, DataGridComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="size" />
      <app-calc-card [of]="pressure" />
      <app-data-grid heading="حجم انژکتور بر اساس توان" [groups]="groups" [head]="head" [rows]="samples" />
      <app-help-video [video]="video()" topic="محاسبات انژکتور" />
    </app-calculator>
  `,
})
export class InjectorsRatingComponent {
  protected readonly video = inject(AppSettings).RidirIrovInj;

  /**
   * The power meant is that at the flywheel, which the help text puts at 10 to 30 percent above
   * the power at the wheels.
   */
  protected readonly size = calculation({
    title: 'محاسبه انژکتور',
    inputs: {
      n: figure(
        'تعداد انژکتور',
        4,
        [1, 10000],
        'eyedrop-outline',
        'تعداد انژکتوره بکار رفته که ممکن است بیشتر از تعداد سیلندر هم باشد',
      ),
      h: figure(
        'توان موتور (Hp)',
        110,
        [1, 100000],
        'rocket-outline',
        'توان موتور بر سر فلایول برحسب اسب بخار. معمولا توان بر سر فلایول حدود 10 الی 30 درصد بیشتر از سر چرخ است',
      ),
    },
    calculate: injectorSize,
    show,
  });

  /**
   * The unit tells how the size that was typed is to be read. It doesn't limit the result, which
   * is shown in cc/min and lbs/hr either way.
   */
  protected readonly pressure = calculation({
    title: 'محاسبه انژکتور',
    choices: {
      unit: choice('واحد اندازه گیری حجم انژکتور', 'cc/min', [
        ['cc/min', 'cc/min'],
        ['lbs/hr', 'lbs/hr'],
      ]),
    },
    inputs: {
      size: figure('حجم انژکتور', 180, [1, 100000], 'eyedrop-outline', 'حجم سوزن انژکتور فعلی'),
      oldPressure: figure(
        'فشار اولیه پمپ بنزین (psi)',
        43.5,
        [1, 100000],
        'color-fill-outline',
        'فشار پمپ بنزین برحسب psi',
      ),
      newPressure: figure(
        'فشار جدید پمپ بنزین (psi)',
        85,
        [1, 100000],
        'color-fill-outline',
        'فشار پمپ بنزین هدف که میخواد به آن ارتقا دهید برحسب psi',
      ),
    },
    calculate: injectorAtPressure,
    show,
  });

  /**
   * The spans have to add up to the number of columns in head: 1 for the power and 6 for the
   * injector counts make 7.
   */
  protected readonly groups = [
    { text: '', span: 1 },
    { text: 'تعداد انژکتور - cc/min', span: 6 },
  ];
  /**
   * After the power, each heading is a number of injectors; 3 and 7 have no column.
   */
  protected readonly head = ['Hp', '1', '2', '4', '5', '6', '8'];
  /**
   * Each row holds a power and then the cc/min of one injector for each count in head, in the same
   * order. At 200 hp, four injectors need 305 each. The texts are fixed and don't come from
   * injectorSize; a dash marks a pair without a size, such as 200 hp from one injector.
   */
  protected readonly samples = [
    ['100', '620', '305', '158', '126', '105', '-'],
    ['150', '924', '462', '231', '189', '158', '116'],
    ['200', '-', '620', '305', '252', '210', '158'],
    ['250', '-', '777', '389', '305', '263', '189'],
    ['300', '-', '924', '462', '368', '305', '231'],
    ['350', '-', '-', '534', '431', '357', '273'],
    ['400', '-', '-', '620', '494', '410', '305'],
    ['450', '-', '-', '693', '557', '462', '347'],
    ['500', '-', '-', '777', '620', '515', '389'],
    ['550', '-', '-', '851', '683', '567', '420'],
    ['600', '-', '-', '924', '746', '620', '462'],
  ];
}
