/*
 * Shows a required verdict flag as the word for confirmed or unconfirmed, with a matching host
 * class.
 */
import { Component, input } from '@angular/core';

@Component({
  selector: 'app-report-state',
  host: { class: 'state', '[class.good]': 'isVerify()', '[class.bad]': '!isVerify()' },
  template: `
    {{ isVerify() ? 'تایید شده' : 'تایید نشده' }}
  `,
})
export class ReportStateComponent {
  readonly isVerify = input.required<boolean>();
}
