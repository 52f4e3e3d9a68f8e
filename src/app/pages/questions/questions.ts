/*
 * Two page components, one for courses and one for products, share imports, host style and
 * template and differ only in the kind they pass to `questionsPage`.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { leadingInt } from '../../rules/numbers.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ItemPickerComponent, itemPicker } from './item-picker.ts';
import { ItemQuestionsComponent } from './item-questions.ts';

/** Without a usable id there is first something to choose. Another id is another page. */
function questionsPage(kind: Kind) {
  // `inject` ties this function to an injection context, which the field initializers below
  // provide. The snapshot is read once, so a later parameter change does not reach an existing
  // instance.
  const itemId = leadingInt(inject(ActivatedRoute).snapshot.params['id']);
  // With id 12 `choice` stays undefined and the template shows the questions; on the bare path the
  // picker is built instead.
  return { kind, itemId, choice: itemId > 0 ? undefined : itemPicker(kind) };
}

const imports = [ItemPickerComponent, ItemQuestionsComponent];
const host = { style: 'display: contents' };
const template = `
  @if (page.choice; as choice) {
    <app-item-picker [kind]="page.kind" [of]="choice" />
  } @else {
    <app-item-questions [kind]="page.kind" [itemId]="page.itemId" />
  }
`;

@Component({ selector: 'app-questions', imports, host, template })
export class QuestionsComponent {
  protected readonly page = questionsPage('course');
}

@Component({ selector: 'app-product-questions', imports, host, template })
export class ProductQuestionsComponent {
  protected readonly page = questionsPage('product');
}
