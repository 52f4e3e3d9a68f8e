/** Tools, body work and what the driver touches. */
import { around, at, bolt, box, disc, line, outline, polar, row, shape, solid, tube } from '../kit.ts';

/** Open jaw at the top, ring at the bottom, the shaft between them `length` long. */
export const wrench = (length: number, material = 'steel') =>
  shape(`M-11 ${-length / 2}h22L9 ${length / 2}h-18Z`, material + '-x') +
  at(
    0,
    -length / 2 - 16,
    solid('M-30 -6q0 -26 14 -34v28l16 10l16 -10v-28q14 8 14 34q0 24 -30 32q-30 -8 -30 -32Z', material, 6),
  ) +
  at(
    0,
    length / 2 + 18,
    disc(0, 0, 26, material) + shape(outline([0, 60, 120, 180, 240, 300].map((a) => [15, a])), 'rubber3'),
  );
/**
 * Both length and scale shrink with `i`, from 188 at 1.08 to 100 at 0.8, so jaws and rings get
 * smaller along with the shafts. The middle one is picked out in tint.
 */
export const wrenches = () =>
  at(
    0,
    6,
    row(5, 68, (i) => at(0, 0, wrench(188 - i * 22, i === 2 ? 'tint' : 'steel'), { scale: 1.08 - i * 0.07 })),
    { turn: -6 },
  );

/**
 * Drawn level, then tilted and enlarged by `at`, so coordinates can be edited along a straight
 * axis. The head is painted after the shaft and overlaps its first 6 units. On the scale, `i % 4`
 * is 0 at marks 0, 4 and 8, which makes those the long ones.
 */
export const torqueWrench = () =>
  at(
    0,
    0,
    box(-90, -11, 150, 22, 'steel-y') +
      box(54, -18, 40, 36, 'tint-y') +
      line('M62 -18v36M70 -18v36M78 -18v36M86 -18v36', 2) +
      box(92, -20, 116, 40, 'rubber-y', 12) +
      line(Array.from({ length: 7 }, (_, i) => `M${108 + i * 13} -20v40`).join(''), 3, 'rubber1') +
      box(206, -14, 14, 28, 'ember-y') +
      line(Array.from({ length: 12 }, (_, i) => `M${-40 + i * 8} 11v${i % 4 ? -7 : -12}`).join(''), 2.5) +
      solid('M-180 -18q0 -24 36 -24q40 0 60 26v32q-20 26 -60 26q-36 0 -36 -24Z') +
      disc(-142, 0, 27, 'iron') +
      box(-155, -13, 26, 26, 'brass', 3) +
      disc(-142, 0, 5, 'iron3'),
    { turn: -32, scale: 1.1 },
  );

/**
 * The five jets share a pivot at (-128, -22) and spread to 34 * 0.8 = 27.2 degrees either way,
 * inside the translucent fan, whose edges open to about 33. The fan is painted over them and
 * softens them.
 */
export const sprayGun = () =>
  [-34, -17, 0, 17, 34].map((a) => at(-128, -22, line('M-18 0h-58', 4, 'tint'), { turn: a * 0.8 })).join('') +
  shape('M-146 -22L-214 -66V22Z', 'tint1', 'stroke="none" opacity=".55"') +
  shape('M-42 -82l-12 -22h64l-12 22Z', 'steel-x') +
  solid('M-74 -152h104q10 0 10 10v16q0 22 -24 22h-76q-24 0 -24 -22v-16q0 -10 10 -10Z', 'tint') +
  box(-84, -160, 124, 14, 'rubber-x', 6) +
  solid(
    'M-100 -58h66l16 -26h20l14 26h74q16 0 16 16v14q0 14 -14 16l-22 2l26 126q2 16 -14 18l-26 2q-14 0 -18 -14l-26 -130h-112Z',
  ) +
  box(-124, -50, 30, 52, 'brass-y', 6) +
  shape('M-140 -38h18v28h-18Z', 'steel-y') +
  tube('M-20 4q-26 46 4 86', 10) +
  disc(82, -34, 9, 'brass') +
  box(48, 132, 26, 26, 'brass-x');

/**
 * The dashed outline shows the assembled shape, and the two panels are moved apart from it, one to
 * the left and one to the right. The outline's wheel arch is a semicircle, so its radius 58 must
 * stay half of the 116 it crosses. The wheel is painted last, over the panels.
 */
export const fender = () =>
  shape(
    'M-204 30q4 -42 50 -52l86 -18l60 -52q8 -8 22 -8h86l-8 208H-10a58 58 0 0 0 -116 0h-72q-14 -40 -6 -78Z',
    'none',
    'stroke-dasharray="2 11" opacity=".7"',
  ) +
  at(
    -16,
    10,
    solid('M-174 16q6 -34 46 -44l128 -22l18 4l-6 118h-20a60 60 0 0 0 -120 6h-38q-14 -30 -8 -62Z', 'tint') +
      shape('M-172 12q8 -26 44 -36l10 24q-18 14 -50 18Z', 'paper') +
      line('M-104 -16l104 -18', 3, 'tint1'),
  ) +
  at(
    24,
    6,
    solid('M14 -48l58 -50q8 -6 18 -6h78v216h-146l-10 -40Z', 'steel') +
      shape('M44 -46l38 -38q6 -6 14 -6h54v44Z', '#9db9c9') +
      line('M30 -28h138M30 76h136', 3) +
      box(126, -16, 32, 11, 'iron-y', 5),
  ) +
  at(
    -68,
    88,
    disc(0, 0, 50, 'rubber3') +
      disc(0, 0, 30, 'steel') +
      around(5, line('M0 -8V-26', 7, 'steel3')) +
      disc(0, 0, 7, 'iron3'),
  );

/**
 * The bead's discs stand 20 apart but are 28 wide, so they overlap like scales. `reverse` paints
 * the far left one first and the glowing one at index 0 last, on top. The sparks look irregular
 * but are fixed: `i % 3` sets the inner radius to at most 54 and `i % 4` the outer to at least 60,
 * so none has its ends swapped.
 */
export const welding = () =>
  shape('M-206 60h206v66h-206Z', 'steel-y') +
  shape('M0 60h206v66h-206Z', 'iron-y') +
  Array.from({ length: 9 }, (_, i) => disc(-8 - i * 20, 60, 14, i ? 'brass' : 'ember1', 10))
    .reverse()
    .join('') +
  Array.from({ length: 11 }, (_, i) =>
    line(
      `M${polar(34 + (i % 3) * 10, 190 + i * 16)}L${polar(60 + (i % 4) * 14, 190 + i * 16)}`,
      5,
      i % 2 ? 'ember' : 'brass',
    ),
  )
    .map((s) => at(8, 54, s))
    .join('') +
  at(8, 50, shape(outline(Array.from({ length: 16 }, (_, i) => [i % 2 ? 15 : 30, i * 22.5])), 'paper1')) +
  at(
    16,
    38,
    box(-4, -34, 8, 36, 'steel-x', 1) +
      shape('M-12 -34h24l8 -44h-40Z', 'paper-x') +
      box(-24, -102, 48, 26, 'brass-x') +
      box(-18, -184, 36, 84, 'tint-x', 10) +
      line('M-18 -160h36M-18 -146h36M-18 -132h36', 3),
    { turn: 34 },
  ) +
  tube('M118 -112q34 -44 84 -30', 16, 'rubber') +
  tube('M-150 -70L-18 46', 7, 'brass');

/**
 * One ring of holes. `brakeDisc` gives its three rings of 15 starts of 0, 8 and 16; holes in a
 * ring are 24 apart, so these thirds make the rows curve evenly.
 */
const vents = (count: number, radius: number, from: number) => around(count, disc(0, -radius, 6, 'rubber3'), from);
/**
 * The caliper is a band between radius 158 and 84: the outer arc runs one way with sweep flag 1
 * and the inner one back with 0. It comes after the disc so that it grips over the edge, 18 units
 * beyond the radius of 140.
 */
export const brakeDisc = () =>
  disc(8, 6, 140, 'steel3') +
  disc(0, 0, 140, 'steel') +
  vents(15, 122, 0) +
  vents(15, 102, 8) +
  vents(15, 82, 16) +
  disc(0, 0, 62, 'iron') +
  disc(0, 0, 52, 'iron1') +
  around(5, disc(0, -36, 7, 'rubber3')) +
  disc(0, 0, 20, 'rubber3') +
  solid(`M${polar(158, -64)}A158 158 0 0 1 ${polar(158, 26)}L${polar(84, 20)}A84 84 0 0 0 ${polar(84, -58)}Z`, 'tint') +
  [-48, -19, 10].map((turn) => at(0, 0, disc(136, 0, 12, 'tint3'), { turn })).join('') +
  line(`M${polar(106, -46)}A106 106 0 0 1 ${polar(106, 8)}`, 6, 'paper1');

/**
 * Backrest first, then the cushion, whose top at about 34 covers the backrest's lower edge at 86.
 * The rail starts at 138, where the cushion ends.
 */
export const seat = () =>
  solid(
    'M-44 -156h88q16 0 20 18l8 44q40 10 44 44l14 96q4 28 -18 40h-224q-22 -12 -18 -40l14 -96q4 -34 44 -44l8 -44q4 -18 20 -18Z',
    'rubber',
  ) +
  shape('M-38 -142h76l6 34h-88Z', 'tint') +
  [-26, 26].map((x) => box(x - 18, -96, 36, 16, 'paper3', 8)).join('') +
  shape('M-62 -68h124l10 106h-144Z', 'tint-x') +
  line('M-66 -32h132M-69 2h138', 3, 'tint3') +
  line('M-84 -58l-16 100M84 -58l16 100', 4, 'rubber1') +
  solid(
    'M-126 34q14 -12 34 2q16 12 40 12h104q24 0 40 -12q20 -14 34 -2q14 12 10 36l-8 44q-4 24 -30 24h-196q-26 0 -30 -24l-8 -44q-4 -24 10 -36Z',
    'rubber',
  ) +
  shape('M-78 66h156l-8 52h-140Z', 'tint') +
  line('M-72 92h144', 3, 'tint3') +
  box(-112, 138, 224, 12, 'iron-y');

/**
 * An arc over the top, taking the long way round, closed by a flat bottom at y 112. It is a centre
 * line for strokes, not a filled shape.
 */
const rim = 'M-132 60A146 146 0 1 1 132 60Q120 112 84 112H-84Q-120 112 -132 60Z';
/**
 * A stroke has no outline of its own, so the rim is drawn twice: 42 wide in the line colour, then
 * 34 wide in rubber, which leaves a border of 4 on both sides. The top marker does the same and
 * needs butt caps, since its ends are also set 4 apart.
 */
export const steeringWheel = () =>
  at(
    0,
    14,
    line(rim, 42, 'line') +
      line(rim, 34, 'rubber') +
      line('M-139 -20A146 146 0 0 1 -40 -136', 6, 'rubber1') +
      line('M-17 -146h34', 42, 'line', 'stroke-linecap="butt"') +
      line('M-13 -146h26', 34, 'ember', 'stroke-linecap="butt"') +
      shape('M-118 -14h80l12 -14h52l12 14h80v30h-72l-26 32v46h-40v-46l-26 -32h-72Z', 'steel') +
      disc(0, 6, 46, 'rubber') +
      disc(0, 6, 30, 'tint') +
      [-82, 82].map((x) => disc(x, 1, 8, 'ember')).join('') +
      at(0, 6, around(6, bolt(0, -38, 3.4))),
  );

/**
 * The brake disc and the ember caliper are painted before the ten spokes, so they show through the
 * gaps. The spokes' inner ends at 20 lie under the hub of 34. The 48 tread marks at 7.5 degrees
 * close the circle exactly.
 */
export const alloyWheel = () =>
  disc(8, 6, 152, 'rubber3') +
  disc(0, 0, 152, 'rubber') +
  line(Array.from({ length: 48 }, (_, i) => `M${polar(151, i * 7.5)}L${polar(143, i * 7.5 + 2)}`).join(''), 3) +
  disc(0, 0, 114, 'steel1') +
  disc(0, 0, 102, 'rubber3') +
  disc(0, 0, 70, 'iron') +
  shape(`M${polar(88, -50)}A88 88 0 0 1 ${polar(88, 10)}L${polar(52, 10)}A52 52 0 0 0 ${polar(52, -50)}Z`, 'ember') +
  around(10, shape('M-7 -20L-12 -104q12 -4 24 0L7 -20Z', 'steel-x')) +
  disc(0, 0, 34, 'steel') +
  around(5, disc(0, -21, 5, 'rubber3')) +
  disc(0, 0, 11, 'tint');
