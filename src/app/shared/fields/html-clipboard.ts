import { type Node as Piece, Fragment, Slice } from '@tiptap/pm/model';
import type { EditorView } from '@tiptap/pm/view';
import { takesCells } from './html-cells.ts';
import { isClosed } from './html-keys.ts';

/** What is pasted comes to stand as people mean it: a word beside words, an item among items, and cells as a table. */
export function fitted(slice: Slice, { state, dragging }: EditorView): Slice {
  const { li, paragraph } = state.schema.nodes;
  const { $from } = state.selection;
  const isTaken = takesCells(state);
  const { content, openStart, openEnd } = isTaken ? slice : asTable(slice);
  const pieces = withBlanks(content);
  const line = openStart && openEnd ? onlyLine(pieces) : undefined;
  if (line && $from.parent.content.size) return new Slice(line.content, 0, 0);
  const isItems = pieces.content.every(({ type }) => type === paragraph || type.isInGroup('list'));
  if (isItems && !dragging && $from.depth > 1 && $from.node(-1).type === li) {
    const items = pieces.content.flatMap((piece) =>
      piece.type === paragraph ? li.create(null, piece) : piece.children,
    );
    return Slice.maxOpen(Fragment.from(items), false);
  }
  // Behind a table the line goes on.
  if (slice.size && !openEnd && isClosed(pieces.lastChild, 'lastChild') && !isTaken)
    return new Slice(pieces.addToEnd(paragraph.create()), openStart, 1);
  return new Slice(pieces, openStart, openEnd);
}

/** Copied cells come as rows without their table; a single cell means what stands in it. */
function asTable(slice: Slice): Slice {
  const [row, next] = slice.content.content;
  if (row?.type.name !== 'tr') return slice;
  if (!next && row.childCount === 1) return Slice.maxOpen(row.firstChild!.content);
  return new Slice(Fragment.from(row.type.schema.nodes['table'].create(null, slice.content)), 0, 0);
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
