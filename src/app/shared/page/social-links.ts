/*
 * Shows a row of links whose addresses come from the application's settings and whose drawings are
 * registered when the component is built. The list of networks ties the two together: each entry
 * names a registered icon and holds the setting to read. An entry without an icon name gets an
 * image file instead.
 */
import { Component, inject } from '@angular/core';
import logoDiscord from 'icons/logo-discord.svg';
import logoFacebook from 'icons/logo-facebook.svg';
import logoInstagram from 'icons/logo-instagram.svg';
import logoLinkedin from 'icons/logo-linkedin.svg';
import logoPinterest from 'icons/logo-pinterest.svg';
import logoTwitch from 'icons/logo-twitch.svg';
import logoTwitter from 'icons/logo-twitter.svg';
import logoYoutube from 'icons/logo-youtube.svg';
import paperPlane from 'icons/paper-plane.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';

/**
 * The keys are in camel case, while the list of networks asks for the same drawings with dashes:
 * logoInstagram is 'logo-instagram' there. A new logo needs both.
 */
export const networkLogos = {
  logoDiscord,
  logoFacebook,
  logoInstagram,
  logoLinkedin,
  logoPinterest,
  logoTwitch,
  logoTwitter,
  logoYoutube,
  paperPlane,
};

/** The site's accounts on other networks, side by side as far as there is room. */
@Component({
  selector: 'app-social-links',
  imports: [IconDirective],
  template: `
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
              <app-icon [name]="network.icon" />
            } @else {
              <img src="/assets/icon/logo-aparat.svg" alt="" width="24" height="24" />
            }
          </a>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: 6px;
      margin: 0;
      padding: 0;
      list-style: none;
    }
    .icon-button {
      background: #2a3a48;
      color: #fff;
    }
  `,
})
export class SocialLinksComponent {
  /**
   * Must stay above networks, whose initializer reads it: fields are set in the order in which
   * they are written.
   */
  private readonly settings = inject(AppSettings);
  /**
   * Each address is the setting's function, not its result. The template calls it while rendering,
   * so the list can be built once. Names serve as labels and as tracking keys, so they must
   * differ. The empty icon of the last entry is falsy and leads to the template's image branch.
   */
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
    // Done in the constructor, before the template first asks for an icon by name.
    addIcons(networkLogos);
  }
}
