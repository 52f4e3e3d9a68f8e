/*
 * Renders named addresses as a row of links under a heading. The class gives each input link an
 * extra `own` field: a parsed UrlTree when the address begins with a slash, otherwise false. The
 * template chooses the anchor by that field, with routerLink for a tree and a plain href for the
 * rest.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';

/** A titled list of links, such as an item's groups or tags; nothing without links. */
@Component({
  selector: 'app-links-card',
  imports: [RouterLink],
  template: `
    @if (entries().length) {
      <section class="card far">
        <h3>{{ heading() }}</h3>
        <ul>
          @for (link of entries(); track $index) {
            <li>
              @if (link.own) {
                <a [routerLink]="link.own" [title]="link.name">{{ link.name }}</a>
              } @else {
                <a [href]="link.url" [title]="link.name">{{ link.name }}</a>
              }
            </li>
          }
        </ul>
      </section>
    }
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
      margin: 10px 0 0;
      padding: 0;
      list-style: none;
    }
    a {
      display: block;
      padding: 8px 14px;
      border-radius: 10px;
      background: var(--sunken);
      color: var(--text);
      font-size: 0.92rem;
    }
    a:hover {
      color: var(--accent);
    }
  `,
})
export class LinksCardComponent {
  /**
   * Parsing keeps a query or fragment in the address working; routerLink would take a plain string
   * such as "/a?b=1" as path text and escape the question mark.
   */
  private readonly router = inject(Router);
  readonly heading = input.required<string>();
  readonly links = input.required<readonly { name: string; url: string }[]>();

  /** Own addresses open without starting the application anew. */
  protected readonly entries = computed(() =>
    this.links().map((link) => ({ ...link, own: link.url.startsWith('/') && this.router.parseUrl(link.url) })),
  );
}
