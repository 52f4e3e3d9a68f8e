import { computed, signal } from '@angular/core';
import { storage } from '../../core/device/storage.ts';
import { noAnswerId, score, unanswered } from '../../rules/exam.ts';
import type {
  ExamDetail,
  ExamEndRequest,
  ExamQuestionWithTests,
  UserTestQuestionAnswer,
} from '../../services/records/exam.ts';

/** Where answers are handed in. Each call tells whether the back end has taken it. */
export interface Desk {
  record(answer: UserTestQuestionAnswer): Promise<boolean>;
  end(result: ExamEndRequest): Promise<boolean>;
  /** The exam as it is recorded by now. */
  look(): Promise<ExamDetail | undefined>;
  /** Whether its end is recorded, as far as can be told. */
  isEnded(): Promise<boolean>;
}

/** In the device's storage: the question that was shown last, of whichever exam. */
const shownEntry = 'examQuestion';

/** Exams share their questions. */
const mark = (examId: number, asked?: ExamQuestionWithTests) => `${examId}/${asked?.question.id ?? ''}`;

/** Noted before an exam is begun: its questions may get lost on their way. */
export const noneIsShown = (examId: number): void => storage.set(shownEntry, mark(examId));

const served = (exam: ExamDetail) => ({ ...exam, userTestQuestionAnswers: exam.userTestQuestionAnswers ?? [] });

/** One visit to an exam: it asks what is still open, each question against its own clock, and hands in each answer. */
export class Sitting {
  private readonly desk: Desk;
  private askedAt = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private answer: UserTestQuestionAnswer | undefined;
  /** The visitor has gone elsewhere, and not taken it up again. */
  isLeft = false;

  /** As it was served, with the answers that were accepted since. */
  readonly exam;
  /** It is `lost` while nobody has confirmed the last answer, or after all answers the end. */
  readonly stage = signal<'asking' | 'sending' | 'lost' | 'ended'>('sending');
  private readonly remaining = computed(() => (this.exam().isDone ? [] : unanswered(this.exam())));
  readonly current = computed(() => this.remaining().at(0));
  /** The current question's, counted over all visits. */
  readonly number = computed(() => this.exam().questions.length - this.remaining().length + 1);
  /** The id of the chosen option. */
  readonly choice = signal<number | undefined>(undefined);
  readonly secondsLeft = signal(0);

  constructor(exam: ExamDetail, desk: Desk) {
    this.exam = signal(served(exam));
    this.desk = desk;
  }

  /**
   * The question that was on screen when a former visit stopped is forfeited: else a reload would buy time. But where this
   * device showed the one before it last, or none yet, nobody has seen it: only an answer of the back end got lost.
   */
  async begin(): Promise<void> {
    const { examId, isStart, questions } = this.exam();
    const former = questions[questions.indexOf(this.current()!) - 1];
    const isUnseen = storage.get(shownEntry) === mark(examId, former);
    await this.goOn();
    if (isStart && !isUnseen) await this.submit();
  }

  /** By the button or by the clock, whichever comes first. */
  async submit(): Promise<void> {
    const asked = this.current();
    if (!asked || this.stage() !== 'asking' || this.isLeft) return;
    clearInterval(this.timer);

    const { id, time } = asked.question;
    const timeSpend = Math.min(this.elapsed(), time);
    await this.handIn({
      id: 0,
      examId: this.exam().examId,
      examTestQuestionAnswerId: this.choice() ?? noAnswerId(asked),
      timeSpend,
      timeLeft: time - timeSpend,
      examQuestionId: id,
    });
  }

  /** What did get through is not sent again: it would be refused. Whoever had left the exam meanwhile is back. */
  async tryAgain(): Promise<void> {
    if (this.stage() !== 'lost') return;
    this.isLeft = false;
    this.stage.set('sending');
    const asked = this.current();
    if (!asked) return (await this.desk.isEnded()) ? this.stage.set('ended') : this.finish();
    const exam = await this.desk.look();
    if (!exam) return this.stage.set('lost');
    this.exam.set(served(exam));
    if (this.current()?.question.id === asked.question.id) await this.handIn(this.answer!);
    else await this.goOn();
  }

  /** Sends nothing, and no further question's clock starts. */
  leave(): void {
    this.isLeft = true;
    clearInterval(this.timer);
  }

  private async handIn(answer: UserTestQuestionAnswer): Promise<void> {
    this.stage.set('sending');
    this.answer = answer;
    if (!(await this.desk.record(answer))) return this.stage.set('lost');
    this.exam.update((exam) => ({ ...exam, userTestQuestionAnswers: [...exam.userTestQuestionAnswers, answer] }));
    await this.goOn();
  }

  private async goOn(): Promise<void> {
    const asked = this.current();
    if (!asked) return this.finish();
    if (this.isLeft) return;
    this.choice.set(undefined);
    storage.set(shownEntry, mark(this.exam().examId, asked));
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
    const { examId, isDone } = this.exam();
    if (isDone) return this.stage.set('ended');
    this.stage.set('sending');
    const { correct, isPass } = score(this.exam());
    const isEnded = await this.desk.end({ examId, isPass, point: correct });
    this.stage.set(isEnded ? 'ended' : 'lost');
  }
}
