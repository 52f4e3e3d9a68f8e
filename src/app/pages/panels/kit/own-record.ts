import type { Loaded } from '../../../shared/calls/loaded.ts';
import type { RecordForm, Start } from '../../../shared/fields/form-state.ts';
import { type Editing, recordForm } from '../../../shared/fields/record-form.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';

/** The form of a page's own record, which is read anew at every return. Call it where a component builds its fields. */
export function ownRecordForm<Model extends object>(
  stored: Loaded<NonNullable<Start<Model>>>,
  editing: Editing<Model>,
): RecordForm<Model> {
  whenPageReturns(stored.retry);
  return recordForm({ recordId: () => 'own', over: stored, ...editing }, stored.value);
}
