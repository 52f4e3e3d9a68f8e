/*
 * Edit screens for articles, one class per role, all rendering one shared template: a pick page
 * lists the articles of the editor, and the picked one opens in a record form. The template reads
 * just `buttons` and `editor` from its class, and the role string given to `articleEditor` is what
 * sets the data of the screens apart. The form's `saved` event goes back to the same editor,
 * through `showNewest()`.
 */
import { Component } from '@angular/core';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { PickPageComponent } from '../kit/pick-page.ts';
import { articleEditor } from './article-form.ts';

const imports = [PickPageComponent, RecordFormComponent];
const template = `
  <app-pick-page heading="ویرایش مقاله" [backText]="buttons.back" [of]="editor.articles">
    <ng-template>
      <app-record-form
        class="card"
        heading="ویرایش مقاله"
        [action]="buttons.save"
        [of]="editor.form"
        (saved)="editor.showNewest()"
      >
        @if (editor.form.notice(); as notice) {
          <p above class="warn">{{ notice }}</p>
        }
      </app-record-form>
    </ng-template>
  </app-pick-page>
`;
const buttons = { save: 'ویرایش مقاله', back: 'بازگشت' };

/**
 * The next two classes carry this selector as well. Angular refuses two components on one element,
 * so a single template must not import more than one of them.
 */
@Component({ selector: 'app-update-article', imports, template })
export class TeacherUpdateArticleComponent {
  protected readonly buttons = buttons;
  protected readonly editor = articleEditor('Teacher');
}

@Component({ selector: 'app-update-article', imports, template })
export class SellerUpdateArticleComponent {
  protected readonly buttons = { save: 'ویرایش', back: 'برگشت' };
  protected readonly editor = articleEditor('Seller');
}

@Component({ selector: 'app-update-article', imports, template })
export class SuperAdminUpdateArticleComponent {
  protected readonly buttons = buttons;
  protected readonly editor = articleEditor('Admin');
}

@Component({ selector: 'app-update-product-article', imports, template })
export class UpdateProductArticleComponent {
  protected readonly buttons = buttons;
  protected readonly editor = articleEditor('AdminProduct');
}
