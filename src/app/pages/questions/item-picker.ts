import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import close from 'icons/close.svg';
import helpCircleOutline from 'icons/help-circle-outline.svg';
import { IconDirective, addIcons } from '../../core/icons.ts';
import { generalError } from '../../rules/texts.ts';
import { courseFilter } from '../../services/requests.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { PageComponent, type PageSearch } from '../../shared/page/page.ts';
import { QuestionOperations } from './question-calls.ts';
import { describe, sides } from './sides.ts';

/** Choosing the course or product to ask about. */
@Component({
  selector: 'app-item-picker',
  imports: [IconDirective, OutcomeComponent, PageComponent, PagerComponent, RouterLink],
  host: { style: 'display: contents' },
  templateUrl: './item-picker.html',
  styleUrl: './item-picker.css',
})
export class ItemPickerComponent {
  private readonly operations = inject(QuestionOperations);

  readonly kind = input.required<Kind>();
  private readonly frame = viewChild.required(PageComponent);

  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly meta = computed(() => describe(this.side().address));
  /** The school's own questions stand under a course that is not for sale. */
  protected readonly general = 25;

  protected readonly wish = signal({ page: 1, take: 20, title: '', isStart: true });
  protected readonly list = loaded(
    this.wish,
    (wish) => this.operations[this.kind()].items(courseFilter(false, wish), wish.isStart),
    { notFound: 'موردی یافت نشد', failed: generalError },
  );
  protected readonly page = this.list.value;
  protected readonly search = computed((): PageSearch => ({
    placeholder: this.side().searchItems,
    text: this.wish().title,
    run: (title) => this.open(1, title),
  }));

  constructor() {
    addIcons({ close, helpCircleOutline });
  }

  protected open(page: number, title = this.wish().title): void {
    void this.frame().scrollToTop(1500);
    this.wish.set({ page, take: this.page()?.takeEntity ?? this.wish().take, title, isStart: false });
  }
}
