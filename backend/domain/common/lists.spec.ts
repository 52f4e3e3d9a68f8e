/*
 * Checks that contains ignores Arabic or Persian letter forms, digit shapes, case and blanks, yet
 * still tells 48 from 49.
 */
import { expect, it } from 'vitest';
import { contains } from './lists.ts';

it.each([
  ['تيونينگ', 'آموزش تیونینگ پیشرفته', true],
  ['كيت', 'کیت کلاچ', true],
  ['میل سوپاپ', 'میل‌سوپاپ تقویتی', true],
  ['میلسوپاپ', 'میل سوپاپ', true],
  ['kv۴۹', 'توربوشارژر KV49', true],
  ['35', 'فرمان گود ۳۵ سانتی', true],
  ['kv۴۸', 'توربوشارژر KV49', false],
])('searching "%s" in "%s" finds it: %s', (search, text, isFound) => {
  expect(contains(search, text)).toBe(isFound);
});
