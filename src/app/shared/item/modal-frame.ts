/*
 * Lays out a modal as a head with title and close button, above a scrolling area that takes the
 * caller's projected content. The heading input feeds both the visible title and the accessible
 * name of the surrounding dialog, and closing goes through the overlay service.
 */
import { Component, ElementRef, effect, inject, input } from '@angular/core';
import closeOutline from 'icons/close-outline.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { Overlays } from '../../core/overlays/overlays.ts';

/** What every modal has around its content: a title and the way out. */
@Component({
  selector: 'app-modal-frame',
  imports: [IconDirective],
  template: `
    <div class="head">
      <h2>{{ heading() }}</h2>
      <button type="button" class="button quiet" (click)="overlays.close(host)">
        بستن
        <app-icon name="close-outline" />
      </button>
    </div>
    <div class="content"><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      max-height: calc(100dvh - 32px - env(safe-area-inset-top));
      padding-block-end: var(--device-bar);
    }
    :host::before {
      content: '';
      display: var(--handle);
      flex: none;
      width: 36px;
      height: 4px;
      margin: 8px auto 0;
      border-radius: 2px;
      background: var(--line);
    }
    .head {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding: 8px 16px;
      border-block-end: 1px solid var(--line);
    }
    .content {
      overflow: auto;
      padding: 16px;
    }
  `,
})
export class ModalFrameComponent {
  /**
   * Handed to the overlay service on closing, and the starting point for finding the dialog around
   * it.
   */
  protected readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly overlays = inject(Overlays);
  readonly heading = input.required<string>();

  constructor() {
    addIcons({ closeOutline });
    // A required input can't be read yet while the constructor runs, so this waits in an effect,
    // which also follows later changes of the heading. The frame must stand inside an element with
    // role=dialog, otherwise closest gives null and the assignment throws.
    effect(() => (this.host.closest('[role=dialog]')!.ariaLabel = this.heading()));
  }
}
