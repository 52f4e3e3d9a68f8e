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
import { articleWish, courseFilter, productFilter } from './app/services/requests.ts';
import type { SiteService } from './app/services/site.service.ts';

/**
 * Runs in the head of the served page, before any script of the application: asks for the answer that the first view waits
 * for, and for its picture, and then for the opened screen's scripts.
 */
export function startEarly(scripts: Record<string, string[]>, backEnd: string): void {
  const [, area, screen = ''] = location.pathname.split('/');
  const request = firstRequests[`${area}/${screen}`]?.() ?? itemRequest(area, parseInt(screen, 10));
  // Members ask with their token, which takes the application itself.
  if (request && !storage.get(markerEntry)) {
    const { operation, query = '', body } = request;
    const url = `/api/${operation}${query}`;
    const post = { method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } };
    const answer = fetch(backEnd + url, body ? post : undefined)
      .then((response) => (response.ok ? response.json() : null))
      .then((answer) => {
        showPicture(answer?.data);
        return answer;
      })
      .catch(() => null);
    Object.assign(globalThis, { earlyAnswer: { url, body, answer } });
  }
  // These two open with the logo.
  if (area === 'About' || area === 'PrivacyPolicy') new Image().src = '/assets/images/account.png';
  // A browser has few connections to a site: the many small scripts queue up behind what the first view waits for.
  for (const file of scripts[`${area}/${screen}`] ?? scripts[area] ?? []) {
    const link = document.createElement('link');
    link.rel = 'modulepreload';
    link.href = `/${file}`;
    link.fetchPriority = 'low';
    document.head.append(link);
  }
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

const school = (): FirstRequest => ({ operation: 'Course/GetHomeNewCourses', query: '?count=9' });

/** A list asks for what its address says. */
const list = (operation: Operation, address: ListAddress) => (): FirstRequest => {
  const query = new URLSearchParams(location.search);
  const texts = Object.fromEntries([...query.keys()].map((name) => [name, query.getAll(name)]));
  const wish = readAddress(texts, address);
  const filter = operation.startsWith('Course') ? courseFilter : productFilter;
  return { operation, body: filter(wish.isFiltered, wish) };
};

function articles(): FirstRequest {
  const { isShop, filter } = articleWish(Object.fromEntries(new URLSearchParams(location.search)));
  return { operation: `Article/Get${isShop ? 'Product' : ''}ArticlesByFilter`, body: filter };
}

const firstRequests: Record<string, () => FirstRequest> = {
  '/': school,
  'Home/': school,
  'Home/Search': list('Course/GetCoursesByFilter', courseSearch),
  'Course/NewCourses': list('Course/GetHomeNewCoursesByFilter', courseList),
  'Course/OffPricedCourses': list('Course/GetHomeOffPricedCoursesByFilter', courseList),
  'Course/FreeCourses': list('Course/GetHomeTopViewedCoursesByFilter', courseList),
  'CommonQuestions/': () => ({ operation: 'Site/GetAllCommonQuestions', body: { responseType: 'json' } }),
  'Article/': articles,
  'Product/': () => ({ operation: 'Site/GetSliders' }),
  'Product/Search': list('Product/GetProductsByFilter', productSearch),
  'Products/SpecialProducts': list('Product/GetHomeSpecialProductsByFilter', filterableProductList),
  'Products/TopProducts': list('Product/GetHomeTopProductsByFilter', filterableProductList),
  'Products/TopViewedProducts': list('Product/GetHomeTopViewedProductsByFilter', productList),
  'Products/NewProducts': list('Product/GetHomeNewProductsByFilter', productList),
  'Products/OffPricedProducts': list('Product/GetHomeOffPricedProductsByFilter', productList),
};

function itemRequest(area: string, id: number): FirstRequest | undefined {
  if (!(id > 0)) return undefined;
  if (area === 'c') return { operation: 'Course/GetCourseDetailById', body: id };
  if (area === 'p') return { operation: 'Product/GetProductDetailById', body: id };
  if (area === 'a') return { operation: 'Article/GetArticleDetailById', body: id };
  if (area === 'pa') return { operation: 'Article/GetProductArticleDetailById', body: id };
  return undefined;
}

type Pictured = Partial<Record<'imageUrl' | 'imageName' | 'imageNamePhone', string>> & { isProduct?: boolean };
type Answered = Pictured & Partial<Record<'courses' | 'products' | 'articles', Pictured[]>>;

/**
 * The picture of an item, or of a list's first one, is only fetched; the shop's first slide shows at once, in the frame that
 * stands until the page does.
 */
function showPicture(data: Answered | Pictured[] | undefined): void {
  const name = innerWidth > 600 ? 'imageName' : 'imageNamePhone';
  const item = Array.isArray(data) ? undefined : ((data?.courses ?? data?.products ?? data?.articles)?.[0] ?? data);
  const picture = Array.isArray(data)
    ? data.find((slide) => slide.isProduct && slide[name])?.[name]
    : (item?.imageUrl ?? item?.imageName);
  if (!picture) return;
  const opening = Array.isArray(data) ? document.querySelector<HTMLImageElement>('#opening') : null;
  Object.assign(opening ?? new Image(), { fetchPriority: 'high', src: picture });
}
