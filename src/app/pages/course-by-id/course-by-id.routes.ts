/*
 * Maps the empty path to the page of one course.
 */
import type { Routes } from '@angular/router';
import { CourseByIdComponent } from './course-by-id.ts';

export const routes: Routes = [{ path: '', component: CourseByIdComponent }];
