/*
 * Shows the exam rules, with the template told whether this is the placement exam.
 */
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';

@Component({
  selector: 'app-exam-rules',
  imports: [RouterLink],
  templateUrl: './exam-rules.html',
})
export class ExamRulesComponent {
  readonly isPlacement = input.required<boolean>();
}
