/**
 * Draws every picture under public/assets from the drawings in this folder: `npx node art/draw.ts`, or only those whose
 * path contains a word: `npx node art/draw.ts product`.
 *
 * Needs Chromium on PATH or in CHROME_BIN, and pngquant. The pictures are committed, so only who changes one needs these.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { pictures } from './pictures.ts';

const target = new URL('../public/assets/', import.meta.url).pathname;
const wanted = process.argv[2] ?? '';
const browser = await chromium.launch({
  executablePath: process.env['CHROME_BIN'] ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim(),
});
const page = await browser.newPage();

async function render(svg: string, type: string, quality: number) {
  const base64 = await page.evaluate(
    async ([source, type, quality]) => {
      const image = new Image();
      image.src = 'data:image/svg+xml,' + encodeURIComponent(source);
      await image.decode();
      const canvas = new OffscreenCanvas(image.width, image.height);
      canvas.getContext('2d')!.drawImage(image, 0, 0);
      const blob = await canvas.convertToBlob({ type, quality });
      return new Promise<string>((done) => {
        const reader = new FileReader();
        reader.onload = () => done((reader.result as string).split(',')[1]!);
        reader.readAsDataURL(blob);
      });
    },
    [svg, type, quality] as const,
  );
  return Buffer.from(base64, 'base64');
}

for (const [path, svg] of Object.entries(pictures())) {
  if (!path.includes(wanted)) continue;
  const file = target + path;
  mkdirSync(dirname(file), { recursive: true });
  if (path.endsWith('.svg')) writeFileSync(file, svg);
  if (path.endsWith('.webp')) writeFileSync(file, await render(svg, 'image/webp', 0.82));
  if (path.endsWith('.jpg')) writeFileSync(file, await render(svg, 'image/jpeg', 0.85));
  if (path.endsWith('.png'))
    writeFileSync(
      file,
      execFileSync('pngquant', ['--speed', '1', '--quality', '60-95', '-'], {
        input: await render(svg, 'image/png', 1),
      }),
    );
}
await browser.close();
