import { type Observable, tap } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import { type Editing, type RecordForm, type Start, recordForm } from '../../../shared/fields/record-form.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';

/** Knows whether the last save went wrong: what was typed then waits to be sent again. */
export function lastSave() {
  let hasFailed = false;
  return {
    hasFailed: () => hasFailed,
    watch: <Reply extends Answer<unknown, unknown>>(save: Observable<Reply>): Observable<Reply> =>
      save.pipe(tap({ next: ({ status }) => (hasFailed = status !== 'Success'), error: () => (hasFailed = true) })),
  };
}

/**
 * The form of a page's own record. That is read anew at every return to the page, but not after a failed save, which may
 * have led to the error page: whoever comes back finds what they typed. Call it where a component builds its fields.
 */
export function ownRecordForm<Model extends object>(
  stored: Loaded<NonNullable<Start<Model>>>,
  editing: Editing<Model>,
): RecordForm<Model> {
  const last = lastSave();
  whenPageReturns(() => last.hasFailed() || stored.retry());
  return recordForm({ ...editing, save: (model) => last.watch(editing.save(model)) }, stored.value);
}
