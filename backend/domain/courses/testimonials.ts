import type { CourseMediaComment } from '../../../src/app/services/records/course.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAddress } from '../common/checks.ts';
import { managed } from '../items/managed.ts';
import { fullName } from '../people/people.ts';

/** What students say about a course, as the super admin keeps it. */

const stored = (id: number) => found(store.testimonials.find((testimonial) => testimonial.id === id));

export function testimonialsOf(id: number, user: User) {
  const course = managed(user, 'course', id);
  return success(store.testimonials.filter(({ courseId }) => courseId === course.id));
}

/** Parent and name are the server's: a changed testimonial keeps both, unless it is now another student's. */
export function saveTestimonial(sent: CourseMediaComment, user: User) {
  const course = managed(user, 'course', sent.courseId);
  const former = sent.id ? stored(sent.id) : undefined;
  demand(!former || former.courseId === course.id, 'NotFound');
  const userName =
    former?.buyerUserId === sent.buyerUserId
      ? former.userName
      : fullName(found(store.users.find(({ id }) => id === sent.buyerUserId)));
  const addresses = [sent.userPhoto, sent.voiceAddress, sent.videoAddress, sent.imageAddress, sent.logoName];
  demand(addresses.filter(Boolean).every(isAddress));

  if (former) Object.assign(former, sent, { userName, parentId: former.parentId });
  else store.testimonials.push({ ...sent, id: newId(), userName, parentId: null });
  return success();
}

export function deleteTestimonial(id: number) {
  store.testimonials.splice(store.testimonials.indexOf(stored(id)), 1);
  return success();
}
