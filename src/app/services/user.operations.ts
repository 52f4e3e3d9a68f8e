/*
 * Ties the name of each operation here to the type it takes and the type it brings back, so that
 * users of the table can be checked against both; the `get` entries take nothing, the `json` ones
 * a value.
 */
import { get, json } from './contract.ts';
import type { Course } from './records/course.ts';
import type {
  TeacherListFilter,
  TeacherListPage,
  TeacherShowProfile,
  UserAddress,
  UserAddressBook,
  Wallet,
} from './records/person.ts';
import type { OffCodeRequest } from './records/site.ts';

export const userOperations = {
  AddOrUpdateUserProductAddress: json<UserAddress, number>(),
  GetAllOffCodes: get<void, OffCodeRequest[]>(),
  GetTeacherCoursesById: json<number, Course[]>(),
  GetTeacherShowByFilter: json<TeacherListFilter, TeacherListPage>(),
  GetTeacherShowProfileDetailsById: json<number, TeacherShowProfile>(),
  GetUserProductAddress: get<void, UserAddressBook>(),
  GetUserWallet: get<void, Wallet>(),
};
