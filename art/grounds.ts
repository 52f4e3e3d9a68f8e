/** What stands behind the drawings: a sheet of drafting paper in the colour of its area. */
import { at, curve, palette, type Tint } from './kit.ts';

const light: Record<Tint, string> = { blue: '#d5e1ea', ember: '#f6e3d7', teal: '#d2e5e2' };
const deep: Record<Tint, string> = { blue: '#2d5670', ember: '#8a3714', teal: '#215f5c' };
/** Light or deep in the area's own colour, slate and ink for all. */
export type Tone = 'light' | 'deep' | 'slate' | 'ink';

const strokes = (path: string, colour: string, opacity: number, width = 2, more = '') =>
  `<path d="${path}" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${width}" ${more}/>`;

const grid = (width: number, height: number, step: number) =>
  Array.from({ length: Math.floor(width / step) }, (_, i) => `M${(i + 0.5) * step} 0v${height}`).join('') +
  Array.from({ length: Math.floor(height / step) }, (_, i) => `M0 ${(i + 0.5) * step}h${width}`).join('');

/** Construction lines as each area knows them: bores for mechanics, rising curves for tuning, flowing contours for design. */
const construction: Record<Tint, string> = {
  blue: [110, 172, 236].map((r) => `M${-r} 0a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`).join(''),
  ember: [0, 70, 140]
    .map((y) =>
      curve([
        [-340, 150 + y],
        [-160, 110 + y],
        [20, -10 + y],
        [180, -130 + y],
        [340, -160 + y],
      ]),
    )
    .join(''),
  teal: [-90, -20, 50, 120]
    .map((y) =>
      curve([
        [-340, y + 40],
        [-170, y - 40],
        [20, y],
        [190, y + 70],
        [340, y + 10],
      ]),
    )
    .join(''),
};

export const paper = (tint: Tint, tone: Tone) =>
  ({ light: light[tint], deep: deep[tint], slate: palette.ink2, ink: palette.ink })[tone];

export function ground(width: number, height: number, tint: Tint, tone: Tone) {
  const [pen, strength] = tone === 'light' ? ['#ffffff', 0.55] : ['#ffffff', 0.08];
  const spread = Math.max(1, width / 640);
  return (
    `<rect width="${width}" height="${height}" fill="${paper(tint, tone)}" stroke="none"/>` +
    strokes(grid(width, height, 40), pen, strength, 1.5) +
    at(width / 2, height / 2, strokes(construction[tint], pen, strength * 1.5, 3 / spread), { scale: spread }) +
    strokes(
      `M${width / 2} 0v${height}M0 ${height / 2}h${width}`,
      tone === 'light' ? palette.ink : '#ffffff',
      0.16,
      1.5,
      'stroke-dasharray="22 6 4 6"',
    )
  );
}

/** The light table on which the shop's parts lie. */
export const studio = (width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="#f8fafb" stroke="none"/>` +
  `<circle cx="${width / 2}" cy="${height / 2}" r="${height * 0.44}" fill="#e5ecf1" stroke="none"/>`;
