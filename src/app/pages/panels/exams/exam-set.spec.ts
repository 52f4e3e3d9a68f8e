/*
 * Runs `setList` against a loader that answers with a null title and without page size or sort
 * order. The list has to fill these in from what it asked, or the next request would lose them.
 * The loader notes each filter, and the test compares them at the end.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, lastValueFrom, of } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { ExamFilter, ExamPage } from '../../../services/records/exam.ts';
import { setList } from './exam-set.ts';

it("each page of a set is asked for as the last one was, whatever its answer didn't repeat", async () => {
  const asked: ExamFilter[] = [];
  // Stands in for the runner of `UiHelper`: waits for the call and hands its data to the success
  // outcome.
  const run = async (call: Observable<{ data: unknown }>, outcomes: { Success(data: unknown): void }) =>
    outcomes.Success((await lastValueFrom(call)).data);
  TestBed.configureTestingModule({ providers: [{ provide: UiHelper, useValue: { runner: () => run } }] });

  const list = TestBed.runInInjectionContext(() =>
    setList(
      (filter) => {
        asked.push(filter);
        // A count of 3 keeps page 3 in range. With 2, the list would ask for page 2 once more.
        const data = { pageId: filter.pageId, pageCount: 3, courseId: 0, title: null, exams: [] };
        return of({ status: 'Success', data: data as unknown as ExamPage });
      },
      () => undefined,
    ),
  );
  await list.open(8, {});
  await list.turn({ pageId: 2, title: 'Sina' }, {});
  expect(list.page()?.title).toBe('Sina');
  // No title is given here, so "Sina" must come from the page that is held.
  await list.turn({ pageId: 3 }, {});
  expect(asked).toMatchObject([
    { courseId: 8, pageId: 1, title: null },
    { courseId: 8, pageId: 2, title: 'Sina' },
    { courseId: 8, pageId: 3, title: 'Sina', takeEntity: 20 },
  ]);
});
