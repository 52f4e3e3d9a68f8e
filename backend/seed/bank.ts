/*
 * Derives bank accounts from the ids of active teachers and sellers, so the numbers repeat at
 * every start. A user active in both roles gets two records.
 */
import type { BankAccount } from '../store/bank.ts';
import type { User } from '../store/people.ts';

const banks = ['بانک البرز', 'بانک زاگرس', 'بانک کارون'];

/** Every active teacher and seller has named an account, but for teacher2 and seller2. */
export const bankAccounts = (users: readonly User[]): BankAccount[] =>
  (['Teacher', 'Seller'] as const).flatMap((role) =>
    users
      .filter(({ roles, email }) => roles[role] === 'Active' && !email.includes('2@'))
      .map(({ id }) => {
        // User 3 gets 4_100_000_000 + 314_187 = 4100314187; ten digits, which the card number's
        // six zeros bring to sixteen.
        const accountCode = String(4_100_000_000 + id * 104_729);
        const detail = {
          id,
          bankName: banks[id % banks.length],
          bankBranchName: 'مرکزی',
          bankBranchCode: String(1200 + id),
          cardCode: `000000${accountCode}`,
          shebaCode: `IR00000000000000${accountCode}`,
          accountCode,
          accountType: id % 2 ? 'جاری' : 'کوتاه مدت',
        };
        return { userId: id, role, detail };
      }),
  );
