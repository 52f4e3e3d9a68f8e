/*
 * Signs members in and registers new ones, both ending in a Session that joins a token from
 * openSession to the member's roles. Checks go through refuseWhen or a direct throw, so a refusal
 * leaves by HttpFailure and the steps after it do not run. Wrong passwords are remembered per user
 * object in memory, and signIn reads that record before it looks at the password. Plain
 * registration and vendor applications share newMember, which stores the user only once its checks
 * have passed.
 */
import type { LoginRequest, RegisterRequest, Session } from '../../../src/app/services/records/account.ts';
import { newId, store } from '../../store/index.ts';
import type { User, Vendor } from '../../store/people.ts';
import { hashPassword, isPassword } from '../access/passwords.ts';
import { setRole } from '../access/roles.ts';
import { isLocked, openSession } from '../access/sessions.ts';
import { HttpFailure } from '../common/answers.ts';
import { isText } from '../common/checks.ts';
import { userWith } from '../people/people.ts';
import { send } from '../site/messages.ts';

/**
 * With ten mistakes inside holdTime the next attempt is answered with 423, even if its password is
 * right.
 */
const mistakesAllowed = 10;
const holdTime = 10 * 60_000;

/** When wrong passwords were tried. Anybody can try, so too many hold up new sign-ins and leave open sessions alone. */
const mistakes = new WeakMap<User, number[]>();

/**
 * True when there was something to forget.
 */
export const forgetMistakes = (user: User): boolean => mistakes.delete(user);

/**
 * Spaces around the address are accepted here because newMember trims before storing and byEmail
 * trims before comparing.
 */
export const isEmail = (text: string): boolean => isText(text, 5, 200) && /^\s*[^\s@]+@[^\s@]+\.[^\s@]+\s*$/.test(text);

export const byEmail = (email: string): User | undefined =>
  store.users.find((user) => user.email.toLowerCase() === email.trim().toLowerCase());

const sessionOf = (user: User): Session => ({ token: openSession(user), roles: user.roles });

function refuseWhen(isWrong: boolean, reason: string, status = 400): void {
  if (isWrong) throw new HttpFailure(status, reason);
}

/**
 * The window slides: each mistake expires by itself ten minutes after it was made. signIn stores
 * this filtered list back, so expired times do not pile up.
 */
const recentMistakes = (user: User): number[] =>
  (mistakes.get(user) ?? []).filter((time) => time > Date.now() - holdTime);

export function signIn({ email, password, token }: LoginRequest): Session {
  refuseWhen(!token, 'تایید امنیتی انجام نشد، دوباره تلاش کنید');
  refuseWhen(!isText(email, 1, 200) || !password, 'ایمیل و رمز عبور را وارد کنید');
  const user = byEmail(email);
  // Thrown directly, since a call to refuseWhen would not tell the compiler that user is defined
  // from here on.
  if (!user) throw new HttpFailure(404, 'کاربری با این ایمیل یافت نشد');
  const isHeldUp = recentMistakes(user).length >= mistakesAllowed;
  // Comes before the password check, so an attempt during the hold adds no mistake and does not
  // prolong it. After mistakes at minutes 0 to 9, the first one expires at minute 10 and one more
  // try is open.
  refuseWhen(user.isBlocked || isLocked(user) || isHeldUp, 'اکانت شما موقت قفل شده است', 423);
  if (!isPassword(password, user.password)) {
    mistakes.set(user, [...recentMistakes(user), Date.now()]);
    throw new HttpFailure(400, 'رمز عبور اشتباه است');
  }
  forgetMistakes(user);
  return sessionOf(user);
}

export const register = (request: RegisterRequest): Session => sessionOf(newMember(request));

/** A new buyer, whose further role waits for an admin. */
export const applyAs =
  (role: Vendor) =>
  (request: RegisterRequest): Session => {
    const user = newMember(request);
    // Must precede sessionOf, which reads the roles for the answer.
    setRole(user, role, 'DeActive');
    return sessionOf(user);
  };

function newMember({ name, family, email, phoneNumber, password, inviteId, token }: RegisterRequest): User {
  refuseWhen(!token, 'تایید امنیتی انجام نشد، دوباره تلاش کنید');
  refuseWhen(!isText(name, 2, 100) || !isText(family, 2, 200), 'نام و نام خانوادگی را کامل وارد کنید');
  refuseWhen(!isEmail(email), 'ایمیل معتبر نیست');
  // In JavaScript \d matches only 0 to 9, so a number typed in Persian digits is refused.
  refuseWhen(!/^\d{10,15}$/.test(phoneNumber), 'شماره همراه معتبر نیست');
  refuseWhen(!isText(password, 8, 200), 'رمز عبور باید حداقل ۸ کاراکتر باشد');
  // Nothing is awaited between this check and the push below, so two requests with the same email
  // cannot both get through.
  refuseWhen(!!byEmail(email), 'این ایمیل قبلا ثبت شده است', 409);
  // An inviteId that matches nobody does not stop the registration; it is stored as 0.
  const user: User = {
    id: newId(),
    name: name.trim(),
    family: family.trim(),
    email: email.trim(),
    phone: phoneNumber,
    password: hashPassword(password),
    roles: { Buyer: 'Active' },
    isBlocked: false,
    lockedUntil: null,
    inviteId: userWith(inviteId)?.id ?? 0,
    createDate: new Date().toISOString(),
    wallet: 0,
    earnings: 0,
    points: 0,
    courseIds: [],
    productIds: [],
    addresses: [],
  };
  store.users.push(user);
  send({
    to: user.email,
    subject: 'به کالونمورا خوش آمدید',
    text: `${user.name} عزیز، عضویت شما انجام شد. از همین حالا می توانید دوره ها و محصولات را تهیه کنید.`,
  });
  return user;
}
