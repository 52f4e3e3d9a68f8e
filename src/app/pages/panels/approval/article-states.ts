/*
 * Sets up the approval screens for the school's articles and the shop's product articles. One
 * function takes the noun, builds the matching service calls from it, and returns the page object
 * that the shared state page draws. The two components differ only in the noun they pass.
 */
import { Component, inject } from '@angular/core';
import { ArticleService } from '../../../services/article.service.ts';
import type { Article, ArticleDetail } from '../../../services/records/article.ts';
import { type Fact, day } from '../../../shared/facts/facts.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import { allArticles } from '../kit/item-sources.ts';
import { type State, StatePageComponent, nameOf, statePage } from './state-page.ts';

/**
 * Returns the author record itself, used as a truthy test: an article without one shows neither
 * the author's code nor the name.
 */
const hasAuthor = ({ teacherUser }: ArticleDetail) => teacherUser;

const facts: Fact<ArticleDetail>[] = [
  { label: 'کد مدرس:', of: ({ teacherUser }) => teacherUser?.id, isShown: hasAuthor },
  { label: 'مدرس:', of: ({ teacherUser }) => nameOf(teacherUser), isShown: hasAuthor },
  day('تاریخ بروزرسانی:', ({ lastUpdateDate }) => lastUpdateDate),
  { label: 'کد مقاله:', of: ({ id }) => id },
];

/**
 * Calls `inject`, so it may run only in an injection context, such as the field initialisers
 * below.
 */
function articleStates(noun: 'Article' | 'ProductArticle') {
  const api = inject(ArticleService);
  const isShop = noun === 'ProductArticle';
  return statePage<Article, ArticleDetail>({
    heading: 'تغییر وضعیت مقاله',
    source: {
      ...allArticles(noun),
      ...pagingAddress(6),
      // Stands after the two spreads, so it replaces any `load` they bring. `Active` adds nothing
      // to the name: with the noun `ProductArticle` it calls `GetProductArticlesByFilter`. Any
      // other state puts its own name after `Get`.
      load: (wish, segment: State) => api[`Get${segment === 'Active' ? '' : segment}${noun}sByFilter`](wish),
    },
    live: { Active: (id) => api[`Get${noun}ById`]({ id }) },
    // Written out instead of built from the noun, because the shop's call takes a bare id and the
    // school's an object.
    edit: (id) => (isShop ? api.GetProductArticleEditById(id) : api.GetArticleEditById({ id })),
    facts: () => facts,
    factsHeading: 'اطلاعات مقاله',
    picture: (article) => article.imageUrl,
    address: isShop ? '/pa' : '/a',
    noun: 'مقاله',
    hasNoStateAmongEdits: isShop,
    calls: {
      // With the noun `Article` this is `ActiveArticleById`. The noun's type allows just two
      // values, so the compiler can check that each built name exists on the service.
      activate: (id) => api[`Active${noun}ById`](id),
      activateNoShare: (id) => api[`Active${noun}ByIdNoShare`](id),
      deactivate: (id) => api[`DeActive${noun}ById`](id),
      approveEdit: (id) => api[`Active${noun}EditById`](id),
    },
  });
}

const imports = [StatePageComponent];
/**
 * Both components share this text, so each must call its field `page`.
 */
const template = '<app-state-page [of]="page" />';

@Component({ selector: 'app-article-state', imports, template })
export class ArticleStateComponent {
  protected readonly page = articleStates('Article');
}

@Component({ selector: 'app-product-article-state', imports, template })
export class ProductArticleStateComponent {
  protected readonly page = articleStates('ProductArticle');
}
