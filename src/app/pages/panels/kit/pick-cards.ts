/*
 * Draws courses, products and articles for pickers, each as a shared item card with a foot that
 * holds the item's state. The course and product cards take their input and derived values from
 * the shared cards and bring only their own template. The two article cards share one template and
 * differ in whose name it shows. The constants at the end pair each card with the name of its
 * input.
 */
import { Component, computed, input } from '@angular/core';
import type { Article } from '../../../services/records/article.ts';
import { CourseCardComponent, ProductCardComponent } from '../../../shared/cards/cards.ts';
import { ItemCardComponent } from '../../../shared/cards/item-card.ts';
import { PriceComponent } from '../../../shared/cards/price.ts';

/** The cards of the pickers: buttons instead of links, with the state that those who run an item want to know. */

const host = { style: 'display: contents' };
/**
 * Reaches the `app-price` element itself, since that stands in the templates here; Angular's
 * scoping keeps these rules from matching elements inside it.
 */
const styles = `
  .foot {
    display: flex;
    flex-wrap: wrap;
    align-items: end;
    justify-content: space-between;
    gap: 4px 8px;
    margin-block-start: auto;
    padding: 8px 14px 12px;
  }
  .foot app-price {
    min-height: 0;
    padding: 0;
    text-align: start;
    line-height: 1.4;
  }
`;

/**
 * The two marks are independent: an active item with a waiting edit shows both. Without `isEdited`
 * only the first one shows.
 */
@Component({
  selector: 'app-item-state',
  template: `
    <span class="state" [class]="of().isActive ? 'good' : 'warn'">{{ of().isActive ? 'فعال' : 'درحال بررسی' }}</span>
    <!-- Its owner sees the card as the edit would have it; buyers still see and pay what it was before. -->
    @if (of().isEdited) {
      <span class="state warn">- ویرایش شده</span>
    }
  `,
  styles: ':host { display: flex; flex-wrap: wrap; gap: 4px; }',
})
export class ItemStateComponent {
  readonly of = input.required<{ isActive: boolean; isEdited?: boolean }>();
}

const imports = [ItemCardComponent, ItemStateComponent, PriceComponent];

@Component({
  selector: 'app-teacher-course',
  imports,
  host,
  styles,
  template: `
    @if (course(); as course) {
      <app-item-card
        [name]="course.name"
        [picture]="course.imageUrl"
        [description]="course.shortDescription"
        [discount]="discount()"
        [createDate]="course.createDate"
      >
        <span class="foot">
          <app-price [price]="course.price" [offPrice]="course.offPrice" [instead]="instead()" />
          <app-item-state [of]="course" />
        </span>
      </app-item-card>
    }
  `,
})
export class TeacherCourseCardComponent extends CourseCardComponent {}

/**
 * Built like the course card, but a product's picture comes from `imageName`.
 */
@Component({
  selector: 'app-seller-product',
  imports,
  host,
  styles,
  template: `
    @if (product(); as product) {
      <app-item-card
        [name]="product.name"
        [picture]="product.imageName"
        [description]="product.shortDescription"
        [discount]="discount()"
        [createDate]="product.createDate"
      >
        <span class="foot">
          <app-price [price]="product.price" [offPrice]="product.offPrice" [instead]="instead()" />
          <app-item-state [of]="product" />
        </span>
      </app-item-card>
    }
  `,
})
export class SellerProductCardComponent extends ProductCardComponent {}

const articleImports = [ItemCardComponent, ItemStateComponent];
/**
 * The names in it resolve against the class that uses it, so each such class needs `article` and
 * `author`. Where there is no author, the line stays empty.
 */
const article = `
  <app-item-card [name]="article().name" [picture]="article().imageUrl" [description]="article().shortDescription">
    <span class="foot">
      <small class="muted">{{ author()?.name }} {{ author()?.family }}</small>
      <app-item-state [of]="article()" />
    </span>
  </app-item-card>
`;

@Component({ selector: 'app-teacher-article', imports: articleImports, host, styles, template: article })
export class TeacherArticleCardComponent {
  readonly article = input.required<Article>();
  protected readonly author = computed(() => this.article().teacherUser);
}

@Component({ selector: 'app-seller-article', imports: articleImports, host, styles, template: article })
export class SellerArticleCardComponent extends TeacherArticleCardComponent {
  /**
   * Replaces the base class's field, so the inherited template shows the seller; an article
   * without one gives null.
   */
  protected override readonly author = computed(() => this.article().sellerUser ?? null);
}

/**
 * `input` is plain text that must equal the input's name in the class: renaming one means changing
 * it here too.
 */
export const courseCard = { component: TeacherCourseCardComponent, input: 'course' };
export const productCard = { component: SellerProductCardComponent, input: 'product' };
export const articleCard = { component: TeacherArticleCardComponent, input: 'article' };
export const sellerArticleCard = { component: SellerArticleCardComponent, input: 'article' };
