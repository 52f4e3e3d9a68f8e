/*
 * Lets an administrator edit the calculators and the cars on one page with two segments. Each
 * segment draws a record list whose description is a field of the component, so the description
 * outlives the switch that takes its list off the page. Cars have two shapes: the form model
 * spreads the gears over separate members, while the record holds them as one list of ratios. The
 * helpers above the class check the model and convert it.
 */
import { Component, inject, signal } from '@angular/core';
import type { Car } from '../../../services/records/tool.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { type CarFigures, carFields, figuresOf, gearsOf } from '../../../shared/cars/car-fields.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent, recordList } from '../kit/record-list.ts';
import { toolList } from './tool-list.ts';

type CarModel = CarFigures & { name: string };

/**
 * Object.fromEntries loses the member names in its type, hence the cast. A field added to
 * carFields gets its null here without further work.
 */
const blankCar = { name: '', ...Object.fromEntries(carFields.map(({ name }) => [name, null])) } as CarModel;

/**
 * Gears left null are dropped, so 3.5, 2.1, null, null is kept as 3.5, 2.1. Without an id the car
 * gets 0.
 */
function carOf(model: CarModel, id = 0): Car {
  const { name, finalDrive, tyreWidth, tyreAspect, rimSize } = model;
  const gearRatios = gearsOf(model).filter((gear) => gear !== null);
  return { id, name, gearRatios, finalDrive, tyreWidth, tyreAspect, rimSize };
}

/** A car keeps its gears as a list, in which the ones behind a gap would move up. */
const skipsGear = (model: CarModel) => gearsOf(model).some((gear, index, all) => gear && all[index - 1] === null);

/** The calculators' names and switches, and the cars that the gear-ratio calculator offers. */
@Component({
  selector: 'app-ridir-irov-base',
  imports: [PanelPageComponent, RecordListComponent, SegmentsComponent],
  template: `
    <app-panel-page heading="duviz evar (اصلی)">
      <app-segments [segments]="segments" [(value)]="segment" />
      @if (segment() === 'tools') {
        <app-record-list [of]="tools" />
      } @else {
        <app-record-list [of]="cars" />
      }
    </app-panel-page>
  `,
})
export class RidirIrovBaseComponent {
  private readonly site = inject(SiteService);
  protected readonly segment = signal('tools');
  protected readonly segments = [
    { key: 'tools', text: 'ابزارها' },
    { key: 'cars', text: 'خودروها' },
  ];

  protected readonly tools = toolList({
    fields: [
      { name: 'name', label: 'نام ابزار', required: true, max: 100 },
      { name: 'isActive', label: 'فعال', type: 'checkbox', help: 'ابزار غیر فعال برای هیچ کس باز نمیشود' },
      { name: 'isFree', label: 'رایگان', type: 'checkbox', help: 'برای همه ی اعضا، بدون خرید دوره' },
    ],
    blank: { name: '', isActive: false, isFree: false },
    changing: { heading: 'ویرایش ابزار', action: 'ذخیره', ask: null },
  });

  protected readonly cars = recordList<Car, CarModel>({
    rows: loadedOnce(() => this.site.GetAllCars()),
    heading: 'خودروها',
    none: 'خودرویی ثبت نشده است',
    text: ({ name }) => name,
    fields: [{ name: 'name', label: 'نام خودرو', required: true, max: 100 }, ...carFields],
    blank: blankCar,
    // With 3.5, null, 1.2 the third gear follows a null and the message is returned, while 3.5,
    // 2.1, null passes. The first gear has undefined before it, not null, and so is not taken for
    // a skipped one.
    check: (model) => (skipsGear(model) ? 'دنده ها را به ترتیب وارد کنید' : undefined),
    adding: { heading: 'خودروی جدید', action: 'ثبت', ask: null },
    changing: { heading: 'ویرایش خودرو', action: 'ذخیره', ask: null },
    start: 'Update',
    // While a car is being added there is no record to take an id from, so carOf falls back to 0.
    save: (model, car) => this.site.AddOrUpdateCar(carOf(model, car?.id)),
    toModel: (car) => ({ name: car.name, ...figuresOf(car) }),
    // The model carries no id, so the row's own is passed on.
    toRow: (model, { id }) => carOf(model, id),
    remove: { call: ({ id }) => this.site.RemoveCar(id) },
  });
}
