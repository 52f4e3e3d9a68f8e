/*
 * Shows two ways into an inbox: the items with unseen posts, and a picker over all items. `source`
 * tells the picker how to read the address, load a page and draw a card, and the inbox supplies
 * the calls and the words. Choosing an item only navigates; the inbox then finds the item's id in
 * the address. Fields are initialised from top to bottom, so `inbox`, `words` and `source` have to
 * stand above what uses them.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { generalError } from '../../../rules/texts.ts';
import type { CourseFilter } from '../../../services/records/course.ts';
import { courseFilter } from '../../../services/requests.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { courseCard, productCard } from '../kit/pick-cards.ts';
import { filterAddress } from '../kit/picker-address.ts';
import { type ItemSource, PickerComponent, picker } from '../../../shared/lists/picker.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { UnseenComponent, firstPage } from '../kit/unseen.ts';
import type { ItemPage } from './inbox-calls.ts';
import { INBOX, newPosts } from './inbox-of.ts';

type Item = { id: number };
/** Any search or turning of pages leaves the list that the inbox starts from. */
type Wish = CourseFilter & { isStart?: boolean };

const address = filterAddress(courseFilter, { isFiltered: () => false });

/** Where an inbox begins: the items with something new, and all items to pick from. */
@Component({
  selector: 'app-moderation-item-list',
  imports: [PickerComponent, UnseenComponent],
  template: `
    <app-unseen
      [of]="unseen"
      [heading]="words.those + ' ' + words.unseen"
      [none]="words.noUnseen"
      [link]="inbox.address"
      [query]="newPosts"
      [kind]="inbox.item"
    />
    <app-picker [of]="items" (chosen)="onSelectItem($event)" />
  `,
})
export class ModerationItemList {
  private readonly router = inject(Router);
  protected readonly inbox = inject(INBOX);
  protected readonly words = this.inbox.words;
  protected readonly newPosts = newPosts;

  /**
   * The `unseen` call is handed over as a function, so that `retry` can make it again when the
   * page returns.
   */
  protected readonly unseen = loadedOnce(this.inbox.calls.unseen, {
    notFound: this.words.noUnseenToast,
    failed: generalError,
  });

  /**
   * `address` is spread first, so that the `read` below replaces the one it brings.
   */
  private readonly source: ItemSource<Item, Wish, ItemPage> = {
    ...address,
    // Without a page in the address this is the start: no query gives `isStart: true`, `?page=2`
    // gives false.
    read: (query) => ({ ...address.read(query), isStart: !query['page'] }),
    isPrivate: true,
    // `isStart` is no part of the filter that the call takes, so it is split off and goes as an
    // argument of its own; left out, it counts as false.
    load: ({ isStart, ...filter }) => this.inbox.calls.items(filter, !!isStart),
    // The two kinds of page name their list differently, so the key that is present decides.
    items: (page) => ('courses' in page ? page.courses : page.products),
    card: this.inbox.item === 'Course' ? courseCard : productCard,
    heading: `لیست ${this.words.many}`,
    subheading: `${this.words.one} مد نظر خود را انتخاب کنید`,
    placeholder: `دنبال چه ${this.words.which} میگردی؟`,
    pager: 1,
    words: { notFound: 'موردی یافت نشد', failed: generalError },
  };
  protected readonly items = picker(this.source);

  constructor() {
    // Coming back refreshes both halves. The picker keeps the searched title but drops its page,
    // and `isStart` is set by hand because `address.read`, unlike `source.read`, doesn't add it.
    whenPageReturns(() => {
      this.unseen.retry();
      const { title } = this.items.list.filter();
      this.items.list.readInstead({ ...address.read({ title }), isStart: true } as Wish);
    });
  }

  protected onSelectItem({ id }: Item): void {
    void this.router.navigate([this.inbox.address, id], { queryParams: firstPage });
  }
}
