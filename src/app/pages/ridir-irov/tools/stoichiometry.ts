/*
 * Calculates the air-fuel ratio of a fuel from the number of carbon, hydrogen, oxygen and nitrogen
 * atoms in its formula. The written form of such a formula is shown inside the card, and a fixed
 * list of well-known fuels stands below it for comparison.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { stoichiometry } from '../../../rules/tuning/fuel.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { DataGridComponent } from '../shared/data-grid.ts';
import { figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/**
 * Puts the element's name into both the label and the help text. The range starts at 0 because
 * many fuels lack oxygen or nitrogen.
 */
const atoms = (element: string, start: number, icon: string) =>
  figure(element, start, [0, 1000], icon, `تعداد اتم ${element} در فرمول شیمیایی ماده ی سوختنی`);

/** The air that a fuel needs, from its chemical formula. */
@Component({
  selector: 'app-stoichiometry',
  imports: [CalcCardComponent, CalculatorComponent, DataGridComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="ratio">
        <p>
          فرم نوشتاری:
          <strong dir="ltr">CαHβOδNγ</strong>
        </p>
      </app-calc-card>
      <app-data-grid heading="ضرایب استوکیومتری مشهور" [head]="head" [rows]="fuels" />
      <app-help-video [video]="video()" topic="نسبت استوکیومتری" />
    </app-calculator>
  `,
  styles: `
    p {
      margin: 0;
    }
    strong {
      color: var(--accent);
    }
  `,
})
export class StoichiometryComponent {
  protected readonly video = inject(AppSettings).RidirIrovStoichVideo;

  /**
   * The starting atoms, 8 of carbon and 18 of hydrogen, are octane, so the first result can be
   * held against the 15.1 in the list below.
   */
  protected readonly ratio = calculation({
    title: 'محاسبه استوکیومتری',
    inputs: {
      c: atoms('کربن', 8, 'git-merge-outline'),
      h: atoms('هیدروژن', 18, 'git-branch-outline'),
      o: atoms('اکسیژن', 0, 'git-network-outline'),
      n: atoms('نیتروژن', 0, 'git-commit-outline'),
    },
    calculate: stoichiometry,
    // The no-break space keeps the ratio's ending together on one line.
    show: (value) => [{ subtitle: 'نسبت استوکیومتری', title: 'AFR', lines: [{ value, unit: ':\u00a01' }] }],
  });

  protected readonly head = ['Fuel (سوخت)', 'AFR'];
  /**
   * The cells follow the order of head. The values are written out and not calculated, which also
   * allows mixtures such as E85 and LPG, for which the card has no single formula to take.
   */
  protected readonly fuels = [
    ['Octane (C8H18)', '15.1'],
    ['Methanol (CH3OH)', '6.47'],
    ['Ethanol (C2H5OH)', '9.00'],
    ['E85 (mix of gasoline and ethanol)', '9.87'],
    ['Propane (C3H8)', '15.7'],
    ['Hydrogen (H2)', '34.3'],
    ['Methane (CH4)', '17.2'],
    ['Benzene (C6H6)', '13.3'],
    ['Toluene (C6H5CH3)', '13.5'],
    ['LPG (mix of propane & butane (C4H10))', '15.5'],
    ['Nitromethane (CH3NO2)', '1.70'],
  ];
}
