import { type Signal, type WritableSignal, DestroyRef, computed, effect, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { InnerSteps } from '../../core/navigation/inner-step.ts';
import { typedTexts } from '../../core/session/typed-texts.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import { whenPageIsLeft } from '../page/shown-again.ts';

/** Where something is typed, and whether it lies over a stored record there. */
interface Spot {
  name: string;
  isStored: boolean;
}

/** The same with whose text it is. */
interface Place extends Spot {
  member: string;
}

/** Null where nothing is kept; undefined while its record hasn't come yet. */
type Somewhere<Where> = Where | null | undefined;

/** Which members of a model outlast a visit. */
interface Keeping<Model> {
  isSecret(name: string): boolean;
  holdsWords(name: string): boolean;
  /** All, unless they are named. */
  keeps?: readonly (keyof Model)[];
  /** Once one of them has changed, all count as changed. */
  together?: readonly (keyof Model)[];
}

/** Where something new has just been stored from. */
const stored = new Subject<Place>();

/**
 * Where the text of a form is kept: for its member, page, and what stands open there, or the record that it lies over, however
 * that was opened. `form` tells it from the others of its page. Call it where a component builds its fields.
 */
export function placeOf(form: () => Somewhere<Spot>): Signal<Somewhere<Place>> {
  const session = inject(UserSession);
  const { path, inner } = inject(InnerSteps).ofThisPage();
  const screen = path.replace(/\/\d+$/, '');
  return computed(
    () => {
      const spot = form();
      const around = spot?.isStored ? [screen] : [path, inner()];
      return spot && { ...spot, member: session.email(), name: JSON.stringify([...around, spot.name]) };
    },
    { equal: areAlike },
  );
}

/**
 * What stands in a form. What somebody has typed lies over the stored record as it is now, until it was stored or dropped:
 * also when the record is read again, and when the form is built anew. Without a place, another record takes it away.
 *
 * Figures and choices alone go with whoever leaves a stored record without having sent them, or they would slip into a later
 * save. Beside words they belong to these, and stay with them.
 */
export function keptModel<Model extends object>(
  record: Signal<Model>,
  place: Signal<Somewhere<Place>>,
  { isSecret, holdsWords, keeps, together = [] }: Keeping<Model>,
) {
  const session = inject(UserSession);

  /** The members of a model that differ from what is stored. */
  function changesOf(model: Model, stored: Model): Partial<Model> {
    const isChanged = (name: keyof Model) => {
      const [value, before] = [model[name], stored[name]];
      return !Object.is(value, before) && !(typeof value === 'object' && areAlike(value, before));
    };
    const names = (Object.keys(model) as (keyof Model)[]).filter(
      (name) => isChanged(name) || (together.includes(name) && together.some(isChanged)),
    );
    return Object.fromEntries(names.map((name) => [name, model[name]])) as Partial<Model>;
  }

  function keep(place: Somewhere<Place>, typed: Partial<Model>): void {
    const lasting = ([name]: [string, unknown]) => !isSecret(name) && (keeps?.includes(name as keyof Model) ?? true);
    const kept = Object.fromEntries(Object.entries(typed).filter(lasting));
    if (place) typedTexts.write(place.member, place.name, kept);
  }

  /** They have gone on of their own accord. */
  function leave(place: Place, typed: Partial<Model>): void {
    const isWanted =
      !place.isStored || Object.keys(typed).some(holdsWords) || typedTexts.wasSent(place.member, place.name);
    keep(place, isWanted ? typed : {});
  }

  const returning = (record: Model, { member, name }: Place): Model => ({
    ...record,
    ...typedTexts.read(member, name),
  });

  const model: WritableSignal<Model> = linkedSignal<{ record: Model; place: Somewhere<Place> }, Model>({
    source: () => ({ record: record(), place: place() }),
    computation({ record, place }, former) {
      const typed = former && changesOf(former.value, former.source.record);
      const left = former?.source.place;
      if (place && place === left) return { ...record, ...typed };
      // Of a member who has gone, and while the record is read again, all is kept already.
      if (typed && left && place !== undefined && left.member === session.email()) leave(left, typed);
      return place ? returning(record, place) : record;
    },
  });
  const changes = computed(() => changesOf(model(), record()));

  effect(() => keep(place(), changes()));
  function leaveNow(): void {
    const here = place();
    if (here) leave(here, changes());
  }
  inject(DestroyRef).onDestroy(leaveNow);
  // The page that another one was opened from is still there. To the error page nobody goes of their own accord.
  whenPageIsLeft((path) => {
    const here = place();
    if (!here?.isStored || path === AppUrls.Page500Url) return;
    leaveNow();
    model.set(returning(record(), here));
  });

  function forget(place: Place): void {
    typedTexts.write(place.member, place.name, {});
    stored.next(place);
  }
  // Its page may have been left and built anew while the answer was on its way.
  stored.pipe(takeUntilDestroyed()).subscribe((from) => {
    if (!from.isStored && areAlike(from, place())) model.set(record());
  });
  return { model, changes, forget };
}
