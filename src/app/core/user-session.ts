import { Injectable, computed, signal } from '@angular/core';
import { settings } from '../../settings.ts';
import type { Role, Session } from '../services/records/account.ts';
import { storage } from './storage.ts';

const roleNames: readonly Role[] = ['SuperAdmin', 'Admin', 'Buyer', 'Seller', 'Teacher'];
const markerEntry = 'check';
const tokenEntry = 'Token';
const emailEntry = 'Email';

/**
 * Who is signed in. The session survives in local storage: an enciphered entry for the token and for each role, the
 * e-mail, and a marker that spares visitors the loading of the cipher.
 */
@Injectable({ providedIn: 'root' })
export class UserSession {
  private readonly session = signal<Session | null>(null);

  readonly email = signal('');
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

  /** Restores the session of the last visit. Entries that are broken or foreign count as none. */
  async CheckUser(): Promise<void> {
    if (!storage.get(markerEntry)) return;
    const { decipher } = await import('./cipher.ts');
    const read = (entry: string) => decipher(storage.get(entry) ?? '', settings.passPhrase);
    const token = read(tokenEntry);
    if (!token) return this.signOut();
    const roles: Session['roles'] = {};
    for (const role of roleNames) {
      const state = read(role);
      if (state === 'Active' || state === 'DeActive') roles[role] = state;
    }
    this.email.set(storage.get(emailEntry) ?? '');
    this.session.set({ token, roles });
  }

  async signIn(session: Session, email: string): Promise<void> {
    this.signOut();
    const { encipher } = await import('./cipher.ts');
    const write = (entry: string, text: string) => storage.set(entry, encipher(text, settings.passPhrase));
    write(tokenEntry, session.token);
    for (const [role, state] of Object.entries(session.roles)) write(role, state);
    storage.set(emailEntry, email);
    storage.set(markerEntry, '1');
    this.email.set(email);
    this.session.set(session);
  }

  signOut(): void {
    for (const entry of [markerEntry, tokenEntry, emailEntry, ...roleNames]) storage.remove(entry);
    this.email.set('');
    this.session.set(null);
  }
}
