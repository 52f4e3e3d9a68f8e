/*
 * Puts the hub at the empty path, without guards, and turns each entry of `tools` into a guarded,
 * lazily loaded route followed by the aliases for its other spellings.
 */
import type { Route, Routes } from '@angular/router';
import { AuthGuard, BuyerGuard } from '../../core/session/guards.ts';
import { aliases, pageData } from '../../core/navigation/route-table.ts';
import { TOOL, type Tool, tools } from './tools.ts';

/**
 * Providing `TOOL` on the route lets the loaded component inject its own tool. The description
 * falls back to the title where `about` is absent.
 */
const toolRoute = (path: string, tool: Tool): Route => ({
  path,
  canActivate: [BuyerGuard, AuthGuard],
  providers: [{ provide: TOOL, useValue: tool }],
  loadComponent: tool.load,
  ...pageData(`/RidirIrov/${path}`, tool.title, `${tool.about ?? tool.title} | RidirIrov`),
});

export const routes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./ridir-irov.ts')).RidirIrovComponent,
    ...pageData(
      '/RidirIrov',
      'duviz evar ویژه تیونینگ | Ridir Irov',
      'duviz evar ابزار ویژه تیونینگ برای محاسبات جداول نسبت سوخت به هوا، راندمان حجمی و زاویه جرقه است | Ridir Irov',
    ),
  },
  ...Object.entries(tools).flatMap(([path, tool]) => [toolRoute(path, tool), ...aliases(path, tool.spellings)]),
];
