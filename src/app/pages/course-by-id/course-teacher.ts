/*
 * Shows who teaches the course, with a link to the teacher's own page. The heading is drawn in
 * every case and the rest only when there is a teacher, so null and undefined look the same.
 */
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { TeacherUser } from '../../services/records/person.ts';

/**
 * The grid puts the picture beside the text, while heading and badge span both columns. `pre-line`
 * keeps the line breaks of the resume, which HTML would otherwise fold into spaces.
 */
@Component({
  selector: 'app-course-teacher',
  imports: [RouterLink],
  template: `
    @let person = teacher();
    <section class="card">
      <h2>مشخصات مدرس</h2>
      @if (person) {
        <img
          [src]="person.userAvatarAddress"
          [alt]="person.resume"
          [title]="person.name + ' ' + person.family"
          width="80"
          height="80"
        />
        <p>
          {{ person.resume }}
          <a [routerLink]="['/Teachers', person.id]">(رزومه)</a>
        </p>
        @if (person.isRested) {
          <span class="badge">مدرس در مرخصی میباشد</span>
        }
      }
    </section>
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: auto 1fr;
      align-items: center;
      gap: 8px 16px;
      min-height: 150px;
    }
    h2,
    .badge {
      grid-column: span 2;
    }
    .badge {
      justify-self: start;
    }
    img {
      border-radius: 50%;
      background: var(--sunken);
    }
    p {
      margin: 0;
      white-space: pre-line;
    }
  `,
})
export class CourseTeacherComponent {
  /** Undefined while the answer is on its way; the card keeps their place. */
  readonly teacher = input<TeacherUser | null>();
}
