import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';

const operations = {};

@Injectable({ providedIn: 'root' })
export class AdminService extends backEnd('Admin', operations) {}
