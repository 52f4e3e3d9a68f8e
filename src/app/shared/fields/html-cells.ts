import { type Editor, isFirefox } from '@tiptap/core';
import type { ResolvedPos } from '@tiptap/pm/model';
import { type EditorState, Plugin, Selection, TextSelection } from '@tiptap/pm/state';
import { CellSelection, cellAround, goToNextCell, inSameTable, nextCell, tableEditing } from '@tiptap/pm/tables';

/** What happens in the cells of a table: how they are chosen and pasted, and how a key leads to the next one. */

/** Chosen cells begin with the one that was chosen last. */
export const startOf = ({ ranges }: Selection): ResolvedPos =>
  ranges.map(({ $from }) => $from).reduce((one, other) => (one.pos < other.pos ? one : other));

/** What tables do by themselves, but for what surprises people. */
export function tables(): Plugin {
  const { spec } = tableEditing();
  const { handleKeyDown, handlePaste } = spec.props!;
  return new Plugin({
    ...spec,
    props: {
      ...spec.props,
      handleKeyDown(view, event) {
        const { selection, tr } = view.state;
        const isUpright = /^Arrow(Up|Down)$/.test(event.key);
        if (isUpright && handleKeyDown!.call(this, view, event)) return true;
        // The browser's own left and right lead through a table also where people write leftwards, but choose no cells.
        if (!/^Arrow/.test(event.key) || !event.shiftKey || !(selection instanceof CellSelection)) return false;
        const { direction } = getComputedStyle(view.domAtPos(selection.from).node as Element);
        // With Firefox, the right arrow always chooses what comes next.
        const by = (event.key === 'ArrowLeft') === (direction === 'rtl' && !isFirefox()) ? 1 : -1;
        const $head = !isUpright && nextCell(selection.$headCell, 'horiz', by);
        if ($head) view.dispatch(tr.setSelection(new CellSelection(selection.$anchorCell, $head)));
        return true;
      },
      adjustSelectionFromDOM: (view, selection) => cellsBetween(selection, view.state.selection) ?? selection,
      handlePaste(view, event, slice) {
        const { selection: chosen, tr: choice } = view.state;
        if (!takesCells(view.state)) return false;
        // What is pasted over chosen cells would be cut off or repeated to fit them.
        const $start = startOf(chosen);
        if (chosen instanceof CellSelection)
          view.dispatch(choice.setSelection(TextSelection.between($start, choice.doc.resolve($start.end()))));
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
export const takesCells = ({ selection }: EditorState): boolean =>
  selection instanceof CellSelection || cellAround(selection.$from)?.nodeAfter?.content.size === 2;

/** Words of several cells are chosen as the mouse chooses cells. */
function cellsBetween({ $anchor, $head, empty }: Selection, before: Selection): Selection | undefined {
  if (empty) return undefined;
  const by = Math.sign($head.pos - $anchor.pos);
  const shared = $anchor.sharedDepth($head.pos);
  const depth = shared + ({ table: 2, row: 1 }[$anchor.node(shared).type.spec.tableRole as string] ?? 0);
  const $cell = cellAround($head);
  // The page itself knows only the last of chosen cells: a finger that moves its end goes on choosing.
  const isOn = before instanceof CellSelection && Selection.near(before.$anchor, by).from === $anchor.pos;
  let cells: CellSelection | undefined;
  if (isOn && $cell && inSameTable($cell, before.$anchorCell)) cells = new CellSelection(before.$anchorCell, $cell);
  else if (depth > shared) cells = CellSelection.create($anchor.doc, $anchor.before(depth), $head.before(depth));
  // For that it must know which end was moved.
  return cells && by < 0 ? Object.assign(cells, { $anchor: cells.$head, $head: cells.$anchor }) : cells;
}

/** Whether Delete would go on in the next cell. */
export function isAtEndOfCell({ selection: { $to, empty } }: EditorState): boolean {
  const $cell = cellAround($to);
  return !!$cell && empty && $cell.pos + $cell.nodeAfter!.nodeSize - $to.pos === $to.depth - $cell.depth;
}

/** Leads to the next cell, behind its words; from the last one the browser leads on to the next field. */
export const stepCell = ({ state, view }: Editor, by: 1 | -1): boolean =>
  goToNextCell(by)(state, (tr) => view.dispatch(tr.setSelection(Selection.near(tr.selection.$to, -1))));
