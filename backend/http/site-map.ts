import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { store } from '../store/index.ts';
import { root } from './files.ts';
import { text, type Reply } from './replies.ts';

/** The build's site map names the pages that are always there; the articles come and go, and are added here. */
export async function siteMap(): Promise<Reply> {
  const built = await readFile(join(root, 'sitemap.xml'), 'utf8').catch(() => '');
  const [, home] = /<loc>([^<]+)<\/loc>/.exec(built) ?? [];
  if (!home) return text('Not found', 404);
  const articles = store.articles
    .filter(({ isActive }) => isActive)
    .map(({ kind, id, lastUpdateDate }) => {
      const address = new URL(`/${kind === 'course' ? 'a' : 'pa'}/${id}`, home).href;
      return `<url><loc>${address}</loc><lastmod>${lastUpdateDate.slice(0, 10)}</lastmod></url>`;
    });
  return {
    headers: { 'content-type': 'application/xml' },
    body: built.replace('</urlset>', `${articles.join('')}</urlset>`),
  };
}
