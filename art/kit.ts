/**
 * The drawing board: one line weight, light from the upper left, flat bands of three tones instead of gradients.
 * A shape is SVG text. Paints are `steel`, `iron`, `brass`, `ember`, `tint`, `rubber` or `paper`, each also as `-x` and
 * `-y`: bands across or down, which make a rectangle look like an upright or a lying cylinder.
 */
import { readFileSync } from 'node:fs';

export const palette = {
  ink: '#14202b',
  ink2: '#1e2d3b',
  steel: '#5b6b7a',
  mist: '#eef2f5',
  paper: '#ffffff',
  ember: '#c2410c',
  glow: '#ff8a4c',
  blue: '#3d6b8c',
  teal: '#2b7a78',
};

/** Light, middle and shaded tone. */
type Tones = [string, string, string];

const materials = {
  steel: ['#f2f6f9', '#c3d0da', '#8fa1b0'],
  iron: ['#8697a6', '#5b6b7a', '#3d4b59'],
  brass: ['#f8dfa4', '#dcae5c', '#a97b31'],
  ember: ['#ffb184', '#ff8a4c', '#c2410c'],
  rubber: ['#4b5c6c', '#2b3a48', '#1a2733'],
  paper: ['#ffffff', '#eef2f5', '#cfd9e1'],
} satisfies Record<string, Tones>;

const tints = {
  blue: ['#8fb6cf', '#3d6b8c', '#274a64'],
  ember: ['#ffa573', '#d9561c', '#97330a'],
  teal: ['#83bcb8', '#2b7a78', '#1b5452'],
} satisfies Record<string, Tones>;
export type Tint = keyof typeof tints;

const weight = 4;

/** Three flat bands: a gradient without transitions. */
const bands = (name: string, [light, middle, shade]: Tones) => {
  const band = (from: number, to: number, tone: string) =>
    `<stop offset="${from}" stop-color="${tone}"/><stop offset="${to}" stop-color="${tone}"/>`;
  const stops = band(0, 0.28, light) + band(0.28, 0.72, middle) + band(0.72, 1, shade);
  return (
    `<linearGradient id="${name}-x">${stops}</linearGradient>` +
    `<linearGradient id="${name}-y" x2="0" y2="1">${stops}</linearGradient>`
  );
};

interface Sheet {
  width: number;
  height: number;
  tint?: Tint;
  /** Draw lines only, in this colour on this ground, as on a blueprint. */
  lines?: { colour: string; ground: string };
}

const font = () => {
  const file = new URL(
    '../node_modules/@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2',
    import.meta.url,
  );
  return `@font-face{font-family:V;src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}text{font-family:V;font-weight:700}`;
};

/** A finished drawing: what the shapes need, and the shapes. */
export function sheet({ width, height, tint = 'ember', lines }: Sheet, content: string) {
  const all = Object.entries({ ...materials, tint: tints[tint] }).map(([name, tones]): [string, Tones] => [
    name,
    lines ? [lines.ground, lines.ground, lines.ground] : tones,
  ]);
  const tones = all.map(([name, t]) => t.map((tone, at) => `--${name}${at + 1}:${tone}`).join(';')).join(';');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<style>:root{${tones};--line:${lines?.colour ?? palette.ink}}${content.includes('<text') ? font() : ''}.silhouette *{fill:var(--ember2);stroke:var(--ember2)}</style>
<defs>${all.map(([name, t]) => bands(name, t)).join('')}
<filter id="shadow" filterUnits="userSpaceOnUse" x="-1600" y="-1600" width="3200" height="3200"><feOffset in="SourceAlpha" dx="10" dy="12"/><feColorMatrix values="0 0 0 0 .08 0 0 0 0 .125 0 0 0 0 .17 0 0 0 .2 0"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs>
<g fill="none" stroke="var(--line)" stroke-width="${weight}" stroke-linejoin="round" stroke-linecap="round">${content}</g></svg>`;
}

/** `steel-x` is a banded paint, `steel` and `steel3` are plain tones, anything else is a colour. */
const paint = (name: string) =>
  name.startsWith('#') || name === 'none'
    ? name
    : /-[xy]$/.test(name)
      ? `url(#${name})`
      : /\d$|^line$/.test(name)
        ? `var(--${name})`
        : `var(--${name}2)`;

const round = (value: number) => Math.round(value * 10) / 10;

export const shape = (path: string, fill = 'steel', more = '') => `<path d="${path}" fill="${paint(fill)}" ${more}/>`;
export const line = (path: string, width = weight, colour = 'line', more = '') =>
  `<path d="${path}" stroke-width="${width}" stroke="${paint(colour)}" ${more}/>`;
export const box = (x: number, y: number, width: number, height: number, fill = 'steel-y', corner = 3) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${corner}" fill="${paint(fill)}"/>`;
export const disc = (x: number, y: number, radius: number, fill = 'steel', radiusY = radius) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(radius)}" ry="${round(radiusY)}" fill="${paint(fill)}"/>`;

export const at = (x: number, y: number, content: string, { turn = 0, scale = 1, flip = false } = {}) =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${flip ? -scale : scale} ${scale})" stroke-width="${round(weight / scale)}">${content}</g>`;
/** `count` copies turned around the origin. */
export const around = (count: number, part: string, from = 0) =>
  Array.from({ length: count }, (_, i) => `<g transform="rotate(${round(from + (i * 360) / count)})">${part}</g>`).join(
    '',
  );
export const row = (count: number, step: number, part: (index: number) => string) =>
  Array.from(
    { length: count },
    (_, i) => `<g transform="translate(${round((i - (count - 1) / 2) * step)} 0)">${part(i)}</g>`,
  ).join('');

/** A pipe, hose, wire or spring: its outline, its body and the light along it. */
export const tube = (path: string, width: number, material = 'steel') =>
  [
    [width + weight * 2, 'var(--line)', 0],
    [width, `var(--${material}3)`, 0],
    [width * 0.72, `var(--${material}2)`, -width * 0.13],
    [width * 0.22, `var(--${material}1)`, -width * 0.22],
  ]
    .map(
      ([w, colour, shift]) =>
        `<path d="${path}" stroke="${colour}" stroke-width="${w}" stroke-linecap="${width > 50 ? 'butt' : 'round'}" transform="translate(${shift} ${shift})"/>`,
    )
    .join('');

/** Cut out of paper: the shadow falls to the lower right. */
export const cutOut = (content: string) => `<g filter="url(#shadow)">${content}</g>`;
/** Only the filled outline of a drawing, in ember. */
export const silhouette = (content: string) => `<g class="silhouette">${content}</g>`;

export const polar = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${round(radius * Math.cos(angle))} ${round(radius * Math.sin(angle))}`;
};
/** A closed outline through points given as radius and angle. */
export const outline = (points: [number, number][]) => `M${points.map(([r, a]) => polar(r, a)).join('L')}Z`;

/** A soft curve through points. */
export const curve = (points: [number, number][]) =>
  points
    .map(([x, y], i) => {
      if (!i) return `M${round(x)} ${round(y)}`;
      const [before, from, after] = [points[i - 2] ?? points[i - 1], points[i - 1], points[i + 1] ?? points[i]];
      const ease = (a: [number, number], b: [number, number], from: [number, number], sign: number) =>
        `${round(from[0] + (sign * (b[0] - a[0])) / 6)} ${round(from[1] + (sign * (b[1] - a[1])) / 6)}`;
      return `C${ease(before, [x, y], from, 1)} ${ease(from, after, [x, y], -1)} ${round(x)} ${round(y)}`;
    })
    .join('');

export const label = (x: number, y: number, text: string, size = 30) =>
  `<text x="${x}" y="${y}" font-size="${size}" text-anchor="middle" fill="var(--line)" stroke="none">${text}</text>`;

export const bolt = (x: number, y: number, size = 9) =>
  at(
    x,
    y,
    disc(0, 0, size * 1.25, 'steel3') +
      shape(outline([0, 60, 120, 180, 240, 300].map((a) => [size * 0.85, a + 12])), 'steel1'),
  );

let clips = 0;
/** A cast body of any outline, its lower right rim in shade. */
export const solid = (path: string, material = 'steel', depth = 12) => {
  const clip = `clip${++clips}`;
  return (
    `<clipPath id="${clip}"><path d="${path}"/></clipPath>` +
    `<g clip-path="url(#${clip})" stroke="none">${shape(path, material + '3')}<g transform="translate(${-depth} ${-depth})">${shape(path, material)}</g></g>` +
    shape(path, 'none')
  );
};

/** How narrow a round end face looks from the side. */
const squash = 0.32;

/** A turned part lying along x, its lit end face to the left. */
export const turned = (x: number, radius: number, length: number, material = 'steel') =>
  shape(`M${x} ${-radius}h${length}a${radius * squash} ${radius} 0 0 1 0 ${radius * 2}h${-length}Z`, material + '-y') +
  disc(x, 0, radius * squash, material + '1', radius);

/** Like `turned`, for any profile seen along the axis: cams, gears, crank webs. */
export function slab(x: number, length: number, profile: [radius: number, angle: number][], material = 'steel') {
  const points = profile.map(([radius, angle]) => {
    const turn = (angle * Math.PI) / 180;
    return [x + radius * squash * Math.cos(turn), radius * Math.sin(turn)] as const;
  });
  const walls = points.map(([x1, y1], i) => {
    const [x2, y2] = points[(i + 1) % points.length];
    const up = (x2 - x1) / squash / Math.hypot((x2 - x1) / squash, y2 - y1);
    const tone = up > 0.6 ? 1 : up > -0.5 ? 2 : 3;
    return {
      path: `M${round(x1)} ${round(y1)}L${round(x2)} ${round(y2)}h${length}L${round(x1 + length)} ${round(y1)}Z`,
      tone,
    };
  });
  return (
    shape(walls.map(({ path }) => path).join(''), material, `stroke-width="${weight * 2}"`) +
    walls
      .map(({ path, tone }) => shape(path, material + tone, `stroke="${paint(material + tone)}" stroke-width="0.8"`))
      .join('') +
    shape(`M${points.map(([px, py]) => `${round(px)} ${round(py)}`).join('L')}Z`, material + '1')
  );
}
/** Samples a profile: radius by angle. */
export const profile = (radius: (angle: number) => number, step = 6): [number, number][] =>
  Array.from({ length: 360 / step }, (_, i) => [radius(i * step), i * step]);
