import type { IncomingMessage } from 'node:http';
import { isVideoFolder } from '../domain/items/video-folders.ts';
import { fileReply } from '../http/files.ts';
import { text, type Reply } from '../http/replies.ts';
import { page } from './page.ts';

/** The platform knows every identifier: each always plays the same one of the four films. */
function film(id: string): string {
  const number = [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 4;
  return `<video src="/assets/video/${number + 1}.mp4" controls playsinline preload="metadata" aria-label="ویدیو"></video>`;
}

/** The outside video platform's player, made to fill a frame. */
export const player = (_request: IncomingMessage, id: string): Reply =>
  page(
    'پخش ویدیو',
    `<style>body { display: block; padding: 0; } video { height: 100vh; border-radius: 0; }</style>${film(id)}`,
  );

export const watch = (_request: IncomingMessage, id: string): Reply =>
  page('تماشای ویدیو', `<main style="max-width: 800px"><h1>تماشای ویدیو</h1>${film(id)}</main>`);

/** The site's own storage, "folder/file": the same files lie in both video folders, under their current names. */
export function storedFilm(request: IncomingMessage, path: string): Reply | Promise<Reply> {
  const [, folder = '', file] = /^([^/]+)\/([\w-]+\.\w+)$/.exec(path) ?? [];
  return isVideoFolder(folder) ? fileReply(request, `/assets/video/${file}`) : text('Not found', 404);
}
