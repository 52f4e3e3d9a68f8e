import { Component, ElementRef, type Signal, computed, input, signal, viewChild } from '@angular/core';
import type { FieldTree } from '@angular/forms/signals';
import { toFirstProblem } from '../../../shared/fields/field.ts';
import { type Answers, type Figures, FiguresComponent, type Questions, figures } from './figures.ts';
import { type ResultCard, ResultsComponent } from './results.ts';

interface Formula<Model, Result> {
  calculate(model: Model): Result;
  /** What shows before the first calculation, unless that is the result of the starting figures. */
  start?: Result;
  /** The figures as the formula has taken them; they are put back into the form. */
  asUsed?(model: Model): Model;
  show(result: Result): readonly ResultCard[];
}

export interface Calculation<Model> {
  readonly figures: Figures<Model>;
  readonly cards: Signal<readonly ResultCard[]>;
  /** Does nothing while the figures are incomplete. */
  calculate(): void;
  forget(): void;
}

/** A result stays until the next calculation or reset, whatever is typed. Call it where a component builds its fields. */
export function calculation<Numbers, Result, Choices = unknown>(
  card: Questions<Choices, Numbers> & Formula<NoInfer<Choices & Numbers>, Result>,
): Calculation<Answers<Choices, Numbers>> {
  const form = figures(card);
  const start = card.start ?? card.calculate(form.model());
  const result = signal(start);
  return {
    figures: form,
    cards: computed(() => card.show(result())),
    calculate() {
      if (form.unfinished().length) return;
      result.set(card.calculate(form.model()));
      form.model.update((typed) => ({ ...typed, ...card.asUsed?.(typed) }));
    },
    forget: () => result.set(start),
  };
}

/** A form with its results below it, or beside it where there is room. A page may bring a `form` of its own. */
@Component({
  selector: 'app-calc-card',
  imports: [FiguresComponent, ResultsComponent],
  template: `
    <ng-content select="form">
      <app-figures [of]="of().figures" (sent)="calculate()" (wasReset)="of().forget()"><ng-content /></app-figures>
    </ng-content>
    <app-results [cards]="of().cards()" />
  `,
  styles: `
    /* The buttons of the next card must not pass for this one's. */
    :host {
      --foot-position: static;
      display: grid;
      margin-block-end: 32px;
    }
    app-results {
      margin-inline: 16px;
    }
    @media (min-width: 768px) {
      :host {
        grid-template-columns: minmax(0, 3fr) minmax(0, 2fr);
        align-items: start;
        margin-block-end: 0;
      }
      app-results {
        position: sticky;
        top: 16px;
        margin-block: 16px;
        margin-inline-start: 0;
      }
    }
  `,
})
export class CalcCardComponent<Model extends object> {
  readonly of = input.required<Calculation<Model>>();
  private readonly results = viewChild.required<unknown, ElementRef<HTMLElement>>(ResultsComponent, {
    read: ElementRef,
  });

  /** Leads to the result, which on a phone would stay out of sight, or to the figure that there is none for. */
  calculate(): void {
    const { unfinished, form } = this.of().figures;
    if (unfinished().length) {
      (form as FieldTree<unknown>)().markAsTouched();
      return toFirstProblem(form);
    }
    this.of().calculate();
    this.results().nativeElement.scrollIntoView({ block: 'nearest' });
  }
}
