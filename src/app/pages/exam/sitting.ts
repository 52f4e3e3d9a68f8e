import { computed, signal } from '@angular/core';
import { noAnswerId, score, unanswered } from '../../rules/exam.ts';
import type { ExamDetail, ExamEndRequest, UserTestQuestionAnswer } from '../../services/records/exam.ts';

/** Where answers are handed in. Each call tells whether the back end has taken it. */
export interface Desk {
  record(answer: UserTestQuestionAnswer): Promise<boolean>;
  end(result: ExamEndRequest): Promise<boolean>;
}

/** One visit to an exam: it asks what is still open, each question against its own clock, and hands in each answer. */
export class Sitting {
  private readonly desk: Desk;
  private askedAt = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private isLeft = false;

  /** As it was served, with the answers that were accepted since. */
  readonly exam;
  readonly stage = signal<'asking' | 'sending' | 'lost' | 'finished' | 'ended'>('sending');
  private readonly remaining = computed(() => unanswered(this.exam()));
  readonly current = computed(() => this.remaining().at(0));
  /** The current question's, counted over all visits. */
  readonly number = computed(() => this.exam().questions.length - this.remaining().length + 1);
  /** The id of the chosen option. */
  readonly choice = signal<number | undefined>(undefined);
  readonly secondsLeft = signal(0);

  constructor(exam: ExamDetail, desk: Desk) {
    this.exam = signal({ ...exam, userTestQuestionAnswers: exam.userTestQuestionAnswers ?? [] });
    this.desk = desk;
  }

  /** The question that was on screen when a former visit stopped is forfeited: else a reload would buy time. */
  async begin(): Promise<void> {
    await this.goOn();
    if (this.exam().isStart) await this.submit();
  }

  /** By the button or by the clock, whichever comes first. */
  async submit(): Promise<void> {
    const asked = this.current();
    if (!asked || this.stage() !== 'asking' || this.isLeft) return;
    this.stage.set('sending');
    clearInterval(this.timer);

    const { id, time } = asked.question;
    const timeSpend = Math.min(this.elapsed(), time);
    const answer = {
      id: 0,
      examId: this.exam().examId,
      examTestQuestionAnswerId: this.choice() ?? noAnswerId(asked),
      timeSpend,
      timeLeft: time - timeSpend,
      examQuestionId: id,
    };
    if (!(await this.desk.record(answer))) return this.stage.set('lost');
    this.exam.update((exam) => ({ ...exam, userTestQuestionAnswers: [...exam.userTestQuestionAnswers, answer] }));
    await this.goOn();
  }

  /** Sends nothing, and no further question's clock starts. */
  leave(): void {
    this.isLeft = true;
    clearInterval(this.timer);
  }

  private async goOn(): Promise<void> {
    const asked = this.current();
    if (!asked) return this.finish();
    if (this.isLeft) return;
    this.choice.set(undefined);
    this.askedAt = Date.now();
    this.stage.set('asking');
    this.secondsLeft.set(asked.question.time);
    this.timer = setInterval(() => this.lookAtClock(asked.question.time), 200);
  }

  /** 00:00 stands for its whole second. */
  private lookAtClock(time: number): void {
    this.secondsLeft.set(Math.max(0, time - this.elapsed()));
    if (this.elapsed() > time) void this.submit();
  }

  /** By the clock, not by counting ticks, which a sleeping phone drops. */
  private elapsed(): number {
    return Math.max(0, Math.floor((Date.now() - this.askedAt) / 1000));
  }

  private async finish(): Promise<void> {
    this.stage.set('finished');
    const { correct, isPass } = score(this.exam());
    if (await this.desk.end({ examId: this.exam().examId, isPass, point: correct })) this.stage.set('ended');
  }
}
