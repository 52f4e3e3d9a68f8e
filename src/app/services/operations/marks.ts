/*
 * Describes the likes, views and ratings that users leave on courses and products, and the numbers
 * read back for them.
 */
import { json, options } from '../contract.ts';
import type { CourseRate } from '../records/course.ts';
import type { ProductRate } from '../records/product.ts';

/**
 * The like flag travels with the id, so { id: 7, like: true } and { id: 7, like: false } go
 * through the same operation.
 */
export const markOperations = {
  Course: {
    AddOrUpdateUserLikedCourse: options<{ id: number; like: boolean }>(),
    AddOrUpdateUserViewedCourse: options<{ id: number }>(),
    AddUserCourseRating: json<CourseRate>(),
    CheckUserCourseRating: options<{ id: number }>(),
    GetCourseDetailUserLikedById: json<number, number>(),
    GetCourseDetailViewedShowById: json<number, number>(),
  },
  Product: {
    AddOrUpdateUserLikedProduct: options<{ id: number; like: boolean }>(),
    AddOrUpdateUserViewedProduct: options<{ id: number }>(),
    AddUserProductRating: json<ProductRate>(),
    CheckUserProductRating: options<{ id: number }>(),
    GetProductDetailUserLikedById: json<number, number>(),
    GetProductDetailViewedShowById: json<number, number>(),
  },
};
