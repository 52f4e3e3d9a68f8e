import { inject } from '@angular/core';
import { type RedirectFunction, Router, type Routes } from '@angular/router';
import { aliases, pageData } from '../../core/routing.ts';

const lists = () => import('./course-lists.ts');
const toCourse: RedirectFunction = ({ params, queryParams }) =>
  inject(Router).createUrlTree(['/c', params['id']], { queryParams });

export const routes: Routes = [
  {
    path: '',
    loadComponent: () => import('./course.ts').then((file) => file.CourseComponent),
    ...pageData('/Course', 'دسته بندی دوره های آموزش تیونینگ'),
  },
  { path: 'id/:id', redirectTo: toCourse },
  { path: 'Id/:id', redirectTo: toCourse },
  {
    path: 'NewCourses',
    loadComponent: () => lists().then((file) => file.NewCoursesComponent),
    ...pageData('/Course/NewCourses', 'جدید ترین دوره های آموزش تیونینگ', 'جدید ترین دوره های تیونینگ'),
  },
  {
    path: 'OffPricedCourses',
    loadComponent: () => lists().then((file) => file.OffPricedCoursesComponent),
    ...pageData('/Course/OffPricedCourses', 'دوره های تخفیف دار آموزش تیونینگ', 'دوره های تخفیف دار تیونینگ'),
  },
  {
    path: 'FreeCourses',
    loadComponent: () => lists().then((file) => file.TopViewedCoursesComponent),
    ...pageData('/Course/FreeCourses', 'دوره های رایگان آموزش تیونینگ', 'دوره های رایگان تیونینگ'),
  },
  ...['NewCourses', 'OffPricedCourses', 'FreeCourses'].flatMap((path) => aliases(path)),
];
