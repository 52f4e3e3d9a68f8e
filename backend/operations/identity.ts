/*
 * Lets members read and save their own identity details, with both operations wrapped in member,
 * which hands on the caller.
 */
import { identityOperations } from '../../src/app/services/operations/identity.ts';
import { member, type Handlers } from '../domain/access/audience.ts';
import { readOwnIdentity, saveOwnIdentity } from '../domain/people/identities.ts';

export const identity: Handlers<typeof identityOperations> = {
  User: {
    GetUserDetail: member(readOwnIdentity),
    AddOrUpdateUserDetail: member(saveOwnIdentity),
  },
};
