/*
 * Two pages that show one article each with the same template, styles and imports. They differ in
 * the kind given to articleState, which decides the calls and the author's role, and in the home
 * path.
 */
import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { OutsideHtmlComponent } from '../../shared/item/outside-html.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { ArticleAboutComponent } from './article-about.ts';
import { ArticleActionsComponent } from './article-actions.ts';
import { articleState } from './article-state.ts';

/** One article of the school, and one of the shop. */

const imports = [
  ArticleAboutComponent,
  ArticleActionsComponent,
  InTurnDirective,
  NoticeCardComponent,
  OutcomeComponent,
  OutsideHtmlComponent,
  PageComponent,
  RouterLink,
];

@Component({
  selector: 'app-article-by-id',
  imports,
  templateUrl: './article-by-id.html',
  styleUrl: './article-by-id.css',
})
export class ArticleByIdComponent {
  /**
   * articleState calls inject, so it must run while the fields are built; in a click handler it
   * would throw. It takes the id from the route once, and for 'course' also in hexadecimal: 0x1f
   * is article 31.
   */
  protected readonly state = articleState('course');
  protected readonly home = '/';
}

@Component({
  selector: 'app-product-article-by-id',
  imports,
  templateUrl: './article-by-id.html',
  styleUrl: './article-by-id.css',
})
export class ProductArticleByIdComponent {
  protected readonly state = articleState('product');
  protected readonly home = '/Product';
}
