/*
 * Follows single products through propose, amend, approve and overwrite, looking at the live
 * record and the draft after the steps.
 */
import { expect, it } from 'vitest';
import { aProduct } from '../../testing/fixtures.ts';
import { amend, approve, draft, live, overwrite, propose } from './edits.ts';

it('keeps an edit from the public until it is approved, and undoes nothing that happened meanwhile', () => {
  const product = aProduct(1, { name: 'old', price: 100, count: 5 });
  // The price equals the live one, so only name and count wait.
  propose(product, { name: 'new', price: 100, count: 9 });
  expect(live(product)).toMatchObject({ name: 'old', isEdited: true });
  expect(live(product)).not.toHaveProperty('edit');

  // No price waits, so approval leaves this 80 alone.
  product.price = 80;
  amend(product, ({ count }) => ({ count: count - 2 }));
  // Live 5 becomes 3, and the waiting 9 becomes 7.
  expect([product.count, draft(product).count]).toEqual([3, 7]);

  expect([approve(product), approve(product)]).toEqual([true, false]);
  expect(live(product)).toMatchObject({ name: 'new', price: 80, count: 7, isEdited: false });
});

it("lets an owner take a change back, and an admin's save drop the rest", () => {
  const product = aProduct(1, { name: 'old', price: 100 });
  propose(product, { name: 'new', price: 200 });
  propose(product, { name: 'old' });
  expect(draft(product)).toMatchObject({ name: 'old', price: 200 });
  // With the last difference gone, the edit itself is removed.
  propose(product, { price: 100 });
  expect(live(product).isEdited).toBe(false);

  propose(product, { price: 200 });
  overwrite(product, { name: 'theirs' });
  // The price is 100 again because overwrite dropped the waiting 200.
  expect(live(draft(product))).toMatchObject({ name: 'theirs', price: 100, isEdited: false });
});
