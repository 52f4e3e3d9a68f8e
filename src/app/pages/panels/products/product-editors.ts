/*
 * Three pages around the same product form: one for a new product, and two where a product is
 * picked from a list and then edited. The picking pages share a template and differ in their
 * source, the call that loads the record, the fields and the role. The loaded detail is handed to
 * productForm, which ties the form to the product that stands open. After saving, the first page
 * leaves for the seller's panel, while the others close the product and go to a filter of the
 * list.
 */
import { Component, inject } from '@angular/core';
import { AppUrls } from '../../../core/navigation/app-urls.ts';
import { PageHistory } from '../../../core/navigation/history.ts';
import { generalError } from '../../../rules/texts.ts';
import { ProductService } from '../../../services/product.service.ts';
import { productFilter } from '../../../services/requests.ts';
import { filterAddress } from '../kit/picker-address.ts';
import { type ProductSource, always } from '../kit/item-sources.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { PickPageComponent, pickingRecord } from '../kit/pick-page.ts';
import { newProductFields, sellerFields, superAdminFields } from './product-fields.ts';
import { ProductFormComponent, productForm } from './product-form.ts';
import { keptProducts } from './product-source.ts';

@Component({
  selector: 'app-add-product',
  imports: [PanelPageComponent, ProductFormComponent],
  template: `
    <app-panel-page heading="درج محصول">
      <app-product-form
        heading="درج محصول جدید"
        action="ایجاد محصول"
        hint="محصول حداقل باید در یک گروه باشد"
        [of]="form"
        (saved)="leave()"
      />
    </app-panel-page>
  `,
})
export class AddProductComponent {
  private readonly history = inject(PageHistory);
  /**
   * With no third argument there is no stored product, so the request goes out with a productId of
   * null.
   */
  protected readonly form = productForm('Seller', newProductFields);

  /**
   * Resets the form before navigating, so the way up starts from a form that is no longer filled
   * in.
   */
  protected leave(): void {
    this.form.reset();
    this.history.goUp(AppUrls.SellerPanelUrl);
  }
}

const imports = [PickPageComponent, ProductFormComponent];
/**
 * Both classes below must offer heading, formHeading, products, form and showSaved under these
 * very names.
 */
const template = `
  <app-pick-page [heading]="heading" [of]="products">
    <ng-template>
      <app-product-form [heading]="formHeading" [of]="form" (saved)="showSaved()">
        <button type="button" class="button quiet" (click)="products.close()">برگشت</button>
      </app-product-form>
    </ng-template>
  </app-pick-page>
`;
const words = { failed: generalError };

@Component({ selector: 'app-update-product', imports, template })
export class SellerUpdateProductComponent {
  private readonly api = inject(ProductService);
  /**
   * The later spread wins, so what filterAddress returns replaces members of the same name from
   * keptProducts.
   */
  private readonly source: ProductSource = {
    ...keptProducts('Seller'),
    ...filterAddress(productFilter, { isFiltered: always, noCategories: null }),
  };

  protected readonly heading = 'ویرایش کالا ها';
  protected readonly formHeading = 'ویرایش محصول جدید';
  /**
   * The order of these fields matters: this line reads the source and the service set above, and
   * the form below takes its detail from products.
   */
  protected readonly products = pickingRecord(this.source, ({ id }) => this.api.GetProductEditById(id), words);
  protected readonly form = productForm('Seller', sellerFields, this.products.detail);
  /**
   * Passes false to productFilter where the admin's page passes true, so the two end on different
   * filters after saving.
   */
  protected readonly showSaved = () => this.products.closeTo(productFilter(false));
}

@Component({ selector: 'app-update-product', imports, template })
export class SuperAdminUpdateProductComponent {
  private readonly api = inject(ProductService);

  protected readonly heading = 'ویرایش دوره ها';
  protected readonly formHeading = 'ویرایش کالا';
  /**
   * The admin's source is used as keptProducts gives it, without the address filter that the
   * seller's page adds.
   */
  protected readonly products = pickingRecord(
    keptProducts('Admin'),
    ({ id }) => this.api.GetAdminProductDetailById(id),
    words,
  );
  protected readonly form = productForm('Admin', superAdminFields, this.products.detail);
  protected readonly showSaved = () => this.products.closeTo(productFilter(true, { sortId: 0 }));
}
