import { Component, computed, input } from '@angular/core';
import { leadingInt } from '../../rules/numbers.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ItemPickerComponent } from './item-picker.ts';
import { ItemQuestionsComponent } from './item-questions.ts';

const host = { style: 'display: contents' };

/** Without a usable id there is first something to choose. */
@Component({
  selector: 'app-questions-page',
  imports: [ItemPickerComponent, ItemQuestionsComponent],
  host,
  template: `
    @if (itemId() > 0) {
      <app-item-questions [kind]="kind()" [itemId]="itemId()" />
    } @else {
      <app-item-picker [kind]="kind()" />
    }
  `,
})
export class QuestionsPageComponent {
  readonly kind = input.required<Kind>();
  readonly id = input<string>();
  protected readonly itemId = computed(() => leadingInt(this.id()));
}

@Component({
  selector: 'app-questions',
  imports: [QuestionsPageComponent],
  host,
  template: `
    <app-questions-page kind="course" [id]="id()" />
  `,
})
export class QuestionsComponent {
  readonly id = input<string>();
}

@Component({
  selector: 'app-product-questions',
  imports: [QuestionsPageComponent],
  host,
  template: `
    <app-questions-page kind="product" [id]="id()" />
  `,
})
export class ProductQuestionsComponent {
  readonly id = input<string>();
}
