/*
 * Shows one line of a seller's order and lets the seller give it a new state, a note and, where
 * the buyer owes money, an amount. The draft starts from the line's stored state and the note sent
 * last. Before a save, the line on show is set against its latest version, so that a change the
 * seller has not seen can hold it back. After a save the changed line is emitted, and the parent
 * must hand it back through the input for the new state to show.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { onlyNamed } from '../../../rules/alike.ts';
import { persianDate } from '../../../rules/dates.ts';
import { OWING, lineState, sellerStates } from '../../../rules/sales.ts';
import { SHIPPING_TYPES } from '../../../rules/shipping.ts';
import { generalError } from '../../../rules/texts.ts';
import { OrderService } from '../../../services/order.service.ts';
import type { SellerCart, SellerCartLine } from '../../../services/records/sale.ts';
import { type Fact, FactsComponent, linesOf } from '../../../shared/facts/facts.ts';
import { PersianDatePipe, RialPipe, TimeOfDayPipe } from '../../../shared/facts/pipes.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { type Latest, unseenChange } from '../kit/approval.ts';

/**
 * An id that the list of shipping types does not know gets a text of its own instead of a gap.
 */
const sendType = (id: number) => SHIPPING_TYPES.find((type) => type.id === id)?.label ?? 'نوع ارسال غیر مجاز';

const facts: Fact<SellerCartLine>[] = [
  { label: 'ایمیل خریدار:', of: ({ email }) => email },
  { label: 'طرح:', of: ({ designTitle }) => designTitle, isShown: ({ designTitle }) => designTitle },
  { label: 'توضیحات:', of: ({ description }) => description },
  { label: 'ID:', of: ({ id }) => id },
  { label: 'کد وضعیت:', of: ({ statusCode }) => statusCode },
  { label: 'نوع ارسال:', of: ({ orderSendTypeId }) => sendType(orderSendTypeId) },
  { label: 'تعداد:', of: ({ count }) => count },
];

interface Draft {
  statusCode: number;
  description: string;
  /**
   * Null until an amount is typed; it is needed only for the owing state.
   */
  price: number | null;
}

const fields: Field<Draft>[] = [
  {
    name: 'statusCode',
    label: 'وضعیت',
    placeholder: 'انتخاب نشده',
    type: 'select',
    required: true,
    options: () => sellerStates,
  },
  { name: 'description', label: 'توضیحات', placeholder: 'توضیحات' },
  {
    name: 'price',
    label: 'مبلغ به تومان',
    placeholder: 'مبلغ قابل پرداخت به تومان',
    type: 'amount',
    required: true,
    min: 1,
    // Hiding the field does not empty it: an amount may remain in the draft after another state is
    // chosen, which is why the save tests the state again.
    isShown: ({ statusCode }) => statusCode === OWING,
  },
];

const gregorian = new Intl.DateTimeFormat('en-US', { dateStyle: 'medium' });

/** What the buyer was asked for and has paid may change while the line stands open. */
export const shownOfLine = (line: SellerCartLine) => ({
  id: line.id,
  facts: linesOf(line, facts),
  payAgain: onlyNamed(['price', 'isPay'], line.payAgain ?? []),
});

/** One line of an order, with a draft of its own for its next state. */
@Component({
  selector: 'app-order-line',
  imports: [FactsComponent, PersianDatePipe, RecordFormComponent, RialPipe, RouterLink, TimeOfDayPipe],
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'name()' },
  templateUrl: './order-line.html',
  styleUrl: './order-line.css',
})
export class OrderLineComponent {
  private readonly api = inject(OrderService);
  private readonly unseen = unseenChange();

  readonly order = input.required<SellerCart>();
  readonly line = input.required<SellerCartLine>();
  readonly latest = input.required<Latest<SellerCartLine>>();
  readonly changed = output<SellerCartLine>();

  protected readonly facts = facts;
  protected readonly lineState = lineState;
  /**
   * `format` throws on an invalid date, so it is reached only if `persianDate` gave a text.
   */
  protected readonly dayOf = (date: string) => persianDate(date) && gregorian.format(new Date(date));
  /**
   * A mug with the design Red reads "Mug (Red)"; without a design the product's name stands alone.
   */
  protected readonly name = computed(() => {
    const { productName, designId, designTitle } = this.line();
    return designId ? `${productName} (${designTitle})` : productName;
  });

  /**
   * A computed number tells its readers only of a real change. A fresh copy of the line with the
   * same state therefore does not touch the draft, which reading `line()` there would do.
   */
  private readonly state = computed(() => this.line().statusCode);
  /** It stays in its box: the next state may need it, too. */
  private readonly sentNote = signal('');
  private readonly draft = recordForm<Draft>(
    {
      fields,
      blank: { statusCode: 0, description: '', price: null },
      recordId: () => this.line().id,
      // A state that was chosen days ago must not go along with a note of today.
      keeps: ['description'],
      header: 'توجه',
      ask: 'آیا مطمئن به تغییر وضعیت هستید؟',
      done: null,
      failed: generalError,
      // Its buyer may have paid meanwhile.
      objection: () => this.unseen(this.line(), this.latest()),
      // The name that is sent includes the design, just as it is on show.
      save: ({ statusCode, description, price }) => {
        const { id, productId } = this.line();
        const line = { id, productId, productName: this.name(), cartId: this.order().id };
        // An amount goes along with the owing state only. If 50000 was typed and another state
        // chosen afterwards, 0 is sent.
        const asked = statusCode === OWING ? price! : 0;
        return this.api.ChangeProductCartStatus({ ...line, statusCode, description, price: asked });
      },
    },
    () => ({ statusCode: this.state(), description: this.sentNote() }),
  );

  /** The select never goes on showing a state that was not stored; what was typed waits for that state to be chosen again. */
  protected readonly form: RecordForm<Draft> = {
    ...this.draft,
    // Wraps the draft's own submit; the rest of the form is the draft itself. On failure only the
    // state goes back to the stored one, so the note and the amount are still there for the next
    // try.
    submit: async () => {
      const isStored = await this.draft.submit();
      if (!isStored) this.draft.model.update((draft) => ({ ...draft, statusCode: this.state() }));
      return isStored;
    },
  };

  /**
   * An empty text means that the form may be sent. A new state is enough, and so is a note that
   * differs from the stored one once trimmed. An owing line may also stay owing: an amount of
   * 20000 then asks for a further payment.
   */
  protected readonly obstacle = computed(() => {
    const { statusCode, description, price } = this.draft.model();
    const note = description.trim();
    const hasNews =
      statusCode !== this.state() || (note && note !== this.line().description) || (statusCode === OWING && price);
    return hasNews ? '' : 'وضعیت تازه را انتخاب کنید';
  });

  /**
   * The parent gets the note trimmed, while the draft keeps it as typed. `sentNote` must be set
   * before the reset, so that the record beneath the draft already holds the note.
   */
  protected stored({ statusCode, description }: Draft): void {
    this.changed.emit({ ...this.line(), statusCode, description: description.trim() });
    this.sentNote.set(description);
    this.draft.reset();
  }
}
