import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Observable } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { TeacherUser } from '../../../services/records/person.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { OutsideHtmlComponent } from '../../../shared/item/outside-html.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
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

type Detailed = Content & { description: string };

export const nameOf = (person: TeacherUser | null) => person && `${person.name ?? ''} ${person.family ?? ''}`;

/** What differs between the kinds of content that admins review. */
export interface StateScreen<Item, Detail> {
  heading: string;
  /** Its heading is the plural that the segments are named after. */
  source: ItemSource<Item>;
  detail(id: number, segment: string): Observable<Answer<Detail>>;
  facts(segment: string): readonly Fact<Detail>[];
  factsHeading?: string;
  picture(item: Item): string;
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
  return { screen, ...pickingRecord(source, ({ id }, segment) => screen.detail(id, segment)) };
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

  protected readonly screen = computed(() => this.of().screen);
  private readonly segment = computed(() => this.of().picker.segment());
  protected readonly facts = computed(() => this.screen().facts(this.segment()));
  protected readonly isEdit = computed(() => this.segment() === 'Edit');

  protected readonly offers = computed((): Offer<Detail>[] => {
    const { noun, calls, hasNoStateAmongEdits } = this.screen();
    const approval: Offer<Detail> = {
      text: 'تایید ویرایش',
      when: () => this.of().item()?.isEdited,
      call: ({ id }) => calls.approveEdit(id),
    };
    const [deactivation, ...activations] = switchOffers<Detail>(calls, noun);
    return hasNoStateAmongEdits && this.isEdit() ? [approval] : [...activations, approval, deactivation];
  });

  protected decided(): void {
    this.of().close();
    this.of().picker.list.retry();
  }
}
