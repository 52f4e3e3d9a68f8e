/*
 * Checks the small formatting and parsing rules by fixed examples, and the hand-made solar
 * calendar also against Intl, day by day.
 */
import { isNew, persianDate, timeOfDay } from './dates.ts';
import { latinDigits, leadingInt, rial } from './numbers.ts';
import { pagerItems } from './pager.ts';
import { plainText } from './texts.ts';

describe('small rules', () => {
  it('writes dates of the solar calendar', () => {
    // Month 2 is March. The day is number 512,070 of the solar count, which gives year 1403 and
    // day 0 of that year, hence 1/1.
    expect(persianDate(new Date(2024, 2, 20))).toBe('1403/1/1');
    // In a zone west of Greenwich the last value falls in the year 0, which is no date either.
    const none = ['no date', null, '0001-01-01T00:00:00', '0001-01-01T00:00:00Z'];
    expect(none.map((value) => persianDate(value) + timeOfDay(value))).toEqual(['', '', '', '']);
  });

  it('agrees with the browser’s solar calendar on every day from 1920 to 2100, early and late', () => {
    const solar = new Intl.DateTimeFormat('en-u-ca-persian');
    for (let day = 0; day < 180 * 365; day++) {
      // Date carries a day beyond the month over into later months and years. Half past midnight
      // and 23:30 take turns, so an error in the time zone offset shows at either end of a day.
      const date = new Date(1920, 0, day, day % 2 ? 23 : 0, 30);
      const [month, dayOfMonth, year] = solar.format(date).match(/\d+/g)!;
      if (persianDate(date) !== `${year}/${month}/${dayOfMonth}`) expect.fail(`${date} is not ${persianDate(date)}`);
    }
  });

  it('calls things new for thirty days', () => {
    // The extra second makes the value slightly younger than the days named: 30 gives 29 whole
    // days and is new, 30.1 gives 30 and is not.
    const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000 + 1000).toISOString();
    expect([daysAgo(30), daysAgo(30.1), ''].map(isNew)).toEqual([true, false, false]);
  });

  it('reads and writes numbers', () => {
    expect(latinDigits('۰۱۲۳۴۵۶۷۸۹٠١٢٣٤٥٦٧٨٩a')).toBe('01234567890123456789a');
    expect(['12abc', '12.7', 'abc', undefined, '-3'].map(leadingInt)).toEqual([12, 12, 0, 0, -3]);
    expect([1234567, -123456, 999.5, null].map(rial)).toEqual(
      ['1,234,567', '-123,456', '1,000', '0'].map((digits) => `${digits} تومان`),
    );
  });

  it.each([
    ['<p>نیم&nbsp;بار <b>&#34;بوست&#x22;</b></p>', 'نیم بار "بوست"'],
    ['&laquo;می&zwnj;سازیم&raquo; &amp; &lt;تنظیم&gt; &amp;#34; &other;', '«می\u200cسازیم» & <تنظیم> &#34; &other;'],
    ['AFR < 12', 'AFR < 12'],
    [null, ''],
  ])('the words of %s are %s', (html, words) => expect(plainText(html)).toBe(words));

  // A page beyond the end is drawn from the last one: 8 of 5 has the neighbours 4 and 5, and none
  // is current.
  it.each([
    [1, 5, '1 2 ... 5'],
    [3, 5, '1 ... 2 3 4 ... 5'],
    [5, 5, '1 ... 4 5'],
    [1, 1, '1'],
    [1, 0, ''],
    [8, 2, '1 2'],
    [8, 5, '1 ... 4 5'],
  ])('page %i of %i reads %s', (page, count, text) => {
    const items = pagerItems(page, count).map((item) => (item === '...' ? item : item.page));
    expect(items.join(' ')).toBe(text);
  });
});
