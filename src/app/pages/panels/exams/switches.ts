import { inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import type { ExamQuestionWithTests as Entry } from '../../../services/records/exam.ts';
import type { Offer } from '../kit/offers.ts';

type Target = 'Question' | 'QuestionAnswers' | `Answer${1 | 2 | 3 | 4}`;
interface Part {
  id: number;
  isActive: boolean;
}

/** An admin's switches: of a question, of it with its options, and of each option. Call it where a component builds its fields. */
export function switches() {
  const courses = inject(CourseService);

  /** On and off, of which one shows. The first part lends its id. */
  const pair = (target: Target, partsOf: (entry: Entry) => Part[], what = ''): Offer<Entry>[] =>
    [true, false].map((isActive) => ({
      text: `${isActive ? 'فعال کردن' : 'غیر فعال کردن'}${what}`,
      look: isActive ? undefined : 'danger',
      when: (entry) => partsOf(entry).length && partsOf(entry).every((part) => part.isActive) !== isActive,
      call: (entry) => courses[`${isActive ? 'Active' : 'DeActive'}${target}ById`](partsOf(entry)[0].id),
      after(entry) {
        const switched = structuredClone(entry);
        for (const part of partsOf(switched)) part.isActive = isActive;
        return switched;
      },
    }));

  return {
    question: [
      ...pair('Question', ({ question }) => [question]),
      ...pair('QuestionAnswers', ({ question, tests }) => [question, ...tests], ' سوال و جواب ها'),
    ],
    options: ([1, 2, 3, 4] as const).map((place) =>
      pair(`Answer${place}`, ({ tests }) => tests.slice(place - 1, place)),
    ),
  };
}
