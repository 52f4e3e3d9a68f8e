import type { Role } from '../../services/records/account.ts';

/** This entry of the local storage says that a session is stored: visitors without it need not load the cipher. */
export const markerEntry = 'check';
export const emailEntry = 'Email';
/** Enciphered, as is the entry of each role. */
export const tokenEntry = 'Token';
export const roleEntries: readonly Role[] = ['SuperAdmin', 'Admin', 'Buyer', 'Seller', 'Teacher'];
/** Names the last session that ended by itself: without it, a session that is gone was ended by choice. */
export const expiredEntry = 'expired';
