import { Component, ElementRef, SecurityContext, effect, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

/** Shows HTML that comes from outside: it runs nothing, looks like any text, and stays inside the element. */
@Component({
  selector: '[appOutsideHtml]',
  template: '',
  styles: `
    :host {
      contain: layout;
      /* What is too wide can be moved into sight. */
      overflow: auto hidden;
    }
  `,
})
export class OutsideHtmlComponent {
  readonly appOutsideHtml = input.required<string>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const sanitizer = inject(DomSanitizer);
    effect(() => {
      host.innerHTML = sanitizer.sanitize(SecurityContext.HTML, this.appOutsideHtml()) ?? '';
      // The application's own classes could lay it over the page, or pass it off as a button.
      for (const element of host.querySelectorAll('[class]')) element.removeAttribute('class');
    });
  }
}
