/** Every picture by its path under public/assets. */
import { altitudeChart } from './altitude.ts';
import { ground, studio, type Tone } from './grounds.ts';
import { at, cutOut, row, sheet, type Tint } from './kit.ts';
import { mark, wheel } from './mark.ts';
import * as air from './motifs/air.ts';
import * as control from './motifs/control.ts';
import * as engine from './motifs/engine.ts';
import * as workshop from './motifs/workshop.ts';
import { avatars, host, member } from './people.ts';
import { draft, scenes } from './scenes.ts';

/**
 * Handed to `at` as it stands. Every member may be left out, and so may the whole record: the fuel
 * map among the courses has no placing at all, and `at` then gets undefined for it.
 */
interface Placing {
  turn?: number;
  scale?: number;
  flip?: boolean;
}

/**
 * `drawn` takes these apart by position, so the order counts. The tint goes to both the sheet and
 * the ground, the tone to the ground alone.
 */
type Drawing = [drawing: string, tint: Tint, tone: Tone, placing?: Placing];
/**
 * The place in the list is the file's number: the turbo becomes images/course/1 and the engine
 * block images/course/24, each as .webp and .png. A new course goes at the end, since one put in
 * the middle renumbers every picture after it.
 */
const courses: Drawing[] = [
  [air.turbo(), 'ember', 'light', { scale: 1.12 }],
  [engine.piston(), 'blue', 'deep', { turn: 18, scale: 1.02 }],
  [engine.camshaft(), 'blue', 'light', { scale: 1.2 }],
  [control.gauge(), 'ember', 'slate', { scale: 1.05 }],
  [control.chip(), 'teal', 'light', { turn: -8, scale: 0.98 }],
  [control.injector(), 'blue', 'light', { turn: 24, scale: 1.04 }],
  [engine.sparkPlug(), 'ember', 'light', { turn: 30, scale: 1.2 }],
  [air.header(), 'ember', 'deep', { scale: 1.16 }],
  [air.intake(), 'ember', 'light', { scale: 1.16 }],
  [air.throttleBody(), 'blue', 'light', { scale: 1.08 }],
  [at(0, 14, engine.gearbox()), 'blue', 'deep', { scale: 1.02 }],
  [engine.crankshaft(), 'blue', 'light', { scale: 1.15 }],
  [air.intercooler(), 'teal', 'slate', { scale: 1.1 }],
  [control.dyno(), 'ember', 'light', { scale: 1.05 }],
  [control.lambda(), 'teal', 'light', { scale: 1.15 }],
  [engine.valveSpring(), 'ember', 'light', { turn: -16, scale: 1.12 }],
  [workshop.sprayGun(), 'teal', 'light', { scale: 1.06 }],
  [workshop.fender(), 'teal', 'light', { scale: 1.15 }],
  [workshop.welding(), 'teal', 'deep', { scale: 1.12 }],
  [workshop.wrenches(), 'blue', 'light', { scale: 1.04 }],
  [control.coil(), 'ember', 'light', { turn: 38, scale: 1.08 }],
  [air.supercharger(), 'ember', 'slate', { scale: 1.1 }],
  [control.fuelMap(), 'teal', 'light'],
  [engine.engineBlock(), 'blue', 'light', { scale: 1.15 }],
];

/**
 * The scale sits on the group around the row, not on the single part, so it changes the gaps
 * together with the parts: coils with a step of 168 at a scale of 0.84 end up about 141 apart. The
 * row stays at the origin, and a caller who wants it elsewhere wraps it in another `at`, as the
 * injectors do with -18.
 */
const set = (count: number, step: number, scale: number, part: string) =>
  at(
    0,
    0,
    row(count, step, () => part),
    { scale },
  );
/**
 * No tone here, because `shown` puts every product on the studio ground. The order gives the file
 * numbers, as with the courses. Where an entry has several parts, their markup is joined with +
 * into one drawing, so that a single placing and a single cut-out hold for the whole group, as for
 * the four piston heads.
 */
const products: [drawing: string, tint: Tint, placing?: Placing][] = [
  [air.turboSide(), 'ember', { scale: 1.12 }],
  [
    at(-96, -80, engine.pistonHead()) +
      at(96, -80, engine.pistonHead()) +
      at(-96, 84, engine.pistonHead()) +
      at(96, 84, engine.pistonHead()),
    'blue',
  ],
  [air.intercooler(), 'blue', { scale: 1.14 }],
  [at(-18, 0, set(4, 138, 0.96, control.injector(false))), 'teal', { scale: 1.05 }],
  [set(4, 116, 1.1, engine.sparkPlug(false)), 'blue'],
  [control.widebandGauge(), 'blue', { scale: 1.08 }],
  [air.header('brass'), 'ember', { scale: 1.16 }],
  [air.airFilter(), 'ember', { scale: 1.15 }],
  [air.throttleBody(), 'teal', { scale: 1.12 }],
  [control.ecu(), 'ember', { scale: 1.16 }],
  [set(4, 168, 0.84, control.coil()), 'ember'],
  [air.blowOff(), 'blue', { scale: 1.1 }],
  [at(-8, -82, engine.camshaft(), { scale: 0.84 }) + at(8, 84, engine.camshaft(), { scale: 0.84 }), 'teal'],
  [set(4, 150, 0.94, engine.valveSpring()), 'ember'],
  [control.boostController(), 'ember', { scale: 1.12 }],
  [control.fuelPump(), 'blue', { scale: 1.08 }],
  [air.oilCooler(), 'ember', { scale: 1.1 }],
  [air.hoses(), 'blue', { scale: 1.25 }],
  [workshop.torqueWrench(), 'ember', { scale: 1.12 }],
  [control.timingLight(), 'ember', { scale: 1.04 }],
  [workshop.brakeDisc(), 'ember', { scale: 1.08 }],
  [workshop.seat(), 'ember', { scale: 1.1 }],
  [workshop.steeringWheel(), 'blue', { scale: 1.08 }],
  [workshop.alloyWheel(), 'blue', { scale: 1.08 }],
];

/** Numbered as the categories count them; what comes after the sixth is for the shop's own. */
const categories: Record<string, { tint: Tint; drawings: string[] }> = {
  mechanic: {
    tint: 'blue',
    drawings: [
      engine.engineBlock(),
      workshop.wrenches(),
      control.lambda(),
      at(-60, -8, control.injector(), { turn: 14 }) + at(90, 0, engine.sparkPlug(), { turn: 14 }),
      at(0, 16, engine.gearbox()),
      control.gauge(),
      air.oilCooler(),
      set(3, 166, 0.96, control.coil()),
      air.airFilter(),
    ],
  },
  tuning: {
    tint: 'ember',
    drawings: [air.turbo(), control.ecu(), air.intercooler(), air.header(), engine.camshaft(), control.dyno()],
  },
  design: {
    tint: 'teal',
    drawings: [
      workshop.sprayGun(),
      workshop.fender(),
      workshop.welding(),
      workshop.steeringWheel(),
      workshop.alloyWheel(),
      workshop.seat(),
      workshop.brakeDisc(),
    ],
  },
};

/**
 * Spread straight into `draft`, so the three members must keep the order of its parameters. There
 * is no placing because `draft` sets the position and the scale of 1.1 itself.
 */
const articles: [drawing: string, tint: Tint, tone: Tone][] = [
  [air.turbo(), 'blue', 'slate'],
  [engine.piston(), 'blue', 'deep'],
  [air.supercharger(), 'teal', 'deep'],
  [engine.camshaft(), 'blue', 'slate'],
  [air.intercooler(), 'ember', 'deep'],
  [at(0, 14, engine.gearbox()), 'blue', 'deep'],
  [workshop.brakeDisc(), 'teal', 'slate'],
  [control.injector(false), 'teal', 'deep'],
];

/** The school's road map names its pictures. */
const road: Record<string, Drawing> = {
  engine: [engine.engineBlock(), 'blue', 'deep', { scale: 1.3 }],
  sensors: [control.lambda(), 'teal', 'light', { scale: 1.4 }],
  tu5: [engine.piston(), 'blue', 'light', { turn: 18, scale: 1.6 }],
  tuning: [air.turbo(), 'ember', 'deep', { scale: 1.45 }],
  ecu: [control.ecu(), 'teal', 'deep', { scale: 1.2 }],
  'ecu-advance': [control.fuelMap(), 'ember', 'slate', { scale: 1.3 }],
};

/**
 * The drawing's origin lands in the middle of the sheet: 320, 200 by default, 300, 300 for the
 * road map, 240, 150 for the categories. The ground has to come first, as later markup paints over
 * earlier. Don't hand this function to `map` directly: the index would arrive as the width, which
 * is why the callers wrap it in an arrow.
 */
const drawn = ([drawing, tint, tone, placing]: Drawing, width = 640, height = 400) =>
  sheet(
    { width, height, tint },
    ground(width, height, tint, tone) + cutOut(at(width / 2, height / 2, drawing, placing)),
  );
/**
 * Has one parameter only, so `products.map(shown)` is fine: the index that `map` adds is ignored.
 * The size is fixed, and 320, 200 is its middle; a change of size must be made in all three
 * places.
 */
const shown = ([drawing, tint, placing]: (typeof products)[number]) =>
  sheet({ width: 640, height: 400, tint }, studio(640, 400) + cutOut(at(320, 200, drawing, placing)));

/**
 * The values are the drawn sheets as strings, whatever the extension says: images/course/1.webp
 * and images/course/1.png get equal markup, and nothing here converts it. The motifs and scenes
 * were drawn when their modules loaded; a call puts the course, product, road, category and
 * article sheets together afresh.
 */
export function pictures(): Record<string, string> {
  // Counts from 1, so seven design drawings give images/category/design/1.webp to 7.webp. The path
  // needs exactly one #: `replace` with a text changes the first one only, and without any, all
  // drawings would share one path and the last would win.
  const numbered = (path: string, drawings: string[]) =>
    drawings.map((svg, i) => [path.replace('#', String(i + 1)), svg]);
  // On equal paths the later entry replaces the earlier without a word. The road map's pictures
  // share images/course/ with the numbered ones, so their names must not be plain numbers. The key
  // that starts with ../dl climbs out of public/assets into public/dl.
  return {
    'icon/icon.png': mark(),
    'icon/icon-192.png': mark({ size: 192 }),
    'icon/icon-maskable.png': mark({ corner: 0, scale: 0.78 }),
    'icon/favicon.svg': mark({ size: 64 }),
    'images/account.png': mark({ size: 256 }),
    'images/avatar.webp': host,
    'images/avatar.jpg': host,
    'images/user-avatar.webp': member,
    '../dl/Site/RidirIrov/altitude-to-pressure-conversion-table.webp': altitudeChart(),
    ...scenes,
    ...Object.fromEntries([
      ...['webp', 'png'].flatMap((type) => [
        ...numbered(
          `images/course/#.${type}`,
          courses.map((course) => drawn(course)),
        ),
        ...numbered(`images/product/#.${type}`, products.map(shown)),
      ]),
      ...Object.entries(road).map(([name, course]) => [`images/course/${name}.webp`, drawn(course, 600, 600)]),
      ...Object.entries(categories).flatMap(([area, { tint, drawings }]) =>
        numbered(
          `images/category/${area}/#.webp`,
          drawings.map((drawing) => drawn([drawing, tint, 'deep', { scale: 0.84 }], 480, 300)),
        ),
      ),
      ...numbered(
        'images/article/#.webp',
        articles.map((article) => draft(...article)),
      ),
      ...numbered('images/avatar/#.webp', avatars),
    ]),
  };
}

/** The mark alone, to be laid over a film. */
export const watermark = sheet(
  { width: 512, height: 512 },
  `<g stroke="none" opacity=".8">${at(256, 256, wheel('#ffffff', '#cfd9e1'), { scale: 2.4 })}</g>`,
);
