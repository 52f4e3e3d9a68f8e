import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { optionsOutline } from 'ionicons/icons';

/** The order of a list, its filter, and where it has one, its own search. */
@Component({
  selector: 'app-list-tools',
  imports: [IonIcon],
  template: `
    @if (search() !== undefined) {
      <form role="search" (submit)="$event.preventDefault(); searched.emit(text.value)">
        <input #text type="search" aria-label="جستجوی فروشگاه" placeholder="جستجوی فروشگاه" [value]="search()" />
        <button type="submit" class="button">جستجوی فروشگاه</button>
      </form>
    }
    <label>
      <span>مرتب سازی</span>
      <select #order (change)="sorted.emit(+order.value)">
        @for (name of orders(); track name) {
          <option [value]="$index" [selected]="$index === sortId()">{{ name }}</option>
        }
      </select>
    </label>
    <button type="button" class="button quiet" aria-haspopup="dialog" (click)="filter.emit()">
      <ion-icon name="options-outline" aria-hidden="true" />
      فیلتر
    </button>
  `,
  styles: `
    :host,
    form,
    label {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 12px;
    }
    :host {
      margin-block: 12px;
    }
    :host,
    label {
      gap: 8px 12px;
    }
    form {
      flex: 1 1 320px;
      flex-wrap: nowrap;
    }
    .button {
      white-space: nowrap;
    }
    label {
      flex-wrap: nowrap;
    }
    select {
      width: auto;
    }
  `,
})
export class ListToolsComponent {
  readonly orders = input.required<readonly string[]>();
  readonly sortId = input(0);
  /** The text that the list is searched by; undefined where the page's bar has the search. */
  readonly search = input<string>();

  readonly sorted = output<number>();
  readonly searched = output<string>();
  readonly filter = output();

  constructor() {
    addIcons({ optionsOutline });
  }
}
