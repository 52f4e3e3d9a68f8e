/*
 * Joins the `User` parts of the operation groups into one table, from which `backEnd` makes the
 * class that the service extends. Only `getIPAddress` is written out here: it goes to an address
 * from the settings through `HttpClient`, past that table.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable } from 'rxjs';
import { settings } from '../../settings.ts';
import { backEnd } from './back-end.ts';
import { bankOperations } from './operations/bank.ts';
import { cartOperations } from './operations/cart.ts';
import { identityOperations } from './operations/identity.ts';
import { paymentOperations } from './operations/payments.ts';
import { payoutOperations } from './operations/payouts.ts';
import { profileOperations } from './operations/profiles.ts';
import { siteOperations } from './operations/site.ts';
import { teacherOperations } from './operations/teachers.ts';
import { upkeepOperations } from './operations/upkeep.ts';
import { userOperations } from './operations/users.ts';
import { vendorOperations } from './operations/vendors.ts';
import type { Whereabouts } from './records/site.ts';

/**
 * Where two groups share a name, the later spread silently wins, so names must stay unique across
 * the groups. The table stands above the class because `backEnd` is called with it while the
 * module loads.
 */
const operations = {
  ...bankOperations.User,
  ...cartOperations.User,
  ...identityOperations.User,
  ...paymentOperations.User,
  ...payoutOperations.User,
  ...profileOperations.User,
  ...siteOperations.User,
  ...teacherOperations.User,
  ...upkeepOperations.User,
  ...userOperations.User,
  ...vendorOperations.User,
};

@Injectable({ providedIn: 'root' })
export class UserService extends backEnd('User', operations) {
  private readonly outside = inject(HttpClient);

  /** Asks an outside service, which the request filter leaves alone. Without a key nothing is asked. */
  getIPAddress(): Observable<Whereabouts> {
    const { address, key } = settings.lookup;
    // `EMPTY` completes without a value: a subscriber's `next` never runs, and `firstValueFrom`
    // without a default would reject.
    return key ? this.outside.get<Whereabouts>(address, { params: { api_key: key } }) : EMPTY;
  }
}
