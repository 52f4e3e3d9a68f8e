/*
 * Works out the road speed in each gear from engine speed, tyre, final drive and gear ratios. The
 * fields start from example figures, and choosing a car from the loaded list supplies that car's
 * figures instead. Gears without a ratio travel through the calculation as null and are dropped
 * only when the lines are built.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { roadSpeed } from '../../../rules/tuning/power.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { type CarFigures, carFields, figuresOf, gearsOf } from '../../../shared/cars/car-fields.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { type Input, type Inputs, figure } from '../shared/figures.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** Round figures to begin with. */
const example = figuresOf({
  tyreWidth: 195,
  tyreAspect: 55,
  rimSize: 15,
  finalDrive: 4,
  gearRatios: [3.5, 2, 1.4, 1, 0.8],
});
/**
 * Turns the list of car fields into a record keyed by name, taking `name` out of each field and
 * adding its example as the start. The cast is needed because `Object.fromEntries` forgets which
 * keys it was given.
 */
const carInputs = Object.fromEntries(
  carFields.map(({ name, ...field }) => [name, { ...field, start: example[name] }]),
) as Inputs<CarFigures>;

/** The road speed in each gear. */
@Component({
  selector: 'app-gear-ratio',
  imports: [CalcCardComponent, CalculatorComponent, HelpVideoComponent, OutcomeComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="speeds">
        <app-outcome empty="خودرویی ثبت نشده است" [of]="cars" [bones]="0" />
      </app-calc-card>
      <app-help-video [video]="video()" topic="نسبت دنده" />
    </app-calculator>
  `,
})
export class GearRatioComponent {
  private readonly site = inject(SiteService);
  protected readonly cars = loadedOnce(() => this.site.GetAllCars());
  protected readonly video = inject(AppSettings).GearRatioVideo;

  private readonly car: Input<number> = {
    type: 'select',
    label: 'خودرو',
    start: 0,
    // Until the cars have loaded the list is empty, so the figures can still be typed by hand.
    options: () => this.cars.value()?.map(({ id, name }) => ({ value: id, text: name })) ?? [],
    // The assertions rest on `options`: an id can be chosen only from the loaded list, so the list
    // exists and holds that car.
    changes: ({ car }: { car: number }) => figuresOf(this.cars.value()!.find(({ id }) => id === car)!),
  };

  protected readonly speeds = calculation({
    title: 'محاسبه سرعت در هر دنده',
    choices: { car: this.car },
    inputs: {
      rpm: figure('دور موتور (rpm)', 3000, [1, 30000], 'speedometer-outline', 'دور موتوری که سرعت را در آن میخواهید'),
      ...carInputs,
    },
    reset: 'all',
    // A null gear skips `roadSpeed` and keeps its place in the array, which the numbering in
    // `show` depends on.
    calculate: (figures) => gearsOf(figures).map((gear) => gear && roadSpeed(figures.rpm, gear, figures)),
    // The number comes from the position before empty gears are removed: speeds for gears 1, 2 and
    // 4 with null in third place keep the labels 1, 2 and 4, not 1, 2 and 3.
    show: (speeds) => [
      {
        title: 'سرعت خودرو',
        lines: speeds.flatMap((value, index) =>
          value === null ? [] : { caption: `دنده ${index + 1}`, value, unit: 'km/h' },
        ),
      },
    ],
  });
}
