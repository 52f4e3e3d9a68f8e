import { Editor } from '@tiptap/core';
import {
  type Node as Piece,
  type ResolvedPos,
  type Slice,
  DOMParser as PieceParser,
  DOMSerializer,
} from '@tiptap/pm/model';
import { EditorState, Selection } from '@tiptap/pm/state';
import { startOf } from './html-cells.ts';
import { copied, dropLines, fitted, pasteLines } from './html-clipboard.ts';
import { clear, endMarks, isGap, keyless, keys } from './html-keys.ts';
import { isLastInLine, pastedPage, storedPage } from './html-page.ts';
import { pieces } from './html-pieces.ts';

/** Each piece is written once: while somebody types, only one of them changes. */
const written = new WeakMap<Piece, string>();

/** The empty text where there are neither words nor pictures. */
export function htmlOf({ doc, schema }: EditorState): string {
  const html = doc.children.map((piece, index) => {
    if (isGap(doc, index)) return '';
    if (!written.has(piece)) written.set(piece, write(piece, DOMSerializer.fromSchema(schema)));
    return written.get(piece);
  });
  const text = html.join('');
  return doc.textContent.trim() || /<(img|video|audio)\b/.test(text) ? text : '';
}

/** Pictures in a document of their own load nothing. */
const { body: desk } = document.implementation.createHTMLDocument();

function write(piece: Piece, serializer: DOMSerializer): string {
  desk.replaceChildren(serializer.serializeNode(piece, { document: desk.ownerDocument }));
  // The editor puts a line into every cell, item and quote; where it is the only one, it is no paragraph of the text.
  for (const line of desk.querySelectorAll('body * > p:only-of-type'))
    if (!line.attributes.length) line.replaceWith(...line.childNodes);
  // The last break in a line doesn't show, and neither does an empty line.
  for (const end of [...desk.querySelectorAll('br')].filter(isLastInLine)) end.after(end.cloneNode());
  for (const line of desk.querySelectorAll('p:empty')) line.append(desk.ownerDocument.createElement('br'));
  return desk.innerHTML;
}

/** Starts the editor in an element. Pictures are given by address: one that is dropped or pasted as a file is refused. */
export function startPaper(element: HTMLElement, placeholder: string, onPictureFile: () => void): Editor {
  const refuse = (files: FileList | undefined, slice: Slice): boolean => {
    if (!files?.length || slice.size) return false;
    if ([...files].some(({ type }) => type.startsWith('image/'))) onPictureFile();
    return true;
  };
  return new Editor({
    element,
    extensions: [...pieces, keys],
    injectCSS: false,
    editorProps: {
      attributes: {
        class: 'prose',
        'aria-multiline': 'true',
        spellcheck: 'true',
        translate: 'no',
        'data-placeholder': placeholder,
      },
      transformPastedHTML: pastedPage,
      transformPasted: fitted,
      handlePaste: (view, event, slice) => refuse(event.clipboardData?.files, slice) || pasteLines(view, event, slice),
      transformCopied: copied,
      handleDrop: (view, event, slice, isMoved) =>
        refuse(event.dataTransfer?.files, slice) || dropLines(view, event, slice, isMoved),
      // Many open links so. It would choose the whole line, and the next letter take its place.
      handleClick: (_, __, { ctrlKey, metaKey }) => ctrlKey || metaKey,
      handleDOMEvents: keyless(),
      handleTextInput: (view, from, to, text) => !clear(view) && endMarks(view, from, to, text),
    },
  });
}

/** Lays a text into the editor, as if it had always stood there. */
export function lay(editor: Editor, html: string): Piece {
  const { state, view } = editor;
  const doc = PieceParser.fromSchema(state.schema).parse(storedPage(html));
  const fresh = EditorState.create({ doc, plugins: state.plugins });
  view.updateState(fresh.apply(fresh.tr.setMeta('addToHistory', false)));
  return view.state.doc;
}

/** Lines, and the cells and items that they may have it from; a table's own alignment is that of its box. */
const isAligned = ({ attrs, type }: Piece): boolean => !!attrs['align'] && type.name !== 'table' && type.isBlock;

/** Tools show what the first of the chosen lines is. */
export const firstLine = ({ selection }: EditorState): ResolvedPos => Selection.near(startOf(selection)).$from;

export function isCentred(state: EditorState): boolean {
  const $from = firstLine(state);
  for (let depth = $from.depth; depth; depth--)
    if (isAligned($from.node(depth))) return $from.node(depth).attrs['align'] === 'center';
  return false;
}

/** Centres the chosen lines, or lets them stand as lines do: this is also the way out of a justified one. */
export function toggleCentre({ state, view }: Editor): void {
  const { tr, selection } = state;
  const align = isCentred(state) ? null : 'center';
  for (const { $from, $to } of selection.ranges)
    state.doc.nodesBetween($from.pos, $to.pos, (piece, at) => {
      if (align ? piece.isTextblock : isAligned(piece)) tr.setNodeAttribute(at, 'align', align);
    });
  view.dispatch(tr);
}
