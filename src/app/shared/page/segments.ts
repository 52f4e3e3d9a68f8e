/*
 * Draws a button for each segment and writes the pressed one's key into the two-way value, from
 * which the pressed state is read back.
 */
import { Component, input, model } from '@angular/core';

export interface Segment<Key> {
  /**
   * Compared with === and used for tracking: keep it unique within the list.
   */
  key: Key;
  text: string;
}

/** A few views of one screen, of which one shows. */
@Component({
  selector: 'app-segments',
  host: { role: 'group', class: 'segments' },
  template: `
    @for (segment of segments(); track segment.key) {
      <button type="button" [attr.aria-pressed]="segment.key === value()" (click)="value.set(segment.key)">
        {{ segment.text }}
      </button>
    }
  `,
  styles: `
    :host {
      margin: 16px;
    }
    :host-context(.card) {
      margin-inline: 0;
    }
  `,
})
export class SegmentsComponent<Key> {
  readonly segments = input.required<readonly Segment<Key>[]>();
  readonly value = model.required<Key>();
}
