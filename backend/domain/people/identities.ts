import type { UserIdentityDetail } from '../../../src/app/services/records/identity.ts';
import type { Identity } from '../../store/identities.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, found, success } from '../common/answers.ts';
import { isText } from '../common/checks.ts';

export const identityOf = (userId: number): Identity | undefined =>
  store.identities.find(({ buyerUserId }) => buyerUserId === userId);

/** Writes that member's one record, whatever ids are sent; whether it is verified and seen stays as it was. */
export function storeIdentity(userId: number, { id, buyerUserId, ...texts }: UserIdentityDetail): Identity {
  demand(Object.values(texts).every((text) => isText(text, 1, 2000)) && Date.parse(texts.birthDate) < Date.now());
  const now = new Date().toISOString();
  const former = identityOf(userId);
  if (former) return Object.assign(former, texts, { lastUpdateDate: now });
  const state = { isVerify: false, isSeen: false, createDate: now, lastUpdateDate: now };
  const identity = { ...texts, id: newId(), buyerUserId: userId, ...state };
  store.identities.push(identity);
  return identity;
}

export function readOwnIdentity(_: void, user: User) {
  const { isSeen, createDate, lastUpdateDate, ...identity } = found(identityOf(user.id));
  return success(identity);
}

/** What a member writes must be verified anew, or any name could come to stand on a certificate. */
export function saveOwnIdentity(detail: UserIdentityDetail, user: User) {
  Object.assign(storeIdentity(user.id, detail), { isVerify: false, isSeen: false });
  return success();
}
