import type { IncomingMessage } from 'node:http';
import type { Caller } from '../domain/access/audience.ts';
import { callerOf, isLocked } from '../domain/access/sessions.ts';
import { error, HttpFailure, type Bytes, type Refusal } from '../domain/common/answers.ts';
import { kept } from '../store/disk.ts';
import { admit, fromQuery, wrong } from './door.ts';
import { meetFault } from './faults.ts';
import { operations, type Served } from './operations.ts';
import { bodyOf, json, text, urlOf, type Reply } from './replies.ts';

async function sentIn(request: IncomingMessage): Promise<unknown> {
  const body = await bodyOf(request);
  try {
    return JSON.parse(body || 'null');
  } catch {
    throw new HttpFailure(400);
  }
}

let sentRecords = 0;

/** As those of a real site, records hold more than the client knows, and some of that changes at each answer. */
const untidy = (answer: unknown): unknown =>
  JSON.parse(
    JSON.stringify(answer, (_, part) =>
      part && typeof part === 'object' && !Array.isArray(part) ? { ...part, sentRecords: ++sentRecords } : part,
    ),
  );

/** A refusal must not be taken for the file, so it is an HTTP failure; not 403, which tells of a blocked address. */
function file(answer: Bytes | Refusal): Reply {
  if ('status' in answer) return text(answer.status, answer.status === 'Error' ? 400 : 404);
  const type = answer.type === 'text/plain' ? 'text/plain; charset=utf-8' : answer.type;
  return { headers: { 'content-type': type, 'cache-control': 'no-store' }, body: answer.content };
}

/**
 * Reading may count a view or mark a thread as seen, which its answer doesn't wait for; everything else is an act.
 * Beginning an exam is one too, whatever its name says.
 */
export const onlyReads = ({ method }: Served): boolean => /\.Get(?!ExamByIdForBegin)/.test(method);

export async function answerOperation(request: IncomingMessage, address: string): Promise<Reply> {
  const name = address.toLowerCase();
  const operation = operations.get(name);
  if (!operation) throw new HttpFailure(404);
  if (request.method !== 'POST' && !(request.method === 'GET' && operation.line.send === 'get'))
    throw new HttpFailure(405);

  const { line, takes } = operation;
  const sent = line.send === 'json' ? await sentIn(request) : fromQuery(takes, urlOf(request).searchParams);
  const fault = await meetFault(name);

  // Nothing is awaited in here: the caller's rights are those of the moment in which the handler runs.
  const act = () => {
    const caller = callerOf(request.headers.authorization);
    if (caller.user && isLocked(caller.user)) throw new HttpFailure(423);
    return fault ?? answerOf(operation, sent, caller);
  };
  const answer = onlyReads(operation) ? act() : kept(act);
  return line.answers === 'bytes'
    ? file(answer as Bytes | Refusal)
    : json(process.env.UNTIDY && line.answers !== 'record' ? untidy(answer) : answer);
}

export function answerOf({ line, takes, handle }: Served, sent: unknown, caller: Caller): unknown {
  const argument = admit(takes, sent);
  if (argument !== wrong) return handle(argument as never, caller);
  if (line.answers === 'record') throw new HttpFailure(400);
  return error();
}
