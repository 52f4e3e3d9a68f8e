/*
 * Provides the four screens on which an admin deletes courses, products, articles or product
 * articles. Each one joins a list source with a delete call through `deleting`, which returns the
 * picker's items and the handler for a chosen row. The shared template binds both, so a tap runs
 * the act and, if that succeeds, refreshes the list. `deleting` and its helpers run while a
 * component's fields are built, since they rely on injection.
 */
import { Component, inject } from '@angular/core';
import type { Params } from '@angular/router';
import type { Observable } from 'rxjs';
import { ArticleService } from '../../../services/article.service.ts';
import type { Answer } from '../../../services/contract.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import { productFilter } from '../../../services/requests.ts';
import { acts, deletion } from '../../../shared/calls/acts.ts';
import { filterAddress, pagingAddress } from '../kit/picker-address.ts';
import { type ItemSource, type Picker, PickerComponent, picker } from '../../../shared/lists/picker.ts';
import { allArticles, allCourses, allProducts } from '../kit/item-sources.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import type { Named } from '../kit/pick-page.ts';

/** A list in which a tap deletes; afterwards it begins anew, unless the screen says otherwise. */
function deleting<Item extends Named>(
  source: ItemSource<Item>,
  remove: (id: number) => Observable<Answer<void>>,
  after = (items: Picker<Item>) => items.restart(),
) {
  const act = acts();
  const items = picker(source);
  return {
    items,
    // The row's name is passed along as what the act is about. `after` runs only on a truthy
    // result, so otherwise the list stays as it is.
    async remove({ id, name }: Item) {
      if (await act(remove(id), { ...deletion, about: name })) after(items);
    },
  };
}

function deletingArticles(noun: 'Article' | 'ProductArticle') {
  const articles = inject(ArticleService);
  const { read } = pagingAddress(6);
  // Without a page in the address, the reader gets an empty query and the other parameters are
  // ignored: `sortId=3` alone reads as nothing, while `page=2` with `sortId=3` is passed on whole.
  // The page is text, so `0` counts as present.
  return deleting({ ...allArticles(noun), read: (query) => read(query['page'] ? query : {}) }, (id) =>
    articles[`Delete${noun}ById`](id),
  );
}

/**
 * Needs `page` and at least one of the four names. `page=1&sortId=4` is filtered, `page=1` alone
 * or `sortId=4` alone is not. `in` tests for the key, so a parameter with an empty value counts
 * too.
 */
const namesFilter = (query: Params) =>
  'page' in query && ['startPrice', 'endPrice', 'categoryIds', 'sortId'].some((name) => name in query);

const imports = [PanelPageComponent, PickerComponent];
/**
 * Every class using this template has to offer `heading` and `page`.
 */
const template = `
  <app-panel-page [heading]="heading">
    <app-picker [of]="page.items" (chosen)="page.remove($event)" />
  </app-panel-page>
`;

@Component({ selector: 'app-delete-course', imports, template })
export class DeleteCourseComponent {
  /**
   * Read inside the arrow function, at the time of deleting, not while the fields are built.
   */
  private readonly courses = inject(CourseService);
  protected readonly heading = 'حذف دوره';
  protected readonly page = deleting(allCourses(), (id) => this.courses.DeleteCourseById(id));
}

@Component({ selector: 'app-delete-product', imports, template })
export class DeleteProductComponent {
  private readonly products = inject(ProductService);
  protected readonly heading = 'حذف کالا';
  /**
   * The filter address is spread last, so its members win over those of `allProducts`. The third
   * argument replaces the usual restart: after a deletion this screen calls `retry` on the list
   * instead.
   */
  protected readonly page = deleting(
    {
      ...allProducts(),
      ...filterAddress(productFilter, { isFiltered: namesFilter, noCategories: null, sortId: 4 }),
    },
    (id) => this.products.DeleteProductById(id),
    ({ list }) => list.retry(),
  );
}

@Component({ selector: 'app-delete-article', imports, template })
export class DeleteArticleComponent {
  protected readonly heading = 'حذف مقاله';
  protected readonly page = deletingArticles('Article');
}

@Component({ selector: 'app-delete-product-article', imports, template })
export class DeleteProductArticleComponent {
  protected readonly heading = 'حذف مقاله';
  protected readonly page = deletingArticles('ProductArticle');
}
