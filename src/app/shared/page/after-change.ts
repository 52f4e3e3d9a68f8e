import { afterRenderEffect, untracked } from '@angular/core';

/**
 * Runs once a change of `value` has been drawn, whatever has caused it: then eyes and keyboard can be led there. Call it
 * where a component builds its fields.
 */
export function afterChange<Value>(value: () => Value, run: (now: Value, before: Value) => void): void {
  let last: { value: Value } | undefined;
  afterRenderEffect(() => {
    const now = value();
    const before = last;
    last = { value: now };
    if (before && before.value !== now) untracked(() => run(now, before.value));
  });
}
