/*
 * Two small marks that turn a boolean into a `good` or `bad` class: one with its own words for
 * finished or not, the other a box with an icon around projected content.
 */
import { Component, input } from '@angular/core';
import checkmarkCircle from 'icons/checkmark-circle.svg';
import closeCircle from 'icons/close-circle.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';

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
  imports: [IconDirective],
  host: { '[class]': "isPass() ? 'good' : 'bad'" },
  template: `
    <app-icon [name]="isPass() ? 'checkmark-circle' : 'close-circle'" />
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
    app-icon {
      flex: none;
      font-size: 28px;
    }
  `,
})
export class VerdictComponent {
  /**
   * It picks both the class of the host and the icon. The box's background is a tenth of the text
   * colour, so it follows that class.
   */
  readonly isPass = input.required<boolean>();

  constructor() {
    // Both icons are registered, for a required input can't be read yet in the constructor, and it
    // may change later.
    addIcons({ checkmarkCircle, closeCircle });
  }
}
