import type { TeacherUser } from './person.ts';

/**
 * Entry of every article list. shortDescription is HTML. teacherUser is the author, also of shop articles; shop
 * articles repeat it as sellerUser.
 */
export interface Article {
  id: number;
  name: string;
  shortDescription: string;
  imageUrl: string;
  isActive: boolean;
  isEdited: boolean;
  teacherUser: TeacherUser | null;
  sellerUser?: TeacherUser | null;
}
