import {
  ApplicationRef,
  Component,
  DestroyRef,
  type ElementRef,
  computed,
  effect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { type Observable, defer } from 'rxjs';
import { fromHere } from '../../core/navigation/here.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { areAlike, lookAlike, onlyNamed } from '../../rules/alike.ts';
import { hasChanged, isGone, wasNotDone } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { type Act, type Objection, acts } from '../calls/acts.ts';
import { PageReads } from '../calls/page-reads.ts';
import type { Field } from './field.ts';
import { FieldsComponent } from './fields.ts';
import { type RecordForm, type Start, type Typing, sentForm } from './form-state.ts';

/** A form and the act that stores it. */
export interface Editing<Model> extends Act, Typing<Model> {
  /** What is wrong with the record as a whole; it is told at sending, and nothing is sent. */
  check?(model: Model): string | undefined;
  /**
   * Where the stored record comes from. Others may have changed it since, so it is read anew before it is sent, and what was
   * changed here lies over that.
   */
  over?: { value(): unknown; latest(): Observable<Answer<unknown, unknown>> };
  save(model: Model): Observable<Answer<unknown, unknown>>;
}

/** A form that stores a record by an act, as `sentForm` does by any other way. */
export function recordForm<Model extends object>(
  editing: Editing<Model>,
  start?: () => Start<Model>,
): RecordForm<Model> {
  const application = inject(ApplicationRef);
  const reads = inject(PageReads);
  const ui = inject(UiHelper);
  const act = acts();
  const read = ui.runner();
  const names = Object.keys(editing.blank);

  async function send(model: Model, markSent: () => void): Promise<boolean> {
    markSent();
    const problem = editing.check?.(model);
    if (problem) ui.unSuccessToast(problem);
    if (problem) return false;
    const typed = form.changes();
    let call = editing.save(model);

    async function objection(): Promise<Objection> {
      const seen = editing.over?.value();
      if (!seen) return editing.objection?.();
      const place = reads.watch();
      let latest: unknown;
      let hasFailed = false;
      await read(editing.over!.latest(), {
        Success: (data) => (latest = data),
        // What isn't found is sent over what was opened.
        other: () => {},
        failed: () => (hasFailed = true),
      });
      const isStopped = place.stopsAt([editing.recordId?.(), names], hasFailed || latest === null);
      if (isStopped) return hasFailed ? (editing.failed ?? wasNotDone) : isGone;
      // Whoever has gone back meanwhile still has it stored, unless the record isn't what they saw.
      const isSame = !latest || lookAlike(onlyNamed(names, latest), onlyNamed(names, seen));
      if (place.isLeft()) return isSame ? undefined : wasNotDone;
      // The record may come by an input.
      application.tick();
      const unfinished = form.unfinished();
      if (unfinished.length) return `کامل کنید: ${list(unfinished)}`;
      const now = form.model();
      if (!showsAsBefore(editing.fields, typed, model, now)) return hasChanged;
      call = editing.save(now);
      return editing.check?.(now) ?? editing.objection?.();
    }

    const ask = questionOf(editing, form.laidOver());
    return !!(await act(
      defer(() => call),
      { ...editing, ask, objection },
    ));
  }

  const form: RecordForm<Model> = sentForm(editing, send, start);
  return form;
}

/** Whether what was typed still stands in the form, in sight if it was: success is told only for that. */
function showsAsBefore<Model extends object>(
  fields: readonly Field<Model>[],
  typed: Partial<Model>,
  before: Model,
  now: Model,
): boolean {
  const isHidden = (name: string, model: Model) =>
    fields.find((field) => field.name === name)?.isShown?.(model) === false;
  return Object.entries(typed).every(
    ([name, value]) => areAlike(now[name as keyof Model], value) && (!isHidden(name, now) || isHidden(name, before)),
  );
}

/** What was typed at an earlier visit goes along with a save, and may stand out of sight. */
function questionOf({ ask = 'آیا مطمئن هستید؟' }: Act, laidOver: readonly string[]): string | null {
  const question = ask instanceof Function ? ask() : ask;
  if (question === null || !laidOver.length) return question;
  return `${question}\nهمراه با تغییرات قبلی شما: ${laidOver.join('، ')}`;
}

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
            ذخیره نشده: {{ of().laidOver().join('، ') }}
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
  private readonly owner = inject(DestroyRef);
  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly button = viewChild<ElementRef<HTMLElement>>('button');
  protected readonly obstacle = computed(() => {
    const labels = this.of().unfinished();
    if (this.blocked() || labels.length) return this.blocked() || `کامل کنید: ${list(labels)}`;
    return this.of().lacksChange() ? 'چیزی تغییر نکرده است' : '';
  });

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
    const stored = !this.obstacle() && (await this.of().submit());
    if (stored && !this.owner.destroyed) this.lead(() => this.saved.emit(stored));
  }
}
