import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { isNew } from '../../rules/dates.ts';
import { plainText } from '../../rules/texts.ts';
import { OutsideHtmlComponent } from '../item/outside-html.ts';

/** A course, product or article in a list: one link with its picture, name and text, and what is put inside. */
@Component({
  selector: 'app-item-card',
  imports: [OutsideHtmlComponent, RouterLink],
  template: `
    <a
      #card
      [routerLink]="link()"
      [attr.role]="link() ? null : 'button'"
      tabindex="0"
      (keydown.enter)="press($event, card)"
      (keydown.space)="press($event, card)"
    >
      <span class="picture">
        <img
          [src]="picture()"
          [title]="name()"
          [alt]="alt()"
          width="640"
          height="400"
          loading="lazy"
          decoding="async"
        />
        @if (discount()) {
          <span class="badge off" dir="ltr">{{ discount() }}%</span>
        }
        @if (isNew()) {
          <span class="badge new">New</span>
        }
      </span>
      <strong class="cut">{{ name() }}</strong>
      @if (alt() === description()) {
        <span class="text cut" [title]="alt()">{{ alt() }}</span>
      } @else {
        <span class="text cut" [title]="alt()" [appOutsideHtml]="description()"></span>
      }
      <ng-content />
    </a>
  `,
  styleUrl: './item-card.css',
})
export class ItemCardComponent {
  /** Without a link the card is a button: the component around it listens for the click. */
  readonly link = input<string | readonly (string | number)[]>();
  readonly name = input.required<string>();
  readonly picture = input.required<string>();
  /** HTML; most are plain text, which needs no sanitiser: that took a third of the time of a full list. */
  readonly description = input('');
  /** Percent, or nothing. */
  readonly discount = input('');
  readonly createDate = input<string>();

  protected readonly alt = computed(() => plainText(this.description()));
  protected readonly isNew = computed(() => isNew(this.createDate() ?? ''));

  protected press(event: Event, card: HTMLElement): void {
    if (this.link()) return;
    event.preventDefault();
    card.click();
  }
}
