/** The account that payouts go to; id 0 = new. shebaCode is the IBAN. */
export interface BankDetail {
  id: number;
  bankName: string;
  bankBranchName: string;
  bankBranchCode: string;
  cardCode: string;
  shebaCode: string;
  accountCode: string;
  accountType: string;
}
