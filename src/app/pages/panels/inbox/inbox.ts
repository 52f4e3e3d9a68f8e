import { Component, afterRenderEffect, computed, inject, linkedSignal, untracked, viewChild } from '@angular/core';
import { PageComponent } from '../../../shared/page/page.ts';
import { INBOX } from './inbox-of.ts';
import { ModerationItemList } from './item-list.ts';
import { PostListComponent } from './post-list.ts';
import { PostThreadComponent } from './post-thread.ts';

/** A moderator's items, the questions or comments of one of them, or one thread, as the address says. */
@Component({
  selector: 'app-inbox',
  imports: [ModerationItemList, PageComponent, PostListComponent, PostThreadComponent],
  host: { style: 'display: contents' },
  template: `
    <app-page [heading]="inbox.words.heading" [back]="back()" [logo]="logo" [search]="null" [refresh]="true">
      @if (inbox.itemId) {
        <!-- Made anew for each thread, so that nothing begun in one is there in the next. -->
        @for (id of threads(); track id) {
          <app-post-thread class="column narrow" [threadId]="id" />
        } @empty {
          <app-post-list class="column narrow" [lastOpened]="lastOpened()" />
        }
      } @else {
        <app-moderation-item-list class="column" />
      }
    </app-page>
  `,
})
export class InboxComponent {
  protected readonly inbox = inject(INBOX);
  private readonly frame = viewChild.required(PageComponent);

  protected readonly logo = this.inbox.kind === 'Question' && this.inbox.item === 'Product' ? 'product' : 'course';
  protected readonly threads = computed(() => [this.inbox.threadId()].filter(Boolean));
  protected readonly back = computed(() => {
    const { itemId, threadId, root, address, listAddress } = this.inbox;
    if (!itemId) return root;
    return threadId() ? listAddress().toString() : address;
  });
  protected readonly lastOpened = linkedSignal<number, number>({
    source: this.inbox.threadId,
    computation: (id, previous) => id || (previous?.value ?? 0),
  });

  constructor() {
    // A thread is read from its top.
    afterRenderEffect(() => {
      // `lastOpened` has to be read while the thread is open, or it would never learn of it.
      if (this.inbox.threadId() && this.lastOpened()) untracked(() => void this.frame().scrollToTop(0));
    });
  }
}
