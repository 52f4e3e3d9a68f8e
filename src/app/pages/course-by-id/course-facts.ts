/*
 * Prepares the price, the discount and the rows of facts about a course, all drawn from the shared
 * CourseState. Some rows add up the introduction and the lessons, which arrive separately, so
 * these rows show dots until the lessons are there. The rows are built once, but their functions
 * read signals when called and so follow later changes.
 */
import { Component, computed, inject, input, model, output } from '@angular/core';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import reload from 'icons/reload.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { discountPercent, pointsOf } from '../../rules/cart.ts';
import type { CourseDetail } from '../../services/records/course.ts';
import { CountdownComponent } from '../../shared/cards/countdown.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { type Fact, FactsComponent, day } from '../../shared/facts/facts.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { CourseState } from './course-state.ts';
import { totalSize, totalVideoTime } from './totals.ts';

/**
 * The fields that a course, as its own introduction, shares with a lesson, so that both can be
 * added up in one list.
 */
type Video = Partial<Pick<CourseDetail, 'videoTime' | 'size'>>;

/** What the course costs and what else is known about it. On narrow screens the price comes first, the rest on demand. */
@Component({
  selector: 'app-course-facts',
  imports: [CountdownComponent, FactComponent, FactsComponent, IconDirective, RialPipe],
  templateUrl: './course-facts.html',
  styles: `
    app-facts:not(:last-child) {
      border-block-end: 1px solid var(--line);
    }
    .button {
      margin-block-start: 12px;
    }
    app-icon {
      vertical-align: middle;
    }
  `,
})
export class CourseFactsComponent {
  protected readonly state = inject(CourseState);
  protected readonly settings = inject(AppSettings);
  /**
   * Needs a loaded course; the computed values below read its price without a check.
   */
  protected readonly course = computed(() => this.state.course()!);

  readonly isWide = input.required<boolean>();
  readonly isUnfolded = model(false);
  readonly toLessons = output();

  /**
   * Both prices must be other than zero: a free course is not discounted, nor is one whose
   * offPrice is 0 or missing.
   */
  protected readonly isDiscounted = computed(() => !!this.course().price && !!this.course().offPrice);
  protected readonly discount = computed(() => discountPercent(this.course().price, this.course().offPrice, 1));
  protected readonly teacherName = computed(() => {
    const teacher = this.state.teacher.value();
    return teacher ? `${teacher.name ?? ''} ${teacher.family ?? ''}` : '';
  });

  /**
   * Calls total while the fields are being set up, so state has to be declared above this list. An
   * unknown view count shows dots, while a count of 0 hides its row.
   */
  protected readonly figures: Fact<CourseDetail>[] = [
    { label: 'کد دوره:', of: ({ id }) => id },
    this.total('تعداد ویدئو:', (videos) => videos.length),
    { label: 'تعداد بازدید:', of: () => this.state.viewCount() ?? '...', isShown: () => this.state.viewCount() !== 0 },
    { label: 'سطح دوره:', of: ({ level }) => level, isShown: ({ level }) => level },
  ];
  /**
   * The points row, last in this list, shows only for a course that has a price and has been
   * bought.
   */
  protected readonly extent: Fact<CourseDetail>[] = [
    day('تاریخ ثبت دوره:', ({ createDate }) => createDate),
    day('تاریخ بروزرسانی:', ({ lastUpdateDate }) => lastUpdateDate),
    this.total('مدت زمان دوره:', (videos) => totalVideoTime(videos.map(({ videoTime }) => videoTime)), 'videoTime'),
    this.total('حجم فایل ها:', (videos) => totalSize(videos.map(({ size }) => size)), 'size'),
    { label: 'امتیاز دریافتی بعد از ثبت نام:', of: pointsOf, isShown: ({ price, isBuy }) => price && isBuy },
  ];

  constructor() {
    addIcons({ checkmark, close, reload });
  }

  /** A row about the introduction and all lessons; it keeps its place while they are on their way. */
  private total(label: string, add: (videos: Video[]) => unknown, needs?: keyof Video): Fact<CourseDetail> {
    const { lessons, lessonList } = this.state;
    return {
      label,
      // The course itself goes first, as the introduction: with 4 lessons the count is 5. An empty
      // list of lessons is truthy, so it gives 1 and not the dots.
      of: (course) => (lessons() ? add([course, ...lessons()!]) : '...'),
      // A failed reading of the lessons hides the row, since a sum without them would be wrong.
      // When a field is named in needs, the course itself must have it: without its own videoTime
      // the total time stays hidden, whatever the lessons say.
      isShown: (course) => !lessonList.hasFailed() && (!needs || course[needs]),
    };
  }
}
