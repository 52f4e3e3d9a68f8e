/*
 * Lets a visitor copy the contact details or send a message through a form. A message passes from
 * the form to save, which first obtains a captcha token and then sends both through the user
 * service. Once the form reports that it was saved, leave empties it and goes to the home page.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import callOutline from 'icons/call-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import { defer, switchMap } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { Captcha } from '../../core/network/captcha.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserService } from '../../services/user.service.ts';
import { RecordFormComponent, recordForm } from '../../shared/fields/record-form.ts';
import { PageComponent } from '../../shared/page/page.ts';

/** A member writes to the support, or copies its number and addresses. */
@Component({
  selector: 'app-suport',
  imports: [IconDirective, PageComponent, RecordFormComponent],
  template: `
    <app-page heading="تماس با ما" [share]="true">
      <div class="sides">
        <section class="card">
          <hgroup>
            <p>کالونمورا</p>
            <h2>شماره تماس و ایمیل</h2>
          </hgroup>
          @for (contact of contacts; track contact.text) {
            <button type="button" class="choice" title="کپی" (click)="ui.copy(contact.text)">
              <app-icon [name]="contact.icon" />
              <span dir="ltr">{{ contact.text }}</span>
            </button>
          }
        </section>
        <section class="card">
          <hgroup>
            <p>zida rirove vidodez</p>
            <h1>فرم تماس</h1>
          </hgroup>
          <app-record-form action="ارسال پیام" [of]="form" (saved)="leave()" />
        </section>
      </div>
    </app-page>
  `,
  styleUrl: '../../shared/information/information.css',
  styles: `
    app-record-form {
      --field-width: 100%;
      --foot-position: static;
    }
  `,
})
export class SuportComponent {
  private readonly captcha = inject(Captcha);
  private readonly router = inject(Router);
  private readonly users = inject(UserService);
  protected readonly ui = inject(UiHelper);

  /**
   * The phone comes first and then one entry for each email. The text is at once what is shown,
   * what is copied and the key the rows are tracked by, so two equal addresses would clash.
   */
  protected readonly contacts = [
    { text: settings.contact.phone, icon: 'call-outline' },
    ...settings.contact.emails.map((text) => ({ text, icon: 'mail-outline' })),
  ];

  /**
   * The names of the fields match the keys of blank, and together they form the message that save
   * receives.
   */
  protected readonly form = recordForm({
    fields: [
      { name: 'title', label: 'عنوان', required: true, max: 200, placeholder: 'عنوان پیام را وارد کنید' },
      {
        name: 'description',
        label: 'توضیحات',
        type: 'textarea',
        rows: 6,
        required: true,
        min: 10,
        max: 10_000,
        placeholder: 'توضیحات پیام را وارد کنید',
      },
    ],
    blank: { title: '', description: '' },
    ask: null,
    done: 'پیام شما ارسال شد',
    // With defer the token is requested when the call is subscribed to, not when it is built, so a
    // repeated subscription asks for a new token instead of reusing the old one. The token is
    // spread in last and joins title and description in one object.
    save: (message) =>
      defer(() => this.captcha.token()).pipe(switchMap((token) => this.users.UserMessage({ ...message, token }))),
  });

  constructor() {
    // The contacts refer to these two icons by their dashed names; a contact with another icon
    // needs it added here.
    addIcons({ callOutline, mailOutline });
  }

  /**
   * Runs on the form's saved event. The form is cleared before the navigation starts, so the sent
   * text is gone even if the navigation does not go through.
   */
  protected leave(): void {
    this.form.reset();
    void this.router.navigateByUrl(AppUrls.HomeUrl);
  }
}
