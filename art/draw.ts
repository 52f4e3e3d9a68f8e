/**
 * Makes everything under public/assets that is seen or heard, from the drawings and texts in this folder:
 * `npx node art/draw.ts`, or only what has a word in its path: `npx node art/draw.ts product`.
 *
 * Needs Chromium on PATH or in CHROME_BIN, and Debian's pngquant, ffmpeg, espeak-ng and zip. The results are committed,
 * so only who changes one of them needs these.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { films, opening, type Film } from './films.ts';
import { kits, voices } from './texts.ts';
import { pictures, watermark } from './pictures.ts';

const target = fileURLToPath(new URL('../public/assets/', import.meta.url));
const wanted = process.argv[2] ?? '';
const run = (command: string, args: string[], input?: Buffer) =>
  execFileSync(command, args, { input, stdio: ['pipe', 'pipe', 'inherit'], maxBuffer: 2 ** 28 });

const browser = await chromium.launch({
  executablePath: process.env['CHROME_BIN'] || run('which', ['chromium']).toString().trim(),
});
const page = await browser.newPage();

async function render(svg: string, type: string, quality = 1) {
  const base64 = await page.evaluate(
    async ([source, type, quality]) => {
      const image = new Image();
      image.src = 'data:image/svg+xml,' + encodeURIComponent(source);
      await image.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [image.width, image.height];
      canvas.getContext('2d')!.drawImage(image, 0, 0);
      return canvas.toDataURL(type, quality).split(',')[1];
    },
    [svg, type, quality] as const,
  );
  return Buffer.from(base64, 'base64');
}

/** The best quality that stays light enough for its size: 20 kB for a card's picture. */
async function webp(svg: string) {
  const [, width, height] = /width="(\d+)" height="(\d+)"/.exec(svg)!.map(Number);
  for (let quality = 0.86; ; quality -= 0.08) {
    const picture = await render(svg, 'image/webp', quality);
    if (picture.length < width * height * 0.08 || quality < 0.5) return picture;
  }
}

const encode: Record<string, (svg: string) => Promise<Buffer> | Buffer> = {
  svg: (svg) => Buffer.from(svg),
  webp,
  jpg: (svg) => render(svg, 'image/jpeg', 0.85),
  png: async (svg) => run('pngquant', ['--speed', '1', '--quality', '60-95', '-'], await render(svg, 'image/png')),
};

async function film({ seconds, frame }: Film, file: string) {
  const rate = 24;
  const frames: Buffer[] = [];
  for (let i = 0; i < seconds * rate; i++) frames.push(await render(frame(i / (seconds * rate)), 'image/png'));
  const input = ['-f', 'image2pipe', '-c:v', 'png', '-framerate', String(rate), '-i', '-'];
  const output = [
    '-c:v',
    'libx264',
    '-profile:v',
    'baseline',
    '-preset',
    'veryslow',
    '-crf',
    '23',
    '-pix_fmt',
    'yuv420p',
  ];
  run(
    'ffmpeg',
    ['-loglevel', 'error', '-y', ...input, ...output, '-movflags', '+faststart', file],
    Buffer.concat(frames),
  );
}

function speak([voice, text]: readonly [string, string], file: string) {
  const speech = run('espeak-ng', ['-v', voice, '-s', '138', '--stdout', text]);
  run(
    'ffmpeg',
    ['-loglevel', 'error', '-y', '-i', '-', '-af', 'loudnorm', '-ar', '22050', '-ac', '1', '-b:a', '40k', file],
    speech,
  );
}

/** What teachers and sellers put into their own films, with a page that says how. */
async function pack(guide: string, file: string) {
  const folder = mkdtempSync(join(tmpdir(), 'kit-'));
  writeFileSync(join(folder, 'guide.txt'), guide);
  writeFileSync(join(folder, 'watermark.png'), await encode['png'](watermark));
  await film(opening, join(folder, 'opening.mp4'));
  const files = ['guide.txt', 'opening.mp4', 'watermark.png'].map((name) => join(folder, name));
  // One fixed date, so that the same content is the same file.
  for (const part of files) utimesSync(part, 1.7e9, 1.7e9);
  rmSync(file, { force: true });
  run('zip', ['-q', '-X', '-j', file, ...files]);
  rmSync(folder, { recursive: true });
}

async function each<Source>(sources: Record<string, Source>, make: (source: Source, file: string) => unknown) {
  for (const [path, source] of Object.entries(sources)) {
    if (!path.includes(wanted)) continue;
    mkdirSync(dirname(target + path), { recursive: true });
    await make(source, target + path);
  }
}

await each(pictures(), async (svg, file) => writeFileSync(file, await encode[file.split('.').pop()!](svg)));
await each(films, film);
await each(voices, speak);
await each(kits, pack);
await browser.close();
