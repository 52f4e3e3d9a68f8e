/*
 * Adds courses or products to a member, removes them, and lists what the member owns. The grants
 * function holds the shared state, and the two components receive its result as an input: a card
 * changes the items through it, and the list displays them. A successful change raises a counter
 * that is part of the read's key, which makes the list load again. The ware passed in decides
 * which calls, noun and links are used.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import add from 'icons/add.svg';
import remove from 'icons/remove.svg';
import type { Observable } from 'rxjs';
import { settings } from '../../../../settings.ts';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import { tapAloud } from '../../../core/network/quiet-calls.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import type { NamedItem } from '../../../services/records/person.ts';
import { acts } from '../../../shared/calls/acts.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { localForm } from '../../../shared/fields/form-state.ts';
import { NotReadComponent } from '../kit/not-read.ts';

/**
 * These two words serve as names in three places: the calls of a ware, the registered icons and
 * the input of a card. Changing one means changing it in all of them.
 */
type Way = 'add' | 'remove';

interface Ware extends Record<Way, (id: number, userId: number) => Observable<Answer<unknown>>> {
  noun: string;
  /** Of the public pages, before the id. */
  path: string;
  names(userId: number): Observable<Answer<NamedItem[]>>;
}

/** The courses or the products of a member. Call it where a component builds its fields. */
export function grants(userId: () => number, ware: Ware) {
  const ui = inject(UiHelper);
  const act = acts();
  const box = localForm<{ id: number | null }>({
    fields: [{ name: 'id', label: `کد ${ware.noun}`, type: 'number', required: true, min: 1, placeholder: '0' }],
    blank: { id: null },
  });

  // Counts the successful changes. The number itself matters just for being zero or not; its
  // growth is what triggers a new read.
  const changes = signal(0);
  // On the first read the count is 0, so a member who owns nothing causes no message. After a
  // change, NotFound means that the list has become empty, and this is told.
  const tellEmptied = ({ status }: Answer<unknown>) => changes() && status === 'NotFound' && ui.toast('موردی یافت نشد');
  const read = loaded(
    () => ({ id: userId(), changes: changes() }),
    ({ id }) => ware.names(id).pipe(tapAloud<Answer<NamedItem[]>>({ next: tellEmptied })),
    { failed: 'انجام نشد' },
  );
  // The former list stays until there is an answer.
  const owned = linkedSignal<NamedItem[] | null | undefined, NamedItem[]>({
    source: read.value,
    // Undefined stands for an answer still to come and keeps the former list; null gives an empty
    // one. So a list of two stays in view during a reload instead of collapsing. Before the first
    // answer there is no former value, and the result is empty too.
    computation: (answer, former) => (answer === undefined ? former?.value : answer) ?? [],
  });

  async function change(way: Way): Promise<void> {
    // Unfinished fields stop the call before it is made, which is also why the id can be taken as
    // not null. If the call brings no result, the typed id stays in the box for another try.
    if (box.unfinished().length || !(await act(ware[way](box.model().id!, userId()), { ask: null }))) return;
    box.reset();
    changes.update((count) => count + 1);
  }

  return { ware, box, read, owned, change };
}

/**
 * Derived from the function, so the components follow when its result changes.
 */
type Grants = ReturnType<typeof grants>;

@Component({
  selector: 'app-grant-card',
  imports: [FieldsComponent, IconDirective],
  host: { class: 'card' },
  template: `
    <form novalidate [attr.aria-label]="title()" (submit)="$event.preventDefault(); of().change(way())">
      <h3>{{ title() }}</h3>
      <app-fields [fields]="of().box.fields" [form]="of().box.form" />
      <button class="button" [class]="way() === 'add' ? 'good' : 'danger'" [attr.aria-label]="title()">
        <app-icon [name]="way()" />
      </button>
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: 8px;
    }
    h3 {
      font-size: 0.95rem;
    }
    app-icon {
      font-size: 22px;
    }
  `,
})
export class GrantCardComponent {
  readonly of = input.required<Grants>();
  readonly way = input.required<Way>();

  protected readonly title = computed(() => `${this.way() === 'add' ? 'اضافه' : 'حذف'} کردن ${this.of().ware.noun}`);

  constructor() {
    // The names must equal the values of Way, because the card passes its way to the icon as the
    // name.
    addIcons({ add, remove });
  }
}

/** Its links open beside the record, which stays as it is. */
@Component({
  selector: 'app-owned-items',
  imports: [NotReadComponent],
  template: `
    <app-not-read [what]="title()" [when]="of().read.hasFailed()" (retry)="of().read.retry()" />
    @if (isOpen() || of().owned().length) {
      <button type="button" class="button quiet wide" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
        {{ isOpen() ? 'بستن' : title() }}
      </button>
    }
    @if (isOpen()) {
      <ul>
        @for (item of of().owned(); track item.id) {
          <li>
            <a target="_blank" rel="noopener" [href]="site + of().ware.path + item.id">{{ item.name }}</a>
            <span class="muted">{{ item.id }}</span>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    button,
    app-not-read:not(:empty) {
      margin-block-start: 10px;
    }
    ul {
      margin: 4px 0 0;
      padding: 0;
    }
    li {
      display: flex;
      justify-content: space-between;
      gap: 12px;
      padding: 8px 4px;
    }
  `,
})
export class OwnedItemsComponent {
  readonly of = input.required<Grants>();

  protected readonly title = computed(() => `${this.of().ware.noun} های کاربر`);
  protected readonly site = settings.publicAddress;
  /**
   * While this is true the button stays even if the list has become empty; otherwise removing the
   * last item would take away the means to close it.
   */
  protected readonly isOpen = signal(false);
}
