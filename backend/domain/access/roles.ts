import type { Role } from '../../../src/app/services/records/account.ts';
import type { User } from '../../store/people.ts';

/** The member holds the role actively. The super admin passes as an admin. */
export const hasRole = (user: User | undefined, role: Role): boolean =>
  user?.roles[role] === 'Active' || (role === 'Admin' && user?.roles.SuperAdmin === 'Active');
