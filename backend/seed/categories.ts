import type { CourseCategoryRequest } from '../../src/app/services/records/course.ts';
import type { ProductCategoryRequest } from '../../src/app/services/records/product.ts';
import { split } from './common.ts';
import { courseCategories, productCategories, roots, type CategoryText } from './content/categories.ts';

interface Category {
  id: number;
  title: string;
  urlTitle: string;
  parentId: 1 | 2 | 3 | null;
  about: string;
}

/** The three roots and, numbered after them, what belongs to each. */
function tree(texts: typeof courseCategories): Category[] {
  const picture = (folder: string, number: number) => `/assets/images/category/${folder}/${number}.webp`;
  const children = roots.flatMap(({ id: parentId, folder }) =>
    texts[folder].map(([title, number, about]: CategoryText) => ({
      title,
      urlTitle: picture(folder, number),
      parentId,
      about,
    })),
  );
  return [
    ...roots.map(({ id, title, folder }) => ({ id, title, urlTitle: picture(folder, 1), parentId: null, about: '' })),
    ...children.map((child, index) => ({ id: roots.length + 1 + index, ...child })),
  ];
}

export const categories = { course: tree(courseCategories), product: tree(productCategories) };

/** The categories that a content table names by their titles. */
export const categoriesOf = (kind: keyof typeof categories, titles: string): Category[] =>
  split(titles).map((title) => categories[kind].find((category) => category.title === title)!);

export const courseCategoryRecords = (): CourseCategoryRequest[] =>
  categories.course.map(({ id, about, ...category }) => ({ courseCategoryId: id, ...category }));

export const productCategoryRecords = (): ProductCategoryRequest[] =>
  categories.product.map(({ id, about, ...category }) => ({ productCategoryId: id, ...category }));
