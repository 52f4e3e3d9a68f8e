/**
 * Runs in the head of the served page, before any script of the application: for a visitor it asks for the answer that an
 * item page shows first, and for its picture, and then for the opened area's scripts.
 */
export function startEarly(scripts: Record<string, string[]>, requests: Record<string, string>, backEnd: string): void {
  const [, area, id] = location.pathname.split('/');
  const url = requests[area];
  const body = String(parseInt(id, 10));
  // Members ask with their token, which takes the application itself.
  if (url && Number(body) > 0 && !localStorage.getItem('check')) {
    const answer = fetch(backEnd + url, { method: 'POST', body, headers: { 'Content-Type': 'application/json' } })
      .then((response) => (response.ok ? response.json() : null))
      .then((answer) => {
        const picture = answer?.data?.imageUrl ?? answer?.data?.imageName;
        if (picture) new Image().src = picture;
        return answer;
      })
      .catch(() => null);
    Object.assign(globalThis, { earlyAnswer: { url, body, answer } });
  }
  // A browser has few connections to a site: the many small scripts queue up behind what the first view waits for.
  for (const file of scripts[area] ?? []) {
    const link = document.createElement('link');
    link.rel = 'modulepreload';
    link.href = `/${file}`;
    document.head.append(link);
  }
}
