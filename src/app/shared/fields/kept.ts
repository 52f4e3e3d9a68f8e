import { type Signal, type WritableSignal, DestroyRef, computed, effect, inject, linkedSignal } from '@angular/core';
import { InnerSteps } from '../../core/navigation/inner-step.ts';
import { typedTexts } from '../../core/session/typed-texts.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';

/** Whose text it is, and where it was typed. */
interface Place {
  member: string;
  name: string;
}

/** The members of a model that differ from what is stored. */
function changesOf<Model extends object>(model: Model, stored: Model): Partial<Model> {
  const isChanged = ([name, value]: [string, unknown]) => {
    const before = stored[name as keyof Model];
    return !Object.is(value, before) && !(typeof value === 'object' && areAlike(value, before));
  };
  return Object.fromEntries(Object.entries(model).filter(isChanged)) as Partial<Model>;
}

/**
 * Where the text of a form is kept: for its member, page, and what stands open there. `form` tells it from the others of its
 * page; undefined keeps nothing. Call it where a component builds its fields.
 */
export function placeOf(form: () => string | undefined): Signal<Place | undefined> {
  const session = inject(UserSession);
  const { path, inner } = inject(InnerSteps).ofThisPage();
  return computed(
    () => {
      const name = form();
      return name === undefined ? undefined : { member: session.email(), name: JSON.stringify([path, inner(), name]) };
    },
    { equal: areAlike },
  );
}

/**
 * What stands in a form. What somebody has typed lies over the stored record as it is now, until it was sent or dropped:
 * also when the record is read again, and when the form is built anew. Without a place, another record takes it away.
 */
export function keptModel<Model extends object>(
  stored: Signal<Model>,
  place: Signal<Place | undefined>,
  isSecret: (name: string) => boolean,
) {
  function keep(place: Place | undefined, typed: Partial<Model>): void {
    const open = Object.entries(typed).filter(([name]) => !isSecret(name));
    if (place) typedTexts.write(place.member, place.name, Object.fromEntries(open));
  }

  const model: WritableSignal<Model> = linkedSignal<{ stored: Model; place: Place | undefined }, Model>({
    source: () => ({ stored: stored(), place: place() }),
    computation({ stored, place }, former) {
      const typed = former && changesOf(former.value, former.source.stored);
      if (place && place === former?.source.place) return { ...stored, ...typed };
      // Whoever types and opens something else at once is faster than the effect below. Nothing is kept of who has left.
      if (typed && place?.member === former.source.place?.member) keep(former.source.place, typed);
      return place ? { ...stored, ...typedTexts.read(place.member, place.name) } : stored;
    },
  });
  const changes = computed(() => changesOf(model(), stored()));

  const keepNow = () => keep(place(), changes());
  effect(keepNow);
  // The same for who leaves the page.
  inject(DestroyRef).onDestroy(keepNow);

  const forget = (place: Place) => typedTexts.write(place.member, place.name, {});
  return { model, changes, forget };
}
