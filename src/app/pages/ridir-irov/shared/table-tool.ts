import { Component, ElementRef, type Signal, afterRenderEffect, computed, inject, input } from '@angular/core';
import { settings } from '../../../../settings.ts';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { type ColourRange, calcMinMax } from '../../../rules/tuning/colours.ts';
import { type TableKind, tableFile } from '../../../rules/tuning/files.ts';
import { type TuningTable, axisProblem } from '../../../rules/tuning/table.ts';
import { type Answers, type Figures, FiguresComponent, type Questions, figures } from './figures.ts';
import { fileSaver } from './file-saver.ts';
import { RidirIrovTableGrid } from './table-grid.ts';

interface TableFormula<Model> {
  /** Why no table can be made of these figures. */
  check?(model: Model): string | undefined;
  /** May read signals, such as a unit: the table on show follows them. */
  table(model: Model): TuningTable;
  /** The values that the colours run between, unless those are the least and the greatest. */
  range?(table: TuningTable): ColourRange;
  corner?: string;
  /** Without it there is no download. */
  file?: TableKind;
}

export interface TableTool<Model> extends Pick<TableFormula<Model>, 'corner' | 'file'> {
  readonly figures: Figures<Model>;
  /** The figures whose table stands in the form's place. */
  readonly shown: Signal<Model | undefined>;
  readonly grid: Signal<{ table: TuningTable; range: ColourRange } | undefined>;
  onCalc(model: Model): void;
  onBack(): void;
}

/** Call it where a component builds its fields. */
export function tableTool<Numbers, Choices = unknown>(
  tool: Questions<Choices, Numbers> & TableFormula<NoInfer<Choices & Numbers>>,
): TableTool<Answers<Choices, Numbers>> {
  const ui = inject(UiHelper);
  const { corner, file, range = calcMinMax } = tool;
  const form = figures<Numbers, Choices>({ reset: 'empty', ...tool });
  const step = innerStep<Answers<Choices, Numbers>>();
  // After a reload the way back leads to the figures of the table, too.
  form.model.update((start) => step.value() ?? start);
  return {
    corner,
    file,
    figures: form,
    shown: step.value,
    grid: computed(() => {
      const model = step.value();
      const table = model && tool.table(model);
      return table && { table, range: range(table) };
    }),
    onCalc(model) {
      const objection = tool.check?.(model) ?? axisProblem(tool.table(model));
      if (objection) ui.toast(objection);
      else step.open(model);
    },
    onBack: step.close,
  };
}

/** The form, or its table in its place. A page's own things stand below the form, or `[above]` and `[below]` the table. */
@Component({
  selector: 'app-table-tool',
  imports: [FiguresComponent, RidirIrovTableGrid],
  template: `
    @if (of().grid(); as grid) {
      <section class="card" tabindex="-1" [attr.aria-label]="of().figures.title">
        <div class="above"><ng-content select="[above]" /></div>
        <app-table-grid
          aria-label="جدول"
          [table]="grid.table"
          [range]="grid.range"
          [corner]="of().corner ?? 'RPM / MAP'"
        />
        <div class="buttons">
          <button type="button" class="button back" (click)="of().onBack()">بازگشت</button>
          @if (of().file; as file) {
            <button type="button" class="button save" (click)="exportTable(grid.table, file)">دانلود</button>
          }
        </div>
      </section>
      <ng-content select="[below]" />
    } @else {
      <app-figures tabindex="-1" [of]="of().figures" (sent)="of().onCalc($event)" />
      <ng-content />
    }
  `,
  styles: `
    .card {
      outline: 0;
      scroll-margin: 8px;
    }
    section {
      display: grid;
      gap: 12px;
    }
    /* On a phone every column counts. */
    @media (max-width: 600px) {
      section {
        margin-inline: 6px;
        padding: 6px;
      }
    }
    .above {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 4px 24px;
      padding-inline: 6px;
    }
    .above:empty {
      display: none;
    }
    .buttons {
      display: flex;
      gap: 12px;
    }
    .button {
      flex: 1;
      color: var(--surface);
    }
    .back {
      background: var(--warn);
    }
    .save {
      background: var(--good);
    }
  `,
})
export class TableToolComponent<Model extends object> {
  private readonly save = fileSaver();

  readonly of = input.required<TableTool<Model>>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let former: Element | undefined;
    // Eyes and keyboard go to the view that has taken the other's place.
    afterRenderEffect(() => {
      this.of().shown();
      const view = host.firstElementChild as HTMLElement;
      if (former && view !== former) {
        view.focus({ preventScroll: true });
        view.scrollIntoView();
      }
      former = view;
    });
  }

  protected exportTable(table: TuningTable, kind: TableKind): void {
    this.save(tableFile(table, kind, settings.publicAddress, new Date()));
  }
}
