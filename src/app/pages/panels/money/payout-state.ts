import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import { addIcons } from '../../../core/icons.ts';

/** Whether a payout has been made: a sign, a word and a colour. */
@Component({
  selector: 'app-payout-state',
  imports: [IonIcon],
  host: { class: 'state', '[class.good]': 'isDone()', '[class.bad]': '!isDone()' },
  template: `
    <ion-icon [name]="isDone() ? 'checkmark' : 'close'" aria-hidden="true" />
    {{ isDone() ? 'واریز شده' : 'واریز نشده' }}
  `,
  styles: `
    ion-icon {
      vertical-align: middle;
    }
  `,
})
export class PayoutStateComponent {
  readonly isDone = input.required<boolean>();

  constructor() {
    addIcons({ checkmark, close });
  }
}
