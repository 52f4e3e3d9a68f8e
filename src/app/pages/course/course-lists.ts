/*
 * Defines three list pages that differ only in the operation they ask for and in their heading.
 * Each hands a fixed `screen` description to the shared list page, which does the rest.
 */
import { Component } from '@angular/core';
import { courseList } from '../../rules/list-address.ts';
import { ListPageComponent, type ListScreen } from '../../shared/lists/list-page.ts';

const imports = [ListPageComponent];
const template = `<app-list-page [screen]="screen" />`;
/**
 * The heading serves as the title too. The cast means the compiler checks less here, so a change
 * to `ListScreen` has to be compared with this object by hand.
 */
const screen = (operation: ListScreen['operation'], heading: string) =>
  ({
    kind: 'course',
    operation,
    heading,
    title: heading,
    subtitle: 'آموزش تیونینگ - توربوشارژ - سوپرشارژ',
    address: courseList,
  }) as ListScreen;

@Component({ selector: 'app-new-courses', imports, template })
export class NewCoursesComponent {
  /**
   * The call reaches the function above, not the field being set.
   */
  protected readonly screen = screen('GetHomeNewCoursesByFilter', 'جدید ترین دوره ها');
}

@Component({ selector: 'app-off-priced-courses', imports, template })
export class OffPricedCoursesComponent {
  protected readonly screen = screen('GetHomeOffPricedCoursesByFilter', 'دوره های تخفیف دار');
}

/** The free courses, whatever the names say. */
@Component({ selector: 'app-top-viewed-courses', imports, template })
export class TopViewedCoursesComponent {
  protected readonly screen = screen('GetHomeTopViewedCoursesByFilter', 'دوره های رایگان');
}
