/*
 * Gathers the cards of one member's record and the calls behind them. The id derived from the user
 * model drives the loads of social links, papers, wallet, courses and products, while the summary
 * and the points come from the list entry itself. Changes to the points are written back into that
 * model, so the parent gets them too. The papers' answer also feeds the roles, which are kept
 * apart in their own signal.
 */
import { Component, computed, inject, linkedSignal, model, output, signal } from '@angular/core';
import { tap } from 'rxjs';
import { generalError } from '../../../rules/texts.ts';
import { AccountService } from '../../../services/account.service.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Papers, UserListEntry, UserRoles } from '../../../services/records/user.ts';
import { UserService } from '../../../services/user.service.ts';
import { asLoaded, loaded, taking } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { FactsComponent } from '../../../shared/facts/facts.ts';
import { AmountCardComponent, amountCard } from '../kit/amount-card.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { GrantCardComponent, OwnedItemsComponent, grants } from './grants.ts';
import { IdentityCardComponent } from './identity-card.ts';
import { RolesComponent } from './roles.ts';
import { socialFacts, summaryFacts } from './user-facts.ts';

const switchOn = 'آیا مطمئن به فعال کردن هستید؟';
const switchOff = 'آیا مطمئن به غیر فعال کردن هستید؟';
/**
 * Shared by the loads below, so that they all fail with the same text.
 */
const words = { failed: generalError };

/** Who a member is and what they have. It is made anew for each, so that no answer can land in another's record. */
@Component({
  selector: 'app-user-record',
  imports: [
    AmountCardComponent,
    FactsComponent,
    GrantCardComponent,
    IdentityCardComponent,
    OffersComponent,
    OutcomeComponent,
    OwnedItemsComponent,
    RolesComponent,
  ],
  templateUrl: './user-record.html',
  styleUrls: ['../kit/card-rows.css', './user-record.css'],
})
export class UserRecordComponent {
  private readonly account = inject(AccountService);
  private readonly courseService = inject(CourseService);
  private readonly productService = inject(ProductService);
  private readonly users = inject(UserService);

  readonly user = model.required<UserListEntry>();
  /** An act has ended the work on this record. */
  readonly done = output();

  /**
   * A computed signal notifies only when its value differs. Replacing the user with one of the
   * same id, as a change of points does, therefore doesn't disturb what depends on id.
   */
  protected readonly id = computed(() => this.user().buyerUserId);
  protected readonly summaryFacts = summaryFacts;
  protected readonly socialFacts = socialFacts;

  /**
   * Both grants get the item's id first and the member's second, while names takes the member
   * alone. The two numbers have the same type, so swapping them would go unnoticed by the
   * compiler.
   */
  protected readonly courses = grants(this.id, {
    noun: 'دوره',
    path: '/c/',
    names: (userId) => this.courseService.AdminGetUserCoursesName(userId),
    add: (courseId, userId) => this.courseService.AddCourseToUser({ courseId, userId }),
    remove: (courseId, userId) => this.courseService.RemoveCourseToUser({ courseId, userId }),
  });
  protected readonly products = grants(this.id, {
    noun: 'کالا',
    path: '/p/',
    names: (userId) => this.productService.AdminGetUserProductsName(userId),
    add: (productId, userId) => this.productService.AddProductToUser({ productId, userId }),
    remove: (productId, userId) => this.productService.RemoveProductToUser({ productId, userId }),
  });

  protected readonly social = loaded(this.id, (id) => this.users.GetAdminUserSocial(id), words);
  /** The roles come with the identity record, and also with the answer that there is none. */
  protected readonly roles = signal<UserRoles['roles']>({});
  /**
   * The roles must be picked up by tap before taking strips them from the papers. An answer
   * without roles leaves the known ones in place, so a later read can't empty the roles card by
   * omission.
   */
  protected readonly detail = loaded(
    this.id,
    (id) =>
      this.users.GetAdminUserDetail(id).pipe(
        tap(({ data }) => this.roles.update((known) => data?.roles ?? known)),
        taking(({ roles, ...papers }): Papers => papers),
      ),
    words,
  );

  /**
   * The balance isn't loaded but follows user().point. Its update comes after the spread to
   * replace the one from asLoaded: it writes to the user, and the linked signal follows. With 40
   * points and a change that adds 10, the user gets 50 and the balance then reads 50.
   */
  protected readonly pointForm = amountCard({
    field: { label: 'امتیاز', type: 'number', min: 0 },
    balance: {
      ...asLoaded(linkedSignal(() => this.user().point)),
      update: (change) => this.user.update((user) => ({ ...user, point: change(user.point) })),
    },
    add: (cash) => this.users.AdminAddPoint({ id: this.id(), cash }),
    reduce: (cash) => this.users.AdminReducePoint({ id: this.id(), cash }),
  });
  /**
   * Unlike the points, the wallet's balance isn't part of the list entry, so it has its own
   * request. The smallest amount is 1 here, and 0 for points.
   */
  protected readonly walletForm = amountCard({
    field: { label: 'مبلغ', placeholder: 'مبلغ به تومان', min: 1 },
    balance: loaded(this.id, (id) => this.users.GetAdminUserWallet(id), words),
    add: (cash) => this.users.AdminAddWallet({ id: this.id(), cash }),
    reduce: (cash) => this.users.AdminReduceWallet({ id: this.id(), cash }),
  });

  /**
   * Exactly one of the two applies, by isActive. The account calls name the member by e-mail, not
   * by id.
   */
  protected readonly activation: Offer<UserListEntry>[] = [
    {
      text: 'غیر فعال کردن کاربر',
      look: 'danger',
      ask: switchOff,
      when: ({ isActive }) => isActive,
      call: ({ email }) => this.account.BlockAdminUserByEmail({ email }),
    },
    {
      text: 'فعال کردن کاربر',
      look: 'good',
      ask: switchOn,
      when: ({ isActive }) => !isActive,
      call: ({ email }) => this.account.ActiveAdminUserByEmail({ email }),
    },
  ];
  /**
   * Neither offer has a condition, so nothing here ties them to the member's present state.
   */
  protected readonly lockout: Offer<UserListEntry>[] = [
    {
      text: 'باز کردن قفل کاربر',
      look: 'quiet',
      ask: switchOn,
      call: ({ email }) => this.account.DeActiveLockout({ email, token: 'failed' }),
    },
    {
      text: 'قفل کردن (12 ساعت)',
      look: 'danger',
      ask: switchOff,
      call: ({ email }) => this.account.ActiveLockout({ email, token: 'failed' }),
    },
  ];

  /**
   * Takes the corrected papers over at once, so the card shows them without waiting for what look
   * brings.
   */
  protected corrected(detail: Papers): void {
    this.detail.update(() => detail);
    // Its date is the back end's.
    this.detail.look();
  }
}
