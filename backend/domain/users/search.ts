/*
 * Finds members for the admin's list by one of several kinds of search. Users are first turned
 * into list entries and sorted newest first; then the search chosen by searchId filters or
 * reorders them, and one page is cut from the result. Filters keep the order they receive, so
 * their results stay newest first.
 */
import { latinDigits, typedNumber } from '../../../src/app/rules/numbers.ts';
import type { UserListEntry, UserListFilter } from '../../../src/app/services/records/user.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { identityOf } from '../people/identities.ts';

/**
 * Drops one leading zero, so 0912000004 and 912000004 compare as equal. Stored and typed numbers
 * both pass through here.
 */
export const withoutZero = (phone: string): string => latinDigits(phone.trim()).replace(/^0/, '');

function entryOf(user: User): UserListEntry {
  const { email, name, family, createDate, inviteId } = user;
  const identity = identityOf(user.id);
  return {
    buyerUserId: user.id,
    email,
    phoneNumber: withoutZero(user.phone),
    name,
    family,
    createDate,
    lastUpdateDate: user.lastUpdateDate ?? createDate,
    phoneNumberConfirm: !!user.phoneConfirm,
    emailConfirm: !!user.emailConfirm,
    isActive: !user.isBlocked,
    point: user.points,
    inviteId,
    isSeen: !!identity?.isSeen,
    isVerify: !!identity?.isVerify,
  };
}

type Search = (members: UserListEntry[], text: string) => UserListEntry[];

const holding =
  (key: 'email' | 'phoneNumber' | 'name' | 'family'): Search =>
  (members, text) =>
    members.filter((member) => contains(text, member[key]));

/** A number is found whole: member 4 is not member 14. */
const exactly =
  (key: 'buyerUserId' | 'point'): Search =>
  (members, text) =>
    members.filter((member) => !text || member[key] === typedNumber(text));

/**
 * The typed text is ignored. The record itself is checked because entryOf reports isVerify as
 * false for members without one, who would otherwise turn up among the unverified.
 */
const identities =
  (is: (member: UserListEntry) => boolean): Search =>
  (members) =>
    members.filter((member) => identityOf(member.buyerUserId) && is(member));

const searches: Partial<Record<number, Search>> = {
  1: holding('email'),
  2: (members, text) => holding('phoneNumber')(members, withoutZero(text)),
  3: holding('name'),
  4: holding('family'),
  5: exactly('buyerUserId'),
  6: identities(({ isVerify }) => !isVerify),
  7: identities(({ isVerify }) => isVerify),
  8: identities(() => true),
  9: identities(({ isVerify, isSeen }) => isVerify && !isSeen),
  10: identities(({ isVerify, isSeen }) => isVerify && isSeen),
  // Sorts in place, which is harmless on the fresh array that searchUsers passes. Members with
  // equal points stay newest first.
  11: (members) => members.sort((one, other) => other.point - one.point),
  12: (members) => members.sort((one, other) => one.point - other.point),
  13: exactly('point'),
};

export function searchUsers(filter: UserListFilter) {
  const search = searches[filter.searchId];
  // An id without a search is refused outright, unlike a search that finds nobody.
  demand(search);
  // A missing title becomes an empty text, with which the searches by text or number let everybody
  // through.
  const members = search(store.users.map(entryOf).sort(newestFirst), filter.title?.trim() ?? '');
  demand(members.length, 'NotFound');
  return success(pageOf(filter, 'userList', members, 10));
}
