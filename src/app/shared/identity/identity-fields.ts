/*
 * Describes the identity form as data: a blank record to start from and an ordered list of fields,
 * each tied by `name` to a property of the record. The private list leaves out `required`, and the
 * exported copy adds it to every field. `id` and `buyerUserId` are in the record but have no
 * field, so the list offers no way to enter them.
 */
import type { UserIdentityDetail } from '../../services/records/identity.ts';
import type { Field } from '../fields/field.ts';

/** The identity record as its member fills it in, and as the super admin corrects it. */

type Line = Field<UserIdentityDetail>;

/**
 * A single shared object: changing it in place would change the blank for all who import it, so
 * edit a copy.
 */
export const blankIdentity: UserIdentityDetail = {
  id: 0,
  buyerUserId: 0,
  name: '',
  family: '',
  fatherName: '',
  placeOfIssue: '',
  placeOfBirth: '',
  nationalCode: '',
  identificationCode: '',
  identificationImage: '',
  nationalImage: '',
  postCode: '',
  address: '',
  phoneNumber: '',
  birthDate: '',
};

/**
 * A `group` stands only on the first field of its run, so a field put before `name`, `phoneNumber`
 * or `nationalImage` would come ahead of that title. The pattern for the phone number skips a plus
 * sign and leading zeros, then wants at least ten digits.
 */
const lines: Line[] = [
  { name: 'name', label: 'نام', placeholder: 'نام را وارد کنید', min: 3, max: 100, group: 'مشخصات شناسنامه ای' },
  { name: 'family', label: 'نام خانوادگی', placeholder: 'نام خانوادگی را وارد کنید', min: 3, max: 200 },
  { name: 'fatherName', label: 'نام پدر', placeholder: 'نام پدر را وارد کنید', min: 3, max: 200 },
  { name: 'nationalCode', label: 'شماره ملی', placeholder: 'شماره ملی را وارد کنید', type: 'tel', max: 13 },
  {
    name: 'identificationCode',
    label: 'شماره شناسنامه',
    placeholder: 'شماره شناسنامه را وارد کنید',
    type: 'tel',
    max: 13,
  },
  { name: 'placeOfIssue', label: 'محل صدور', placeholder: 'محل صدور را وارد کنید', min: 3, max: 200 },
  { name: 'placeOfBirth', label: 'محل تولد', placeholder: 'محل تولد را وارد کنید', min: 3, max: 200 },
  { name: 'birthDate', label: 'تاریخ تولد میلادی', type: 'date', min: '1900-01-01', max: '2420-01-01' },
  {
    name: 'phoneNumber',
    label: 'شماره موبایل',
    placeholder: 'موبایل را وارد کنید',
    type: 'tel',
    min: 10,
    max: 15,
    pattern: /^\+?0*[1-9]\d{9,}$/,
    group: 'تماس و نشانی',
  },
  { name: 'postCode', label: 'کدپستی', placeholder: 'کدپستی را وارد کنید', type: 'tel', max: 11 },
  { name: 'address', label: 'آدرس', placeholder: 'آدرس را وارد کنید', type: 'textarea', rows: 2, min: 3, max: 2000 },
  {
    name: 'nationalImage',
    label: 'تصویر کارت ملی',
    placeholder: 'آدرس تصویر کارت ملی را وارد کنید',
    type: 'latin',
    max: 2000,
    group: 'تصویر مدارک',
  },
  {
    name: 'identificationImage',
    label: 'تصویر شناسنامه',
    placeholder: 'آدرس تصویر شناسنامه را وارد کنید',
    type: 'latin',
    max: 2000,
  },
];

/**
 * `required` comes after the spread, so it would win over a value set in a line.
 */
export const identityFields: readonly Line[] = lines.map((line) => ({ ...line, required: true }));
