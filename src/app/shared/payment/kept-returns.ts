import { storage, windowStorage } from '../../core/device/storage.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';
import type { PaymentKind } from './return-request.ts';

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
    if (!known) storage.set(name, JSON.stringify(one));
    return known ?? one;
  },
  forget: (one: GatewayReturn): void => storage.remove(nameOf(one)),
};
