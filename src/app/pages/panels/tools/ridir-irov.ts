/*
 * Lets an administrator tick, for a chosen calculator, the courses that open it. The tool list
 * supplies the selected tool and a form model that holds nothing but course ids; the checkboxes
 * are projected into that form and write to the model directly. The courses are loaded page by
 * page into one list, which is then filtered by the search words and sorted by what the saved tool
 * already contains. Ticks stay in the model until the form saves them.
 */
import { Component, computed, inject, linkedSignal } from '@angular/core';
import { EMPTY, type Observable, expand, reduce } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import { CourseService } from '../../../services/course.service.ts';
import type { Course } from '../../../services/records/course.ts';
import { courseFilter } from '../../../services/requests.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent } from '../kit/record-list.ts';
import { toolList } from './tool-list.ts';

/** For each calculator, the courses whose owners may open it. */
@Component({
  selector: 'app-ridir-irov',
  imports: [OutcomeComponent, PanelPageComponent, RecordListComponent],
  template: `
    <app-panel-page heading="ویرایش دسترسی duviz evar">
      <app-record-list [of]="tools">
        @if (tools.selected(); as tool) {
          <div inForm>
            <h3>{{ tool.name }}</h3>
            <p class="muted">این ابزار برای دارندگان هر یک از دوره های علامت خورده باز میشود.</p>
            <input
              #box
              type="search"
              aria-label="جستجوی دوره"
              placeholder="جستجوی دوره"
              [value]="search()"
              (input)="search.set(box.value)"
              (keydown.enter)="$event.preventDefault()"
            />
            <div class="courses">
              @for (course of offered(); track course.id) {
                <label>
                  <input type="checkbox" [checked]="chosen().includes(course.id)" (change)="toggle(course.id)" />
                  {{ course.name }}
                </label>
              }
              <app-outcome empty="موردی یافت نشد" [of]="courses" [isEmpty]="!offered().length" />
            </div>
          </div>
        }
      </app-record-list>
    </app-panel-page>
  `,
  styles: `
    /* Half a line shows that there are more. */
    .courses {
      height: min(330px, 50dvh);
      margin-block-start: 12px;
      padding-inline: 6px;
      overflow-y: auto;
    }
    label {
      display: flex;
      align-items: center;
      gap: 10px;
      min-height: 44px;
      cursor: pointer;
    }
    label input {
      flex: none;
    }
  `,
})
export class RidirIrovComponent {
  private readonly api = inject(CourseService);

  /**
   * Must stand above search, whose linkedSignal takes tools.selected as its source while the
   * fields are being built. No fields are listed because the checkboxes in the template take their
   * place.
   */
  protected readonly tools = toolList({
    fields: [],
    blank: { courseIds: [] as number[] },
    changing: { heading: 'دوره های ابزار', action: 'ذخیره', ask: null },
  });
  protected readonly courses = loadedOnce(() => this.allCourses());
  protected readonly chosen = computed(() => this.tools.changing.model().courseIds);
  /**
   * Can be typed into like a plain signal, but falls back to an empty text whenever another tool
   * is selected.
   */
  protected readonly search = linkedSignal({ source: this.tools.selected, computation: () => '' });

  /** Those that open the tool so far stand first, and stay there while the boxes are ticked. */
  protected readonly offered = computed(() => {
    // Reads the saved tool, not chosen, which is why ticking a box does not move its row. With
    // courses 1, 2, 3, 4 and a saved list of 3, the order becomes 3, 1, 2, 4: the sort is stable,
    // so the rest keep their places.
    const opens = ({ id }: Course) => Number(!!this.tools.selected()?.courseIds?.includes(id));
    const words = this.search().trim().toLowerCase();
    // The filter makes a new array, so the sort after it leaves the loaded list untouched.
    return (this.courses.value() ?? [])
      .filter(({ name }) => name.toLowerCase().includes(words))
      .sort((one, other) => opens(other) - opens(one));
  });

  protected toggle(id: number): void {
    // Builds a new array either way, since a signal does not notice a change made inside the old
    // one. From 4, 7, toggling 7 gives 4, and toggling 9 gives 4, 7, 9.
    const chosen = this.chosen();
    const courseIds = chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
    this.tools.changing.model.set({ courseIds });
  }

  /** A tool names its courses by number only, so every page of them is read. */
  private allCourses(): Observable<Answer<Course[], unknown>> {
    // Pages follow one another, as each answer decides whether expand asks for the next; 80
    // courses would take three reads of 36, 36 and 8. An answer without data ends the chain. The
    // reduce emits once, at the end, and a single page without success turns the whole result into
    // an error that later pages cannot undo, so a partial list is not passed off as complete.
    const read = (page: number) => this.api.GetAdminCoursesByFilter(courseFilter(false, { page, take: 36 }));
    return read(1).pipe(
      expand(({ data }) => (data && data.pageId < data.pageCount ? read(data.pageId + 1) : EMPTY)),
      reduce(
        (all: Answer<Course[], unknown>, page): Answer<Course[], unknown> =>
          page.status === 'Success' && all.status === 'Success'
            ? { ...all, data: [...all.data, ...page.data.courses] }
            : { status: 'Error' },
        { status: 'Success', data: [] },
      ),
    );
  }
}
