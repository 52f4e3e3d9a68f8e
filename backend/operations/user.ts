/*
 * Answers for public teachers, valid discount codes and the signed-in user's wallet and addresses.
 * Teacher operations read the shared users through one visibility test, and member supplies the
 * user for the private ones. Saving an address changes the stored user in place.
 */
import type { TeacherListFilter, UserAddress } from '../../src/app/services/records/person.ts';
import type { userOperations } from '../../src/app/services/user.operations.ts';
import { hasRole, member } from '../access.ts';
import { denied, error, notFound, success, type Handlers } from '../answers.ts';
import { contains, newestFirst, pageOf } from '../lists.ts';
import { isValid } from '../off-codes.ts';
import { teacherUser } from '../people.ts';
import { newId, store, type User } from '../store.ts';
import { isText } from '../texts.ts';
import { courseCard } from './course.ts';

/**
 * All three must hold; a teacher without a profile is not public.
 */
const isPublicTeacher = (user: User): boolean => hasRole(user, 'Teacher') && !user.isBlocked && !!user.profile?.isShow;

/** A parcel can arrive there. */
const isComplete = (address: UserAddress): boolean =>
  isText(address.title, 1, 200) &&
  isText(address.name, 3, 100) &&
  isText(address.family, 3, 200) &&
  isText(address.address, 3, 2000) &&
  isText(address.homePhoneNumber, 0, 25) &&
  isText(address.companyName, 0, 300) &&
  isText(address.postCode, 0, 11) &&
  /^\d{10,15}$/.test(address.phoneNumber) &&
  store.cities.some(({ id, provinceId }) => id === address.cityId && provinceId === address.provinceId);

const teachers = (filter: TeacherListFilter) => {
  // filter makes a new array, so sorting it leaves the order of store.users alone.
  const found = store.users
    .filter((user) => isPublicTeacher(user) && contains(filter.title, user.name, user.family))
    .sort(newestFirst);
  const page = pageOf(filter, 'teachers', found.map(teacherUser));
  // A page without teachers answers notFound, not an empty list.
  return page.teachers.length ? success(page) : notFound();
};

const teacherProfile = (id: number) => {
  const teacher = store.users.find((user) => user.id === id && isPublicTeacher(user));
  if (!teacher?.profile) return notFound();
  // isShow and isRested stay behind; any other profile field is published, so a private one must
  // be named here.
  const { isShow, isRested, ...profile } = teacher.profile;
  return success({ name: teacher.name, family: teacher.family, ...profile });
};

const saveAddress = member((sent: UserAddress, user) => {
  if (!isComplete(sent)) return error();
  // The sent fields come first so that the owner and country set here override them. An id of 0 or
  // none gets a new one.
  const saved: UserAddress = { ...sent, id: sent.id || newId(), buyerUserId: user.id, countryId: 1 };
  // Tests the sent id, because saved.id is already filled in.
  if (!sent.id) user.addresses.push(saved);
  else {
    // Searches everybody's addresses, so that an unknown id gives notFound and another user's
    // address gives denied.
    const former = store.users.flatMap(({ addresses }) => addresses).find(({ id }) => id === sent.id);
    if (!former) return notFound();
    if (!user.addresses.includes(former)) return denied();
    // Overwrites the stored object itself, which keeps its place in the user's list.
    Object.assign(former, saved);
  }
  return success(saved.id);
});

export const user: Handlers<typeof userOperations> = {
  GetAllOffCodes: () => success(store.offCodes.filter((code) => code.isShow && isValid(code))),
  GetTeacherShowByFilter: teachers,
  GetTeacherShowProfileDetailsById: teacherProfile,
  // An unknown teacher id gives a success with an empty list.
  GetTeacherCoursesById: (id) =>
    success(
      store.courses
        .filter((course) => course.teacherId === id && course.isActive)
        .sort(newestFirst)
        .map(courseCard),
    ),
  GetUserWallet: member((_, user) => success({ cash: user.wallet })),
  GetUserProductAddress: member((_, user) =>
    success({ buyerUserProductAddresses: user.addresses, provinces: store.provinces, cities: store.cities }),
  ),
  AddOrUpdateUserProductAddress: saveAddress,
};
