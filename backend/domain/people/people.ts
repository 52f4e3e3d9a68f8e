/*
 * Finds members in the store and shapes what others see of them. `userWith` leaves a missing
 * member to its caller, while `userById` passes the same search through `found` and so stops the
 * operation when there is nobody.
 */
import type { TeacherUser } from '../../../src/app/services/records/person.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { found } from '../common/answers.ts';

export const userWith = (id: number | undefined): User | undefined => store.users.find((user) => user.id === id);

export const userById = (id: number): User => found(userWith(id));

/**
 * Gives an empty text for a missing member, so lists can be built without a check.
 */
export const fullName = (user: Pick<User, 'name' | 'family'> | undefined): string =>
  user ? `${user.name} ${user.family}` : '';

/** A teacher, or a seller who wrote an article, as the public sees them. */
export const teacherUser = ({ id, name, family, profile }: User): TeacherUser => ({
  id,
  name,
  family,
  resume: profile?.resume ?? '',
  userAvatarAddress: profile?.userAvatarAddress ?? '',
  isRested: profile?.isRested ?? false,
});
