/*
 * Builds the member search around the address: the query gives the filter and page, the list loads
 * by them, and the chosen kind is written into the next address. The choice and the list refer to
 * each other, the list reading the choice when it searches and the choice following what the list
 * was asked for. The total comes from a separate request.
 */
import { computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { AdminService } from '../../../services/admin.service.ts';
import type { UserListFilter, UserListPage } from '../../../services/records/user.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { localForm } from '../../../shared/fields/form-state.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import { queryList } from '../../../shared/lists/query-list.ts';

/**
 * The value is what is sent as searchId and kept in the address. The order here is only that of
 * the menu, as 9 and 10 standing before 7 show, so kinds are found by value and not by position.
 */
const kinds = [
  { value: 1, text: 'ایمیل', hasBox: true },
  { value: 2, text: 'شماره موبایل', hasBox: true, hint: 'شماره موبایل بدون صفر اول وارد شود' },
  { value: 3, text: 'نام', hasBox: true },
  { value: 4, text: 'نام خانوادگی', hasBox: true },
  { value: 5, text: 'کد پرسنلی', hasBox: true },
  { value: 6, text: 'هویت های تایید نشده', isIdentity: true },
  { value: 9, text: 'هویت های تایید و دیده نشده', isIdentity: true },
  { value: 10, text: 'هویت های تایید دیده شده', isIdentity: true },
  { value: 7, text: 'هویت های تایید شده', isIdentity: true },
  { value: 8, text: 'همه اطلاعات هویتی', isIdentity: true },
  { value: 11, text: 'بیشترین امتیازات' },
  { value: 12, text: 'کمترین امتیازات' },
  { value: 13, text: 'امتیازات', hasBox: true },
];

const address = pagingAddress(10);
const words = { refused: 'انجام نشد', failed: 'انجام نشد' };

/** The members that the address asks for, and the controls that write the next one. */
export function userSearch() {
  const admin = inject(AdminService);
  const list = queryList<UserListFilter, UserListPage>({
    // A missing, unreadable or zero searchId falls back to 1: Number(undefined) is NaN, which is
    // falsy, while '13' gives 13.
    read: (query) => ({ ...address.read(query), searchId: Number(query['searchId']) || 1 }),
    write: (filter, page) => ({ ...address.write(filter, page), searchId: filter.searchId }),
    // Must stay a function, because choice is declared further down and can't be read until it has
    // been initialised.
    searchBy: (): Partial<UserListFilter> => choice.model(),
    load: (filter) => admin.GetUserListByFilter(filter),
    words,
  });
  // The request doesn't use the query parameters; they are only the source that the count is tied
  // to.
  const usersCount = loaded(toSignal(inject(ActivatedRoute).queryParams), () => admin.GetUserListCount(), words);

  const choice = localForm(
    {
      fields: [{ name: 'searchId', label: 'جستجو بر حسب', type: 'select', options: () => kinds }],
      blank: { searchId: 1 },
    },
    list.asked,
  );

  // The total is a dash after a failure and 0 as long as there is no value. An unknown searchId
  // such as 99 gets the first kind.
  return {
    list,
    total: computed(() => (usersCount.hasFailed() ? '—' : usersCount.value() === null ? 0 : usersCount.value())),
    choice,
    kind: computed(() => kinds.find(({ value }) => value === choice.model().searchId) ?? kinds[0]),
    reload() {
      list.retry();
      usersCount.retry();
    },
  };
}
