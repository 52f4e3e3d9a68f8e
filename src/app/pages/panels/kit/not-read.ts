import { Component, ElementRef, inject, input, output } from '@angular/core';

/** One line in the place of a small thing that could not be read, where `<app-outcome>` would fill the card. */
@Component({
  selector: 'app-not-read',
  host: { tabindex: '-1' },
  template: `
    @if (when()) {
      <p role="alert">
        <span class="bad">{{ what() }} خوانده نشد</span>
        <button type="button" class="button quiet" (click)="host.focus(); retry.emit()">تلاش دوباره</button>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      outline: 0;
    }
    p {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 10px;
      margin: 0;
    }
    button {
      flex: none;
    }
  `,
})
export class NotReadComponent {
  /** Gets the focus when the button disappears. */
  protected readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly what = input.required<string>();
  readonly when = input.required<boolean>();
  readonly retry = output();
}
