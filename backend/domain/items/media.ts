/*
 * Narrows the general course and product lists to items with at least one part in the wanted
 * state, then adds those parts to each card from the store. The list builders are called in steps:
 * the kind of part is fixed when the module loads, the state next, and the filter comes with each
 * request. The switch at the end changes the same stored parts, so the next list already shows the
 * new state.
 */
import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { ProductFilter } from '../../../src/app/services/records/product.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { StoredProduct } from '../../store/products.ts';
import { holder } from '../access/audience.ts';
import { success } from '../common/answers.ts';
import { byId } from '../common/records.ts';
import { allCourses } from '../courses/lists.ts';
import { allProducts } from '../products/lists.ts';
import { type Part, partById, type PartList } from './parts.ts';
import { videoFolder } from './video-folders.ts';
import { addressed } from './videos.ts';

/** For admins: the courses and products that have videos or images in one state, each with just those. */

const inState = <Each extends Part>(parts: Each[], isActive: boolean): Each[] =>
  parts.filter((part) => part.isActive === isActive);

const coursesWith =
  (parts: 'lessons' | 'images', name: 'courseVideos' | 'courseImages') =>
  (isActive: boolean) =>
  (filter: CourseFilter) => {
    const answer = allCourses((course) => inState<Part>(course[parts], isActive).length > 0)(filter);
    // An answer without a list, such as NotFound when no course matches, goes to the caller as it
    // is.
    if (answer.status !== 'Success') return answer;
    // The parts come from the stored course, by the card's id, and are filtered again: the
    // condition above only chose the courses and still lets their other parts through.
    const courses = answer.data.courses.map((card) => ({
      ...card,
      [name]: inState<Part>(byId(store.courses, card.id)[parts], isActive),
    }));
    // Clients put a slash between the folder and a file's name.
    return success({ ...answer.data, courses, folder: videoFolder('course').slice(0, -1) });
  };

export const coursesWithVideos = coursesWith('lessons', 'courseVideos');
export const coursesWithImages = coursesWith('images', 'courseImages');

/**
 * Each product passes through partsOf twice, once to be chosen and once to be listed, so partsOf
 * must keep isActive as stored and must not alter the product.
 */
const productsWith =
  (name: 'productVideos' | 'productImages', partsOf: (product: StoredProduct) => Part[]) =>
  (isActive: boolean) =>
  (filter: ProductFilter) => {
    const answer = allProducts((product) => inState(partsOf(product), isActive).length > 0)(filter);
    if (answer.status !== 'Success') return answer;
    const products = answer.data.products.map((card) => ({
      ...card,
      [name]: inState(partsOf(byId(store.products, card.id)), isActive),
    }));
    return success({ ...answer.data, products });
  };

/** These lists name no folder, so their addresses are complete. */
export const productsWithVideos = productsWith('productVideos', ({ videos }) =>
  videos.map((video) => addressed('product', video)),
);
export const productsWithImages = productsWith('productImages', ({ images }) => images);

/**
 * The part is changed in place, so the list's `of` has to return the stored objects and not
 * copies. An id that no item of this kind has ends the operation before anything changes.
 */
export const switchPart = <K extends Kind, Each extends Part>(list: PartList<K, Each>, isActive: boolean) =>
  holder(['Admin'], (id: number) => {
    partById(list, id).part.isActive = isActive;
    return success();
  });
