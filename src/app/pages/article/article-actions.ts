/*
 * Sets the like card, the share card and two lists of links beside an article, fed from the
 * article's state and the settings.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { LikeCardComponent } from '../../shared/item/like-card.ts';
import { LinksCardComponent } from '../../shared/item/links-card.ts';
import { ShareCardComponent } from '../../shared/item/share-card.ts';
import type { ArticleState } from './article-state.ts';

/** What one can do with an article beside reading it. */
@Component({
  selector: 'app-article-actions',
  imports: [LikeCardComponent, LinksCardComponent, ShareCardComponent],
  template: `
    <app-like-card [kind]="kind()" [itemId]="articleId()" />
    <app-share-card [path]="state().path" />
    <app-links-card heading="لینک های مفید" [links]="settings.getHelpfulLinks() ?? []" />
    <app-links-card heading="برچسب ها" [links]="state().tags()" />
  `,
  styles: `
    :host > * {
      display: contents;
    }
  `,
})
export class ArticleActionsComponent {
  protected readonly settings = inject(AppSettings);
  readonly state = input.required<ArticleState>();
  /**
   * The state gives out the path but no bare id, so the id is an input of its own.
   */
  readonly articleId = input.required<number>();
  /**
   * 'course' becomes 'courseArticle' and 'product' becomes 'productArticle'. The const assertion
   * keeps these literal types; without it the result would be a plain string.
   */
  protected readonly kind = computed(() => `${this.state().kind}Article` as const);
}
