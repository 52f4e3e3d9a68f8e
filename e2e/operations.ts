import { addressOf as addressOfMethod, addressesNamed, lines } from '../backend/http/lines.ts';

/**
 * Tests name operations as the client does, "GetUserWallet" or "User/GetUserWallet". The site's own back end may have other
 * names in its addresses.
 */

/** Where an operation is called. */
export const addressOf = (operation: string): string => `/api/${addressesNamed(operation)[0]}`;

/** Matches the addresses of its calls, for `page.route` and its like. */
export const callsOf = (operation: string): RegExp =>
  new RegExp(`/api/(${addressesNamed(operation).join('|')})(\\?|$)`, 'i');

const writes = new Set([...lines.keys()].filter((method) => !/\.(Get|Check)/.test(method)).map(addressOfMethod));

/** Whether a call may change what the site stores. */
export const isWrite = (url: string): boolean => writes.has(new URL(url).pathname.slice('/api/'.length).toLowerCase());
