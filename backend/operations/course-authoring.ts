import { courseAuthoringOperations } from '../../src/app/services/operations/course-authoring.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { discountCourse, discountCourses, removeDiscounts } from '../domain/courses/discounts.ts';
import { fullCourse } from '../domain/courses/records.ts';
import { deleteTestimonial, saveTestimonial, testimonialsOf } from '../domain/courses/testimonials.ts';
import { correctCourse, writeCourse } from '../domain/courses/writing.ts';
import { managed } from '../domain/items/managed.ts';

export const courseAuthoring: Handlers<typeof courseAuthoringOperations> = {
  Course: {
    AddOrUpdateCourse: holder(['Teacher'], writeCourse),
    GetAdminCourseDetailById: holder(['SuperAdmin'], (id, user) => success(fullCourse(managed(user, 'course', id)))),
    AdminUpdateCourse: holder(['SuperAdmin'], correctCourse),

    UpdateCoursePriceByPercent: holder(['Teacher'], discountCourses),
    UpdateCoursePriceByPercent2: holder(['Teacher'], discountCourse),
    RemoveAllTeacherCourseOffPrice: holder(['Teacher'], (_, user) => removeDiscounts(user)),

    GetAdminCourseUserVoices: holder(['SuperAdmin'], testimonialsOf),
    AdminAddOrUpdateUserVoice: holder(['SuperAdmin'], saveTestimonial),
    AdminDeleteUserVoice: holder(['SuperAdmin'], deleteTestimonial),
  },
};
