/*
 * Lists teachers or sellers as cards, page by page, and lets the list be searched. Filter and page
 * are read from the address query and written back to it, load asks AdminService with that filter,
 * and each record that comes back is wrapped as an Account whose live field holds the whole
 * record. The total is asked for separately, so it can be loading or missing while the list
 * stands.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import type { Observable } from 'rxjs';
import { AdminService } from '../../../services/admin.service.ts';
import type { Answer } from '../../../services/contract.ts';
import type { Paged } from '../../../services/records/paging.ts';
import type { TeacherListFilter } from '../../../services/records/person.ts';
import type { AccountProfile } from '../../../services/records/profile.ts';
import { loadedOnce, notDone } from '../../../shared/calls/loaded.ts';
import { PersianDatePipe } from '../../../shared/facts/pipes.ts';
import { asListed } from '../kit/as-listed.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { picking } from '../kit/pick-page.ts';
import { type Vendor, nouns } from './account-facts.ts';

/** A teacher or seller in their list, by their whole name. */
export interface Account {
  id: number;
  name: string;
  role: Vendor;
  live: AccountProfile;
}

@Component({
  selector: 'app-account-card',
  imports: [PersianDatePipe],
  template: `
    @let live = account().live;
    <button type="button">
      <img [src]="live.userAvatarAddress" alt="" width="64" height="64" loading="lazy" />
      <span class="name">
        {{ account().name }}
        @if (account().role === 'Teacher') {
          <small class="muted">{{ live.lastUpdateDate | persianDate }}</small>
        }
      </span>
      <span class="state" [class]="live.isActive ? 'good' : 'bad'">{{ live.isActive ? 'فعال' : 'غیر فعال' }}</span>
    </button>
  `,
  styleUrl: '../../../shared/cards/avatar-card.css',
  styles: `
    .name {
      display: grid;
      flex: 1;
      overflow-wrap: anywhere;
    }
    small {
      font-weight: 400;
    }
  `,
})
export class AccountCardComponent {
  readonly account = input.required<Account>();
}

/**
 * An answer carries its records under teachers or under sellers, so both are optional and items
 * below takes whichever is there.
 */
type Page = TeacherListFilter & Paged & Partial<Record<'teachers' | 'sellers', AccountProfile[]>>;

const texts = {
  Teacher: { heading: 'مدرسان', total: 'تعداد کل مدرسین:' },
  Seller: { heading: 'فروشنده ها', total: 'تعداد کل فروشنده ها:' },
};

/** All teachers or sellers, their number, and what they are searched by. Call it where a component builds its fields. */
export function accountList(role: Vendor) {
  const api = inject(AdminService);
  const address = pagingAddress(10);
  const source: ItemSource<Account, TeacherListFilter, Page> = {
    // A missing or non-numeric searchId becomes 0: '3' gives 3, while 'abc' gives NaN and so 0.
    read: (query) => ({ ...address.read(query), searchId: Number(query['searchId']) || 0 }),
    // 0 is written as null, and read turns null back into 0, so the two stay each other's inverse.
    write: (filter, page) => ({ ...address.write(filter, page), searchId: filter.searchId || null }),
    // The searchId signal is declared further down, so this may run only after accountList has got
    // past that line; a call from within picking itself would throw.
    searchBy: () => ({ searchId: searchId() }),
    load: (filter): Observable<Answer<Page>> => api[`Get${role}sByFilter`](filter),
    // If the answer has neither array the result is undefined, not an empty list.
    items: (page) =>
      (page.teachers ?? page.sellers)?.map((live) => ({
        id: live.id,
        name: `${live.name} ${live.family}`,
        role,
        live,
      })),
    card: { component: AccountCardComponent, input: 'account', isRow: true },
    heading: texts[role].heading,
    words: notDone,
  };
  const accounts = picking(source);
  /** Chosen like the text is typed: it counts from the next search on, and goes with the page. */
  const searchId = linkedSignal(() => (accounts.picker.list.asked() as TeacherListFilter).searchId);
  /** Only the list tells how the switches stand. */
  const item = asListed(accounts.item, accounts.picker.items, ({ id }) => id);
  // A count of 0 is shown as 0, because total tests with ??; only a missing count gives way, to
  // nothing while loading and to a dash afterwards.
  const count = loadedOnce(() => api[`GetAdmin${role}sCount`](), notDone);
  whenPageReturns(count.retry);

  // item has to follow the spread, or the one that picking returned would take its place.
  return {
    ...accounts,
    item,
    searchId,
    searchKinds: ['کد ملی', 'شماره شناسنامه', 'نام', 'نام خانوائگی', `کد ${nouns[role]}`, 'ایمیل'],
    total: computed(() => `${texts[role].total} ${count.value() ?? (count.isLoading() ? '' : '—')}`),
  };
}
