import { examOperations } from '../../src/app/services/operations/exams.ts';
import { anyone, member, type Handlers } from '../domain/access/audience.ts';
import { payExam } from '../domain/exams/payment.ts';
import { verifyPayment } from '../domain/payments/payments.ts';

export const exams: Handlers<typeof examOperations> = {
  Course: {
    PayExam: member(payExam(false)),
    PhonePayExam: member(payExam(true)),
    OnlinePaymentExam: anyone((request) => verifyPayment('exam', request)),
  },
};
