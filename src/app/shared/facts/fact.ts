import { Component, input } from '@angular/core';

/** One line of what is known about a thing: its label, and inside the value. */
@Component({
  selector: 'app-fact',
  template: `
    <span>{{ label() }}&ngsp;</span>
    <b><ng-content /></b>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 0 12px;
      padding-block: var(--fact-padding, 8px);
      border-block-end: 1px solid var(--line);
    }
    span {
      color: var(--muted);
    }
    b {
      font-weight: 600;
      margin-inline-start: auto;
      white-space: pre-line;
    }
  `,
})
export class FactComponent {
  readonly label = input.required<string>();
}
