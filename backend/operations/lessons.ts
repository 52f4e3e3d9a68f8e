/*
 * Gives teachers and super admins the same editing of a course's videos and images, with a
 * different reach. Each part list is put into partEditor twice, once with authored and once with
 * managed, and the table pairs the first with the Teacher role and the second with SuperAdmin.
 */
import { lessonOperations } from '../../src/app/services/operations/lessons.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { courseGallery, lessonList } from '../domain/courses/parts.ts';
import { authored, managed } from '../domain/items/managed.ts';
import { partEditor } from '../domain/items/parts.ts';

/**
 * The second argument settles which courses can be touched, so an own editor must not be placed
 * under an admin operation, nor the other way round.
 */
const ownLessons = partEditor(lessonList, authored);
const anyLessons = partEditor(lessonList, managed);
const ownImages = partEditor(courseGallery, authored);
const anyImages = partEditor(courseGallery, managed);

/**
 * Saving needs a small wrapper because the request is one object, while save takes the course id,
 * the part and the user separately; read and remove fit as they are.
 */
export const lessons: Handlers<typeof lessonOperations> = {
  Course: {
    GetTeacherCourseDetailVideosById: holder(['Teacher'], ownLessons.read),
    AddOrUpdateVideo: holder(['Teacher'], ({ courseId, video }, user) => ownLessons.save(courseId, video, user)),
    DeleteVideo: holder(['Teacher'], ownLessons.remove),

    GetAdminCourseDetailVideosById: holder(['SuperAdmin'], anyLessons.read),
    AdminAddOrUpdateVideo: holder(['SuperAdmin'], ({ courseId, video }, user) =>
      anyLessons.save(courseId, video, user),
    ),
    AdminDeleteVideo: holder(['SuperAdmin'], anyLessons.remove),

    GetTeacherCourseDetailImagesById: holder(['Teacher'], ownImages.read),
    AddOrUpdateImage: holder(['Teacher'], ({ courseId, image }, user) => ownImages.save(courseId, image, user)),
    DeleteImage: holder(['Teacher'], ownImages.remove),

    GetAdminCourseDetailImagesById: holder(['SuperAdmin'], anyImages.read),
    AdminAddOrUpdateImage: holder(['SuperAdmin'], ({ courseId, image }, user) => anyImages.save(courseId, image, user)),
    AdminDeleteImage: holder(['SuperAdmin'], anyImages.remove),
  },
};
