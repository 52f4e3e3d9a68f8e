/** What people scroll or press with. */
const hands = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Scrolls to the top in so many milliseconds, unless a hand does something meanwhile: it is never pulled back. */
export function scrollUp(view: HTMLElement, duration: number): void {
  const from = view.scrollTop;
  const end = performance.now() + duration;
  const moved = new AbortController();
  for (const hand of hands) {
    addEventListener(hand, () => moved.abort(), { capture: true, passive: true, signal: moved.signal });
  }
  const step = () => {
    if (moved.signal.aborted) return;
    const left = Math.max(0, end - performance.now());
    // Fast at first, then gently.
    view.scrollTop = left && from * (left / duration) ** 3;
    if (left) requestAnimationFrame(step);
    else moved.abort();
  };
  step();
}
