/** The public pages that are always there. */
export const publicPages = [
  '/',
  '/Course',
  '/Teachers',
  '/Questions',
  '/Product',
  '/Products',
  '/ProductQuestions',
  '/Article',
  '/CommonQuestions',
  '/RidirIrov',
  '/About',
  '/RurudeRira',
  '/PrivacyPolicy',
  '/PayRules',
];

interface Page {
  path: string;
  /** The day of its last change. */
  changed?: string;
}

/** What search engines find the public pages by: those that are always there, and the given others. */
export function siteMap(site: string, others: readonly Page[] = []): string {
  const entries = [...publicPages.map((path): Page => ({ path })), ...others].map(({ path, changed }) => {
    const lastmod = changed ? `<lastmod>${changed}</lastmod>` : '';
    return `<url><loc>${new URL(path, site).href}</loc>${lastmod}</url>`;
  });
  return `<?xml version="1.0" encoding="UTF-8"?><urlset xmlns="http://www.sitemaps.org/schemas/sitemap/0.9">${entries.join('')}</urlset>`;
}
