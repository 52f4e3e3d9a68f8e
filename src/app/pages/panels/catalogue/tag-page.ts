/*
 * Lets the user pick an item and then add tags to it or change and remove those it has. `tagPage`
 * builds the state from a `TagScreen`: the picker, the stored tags of the picked item, and a local
 * form that collects new names. Adding and renaming both end in `store`, which saves for the item
 * that is picked at that moment. The component holds the mode and the steps of collecting,
 * dropping and storing names; after storing, the tags are read again.
 */
import { Component, inject, input, signal, viewChild } from '@angular/core';
import trashOutline from 'icons/trash-outline.svg';
import type { Observable } from 'rxjs';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import type { TagItem } from '../../../services/records/entry.ts';
import { acts, deletion } from '../../../shared/calls/acts.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import { localForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';
import { type Named, PickPageComponent, picking } from '../kit/pick-page.ts';
import { type RecordList, RecordListComponent, recordList } from '../kit/record-list.ts';

/** What differs between the kinds of item that have tags. */
interface TagScreen {
  noun: string;
  source: ItemSource<Named>;
  read(itemId: number): Observable<Answer<TagItem[]>>;
  /**
   * Serves both adding and renaming: new tags come with id 0, stored ones with the id they have.
   */
  save(itemId: number, tags: TagItem[]): Observable<Answer<void>>;
  remove(tagId: number): Observable<Answer<void>>;
}

const label = 'عنوان برچسب';

/** Only the mode outlasts a change of the item. Call it where a component builds its fields. */
export function tagPage(screen: TagScreen) {
  // `write` stands after the spread, so it replaces any `write` that the source brings along.
  const items = picking({ ...screen.source, write: pagingAddress().write });
  // Keyed by the id of the picked item, so another pick reads other tags.
  const rows = loaded(() => items.item()?.id, screen.read, notDone);

  /** New names are collected here and stored together. */
  const adding = localForm({
    fields: [{ name: 'tagName', label, placeholder: label }],
    blank: { tagName: '', collected: [] as string[] },
    keptFor: () => '',
  });

  // Call it only while an item is picked; without one, reading `id` throws despite the `!`.
  const store = (tags: TagItem[]) => screen.save(items.item()!.id, tags);

  const stored: RecordList<TagItem, { name: string }> = recordList({
    rows,
    heading: `برچسب های ${screen.noun}`,
    none: 'برچسبی ثبت نشده است',
    text: ({ name }) => name,
    fields: [{ name: 'name', label, required: true, min: 2, max: 2000 }],
    blank: { name: '' },
    changing: { heading: 'ویرایش برچسب', action: 'اعمال ویرایش', ask: 'آیا مطمئن به آپدیت هستید؟' },
    // Sends the whole list and not just the edited row. With tags 5 "a" and 6 "b", renaming row 6
    // to "c" sends 5 "a" and 6 "c". Reading `stored` inside its own definition works because a
    // save runs only after the assignment is done, and by then the rows must have loaded.
    save({ name }, row) {
      const tags = stored.records.rows.value()!;
      return store(tags.map((tag) => ({ id: tag.id, name: tag.id === row?.id ? name : tag.name })));
    },
    remove: { call: ({ id }) => screen.remove(id) },
  });

  return { heading: `برچسب ${screen.noun}`, items, adding, store, stored };
}

/** Pick an item, then give it new tags or change those that it has. */
@Component({
  selector: 'app-tag-page',
  imports: [IconDirective, PickPageComponent, RecordFormComponent, RecordListComponent, SegmentsComponent],
  host: { style: 'display: contents' },
  templateUrl: './tag-page.html',
  styleUrl: './tag-page.css',
})
export class TagPageComponent {
  private readonly ui = inject(UiHelper);
  private readonly act = acts();

  readonly of = input.required<ReturnType<typeof tagPage>>();

  private readonly naming = viewChild<RecordFormComponent<object>>('naming');
  protected readonly mode = signal('add');
  protected readonly modes = [
    { key: 'add', text: 'درج برچسب' },
    { key: 'edit', text: 'ویرایش برچسب' },
  ];

  constructor() {
    addIcons({ trashOutline });
  }

  protected collect(): void {
    // Moves the name in the box to the collected ones and empties the box. `names()` is evaluated
    // before the reset takes place, so it still sees the old text.
    this.of().adding.form().reset({ tagName: '', collected: this.names() });
  }

  /** The name that still stands in the box counts, too. */
  private names(): string[] {
    const { tagName, collected } = this.of().adding.model();
    // With "a" collected and "b" in the box the result is "a", "b"; an empty box adds nothing.
    return tagName ? [...collected, tagName] : collected;
  }

  protected async drop(index: number): Promise<void> {
    if (!(await this.ui.confirm(deletion.ask, deletion.verb))) return;
    // Filters by position and not by text, so of two equal names only the chosen one goes. What
    // stands in the box is kept.
    this.of().adding.model.update(({ tagName, collected }) => ({
      tagName,
      collected: collected.filter((_, other) => other !== index),
    }));
  }

  protected async storeAll(): Promise<void> {
    const { store, stored } = this.of();
    const tags = this.names().map((name) => ({ id: 0, name }));
    // A refused question or a failed call returns here, and the collected names stay for another
    // try.
    if (!(await this.act(store(tags), { ask: 'آیا مطمئن به درج هستید؟' }))) return;
    // The new tags went out with id 0, so the list is read again to get them as they are stored;
    // renaming and removing work by id.
    stored.records.rows.retry();
    this.naming()?.startAnew();
  }
}
