/*
 * Turns answers with records into a list of entries, each with its facts and the blocks that
 * belong to it, and draws that list. blocks and entries pair records with facts, ledgerOf puts the
 * result into a successful answer, and LedgerComponent shows it. The component loads nothing
 * itself: it emits the page or entry that was pressed, and the screen around it has to act on
 * that.
 */
import { Component, input, output } from '@angular/core';
import { type Observable, map } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { PayHistoryFilter } from '../../../services/records/history.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';

/** A record with the facts to show of it, so that records of several kinds can stand in one list. */
export interface Block {
  item: unknown;
  facts: readonly Fact<unknown>[];
}

export interface LedgerEntry {
  /**
   * The template tracks entries by this id and chosen emits it, so it must be unique within a
   * ledger.
   */
  id: number;
  own: Block;
  /** What belongs to it, such as the transactions of a payment. */
  parts: readonly Block[];
}

/** A page of records that are only read; without a count it has no pager. */
export interface Ledger {
  entries: readonly LedgerEntry[];
  pageId?: number;
  pageCount?: number;
}

/**
 * Missing records give an empty list. NoInfer lets the records alone settle Item, so facts that
 * don't suit them are a type error instead of widening it.
 */
export const blocks = <Item>(
  items: readonly Item[] | null | undefined,
  facts: readonly Fact<NoInfer<Item>>[],
): Block[] => (items ?? []).map((item) => ({ item, facts }));

/**
 * Without partsOf, an entry has an empty list of parts.
 */
export const entries = <Item extends { id: number }>(
  items: readonly Item[] | null | undefined,
  facts: readonly Fact<NoInfer<Item>>[],
  partsOf: (item: Item) => Block[] = () => [],
): LedgerEntry[] => (items ?? []).map((item) => ({ id: item.id, own: { item, facts }, parts: partsOf(item) }));

/**
 * The data's own members stay beside entries, and that is how a pageId and pageCount reach the
 * pagers. An answer without success passes unchanged and entriesIn isn't called for it.
 */
export const ledgerOf = <Data extends object>(
  call: Observable<Answer<Data>>,
  entriesIn: (data: Data) => LedgerEntry[],
): Observable<Answer<Ledger>> =>
  call.pipe(
    map((answer) =>
      answer.status === 'Success' ? { ...answer, data: { ...answer.data, entries: entriesIn(answer.data) } } : answer,
    ),
  );

/**
 * What is wished replaces the defaults: { pageId: 3 } asks for page 3 and keeps takeEntity at 6. A
 * member given as undefined replaces its default too.
 */
export const historyFilter = (wish: Partial<PayHistoryFilter>): PayHistoryFilter => ({
  takeEntity: 6,
  pageId: 1,
  sortId: 0,
  searchId: 1,
  searchText: '',
  userId: 1,
  ...wish,
});

/** Draws a ledger's entries between two pagers; what the screen puts inside stands above them. */
@Component({
  selector: 'app-ledger',
  imports: [FactsComponent, PagerComponent],
  template: `
    <app-pager [isAbove]="true" [page]="of().pageId" [pageCount]="of().pageCount" [reach]="2" (go)="go.emit($event)" />
    <ng-content />
    <ul>
      @for (entry of of().entries; track entry.id) {
        <li>
          @if (action()) {
            <button type="button" class="button quiet wide" (click)="chosen.emit(entry.id)">{{ action() }}</button>
          }
          <app-facts [item]="entry.own.item" [facts]="entry.own.facts" />
          @for (part of entry.parts; track $index) {
            <app-facts class="part" [item]="part.item" [facts]="part.facts" />
          }
        </li>
      }
    </ul>
    <app-pager [page]="of().pageId" [pageCount]="of().pageCount" [reach]="2" (go)="go.emit($event)" />
  `,
  styles: `
    :host {
      display: block;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 340px), 1fr));
      align-items: start;
      gap: 16px;
      margin: 12px 0 0;
      padding: 0;
      list-style: none;
    }
    li {
      padding: 8px 12px 12px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }
    /* One that stands alone has room for its parts side by side. */
    li:only-child {
      columns: 320px;
      column-gap: 16px;
    }
    app-facts {
      break-inside: avoid;
    }
    button {
      column-span: all;
      margin-block: 4px;
    }
    .part {
      margin-block-start: 8px;
      padding-inline: 10px;
      border-block-start: 2px dashed var(--warn);
      border-radius: 0 0 10px 10px;
      background: var(--ground);
      font-size: 0.9rem;
    }
  `,
})
export class LedgerComponent {
  readonly of = input.required<Ledger>();
  /** The text of a button on every entry. */
  readonly action = input<string>();
  readonly go = output<number>();
  /**
   * Emits the entry's id. Without a text in action there is no button, so nothing is emitted.
   */
  readonly chosen = output<number>();
}
