import { articleCollections } from './articles.ts';
import { bankCollections } from './bank.ts';
import { cartCollections } from './cart.ts';
import { courseCollections } from './courses.ts';
import { entryCollections } from './entries.ts';
import { examCollections } from './exams.ts';
import { identityCollections } from './identities.ts';
import { markCollections } from './marks.ts';
import { paymentCollections } from './payments.ts';
import { payoutCollections } from './payouts.ts';
import { peopleCollections } from './people.ts';
import { productCollections } from './products.ts';
import { siteCollections } from './site.ts';
import { toolCollections } from './tools.ts';

/** One line a subject. Records are plain JSON: no Set, Map or Date, and they name each other by id. */
const empty = {
  ...articleCollections,
  ...bankCollections,
  ...cartCollections,
  ...courseCollections,
  ...entryCollections,
  ...examCollections,
  ...identityCollections,
  ...markCollections,
  ...paymentCollections,
  ...payoutCollections,
  ...peopleCollections,
  ...productCollections,
  ...siteCollections,
  ...toolCollections,
  /** The demonstration data stay below. */
  lastId: 100_000,
};

/** All data of the stand-in. Handlers read and change it as they would any object. */
export type Store = typeof empty;

export const store: Store = structuredClone(empty);

/** Empties the store, then puts in what is given. */
export function fill(data: Partial<Store>): void {
  Object.assign(store, structuredClone(empty), data);
}

/** A new number that no record of any kind has. */
export const newId = (): number => ++store.lastId;
