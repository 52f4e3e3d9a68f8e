/**
 * Whether the site can be reached. The browser's own word is not enough: it also says "online" in a network that leads
 * nowhere.
 */
export async function isConnected(): Promise<boolean> {
  if (!navigator.onLine) return false;
  const request = fetch('/robots.txt', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(5000) });
  // What the offline worker answers when nothing has come.
  return request.then(({ status }) => status !== 504).catch(() => false);
}

export async function whenConnected(): Promise<void> {
  while (!(await isConnected())) await new Promise((done) => setTimeout(done, 2000));
}
