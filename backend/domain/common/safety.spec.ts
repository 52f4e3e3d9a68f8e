/*
 * Holds `safeHtml` and `isAddress` to tables of input and expected result.
 */
import { expect, it } from 'vitest';
import { isAddress } from './checks.ts';
import { safeHtml } from './html.ts';

// Text without tags comes back as it was, `<` and `&` included, while an unfinished tag at the end
// is cut off and leaves 'a '.
it.each([
  ['<p onclick="x()">سلام&nbsp;دنیا<script>x()</script></p>', '<p>سلام\u00a0دنیا</p>'],
  ['<a href="javascript:x()">a</a><iframe src="https://a.example"></iframe>', '<a>a</a>'],
  ['<img src="data:image/svg+xml;base64,AA" /><img src="x" onerror="x()" />', ''],
  ['<p class="ion-page" style="position:fixed" align="center">a</p>', '<p align="center">a</p>'],
  ['AFR < 12 & "بوست" > 1', 'AFR < 12 & "بوست" > 1'],
  ['a <img src=x onerror=x() ', 'a '],
])('stores %s as %s', (html, stored) => {
  expect(safeHtml(html)).toBe(stored);
});

// Output must equal input, so `start`, `colspan`, `controls` and the `&amp;` inside an address
// have to survive.
it('keeps what the editor writes', () => {
  const html =
    '<h2 dir="rtl">می‌خواهم</h2><ol start="2"><li><strong>۱</strong> <a href="https://a.example/?a=1&amp;b">ب</a></li></ol><table><tbody><tr><td colspan="2">۲</td></tr></tbody></table><video src="/a.mp4" controls></video><img src="data:image/png;base64,AA" alt="پ" />';
  expect(safeHtml(html)).toBe(html);
});

// Browsers read `\` as `/` and drop tabs, so those two rows amount to `//a.example`, another host.
it.each([
  ['https://a.example/a b.png', true],
  ['/assets/a.png', true],
  ['assets/a.png', true],
  ['javascript:x()', false],
  ['data:text/html,a', false],
  ['//a.example', false],
  ['/\\a.example', false],
  ['/\t/a.example', false],
  ['https://', false],
])('takes %j for an address: %s', (address, expected) => {
  expect(isAddress(address)).toBe(expected);
});
