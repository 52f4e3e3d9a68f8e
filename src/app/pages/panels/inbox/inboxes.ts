/*
 * Gives each pairing of panel role, item and kind of post a component class of its own, all drawn
 * by the same one-element template. Only the selector and the provider differ: `inboxOf` gets one
 * entry of `inboxes` and the words to speak with. As the provider sits on the component, the
 * `<app-inbox />` inside it and whatever that renders work with this inbox and not with a
 * neighbour's.
 */
import { Component } from '@angular/core';
import { inboxOf } from './inbox-of.ts';
import { inboxes } from './inbox-operations.ts';
import { courses, goods, products } from './inbox-words.ts';
import { InboxComponent } from './inbox.ts';

const imports = [InboxComponent];
const template = '<app-inbox />';

@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [inboxOf(inboxes.adminCourseQuestions, courses)],
})
export class AdminQuestionsComponent {}

@Component({
  selector: 'app-product-questions',
  imports,
  template,
  providers: [inboxOf(inboxes.adminProductQuestions, products)],
})
export class AdminProductQuestionsComponent {}

/**
 * The selector is the same as that of the admin's class, which holds as long as no single
 * component imports both.
 */
@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [inboxOf(inboxes.teacherCourseQuestions, courses)],
})
export class TeacherQuestionsComponent {}

/**
 * The spread has to come first: a later key wins, so `those` and `owner` replace the general
 * product words.
 */
@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [inboxOf(inboxes.sellerProductQuestions, { ...products, those: 'محصول هایی', owner: 'فروشنده' })],
})
export class SellerQuestionsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf(inboxes.adminCourseComments, { ...courses, up: 'نظرات' })],
})
export class AdminCommentsComponent {}

@Component({
  selector: 'app-product-comments',
  imports,
  template,
  providers: [
    inboxOf(inboxes.adminProductComments, { ...courses, up: 'نظرات', owner: 'فروشنده', hiddenOwner: 'مدرس' }),
  ],
})
export class AdminProductCommentsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf(inboxes.teacherCourseComments, courses)],
})
export class TeacherCommentsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf(inboxes.sellerProductComments, goods)],
})
export class SellerCommentsComponent {}
