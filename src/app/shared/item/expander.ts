/*
 * Clips the content put inside it to `height` pixels and opens it by the button or as soon as
 * something within gets the focus, so that nobody tabs to a link that is out of sight. With a
 * height of 300 the fade runs from 260 to 300 pixels, so content of 200 pixels shows none of it.
 */
import { Component, input, signal } from '@angular/core';

/** Long content, cut off after some pixels until the reader wants more. */
@Component({
  selector: 'app-expander',
  template: `
    <div [class.open]="isOpen()" [style.--height.px]="height()" (focusin)="isOpen.set(true)"><ng-content /></div>
    <button type="button" class="button quiet wide" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
      {{ isOpen() ? 'بستن' : 'نمایش بیشتر' }}
    </button>
  `,
  styles: `
    div {
      max-height: var(--height);
      overflow: hidden;
    }
    div:not(.open) {
      /* Short content stays clear to its end. */
      mask-image: linear-gradient(#000 calc(var(--height) - 40px), transparent var(--height));
    }
    /* However long it is, all of it can be read. */
    .open,
    div:focus-within {
      max-height: none;
      animation: open 0.5s;
    }
    @keyframes open {
      from {
        max-height: var(--height);
      }
      to {
        max-height: 10000px;
      }
    }
    /* At once, for the browser scrolls to what gets the focus only at that moment. */
    div:focus-within {
      animation: none;
    }
    .button {
      margin-block-start: 8px;
    }
  `,
})
export class ExpanderComponent {
  readonly height = input.required<number>();
  /**
   * Focus only ever opens; closing again is left to the button.
   */
  protected readonly isOpen = signal(false);
}
