import { Injectable, computed, signal } from '@angular/core';
import type { Role, Session } from '../../services/records/account.ts';
import { emailEntry, expiredEntry, markerEntry, roleEntries, tokenEntry } from './session-entries.ts';
import { storage } from '../device/storage.ts';
import { typedTexts } from './typed-texts.ts';
import type { Member } from './stored-session.ts';

/** What has become of the session in another window. */
export type SessionNews = 'begun' | 'anotherMember' | 'expired' | 'signedOut';

/** Who is signed in. The session survives in local storage, which all windows of the site share. */
@Injectable({ providedIn: 'root' })
export class UserSession {
  private readonly session = signal<Member | undefined>(undefined);
  /** The stored token as this window last saw it: once it differs, another one has changed the session. */
  private stored: string | null = null;
  /** Who was signed in last; their pages may still be open, with what they typed. */
  private lastEmail = '';

  /** In one spelling: people type the same address with other capitals. */
  readonly email = computed(() => this.session()?.email.toLowerCase() ?? '');
  readonly token = computed(() => this.session()?.token);

  IsLoggedIn = () => !!this.session();
  IsBuyer = () => this.has('Buyer');
  IsTeacher = () => this.has('Teacher');
  IsTeacherActive = () => this.has('Teacher', 'Active');
  IsSeller = () => this.has('Seller');
  IsSellerActive = () => this.has('Seller', 'Active');
  IsAdmin = () => this.has('Admin');
  IsAdminActive = () => this.has('Admin', 'Active');
  IsSuperAdmin = () => this.has('SuperAdmin');

  has(role: Role, state?: 'Active'): boolean {
    const held = this.session()?.roles[role];
    return state ? held === state : !!held;
  }

  /** Restores the session of the last visit. */
  async CheckUser(): Promise<void> {
    if (!storage.get(markerEntry)) return this.take(undefined);
    const { fromEntries } = await import('./stored-session.ts');
    const member = fromEntries(storage.get);
    if (member) this.take(member);
    else this.signOut();
  }

  /** Answers whether somebody else was signed in before, in this document. */
  async signIn({ token, roles }: Session, email: string): Promise<boolean> {
    const { toEntries } = await import('./stored-session.ts');
    const isAnother = this.isAnother(email);
    if (isAnother) typedTexts.forgetAll();
    const member = { token, roles, email };
    // The former token stays until the new one takes its place: other windows would take the gap for a sign-out.
    for (const entry of [markerEntry, expiredEntry, ...roleEntries]) storage.remove(entry);
    for (const [entry, text] of toEntries(member)) storage.set(entry, text);
    this.take(member);
    return isAnother;
  }

  /** The member leaves by choice. */
  signOut(): void {
    storage.remove(expiredEntry);
    typedTexts.forgetAll();
    this.end();
  }

  /** The back end no longer knows the session: other windows learn from the mark that nobody has chosen that. */
  expire(): void {
    if (!this.IsLoggedIn()) return;
    storage.set(expiredEntry, nameOf(this.stored));
    this.end();
  }

  /** Whether another window has changed the session, and this one has not caught up yet. */
  isOutdated = (): boolean => storage.get(tokenEntry) !== this.stored;

  /** Takes the session as another window has left it, and answers what is new about it. */
  async catchUp(): Promise<SessionNews | undefined> {
    const [stored, former, wasMember] = [storage.get(tokenEntry), this.stored, this.IsLoggedIn()];
    if (stored === former) return undefined;
    if (!stored) {
      this.take(undefined);
      if (!wasMember) return undefined;
      return storage.get(expiredEntry) === nameOf(former) ? 'expired' : 'signedOut';
    }
    const { fromEntries } = await import('./stored-session.ts');
    // Each entry is told by itself, so that this may have been done already, or be out of date.
    if (this.stored !== former || storage.get(tokenEntry) !== stored) return undefined;
    const member = fromEntries(storage.get);
    const isAnother = !member || this.isAnother(member.email);
    if (isAnother) typedTexts.forgetAll();
    this.take(isAnother ? undefined : member);
    return isAnother ? 'anotherMember' : 'begun';
  }

  private end(): void {
    for (const entry of [markerEntry, tokenEntry, emailEntry, ...roleEntries]) storage.remove(entry);
    this.take(undefined);
  }

  private isAnother(email: string): boolean {
    return !!this.lastEmail && this.lastEmail !== email.toLowerCase();
  }

  private take(member: Member | undefined): void {
    this.stored = storage.get(tokenEntry);
    this.session.set(member);
    this.lastEmail = this.email() || this.lastEmail;
  }
}

/** A session's name among its like: no two enciphered tokens end alike, and their ends tell nothing. */
const nameOf = (stored: string | null): string => (stored ?? '').slice(-16);
