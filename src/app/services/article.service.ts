import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { articleOperations } from './article.operations.ts';

@Injectable({ providedIn: 'root' })
export class ArticleService extends backEnd('Article', articleOperations) {}
