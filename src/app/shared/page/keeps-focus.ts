import { Directive, ElementRef, afterEveryRender, inject } from '@angular/core';

/** For a part whose controls disappear when they are used: its first control then gets the focus. */
@Directive({ selector: '[appKeepsFocus]', host: { '(focusin)': 'note($event)' } })
export class KeepsFocusDirective {
  private used: Element | undefined;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterEveryRender(() => {
      if (!this.used || this.used.isConnected) return;
      this.used = undefined;
      if (document.activeElement !== document.body) return;
      host.querySelector<HTMLElement>('a, button, input, summary')?.focus({ preventScroll: true });
    });
  }

  /** Not after a tap, where a box that got the focus would bring up the phone's keyboard. */
  protected note({ target }: Event): void {
    this.used = (target as Element).matches(':focus-visible') ? (target as Element) : undefined;
  }
}
