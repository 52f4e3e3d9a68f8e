/*
 * Shows either the endless list of teachers or one teacher, depending on the id in the address.
 * The id is reduced to a number, and that number steers both the template and the list: above 0 it
 * opens the teacher and holds the list back, at 0 it lets the list load. While the list has no
 * items, the outcome component stands in its place; after that the endless component follows the
 * rows.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { leadingInt } from '../../rules/numbers.ts';
import { UserService } from '../../services/user.service.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { EndlessComponent } from '../../shared/lists/endless.ts';
import { endlessList } from '../../shared/lists/endless-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { TeacherComponent } from './teacher.ts';

/** The school's teachers, or the one whom the address names. */
@Component({
  selector: 'app-teachers',
  imports: [EndlessComponent, OutcomeComponent, PageComponent, RouterLink, TeacherComponent],
  template: `
    <app-page heading="مدرسین" [refresh]="true" [share]="true" [up]="true">
      @if (teacherId(); as id) {
        <app-teacher [id]="id" />
      } @else {
        <div class="column narrow">
          <section class="card">
            <h2>مدرسین منتخب کالونمورا</h2>
            <ol>
              @for (teacher of list.items(); track teacher.id) {
                <li>
                  <a [routerLink]="['/Teachers', teacher.id]">
                    <img
                      [src]="teacher.userAvatarAddress"
                      [title]="teacher.resume"
                      alt=""
                      width="56"
                      height="56"
                      loading="lazy"
                    />
                    <span class="muted">
                      <strong>{{ $index + 1 }}- {{ teacher.name }} {{ teacher.family }}</strong>
                      -&gt; {{ teacher.resume }}
                    </span>
                  </a>
                </li>
              }
            </ol>
            @if (list.items().length) {
              <app-endless [list]="list" />
            } @else {
              <app-outcome [of]="list" empty="موردی یافت نشد" [bones]="12" />
            }
          </section>
        </div>
      }
    </app-page>
  `,
  styles: `
    ol {
      margin: 8px 0 0;
      padding: 0;
      list-style: none;
    }
    a {
      display: flex;
      align-items: center;
      gap: 14px;
      padding: 12px 4px;
      border-block-end: 1px solid var(--line);
    }
    strong {
      color: var(--text);
    }
    img {
      flex: none;
      border-radius: 50%;
      background: var(--sunken);
    }
    @media (hover: hover) {
      a:hover {
        background: var(--sunken);
      }
    }
  `,
})
export class TeachersComponent {
  private readonly users = inject(UserService);

  /**
   * Text, as it comes from the address, and undefined on the route without an id. It becomes a
   * number in teacherId: "7" gives 7 and opens that teacher, while "-3" is raised to 0 and gives
   * the list.
   */
  readonly id = input<string>();
  /** 0 opens the list: an address that names no teacher. */
  protected readonly teacherId = computed(() => Math.max(0, leadingInt(this.id())));
  /**
   * Pages of teachers are fetched by filter, and items names the field of the answer that holds
   * the rows.
   */
  protected readonly list = endlessList({
    // With a teacher open there is no first filter, so the hidden list makes no request. Because
    // teacherId is a signal, a change to 0 yields the filter for page 1, with 12 teachers to a
    // page.
    first: () => (this.teacherId() ? undefined : { takeEntity: 12, pageId: 1, title: null, searchId: 0 }),
    load: (filter) => this.users.GetTeacherShowByFilter(filter),
    items: 'teachers',
  });
}
