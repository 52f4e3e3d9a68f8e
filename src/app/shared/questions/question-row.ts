import { Component, input } from '@angular/core';
import { type Params, RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import eyeOutline from 'icons/eye-outline.svg';
import { addIcons } from '../../core/icons.ts';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { PersianDatePipe } from '../facts/pipes.ts';

/** A question in a list: a card that leads to its thread. */
@Component({
  selector: 'app-question-row',
  imports: [IonIcon, PersianDatePipe, RouterLink],
  template: `
    <small>{{ question().userName }}</small>
    <h3>
      <a [routerLink]="link()" [queryParams]="query()">{{ question().title }}</a>
    </h3>
    <small>
      {{ question().createDate | persianDate }} - تعداد بازدید {{ question().viewCount }}
      <ion-icon name="eye-outline" aria-hidden="true" />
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
    small {
      color: var(--muted);
      font-size: 0.82rem;
    }
    ion-icon {
      vertical-align: -2px;
    }
    h3 {
      overflow-wrap: anywhere;
    }
    a {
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
  readonly question = input.required<CourseQuestion>();
  readonly link = input.required<readonly (string | number)[]>();
  readonly query = input.required<Params>();

  constructor() {
    addIcons({ eyeOutline });
  }
}
