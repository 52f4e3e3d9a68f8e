import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { siteOperations } from './operations/site.ts';

const operations = {
  ...siteOperations.Site,
};

@Injectable({ providedIn: 'root' })
export class SiteService extends backEnd('Site', operations) {}
