/*
 * Declares the typed contracts for reading teachers: a filtered list page, and one teacher's
 * courses or profile by numeric id.
 */
import { json } from '../contract.ts';
import type { Course } from '../records/course.ts';
import type { TeacherListFilter, TeacherListPage, TeacherShowProfile } from '../records/person.ts';

export const teacherOperations = {
  User: {
    GetTeacherCoursesById: json<number, Course[]>(),
    GetTeacherShowByFilter: json<TeacherListFilter, TeacherListPage>(),
    GetTeacherShowProfileDetailsById: json<number, TeacherShowProfile>(),
  },
};
