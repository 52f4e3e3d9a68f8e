/*
 * Maps the addresses below the course section to their pages, and sends the older-style id
 * addresses on to /c. Titles and descriptions come from `pageData`, and each of the three lists
 * also gets the routes that `aliases` makes for it.
 */
import { inject } from '@angular/core';
import { type RedirectFunction, Router, type Routes } from '@angular/router';
import { aliases, pageData } from '../../core/navigation/route-table.ts';
import { CourseComponent } from './course.ts';
import { NewCoursesComponent, OffPricedCoursesComponent, TopViewedCoursesComponent } from './course-lists.ts';

/**
 * The router runs this in an injection context, which `inject` needs. The query is handed on
 * explicitly, or it would be lost: id/5?a=1 becomes /c/5?a=1.
 */
const toCourse: RedirectFunction = ({ params, queryParams }) =>
  inject(Router).createUrlTree(['/c', params['id']], { queryParams });

/**
 * Paths are matched case-sensitively, hence both `id` and `Id`.
 */
export const routes: Routes = [
  {
    path: '',
    component: CourseComponent,
    ...pageData('/Course', 'دسته بندی دوره های آموزش تیونینگ'),
  },
  { path: 'id/:id', redirectTo: toCourse },
  { path: 'Id/:id', redirectTo: toCourse },
  {
    path: 'NewCourses',
    component: NewCoursesComponent,
    ...pageData('/Course/NewCourses', 'جدید ترین دوره های آموزش تیونینگ', 'جدید ترین دوره های تیونینگ'),
  },
  {
    path: 'OffPricedCourses',
    component: OffPricedCoursesComponent,
    ...pageData('/Course/OffPricedCourses', 'دوره های تخفیف دار آموزش تیونینگ', 'دوره های تخفیف دار تیونینگ'),
  },
  {
    path: 'FreeCourses',
    component: TopViewedCoursesComponent,
    ...pageData('/Course/FreeCourses', 'دوره های رایگان آموزش تیونینگ', 'دوره های رایگان تیونینگ'),
  },
  ...['NewCourses', 'OffPricedCourses', 'FreeCourses'].flatMap((path) => aliases(path)),
];
