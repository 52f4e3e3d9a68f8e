import { htmlOf, startPaper } from './html-paper.ts';

const paper = startPaper(document.body.appendChild(document.createElement('div')), '', () => undefined);

/** Opens a stored text and types a sign at its end. */
function edited(stored: string): string {
  paper.setContents(paper.clipboard.convert({ html: stored }), 'silent');
  paper.insertText(paper.getLength() - 1, '!', 'user');
  return htmlOf(paper);
}

it.each([
  '<p><img src="./assets/images/avatar.jpg"><img src="a.png" alt="پ" width="20"></p>',
  ...['c/12', '../c/12', '?page=2', '//a.example', 'https://a.example', 'tel:1'].map(
    (address) => `<p><a href="${address}" rel="noopener noreferrer" target="_blank">دوره</a></p>`,
  ),
  '<p><s>قدیم</s> m<sup>2</sup> CO<sub>2</sub></p><hr>',
  '<h1>یک</h1><h4>چهار</h4>',
])('keeps %s when something is typed behind it', (stored) => {
  expect(edited(`${stored}<p>آخر</p>`)).toBe(`${stored}<p>آخر!</p>`);
});

it.each(['javascript:x()', 'java\nscript:x()', 'file:///a.png', 'cid:1'])('drops the address %s', (address) => {
  expect(edited(`<p><a href="${address}">دوره</a><img src="${address}"></p><script>x()</script>`)).toBe('<p>دوره!</p>');
});
