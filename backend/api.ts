import type { IncomingMessage } from 'node:http';
import { callerOf } from './access.ts';
import { HttpFailure } from './answers.ts';
import { meetFault } from './faults.ts';
import { bodyOf, json, urlOf, type Reply } from './http.ts';
import { isLocked } from './operations/account.ts';
import { operations } from './operations/index.ts';

/** A member of the query as the client had it before it wrote it into the address: 5, true or a text. */
function typed(text: string): string | number | boolean {
  if (text === 'true' || text === 'false') return text === 'true';
  return text === String(Number(text)) ? Number(text) : text;
}

/** An empty body, null and the options record all say nothing; handlers then get a record without members. */
async function sentIn(request: IncomingMessage): Promise<unknown> {
  const body = await bodyOf(request);
  try {
    return JSON.parse(body || '{}') ?? {};
  } catch {
    throw new HttpFailure(400);
  }
}

export async function answerOperation(request: IncomingMessage, address: string): Promise<Reply> {
  const name = address.toLowerCase();
  const operation = operations.get(name);
  if (!operation) throw new HttpFailure(404);
  if (request.method !== 'POST' && !(request.method === 'GET' && operation.send === 'get')) throw new HttpFailure(405);

  const caller = callerOf(request.headers.authorization);
  if (caller.user && isLocked(caller.user)) throw new HttpFailure(423);
  const argument =
    operation.send === 'json'
      ? await sentIn(request)
      : Object.fromEntries([...urlOf(request).searchParams].map(([name, text]) => [name, typed(text)]));
  return json((await meetFault(name)) ?? operation.handle(argument as never, caller));
}
