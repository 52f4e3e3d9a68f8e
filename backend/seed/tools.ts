/*
 * Expands a short table into full tool records and supplies two sample cars. A row without a third
 * element becomes an active tool that is not free and belongs to course 9; the third element
 * replaces single defaults.
 */
import type { Car, RidirIrovEntry } from '../../src/app/services/records/tool.ts';

/**
 * A course id. Rows with their own courseIds must repeat it, because the override replaces the
 * default list and does not add to it.
 */
const fullPackage = 9;
const free = { isFree: true };

/**
 * Tool 7 ends up with the courses 9 and 8. The rows marked free keep the default course 9, except
 * 26, which empties its list.
 */
const entries: readonly [id: number, name: string, entry?: Partial<RidirIrovEntry>][] = [
  [4, 'زمان شارژ کویل (Dwell)'],
  [5, 'دریچه گاز (Throttle)', free],
  [6, 'مبدل توان و گشتاور (Converter)', free],
  [7, 'راندمان حجمی (VE)', { courseIds: [fullPackage, 8] }],
  [8, 'نسبت سوخت به هوا (AFR)', { courseIds: [fullPackage, 8] }],
  [9, 'زاویه جرقه (Spark)', { courseIds: [fullPackage, 8] }],
  [10, 'نسبت استوکیومتری (Stoich)', { courseIds: [fullPackage, 7] }],
  [11, 'سایز انژکتور (Inj Flow)', { courseIds: [fullPackage, 1, 8] }],
  [12, 'قطر و طول رانر منیفولد (Manifold)'],
  [13, 'اندازه و محاسبات تیو5 (Tu5jp4)', free],
  [14, 'سایز توربو (Turbo)'],
  [15, 'تلفات توان (Whp to Hp)'],
  [16, 'جدول لامبدا (Lambda)'],
  [17, 'Required Fuel'],
  [18, 'فایل Inc'],
  [19, 'هدرز (Header Size)'],
  [20, 'نسبت دنده (Gear Ratio)'],
  [21, 'جریان هوا موتور (Intake Flow)'],
  [22, 'تایمینگ میل سوپاپ (Cam Timing)'],
  [23, 'سایز توربو سفارشی (Custom Turbo)'],
  [24, 'محاسبات دوو اسپرو (Daewoo Espero)', free],
  [25, 'فشار هوا (Atmospheric Pressure)'],
  [26, 'سرعت سنج (Speedometer)', { ...free, courseIds: [] }],
  // The one that the hub's menu does not show.
  [27, 'ژیروسکوپ (Gyroscope)', { ...free, isActive: false }],
  [28, 'ضریب شاتون (Rod Ratio)'],
  [29, 'نرخ فنر سوپاپ (VSR)'],
  [30, 'مقاومت انژکتور (Injector Resistor)'],
  [31, 'اندازه و محاسبات تیبا (M15)', free],
];

/**
 * The id is used twice, also as ridirIrovId. The row's extras are spread last so that they win: 27
 * comes out free and inactive, still with course 9.
 */
export const tools = (): RidirIrovEntry[] =>
  entries.map(([id, name, entry]) => ({
    id,
    courseId: 0,
    ridirIrovId: id,
    courseIds: [fullPackage],
    name,
    isActive: true,
    isFree: false,
    isVip: false,
    ...entry,
  }));

/** Round figures of no real car. */
export const cars = (): Car[] => [
  {
    id: 1,
    name: 'خودروی نمونه، پنج دنده',
    gearRatios: [3.5, 2, 1.4, 1, 0.8],
    finalDrive: 4,
    tyreWidth: 195,
    tyreAspect: 55,
    rimSize: 15,
  },
  {
    id: 2,
    name: 'خودروی نمونه، شش دنده',
    gearRatios: [3.6, 2.1, 1.5, 1.2, 1, 0.8],
    finalDrive: 3.5,
    tyreWidth: 225,
    tyreAspect: 45,
    rimSize: 17,
  },
];
