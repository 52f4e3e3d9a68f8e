/*
 * Shows a small form that asks for a new address and has it stored for one member. After a save it
 * emits the trimmed address, and the close button emits a separate event; hiding the form is left
 * to the parent in both cases.
 */
import { Component, afterNextRender, inject, input, output } from '@angular/core';
import { AdminService } from '../../../services/admin.service.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';

/** Gives a member another address to sign in with. */
@Component({
  selector: 'app-email-change',
  imports: [RecordFormComponent],
  template: `
    <app-record-form
      class="card"
      heading="تغییر ایمیل"
      action="تغییر"
      [of]="emailChangeForm"
      (saved)="changed.emit($event.email.trim())"
    >
      <button buttons type="button" class="button quiet" (click)="closed.emit()">بستن</button>
    </app-record-form>
  `,
})
export class EmailChangeComponent {
  private readonly admin = inject(AdminService);

  readonly userId = input.required<number>();
  readonly changed = output<string>();
  readonly closed = output();

  protected readonly emailChangeForm = recordForm({
    fields: [
      { name: 'email', label: 'ایمیل جدید', type: 'email', placeholder: 'ایمیل جدید', required: true, max: 10_000 },
    ],
    blank: { email: '' },
    ask: 'آیا مطمئن هستید؟!؟',
    // The id is read at the time of saving, because a required input has no value yet while the
    // fields are being built.
    save: ({ email }) => this.admin.AdminChangeEmailUser({ userId: this.userId(), email }),
  });

  constructor() {
    // The input element does not exist until the first render, so the focus has to wait for it.
    afterNextRender(() => this.emailChangeForm.form.email().focusBoundControl());
  }
}
