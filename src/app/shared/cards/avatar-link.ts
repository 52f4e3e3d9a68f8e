import { Component, input } from '@angular/core';
import { type Params, RouterLink } from '@angular/router';

export interface AvatarLink {
  name: string;
  picture: string;
  path: string;
  query?: Params;
}

/** Leads to something about a course or a product: a row with its picture in a circle. */
@Component({
  selector: 'app-avatar-link',
  imports: [RouterLink],
  template: `
    <a [routerLink]="link().path" [queryParams]="link().query">
      <img [src]="link().picture" alt="" width="64" height="64" loading="lazy" />
      {{ link().name }}
    </a>
  `,
  styleUrl: './avatar-card.css',
})
export class AvatarLinkComponent {
  readonly link = input.required<AvatarLink>();
}

export const avatarLink = { component: AvatarLinkComponent, input: 'link', isRow: true };
