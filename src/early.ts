import { markerEntry } from './app/core/session/session-entries.ts';
import { storage } from './app/core/device/storage.ts';
import {
  type ListAddress,
  courseList,
  courseSearch,
  filterableProductList,
  productList,
  productSearch,
  readAddress,
} from './app/rules/list-address.ts';
import { slidesFor } from './app/rules/slides.ts';
import type { ArticleService } from './app/services/article.service.ts';
import type { CourseService } from './app/services/course.service.ts';
import type { ProductService } from './app/services/product.service.ts';
import type { ArticlePage } from './app/services/records/article.ts';
import type { CoursePage } from './app/services/records/course.ts';
import type { ProductPage } from './app/services/records/product.ts';
import type { SliderRequest } from './app/services/records/site.ts';
import { keepThisReturn } from './app/shared/payment/kept-returns.ts';
import { articleWish, courseFilter, productFilter } from './app/services/requests.ts';
import type { SiteService } from './app/services/site.service.ts';
import type * as Openings from './openings.ts';

/**
 * Runs in the head of the served page, before any script of the application: asks for the data of the first view, shows
 * the page's opening (see openings.ts) in `#frame`, and fetches the screen's scripts. A payer's return is noted even before.
 * Keep it small: the first paint and the first request wait for it. That is why the openings are a script of their own, loaded beside that request.
 */
export function startEarly(scripts: Record<string, string[]>, fonts: string[], backEnd: string): void {
  keepThisReturn();
  const [, area, screen = ''] = location.pathname.split('/');
  const { request, picture, opening } = (firstViews[`${area}/${screen}`] ?? firstViews[area])?.(screen) ?? {};
  // Members ask with their token, which takes the application itself.
  if (!request || !storage.get(markerEntry)) {
    const found = Promise.resolve(request && ask(backEnd, request)) as Promise<never>;
    found.then((data) => fetchPicture(picture?.(data))).catch(leaveToApplication);
    if (opening) show(opening, found).catch(leaveToApplication);
  }
  // A preload of the typeface delays the first paint a little: worth it only where the typeface can be there by then.
  if (performance.now() < fastArrival)
    for (const href of fonts) link({ rel: 'preload', as: 'font', crossOrigin: '', href });
  // Last, the screen's scripts: they would slow down what the opening needs, and nothing uses them before the main one.
  typeface.then(() => (scripts[`${area}/${screen}`] ?? scripts[area])?.forEach(preload)).catch(leaveToApplication);
}

/** A page that arrives within so many milliseconds came from the cache or over a good connection. */
const fastArrival = 400;

/** Failures are ignored: all of this is only a head start, and the application will meet them again and tell. */
const leaveToApplication = () => undefined;

/** Ends when the page's HTML is complete, and its typeface has loaded or failed. */
const typeface = new Promise((parsed) => document.addEventListener('readystatechange', parsed, { once: true }))
  .then(() => document.fonts.load('1em "Vazirmatn Variable"', 'ک1'))
  .catch(leaveToApplication);

const link = (attributes: Partial<HTMLLinkElement>) =>
  document.head.append(Object.assign(document.createElement('link'), attributes));

const preload = (file: string) => link({ rel: 'modulepreload', href: `/${file}`, fetchPriority: 'low' });

/** Answers what was found, and leaves the whole answer for the application's first equal call: core/network/early-answer.ts. */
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

function fetchPicture(src: string | undefined): void {
  if (src) Object.assign(new Image(), { fetchPriority: 'high', src });
}

/** Waits for the typeface too: if that came later, the words would move. */
async function show(opening: keyof typeof Openings, found: Promise<never>): Promise<void> {
  const [openings, data] = await Promise.all([import('./openings.ts'), found, typeface]);
  document
    .querySelector('#frame .opening')
    ?.insertAdjacentHTML('beforeend', `<div>${openings[opening](data).source}</div>`);
}

/** Each written out in quotation marks: the build puts its address in the place (scripts/early-script.ts). */
type Operation =
  | `Article/${keyof ArticleService}`
  | `Course/${keyof CourseService}`
  | `Product/${keyof ProductService}`
  | `Site/${keyof SiteService}`;

interface FirstRequest {
  operation: Operation;
  query?: string;
  /** Makes it a POST. */
  body?: unknown;
}

interface FirstView {
  request?: FirstRequest;
  /** The address of its largest picture, from what the request found. */
  picture?: (data: never) => string | undefined;
  opening?: keyof typeof Openings;
}

const pictureOf = (item?: { imageUrl: string } | { imageName: string }) =>
  item && ('imageUrl' in item ? item.imageUrl : item.imageName);
const logo = () => '/assets/images/account.png';

const school = (): FirstView => ({ request: { operation: 'Course/GetHomeNewCourses', query: '?count=9' } });

const item =
  (operation: Operation, opening: FirstView['opening']) =>
  (screen: string): FirstView => {
    const id = parseInt(screen, 10);
    return id > 0 ? { request: { operation, body: id }, picture: pictureOf, opening } : {};
  };

/** A list asks for what its address says. */
const list = (operation: Operation, address: ListAddress) => (): FirstView => {
  const query = new URLSearchParams(location.search);
  const texts = Object.fromEntries([...query.keys()].map((name) => [name, query.getAll(name)]));
  const wish = readAddress(texts, address);
  const filter = location.pathname.startsWith('/Product') ? productFilter : courseFilter;
  const request = { operation, body: filter(wish.isFiltered, wish) };
  const picture = (page: CoursePage | ProductPage) => pictureOf('courses' in page ? page.courses[0] : page.products[0]);
  return { request, picture, opening: address.isSearch ? 'search' : undefined };
};

function articles(): FirstView {
  const { isShop, filter } = articleWish(Object.fromEntries(new URLSearchParams(location.search)));
  const operation = isShop ? 'Article/GetProductArticlesByFilter' : 'Article/GetArticlesByFilter';
  const picture = (page: ArticlePage) => pictureOf(page.articles[0]);
  return { request: { operation, body: filter }, picture, opening: 'articles' };
}

const shop = (): FirstView => ({
  request: { operation: 'Site/GetSliders' },
  picture: (slides: SliderRequest[]) => slidesFor(slides, 'product', innerWidth > 600)[0]?.picture,
  opening: 'shop',
});

/** By an address's first two words, or by its first one where an id follows. */
const firstViews: Record<string, ((screen: string) => FirstView) | undefined> = {
  '/': school,
  'Home/': school,
  'Home/Search': list('Course/GetCoursesByFilter', courseSearch),
  'Course/NewCourses': list('Course/GetHomeNewCoursesByFilter', courseList),
  'Course/OffPricedCourses': list('Course/GetHomeOffPricedCoursesByFilter', courseList),
  'Course/FreeCourses': list('Course/GetHomeTopViewedCoursesByFilter', courseList),
  'Article/': articles,
  'Product/': shop,
  'Product/Search': list('Product/GetProductsByFilter', productSearch),
  'Products/SpecialProducts': list('Product/GetHomeSpecialProductsByFilter', filterableProductList),
  'Products/TopProducts': list('Product/GetHomeTopProductsByFilter', filterableProductList),
  'Products/TopViewedProducts': list('Product/GetHomeTopViewedProductsByFilter', productList),
  'Products/NewProducts': list('Product/GetHomeNewProductsByFilter', productList),
  'Products/OffPricedProducts': list('Product/GetHomeOffPricedProductsByFilter', productList),
  c: item('Course/GetCourseDetailById', 'course'),
  p: item('Product/GetProductDetailById', 'product'),
  a: item('Article/GetArticleDetailById', 'article'),
  pa: item('Article/GetProductArticleDetailById', 'productArticle'),
  'CommonQuestions/': () => ({
    request: { operation: 'Site/GetAllCommonQuestions', body: { responseType: 'json' } },
    opening: 'commonQuestions',
  }),
  'About/': () => ({ picture: logo, opening: 'about' }),
  'PrivacyPolicy/': () => ({ picture: logo, opening: 'privacyPolicy' }),
  'PayRules/': () => ({ opening: 'payRules' }),
  'RurudeRira/': () => ({ opening: 'roadMap' }),
};
