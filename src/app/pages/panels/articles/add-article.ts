/*
 * Two pages, one for teachers and one for sellers, on which a new article is written. They share
 * their template and differ in the writer given to `newArticle`, which selects the save operation,
 * and in the address the author is led to after saving.
 */
import { Component } from '@angular/core';
import { AppUrls } from '../../../core/navigation/app-urls.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { newArticle } from './article-form.ts';

const imports = [PanelPageComponent, RecordFormComponent];
const template = `
  <app-panel-page heading="درج مقاله">
    <app-record-form class="card" heading="درج مقاله جدید" action="ایجاد مقاله" [of]="article.form" (saved)="article.leave()" />
  </app-panel-page>
`;

@Component({ selector: 'app-add-article', imports, template })
export class TeacherAddArticleComponent {
  protected readonly article = newArticle('Teacher', AppUrls.HomeUrl);
}

@Component({ selector: 'app-add-article', imports, template })
export class SellerAddArticleComponent {
  protected readonly article = newArticle('Seller', AppUrls.SellerPanelUrl);
}
