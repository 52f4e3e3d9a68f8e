/*
 * Builds the sources from which a picker loads and draws courses, products or articles. Each
 * builder injects its service, spreads in the address part for its filter, and adds how a page is
 * loaded, where its items are and which card draws them. The three variants at the end take an
 * admin's source and lay other wording over it.
 */
import { inject } from '@angular/core';
import { ArticleService } from '../../../services/article.service.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Article, ArticlePage } from '../../../services/records/article.ts';
import type { Course, CourseFilter, CoursePage } from '../../../services/records/course.ts';
import type { Paging } from '../../../services/records/paging.ts';
import type { Product, ProductFilter, ProductPage } from '../../../services/records/product.ts';
import { courseFilter, productFilter } from '../../../services/requests.ts';
import { articleCard, courseCard, productCard, sellerArticleCard } from './pick-cards.ts';
import { filterAddress, pagingAddress } from './picker-address.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';

/**
 * What the panels' pickers offer: one's own items, or for admins all. A screen whose list differs spreads one of these
 * and names the difference. Call them where a component builds its fields.
 */

export type CourseSource = ItemSource<Course, CourseFilter, CoursePage>;
export type ProductSource = ItemSource<Product, ProductFilter, ProductPage>;
export type ArticleSource = ItemSource<Article, Paging, ArticlePage>;

export const always = () => true;
/**
 * shelf spreads this too, so a change here also reaches the lists of all items.
 */
const words = { failed: 'انجام نشد' };

export function coursesOf(role: 'Teacher' | 'Admin'): CourseSource {
  const courses = inject(CourseService);
  return {
    ...filterAddress(courseFilter, role === 'Admin' ? { isFiltered: always } : {}),
    // The role is part of the operation's name: 'Admin' calls GetAdminCoursesByFilter. A new role
    // needs a method of that pattern in CourseService.
    load: (filter) => courses[`Get${role}CoursesByFilter`](filter),
    items: (page) => page.courses,
    card: courseCard,
    heading: 'دوره های شما',
    none: 'هنوز دوره ای ایجاد نکرده اید',
    words,
  };
}

/**
 * Sellers and admins differ in noCategories as well as in the operation: null for the one, an
 * empty array for the other.
 */
export function productsOf(role: 'Seller' | 'Admin'): ProductSource {
  const products = inject(ProductService);
  return {
    ...filterAddress(productFilter, { noCategories: role === 'Admin' ? [] : null }),
    load: (filter) => products[`Get${role}ProductsByFilter`](filter),
    items: (page) => page.products,
    card: productCard,
    heading: 'کالا های شما',
    none: 'هنوز کالا ای ایجاد نکرده اید',
    words,
  };
}

/**
 * The owner goes into the operation's name as it stands, so 'AdminProduct' calls
 * GetAdminProductArticlesByFilter. Only 'Seller' gets a different card.
 */
export function articlesOf(owner: 'Teacher' | 'Seller' | 'Admin' | 'AdminProduct'): ArticleSource {
  const articles = inject(ArticleService);
  return {
    ...pagingAddress(),
    load: (wish) => articles[`Get${owner}ArticlesByFilter`](wish),
    items: (page) => page.articles,
    card: owner === 'Seller' ? sellerArticleCard : articleCard,
    heading: 'مقاله های شما',
    none: 'هنوز مقاله ای ایجاد نکرده اید',
    pager: 'steps',
    words,
  };
}

/** For admins who decide about everybody's items: the list is called "courses", not "your courses". */
const shelf = (heading: string) => ({ heading, none: undefined, words: { ...words, refused: 'انجام نشد' } });

/**
 * shelf has to come last, as its heading, none and words replace those spread before it; none
 * becomes undefined that way.
 */
export const allCourses = (): CourseSource => ({ ...coursesOf('Admin'), ...shelf('دوره ها') });
export const allProducts = (): ProductSource => ({ ...productsOf('Admin'), ...shelf('کالا ها') });
export const allArticles = (noun: 'Article' | 'ProductArticle'): ArticleSource => ({
  ...articlesOf(noun === 'Article' ? 'Admin' : 'AdminProduct'),
  ...shelf('مقاله ها'),
});
