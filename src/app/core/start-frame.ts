/** The frame of the served page, which stands until the first screen does. */
export const startFrame = {
  remove: (): void => document.getElementById('frame')?.remove(),

  /** No screen will come, most often for want of a connection: says so, and starts anew when that is back. */
  fail(): void {
    const reason = document.querySelector('#frame [role=alert]');
    if (!reason) return;
    document.documentElement.classList.add('stuck');
    reason.textContent = navigator.onLine ? 'خطایی رخ داده است' : 'اینترنت قطع است';
    document.querySelector('#frame button')?.addEventListener('click', () => location.reload());
    addEventListener('online', () => location.reload());
  },
};
