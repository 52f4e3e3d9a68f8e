/*
 * Ready-made questions that several tools can ask in the same words and with the same limits, so a
 * change here reaches each tool that uses the constant. They are plain descriptions without any
 * typed value; `figures` copies them and adds the name, which is the key under which a tool lists
 * them. `square` works at the other end, turning an answered size into the shape that a table is
 * built from.
 */
import type { TableShape } from '../../../rules/tuning/table.ts';
import { type Input, choice, figure } from './figures.ts';

/**
 * The spread comes first, so that 'number' replaces the 'decimal' that `figure` sets. A count
 * starts at 16 and runs from 4 to 50.
 */
const count = (label: string, icon: string, help: string): Input<number> => ({
  ...figure(label, 16, [4, 50], icon, help),
  type: 'number',
});

/**
 * By their labels `x` counts the rows and `y` the columns, so swapping them would turn the table
 * on its side.
 */
export const rowsAndColumns = {
  x: count('تعداد سطر جدول', 'ellipsis-vertical-outline', 'تعداد سطر های جدول یا همان x جدول میباشد'),
  y: count('تعداد ستون جدول', 'ellipsis-horizontal-outline', 'تعداد ستون های جدول یا همان y جدول میباشد'),
};

/** For the tables that are square. */
export const tableSize = choice(
  'ابعاد جدول',
  16,
  [16, 12, 9, 8].map((size) => [size, `${size}*${size}`]),
);

/**
 * For use on the answers of a form that asks `tableSize`: a size of 12 gives `x` 12 and `y` 12.
 * The other figures pass through unchanged, and `tableSize` stays among them.
 */
export const square = <Figures extends { tableSize: number } & Omit<TableShape, 'x' | 'y'>>(figures: Figures) => ({
  ...figures,
  x: figures.tableSize,
  y: figures.tableSize,
});

export const engineType = choice<'piston' | 'rotary'>('نوع موتور', 'piston', [
  ['piston', 'پیستونی'],
  ['rotary', 'روتاری'],
]);

export const sto = figure(
  'ضریب استوکیومتری',
  14.7,
  [0, 60],
  'flask-outline',
  'ضریب استوکیومتری سوخت مصرفی. برای بنزین معمولی 14.7',
);

/**
 * The limits are much wider than the usual 700 to 1300 that the help text mentions, which leaves
 * room for unusual engines.
 */
export const idleRpm = figure(
  'دور آرام (RPM)',
  900,
  [300, 9000],
  'speedometer-outline',
  'دور موتور در زمانی که پدال گاز رها است را وارد کنید. معمولا عددی بین 700 الی 1300',
);

export const idleVacuum = figure(
  'وکیوم دور آرام (in·Hg)',
  24,
  [5, 30],
  'pulse-outline',
  'خلا بیکار تخمین زده شده برحسب Hg. برای موتور استوک حدود 24 - برای خودروی تقویت شهری حدود 15 - برای خودروی مسابفاتی حدود 10',
);

/**
 * The last argument replaces the default placeholder, so the hint reads 6000 although the field
 * starts at 7000.
 */
export const rpmRedline = figure(
  'دور موتور کاتاف',
  7000,
  [3000, 20000],
  'speedometer-outline',
  'بیشترین دور موتور تعیین شده برای خودرو که در محدوده قرمز صفحه کیلومتر نشان داده میشود',
  '6000',
);

/** What is read off a dyno sheet. */
export const dyno = {
  peakHp: figure('اوج توان (HP)', 100, [30, 20000], 'flame-outline', 'بیشینه ی توان موتور در سر فلایول برحسب اسب بخار'),
  peakHpRpm: figure(
    'دوره موتوره اوج توان',
    5000,
    [2000, 20000],
    'speedometer-outline',
    'دور موتوری که بیشینه ی توان موتور در آن بدست آمده است',
  ),
  peakTorqu: figure(
    'اوج گشتاور (Nm)',
    170,
    [20, 30000],
    'cog-outline',
    'بیشینه ی گشتاور موتور در سر فلایول برحسب نیوتن متر',
  ),
  peakTorquRpm: figure(
    'دوره موتوره اوج گشتاور',
    3000,
    [1000, 20000],
    'speedometer-outline',
    'دور موتوری که بیشینه ی گشتاور موتور در آن بدست آمده است',
  ),
  engineVolum: figure('حجم موتور (cc)', 2000, [600, 20000], 'cube-outline', 'حجم موتور بر حسب سی سی'),
};

/** The boost that an engine has. */
export const boost = figure(
  'بوست توربو (PSI)',
  0,
  [0, 200],
  'rocket-outline',
  'اگر خودرو تنفس طبیعی است و توربو یا سوپرشارژ ندارد،مقدار صفر وارد شود. در غیر این صورت بیشترین فشار هوایی که توربو یا سوپرشارژ به موتور اعمال میکند وارد شود بر حسب پی اس آی',
);

/** The boost that a turbo is sought for. */
export const wantedBoost = {
  ...boost,
  min: 1,
  help: 'بوست یا همان فشار هوایی که قصد دارید با توربو اعمال کنید برحسب psi',
};

/**
 * The range begins at 1, which keeps zero out of formulas that divide by this pressure.
 */
export const atm = figure(
  'فشار هوا (PSI)',
  14.7,
  [1, 300],
  'cloud-outline',
  'فشار هوای محیط برحسب psi. در سطح دریا برابر با 14.7 است و در ارتفاعات کمتر میشود',
);

/** The mark before "°C" lets it read from the left, as after a letter. */
export const temp = figure(
  'دمای هوای منیفولد (\u200e°C)',
  50,
  [-40, 200],
  'thermometer-outline',
  'دمای هوای منیفولد برحسب درجه سانتیگراد. معمولا بین 40 الی 60 درجه میباشد.',
);
