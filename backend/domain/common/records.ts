import { newId } from '../../store/index.ts';
import { found } from './answers.ts';

/** Lists of records that have an id. An id that names none ends the operation with NotFound. */

interface Numbered {
  id: number | null;
}

export const byId = <Each extends Numbered>(list: readonly Each[], id: number): Each =>
  found(list.find((each) => each.id === id));

/** Adds a record without id at the end, else changes the one that it names. Answers its id. */
export function keep<Each extends Numbered>(list: Each[], sent: Each): number {
  const id = sent.id || newId();
  if (sent.id) Object.assign(byId(list, id), sent);
  else list.push({ ...sent, id });
  return id;
}

export function drop<Each extends Numbered>(list: Each[], id: number): void {
  list.splice(list.indexOf(byId(list, id)), 1);
}
