import { AppUrls } from './app-urls.ts';
import { isPaymentReturn } from './payment-returns.ts';
import { storage } from './storage.ts';

const entry = 'returnUrl';

/** The address to which the next sign-in leads. */
export const wayBack = {
  /** Pages that only tell how something ended are not worth coming back to. */
  remember(address: string): void {
    const isWorthIt = !/^\/(Account|AccessDenied|Page\d+)/i.test(address) && !isPaymentReturn(address);
    if (isWorthIt) storage.set(entry, address);
  },
  forget: (): void => storage.remove(entry),
  take(): string {
    const address = storage.get(entry) || AppUrls.HomeUrl;
    wayBack.forget();
    return address;
  },
};
