/*
 * Renders the entry page of the user panel: the member's email and balance above a set of tiles
 * that lead to the sections. It loads nothing itself; the email is read from the session, and the
 * balance is left to its own component. The tiles are plain fixed data handed to the tiles
 * component.
 */
import { Component, inject } from '@angular/core';
import bagCheckOutline from 'icons/bag-check-outline.svg';
import checkboxOutline from 'icons/checkbox-outline.svg';
import cubeOutline from 'icons/cube-outline.svg';
import flaskOutline from 'icons/flask-outline.svg';
import idCardOutline from 'icons/id-card-outline.svg';
import ribbonOutline from 'icons/ribbon-outline.svg';
import schoolOutline from 'icons/school-outline.svg';
import walletOutline from 'icons/wallet-outline.svg';
import { UserSession } from '../../core/session/user-session.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { TilesComponent } from '../../shared/page/tiles.ts';
import { BalanceComponent } from './balance.ts';

/** The member's own corner of the site. */
@Component({
  selector: 'app-user-panel',
  imports: [BalanceComponent, PageComponent, TilesComponent],
  template: `
    <app-page heading="پنل کاربری">
      <div class="column narrow">
        <section class="card">
          <p class="muted" dir="ltr">{{ session.email() }}</p>
          <app-balance />
        </section>
        <app-tiles aria-label="پنل کاربری" [tiles]="sections" />
      </div>
    </app-page>
  `,
  styles: `
    p {
      margin: 0 0 12px;
      text-align: right;
    }
  `,
})
export class UserPanelComponent {
  /**
   * Protected and not private, because the template reads the email from it. The email is a call
   * there, so it is read again at each rendering.
   */
  protected readonly session = inject(UserSession);
  /**
   * Each address must match a numbered path in user-panel.routes.ts: a section added there can't
   * be reached from this page until it has a tile here. The order differs from that of the
   * numbers.
   */
  protected readonly sections = [
    { text: 'کیف پول', icon: walletOutline, address: '/UserPanel/1' },
    { text: 'سفارشات', icon: bagCheckOutline, address: '/UserPanel/14' },
    { text: 'دوره های شما', icon: schoolOutline, address: '/UserPanel/4' },
    { text: 'کالا های شما', icon: cubeOutline, address: '/UserPanel/13' },
    { text: 'آزمون های شما', icon: checkboxOutline, address: '/UserPanel/10' },
    { text: 'آزمون های تعیین سطح', icon: flaskOutline, address: '/UserPanel/12' },
    { text: 'مدارک آزمون', icon: ribbonOutline, address: '/UserPanel/11' },
    { text: 'اطلاعات هویت', icon: idCardOutline, address: '/UserPanel/9' },
  ];
}
