/*
 * Lists the tools by path, with what the menu, the page frame and the document need to know of
 * each before its code is loaded. The key is the path itself, and the id is what the page frame
 * sends to the back end to learn whether the member may open the tool. `TOOL` hands the entry of
 * the open page to the components inside it; it has no default, so injecting it without a provider
 * throws. A new tool needs an entry with an id of its own, as two entries with the same id would
 * share their access.
 */
import { InjectionToken, type Type } from '@angular/core';

/**
 * The fields except `load` are plain data, so a list of tools can be drawn without fetching any of
 * their pages.
 */
export interface Tool {
  /** Its number at the back end, which says who may open it. */
  id: number;
  /** The only other ways to write its path. */
  spellings: readonly string[];
  /** In the toolbar. */
  heading: string;
  /** Of the document; `about` where the description names the tool otherwise. */
  title: string;
  /**
   * Set by three tools, Stoichiometry, GearRatio and IntakeFlow; the others leave it out.
   */
  about?: string;
  /** Whether the site's accounts on other networks stand in the corner. */
  share?: boolean;
  /**
   * Resolves to the component class itself, not to the module around it, so each entry picks its
   * class out of the import.
   */
  load(): Promise<Type<unknown>>;
}

/** The tool whose page is open. */
export const TOOL = new InjectionToken<Tool>('TOOL');

/** Every tool by its path under "/RidirIrov". */
export const tools = {
  Dwell: {
    id: 4,
    spellings: ['dwell'],
    heading: 'زمان شارژ کویل (Dwell)',
    title: 'محاسبه ی زمان شارژ کویل (Dwell) | duviz evar',
    // The path is written out in each entry instead of being built from the key, because a bundler
    // needs a literal path to split the tool into a chunk of its own. The import runs when `load`
    // is called, not when this list is read.
    load: async () => (await import('./tools/dwell.ts')).DwellComponent,
  },
  Throttle: {
    id: 5,
    spellings: ['throttle'],
    heading: 'محاسبه دریچه گاز',
    title: 'محاسبه ی دریچه گاز (Throttle) | duviz evar',
    load: async () => (await import('./tools/throttle.ts')).ThrottleComponent,
  },
  HP: {
    id: 6,
    spellings: ['Hp', 'hp', 'hP'],
    heading: 'تبدیل توان به گشتاور (Converter)',
    title: 'تبدیل توان به گشتاور (Converter) | duviz evar',
    // With the key itself, the three spellings cover each way to mix capitals in a path of two
    // letters. Longer paths list only some of their mixes.
    load: async () => (await import('./tools/hp.ts')).HPComponent,
  },
  VE: {
    id: 7,
    spellings: ['Ve', 've', 'vE'],
    heading: 'راندمان حجمی (VE)',
    title: 'محاسبه ی جدول راندمان حجمی (VE) | duviz evar',
    share: true,
    // `share` is set on this entry, and the page frame passes it on as `!!tool.share`, so entries
    // that leave it out count as false.
    load: async () => (await import('./tools/ve.ts')).VEComponent,
  },
  AFR: {
    id: 8,
    spellings: ['Afr', 'afr', 'afR', 'aFR'],
    heading: 'نسبت سوخت به هوا (AFR)',
    title: 'محاسبه ی جدول نسبت سوخت به هوا (AFR) | duviz evar',
    share: true,
    load: async () => (await import('./tools/afr.ts')).AFRComponent,
  },
  Spark: {
    id: 9,
    spellings: ['spark'],
    heading: 'زاویه جرقه (Ignition Advance)',
    title: 'محاسبه ی جدول زاویه جرقه (Spark) | duviz evar',
    share: true,
    load: async () => (await import('./tools/spark.ts')).SparkComponent,
  },
  Stoichiometry: {
    id: 10,
    spellings: ['stoichiometry'],
    heading: 'نسبت استوکیومتری',
    title: 'محاسبه ی نسبت استوکیومتری (Stoich) | duviz evar',
    about: 'محاسبه ی محاسبه ی نسبت استوکیومتری (Stoich) | duviz evar',
    load: async () => (await import('./tools/stoichiometry.ts')).StoichiometryComponent,
  },
  InjectorsRating: {
    id: 11,
    spellings: ['Injectorsrating', 'injectorsrating', 'injectorsRating'],
    heading: 'محاسبه انژکتور (Injector Flow Rate)',
    title: 'محاسبه ی حجم انژکتور انژکتور (Injector Rating) | duviz evar',
    load: async () => (await import('./tools/injectors-rating.ts')).InjectorsRatingComponent,
  },
  Runner: {
    id: 12,
    spellings: ['runner'],
    heading: 'محاسبه قطر و طول رانر منیفولد',
    title: 'محاسبه قطر و طول رانر منیفولد | duviz evar',
    load: async () => (await import('./tools/runner.ts')).RunnerComponent,
  },
  Tu5Clearance: {
    id: 13,
    spellings: ['Tu5clearance', 'tu5clearance', 'tu5Clearance'],
    heading: 'اندازه و محاسبات تیو5 (Tu5jp4)',
    title: 'اندازه و محاسبات تیو5 (Tu5jp4) | duviz evar',
    // This module also holds the pages of DaewooEspero and M15. Whichever of the three opens first
    // loads it, and the others then find it already there.
    load: async () => (await import('./tools/engine-sheets.ts')).Tu5ClearanceComponent,
  },
  Turbo: {
    id: 14,
    spellings: ['turbo'],
    heading: 'محاسبه سایز توربو (Turbo Flow Rate)',
    title: 'محاسبه سایز توربو | duviz evar',
    // CustomTurbo has the same heading in the toolbar but an id, a path and a title of its own, so
    // access to one says nothing about access to the other.
    load: async () => (await import('./tools/turbo.ts')).TurboComponent,
  },
  WhpToHp: {
    id: 15,
    spellings: ['WHPTOHP', 'WhptoHp', 'WhpTohp', 'Whptohp', 'whptohp', 'whptoHp', 'whpToHp'],
    heading: 'تبدیل توان سر چرخ به اسب بخار سره میل لنگ (Whp to Hp)',
    title: 'تبدیل توان سر چرخ به اسب بخار سره میل لنگ  (Whp to Hp) | duviz evar',
    load: async () => (await import('./tools/whp-to-hp.ts')).WhpToHpComponent,
  },
  Lambda: {
    id: 16,
    spellings: ['lambda'],
    heading: 'محاسبه جدول لامبدا (Lambda - Remap)',
    title: 'محاسبه لامبدا (Lambda) - نسبت سوخت به به هوا (AFR) | duviz evar',
    share: true,
    load: async () => (await import('./tools/lambda.ts')).LambdaComponent,
  },
  RequiredFuel: {
    id: 17,
    spellings: ['Requiredfuel', 'requiredfuel', 'requiredFuel'],
    heading: 'محاسبه Required Fuel',
    title: 'محاسبه RequiredFuel - duviz evar',
    load: async () => (await import('./tools/required-fuel.ts')).RequiredFuelComponent,
  },
  Inc: {
    id: 18,
    spellings: ['INC', 'inc'],
    heading: 'تبدیل فایل inc',
    title: 'محاسبه Inc - duviz evar',
    share: true,
    load: async () => (await import('./tools/inc.ts')).IncPage,
  },
  Headers: {
    id: 19,
    spellings: ['headers'],
    heading: 'محاسبات هدرز (Header Size)',
    title: 'محاسبات هدرز (Header Size) | duviz evar',
    load: async () => (await import('./tools/headers.ts')).HeadersPage,
  },
  GearRatio: {
    id: 20,
    spellings: ['Gearratio', 'gearratio', 'gearRatio'],
    heading: 'نسبت دنده (Gear Ratio)',
    title: 'محاسبه ی نسبت دنده (Gear Ratio) | duviz evar',
    about: 'محاسبه ی محاسبه ی نسبت دنده (Gear Ratio) | duviz evar',
    load: async () => (await import('./tools/gear-ratio.ts')).GearRatioComponent,
  },
  IntakeFlow: {
    id: 21,
    spellings: ['Intakeflow', 'intakeFlow'],
    heading: 'محاسبه جریان هوا موتور (Intake Flow)',
    title: 'محاسبه جریان هوا (IntakeFlow) - duviz evar',
    about: 'محاسبه جریان هوا موتور (IntakeFlow) - duviz evar',
    share: true,
    // The class and the file may be named differently from the path. The key alone decides the
    // address, so renaming the class changes this line and no link.
    load: async () => (await import('./tools/intake-flow.ts')).CFMPage,
  },
  CamTiming: {
    id: 22,
    spellings: ['Camtiming', 'camtiming', 'camTiming'],
    heading: 'محاسبه تایمینگ میل سوپاپ (Cam Timing)',
    title: 'محاسبه تایمینگ میل سوپاپ (CamTiming) - duviz evar',
    load: async () => (await import('./tools/cam-timing.ts')).CamTimingPage,
  },
  CustomTurbo: {
    id: 23,
    spellings: ['Customturbo', 'customturbo', 'customTurbo'],
    heading: 'محاسبه سایز توربو (Turbo Flow Rate)',
    title: 'محاسبه سایز توربو سفارشی (Custom Turbo) | duviz evar',
    load: async () => (await import('./tools/custom-turbo.ts')).Turbo2Page,
  },
  DaewooEspero: {
    id: 24,
    spellings: [],
    heading: 'محاسبات دوو اسپرو (Daewoo Espero)',
    title: 'محاسبات دوو اسپرو (DaewooEspero) - duviz evar',
    // With no other spellings, this tool answers to its key alone, written exactly so.
    load: async () => (await import('./tools/engine-sheets.ts')).DaewooEsperoPage,
  },
  AtmosphericPressure: {
    id: 25,
    spellings: ['Atmosphericpressure', 'atmosphericpressure', 'atmosphericPressure'],
    heading: 'محاسبه فشار هوا (Atmospheric Pressure)',
    title: 'محاسبه فشار هوای اتمسفر (Atmospheric Pressure) - duviz evar',
    load: async () => (await import('./tools/atmospheric-pressure.ts')).AtmosphericPressurePage,
  },
  Speedometer: {
    id: 26,
    spellings: ['speedometer'],
    heading: 'سرعت سنج (Speedometer)',
    title: 'سرعت سنج (Speedometer) - duviz evar',
    load: async () => (await import('./tools/speedometer.ts')).SpeedometerPage,
  },
  Gyroscope: {
    id: 27,
    spellings: ['gyroscope'],
    heading: 'ژیروسکوپ (Gyroscope)',
    title: 'ژیروسکوپ (Gyroscope) - duviz evar',
    load: async () => (await import('./tools/gyroscope.ts')).GyroscopePage,
  },
  RodRatio: {
    id: 28,
    spellings: ['rodratio', 'rodRatio'],
    heading: 'ضریب شاتون (RodRatio)',
    title: 'ضریب شاتون (RodRatio) - duviz evar',
    load: async () => (await import('./tools/rod-ratio.ts')).RodRatioPage,
  },
  ValveSpringRate: {
    id: 29,
    spellings: ['Valvespringrate', 'valvespringrate', 'valvespringRate', 'valveSpringRate'],
    heading: 'نرخ فنر سوپاپ (Valve Spring Rate)',
    title: 'نرخ فنر سوپاپ (ValveSpringRate) - duviz evar',
    load: async () => (await import('./tools/valve-spring-rate.ts')).ValveSpringRatePage,
  },
  InjectorResistor: {
    id: 30,
    spellings: ['Injectorresistor', 'injectorresistor', 'injectorResistor'],
    heading: 'محاسبه مقاومت انژکتور (Injector Resistor)',
    title: 'محاسبه مقاومت انژکتور (Injector Resistor) - duviz evar',
    load: async () => (await import('./tools/injector-resistor.ts')).InjectorResistorPage,
  },
  M15: {
    id: 31,
    spellings: ['m15'],
    heading: 'اندازه و محاسبات تیبا (M15)',
    title: 'محاسبات تیبا (Tiba M15) - duviz evar',
    load: async () => (await import('./tools/engine-sheets.ts')).M15Page,
  },
} satisfies Record<string, Tool>;

/**
 * The union of the keys above, such as 'Dwell' or 'Turbo'. It stays this narrow because
 * `satisfies` checks the entries without widening them; annotating `tools` as a record of strings
 * would turn this type into plain `string`, and a mistyped path would compile.
 */
export type ToolPath = keyof typeof tools;
