/*
 * Runs one search at a time over payments and carts, and sets up two cards that change wallets or
 * points in bulk. The number chosen in the select picks an entry of transactionKinds; getData
 * starts that search at page 1, and goPage runs it and stores the ledger under the search's
 * family. result reads the stored ledger of the family now chosen, but only while the loading flag
 * is down. Searches of different families therefore keep separate answers, and those of one family
 * overwrite each other.
 */
import { Component, type ElementRef, computed, inject, signal, viewChild } from '@angular/core';
import { OrderService } from '../../../services/order.service.ts';
import { UserService } from '../../../services/user.service.ts';
import { acts, reading } from '../../../shared/calls/acts.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { localForm } from '../../../shared/fields/form-state.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { AmountCardComponent, amountCard } from '../kit/amount-card.ts';
import { type Ledger, LedgerComponent } from '../kit/ledger.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { type Search, transactionKinds } from './transaction-kinds.ts';

/** Finds any payment or cart, and changes everybody's wallet or points at once. */
@Component({
  selector: 'app-pay-history',
  imports: [AmountCardComponent, FieldsComponent, LedgerComponent, ListSearchComponent, PanelPageComponent],
  templateUrl: './pay-history.html',
  styleUrls: ['../kit/card-rows.css', './pay-history.css'],
})
export class PayHistoryComponent {
  private readonly orders = inject(OrderService);
  private readonly users = inject(UserService);
  private readonly act = acts();
  private readonly searchCard = viewChild.required<ElementRef<HTMLElement>>('searchCard');

  protected readonly walletForm = amountCard({
    field: { label: 'مبلغ', placeholder: 'مبلغ به تومان', min: 1, max: 150_000 },
    add: (cash) => this.users.AdminAddAllWallet(cash),
    reduce: (cash) => this.users.AdminReduceAllWallet(cash),
  });
  protected readonly pointForm = amountCard({
    field: { label: 'امتیاز', placeholder: 'امتیاز', type: 'number', min: 1, max: 900_000 },
    add: (point) => this.users.AdminAddAllPoint(point),
    reduce: (point) => this.users.AdminReduceAllPoint(point),
  });

  protected readonly choice = localForm({
    fields: [{ name: 'searchIdValue', label: 'نوع تراکنش', type: 'select', options: () => transactionKinds }],
    blank: { searchIdValue: 1 },
  });
  protected readonly searchTitle = signal('');
  /**
   * The assertion holds because the select offers the values of this same list and the blank value
   * 1 is among them.
   */
  private readonly kind = computed(() =>
    transactionKinds.find(({ value }) => value === this.choice.model().searchIdValue)!,
  );

  /** The last answer of each family; none shows from the start of a search until it has found something. */
  private readonly answers = signal<Partial<Record<string, { search: Search; ledger: Ledger }>>>({});
  /**
   * It starts as true, so nothing shows before the first search either.
   */
  private readonly isLoading = signal(true);
  /**
   * Going from value 13 to 14 keeps the ledger on screen, as both belong to 'purchases'; going to
   * 16 looks under 'carts' instead.
   */
  protected readonly result = computed(() => (this.isLoading() ? undefined : this.answers()[this.kind().family]));

  protected async getData(): Promise<void> {
    this.isLoading.set(true);
    await this.goPage(this.kind(), 1);
  }

  /**
   * The search comes in as an argument, and each answer keeps its own, so a page can be turned
   * with the search that made the ledger even when the select has moved on.
   */
  protected async goPage(search: Search, page: number): Promise<void> {
    const call = search.run(this.orders, this.searchTitle(), page);
    const answer = await this.act(call, { ...reading, failed: search.failed });
    // Without an answer the flag stays as it was: after getData nothing shows, after a mere page
    // turn the former ledger stays.
    if (!answer) return;
    this.answers.update((answers) => ({ ...answers, [search.family]: { search, ledger: answer.data } }));
    this.isLoading.set(false);
    // On a phone the answer would stand below the screen's edge.
    requestAnimationFrame(() => this.searchCard().nativeElement.scrollIntoView());
  }
}
