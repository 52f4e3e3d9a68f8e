/*
 * Describes the tool menu once, in `grid`, and derives a second arrangement, `list`, from it.
 * Paths, icons and sign-in marks therefore agree in both, while order and some labels differ. The
 * derivation relies partly on the position of entries in `grid`, so reordering that array can
 * change labels in `list`.
 */
import type { ToolPath } from './tools.ts';

export interface MenuEntry {
  path: ToolPath;
  label: string;
  /**
   * Kept apart from the label so that it can be shown separately; entries such as `RequiredFuel`
   * have none.
   */
  tag?: string;
  icon: string;
  /** For a visitor it leads straight to the sign-in page. */
  signInFirst?: boolean;
  /**
   * Sets apart the two turbo entries, which share their label and icon.
   */
  look?: 'outlined' | 'filled';
}

/** The hub's menu as tiles. The gyroscope has an address only. */
export const grid: readonly MenuEntry[] = [
  { path: 'VE', label: 'راندمان حجمی', tag: '(VE)', icon: 'cube-outline' },
  { path: 'AFR', label: 'نسبت سوخت به هوا', tag: '(AFR)', icon: 'flame-outline' },
  { path: 'Lambda', label: 'جدول لامبدا', tag: '(Lambda - Remap)', icon: 'analytics-outline' },
  { path: 'Spark', label: 'زاویه جرقه', tag: '(Spark)', icon: 'flash-outline' },
  { path: 'Stoichiometry', label: 'نسبت استوکیومتری', tag: '(Stoich)', icon: 'flask-outline' },
  { path: 'InjectorsRating', label: 'سایز انژکتور', tag: '(Inj Flow)', icon: 'eyedrop-outline' },
  { path: 'RequiredFuel', label: 'Required Fuel', icon: 'water-outline' },
  { path: 'GearRatio', label: 'نسبت دنده', tag: '(Gear Ratio)', icon: 'cog-outline', signInFirst: true },
  { path: 'Dwell', label: 'زمان شارژ کویل', tag: '(Dwell)', icon: 'battery-charging-outline', signInFirst: true },
  { path: 'Throttle', label: 'دریچه گاز', tag: '(Throttle)', icon: 'filter-circle-outline', signInFirst: true },
  { path: 'HP', label: 'مبدل توان و گشتاور', tag: '(Converter)', icon: 'swap-horizontal-outline', signInFirst: true },
  { path: 'Runner', label: 'قطر و طول رانر منیفولد', tag: '(Manifold)', icon: 'git-network-outline' },
  { path: 'Headers', label: 'هدرز', tag: '(Header Size)', icon: 'git-merge-outline' },
  { path: 'IntakeFlow', label: 'جریان هوا موتور', tag: '(Intake Flow)', icon: 'funnel-outline' },
  { path: 'CamTiming', label: 'تایمینگ میل سوپاپ', tag: '(Cam Timing)', icon: 'timer-outline' },
  { path: 'Tu5Clearance', label: 'اندازه و محاسبات تیو5', tag: '(Tu5jp4)', icon: 'car-outline' },
  { path: 'M15', label: 'اندازه و محاسبات تیبا', tag: '(M15)', icon: 'car-outline' },
  { path: 'DaewooEspero', label: 'محاسبات دوو اسپرو', tag: '(Daewoo Espero)', icon: 'car-sport-outline' },
  { path: 'WhpToHp', label: 'تلفات توان', tag: '(Whp to Hp)', icon: 'trending-down-outline' },
  { path: 'AtmosphericPressure', label: 'فشار هوا', tag: '(Atmospheric Pressure)', icon: 'cloud-outline' },
  { path: 'Speedometer', label: 'سرعت سنج', tag: '(Speedometer)', icon: 'speedometer-outline' },
  { path: 'Inc', label: 'فایل', tag: 'Inc', icon: 'document-text-outline' },
  { path: 'ValveSpringRate', label: 'نرخ فنر سوپاپ', tag: 'VSR', icon: 'barbell-outline' },
  { path: 'InjectorResistor', label: 'مقاومت انژکتور', tag: 'Injector Resistor', icon: 'git-commit-outline' },
  { path: 'RodRatio', label: 'ضریب شاتون', tag: '(Rod Ratio)', icon: 'calculator-outline' },
  { path: 'CustomTurbo', label: 'محاسبه سایز توربو', icon: 'aperture-outline', look: 'outlined' },
  { path: 'Turbo', label: 'محاسبه سایز توربو', icon: 'aperture-outline', look: 'filled' },
];

// prettier-ignore
const listOrder: readonly ToolPath[] = [
  'GearRatio', 'Dwell', 'Throttle', 'HP', 'VE', 'AFR', 'Lambda', 'Spark', 'Stoichiometry', 'InjectorsRating',
  'Runner', 'Headers', 'IntakeFlow', 'RodRatio', 'CamTiming', 'Tu5Clearance', 'M15', 'DaewooEspero',
  'WhpToHp', 'RequiredFuel', 'AtmosphericPressure', 'Speedometer', 'Inc', 'ValveSpringRate',
  'InjectorResistor', 'Turbo', 'CustomTurbo',
];

/** The same menu as it used to be, for those who know it by heart: the runner had no tag, and these had theirs unmarked. */
const unmarked = grid.slice(12, 22);
/**
 * Follows `listOrder` alone, so an entry added only to `grid` would not turn up here. Changed
 * entries are copies, which keeps the tiles of `grid` as they are.
 */
export const list: readonly MenuEntry[] = listOrder.map((path) => {
  // The assertion holds as long as each path in `listOrder` has its entry in `grid`; a path
  // without one would put undefined into the menu.
  const entry = grid.find((each) => each.path === path)!;
  // Runner stands at index 11, just before the slice that starts at 12, so it loses its tag here
  // without having it joined to the label.
  if (path === 'Runner') return { ...entry, tag: undefined };
  // The slice holds the very objects of `grid`, so `includes` can compare by identity. It covers
  // indexes 12 to 21, `Headers` to `Inc`, and each of these needs a tag, or its label would end in
  // "undefined". `Headers` gets its label followed by "(Header Size)" and no separate tag;
  // `ValveSpringRate` at index 22 keeps its own. An entry inserted into `grid` further up shifts
  // this range.
  return unmarked.includes(entry) ? { ...entry, label: `${entry.label} ${entry.tag}`, tag: undefined } : entry;
});
