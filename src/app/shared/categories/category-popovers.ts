/*
 * Lists the categories of one root as links, with a small wrapper component for each pairing of
 * root and side. The wrappers hold no state: they fix the inputs of the list, which reads the
 * shared categories and filters them. Until these arrive the list is empty and says that it is
 * loading.
 */
import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Kind } from '../item/item-calls.ts';
import { categoriesOf, searchAddress } from './categories.ts';
import { WithCategoriesComponent } from './with-categories.ts';

/** The categories under one root; each opens the search of its side of the site. */
@Component({
  selector: 'app-category-list',
  imports: [RouterLink, WithCategoriesComponent],
  template: `
    <nav>
      @for (category of categories(); track category.id) {
        <a [routerLink]="address()" [queryParams]="{ page: 1, categoryIds: category.id }">{{ category.title }}</a>
      } @empty {
        <app-with-categories [kind]="kind()">
          <p class="muted" role="status">{{ all() ? 'موردی یافت نشد' : 'در حال بارگذاری' }}</p>
        </app-with-categories>
      }
    </nav>
  `,
  styles: `
    nav {
      display: grid;
      padding: 8px;
    }
    a {
      padding: 10px 14px;
      border-radius: 8px;
      color: var(--text);
    }
    a:hover {
      background: var(--sunken);
    }
    p {
      margin: 0;
      padding: 10px 14px;
    }
  `,
})
export class CategoryListComponent {
  readonly kind = input<Kind>('course');
  readonly root = input.required<1 | 2 | 3>();

  protected readonly address = computed(() => searchAddress[this.kind()]);
  /**
   * Takes the signal itself and not its value, so the list follows a later change of kind. It must
   * be called while the fields are built, because it injects the settings, and after `kind` has
   * been set up.
   */
  protected readonly all = categoriesOf(this.kind);
  /**
   * Not yet loaded and nothing found both end as an empty array here; the template tells them
   * apart by asking `all()`, which is null while loading. With root 1, a category whose parentId
   * is 2 or null is left out.
   */
  protected readonly categories = computed(() => this.all()?.filter(({ parentId }) => parentId === this.root()) ?? []);
}

const imports = [CategoryListComponent];

/**
 * Names no kind, so the list falls back to 'course' and its links lead to the course search.
 */
@Component({
  selector: 'app-mechanic-category-popover',
  imports,
  template: `
    <app-category-list [root]="1" />
  `,
})
export class MechanicCategoryPopoverComponent {}

@Component({
  selector: 'app-tuning-category-popover',
  imports,
  template: `
    <app-category-list [root]="2" />
  `,
})
export class TuningCategoryPopoverComponent {}

@Component({
  selector: 'app-design-category-popover',
  imports,
  template: `
    <app-category-list [root]="3" />
  `,
})
export class DesignCategoryPopoverComponent {}

/**
 * The same root as its namesake without the 2, but with the kind set to product, so both the
 * categories and the search address change.
 */
@Component({
  selector: 'app-mechanic-category-popover2',
  imports,
  template: `
    <app-category-list kind="product" [root]="1" />
  `,
})
export class MechanicCategoryPopover2Component {}

@Component({
  selector: 'app-tuning-category-popover2',
  imports,
  template: `
    <app-category-list kind="product" [root]="2" />
  `,
})
export class TuningCategoryPopover2Component {}

@Component({
  selector: 'app-design-category-popover2',
  imports,
  template: `
    <app-category-list kind="product" [root]="3" />
  `,
})
export class DesignCategoryPopover2Component {}
