/*
 * Screens that list courses, products or articles and, on a tap, show how many members are
 * satisfied with the item and how many are not. Each class gives `likes` a source for the list and
 * a function that asks for the counts of one id. The shared template feeds the chosen item to
 * `tell`, which fetches the counts and then opens an alert.
 */
import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { fromHere } from '../../../core/navigation/here.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { ArticleService } from '../../../services/article.service.ts';
import type { Answer } from '../../../services/contract.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { LikeCounts } from '../../../services/records/catalogue.ts';
import { acts, reading } from '../../../shared/calls/acts.ts';
import { type ItemSource, PickerComponent, picker } from '../../../shared/lists/picker.ts';
import { allArticles, allCourses, allProducts } from '../kit/item-sources.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import type { Named } from '../kit/pick-page.ts';

/** A list in which a tap tells how many members like the item. Call it where a component builds its fields. */
function likes(source: ItemSource<Named>, countsOf: (id: number) => Observable<Answer<LikeCounts>>) {
  const ui = inject(UiHelper);
  const act = acts();
  // Obtained while the component is built, because `tell` needs it only after an await, when the
  // user may already have moved on.
  const lead = fromHere();
  return {
    items: picker({ ...source, pager: 2 }),
    async tell({ id, name }: Named) {
      // If `act` yields nothing, or the answer has no `data`, the method ends without an alert.
      const counts = (await act(countsOf(id), reading))?.data;
      if (!counts) return;
      // With `like` 12 and `dissLike` 3 this reads "راضی: 12 _ ناراضی: 3". A count of 0 is printed
      // as 0, since only a missing object stops the method above.
      const message = `راضی: ${counts.like} _ ناراضی: ${counts.dissLike}`;
      const buttons = [{ text: 'بستن', value: null }];
      await lead(() => ui.alert({ header: 'علاقه مندی', about: name, message, buttons, leavesWithPage: true }));
    },
  };
}

const imports = [PanelPageComponent, PickerComponent];
const template = `
  <app-panel-page [heading]="heading">
    <app-picker [of]="page.items" (chosen)="page.tell($event)" />
  </app-panel-page>
`;

@Component({ selector: 'app-liked-courses', imports, template })
export class LikedCoursesComponent {
  private readonly api = inject(CourseService);
  protected readonly heading = 'رضایت از دوره';
  /**
   * The arrow function keeps `api` as the receiver of the call and asks for counts only when an
   * item is tapped.
   */
  protected readonly page = likes(allCourses(), (id) => this.api.GetCourseLikeById(id));
}

@Component({ selector: 'app-liked-product', imports, template })
export class LikedProductComponent {
  private readonly api = inject(ProductService);
  protected readonly heading = 'رضایت از کالا';
  protected readonly page = likes(allProducts(), (id) => this.api.GetProductLikeById(id));
}

@Component({ selector: 'app-liked-articles', imports, template })
export class LikedArticlesComponent {
  private readonly api = inject(ArticleService);
  protected readonly heading = 'رضایت از مقاله';
  /**
   * The noun and the service method must name the same kind, here and in the class below;
   * otherwise the ids of one kind would be looked up in the other.
   */
  protected readonly page = likes(allArticles('Article'), (id) => this.api.GetArticleLikeById(id));
}

@Component({ selector: 'app-liked-product-article', imports, template })
export class LikedProductArticleComponent {
  private readonly api = inject(ArticleService);
  protected readonly heading = 'رضایت از مقاله';
  protected readonly page = likes(allArticles('ProductArticle'), (id) => this.api.GetProductArticleLikeById(id));
}
