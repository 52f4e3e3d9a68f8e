import { computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { UserSession } from '../../core/session/user-session.ts';
import { leadingInt } from '../../rules/numbers.ts';
import type { Answer } from '../../services/contract.ts';
import { type Loaded, loaded, refusalAsNothing } from '../calls/loaded.ts';

/**
 * The course or product that a page shows, by the id in its address. Its teacher or seller sees more of it than others
 * do, so signing in or out asks for everything anew. The item itself stays until then, unless somebody else signs in:
 * with it would go what a member was writing when the session ended. Call it where a component builds its fields.
 */
export function shownItem<Item extends { id: number }>(read: (id: number) => Observable<Answer<Item, unknown>>) {
  const { email, token } = inject(UserSession);
  const id = toSignal(inject(ActivatedRoute).params.pipe(map((params) => leadingInt(params['id']))), {
    initialValue: 0,
  });
  const answer = loaded(
    () => ({ id: id(), viewer: token() }),
    ({ id }) => refusalAsNothing(read(id)),
  );
  const lastMember = linkedSignal<string, string>({
    source: email,
    computation: (now, previous) => now || previous?.value || '',
  });
  const value = linkedSignal<{ page: string; value: Item | null | undefined }, Item | null | undefined>({
    source: () => ({ page: `${id()} ${lastMember()}`, value: answer.value() }),
    computation: ({ page, value }, previous) =>
      value === undefined && previous?.source.page === page ? previous.value : value,
  });
  const known = computed(() => value()?.id);

  return {
    /** Its value is null when there is no such item. */
    answer: { ...answer, value } satisfies Loaded<Item>,
    known,
    /** Reads something that belongs to the item. */
    part: <Part>(load: (id: number) => Observable<Answer<Part, unknown>>): Loaded<Part> =>
      loaded(
        () => (known() ? { id: known()!, viewer: token() } : undefined),
        ({ id }) => load(id),
      ),
  };
}
