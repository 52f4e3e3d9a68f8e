import type { IncomingMessage } from 'node:http';
import { callerOf, isLocked } from '../domain/access/sessions.ts';
import { HttpFailure, type Bytes, type Refusal } from '../domain/common/answers.ts';
import { meetFault } from './faults.ts';
import { operations } from './operations.ts';
import { bodyOf, json, text, urlOf, type Reply } from './replies.ts';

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

/** A refusal must not be taken for the file, so it is an HTTP failure; not 403, which tells of a blocked address. */
function file(answer: Bytes | Refusal): Reply {
  if ('status' in answer) return text(answer.status, answer.status === 'Error' ? 400 : 404);
  const type = answer.type === 'text/plain' ? 'text/plain; charset=utf-8' : answer.type;
  return { headers: { 'content-type': type, 'cache-control': 'no-store' }, body: answer.content };
}

export async function answerOperation(request: IncomingMessage, address: string): Promise<Reply> {
  const name = address.toLowerCase();
  const operation = operations.get(name);
  if (!operation) throw new HttpFailure(404);
  if (request.method !== 'POST' && !(request.method === 'GET' && operation.line.send === 'get'))
    throw new HttpFailure(405);

  const caller = callerOf(request.headers.authorization);
  if (caller.user && isLocked(caller.user)) throw new HttpFailure(423);
  const argument =
    operation.line.send === 'json'
      ? await sentIn(request)
      : Object.fromEntries([...urlOf(request).searchParams].map(([name, text]) => [name, typed(text)]));
  const answer = (await meetFault(name)) ?? operation.handle(argument as never, caller);
  return operation.line.isBytes ? file(answer as Bytes | Refusal) : json(answer);
}
