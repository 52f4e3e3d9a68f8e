import type { Route, Routes } from '@angular/router';

/** What a route tells the document; the root screen applies it after each navigation. */
export interface PageData {
  title: string;
  description: string;
  ogUrl: string;
}

const trade = 'آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر';

/** Most pages describe themselves as "site | page | trade"; the title alone where nothing else is given. */
export const pageData = (ogUrl: string, title: string, about = title): { data: PageData } => ({
  data: { title: `کالونمورا - ${title}`, description: `کالونمورا | ${about} | ${trade}`, ogUrl },
});

export function errorData(code: 404 | 500 | 503): PageData {
  const what = code === 404 ? 'یافت نشد' : 'با خطا مواجه شد';
  return {
    title: `کالونمورا - صفحه مورد نظر ${what} | خطای ${code}`,
    description: `کالونمورا | خطای ${code} | موردی یافت نشده است`,
    ogUrl: `/Page${code}`,
  };
}

/** Every spelling of a path in which one or more of its words start with a small letter. */
export function caseVariants(path: string): string[] {
  const words = path.match(/[A-Z][a-z0-9]*|[^A-Z]+/g) ?? [];
  const all = words.reduce<string[]>(
    (starts, word) => starts.flatMap((start) => [start + word, start + word[0].toLowerCase() + word.slice(1)]),
    [''],
  );
  return [...new Set(all)].filter((variant) => variant !== path);
}

/**
 * Other spellings that lead to the route beside them. Relative targets keep the query and whatever follows the path.
 */
export const aliases = (path: string, spellings = caseVariants(path)): Routes =>
  spellings.map((spelling): Route => ({ path: spelling, redirectTo: path }));
