import type { IncomingMessage } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import type { Status } from '../../src/app/services/contract.ts';
import { HttpFailure } from '../domain/common/answers.ts';
import { addressesNamed } from './lines.ts';
import { bodyOf, text, type Reply } from './replies.ts';

/** What a test asks for: a chosen operation fails, answers something else, or answers late. */
interface Fault {
  /** As `addressesNamed` takes it. */
  operation: string;
  /** An HTTP status. */
  status?: number;
  answer?: Status;
  /** Milliseconds; a day makes a server that hangs. */
  delay?: number;
  /** How many calls meet the fault; all of them, when absent. */
  times?: number;
}

/** By the operation's address. */
const faults = new Map<string, Fault>();

/** Waits, fails or answers as the fault says; without an answer the operation goes on as usual. */
export async function meetFault(address: string): Promise<{ status: Status } | undefined> {
  const fault = faults.get(address);
  if (!fault) return undefined;
  if (fault.times && !--fault.times) faults.delete(address);
  if (fault.delay) await setTimeout(fault.delay, undefined, { ref: false });
  if (fault.status) throw new HttpFailure(fault.status);
  return fault.answer && { status: fault.answer };
}

/** POST sets a fault, DELETE takes all of them away. */
export async function faultSwitch(request: IncomingMessage): Promise<Reply> {
  if (request.method === 'DELETE') {
    faults.clear();
    return text('');
  }
  const fault: Fault = JSON.parse(await bodyOf(request));
  for (const address of addressesNamed(fault.operation)) faults.set(address, { ...fault });
  return text('');
}
