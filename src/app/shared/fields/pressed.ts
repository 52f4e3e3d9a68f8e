import { BehaviorSubject, first } from 'rxjs';

const isPressed = new BehaviorSubject(false);
addEventListener('mousedown', () => isPressed.next(true), { capture: true });
// A list that opens at the press, or a thing that is dragged away, keeps the button's release to itself.
for (const end of ['mouseup', 'dragend', 'input', 'keydown'])
  addEventListener(end, () => isPressed.next(false), { capture: true });

/**
 * Comes at once, or when the mouse button that is down is released. What it lies on must stay where it is until then: only what
 * is pressed and released in the same place has been clicked.
 */
export const whenReleased = isPressed.pipe(first((isDown) => !isDown));
