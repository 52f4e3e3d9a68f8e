/*
 * Opens the teacher list, a teacher's profile and a teacher's courses to anyone, leaving the
 * choice of what is shown to the domain functions.
 */
import { teacherOperations } from '../../src/app/services/operations/teachers.ts';
import { anyone, type Handlers } from '../domain/access/audience.ts';
import { coursesOfTeacher } from '../domain/courses/lists.ts';
import { publicTeachers, teacherProfile } from '../domain/people/teachers.ts';

export const teachers: Handlers<typeof teacherOperations> = {
  User: {
    GetTeacherShowByFilter: anyone(publicTeachers),
    GetTeacherShowProfileDetailsById: anyone(teacherProfile),
    GetTeacherCoursesById: anyone(coursesOfTeacher),
  },
};
