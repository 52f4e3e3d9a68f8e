/*
 * Describes saving a user's identity details and reading them back without an argument.
 */
import { get, json } from '../contract.ts';
import type { OwnIdentity, UserIdentityDetail } from '../records/identity.ts';

export const identityOperations = {
  User: {
    AddOrUpdateUserDetail: json<UserIdentityDetail>(),
    GetUserDetail: get<void, OwnIdentity>(),
  },
};
