/*
 * Describes the address form as data: the empty address it starts from, and its fields with their
 * limits and choices. The choices come from the member's address book and, for the cities, also
 * from the province chosen in the form.
 */
import type { NamedItem, UserAddress, UserAddressBook } from '../../services/records/person.ts';
import type { Field } from '../../shared/fields/field.ts';

/**
 * The id 0 marks an address that isn't stored yet; the form relies on it being falsy to put in the
 * id from the answer.
 */
export const blankAddress: UserAddress = {
  id: 0,
  buyerUserId: 0,
  countryId: 1,
  provinceId: 0,
  cityId: 0,
  title: '',
  name: '',
  family: '',
  companyName: '',
  phoneNumber: '',
  homePhoneNumber: '',
  postCode: '',
  address: '',
};

/**
 * Provinces and cities share this shape: the id is what the form keeps, the name what it shows.
 */
const option = ({ id, name }: NamedItem) => ({ value: id, text: name });

/**
 * The book is passed as a function and read inside options, so the choices follow a book that is
 * read anew. With provinceId 3, only cities whose provinceId is 3 are offered. The pattern of the
 * home number also matches an empty text, since that field is optional.
 */
export const addressFields = (book: () => UserAddressBook): Field<UserAddress>[] => [
  { name: 'provinceId', label: 'استان', type: 'select', required: true, options: () => book().provinces.map(option) },
  {
    name: 'cityId',
    label: 'شهر',
    type: 'select',
    required: true,
    // A town that was chosen for another province is none of these, so no parcel goes there.
    options: (address) =>
      book()
        .cities.filter(({ provinceId }) => provinceId === address.provinceId)
        .map(option),
  },
  { name: 'title', label: 'عنوان آدرس', required: true, max: 200, placeholder: 'عنوان را وارد کنید' },
  { name: 'name', label: 'نام', required: true, min: 3, max: 100, placeholder: 'نام را وارد کنید' },
  {
    name: 'family',
    label: 'نام خانوادگی',
    required: true,
    min: 3,
    max: 200,
    placeholder: 'نام خانوادگی را وارد کنید',
  },
  { name: 'companyName', label: 'نام شرکت', max: 300, placeholder: 'نام اختیاری' },
  {
    name: 'phoneNumber',
    label: 'موبایل گیرنده',
    type: 'tel',
    required: true,
    // Ten digits or more without the zeros in front.
    pattern: /^0*[1-9]\d{9,14}$/,
    max: 15,
    placeholder: 'موبایل را وارد کنید',
  },
  {
    name: 'homePhoneNumber',
    label: 'تلفن ثابت',
    type: 'tel',
    pattern: /^\d*$/,
    max: 25,
    placeholder: 'تلفن ثابت اختیاری',
  },
  { name: 'postCode', label: 'کدپستی', type: 'tel', max: 11, placeholder: 'کدپستی را وارد کنید' },
  {
    name: 'address',
    label: 'آدرس',
    type: 'textarea',
    required: true,
    min: 3,
    max: 2000,
    placeholder: 'آدرس را وارد کنید',
  },
];
