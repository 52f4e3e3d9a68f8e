import { Component, computed, input, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { type Observable, of, switchMap } from 'rxjs';
import { hasChanged, isGone } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import type { TeacherUser } from '../../../services/records/person.ts';
import { paging } from '../../../services/requests.ts';
import { type Objection, acts, reading } from '../../../shared/calls/acts.ts';
import { taking } from '../../../shared/calls/loaded.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { OutsideHtmlComponent } from '../../../shared/item/outside-html.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
import { type Latest, seek } from '../kit/approval.ts';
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

/** What is decided on. */
type Decided = Pick<Content, 'id' | 'isActive' | 'isEdited'>;

type Detailed = Content & { description: string; categoryIds?: number[] | null };

type Version<Detail> = Detail & { isAuthors?: boolean };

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

export type StatePage<Item, Detail> = ReturnType<typeof statePage<Item & Content, Detail & Detailed>>;

/** Call it where a component builds its fields. */
export function statePage<Item extends Content, Detail extends Detailed>(screen: StateScreen<Item, Detail>) {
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
  /** The author's version can also take the place of the live one. */
  const wantsEdit = linkedSignal({ source: () => page.item(), computation: () => false });
  const page: Picking<Item, Version<Detail>> = pickingRecord(source, ({ id, isActive }, segment) => {
    const live = screen.live[segment as State];
    if (live && !wantsEdit()) return live(id);
    // An edit may not know its item's state.
    return screen.edit(id).pipe(taking((edit) => ({ ...edit, ...(live && { isActive }), isAuthors: true })));
  });
  return { ...page, screen, wantsEdit };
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
  private readonly act = acts();

  readonly of = input.required<StatePage<Item, Detail>>();

  protected readonly screen = computed(() => this.of().screen);
  private readonly segment = computed(() => this.of().picker.segment());
  protected readonly facts = computed(() => this.screen().facts(this.segment()));

  protected readonly isEdit = computed(() => {
    const version = this.of().detail.value();
    return !!version?.isEdited && !!version.isAuthors;
  });
  /** The live one comes with the list; an edit may bring another. */
  protected readonly picture = computed(() => {
    const { item, detail, screen } = this.of();
    return (this.isEdit() && screen.picture(detail.value()!)) || screen.picture(item()!);
  });
  /** What the page tells of the open version. Its record also holds views and stock, which change by themselves. */
  protected readonly shown = computed(() => {
    const version = this.of().detail.value();
    if (!version) return undefined;
    const { id, isActive, isEdited, name, shortDescription, description, categoryIds } = version;
    const facts = this.facts().map((fact) => fact.of(version));
    const texts = { name, shortDescription, description, categoryIds, facts, picture: this.picture() };
    return { id, isActive, isEdited, isEdit: this.isEdit(), ...texts };
  });

  protected readonly offers = computed((): Offer<Decided>[] => {
    const { noun, calls, hasNoStateAmongEdits } = this.screen();
    const [deactivation, ...activations] = switchOffers<Decided>(calls, noun);
    const approval: Offer<Decided> = {
      text: 'تایید ویرایش',
      // Of what isn't on the screen yet there is nothing to ask, and nothing is sent: it is read, and shows.
      ...(!this.isEdit() && { ask: null, objection: () => this.showEdit() }),
      when: ({ isEdited }) => isEdited,
      call: ({ id }) => calls.approveEdit(id),
    };
    if (hasNoStateAmongEdits && this.segment() === 'Edit') return [approval];
    // Activating would publish the version that the edit is to replace.
    return [...(this.isEdit() ? [] : activations), approval, deactivation];
  });

  /** Which state it is in, and whether an edit waits, only the list is sure to tell. */
  protected readonly latest: Latest<Decided> = {
    shows: (version) => version,
    read: ({ id }) => {
      const { picker, detail, item } = this.of();
      const { list, source, segment } = picker;
      const { name } = item()!;
      return seek(
        (page) => source.items(page)?.find((item) => item.id === id),
        (pageId) => source.load({ ...list.asked(), ...paging(pageId, 36, name) }, segment()),
        list.latest(),
      ).pipe(
        switchMap(({ data }) => (data === null ? of({ status: 'NotFound' } as const) : detail.latest())),
        taking(() => this.shown()),
      );
    },
  };

  /** The edit takes the live version's place, where it can be approved. */
  private async showEdit(): Promise<Objection> {
    const { wantsEdit } = this.of();
    wantsEdit.set(true);
    const answer = await this.act(this.latest.read(this.shown()!), { ...reading, notFound: isGone });
    wantsEdit.set(!!answer);
    return answer ? hasChanged : null;
  }

  protected decided(): void {
    this.of().close();
    this.of().picker.list.retry();
  }
}
