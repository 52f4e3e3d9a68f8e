import { type Node as Piece, Fragment, Slice } from '@tiptap/pm/model';
import type { EditorView } from '@tiptap/pm/view';
import { takesCells } from './html-cells.ts';
import { isClosed } from './html-keys.ts';

/** What is pasted comes to stand as people mean it: a word beside words, an item among items, and cells as a table. */
export function fitted(slice: Slice, { state, dragging }: EditorView): Slice {
  const { li, paragraph } = state.schema.nodes;
  const { $from } = state.selection;
  const isTaken = takesCells(state);
  const { content, openStart, openEnd } = unboxed(slice, isTaken);
  const pieces = withBlanks(content);
  const line = openStart && openEnd ? onlyLine(pieces) : undefined;
  if (line && $from.parent.content.size) return new Slice(line.content, 0, 0);
  const isItems = pieces.content.every(({ type }) => type === paragraph || type.isInGroup('list'));
  if (isItems && !dragging && $from.depth > 1 && $from.node(-1).type === li)
    return Slice.maxOpen(Fragment.from(pieces.content.flatMap(itemsOf)), false);
  // Behind a table the line goes on.
  if (slice.size && !openEnd && isClosed(pieces.lastChild, 'lastChild') && !isTaken)
    return new Slice(pieces.addToEnd(paragraph.create()), openStart, 1);
  return new Slice(pieces, openStart, openEnd);
}

/** Copied cells come without their table, and words with the one that they stood in. What comes from one cell needs none. */
function unboxed(slice: Slice, isTaken: boolean): Slice {
  const first = slice.content.firstChild;
  const isCells = first?.type.name === 'tr';
  const rows = first?.type.name === 'table' && slice.openStart ? first.content : slice.content;
  const row = rows.firstChild;
  if (row?.type.name !== 'tr' || (isCells && isTaken)) return slice;
  if (rows.childCount === 1 && row.childCount === 1) return Slice.maxOpen(row.firstChild!.content, false);
  return new Slice(Fragment.from(row.type.schema.nodes['table'].create(null, rows)), 0, 0);
}

/** Every line is an item. Where one begins with an inner list, only that was copied. */
function itemsOf(piece: Piece): Piece | Piece[] {
  const { li, paragraph } = piece.type.schema.nodes;
  if (piece.type === paragraph) return li.create(null, piece);
  const isWhole = piece.type === li && !piece.firstChild!.type.isInGroup('list');
  return isWhole ? piece : piece.children.flatMap(itemsOf);
}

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
