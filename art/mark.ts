/** The mark: a compressor wheel of six blades. */
import { around, palette, polar } from './kit.ts';

const blade = `M${polar(36, -4)}Q${polar(74, 4)} ${polar(100, 32)}A100 100 0 0 1 ${polar(100, 70)}Q${polar(78, 48)} ${polar(36, 40)}Z`;
const fold = `M${polar(100, 70)}Q${polar(78, 48)} ${polar(36, 40)}L${polar(36, 28)}Q${polar(82, 36)} ${polar(100, 70)}Z`;

export const wheel = (colour: string = palette.glow, shade: string = palette.ember) =>
  around(6, `<path d="${blade}" fill="${colour}"/><path d="${fold}" fill="${shade}"/>`, -90) +
  `<path d="M${[0, 60, 120, 180, 240, 300].map((a) => polar(26, a)).join('L')}Z" fill="${colour}"/>`;

/** `corner` 0 fills the whole square, for launchers that cut their own shape. */
export const mark = ({ size = 512, corner = 58, scale = 1 } = {}) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-128 -128 256 256" width="${size}" height="${size}">` +
  `<rect x="-128" y="-128" width="256" height="256" rx="${corner}" fill="${palette.ink}"/>` +
  `<g stroke-linejoin="round" transform="scale(${scale})">${wheel()}</g></svg>`;
