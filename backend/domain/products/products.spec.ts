/*
 * Checks the public reads of products: how lists are filtered and ordered, who gets the address of
 * a locked video, and what a product's detail leaves out. The store holds four products that
 * differ in views, stock, condition and activity.
 */
import { beforeEach, expect, it } from 'vitest';
import type { ProductFilter, ProductVideo } from '../../../src/app/services/records/product.ts';
import { products } from '../../operations/products.ts';
import { fill, store } from '../../store/index.ts';
import { as, aUser, visitor } from '../../testing/fixtures.ts';
import { aProductInStock } from '../../testing/shop.ts';

const owner = aUser(1, { productIds: [1] });
const seller = aUser(3, { roles: { Seller: 'Active' } });

beforeEach(() => {
  const video = {
    isActive: true,
    isFree: false,
    videoUrl: '/film',
    videoUrlOnline: '/film',
    hasPrediction: true,
    hasPredictionOnline: true,
  } as ProductVideo;
  // One locked, one free and one inactive video, in that order; the expected addresses below
  // follow it.
  const videos = [video, { ...video, isFree: true }, { ...video, isActive: false }];
  // The closing map turns a missing isUsed into false, because the filter compares it strictly
  // with onlyUsed.
  fill({
    products: [
      aProductInStock(1, { videos, viewCount: 5 }),
      aProductInStock(2, { isUsed: true, viewCount: 9, createDate: '2025-01-01' }),
      aProductInStock(3, { count: 0, viewCount: 7, createDate: '2024-01-01' }),
      aProductInStock(4, { isActive: false }),
    ].map((ware) => ({ ...ware, isUsed: !!ware.isUsed })),
  });
});

it('lists new or used goods, and only what is in stock where that is asked for', () => {
  // A minus sign marks a product out of stock, so -3 means that product 3 is listed but not
  // available.
  const found = (filter: Partial<ProductFilter>) =>
    products.Product.GetHomeTopViewedProductsByFilter(
      { takeEntity: 12, pageId: 1, title: null, isFiltered: true, ...filter },
      visitor,
    ).data?.products.map(({ id, isExists }) => (isExists ? id : -id));
  // The views are 9, 7 and 5; product 4 is inactive and missing.
  expect(found({ isFiltered: false })).toEqual([2, -3, 1]);
  expect(found({ isUsed: true })).toEqual([-3, 1]);
  expect(found({ isUsed: true, onlyUsed: true })).toEqual([2]);
  // The sortId replaces the order by views, which would put 2 first.
  expect(found({ onlyExisting: true, sortId: 4 })).toEqual([1, 2]);
});

it('tells where a locked video is only to those who bought the product, and to its seller', () => {
  // The first read gives even the buyer no locked address; only the Auth operation does.
  const addresses = [
    products.Product.GetProductDetailVideosById2(1, as(owner)),
    products.Product.GetAuthProductDetailVideosById2(1, as(aUser(2))),
    products.Product.GetAuthProductDetailVideosById2(1, as(owner)),
    products.Product.GetAuthProductDetailVideosById2(1, as(seller)),
  ].map(({ data }) => data?.map(({ videoUrl, videoUrlOnline }) => videoUrl + videoUrlOnline));
  const film = '/film/film';
  // Only the seller sees the inactive third video.
  expect(addresses).toEqual([
    ['', film],
    ['', film],
    [film, film],
    [film, film, film],
  ]);
});

it('keeps the share of the site and a waiting edit to itself', () => {
  // The waiting name must not show: the answer still says 'item 1'.
  store.products[0].edit = { name: 'soon' };
  const { data } = products.Product.GetProductDetailById(1, visitor);
  expect(data).toMatchObject({ name: 'item 1', price: 100_000 });
  expect(Object.keys(data ?? {})).not.toEqual(expect.arrayContaining(['edit']));
  expect(data?.portionPercent).toBeUndefined();
});
