/*
 * Checks which ways of sending a product offers, which one is picked by default, how they are
 * labelled and which cart line a courier can't deliver. Small builders make records with just the
 * fields that these rules read.
 */
import { describe, expect, it } from 'vitest';
import type { CartProductLine } from '../services/records/order.ts';
import type { ProductDetail } from '../services/records/product.ts';
import { defaultShippingType, outOfCourierReach, shippingLabel, shippingTypesOf } from './shipping.ts';

/**
 * Flags that aren't named are undefined, which counts as not allowed.
 */
const product = (...flags: (keyof ProductDetail)[]) =>
  Object.fromEntries(flags.map((flag) => [flag, true])) as unknown as ProductDetail;

describe('ways of sending', () => {
  // The offer keeps the order of SHIPPING_TYPES, while the pick goes by the lowest defaultRank: of
  // 1, 2 and 7, with ranks 7, 6 and 5, it is 7.
  it.each([
    { flags: ['isPostSend', 'isBikeDeliverySend'], picked: 4, offered: [2, 4] },
    { flags: ['isTipaxSoRentSend', 'isBikeDeliverySend', 'isOwnDeliverySend'], picked: 7, offered: [1, 2, 7] },
    { flags: ['isBurberrySend', 'isTipaxSoRentSend', 'isTipaxSend'], picked: 3, offered: [3, 7, 6] },
    { flags: ['isFreeSend'], picked: 9, offered: [] },
  ] as const)('picks $picked of $offered', ({ flags, picked, offered }) => {
    expect(defaultShippingType(product(...flags))).toBe(picked);
    expect(shippingTypesOf(product(...flags)).map(({ id }) => id)).toEqual(offered);
  });

  it('names an unknown type as not chosen', () => {
    expect([7, 9, 0].map(shippingLabel)).toEqual(['تیپاکس (پس کرایه)', 'انتخاب نشده', 'انتخاب نشده']);
  });

  it('lets the courier deliver only in the town of the seller', () => {
    const line = (orderSendTypeId: number, cityId: number) =>
      ({ orderSendTypeId, seller: { provinceId: 1, cityId } }) as CartProductLine;
    // The first line isn't sent by courier, so its other town doesn't matter. In province 2 even
    // the line with city 5 is out of reach, as both ids must match.
    const lines = [line(3, 8), line(2, 5), line(2, 6)];
    expect(outOfCourierReach(lines, { provinceId: 1, cityId: 5 })).toBe(lines[2]);
    expect(outOfCourierReach(lines.slice(0, 2), { provinceId: 1, cityId: 5 })).toBeUndefined();
    expect(outOfCourierReach(lines, { provinceId: 2, cityId: 5 })).toBe(lines[1]);
    expect(outOfCourierReach(undefined, { provinceId: 2, cityId: 5 })).toBeUndefined();
  });
});
