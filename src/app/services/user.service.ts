import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { userOperations } from './user.operations.ts';

@Injectable({ providedIn: 'root' })
export class UserService extends backEnd('User', userOperations) {}
