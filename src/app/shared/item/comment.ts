/*
 * Draws a single comment from the record it is given, with a picture and a badge that are derived
 * from the record's flags. Nothing is loaded or changed here; the name for the owner's badge comes
 * from outside, as it differs between courses and products.
 */
import { Component, computed, input } from '@angular/core';
import type { CourseComment } from '../../services/records/entry.ts';
import { PersianDatePipe } from '../facts/pipes.ts';

/** One comment or reply: who wrote it, when, and the text. */
@Component({
  selector: 'app-comment',
  imports: [PersianDatePipe],
  template: `
    <header>
      <img [src]="picture()" alt="" width="40" height="40" loading="lazy" />
      <div>
        @if (badge()) {
          <span class="badge">{{ badge() }}</span>
        }
        <strong>{{ comment().userName }}</strong>
        <small class="muted">ارسال شده در {{ comment().createDate | persianDate }}</small>
      </div>
    </header>
    <p>{{ comment().comment }}</p>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      gap: 10px;
    }
    img {
      border-radius: 50%;
    }
    .badge {
      margin-inline-end: 6px;
    }
    small {
      display: block;
    }
    p {
      margin: 8px 0 0;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
    @media (min-width: 601px) {
      small {
        display: inline;
      }
      small::before {
        content: ' - ';
      }
    }
  `,
})
export class CommentComponent {
  readonly comment = input.required<CourseComment>();
  /** What the item's teacher or seller is called. */
  readonly owner = input.required<string>();

  /**
   * One record type serves courses and products, so either flag marks the owner.
   */
  private readonly isByOwner = computed(() => this.comment().isTeacherAnswer || this.comment().isSellerAnswer);
  protected readonly picture = computed(() => `/assets/images/${this.isByOwner() ? 'avatar' : 'user-avatar'}.webp`);
  /** Replies are marked by who gives them, comments by who may read them. */
  protected readonly badge = computed(() => {
    // A reply never shows that it is private: one by the owner gets the owner's title, one by
    // somebody else an empty text, which the template leaves out. A `parentId` of 0 counts as no
    // parent, so such a record is a comment.
    if (this.comment().parentId) return this.isByOwner() ? this.owner() : '';
    return this.comment().isPrivate ? 'مخفی' : '';
  });
}
