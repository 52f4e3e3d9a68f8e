/*
 * Wires the article operations of courses and products to the same domain functions, with the kind
 * as the only difference. Reads and reactions are built once per kind below; the table then adds
 * who may call each.
 */
import { articleOperations } from '../../src/app/services/operations/articles.ts';
import { anyone, holder, type Handlers } from '../domain/access/audience.ts';
import { allArticles, newestArticles } from '../domain/articles/lists.ts';
import { articleReads } from '../domain/articles/reads.ts';
import { correctArticle, writeArticle } from '../domain/articles/writing.ts';
import { isActive } from '../domain/items/states.ts';
import { reactionHandlers } from '../domain/marks/marks.ts';

/**
 * Both factories return named handlers that are merged into one object, so a name they shared
 * would be taken from the reactions.
 */
const school = { ...articleReads('courseArticle'), ...reactionHandlers('courseArticle') };
const shop = { ...articleReads('productArticle'), ...reactionHandlers('productArticle') };

/**
 * The reactions stand without a wrapper, so who may call them is settled in `reactionHandlers`.
 * Some requests send an object where the domain function wants a bare id; the small arrows unpack
 * it, as in `GetArticleById`. `GetArticleEditById` unpacks and `GetProductArticleEditById` does
 * not, so these two cannot simply be swapped.
 */
export const articles: Handlers<typeof articleOperations> = {
  Article: {
    GetHomeNewArticles: anyone(newestArticles('course')),
    GetArticlesByFilter: anyone(allArticles('course', isActive)),
    GetArticleDetailById: anyone(school.published),
    GetArticleById: anyone(({ id }) => school.published(id)),
    GetArticleDetailTeacherById: anyone(school.author),
    GetArticleTags: anyone(school.tags),
    GetArticleDetailUserLikedById: school.liked,
    AddOrUpdateUserLikedArticle: school.like,
    GetArticleDetailViewedShowById: school.viewCount,
    AddOrUpdateUserViewedArticle: school.view,
    GetArticleEditById: holder(['Teacher', 'Admin'], ({ id }, user) => school.drafted(id, user)),
    GetDeActiveArticleById: holder(['SuperAdmin'], school.unpublished),
    AddOrUpdateArticle: holder(['Teacher'], writeArticle('course')),
    AdminUpdateArticle: holder(['SuperAdmin'], correctArticle('course')),

    GetHomeNewProductArticles: anyone(newestArticles('product')),
    GetProductArticlesByFilter: anyone(allArticles('product', isActive)),
    GetProductArticleDetailById: anyone(shop.published),
    GetProductArticleById: anyone(({ id }) => shop.published(id)),
    GetArticleDetailSellerById: anyone(shop.author),
    GetProductArticleTags: anyone(shop.tags),
    GetProductArticleDetailUserLikedById: shop.liked,
    AddOrUpdateUserLikedProductArticle: shop.like,
    GetProductArticleDetailViewedShowById: shop.viewCount,
    AddOrUpdateUserViewedProductArticle: shop.view,
    GetProductArticleEditById: holder(['Seller', 'Admin'], shop.drafted),
    GetDeActiveProductArticleById: holder(['SuperAdmin'], shop.unpublished),
    SellerAddOrUpdateArticle: holder(['Seller'], writeArticle('product')),
    AdminUpdateProductArticle: holder(['SuperAdmin'], correctArticle('product')),
  },
};
