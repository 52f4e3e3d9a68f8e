import type { Operation } from '../../src/app/services/contract.ts';
import type { Handler } from '../domain/access/audience.ts';
import { shapes } from '../shapes/index.ts';
import type { Shape } from '../shapes/shape.ts';
import { addressOf, entriesIn, lines } from './lines.ts';

export interface Served {
  /** As the client calls it: "Course.GetCourseTags". */
  readonly method: string;
  readonly line: Operation<never, unknown>;
  readonly takes: Shape;
  readonly handle: Handler<never, unknown>;
}

/** Every operation by its address below /api/, in lower case. */
export const operations = new Map<string, Served>();

for (const [method, handle] of await entriesIn<Served['handle']>('../operations/')) {
  const line = lines.get(method);
  if (!line) throw new Error(`${method} has a handler, but stands in no table`);
  const address = addressOf(method);
  // Two methods may share an address; then they share its handler.
  const other = operations.get(address);
  if (other && other.handle !== handle)
    throw new Error(`${method} and ${other.method} have one address, but two handlers`);
  operations.set(address, { method, line, takes: shapes.arguments[method], handle });
}
