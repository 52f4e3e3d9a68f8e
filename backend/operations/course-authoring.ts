/*
 * Connects the writing, discounting and correcting of courses with the domain: teachers write and
 * discount, while correction and testimonials belong to the `SuperAdmin`.
 */
import { courseAuthoringOperations } from '../../src/app/services/operations/course-authoring.ts';
import { type Handlers, holder } from '../domain/access/audience.ts';
import { discountCourse, discountCourses, removeDiscounts } from '../domain/courses/discounts.ts';
import { courseReads } from '../domain/courses/reads.ts';
import { deleteTestimonial, saveTestimonial, testimonialsOf } from '../domain/courses/testimonials.ts';
import { correctCourse, writeCourse } from '../domain/courses/writing.ts';

/**
 * The two percent operations differ by one digit: the plain one runs `discountCourses`, the one
 * ending in 2 `discountCourse`. `removeDiscounts` gets just the user, so nothing in the request
 * can influence whose discounts go.
 */
export const courseAuthoring: Handlers<typeof courseAuthoringOperations> = {
  Course: {
    AddOrUpdateCourse: holder(['Teacher'], writeCourse),
    GetAdminCourseDetailById: holder(['SuperAdmin'], courseReads.whole),
    AdminUpdateCourse: holder(['SuperAdmin'], correctCourse),

    UpdateCoursePriceByPercent: holder(['Teacher'], discountCourses),
    UpdateCoursePriceByPercent2: holder(['Teacher'], discountCourse),
    RemoveAllTeacherCourseOffPrice: holder(['Teacher'], (_, user) => removeDiscounts(user)),

    GetAdminCourseUserVoices: holder(['SuperAdmin'], testimonialsOf),
    AdminAddOrUpdateUserVoice: holder(['SuperAdmin'], saveTestimonial),
    AdminDeleteUserVoice: holder(['SuperAdmin'], deleteTestimonial),
  },
};
