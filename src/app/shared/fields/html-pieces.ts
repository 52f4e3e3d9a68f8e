import { type NodeConfig, Mark, Node, wrappingInputRule } from '@tiptap/core';
import type { Mark as PieceMark } from '@tiptap/pm/model';

/**
 * What a text may consist of: all that shows on a page, so that a text from elsewhere outlasts an edit. A piece is called what
 * its tag is; only `p` is the `paragraph`, by which the editor knows it.
 */

/** An address that runs something, or that only its author's machine knows. */
const unusable = /^(javascript|vbscript|file|cid|blob|about|data(?!:image\/)):/i;
const isUsable = (address: string | null) => !!address && !unusable.test(address.replace(/[\s\p{Cc}]/gu, ''));

/** Of an element's attributes, only those that are named here outlast an edit. */
function attributes(names: string) {
  const reader = (name: string) => (element: Element) => {
    const value = element.getAttribute(name);
    return /^(href|src|poster|cite)$/.test(name) && !isUsable(value) ? null : value;
  };
  return Object.fromEntries(names.split(' ').map((name) => [name, { default: null, parseHTML: reader(name) }]));
}

const block = (tag: string, content: string, { own = '', ...more }: Partial<NodeConfig> & { own?: string } = {}) =>
  Node.create({
    name: tag,
    group: 'block',
    content,
    defining: true,
    addAttributes: () => attributes(`align dir lang hidden ${own}`.trimEnd()),
    parseHTML: () => [{ tag }],
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
    ...more,
  });

/** A part of one kind of block only. */
const part = (tag: string, content: string, more?: Parameters<typeof block>[2]) =>
  block(tag, content, { group: '', ...more });

const list = (tag: string, own: string, find: RegExp) =>
  block(tag, 'li+', {
    own,
    group: 'block list',
    defining: false,
    addInputRules() {
      return [wrappingInputRule({ find, type: this.type })];
    },
  });

const cell = (tag: string) => {
  const span = (name: string) => ({
    default: 1,
    parseHTML: (element: Element) => Number(element.getAttribute(name)) || 1,
    renderHTML: ({ [name]: count }: Record<string, unknown>) => (count === 1 ? {} : { [name]: count }),
  });
  const own = attributes('align dir lang hidden valign width height bgcolor scope');
  return part(tag, 'block+', {
    isolating: true,
    defining: false,
    addAttributes: () => ({ ...own, colspan: span('colspan'), rowspan: span('rowspan') }),
  });
};

/** A sign in a line, like a letter; nobody types in it. */
const sign = (tag: string, own: string, more: Partial<NodeConfig> = {}) =>
  Node.create({
    name: tag,
    group: 'inline',
    inline: true,
    atom: true,
    draggable: true,
    addAttributes: () => attributes(own),
    parseHTML: () => [{ tag }],
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes],
    ...more,
  });

const film = (tag: string) =>
  sign(tag, 'src poster width height title controls autoplay loop muted preload', {
    content: '(source | track)*',
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
  });
/** Elsewhere it belongs to a picture, which needs none. */
const filmPart = (tag: string) =>
  sign(tag, 'src type media kind srclang label default', {
    group: '',
    inline: false,
    parseHTML: () => [{ tag: `:is(audio, video) > ${tag}` }],
  });

/** Marked words. Of several tags the first is written. The styles stand in pasted texts only: the sanitiser takes them away. */
const mark = (tags: string, own = '', styles: Record<string, RegExp> = {}) => {
  const [name] = tags.split(' ');
  const byTag = tags.split(' ').map((tag) => ({ tag }));
  const byStyle = Object.entries(styles).map(([style, meant]) => ({
    style,
    getAttrs: (value: string) => meant.test(value) && null,
  }));
  return Mark.create({
    name,
    addAttributes: () => attributes(`${own} dir lang title`.trimStart()),
    parseHTML: () => [...byTag, ...byStyle],
    renderHTML: ({ HTMLAttributes }) => [name, HTMLAttributes, 0],
  });
};

/** A mark that no tool makes; one may stand in another, as an exponent in an exponent. */
const toollessMark = (...[tag, own, styles]: Parameters<typeof mark>) =>
  mark(tag, own, styles).extend({
    excludes: '',
    keepOnSplit: false,
    addAttributes() {
      const isInner = (element: Element) => !!element.parentElement?.closest(this.name);
      return { ...this.parent?.(), isInner: { default: false, parseHTML: isInner, renderHTML: () => ({}) } };
    },
  });

export const isToolless = (mark: PieceMark): boolean => mark.type.spec.excludes === '';

/** It only carries its attributes. */
const carrier = (tag: string, own: string, name = tag) =>
  toollessMark(tag, own).extend({
    name,
    parseHTML: () => [
      {
        tag: name.replace('_', ' '),
        priority: name === tag ? 50 : 60,
        getAttrs: (element: Element) => own.split(' ').some((one) => element.hasAttribute(one)) && null,
      },
    ],
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
  });

/** What is folded on the page lies open while it is written. */
function unfolded() {
  const dom = document.createElement('div');
  dom.className = 'unfolded';
  return { dom, contentDOM: dom };
}

/** They outlast an edit, but what is pasted brings none of them along. */
const storedMarks = [
  ...'abbr acronym q time ins del'.split(' ').map((tag) => toollessMark(tag, 'cite datetime')),
  ...'ruby rt rp small big mark code kbd samp var tt cite dfn bdi'.split(' ').map((tag) => toollessMark(tag)),
];
export const storedOnly = storedMarks.map(({ name }) => name).join();

/** From the outermost to the innermost. */
const marks = [
  carrier('font', 'color size face'),
  carrier('span', 'dir lang title hidden'),
  carrier('bdo', 'dir'),
  mark('a', 'href rel target download hreflang').extend({
    inclusive: false,
    parseHTML: () => [{ tag: 'a', getAttrs: (link) => isUsable(link.getAttribute('href')) && null }],
  }),
  carrier('font', 'color size face', 'a_font'),
  mark('strong b', '', { 'font-weight': /^(bold|bolder|[6-9]00)$/ }),
  mark('em i', '', { 'font-style': /^italic$/ }),
  mark('u', '', { 'text-decoration': /underline/ }),
  toollessMark('s strike', '', { 'text-decoration': /line-through/ }),
  toollessMark('sub', '', { 'vertical-align': /^sub$/ }),
  toollessMark('sup', '', { 'vertical-align': /^super$/ }),
  ...storedMarks,
];

export const pieces = [
  Node.create({ name: 'doc', topNode: true, content: 'block+' }),
  Node.create({ name: 'text', group: 'inline' }),
  block('p', 'inline*', { name: 'paragraph', defining: false }),
  ...'h1 h2 h3 h4 h5 h6'.split(' ').map((tag) => block(tag, 'inline*')),
  list('ul', 'type', /^\s*[-*]\s$/),
  list('ol', 'type start reversed', /^\s*1\.\s$/),
  part('li', 'block+', { own: 'type value' }),
  block('blockquote', 'block+', { own: 'cite' }),
  block('pre', 'inline*', {
    code: true,
    isolating: true,
    parseHTML: () => [{ tag: 'pre', preserveWhitespace: 'full' }],
  }),
  block('dl', '(dt | dd)+'),
  part('dt', 'block+'),
  part('dd', 'block+'),
  block('details', 'summary? block+', { own: 'open', isolating: true, addNodeView: () => unfolded }),
  part('summary', 'block+', { isolating: true }),
  block('figure', '(block | figcaption)+', { isolating: true }),
  part('figcaption', 'block+', { isolating: true }),
  block('table', 'tr+', {
    own: 'width border bgcolor cellpadding cellspacing rules',
    isolating: true,
    defining: false,
    renderHTML: ({ HTMLAttributes }) => ['table', HTMLAttributes, ['tbody', 0]],
  }),
  part('tr', '(td | th)*', { own: 'valign bgcolor', defining: false }),
  cell('td'),
  cell('th'),
  sign('hr', 'align width size color', { group: 'block', inline: false, isolating: true }),
  sign('br', 'clear', { draggable: false, renderText: () => '\n' }),
  sign('img', 'src srcset sizes alt title width height align border hspace vspace', {
    parseHTML: () => [{ tag: 'img', getAttrs: (picture) => isUsable(picture.getAttribute('src')) && null }],
  }),
  film('video'),
  film('audio'),
  filmPart('source'),
  filmPart('track'),
  ...marks,
];
