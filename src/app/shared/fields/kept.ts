import { type Signal, type WritableSignal, DestroyRef, computed, effect, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Subject } from 'rxjs';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { InnerSteps } from '../../core/navigation/inner-step.ts';
import { typedTexts } from '../../core/session/typed-texts.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import { whenPageReturns } from '../page/shown-again.ts';

/** Where something is typed, and whether it lies over a stored record there. */
interface Spot {
  name: string;
  isStored: boolean;
}

/** The same with whose text it is. */
interface Place extends Spot {
  member: string;
}

/** Which members of a model outlast a visit. */
interface Keeping<Model> {
  isSecret(name: string): boolean;
  holdsWords(name: string): boolean;
  /** All, unless they are named. */
  keeps?: readonly (keyof Model)[];
}

/** Where something has just been sent from. */
const sent = new Subject<Place>();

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
export function placeOf(form: () => Spot | undefined): Signal<Place | undefined> {
  const session = inject(UserSession);
  const { path, inner } = inject(InnerSteps).ofThisPage();
  return computed(
    () => {
      const spot = form();
      return spot && { ...spot, member: session.email(), name: JSON.stringify([path, inner(), spot.name]) };
    },
    { equal: areAlike },
  );
}

/**
 * What stands in a form. What somebody has typed lies over the stored record as it is now, until it was sent or dropped:
 * also when the record is read again, and when the form is built anew. Without a place, another record takes it away.
 *
 * Figures and choices that were never sent are forgotten once a stored record is left, or they would go along with a later
 * save. Beside words they belong to these, and stay with them.
 */
export function keptModel<Model extends object>(
  stored: Signal<Model>,
  place: Signal<Place | undefined>,
  { isSecret, holdsWords, keeps }: Keeping<Model>,
) {
  function keep(place: Place | undefined, typed: Partial<Model>): void {
    const open = Object.entries(typed).filter(([name]) => !isSecret(name));
    if (place) typedTexts.write(place.member, place.name, Object.fromEntries(open));
  }

  /** What a form holds for who comes back to it. */
  function returning(stored: Model, typed: Partial<Model>, { isStored }: Place): Model {
    const model = { ...stored, ...typed };
    if (!isStored) return model;
    const changes = Object.entries(changesOf(model, stored)).filter(
      ([name]) => !keeps || keeps.includes(name as keyof Model),
    );
    return changes.some(([name]) => holdsWords(name)) ? { ...stored, ...Object.fromEntries(changes) } : stored;
  }

  const model: WritableSignal<Model> = linkedSignal<{ stored: Model; place: Place | undefined }, Model>({
    source: () => ({ stored: stored(), place: place() }),
    computation({ stored, place }, former) {
      const typed = former && changesOf(former.value, former.source.stored);
      if (place && place === former?.source.place) return { ...stored, ...typed };
      // Whoever types and opens something else at once is faster than the effect below. Nothing is kept of who has left.
      if (typed && place?.member === former.source.place?.member) keep(former.source.place, typed);
      return place ? returning(stored, typedTexts.read(place.member, place.name), place) : stored;
    },
  });
  const changes = computed(() => changesOf(model(), stored()));

  const keepNow = () => keep(place(), changes());
  effect(keepNow);
  // The same for who leaves the page.
  inject(DestroyRef).onDestroy(keepNow);
  // A page that others were opened from is still there. What a failed save has led away from waits to be sent once more.
  const router = inject(Router);
  whenPageReturns(() => {
    const here = place();
    const from = router.currentNavigation()?.previousNavigation?.finalUrl?.toString();
    if (here && (keeps || from !== AppUrls.Page500Url)) model.set(returning(stored(), changes(), here));
  });

  function forget(place: Place): void {
    typedTexts.write(place.member, place.name, {});
    sent.next(place);
  }
  // Its page may have been left and built anew while the answer was on its way.
  sent.pipe(takeUntilDestroyed()).subscribe((from) => {
    if (!from.isStored && areAlike(from, place())) model.set(stored());
  });
  return { model, changes, forget };
}
