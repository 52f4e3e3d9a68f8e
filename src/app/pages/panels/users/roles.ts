/*
 * Lists a member's roles with their state and offers a button to add or remove each main role. The
 * roles input seeds held, a local copy that both lists are drawn from; set asks the back end and
 * changes that copy only after success. A new value of the input replaces the copy, local changes
 * included. With no known role, neither card is rendered.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { AccountService } from '../../../services/account.service.ts';
import type { Role } from '../../../services/records/account.ts';
import type { UserRoleRequest, UserRoles } from '../../../services/records/user.ts';
import { acts } from '../../../shared/calls/acts.ts';

/**
 * Fixes the order of display, whatever the order of keys in the answer.
 */
const allRoles: readonly Role[] = ['Buyer', 'Seller', 'Teacher', 'Admin', 'SuperAdmin'];

/** The roles that a member holds, and the switches for those that the super admin gives. */
@Component({
  selector: 'app-user-roles',
  template: `
    @if (lines().length) {
      <div class="rows">
        <section class="card" aria-label="رول های کاربر">
          <h3>رول های کاربر</h3>
          <ol>
            @for (line of lines(); track line.role) {
              <li>
                <span>{{ $index + 1 }}- {{ line.role }}</span>
                <span class="state" [class]="line.isActive ? 'good' : 'bad'">{{ line.isActive }}</span>
              </li>
            }
          </ol>
        </section>
        <section class="card" aria-label="مدیریت رول ها">
          <h3>مدیریت رول ها</h3>
          <ol>
            @for (role of mainRoles; track role) {
              @let isActive = !!held()[role];
              <li>
                <span [id]="'role-' + role">{{ $index + 1 }}- {{ role }}</span>
                <button
                  type="button"
                  class="button"
                  [class]="isActive ? 'danger' : 'good'"
                  [attr.aria-describedby]="'role-' + role"
                  (click)="set(role, !isActive)"
                >
                  {{ isActive ? 'حذف کردن' : 'اضافه کردن' }}
                </button>
              </li>
            }
          </ol>
        </section>
      </div>
    }
  `,
  styleUrl: '../kit/card-rows.css',
  styles: `
    ol {
      margin: 4px 0 0;
      padding: 0;
    }
    li {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: 52px;
    }
    button {
      min-width: 124px;
    }
  `,
})
export class RolesComponent {
  private readonly account = inject(AccountService);
  private readonly act = acts();

  readonly userId = input.required<number>();
  readonly roles = input.required<UserRoles['roles']>();

  /**
   * These get a switch. Buyer is missing, so it can appear in the list of states but can't be
   * changed here.
   */
  protected readonly mainRoles = ['SuperAdmin', 'Admin', 'Seller', 'Teacher'] as const;
  /** In their usual order; one that is given here comes last. */
  protected readonly held = linkedSignal((): UserRoles['roles'] => {
    // Roles absent from the answer stay absent, and whatever isn't exactly true becomes false. For
    // example, { Admin: true, Buyer: false } gives Buyer false, then Admin true.
    const roles = this.roles();
    return Object.fromEntries(allRoles.filter((role) => role in roles).map((role) => [role, roles[role] === true]));
  });
  /**
   * Object.entries follows insertion order, so a role that set adds appears at the end, while one
   * already held keeps its place when its state changes.
   */
  protected readonly lines = computed(() =>
    Object.entries(this.held()).map(([role, isActive]) => ({ role, isActive })),
  );

  protected async set(role: UserRoleRequest['role'], isActive: boolean): Promise<void> {
    // The method is called on the service itself, so it keeps its this. The state on screen waits
    // for the result: a refused or failed call leaves held as it was.
    const call = this.account[isActive ? 'AdminForceActive' : 'AdminForceDeActive']({ buyerId: this.userId(), role });
    if (await this.act(call, { ask: null, done: null, refused: 'با خطا مواجه شد' }))
      this.held.update((held) => ({ ...held, [role]: isActive }));
  }
}
