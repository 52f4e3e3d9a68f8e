/*
 * Describes reading, writing, liking and viewing articles, with a parallel set of entries for
 * product articles. Type arguments give the request and then the answer, and they vanish at run
 * time, so they check callers but not the data that comes back.
 */
import { get, json, options } from '../contract.ts';
import type { Article, ArticleDetail, ArticlePage, ArticleRequest } from '../records/article.ts';
import type { TagItem } from '../records/entry.ts';
import type { Paging } from '../records/paging.ts';
import type { TeacherUser } from '../records/person.ts';

/**
 * The two sets are not exact mirrors: GetArticleEditById takes an object such as { id: 7 }, while
 * GetProductArticleEditById takes the bare number 7. The same split holds between GetArticleById
 * and GetArticleDetailById, so an entry can't be swapped for its neighbour without changing the
 * argument. Both liked look-ups answer with a number, not a boolean.
 */
export const articleOperations = {
  Article: {
    AddOrUpdateArticle: json<ArticleRequest>('AddArticle'),
    AddOrUpdateUserLikedArticle: options<{ id: number; like: boolean }>(),
    AddOrUpdateUserLikedProductArticle: options<{ id: number; like: boolean }>(),
    AddOrUpdateUserViewedArticle: options<{ id: number }>(),
    AddOrUpdateUserViewedProductArticle: options<{ id: number }>(),
    AdminUpdateArticle: json<ArticleRequest>(),
    AdminUpdateProductArticle: json<ArticleRequest>(),
    GetArticleById: get<{ id: number }, ArticleDetail>('GetArticle'),
    GetArticleDetailById: json<number, ArticleDetail>(),
    GetArticleDetailSellerById: json<number, TeacherUser>(),
    GetArticleDetailTeacherById: json<number, TeacherUser>(),
    GetArticleDetailUserLikedById: json<number, number>(),
    GetArticleDetailViewedShowById: json<number, number>(),
    GetArticleEditById: get<{ id: number }, ArticleDetail>(),
    GetArticleTags: json<number, TagItem[]>(),
    GetArticlesByFilter: json<Paging, ArticlePage>(),
    GetDeActiveArticleById: json<number, ArticleDetail>(),
    GetDeActiveProductArticleById: json<number, ArticleDetail>(),
    GetHomeNewArticles: get<{ count: number }, Article[]>(),
    GetHomeNewProductArticles: get<{ count: number }, Article[]>(),
    GetProductArticleById: get<{ id: number }, ArticleDetail>('GetProductArticle'),
    GetProductArticleDetailById: json<number, ArticleDetail>(),
    GetProductArticleDetailUserLikedById: json<number, number>(),
    GetProductArticleDetailViewedShowById: json<number, number>(),
    GetProductArticleEditById: json<number, ArticleDetail>(),
    GetProductArticleTags: json<number, TagItem[]>(),
    GetProductArticlesByFilter: json<Paging, ArticlePage>(),
    SellerAddOrUpdateArticle: json<ArticleRequest>('SellerAddArticle'),
  },
};
