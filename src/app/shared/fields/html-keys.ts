import { type Editor, Extension, InputRule } from '@tiptap/core';
import { closeHistory, history, redo, undo } from '@tiptap/pm/history';
import type { Mark as PieceMark, Node as Piece, ResolvedPos } from '@tiptap/pm/model';
import { type EditorState, NodeSelection, Plugin, Selection, TextSelection } from '@tiptap/pm/state';
import { CellSelection } from '@tiptap/pm/tables';
import type { EditorView } from '@tiptap/pm/view';
import { isAtEndOfCell, startOf, stepCell, tables } from './html-cells.ts';
import { isToolless } from './html-pieces.ts';

/** What happens under people's hands while they write: the caret and the keys. */

/** Whether the caret can't get beyond this end of a piece; so it is at both ends of the text. */
export function isClosed(piece: Piece | null, end: 'firstChild' | 'lastChild'): boolean {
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

/** What is chosen is what somebody can see and mean; else the next key would take away more, or something else. */
const choices = new Plugin({
  appendTransaction(transactions, { selection: before }, state) {
    const { doc, selection, tr } = state;
    // What was dropped is chosen no longer.
    if (!selection.empty && transactions.some((change) => change.getMeta('uiEvent') === 'drop'))
      return tr.setSelection(Selection.near(selection.$to, -1));
    // A click chooses a picture. Arrows, with which the page moves along, pass it.
    if (isPicture(selection)) {
      if (!transactions.some((change) => change.scrolledIntoView)) return null;
      return tr.setSelection(TextSelection.create(doc, before.from >= selection.to ? selection.from : selection.to));
    }
    if (!(selection instanceof TextSelection) || selection.empty) return null;
    // Nobody means a part of a table, or of a picture with its caption, together with what stands beside it.
    const { $anchor, $head } = selection;
    const by = $anchor.pos < $head.pos ? 1 : -1;
    const [anchor, head] = [beyond($anchor, $head, -by), beyond($head, $anchor, by)];
    const isWhole = anchor === $anchor.pos && head === $head.pos;
    return isWhole ? null : tr.setSelection(TextSelection.create(doc, anchor, head));
  },
  props: {
    // Elsewhere two clicks choose a word.
    handleDoubleClickOn({ state, dispatch }, _, piece, at) {
      if (piece.isInline) dispatch(state.tr.setSelection(NodeSelection.create(state.doc, at)));
      return piece.isInline;
    },
  },
});

const isPicture = (selection: Selection): boolean => selection instanceof NodeSelection && selection.node.isInline;

/** A chosen picture is there to be deleted, cut or copied; whatever else is done happens behind it. */
export function leavePicture({ state, dispatch }: EditorView): boolean {
  const { doc, selection, tr } = state;
  if (!isPicture(selection)) return false;
  dispatch(tr.setSelection(TextSelection.create(doc, selection.to)));
  return true;
}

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

/** Deletes what parts a line from the words before or behind it, whatever holds these; but no table is opened by it. */
function join(editor: Editor, by: 1 | -1): boolean {
  const { state, commands } = editor;
  const { $from, empty } = state.selection;
  const atEdge = $from.parentOffset === (by < 0 ? 0 : $from.parent.content.size);
  if (!empty || !atEdge || !$from.depth) return false;
  const $edge = state.doc.resolve(by < 0 ? $from.before() : $from.after());
  const beside = by < 0 ? $edge.nodeBefore : $edge.nodeAfter;
  if (beside?.type.spec.isolating && !beside.isLeaf) return true;
  if (beside?.isTextblock) return false;
  if (by < 0) return commands.joinTextblockBackward();
  // An empty line goes alone: what comes next stays what it is. Only an inner list needs the line that it stands under.
  const isGoing = !$from.parent.content.size && !(beside && $from.node(-1).type.name === 'li');
  return isGoing && editor.can().joinTextblockForward()
    ? commands.command(({ tr }) => !!tr.deleteRange($from.before(), $from.after()))
    : commands.joinTextblockForward();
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

/**
 * Deletes what is chosen where the next word, or the next line, would get into another one: an empty cell, item or line stays
 * to write in, and lines around a table stay apart.
 */
export function clear({ state, dispatch }: EditorView): boolean {
  const { doc, selection, schema, tr } = state;
  const isSomeCells = selection instanceof CellSelection && !(selection.isRowSelection() && selection.isColSelection());
  const [from, to] = reachOf(selection);
  if (isSomeCells) tr.deleteSelection();
  else if (from === selection.from && to === selection.to && !isWholeList(selection)) return false;
  else if (doc.resolve(from).parent.isTextblock || doc.resolve(to).parent.isTextblock) tr.delete(from, to);
  else {
    const next = doc.nodeAt(to);
    tr.replaceWith(from, to, next?.isTextblock && !next.content.size ? [] : schema.nodes['paragraph'].create());
  }
  const start = isSomeCells ? startOf(selection).pos : from;
  dispatch(tr.setSelection(Selection.near(tr.doc.resolve(start))).scrollIntoView());
  return true;
}

/** What is chosen, from a table's edge on and up to one, and without the start of the next line. */
function reachOf(selection: Selection): [from: number, to: number] {
  const { $from, $to, from, to, empty } = selection;
  if (selection instanceof CellSelection) return [selection.$anchorCell.before(-1), selection.$anchorCell.after(-1)];
  if (empty || $from.sameParent($to)) return [from, to];
  const isTable = (piece?: Piece | null) => piece?.type.spec.tableRole === 'table';
  const isBefore = $from.parentOffset === $from.parent.content.size && isTable($from.doc.nodeAt($from.after()));
  const isBehind = !$to.parentOffset && isTable($to.doc.resolve($to.before()).nodeBefore);
  // The last line of several in a paragraph goes with the break before it.
  const isLine = !$to.parentOffset && $from.nodeBefore?.type.name === 'br';
  return [isBefore ? $from.after() : from - Number(isLine), isBehind || isLine ? $to.before() : to];
}

function isWholeList({ $from, $to }: Selection): boolean {
  const shared = $from.sharedDepth($to.pos);
  const isEdge = ($end: ResolvedPos, edge: number) => Math.abs($end.pos - edge) === $end.depth - shared;
  return (
    $from.node(shared).type.isInGroup('list') && isEdge($from, $from.start(shared)) && isEdge($to, $to.end(shared))
  );
}

/** Whether an item would get the sign that it has already: many type it before each, as they had to before the first. */
function isOwnSign({ selection: { $from } }: EditorState, sign: string): boolean {
  if ($from.node(-1).type.name !== 'li' || $from.index(-1)) return false;
  const { type, attrs } = $from.node(-2);
  const number = $from.index(-2) + (Number(attrs['start']) || 1);
  return type.name === 'ol' ? sign === `${number}.` : /[-*]/.test(sign);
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
    const back = () => clear(editor.view) || leaveList(editor) || join(editor, -1);
    const on = () => clear(editor.view) || join(editor, 1) || isAtEndOfCell(editor.state);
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
      Enter: () => {
        const { $from, $to } = editor.state.selection;
        if (!$from.sameParent($to)) editor.commands.deleteSelection();
        return editor.commands.splitListItem('li');
      },
      'Shift-Enter': () => editor.commands.insertContent({ type: 'br' }),
      Backspace: back,
      'Mod-Backspace': back,
      'Shift-Backspace': back,
      Delete: on,
      'Mod-Delete': on,
      Tab: () => stepCell(editor, 1),
      'Shift-Tab': () => stepCell(editor, -1),
    };
  },
  addInputRules: () => [
    new InputRule({
      find: /^\s*([-*]|\d+\.)\s$/,
      handler: ({ state, range, match: [, sign] }) =>
        isOwnSign(state, sign) ? void state.tr.delete(range.from, range.to) : null,
    }),
  ],
  /** One step back takes back what was written within a second, however fast. */
  dispatchTransaction({ transaction, next }) {
    if (transaction.getMeta('uiEvent') === 'cut' && clear(this.editor.view)) return;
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

/** A phone's keyboard and the browser's menu tell of no keys: what would change more than letters of a line is done as by one. */
export function keyless() {
  /** Whether what was chosen has gone already, when the key was announced: by its number, nobody knows which one it is. */
  let isCleared = false;
  return {
    keydown(view: EditorView, { key, keyCode, ctrlKey, metaKey }: KeyboardEvent): void {
      if (!ctrlKey && !metaKey && !/^(Delete|Backspace)$/.test(key)) leavePicture(view);
      isCleared = keyCode === 229 && clear(view);
      if (keyCode === 229 && !isCleared) leaveLink(view);
    },
    paste: (view: EditorView) => void leavePicture(view),
    beforeinput(view: EditorView, event: InputEvent): boolean {
      const { cancelable, inputType, data } = event;
      // Behind a picture that was chosen: the browser would still write in its place.
      const isBehind = !inputType.startsWith('delete') && leavePicture(view);
      const { selection } = view.state;
      const { $from, $to, empty } = selection;
      // The editor may not have heard yet that the caret has left the words that were chosen.
      const isChosen = selection instanceof TextSelection ? !empty && !getSelection()!.isCollapsed : true;
      const isAcross = isBehind || (isChosen && !($from.parent.isTextblock && $from.sameParent($to)));
      const isBackspace = /^delete.*Backward$/.test(inputType);
      const press = (key: string, keyCode: number) =>
        view.someProp('handleKeyDown', (handle) => handle(view, new KeyboardEvent('keydown', { key, keyCode })));
      if (!cancelable) return false;
      if (inputType === 'historyUndo') undo(view.state, view.dispatch);
      else if (inputType === 'historyRedo') redo(view.state, view.dispatch);
      else if (isBackspace && (empty ? !$from.parentOffset : isChosen) && !isCleared) press('Backspace', 8);
      else if (inputType === 'insertParagraph' && isAcross) press('Enter', 13);
      else if (inputType === 'insertText' && isAcross) {
        clear(view);
        view.dispatch(view.state.tr.insertText(data!).scrollIntoView());
      } else if (!isBackspace || !isCleared) return false;
      event.preventDefault();
      return true;
    },
  };
}

/** Browsers write nothing at the edge of a link: a word that was begun there would go on beside it, and begin twice. */
function leaveLink({ state, dispatch }: EditorView): void {
  const { selection, schema, storedMarks, tr } = state;
  const { from, to, $to, empty } = selection;
  const link = schema.marks['a'];
  const isLinked = (marks?: readonly PieceMark[] | null) => !!link.isInSet(marks ?? []);
  if (isLinked(storedMarks)) dispatch(tr.removeStoredMark(link));
  else if (!empty && isLinked($to.nodeBefore?.marks) && !isLinked($to.nodeAfter?.marks))
    dispatch(tr.removeMark(from, to, link));
}
