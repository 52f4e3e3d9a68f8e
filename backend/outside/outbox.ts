/*
 * Renders the messages kept in the store as one HTML page: every message becomes an article
 * element, and page wraps the joined articles in the shared document.
 */
import type { Reply } from '../http/replies.ts';
import { store } from '../store/index.ts';
import { escapeHtml, page } from './page.ts';

/** The messages that members would have got by e-mail or on their phones, newest first. */
export function outbox(): Reply {
  // toReversed returns a copy, so the stored list keeps its own order.
  const messages = store.outbox.toReversed().map(
    ({ to, subject, text, isHtml, date }) => `<article>
  <h2>${escapeHtml(subject)}</h2>
  <small dir="ltr">${escapeHtml(to)}</small> <time>${new Date(date).toLocaleString('fa-IR')}</time>
  ${isHtml ? `<div>${text}</div>` : `<p>${escapeHtml(text)}</p>`}
</article>`,
  );
  // Without messages the joined string is empty and falsy, so the fallback sentence shows.
  return page(
    'پیام های ارسال شده',
    `<style>article { padding: 16px 0; border-top: 1px solid var(--line); } h2 { margin: 0; font-size: 17px; } p { margin: 8px 0 0; white-space: pre-line; overflow-wrap: anywhere; } img { max-width: 100%; }</style>
<main style="max-width: 720px"><h1>پیام های ارسال شده</h1>${messages.join('') || 'هنوز پیامی ارسال نشده است'}</main>`,
  );
}
