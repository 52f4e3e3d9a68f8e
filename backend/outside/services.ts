import type { IncomingMessage } from 'node:http';
import { addressOf, json, type Reply } from '../http/replies.ts';
import { page } from './page.ts';

/** The captcha service's script: it finds everybody human. */
export const captcha = (): Reply => ({
  headers: { 'content-type': 'text/javascript; charset=utf-8', 'cache-control': 'public, max-age=86400' },
  body: `window.grecaptcha = {
  ready: (callback) => setTimeout(callback),
  execute: async () => Array.from(crypto.getRandomValues(new Uint8Array(24)), (byte) => byte.toString(16).padStart(2, '0')).join(''),
};
`,
});

/** The address lookup; every caller is found in the middle of Tehran. */
export const lookup = (request: IncomingMessage): Reply =>
  json({ ip_address: addressOf(request), latitude: 35.6892, longitude: 51.389 });

/** The map service's frame with the school's place on it. */
export const map = (): Reply =>
  page(
    'نقشه',
    `<style>
  body { display: block; padding: 0; }
  svg { display: block; width: 100%; height: 100vh; }
  .ground { fill: var(--mist); } .park { fill: #2b7a78; opacity: .3; } .water { fill: #3d6b8c; opacity: .45; }
  .street { fill: none; stroke: var(--line); stroke-width: 20; } .avenue { stroke: var(--paper); stroke-width: 34; }
  text { fill: var(--ink); font-size: 20px; text-anchor: middle; } .place { font-weight: 700; font-size: 24px; }
</style>
<svg viewBox="0 0 640 480" preserveAspectRatio="xMidYMid slice" role="img" aria-label="نقشه محل کالونمورا">
  <rect class="ground" width="640" height="480"/>
  <path class="park" d="M40 40h150v120H40z"/>
  <path class="water" d="M470 330q60-30 130 10t60 160H440q-30-120 30-170z"/>
  <path class="street" d="M0 200h640M0 400h440M230 0v480M420 0v320M80 200v280M540 0v300"/>
  <path class="street avenue" d="M-10 300 650 260M320-10 340 490"/>
  <text x="115" y="108">بوستان</text>
  <text x="560" y="410">دریاچه</text>
  <path d="M331 278c-34-44-46-60-46-82a46 46 0 0 1 92 0c0 22-12 38-46 82z" fill="#c2410c"/>
  <circle cx="331" cy="195" r="17" fill="#fff"/>
  <text class="place" x="331" y="132">کالونمورا</text>
</svg>`,
  );
