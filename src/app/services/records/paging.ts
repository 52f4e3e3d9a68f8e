/** Which part of a list is wanted; every filter carries it, and every answer echoes it. */
export interface Paging {
  takeEntity: number;
  pageId: number;
  title: string | null;
}

/** How long the list is that a page was taken from; pages count from 1. */
export interface Paged {
  pageCount: number;
  startPage: number;
  endPage: number;
}
