import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { siteOperations } from './site.operations.ts';

@Injectable({ providedIn: 'root' })
export class SiteService extends backEnd('Site', siteOperations) {}
