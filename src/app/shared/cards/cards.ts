/*
 * Cards for courses, products and articles, all drawn through the shared item card. Each class
 * takes one record as an optional input and draws nothing until it is there. The course and
 * product cards work out a discount badge and a text that may stand in for the price, then hand
 * both down. The two article cards share one template and differ in the address and in the person
 * they name.
 */
import { Component, computed, input } from '@angular/core';
import { discountPercent } from '../../rules/cart.ts';
import type { Article } from '../../services/records/article.ts';
import type { Course } from '../../services/records/course.ts';
import type { Product } from '../../services/records/product.ts';
import { ItemCardComponent } from './item-card.ts';
import { PriceComponent } from './price.ts';

const imports = [ItemCardComponent, PriceComponent];
/**
 * The host element makes no box of its own, so the item card inside takes part directly in the
 * layout of whatever list holds it.
 */
const host = { style: 'display: contents' };

@Component({
  selector: 'app-course',
  imports,
  host,
  template: `
    @if (course(); as course) {
      <app-item-card
        [link]="['/c', course.id]"
        [name]="course.name"
        [picture]="course.imageUrl"
        [description]="course.shortDescription"
        [discount]="discount()"
        [createDate]="course.createDate"
      >
        <app-price [price]="course.price" [offPrice]="course.offPrice" [instead]="instead()" />
      </app-item-card>
    }
  `,
})
export class CourseCardComponent {
  readonly course = input<Course>();
  protected readonly discount = computed(() => discountOf(this.course()));
  /**
   * A course that isn't for sale gets its word whatever its price. Otherwise an empty text lets
   * the price through: price 500 with offPrice 0 gives '', while 0 and 0 give the word for free.
   */
  protected readonly instead = computed(() => {
    const course = this.course();
    if (!course?.isBuy) return 'ویژه';
    return course.price || course.offPrice ? '' : 'رایگان';
  });
}

@Component({
  selector: 'app-product',
  imports,
  host,
  template: `
    @if (product(); as product) {
      <app-item-card
        [link]="['/p', product.id]"
        [name]="product.name"
        [picture]="product.imageName"
        [description]="product.shortDescription"
        [discount]="discount()"
        [createDate]="product.createDate"
      >
        <app-price [price]="product.price" [offPrice]="product.offPrice" [instead]="instead()" />
      </app-item-card>
    }
  `,
})
export class ProductCardComponent {
  readonly product = input<Product>();
  protected readonly discount = computed(() => discountOf(this.product()));
  /**
   * The order decides: a call-only product asks for a call even when it is out of stock. Unlike a
   * course, a product with both prices at 0 asks for a call instead of counting as free.
   * PriceComponent compares the out-of-stock word letter by letter to choose its colour, so change
   * it in both places.
   */
  protected readonly instead = computed(() => {
    const product = this.product();
    if (!product || product.isCallOnly) return 'تماس بگیرید';
    if (!product.isExists) return 'ناموجود';
    return product.price || product.offPrice ? '' : 'تماس بگیرید';
  });
}

/**
 * Shared by both article classes: `address` and `author` are read from whichever instance renders
 * it, so each class must have both.
 */
const articleTemplate = `
  @if (article(); as article) {
    <app-item-card
      [link]="[address, article.id]"
      [name]="article.name"
      [picture]="article.imageUrl"
      [description]="article.shortDescription"
    >
      <p class="author">{{ author()?.name }} {{ author()?.family }}</p>
    </app-item-card>
  }
`;
const styles = `
  .author {
    min-height: 1.7em;
    margin: auto 0 0;
    padding: 6px 14px 12px;
    color: var(--muted);
    font-size: 0.88rem;
    text-align: center;
  }
`;

@Component({ selector: 'app-article', imports: [ItemCardComponent], host, styles, template: articleTemplate })
export class ArticleCardComponent {
  readonly article = input<Article>();
  /**
   * The wide type is needed: without it the field would have the literal type '/a', and the '/pa'
   * of the subclass would not compile.
   */
  protected readonly address: string = '/a';
  protected readonly author = computed(() => this.article()?.teacherUser);
}

/** An article of the shop. */
@Component({ selector: 'app-product-article', imports: [ItemCardComponent], host, styles, template: articleTemplate })
export class ProductArticleCardComponent extends ArticleCardComponent {
  /**
   * The input comes down from the base class, but the decorator's settings don't, which is why
   * template, host and styles are given again above.
   */
  protected override readonly address = '/pa';
  protected override readonly author = computed(() => this.article()?.sellerUser);
}

/**
 * A constant may stand below the classes because it is called inside computed values, which run
 * after the module has loaded. No item gives an empty text, which hides the badge.
 */
const discountOf = (item: { price: number; offPrice: number } | undefined): string =>
  item ? discountPercent(item.price, item.offPrice, 0) : '';
