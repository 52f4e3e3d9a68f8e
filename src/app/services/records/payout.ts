import type { BankDetail } from './bank.ts';
import type { Paged, Paging } from './paging.ts';
import type { TeacherProfile } from './profile.ts';

/** A request to be paid `cash` toman out of one's earnings. teacher is whoever asks, a seller too. */
export interface CashRequest {
  id: number;
  email: string;
  phone: string;
  cash: number;
  isDone: boolean;
  bankDetail?: BankDetail | null;
  teacher?: TeacherProfile | null;
  createDate: string;
}

export interface CashRequestPage extends Paging, Paged {
  requests: CashRequest[];
  /** In one's own history: all requests that aren't done yet together, on whatever page they stand. */
  waitingCash?: number;
}
