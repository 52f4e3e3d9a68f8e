/*
 * Answers two public reads about teachers: a filtered, paged list and the profile of one teacher.
 * Both use the same visibility test, so an account left out of the list can't be read by its id
 * either.
 */
import type { TeacherListFilter } from '../../../src/app/services/records/person.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { ifAny, notFound, success } from '../common/answers.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { teacherUser } from './people.ts';

const isPublicTeacher = (user: User): boolean => hasRole(user, 'Teacher') && !user.isBlocked && !!user.profile?.isShow;

export const publicTeachers = (filter: TeacherListFilter) => {
  // The filter makes a new array, so sorting it leaves the order of store.users alone.
  const found = store.users
    .filter((user) => isPublicTeacher(user) && contains(filter.title, user.name, user.family))
    .sort(newestFirst);
  const page = pageOf(filter, 'teachers', found.map(teacherUser));
  return ifAny(page.teachers, page);
};

export const teacherProfile = (id: number) => {
  const teacher = store.users.find((user) => user.id === id && isPublicTeacher(user));
  // A blocked or hidden teacher gets the same answer as an id that nobody has.
  if (!teacher?.profile) return notFound();
  const { resume, mainResume, userAvatarAddress, site, telegram, instagram, whatsApp, linkedIn } = teacher.profile;
  const links = { site, telegram, instagram, whatsApp, linkedIn };
  // Members are picked by name, so the e-mail and phone stay out of the public answer.
  return success({ name: teacher.name, family: teacher.family, resume, mainResume, userAvatarAddress, ...links });
};
