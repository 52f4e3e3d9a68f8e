import { json } from '../contract.ts';
import type { ExamUpdate } from '../records/exam.ts';
import type { PaymentVerifyRequest } from '../records/order.ts';

export const examOperations = {
  Course: {
    OnlinePaymentExam: json<PaymentVerifyRequest, string, string>(),
    PayExam: json<ExamUpdate, string>(),
    PhonePayExam: json<ExamUpdate, string>(),
  },
};
