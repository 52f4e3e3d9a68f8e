/*
 * Shows a permit or the terms of a new one, lets the member choose level and payment, and carries
 * out one act after a confirmation. What is shown derives from the `exam` input and the `choice`
 * signal, which the form edits in place: stage and price tell whether it is free, and that decides
 * on the payment field and the wording of the question. `proceed` asks, and `act` then picks the
 * fitting function of `permitActs`.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { attemptsAt, priceAt } from '../../rules/exam.ts';
import type { MemberExamState } from '../../services/records/exam.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import type { Field } from '../../shared/fields/field.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { UnknownOutcomeComponent, UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';
import { stageOf } from './exam-state.ts';
import { permitActs } from './permit-acts.ts';

interface Choice {
  /**
   * Counted from 1 up to the exam's `examLevelCount`.
   */
  level: number;
  pay: 'online' | 'wallet';
}

/** The permit that the member holds, or the terms of a new one, with the one act that leads on. */
@Component({
  selector: 'app-permit',
  imports: [FactComponent, FieldsComponent, RialPipe, UnknownOutcomeComponent],
  templateUrl: './permit.html',
  styles: `
    app-fields,
    app-unknown-outcome,
    button {
      margin-block-start: 16px;
    }
  `,
})
export class PermitComponent {
  private readonly ui = inject(UiHelper);
  private readonly acts = permitActs();
  protected readonly outcomes = inject(UnknownOutcomes);
  /**
   * True from the tap until the act is over, the confirmation included, so a second tap opens no
   * second dialog.
   */
  private isBusy = false;

  readonly exam = input.required<MemberExamState>();

  protected readonly stage = computed(() => stageOf(this.exam()));

  /** It outlasts a new reading of the exam, but for a level that the exam no longer has. */
  private readonly choice = linkedSignal<number, Choice>({
    source: () => this.exam().examLevelCount,
    // On the first run there is no previous value, which gives level 1 and online payment. Later
    // the choice is carried over: level 3 stays when the exam now has 5 levels, and falls back to
    // 1 when it has 2.
    computation: (levels, previous) => {
      const { level, pay } = previous?.value ?? { level: 1, pay: 'online' };
      return { level: level > levels ? 1 : level, pay };
    },
  });
  protected readonly form = form(this.choice);
  protected readonly attempts = computed(() => attemptsAt(this.choice().level, this.exam()));
  /**
   * The price is looked up for a new permit alone. Of the other stages, `held` and `placement`
   * count as free, as nothing is due, and `unpaid` never does.
   */
  protected readonly isFree = computed(() =>
    this.stage() === 'new' ? priceAt(this.choice().level, this.exam()) === 0 : this.stage() !== 'unpaid',
  );

  /**
   * A payment of unknown outcome closes the paid ways; a free one stays open.
   */
  protected readonly isClosed = computed(() => !this.isFree() && this.outcomes.isClosed('exam'));

  protected readonly fields: readonly Field<Choice>[] = [
    {
      name: 'level',
      label: 'سطح آزمون',
      type: 'select',
      options: () =>
        Array.from({ length: this.exam().examLevelCount }, (_, index) => ({
          value: index + 1,
          text: `سطح ${index + 1}`,
        })),
      // An existing permit has its level fixed, and `act` takes it from there.
      isShown: () => !this.exam().examId,
    },
    {
      name: 'pay',
      label: 'نوع پرداخت',
      type: 'radio',
      options: () => [
        { value: 'online', text: 'پرداخت آنلاین' },
        { value: 'wallet', text: 'کیف پول' },
      ],
      isShown: () => !this.isFree() && !this.isClosed(),
    },
  ];

  protected readonly action = computed(
    () =>
      ({
        held: this.exam().isStart ? 'ادامه آزمون' : 'شروع آزمون',
        placement: 'ایجاد و شروع آزمون',
        new: 'دریافت مجوز آزمون',
        unpaid: 'پرداخت هزینه آزمون',
      })[this.stage()],
  );

  /** Otherwise the gateway comes first, or the way to a fuller wallet. */
  private readonly beginsAtOnce = computed(() => {
    // The same border as in `payByWallet`: with a price of 500, a balance of 500 begins at once
    // and 499 doesn't.
    const { buyerUserWallet, examPrice } = this.exam();
    return this.isFree() || (this.choice().pay === 'wallet' && buyerUserWallet >= examPrice);
  });
  private readonly question = computed(() =>
    this.beginsAtOnce() ? 'زمان آزمون همین حالا شروع می شود. آیا مطمئن هستید؟' : 'آیا مطمئن هستید؟',
  );

  protected async proceed(): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    try {
      if (await this.ui.confirm(this.question(), 'بله')) await this.act();
    } finally {
      // Also reached when the member declines or the act throws; otherwise the button would stay
      // dead.
      this.isBusy = false;
    }
  }

  private async act(): Promise<unknown> {
    const exam = this.exam();
    // A permit that is held has a level of its own.
    const { level, pay } = exam.examId ? { ...this.choice(), level: exam.level } : this.choice();
    // Has to come before the free case: `isFree` is true for a held permit as well, and `takeFree`
    // would request another one.
    if (this.stage() === 'held') return this.acts.start(exam.examId, exam.isStart);
    if (this.isFree()) return this.acts.takeFree(exam, level);
    return pay === 'online' ? this.acts.payOnline(exam, level) : this.acts.payByWallet(exam, level);
  }
}
