import { Component, inject } from '@angular/core';
import { AdminService } from '../../../services/admin.service.ts';
import type { AdminEmailRequest } from '../../../services/records/site.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { emailFields, emailQuestion } from '../kit/email-fields.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';

/** One e-mail to all members, or to those whose address is confirmed. */
@Component({
  selector: 'app-email',
  imports: [PanelPageComponent, RecordFormComponent],
  template: `
    <app-panel-page heading="ارسال ایمیل" [narrow]="true">
      <app-record-form #mail class="card" heading="ارسال ایمیل" action="ارسال" [of]="form" (saved)="mail.startAnew()" />
    </app-panel-page>
  `,
  styles: `
    app-record-form {
      --field-width: 100%;
    }
  `,
})
export class EmailComponent {
  private readonly admin = inject(AdminService);

  protected readonly form = recordForm<Omit<AdminEmailRequest, 'userId'>>({
    fields: [...emailFields, { name: 'isVerified', label: 'ایمیل های تایید شده؟', type: 'checkbox' }],
    blank: { title: '', description: '', isVerified: true },
    ...emailQuestion,
    save: (email) => this.admin.AdminSendEmailToUsers({ userId: 0, ...email }),
  });
}
