import { Component, ElementRef, inject, input, output, signal, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import arrowUp from 'icons/arrow-up.svg';
import close from 'icons/close.svg';
import logoDiscord from 'icons/logo-discord.svg';
import logoFacebook from 'icons/logo-facebook.svg';
import logoInstagram from 'icons/logo-instagram.svg';
import logoLinkedin from 'icons/logo-linkedin.svg';
import logoPinterest from 'icons/logo-pinterest.svg';
import logoTwitch from 'icons/logo-twitch.svg';
import logoTwitter from 'icons/logo-twitter.svg';
import logoYoutube from 'icons/logo-youtube.svg';
import paperPlane from 'icons/paper-plane.svg';
import shareSocial from 'icons/share-social.svg';
import { AppSettings } from '../../core/app-settings.ts';
import { addIcons } from '../../core/icons.ts';

/** The round buttons in a page's lower corners: the site's accounts on other networks, and the way back up. */
@Component({
  selector: 'app-corner-buttons',
  imports: [IonIcon],
  host: { '(keydown.escape)': 'close()', '(document:click)': 'leave($event)' },
  template: `
    @if (up()) {
      <button type="button" class="icon-button up" aria-label="بالای صفحه" (click)="goTop.emit()">
        <ion-icon name="arrow-up" aria-hidden="true" />
      </button>
    }
    <div class="share">
      <button
        #toggle
        type="button"
        class="icon-button"
        aria-label="شبکه های اجتماعی"
        [attr.aria-expanded]="isOpen()"
        (click)="isOpen.set(!isOpen())"
      >
        <ion-icon [name]="isOpen() ? 'close' : 'share-social'" aria-hidden="true" />
      </button>
      @if (isOpen()) {
        <ul aria-label="کالونمورا در شبکه های اجتماعی">
          @for (network of networks; track network.name) {
            <li>
              <a
                class="icon-button"
                target="_blank"
                rel="noopener"
                [href]="network.address()"
                [attr.aria-label]="network.name"
              >
                @if (network.icon) {
                  <ion-icon [name]="network.icon" aria-hidden="true" />
                } @else {
                  <img src="/assets/icon/logo-aparat.svg" alt="" width="24" height="24" />
                }
              </a>
            </li>
          }
        </ul>
      }
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: auto 16px 16px;
      display: flex;
      justify-content: space-between;
      align-items: flex-end;
      pointer-events: none;
    }
    .icon-button {
      background: var(--ink);
      color: #fff;
      box-shadow: 0 2px 10px rgb(0 0 0 / 30%);
      pointer-events: auto;
    }
    .share {
      display: flex;
      flex-direction: column-reverse;
      margin-inline-start: auto;
    }
    ul {
      display: grid;
      gap: 6px;
      margin: 0 0 8px;
      padding: 0;
      list-style: none;
      max-height: 70vh;
      overflow: auto;
    }
  `,
})
export class CornerButtonsComponent {
  private readonly settings = inject(AppSettings);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly up = input(false);
  readonly goTop = output();
  protected readonly isOpen = signal(false);
  private readonly toggle = viewChild.required<ElementRef<HTMLElement>>('toggle');
  protected readonly networks = [
    { name: 'Instagram', icon: 'logo-instagram', address: this.settings.Instagram },
    { name: 'Twitch', icon: 'logo-twitch', address: this.settings.Twitch },
    { name: 'Discord', icon: 'logo-discord', address: this.settings.Discord },
    { name: 'YouTube', icon: 'logo-youtube', address: this.settings.Youtube },
    { name: 'Pinterest', icon: 'logo-pinterest', address: this.settings.Pinterest },
    { name: 'Facebook', icon: 'logo-facebook', address: this.settings.Facebook },
    { name: 'Twitter', icon: 'logo-twitter', address: this.settings.Twiter },
    { name: 'LinkedIn', icon: 'logo-linkedin', address: this.settings.Linkedin },
    { name: 'Telegram', icon: 'paper-plane', address: this.settings.Telegram },
    { name: 'Aparat', icon: '', address: this.settings.Aparat },
  ];

  constructor() {
    addIcons({
      arrowUp,
      close,
      logoDiscord,
      logoFacebook,
      logoInstagram,
      logoLinkedin,
      logoPinterest,
      logoTwitch,
      logoTwitter,
      logoYoutube,
      paperPlane,
      shareSocial,
    });
  }

  protected close(): void {
    this.isOpen.set(false);
    this.toggle().nativeElement.focus();
  }

  protected leave({ target }: Event): void {
    if (!this.host.contains(target as Node)) this.isOpen.set(false);
  }
}
