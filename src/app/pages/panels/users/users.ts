/*
 * Runs the members page: search, paged list and the one record opened from it. The opened step
 * holds just an id, and selected derives the entry from it and the current page, so changes go
 * through replace into the list and come back from there. Searching or turning the page closes the
 * record first. The e-mail form and the histories' order live here and so outlast a single record.
 */
import { Component, type ElementRef, inject, linkedSignal, viewChild } from '@angular/core';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { AdminService } from '../../../services/admin.service.ts';
import type { UserListEntry } from '../../../services/records/user.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { emailFields, emailQuestion } from '../kit/email-fields.ts';
import { OpenedComponent } from '../kit/opened.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { HistoriesComponent } from './histories.ts';
import { sortChoice } from './history-kinds.ts';
import { UserCardComponent } from './user-card.ts';
import { UserRecordComponent } from './user-record.ts';
import { userSearch } from './user-search.ts';

/** Finds a member and opens their record. Of one record only an unsent e-mail and the histories' order reach the next. */
@Component({
  selector: 'app-users',
  imports: [
    FieldsComponent,
    HistoriesComponent,
    ListSearchComponent,
    OpenedComponent,
    OutcomeComponent,
    PagerComponent,
    PanelPageComponent,
    RecordFormComponent,
    UserCardComponent,
    UserRecordComponent,
  ],
  templateUrl: './users.html',
  styleUrls: ['../kit/card-rows.css', './users.css'],
})
export class UsersComponent {
  private readonly admin = inject(AdminService);
  private readonly searchCard = viewChild.required<ElementRef<HTMLElement>>('searchCard');

  protected readonly search = userSearch();
  protected readonly page = this.search.list.page;

  private readonly opened = innerStep<number>();
  /** The record shows the list's own entry, so that the two can't differ. It stays when others push that off its page. */
  protected readonly selected = linkedSignal<{ id?: number; listed?: UserListEntry }, UserListEntry | undefined>({
    // Both the id and the entry are tracked, so the computation runs again when another member is
    // opened or the page is reloaded.
    source: () => {
      const id = this.opened.value();
      return { id, listed: this.page()?.userList?.find(({ buyerUserId }) => buyerUserId === id) };
    },
    // With 7 open, a page that contains 7 gives its entry; a later page without it keeps the
    // former one, as the id is the same. Moving to an unlisted 8, or closing, gives undefined, so
    // an old record is never shown under another id.
    computation: ({ id, listed }, former) => listed ?? (former?.source.id === id ? former?.value : undefined),
  });

  protected readonly sort = sortChoice();
  protected readonly emailForm = recordForm({
    fields: emailFields,
    blank: { title: '', description: '' },
    ...emailQuestion,
    // The assertion relies on a record being open when this is sent. The id is read at that
    // moment, so an e-mail begun under one member goes to the one open now.
    save: (email) => this.admin.AdminSendEmailToUser({ userId: this.opened.value()!, ...email, isVerified: false }),
  });

  protected open(buyerUserId: number): void {
    this.opened.open(buyerUserId);
    this.toTop();
  }

  protected close(): void {
    this.opened.close();
  }

  /**
   * The order matters: the record is closed and the search card brought into view before the list
   * is asked anew.
   */
  protected find(): void {
    this.toList();
    this.search.list.search();
  }

  protected goPage(page: number): void {
    this.toList();
    this.search.list.open(page);
  }

  private toList(): void {
    this.toTop();
    this.opened.close();
  }

  /**
   * Aligns the lower edge of the search card with that of the visible area, as far as scrolling
   * allows.
   */
  private toTop(): void {
    this.searchCard().nativeElement.scrollIntoView({ block: 'end' });
  }

  /**
   * Swaps only the entry with the same buyerUserId and leaves the others as they are; selected
   * then picks up the new one.
   */
  protected replace(user: UserListEntry): void {
    this.search.list.update((page) => ({
      ...page,
      userList: page.userList.map((entry) => (entry.buyerUserId === user.buyerUserId ? user : entry)),
    }));
  }

  /**
   * Fetches both the list and the total again, since search.reload retries the two.
   */
  protected closeAndReload(): void {
    this.close();
    this.search.reload();
  }
}
