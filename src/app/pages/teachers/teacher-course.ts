/*
 * Draws a course as an item card with its discount and a price block. With an offer, the old price
 * is struck through above the new one; without one, the price or the word for free stands above a
 * second, fixed word. The host has display: contents, so the card inside takes part directly in
 * the layout around it.
 */
import { Component, computed, input } from '@angular/core';
import { discountPercent } from '../../rules/cart.ts';
import type { Course } from '../../services/records/course.ts';
import { ItemCardComponent } from '../../shared/cards/item-card.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';

/** A course on its teacher's page: always with two lines of price. */
@Component({
  selector: 'app-teacher-course',
  imports: [ItemCardComponent, RialPipe],
  host: { style: 'display: contents' },
  template: `
    @let item = course();
    <app-item-card
      [link]="['/c', item.id]"
      [name]="item.name"
      [picture]="item.imageUrl"
      [description]="item.shortDescription"
      [discount]="discount()"
    >
      <span class="prices">
        @if (item.offPrice) {
          <del>{{ item.price | rial }}</del>
          <strong class="good">{{ item.offPrice | rial }}</strong>
        } @else {
          <strong [class.good]="item.price">{{ item.price ? (item.price | rial) : 'رایگان' }}</strong>
          <strong>ویژه</strong>
        }
      </span>
    </app-item-card>
  `,
  styles: `
    .prices {
      display: grid;
      margin-block-start: auto;
      padding: 6px 14px 12px;
      text-align: center;
    }
    strong {
      color: var(--accent);
    }
    .good {
      color: var(--good);
    }
    del {
      color: var(--bad);
    }
  `,
})
export class TeacherCourseComponent {
  readonly course = input.required<Course>();
  /**
   * Follows the course input. The template tests offPrice for truth, so an offer of 0 counts as no
   * offer and the plain price is shown.
   */
  protected readonly discount = computed(() => discountPercent(this.course().price, this.course().offPrice, 0));
}
