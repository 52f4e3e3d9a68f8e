/*
 * Category screens without logic of their own: each class calls `categoryPage` with a kind and a
 * mode, and the shared template hands the result on to `app-category-page`. The call has to stay
 * in a field initializer, because `categoryPage` uses `inject`, which throws outside an injection
 * context.
 */
import { Component } from '@angular/core';
import { CategoryPageComponent, categoryPage } from './category-page.ts';

const imports = [CategoryPageComponent];
/**
 * `page` is looked up on whichever class uses the template, so each of them must declare a field
 * of that name.
 */
const template = '<app-category-page [of]="page" />';

@Component({ selector: 'app-add-category', imports, template })
export class AddCategoryComponent {
  protected readonly page = categoryPage('course', 'add');
}

@Component({ selector: 'app-edit-category', imports, template })
export class EditCategoryComponent {
  protected readonly page = categoryPage('course', 'edit');
}

@Component({ selector: 'app-delete-category', imports, template })
export class DeleteCategoryComponent {
  protected readonly page = categoryPage('course', 'delete');
}

@Component({ selector: 'app-add-product-category', imports, template })
export class AddProductCategoryComponent {
  protected readonly page = categoryPage('product', 'add');
}

@Component({ selector: 'app-edit-product-category', imports, template })
export class EditProductCategoryComponent {
  protected readonly page = categoryPage('product', 'edit');
}

@Component({ selector: 'app-delete-product-category', imports, template })
export class DeleteProductCategoryComponent {
  protected readonly page = categoryPage('product', 'delete');
}
