/*
 * Edits the search that its parent hands in and keeps no text of its own: typing writes the text
 * signal, and that signal fills the input again. Submitting runs the search while preventDefault
 * keeps the browser from sending the form and loading a page. The cancel button lets the search
 * settle and then tells the parent, which decides what becomes of the box.
 */
import { Component, type ElementRef, afterNextRender, input, output, viewChild } from '@angular/core';
import { IconDirective } from '../icons/icons.ts';
import type { PageSearch } from './page.ts';

/** The search box of a page's bar. It searches for what is typed, blanks included. */
@Component({
  selector: 'app-search-box',
  imports: [IconDirective],
  template: `
    <form role="search" (submit)="$event.preventDefault(); search().search()">
      <input
        #box
        type="search"
        enterkeyhint="search"
        [placeholder]="search().placeholder"
        [attr.aria-label]="search().placeholder"
        [value]="search().text()"
        (input)="search().text.set(box.value)"
      />
      <button type="submit" class="icon-button" aria-label="جستجو">
        <app-icon name="search" />
      </button>
    </form>
    <button type="button" class="cancel" (click)="close()">بستن</button>
  `,
  styles: `
    :host,
    form {
      display: flex;
      align-items: center;
    }
    form {
      flex: 1;
      max-width: 640px;
      margin-inline-start: 6px;
      border-radius: 10px;
      background: #fff;
      color: #50606f;
    }
    form:focus-within {
      outline: 3px solid #ff8a4c;
    }
    input {
      flex: 1;
      min-width: 0;
      min-height: 44px;
      border: 0;
      outline: 0;
      background: none;
      color: #14202b;
      color-scheme: light;
    }
    input::placeholder {
      color: inherit;
      opacity: 1;
    }
    .cancel {
      min-height: 44px;
      padding-inline: 12px;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      cursor: pointer;
    }
  `,
})
export class SearchBoxComponent {
  readonly search = input.required<PageSearch>();
  /** Opened by the user, who will want to type. */
  readonly takesFocus = input(false);
  readonly closed = output();
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  constructor() {
    // The input exists only once the view has been rendered. This runs a single time, so changing
    // takesFocus later moves no focus.
    afterNextRender(() => this.takesFocus() && this.box().nativeElement.focus());
  }

  protected close(): void {
    // Comes before the event, so that the search has been told before a parent reacts to closed. A
    // search without settle just skips this.
    this.search().settle?.();
    this.closed.emit();
  }
}
