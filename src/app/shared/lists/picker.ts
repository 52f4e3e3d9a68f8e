import { NgComponentOutlet } from '@angular/common';
import { Component, type Signal, type Type, computed, input, output } from '@angular/core';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import type { Paged, Paging } from '../../services/records/paging.ts';
import { OutcomeComponent } from '../calls/outcome.ts';
import type { PageSearch } from '../page/page.ts';
import { SegmentsComponent } from '../page/segments.ts';
import { CardGridComponent } from './card-grid.ts';
import { ListSearchComponent } from './list-search.ts';
import { PagerComponent } from './pager.ts';
import { type ListQuery, type QueryList, queryList } from './query-list.ts';

/** The things among which a screen lets its user pick: where they come from and how they are shown. */
export interface ItemSource<
  Item,
  Request extends Paging = Paging,
  Page extends Request & Paged = Request & Paged,
> extends Omit<ListQuery<Request, Page>, 'given'> {
  items(page: Page): readonly Item[] | null | undefined;
  /** The component that draws one of them, and the name of its input. */
  card: { component: Type<unknown>; input: string; isRow?: boolean };
  heading: string;
  /** The small line above the heading, where it isn't the usual one. */
  subheading?: string;
  /** The search box's words, where they aren't the usual ones. */
  placeholder?: string;
  /** With this placeholder the search stands in the page's bar instead of above the cards. */
  barSearch?: string;
  /** What is said while there is none at all. */
  none?: string;
  /** Neighbours of the current page in the pagers above and below the cards, usually 2; or 'steps', only below them. */
  pager?: 1 | 2 | 'steps';
}

export interface Picker<Item> {
  readonly source: ItemSource<Item>;
  readonly list: QueryList<Paging, Paging & Paged>;
  readonly items: Signal<readonly Item[]>;
  readonly segment: Signal<string>;
  /** For the page's bar; null where the search stands above the cards. */
  readonly search: PageSearch | null;
  /** Reads the first page again, after a write. */
  restart(): void;
}

/** Call it where a component builds its fields. */
export function picker<Item>(source: ItemSource<Item>): Picker<Item> {
  const list = queryList(source);
  const items = computed(() => {
    const page = list.value();
    return (page && source.items(page)) ?? [];
  });
  const search = source.barSearch ? { ...list, placeholder: source.barSearch } : null;
  return { source, list, items, segment: list.segment, search, restart: () => list.reopen(1) };
}

/**
 * Segments, search, cards and pages of a picker. A screen's own things stand `[above]` the cards or below them, and its
 * choice of what to `[searchBy]` beside the search box.
 */
@Component({
  selector: 'app-picker',
  imports: [
    CardGridComponent,
    IconDirective,
    ListSearchComponent,
    NgComponentOutlet,
    OutcomeComponent,
    PagerComponent,
    SegmentsComponent,
  ],
  templateUrl: './picker.html',
  styleUrl: './picker.css',
})
export class PickerComponent<Item> {
  readonly of = input.required<Picker<Item>>();
  readonly chosen = output<Item>();

  protected readonly source = computed(() => this.of().source);
  protected readonly page = computed(() => this.of().list.value() ?? undefined);
  protected readonly reach = computed(() => (this.source().pager === 1 ? 1 : 2));
  protected readonly cards = computed(() =>
    this.of()
      .items()
      .map((item) => ({ item, inputs: { [this.source().card.input]: item } })),
  );
  /** A search that finds nothing, or a page beyond the last, doesn't mean that there is none at all. */
  protected readonly none = computed(() => {
    const { title, pageId } = this.of().list.filter();
    return title || pageId > 1 ? undefined : this.source().none;
  });
  /** The page is gone: its last item was decided on, or the new segment is shorter. Such an answer brings no pager. */
  protected readonly isBeyondLast = computed(
    () => this.of().list.value() === null && this.of().list.filter().pageId > 1,
  );

  constructor() {
    addIcons({ close });
  }
}
