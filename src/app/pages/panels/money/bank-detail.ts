/*
 * Lets a teacher or a seller enter and change the bank account for their payouts. Two components
 * share one template and one set of imports; only the role that each hands to `bankAccount`
 * differs. That function pairs the stored record with a form built on it, and the template reads
 * both through `account`. A save makes the template ask for the stored record again, so the page
 * goes on from what the back end holds.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { BankDetail } from '../../../services/records/bank.ts';
import { UserService } from '../../../services/user.service.ts';
import { type Loaded, lasting, loadedOnce, refusalAsNothing } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { NotReadComponent } from '../kit/not-read.ts';
import { ownRecordForm } from '../kit/own-record.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';

/**
 * The id has no entry in `lines`, so nobody can type it; a blank record carries 0.
 */
const blank: BankDetail = {
  id: 0,
  bankName: '',
  bankBranchName: '',
  bankBranchCode: '',
  cardCode: '',
  shebaCode: '',
  accountCode: '',
  accountType: '',
};

const lines: Field<BankDetail>[] = [
  { name: 'bankName', label: 'نام بانک', placeholder: 'نام بانک را وارد کنید' },
  { name: 'bankBranchName', label: 'نام شعبه', placeholder: 'نام شعبه را وارد کنید' },
  { name: 'bankBranchCode', label: 'کد شعبه', placeholder: 'کد شعبه را وارد کنید', type: 'digits' },
  { name: 'cardCode', label: 'شماره کارت', placeholder: 'شماره کارت خود را وارد کنید', type: 'digits' },
  { name: 'shebaCode', label: 'شماره شبا', placeholder: 'شماره شبا خود را وارد کنید', type: 'digits' },
  { name: 'accountCode', label: 'شماره حساب', placeholder: 'شماره حساب خود را وارد کنید', type: 'digits' },
  { name: 'accountType', label: 'نوع حساب', placeholder: 'نوع حساب خود را وارد کنید' },
];
/**
 * The shared rules stand after the spread, so they would win over the same keys in an entry above.
 */
const fields = lines.map((field) => ({ ...field, required: true, max: 1_000_000 }));

/** The one account into which a teacher's or seller's payouts go. */
function bankAccount(role: 'Teacher' | 'Seller') {
  // `inject` works only in an injection context, so this function must be called from a field
  // initialiser or a constructor, as both components do.
  const users = inject(UserService);
  /** Any refusal may mean that there is no account yet. One that is known stays, or a save would add a second one. */
  const orKnown = (answer: Answer<BankDetail>): Answer<BankDetail> => {
    // Looked up when an answer arrives, not when the function is made: `stored` is declared only
    // further down.
    const known = stored.value();
    // NotFound passes through even when an account is known, since it says outright that there is
    // none. Other refusals turn into a success that carries the known data.
    return known && answer.status !== 'Success' && answer.status !== 'NotFound'
      ? { status: 'Success', data: known }
      : answer;
  };
  const stored: Loaded<BankDetail> = lasting(
    loadedOnce(() => refusalAsNothing(users[`Get${role}UserBankDetail`]().pipe(map(orKnown))), { failed: 'انجام نشد' }),
  );
  // Reads find their method by the role's name, but the two saves are not named alike, so the role
  // is tested here.
  const save = (detail: BankDetail) =>
    role === 'Teacher' ? users.AddOrUpdateUserBankDetail(detail) : users.AddOrUpdateSellerUserBankDetail(detail);
  return { stored, form: ownRecordForm(stored, { fields, blank, save }) };
}

const imports = [NotReadComponent, OutcomeComponent, PanelPageComponent, RecordFormComponent];
/**
 * An undefined value shows the outcome alone; null shows the form, labelled for a first entry.
 * After a failed read the form is blocked only where no account is known, as saving blindly could
 * add a second one.
 */
const template = `
  <app-panel-page heading="ویرایش مشخصات بانکی" [narrow]="true">
    @if (account.stored.value() === undefined) {
      <app-outcome class="card" [of]="account.stored" />
    } @else {
      <p class="card warn center">مشخصات حساب باید به نام خودتان باشد</p>
      @let isOld = account.stored.hasFailed();
      <app-not-read what="مشخصات ثبت شده" [class.card]="isOld" [when]="isOld" (retry)="account.stored.retry()" />
      <app-record-form
        class="card"
        heading="مشخصات بانکی"
        [of]="account.form"
        [action]="account.stored.value() ? 'ویرایش مشخصات' : 'درج مشخصات'"
        [blocked]="isOld && !account.stored.value() ? 'مشخصات ثبت شده خوانده نشد' : ''"
        (saved)="account.stored.retry()"
      >
        <span above class="muted">وجه های درخواستی به این حساب واریز خواهند شد</span>
      </app-record-form>
    }
  </app-panel-page>
`;

@Component({ selector: 'app-bank-detail', imports, template })
export class TeacherBankDetailComponent {
  protected readonly account = bankAccount('Teacher');
}

@Component({ selector: 'app-bank-detail', imports, template })
export class SellerBankDetailComponent {
  protected readonly account = bankAccount('Seller');
}
