import { BlockEmbed } from 'quill/blots/block';
import Quill, { type Range } from 'quill/core';
import Blockquote from 'quill/formats/blockquote';
import Bold from 'quill/formats/bold';
import Header from 'quill/formats/header';
import Image from 'quill/formats/image';
import Italic from 'quill/formats/italic';
import Link from 'quill/formats/link';
import List from 'quill/formats/list';
import Script from 'quill/formats/script';
import Strike from 'quill/formats/strike';
import Underline from 'quill/formats/underline';
import Clipboard from 'quill/modules/clipboard';

class Rule extends BlockEmbed {
  static override blotName = 'rule';
  static override tagName = 'HR';
}

/** Reads stored and pasted texts. */
class PaperClipboard extends Clipboard {
  protected override normalizeHTML(page: Document): void {
    super.normalizeHTML(page);
    for (const element of page.querySelectorAll('script, style, noscript, iframe')) element.remove();
    for (const link of page.querySelectorAll('a[href]'))
      if (Link.sanitize(link.getAttribute('href')!) === Link.SANITIZED_URL) link.removeAttribute('href');
    // Pictures pasted from a word processor may be files on the writer's own disk.
    for (const picture of page.querySelectorAll('img[src]')) {
      const address = picture.getAttribute('src')!;
      if (Image.sanitize(address) !== address) picture.remove();
    }
  }

  /** A stored text stays as it was written; only what is pasted is fitted in. */
  override onPaste(range: Range, { html, text }: { html?: string; text?: string }): void {
    super.onPaste(range, { html: html && fitted(html), text });
  }
}

// What is not among these is flattened, in stored texts too.
const formats = [Blockquote, Bold, Header, Image, Italic, Link, List, Rule, Script, Strike, Underline];
for (const format of formats) Quill.register(format, true);
Quill.register('modules/clipboard', PaperClipboard, true);

/** The Tab key leads on to the next field, as everywhere else. */
const bindings = { tab: null, 'remove tab': null, indent: null, outdent: null };

const isLink = (address: string): boolean => /^(https?:\/\/|mailto:|tel:|\/(?!\/))/i.test(address);

/** People leave out "https://". */
export const completeAddress = (typed: string): string =>
  !typed || isLink(typed) ? typed : `https://${typed.replace(/^\/+/, '')}`;

/** Starts the editor in an element. Pictures are given by address: one that is dropped or pasted as a file is refused. */
export function startPaper(element: HTMLElement, placeholder: string, onPictureFile: () => void): Quill {
  const quill = new Quill(element, {
    placeholder,
    modules: { keyboard: { bindings }, uploader: { handler: onPictureFile } },
  });
  const attributes = { role: 'textbox', 'aria-multiline': 'true', spellcheck: 'true', translate: 'no' };
  for (const [name, value] of Object.entries(attributes)) quill.root.setAttribute(name, value);
  quill.root.classList.add('prose');

  // By key code: on a Persian keyboard these keys write no "z" and no "y".
  const [z, y] = [90, 89];
  quill.keyboard.addBinding({ key: z, shortKey: true }, () => quill.history.undo());
  quill.keyboard.addBinding({ key: z, shortKey: true, shiftKey: true }, () => quill.history.redo());
  quill.keyboard.addBinding({ key: y, shortKey: true }, () => quill.history.redo());

  // These marks have no tool that would end them.
  const behindMark = { key: ' ', collapsed: true, format: ['script', 'strike'], suffix: /^$/ };
  quill.keyboard.addBinding(behindMark, ({ index }: Range) => {
    quill.insertText(index, ' ', { script: false, strike: false }, 'user');
    quill.setSelection(index + 1);
  });
  return quill;
}

function fitted(pasted: string): string {
  const page = new DOMParser().parseFromString(pasted, 'text/html');
  // The h1 is the page's own, and the editor's tools know only h2 and h3.
  for (const heading of page.querySelectorAll('h1, h4, h5, h6')) {
    const known = page.createElement(heading.matches('h1') ? 'h2' : 'h3');
    known.append(...heading.childNodes);
    heading.replaceWith(known);
  }
  // Links that led to another place in the document that the text comes from.
  for (const link of page.querySelectorAll('a[href^="#"]')) link.removeAttribute('href');
  return page.documentElement.outerHTML;
}

/** The empty text where there are neither words nor pictures. */
export function htmlOf(quill: Quill): string {
  if (!quill.getText().trim() && !quill.root.querySelector('img')) return '';
  // Quill writes every blank as one that no line may break at, and an empty line as a paragraph without height.
  return quill.getSemanticHTML().replaceAll('&nbsp;', ' ').replaceAll('<p></p>', '<p><br></p>');
}
