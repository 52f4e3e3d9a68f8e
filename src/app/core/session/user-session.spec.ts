/*
 * Checks what UserSession keeps in local storage and what a later visit or a second window makes
 * of it. A visit is played by a fresh injector, two windows by two instances over the same
 * localStorage.
 */
import { TestBed } from '@angular/core/testing';
import { typedTexts } from './typed-texts.ts';
import { type SessionNews, UserSession } from './user-session.ts';

describe('UserSession', () => {
  beforeEach(() => localStorage.clear());

  /** A session as the next visit finds it. */
  async function nextVisit(): Promise<UserSession> {
    // Without the reset, inject would return the instance that still holds the member in memory.
    TestBed.resetTestingModule();
    const session = TestBed.inject(UserSession);
    await session.CheckUser();
    return session;
  }

  it('survives a reload with its roles, and stores no token in the clear', async () => {
    const first = TestBed.inject(UserSession);
    await first.signIn({ token: 'secret-token', roles: { Buyer: 'Active', Teacher: 'DeActive' } }, 'a@b.example');
    // The spread copies all stored entries, so the search covers names as well as texts.
    expect(JSON.stringify({ ...localStorage })).not.toContain('secret-token');

    const session = await nextVisit();
    expect(session.token()).toBe('secret-token');
    expect(session.email()).toBe('a@b.example');
    expect([session.IsBuyer(), session.IsTeacher(), session.IsTeacherActive(), session.IsAdmin()]).toEqual([
      true,
      true,
      false,
      false,
    ]);
  });

  it('leaves nothing of a member behind', async () => {
    const session = TestBed.inject(UserSession);
    // An entry foreign to the session: the exact comparison below fails if signing out clears too
    // much or too little.
    localStorage.setItem('theme', 'dark');
    await session.signIn({ token: 'secret-token', roles: { Buyer: 'Active' } }, 'a@b.example');
    session.signOut();
    expect({ ...localStorage }).toEqual({ theme: 'dark' });
    expect((await nextVisit()).IsLoggedIn()).toBe(false);
  });

  it('takes broken entries for no session', async () => {
    localStorage.setItem('check', '1');
    localStorage.setItem('Token', 'not enciphered');
    expect((await nextVisit()).IsLoggedIn()).toBe(false);
  });

  describe('learns from another window', () => {
    const member = { token: 'secret-token', roles: {} };
    const enter = (window: UserSession, email = 'a@b.example') => window.signIn(member, email);

    it.each<[news: SessionNews, when: string, acts: (other: UserSession) => unknown]>([
      ['begun', 'the member signs in anew', (other) => enter(other, 'A@B.example')],
      ['anotherMember', 'somebody else signs in', (other) => enter(other, 'c@d.example')],
      ['expired', 'the back end has forgotten the session', (other) => other.expire()],
      ['signedOut', 'the member leaves', (other) => other.signOut()],
      [
        'signedOut',
        'the member has left, and only the next session ended by itself',
        async (other) => {
          other.signOut();
          await enter(other);
          // The expired entry now names the second session, not the one the first window holds, so
          // for that window the member left by choice.
          other.expire();
        },
      ],
      ['signedOut', 'whatever was stored is gone', () => localStorage.clear()],
    ])('%s: %s', async (news, _, acts) => {
      // Made with new, since TestBed would hand out one shared instance.
      const [one, other] = [new UserSession(), new UserSession()];
      await enter(one);
      await other.CheckUser();
      await acts(other);
      // Written after the act, so that a text missing below was removed by the first window's
      // catchUp.
      typedTexts.write('a@b.example', 'a form', { text: 'half typed' });
      expect(await one.catchUp()).toBe(news);
      const isKept = news !== 'anotherMember';
      expect(typedTexts.read('a@b.example', 'a form')).toEqual(isKept ? { text: 'half typed' } : {});
      // After somebody else's sign-in the email is empty too: the window drops the old member
      // without taking up the new one.
      expect(one.email()).toBe(news === 'begun' ? 'a@b.example' : '');
      // News is told once; a second look finds nothing changed.
      expect(await one.catchUp()).toBeUndefined();
    });
  });
});
