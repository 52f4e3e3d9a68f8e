/*
 * Writes each keystroke into `text`, but emits `searched` only when the form is submitted, by the
 * button or the Enter key. The browser's own submit is prevented, as it would load the page anew.
 * A parent can set `text` too, and the box follows.
 */
import { Component, input, model, output } from '@angular/core';
import search from 'icons/search.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';

/** The search box above a list. */
@Component({
  selector: 'app-list-search',
  imports: [IconDirective],
  host: { '[attr.placeholder]': 'null' },
  template: `
    <form (submit)="$event.preventDefault(); searched.emit(text())">
      <input
        #box
        type="search"
        enterkeyhint="search"
        [placeholder]="placeholder()"
        [attr.aria-label]="placeholder()"
        [value]="text()"
        (input)="text.set(box.value)"
      />
      <button class="button" aria-label="جستجو"><app-icon name="search" /></button>
    </form>
  `,
  styles: `
    form {
      display: flex;
      gap: 8px;
    }
    /* The beginning of an e-mail address or a code reads from the left: "name@", not "@name". */
    input:not(:placeholder-shown) {
      unicode-bidi: plaintext;
    }
    button {
      padding-inline: 14px;
      font-size: 20px;
    }
  `,
})
export class ListSearchComponent {
  readonly text = model('');
  /**
   * Written as a plain attribute by a parent, it would also stay on the host element, where the
   * host binding removes it.
   */
  readonly placeholder = input('جستجو کنید');
  readonly searched = output<string>();

  constructor() {
    addIcons({ search });
  }
}
