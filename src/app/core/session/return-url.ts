import { AppUrls } from '../navigation/app-urls.ts';
import { isPaymentReturn } from '../navigation/payment-returns.ts';
import { storage } from '../device/storage.ts';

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
