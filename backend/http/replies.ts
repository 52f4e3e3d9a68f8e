import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { HttpFailure } from '../domain/common/answers.ts';

/** What a part of the server answers. A text is compressed on its way out, bytes travel as they are. */
export interface Reply {
  readonly status?: number;
  readonly headers?: OutgoingHttpHeaders;
  readonly body?: string | Buffer | Readable;
}

export const text = (body: string, status = 200): Reply => ({
  status,
  headers: { 'content-type': 'text/plain; charset=utf-8', 'cache-control': 'no-store' },
  body,
});

export const json = (data: unknown): Reply => ({
  headers: { 'content-type': 'application/json', 'cache-control': 'no-store' },
  body: JSON.stringify(data),
});

export const urlOf = (request: IncomingMessage): URL => {
  const url = URL.parse(`http://localhost${request.url}`);
  if (!url) throw new HttpFailure(400);
  return url;
};

/** The caller's address; IPv4 in its usual form. */
export const addressOf = (request: IncomingMessage): string =>
  request.socket.remoteAddress?.replace(/^::ffff:/, '') ?? '';

export const isLoopback = (address: string): boolean => address === '::1' || address.startsWith('127.');

/**
 * A proxy on this machine calls from here on behalf of anybody, and so does a browser that a foreign site has led here
 * under that site's name.
 */
export const isFromThisMachine = (request: IncomingMessage): boolean =>
  isLoopback(addressOf(request)) &&
  /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i.test(request.headers.host ?? '') &&
  !Object.keys(request.headers).some((name) => /^(forwarded|via|x-real-ip|x-forwarded-.*)$/.test(name));

const largestBody = 10 * 2 ** 20;

export async function bodyOf(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > largestBody) throw new HttpFailure(413);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString();
}

type Encoding = 'br' | 'gzip';

export const encodingOf = (request: IncomingMessage): Encoding | undefined =>
  (['br', 'gzip'] as const).find((encoding) => String(request.headers['accept-encoding']).includes(encoding));

/** Quality 1..11: a text that is kept deserves more effort than one that is sent once. */
export const compress = (data: string | Buffer, encoding: Encoding, quality: number): Promise<Buffer> =>
  encoding === 'br'
    ? promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } })
    : promisify(gzip)(data, { level: Math.min(quality, 9) });

/** Browsers guess no types, and no other site shows this one in a frame. */
const guards = { 'x-content-type-options': 'nosniff', 'content-security-policy': "frame-ancestors 'self'" };

export async function send(request: IncomingMessage, response: ServerResponse, reply: Reply): Promise<void> {
  const { status = 200, headers = {}, body = '' } = reply;
  response.statusCode = status;
  response.setHeaders(new Map(Object.entries({ ...guards, ...headers }) as [string, string][]));
  if (body instanceof Readable) {
    // Players leave a film as soon as they have what they need.
    return pipeline(body, response).catch(() => undefined);
  }
  const encoding = typeof body === 'string' && body.length > 1000 ? encodingOf(request) : undefined;
  if (encoding) response.setHeader('content-encoding', encoding);
  response.end(encoding ? await compress(body, encoding, 4) : body);
}
