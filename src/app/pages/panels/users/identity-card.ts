/*
 * Shows a member's papers and switches between reading and editing them in place. While the inner
 * step is open, the form replaces the facts and the offers; saving merges what was sent into the
 * detail model and closes the step. The two offers verify the member or take that back, and their
 * outcome goes to the parent through decided. The form and the offers share one way to get the
 * current papers, the read input.
 */
import { Component, ElementRef, inject, input, model, output } from '@angular/core';
import type { Observable } from 'rxjs';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import type { UserIdentityDetail } from '../../../services/records/identity.ts';
import type { Papers } from '../../../services/records/user.ts';
import { UserService } from '../../../services/user.service.ts';
import { Files } from '../../../shared/calls/files.ts';
import { FactsComponent, linesOf } from '../../../shared/facts/facts.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { blankIdentity, identityFields } from '../../../shared/identity/identity-fields.ts';
import type { Latest } from '../kit/approval.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { identityFacts } from './user-facts.ts';

/** A member's papers: to read, correct, verify and keep a copy of. */
@Component({
  selector: 'app-identity-card',
  imports: [FactsComponent, OffersComponent, RecordFormComponent],
  host: { tabindex: '-1' },
  template: `
    @if (isUserDetailEditMode.value()) {
      <app-record-form action="ویرایش" [of]="UserDetailUpdateForm" (saved)="saved($event)">
        <button
          buttons
          type="button"
          class="button quiet"
          (click)="UserDetailUpdateForm.reset(); isUserDetailEditMode.close()"
        >
          لغو
        </button>
      </app-record-form>
    } @else {
      <div>
        <button type="button" class="button quiet" (click)="GetUserFile()">بکاپ گیری از اطلاعات</button>
        <button type="button" class="button quiet" (click)="isUserDetailEditMode.open(true)">ویرایش</button>
      </div>
      <app-facts [item]="detail()" [facts]="facts" />
      <app-offers
        [item]="detail()"
        [offers]="offers"
        [latest]="latest"
        (done)="decided.emit()"
        (gone)="decided.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      margin-block-start: 12px;
      outline: 0;
      scroll-margin-block-start: 140px;
      --field-width: 200px;
    }
    div {
      display: flex;
      gap: 10px;
    }
    div button {
      flex: auto;
    }
  `,
})
export class IdentityCardComponent {
  private readonly users = inject(UserService);
  private readonly files = inject(Files);
  private readonly ui = inject(UiHelper);

  readonly userId = input.required<number>();
  /**
   * A model and not a plain input, because saved writes the corrected papers back to the parent's
   * binding.
   */
  readonly detail = model.required<Papers>();
  /** Reads the papers as they are by now. */
  readonly read = input.required<() => Observable<Answer<Papers, unknown>>>();
  /** It was verified, or the reverse. */
  readonly decided = output();

  protected readonly facts = identityFacts;
  protected readonly isUserDetailEditMode = innerStep<true>('identity');
  /**
   * The signals themselves are passed here, not their values: required inputs have none yet while
   * fields are being initialised. The same goes for latest, where the outer call fetches the
   * function from the input and the inner one runs it, but only on demand.
   */
  protected readonly UserDetailUpdateForm = recordForm(
    {
      fields: identityFields,
      blank: blankIdentity,
      recordId: this.userId,
      over: { value: this.detail, latest: () => this.read()() },
      refused: generalError,
      failed: generalError,
      // The member's id comes after the spread, so it wins over a buyerUserId that the form's
      // record might carry.
      save: (detail) => this.users.AdminAddOrUpdateUserDetail({ ...detail, buyerUserId: this.userId() }),
    },
    this.detail,
  );
  /**
   * Describes the papers by the same identityFacts that the card displays, so both give the same
   * lines for the same papers.
   */
  protected readonly latest: Latest<Papers> = {
    shows: (papers) => ({ id: this.userId(), lines: linesOf(papers, identityFacts) }),
    read: () => this.read()(),
  };
  /**
   * The conditions are each other's opposite, so exactly one offer applies to given papers.
   */
  protected readonly offers: Offer<Papers>[] = [
    {
      text: 'تایید کردن',
      look: 'good',
      ask: 'آیا مطمئن به تایید کردن هستید؟',
      when: ({ isVerify }) => !isVerify,
      call: () => this.users.VerifyAdminUserById(this.userId()),
    },
    {
      text: 'عدم تایید کردن',
      look: 'danger',
      ask: 'آیا مطمئن به غیر تایید کردن هستید؟',
      when: ({ isVerify }) => isVerify,
      call: () => this.users.DeVerifyAdminUserById(this.userId()),
    },
  ];

  constructor() {
    // The host can take focus through its tabindex of -1, without becoming a stop for the Tab key.
    // Focus is told not to scroll, which leaves the movement to scrollIntoView; that one respects
    // the scroll margin in the styles.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The pressed button has gone; eyes and keyboard go to the top of the card.
    afterChange(this.isUserDetailEditMode.value, () => {
      host.focus({ preventScroll: true });
      host.scrollIntoView();
    });
  }

  protected saved(sent: UserIdentityDetail): void {
    // Fields that the form didn't send keep their former values, since the sent ones are only laid
    // over them.
    this.detail.update((detail) => ({ ...detail, ...sent }));
    this.isUserDetailEditMode.close();
  }

  protected GetUserFile(): void {
    // Read once, so that the file's name and the request speak of the same member even if the
    // input changes meanwhile.
    const id = this.userId();
    this.files.open(`user-${id}`, this.users.GetUserDetailFile(id)).catch(() => this.ui.unSuccessToast());
  }
}
