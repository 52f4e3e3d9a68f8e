/*
 * Plays the payment gateway: it shows an open payment, takes the payer's answer and sends the
 * browser back to the shop. A GET shows the page and a POST carries the answer, and both end in
 * pageOf, run inside kept. The state of the payment in the store moves once from open to paid or
 * cancelled, and the return address is built from it.
 */
import { randomInt } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { rial } from '../../src/app/rules/numbers.ts';
import { bodyOf, type Reply } from '../http/replies.ts';
import { kept } from '../store/disk.ts';
import { store } from '../store/index.ts';
import type { Payment, PaymentKind } from '../store/payments.ts';
import { page } from './page.ts';

/** What is paid, and where the payer returns to: on the website and in the phone application. */
const kinds: Record<PaymentKind, { title: string; website: string; phone: string }> = {
  cart: { title: 'سبد خرید', website: '/Cart/OnlinePayment', phone: '/Cart/PhonePayment' },
  wallet: { title: 'شارژ کیف پول', website: '/Cart/OnlinePaymentWallet', phone: '/Cart/PhoneWallet' },
  payAgain: {
    title: 'پرداخت تکمیلی سفارش',
    website: '/Cart/OnlinePaymentPayAgain',
    phone: '/Cart/PhoneOnlinePaymentPayAgain',
  },
  exam: { title: 'مجوز آزمون', website: '/Exam/OnlinePaymentExam', phone: '/Exam/OnlinePaymentExamPhone' },
};

function returnAddress({ id, kind, targetId, phone, state, authority }: Payment): string {
  const path = kinds[kind][phone ? 'phone' : 'website'];
  // A wallet charge has no target in its path: payment 7 returns to /7, while a cart payment 7 for
  // target 3 returns to /7-3.
  const ids = kind === 'wallet' ? id : `${id}-${targetId}`;
  return `${path}/${ids}?Status=${state === 'paid' ? 'OK' : 'NOK'}&Authority=${authority}`;
}

/** The payment gateway's page. */
export async function gateway(request: IncomingMessage, authority: string): Promise<Reply> {
  // The body is awaited before kept starts, so pageOf runs from lookup to state change without a
  // pause.
  const answer = request.method === 'POST' ? new URLSearchParams(await bodyOf(request)) : undefined;
  return kept(() => pageOf(authority, answer));
}

/** A payment is answered once; whoever answers again returns with the first answer. */
function pageOf(authority: string, answer: URLSearchParams | undefined): Reply {
  const payment = store.payments.find((payment) => payment.authority === authority);
  if (!payment) {
    return page(
      'درگاه پرداخت',
      '<main><h1>پرداختی با این کد یافت نشد</h1><a class="button" href="/">بازگشت به سایت</a></main>',
      404,
    );
  }

  if (answer) {
    if (payment.state === 'open') {
      // Anything but 'pay' cancels, including a form without an answer.
      payment.state = answer.get('answer') === 'pay' ? 'paid' : 'cancelled';
      // The upper bound is exclusive, so the number has exactly 12 digits. A cancelled payment
      // gets none.
      if (payment.state === 'paid') payment.refId = String(randomInt(1e11, 1e12));
    }
    // Status 303 makes the browser fetch the return address with GET, so the form is not sent
    // again.
    return { status: 303, headers: { location: returnAddress(payment), 'cache-control': 'no-store' } };
  }

  if (payment.state !== 'open') {
    const outcome = payment.state === 'paid' ? 'این پرداخت قبلا انجام شده است' : 'این پرداخت قبلا لغو شده است';
    return page(
      'درگاه پرداخت',
      `<main><h1>${outcome}</h1><a class="button" href="${returnAddress(payment)}">بازگشت به سایت</a></main>`,
    );
  }
  return page(
    'درگاه پرداخت',
    `<main>
  <h1>درگاه پرداخت آزمایشی</h1>
  <dl>
    <dt>پذیرنده</dt><dd>کالونمورا</dd>
    <dt>بابت</dt><dd>${kinds[payment.kind].title}</dd>
    <dt>مبلغ</dt><dd>${rial(payment.amount)}</dd>
  </dl>
  <form method="post">
    <button name="answer" value="pay">پرداخت</button>
    <button name="answer" value="cancel">انصراف</button>
  </form>
</main>`,
  );
}
