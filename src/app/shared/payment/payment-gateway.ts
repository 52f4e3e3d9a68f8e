import { DOCUMENT, Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/app-settings.ts';
import { type Outcomes, UiHelper } from '../../core/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import type { ExamUpdate } from '../../services/records/exam.ts';
import type { PayCartAnswer, PayCartRequest } from '../../services/records/order.ts';

/**
 * Starts payments. The back end opens one and answers its code, with which this window leaves for the gateway's page;
 * the gateway sends the payer back to a return screen. The phone application has operations of its own, so that its
 * members return there.
 */
@Injectable({ providedIn: 'root' })
export class PaymentGateway {
  private readonly appSettings = inject(AppSettings);
  private readonly document = inject(DOCUMENT);
  private readonly orders = inject(OrderService);
  private readonly courses = inject(CourseService);
  private readonly ui = inject(UiHelper);

  payCart(request: PayCartRequest, refusals: Outcomes<PayCartAnswer, PayCartAnswer>): Promise<boolean> {
    const call = this.onPhone() ? this.orders.PhonePayCartByBank(request) : this.orders.PayCartByBank(request);
    return this.ui.run(call, { ...refusals, Success: ({ url }) => this.leave(url) });
  }

  chargeWallet(amount: number): Promise<boolean> {
    return this.start(this.onPhone() ? this.orders.ChargeWalletPhone(amount) : this.orders.ChargeWallet(amount));
  }

  payAgain(requestId: number): Promise<boolean> {
    return this.start(
      this.onPhone() ? this.orders.PayAgainByBankPhone(requestId) : this.orders.PayAgainByBank(requestId),
    );
  }

  payExam(exam: ExamUpdate): Promise<boolean> {
    const call = this.onPhone() ? this.courses.PhonePayExam(exam) : this.courses.PayExam(exam);
    return this.start(call, 'خطایی رخ داده است');
  }

  private readonly onPhone = (): boolean => this.appSettings.IsAndroid();

  private start(call: Observable<Answer<string>>, problem = 'انجام نشد'): Promise<boolean> {
    return this.ui.run(call, { Success: (code) => this.leave(code), other: problem, failed: problem });
  }

  private leave(code = ''): void {
    this.document.location.assign(`${settings.gateway}/pg/StartPay/${code}`);
  }
}
