import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { compress, encodingOf, text, type Reply } from './replies.ts';

/** The built application. */
export const root = resolve(process.env.DIST ?? 'dist/local/browser');

const texts: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.xml': 'application/xml',
};

const binaries: Record<string, string> = {
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.zip': 'application/zip',
};

function caching(path: string): string {
  // The build writes a hash of the content into these names.
  if (/^\/(main|chunk|openings|styles|media\/.+)-[\w-]{8}\.\w+$/.test(path))
    return 'public, max-age=31536000, immutable';
  // What decides which version of the application runs is asked for anew each time.
  return /\.(html|js|json)$/.test(path) ? 'no-cache' : 'public, max-age=86400';
}

const compressed = new Map<string, Promise<Buffer>>();

/** Answers a file of the built application, and its start page for every address that names no file. */
export async function fileReply(request: IncomingMessage, pathname: string): Promise<Reply> {
  if (request.method !== 'GET' && request.method !== 'HEAD') return text('', 405);
  // The ending of a file begins with a letter: "/c/12.7" is a course.
  const isScreen = !/^\.[a-z]/i.test(extname(pathname));
  const path = join(root, isScreen ? 'index.html' : decodeURIComponent(pathname));
  const file = path.startsWith(root + sep) ? await stat(path).catch(() => undefined) : undefined;
  if (!file?.isFile()) {
    return isScreen ? text('The application has not been built yet: npm start does it.', 503) : text('Not found', 404);
  }

  const type = texts[extname(path)];
  const etag = `${type ? 'W/' : ''}"${file.size.toString(36)}-${Math.round(file.mtimeMs).toString(36)}"`;
  const headers = {
    'cache-control': caching(isScreen ? '/index.html' : pathname),
    'content-type': type ?? binaries[extname(path)] ?? 'application/octet-stream',
    etag,
  };
  if (request.headers['if-none-match']?.includes(etag)) return { status: 304, headers };
  if (!type) return part(request, path, file.size, headers);

  const encoding = encodingOf(request);
  if (!encoding) return { headers: { ...headers, vary: 'accept-encoding' }, body: await readFile(path) };
  const key = path + etag + encoding;
  if (!compressed.has(key))
    compressed.set(
      key,
      readFile(path).then((data) => compress(data, encoding, 11)),
    );
  return {
    headers: { ...headers, vary: 'accept-encoding', 'content-encoding': encoding },
    body: await compressed.get(key),
  };
}

/** Players ask for parts of a film; some play nothing from a server that always sends the whole. */
function part(request: IncomingMessage, path: string, size: number, headers: { etag: string }): Reply {
  const { range, 'if-range': known = headers.etag } = request.headers;
  const [, from, to] = (known === headers.etag && /^bytes=(\d*)-(\d*)$/.exec(range ?? '')) || [];
  const all = { ...headers, 'accept-ranges': 'bytes' };
  if (!from && !to) return { headers: { ...all, 'content-length': size }, body: createReadStream(path) };

  const start = from ? Number(from) : Math.max(size - Number(to), 0);
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  if (start > end) return { status: 416, headers: { 'content-range': `bytes */${size}` } };
  return {
    status: 206,
    headers: { ...all, 'content-length': end - start + 1, 'content-range': `bytes ${start}-${end}/${size}` },
    body: createReadStream(path, { start, end }),
  };
}
