import { type Signal, type WritableSignal, computed, effect, linkedSignal, untracked } from '@angular/core';
import { type FieldTree, form } from '@angular/forms/signals';
import { typedTexts } from '../../core/session/typed-texts.ts';
import { areAlike } from '../../rules/alike.ts';
import { latinDigits } from '../../rules/numbers.ts';
import { type Field, hasDigits, hasWords, isDateType, isNumeric, problemOf, rules } from './field.ts';
import { keptModel, placeOf } from './kept.ts';

/** What a form asks for, and whose text it keeps. */
export interface Typing<Model> {
  fields: readonly Field<Model>[];
  /** Every key of the model, with its value in an empty form. */
  blank: Model;
  /** Tells the stored record that is changed, unless its own `id` does; without one the form is for something new. */
  recordId?(): unknown;
  /**
   * What is typed is kept until it was sent or dropped. Where a page has several forms with the same fields, this tells
   * which one it is; undefined keeps nothing.
   */
  keptFor?(): string | number | undefined;
  /** Of what is typed over a stored record, only these outlast a visit. */
  keeps?: readonly (keyof Model)[];
  /** They say one thing between them: whoever changes one of them means all. */
  together?: readonly (keyof Model)[];
  /** What the members without a field are called. */
  labels?: { readonly [Key in keyof Model]?: string };
  /** Nothing is sent before something has changed: even the same again would do something. */
  needsChange?: boolean;
}

export interface RecordForm<Model> {
  readonly fields: readonly Field<Model>[];
  readonly model: WritableSignal<Model>;
  readonly form: FieldTree<Model>;
  /** The labels of the fields that keep it from being sent. */
  readonly unfinished: Signal<string[]>;
  /** What differs from the stored record. */
  readonly changes: Signal<Partial<Model>>;
  readonly lacksChange: Signal<boolean>;
  /** The labels of what was typed earlier and now lies over a record that was read since. */
  readonly laidOver: Signal<string[]>;
  /** Answers what was stored, if anything; what was typed stays either way. */
  submit(): Promise<Model | undefined>;
  /** Drops what was typed: back to what it started with. */
  reset(): void;
}

/** What a record may say of a model's members: the back end leaves some out, or sends null. */
export type Start<Model> = { readonly [Key in keyof Model]?: Model[Key] | null } | null | undefined;

/**
 * A form whose text is kept until `send` answers that it has arrived. Once that has called `markSent`, figures and choices
 * wait, too, wherever a failure leads. `start` is the record as it is stored; what somebody has typed lies over it. Call it
 * where a component builds its fields.
 */
export function sentForm<Model extends object>(
  typing: Typing<Model>,
  send: (model: Model, markSent: () => void) => Promise<boolean>,
  start?: () => Start<Model>,
): RecordForm<Model> {
  const { drafting, ...form } = keptForm({ keptFor: () => '', ...typing }, start);
  return {
    ...form,
    async submit() {
      if (form.unfinished().length || form.lacksChange()) return undefined;
      const { markSent, settle } = drafting();
      return (await send(form.model(), markSent)) ? settle() : undefined;
    },
  };
}

/** The same for a form that is sent nowhere: the screen takes its model, and its text is kept only where `keptFor` says so. */
export function localForm<Model extends object>(typing: Typing<Model>, start?: () => Start<Model>): RecordForm<Model> {
  const { drafting: _, ...form } = keptForm(typing, start);
  return { ...form, submit: async () => (form.unfinished().length ? undefined : form.model()) };
}

function keptForm<Model extends object>(
  { fields, blank, keptFor, keeps, together, labels, recordId, needsChange = false }: Typing<Model>,
  start: () => Start<Model> = () => undefined,
) {
  const stored = computed(() => {
    const record = start();
    const keys = (Object.keys(blank) as (keyof Model)[]).filter((key) => record?.[key] !== undefined);
    const typeOf = (key: keyof Model) => fields.find(({ name }) => name === key)?.type;
    return Object.fromEntries(
      keys.map((key) => [key, fieldValue(record?.[key], blank[key], typeOf(key))]),
    ) as Partial<Model>;
  });
  const first = computed((): Model => ({ ...blank, ...stored() }));
  /** What was sent counts as stored, until the record is read again. */
  const settled = linkedSignal(first);

  const names = fields.map(({ name }) => name).join();
  const id = computed(() => (recordId ? recordId() : (start() as { id?: unknown } | undefined)?.id) || undefined);
  const place = placeOf(() => {
    const which = keptFor?.();
    // Compared with a record that hasn't come yet, an emptied box would seem untouched.
    const isAwaited = id() !== undefined && start() === undefined;
    if (which === undefined) return null;
    if (isAwaited) return undefined;
    return { name: [names, which, id() ?? ''].join(' '), isStored: id() !== undefined };
  });
  const fieldOf = (name: string) => fields.find((field) => field.name === name);
  const { model, changes, forget } = keptModel(settled, place, {
    keeps,
    together,
    isSecret: (name) => fieldOf(name)?.type === 'password',
    holdsWords: (name) => hasWords(fieldOf(name)),
  });

  /** What something new begins with must pass the rules like anything that is typed. */
  const inForce = computed(() => (id() === undefined ? {} : stored()));
  const tree = form(model, rules(fields, inForce));
  const untouch = () => (tree as FieldTree<unknown>)().reset();
  effect(() => {
    settled();
    place();
    untracked(untouch);
  });
  const unfinished = computed(() =>
    fields.filter((field) => problemOf(field, model(), inForce())).map(({ label }) => plainLabel(label)),
  );
  const lacksChange = computed(() => needsChange && !Object.keys(changes()).length);
  /** Only what differed when the record came: what is being typed is in sight. */
  const wereLaid = computed(() => (settled() && place()?.isStored ? Object.keys(untracked(changes)) : []));
  const laidOver = computed(() =>
    wereLaid()
      .filter((name) => name in changes())
      // What has no name goes with something that has.
      .flatMap((name) => fieldOf(name)?.label ?? labels?.[name as keyof Model] ?? [])
      .map(plainLabel),
  );

  function reset(): void {
    settled.set(first());
    model.set(first());
    untouch();
  }

  /** Notes what is about to be sent: by the time that it has arrived, something else may be open here. */
  function drafting() {
    const [sent, typed, sentFrom] = [model(), changes(), place()];
    return {
      markSent: () => sentFrom && typedTexts.markSent(sentFrom.member, sentFrom.name),
      settle(): Model {
        if (sentFrom) forget(sentFrom);
        if (!areAlike(place(), sentFrom)) return sent;
        // The record may have been read again since.
        const stored = { ...settled(), ...typed };
        if (id() === undefined) reset();
        else settled.set(stored);
        // Read at once: else it would be taken for typed text when something else opens next.
        model();
        return stored;
      },
    };
  }

  return { fields, model, form: tree, unfinished, changes, lacksChange, laidOver, reset, drafting };
}

/**
 * A stored value as the form holds it: a number may come as a text. A null must not turn into what a new record begins with:
 * that would be saved.
 */
function fieldValue(stored: unknown, beginning: unknown, type: Field<never>['type']): unknown {
  if (isNumeric({ type }) && typeof stored === 'string') return stored ? Number(stored) : null;
  if (stored !== null) return hasDigits(type) ? latinDigits(String(stored)) : stored;
  if (Array.isArray(beginning)) return [];
  if (typeof beginning === 'boolean') return false;
  return typeof beginning === 'string' && !isDateType(type) ? '' : null;
}

const plainLabel = (label: string): string => label.replace(/:\s*$/, '');
