import { mediaStateOperations } from '../../src/app/services/operations/media-states.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { courseGallery, lessonList } from '../domain/courses/parts.ts';
import {
  coursesWithImages,
  coursesWithVideos,
  productsWithImages,
  productsWithVideos,
  switchPart,
} from '../domain/items/media.ts';
import { productGallery, productVideoList } from '../domain/products/parts.ts';

/** The stand-in announces nothing, so a video is activated alike with and without publishing. */
export const mediaStates: Handlers<typeof mediaStateOperations> = {
  Course: {
    GetActiveVideoCoursesByFilter: holder(['Admin'], coursesWithVideos(true)),
    GetDeActiveVideoCoursesByFilter: holder(['Admin'], coursesWithVideos(false)),
    ActiveCourseVideoById: switchPart(lessonList, true),
    ActiveCourseVideoByIdNoShare: switchPart(lessonList, true),
    DeActiveCourseVideoById: switchPart(lessonList, false),

    GetActiveImageCoursesByFilter: holder(['Admin'], coursesWithImages(true)),
    GetDeActiveImageCoursesByFilter: holder(['Admin'], coursesWithImages(false)),
    ActiveCourseImageById: switchPart(courseGallery, true),
    DeActiveCourseImageById: switchPart(courseGallery, false),
  },
  Product: {
    GetActiveVideoProductsByFilter: holder(['Admin'], productsWithVideos(true)),
    GetDeActiveVideoProductsByFilter: holder(['Admin'], productsWithVideos(false)),
    ActiveProductVideoById: switchPart(productVideoList, true),
    ActiveProductVideoByIdNoShare: switchPart(productVideoList, true),
    DeActiveProductVideoById: switchPart(productVideoList, false),

    GetActiveImageProductsByFilter: holder(['Admin'], productsWithImages(true)),
    GetDeActiveImageProductsByFilter: holder(['Admin'], productsWithImages(false)),
    ActiveProductImageById: switchPart(productGallery, true),
    DeActiveProductImageById: switchPart(productGallery, false),
  },
};
