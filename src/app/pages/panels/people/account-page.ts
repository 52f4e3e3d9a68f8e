import { Component, type ElementRef, afterRenderEffect, computed, inject, input, viewChild } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { lookAlike } from '../../../rules/alike.ts';
import { profileChecks } from '../../../rules/profile.ts';
import { generalError, hasChanged } from '../../../rules/texts.ts';
import { AdminService } from '../../../services/admin.service.ts';
import type { Answer } from '../../../services/contract.ts';
import type {
  AccountProfile,
  ProfileTexts,
  ShopSettings,
  TeacherAdminProfile,
  TeacherProfile,
} from '../../../services/records/profile.ts';
import { UserService } from '../../../services/user.service.ts';
import { loaded, taking } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { FactsComponent, linesOf } from '../../../shared/facts/facts.ts';
import type { Start } from '../../../shared/fields/form-state.ts';
import { type Editing, RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import type { Latest } from '../kit/approval.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { PickPageComponent } from '../kit/pick-page.ts';
import { type Shown, type Vendor, editFacts, liveFacts, nouns, shopFacts, stateFacts } from './account-facts.ts';
import { type Account, accountList } from './account-list.ts';
import { AccountWalletComponent } from './account-wallet.ts';

/** What differs between the pages of teachers and of sellers. */
interface AccountScreen<Model> extends Pick<Editing<Model>, 'fields' | 'blank'> {
  role: Vendor;
  save(profile: Model & TeacherAdminProfile): Observable<Answer<void>>;
}

/** What an owner has sent in; a seller's goes with their shop. */
type Sent = TeacherProfile & Partial<ShopSettings>;

const ask = 'آیا مطمئن هستید؟!؟';
const texts = Object.keys(profileChecks) as (keyof ProfileTexts)[];
const publishing = 'این فرم با ویرایشی پر شده که هنوز تایید نشده است؛ با ذخیره، همه ی آن منتشر می شود.';

/** The seven acts: three switches, each with its way on and its way off, and the approval of the edit. */
function offersOf(role: Vendor, open: () => Account) {
  const api = inject(AdminService);
  const toggle = (
    what: '' | 'Show' | 'Rest',
    flag: keyof AccountProfile,
    on: string,
    off: string,
  ): Offer<AccountProfile>[] => [
    {
      text: on,
      ask,
      look: what ? 'quiet' : undefined,
      when: (live) => !live[flag],
      call: ({ id }) => api[`Activate${role}${what}ById`](id),
    },
    {
      text: off,
      ask,
      look: what ? 'quiet' : 'danger',
      when: (live) => live[flag],
      call: ({ id }) => api[`DeActivate${role}${what}ById`](id),
    },
  ];
  const approval: Offer<TeacherProfile> = {
    text: 'تایید ویرایش',
    ask,
    call: () => api[`Activate${role}EditById`](open().id),
  };
  const [activation, deactivation] = toggle('', 'isActive', 'فعال سازی', 'غیر فعال سازی');
  return {
    switches: [
      activation,
      ...toggle('Show', 'isShow', 'ثبت نمایش', 'لغو نمایش'),
      ...toggle('Rest', 'isRested', 'ثبت مرخصی', 'لغو مرخصی'),
      deactivation,
    ],
    approval: [approval],
  };
}

/**
 * The edit and the form follow the open account, and are empty until its own have come. Call it where a component builds
 * its fields.
 */
export function accountPage<Model extends ProfileTexts>({ role, fields, blank, save }: AccountScreen<Model>) {
  const reads = inject(PageReads);
  const users = inject(UserService);
  const list = accountList(role);
  const read = (id: number): Observable<Answer<Sent>> => users[`Get${role}ProfileEditById`](id);
  const edit = loaded(() => list.item()?.id, read, {
    notFound: 'کاربر یافت نشد',
    refused: 'کاربر یافت نشد',
    failed: generalError,
  });
  const offers = offersOf(role, () => list.item()!);
  const latest: Latest<AccountProfile> = {
    shows: (live) => ({
      id: live.id,
      lines: [...linesOf(live, stateFacts(role)), ...linesOf({ ...live, live }, liveFacts(role))],
    }),
    read: () => list.picker.list.latest().pipe(taking(() => list.item()?.live)),
  };
  const latestEdit: Latest<Sent> = {
    shows(edit) {
      const { id, live } = list.item()!;
      return { id: [id, 'edit'], lines: linesOf({ ...edit, live, shop: edit }, [...editFacts(role), ...shopFacts]) };
    },
    read: () => list.picker.list.latest().pipe(switchMap(edit.latest)),
  };

  /** Whether an edit waits. Of a teacher's, only the comparison with the live profile tells. */
  const awaitsApproval = computed(() => {
    const [live, sent] = [list.item()?.live, edit.value()];
    if (role === 'Seller' || !live || !sent) return !!sent?.isEdited;
    return texts.some((key) => (live[key] ?? '') !== (sent[key] ?? ''));
  });
  function store(model: Model) {
    const { id, email, phone, isActive, isShow } = list.item()!.live;
    return save({ ...model, id, email, phone, isActive, isShow });
  }
  let asked: ReturnType<typeof latestEdit.shows>;
  const form = recordForm(
    {
      fields,
      blank,
      recordId: () => list.item()?.id,
      over: { value: edit.value, latest: () => latestEdit.read(edit.value()!) },
      ask() {
        asked = latestEdit.shows(edit.value()!);
        return awaitsApproval() ? `${publishing}\n${ask}` : ask;
      },
      // The save publishes what its author wants changed, so that must have been on the screen.
      objection() {
        const isNews = awaitsApproval() && !lookAlike(latestEdit.shows(edit.value()!), asked);
        return reads.watch().stopsAt(['form', asked.id], isNews) ? hasChanged : undefined;
      },
      save: store,
    },
    () => edit.value() as Start<Model>,
  );
  return { role, list, edit, awaitsApproval, form, offers, latest, latestEdit };
}

/** Teachers or sellers: their list, and for one of them the flags, the wallet, both profiles and the admin's own form. */
@Component({
  selector: 'app-account-page',
  imports: [
    AccountWalletComponent,
    FactsComponent,
    OffersComponent,
    OutcomeComponent,
    PickPageComponent,
    RecordFormComponent,
  ],
  host: { style: 'display: contents' },
  templateUrl: './account-page.html',
  styleUrl: './account-page.css',
})
export class AccountPageComponent<Model extends ProfileTexts> {
  readonly of = input.required<ReturnType<typeof accountPage<Model>>>();

  protected readonly noun = computed(() => nouns[this.of().role]);
  protected readonly isSeller = computed(() => this.of().role === 'Seller');
  protected readonly publishing = publishing;
  protected readonly stateFacts = computed(() => stateFacts(this.of().role));
  protected readonly editFacts = computed(() => editFacts(this.of().role));
  protected readonly liveFacts = computed(() => liveFacts(this.of().role));
  protected readonly editing = innerStep<true>('profile');

  /** Whose account it is, only the list tells. */
  protected readonly edited = computed((): Shown | undefined => {
    const [live, edit] = [this.of().list.item()?.live, this.of().edit.value()];
    return live && edit ? { ...edit, id: live.id, email: live.email, phone: live.phone, live } : undefined;
  });
  /** Only the edit tells of a seller's shop, so their live profile waits for it. */
  protected readonly live = computed((): Shown | undefined => {
    const [live, edit] = [this.of().list.item()?.live, this.of().edit.value()];
    return live && (edit || !this.isSeller()) ? { ...live, live, shop: edit ?? undefined } : undefined;
  });

  protected readonly isEditing = computed(() => !!this.editing.value() && !!this.edited());

  private readonly cards = viewChild<ElementRef<HTMLElement>>('cards');
  private readonly editor = viewChild<ElementRef<HTMLElement>>('editor');
  private readonly opener = viewChild<ElementRef<HTMLElement>>('opener');

  constructor() {
    // The name is always in sight, so giving it the keyboard doesn't bring the page back to its top.
    afterRenderEffect(() => this.cards()?.nativeElement.scrollIntoView());
    // The keyboard goes into the form, and afterwards back to the button that opened it.
    afterChange(this.isEditing, (isEditing) =>
      (this.editor() ?? this.opener())?.nativeElement.focus({ preventScroll: isEditing }),
    );
  }

  protected decided(): void {
    this.of().list.close();
    this.of().list.picker.list.retry();
  }
}
