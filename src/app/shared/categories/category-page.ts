/*
 * A whole page for one side of the site. The kind decides the title, the way back, the button to
 * the full search and the tiles below it. No root is passed to the tiles, so they show the
 * categories of all roots together.
 */
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Kind } from '../item/item-calls.ts';
import { PageComponent } from '../page/page.ts';
import { searchAddress } from './categories.ts';
import { CategoryTilesComponent } from './category-tiles.ts';

/** All categories of the school or the shop, with the way to everything there is. */
@Component({
  selector: 'app-category-page',
  imports: [CategoryTilesComponent, PageComponent, RouterLink],
  host: { style: 'display: contents' },
  template: `
    @let isCourse = kind() === 'course';
    <app-page heading="دسته بندی" [kind]="kind()" [back]="isCourse ? '/' : '/Product'" [share]="true" [up]="true">
      <section class="card">
        <h2>{{ isCourse ? 'لیست دوره ها' : 'لیست کالا ها' }}</h2>
        <p class="center">
          <a class="button" [routerLink]="searchAddress[kind()]">
            {{ isCourse ? 'مشاهده همه دوره ها' : 'مشاهده همه کالا ها' }}
          </a>
        </p>
        <app-category-tiles [kind]="kind()" />
      </section>
    </app-page>
  `,
  styles: `
    .button {
      width: min(100%, 480px);
    }
  `,
})
export class CategoryPageComponent {
  /**
   * A template sees the members of its class and not the imports of the module, so the addresses
   * are held here too.
   */
  protected readonly searchAddress = searchAddress;
  /**
   * Required, as it picks the texts and addresses: 'course' leads back to '/', the other kind to
   * '/Product'.
   */
  readonly kind = input.required<Kind>();
}
