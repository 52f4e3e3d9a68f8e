/*
 * Defines the questions asked before something is activated or deactivated, and turns three
 * service calls into the offers a reviewer sees. An item gets either the one offer to deactivate
 * or the two to activate, depending on its present state.
 */
import type { Observable } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { Act } from '../../../shared/calls/acts.ts';
import type { Offer } from '../kit/offers.ts';

export const activation = { ask: 'آیا مطمئن به فعال کردن هستید؟' } satisfies Act;
export const deactivation = { ask: 'آیا مطمئن به غیر فعال کردن هستید؟' } satisfies Act;

export type Call = (id: number) => Observable<Answer<void>>;
export type Switches = Record<'activate' | 'activateNoShare' | 'deactivate', Call>;

/** The acts that make something public or take it back; their buttons may call it by a noun. */
export function switchOffers<Item extends { id: number | null; isActive: boolean }>(
  calls: Switches,
  noun = '',
): Offer<Item>[] {
  const activate = `فعال کردن ${noun}`.trim();
  const to = (isActive: boolean, call: Call): Omit<Offer<Item>, 'text'> => ({
    ...(isActive ? activation : deactivation),
    // True when the item is in the opposite state. For an active item `!true` is false, which
    // matches only the offer made with `false`, to deactivate.
    when: (item) => !item.isActive === isActive,
    call: ({ id }) => call(id!),
    // Gives back a copy with the new state and leaves the item itself untouched.
    after: (item) => ({ ...item, isActive }),
  });
  // Both activating offers lead to the same local state; only the call differs.
  return [
    { text: `غیر ${activate}`, look: 'danger', ...to(false, calls.deactivate) },
    { text: activate, ...to(true, calls.activate) },
    { text: `${activate} بدون انتشار`, look: 'quiet', ...to(true, calls.activateNoShare) },
  ];
}
