/*
 * Runs SharedState on a real UserSession with stubbed services. The course call stays open until a
 * test answers it through its Subject, while products and cart get NotFound at once, so a test
 * controls what happens between question and answer.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, Subject, of } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import { ProductService } from '../../services/product.service.ts';
import { SharedState } from './shared-state.ts';
import { UserSession } from './user-session.ts';

describe('what a member owns', () => {
  let courseCalls: Subject<Answer<number[]>>[];
  let shared: SharedState;

  beforeEach(() => {
    localStorage.clear();
    courseCalls = [];
    const ask = (): Observable<Answer<number[]>> => {
      // A Subject per call lets a test answer each question by its index and count the questions.
      courseCalls.push(new Subject());
      return courseCalls.at(-1)!;
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: CourseService, useValue: { GetUserCoursesId: ask } },
        { provide: ProductService, useValue: { GetUserProductsId: () => of({ status: 'NotFound' }) } },
        { provide: OrderService, useValue: { GetUserCart: () => of({ status: 'NotFound' }) } },
      ],
    });
    shared = TestBed.inject(SharedState);
  });

  const signIn = () => TestBed.inject(UserSession).signIn({ token: 'token', roles: {} }, 'a@b.example');
  const answer = (call: number, reply: Answer<number[]>) => {
    courseCalls[call].next(reply);
    // The refresh waits with lastValueFrom, which settles on completion and not on the value
    // alone.
    courseCalls[call].complete();
  };

  it('is nothing for visitors, and unknown of a member until an answer tells', async () => {
    expect(shared.owns('course', 9)).toBe(false);
    await signIn();
    expect(shared.owns('course', 9)).toBeUndefined();
    const refreshed = shared.refresh();
    answer(0, { status: 'Error' });
    expect((await refreshed).isWhole).toBe(false);
    // NotFound counts as an empty list, hence false for products; Error leaves the course list
    // undefined.
    expect([shared.owns('course', 9), shared.owns('product', 9)]).toEqual([undefined, false]);
  });

  it('is asked for again once, whoever needs it, when the question at start has failed', async () => {
    await signIn();
    void shared.refresh();
    // Both wait for the failing refresh. The first to resume starts a new one, and the second
    // finds it in place and joins it: two questions, not three.
    const pages = Promise.all([shared.refreshMissing(), shared.refreshMissing()]);
    courseCalls[0].error(new Error('lost'));
    // The second question follows some promise steps after the failure; until then there is no
    // Subject to answer.
    await vi.waitUntil(() => courseCalls.length > 1);
    answer(1, { status: 'Success', data: [9] });
    await pages;
    expect(courseCalls.length).toBe(2);
    expect([shared.owns('course', 9), shared.owns('course', 8)]).toEqual([true, false]);
  });

  it('keeps what a purchase has changed since the question', async () => {
    await signIn();
    shared.MyCourseIds.set([]);
    const refreshed = shared.refresh();
    shared.MyCourseIds.set([9]);
    // The count moves from 0 to 1 before the cart's reply is handled, so that reply must not reset
    // it.
    shared.getCartCoursesCount.set(1);
    answer(0, { status: 'Success', data: [] });
    await refreshed;
    expect([shared.owns('course', 9), shared.getCartCoursesCount()]).toEqual([true, 1]);
  });
});
