/*
 * Shows one card that finds the series resistor for an injector. The injector's resistance,
 * current and voltage go to injectorResistor, whose result holds both a resistance and a power.
 */
import { Component } from '@angular/core';
import { injectorResistor } from '../../../rules/tuning/fuel.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';

/** The resistor to put in series with an injector. */
@Component({
  selector: 'app-injector-resistor',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator><app-calc-card [of]="resistor" /></app-calculator>
  `,
})
export class InjectorResistorPage {
  /**
   * Zero lies within all three ranges, so injectorResistor can be called with it.
   */
  protected readonly resistor = calculation({
    subtitle: 'محاسبه مقاومت انژکتور (Injector Resistor)',
    inputs: {
      res: figure('مقاومت انژکتور', 14, [0, 1e7], 'git-commit-outline', 'مقاومت انژکتور برحسب اهم'),
      current: figure('جریان انژکتور', 1, [0, 1e7], 'enter-outline', 'جریان مورد نیاز انژکتور برحسب آمپر'),
      voltage: figure('ولتاژ انژکتور', 14, [0, 1e7], 'battery-charging-outline', 'ولتاژ انژکتور'),
    },
    calculate: injectorResistor,
    // Both values belong to the same resistor, so they are two lines of one block: res in ohms and
    // watt in watts.
    show: ({ res, watt }) => [
      {
        subtitle: 'مقاومت و وات مورد نیاز',
        lines: [
          { value: res, unit: 'Ω' },
          { value: watt, unit: 'Watt' },
        ],
      },
    ],
  });
}
