import { Component, input, model } from '@angular/core';

export interface Segment<Key> {
  key: Key;
  text: string;
}

/** A few views of one screen, of which one shows. */
@Component({
  selector: 'app-segments',
  host: { role: 'group' },
  template: `
    @for (segment of segments(); track segment.key) {
      <button type="button" [attr.aria-pressed]="segment.key === value()" (click)="value.set(segment.key)">
        {{ segment.text }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 4px;
      margin: 16px;
      padding: 4px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--sunken);
    }
    :host-context(.card) {
      margin-inline: 0;
    }
    button {
      flex: 1;
      min-height: 44px;
      padding: 4px 6px;
      border-radius: 10px;
      background: none;
      color: var(--muted);
      font: inherit;
      font-weight: 600;
      line-height: 1.4;
    }
    [aria-pressed='true'] {
      background: var(--surface);
      color: var(--accent);
      box-shadow: var(--shadow);
    }
  `,
})
export class SegmentsComponent<Key> {
  readonly segments = input.required<readonly Segment<Key>[]>();
  readonly value = model.required<Key>();
}
