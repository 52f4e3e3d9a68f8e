/*
 * Gives applicants a short form with their identity fields only, and saves it as a full profile
 * request. applicant loads the stored profile, builds the form on it, and on saving fills in the
 * parts that the form doesn't show. Both components share one template, which shows the form once
 * a stored profile is there and the outcome of the call until then.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppUrls } from '../../../core/navigation/app-urls.ts';
import { generalError } from '../../../rules/texts.ts';
import type { TeacherProfile, TeacherProfileEditRequest } from '../../../services/records/profile.ts';
import { UserService } from '../../../services/user.service.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { PageComponent } from '../../../shared/page/page.ts';
import { ownRecordForm } from '../kit/own-record.ts';
import { ownProfile } from './own-profile.ts';
import { altered, blankProfile, blankShop, identityFields, usualBirthDays } from './profile-fields.ts';

/** The request has room for a whole profile; the back end takes from it only what this form shows. */
const unshown = { mainResume: '', site: '', telegram: '', instagram: '', whatsApp: '', linkedIn: '' };
/**
 * Needed for sellers only, whose request also has a place and shop settings. It is spread before
 * the profile, so that a value of the same name in the profile wins.
 */
const unshownShop = { cityId: 1, provinceId: 1, countryId: 1, isEdited: true, ...blankShop };

/** While their role awaits activation, teachers and sellers can say who they are. */
function applicant(role: 'Teacher' | 'Seller') {
  // inject works only while a component is being built, so applicant has to be called from a field
  // initialiser, as both classes below do.
  const users = inject(UserService);
  // Decides more than the wording: a seller's date of birth is bound by usualBirthDays, while a
  // teacher's gets no bounds from here.
  const isSeller = role === 'Seller';
  const stored = ownProfile<TeacherProfile>(() => users[`Get${role}ProfileEdit`]());
  const form = ownRecordForm<TeacherProfileEditRequest>(stored, {
    failed: generalError,
    ask: null,
    fields: altered(identityFields, { birthDay: isSeller ? usualBirthDays : {} }),
    blank: { id: 0, ...blankProfile },
    // unshown is spread last, so the main resume, the site and the social addresses go out empty
    // whatever the stored profile held.
    save: (profile) =>
      isSeller
        ? users.UpdateSellerProfileEdit({ ...unshownShop, ...profile, ...unshown })
        : users.UpdateTeacherProfileEdit({ ...profile, ...unshown }),
  });
  return {
    stored,
    form,
    heading: isSeller ? 'پروفایل فروشنده' : 'پروفایل مدرس',
    home: isSeller ? AppUrls.ProductUrl : AppUrls.HomeUrl,
    panel: AppUrls[`${role}PanelUrl`],
  };
}

const imports = [OutcomeComponent, PageComponent, RecordFormComponent, RouterLink];
const template = `
  <app-page heading="پروفایل" [back]="page.home" [search]="null">
    <div class="column narrow">
      @if (page.stored.value()) {
        <app-record-form class="card" action="ویرایش مشخصات" [heading]="page.heading" [of]="page.form">
          <a buttons class="button quiet" [routerLink]="page.panel">برگششت</a>
        </app-record-form>
      } @else {
        <app-outcome class="card" [of]="page.stored" />
      }
    </div>
  </app-page>
`;

@Component({ selector: 'app-teacher-edit', imports, template })
export class TeacherEditComponent {
  protected readonly page = applicant('Teacher');
}

@Component({ selector: 'app-seller-edit', imports, template })
export class SellerEditComponent {
  protected readonly page = applicant('Seller');
}
