/*
 * Hands the like, view and rating operations of courses and products to two handler sets that
 * markHandlers builds. Both sets have the same members, so the kind given to the factory is what
 * separates them, and no role is named here.
 */
import { markOperations } from '../../src/app/services/operations/marks.ts';
import type { Handlers } from '../domain/access/audience.ts';
import { markHandlers } from '../domain/marks/marks.ts';

const course = markHandlers('course');
const product = markHandlers('product');

export const marks: Handlers<typeof markOperations> = {
  Course: {
    AddOrUpdateUserLikedCourse: course.like,
    GetCourseDetailUserLikedById: course.liked,
    AddOrUpdateUserViewedCourse: course.view,
    GetCourseDetailViewedShowById: course.viewCount,
    CheckUserCourseRating: course.checkRating,
    AddUserCourseRating: course.rate,
  },
  Product: {
    AddOrUpdateUserLikedProduct: product.like,
    GetProductDetailUserLikedById: product.liked,
    AddOrUpdateUserViewedProduct: product.view,
    GetProductDetailViewedShowById: product.viewCount,
    CheckUserProductRating: product.checkRating,
    AddUserProductRating: product.rate,
  },
};
