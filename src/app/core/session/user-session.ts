import { Injectable, computed, signal } from '@angular/core';
import type { Role, Session } from '../../services/records/account.ts';
import { emailEntry, markerEntry, roleEntries, tokenEntry } from './session-entries.ts';
import { storage } from '../device/storage.ts';
import type { Member } from './stored-session.ts';

/** Who is signed in. The session survives in local storage. */
@Injectable({ providedIn: 'root' })
export class UserSession {
  private readonly session = signal<Member | undefined>(undefined);
  /** The stored token as this tab last saw it: once it differs, another tab has changed the session. */
  private stored: string | null = null;
  /** Who was signed in last; their pages may still be open, with what they typed. */
  private lastEmail = '';

  readonly email = computed(() => this.session()?.email ?? '');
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
    if (!storage.get(markerEntry)) return;
    const { fromEntries } = await import('./stored-session.ts');
    const member = fromEntries(storage.get);
    if (member) this.take(member);
    else this.signOut();
  }

  /** Answers whether somebody else was signed in before, in this document. */
  async signIn({ token, roles }: Session, email: string): Promise<boolean> {
    const isAnother = !!this.lastEmail && this.lastEmail !== email;
    this.signOut();
    const { toEntries } = await import('./stored-session.ts');
    const member = { token, roles, email };
    for (const [entry, text] of toEntries(member)) storage.set(entry, text);
    this.take(member);
    return isAnother;
  }

  signOut(): void {
    for (const entry of [markerEntry, tokenEntry, emailEntry, ...roleEntries]) storage.remove(entry);
    this.take(undefined);
  }

  /** Ends the session here when another tab has ended it. What is stored may be the next member's by now, and stays. */
  whenEndedElsewhere(then: () => void): void {
    const look = () => {
      if (!this.IsLoggedIn() || storage.get(tokenEntry) === this.stored) return;
      this.take(undefined);
      then();
    };
    addEventListener('storage', look);
    // A document that the browser kept asleep for its Back button has heard nothing.
    addEventListener('pageshow', look);
  }

  private take(member: Member | undefined): void {
    this.stored = storage.get(tokenEntry);
    this.session.set(member);
    this.lastEmail = member?.email ?? this.lastEmail;
  }
}
