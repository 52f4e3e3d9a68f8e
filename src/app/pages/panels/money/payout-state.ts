/*
 * Shows a payout as made or not made, with the icon, the text and the host's class all derived
 * from the one isDone input, so they can't disagree.
 */
import { Component, input } from '@angular/core';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';

/** Whether a payout has been made: a sign, a word and a colour. */
@Component({
  selector: 'app-payout-state',
  imports: [IconDirective],
  host: { class: 'state', '[class.good]': 'isDone()', '[class.bad]': '!isDone()' },
  template: `
    <app-icon [name]="isDone() ? 'checkmark' : 'close'" />
    {{ isDone() ? 'واریز شده' : 'واریز نشده' }}
  `,
  styles: `
    app-icon {
      vertical-align: middle;
    }
  `,
})
export class PayoutStateComponent {
  readonly isDone = input.required<boolean>();

  constructor() {
    // The keys become the icons' names, and the template asks for them by exactly these two.
    addIcons({ checkmark, close });
  }
}
