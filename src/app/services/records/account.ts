export type Role = 'SuperAdmin' | 'Admin' | 'Buyer' | 'Seller' | 'Teacher';

/** What a successful sign-in or registration answers. A role that the member does not hold has no entry. */
export interface Session {
  token: string;
  roles: Partial<Record<Role, 'Active' | 'DeActive'>>;
}

export interface LoginRequest {
  email: string;
  password: string;
  /** Captcha token. */
  token: string;
}

/** A new buyer; inviteId 0 = nobody invited them. */
export interface RegisterRequest {
  name: string;
  family: string;
  email: string;
  phoneNumber: string;
  password: string;
  inviteId: number;
  token: string;
}
