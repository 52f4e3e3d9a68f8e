import type { Params } from '@angular/router';
import { leadingInt } from '../../../rules/numbers.ts';
import { paging } from '../../../services/requests.ts';
import type { PostFilter } from './inbox-calls.ts';

/** The list that an address names; that of a thread is the one to return to. */
export function readFilter({ page, take, title, sortId }: Params): PostFilter {
  const size = Number.isInteger(Number(take)) ? take : undefined;
  const text = String(title ?? '');
  return { ...paging(Math.max(1, leadingInt(page)), size, text === 'null' ? '' : text), sortId: leadingInt(sortId) };
}

export const writeFilter = ({ takeEntity, title, sortId }: PostFilter, page: number, isHidden: boolean): Params => ({
  page,
  take: takeEntity,
  title: title ?? '',
  sortId: sortId || 0,
  h: isHidden,
});
