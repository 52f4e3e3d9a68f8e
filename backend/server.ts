import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join, resolve } from 'node:path';
import { HttpFailure } from './domain/common/answers.ts';
import { answerOperation } from './http/api.ts';
import { faultSwitch } from './http/faults.ts';
import { fileReply } from './http/files.ts';
import { addressOf, isFromThisMachine, isLoopback, send, text, urlOf, type Reply } from './http/replies.ts';
import { currentSiteMap } from './http/site-map.ts';
import { gateway } from './outside/gateway.ts';
import { outbox } from './outside/outbox.ts';
import { captcha, lookup, map } from './outside/services.ts';
import { player, storedFilm, watch } from './outside/video.ts';
import { seed } from './seed/index.ts';
import { shapes } from './shapes/index.ts';
import { openDisk } from './store/disk.ts';
import { store } from './store/index.ts';

type Answer = (request: IncomingMessage, part: string) => Reply | Promise<Reply>;

/** Where the phone application's web view runs: its calls come from another origin than this server's. */
const phoneOrigins = ['http://localhost', 'https://localhost', 'capacitor://localhost'];

/** For callers on this machine alone; others don't learn that there is anything. */
const local =
  (answer: Answer): Answer =>
  (request, part) =>
    isFromThisMachine(request) ? answer(request, part) : text('Not found', 404);

/** The phone application shows these pages of outside services in frames, from an origin of its own. */
const framable =
  (answer: Answer): Answer =>
  async (request, part) => {
    const reply = await answer(request, part);
    const ancestors = `frame-ancestors 'self' ${phoneOrigins.join(' ')}`;
    return { ...reply, headers: { ...reply.headers, 'content-security-policy': ancestors } };
  };

const forTests = (answer: Answer): Answer => (process.env.FAULTS ? local(answer) : () => text('Not found', 404));

const startAnew = (): Reply => {
  seed();
  return text('');
};

/** What the server answers by itself; every other address belongs to the built application. */
const routes: [RegExp, Answer][] = [
  [/^\/api\/(.+)$/i, answerOperation],
  [/^\/pg\/StartPay\/([\w-]+)$/, gateway],
  [/^\/video\/video\/embed\/videohash\/(\w+)\/vt\/frame$/, framable(player)],
  [/^\/v\/(\w+)$/, watch],
  [/^\/films\/(.+)$/, storedFilm],
  [/^\/sitemap\.xml$/, currentSiteMap],
  [/^\/captcha\.js$/, captcha],
  [/^\/map$/, framable(map)],
  [/^\/lookup$/, lookup],
  [/^\/outbox$/, local(outbox)],
  [/^\/test\/fault$/, forTests(faultSwitch)],
  [/^\/test\/reset$/, forTests(startAnew)],
];

async function answer(request: IncomingMessage): Promise<Reply> {
  const address = addressOf(request);
  // This machine always may call, else nobody could lift a block.
  if (store.blockedAddresses.includes(address) && !isLoopback(address)) return text('', 403);
  const { pathname } = urlOf(request);
  for (const [pattern, answer] of routes) {
    const match = pattern.exec(pathname);
    if (match) return answer(request, match[1]);
  }
  return fileReply(request, pathname);
}

export const server = createServer({ keepAliveTimeout: 60_000 }, async (request, response) => {
  const { origin = '' } = request.headers;
  if (phoneOrigins.includes(origin) && /^\/(api|lookup)\b/i.test(request.url ?? '')) {
    response.setHeader('access-control-allow-origin', origin);
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    response.setHeader('access-control-max-age', 86400);
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
  }
  const reply = await answer(request).catch((failure: unknown) => {
    if (failure instanceof HttpFailure) return text(failure.message, failure.status);
    if (failure instanceof URIError) return text('', 400);
    // The stack names the place in the code; the request itself may hold a password or a token.
    console.error(failure instanceof Error ? failure.stack : 'Unknown failure');
    return text('', 500);
  });
  await send(request, response, reply);
});

if (import.meta.main) {
  if (process.env.FAULTS) seed();
  else {
    const file = resolve(process.env.DATA ?? join(import.meta.dirname, '../data'), 'store.sqlite');
    openDisk(file, { shape: shapes.store, seed, isAnew: process.argv.includes('--anew') });
  }
  server.listen(Number(process.env.PORT ?? 4200), process.env.HOST || '127.0.0.1', () => {
    const { port } = server.address() as AddressInfo;
    console.log(`http://localhost:${port} - demonstration accounts are in README.md`);
  });
}
