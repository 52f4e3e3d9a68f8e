import { PathLocationStrategy } from '@angular/common';
import { Injectable } from '@angular/core';

/** How many steps back stay within the application. */
export const historyDepth = (): number => (history.state as { depth?: number } | null)?.depth ?? 0;

/** Writes its depth into every entry of the history, where it survives going back and a reload. */
@Injectable()
export class DepthKeepingStrategy extends PathLocationStrategy {
  override pushState(state: object | null, title: string, url: string, query: string): void {
    super.pushState({ ...state, depth: historyDepth() + 1 }, title, url, query);
  }

  override replaceState(state: object | null, title: string, url: string, query: string): void {
    super.replaceState({ ...state, depth: historyDepth() }, title, url, query);
  }
}
