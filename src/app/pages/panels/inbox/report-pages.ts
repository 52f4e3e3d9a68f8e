/*
 * Gives each kind of abuse report a component class of its own around the same review screen. The
 * kind is made of an item and a subject, and `reportsOf` turns the two into the calls, address and
 * links that the screen injects. The provider sits on the component, so each screen has its own.
 */
import { Component } from '@angular/core';
import { ReportReviewComponent } from './report-review.ts';
import { reportsOf } from './reports-of.ts';

const imports = [ReportReviewComponent];
const template = '<app-report-review />';

/**
 * The empty subject means that the report is about the course itself and not about something
 * written under it.
 */
@Component({
  selector: 'app-report-course',
  imports,
  template,
  providers: [reportsOf('Course', '', 'گزارش تخلف دوره')],
})
export class ReportCoursePage {}

/**
 * Item and subject join to `CourseComment`, which leads to the address
 * `/AdminPanel/ReportCourseComment`.
 */
@Component({
  selector: 'app-report-course-comment',
  imports,
  template,
  providers: [reportsOf('Course', 'Comment', 'گزارش تخلف دوره')],
})
export class ReportCourseCommentPage {}

@Component({
  selector: 'app-report-course-question',
  imports,
  template,
  providers: [reportsOf('Course', 'Question', 'گزارش تخلف دوره')],
})
export class ReportCourseQuestionPage {}

@Component({
  selector: 'app-report-product',
  imports,
  template,
  providers: [reportsOf('Product', '', 'گزارش تخلف کالا')],
})
export class ReportProductPage {}

@Component({
  selector: 'app-report-product-comment',
  imports,
  template,
  providers: [reportsOf('Product', 'Comment', 'گزارش تخلف')],
})
export class ReportProductCommentPage {}

@Component({
  selector: 'app-report-product-question',
  imports,
  template,
  providers: [reportsOf('Product', 'Question', 'گزارش تخلف')],
})
export class ReportProductQuestionPage {}
