import { Component, input } from '@angular/core';

/** A course or product that is known by its name: a row with its picture in a circle. */
@Component({
  selector: 'app-avatar-card',
  template: `
    <button type="button">
      <img [src]="item().imageUrl ?? item().imageName" alt="" width="64" height="64" loading="lazy" />
      {{ item().name }}
    </button>
  `,
  styleUrl: '../../../shared/cards/avatar-card.css',
})
export class AvatarCardComponent {
  readonly item = input.required<{ id: number; name: string; imageUrl?: string; imageName?: string }>();
}

export const avatarCard = { component: AvatarCardComponent, input: 'item', isRow: true };
