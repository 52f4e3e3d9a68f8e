import type { OwnIdentity } from '../../src/app/services/records/identity.ts';

/** A member has one at most. */
export interface Identity extends OwnIdentity {
  /** The super admin has looked at it since the member last saved it. */
  isSeen: boolean;
  createDate: string;
  lastUpdateDate: string;
}

export const identityCollections = {
  identities: [] as Identity[],
};
