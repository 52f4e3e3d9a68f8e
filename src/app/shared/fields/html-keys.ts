import { type Editor, Extension } from '@tiptap/core';
import { closeHistory, history, redo, undo } from '@tiptap/pm/history';
import { type Node as Piece, type ResolvedPos, Fragment, Slice } from '@tiptap/pm/model';
import { type EditorState, NodeSelection, Plugin, Selection, TextSelection } from '@tiptap/pm/state';
import { CellSelection, cellAround, tableEditing, tableEditingKey } from '@tiptap/pm/tables';
import type { EditorView } from '@tiptap/pm/view';
import { isToolless } from './html-pieces.ts';

/** What happens under people's hands while they write: the caret, the keys and the clipboard. */

/** Whether the caret can't get beyond this end of a piece; so it is at both ends of the text. */
function isClosed(piece: Piece | null, end: 'firstChild' | 'lastChild'): boolean {
  if (!piece || piece.type.spec.isolating) return true;
  return !!piece[end]?.isBlock && isClosed(piece[end], end);
}

/** An empty line between two tables, or beside the only one: there somebody can begin to type, but nobody has. */
export function isGap(doc: Piece, index: number): boolean {
  const { type, content } = doc.child(index);
  return (
    type.name === 'paragraph' &&
    !content.size &&
    doc.childCount > 1 &&
    isClosed(doc.maybeChild(index - 1), 'lastChild') &&
    isClosed(doc.maybeChild(index + 1), 'firstChild')
  );
}

/** Keeps a line open wherever the caret could not get to otherwise. */
const gaps = new Plugin({
  appendTransaction: (_, __, { doc, tr, schema }) => {
    for (let index = doc.childCount, at = doc.content.size; index >= 0; at -= doc.maybeChild(--index)?.nodeSize ?? 0)
      if (isClosed(doc.maybeChild(index - 1), 'lastChild') && isClosed(doc.maybeChild(index), 'firstChild'))
        tr.insert(at, schema.nodes['paragraph'].create());
    return tr.docChanged ? tr : null;
  },
});

/** What tables do by themselves, but for what surprises people. */
function tables(): Plugin {
  const { spec } = tableEditing({ allowTableNodeSelection: true });
  const { handleKeyDown, handlePaste } = spec.props!;
  return new Plugin({
    ...spec,
    props: {
      ...spec.props,
      // The browser's own left and right lead through a table also where people write leftwards, and choose beyond its edge.
      handleKeyDown(view, event) {
        return /^Arrow(Up|Down)$/.test(event.key) && !event.shiftKey && !!handleKeyDown!.call(this, view, event);
      },
      handlePaste(view, event, slice) {
        const chosen = view.state.selection;
        if (!takesCells(view.state)) return false;
        // What is pasted over chosen cells would be cut off or repeated to fit them.
        if (chosen instanceof CellSelection) view.dispatch(view.state.tr.setSelection(wordsOf(chosen)));
        if (!handlePaste!.call(this, view, event, slice)) return false;
        // Pasted cells are chosen, and the next letter would take their place.
        const { doc, selection, tr } = view.state;
        const end = Math.max(...selection.ranges.map(({ $to }) => $to.pos));
        view.dispatch(tr.setSelection(Selection.near(doc.resolve(end), -1)));
        return true;
      },
    },
  });
}

/** Pasted cells go into chosen ones, or on from an empty one. Beside words they are a table of their own: nothing is written over. */
const takesCells = ({ selection }: EditorState): boolean =>
  selection instanceof CellSelection || cellAround(selection.$from)?.nodeAfter?.content.size === 2;

/** All that stands in the first of the chosen cells. */
function wordsOf({ ranges }: CellSelection): Selection {
  const [{ $from, $to }] = [...ranges].sort((one, other) => one.$from.pos - other.$from.pos);
  return TextSelection.between($from, $to);
}

/** What is chosen is what somebody can see and mean; else the next key would take away more, or something else. */
const choices = new Plugin({
  appendTransaction(transactions, { selection: before }, state) {
    const { doc, selection, tr } = state;
    // What was dropped is chosen no longer.
    if (!selection.empty && transactions.some((change) => change.getMeta('uiEvent') === 'drop'))
      return tr.setSelection(Selection.near(selection.$to, -1));
    if (selection instanceof CellSelection) {
      const { $anchorCell, $headCell } = selection;
      if (selection.isRowSelection() && selection.isColSelection())
        return tr.setSelection(NodeSelection.create(doc, $anchorCell.before(-1)));
      // What is typed or pasted goes into the first of the cells, once all are chosen.
      const isDone = tableEditingKey.getState(state) == null && $headCell.pos > $anchorCell.pos;
      return isDone ? tr.setSelection(new CellSelection($headCell, $anchorCell)) : null;
    }
    // A picture is passed, and what is typed after a tap on it stands behind it.
    if (selection instanceof NodeSelection && selection.node.isInline) {
      const isBack = before.from >= selection.to && !transactions.some((change) => change.getMeta('pointer'));
      return tr.setSelection(TextSelection.create(doc, isBack ? selection.from : selection.to));
    }
    if (!(selection instanceof TextSelection) || selection.empty) return null;
    // Nobody means a part of a table, or of a picture with its caption, together with what stands beside it.
    const { $anchor, $head } = selection;
    const by = $anchor.pos < $head.pos ? 1 : -1;
    const [anchor, head] = [beyond($anchor, $head, -by), beyond($head, $anchor, by)];
    const isWhole = anchor === $anchor.pos && head === $head.pos;
    return isWhole ? null : tr.setSelection(TextSelection.create(doc, anchor, head));
  },
});

/** Where a selection ends that begins at `$other`: behind, or before, whatever only one of both stands in. */
function beyond($end: ResolvedPos, $other: ResolvedPos, by: number): number {
  for (let depth = $end.sharedDepth($other.pos) + 1; depth <= $end.depth; depth++) {
    const { isolating, tableRole } = $end.node(depth).type.spec;
    if (/cell|row/.test(tableRole)) break;
    const $edge = $end.doc.resolve(by > 0 ? $end.after(depth) : $end.before(depth));
    if (isolating) return Selection.findFrom($edge, by, true)?.head ?? $end.pos;
  }
  return $end.pos;
}

/** Deletes what parts a line from the words before or behind it, whatever holds these; but into a table it only leads. */
function join({ state, view, commands }: Editor, by: 1 | -1): boolean {
  const { $from, empty } = state.selection;
  const atEdge = $from.parentOffset === (by < 0 ? 0 : $from.parent.content.size);
  if (!empty || !atEdge || !$from.depth) return false;
  const $edge = state.doc.resolve(by < 0 ? $from.before() : $from.after());
  const beside = by < 0 ? $edge.nodeBefore : $edge.nodeAfter;
  if ($from.parent.content.size && beside?.type.spec.isolating && !beside.isLeaf) {
    view.dispatch(state.tr.setSelection(Selection.near($edge, by)).scrollIntoView());
    return true;
  }
  return !beside?.isTextblock && (by < 0 ? commands.joinTextblockBackward() : commands.joinTextblockForward());
}

/** Backspace leads out of a list at its first item, and at its last one if that is empty. */
function leaveList({ state, commands }: Editor): boolean {
  const { $from, empty } = state.selection;
  if (!empty || $from.parentOffset || $from.depth < 2 || $from.node(-1).type.name !== 'li' || $from.index(-1))
    return false;
  const isLast = $from.index(-2) === $from.node(-2).childCount - 1;
  const isEmpty = !$from.node(-1).textContent;
  return (!$from.index(-2) || (isLast && isEmpty)) && commands.liftListItem('li');
}

/** By these the table commands know the pieces. */
const tableRoles: Record<string, string> = { table: 'table', tr: 'row', td: 'cell', th: 'header_cell' };

export const keys = Extension.create({
  name: 'keys',
  priority: 1000,
  addStorage: () => ({ began: 0 }),
  extendNodeSchema: ({ name }) => ({ tableRole: tableRoles[name] }),
  addProseMirrorPlugins: () => [history(), tables(), choices, gaps],
  addKeyboardShortcuts() {
    const { editor } = this;
    const again = () => redo(editor.state, editor.view.dispatch);
    return {
      'Mod-b': () => editor.commands.toggleMark('strong'),
      'Mod-i': () => editor.commands.toggleMark('em'),
      'Mod-u': () => editor.commands.toggleMark('u'),
      'Mod-z': () => undo(editor.state, editor.view.dispatch),
      'Mod-Shift-z': again,
      'Mod-y': again,
      'Mod-a': () => {
        const { doc } = editor.state;
        return editor.commands.setTextSelection({ from: Selection.atStart(doc).from, to: Selection.atEnd(doc).to });
      },
      Enter: () => editor.commands.splitListItem('li'),
      'Shift-Enter': () => editor.commands.insertContent({ type: 'br' }),
      Backspace: () => leaveList(editor) || join(editor, -1),
      Delete: () => join(editor, 1),
    };
  },
  /** One step back takes back what was written within a second, however fast. */
  dispatchTransaction({ transaction, next }) {
    if (transaction.docChanged && transaction.time > this.storage.began + 1000) {
      this.storage.began = transaction.time;
      closeHistory(transaction);
    }
    next(transaction);
  },
});

/** Behind a mark that no tool can end, a blank ends it. */
export function endMarks({ state, dispatch }: EditorView, from: number, to: number, text: string): boolean {
  const $from = state.doc.resolve(from);
  const next = $from.nodeAfter?.marks ?? [];
  const ending = $from.marks().filter((mark) => isToolless(mark) && !mark.isInSet(next));
  if (text !== ' ' || from !== to || !ending.length || $from.parent.type.spec.code) return false;
  const tr = state.tr.insertText(text, from);
  for (const mark of ending) tr.removeMark(from, from + 1, mark);
  dispatch(tr.scrollIntoView());
  return true;
}

/** Lines that are pasted into a list are items of it, and behind a table that is pasted, the line goes on. */
export function fitted(slice: Slice, { state }: EditorView): Slice {
  const { openStart, openEnd } = slice;
  const { li, paragraph } = state.schema.nodes;
  const { $from } = state.selection;
  const content = withBlanks(slice.content);
  const isInList = $from.depth > 1 && $from.node(-1).type === li;
  if (isInList && content.childCount > 1 && content.content.every(({ type }) => type === paragraph))
    return new Slice(Fragment.from(content.content.map((line) => li.create(null, line))), openStart + 1, openEnd + 1);
  if (!slice.size || openEnd || !isClosed(content.lastChild, 'lastChild') || takesCells(state))
    return new Slice(content, openStart, openEnd);
  return new Slice(content.addToEnd(paragraph.create()), openStart, 1);
}

/** A phone's keyboard tells of no keys; where its Backspace would join two lines, it is one. */
export function backspace(view: EditorView, event: InputEvent): boolean {
  const { $from, empty } = view.state.selection;
  if (event.inputType !== 'deleteContentBackward' || !event.cancelable || !empty || $from.parentOffset) return false;
  event.preventDefault();
  const key = new KeyboardEvent('keydown', { key: 'Backspace', keyCode: 8 });
  view.someProp('handleKeyDown', (handle) => handle(view, key));
  return true;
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
