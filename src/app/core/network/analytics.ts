import { Injectable } from '@angular/core';
import { settings } from '../../../settings.ts';

/** Counts what people open, where a deployment names an address for it. */
@Injectable({ providedIn: 'root' })
export class Analytics {
  view = (name: string): void => this.send({ view: name });
  event = (category: string, action: string): void => this.send({ category, action });

  private send(record: Record<string, string>): void {
    if (settings.analytics) navigator.sendBeacon?.(settings.analytics, JSON.stringify(record));
  }
}
