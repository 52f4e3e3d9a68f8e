/*
 * Shows the tool menu in one of two arrangements and works out where each entry leads. `newUpdate`
 * selects the arrangement, and the login state decides whether marked entries go to their tool or
 * to the account page first.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconDirective } from '../../shared/icons/icons.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { BackAfterSignInDirective } from '../../shared/page/back-after-sign-in.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { type MenuEntry, grid, list } from './menu.ts';
import { HelpVideoComponent } from './shared/help-video.ts';
import { addToolIcons } from './shared/icons.ts';

/** The entrance to the tuning tools, open to everyone. */
@Component({
  selector: 'app-ridir-irov',
  imports: [BackAfterSignInDirective, HelpVideoComponent, IconDirective, PageComponent, RouterLink],
  templateUrl: './ridir-irov.html',
  styleUrls: ['./ridir-irov.css', '../../shared/fields/switch.css'],
})
export class RidirIrovComponent {
  private readonly session = inject(UserSession);
  protected readonly ridirIrovVideo = inject(AppSettings).RidirIrovVideo;
  protected readonly login = computed(() => this.session.IsLoggedIn());
  /**
   * Starts with the tiles of `grid`; setting it to false switches `menu` to `list`.
   */
  protected readonly newUpdate = signal(true);
  protected readonly menu = computed(() => (this.newUpdate() ? grid : list));

  constructor() {
    addToolIcons();
  }

  /**
   * A visitor gets the account address for `GearRatio`, a member `/RidirIrov/GearRatio`. `VE` has
   * no such mark and leads to `/RidirIrov/VE` for both.
   */
  protected address({ path, signInFirst }: MenuEntry): string {
    return signInFirst && !this.login() ? AppUrls.AccountUrl : `/RidirIrov/${path}`;
  }
}
