import { json } from '../contract.ts';
import type { CourseFilter, CoursePage } from '../records/course.ts';
import type { ProductFilter, ProductPage } from '../records/product.ts';

/** What admins decide about the videos and images of courses and products; the numbers are the ids of these. */
export const mediaStateOperations = {
  Course: {
    GetActiveVideoCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetDeActiveVideoCoursesByFilter: json<CourseFilter, CoursePage>(),
    ActiveCourseVideoById: json<number>(),
    ActiveCourseVideoByIdNoShare: json<number>(),
    DeActiveCourseVideoById: json<number>(),

    GetActiveImageCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetDeActiveImageCoursesByFilter: json<CourseFilter, CoursePage>(),
    ActiveCourseImageById: json<number>(),
    DeActiveCourseImageById: json<number>(),
  },
  Product: {
    GetActiveVideoProductsByFilter: json<ProductFilter, ProductPage>(),
    GetDeActiveVideoProductsByFilter: json<ProductFilter, ProductPage>(),
    ActiveProductVideoById: json<number>(),
    ActiveProductVideoByIdNoShare: json<number>(),
    DeActiveProductVideoById: json<number>(),

    GetActiveImageProductsByFilter: json<ProductFilter, ProductPage>(),
    GetDeActiveImageProductsByFilter: json<ProductFilter, ProductPage>(),
    ActiveProductImageById: json<number>(),
    DeActiveProductImageById: json<number>(),
  },
};
