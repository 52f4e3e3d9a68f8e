/*
 * Lets teachers and sellers edit their own full profile. Each component loads the stored version
 * through ownProfile, lays a form over it with ownRecordForm, and sends the result back through
 * UserService. The seller's form adds the shop settings and a province and city, whose choices
 * come with the stored profile itself, so no further call is needed for them.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { settings } from '../../../../settings.ts';
import { generalError } from '../../../rules/texts.ts';
import type { SellerProfileEditRequest, TeacherProfileEditRequest } from '../../../services/records/profile.ts';
import { UserService } from '../../../services/user.service.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { ownRecordForm } from '../kit/own-record.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { ownProfile } from './own-profile.ts';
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

/** The profile as its active teacher or seller keeps it. What they save awaits an admin's approval. */

const imports = [OutcomeComponent, PanelPageComponent, RecordFormComponent, RouterLink];
/**
 * Both components use this, so each must offer words, stored and form under exactly these names.
 */
const template = `
  <app-panel-page [heading]="words.heading">
    @if (stored.value()) {
      <app-record-form class="card" action="ویرایش مشخصات" [heading]="words.heading" [of]="form">
        <span above class="muted">تغییرات پس از تایید مدیر اعمال می شوند</span>
        <a buttons class="button quiet" routerLink="..">{{ words.back }}</a>
      </app-record-form>
    } @else {
      <app-outcome class="card" [of]="stored" />
    }
  </app-panel-page>
`;

@Component({ selector: 'app-profile-edit', imports, template })
export class TeacherProfileEditComponent {
  private readonly users = inject(UserService);

  protected readonly words = { heading: 'پروفایل مدرس', back: 'برگششت' };
  protected readonly stored = ownProfile(() => this.users.GetTeacherProfileEdit());
  /**
   * stored has to be declared first, since it is passed on while the fields are being built.
   */
  protected readonly form = ownRecordForm<TeacherProfileEditRequest>(this.stored, {
    failed: generalError,
    fields: [...resumeFields, ...altered(identityFields, { birthDay: usualBirthDays }), ...socialFields],
    blank: { id: 0, ...blankProfile },
    save: (profile) => this.users.UpdateTeacherProfileEdit(profile),
  });
}

const usualAvatar = `${settings.publicAddress}/assets/images/avatar.jpg`;
const usualResume = 'فروشنده منتخب کالونمورا هستم';

/**
 * Sellers differ from the shared tables here: the identification number may stay empty, and the
 * date of birth may lie between 1300 and 1410 instead of 1330 and 1400.
 */
const sellerFields = [
  ...altered(identityFields, {
    identificationCode: { required: false },
    birthDay: { label: 'تاریخ تولد شمسی', min: '1300-01-01', max: '1410-01-01' },
  }),
  ...altered(resumeFields, {
    userAvatarAddress: { help: `آدرس تصویر پیش فرض: ${usualAvatar}` },
    resume: { label: 'رزومه خلاصه' },
    mainResume: { label: 'رزومه کامل' },
  }),
  ...shopFields,
  ...socialFields,
];

/**
 * The avatar and both resumes must follow blankProfile, whose empty texts would otherwise replace
 * them. A province or city of 0 stands for none chosen yet.
 */
const blankSeller: SellerProfileEditRequest = {
  cityId: 0,
  provinceId: 0,
  countryId: 1,
  isEdited: false,
  ...blankShop,
  id: 0,
  ...blankProfile,
  userAvatarAddress: usualAvatar,
  resume: usualResume,
  mainResume: usualResume,
};

const option = ({ id, name }: { id: number; name: string }) => ({ value: id, text: name });

@Component({ selector: 'app-profile-edit', imports, template })
export class SellerProfileEditComponent {
  private readonly users = inject(UserService);

  protected readonly words = { heading: 'پروفایل فروشنده', back: 'برگشت' };
  protected readonly stored = ownProfile(() => this.users.GetSellerProfileEdit());

  /**
   * Gives an empty list as long as the profile or its cities are missing, so callers needn't check
   * for that.
   */
  private readonly citiesIn = (provinceId: number) =>
    this.stored.value()?.cities?.filter((city) => city.provinceId === provinceId) ?? [];
  /** Without cities there is nothing to choose from, and the place goes back as it came. */
  private readonly hasPlaces = () => !!this.stored.value()?.cities?.length;

  /**
   * isShown takes hasPlaces while this array is being built, so hasPlaces must stand above it. The
   * options are functions and look at the stored profile only when called.
   */
  private readonly placeFields: Field<SellerProfileEditRequest>[] = [
    {
      name: 'provinceId',
      label: 'استان',
      type: 'select',
      group: 'محل فروشگاه',
      options: () => this.stored.value()?.provinces?.map(option) ?? [],
      // A city belongs to one province, so the old choice can't stay: going from province 3 to
      // province 5 sets the city back to 0.
      changes: () => ({ cityId: 0 }),
      isShown: this.hasPlaces,
    },
    {
      name: 'cityId',
      label: 'شهر',
      type: 'select',
      options: ({ provinceId }) => this.citiesIn(provinceId).map(option),
      isShown: this.hasPlaces,
    },
  ];

  protected readonly form = ownRecordForm<SellerProfileEditRequest>(this.stored, {
    failed: generalError,
    fields: [...this.placeFields, ...sellerFields],
    blank: blankSeller,
    // The city must be one of the chosen province's, so a city left at 0 is refused unless the
    // list has such an id. With no cities loaded both selects are hidden, and the check has to
    // pass or nothing could be saved.
    check: ({ provinceId, cityId }) =>
      !this.hasPlaces() || this.citiesIn(provinceId).some(({ id }) => id === cityId) ? undefined : 'شهر را انتخاب کنید',
    // If either half of the place is 0, both become 1, so province 8 with city 0 goes out as 1 and
    // 1; a complete place is sent unchanged. countryId and isEdited are set after the spread and
    // override what the form held.
    save: (profile) =>
      this.users.UpdateSellerProfileEdit({
        ...profile,
        ...(!(profile.provinceId && profile.cityId) && { provinceId: 1, cityId: 1 }),
        countryId: 1,
        isEdited: false,
      }),
  });
}
