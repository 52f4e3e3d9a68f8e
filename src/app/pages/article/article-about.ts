/*
 * Draws the author's card and a card of facts about an article. The article record comes in ready,
 * while the state brings signals that fill later, such as the author and the view count. Whatever
 * has no value yet is left out or replaced: no author means no card and no name, and the record's
 * own view count stands in until the state has one.
 */
import { Component, input } from '@angular/core';
import type { ArticleDetail } from '../../services/records/article.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { PersianDatePipe } from '../../shared/facts/pipes.ts';
import { AuthorCardComponent, roleNames } from '../../shared/item/author-card.ts';
import type { ArticleState } from './article-state.ts';

/** Who wrote an article, when, and how often it was read. */
@Component({
  selector: 'app-article-about',
  imports: [AuthorCardComponent, FactComponent, PersianDatePipe],
  template: `
    @let author = state().author();
    @if (author) {
      <app-author-card [of]="state().role" [author]="author" />
    }
    <section class="card">
      <h2>اطلاعات مقاله</h2>
      @if (author) {
        <app-fact [label]="roleNames[state().role] + ':'">{{ author.name }} {{ author.family }}</app-fact>
      }
      @if (state().kind === 'course') {
        <app-fact class="code" label="کد مقاله:">{{ article().id }}</app-fact>
      }
      <app-fact label="تعداد بازدید:">{{ state().viewCount() ?? article().viewCount }}</app-fact>
      @if (article().createDate | persianDate; as date) {
        <app-fact label="تاریخ ثبت مقاله:">{{ date }}</app-fact>
      }
      @if (article().lastUpdateDate | persianDate; as date) {
        <app-fact label="تاریخ بروزرسانی:">{{ date }}</app-fact>
      }
    </section>
  `,
  styles: `
    app-fact:last-child {
      border: 0;
    }
    @media (max-width: 600px) {
      .code {
        display: none;
      }
    }
  `,
})
export class ArticleAboutComponent {
  /**
   * The state is an object of signals, so the template calls twice: state() for the object,
   * author() for the value in it.
   */
  readonly state = input.required<ArticleState>();
  readonly article = input.required<ArticleDetail>();
  /**
   * A template sees only members of its class, so the imported table is passed on here.
   */
  protected readonly roleNames = roleNames;
}
