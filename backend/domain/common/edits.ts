import { isDeepStrictEqual } from 'node:util';

/** Waiting edits: an owner proposes, an admin approves, and until then the public sees the live record. */

interface Editable {
  edit?: object;
  lastUpdateDate?: string;
}
type Change<Stored extends Editable> = NonNullable<Stored['edit']>;

/** A record as clients get it: they learn that an edit waits, not what it says. */
export const live = <Stored extends Editable>({ edit, ...record }: Stored) => ({ ...record, isEdited: !!edit });

/** The record as it would be with its edit approved, for its owner and its reviewer. A copy: changing it changes nothing. */
export const draft = <Stored extends Editable>(record: Stored): Stored => ({ ...record, ...record.edit });

/**
 * Only what differs waits, so approval never undoes what happened to the other values in the meantime. A record that is
 * saved as it stands gives admins nothing to approve.
 */
export function propose<Stored extends Editable>(record: Stored, change: Change<Stored>): void {
  const wanted = Object.entries({ ...record.edit, ...change });
  const changed = wanted.filter(([key, value]) => !isDeepStrictEqual(value, record[key as keyof Stored]));
  if (changed.length) record.edit = Object.fromEntries(changed);
  else delete record.edit;
}

/** Makes the waiting edit the live record; false when none waits. */
export function approve(record: Editable): boolean {
  if (!record.edit) return false;
  overwrite(record, record.edit);
  return true;
}

/** An admin's save: it counts at once, and a waiting edit is dropped. */
export function overwrite<Stored extends Editable>(record: Stored, change: Change<Stored>): void {
  Object.assign(record, change);
  delete record.edit;
  if (record.lastUpdateDate) record.lastUpdateDate = new Date().toISOString();
}

/** A change that counts at once and outlasts approval, such as a sale or a discount: it is made to both versions. */
export function amend<Stored extends Editable>(record: Stored, change: (version: Stored) => Change<Stored>): void {
  const waiting = record.edit && change(draft(record));
  Object.assign(record, change(record));
  if (waiting) propose(record, waiting);
}
