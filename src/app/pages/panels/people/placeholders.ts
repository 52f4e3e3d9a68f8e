/*
 * Shows one fixed line of text in each of four components, which take no input, keep no state and
 * call no service.
 */
import { Component } from '@angular/core';

/** Addresses that are kept free for screens to come. */

@Component({ selector: 'app-customers', template: '<p class="center" dir="ltr">customers works!</p>' })
export class SellerCustomersComponent {}

/**
 * Shares its selector with SellerCustomersComponent, so one template can't import both and use the
 * tag; they have to be told apart by class.
 */
@Component({ selector: 'app-customers', template: '<p class="center" dir="ltr">customers works!</p>' })
export class AdminCustomersComponent {}

@Component({ selector: 'app-user-course', template: '<p class="center" dir="ltr">user-course works!</p>' })
export class UserCourseComponent {}

@Component({
  selector: 'app-user-detail-request',
  template: '<p class="center" dir="ltr">UserDetailRequest works!</p>',
})
export class UserDetailRequestComponent {}
