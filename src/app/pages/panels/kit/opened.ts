import {
  Component,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { PageFocus } from '../../../shared/page/page-focus.ts';

/** The head of a record that stands in the place of its list. It takes the focus, and gives it back to the row. */
@Component({
  selector: 'app-opened',
  host: { class: 'card' },
  template: `
    <div>
      <h2 #name tabindex="-1">{{ heading() }}</h2>
      <ng-content />
    </div>
    <button type="button" class="button quiet" (click)="back.emit()">{{ backText() }}</button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 8px 12px;
      padding-block: 10px;
      border-inline-start: 4px solid var(--accent);
    }
    button {
      flex: none;
      max-width: 55%;
      line-height: 1.4;
    }
    div {
      flex: 1;
    }
    h2 {
      outline: 0;
      overflow-wrap: anywhere;
      font-size: 1.05rem;
      scroll-margin-block-start: 100vh;
    }
  `,
})
export class OpenedComponent {
  readonly heading = input.required<string>();
  readonly backText = input.required<string>();
  readonly back = output();

  private readonly name = viewChild.required<ElementRef<HTMLElement>>('name');

  constructor() {
    const row = document.activeElement as HTMLElement | null;
    const focus = inject(PageFocus);
    let content: HTMLIonContentElement | null = null;
    afterNextRender(() => {
      content = this.name().nativeElement.closest('ion-content');
      this.name().nativeElement.focus();
    });

    // The row can take the focus once its list shows again; a list that is read anew begins at its top.
    function giveBack(): void {
      if (row?.isConnected) return row.focus();
      void content?.scrollToTop();
      focus.recover();
    }
    inject(DestroyRef).onDestroy(() => queueMicrotask(giveBack));
  }
}
