import { execFileSync } from 'node:child_process';
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { areas } from '../src/areas.ts';
import { siteMap } from '../src/app/rules/site-map.ts';
import { settings } from '../src/settings.ts';
import { missing } from '../src/settings/host.ts';
import { checkScripts } from './check-scripts.ts';
import { earlyScript } from './early-script.ts';
import { joinScripts } from './join-scripts.ts';

/**
 * The last step of a build: the served page learns which scripts each area needs, and which answer a visitor's first
 * screen waits for, so that a slow phone asks for everything at once and not one after the other.
 */
const folder = process.argv[2];
const page = join(folder, 'browser/index.html');

const { main, scripts, built } = await joinScripts(folder, areas);
checkScripts(built);

const fonts = readdirSync(join(folder, 'browser/media'))
  .filter((file) => file.startsWith('vazirmatn-'))
  .map((file) => `/media/${file}`);
const typeface = fonts.map((font) => `<link rel="preload" as="font" type="font/woff2" href="${font}" crossorigin>`);
const early = await earlyScript(join(folder, 'browser'), scripts, fonts);

// Styles inside the page spare its first paint a second request.
const html = readFileSync(page, 'utf8')
  .replace(/main-[^"]+\.js/, main)
  .replace('<!-- src/early.ts goes here -->', () => `<script>try{${early}}catch{}</script>`)
  .replace('<body>', `<body>${typeface.join('')}`)
  .replace(/<link rel="stylesheet" href="([^"]+)">/, (_, file: string) => {
    return `<style>${readFileSync(join(folder, 'browser', file), 'utf8')}</style>`;
  });
writeFileSync(page, html);

// A site map holds full addresses: a site that doesn't know its own goes without.
if (settings.publicAddress) writeFileSync(join(folder, 'browser/sitemap.xml'), siteMap(settings.publicAddress));

// The build collects the licences of the scripts, but neither the typeface's nor where visitors find them.
const licences = [
  readFileSync(join(folder, '3rdpartylicenses.txt'), 'utf8'),
  'Package: @fontsource-variable/vazirmatn',
  readFileSync('node_modules/@fontsource-variable/vazirmatn/LICENSE', 'utf8'),
];
writeFileSync(join(folder, 'browser/3rdpartylicenses.txt'), licences.join('\n'));

// The service worker compares files with a list of hashes: made anew, for this step has changed the page.
execFileSync('ngsw-config', [relative('', join(folder, 'browser')), 'ngsw-config.json', '/'], { stdio: 'inherit' });

const gaps = JSON.stringify(settings).split(missing).length - 1;
if (gaps) console.warn(`\nNot ready for the public: ${gaps} values in src/settings/host.ts are still "missing".`);
