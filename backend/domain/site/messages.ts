/*
 * Writes messages to the outbox in the store, each with the time of sending. Mail to the holders
 * of a role goes out as one message per person, while a mailing to many readers is a single
 * message with all their addresses. Direct messages for the social network are checked, put
 * together as text and sent the same way. The functions called by a request check it before they
 * store anything.
 */
import type { Role } from '../../../src/app/services/records/account.ts';
import type {
  AdminEmailRequest,
  InstagramDirectRequest,
  InstagramFollowersRequest,
  UserMessageRequest,
} from '../../../src/app/services/records/site.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import type { Message } from '../../store/site.ts';
import { hasRole } from '../access/roles.ts';
import { demand, success } from '../common/answers.ts';
import { isBetween, isText } from '../common/checks.ts';
import { safeHtml } from '../common/html.ts';

/** What the site sends out, and what its support is sent. All of it ends in the outbox. */

export function send(message: Omit<Message, 'date'>): void {
  store.outbox.push({ ...message, date: new Date().toISOString() });
}

export function mailHolders(role: Role, subject: string, text: string): void {
  for (const user of store.users) if (hasRole(user, role)) send({ to: user.email, subject, text });
}

export function writeToSupport({ title, description, token }: UserMessageRequest, user: User) {
  demand(token && isBetween(title.length, 1, 200) && isBetween(description.length, 10, 10_000));
  // The record knows its sender by id alone, so the mail that follows carries the address as well.
  store.supportMessages.push({ id: newId(), userId: user.id, title, description });
  mailHolders('SuperAdmin', `پیام به پشتیبانی: ${title}`, `${description}\n\n${user.email}`);
  return success();
}

/** One message for all its readers: a body with pictures is too large to keep once for each. */
export function mailTo(readers: readonly User[], { title, description }: AdminEmailRequest) {
  // The length is measured after this step, so a body of which too little remains is refused.
  const text = safeHtml(description);
  demand(isBetween(title.length, 1, 1000) && isBetween(text.length, 4, 1_000_000));
  send({ to: readers.map(({ email }) => email).join(', '), subject: title, text, isHtml: true });
  return success();
}

export function mailEverybody(email: AdminEmailRequest) {
  // With isVerified set only members with a confirmed email are written to, otherwise all of them.
  const readers = store.users.filter((user) => !email.isVerified || user.emailConfirm);
  return mailTo(readers, email);
}

const isName = (text: string): boolean => isText(text, 3, 10_000);

/** The stand-in's network lets every account in. The password goes no further than this check. */
function sendDirect(to: string, sent: InstagramFollowersRequest) {
  const { userName, msg, link, linkMsg, profileUserName, sendProfile } = sent;
  // The profile name is checked only when it is to be sent.
  demand(isName(userName) && isBetween(sent.password.length, 3, 10_000) && (!sendProfile || isName(profileUserName)));
  // A text for a link needs the link, while a link may come without a text.
  demand(msg && (link || !linkMsg));
  // Holds the user name alone, until leaveNetwork empties it.
  store.networkSession = userName;
  // A part that is empty or false is filtered out below, so a bare message "hi" gives one line
  // with no blank ones after it.
  const lines = [msg, linkMsg, link, sendProfile && `@${profileUserName}`];
  send({ to, subject: `دایرکت از ${userName}`, text: lines.filter(Boolean).join('\n') });
  return success();
}

export function directToUser(sent: InstagramDirectRequest) {
  // Checked before the shared part runs, since that part sets the session.
  demand(isName(sent.targetUserName));
  return sendDirect(`@${sent.targetUserName}`, sent);
}

export const directToFollowers = (sent: InstagramFollowersRequest) =>
  sendDirect(`followers of @${sent.userName}`, sent);

export function leaveNetwork() {
  store.networkSession = '';
  return success();
}
