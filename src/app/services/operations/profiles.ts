/*
 * Describes loading and saving the profiles of sellers and teachers. Reads take no argument, and
 * saves use request types separate from the loaded ones.
 */
import { json, options } from '../contract.ts';
import type {
  SellerProfile,
  SellerProfileEditRequest,
  TeacherProfile,
  TeacherProfileEditRequest,
} from '../records/profile.ts';

export const profileOperations = {
  User: {
    GetSellerProfileEdit: options<void, SellerProfile>(),
    GetTeacherProfileEdit: options<void, TeacherProfile>(),
    UpdateSellerProfileEdit: json<SellerProfileEditRequest>(),
    UpdateTeacherProfileEdit: json<TeacherProfileEditRequest>(),
  },
};
