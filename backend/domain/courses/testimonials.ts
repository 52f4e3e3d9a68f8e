import type { CourseMediaComment } from '../../../src/app/services/records/course.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isAddress } from '../common/checks.ts';
import { byId, drop, keep } from '../common/records.ts';
import { managed } from '../items/managed.ts';
import { fullName, userById } from '../people/people.ts';

/** What students say about a course, as the super admin keeps it. */

export function testimonialsOf(id: number, user: User) {
  const course = managed(user, 'course', id);
  return success(store.testimonials.filter(({ courseId }) => courseId === course.id));
}

/** Parent and name are the server's: a changed testimonial keeps both, unless it is now another student's. */
export function saveTestimonial(sent: CourseMediaComment, user: User) {
  const course = managed(user, 'course', sent.courseId);
  const former = sent.id ? byId(store.testimonials, sent.id) : undefined;
  demand(!former || former.courseId === course.id, 'NotFound');
  const userName = former?.buyerUserId === sent.buyerUserId ? former.userName : fullName(userById(sent.buyerUserId));
  const addresses = [sent.userPhoto, sent.voiceAddress, sent.videoAddress, sent.imageAddress, sent.logoName];
  demand(addresses.filter(Boolean).every(isAddress));

  keep(store.testimonials, { ...sent, userName, parentId: former?.parentId ?? null });
  return success();
}

export const deleteTestimonial = (id: number) => success(drop(store.testimonials, id));
