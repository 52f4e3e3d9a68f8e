/*
 * Drives one mounted editor through stored texts, pasted texts and single keys, and compares the
 * HTML that comes out of it. A case first lays its own text with `lay`, then changes it through a
 * command, a paste or the view's handlers, and last reads the state with `htmlOf`. The comparisons
 * are of whole strings, so the order of attributes and every empty line count as much as the
 * words.
 */
import { htmlOf, lay, startPaper } from './html-paper.ts';

/**
 * All cases share this editor, and its text and selection outlive a case. A case therefore has to
 * call `lay` before anything else, or it would go on in the text of the one before.
 */
const editor = startPaper(document.body.appendChild(document.createElement('div')), '', () => undefined);

/** Opens a stored text and types a sign at its end. */
function edited(stored: string): string {
  lay(editor, stored);
  // The last position inside the last block: with `<p>آخر</p>` alone the content has size 5 (three
  // letters and two edges), and 4 is right behind the last letter. So the stored text has to end
  // with a line that can take words.
  editor.commands.insertContentAt(editor.state.doc.content.size - 1, '!');
  return htmlOf(editor.state);
}

// These come back exactly as they were stored. The sign is typed into a line added behind them, so
// a difference can only come from reading, keeping or writing the text.
it.each([
  '<p><img src="./assets/images/avatar.jpg"><img src="a.png" alt="پ" width="20"></p>',
  ...['c/12', '../c/12', '?page=2', '//a.example', 'https://a.example', 'tel:1', 'tg://resolve?domain=a'].map(
    (address) => `<p><a href="${address}">دوره</a> <a href="${address}" rel="nofollow" target="_self">دیگر</a></p>`,
  ),
  '<p><s>قدیم</s> m<sup>2</sup> CO<sub>2</sub></p><hr>',
  '<h1>یک</h1><h4>چهار</h4>',
  '<table><tbody><tr><th colspan="2">پیچ</th></tr><tr><td>M8</td><td align="center" dir="ltr">25 Nm</td></tr></tbody></table>',
  '<table><tbody><tr><td><p>یک</p><p>دو</p></td><td><ul><li>سه</li></ul></td><td></td></tr></tbody></table>',
  '<p><video src="https://a.example/1.mp4" controls=""></video><audio controls=""><source src="a.mp3" type="audio/mpeg"></audio></p>',
  '<ol start="3"><li>یک<ul><li>الف</li><li>ب</li></ul></li><li>دو</li></ol>',
  '<p align="justify">راست</p><p dir="ltr">AFR = 14.7</p><h2 align="center">وسط</h2>',
  '<p><font color="red" size="5">بزرگ <font color="blue">آبی</font></font> <small>ریز</small> <mark>نشان</mark> <code>x &lt; 1</code></p>',
  '<p><a href="a"><strong>ب</strong></a> <em>پ</em></p>',
  '<pre>  a\n\n    b</pre>',
  '<dl><dt>AFR</dt><dd>نسبت هوا</dd><dd>به سوخت</dd></dl>',
  '<details><summary>بیشتر</summary>متن</details>',
  '<figure><img src="a.png"><figcaption>شرح</figcaption></figure>',
  '<blockquote>نقل</blockquote><blockquote><p>یک</p><p>دو</p></blockquote>',
  '<p>یک</p><p><br></p><p>دو<br>سه<br><br></p>',
  '<p>x<sup>2<sup>3</sup></sup> <strong dir="ltr">(a + b)</strong> <a href="tel:1" dir="ltr">+98 21</a></p>',
  '<p><font color="red">متن <a href="a">پیوند</a></font> <a href="a"><font color="red">پیوند</font></a></p>',
  '<p hidden="">یادداشت</p><blockquote><table><tbody><tr><td>۱</td></tr></tbody></table></blockquote>',
])('keeps %s when something is typed behind it', (stored) => {
  expect(edited(`${stored}<p>آخر</p>`)).toBe(`${stored}<p>آخر!</p>`);
});

// In the first case the rows are 9, 2 and 1 columns long. `evenRows` lets no last cell reach
// beyond all others, which gives a length of 2: the first colspan shrinks from 9 to 2, and the
// last row gets an empty cell. In the second the table takes over `dir` but not `align="right"`,
// which would let text run beside it.
it.each([
  [
    'a table of uneven rows',
    '<table><tr><td colspan="9">یک</td></tr><tr><td>دو</td><td>سه</td></tr><tr><td>چهار</td></tr></table>',
    '<table><tbody><tr><td colspan="2">یک</td></tr><tr><td>دو</td><td>سه</td></tr><tr><td>چهار</td><td></td></tr></tbody></table>',
  ],
  [
    'what a box aligns',
    '<center>یک<br><b>دو</b></center><div dir="ltr" align="right">A<table><tr><td>1</td></tr></table></div>',
    '<p align="center">یک<br><strong>دو</strong></p><p align="right" dir="ltr">A</p><table dir="ltr"><tbody><tr><td>1</td></tr></tbody></table>',
  ],
  [
    'lines in headings, and empty ones',
    '<h2><center>یک</center></h2><p><ul><li>دو</li></ul></p><p><a href="a"><h3>سه</h3></a></p><picture><source srcset="a"><img src="a"></picture>',
    '<h2 align="center">یک</h2><ul><li>دو</li></ul><h3><a href="a">سه</a></h3><p><img src="a"></p>',
  ],
])('brings %s into order', (_, stored, written) => {
  expect(edited(`${stored}<p>آخر</p>`)).toBe(`${written}<p>آخر!</p>`);
});

// The link goes but its word stays, while the picture goes as a whole. Browsers skip a line end
// within an address, so `java\nscript:` means the same as without it.
it.each(['javascript:x()', 'java\nscript:x()', 'file:///a.png', 'cid:1'])('drops the address %s', (address) => {
  expect(edited(`<p><a href="${address}">دوره</a><img src="${address}"></p><script>x()</script>`)).toBe('<p>دوره!</p>');
});

/**
 * Two cells are the fewest with which `pastedPage` leaves a table a table; a single one becomes
 * words.
 */
const range = '<table><tbody><tr><td>M8</td><td>25</td></tr></tbody></table>';

/** A line of a list, as a word processor copies it. */
const item = (sign: string, words: string, level = 1, name = 'MsoListParagraph') =>
  `<p class="${name}" style="${level && `mso-list:l0 level${level} lfo1`}"><span style="mso-list:Ignore">${sign}</span>${words}</p>`;

// The level 0 in `item` leaves out the `mso-list` style of the line, so the level is read from the
// class: 2 from `MsoListNumber2`, and 1 from `MsoListBullet`, which has no digit.
it.each([
  ['a cell as a word', '<table><tr><td>M8</td></tr></table>', '<p>پیش M8پس</p>'],
  ['a range as a table, and goes on behind it', range, `<p>پیش </p>${range}<p>پس</p>`],
  ['a heading without the start of the list behind it', '<h2>یک</h2><ul><li></li></ul>', '<p>پیش یکپس</p>'],
  [
    'what a table lays out',
    `<table><tr><td>یک${range}</td><td>دو</td></tr></table>`,
    `<p>پیش یک</p>${range}<p>دوپس</p>`,
  ],
  [
    'no colours and sizes',
    '<p align="center"><font color="red"><b>یک</b></font></p>',
    '<p>پیش <strong>یک</strong>پس</p>',
  ],
  [
    'no weight that means none',
    '<b style="font-weight:normal;" id="a"><span style="font-weight:700">یک</span> دو</b>',
    '<p>پیش <strong>یک</strong> دوپس</p>',
  ],
  [
    'the lines of a message',
    '<span style="white-space: pre-wrap;">یک\nدو <img alt="😀" src="a.png"></span>',
    '<p>پیش یک<br>دو 😀پس</p>',
  ],
  [
    'lines that stand deeper in it',
    '<div style="white-space: break-spaces;"><span>یک\nدو</span></div>',
    '<p>پیش یک<br>دوپس</p>',
  ],
  [
    'emoji pictures as letters, but no photos',
    '1️⃣ 🇮🇷 😀'
      .split(' ')
      .concat('12', '✅ عکس')
      .map((alt) => `<img alt="${alt}" src="a.png">`)
      .join(''),
    '<p>پیش 1️⃣🇮🇷😀<img src="a.png" alt="12"><img src="a.png" alt="✅ عکس">پس</p>',
  ],
  [
    "a word processor's list",
    `<p>:</p>${item('1.', '1')}${item('1.', '2', 2)}${item('1.', '1')}`,
    '<p>پیش :</p><ol><li>1<ol><li>2</li></ol></li><li>1پس</li></ol>',
  ],
  [
    'its lists where they stood',
    `<p>:</p>${item('·', 'یک')}${item('o', 'دو', 2)}${item('·', 'سه')}<a name="a"></a>${item('·', 'چهار')}<h1>پنج</h1>${item('·', 'شش')}`,
    '<p>پیش :</p><ul><li>یک<ul><li>دو</li></ul></li><li>سه</li><li>چهار</li></ul><h2>پنج</h2><ul><li>ششپس</li></ul>',
  ],
  [
    'its steps with their numbers, also from an inner one on',
    `<p>:</p>${item('2.1', 'یک', 2)}${item('۳-', 'دو')}<p>متن</p>${item('4', 'سه')}`,
    '<p>پیش :</p><ol><li>یک</li></ol><ol start="3"><li>دو</li></ol><p>متن</p><ol start="4"><li>سهپس</li></ol>',
  ],
  [
    'its ready-made lists',
    `<p>:</p>${item('·', 'یک', 0, 'MsoListBullet')}${item('1.', 'دو', 0, 'MsoListNumber2')}`,
    '<p>پیش :</p><ul><li>یک<ol><li>دوپس</li></ol></li></ul>',
  ],
  [
    'lists and empty cells of its tables',
    `<table><tr><td>${item('·', 'یک')}</td><td>${item('·', 'دو')}</td><td><p>&nbsp;</p></td></tr></table>`,
    '<p>پیش </p><table><tbody><tr><td><ul><li>یک</li></ul></td><td><ul><li>دو</li></ul></td><td></td></tr></tbody></table><p>پس</p>',
  ],
])('pastes %s', (_, pasted, html) => {
  lay(editor, '<p>پیش پس</p>');
  // The paragraph's opening edge takes one position, so the caret stands at 5, behind the blank.
  // Words pasted there join the line on both sides; a table splits it.
  editor.commands.setTextSelection('پیش '.length + 1);
  editor.view.pasteHTML(pasted, new Event('paste') as ClipboardEvent);
  expect(htmlOf(editor.state)).toBe(html);
});

it.each([
  ['Backspace', '<ul><li>یک</li></ul><p>|دو</p>', '<ul><li>یکدو</li></ul>'],
  ['Backspace', '<ul><li>|یک</li><li>دو</li></ul>', '<p>یک</p><ul><li>دو</li></ul>'],
  ['Backspace', '<ul><li>یک</li><li>|</li></ul>', '<ul><li>یک</li></ul><p><br></p>'],
  ['Backspace', `${range}<p>|دو</p>`, `${range}<p>دو</p>`],
  ['Delete', '<p>یک|</p><ul><li>دو</li><li>سه</li></ul>', '<p>یکدو</p><ul><li>سه</li></ul>'],
  ['Delete', '<p>یک</p><p>|</p><ul><li>دو</li></ul>', '<p>یک</p><ul><li>دو</li></ul>'],
  ['Delete', range.replace('M8', 'M8|'), range],
  [' ', '<p>m<sup>2|</sup></p>', '<p>m<sup>2</sup> </p>'],
])('answers "%s" in %s', (key, stored, html) => {
  lay(editor, stored);
  let caret = 0;
  // Only text nodes have `text`. In `<p>یک|</p>` the text begins at 1 and the sign has index 2, so
  // the caret is 3.
  editor.state.doc.descendants(({ text }, at) => void (text?.includes('|') && (caret = at + text.indexOf('|'))));
  // The sign goes before the key comes, so that it doesn't count as a letter: the item that holds
  // nothing else is really empty then.
  editor
    .chain()
    .deleteRange({ from: caret, to: caret + 1 })
    .setTextSelection(caret)
    .run();
  const { view } = editor;
  // The handlers are called directly, without an event in the page, so nothing is typed or deleted
  // by the browser itself. The blank appears only if a handler writes it, as `endMarks` does.
  if (key === ' ') view.someProp('handleTextInput', (type) => type(view, caret, caret, key, () => view.state.tr));
  else view.someProp('handleKeyDown', (press) => press(view, new KeyboardEvent('keydown', { key })));
  expect(htmlOf(editor.state)).toBe(html);
});
