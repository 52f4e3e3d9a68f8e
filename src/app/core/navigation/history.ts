import { PathLocationStrategy } from '@angular/common';
import { Injectable } from '@angular/core';
import type { Router, UrlTree } from '@angular/router';

interface Entry {
  depth?: number;
  /** The path that one step back leads to. */
  before?: string;
}

const current = (): Entry => (history.state as Entry | null) ?? {};
const pathOf = (address: string): string => address.split(/[?#]/)[0];

/** How many steps back stay within the application. */
export const historyDepth = (): number => current().depth ?? 0;

/**
 * Leads from a page or view up to the list that it belongs to. Afterwards no step back leads here again, and none shows
 * that list twice.
 */
export function goUp(router: Router, list: UrlTree | string): void {
  if (current().before === pathOf(list.toString())) history.back();
  else void router.navigateByUrl(list, { replaceUrl: true });
}

/** Writes into every entry of the history where it stands, and there that survives going back and a reload. */
@Injectable()
export class DepthKeepingStrategy extends PathLocationStrategy {
  override pushState(state: object | null, title: string, url: string, query: string): void {
    super.pushState({ ...state, depth: historyDepth() + 1, before: pathOf(this.path()) }, title, url, query);
  }

  override replaceState(state: object | null, title: string, url: string, query: string): void {
    const { depth = 0, before } = current();
    super.replaceState({ ...state, depth, before }, title, url, query);
  }
}
