import { type Signal, effect, signal } from '@angular/core';
import { pageIsOnTop } from './on-top.ts';

/** What a sensor last said. It is watched only while that is wanted and its page is on show. */
export function deviceReading<Value>(
  isWanted: () => boolean,
  watch: (follow: (value: Value) => void) => Promise<() => void>,
): Signal<Value | undefined> {
  const reading = signal<Value | undefined>(undefined);
  const isOnTop = pageIsOnTop();
  effect((onCleanup) => {
    if (!isOnTop() || !isWanted()) return;
    const watching = watch((value) => reading.set(value));
    onCleanup(() => {
      void watching.then((stop) => stop());
      reading.set(undefined);
    });
  });
  return reading;
}
