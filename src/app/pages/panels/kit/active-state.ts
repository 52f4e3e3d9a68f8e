/*
 * Shows the word for active or inactive with a matching host class; an unset flag counts as
 * inactive.
 */
import { Component, input } from '@angular/core';

@Component({
  selector: 'app-active-state',
  host: { class: 'state', '[class.good]': 'isActive()', '[class.bad]': '!isActive()' },
  template: `
    {{ isActive() ? 'فعال' : 'غیر فعال' }}
  `,
})
export class ActiveStateComponent {
  readonly isActive = input<boolean>();
}
