/*
 * Shows one list entry as a card whose whole surface is a link. The parent hands in the record,
 * the route and the query parameters. From the record alone the row decides which look it takes:
 * one that carries a view count gets the question mark and the count, the others get the plainer
 * comment look. Apart from that derived choice it holds no state.
 */
import { Component, computed, input } from '@angular/core';
import { type Params, RouterLink } from '@angular/router';
import eyeOutline from 'icons/eye-outline.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { PersianDatePipe } from '../facts/pipes.ts';
import type { Post } from './post.ts';

/**
 * Every field is optional, so records that are no full `Post` fit too. An empty or absent title
 * makes the heading fall back to `description`; the styles cut either to three lines.
 */
type Row = Partial<Pick<Post, 'userName' | 'title' | 'description' | 'createDate' | 'viewCount'>>;

/** A question, comment or report in a list: a card that leads to it. A moderator's marks stand after its author. */
@Component({
  selector: 'app-question-row',
  imports: [IconDirective, PersianDatePipe, RouterLink],
  host: { '[class.comment]': '!isQuestion()' },
  template: `
    <small>
      {{ question().userName }}
      <ng-content />
    </small>
    <h3>
      <a [routerLink]="link()" [queryParams]="query()">{{ question().title || question().description }}</a>
    </h3>
    <small>
      {{ question().createDate | persianDate }}
      @if (isQuestion()) {
        - تعداد بازدید {{ question().viewCount }}
        <app-icon name="eye-outline" />
      }
    </small>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      padding: 12px 16px;
      padding-inline-start: 60px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
      color: var(--text);
    }
    :host::before {
      content: '؟';
      position: absolute;
      inset-inline-start: 14px;
      inset-block-start: 16px;
      width: 32px;
      border-radius: 50%;
      background: var(--sunken);
      color: var(--accent);
      font-weight: 700;
      line-height: 32px;
      text-align: center;
    }
    :host(.comment)::before {
      content: '«';
    }
    small {
      color: var(--muted);
      font-size: 0.82rem;
    }
    app-icon {
      vertical-align: -2px;
    }
    h3 {
      overflow-wrap: anywhere;
    }
    :host(.comment) h3 {
      font-size: 1rem;
      font-weight: 400;
    }
    a {
      display: -webkit-box;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 3;
      overflow: hidden;
      color: inherit;
    }
    /* The whole card leads on. */
    a::after {
      content: '';
      position: absolute;
      inset: 0;
      border-radius: var(--radius);
    }
    @media (hover: hover) {
      :host(:hover) {
        border-color: var(--accent);
      }
    }
  `,
})
export class QuestionRowComponent {
  readonly question = input.required<Row>();
  readonly link = input.required<readonly (string | number)[]>();
  readonly query = input.required<Params>();

  /**
   * Tests for presence, not for size: a `viewCount` of 0 still makes a question and shows 0, while
   * a record without the field gets the class `comment` and no count. A truthiness test would turn
   * questions nobody has opened into comments.
   */
  protected readonly isQuestion = computed(() => this.question().viewCount !== undefined);

  constructor() {
    addIcons({ eyeOutline });
  }
}
