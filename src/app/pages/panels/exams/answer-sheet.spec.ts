/*
 * Checks that the answer sheet finds the recorded answer of each question in both ways: by the
 * chosen option, or by the question's id where no option was chosen. It then chooses other options
 * and reads the corrections that the component has gathered.
 */
import { TestBed } from '@angular/core/testing';
import type { ExamPaper } from '../../../services/records/exam.ts';
import { AnswerSheetComponent } from './answer-sheet.ts';

/** Question 5 was answered with option 52, question 6 with none of its own. */
const paper = {
  questions: [5, 6].map((id) => ({
    question: { id, title: `Question ${id}` },
    tests: [1, 2].map((place) => ({ id: id * 10 + place, answer: `option ${id * 10 + place}` })),
  })),
  userTestQuestionAnswers: [
    { id: 1, examTestQuestionAnswerId: 52, examQuestionId: 0 },
    { id: 2, examTestQuestionAnswerId: 0, examQuestionId: 6 },
  ],
} as unknown as ExamPaper;

it('an answer sheet ticks what was chosen, and corrects it under the id of its question', async () => {
  const fixture = TestBed.createComponent(AnswerSheetComponent);
  fixture.componentRef.setInput('paper', paper);
  fixture.componentRef.setInput('isOpen', true);
  await fixture.whenStable();

  // The inputs come in the order of the options: 51, 52, 61, 62. Only 52 was recorded, so only the
  // second is ticked.
  const options = [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')];
  expect(options.map(({ checked }) => checked)).toEqual([false, true, false, false]);
  // Chooses 51 and 62. The first record came with question id 0 and must leave with 5.
  for (const option of [options[0], options[3]]) option.dispatchEvent(new Event('change'));
  expect(fixture.componentInstance.corrections()).toEqual([
    { id: 1, examTestQuestionAnswerId: 51, examQuestionId: 5 },
    { id: 2, examTestQuestionAnswerId: 62, examQuestionId: 6 },
  ]);
});
