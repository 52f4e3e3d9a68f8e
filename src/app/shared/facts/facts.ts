import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { persianDate, timeOfDay } from '../../rules/dates.ts';
import { rial } from '../../rules/numbers.ts';
import { FactComponent } from './fact.ts';

/** The colour of a state. */
export type Tone = 'good' | 'warn' | 'bad';

/** One line of what is known about a thing. */
export interface Fact<Item> {
  label: string;
  of(item: Item): unknown;
  as?: keyof typeof forms;
  isShown?(item: Item): unknown;
  tone?(item: Item): Tone | undefined;
  /** An address of this site to which the value leads. */
  link?(item: Item): string;
}

const forms = {
  rial: (value: unknown) => rial(value as number),
  date: (value: unknown) => persianDate(value as string),
  time: (value: unknown) => timeOfDay(value as string),
  flag: (value: unknown) => (value ? 'بله' : 'خیر'),
  percent: (value: unknown) => `${String(value)}%`,
};

/** A day that has a line only where it was set. */
export const day = <Item>(label: string, of: (item: Item) => string | null | undefined): Fact<Item> => ({
  label,
  of,
  as: 'date',
  isShown: (item) => persianDate(of(item)),
});

/** The lines as they show. */
export const linesOf = <Item>(item: Item, facts: readonly Fact<Item>[]) =>
  facts
    .filter((fact) => !fact.isShown || fact.isShown(item))
    .map((fact) => {
      const value = fact.of(item);
      const flagTone = value ? 'good' : 'bad';
      return {
        label: fact.label,
        text: value == null && fact.as !== 'flag' ? '' : (fact.as ? forms[fact.as] : String)(value),
        tone: fact.tone?.(item) ?? (fact.as === 'flag' ? flagTone : ''),
        link: fact.link?.(item),
      };
    });

/** Draws a table of facts about one thing. */
@Component({
  selector: 'app-facts',
  imports: [FactComponent, RouterLink],
  template: `
    @for (line of lines(); track $index) {
      <app-fact [label]="line.label">
        @if (line.link) {
          <a [routerLink]="line.link">{{ line.text }}</a>
        } @else {
          <bdi [class]="line.tone">{{ line.text }}</bdi>
        }
      </app-fact>
    }
  `,
  styles: `
    :host {
      display: block;
      overflow-wrap: anywhere;
    }
    app-fact:last-child {
      border: 0;
    }
  `,
})
export class FactsComponent<Item> {
  readonly item = input.required<Item>();
  readonly facts = input.required<readonly Fact<Item>[]>();

  protected readonly lines = computed(() => linesOf(this.item(), this.facts()));
}
