/*
 * Drives an endless list by hand, with fake timers and a loader that records every request beside
 * a Subject to answer it with. A test lets time pass, answers the latest call and then looks at
 * the items, the state and the requests made. The signal read by the first request lets a test
 * change the question midway.
 */
import { ApplicationRef, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Observable, Subject } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import type { Paged, Paging } from '../../services/records/paging.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { type EndlessList, endlessList } from './endless-list.ts';

interface Page extends Paging, Paged {
  things: { id: number }[];
}

describe('an endless list', () => {
  // Lives outside the hook that builds the list, so it has to be set back before each test.
  const owner = signal('one');
  let calls: { request: Paging; answer: Subject<Answer<Page>> }[];
  let list: EndlessList<{ id: number }>;
  const toast = vi.fn();

  beforeEach(() => {
    // Comes before the list is built, so that its timers are fake from the start.
    vi.useFakeTimers();
    calls = [];
    owner.set('one');
    toast.mockClear();
    TestBed.configureTestingModule({
      providers: [{ provide: UiHelper, useValue: { showsSuccess: () => false, toast } }],
    });
    // Gives the function an injection context, which it would otherwise have only while a
    // component or service is being built.
    list = TestBed.runInInjectionContext(() =>
      endlessList({
        first: () => ({ pageId: 1, takeEntity: 2, title: owner() }),
        load: (request: Paging): Observable<Answer<Page>> => {
          const answer = new Subject<Answer<Page>>();
          calls.push({ request, answer });
          return answer;
        },
        items: 'things',
      }),
    );
  });
  afterEach(() => vi.useRealTimers());

  const pass = async (time: number) => {
    // Runs pending effects first, so that a changed signal has taken hold before the clock moves.
    // The async advance also lets promises settle, which is why a time of 0 is useful.
    TestBed.inject(ApplicationRef).tick();
    await vi.advanceTimersByTimeAsync(time);
  };
  /** Its `endPage` ends the pager's window, not the list. */
  const answer = async (ids: number[], pageCount = 3) => {
    // Takes the latest call, so an older one has to be answered directly through `calls`.
    const { request, answer } = calls.at(-1)!;
    const things = ids.map((id) => ({ id }));
    const { pageId, takeEntity } = request;
    const page = { pageId, takeEntity, title: null, things, pageCount, startPage: 1, endPage: 2 };
    answer.next({ status: 'Success', data: page });
    answer.complete();
    await pass(0);
  };
  const ids = () => list.items().map(({ id }) => id);

  it('appends what it does not know yet, until the last page that the first answer named', async () => {
    await pass(0);
    await answer([1, 2]);
    list.more();
    // After 1400 ms there is still no second call; the 100 ms after the next more() complete 1500,
    // and it is there. Asking again meanwhile neither starts the wait over nor adds a call.
    await pass(1400);
    expect(calls).toHaveLength(1);
    list.more();
    await pass(100);
    expect(calls[1].request).toMatchObject({ pageId: 2, title: 'one', things: [] });
    // Item 2 comes a second time and must appear once. The 9 pages named here must not replace the
    // 3 of the first answer.
    await answer([2, 3], 9);
    expect(list.isWhole()).toBe(false);
    list.more();
    await pass(1500);
    await answer([4], 9);
    expect(ids()).toEqual([1, 2, 3, 4]);
    // Page 3 was the last, so this must send nothing: the number of calls stays at 3.
    list.more();
    await pass(1500);
    expect([calls.length, list.pages(), list.isWhole()]).toEqual([3, 3, true]);
  });

  it('asks again for a page that failed', async () => {
    await pass(0);
    await answer([1]);
    list.more();
    await pass(1500);
    calls[1].answer.next({ status: 'Error' });
    await pass(0);
    expect([list.hasFailed(), ids()]).toEqual([true, [1]]);
    expect(toast).toHaveBeenCalledWith('خطایی رخ داده است');
    // The failed page did not count as read: page 2 is requested again, and item 1 is still there.
    list.more();
    await pass(1500);
    expect(calls[2].request.pageId).toBe(2);
    await answer([2]);
    expect(ids()).toEqual([1, 2]);
  });

  it('starts anew for another request, and drops what is still on its way', async () => {
    await pass(0);
    await answer([1]);
    list.more();
    await pass(1500);
    owner.set('other');
    await pass(0);
    // The former request is answered only after the title has changed, so its item 2 must not show
    // up.
    calls[1].answer.next({ status: 'Success', data: { ...calls[1].request, things: [{ id: 2 }] } as Page });
    expect(ids()).toEqual([]);
    // A refusal of the first page leaves an empty list that counts as whole.
    calls[2].answer.next({ status: 'NotFound' });
    await pass(0);
    expect([calls[2].request.title, ids(), list.isWhole()]).toEqual(['other', [], true]);
  });
});
