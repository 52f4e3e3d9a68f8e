import { markerEntry } from './app/core/session-entries.ts';
import { storage } from './app/core/storage.ts';
import {
  type ListAddress,
  courseList,
  courseSearch,
  filterableProductList,
  productList,
  productSearch,
  readAddress,
} from './app/rules/list-address.ts';
import type { ArticleService } from './app/services/article.service.ts';
import type { CourseService } from './app/services/course.service.ts';
import type { ProductService } from './app/services/product.service.ts';
import type { CoursePage } from './app/services/records/course.ts';
import type { ProductPage } from './app/services/records/product.ts';
import { articleWish, courseFilter, productFilter } from './app/services/requests.ts';
import type { SiteService } from './app/services/site.service.ts';
import type { Markup } from './markup.ts';
import * as openings from './openings.ts';

/**
 * Runs in the head of the served page, before any script of the application: asks for the answer that the first view waits
 * for, shows the page's opening in the frame, and fetches the opened screen's scripts.
 */
export function startEarly(scripts: Record<string, string[]>, backEnd: string): void {
  const [, area, screen = ''] = location.pathname.split('/');
  const { request, opening } = (firstViews[`${area}/${screen}`] ?? firstViews[area])?.(screen) ?? {};
  // Members ask with their token, which takes the application itself.
  if (!request || !storage.get(markerEntry)) {
    Promise.resolve(request && ask(backEnd, request))
      .then((data) => show(opening?.(data as never)))
      .catch(leaveToApplication);
  }
  // They would take the line from what the opening waits for, and are of no use before the main script has come.
  typeface.then(() => (scripts[`${area}/${screen}`] ?? scripts[area])?.forEach(preload)).catch(leaveToApplication);
}

/** All of this is only a head start: what goes wrong here, the application meets again and explains. */
const leaveToApplication = () => undefined;

/** The frame stands, and the site's typeface is there or will not come. */
const typeface = new Promise((parsed) => document.addEventListener('readystatechange', parsed, { once: true }))
  .then(() => document.fonts.load('1em "Vazirmatn Variable"', 'ک1'))
  .catch(leaveToApplication);

function preload(file: string): void {
  const link = { rel: 'modulepreload', href: `/${file}`, fetchPriority: 'low' };
  document.head.append(Object.assign(document.createElement('link'), link));
}

/** Answers what was found, and leaves the whole answer for the application's first call that asks the same. */
async function ask(backEnd: string, { operation, query = '', body }: FirstRequest): Promise<unknown> {
  const url = `/api/${operation}${query}`;
  const post = { method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } };
  const answer = fetch(backEnd + url, body ? post : undefined)
    .then((response) => (response.ok ? response.json() : null))
    .catch(() => null);
  Object.assign(globalThis, { earlyAnswer: { url, body, answer } });
  const { status, data } = await answer;
  if (status !== 'Success') throw new Error(status);
  return data;
}

function show(opening: Markup | void): void {
  if (!opening) return;
  // Its pictures set out at once; its words wait for the typeface, so that they stand where they will stay.
  const content = Object.assign(document.createElement('div'), { innerHTML: opening.source });
  void typeface.then(() => document.querySelector('#frame .opening')?.append(content));
}

type Operation =
  | `Article/${keyof ArticleService}`
  | `Course/${keyof CourseService}`
  | `Product/${keyof ProductService}`
  | `Site/${keyof SiteService}`;

interface FirstRequest {
  operation: Operation;
  query?: string;
  /** None for what is only read. */
  body?: unknown;
}

interface FirstView {
  request?: FirstRequest;
  /** Is given what the request found. */
  opening?: (data: never) => Markup | void;
}

const school = (): FirstView => ({ request: { operation: 'Course/GetHomeNewCourses', query: '?count=9' } });

const item =
  (operation: Operation, opening: FirstView['opening']) =>
  (screen: string): FirstView => {
    const id = parseInt(screen, 10);
    return id > 0 ? { request: { operation, body: id }, opening } : {};
  };

/** A list asks for what its address says. */
const list = (operation: Operation, address: ListAddress) => (): FirstView => {
  const query = new URLSearchParams(location.search);
  const texts = Object.fromEntries([...query.keys()].map((name) => [name, query.getAll(name)]));
  const wish = readAddress(texts, address);
  const filter = operation.startsWith('Course') ? courseFilter : productFilter;
  const request = { operation, body: filter(wish.isFiltered, wish) };
  return { request, opening: address.isSearch ? openings.search : fetchFirstPicture };
};

function fetchFirstPicture(page: CoursePage | ProductPage): void {
  const src = 'courses' in page ? page.courses?.[0]?.imageUrl : page.products?.[0]?.imageName;
  if (src) Object.assign(new Image(), { fetchPriority: 'high', src });
}

function articles(): FirstView {
  const { isShop, filter } = articleWish(Object.fromEntries(new URLSearchParams(location.search)));
  const operation = `Article/Get${isShop ? 'Product' : ''}ArticlesByFilter` as const;
  return { request: { operation, body: filter }, opening: openings.articles };
}

/** By an address's first two words, or by its first one where an id follows. */
const firstViews: Record<string, ((screen: string) => FirstView) | undefined> = {
  '/': school,
  'Home/': school,
  'Home/Search': list('Course/GetCoursesByFilter', courseSearch),
  'Course/NewCourses': list('Course/GetHomeNewCoursesByFilter', courseList),
  'Course/OffPricedCourses': list('Course/GetHomeOffPricedCoursesByFilter', courseList),
  'Course/FreeCourses': list('Course/GetHomeTopViewedCoursesByFilter', courseList),
  'Article/': articles,
  'Product/': () => ({ request: { operation: 'Site/GetSliders' }, opening: openings.shop }),
  'Product/Search': list('Product/GetProductsByFilter', productSearch),
  'Products/SpecialProducts': list('Product/GetHomeSpecialProductsByFilter', filterableProductList),
  'Products/TopProducts': list('Product/GetHomeTopProductsByFilter', filterableProductList),
  'Products/TopViewedProducts': list('Product/GetHomeTopViewedProductsByFilter', productList),
  'Products/NewProducts': list('Product/GetHomeNewProductsByFilter', productList),
  'Products/OffPricedProducts': list('Product/GetHomeOffPricedProductsByFilter', productList),
  c: item('Course/GetCourseDetailById', openings.course),
  p: item('Product/GetProductDetailById', openings.product),
  a: item('Article/GetArticleDetailById', openings.article),
  pa: item('Article/GetProductArticleDetailById', openings.productArticle),
  'CommonQuestions/': () => ({
    request: { operation: 'Site/GetAllCommonQuestions', body: { responseType: 'json' } },
    opening: openings.commonQuestions,
  }),
  'About/': () => ({ opening: openings.about }),
  'PrivacyPolicy/': () => ({ opening: openings.privacyPolicy }),
  'PayRules/': () => ({ opening: openings.payRules }),
  'RurudeRira/': () => ({ opening: openings.roadMap }),
};
