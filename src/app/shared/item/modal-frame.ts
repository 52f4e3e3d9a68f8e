import { Component, ElementRef, afterRenderEffect, inject, input } from '@angular/core';
import closeOutline from 'icons/close-outline.svg';
import { IconDirective, addIcons } from '../../core/icons.ts';

/** Closes the modal that an element stands in; whoever opened it gets the result. */
export const dismissModal = (inside: ElementRef<HTMLElement>, result?: unknown): void =>
  void inside.nativeElement.closest('ion-modal')?.dismiss(result);

/** What every modal has around its content: a title and the way out. */
@Component({
  selector: 'app-modal-frame',
  imports: [IconDirective],
  template: `
    <div class="head">
      <h2>{{ heading() }}</h2>
      <button type="button" class="button quiet" (click)="dismiss()">
        بستن
        <app-icon name="close-outline" />
      </button>
    </div>
    <!-- The class tells Ionic that a swipe scrolls the content, and closes the modal only when that is at its top. -->
    <div class="content ion-content-scroll-host"><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      max-height: calc(100dvh - 32px - env(safe-area-inset-top));
      background: var(--surface);
      color: var(--text);
    }
    :host-context(.modal-sheet)::before {
      content: '';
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
      overscroll-behavior: contain;
      padding: 16px;
    }
  `,
})
export class ModalFrameComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  readonly heading = input.required<string>();

  constructor() {
    addIcons({ closeOutline });
    // Ionic names a dialog only when it is created, before the heading is known.
    afterRenderEffect(() => {
      const dialog = this.host.nativeElement.closest('ion-modal')?.shadowRoot?.querySelector('[role=dialog]');
      dialog?.setAttribute('aria-label', this.heading());
    });
  }

  protected dismiss(): void {
    dismissModal(this.host);
  }
}
