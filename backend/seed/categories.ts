/*
 * Builds one category tree for courses and one for products when the module loads. Each tree is a
 * flat list, roots first, whose children point to their root by parentId. Seed items look
 * categories up by title, and the record functions give out the same entries under the id name
 * that their kind uses.
 */
import type { CourseCategoryRequest } from '../../src/app/services/records/course.ts';
import type { ProductCategoryRequest } from '../../src/app/services/records/product.ts';
import type { Kind } from '../store/common.ts';
import { split } from './common.ts';
import { courseCategories, productCategories, roots } from './content/categories.ts';

interface Category {
  id: number;
  title: string;
  urlTitle: string;
  parentId: 1 | 2 | 3 | null;
  about: string;
}

const pictureOf = (name: string): string => `/assets/images/category/${name}.webp`;

/** The three roots and, numbered after them, what belongs to each. */
function tree(texts: typeof courseCategories): Category[] {
  // Children are numbered in the order of roots and texts, from 4 with three roots, so inserting a
  // text shifts the ids after it.
  const children = roots.flatMap(({ id, field }) => texts[field].map((text) => ({ parentId: id, text })));
  return [
    ...roots.map(({ id, title, field }) => ({
      id,
      title,
      urlTitle: pictureOf(`${field}/1`),
      parentId: null,
      about: '',
    })),
    ...children.map(({ parentId, text: [title, picture, about] }, index) => ({
      id: roots.length + 1 + index,
      title,
      urlTitle: pictureOf(picture),
      parentId,
      about,
    })),
  ];
}

/**
 * Both trees count from the same start, so an id identifies a category only together with its
 * kind.
 */
const categories: Record<Kind, Category[]> = { course: tree(courseCategories), product: tree(productCategories) };

/** The categories that a content table names by their titles. */
export const categoriesOf = (kind: Kind, titles: string): Category[] =>
  split(titles).map((title) => categories[kind].find((category) => category.title === title)!);

/**
 * about is taken out here just to keep it off the record.
 */
export const courseCategoryRecords = (): CourseCategoryRequest[] =>
  categories.course.map(({ id, about, ...category }) => ({ courseCategoryId: id, ...category }));

export const productCategoryRecords = (): ProductCategoryRequest[] =>
  categories.product.map(({ id, about, ...category }) => ({ productCategoryId: id, ...category }));
