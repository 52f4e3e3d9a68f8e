import type { TeacherUser } from '../../../src/app/services/records/person.ts';
import type { User } from '../../store/people.ts';

/** What anyone may know of a member. */

export const fullName = (user: User | undefined): string => (user ? `${user.name} ${user.family}` : '');

/** A teacher, or a seller who wrote an article, as the public sees them. */
export const teacherUser = ({ id, name, family, profile }: User): TeacherUser => ({
  id,
  name,
  family,
  resume: profile?.resume ?? '',
  userAvatarAddress: profile?.userAvatarAddress ?? '',
  isRested: profile?.isRested ?? false,
});
