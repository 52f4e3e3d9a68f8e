/*
 * Joins the admins' lines of four operation tables into one injectable client.
 */
import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { payoutOperations } from './operations/payouts.ts';
import { siteOperations } from './operations/site.ts';
import { userOperations } from './operations/users.ts';
import { vendorOperations } from './operations/vendors.ts';

const operations = {
  ...payoutOperations.Admin,
  ...siteOperations.Admin,
  ...userOperations.Admin,
  ...vendorOperations.Admin,
};

/**
 * A line without a controller of its own goes to /api/User/, not /api/Admin/.
 */
@Injectable({ providedIn: 'root' })
export class AdminService extends backEnd('Admin', operations) {}
