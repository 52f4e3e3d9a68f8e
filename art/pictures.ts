/** Every picture by its path under public/assets. */
import { ground, studio, type Tone } from './grounds.ts';
import { at, palette, row, sheet, type Tint } from './kit.ts';
import { mark, wheel } from './mark.ts';
import * as air from './motifs/air.ts';
import * as control from './motifs/control.ts';
import * as engine from './motifs/engine.ts';
import * as workshop from './motifs/workshop.ts';

interface Placing {
  turn?: number;
  scale?: number;
  flip?: boolean;
}
const cutOut = (content: string) => `<g filter="url(#shadow)">${content}</g>`;

type Drawing = [drawing: string, tint: Tint, tone: Tone, placing?: Placing];
const courses: Drawing[] = [
  [air.turbo(), 'ember', 'light', { scale: 1.12 }],
  [engine.piston(), 'blue', 'deep', { turn: 18, scale: 1.08 }],
  [engine.camshaft(), 'blue', 'light', { scale: 1.2 }],
  [control.gauge(), 'ember', 'ink', { scale: 1.05 }],
  [control.chip(), 'teal', 'light', { turn: -8, scale: 1.05 }],
  [control.injector(), 'blue', 'light', { turn: 24, scale: 1.15 }],
  [engine.sparkPlug(), 'ember', 'light', { turn: 30, scale: 1.2 }],
  [air.header(), 'ember', 'deep', { scale: 1.16 }],
  [air.intake(), 'ember', 'light', { scale: 1.16 }],
  [air.throttleBody(), 'blue', 'light', { scale: 1.08 }],
  [engine.gearbox(), 'blue', 'deep', { scale: 1.08 }],
  [engine.crankshaft(), 'blue', 'light', { scale: 1.15 }],
  [air.intercooler(), 'teal', 'ink', { scale: 1.1 }],
  [control.dyno(), 'ember', 'light', { scale: 1.05 }],
  [control.lambda(), 'teal', 'light', { scale: 1.15 }],
  [engine.valveSpring(), 'ember', 'light', { turn: -16, scale: 1.12 }],
  [workshop.sprayGun(), 'teal', 'light', { scale: 1.06 }],
  [workshop.fender(), 'teal', 'light', { scale: 1.15 }],
  [workshop.welding(), 'teal', 'deep', { scale: 1.12 }],
  [workshop.wrenches(), 'blue', 'light', { scale: 1.1 }],
  [control.coil(), 'ember', 'light', { turn: 38, scale: 1.2 }],
  [air.supercharger(), 'ember', 'ink', { scale: 1.1 }],
  [control.fuelMap(), 'teal', 'light', { scale: 1.15 }],
  [engine.engineBlock(), 'blue', 'light', { scale: 1.15 }],
];

const several = (count: number, step: number, part: string, scale: number) =>
  at(
    0,
    0,
    row(count, step / scale, () => part),
    { scale },
  );
const products: [drawing: string, tint: Tint, placing?: Placing][] = [
  [air.turboSide(), 'ember', { scale: 1.15 }],
  [several(4, 138, engine.pistonHead(), 0.74), 'blue', { scale: 1.02 }],
  [air.intercooler(), 'blue', { scale: 1.2 }],
  [several(4, 112, control.injector(false), 0.95), 'teal', { scale: 1.15 }],
  [several(4, 104, engine.sparkPlug(false), 1), 'blue', { scale: 1.15 }],
  [control.widebandGauge(), 'blue', { scale: 1.12 }],
  [air.header('brass'), 'ember', { scale: 1.22 }],
  [air.airFilter(), 'ember', { scale: 1.15 }],
  [air.throttleBody(), 'teal', { scale: 1.16, flip: true }],
  [control.ecu(), 'ember', { scale: 1.2 }],
  [several(4, 116, control.coil(), 0.9), 'ember', { scale: 1.15 }],
  [air.blowOff(), 'blue', { scale: 1.15 }],
  [engine.camshaft(), 'teal', { scale: 1.3, flip: true }],
  [several(4, 118, engine.valveSpring(), 0.8), 'ember', { scale: 1.2 }],
  [control.boostController(), 'ember', { scale: 1.15 }],
  [control.fuelPump(), 'blue', { scale: 1.12 }],
  [air.oilCooler(), 'ember', { scale: 1.15 }],
  [air.hoses(), 'blue', { scale: 1.2 }],
  [workshop.torqueWrench(), 'ember', { scale: 1.2 }],
  [control.timingLight(), 'ember', { scale: 1.08 }],
  [workshop.brakeDisc(), 'ember', { scale: 1.14 }],
  [workshop.seat(), 'ember', { scale: 1.12 }],
  [workshop.steeringWheel(), 'blue', { scale: 1.14 }],
  [workshop.alloyWheel(), 'blue', { scale: 1.12 }],
];

const plain = (width: number, height: number, ground: string) =>
  sheet(
    { width, height },
    `<rect width="${width}" height="${height}" fill="${ground}" stroke="none"/>` +
      at(width / 2, height / 2, `<g stroke="none">${wheel()}</g>`, { scale: height / 360 }),
  );

export function pictures() {
  const all: Record<string, string> = {
    'icon/icon.png': mark(),
    'icon/icon-192.png': mark({ size: 192 }),
    'icon/icon-maskable.png': mark({ corner: 0, scale: 0.78 }),
    'icon/favicon.svg': mark({ size: 64 }),
    'icon/logo-aparat.svg': mark({ size: 64 }),
    'images/account.png': mark({ size: 256 }),
    'images/background.webp': plain(1600, 640, palette.ink),
  };
  courses.forEach(([drawing, tint, tone, placing], i) => {
    const picture = sheet(
      { width: 640, height: 400, tint },
      ground(640, 400, tint, tone) + cutOut(at(320, 200, drawing, placing)),
    );
    all[`images/course/${i + 1}.webp`] = all[`images/course/${i + 1}.png`] = picture;
  });
  products.forEach(([drawing, tint, placing], i) => {
    const picture = sheet({ width: 640, height: 400, tint }, studio(640, 400) + cutOut(at(320, 200, drawing, placing)));
    all[`images/product/${i + 1}.webp`] = all[`images/product/${i + 1}.png`] = picture;
  });
  return all;
}
