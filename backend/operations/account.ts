/*
 * Connects the account operations, all open to anyone, with their domain functions; `applyAs`
 * builds the two applications from a role.
 */
import { accountOperations } from '../../src/app/services/operations/account.ts';
import { anyone, type Handlers } from '../domain/access/audience.ts';
import { applyAs, register, signIn } from '../domain/account/sign-in.ts';

export const account: Handlers<typeof accountOperations> = {
  Account: {
    Login: anyone(signIn),
    Register: anyone(register),
    TeacherRegister: anyone(applyAs('Teacher')),
    SellerRegister: anyone(applyAs('Seller')),
  },
};
