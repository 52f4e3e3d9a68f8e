import Quill, { Delta } from 'quill/core';
import Blockquote from 'quill/formats/blockquote';
import Bold from 'quill/formats/bold';
import Header from 'quill/formats/header';
import Image from 'quill/formats/image';
import Italic from 'quill/formats/italic';
import Link from 'quill/formats/link';
import List from 'quill/formats/list';
import Underline from 'quill/formats/underline';

// What is not among these is dropped, from pasted texts too.
for (const format of [Blockquote, Bold, Header, Image, Italic, Link, List, Underline]) Quill.register(format, true);

/** The Tab key leads on to the next field, as everywhere else. */
const bindings = { tab: null, 'remove tab': null, indent: null, outdent: null };

const isLink = (address: string): boolean => /^(https?:\/\/|mailto:|tel:|\/(?!\/))/i.test(address);

/** People leave out what comes before a site's name. */
export const completeAddress = (typed: string): string =>
  !typed || isLink(typed) ? typed : `https://${typed.replace(/^\/+/, '')}`;

/** Makes an element the sheet that is written on. Pictures are shown from an address: one that comes as a file is refused. */
export function startPaper(element: HTMLElement, placeholder: string, onPictureFile: () => void): Quill {
  const quill = new Quill(element, {
    placeholder,
    modules: { keyboard: { bindings }, uploader: { handler: onPictureFile } },
  });
  const attributes = { role: 'textbox', 'aria-multiline': 'true', spellcheck: 'true', translate: 'no' };
  for (const [name, value] of Object.entries(attributes)) quill.root.setAttribute(name, value);
  quill.root.classList.add('prose');
  tidyPasted(quill);

  // By the key's place: on a Persian keyboard it writes no "z".
  const [z, y] = [90, 89];
  quill.keyboard.addBinding({ key: z, shortKey: true }, () => quill.history.undo());
  quill.keyboard.addBinding({ key: z, shortKey: true, shiftKey: true }, () => quill.history.redo());
  quill.keyboard.addBinding({ key: y, shortKey: true }, () => quill.history.redo());
  return quill;
}

function tidyPasted({ clipboard }: Quill): void {
  const formatted = (delta: Delta, formats: Record<string, unknown>) =>
    delta.compose(new Delta().retain(delta.length(), formats));
  clipboard.addMatcher('script, style, noscript, iframe', () => new Delta());
  // The page has the first heading, and the tools know two more.
  clipboard.addMatcher('h1', (_, delta) => withHeadings(delta, 2));
  clipboard.addMatcher('h4, h5, h6', (_, delta) => withHeadings(delta, 3));
  clipboard.addMatcher('a', (link, delta) =>
    isLink((link as Element).getAttribute('href') ?? '') ? delta : formatted(delta, { link: null }),
  );
  // A word processor names files on its user's disk.
  clipboard.addMatcher('img', (picture, delta) =>
    /^(https?:|data:image\/|\/|assets\/)/i.test((picture as Element).getAttribute('src') ?? '') ? delta : new Delta(),
  );
}

const withHeadings = ({ ops }: Delta, header: number): Delta =>
  new Delta(ops.map((op) => (op.attributes?.['header'] ? { ...op, attributes: { ...op.attributes, header } } : op)));

/** The empty text where there are neither words nor pictures. */
export function htmlOf(quill: Quill): string {
  if (!quill.getText().trim() && !quill.root.querySelector('img')) return '';
  // Every blank comes as one that no line may break at, and an empty line as one without a height.
  return quill.getSemanticHTML().replaceAll('&nbsp;', ' ').replaceAll('<p></p>', '<p><br></p>');
}
