/*
 * Describes the sign-in and registration forms as data, from which the account page takes both the
 * rules and the fields to show. Both lists share one e-mail field.
 */
import type { Field } from '../../shared/fields/field.ts';

interface Login {
  email: string;
  password: string;
}

interface NewMember extends Login {
  name: string;
  family: string;
  phoneNumber: string;
}

/**
 * Fits both forms because its check needs no more than the sign-in values, which a new member has
 * too.
 */
const email = {
  name: 'email',
  label: 'ایمیل',
  type: 'email',
  required: true,
  max: 200,
  autocomplete: 'email',
  // An empty value passes here, as the required rule covers it. Spaces around the address are
  // ignored; "a@b" passes, "a b@c" does not.
  problem: ({ email }: Login) => (email && !/^[^\s@]+@[^\s@]+$/.test(email.trim()) ? 'ایمیل معتبر نیست' : undefined),
} as const;

export const loginFields: readonly Field<Login>[] = [
  email,
  { name: 'password', label: 'رمز عبور', type: 'password', required: true, autocomplete: 'current-password' },
];

export const registerFields: readonly Field<NewMember>[] = [
  { name: 'name', label: 'نام', required: true, min: 2, max: 100, autocomplete: 'given-name' },
  { name: 'family', label: 'نام خانوادگی', required: true, min: 2, max: 100, autocomplete: 'family-name' },
  email,
  {
    name: 'phoneNumber',
    label: 'شماره موبایل',
    type: 'tel',
    required: true,
    pattern: /^09\d{9}$/,
    placeholder: '09120000000',
    autocomplete: 'tel',
  },
  {
    name: 'password',
    label: 'رمز عبور (حداقل ۸ کاراکتر)',
    type: 'password',
    required: true,
    min: 8,
    max: 100,
    autocomplete: 'new-password',
  },
];
