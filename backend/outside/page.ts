/*
 * Builds the HTML document that the outside screens share, as a reply with status, headers and
 * body. The title and content go into the markup exactly as given, so plain text has to pass
 * through escapeHtml before it reaches page.
 */
import type { Reply } from '../http/replies.ts';

/**
 * The content follows this sheet in the document, so a style element inside it wins at equal
 * specificity; the video player drops the body's grid and padding that way.
 */
const style = `
  :root { color-scheme: light dark; --paper: #fff; --mist: #eef2f5; --ink: #14202b; --steel: #4f5f6d; --line: #d5dde4; --ember: #c2410c; --on-ember: #fff; }
  @media (prefers-color-scheme: dark) {
    :root { --paper: #1e2d3b; --mist: #0d151c; --ink: #eef2f5; --steel: #a9b8c5; --line: #33475a; --ember: #ff8a4c; --on-ember: #14202b; }
  }
  * { box-sizing: border-box; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 16px; background: var(--mist); color: var(--ink); font: 16px/1.8 'Vazirmatn Variable', Vazirmatn, Tahoma, sans-serif; }
  main { width: 100%; max-width: 440px; padding: 24px; border-radius: 14px; background: var(--paper); }
  h1 { margin: 0 0 16px; font-size: 20px; }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 8px 16px; margin: 0 0 24px; padding: 16px 0; border-block: 1px solid var(--line); }
  dt, time, small { color: var(--steel); }
  dd { margin: 0; text-align: end; font-weight: 700; }
  form { display: flex; gap: 12px; }
  button, .button { flex: 1; display: block; padding: 10px 16px; border: 1px solid var(--ember); border-radius: 10px; background: var(--ember); color: var(--on-ember); font: inherit; font-weight: 700; text-align: center; text-decoration: none; cursor: pointer; }
  button + button { background: none; color: inherit; border-color: var(--steel); }
  :focus-visible { outline: 3px solid var(--ember); outline-offset: 2px; }
  video { display: block; width: 100%; border-radius: 10px; background: #14202b; }
`;

/**
 * The keys must cover the character class in escapeHtml, or a matched mark would turn into the
 * word undefined.
 */
const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
/**
 * One pass over the text keeps inserted entities from being escaped again: a<b becomes a&lt;b.
 * Apostrophes stay, so attributes holding the result need double quotes.
 */
export const escapeHtml = (text: string): string => text.replace(/[&<>"]/g, (mark) => marks[mark]);

/** A page of one of the outside services that this server stands in for. */
export const page = (title: string, content: string, status = 200): Reply => ({
  status,
  headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  body: `<!doctype html>
<html lang="fa" dir="rtl">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<link rel="icon" href="/assets/icon/favicon.svg">
<style>${style}</style>
${content}
</html>`,
});
