import { latinDigits } from '../../rules/numbers.ts';
import { storedOnly } from './html-pieces.ts';

/** Texts that were written elsewhere, brought into the order of the editor's pieces. */

/** A box means nothing by itself; what else holds lines does. */
const boxes = 'address, article, aside, center, div, footer, header, hgroup, main, nav, section';
const holders = `${boxes}, blockquote, dd, details, dt, figcaption, figure, li, summary, td, th`;
const headings = 'h1, h2, h3, h4, h5, h6';
const blocks = `${holders}, ${headings}, dl, hr, ol, p, pre, table, ul`;

/** A stored text keeps all that shows. */
export function storedPage(html: string): HTMLElement {
  // By this the browser reads it as it does on a page.
  const { body } = new DOMParser().parseFromString(`<!doctype html>${html}`, 'text/html');
  setLines(body);
  return body;
}

/** A pasted text keeps its words, lists, links, pictures and tables, but no colours, sizes, alignment and layout. */
export function pastedPage(html: string): string {
  // What comes from this editor keeps all that it has, also a break at its end, which counts only before something.
  if (html.includes('data-pm-slice')) return html.replace(/<br[^>]*>(?=<\/)/g, '$&<!---->');
  const page = new DOMParser().parseFromString(html, 'text/html');
  // A blank behind copied words parts them from what they are pasted before.
  if (!page.querySelector(blocks)) page.body.innerHTML = page.body.innerHTML.replace(/ (?=(\s|<[^>]*>)*$)/, '&nbsp;');
  gatherLists(page);
  breakLines(page);
  for (const table of page.querySelectorAll('table')) {
    const cells = [...table.rows].flatMap((row) => [...row.cells]);
    // A single cell is a word in its sentence, and tables within cells only lay out a page.
    const isLayout = cells.length < 2 || !!table.querySelector('table');
    if (isLayout) table.replaceWith(...[table.caption ?? [], cells].flat().map((cell) => renamed(cell, 'div')));
  }
  // The h1 is the page's own, and the tools know only h2 and h3.
  for (const heading of page.querySelectorAll(headings))
    heading.replaceWith(renamed(heading, heading.matches('h1, h2') ? 'h2' : 'h3'));
  for (const words of page.querySelectorAll(`${storedOnly}, b[style^="font-weight:normal"]`))
    words.replaceWith(...words.childNodes);
  for (const picture of page.querySelectorAll('img'))
    if (emoji.test(picture.alt)) picture.replaceWith(picture.alt);
    // It only holds the place of a picture that comes later.
    else if (/^data:image\/(gif|svg)/.test(picture.src)) picture.remove();
  // A word processor puts a blank into empty cells.
  for (const cell of page.querySelectorAll('td, th'))
    if (!cell.textContent!.trim() && !cell.querySelector('img, video, audio')) cell.replaceChildren();
  for (const element of page.body.querySelectorAll('*')) {
    const kept = element.matches('img, video') ? /^(alt|controls|height|poster|src|width)$/ : keptOfWords;
    for (const name of element.getAttributeNames()) if (!kept.test(name)) element.removeAttribute(name);
  }
  for (const link of page.querySelectorAll('a')) {
    // It may lead to another place in the document that the text comes from.
    if (link.getAttribute('href')?.startsWith('#')) link.removeAttribute('href');
    for (const [name, value] of Object.entries(newWindow)) link.setAttribute(name, value);
  }
  // Who copies a line by three clicks takes along the frame of what stands behind it, without its words.
  for (const frame of page.querySelectorAll('blockquote, dl, figure, ol, ul')) if (isNothing(frame)) frame.remove();
  setLines(page.body);
  return page.documentElement.outerHTML;
}

/** Nothing but emoji, flags and framed digits, which consist of several signs each; digits alone are none. */
const emoji = /^(?=.*[^\d#*\s])[\p{Extended_Pictographic}\p{Emoji_Component}\s]+$/u;

/** By its style, which may stand under its class, a word is bold. */
const keptOfWords = /^(class|colspan|controls|href|rowspan|src|start|style)$/;

/** What makes a link open beside the site. */
export const newWindow = { rel: 'noopener noreferrer', target: '_blank' };

function renamed(element: Element, tag: string): Element {
  const renamed = element.ownerDocument.createElement(tag);
  renamed.append(...element.childNodes);
  return renamed;
}

/** Every word gets into a line, and every line has its own alignment and direction. */
function setLines(body: HTMLElement): void {
  for (const frame of body.querySelectorAll('iframe')) frame.remove();
  for (const stand of body.querySelectorAll('noscript, object')) stand.replaceWith(...stand.childNodes);
  for (const film of body.querySelectorAll('video, audio'))
    film.replaceChildren(...film.querySelectorAll('source, track'));
  for (const table of body.querySelectorAll('table')) {
    if (table.caption) table.before(renamed(table.caption, 'p'));
    table.deleteCaption();
    if (table.tFoot) table.append(table.tFoot);
    evenRows(table);
  }
  for (const line of body.querySelectorAll(`:is(${headings}) :is(${boxes}, p)`)) {
    handDown(line, [line.closest(headings)!]);
    line.replaceWith(...line.childNodes, body.ownerDocument.createElement('br'));
  }
  for (const holder of [body, ...body.querySelectorAll(holders)]) {
    gatherWords(holder);
    if (holder.matches(boxes)) handDown(holder, holder.children);
  }
  // What holds nothing shows nothing.
  for (const line of body.querySelectorAll(`p, ${headings}`)) if ([...line.childNodes].every(isNothing)) line.remove();
  // The last break in a line only keeps it open, as the editor does by itself.
  for (const end of [...body.querySelectorAll('br')].filter(isLastInLine)) end.remove();
}

/** Gives others the alignment and direction of their box. */
function handDown(box: Element, others: Iterable<Element>): void {
  const align = box.matches('center') ? 'center' : box.getAttribute('align');
  const given = { align, dir: box.getAttribute('dir'), hidden: box.getAttribute('hidden') };
  for (const other of others)
    for (const [name, value] of Object.entries(given)) {
      // A table that is aligned to a side lets the text run beside it.
      const isBeside = name === 'align' && value !== 'center' && other.matches('table');
      if (value !== null && !isBeside && !other.hasAttribute(name)) other.setAttribute(name, value);
    }
}

/** The editor's rows have one length: no last cell reaches beyond all others, and a short row ends with an empty cell. */
function evenRows(table: HTMLTableElement): void {
  const rows = [...table.rows];
  const lastOf = ({ cells }: HTMLTableRowElement) => cells[cells.length - 1];
  const lengths = () => {
    const lengths = rows.map(() => 0);
    for (const [at, { cells }] of rows.entries())
      for (const { colSpan, rowSpan } of cells)
        for (let row = at; row < Math.min(at + rowSpan, rows.length); row++) lengths[row] += colSpan;
    return lengths;
  };
  const length = Math.max(...lengths().map((length, at) => length + 1 - (lastOf(rows[at])?.colSpan ?? 1)));
  for (const [at, own] of lengths().entries()) if (own > length) lastOf(rows[at]).colSpan -= own - length;
  for (const [at, own] of lengths().entries()) if (own < length) rows[at].insertCell().colSpan = length - own;
}

/** Words that stand loose between blocks are a line. */
function gatherWords(holder: Element): void {
  let line: Element | undefined;
  for (const child of [...holder.childNodes]) {
    if (child instanceof Element && (child.matches(blocks) || child.querySelector(blocks))) line = undefined;
    else if (line || !isNothing(child)) {
      line ??= holder.insertBefore(holder.ownerDocument.createElement('p'), child);
      line.append(child);
    }
  }
}

/** What doesn't show, such as the white space between elements, and a link without words. */
const isNothing = (node: Node): boolean =>
  node instanceof Element
    ? !node.matches('audio, br, hr, img, video') &&
      (node.matches('script, style') || [...node.childNodes].every(isNothing))
    : !/[^ \t\r\n\f]/.test(node.textContent ?? '') || node instanceof Comment;

/** The nearest sibling that shows. */
function beside(node: Node, side: 'previousSibling' | 'nextSibling'): Node | null {
  let other = node[side];
  while (other && isNothing(other)) other = other[side];
  return other;
}

export const isLastInLine = (node: Element): boolean =>
  !beside(node, 'nextSibling') && (node.parentElement!.matches(blocks) || isLastInLine(node.parentElement!));

/** Code and messages hold their lines apart by line ends, which mean nothing elsewhere. */
function breakLines(page: Document): void {
  for (const code of page.querySelectorAll('pre')) code.textContent = (code.querySelector('code') ?? code).textContent;
  const message = ':is([style*="white-space: pre"], [style*="white-space:pre"], [style*="white-space: break"])';
  for (const words of page.querySelectorAll(`${message}, ${message} *`))
    for (const text of [...words.childNodes].filter((child) => child instanceof Text))
      text.replaceWith(
        ...text.data.split('\n').flatMap((line, index) => (index ? [page.createElement('br'), line] : line)),
      );
}

/** A word processor's lists are paragraphs that begin with their number or sign; their class or style names a level. */
function gatherLists(page: Document): void {
  let open: { list: Element; level: number }[] = [];
  for (const line of page.querySelectorAll('p')) {
    const sign = line.querySelector('[style*="mso-list"]');
    if (!sign) continue;
    const text = latinDigits(sign.textContent!);
    const tag = /\d|\p{L}[.)-]/u.test(text) ? 'ol' : 'ul';
    const level = Number(
      /(?:MsoList[a-z]+|level)(\d)/i.exec(`${line.className} ${line.getAttribute('style')}`)?.[1] ?? 1,
    );
    // Whatever else stands between two lines ends the list.
    if (beside(line, 'previousSibling') !== open[0]?.list) open = [];
    open = open.filter(({ list, level: other }) => other < level || (other === level && list.localName === tag));
    if (open.at(-1)?.level !== level) {
      const list = page.createElement(tag);
      const number = Number(text.match(/\d+/g)?.at(-1));
      if (number > 1) list.setAttribute('start', String(number));
      const item = open.at(-1)?.list.lastElementChild;
      if (item) item.append(list);
      else line.before(list);
      open.push({ list, level });
    }
    sign.remove();
    open.at(-1)!.list.append(renamed(line, 'li'));
    line.remove();
  }
}
