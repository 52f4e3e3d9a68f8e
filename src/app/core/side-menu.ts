import { Injectable, signal } from '@angular/core';

/** Lets any page open the side menu, also before the menu's code has come. */
@Injectable({ providedIn: 'root' })
export class SideMenu {
  /** How often it was opened. */
  readonly openings = signal(0);
  open = (): void => this.openings.update((count) => count + 1);
}
