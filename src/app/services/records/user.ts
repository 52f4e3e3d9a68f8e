import type { Role } from './account.ts';
import type { OwnIdentity } from './identity.ts';
import type { Paged, Paging } from './paging.ts';

/** Members as the super admin sees them. */

/** searchId is the kind of search; those that list identities or order by points take no notice of the title. */
export interface UserListFilter extends Paging {
  searchId: number;
}

export interface UserListPage extends UserListFilter, Paged {
  userList: UserListEntry[];
}

/** phoneNumber has no zero in front; isSeen and isVerify belong to the identity record. */
export interface UserListEntry {
  buyerUserId: number;
  email: string;
  phoneNumber: string;
  name: string;
  family: string;
  createDate: string;
  lastUpdateDate: string;
  phoneNumberConfirm: boolean;
  emailConfirm: boolean;
  isActive: boolean;
  point: number;
  inviteId: number;
  isSeen: boolean;
  isVerify: boolean;
}

/** Whether each role is active; one that the member does not hold has no entry. They come with every status. */
export interface UserRoles {
  roles: Partial<Record<Role, boolean>>;
}

export interface Papers extends OwnIdentity {
  createDate: string;
  lastUpdateDate: string;
}

export type AdminUserDetail = Papers & UserRoles;

export interface UserSocial {
  id: number;
  instagram: string;
  telegram: string;
  whatsApp: string;
  linkedIn: string;
  site: string;
  resume: string;
  createDate: string;
  lastUpdateDate: string;
}

export interface UserRoleRequest {
  buyerId: number;
  role: Exclude<Role, 'Buyer'>;
}

/** token stands where a captcha's would; the super admin's session is what counts. */
export interface EmailTokenRequest {
  email: string;
  token: string;
}

export interface ChangeEmailRequest {
  userId: number;
  email: string;
}

export interface UserCourseGrant {
  courseId: number;
  userId: number;
}

export interface UserProductGrant {
  productId: number;
  userId: number;
}
