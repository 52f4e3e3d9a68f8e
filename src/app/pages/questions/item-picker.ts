/*
 * Lets a member pick the course or product to ask about. The function itemPicker describes where
 * the items come from, how paging is read from and written to an address, and which link a card
 * carries. The component only draws a picker it is given, so whoever builds the picker has to pass
 * the same kind to both. A chosen card leads to the questions of that item at their first page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import helpCircleOutline from 'icons/help-circle-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { generalError } from '../../rules/texts.ts';
import type { Paging } from '../../services/records/paging.ts';
import { courseFilter, paging } from '../../services/requests.ts';
import { type AvatarLink, avatarLink } from '../../shared/cards/avatar-link.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { type ItemSource, type Picker, PickerComponent, picker } from '../../shared/lists/picker.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { type ItemPage, QuestionOperations } from './question-calls.ts';
import { describe, sides } from './sides.ts';

/**
 * Put on the card links and on the link to the general questions, so both open a list in the same
 * state.
 */
const firstPage = { page: 1, take: 12, sortId: 0 };

/** The courses or products to ask about. Call it where a component builds its fields. */
export function itemPicker(kind: Kind): Picker<AvatarLink> {
  // Calling inject() here is what ties the function to construction; called later, from a click
  // for example, it throws.
  const calls = inject(QuestionOperations)[kind];
  const side = sides[kind];
  const source: ItemSource<AvatarLink, Paging & { isStart?: boolean }, ItemPage> = {
    isPrivate: true,
    // A missing page or page 0 marks the start, while page 3 does not. Without a take, 20 is used.
    read: ({ page, take = 20, title }) => ({ ...paging(page, take, title), isStart: !page }),
    // Turns a filter back into address parameters, with takeEntity becoming take again. The start
    // mark is not written, so an address with page 1 reads back as not being the start.
    write: ({ takeEntity, title }, page) => ({ page, take: takeEntity, title }),
    // The start mark is optional in the type, so it is made a real boolean before the call.
    load: ({ pageId: page, takeEntity: take, title, isStart }) =>
      calls.items(courseFilter(false, { page, take, title }), !!isStart),
    // The item with id 7 gets the address of its side followed by /7, with firstPage as its query.
    items: ({ items }) =>
      items.map(({ id, name, picture }) => ({ name, picture, path: `${side.address}/${id}`, query: firstPage })),
    card: avatarLink,
    heading: side.items,
    subheading: side.choose,
    barSearch: side.searchItems,
    pager: 1,
    words: { notFound: 'موردی یافت نشد', failed: generalError },
  };
  return picker(source);
}

/** Choosing the course or product to ask about. */
@Component({
  selector: 'app-item-picker',
  imports: [IconDirective, PageComponent, PickerComponent, RouterLink],
  host: { style: 'display: contents' },
  template: `
    <app-page
      heading="پرسش و پاسخ"
      [kind]="kind()"
      [back]="side().home"
      [search]="of().search"
      [meta]="meta()"
      [refresh]="true"
    >
      <app-picker class="column" [of]="of()">
        @if (kind() === 'course') {
          <a above class="button wide" [routerLink]="[side().address, general]" [queryParams]="firstPage">
            <app-icon name="help-circle-outline" />
            سوالات عمومی
          </a>
        }
      </app-picker>
    </app-page>
  `,
  styles: `
    [above] {
      margin-block-end: 16px;
    }
  `,
})
export class ItemPickerComponent {
  readonly kind = input.required<Kind>();
  readonly of = input.required<Picker<AvatarLink>>();

  /**
   * Computed because the kind is an input that has no value yet while the fields are filled.
   */
  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly meta = computed(() => describe(this.side().address));
  /**
   * A template sees only members of its class, so the constant is repeated here.
   */
  protected readonly firstPage = firstPage;
  /** The school's own questions stand under a course that is not for sale. */
  protected readonly general = 25;

  constructor() {
    addIcons({ helpCircleOutline });
  }
}
