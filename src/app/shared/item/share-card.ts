/*
 * Offers an item's public address to four sharing services and as text to copy. The path input is
 * joined to the site's address from the settings; the full result is appended to each service's
 * link, while a form without the scheme is both shown on the button and copied by it.
 */
import { Component, computed, inject, input } from '@angular/core';
import linkOutline from 'icons/link-outline.svg';
import logoFacebook from 'icons/logo-facebook.svg';
import logoTwitter from 'icons/logo-twitter.svg';
import logoWhatsapp from 'icons/logo-whatsapp.svg';
import paperPlane from 'icons/paper-plane.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';

/**
 * Each page ends where the shared address has to follow, so the template only joins the two
 * strings. The icon names must be among those registered in the constructor.
 */
const services = [
  { name: 'WhatsApp', icon: 'logo-whatsapp', page: 'whatsapp://send?text=' },
  { name: 'Telegram', icon: 'paper-plane', page: 'https://t.me/share/url?url=' },
  { name: 'Facebook', icon: 'logo-facebook', page: 'https://www.facebook.com/sharer/sharer.php?u=' },
  { name: 'Twitter', icon: 'logo-twitter', page: 'https://twitter.com/intent/tweet?url=' },
];

/** Ways to pass an item's public address on. */
@Component({
  selector: 'app-share-card',
  imports: [IconDirective],
  template: `
    <section class="card far">
      <h3>به اشتراک گذاری</h3>
      <div class="services">
        @for (service of services; track service.name) {
          <a
            class="icon-button"
            target="_blank"
            rel="noopener"
            [href]="service.page + address()"
            [attr.aria-label]="service.name"
          >
            <app-icon [name]="service.icon" />
          </a>
        }
      </div>
      <button
        type="button"
        class="button quiet wide"
        dir="ltr"
        [title]="shortAddress()"
        (click)="ui.copy(shortAddress())"
      >
        <app-icon name="link-outline" />
        {{ shortAddress() }}
      </button>
    </section>
  `,
  styles: `
    .services {
      display: flex;
      justify-content: space-around;
      margin-block: 8px;
    }
    .button {
      overflow-wrap: anywhere;
    }
  `,
})
export class ShareCardComponent {
  protected readonly ui = inject(UiHelper);
  /** The item's own path, such as "/c/8". */
  readonly path = input.required<string>();

  /**
   * Templates reach only members of the class, so the constant above is exposed here.
   */
  protected readonly services = services;
  /**
   * Joined without a separator: the slash between them has to come from the path or the setting.
   */
  protected readonly address = computed(() => settings.publicAddress + this.path());
  protected readonly shortAddress = computed(() => this.address().replace(/^\w+:\/\//, ''));

  constructor() {
    // Holds the four service icons and the one on the copy button.
    addIcons({ linkOutline, logoFacebook, logoTwitter, logoWhatsapp, paperPlane });
  }
}
