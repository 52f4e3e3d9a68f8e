/*
 * Feeds `checkScripts` small made-up builds, in which scripts name each other through `imports`,
 * and expects it to pass or to throw with a telling message. The shared scripts are never changed:
 * a test spreads them into altered copies.
 */
import { randomBytes } from 'node:crypto';
import { expect, it } from 'vitest';
import { type Script, checkScripts } from './check-scripts.ts';

const script = (name: string, source: string, imports: string[] = [], code = ''): Script => ({
  name,
  code,
  imports,
  sources: [source],
});
const main = script('main', 'src/main.ts');
const pager = script('pager', 'src/app/shared/lists/pager.ts', ['main']);
const cart = script('cart', 'src/app/pages/cart/cart.ts', ['pager']);
const panel = script('panel', 'src/app/pages/panels/kit/offers.ts', ['pager']);

it('lets panels and public pages share a script', () => {
  expect(() => checkScripts([main, pager, cart, panel])).not.toThrow();
});

it('finds code of the panels in the first script, and behind what a public page imports', () => {
  const joined = { ...main, sources: [...main.sources, ...panel.sources] };
  expect(() => checkScripts([joined])).toThrow(/offers.ts loads with src\/main.ts/);
  expect(() => checkScripts([main, { ...pager, imports: ['panel'] }, cart, panel])).toThrow(
    /offers.ts loads with .*cart.ts/,
  );
});

it('weighs the first script together with what it imports', () => {
  // Random bytes can't be compressed, and base64 only shrinks back to about the 80,000 bytes it
  // came from. One half stays under 150 kB; two make the 160-odd that the message names.
  const half = () => randomBytes(80_000).toString('base64');
  const first = { ...main, code: half() };
  const other = script('other', 'src/app/app.ts', [], half());
  expect(() => checkScripts([first, other])).not.toThrow();
  expect(() => checkScripts([{ ...first, imports: ['other'] }, other])).toThrow(/weighs 16\d\.\d of 150 kB/);
});
