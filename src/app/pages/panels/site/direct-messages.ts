import { Component, inject, signal } from '@angular/core';
import type { Observable } from 'rxjs';
import { settings } from '../../../../settings.ts';
import type { Answer } from '../../../services/contract.ts';
import type { InstagramDirectRequest } from '../../../services/records/site.ts';
import { SiteService } from '../../../services/site.service.ts';
import { acts, deletion } from '../../../shared/calls/acts.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { Start } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';

type Message = Omit<InstagramDirectRequest, 'sendProfile'>;

const name = { required: true, min: 3, max: 10_000 };
const profile: Field<Message> = { name: 'profileUserName', label: 'یوزرنیم پروفایل', type: 'latin', ...name };
const fields: Field<Message>[] = [
  { name: 'userName', label: 'یوزرنیم', type: 'latin', ...name },
  // Not the password with which the admin signs in here, so the browser must not fill that in.
  { name: 'password', label: 'پسورد', type: 'password', ...name, autocomplete: 'new-password' },
  { name: 'targetUserName', label: 'یوزر مقصد', type: 'latin', ...name },
  { name: 'msg', label: 'پیام', type: 'textarea', required: true, max: 10_000_000 },
  { name: 'link', label: 'لینک', type: 'latin' },
  { name: 'linkMsg', label: 'متن لینک', type: 'textarea', rows: 2 },
];

const blank: Message = {
  userName: settings.InstagramBotUserName,
  password: '',
  targetUserName: '',
  msg: '',
  link: '',
  linkMsg: '',
  profileUserName: settings.InstagramBotUserName,
};

/** Messages on the social network, to one of its users or to all followers of an account. */
@Component({
  selector: 'app-direct-messages',
  imports: [RecordFormComponent, SegmentsComponent],
  template: `
    <app-segments [segments]="segments" [(value)]="segmentSelected" />
    <div class="card options">
      <label>
        <input #box type="checkbox" [checked]="sendProfile()" (change)="sendProfile.set(box.checked)" />
        پروفایل هم ارسال شود؟
      </label>
      <button type="button" class="button danger" (click)="removeSession()">حذف سشن</button>
    </div>
    @for (view of segments; track view.key) {
      @if (view.key === segmentSelected()) {
        <app-record-form
          #message
          class="card"
          action="ارسال"
          [heading]="view.heading"
          [of]="view.form"
          (saved)="view.clear($event); message.startAnew()"
        />
      }
    }
  `,
  styles: `
    .options,
    label {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 10px;
    }
    label {
      min-height: 44px;
    }
  `,
})
export class DirectMessagesComponent {
  private readonly site = inject(SiteService);
  private readonly act = acts();

  protected readonly sendProfile = signal(false);
  protected readonly segmentSelected = signal('Direct');
  protected readonly segments = [
    {
      key: 'Direct',
      text: 'دایرکت',
      heading: 'دایرکت به یوزر',
      ...this.messaging(fields, (message) => this.site.InstagramBotUserDirectMsg(message)),
    },
    {
      key: 'Followers',
      text: 'فالوئر ها',
      heading: 'دایرکت به فالوئر ها',
      ...this.messaging(
        fields.filter(({ name }) => name !== 'targetUserName'),
        ({ targetUserName: _, ...message }) => this.site.InstagramBotFollowersDirectMsg(message),
      ),
    },
  ];

  protected removeSession(): void {
    void this.act(this.site.RemoveInstagramSession(), deletion);
  }

  private messaging(own: Field<Message>[], send: (message: InstagramDirectRequest) => Observable<Answer<void>>) {
    const account = signal<Start<Message>>(undefined);
    const form = recordForm<Message>(
      {
        // The profile's name is always sent, so it counts while it is folded away too.
        fields: [{ ...profile, isShown: this.sendProfile, isCheckedWhenFolded: true }, ...own].map((field) => ({
          ...field,
          placeholder: field.label,
        })),
        blank,
        check: ({ link, linkMsg }) => (!link && linkMsg ? 'لینک خالی است! اما متن لینک وجود دارد!' : undefined),
        ask: 'آیا مطمئن به ارسال هستید؟!؟',
        verb: 'ارسال',
        save: (message) => send({ ...message, sendProfile: this.sendProfile() }),
      },
      account,
    );
    return {
      form,
      /** The account stays for the next message. */
      clear: ({ userName, password, profileUserName }: Message) => {
        account.set({ userName, password, profileUserName });
        this.sendProfile.set(false);
      },
    };
  }
}
