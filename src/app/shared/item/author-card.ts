/*
 * Shows a card with the picture, resume and leave notice of one person. `of` chooses the word for
 * the role and whether the resume is a link, while `author` brings the person. The heading doesn't
 * depend on the person, so it stands there even when `author` is null or undefined.
 */
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { TeacherUser } from '../../services/records/person.ts';

/**
 * The keys are also the type of `of`, so a role added here is accepted by the card at once. It
 * would get the plain text without a link, since the template tests for `Teacher` alone.
 */
export const roleNames = { Teacher: 'مدرس', Seller: 'فروشنده' };

/** The teacher or seller behind a course or an article; only teachers have a page of their own. */
@Component({
  selector: 'app-author-card',
  imports: [RouterLink],
  template: `
    @let person = author();
    @let role = roleNames[of()];
    <section class="card">
      <h2>مشخصات {{ role }}</h2>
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
          @if (of() === 'Teacher') {
            <a [routerLink]="['/Teachers', person.id]">(رزومه)</a>
          } @else {
            (رزومه)
          }
        </p>
        @if (person.isRested) {
          <span class="badge">{{ role }} در مرخصی میباشد</span>
        }
      }
    </section>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }
    section {
      display: grid;
      grid-template: auto 1fr / auto 1fr;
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
    @container (max-width: 260px) {
      p {
        grid-column: span 2;
      }
    }
  `,
})
export class AuthorCardComponent {
  readonly of = input<keyof typeof roleNames>('Teacher');
  /** Undefined while the answer is on its way; the card keeps their place. */
  readonly author = input<TeacherUser | null>();
  /**
   * Templates see members of the class, not constants of the module.
   */
  protected readonly roleNames = roleNames;
}
