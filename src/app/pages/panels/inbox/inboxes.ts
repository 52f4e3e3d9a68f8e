import { Component } from '@angular/core';
import { inboxOf } from './inbox-of.ts';
import { courses, goods, products } from './inbox-words.ts';
import { InboxComponent } from './inbox.ts';

const imports = [InboxComponent];
const template = '<app-inbox />';

@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [inboxOf({ kind: 'Question', item: 'Course', role: 'Admin' }, courses)],
})
export class AdminQuestionsComponent {}

@Component({
  selector: 'app-product-questions',
  imports,
  template,
  providers: [inboxOf({ kind: 'Question', item: 'Product', role: 'Admin' }, products)],
})
export class AdminProductQuestionsComponent {}

@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [inboxOf({ kind: 'Question', item: 'Course', role: 'Teacher' }, courses)],
})
export class TeacherQuestionsComponent {}

@Component({
  selector: 'app-questions',
  imports,
  template,
  providers: [
    inboxOf(
      { kind: 'Question', item: 'Product', role: 'Seller' },
      { ...products, those: 'محصول هایی', owner: 'فروشنده' },
    ),
  ],
})
export class SellerQuestionsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf({ kind: 'Comment', item: 'Course', role: 'Admin' }, { ...courses, up: 'نظرات' })],
})
export class AdminCommentsComponent {}

@Component({
  selector: 'app-product-comments',
  imports,
  template,
  providers: [
    inboxOf(
      { kind: 'Comment', item: 'Product', role: 'Admin' },
      { ...courses, up: 'نظرات', owner: 'فروشنده', hiddenOwner: 'مدرس' },
    ),
  ],
})
export class AdminProductCommentsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf({ kind: 'Comment', item: 'Course', role: 'Teacher' }, courses)],
})
export class TeacherCommentsComponent {}

@Component({
  selector: 'app-comments',
  imports,
  template,
  providers: [inboxOf({ kind: 'Comment', item: 'Product', role: 'Seller' }, goods)],
})
export class SellerCommentsComponent {}
