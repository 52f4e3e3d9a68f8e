/*
 * Keeps bank details by user and role, so somebody who is both teacher and seller has a record for
 * each. Reading and saving find it through the same lookup.
 */
import type { BankDetail } from '../../../src/app/services/records/bank.ts';
import { newId, store } from '../../store/index.ts';
import type { User, Vendor } from '../../store/people.ts';
import { demand, found, success } from '../common/answers.ts';

export const bankDetailOf = (user: User, role: Vendor): BankDetail | undefined =>
  store.bankAccounts.find((account) => account.userId === user.id && account.role === role)?.detail;

export const readBankDetail = (role: Vendor) => (_: void, user: User) => success(found(bankDetailOf(user, role)));

/** Whatever id is sent, it is the caller's one record that is written. */
export const saveBankDetail =
  (role: Vendor) =>
  ({ id, ...texts }: BankDetail, user: User) => {
    // An empty text in any field refuses the whole record; the id is left out of this check.
    demand(Object.values(texts).every(Boolean));
    const former = bankDetailOf(user, role);
    // Written into the existing object, which thereby keeps its own id; the one that was sent is
    // dropped.
    if (former) Object.assign(former, texts);
    else store.bankAccounts.push({ userId: user.id, role, detail: { id: newId(), ...texts } });
    return success();
  };
