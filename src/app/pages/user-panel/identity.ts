/*
 * Lets members enter or edit their identity details and see whether these are verified. The
 * details are read once into a local, writable copy, which fills the form, picks the status text
 * and is compared with what is typed. After a save the copy is replaced, so status and comparison
 * move on without another read.
 */
import { Component, computed, inject, linkedSignal } from '@angular/core';
import { latinDigits } from '../../rules/numbers.ts';
import type { UserIdentityDetail } from '../../services/records/identity.ts';
import { UserService } from '../../services/user.service.ts';
import { loadedOnce } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { RecordFormComponent, recordForm } from '../../shared/fields/record-form.ts';
import { blankIdentity, identityFields } from '../../shared/identity/identity-fields.ts';
import { PageComponent } from '../../shared/page/page.ts';

/** The member's papers, on which certificates are issued once they are verified. */
@Component({
  selector: 'app-identity',
  imports: [OutcomeComponent, PageComponent, RecordFormComponent],
  template: `
    @let identity = stored.value();
    <app-page heading="اطلاعات هویت" back="/UserPanel">
      <div class="column narrow">
        @if (identity === undefined) {
          <app-outcome class="card" [of]="stored" />
        } @else {
          <section class="card center" role="status">
            @if (identity?.isVerify) {
              <h2 class="good">اطلاعات هویت شما تایید شده است</h2>
              <span class="muted">اگر آن را ویرایش کنید، باید دوباره تایید شود.</span>
            } @else if (identity) {
              <h2 class="warn">اطلاعات هویت شما در انتظار تایید است</h2>
              <span class="muted">پس از تایید مدیریت می توانید مدارک خود را دریافت کنید.</span>
            } @else {
              <h2>هنوز اطلاعات هویت خود را ثبت نکرده اید</h2>
              <span class="muted">مدرک آزمون با همین مشخصات صادر می شود.</span>
            }
          </section>
          <app-record-form
            class="card"
            [of]="form"
            [action]="identity ? 'ویرایش اطلاعات' : 'ثبت اطلاعات'"
            [blocked]="obstacle()"
            (saved)="saved($event)"
          />
        }
      </div>
    </app-page>
  `,
})
export class IdentityComponent {
  private readonly users = inject(UserService);
  /**
   * Kept private because the template and the form work with stored, which shares everything with
   * it but the value.
   */
  private readonly read = loadedOnce(() => this.users.GetUserDetail());
  /** What was saved stands at once, and waits to be verified anew. */
  protected readonly stored = { ...this.read, value: linkedSignal(this.read.value) };
  /**
   * The form is built on stored rather than read, so it sees the saved details as well as the
   * loaded ones. Field order matters: stored has to be initialised before this line.
   */
  protected readonly form = recordForm(
    {
      fields: identityFields,
      blank: blankIdentity,
      // The papers get their id with the first save, and stay the same papers.
      recordId: () => 'own',
      over: this.stored,
      save: (detail) => this.users.AddOrUpdateUserDetail(detail),
    },
    this.stored.value,
  );

  /** Every save costs the verification, so one that changes nothing, or only the digits' script, is not offered. */
  protected readonly obstacle = computed(() => {
    // Both signals are read up front, so a change in either one recomputes the result.
    const [typed, stored] = [this.form.model(), this.stored.value()];
    // Null and undefined become empty text, so a field never filled equals one left blank, and ۱۲
    // equals 12.
    const plain = (value: unknown) => latinDigits(String(value ?? ''));
    // With nothing stored yet this is falsy, so a first save is not held back. Otherwise a single
    // differing field is enough to allow saving.
    const isSame = stored && identityFields.every(({ name }) => plain(typed[name]) === plain(stored[name]));
    return isSame ? 'هنوز چیزی را تغییر نداده اید' : '';
  });

  protected saved(detail: UserIdentityDetail): void {
    // The flag comes after the spread, so it wins over whatever the detail carries. The status
    // then changes to waiting, and the comparison starts from the new details, which blocks a
    // second, identical save.
    this.stored.value.set({ ...detail, isVerify: false });
  }
}
