import { Injectable, signal } from '@angular/core';
import { backEnd } from './back-end.ts';
import { articleOperations } from './operations/articles.ts';
import { catalogueOperations } from './operations/catalogue.ts';
import { itemStateOperations } from './operations/item-states.ts';
import { pickerOperations } from './operations/pickers.ts';
import type { Article } from './records/article.ts';

const operations = {
  ...articleOperations.Article,
  ...catalogueOperations.Article,
  ...itemStateOperations.Article,
  ...pickerOperations.Article,
};

@Injectable({ providedIn: 'root' })
export class ArticleService extends backEnd('Article', operations) {
  /** Lists of the home page, asked for once in a run of the application; null until they have arrived. */
  readonly getCurrentHomeNewArticles = signal<Article[] | null>(null);
  readonly getCurrentHomeNewProductArticles = signal<Article[] | null>(null);
}
