import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { operationAddress, type Operation } from '../../src/app/services/contract.ts';
import { HttpFailure } from '../domain/common/answers.ts';

type Table<Entry> = Record<string, Record<string, Entry>>;

/** What the files of a folder hold, by service and name. A new subject is found by itself. */
export async function entriesIn<Entry>(path: string): Promise<Map<string, Entry>> {
  const folder = fileURLToPath(new URL(path, import.meta.url));
  const files = readdirSync(folder).filter((file) => /^[\w-]+\.ts$/.test(file));
  const subjects = await Promise.all(
    files.map((file) => import(folder + file) as Promise<Record<string, Table<Entry>>>),
  );
  const found = new Map<string, Entry>();
  for (const [service, entries] of subjects
    .flatMap((subject) => Object.values(subject))
    .flatMap((table) => Object.entries(table))) {
    for (const [name, entry] of Object.entries(entries)) {
      if (found.has(`${service}.${name}`)) throw new Error(`${service}.${name} stands twice in ${folder}`);
      found.set(`${service}.${name}`, entry);
    }
  }
  return found;
}

/** The client's tables: every line by its method, as "Course.GetCourseTags". */
export const lines = await entriesIn<Operation<never, unknown>>('../../src/app/services/operations/');

/** Where a method is answered, below /api/ and in lower case. */
export function addressOf(method: string): string {
  const [service, name] = method.split('.');
  return operationAddress(service, name, lines.get(method)!).toLowerCase();
}

/**
 * The addresses of an operation that a test names as the client does, "GetUserWallet" or "User/GetUserWallet", or by the last
 * part of its address.
 */
export function addressesNamed(operation: string): string[] {
  const name = `/${operation.toLowerCase()}`;
  const isMeant = (path: string) => `/${path.toLowerCase()}`.endsWith(name);
  const methods = [...lines.keys()].filter((method) => isMeant(method.replace('.', '/')) || isMeant(addressOf(method)));
  // A misspelt name would make a test that passes without what it asks for.
  if (!methods.length) throw new HttpFailure(400, `No operation ${operation}`);
  return [...new Set(methods.map(addressOf))];
}
