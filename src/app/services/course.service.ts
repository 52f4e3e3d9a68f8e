import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { courseOperations } from './course.operations.ts';

@Injectable({ providedIn: 'root' })
export class CourseService extends backEnd('Course', courseOperations) {}
