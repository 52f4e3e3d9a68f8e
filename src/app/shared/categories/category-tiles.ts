/*
 * Shows categories as a grid of pictures that either link to a search or, in picker mode, report
 * the one clicked. The tiles come from the shared categories, filtered by root, and follow changes
 * of kind and root. While the categories are loading, six empty boxes of the same shape hold the
 * place; a loaded but empty result shows a message instead. A second component lets the root be
 * chosen by key.
 */
import { Component, computed, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Kind } from '../item/item-calls.ts';
import { type Category, type RootKey, categoriesOf, rootId, searchAddress } from './categories.ts';
import { WithCategoriesComponent } from './with-categories.ts';

/** Categories as pictures, those of one root or all that have one; each opens the search of its side of the site. */
@Component({
  selector: 'app-category-tiles',
  imports: [RouterLink, WithCategoriesComponent],
  template: `
    @for (category of categories(); track category.id) {
      @if (isPicker()) {
        <button type="button" [title]="category.title" (click)="picked.emit(category)">
          <img [src]="category.urlTitle" alt="" width="480" height="300" loading="lazy" decoding="async" />
          {{ category.title }}
        </button>
      } @else {
        <a [routerLink]="address()" [queryParams]="{ categoryIds: category.id, page: 1 }" [title]="category.title">
          <img [src]="category.urlTitle" alt="" width="480" height="300" loading="lazy" decoding="async" />
          {{ category.title }}
        </a>
      }
    } @empty {
      @if (categories()) {
        <app-with-categories [kind]="kind()"><p>موردی یافت نشد</p></app-with-categories>
      } @else {
        @for (place of [1, 2, 3, 4, 5, 6]; track place) {
          <div aria-hidden="true"></div>
        }
      }
    }
  `,
  styles: `
    :host {
      --columns: 2;
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: 16px;
    }
    a,
    button,
    div {
      overflow: hidden;
      padding: 0 0 10px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
      color: var(--text);
      font: inherit;
      font-size: 0.9rem;
      text-align: center;
    }
    img,
    div::before {
      content: '';
      display: block;
      width: 100%;
      margin-block-end: 10px;
      aspect-ratio: 16 / 10;
      background: var(--sunken);
      object-fit: cover;
    }
    div::after {
      content: '\\a0';
    }
    /* On a phone the picture stands beside its name, so that the eye finds one of twenty without much scrolling. */
    @media (max-width: 575px) {
      :host {
        --columns: 1;
        gap: 10px;
      }
      a,
      button,
      div {
        display: flex;
        align-items: center;
        gap: 16px;
        padding: 0;
        font-size: 1rem;
        font-weight: 600;
      }
      img,
      div::before {
        width: 36%;
        margin: 0;
      }
    }
    @media (min-width: 768px) {
      :host {
        --columns: 3;
      }
    }
    @media (min-width: 992px) {
      :host {
        --columns: 4;
      }
    }
    @media (hover: hover) {
      a,
      button {
        transition: transform 0.15s;
      }
      :is(a, button):hover {
        transform: scale(1.02);
        border-color: var(--accent);
      }
    }
  `,
})
export class CategoryTilesComponent {
  readonly kind = input<Kind>('course');
  /**
   * Left out, it means all roots and not none.
   */
  readonly root = input<1 | 2 | 3>();
  /** Its tiles are picked instead of leading anywhere. */
  readonly isPicker = input(false);
  /**
   * Fires in picker mode alone; otherwise the tiles are links and nothing is emitted.
   */
  readonly picked = output<Category>();

  protected readonly address = computed(() => searchAddress[this.kind()]);
  /**
   * Has to stay below `kind`, which it is given as a signal, and in a field, where injection is
   * allowed.
   */
  private readonly all = categoriesOf(this.kind);
  /**
   * Stays undefined while loading, and the template depends on that: undefined brings the empty
   * boxes, an empty array the message. A fallback to [] would show the message too early.
   */
  protected readonly categories = computed(() => {
    const root = this.root();
    // The roots start at 1, so a plain truth test is enough to see whether one was given. Root 2
    // keeps the categories with parentId 2; without a root, those with a parentId of null drop
    // out.
    return this.all()?.filter(({ parentId }) => (root ? parentId === root : parentId));
  });
}

/**
 * Translates a readable key and a yes or no into the root number and kind that the tiles expect.
 * With neither input set, it shows the course categories under root 2.
 */
@Component({
  selector: 'app-image-category',
  imports: [CategoryTilesComponent],
  template: `
    <app-category-tiles [kind]="isProduct() ? 'product' : 'course'" [root]="root()" />
  `,
})
export class ImageCategoryComponent {
  readonly selectedCategory = input<RootKey>('tuning');
  readonly isProduct = input(false);
  /**
   * Recomputed when the key changes: 'design' gives 3. The key's type admits just the keys in
   * `roots`, which the lookup relies on to find an entry.
   */
  protected readonly root = computed(() => rootId(this.selectedCategory()));
}
