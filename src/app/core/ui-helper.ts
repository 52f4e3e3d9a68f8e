import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, lastValueFrom } from 'rxjs';
import type { Answer, Status } from '../services/contract.ts';

/** What an outcome of a call leads to: a text is shown as a toast, a function is called. */
type Outcome<Data> = string | ((data: Data) => unknown);

export interface Outcomes<Data, Refused> extends Partial<
  Record<Exclude<Status, 'Success'>, Outcome<Refused | null | undefined>>
> {
  Success?: Outcome<Data>;
  /** Any refusal without a line of its own. */
  other?: Outcome<Refused | null | undefined>;
  /** No answer came; the request filter has already said so where it could. */
  failed?: Outcome<void>;
}

export interface AlertOptions<Value> {
  header: string;
  message?: string;
  buttons: readonly { text: string; value: Value }[];
  /** A tap beside the alert closes it like its first button. */
  mustChoose?: boolean;
}

/** The waiting indicator, toasts and alerts. They load when first shown; texts are always shown as plain text. */
@Injectable({ providedIn: 'root' })
export class UiHelper {
  private readonly injector = inject(Injector);
  private waits = 0;
  private indicator: Promise<{ dismiss(): Promise<boolean> }> | undefined;
  private isGone: Promise<unknown> | undefined;
  private isActing = false;
  private readonly notices = new Map<string, Promise<unknown>>();

  /** Loads all of it early, for pages whose buttons must not fall silent when the connection breaks. */
  async prepare(): Promise<void> {
    await Promise.allSettled([
      import('@ionic/angular/alert-controller'),
      import('@ionic/angular/loading-controller'),
      import('@ionic/angular/toast-controller'),
    ]);
  }

  /** Shows the one waiting indicator until each caller has dismissed it. */
  loading(): void {
    if (this.waits++ === 0) this.indicator ??= this.presentIndicator();
  }

  dismissLoading(): void {
    this.waits = Math.max(0, this.waits - 1);
    if (this.waits > 0 || !this.indicator) return;
    const closing = this.indicator;
    this.indicator = undefined;
    this.isGone = closing.then((indicator) => indicator.dismiss()).catch(() => undefined);
  }

  private async presentIndicator() {
    const { LoadingController } = await import('@ionic/angular/loading-controller');
    const indicator = await this.injector.get(LoadingController).create({
      message: 'لطفا صبر کنید',
      cssClass: 'main-loading',
      translucent: true,
      backdropDismiss: false,
      duration: 500_000,
    });
    await indicator.present();
    return indicator;
  }

  toast(message: string, cssClass = 'main-toast'): void {
    void this.presentToast(message, cssClass).catch(() => undefined);
  }

  successToast = () => this.toast('با موفقیت انجام شد', 'main-success-toast');
  unSuccessToast = () => this.toast('انجام نشد', 'main-unsuccess-toast');

  private async presentToast(message: string, cssClass: string) {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    // Above the bar at the foot of the page, where there is one: what stands there is there to be pressed.
    const positionAnchor = document.querySelector<HTMLElement>('.ion-page:not(.ion-page-hidden) [bottom]') ?? undefined;
    const toast = await this.injector
      .get(ToastController)
      .create({ message, cssClass, duration: 3000, positionAnchor });
    await toast.present();
  }

  /** Answers the value of the button that was pressed, or undefined when the alert was left otherwise. */
  async alert<Value>({ header, message, buttons, mustChoose }: AlertOptions<Value>): Promise<Value | undefined> {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    // Two that close at the same time would leave the page hidden from screen readers.
    await this.isGone;
    const alert = await this.injector.get(AlertController).create({
      header,
      message,
      cssClass: 'main-alert',
      backdropDismiss: !mustChoose,
      buttons: buttons.map(({ text, value }, index) => ({ text, role: `button-${index}`, handler: () => void value })),
    });
    await alert.present();
    const { role } = await alert.onDidDismiss();
    return buttons[Number(role?.replace('button-', ''))]?.value;
  }

  /** Asks before an act; its own word stands on the button. */
  async confirm(question: string, act: string): Promise<boolean> {
    const buttons = [
      { text: 'لغو', value: false },
      { text: act, value: true },
    ];
    return !!(await this.alert({ header: 'هشدار!', message: question, buttons }));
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
   * Sends an act of the user and tells its outcome. The indicator goes away in every case, and a second tap while the
   * act is on its way does nothing.
   */
  async run<Data, Refused>(
    call: Observable<Answer<Data, Refused>>,
    outcomes: Outcomes<Data, Refused>,
  ): Promise<boolean> {
    if (this.isActing) return false;
    this.isActing = true;
    this.loading();
    let answer: Answer<Data, Refused> | undefined;
    try {
      answer = await lastValueFrom(call);
    } catch {
      // Told below.
    } finally {
      this.isActing = false;
      this.dismissLoading();
    }
    if (!answer) this.tell(outcomes.failed ?? 'خطایی رخ داده است', undefined);
    else if (answer.status === 'Success') this.tell(outcomes.Success, answer.data);
    else this.tell(outcomes[answer.status] ?? outcomes.other, answer.data);
    // A modal that closes together with the indicator would leave the page hidden from screen readers.
    await this.isGone;
    return answer?.status === 'Success';
  }

  private tell<Data>(outcome: Outcome<Data> | undefined, data: Data): void {
    if (typeof outcome === 'string') this.toast(outcome);
    else outcome?.(data);
  }
}
