import { Component, afterNextRender, input, output, viewChild } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import type { PageSearch } from './page.ts';

/** The search box of a page's bar. Enter runs the search with what is typed, blanks included; nothing does nothing. */
@Component({
  selector: 'app-search-box',
  imports: [IonSearchbar],
  template: `
    <ion-searchbar
      #bar
      dir="rtl"
      showCancelButton="always"
      cancelButtonText="بستن"
      [placeholder]="search().placeholder"
      [value]="search().text"
      (ionCancel)="closed.emit()"
      (keyup.enter)="bar.value && search().run(bar.value)"
    />
  `,
  styles: `
    ion-searchbar {
      --background: #ffffff;
      --color: #14202b;
      --placeholder-color: #50606f;
      --placeholder-opacity: 1;
      --icon-color: #50606f;
      --cancel-button-color: #ffffff;
      --border-radius: 10px;
      --box-shadow: none;
      padding: 6px;
    }
  `,
})
export class SearchBoxComponent {
  readonly search = input.required<PageSearch>();
  /** Opened by the user, who will want to type. */
  readonly takesFocus = input(false);
  readonly closed = output();
  private readonly bar = viewChild.required(IonSearchbar);

  constructor() {
    afterNextRender(() => this.takesFocus() && void this.bar().setFocus());
  }
}
