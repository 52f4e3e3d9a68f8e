import { newId } from '../../store/index.ts';
import { found } from './answers.ts';

/** Small lists of numbered records are all kept alike. */

interface Numbered {
  id: number | null;
}

export const recordOf = <Each extends Numbered>(list: readonly Each[], id: number): Each =>
  found(list.find((each) => each.id === id));

/** Adds a record without id at the end, else changes the one that it names. Answers its id. */
export function keep<Each extends Numbered>(list: Each[], sent: Each): number {
  const id = sent.id || newId();
  if (sent.id) Object.assign(recordOf(list, id), sent);
  else list.push({ ...sent, id });
  return id;
}

export function drop<Each extends Numbered>(list: Each[], id: number): void {
  list.splice(list.indexOf(recordOf(list, id)), 1);
}
