/*
 * Checks what buyers can choose and have, how recounts combine, and that ActQueue keeps acts in
 * order and drops those overtaken within a burst.
 */
import type { ProductDesign } from '../services/records/product.ts';
import { ActQueue, designsOf, inOrder, step, stockOf } from './purchase.ts';

/**
 * The count equals the id, so a stock of 3 below can only come from design 3 and not from the
 * product's 5.
 */
const design = (id: number, isActive: boolean, isShow: boolean) =>
  ({ id, isActive, isShow, count: id }) as ProductDesign;

it.each([
  [
    'the active ones that are shown',
    true,
    [design(1, true, false), design(2, false, true), design(3, true, true)],
    [3],
  ],
  ['none where all are hidden', true, [design(1, true, false)], []],
  ['none of a product that has left them', false, [design(3, true, true)], []],
])('buyers choose from designs: %s', (_, hasSeveralDesigns, designs, offered) => {
  expect(designsOf({ hasSeveralDesigns }, designs).map(({ id }) => id)).toEqual(offered);
});

it('nothing is in stock of a product that is not for sale', () => {
  expect(stockOf({ isExists: false, count: 5 }, design(3, true, true))).toBe(0);
  expect(stockOf({ isExists: true, count: 5 }, design(3, true, true))).toBe(3);
  expect(stockOf({ isExists: true, count: 5 })).toBe(5);
});

// Each recount works on the result of the one before: from 6, step(-1, 3) gives min(5, 3) = 3, and
// the next gives 2.
it.each([
  ['steps add to what the cart holds', [step(1, 10), step(1, 10)], 5, 7],
  ['a typed count replaces it', [step(1, 10), () => 3, step(1, 10)], 5, 4],
  ['a step comes down to the stock, and the next goes on from there', [step(-1, 3), step(-1, 3)], 6, 2],
  ['one piece stays', [step(-1, 10)], 1, 1],
])('%s', (_, recounts, held, sent) => {
  expect(inOrder(recounts)(held)).toBe(sent);
});

it('acts of a burst of taps follow what is still under way, once', async () => {
  const done: string[] = [];
  let finish = () => {};
  const queue = new ActQueue();
  void queue.next(async () => {
    await new Promise<void>((resolve) => (finish = resolve));
    done.push('add');
  });
  // The second call drops the act that waits with '2'; flush then queues '3' without the
  // one-second pause.
  for (const count of ['2', '3']) queue.later(async () => void done.push(count));
  const all = queue.flush();
  // This turn lets the first act begin and set finish. Without it the empty function would be
  // called and the queue would never end.
  await Promise.resolve();
  expect(done).toEqual([]);
  finish();
  await all;
  expect(done).toEqual(['add', '3']);
});
