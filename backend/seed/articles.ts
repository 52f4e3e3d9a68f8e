/*
 * Makes the seed articles from two tables of texts, one for courses and one for products. Author,
 * picture, views and dates follow from an article's place in its table, while the body is drawn
 * with dice seeded by the table's first id.
 */
import type { StoredArticle } from '../store/articles.ts';
import type { Kind } from '../store/common.ts';
import type { User, Vendor } from '../store/people.ts';
import { ago, dice } from './common.ts';
import { articleBodies, articleFrames, type ArticleText, courseArticles, shopArticles } from './content/articles.ts';

const subjects = ['توربو', 'موتور', 'روغن', 'سوخت', 'ریمپ', 'سنسور', 'سوپاپ', 'پیستون', 'اگزوز', 'داینو', 'ترمز'];

const tagsOf = (kind: Kind, text: string): string[] => [
  kind === 'course' ? 'آموزش تیونینگ' : 'راهنمای خرید',
  ...subjects.filter((subject) => text.includes(subject)),
];

/**
 * The authors take turns and mustn't be empty, as index % 0 is NaN and finds nobody. Tag ids are
 * spaced ten apart per article: the third tag of article 101 gets 50_000 + 1010 + 2 = 51_012.
 */
function listOf(kind: Kind, texts: readonly ArticleText[], authors: readonly User[], firstId: number): StoredArticle[] {
  const { pick } = dice(firstId);
  const { opening, closing } = articleFrames[kind];
  return texts.map(([name, text], index) => ({
    id: firstId + index,
    kind,
    authorId: authors[index % authors.length].id,
    name,
    shortDescription: text,
    description: opening + pick(articleBodies) + closing,
    imageUrl: `/assets/images/article/${(index % 8) + 1}.webp`,
    imageNamePNG: `/assets/images/article/${(index % 8) + 1}.webp`,
    viewCount: 120 + index * 37,
    createDate: ago(index * 6 + 2),
    lastUpdateDate: ago(index * 2 + 1),
    isActive: true,
    tags: tagsOf(kind, name + text).map((tag, place) => ({ id: 50_000 + (firstId + index) * 10 + place, name: tag })),
  }));
}

/**
 * Product articles start at 101, which leaves a hundred ids for the course articles.
 */
export function articles(users: readonly User[]): StoredArticle[] {
  const holders = (role: Vendor) => users.filter(({ roles }) => roles[role] === 'Active');
  return [
    ...listOf('course', courseArticles, holders('Teacher'), 1),
    ...listOf('product', shopArticles, holders('Seller'), 101),
  ];
}
