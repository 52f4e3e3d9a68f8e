/*
 * Converts power between wheels and crank, given the drivetrain and the gearbox. One calculation
 * object serves both the card and the form placed inside it, so what is typed in the form is what
 * the card calculates with. Submitting the form calls the card's calculate, which leads to
 * powerAtOtherEnd, and show turns the answer into a single line.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { powerAtOtherEnd } from '../../../rules/tuning/power.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure, radios } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** What a drivetrain loses between crank and wheels. Its form has no reset, and a button that can always be pressed. */
@Component({
  selector: 'app-whp-to-hp',
  imports: [CalcCardComponent, CalculatorComponent, FieldsComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card #card [of]="loss">
        <form class="card" (submit)="$event.preventDefault(); card.calculate()">
          <h2>{{ loss.figures.title }}</h2>
          <app-fields [fields]="loss.figures.fields" [form]="loss.figures.form" />
          <button class="button">محاسبه</button>
        </form>
      </app-calc-card>
      <app-help-video
        [video]="video()"
        topic="تبدیل توان سر چرخ به اسب بخار سره میل لنگ (Whp to Hp)"
        firstLine="ویدیو آموزش استفاده ازتبدیل توان سر چرخ به اسب بخار سره میل لنگ (Whp to Hp) duviz evar"
      />
    </app-calculator>
  `,
  styles: `
    form {
      --field-width: 340px;
      display: grid;
      gap: 16px;
    }
  `,
})
export class WhpToHpComponent {
  /**
   * The signal itself is kept and read in the template, so the video follows a later change of the
   * setting.
   */
  protected readonly video = inject(AppSettings).WhpToHpVideo;

  /**
   * The choices' first entries ('wheels', 'FWD', 'manual') are keys that the calculation receives,
   * while the second ones are just labels. A label can be reworded freely, but a changed key has
   * to be changed in powerAtOtherEnd and in the default beside it too.
   */
  protected readonly loss = calculation({
    title: 'محاسبه تلفات توان',
    inputs: {
      horsepower: radios('محل توان', 'wheels', [
        ['wheels', 'سره چرخ (Whp)'],
        ['crank', 'سره میل لنگ (Hp)'],
      ]),
      hp: figure('توان (hp)', 110, [50, 20000], 'flame-outline', 'توان برحسب اسب بخار'),
      drivetrain: radios('نوع دیفرانسیل', 'FWD', [
        ['FWD', 'دفر جلو (FWD)'],
        ['RWD', 'دفر عقب (RWD)'],
        ['AWD', 'تمام چرخ متحرک (AWD)'],
        ['4WD', 'چهار چرخ متحرک (4WD)'],
      ]),
      // The marks let "3 Speed" read from the left, as after a letter.
      transmission: radios('نوع جعبه دنده', 'manual', [
        ['manual', 'دستی'],
        ['modern', 'اتوماتیک مدرن (\u200e+5 Speed)'],
        ['classic', 'اتوماتیک سنتی (\u200e3 Speed)'],
      ]),
    },
    calculate: powerAtOtherEnd,
    // The answer is a bare number, shown without caption or unit, because it may be power at
    // either end.
    show: (value) => [{ subtitle: 'محاسبه تلفات توان', title: 'Whp to Hp', lines: [{ value }] }],
  });
}
