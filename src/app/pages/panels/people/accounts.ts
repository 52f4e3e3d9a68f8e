/*
 * Sets up the admin's account page twice, for teachers and for sellers. Each component only
 * chooses the role, the order of the fields, the blank record and the call that saves; accountPage
 * builds the state from these, and the shared template passes it on to AccountPageComponent.
 */
import { Component, inject } from '@angular/core';
import { AdminService } from '../../../services/admin.service.ts';
import type { ProfileTexts, ShopSettings } from '../../../services/records/profile.ts';
import { AccountPageComponent, accountPage } from './account-page.ts';
import {
  altered,
  blankProfile,
  blankShop,
  identityFields,
  resumeFields,
  shopFields,
  socialFields,
  usualBirthDays,
} from './profile-fields.ts';

const imports = [AccountPageComponent];
const template = '<app-account-page [of]="page" />';

@Component({ selector: 'app-activate-teacher', imports, template })
export class ActivateTeacherComponent {
  private readonly api = inject(AdminService);
  protected readonly page = accountPage<ProfileTexts>({
    role: 'Teacher',
    fields: [...resumeFields, ...socialFields, ...identityFields],
    blank: blankProfile,
    // The profile arrives with id, email, phone, isActive and isShow already added from the listed
    // account, so nothing needs adding here.
    save: (profile) => this.api.EditTeacherProfileByAdmin(profile),
  });
}

@Component({ selector: 'app-activate-seller', imports, template })
export class ActivateSellerComponent {
  private readonly api = inject(AdminService);
  protected readonly page = accountPage<ProfileTexts & ShopSettings>({
    role: 'Seller',
    fields: [...resumeFields, ...shopFields, ...socialFields, ...altered(identityFields, { birthDay: usualBirthDays })],
    blank: { ...blankShop, ...blankProfile },
    save: (profile) => this.api.EditSellerProfileByAdmin(profile),
  });
}
