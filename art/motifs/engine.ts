/** What turns, slides and burns inside an engine. Every drawing is centred on the origin, about 300 high or 400 wide. */
import { at, bolt, box, disc, line, outline, profile, shape, slab, solid, tube, turned } from '../kit.ts';

/** Its crown is at the top, the pin at (0, 34). */
export const pistonHead = (material = 'steel') =>
  solid(
    'M-82 -62q0 -10 10 -10h36l10 8h52l10 -8h36q10 0 10 10v62l-8 70h-34q-8 -34 -40 -34t-40 34h-34l-8 -70Z',
    material,
  ) +
  [-46, -30, -14].map((y) => box(-84, y, 168, 7, 'iron3', 2)).join('') +
  disc(0, 34, 26, 'steel1') +
  disc(0, 34, 17, 'iron3');

/**
 * The small end is at the origin and the big end's centre at (0, length). The shank stops 40 short
 * of that centre, inside the 48 radius disc that covers its end. Lengths above 88 keep the two
 * grooves running downwards.
 */
export const rod = (length: number) =>
  solid(`M-17 0L-30 ${length - 40}h60L17 0Z`, 'steel', 8) +
  line(`M-5 26L-10 ${length - 62}M5 26L10 ${length - 62}`, 3) +
  box(-58, length - 14, 24, 44, 'steel-x', 5) +
  box(34, length - 14, 24, 44, 'steel-x', 5) +
  disc(0, length, 48, 'steel') +
  line(`M-58 ${length}h116`, 3) +
  disc(0, length, 30, 'iron3') +
  bolt(-46, length + 34, 8) +
  bolt(46, length + 34, 8);

/**
 * The rod hangs from (0, 34), the pin of `pistonHead`, and is painted first so the piston hides
 * its small end. Raising the whole by 80 roughly centres it.
 */
export const piston = () => at(0, -80, at(0, 34, rod(160)) + pistonHead());

const cam = (turn: number) =>
  profile((angle) => {
    // Shortest distance in degrees from the nose, across the wrap at 360: angle 350 with turn 10
    // gives 880 % 360 - 180 = -20, so 20.
    const off = Math.abs(((angle - turn + 540) % 360) - 180);
    // The radius falls from 76 at the nose to the base circle of 36 at 75 degrees off and stays
    // there. `Math.max` keeps the base of the power from going below zero, which would give NaN.
    return 36 + 40 * Math.max(0, Math.cos((Math.min(off, 75) * Math.PI) / 150)) ** 1.5;
  });
/**
 * Four points make a tooth, two at the tip and two at the root. With 26 teeth that is 104 points,
 * 90 / 26 = 3.46 degrees apart.
 */
const gear = (radius: number, teeth: number, depth = 9): [number, number][] =>
  Array.from({ length: teeth * 4 }, (_, i) => [i % 4 < 2 ? radius : radius - depth, (i * 90) / teeth]);

/**
 * Parts are painted from right to left, which is why the loop counts down: the nearer left part
 * must cover the one behind it. The parts of one group follow the same order.
 */
export const camshaft = () =>
  at(
    0,
    0,
    turned(186, 24, 22) +
      [3, 2, 1, 0]
        .map((i) => {
          const x = -102 + i * 74;
          // Indexed by position from the left, although the loop starts at the right. The group's
          // second lobe is turned 8 degrees further.
          const turn = [-80, 100, 70, -110][i];
          return (
            turned(x + 56, 30, 18, 'iron') +
            turned(x + 44, 20, 12) +
            slab(x + 30, 16, cam(turn + 8)) +
            turned(x + 16, 20, 14) +
            slab(x, 16, cam(turn))
          );
        })
        .join('') +
      turned(-120, 26, 26) +
      slab(-154, 22, gear(92, 26), 'tint') +
      turned(-164, 44, 10) +
      turned(-176, 14, 12, 'iron'),
    { turn: -10 },
  );

const web = (turn: number): [number, number][] =>
  profile((angle) => {
    const off = Math.abs(((angle - turn + 540) % 360) - 180);
    // Narrow around the pin and wide opposite it. The first two ranges meet at 44; past 115
    // degrees the radius jumps from 60.5 to 86 for the counterweight.
    return off < 60 ? 74 - off * 0.5 : off > 115 ? 86 : 44 + (off - 60) * 0.3;
  });
export const crankshaft = () =>
  at(
    0,
    0,
    turned(186, 52, 16, 'iron') +
      [3, 2, 1, 0]
        .map((i) => {
          const x = -134 + i * 80;
          // The outer two throws point up and the inner two down. The pin is shifted by 46 the
          // same way, so its edge at 46 + 24 = 70 stays within the web's 74.
          const turn = i === 0 || i === 3 ? -90 : 90;
          return (
            turned(x + 60, 28, 22) +
            slab(x + 46, 13, web(turn)) +
            `<g transform="translate(0 ${turn < 0 ? -46 : 46})">${turned(x + 13, 24, 33, 'brass')}</g>` +
            slab(x, 13, web(turn))
          );
        })
        .join('') +
      turned(-160, 28, 32) +
      slab(-176, 16, gear(50, 20, 7), 'tint') +
      turned(-204, 18, 28),
    { turn: -8 },
  );

export const valveSpring = () => {
  // From the lowest coil at 46 up to -74, filling the space between seat and retainer. A different
  // count or pitch means moving those too.
  const coils = Array.from({ length: 6 }, (_, i) => 46 - i * 24);
  return (
    shape('M-8 -120h16v204q2 40 62 54v10h-140v-10q60 -14 62 -54Z', 'steel-x') +
    coils.map((y) => tube(`M-56 ${y - 12}L56 ${y}`, 13, 'tint')).join('') +
    box(-66, 54, 132, 14, 'iron-y', 5) +
    shape('M-62 -112h124l-14 22h-96Z', 'steel-y') +
    box(-20, -130, 40, 20, 'brass-x', 4)
  );
};

const insulator = 'M-16 -104h32v14h8v12h-6v8h8v12h-6v8h10l6 56h-72l6 -56h10v-8h-6v-12h8v-8h-6v-12h8Z';
/**
 * The collar is painted over the insulator's foot, which reaches 4 units below the collar's top
 * edge.
 */
export const sparkPlug = (spark = true) =>
  box(-10, -146, 20, 44, 'brass-x', 5) +
  shape(insulator, 'paper-x') +
  box(-30, 2, 60, 14, 'steel-x') +
  shape('M-44 16h88v32h-88Z', 'steel-x') +
  line('M-18 16v32M18 16v32', 3) +
  box(-34, 48, 68, 9, 'brass-x') +
  box(-24, 57, 48, 56, 'steel-x') +
  line([68, 79, 90, 101].map((y) => `M-24 ${y}l48 -6`).join(''), 3) +
  box(-5, 113, 10, 14, 'paper', 2) +
  tube('M18 116v24h-20', 6) +
  (spark
    ? at(
        -30,
        128,
        shape(outline([30, 9, 22, 9, 30, 9, 22, 9].map((r, i) => [r, i * 45 - 20])), 'ember', 'stroke-width="3"'),
      )
    : '');

export const gearbox = () =>
  solid(
    'M-196 -118q0 -10 12 -10h30q8 0 12 8l22 34h170l30 24h92q12 0 12 12v104q0 12 -12 12h-92l-30 24h-170l-22 34q-4 8 -12 8h-30q-12 0 -12 -10Z',
    'steel',
  ) +
  shape('M-112 -58h172q12 0 12 12v112q0 12 -12 12h-172q-12 0 -12 -12v-112q0 -12 12 -12Z', 'iron3') +
  box(-124, -28, 196, 12) +
  box(-124, 34, 196, 12) +
  [
    [-106, 26],
    [-66, 36],
    [-26, 30],
    [16, 20],
  ]
    .map(([x, up], i) => cog(x, -22, up, i % 2 ? 'tint' : 'brass') + cog(x, 40, 62 - up, 'steel'))
    .join('') +
  tube('M20 -100L36 -150', 9) +
  disc(38, -158, 17, 'tint') +
  shape('M-14 -88l12 -22h44l12 22Z', 'rubber-x') +
  [-100, 100].map((y) => bolt(-178, y, 7)).join('') +
  turned(196, 16, 18, 'iron');
/**
 * `gearbox` passes radii that add up to 62, the distance between its shafts at -22 and 40, so the
 * pairs just touch: 26 above runs with 36 below.
 */
const cog = (x: number, y: number, radius: number, material: string) =>
  box(x, y - radius, 26, radius * 2, material + '-y', 2) +
  line(Array.from({ length: Math.floor(radius / 5) }, (_, i) => `M${x} ${y - radius + 7 + i * 10}h26`).join(''), 2);

/**
 * The top face leans 34 to the right at the back, so the bore openings sit at half of that, x +
 * 17, above their cylinders.
 */
export const engineBlock = () => {
  const bores = [-120, -40, 40, 120];
  return at(
    -14,
    14,
    solid('M-176 -50h352l34 -44v118l-34 96h-352Z', 'steel', 1) +
      shape('M176 -50l34 -44v118l-34 96Z', 'steel3') +
      shape('M-176 -50l34 -44h352l-34 44Z', 'steel1') +
      bores.map((x) => disc(x + 17, -72, 33, 'iron', 17) + disc(x + 17, -70, 26, 'rubber3', 12)).join('') +
      bores.map((x) => box(x - 30, -30, 60, 74, 'steel-x', 12)).join('') +
      box(-176, 60, 352, 16, 'iron-y') +
      bores.map((x) => disc(x, 12, 15, 'tint')).join('') +
      box(-160, 76, 320, 44, 'iron-y', 6) +
      [-150, -75, 0, 75, 150].map((x) => bolt(x, 68, 7)).join(''),
  );
};
