import { AppUrls } from '../navigation/app-urls.ts';
import { isPaymentReturn } from '../navigation/payment-returns.ts';
import { storage, windowStorage } from '../device/storage.ts';

const entry = 'returnUrl';

/**
 * The address to which the next sign-in leads. Each window knows its own; what is stored for all serves those that know
 * none, such as one that was opened at the sign-in page.
 */
export const wayBack = {
  /** Pages that only tell how something ended are not worth coming back to. */
  remember(address: string, areas = [windowStorage, storage]): void {
    const isWorthIt = !/^\/(Account|AccessDenied|Page\d+)/i.test(address) && !isPaymentReturn(address);
    if (isWorthIt) for (const area of areas) area.set(entry, address);
  },
  isOwn: (): boolean => !!windowStorage.get(entry),
  forget(): void {
    for (const area of [windowStorage, storage]) area.remove(entry);
  },
  take(): string {
    const address = windowStorage.get(entry) || storage.get(entry) || AppUrls.HomeUrl;
    wayBack.forget();
    return address;
  },
};
