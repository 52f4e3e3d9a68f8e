/*
 * Turns the data of a first view into HTML. early.ts loads this module on demand, picks an export
 * by the name in its `firstViews`, calls it with what the request found and inserts the `source`
 * of the result, so renaming an export means renaming it there. The exports are put together from
 * small shared pieces: blank room, grey blocks, pictures, cards and headed sides. Plain values
 * pass through `html` and are escaped, while nested `Markup` goes in as it is.
 */
import articleSheet from './app/pages/article/article-by-id.css';
import articlesSheet from './app/pages/article/article.css';
import questionsSheet from './app/pages/common-questions/common-questions.css';
import courseSheet from './app/pages/course-by-id/course-by-id.css';
import courseHeadSheet from './app/pages/course-by-id/course-head.css';
import payRulesText from './app/pages/pay-rules/pay-rules-text.html';
import payRulesSheet from './app/pages/pay-rules/pay-rules.css';
import privacyText from './app/pages/privacy-policy/privacy-text.html';
import productSheet from './app/pages/product-by-id/product-by-id.css';
import picturesSheet from './app/pages/product-by-id/product-pictures.css';
import roadSheet from './app/pages/rurude-rira/rurude-rira.css';
import { steps } from './app/pages/rurude-rira/steps.ts';
import { slidesFor } from './app/rules/slides.ts';
import type { ArticleDetail, ArticlePage } from './app/services/records/article.ts';
import type { CourseDetail, CoursePage } from './app/services/records/course.ts';
import type { ProductDetail, ProductPage } from './app/services/records/product.ts';
import type { CommonQuestion, SliderRequest } from './app/services/records/site.ts';
import cardSheet from './app/shared/cards/item-card.css';
import informationSheet from './app/shared/information/information.css';
import proseSheet from './app/shared/information/prose.css';
import gridSheet from './app/shared/lists/card-grid.css';
import slidesSheet from './app/shared/sections/slides.css';
import { Markup, html, styledBy } from './markup.ts';
import { settings } from './settings.ts';

/*
 * An "opening" is the beginning of a page as plain HTML, which the served page shows in its `#frame` while the
 * application is on its way: what can be read and seen of the first view, and room for what must be pressed. It uses the
 * page's own style sheets, so that nothing jumps when the page takes over; e2e/openings.spec.ts compares the two.
 */

const categories = html`
  <div class="categories"></div>
`;
/**
 * Holds the place of something not drawn yet. The heights passed in are measures of the real page:
 * when its layout changes, they must follow, or the content below jumps.
 */
const room = (height: number) => html`
  <div style="height: ${height}px"></div>
`;
/**
 * Unlike `room`, the height is a minimum, so the block can still stretch with its surroundings.
 */
const bone = (height: number) => html`
  <div class="bone" style="min-height: ${height}px"></div>
`;
/**
 * The address is escaped like other text: an `&` in it is written as `&#38;`, which the browser
 * reads back as `&`, so the same file is requested.
 */
const picture = (address: string, look = '') => html`
  <img class="${look}" src="${address}" alt="" fetchpriority="high" />
`;

export function shop(slides: SliderRequest[]): Markup {
  // The same choice as in early.ts, which fetches this slide's picture ahead; if the two differed,
  // that download would be wasted.
  const [first] = slidesFor(slides, 'product', innerWidth > 600);
  // With no slide to show, the markup is empty rather than missing, since the caller reads its
  // `source`.
  if (!first) return html``;
  return html`
    <div class="column">
      ${styledBy(slidesSheet)}
      <figure>
        ${picture(first.picture)}
        <figcaption><span class="cut">${first.title}</span></figcaption>
      </figure>
    </div>
  `;
}

/**
 * No Angular runs here: `app-course-head` is a bare element that lets the style sheets find the
 * structure they expect. Both sheets share one style element, and so one scope.
 */
export const course = ({ name, imageUrl }: CourseDetail) => html`
  ${categories} ${styledBy(courseSheet, courseHeadSheet)}
  <div class="column course">
    <app-course-head>
      <section class="card">
        <h2>${name}</h2>
        <div class="intro">${picture(imageUrl)}</div>
      </section>
    </app-course-head>
  </div>
`;

export const product = ({ name, imageName }: ProductDetail) => html`
  ${categories} ${styledBy(productSheet, picturesSheet)}
  <div class="product">
    <div class="pictures">
      <div class="main">${picture(imageName)}</div>
      ${room(68)}
    </div>
    <h2 class="name">${name}</h2>
  </div>
`;

const reading = ({ name, imageUrl }: ArticleDetail, above: Markup) => html`
  ${categories} ${styledBy(articleSheet)}
  <div class="column reading">
    ${above}
    <article class="card">
      <h2>${name}</h2>
      ${picture(imageUrl, 'cover')}
    </article>
  </div>
`;

export const article = (detail: ArticleDetail) => reading(detail, html``);

/** On phones the seller and the article's figures stand above it. */
export const productArticle = (detail: ArticleDetail) => reading(detail, bone(405));

/** Only the first card gets its picture: more of them would hold up the application. */
const cards = (items: { name: string; imageUrl?: string; imageName?: string }[]) => html`
  <app-card-grid>
    ${styledBy(gridSheet)}
    ${items.slice(0, 4).map(
      ({ name, imageUrl, imageName }, index) => html`
        <div>
          ${styledBy(cardSheet)}
          <a>
            ${
              index
                ? html`
                    <div style="aspect-ratio: 1.6; background: var(--sunken)"></div>
                  `
                : picture(imageUrl ?? imageName!)
            }
            <strong class="cut">${name}</strong>
            ${room(82)}
          </a>
        </div>
      `,
    )}
  </app-card-grid>
`;

/**
 * Serves courses and products, told apart by the key `courses`. Of ten items found, `cards` draws
 * four, the first with its picture; an empty list leaves the heading and the room below it.
 */
export const search = (page: CoursePage | ProductPage) => html`
  ${categories}
  <section class="card">
    <h2>${'courses' in page ? 'دوره ها' : 'محصولات'}</h2>
    ${room(151)} ${cards('courses' in page ? page.courses : page.products)}
  </section>
`;

export const articles = (page: ArticlePage) => html`
  ${categories} ${styledBy(articlesSheet)}
  <div class="column">
    ${room(70)}
    <section class="card">
      <header>
        <div>
          <p class="muted">آموزش تیونینگ - توربوشارژ - سوپرشارژ</p>
          <h2>مقاله ها</h2>
        </div>
        ${bone(49)}
      </header>
      <app-pager></app-pager>
      ${cards(page.articles)}
    </section>
  </div>
`;

/**
 * Filters before it cuts: if the first two of six questions are inactive, the other four are
 * drawn. Cutting first would leave two.
 */
export const commonQuestions = (questions: CommonQuestion[]) => html`
  ${categories} ${styledBy(questionsSheet)}
  <div class="column narrow">
    ${questions
      .filter(({ isActive }) => isActive)
      .slice(0, 4)
      .map(
        ({ title, description, link }) => html`
          <article class="card">
            <h2>${title}</h2>
            <p style="padding-inline-start: 30px"><span>${description}</span></p>
            ${room(link ? 36 : 0)}
          </article>
        `,
      )}
  </div>
`;

/**
 * The text skips escaping, so pass only pages bundled with the build, never an answer's content.
 * `replace` fills the first `{{ domain }}` only.
 */
const prose = (text: string) => html`
  <div>${styledBy(proseSheet)} ${new Markup(text.replace('{{ domain }}', settings.domain))}</div>
`;

/** A card of choices, and beside it one to read that opens with the logo. */
const sides = (title: string, choices: number, heading: Markup, text: Markup) => html`
  ${categories} ${styledBy(informationSheet)}
  <div class="sides">
    <div class="card">
      <hgroup><h2>${title}</h2></hgroup>
      ${bone(48 * choices)}
    </div>
    <article class="card">
      <hgroup>${heading}</hgroup>
      <img class="logo" src="/assets/images/account.png" alt="" width="150" height="150" fetchpriority="high" />
      ${text}
    </article>
  </div>
`;

/**
 * The ratio keeps the player's place at any width: 400 pixels wide makes it 228 high.
 */
const video = (label: string) => html`
  <p class="center" style="margin: 8px 0">${label}</p>
  <div class="bone" style="aspect-ratio: 100 / 57"></div>
  ${room(52)}
`;

/**
 * Takes no data: early.ts has no request for this page, so the opening waits only for its script
 * and the typeface. Three choices reserve 3 × 48 = 144 pixels.
 */
export const about = () =>
  sides(
    'درباره کالونمورا',
    3,
    html`
      <p>مرجع اصلی آموزش تیونینگ</p>
      <h2>کالونمورا</h2>
    `,
    video('ویدیو معرفی سایت کالونمورا'),
  );

export const privacyPolicy = () =>
  sides(
    'قوانین کالونمورا',
    2,
    html`
      <p>کالونمورا - مرجع اصلی آموزش تیونینگ</p>
      <h1>سیاست حفظ حریم خصوصی</h1>
    `,
    prose(privacyText),
  );

export const payRules = () => html`
  ${categories} ${styledBy(payRulesSheet)}
  <div class="column">
    <article class="card">
      <h2 class="center">شرايط و قوانین آموزشگاه و فروشگاه کالونمورا</h2>
      ${prose(payRulesText)}
    </article>
  </div>
`;

/**
 * Draws the first step alone, so its number is written out; `steps` must not be empty.
 */
export const roadMap = () => html`
  ${categories} ${styledBy(roadSheet)}
  <div class="column narrow">
    <section class="card center">
      <p class="muted">نقشه ی راه برای موفقیت</p>
      <h2>مسیر تیونر موفق</h2>
      ${video('ویدیو مسیر مکانیک و تیونر موفق')} ${room(8)}
    </section>
  </div>
  <ol>
    <li class="card">
      <div class="head">
        <span class="number">1</span>
        <h3>
          <a>
            <small lang="en">${steps[0].subtitle}</small>
            ${steps[0].title}
          </a>
        </h3>
      </div>
      <p>${steps[0].text}</p>
    </li>
  </ol>
`;
