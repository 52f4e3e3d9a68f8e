import type { Role } from '../services/records/account.ts';

/** Says that a session is stored, so that visitors are spared the loading of the cipher. */
export const markerEntry = 'check';
export const emailEntry = 'Email';
/** Enciphered, as is the entry of each role. */
export const tokenEntry = 'Token';
export const roleEntries: readonly Role[] = ['SuperAdmin', 'Admin', 'Buyer', 'Seller', 'Teacher'];
