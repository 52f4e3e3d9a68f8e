import { Component, inject } from '@angular/core';
import type { BankDetail } from '../../../services/records/bank.ts';
import { UserService } from '../../../services/user.service.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';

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
const fields = lines.map((field) => ({ ...field, required: true, max: 1_000_000 }));

/** The one account into which a teacher's or seller's payouts go; "NotFound" alone means that there is none yet. */
function bankAccount(role: 'Teacher' | 'Seller') {
  const users = inject(UserService);
  const stored = loadedOnce(() => users[`Get${role}UserBankDetail`](), { failed: 'انجام نشد' });
  whenPageReturns(stored.retry);
  const save = (detail: BankDetail) =>
    role === 'Teacher' ? users.AddOrUpdateUserBankDetail(detail) : users.AddOrUpdateSellerUserBankDetail(detail);
  return { stored, form: recordForm({ fields, blank, save }, stored.value) };
}

const imports = [OutcomeComponent, PanelPageComponent, RecordFormComponent];
const template = `
  <app-panel-page heading="ویرایش مشخصات بانکی" [narrow]="true">
    @if (account.stored.value() === undefined) {
      <app-outcome class="card" [of]="account.stored" />
    } @else {
      <p class="card warn center">مشخصات حساب باید به نام خودتان باشد</p>
      <app-record-form
        class="card"
        heading="مشخصات بانکی"
        [of]="account.form"
        [action]="account.stored.value() ? 'ویرایش مشخصات' : 'درج مشخصات'"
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
