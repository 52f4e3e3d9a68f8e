/*
 * Lets teachers and sellers read and propose changes to their own profile, with applicant guarding
 * each operation by role.
 */
import { profileOperations } from '../../src/app/services/operations/profiles.ts';
import { applicant, type Handlers } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { drafted, proposeProfile, sellerProfileOf, teacherProfileOf } from '../domain/people/profiles.ts';

/**
 * The role given to applicant and the one given to proposeProfile must agree. Reads pass the user
 * through drafted before shaping the profile.
 */
export const profiles: Handlers<typeof profileOperations> = {
  User: {
    GetTeacherProfileEdit: applicant(['Teacher'], (_, user) => success(teacherProfileOf(drafted(user)))),
    UpdateTeacherProfileEdit: applicant(['Teacher'], proposeProfile('Teacher')),
    GetSellerProfileEdit: applicant(['Seller'], (_, user) => success(sellerProfileOf(drafted(user)))),
    UpdateSellerProfileEdit: applicant(['Seller'], proposeProfile('Seller')),
  },
};
