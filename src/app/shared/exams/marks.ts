import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import checkmarkCircle from 'icons/checkmark-circle.svg';
import closeCircle from 'icons/close-circle.svg';
import { addIcons } from '../../core/icons.ts';

@Component({
  selector: 'app-done-state',
  template: `
    <span class="state" [class]="isDone() ? 'good' : 'bad'">{{ isDone() ? 'اتمام یافته' : 'نا تمام' }}</span>
  `,
})
export class DoneStateComponent {
  readonly isDone = input.required<boolean>();
}

/** Passed or failed, around the screen's own words for it. */
@Component({
  selector: 'app-verdict',
  imports: [IonIcon],
  host: { '[class]': "isPass() ? 'good' : 'bad'" },
  template: `
    <ion-icon [name]="isPass() ? 'checkmark-circle' : 'close-circle'" aria-hidden="true" />
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 10px;
      margin-block-start: 12px;
      padding: 12px 14px;
      border-radius: 10px;
      background: color-mix(in srgb, currentColor 10%, transparent);
      font-weight: 700;
    }
    ion-icon {
      flex: none;
      font-size: 28px;
    }
  `,
})
export class VerdictComponent {
  readonly isPass = input.required<boolean>();

  constructor() {
    addIcons({ checkmarkCircle, closeCircle });
  }
}
