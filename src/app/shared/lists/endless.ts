import { Component, DestroyRef, ElementRef, afterRenderEffect, inject, input, viewChild } from '@angular/core';
import { OutcomeComponent } from '../calls/outcome.ts';
import type { EndlessList } from './endless-list.ts';

/** The growing end of an endless list: asks for the next page as the reader comes near, and again after a failure. */
@Component({
  selector: 'app-endless',
  imports: [OutcomeComponent],
  template: `
    @if (list().hasFailed()) {
      <app-outcome [of]="list()" />
    } @else if (!list().isWhole()) {
      <div #near class="near"></div>
      <p class="center muted" role="status">{{ list().isLoading() ? label() : '' }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      text-align: center;
    }
    p {
      min-height: 1.6em;
      margin: 12px 0;
    }
    /* Reaches up into the list, so that the next page is asked for before its end is seen. */
    .near {
      position: absolute;
      inset: -250px 0 0;
      pointer-events: none;
    }
  `,
})
export class EndlessComponent {
  readonly list = input.required<EndlessList<unknown>>();
  readonly label = input('بارگذاری...');
  private readonly near = viewChild<ElementRef<Element>>('near');

  constructor() {
    const observer = new IntersectionObserver(([{ isIntersecting }]) => isIntersecting && this.list().more());
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    // Watched anew after each page: a short page may leave the end in sight.
    afterRenderEffect(() => {
      observer.disconnect();
      const near = this.near()?.nativeElement;
      if (near && !this.list().isLoading()) observer.observe(near);
    });
  }
}
