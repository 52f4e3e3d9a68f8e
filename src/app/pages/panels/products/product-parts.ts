/*
 * Six pages with one layout: pick a product, then work on a list that belongs to it. Each class
 * supplies only texts and an editor, and the shared template connects the editor's products to the
 * picker and its list to the record list. What is edited, and for which role, is settled entirely
 * by the factory call that makes the editor.
 */
import { Component } from '@angular/core';
import { PickPageComponent } from '../kit/pick-page.ts';
import { RecordListComponent } from '../kit/record-list.ts';
import { imageEditor, videoEditor } from './media.ts';
import { partEditor } from './part-editor.ts';
import { designs, furtherDetails } from './part-kinds.ts';

/** The lists that belong to a product, as its seller and the super admin keep them. */

const imports = [PickPageComponent, RecordListComponent];
/**
 * Every class using this must have heading, back and editor, and the editor must offer both
 * products and list.
 */
const template = `
  <app-pick-page [heading]="heading" [backText]="back" [of]="editor.products">
    <ng-template><app-record-list [of]="editor.list" /></ng-template>
  </app-pick-page>
`;

@Component({ selector: 'app-product-designs', imports, template })
export class SellerProductDesignsComponent {
  protected readonly heading = 'طرح های کالا';
  protected readonly back = 'برگشت';
  /**
   * designs injects a service, so it has to be called here, while the component's fields are being
   * built; a later call, such as from a click, would throw.
   */
  protected readonly editor = partEditor(designs());
}

@Component({ selector: 'app-further-detail', imports, template })
export class SellerFurtherDetailComponent {
  protected readonly heading = 'ویژگی های کالا';
  protected readonly back = 'برگشت';
  protected readonly editor = partEditor(furtherDetails());
}

@Component({ selector: 'app-add-video', imports, template })
export class SellerAddVideoComponent {
  protected readonly heading = 'ویدئو کالا';
  protected readonly back = 'برگشت';
  /**
   * The role is the argument that sets this page apart from the admin's video page below; both use
   * the same factory.
   */
  protected readonly editor = videoEditor('Seller');
}

@Component({ selector: 'app-update-product-video', imports, template })
export class UpdateProductVideoComponent {
  protected readonly heading = 'ویرایش ویدئو دوره';
  protected readonly back = 'بازگشت';
  protected readonly editor = videoEditor('Admin');
}

@Component({ selector: 'app-add-image', imports, template })
export class SellerAddImageComponent {
  protected readonly heading = 'تصاویر کالا';
  protected readonly back = 'برگشت';
  protected readonly editor = imageEditor('Seller');
}

@Component({ selector: 'app-update-product-photo', imports, template })
export class UpdateProductPhotoComponent {
  protected readonly heading = 'ویرایش تصاویر دوره';
  protected readonly back = 'بازگشت';
  /**
   * Images follow the pattern of the videos, with the role passed to a factory of their own.
   */
  protected readonly editor = imageEditor('Admin');
}
