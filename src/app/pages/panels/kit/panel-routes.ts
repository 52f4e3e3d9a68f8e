import type { Type } from '@angular/core';
import type { Routes } from '@angular/router';
import { caseVariants } from '../../../core/navigation/route-table.ts';

type Load = () => Promise<Type<unknown>>;

export interface Panel<Path extends string = string> {
  /** Its address. */
  root: string;
  /** The text in the bar of its menu page; `title` stands over the menu, where it differs. */
  heading: string;
  title?: string;
  /** The side of the site that its menu leads back to, where it isn't the school. */
  side?: 'product';
  /** Each screen by its path. */
  screens: Record<Path, Load>;
  /** The screens that also open with an id after their path. */
  withId?: readonly NoInfer<Path>[];
  /** The other spellings that lead to a path, where they aren't all of its `caseVariants`. */
  spellings?: Readonly<Record<string, readonly string[]>>;
  menus: readonly { text: string; entries: readonly (readonly [path: NoInfer<Path>, text: string, icon: string])[] }[];
}

/** A menu entry without a screen does not compile. */
export const definePanel = <Path extends string>(panel: Panel<Path>): Panel => panel;

/** All `caseVariants` of a path, but for some. */
export const allBut = (path: string, ...unknown: string[]) => ({
  [path]: caseVariants(path).filter((spelling) => !unknown.includes(spelling)),
});

/** The routes of a panel: its menu, its screens, and their other spellings, which keep a query only after an id. */
export const panelRoutes = ({ root, screens, withId, spellings }: Panel, menu: Type<unknown>): Routes => [
  { path: '', pathMatch: 'full', component: menu },
  ...Object.entries(screens).flatMap(([path, loadComponent]) => {
    const hasId = withId?.includes(path);
    return (hasId ? ['/:id', ''] : ['']).flatMap((id): Routes => [
      { path: path + id, loadComponent },
      ...(spellings?.[path] ?? caseVariants(path)).map((spelling) => ({
        path: spelling + id,
        // Only a relative target keeps the query, in which screens with an id hold their page and thread.
        redirectTo: id ? path + id : `${root}/${path}`,
      })),
    ]);
  }),
];
