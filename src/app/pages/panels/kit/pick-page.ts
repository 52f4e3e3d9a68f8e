import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  type Signal,
  TemplateRef,
  computed,
  contentChild,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { type Observable, map, of } from 'rxjs';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { lookUp } from '../../../core/network/quiet-calls.ts';
import type { Answer } from '../../../services/contract.ts';
import type { Paging } from '../../../services/records/paging.ts';
import { type Act, acts, reading } from '../../../shared/calls/acts.ts';
import { type Loaded, asLoaded, latestOf } from '../../../shared/calls/loaded.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { type ItemSource, type Picker, PickerComponent, picker } from '../../../shared/lists/picker.ts';
import { OpenedComponent } from './opened.ts';
import { PanelPageComponent } from './panel-page.ts';

export interface Named {
  id: number;
  name: string;
}

/** For an item that is read again after a write: that has succeeded, and must not seem to have failed. */
const notReadAgain = { refused: 'اطلاعات تازه بارگذاری نشد', failed: 'اطلاعات تازه بارگذاری نشد' };

/** Pick one of many, then work on it. */
export interface Picking<Item, Detail> {
  readonly picker: Picker<Item>;
  /** The open item; the list shows while there is none. */
  readonly item: Signal<Item | undefined>;
  /** What was read of it. It stays open when reading it again fails. */
  readonly detail: Loaded<Detail>;
  open(item: Item): Promise<void>;
  close(): void;
  /** Where a save leads: back to the list, which shows this page whatever was searched for. */
  closeTo(page: Paging): void;
}

/**
 * An item opens once what its screen needs of it has been read; else the list stays and the user is told. Without `load`
 * it opens at once. It is a step in the history. Call it where a component builds its fields.
 */
export function picking<Item extends { id: number }, Detail = Item>(
  source: ItemSource<Item>,
  load: (item: Item, segment: string) => Observable<Answer<Detail, unknown>> = (item) =>
    of({ status: 'Success', data: item as unknown as Detail }),
  words?: Pick<Act, 'notFound' | 'refused' | 'failed'>,
): Picking<Item, Detail> {
  const act = acts();
  const reads = inject(PageReads);
  const items = picker(source);
  const step = innerStep<number>();
  const picked = signal<Item | undefined>(undefined);
  const item = computed(() => (picked()?.id === step.value() ? picked() : undefined));
  const detail = signal<Detail | null | undefined>(undefined);
  const hasFailed = signal(false);
  let isOpening = false;
  let last: Item | undefined;

  /** The list may have been read since the item was picked, and tell more of it. */
  const listed = (wanted: Item) => items.items().find(({ id }) => id === wanted.id) ?? wanted;
  const ask = (wanted: Item) => load(listed(wanted), items.segment());
  const read = (wanted: Item, told?: typeof words) => act(ask(wanted), { ...reading, ...told });

  async function open(wanted: Item): Promise<void> {
    if (isOpening) return;
    isOpening = true;
    const place = reads.watch();
    const answer = await read(wanted, words);
    isOpening = false;
    // Whoever has stepped back meanwhile is not called away.
    if (!answer || place.isLeft()) return step.close();
    picked.set((last = wanted));
    detail.set(answer.data ?? null);
    hasFailed.set(false);
    step.open(wanted.id);
  }

  async function refresh(): Promise<void> {
    const wanted = item();
    const answer = wanted && (await read(wanted, notReadAgain));
    if (!wanted || item() !== wanted) return;
    if (answer) detail.set(answer.data ?? null);
    hasFailed.set(!answer);
  }

  const latest = () => latestOf(item, ask, detail, (found) => detail.set(found ?? null));
  const look = () => item() && lookUp(latest());
  reads.add(look);

  /** A step forward opens the last item again, with what it holds now. After a reload there is none: the list shows. */
  effect(() => {
    const id = step.value();
    untracked(() => {
      if (id === undefined) picked.set(undefined);
      else if (!item() && !isOpening) void (last?.id === id ? open(last) : step.close());
    });
  });

  return {
    picker: items,
    item,
    detail: asLoaded(detail, {
      value: computed(() => item() && detail()),
      hasFailed,
      retry: () => void refresh(),
      look,
      latest,
    }),
    open,
    close: step.close,
    closeTo(page) {
      step.close();
      items.list.readInstead(page);
    },
  };
}

/**
 * The same where one record is read. It gets the picked item's id: a waiting edit may have none, or one of its own. That
 * such an edit waits, only the list is sure to tell.
 */
export function pickingRecord<Item extends { id: number; isEdited?: boolean }, Detail extends object>(
  source: ItemSource<Item>,
  load: (item: Item, segment: string) => Observable<Answer<Detail, unknown>>,
  words?: Pick<Act, 'failed'>,
): Picking<Item, Detail> {
  const read = (item: Item, segment: string) =>
    load(item, segment).pipe(
      map((answer): Answer<Detail> =>
        answer.status === 'Success' && answer.data
          ? { status: 'Success', data: { ...answer.data, id: item.id, ...(item.isEdited && { isEdited: true }) } }
          : { status: 'NotFound' },
      ),
    );
  return picking(source, read, words);
}

/**
 * Shows the list, or in its place the screen's template, made anew for each item, so that nothing of the last one stays.
 * The screen's own things for the list stand `[above]` its cards or `[below]` them.
 */
@Component({
  selector: 'app-pick-page',
  imports: [NgTemplateOutlet, OpenedComponent, PanelPageComponent, PickerComponent],
  host: { style: 'display: contents' },
  template: `
    <app-panel-page [heading]="heading()" [refresh]="refresh()" [search]="of().item() ? null : of().picker.search">
      <app-picker [style.display]="of().item() ? 'none' : null" [of]="of().picker" (chosen)="of().open($event)">
        <ng-content select="[searchBy]" searchBy />
        <ng-content select="[above]" above />
        <ng-content select="[below]" />
      </app-picker>
      @if (of().item(); as item) {
        <app-opened [heading]="item.name" [backText]="backText()" (back)="of().close()" />
        <ng-container *ngTemplateOutlet="view(); context: { $implicit: item }" />
      }
    </app-panel-page>
  `,
})
export class PickPageComponent<Item extends Named> {
  readonly heading = input.required<string>();
  readonly of = input.required<Picking<Item, unknown>>();
  readonly backText = input('برگشت');
  readonly refresh = input(false);

  protected readonly view = contentChild.required(TemplateRef, { descendants: false });
}
