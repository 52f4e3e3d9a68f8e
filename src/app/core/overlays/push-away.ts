/** How far a finger must push before the box leaves by itself. */
const farEnough = 80;

/**
 * Lets a finger push a box off the screen: a sheet down, the side menu to its side. A finger that begins the other way, or
 * in something that is scrolled down, scrolls as ever; on an enlarged page it moves the view.
 */
export function pushAway(box: HTMLElement, way: 'down' | 'aside', leave: () => void): void {
  let start: Touch | undefined;
  let distance = 0;

  const isScrolled = (inside: Element | null): boolean =>
    way === 'down' && !!inside && box.contains(inside) && (inside.scrollTop > 0 || isScrolled(inside.parentElement));

  const follow = (event: TouchEvent) => {
    if (!start) return;
    const [touch] = event.touches;
    const down = touch.clientY - start.clientY;
    const aside = start.clientX - touch.clientX;
    const [along, across] = way === 'down' ? [down, aside] : [aside, down];
    if (!distance && along <= Math.abs(across)) return void (start = undefined);
    event.preventDefault();
    distance = Math.max(1, along);
    box.style.transition = 'none';
    box.style.translate = way === 'down' ? `0 ${distance}px` : `${-distance}px`;
  };

  const putBack = () => {
    box.style.transition = box.style.translate = '';
    distance = 0;
  };

  const begin = ({ touches, target }: TouchEvent) => {
    // A second finger enlarges the page, and then one alone moves the view.
    putBack();
    const isPush = touches.length === 1 && visualViewport!.scale <= 1 && !isScrolled(target as Element);
    start = isPush ? touches[0] : undefined;
  };

  const letGo = () => {
    const isFar = distance > farEnough;
    putBack();
    if (isFar) leave();
  };

  box.addEventListener('touchstart', begin, { passive: true });
  box.addEventListener('touchmove', follow, { passive: false });
  box.addEventListener('touchend', letGo);
  box.addEventListener('touchcancel', letGo);
}
