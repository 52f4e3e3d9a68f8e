import { Component } from '@angular/core';

/** Addresses that are kept free for screens to come. */

@Component({ selector: 'app-customers', template: '<p>customers works!</p>' })
export class SellerCustomersComponent {}

@Component({ selector: 'app-customers', template: '<p>customers works!</p>' })
export class AdminCustomersComponent {}

@Component({ selector: 'app-user-course', template: '<p>user-course works!</p>' })
export class UserCourseComponent {}

@Component({ selector: 'app-user-detail-request', template: '<p>UserDetailRequest works!</p>' })
export class UserDetailRequestComponent {}
