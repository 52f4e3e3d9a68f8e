/*
 * Renders one contribution of a thread: role and writer on top, then an optional title, then the
 * text. Flags of the record choose the look through host classes, while the parent tells whether
 * it is an answer, what the owner is called and whether the hour is shown. The component only
 * reads the record and emits nothing.
 */
import { Component, computed, input } from '@angular/core';
import checkmarkCircle from 'icons/checkmark-circle.svg';
import personOutline from 'icons/person-outline.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { persianDate, timeOfDay } from '../../rules/dates.ts';
import type { Post } from './post.ts';

/** A question, a comment or an answer, with room for what can be done about it in its first line and `[below]`. */
@Component({
  selector: 'app-thread-entry',
  imports: [IconDirective],
  host: {
    '[class.answer]': 'isAnswer()',
    '[class.by-owner]': 'entry().isTeacherAnswer',
    '[class.best]': 'entry().isBest',
  },
  template: `
    <header>
      <span class="role">
        <app-icon [name]="entry().isTeacherAnswer ? 'checkmark-circle' : 'person-outline'" />
        {{ entry().isTeacherAnswer ? owner() : 'کاربر' }}
      </span>
      <span class="writer">
        {{ entry().userName }} -
        <time [dateTime]="entry().createDate">{{ written() }}</time>
      </span>
      <ng-content />
    </header>
    @if (entry().title || entry().isBest) {
      <h3>
        {{ entry().title }}
        @if (entry().isBest) {
          <span class="badge">*پاسخ برگزیده</span>
        }
      </h3>
    }
    <p>{{ entry().description }}</p>
    <ng-content select="[below]" />
  `,
  styles: `
    :host {
      display: block;
      padding: 14px 16px;
      border-inline-start: 4px solid transparent;
      border-radius: 10px;
    }
    :host(.answer) {
      background: var(--sunken);
    }
    :host(.by-owner) {
      border-inline-start-color: var(--accent);
      background: color-mix(in srgb, var(--accent) 9%, var(--surface));
    }
    :host(.best) {
      border-inline-start-color: var(--good);
      background: color-mix(in srgb, var(--good) 12%, var(--surface));
    }
    header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 2px 8px;
      color: var(--muted);
      font-size: 0.82rem;
    }
    :host(.by-owner) .role {
      color: var(--accent);
      font-weight: 700;
    }
    :host(.by-owner.best) .role {
      color: var(--good);
    }
    .role app-icon {
      font-size: 1.1em;
      vertical-align: -2px;
    }
    .writer {
      flex: 1;
    }
    time {
      white-space: nowrap;
    }
    h3 {
      margin-block: 4px;
      overflow-wrap: anywhere;
    }
    :host(:not(.answer)) h3 {
      font-size: 1.3rem;
    }
    .badge {
      background: var(--good);
      color: var(--surface);
    }
    p {
      margin: 4px 0 0;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }
  `,
})
export class ThreadEntryComponent {
  /**
   * `isTeacherAnswer` sets icon, role text and colours together. Where `isBest` is set as well,
   * the `--good` colours win, because their rule for the host comes later in the styles with the
   * same weight. An entry marked best but without a title still gets a heading, which then holds
   * just the badge.
   */
  readonly entry = input.required<Post>();
  /** What the item's teacher or seller is called. */
  readonly owner = input.required<string>();
  readonly withTime = input(false);
  /**
   * Gives the sunken background, unless the teacher's or best colours replace it, and leaves the
   * heading at its usual size; entries that aren't answers get the larger title.
   */
  readonly isAnswer = input.required<boolean>();

  /**
   * With `withTime` the hour comes first, then " - " and the date; without it the date stands
   * alone. Only this visible text is formatted: the `datetime` attribute gets `createDate` as it
   * came.
   */
  protected readonly written = computed(() => {
    const { createDate } = this.entry();
    return (this.withTime() ? `${timeOfDay(createDate)} - ` : '') + persianDate(createDate);
  });

  constructor() {
    addIcons({ checkmarkCircle, personOutline });
  }
}
