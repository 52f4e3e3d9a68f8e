/*
 * Shows a required flag as the word for active or inactive, with a matching host class.
 */
import { Component, input } from '@angular/core';

@Component({
  selector: 'app-post-state',
  host: { class: 'state', '[class.good]': 'isActive()', '[class.bad]': '!isActive()' },
  template: `
    {{ isActive() ? 'فعال' : 'غیر فعال' }}
  `,
})
export class PostStateComponent {
  readonly isActive = input.required<boolean>();
}
