import type { Paged, Paging } from './paging.ts';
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

/** The one full record of a course or shop article: public page, admin reads and edit forms. description is HTML. */
export interface ArticleDetail {
  id: number;
  name: string;
  shortDescription: string;
  description: string;
  imageUrl: string;
  imageNamePNG: string;
  viewCount: number;
  createDate: string;
  lastUpdateDate: string;
  isActive: boolean;
  isEdited: boolean;
  teacherUser: TeacherUser | null;
}

export interface ArticlePage extends Paging, Paged {
  articles: Article[];
}

/** id null adds. Both descriptions are HTML. Only the super admin chooses the images; authors send placeholders. */
export interface ArticleRequest {
  id: number | null;
  name: string;
  shortDescription: string;
  description: string;
  imageName: string;
  imageNamePNG: string;
}
