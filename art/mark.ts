/** The mark: a compressor wheel of six blades, each with a lit face and a shaded fold. */
import { around, palette, polar } from './kit.ts';

const trailing = `Q${polar(78, 48)} ${polar(40, 40)}`;
const blade = `M${polar(40, 0)}Q${polar(77, 8)} ${polar(97, 46)}A97 97 0 0 1 ${polar(97, 78)}${trailing}Z`;
const fold = `M${polar(97, 78)}${trailing}L${polar(40, 27)}Q${polar(82, 35)} ${polar(97, 78)}Z`;
const nut = `M${[0, 60, 120, 180, 240, 300].map((angle) => polar(11, angle)).join('L')}Z`;

/** About 200 wide, around the origin; takes the line of the drawing it stands in. */
export const wheel = (colour: string, shade: string) =>
  around(6, `<path d="${blade}" fill="${colour}"/><path d="${fold}" fill="${shade}"/>`, -90) +
  `<circle r="25" fill="${colour}"/><path d="${nut}" fill="${palette.ink}"/>`;

/** `corner` 0 fills the whole square, for launchers that cut their own shape. */
export const mark = ({ size = 512, corner = 58, scale = 1 } = {}) => {
  // The edges take the colour of their face: that rounds the tips.
  const soft = wheel(palette.glow, palette.ember).replace(/fill="(#\w+)"/g, 'fill="$1" stroke="$1"');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-128 -128 256 256" width="${size}" height="${size}">` +
    `<rect x="-128" y="-128" width="256" height="256" rx="${corner}" fill="${palette.ink}"/>` +
    `<g stroke-width="5" stroke-linejoin="round" transform="scale(${scale})">${soft}</g></svg>`
  );
};
