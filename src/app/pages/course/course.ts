/*
 * Shows the shared category page with its kind fixed to courses.
 */
import { Component } from '@angular/core';
import { CategoryPageComponent } from '../../shared/categories/category-page.ts';

@Component({
  selector: 'app-course',
  imports: [CategoryPageComponent],
  template: `
    <app-category-page kind="course" />
  `,
})
export class CourseComponent {}
