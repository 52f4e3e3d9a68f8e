import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import bagCheckOutline from 'icons/bag-check-outline.svg';
import cubeOutline from 'icons/cube-outline.svg';
import schoolOutline from 'icons/school-outline.svg';
import walletOutline from 'icons/wallet-outline.svg';
import { addIcons } from '../../core/icons.ts';
import { UserSession } from '../../core/user-session.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { BalanceComponent } from './balance.ts';

/** The member's own corner of the site. */
@Component({
  selector: 'app-user-panel',
  imports: [BalanceComponent, IonIcon, PageComponent, RouterLink],
  template: `
    <app-page heading="پنل کاربری">
      <div class="column narrow">
        <section class="card">
          <p class="muted" dir="ltr">{{ session.email() }}</p>
          <app-balance />
        </section>
        <nav aria-label="پنل کاربری">
          @for (section of sections; track section.address) {
            <a class="card" [routerLink]="section.address">
              <ion-icon [name]="section.icon" aria-hidden="true" />
              {{ section.text }}
            </a>
          }
        </nav>
      </div>
    </app-page>
  `,
  styles: `
    p {
      margin: 0 0 12px;
      text-align: right;
    }
    nav {
      display: grid;
      grid-template-columns: repeat(2, 1fr);
      gap: 16px;
      margin: 16px;
    }
    a {
      display: grid;
      justify-items: center;
      gap: 8px;
      margin: 0;
      padding-block: 24px;
      font-weight: 600;
    }
    a:hover {
      border-color: var(--accent);
    }
    ion-icon {
      color: var(--accent);
      font-size: 36px;
    }
  `,
})
export class UserPanelComponent {
  protected readonly session = inject(UserSession);
  protected readonly sections = [
    { text: 'کیف پول', icon: 'wallet-outline', address: '/UserPanel/1' },
    { text: 'سفارشات', icon: 'bag-check-outline', address: '/UserPanel/14' },
    { text: 'دوره های شما', icon: 'school-outline', address: '/UserPanel/4' },
    { text: 'کالا های شما', icon: 'cube-outline', address: '/UserPanel/13' },
  ];

  constructor() {
    addIcons({ bagCheckOutline, cubeOutline, schoolOutline, walletOutline });
  }
}
