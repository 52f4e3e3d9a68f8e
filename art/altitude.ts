/** The calculator's table of the standard atmosphere as a chart: heights beside it, pressures above and below. */
import { standardAtmosphere } from '../src/app/rules/tuning/atmosphere.ts';
import { disc, line, palette, sheet } from './kit.ts';

const [left, right, top, bottom] = [100, 610, 150, 790];
/**
 * Puts 0 kPa on the left edge and 125 kPa on the right, so 100 kPa lands at 100 + 510 * 100 / 125
 * = 508.
 */
const x = (kpa: number) => left + ((right - left) * kpa) / 125;
/**
 * SVG's y grows downward, so height is taken off the bottom edge. The scale runs from -2000 to
 * 20000 m, which puts sea level near 732, above the frame's lower edge.
 */
const y = (metres: number) => bottom - ((bottom - top) * (metres + 2000)) / 22000;

const text = (atX: number, atY: number, words: string | number, anchor = 'middle', colour = palette.ink) =>
  `<text x="${atX}" y="${atY}" dy=".35em" font-size="20" text-anchor="${anchor}" fill="${colour}" stroke="none" style="font-family:V,sans-serif">${words}</text>`;
/**
 * Draws at 0 and at `last` as well, hence the + 1: 18 in steps of 2 gives ten marks. If `last` is
 * no multiple of `step`, the marks end below it.
 */
const steps = (last: number, step: number, draw: (value: number) => string) =>
  Array.from({ length: last / step + 1 }, (_, index) => draw(index * step)).join('');

export function altitudeChart(): string {
  // The curve joins these pairs with L, and each pair turns into `x,y` text on the way, so x must
  // stay first.
  const points = standardAtmosphere.map(([, , metres, kpa]) => [x(Number(kpa)), y(Number(metres))]);
  const drawing = [
    `<rect width="720" height="880" fill="${palette.paper}" stroke="none"/>`,
    text(360, 36, 'ارتفاع از سطح دریا و فشار مطلق اتمسفر'),
    steps(120, 20, (kpa) => line(`M${x(kpa)} ${top}V${bottom}`, 1, '#cfd9e1') + text(x(kpa), bottom + 24, kpa)),
    text(355, bottom + 58, 'kPa'),
    steps(20000, 2000, (m) => line(`M${left} ${y(m)}H${right}`, 1, '#cfd9e1') + text(left - 14, y(m), m, 'end')),
    text(left - 14, top - 50, 'meters', 'end'),
    steps(18, 2, (psi) => {
      // Psi marks share the kPa scale: 18 psi is 124.1 kPa, just inside the right edge.
      const place = x(psi * 6.894757);
      return line(`M${place} ${top}v-8`, 2) + text(place, top - 24, psi, 'middle', palette.blue);
    }),
    text(355, top - 58, 'psi', 'middle', palette.blue),
    steps(65000, 5000, (feet) => {
      // 65000 feet is 19812 m, the last step of 5000 that fits below the 20000 m top.
      const place = y(feet * 0.3048);
      return line(`M${right} ${place}h8`, 2) + text(right + 14, place, feet, 'start', palette.blue);
    }),
    text(right + 14, top - 50, 'feet', 'start', palette.blue),
    line(`M${left} ${top}H${right}V${bottom}H${left}Z`, 2),
    line(`M${points.join('L')}`, 4, palette.ember),
    `<g stroke="none">${points.map(([atX, atY]) => disc(atX, atY, 4, palette.ember)).join('')}</g>`,
  ];
  return sheet({ width: 720, height: 880 }, drawing.join(''));
}
