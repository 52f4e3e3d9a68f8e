/*
 * Runs jobs over the store: it mails the admins a count of unseen entries, verifies payments left
 * hanging, sets one shared flag and keeps the list of blocked addresses. The first two take their
 * settings and return the function that does the work. Blocking and freeing both pass the address
 * through addressIn, so the spelling that is stored is also the one that is compared.
 */
import { isIP, SocketAddress } from 'node:net';
import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type { IdModelRequest } from '../../../src/app/services/records/site.ts';
import type { Entry } from '../../store/entries.ts';
import { store } from '../../store/index.ts';
import type { PaymentKind } from '../../store/payments.ts';
import { type Bytes, demand, success } from '../common/answers.ts';
import { written } from '../entries/threads.ts';
import { verifyPayment } from '../payments/payments.ts';
import { mailHolders } from './messages.ts';

/** The jobs that the super admin runs by hand. One that finds nothing to do answers NotFound. */

export const mailUnseen = (type: Entry['type'], subject: string) => () => {
  const unseen = written('course', type).filter(({ isSeen }) => !isSeen);
  const lines = store.courses.flatMap(({ id, name }) => {
    // Counted by course id, so an entry whose course is not in the store appears in no line.
    const { length } = unseen.filter(({ itemId }) => itemId === id);
    return length ? [`${name}: ${length}`] : [];
  });
  demand(lines.length, 'NotFound');
  mailHolders('Admin', subject, lines.join('\n'));
  return success();
};

/** For payers who paid at the gateway and never came back from it. */
export const settleUnverified = (kind: PaymentKind) => () => {
  // Paid but not settled is the gap that a payer leaves by not returning.
  const waiting = store.payments.filter((each) => each.kind === kind && each.state === 'paid' && !each.isSettled);
  demand(waiting.length, 'NotFound');
  // Stands in for the payer's return by handing verifyPayment the status OK.
  for (const { id, targetId, authority } of waiting)
    verifyPayment(kind, { id, tid: targetId, authority, status: 'OK' });
  return success();
};

export function shareDegrees(flag: number) {
  demand(flag === 0 || flag === 1);
  store.areDegreesShared = flag === 1;
  return success();
}

/** An IP address in the one spelling in which callers arrive. */
function addressIn({ model }: IdModelRequest): string {
  const address = latinDigits(model.trim());
  demand(isIP(address));
  return new SocketAddress({ address, family: isIP(address) === 4 ? 'ipv4' : 'ipv6' }).address.replace(/^::ffff:/, '');
}

export function blockAddress(sent: IdModelRequest) {
  store.blockedAddresses = [...new Set([...store.blockedAddresses, addressIn(sent)])];
  return success();
}

export function freeAddress(sent: IdModelRequest) {
  const freed = addressIn(sent);
  // Freeing an address that was not blocked changes nothing and still succeeds.
  store.blockedAddresses = store.blockedAddresses.filter((address) => address !== freed);
  return success();
}

export const blockedList = (): Bytes => ({
  type: 'text/plain',
  content: store.blockedAddresses.join('\n') || 'هیچ آی پی بلوک نشده است',
});
