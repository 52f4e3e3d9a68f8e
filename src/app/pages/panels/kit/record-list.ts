import {
  Component,
  type ElementRef,
  Injector,
  type Signal,
  type WritableSignal,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import arrowUndoOutline from 'icons/arrow-undo-outline.svg';
import trashOutline from 'icons/trash-outline.svg';
import type { Observable } from 'rxjs';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Act, acts, deletion } from '../../../shared/calls/acts.ts';
import { type Loaded, lasting } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import type { Tone } from '../../../shared/facts/facts.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { RecordForm, Start } from '../../../shared/fields/form-state.ts';
import { type Editing, RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';

interface Stored {
  id: number | null;
  isDelete?: boolean;
}

export interface State {
  text: string;
  tone: Tone;
}

export const activity = ({ isActive }: { isActive: boolean }): State[] => [
  isActive ? { text: 'فعال', tone: 'good' } : { text: 'غیر فعال', tone: 'bad' },
];

/** One of the two forms: its title, its button, the words of its act, and its fields where they are its own. */
interface FormWords<Model> extends Act {
  heading: string;
  action: string;
  fields?: readonly Field<Model>[];
}

/** A list whose rows are added, changed and deleted with one table of fields. */
export interface Records<Row, Model> extends Pick<Editing<Model>, 'fields' | 'blank'> {
  rows: Loaded<Row[]>;
  /** As of any form, with the stored row where one is changed. */
  check?(model: Model, row?: Row): string | undefined;
  heading: string;
  none: string;
  /** A row's words; rows count from 1. */
  text(row: Row, number: number): string;
  /** Small lines below them. */
  details?(row: Row): readonly string[];
  states?(row: Row): readonly State[];
  /**
   * The form for new rows; without it rows can only be changed. `segment` is its tab's name where that isn't "درج", `start`
   * what it holds where that isn't blank.
   */
  adding?: FormWords<Model> & { segment?: string; start?(): Start<Model> };
  /** `back` is the text of a button that deselects the row. */
  changing: FormWords<Model> & { back?: string };
  /** Without a row it adds one; then the list is read again. */
  save(model: Model, row?: Row): Observable<Answer<unknown, unknown>>;
  /** What the form shows of a row, unless that is its members of the same names. */
  toModel?(row: Row): Start<Model>;
  /** The row after a change; without this the list is read again. */
  toRow?(model: Model, row: Row): Row;
  remove?: Act & { call(row: Row): Observable<Answer<unknown, unknown>> };
  /** Brings a deleted row back. With it, deleted rows stay in the list, marked `isDelete`. */
  restore?: Act & { verb: string; call(row: Row): Observable<Answer<unknown, unknown>> };
  /** The segment that shows first. */
  start?: 'Add' | 'Update';
}

export interface RecordList<Row, Model> {
  readonly records: Records<Row, Model>;
  readonly segment: WritableSignal<'Add' | 'Update'>;
  readonly selected: Signal<Row | undefined>;
  readonly adding: RecordForm<Model>;
  readonly changing: RecordForm<Model>;
  select(row?: Row): void;
  /** Puts another row in the place of the one with its id, after an act whose result is known. */
  replace(row: Row): void;
}

/**
 * What is typed stays, whatever becomes of the rows: while they are read again, searched, or can't be read. Only when the
 * whole list closes, the selected row goes with it. Call it where a component builds its fields.
 */
export function recordList<Row extends Stored, Model extends object>(
  records: Records<Row, Model>,
): RecordList<Row, Model> {
  const { toModel = (row) => row as unknown as Start<Model> } = records;
  const rows = lasting(records.rows);
  const isOpen = computed(() => rows.value() !== undefined || rows.isLoading() || rows.hasFailed());
  const selected = linkedSignal<{ isOpen: boolean; all: Row[] | null | undefined }, Row | undefined>({
    source: () => ({ isOpen: isOpen(), all: rows.value() }),
    computation({ isOpen, all }, former) {
      const row = isOpen ? former?.value : undefined;
      return row && (all?.find(({ id }) => id === row.id) ?? row);
    },
  });

  return {
    records: { ...records, rows },
    segment: signal(records.start ?? 'Add'),
    selected,
    adding: recordForm({ ...records, ...records.adding }, records.adding?.start),
    changing: recordForm(
      {
        ...records,
        ...records.changing,
        recordId: () => selected()?.id,
        over: rows,
        keptFor: () => (selected() ? '' : undefined),
        check: (model) => records.check?.(model, selected()),
        save: (model) => records.save(model, selected()),
      },
      () => {
        // Both are asked each time: with the list goes its row, and also what was typed while none was selected.
        const [row, isShown] = [selected(), isOpen()];
        return row && isShown ? toModel(row) : undefined;
      },
    ),
    select: (row) => selected.set(row),
    replace: (row) => rows.update((all) => all.map((each) => (each.id === row.id ? row : each))),
  };
}

/**
 * The two segments, the rows and both forms. What a screen puts inside stands above the form of the selected row,
 * `[aboveFields]` or `[inForm]` below them, `[belowForm]`, or `[aboveRows]`.
 */
@Component({
  selector: 'app-record-list',
  imports: [IconDirective, OutcomeComponent, RecordFormComponent, SegmentsComponent],
  templateUrl: './record-list.html',
  styleUrl: './record-list.css',
})
export class RecordListComponent<Row extends Stored, Model extends object> {
  private readonly act = acts();
  private readonly injector = inject(Injector);

  readonly of = input.required<RecordList<Row, Model>>();

  private readonly editor = viewChild<ElementRef<HTMLElement>>('editor');
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  protected readonly records = computed(() => this.of().records);
  protected readonly segments = computed(() => [
    { key: 'Add' as const, text: this.records().adding?.segment ?? 'درج' },
    { key: 'Update' as const, text: 'ویرایش' },
  ]);

  constructor() {
    addIcons({ arrowUndoOutline, trashOutline });
  }

  /** On a phone the form stands below the rows, often far below. */
  protected edit(row: Row): void {
    this.of().select(row);
    // Once the row's own parts are drawn above the form: the browser keeps out of sight what is added above later.
    afterNextRender(() => reveal(this.editor()), { injector: this.injector });
  }

  protected changed(model: Model): void {
    const { rows, toRow } = this.records();
    const row = this.of().selected()!;
    // Also where the list is read again: that may fail.
    this.of().replace(toRow?.(model, row) ?? { ...row, ...model });
    if (!toRow) rows.retry();
    this.backToRows();
  }

  protected async remove(row: Row, about: string): Promise<void> {
    const { rows, remove, restore } = this.records();
    if (!(await this.act(remove!.call(row), { ...deletion, ...remove, about }))) return;
    if (restore) this.of().replace({ ...row, isDelete: true });
    else rows.update((all) => all.filter(({ id }) => id !== row.id));
    this.settled(row);
  }

  protected async restore(row: Row, about: string): Promise<void> {
    const { restore } = this.records();
    if (!(await this.act(restore!.call(row), { ...restore, about }))) return;
    this.of().replace({ ...row, isDelete: false });
    this.settled(row);
  }

  /** Another row that is being changed stays selected. */
  private settled(row: Row): void {
    if (this.of().selected()?.id === row.id) this.of().select();
    this.backTo(row);
  }

  protected backToRows(): void {
    const row = this.of().selected();
    this.of().select();
    this.backTo(row);
  }

  /** Scrolls and puts the focus back to the row that was worked on, or to the list where that is gone. */
  private backTo(row: Row | undefined): void {
    const place =
      this.records()
        .rows.value()
        ?.findIndex(({ id }) => id === row?.id) ?? -1;
    const button = this.list()?.nativeElement.querySelectorAll<HTMLElement>('.row')[place];
    if (button) button.focus();
    else reveal(this.list());
  }
}

function reveal(part: ElementRef<HTMLElement> | undefined): void {
  part?.nativeElement.focus({ preventScroll: true });
  const { top = 0 } = part?.nativeElement.getBoundingClientRect() ?? {};
  if (top < 0 || top > innerHeight / 2) part?.nativeElement.scrollIntoView();
}
