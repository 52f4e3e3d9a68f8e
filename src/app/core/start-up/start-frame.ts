import { generalError } from '../../rules/texts.ts';
import { isConnected, whenConnected } from '../network/connection.ts';
import { inTurn } from './turns.ts';

const frame = () => document.getElementById('frame');

/**
 * "The frame" is the element `#frame` of index.html, which the served page shows by itself. It covers the application
 * until the first screen is drawn.
 */
export const startFrame = {
  stands: (): boolean => !!frame(),
  hasFailed: (): boolean => !!document.querySelector('.stuck #frame'),

  /** A screen has come: the frame goes as soon as the first view of it is drawn. */
  remove: (): void => void inTurn('afterFirstView', () => frame()?.remove()),

  /** No screen will come, most often for want of a connection: says so, and starts anew when that is back. */
  async fail(): Promise<void> {
    const reason = document.querySelector('#frame [role=alert]');
    if (!reason) return;
    document.documentElement.classList.add('stuck');
    document.querySelector('#frame button')?.addEventListener('click', () => location.reload());
    const isGone = !(await isConnected());
    reason.textContent = isGone ? 'اینترنت قطع است' : generalError;
    if (!isGone) return;
    await whenConnected();
    // Unless a step back in the history has led to a screen meanwhile.
    if (startFrame.hasFailed()) location.reload();
  },
};
