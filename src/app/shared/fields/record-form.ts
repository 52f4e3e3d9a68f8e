import {
  Component,
  type ElementRef,
  type Signal,
  type WritableSignal,
  computed,
  effect,
  input,
  linkedSignal,
  output,
  inject,
  untracked,
  viewChild,
} from '@angular/core';
import { type FieldTree, form } from '@angular/forms/signals';
import type { Observable } from 'rxjs';
import { fromHere } from '../../core/navigation/here.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { latinDigits } from '../../rules/numbers.ts';
import type { Answer } from '../../services/contract.ts';
import { type Act, acts } from '../calls/acts.ts';
import { type Field, hasDigits, isDateType, isNumeric, problemOf, rules } from './field.ts';
import { FieldsComponent } from './fields.ts';
import { keptModel, placeOf } from './kept.ts';

/** A form and the act that stores it. */
export interface Editing<Model> extends Act {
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
  /** Nothing is sent before something has changed: even the same again would do something. */
  needsChange?: boolean;
  /** What is wrong with the record as a whole; it is told at sending, and nothing is sent. */
  check?(model: Model): string | undefined;
  save(model: Model): Observable<Answer<unknown, unknown>>;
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
  /** Answers whether the record was stored; what was typed stays either way. */
  submit(): Promise<boolean>;
  /** Drops what was typed: back to what it started with. */
  reset(): void;
}

/** What a record may say of a model's members: the back end leaves some out, or sends null. */
export type Start<Model> = { readonly [Key in keyof Model]?: Model[Key] | null } | null | undefined;

/** `start` is the record as it is stored; what somebody has typed lies over it. Call it where a component builds its fields. */
export function recordForm<Model extends object>(
  editing: Editing<Model>,
  start?: () => Start<Model>,
): RecordForm<Model> {
  const ui = inject(UiHelper);
  const act = acts();
  return sentForm(
    editing,
    async (model) => {
      const objection = editing.check?.(model);
      if (objection) ui.unSuccessToast(objection);
      return !objection && !!(await act(editing.save(model), editing));
    },
    start,
  );
}

type Typing<Model> = Pick<Editing<Model>, 'fields' | 'blank' | 'keptFor' | 'recordId' | 'needsChange'>;

/** The same where the screen sends it in its own way; `send` answers whether it has arrived. */
export function sentForm<Model extends object>(
  typing: Typing<Model>,
  send: (model: Model) => Promise<boolean>,
  start?: () => Start<Model>,
): RecordForm<Model> {
  const { settler, ...form } = keptForm({ keptFor: () => '', ...typing }, start);
  return {
    ...form,
    async submit() {
      if (form.unfinished().length || form.lacksChange()) return false;
      const settle = settler();
      const isSent = await send(form.model());
      if (isSent) settle();
      return isSent;
    },
  };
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

/** A form that is sent nowhere: the screen takes its model once it is complete, and keeps its text only where told to. */
export function localForm<Model extends object>(typing: Typing<Model>, start?: () => Start<Model>): RecordForm<Model> {
  const { settler: _, ...form } = keptForm(typing, start);
  return { ...form, submit: async () => !form.unfinished().length };
}

function keptForm<Model extends object>(
  { fields, blank, keptFor, recordId, needsChange = false }: Typing<Model>,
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
    return which === undefined ? undefined : [names, which, id() ?? ''].join(' ');
  });
  const isSecret = (name: string) => fields.some((field) => field.name === name && field.type === 'password');
  const { model, changes, forget } = keptModel(settled, place, isSecret);

  const tree = form(model, rules(fields, stored));
  const untouch = () => (tree as FieldTree<unknown>)().reset();
  effect(() => settled() && untracked(untouch));
  const unfinished = computed(() =>
    fields.filter((field) => problemOf(field, model(), stored())).map(({ label }) => plainLabel(label)),
  );
  const lacksChange = computed(() => needsChange && !Object.keys(changes()).length);
  /** Only what differed when the record came: what is being typed is in sight. */
  const wereLaid = computed(() => (settled() && place() && id() !== undefined ? Object.keys(untracked(changes)) : []));
  const laidOver = computed(() =>
    wereLaid()
      .filter((name) => name in changes())
      .map((name) => plainLabel(fields.find((field) => field.name === name)?.label ?? 'موارد دیگر')),
  );

  function reset(): void {
    settled.set(first());
    model.set(first());
    untouch();
  }

  /** Called with what is sent, it answers what to do once that has arrived: by then something else may be open here. */
  function settler(): () => void {
    const [sent, sentFrom] = [model(), place()];
    return () => {
      if (sentFrom) forget(sentFrom);
      if (place() !== sentFrom) return;
      if (id() === undefined) return reset();
      settled.set(sent);
      // Read at once: else it would be taken for typed text when something else opens next.
      model();
    };
  }

  return { fields, model, form: tree, unfinished, changes, lacksChange, laidOver, reset, settler };
}

const plainLabel = (label: string): string => label.replace(/:\s*$/, '');

/** The first three, and how many more there are. */
function list(labels: readonly string[]): string {
  const more = labels.length > 3 ? ` و ${labels.length - 3} مورد دیگر` : '';
  return labels.slice(0, 3).join('، ') + more;
}

/** Fields, button and act in one. A screen's own things stand `[above]` the fields, below them, or among the `[buttons]`. */
@Component({
  selector: 'app-record-form',
  imports: [FieldsComponent],
  template: `
    <form #paper novalidate tabindex="-1" [attr.aria-label]="heading()" (submit)="$event.preventDefault(); send()">
      @if (heading()) {
        <h2>{{ heading() }}</h2>
      }
      <ng-content select="[above]" />
      <app-fields [fields]="of().fields" [form]="of().form" />
      <ng-content />
      <div class="foot" bottom>
        <button #button class="button" [disabled]="!!obstacle()">{{ action() }}</button>
        <ng-content select="[buttons]" />
        <p class="muted">{{ obstacle() }}</p>
        @if (of().laidOver().length) {
          <p class="muted kept">
            ذخیره نشده: {{ laidOver() }}
            <button type="button" (click)="of().reset(); paper.focus({ preventScroll: true })">حذف تغییرات</button>
          </p>
        }
      </div>
    </form>
  `,
  styleUrl: './record-form.css',
})
export class RecordFormComponent<Model extends object> {
  readonly of = input.required<RecordForm<Model>>();
  readonly heading = input<string>();
  /** The button's text. */
  readonly action = input.required<string>();
  /** Why it can't be sent, beyond what its fields say. */
  readonly blocked = input('');
  /** What was stored. */
  readonly saved = output<Model>();

  private readonly lead = fromHere();
  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly button = viewChild<ElementRef<HTMLElement>>('button');
  protected readonly obstacle = computed(() => {
    const labels = this.of().unfinished();
    if (this.blocked() || labels.length) return this.blocked() || `کامل کنید: ${list(labels)}`;
    return this.of().lacksChange() ? 'چیزی تغییر نکرده است' : '';
  });
  protected readonly laidOver = computed(() => list(this.of().laidOver()));

  constructor() {
    // A save may leave nothing to send, and a button that is disabled loses the focus.
    effect(() => {
      if (!this.obstacle() || this.button()?.nativeElement !== document.activeElement) return;
      this.paper().nativeElement.focus({ preventScroll: true });
    });
  }

  /** For one record after another: empties the form, scrolls to its beginning and puts the focus there. */
  startAnew(): void {
    this.of().reset();
    const paper = this.paper().nativeElement;
    paper.focus({ preventScroll: true });
    paper.firstElementChild!.scrollIntoView({ block: 'nearest' });
  }

  protected async send(): Promise<void> {
    const model = this.of().model();
    if (!this.obstacle() && (await this.of().submit())) this.lead(() => this.saved.emit(model));
  }
}
