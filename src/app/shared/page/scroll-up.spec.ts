/*
 * Checks scrollUp on a detached element with frames and clock faked, each test starting 300 ms
 * into a 1500 ms scroll from 1000, about 512 by the formula.
 */
import { scrollUp } from './scroll-up.ts';

describe('the way back up', () => {
  const view = document.createElement('div');

  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'performance'] });
    view.scrollTop = 1000;
    scrollUp(view, 1500);
    vi.advanceTimersByTime(300);
  });
  afterEach(() => void vi.useRealTimers());

  it('ends at the top in its time', () => {
    expect(view.scrollTop).toBeGreaterThan(0);
    expect(view.scrollTop).toBeLessThan(1000);
    // Makes 1520 ms in all, enough for a frame to fall after the end.
    vi.advanceTimersByTime(1220);
    expect(view.scrollTop).toBe(0);
  });

  it.each(['wheel', 'touchstart', 'pointerdown', 'keydown'])('leaves the page to a hand: %s', (hand) => {
    dispatchEvent(new Event(hand));
    view.scrollTop = 900;
    vi.advanceTimersByTime(1500);
    expect(view.scrollTop).toBe(900);
  });
});
