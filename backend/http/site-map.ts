/*
 * Builds the site map from the store at each call, so an article appears or disappears with its
 * `isActive`.
 */
import { siteMap } from '../../src/app/rules/site-map.ts';
import { siteAddress } from '../domain/common/site-address.ts';
import { store } from '../store/index.ts';
import type { Reply } from './replies.ts';

/** The site map as it is now, with the articles. */
export function currentSiteMap(): Reply {
  // Course article 7 gets `/a/7`, one of another kind `/pa/7`.
  const articles = store.articles
    .filter(({ isActive }) => isActive)
    .map(({ kind, id, lastUpdateDate }) => ({
      path: `/${kind === 'course' ? 'a' : 'pa'}/${id}`,
      changed: lastUpdateDate.slice(0, 10),
    }));
  return { headers: { 'content-type': 'application/xml' }, body: siteMap(siteAddress(), articles) };
}
