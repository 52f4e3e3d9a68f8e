/*
 * Tag screens for courses, products and the two kinds of article, all shown by `TagPageComponent`.
 * Each supplies `tagPage` with a noun for the headings, a source to pick from, and the three calls
 * that read, save and remove tags. The calls are arrow functions that fit the different request
 * shapes of the services to the one shape that `tagPage` expects.
 */
import { Component, inject } from '@angular/core';
import { ArticleService } from '../../../services/article.service.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import { productFilter } from '../../../services/requests.ts';
import { filterAddress } from '../kit/picker-address.ts';
import { allArticles, allCourses, allProducts } from '../kit/item-sources.ts';
import { TagPageComponent, tagPage } from './tag-page.ts';

const imports = [TagPageComponent];
const template = '<app-tag-page [of]="page" />';

@Component({ selector: 'app-course-tag', imports, template })
export class CourseTagComponent {
  private readonly api = inject(CourseService);
  protected readonly page = tagPage({
    noun: 'دوره',
    source: allCourses(),
    read: (id) => this.api.GetCourseTags(id),
    save: (courseId, courseTags) => this.api.AddOrUpdateCourseTag({ courseId, courseTags }),
    remove: (id) => this.api.RemoveCourseTag(id),
  });
}

@Component({ selector: 'app-product-tag', imports, template })
export class ProductTagComponent {
  private readonly api = inject(ProductService);
  /**
   * The address part of the source is spread last, so its properties win over those of
   * `allProducts()`; `tagPage` then puts its own `write` over both.
   */
  protected readonly page = tagPage({
    noun: 'کالا',
    source: { ...allProducts(), ...filterAddress(productFilter, { isFiltered: () => false }) },
    read: (id) => this.api.GetProductTags(id),
    save: (productId, productTags) => this.api.AddOrUpdateProductTag({ productId, productTags }),
    remove: (id) => this.api.RemoveProductTag(id),
  });
}

/**
 * Call it from a field initializer, since it injects. The noun completes the method names:
 * "ProductArticle" leads to `GetProductArticleTags`, `AddOrUpdateProductArticleTag` and
 * `RemoveProductArticleTag`. As it is a union of literals, the compiler checks that the service
 * has these methods for both nouns.
 */
function articleTags(noun: 'Article' | 'ProductArticle') {
  const api = inject(ArticleService);
  return tagPage({
    noun: 'مقاله',
    source: allArticles(noun),
    read: (id) => api[`Get${noun}Tags`](id),
    save: (articleId, articleTags) => api[`AddOrUpdate${noun}Tag`]({ articleId, articleTags }),
    remove: (id) => api[`Remove${noun}Tag`](id),
  });
}

@Component({ selector: 'app-article-tag', imports, template })
export class ArticleTagComponent {
  protected readonly page = articleTags('Article');
}

@Component({ selector: 'app-product-article-tag', imports, template })
export class ProductArticleTagComponent {
  protected readonly page = articleTags('ProductArticle');
}
