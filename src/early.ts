/**
 * Runs in the head of the served page, before any script of the application: asks for the answer that the first view waits
 * for, and for its picture, and then for the opened area's scripts.
 */
export function startEarly(scripts: Record<string, string[]>, requests: Record<string, string>, backEnd: string): void {
  const [, area, id] = location.pathname.split('/');
  const url = requests[area];
  const body = parseInt(id, 10) > 0 ? String(parseInt(id, 10)) : null;
  const isItem = area === 'c' || area === 'p';
  // Members ask for an item with their token, which takes the application itself.
  if (url && (isItem ? body && !localStorage.getItem('check') : !id)) {
    const post = { method: 'POST', body, headers: { 'Content-Type': 'application/json' } };
    const answer = fetch(backEnd + url, isItem ? post : undefined)
      .then((response) => (response.ok ? response.json() : null))
      .then((answer) => {
        showPicture(answer?.data);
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
    link.fetchPriority = 'low';
    document.head.append(link);
  }
}

type Pictures = Partial<Record<'imageUrl' | 'imageName' | 'imageNamePhone', string>> & { isProduct?: boolean };

/** An item's picture is only fetched; the shop's first slide shows at once, in the frame that stands until the page does. */
function showPicture(data: Pictures | Pictures[] | undefined): void {
  const name = innerWidth > 600 ? 'imageName' : 'imageNamePhone';
  const picture = Array.isArray(data)
    ? data.find((slide) => slide.isProduct && slide[name])?.[name]
    : (data?.imageUrl ?? data?.imageName);
  if (!picture) return;
  const opening = Array.isArray(data) ? document.querySelector<HTMLImageElement>('#opening') : null;
  Object.assign(opening ?? new Image(), { fetchPriority: 'high', src: picture });
}
