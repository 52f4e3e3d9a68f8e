/*
 * Describes logging in and the three registrations; the latter share one request type, and all
 * four answer with a Session.
 */
import { account } from '../contract.ts';
import type { LoginRequest, RegisterRequest, Session } from '../records/account.ts';

export const accountOperations = {
  Account: {
    Login: account<LoginRequest, Session>(),
    Register: account<RegisterRequest, Session>(),
    SellerRegister: account<RegisterRequest, Session>(),
    TeacherRegister: account<RegisterRequest, Session>(),
  },
};
