import { Component, computed, input, signal } from '@angular/core';
import { type FieldTree, form } from '@angular/forms/signals';
import type { Observable } from 'rxjs';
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
const wayTexts = { add: 'اضافه کردن', reduce: 'کسر کردن' };

/** Call it where a component builds its fields. */
export function amountCard(amounts: Amounts): AmountCard {
  const act = acts();
  const { balance } = amounts;
  const typed = signal<Typed>({ cash: null });
  const fields = [{ name: 'cash', type: 'amount', required: true, max: cap, ...amounts.field } as const];

  async function change(way: 'add' | 'reduce'): Promise<void> {
    const cash = typed().cash!;
    const difference = way === 'add' ? cash : -cash;
    const objection = () => {
      if (!balance) return undefined;
      const after = Number(balance.value()) + difference;
      // The back end would empty the wallet, and whoever then adds the amount again would make money.
      if (after < 0) return 'بیشتر از موجودی میباشد';
      return after > cap ? 'بیشتر از سقف مجاز میباشد' : undefined;
    };
    // Both questions sound alike, and here everybody's amount is at stake.
    const verb = balance ? undefined : wayTexts[way];
    if (!(await act(amounts[way](cash), { verb, ...amounts, objection }))) return;
    balance?.update((now) => Number(now) + difference);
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
        {{ texts.add }}
      </button>
      <button type="button" class="button danger" [disabled]="isBlocked()" (click)="of().change('reduce')">
        {{ texts.reduce }}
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
  protected readonly texts = wayTexts;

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
