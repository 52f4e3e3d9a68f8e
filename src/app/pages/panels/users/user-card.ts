/*
 * Draws one member of the list from the given entry and emits chosen when the name is pressed. The
 * entry is only read, never changed. When hasIdentity is set, two marks beside the name tell
 * whether the identity record was seen and whether it was verified; these are independent of each
 * other.
 */
import { Component, input, output } from '@angular/core';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import type { UserListEntry } from '../../../services/records/user.ts';
import { FactsComponent } from '../../../shared/facts/facts.ts';
import { cardFacts } from './user-facts.ts';

/** One member in the list. The name is its button, and reaches over the whole card. */
@Component({
  selector: 'app-user-card',
  imports: [FactsComponent, IconDirective],
  template: `
    @let member = user();
    <div>
      <button type="button" (click)="chosen.emit()">{{ member.name }} {{ member.family }}</button>
      @if (hasIdentity()) {
        <span class="state" [class]="member.isSeen ? 'good' : 'warn'">
          <app-icon [name]="member.isSeen ? 'checkmark' : 'close'" />
          {{ member.isSeen ? 'دیده شده' : 'دیده نشده' }}
        </span>
        <span class="state" [class]="member.isVerify ? 'good' : 'bad'">
          <app-icon [name]="member.isVerify ? 'checkmark' : 'close'" />
          {{ member.isVerify ? 'تایید شده' : 'تایید نشده' }}
        </span>
      }
    </div>
    <app-facts [item]="member" [facts]="facts" />
  `,
  styleUrl: './user-card.css',
})
export class UserCardComponent {
  readonly user = input.required<UserListEntry>();
  /** It tells the state of the identity record too. */
  readonly hasIdentity = input.required<boolean>();
  /**
   * Carries no value: the parent knows which entry it bound to this card.
   */
  readonly chosen = output();

  protected readonly facts = cardFacts;

  constructor() {
    // The keys are the names by which the template asks for the icons, so renaming one means
    // changing both places.
    addIcons({ checkmark, close });
  }
}
