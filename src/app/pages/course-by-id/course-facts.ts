import { Component, computed, inject, input, model, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import reload from 'icons/reload.svg';
import { AppSettings } from '../../core/app-settings.ts';
import { addIcons } from '../../core/icons.ts';
import { discountPercent, pointsOf } from '../../rules/cart.ts';
import { CountdownComponent } from '../../shared/cards/countdown.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { PersianDatePipe, RialPipe } from '../../shared/facts/pipes.ts';
import { CourseState } from './course-state.ts';
import { totalSize, totalVideoTime } from './totals.ts';

/** What the course costs and what else is known about it. On narrow screens the price comes first, the rest on demand. */
@Component({
  selector: 'app-course-facts',
  imports: [CountdownComponent, FactComponent, IonIcon, PersianDatePipe, RialPipe],
  templateUrl: './course-facts.html',
  styles: `
    .good {
      color: var(--good);
    }
    .warn {
      color: var(--accent);
    }
    .button {
      margin-block-start: 12px;
    }
    ion-icon {
      vertical-align: middle;
    }
  `,
})
export class CourseFactsComponent {
  protected readonly state = inject(CourseState);
  protected readonly settings = inject(AppSettings);
  protected readonly course = computed(() => this.state.course()!);

  readonly isWide = input.required<boolean>();
  readonly isUnfolded = model(false);
  readonly toLessons = output();

  protected readonly isDiscounted = computed(() => !!this.course().price && !!this.course().offPrice);
  protected readonly discount = computed(() => discountPercent(this.course().price, this.course().offPrice, 1));
  protected readonly points = computed(() => pointsOf(this.course()));
  protected readonly teacherName = computed(() => {
    const teacher = this.state.teacher();
    return teacher ? `${teacher.name ?? ''} ${teacher.family ?? ''}` : '';
  });
  private readonly videos = computed(() => [this.course(), ...(this.state.lessons() ?? [])]);
  protected readonly time = computed(() => totalVideoTime(this.videos().map(({ videoTime }) => videoTime)));
  protected readonly size = computed(() => totalSize(this.videos().map(({ size }) => size)));

  constructor() {
    addIcons({ checkmark, close, reload });
  }
}
