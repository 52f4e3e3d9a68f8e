/*
 * Turns the phone numbers, e-mail addresses and social accounts of the settings into one list of
 * links and draws it. Small builders bring each kind into the same shape of text, address and
 * icon, so the template needs no cases of its own beyond the note and the missing icon. The list
 * is built once, when the module loads, and shared by every instance of the component.
 */
import { Component } from '@angular/core';
import callOutline from 'icons/call-outline.svg';
import cardOutline from 'icons/card-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { networkLogos } from '../../shared/page/social-links.ts';

interface Channel {
  /** What the lines from here on are for. */
  note?: string;
  text: string;
  /**
   * Serves as the link and also as the track key of the list, so it should differ from channel to
   * channel.
   */
  address: string;
  /**
   * A registered icon name; an empty one makes the template draw the Aparat logo from the assets
   * instead.
   */
  icon: string;
}

const { contact, social } = settings;

/**
 * The text keeps the number as written, while the link swaps one leading zero for the country
 * prefix: 09120000000 becomes tel:00989120000000. A number without a leading zero goes into the
 * link unchanged.
 */
const phone = (number: string): Channel => ({
  text: `Phone: ${number}`,
  address: `tel:${number.replace(/^0/, '0098')}`,
  icon: 'call-outline',
});
const email = (to: string): Channel => ({ text: `Email: ${to}`, address: `mailto:${to}`, icon: 'mail-outline' });
/** An account goes by the last word of its address. */
const account = (network: string, address: string, icon: string): Channel => ({
  text: `${network}: ${address.split('/').filter(Boolean).at(-1)}`,
  address,
  icon,
});

/**
 * The order is what visitors see, and a note heads its own line and those after it. The first
 * entry's note gets the accent colour and any later one the office colour, because the template
 * goes by $first; a new entry at the top would therefore recolour the first note. The builders are
 * constants, so they have to stand above this list.
 */
const channels: Channel[] = [
  { note: 'برای تماس های کاری شماره زیر ( پرسش و پاسخ )', ...phone(contact.phone) },
  { note: 'برای تماس های اداری شماره زیر', ...phone(contact.landline) },
  ...contact.emails.map(email),
  account('Instagram', social.Instagram, 'logo-instagram'),
  account('Instagram', contact.secondAccounts.Instagram, 'logo-instagram'),
  account('Twitch', social.Twitch, 'logo-twitch'),
  account('Telegram Channel', social.Telegram, 'paper-plane'),
  account('Telegram', contact.secondAccounts.Telegram, 'paper-plane'),
  account('Twitter', social.Twiter, 'logo-twitter'),
  account('Twitter', contact.secondAccounts.Twiter, 'logo-twitter'),
  account('LinkedIn', social.Linkedin, 'logo-linkedin'),
  account('Discord', social.Discord, 'logo-discord'),
  account('Facebook', social.Facebook, 'logo-facebook'),
  account('Pinterest', social.Pinterest, 'logo-pinterest'),
  account('Youtube', social.Youtube, 'logo-youtube'),
  account('Aparat', social.Aparat, ''),
  { text: 'ZarinPal: لینک حمایت', address: contact.donation, icon: 'card-outline' },
];

/** Every way to reach the business. */
@Component({
  selector: 'app-contacts',
  imports: [IconDirective],
  template: `
    <ul aria-label="راه های ارتباطی">
      @for (channel of channels; track channel.address) {
        @if (channel.note) {
          <li class="note" [class.office]="!$first">{{ channel.note }}</li>
        }
        <li>
          <a class="choice" target="_blank" rel="noopener" [href]="channel.address" [title]="channel.text">
            @if (channel.icon) {
              <app-icon [name]="channel.icon" />
            } @else {
              <img src="/assets/icon/logo-aparat.svg" alt="" width="22" height="22" />
            }
            <span dir="ltr">{{ channel.text }}</span>
          </a>
        </li>
      }
    </ul>
  `,
  styleUrl: '../../shared/information/information.css',
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }
    .note {
      padding: 12px 12px 0;
      color: var(--accent);
      font-weight: 700;
    }
    .office {
      color: var(--bad);
    }
    img {
      padding: 3px;
      border-radius: 6px;
      background: #2a3a48;
    }
  `,
})
export class ContactsComponent {
  protected readonly channels = channels;

  constructor() {
    addIcons({ callOutline, cardOutline, mailOutline, ...networkLogos });
  }
}
