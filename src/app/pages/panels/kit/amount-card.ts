import { Component, computed, input, signal } from '@angular/core';
import { type FieldTree, form } from '@angular/forms/signals';
import { type Observable, tap } from 'rxjs';
import { rial } from '../../../rules/numbers.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Act, acts } from '../../../shared/calls/acts.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import { type Field, rules } from '../../../shared/fields/field.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { NotReadComponent } from './not-read.ts';

interface Typed {
  cash: number | null;
}

/** Money or points that an admin raises and lowers. */
export interface Amounts extends Act {
  /** The box for the difference; its type says whether it is money. */
  field: Omit<Field<Typed>, 'name'>;
  /** The present amount, which shows a change at once and is then read again. None where everybody's amount changes. */
  balance?: Loaded<number>;
  add(cash: number): Observable<Answer<unknown, unknown>>;
  reduce(cash: number): Observable<Answer<unknown, unknown>>;
}

export interface AmountCard {
  readonly amounts: Amounts;
  readonly fields: readonly Field<Typed>[];
  readonly form: FieldTree<Typed>;
  change(way: 'add' | 'reduce'): Promise<void>;
}

const cap = 999_999_999;

/** Call it where a component builds its fields. */
export function amountCard(amounts: Amounts): AmountCard {
  const act = acts();
  const { balance } = amounts;
  const typed = signal<Typed>({ cash: null });
  const fields = [{ name: 'cash', type: 'amount', required: true, max: cap, ...amounts.field } as const];

  async function change(way: 'add' | 'reduce'): Promise<void> {
    const cash = typed().cash!;
    const objection = () =>
      way === 'add' && Number(balance?.value() ?? 0) + cash > cap ? 'بیشتر از سقف مجاز میباشد' : undefined;
    // Without an answer it may have been booked all the same.
    const call = amounts[way](cash).pipe(tap({ error: () => balance?.retry() }));
    if (!(await act(call, { ...amounts, objection }))) return;
    balance?.update((now) => Math.max(0, Number(now) + (way === 'add' ? cash : -cash)));
    balance?.retry();
  }

  return { amounts, fields, form: form(typed, rules<Typed>(fields)), change };
}

@Component({
  selector: 'app-amount-card',
  imports: [FieldsComponent, NotReadComponent],
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'heading()' },
  template: `
    <h2>{{ heading() }}</h2>
    <ng-content />
    @if (of().amounts.balance; as balance) {
      <div class="balance">
        <b aria-live="polite">{{ balanceText() }}</b>
        <app-not-read what="موجودی" [when]="!balanceText() && !balance.isLoading()" (retry)="balance.retry()" />
      </div>
    }
    <app-fields [fields]="of().fields" [form]="of().form" />
    <div class="ways">
      <button type="button" class="button" [disabled]="isBlocked()" (click)="of().change('add')">
        {{ addText() }}
      </button>
      <button type="button" class="button danger" [disabled]="isBlocked()" (click)="of().change('reduce')">
        {{ reduceText() }}
      </button>
    </div>
  `,
  styles: `
    h2 {
      font-size: 1.05rem;
    }
    .balance {
      display: grid;
      align-content: center;
      min-height: 44px;
      margin-block: 4px 8px;
    }
    b {
      font-size: 1.4rem;
    }
    .ways {
      display: flex;
      gap: 10px;
      margin-block-start: 12px;
    }
    button {
      flex: 1;
    }
  `,
})
export class AmountCardComponent {
  readonly heading = input.required<string>();
  readonly of = input.required<AmountCard>();
  readonly addText = input('اضافه کردن');
  readonly reduceText = input('کسر کردن');

  protected readonly balanceText = computed(() => {
    const value = this.of().amounts.balance?.value();
    if (value == null) return '';
    return this.of().fields[0].type === 'amount' ? rial(value) : value.toLocaleString('en-US');
  });
  /** Nothing is added or taken while the balance isn't known. */
  protected readonly isBlocked = computed(
    () => this.of().form().invalid() || (!!this.of().amounts.balance && !this.balanceText()),
  );
}
