import type { Role } from '../../../src/app/services/records/account.ts';
import type { Profile, Shop, User } from '../../store/people.ts';
import { endSessions } from './sessions.ts';

/** The member holds the role actively. The super admin passes as an admin. */
export const hasRole = (user: User | undefined, role: Role): boolean =>
  user?.roles[role] === 'Active' || (role === 'Admin' && user?.roles.SuperAdmin === 'Active');

const emptyProfile = (): Profile => ({
  nationalCode: '',
  identificationCode: '',
  birthDay: '',
  address: '',
  resume: '',
  mainResume: '',
  userAvatarAddress: '/assets/images/avatar.webp',
  site: '',
  telegram: '',
  instagram: '',
  whatsApp: '',
  linkedIn: '',
  isShow: false,
  isRested: false,
  lastUpdateDate: new Date().toISOString(),
});

const emptyShop = (): Shop => ({
  provinceId: 0,
  cityId: 0,
  hasFreeSendPrediction: false,
  freeSendPredictionPrice: 0,
  tariffs: {},
});

/** Gives, activates or deactivates a role. Clients learn roles at sign-in only, so a change ends the member's sessions. */
export function setRole(user: User, role: Role, state: 'Active' | 'DeActive'): void {
  if (user.roles[role] === state) return;
  user.roles[role] = state;
  if (role === 'Teacher' || role === 'Seller') user.profile ??= emptyProfile();
  if (role === 'Seller') user.shop ??= emptyShop();
  endSessions(user);
}
