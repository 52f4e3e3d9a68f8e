import { type Node as Piece, type ResolvedPos, Fragment, Slice } from '@tiptap/pm/model';
import { type Transaction, Selection } from '@tiptap/pm/state';
import type { EditorView } from '@tiptap/pm/view';
import { takesCells } from './html-cells.ts';
import { isClosed } from './html-keys.ts';

/** Several lines that are copied as a whole end with their last one: what they are pasted before doesn't go on in it. */
export function copied(slice: Slice, { state }: EditorView): Slice {
  const { $from, $to } = state.selection;
  const isWhole = !$from.sameParent($to) && !$from.parentOffset && $to.parentOffset === $to.parent.content.size;
  return isWhole ? new Slice(slice.content, slice.openStart, 0) : slice;
}

/** What is pasted comes to stand as people mean it: a word beside words, an item among items, and cells as a table. */
export function fitted(slice: Slice, { state, dragging }: EditorView): Slice {
  const { $from, $to } = state.selection;
  const isTaken = takesCells(state);
  if (isTaken && slice.content.firstChild?.type.name === 'tr') return slice;
  const pieces = withBlanks(unboxed(slice));
  const content = withoutNextLine(pieces);
  const isEnded = content !== pieces || (!!slice.openStart && !slice.openEnd);
  const line = isEnded ? undefined : onlyLine(content);
  if (line && $from.parent.content.size) return new Slice(line.content, 0, 0);
  const isInList = !dragging && $from.depth > 1 && $from.node(-1).type.name === 'li';
  const lines =
    isInList && content.content.every(isItems) ? content.content.flatMap(itemsOf) : content.content.map(wholeList);
  // Behind a table the line goes on.
  const isOn = !!lines.length && isClosed(lines.at(-1)!, 'lastChild') && !isTaken && !isBeforeLine($from);
  if (isOn) lines.push(state.schema.nodes['paragraph'].create());
  const fit = Slice.maxOpen(Fragment.from(lines), false);
  // Words behind the caret stay a line of their own; where there are none, the next word goes on in what was pasted.
  const isApart = dragging || $to.parentOffset < $to.parent.content.size;
  return isEnded && !isOn && isApart ? new Slice(fit.content, fit.openStart, 0) : fit;
}

const isBeforeLine = ({ parentOffset, parent }: ResolvedPos): boolean =>
  parent.isTextblock && !parentOffset && !!parent.content.size;

/** Lines that are pasted or dropped before a line stand before it, and don't become a part of it. */
function insertLines(view: EditorView, tr: Transaction, $at: ResolvedPos, { content, openEnd }: Slice): boolean {
  if (!content.firstChild?.isBlock || !isBeforeLine($at) || (openEnd && onlyLine(content))) return false;
  const isItem = $at.node(-1)?.type.name === 'li' && !$at.index(-1) && content.content.every(isItems);
  const lines = Fragment.from(isItem ? content.content.flatMap(itemsOf) : content);
  const at = tr.mapping.map($at.before(isItem ? -1 : undefined));
  tr.insert(at, lines);
  view.dispatch(tr.setSelection(Selection.near(tr.doc.resolve(at + lines.size))).scrollIntoView());
  return true;
}

export function pasteLines(view: EditorView, { clipboardData }: ClipboardEvent, slice: Slice): boolean {
  const { selection, tr } = view.state;
  // Here a part of a line can be told from a whole one, and goes on in what it is pasted before.
  const isPart = !!slice.openEnd && !!clipboardData?.getData('text/html').includes('data-pm-slice');
  return selection.empty && !isPart && insertLines(view, tr, selection.$from, slice);
}

export function dropLines(view: EditorView, event: DragEvent, slice: Slice, isMoved: boolean): boolean {
  const { doc, tr } = view.state;
  const target = view.posAtCoords({ left: event.clientX, top: event.clientY });
  if (!target) return false;
  return insertLines(view, isMoved ? tr.deleteSelection() : tr, doc.resolve(target.pos), slice);
}

/** Who takes a line by Shift and an arrow takes along the start of the next one: only the line's end is meant by it. */
function withoutNextLine(content: Fragment): Fragment {
  let last = content.lastChild;
  let [depth, emptyDepth] = [1, 1];
  for (; last?.lastChild?.isBlock && !last.type.spec.isolating; last = last.lastChild, depth++)
    emptyDepth = last.childCount > 1 ? 1 : emptyDepth + 1;
  const isOnly = content.childCount === 1 && emptyDepth === depth;
  return !last?.isTextblock || last.content.size || isOnly
    ? content
    : content.cut(0, content.size - depth - emptyDepth);
}

/** Copied cells come without their table, and words with the one that they stood in. What comes from one cell needs none. */
function unboxed({ content, openStart }: Slice): Fragment {
  const first = content.firstChild;
  const rows = first?.type.name === 'table' && openStart ? first.content : content;
  const row = rows.firstChild;
  if (row?.type.name !== 'tr') return content;
  if (rows.childCount === 1 && row.childCount === 1) return row.firstChild!.content;
  return Fragment.from(row.type.schema.nodes['table'].create(null, rows));
}

/** A list that is pasted into another one, and lines, are items of it. */
const isItems = ({ type }: Piece): boolean => type.name === 'paragraph' || type.name === 'li' || type.isInGroup('list');

/** Every line is an item. Where one begins with an inner list, only that was copied. */
function itemsOf(piece: Piece): Piece | Piece[] {
  const { li, paragraph } = piece.type.schema.nodes;
  if (piece.type === paragraph) return li.create(null, piece);
  const isWhole = piece.type === li && !piece.firstChild!.type.isInGroup('list');
  return isWhole ? piece : piece.children.flatMap(itemsOf);
}

const wholeList = (piece: Piece): Piece =>
  piece.type.isInGroup('list') ? piece.copy(Fragment.from(piece.children.flatMap(itemsOf))) : piece;

function onlyLine({ childCount, firstChild }: Fragment): Piece | undefined {
  if (childCount !== 1) return undefined;
  return firstChild!.isTextblock ? firstChild! : onlyLine(firstChild!.content);
}

/** Browsers copy many a blank between words as one that no line may break at. */
const withBlanks = (content: Fragment): Fragment =>
  Fragment.from(
    content.content.map((piece) =>
      piece.isText
        ? piece.type.schema.text(piece.text!.replace(/(?<=\S)\u00a0|\u00a0(?=\S)/g, ' '), piece.marks)
        : piece.copy(withBlanks(piece.content)),
    ),
  );
