import { storage, windowStorage } from '../../core/device/storage.ts';
import { isPaymentReturn } from '../../core/navigation/payment-returns.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';
import { type PaymentKind, returnRequest } from './return-request.ts';

/** A payer has come back from the gateway, and nobody knows yet whether the back end has heard of it. */
export interface GatewayReturn {
  kind: PaymentKind;
  request: PaymentVerifyRequest;
  /** Whose payment it is; empty where nobody was signed in. */
  email: string;
  date: number;
}

const prefix = 'payment ';
/** By then the bank has given back what nobody has claimed. */
const day = 86_400_000;

/** Who left this window for the gateway: by the time of the return, another window may have signed somebody else in. */
export const payer = {
  note: (email: string): void => windowStorage.set('payer', email),
  take(): string | null {
    const email = windowStorage.get('payer');
    windowStorage.remove('payer');
    return email;
  },
};

export const nameOf = ({ kind, request }: Pick<GatewayReturn, 'kind' | 'request'>): string =>
  `${prefix}${kind} ${Object.values(request).join(' ')}`;

/** Returns whose outcome isn't known. They outlast a reload and a closed window, and all windows know them. */
export const keptReturns = {
  isOne: (entry: string | null): boolean => !!entry?.startsWith(prefix),
  all(): GatewayReturn[] {
    const all: GatewayReturn[] = storage
      .names()
      .filter(keptReturns.isOne)
      .map((name) => JSON.parse(storage.get(name)!));
    const isOld = ({ date }: GatewayReturn) => Date.now() - date > day;
    all.filter(isOld).forEach(keptReturns.forget);
    return all.filter((one) => !isOld(one));
  },
  /** Whoever opens the return again came back no later for that. */
  keep(one: GatewayReturn): GatewayReturn {
    const name = nameOf(one);
    const known = keptReturns.all().find((other) => nameOf(other) === name);
    const kept = { ...one, ...known, email: known?.email || one.email };
    storage.set(name, JSON.stringify(kept));
    return kept;
  },
  forget: (one: GatewayReturn): void => storage.remove(nameOf(one)),
};

/** Runs before the application is there: whoever closes the window by then has paid all the same. */
export function keepThisReturn(): void {
  if (!isPaymentReturn(location.pathname)) return;
  const [id, screen] = location.pathname.split('/').reverse();
  const kinds = { exam: /exam/i, payAgain: /payagain/i, wallet: /wallet/i, cart: /./ };
  const kind = (Object.keys(kinds) as PaymentKind[]).find((kind) => kinds[kind].test(screen))!;
  const query = new URLSearchParams(location.search);
  const request = returnRequest(kind, id, query.get('Status'), query.get('Authority'));
  if (request) keptReturns.keep({ kind, request, email: payer.take() ?? '', date: Date.now() });
}
