import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { generalError, unknownOutcome } from '../../rules/texts.ts';
import type { Answer, Status } from '../../services/contract.ts';
import { AlertComponent } from './alert.ts';
import { copyText } from '../device/clipboard.ts';
import { sent } from '../network/sent.ts';
import { Overlays, waitingIndicator } from './overlays.ts';

/** What an outcome of a call leads to: a text is shown as a toast, a function is called. */
type Outcome<Data> = string | ((data: Data) => unknown);

export interface Outcomes<Data, Refused> extends Partial<
  Record<Exclude<Status, 'Success'>, Outcome<Refused | null | undefined>>
> {
  Success?: Outcome<Data>;
  /** For every other refusal; without it, a general text is shown. */
  other?: Outcome<Refused | null | undefined>;
  /**
   * No answer came; the request filter has already said so where it could. A text is replaced by a notice where the act
   * may have been done all the same; a function learns of that, and tells it.
   */
  failed?: Outcome<boolean>;
}

export interface AlertOptions<Value> {
  header: string;
  /** The name of the record that it is about. */
  about?: string;
  message?: string;
  buttons: readonly { text: string; value: Value }[];
  /** Neither Escape nor a tap beside the alert closes it. */
  mustChoose?: boolean;
  /** It is about the page, and closes when that is left. */
  leavesWithPage?: boolean;
}

/**
 * The waiting indicator, toasts and alerts; texts are always shown as plain text. None of them needs a further script, so
 * they show at once and without a connection.
 */
@Injectable({ providedIn: 'root' })
export class UiHelper {
  private readonly overlays = inject(Overlays);
  private readonly notices = new Map<string, Promise<unknown>>();
  private waits = 0;
  private indicator: HTMLElement | undefined;
  /** Stands from the start: screen readers tell only what enters a region that they already know. */
  private readonly toasts = document.body.appendChild(element('div', 'toasts', '', { 'aria-live': 'polite' }));

  /** Shows the one waiting indicator, behind which nothing can be pressed, until each caller has dismissed it. */
  loading(): void {
    if (this.waits++ > 0) return;
    const indicator = (this.indicator = waitingIndicator());
    this.overlays.show('waiting', indicator, { closedBy: 'nothing', stays: true });
    setTimeout(() => this.overlays.close(indicator), 500_000);
  }

  dismissLoading(): void {
    this.waits = Math.max(0, this.waits - 1);
    if (this.waits === 0 && this.indicator) this.overlays.close(this.indicator);
  }

  toast(message: string, cssClass = 'main-toast'): void {
    [...this.toasts.children].find(({ textContent }) => textContent === message)?.remove();
    const toast = this.toasts.appendChild(element('p', cssClass, message));
    setTimeout(() => toast.remove(), 3000);
    const place = () => {
      if (!toast.isConnected) return;
      this.toasts.style.marginBottom = `${footHeight(this.toasts)}px`;
      // Pages and dialogs come and go under it.
      requestAnimationFrame(place);
    };
    place();
  }

  /** Whether a success is being told right now. */
  showsSuccess = () => !!this.toasts.querySelector('.main-success-toast');

  successToast = (message = 'با موفقیت انجام شد') => this.toast(message, 'main-success-toast');
  unSuccessToast = (message = 'انجام نشد') => this.toast(message, 'main-unsuccess-toast');

  /** Puts a text on the clipboard, and says whether the browser allowed it. */
  async copy(text: string): Promise<void> {
    try {
      await copyText(text);
      this.toast('کپی شد');
    } catch {
      this.unSuccessToast();
    }
  }

  /** Answers the value of the button that was pressed, or undefined when the alert was left otherwise. */
  alert<Value>({ mustChoose, leavesWithPage, ...content }: AlertOptions<Value>): Promise<Value | undefined> {
    const manner = { closedBy: mustChoose ? 'back' : 'all', stays: !leavesWithPage } as const;
    return this.overlays.openAlert<AlertComponent, Value>(AlertComponent, { content }, manner);
  }

  /** Asks before an act; `act` is the word on the button that agrees. */
  async confirm(question: string, act: string, header = 'هشدار!', about?: string): Promise<boolean> {
    const buttons = [
      { text: 'لغو', value: false },
      { text: act, value: true },
    ];
    return !!(await this.alert({ header, about, message: question, buttons, leavesWithPage: true }));
  }

  /** Two parts of a page may learn the same thing at the same time; it is told once. */
  notice(message: string, button = 'متوجه شدم'): Promise<unknown> {
    const buttons = [{ text: button, value: null }];
    const notice =
      this.notices.get(message) ??
      this.alert({ header: 'توجه', message, buttons, mustChoose: true }).finally(() => this.notices.delete(message));
    this.notices.set(message, notice);
    return notice;
  }

  /**
   * A screen's way to send its user's acts and tell their outcomes. The indicator goes away in every case, and while one
   * act of this screen is on its way a second tap does nothing.
   */
  runner() {
    let isActing = false;
    return async <Data, Refused>(call: Observable<Answer<Data, Refused>>, outcomes: Outcomes<Data, Refused>) => {
      if (isActing) return false;
      isActing = true;
      this.loading();
      const { answer, mayBeDone = false } = await sent(call);
      isActing = false;
      this.dismissLoading();
      if (!answer && mayBeDone && typeof outcomes.failed !== 'function') void this.notice(unknownOutcome);
      else if (!answer) this.tell(outcomes.failed ?? generalError, mayBeDone);
      else if (answer.status === 'Success') this.tell(outcomes.Success, answer.data);
      else this.tell(outcomes[answer.status] ?? outcomes.other ?? (() => this.unSuccessToast()), answer.data);
      return answer?.status === 'Success';
    };
  }

  private tell<Data>(outcome: Outcome<Data> | undefined, data: Data): void {
    if (typeof outcome === 'string') this.toast(outcome);
    else outcome?.(data);
  }
}

/** How far up the bar at the foot of the page or dialog in view reaches: its buttons must stay in reach of a finger. */
function footHeight(toasts: HTMLElement): number {
  const margin = 16;
  // What is offered unasked stands below the page.
  const floor = innerHeight - (document.querySelector('app-offer-bar')?.clientHeight ?? 0);
  const heights = [...document.querySelectorAll('#main > :not([inert]) [bottom], .overlay.open [bottom]')].map(
    (bar) => {
      const { top, bottom } = bar.getBoundingClientRect();
      return floor - bottom < toasts.offsetHeight + 2 * margin ? innerHeight - top : 0;
    },
  );
  return Math.max(innerHeight - floor, ...heights);
}

function element<Tag extends 'div' | 'p'>(tag: Tag, className: string, textContent: string, attributes = {}) {
  const made = Object.assign(document.createElement(tag), { className, textContent });
  for (const [name, value] of Object.entries<string>(attributes)) made.setAttribute(name, value);
  return made;
}
