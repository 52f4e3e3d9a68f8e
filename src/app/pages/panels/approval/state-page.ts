import { Component, computed, input, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Observable } from 'rxjs';
import { areAlike } from '../../../rules/alike.ts';
import type { Answer } from '../../../services/contract.ts';
import type { TeacherUser } from '../../../services/records/person.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { OutsideHtmlComponent } from '../../../shared/item/outside-html.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
import { unseenEdits } from '../kit/approval.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { PickPageComponent, type Picking, pickingRecord } from '../kit/pick-page.ts';
import { type Call, type Switches, switchOffers } from './decisions.ts';

/** The segments of a state page, as the operations name them. */
export type State = 'Active' | 'DeActive' | 'Edit';

/** What every course, product and article tells of itself. */
interface Content {
  id: number;
  name: string;
  shortDescription: string;
  isActive: boolean;
  isEdited: boolean;
}

type Detailed = Content & { description: string; categoryIds?: number[] | null };

type Read<Detail> = (id: number) => Observable<Answer<Detail>>;

export const nameOf = (person: TeacherUser | null) => person && `${person.name ?? ''} ${person.family ?? ''}`;

/** What differs between the kinds of content that admins review. */
export interface StateScreen<Item, Detail> {
  heading: string;
  /** Its heading is the plural that the segments are named after. */
  source: ItemSource<Item>;
  /** The version that counts, in the segments that open it. */
  live: Partial<Record<State, Read<Detail>>>;
  /** The author's version, which the others open. */
  edit: Read<Detail>;
  facts(segment: string): readonly Fact<Detail>[];
  factsHeading?: string;
  picture(version: Item | Detail): string;
  /** The public page, without the id. */
  address: string;
  /** What the buttons call the item, if anything. */
  noun?: string;
  /** Among the edited ones only their edit can be decided on. */
  hasNoStateAmongEdits?: boolean;
  calls: Switches & { approveEdit: Call };
}

export type StatePage<Item, Detail> = Picking<Item, Detail> & { screen: StateScreen<Item, Detail> };

/** Call it where a component builds its fields. */
export function statePage<Item extends Content, Detail extends Detailed>(
  screen: StateScreen<Item, Detail>,
): StatePage<Item, Detail> {
  const { heading } = screen.source;
  const plural = `${heading}ی`;
  const source: ItemSource<Item> = {
    ...screen.source,
    start: 'DeActive',
    segments: [
      { key: 'Active', text: `${plural} فعال` },
      { key: 'DeActive', text: `${plural} غیر فعال` },
      { key: 'Edit', text: `${plural} ویرایش شده` },
    ],
  };
  const read = (segment: string) => screen.live[segment as State] ?? screen.edit;
  return { screen, ...pickingRecord(source, ({ id }, segment) => read(segment)(id)) };
}

/** Content by its state; an opened item is read as the public would read it, and decided on. Further cards go inside. */
@Component({
  selector: 'app-state-page',
  imports: [FactsComponent, OffersComponent, OutsideHtmlComponent, PickPageComponent, RouterLink],
  host: { style: 'display: contents' },
  templateUrl: './state-page.html',
  styleUrl: './state-page.css',
})
export class StatePageComponent<Item extends Content, Detail extends Detailed> {
  readonly of = input.required<StatePage<Item, Detail>>();

  private readonly unseen = unseenEdits();

  protected readonly screen = computed(() => this.of().screen);
  private readonly segment = computed(() => this.of().picker.segment());
  protected readonly facts = computed(() => this.screen().facts(this.segment()));

  private readonly isEdited = computed(() => !!this.of().detail.value()?.isEdited);
  /** Whether the author's version is on the screen; it can also take the place of the live one. */
  private readonly isAuthors = linkedSignal(() => !!this.of().item() && !this.screen().live[this.segment() as State]);
  protected readonly isEdit = computed(() => this.isEdited() && this.isAuthors());
  /** The live one comes with the list; an edit may bring another. */
  protected readonly picture = computed(() => {
    const { item, detail, screen } = this.of();
    return (this.isEdit() && screen.picture(detail.value()!)) || screen.picture(item()!);
  });

  protected readonly offers = computed((): Offer<Detail>[] => {
    const { noun, calls, hasNoStateAmongEdits } = this.screen();
    const [deactivation, ...activations] = switchOffers<Detail>(calls, noun);
    const approval: Offer<Detail> = {
      text: 'تایید ویرایش',
      // Of what isn't on the screen yet there is nothing to ask.
      ask: this.isEdit() ? undefined : null,
      when: this.isEdited,
      objection: () => this.unseenEdit(),
      call: ({ id }) => calls.approveEdit(id),
    };
    if (hasNoStateAmongEdits && this.segment() === 'Edit') return [approval];
    // Activating would publish the version that the edit is to replace.
    return [...(this.isEdit() ? [] : activations), approval, deactivation];
  });

  private unseenEdit() {
    const { detail } = this.of();
    const shown = detail.value()!;
    const { id, isActive } = shown;
    return this.unseen(
      this.screen().edit(id),
      (edit) => this.isEdit() && areAlike(this.toldOf({ ...edit, id, isActive }), this.toldOf(shown)),
      (edit) => {
        detail.update(() => ({ ...edit, id, isActive, isEdited: true }));
        this.isAuthors.set(true);
      },
    );
  }

  /** What the page tells of a version. Its record also holds views and stock, which change by themselves. */
  private toldOf(version: Detail): unknown {
    const { name, shortDescription, description, categoryIds } = version;
    const facts = this.facts().map((fact) => fact.of(version));
    return [name, shortDescription, description, categoryIds, this.screen().picture(version), facts];
  }

  protected decided(): void {
    this.of().close();
    this.of().picker.list.retry();
  }
}
