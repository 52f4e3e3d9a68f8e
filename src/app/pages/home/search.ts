/*
 * Describes the course search as data (operation, headings, address rules and order labels) and
 * leaves all display and loading to the shared list page.
 */
import { Component } from '@angular/core';
import { courseSearch } from '../../rules/list-address.ts';
import { ListPageComponent, type ListScreen } from '../../shared/lists/list-page.ts';

@Component({
  selector: 'app-search',
  imports: [ListPageComponent],
  template: `
    <app-list-page [screen]="screen" />
  `,
})
export class SearchComponent {
  protected readonly screen: ListScreen = {
    kind: 'course',
    operation: 'GetCoursesByFilter',
    heading: 'جستجو',
    title: 'دوره ها',
    address: courseSearch,
    orders: ['بدون ترتیب', 'ارزان ترین', 'گران ترین', 'پربازدید ترین', 'جدید ترین'],
  };
}
