/*
 * Checks that the first part of each public page's path is known both to the routes and to the
 * table of areas.
 */
import { areas } from '../areas.ts';
import { routes } from './app.routes.ts';
import { publicPages } from './rules/site-map.ts';

it.each(publicPages)('%s, of which search engines learn, has a route, and its scripts are asked for early', (page) => {
  const [, area] = page.split('/');
  expect(
    routes.map(({ path }) => path),
    'app.routes.ts',
  ).toContain(area);
  expect(Object.keys(areas), 'areas.ts').toContain(area);
});
