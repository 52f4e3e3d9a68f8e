import type { Type } from '@angular/core';
import type { Routes } from '@angular/router';
import { caseVariants } from '../../../core/routing.ts';

type Load = () => Promise<Type<unknown>>;

export interface Panel<Path extends string = string> {
  /** Its address. */
  root: string;
  /** The title of its bar, and where it differs that of its menu. */
  heading: string;
  title?: string;
  /** Where its menu leads back to. */
  home?: string;
  /** Each screen by its path. */
  screens: Record<Path, Load>;
  /** The screens that also open with an id after their path. */
  withId?: readonly NoInfer<Path>[];
  /** Other spellings of a path, where they aren't all that its words allow. */
  spellings?: Readonly<Record<string, readonly string[]>>;
  menus: readonly { text: string; entries: readonly (readonly [path: NoInfer<Path>, text: string, icon: string])[] }[];
}

/** A menu entry without a screen does not compile. */
export const definePanel = <Path extends string>(panel: Panel<Path>): Panel => panel;

/** The spellings that a path's words allow, but for some. */
export const allBut = (path: string, ...unknown: string[]) => ({
  [path]: caseVariants(path).filter((spelling) => !unknown.includes(spelling)),
});

/** The routes of a panel: its menu, its screens, and other spellings, which drop whatever follows them but an id. */
export const panelRoutes = ({ root, screens, withId, spellings }: Panel, menu: Type<unknown>): Routes => [
  { path: '', pathMatch: 'full', component: menu },
  ...Object.entries(screens).flatMap(([path, loadComponent]) => {
    const hasId = withId?.includes(path);
    return (hasId ? ['/:id', ''] : ['']).flatMap((id): Routes => [
      { path: path + id, loadComponent },
      ...(spellings?.[path] ?? caseVariants(path)).map((spelling) => ({
        path: spelling + id,
        // Only a relative target keeps the query, in which an id's page and thread stand.
        redirectTo: id ? path + id : `${root}/${path}`,
      })),
    ]);
  }),
];
