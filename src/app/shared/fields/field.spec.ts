/*
 * Pins down what a typed text means and which values a field accepts. The first suites go from
 * text to value, where null stands for an empty box and NaN for something that is no number; the
 * last one puts values straight into `problemOf`.
 */
import { typedNumber } from '../../rules/numbers.ts';
import { type Field, problemOf, typedValue } from './field.ts';

type Line = Omit<Field<{ value: unknown }>, 'name' | 'label'>;
/**
 * The model has a single property, so a case gives only the rules that matter to it.
 */
const problem = (line: Line, value: unknown) => problemOf({ name: 'value', label: '', ...line }, { value });

describe('a typed number', () => {
  it.each([
    ['۲۵۰۰٫۵', 2500.5],
    ['-12', -12],
    ['1,250,000', 1_250_000],
    [' ', null],
    // Half a unit or one point two, one and a half or fifteen: nobody knows.
    ['1/2', Number.NaN],
    ['1,5', Number.NaN],
    ['0x10', Number.NaN],
    ['12a', Number.NaN],
  ])('%j is %d', (text, number) => expect(typedNumber(text)).toBe(number));
});

describe('a box for whole numbers or amounts', () => {
  // A point counts as a separator only between proper groups of three: "38.500.000" is 38500000,
  // but "2500.000" begins with four digits and "0.500" with a lone zero, so both give NaN.
  it.each([
    ['۲۵۰.۰۰۰', 250_000],
    ['38.500.000', 38_500_000],
    ['۳۸،۵۰۰،۰۰۰', 38_500_000],
    ['۱٬۰۰۰', 1000],
    ['1,250,000', 1_250_000],
    ['1 250 000', 1_250_000],
    ['\u2066۱٬۰۰۰\u2069\u200f', 1000],
    ['-1.000', -1000],
    ['2500', 2500],
    [' ', null],
    // Points that part no thousands, and what may be meant in two ways.
    ['2.5', Number.NaN],
    ['2500.000', Number.NaN],
    ['2500.', Number.NaN],
    ['0.500', Number.NaN],
    ['۲۵۰٫۰۰۰', Number.NaN],
    ['1,250.000', Number.NaN],
    ['12a', Number.NaN],
  ])('takes %j for %d', (text, number) => {
    // Both types must read a text alike. `toEqual` holds NaN equal to NaN.
    expect([typedValue({ type: 'number' }, text), typedValue({ type: 'amount' }, text)]).toEqual([number, number]);
  });

  it('leaves points to the boxes for decimals', () => {
    // The same text in a box for whole numbers would mean 2500.
    expect(typedValue({ type: 'decimal' }, '۲.۵۰۰')).toBe(2.5);
  });
});

describe('digits', () => {
  // A phone number loses its separators, and +98 or 0098 becomes a leading 0. "912 345 678" is too
  // short for that and stays as typed.
  it.each<[Line['type'], string, string]>([
    ['digits', '۱۲:۳۰', '12:30'],
    ['digits', '۱٫۵ GB', '1.5 GB'],
    ['tel', '٠٠۱۲', '0012'],
    ['tel', '+98 912 345 6789', '09123456789'],
    ['tel', '۰۰۹۸۹۱۲-۳۴۵-۶۷۸۹', '09123456789'],
    ['tel', '0912 345 6789', '09123456789'],
    ['tel', '912 345 678', '912 345 678'],
    ['text', 'پژو ۲۰۶', 'پژو ۲۰۶'],
    ['latin', 'فیلم۱.mp4', 'فیلم۱.mp4'],
  ])('typed as %s, %j is %j', (type, text, value) => expect(typedValue({ type }, text)).toBe(value));
});

describe('a field', () => {
  const cities = () => [{ value: 3, text: '' }];

  // -12 is refused because no `min` allows it, and 4 because it is not among the options.
  it.each<[Line, unknown]>([
    [{ type: 'number' }, 2500.5],
    [{ type: 'number' }, -12],
    [{ type: 'decimal' }, Number.NaN],
    [{ type: 'amount', min: 1 }, 0],
    [{ type: 'number', required: true }, null],
    [{ max: 3 }, 'abcd'],
    [{ type: 'url' }, 'example.com/a.png'],
    [{ type: 'date', max: '2026-01-01' }, '2026-01-02'],
    [{ type: 'select', required: true, options: cities }, 4],
  ])('%j refuses %j', (line, value) => expect(problem(line, value)).toBeTruthy());

  // Limits give way in these cases: an optional empty text ignores `min`, a date is cut to its day
  // before it is compared, and a folded field may be empty even if it is checked.
  it.each<[Line, unknown]>([
    [{ type: 'number', required: true, min: 0 }, 0],
    [{ type: 'decimal' }, -0.5],
    [{ min: 5 }, ''],
    [{ type: 'checkbox', required: true }, false],
    [{ type: 'date', max: '2026-01-01' }, '2026-01-01T00:00:00'],
    [{ type: 'solarDate', max: '1400-01-01' }, '1405-01-01'],
    [{ type: 'select', required: true, options: cities }, 3],
    [{ required: true, isShown: () => false }, ''],
    [{ type: 'amount', required: true, isShown: () => false, isCheckedWhenFolded: true }, null],
  ])('%j takes %j', (line, value) => expect(problem(line, value)).toBeUndefined());
});
