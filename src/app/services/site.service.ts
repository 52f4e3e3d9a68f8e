import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { siteOperations } from './operations/site.ts';
import { toolOperations } from './operations/tools.ts';
import { upkeepOperations } from './operations/upkeep.ts';

const operations = {
  ...siteOperations.Site,
  ...toolOperations.Site,
  ...upkeepOperations.Site,
};

@Injectable({ providedIn: 'root' })
export class SiteService extends backEnd('Site', operations) {}
