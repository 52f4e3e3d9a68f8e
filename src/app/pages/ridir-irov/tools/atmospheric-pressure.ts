/*
 * Offers two calculations that run in opposite directions, height to pressure and pressure to
 * height, above a fixed reference table and a picture. Both cards are built from the same
 * sea-level pressure and temperature fields, so a change to either definition reaches both. The
 * table comes from an imported constant and does not react to what is typed in the cards.
 */
import { Component } from '@angular/core';
import { heightOf, pressureAt, standardAtmosphere } from '../../../rules/tuning/atmosphere.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { DataGridComponent } from '../shared/data-grid.ts';
import { figure } from '../shared/figures.ts';

/**
 * The range begins at 1, which leaves zero out, while the ambient pressure in the height card may
 * go down to -100000.
 */
const p_sea = figure('فشار هوای دریا', 14.7, [1, 100000], 'cloud-outline', 'فشار هوا در سطح دریا برحسب پی اس آی (PSI)');
const c = figure('دمای هوا', 15, [-1000, 1000], 'thermometer-outline', 'دمای هوای محیط برحسب درجه سانتیگراد');

/** The pressure of the air at a height, and the height of a pressure. */
@Component({
  selector: 'app-atmospheric-pressure',
  imports: [CalcCardComponent, CalculatorComponent, DataGridComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="pressure" />
      <app-calc-card [of]="height" />
      <app-data-grid [groups]="groups" [head]="head" [rows]="rows" />
      <div class="card center">
        <img
          src="/dl/Site/RidirIrov/altitude-to-pressure-conversion-table.webp"
          alt="نمودار تبدیل ارتفاع از سطح دریا به فشار هوا"
          width="720"
          height="880"
          loading="lazy"
        />
      </div>
    </app-calculator>
  `,
  styles: `
    img {
      border-radius: 10px;
    }
  `,
})
export class AtmosphericPressurePage {
  protected readonly pressure = calculation({
    title: 'محاسبه فشار هوا',
    inputs: {
      p_sea,
      h: figure('ارتفاع از دریا', 1300, [-100000, 100000], 'swap-vertical-outline', 'ارتفاع از سطح دریا برحسب متر'),
      c,
    },
    calculate: pressureAt,
    show: (value) => [{ title: 'فشار هوا', lines: [{ value, unit: 'psi' }] }],
  });

  /**
   * The result begins at 1300, the same figure as the starting height of the pressure card, so the
   * two cards open on matching heights.
   */
  protected readonly height = calculation({
    title: 'محاسبه ارتفاع از سطح دریا',
    inputs: {
      p_sea,
      p: figure(
        'فشار هوا',
        12.57,
        [-100000, 100000],
        'cloud-upload-outline',
        'فشار هوای محیط برحسب پی اس ای (PSI)',
        '1300',
      ),
      c,
    },
    calculate: heightOf,
    start: 1300,
    show: (value) => [{ title: 'ارتفاع از سطح دریا', lines: [{ value, unit: 'm' }] }],
  });

  /**
   * The spans must add up to the number of columns: 3 for height and 3 for pressure cover the six
   * entries of `head`. A new column needs a wider span as well.
   */
  protected readonly groups = [
    { text: 'ارتفاع از سطح دریا', span: 3 },
    { text: 'فشار مطلق اتمسفر', span: 3 },
  ];
  /**
   * The order matters twice: the first three units fall under the height group and the last three
   * under pressure, and each must sit above its own figure in `rows`.
   */
  protected readonly head = ['feet', 'miles', 'meters', 'kPa', 'atm', 'psi'];
  protected readonly rows = standardAtmosphere;
}
