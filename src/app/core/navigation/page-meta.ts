/*
 * Keeps the head of the document in line with the page on view. `describe` takes one description
 * apart and hands its pieces to the three updaters, which can also be called singly; beneath them
 * a single private method finds or creates the `meta` tags. Tags are overwritten in place, so
 * repeated calls add no duplicates, and what a call does not mention keeps its former content.
 */
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { settings } from '../../../settings.ts';
import { errorData } from './route-table.ts';

export interface PageDescription {
  title: string;
  /** Own address, with its reserved characters encoded. */
  url: string;
  image: string;
  imageDescription: string;
  description: string;
}

/**
 * `errorData(404)` calls its address `ogUrl`, a page description calls it `url`. Taken out here,
 * '/Page404' goes in under the other name below, and only the title and description are spread.
 */
const { ogUrl, ...missing } = errorData(404);

/** For an address at which there is nothing, so that the former page's tags don't stay under it. */
export const nothingFound: PageDescription = {
  ...missing,
  url: ogUrl,
  image: '/assets/icon/icon.png',
  imageDescription: 'کالونمورا',
};

/** The document's title and the tags by which other sites show a link to it. */
@Injectable({ providedIn: 'root' })
export class PageMeta {
  private readonly document = inject(DOCUMENT);
  private readonly title = inject(Title);

  describe({ title, url, image, imageDescription, description }: PageDescription): void {
    this.updateTitle(title);
    this.updateOgUrl(url, { address: image, description: imageDescription });
    this.updateDescription(description);
  }

  updateTitle(title: string): void {
    this.title.setTitle(title);
    this.write(title, 'name=og:title', 'property=og:title', 'name=twitter:title', 'itemprop=name');
  }

  /**
   * Without `image` the picture's tags keep what an earlier call wrote.
   */
  updateOgUrl(path: string, image?: { address: string; description: string }): void {
    this.write(settings.publicAddress + path, 'name=og:url', 'property=og:url', 'name=twitter:url');
    if (!image) return;
    // A path such as '/assets/icon/icon.png' is completed with the public address; a complete
    // address keeps its own host.
    const address = new URL(image.address, settings.publicAddress || undefined).href;
    this.write(address, 'name=og:image', 'property=og:image', 'name=twitter:image');
    this.write(image.description, 'name=og:image:alt', 'property=og:image:alt');
  }

  updateDescription(text: string): void {
    this.write(
      text,
      'name=description',
      'name=twitter:description',
      'name=og:description',
      'property=og:description',
      'itemprop=description',
    );
  }

  /**
   * Each tag is one attribute and its value, split at '=': 'property=og:title' finds or creates
   * `meta[property="og:title"]`. The value enters the selector unescaped, so it must hold neither
   * a quote nor another '='.
   */
  private write(content: string, ...tags: string[]): void {
    for (const tag of tags) {
      const [attribute, value] = tag.split('=');
      let element = this.document.head.querySelector(`meta[${attribute}="${value}"]`);
      if (!element) {
        element = this.document.createElement('meta');
        element.setAttribute(attribute, value);
        this.document.head.append(element);
      }
      element.setAttribute('content', content);
    }
  }
}
