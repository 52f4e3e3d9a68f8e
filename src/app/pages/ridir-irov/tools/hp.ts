/*
 * Offers three separate cards: power to torque, torque to power, and power over weight. Each card
 * joins a few figures with a formula from the tuning rules and a way to show the result. Nothing
 * here carries a result from one card to the next.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { powerOf, powerToWeight, torqueOf } from '../../../rules/tuning/power.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/**
 * One definition serves the torque and the ratio cards, so a new range or starting value changes
 * both.
 */
const hp = figure('توان (hp)', 110, [1, 1000], 'flame-outline', 'توان موتور برحسب اسب بخار');
/**
 * Used by both conversions, torqueOf and powerOf. The range starts at 1, which leaves a standing
 * engine out.
 */
const rpm = figure(
  'دور موتور (rpm)',
  6000,
  [1, 1e6],
  'speedometer-outline',
  'دور موتوری که توان یا گشتاور را میخواهید حساب کنید',
);

/** Power, torque and weight. */
@Component({
  selector: 'app-hp',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="torque" />
      <app-calc-card [of]="power" />
      <app-calc-card [of]="ratio" />
      <app-help-video [video]="video()" topic="تبدیل توان به گشتاور" />
    </app-calculator>
  `,
})
export class HPComponent {
  /**
   * Holds the setting as a signal, which the template reads by calling it.
   */
  protected readonly video = inject(AppSettings).RidirIrovHpVideo;

  protected readonly torque = calculation({
    title: 'تبدیل توان به گشتاور',
    inputs: { hp, rpm },
    calculate: torqueOf,
    show: (value) => [{ subtitle: 'گشتاور', title: 'Nm', lines: [{ value, unit: 'Nm' }] }],
  });

  protected readonly power = calculation({
    title: 'تبدیل گشتاور به توان',
    inputs: { t: figure('گشتاور (Nm)', 131, [1, 1000], 'cog-outline', 'گشتاور موتور برحسب نیوتن متر'), rpm },
    calculate: powerOf,
    show: (value) => [{ subtitle: 'توان', title: 'HP', lines: [{ value, unit: 'اسب بخار' }] }],
  });

  /**
   * Power is in hp and weight in kilograms; the result is shown without a unit.
   */
  protected readonly ratio = calculation({
    title: 'نسبت توان به وزن (PWR)',
    inputs: { hp, kg: figure('وزن خودرو (kg)', 1350, [1, 1e6], 'barbell-outline', 'وزن خودرو برحسب کیلوگرم') },
    calculate: powerToWeight,
    show: (value) => [{ subtitle: 'نسبت توان به وزن', title: 'PWR', lines: [{ value }] }],
  });
}
