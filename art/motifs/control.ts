/** What measures and steers: gauges, sensors, control units, fuel and spark electrics, and the graphs a tuner reads. */
import { at, bolt, box, curve, disc, line, palette, polar, row, shape, solid, tube } from '../kit.ts';

/**
 * The span picks SVG's large-arc flag: 135 to 330 is 195 degrees and takes 1, 338 to 405 is 67 and
 * takes 0. Keep `to` above `from`, counting on past 360.
 */
const arc = (radius: number, from: number, to: number) =>
  `M${polar(radius, from)}A${radius} ${radius} 0 ${to - from > 180 ? 1 : 0} 1 ${polar(radius, to)}`;
/**
 * Step 13.5 gives 270 / 13.5 + 1 = 21 marks from 135 to 405. A step that doesn't divide 270 stops
 * short: 40 gives 7 marks, the last at 375. The needle of `gauge` sweeps the same 270 degrees.
 */
const ticks = (radius: number, length: number, step: number) =>
  Array.from({ length: 270 / step + 1 }, (_, i) => 135 + i * step)
    .map((a) => `M${polar(radius, a)}L${polar(radius - length, a)}`)
    .join('');

/** `value` from 0 to 1. */
export const gauge = (value = 0.68) =>
  disc(0, 0, 152, 'steel3') +
  disc(-4, -4, 146, 'steel1') +
  disc(0, 0, 132, 'rubber3') +
  line(arc(112, 135, 330), 12, 'tint') +
  line(arc(112, 338, 405), 12, 'ember') +
  line(ticks(98, 10, 13.5), 3, 'steel') +
  line(ticks(98, 20, 54), 6, 'paper1') +
  at(0, 0, shape('M-26 -7L92 -2v4L-26 7Z', 'ember', 'stroke="none"'), { turn: 135 + value * 270 }) +
  disc(0, 0, 20, 'steel') +
  disc(0, 0, 8, 'iron3');

/** The seven strokes of a digit, clockwise from the top, the bar last, and which of them each digit lights. */
const strokes = ['M-12 -24h24', 'M14 -22v20', 'M14 2v20', 'M-12 24h24', 'M-14 2v20', 'M-14 -22v20', 'M-11 0h22'];
/**
 * The row index is the digit and its characters index `strokes`, so 7 is '012'. `reading` looks up
 * each character here; a minus sign would find no row and throw.
 */
const lit = ['012345', '12', '01643', '01623', '5612', '05623', '056432', '012', '0123456', '065123'];
/** A lighted reading with one decimal, such as 147 for 14.7. */
export const reading = (tenths: number, colour = 'ember') =>
  [...String(tenths)]
    .map((digit, i, all) =>
      at(
        (i - (all.length - 1) / 2) * 46,
        0,
        line([...lit[Number(digit)]!].map((s) => strokes[Number(s)]).join(''), 7, colour),
      ),
    )
    .join('') + line('M23 24h0', 8, colour);

/**
 * `reading` counts on three digits: they stand at -46, 0 and 46, which puts its fixed dot at 23
 * before the last one. `lambdaTip` is declared further down, but is looked up only when this runs.
 */
export const widebandGauge = () =>
  at(
    -56,
    0,
    disc(0, 0, 146, 'steel3') +
      disc(-4, -4, 140, 'steel1') +
      disc(0, 0, 126, 'rubber3') +
      Array.from({ length: 19 }, (_, i) =>
        line(
          `M${polar(108, 135 + i * 15)}L${polar(88, 135 + i * 15)}`,
          9,
          i < 5 ? 'ember' : i < 13 ? 'tint1' : 'rubber1',
        ),
      ).join('') +
      reading(147) +
      line('M-34 52h68', 5, 'iron1'),
  ) +
  tube('M70 130q100 24 100 -60', 11, 'rubber') +
  at(170, -20, lambdaTip(), { turn: -90, scale: 0.85 });

const pins = (count: number, step: number) => row(count, step, () => box(-4, 0, 8, 24, 'brass-x', 1));
/**
 * A row of nine pins is moved 86 out, then turned about the centre by the outer `at` for the four
 * sides. The body, painted later, reaches 92 and hides their inner 6 units.
 */
export const chip = () =>
  box(-190, -136, 380, 272, 'tint', 14) +
  line(
    'M-190 -60h60M-190 -30h50l20 20M-190 60h60M-190 30h70M190 -70h-60M190 -20h-70M190 50h-50l-20 -20M190 84h-84M-40 -136v30M0 -136v30M44 -136v20M-50 136v-30M0 136v-20M50 136v-30',
    4,
    'tint1',
  ) +
  [
    [-164, -110],
    [164, -110],
    [-164, 110],
    [164, 110],
  ]
    .map(([x, y]) => disc(x, y, 11, 'brass') + disc(x, y, 5, 'tint3'))
    .join('') +
  [0, 90, 180, 270].map((turn) => at(0, 0, at(0, 86, pins(9, 18)), { turn })).join('') +
  solid('M-92 -80l12 -12h172v184h-184Z', 'rubber') +
  disc(-66, -64, 8, 'rubber1') +
  line('M-34 -18h90M-34 4h60M-34 26h76', 5, 'iron1') +
  box(-160, 62, 34, 16, 'steel-x') +
  box(134, -106, 16, 36, 'brass-y') +
  box(138, 4, 30, 16, 'steel-x');

/**
 * The ears go in before the case, which ends at 174 and leaves 30 of their 48 units showing. The
 * connectors follow it because they hang over its lower edge.
 */
export const ecu = () =>
  [-1, 1]
    .map(
      (s) =>
        box(s * 180 - 24, -70, 48, 26, 'iron-y', 10) +
        box(s * 180 - 24, 30, 48, 26, 'iron-y', 10) +
        bolt(s * 190, -57, 6) +
        bolt(s * 190, 43, 6),
    )
    .join('') +
  solid('M-174 -112q0 -12 12 -12h324q12 0 12 12v184q0 12 -12 12h-324q-12 0 -12 -12Z', 'steel') +
  Array.from({ length: 8 }, (_, i) => box(-154 + i * 22, -108, 12, 110, 'steel-x', 4)).join('') +
  box(36, -106, 118, 106, 'tint', 8) +
  line('M54 -40l18 -22l18 12l24 -34l20 14', 5, 'paper1') +
  line('M54 -20h80', 4, 'tint1') +
  [-86, 86]
    .map(
      (x) =>
        box(x - 72, 28, 144, 86, 'rubber-y', 8) +
        box(x - 60, 42, 120, 58, 'rubber3', 4) +
        [0, 1, 2]
          .map((r) =>
            at(
              x,
              53 + r * 18,
              row(9, 12, () => disc(0, 0, 3, 'brass1')),
            ),
          )
          .join(''),
    )
    .join('');

/**
 * The cone is painted first and starts at y 96, so the nozzle, which ends at 98, covers the join.
 */
export const injector = (spray = true) =>
  (spray
    ? shape('M-4 96L-52 168H52L4 96Z', 'tint1', 'stroke="none" opacity=".7"') +
      line('M-8 112L-30 158M0 112V160M8 112L30 158', 3, 'tint')
    : '') +
  shape('M20 -58l50 -40l28 34l-48 42Z', 'rubber') +
  line('M82 -92l22 28', 10) +
  box(-14, -152, 28, 34, 'steel-x') +
  box(-22, -144, 44, 14, 'rubber-x', 7) +
  box(-26, -118, 52, 46, 'steel-x') +
  box(-34, -76, 68, 84, 'tint-x', 6) +
  line('M-34 -58h68M-34 -10h68', 3) +
  box(-24, 8, 48, 40, 'steel-x') +
  box(-18, 44, 36, 34, 'steel-x') +
  box(-26, 52, 52, 14, 'rubber-x', 7) +
  box(-10, 76, 20, 22, 'brass-x');

/**
 * Lies flat with the pierced end to the right, so that callers choose the pose: `lambda` tilts it
 * by -24, `widebandGauge` turns it by -90.
 */
const lambdaTip = () =>
  box(-112, -24, 76, 48, 'steel-y', 6) +
  line('M-92 -24v48M-80 -24v48', 3) +
  shape('M-40 -44h46v88h-46Z', 'steel-y') +
  line('M-40 -16h46M-40 18h46', 3) +
  box(6, -34, 12, 68, 'brass-y') +
  box(18, -28, 46, 56, 'steel-y') +
  line('M26 -28l-6 56M38 -28l-6 56M50 -28l-6 56M62 -28l-6 56', 3) +
  solid('M64 -24h72q22 0 22 24t-22 24h-72Z', 'tint', 6) +
  [82, 104, 126].map((x) => disc(x, -9, 4.5, 'rubber3') + disc(x, 9, 4.5, 'rubber3')).join('');
export const lambda = () =>
  at(30, -22, tube('M-100 0q-80 6 -50 70t130 66', 14, 'rubber') + box(-30, 122, 48, 30, 'iron-x') + lambdaTip(), {
    turn: -24,
    scale: 1.1,
  });

/**
 * The body covers the plug from x -50 on, leaving 20 units visible. Body, boot and tip are centred
 * on x = 6, not 0.
 */
export const coil = () =>
  box(-70, -146, 58, 40, 'rubber-y', 6) +
  line('M-58 -126h26', 5, 'brass') +
  solid('M-36 -150h84q14 0 14 14v52q0 14 -14 14h-84q-14 0 -14 -14v-52q0 -14 14 -14Z', 'tint') +
  box(52, -112, 40, 22, 'steel-y', 10) +
  bolt(76, -101, 7) +
  box(-22, -70, 56, 30, 'steel-x') +
  shape('M-16 -40h44v120h-44Z', 'rubber-x') +
  line('M-16 -20h44M-16 -6h44M-16 8h44', 3) +
  box(-24, 78, 60, 50, 'rubber-x', 10) +
  box(-4, 126, 20, 20, 'brass-x');

/** `done` from 0 to 1: how far the run has come. */
export const dyno = (done = 1) => {
  // SVG's y grows downwards, so a height is taken from the baseline at 92. Height 182 at index 6
  // becomes (100, -90), where the peak marker is placed by hand; new figures mean moving it too.
  const rising = (heights: number[]) => curve(heights.map((height, i) => [-140 + i * 40, 92 - height]));
  // Eight heights are needed to span the grid from -140 to 140. The clip's right edge is -146 +
  // 292 * done: at 0.86 it stands at 105, just past the peak at x 100, which is when the marker
  // may appear.
  const [power, torque] = [rising([24, 38, 62, 96, 132, 162, 182, 172]), rising([60, 92, 128, 146, 148, 138, 118, 90])];
  return (
    box(-196, -140, 392, 280, 'rubber3', 16) +
    box(-178, -122, 356, 244, 'paper1', 6) +
    line(
      Array.from({ length: 8 }, (_, i) => `M${-140 + i * 40} -106v198`).join('') +
        Array.from({ length: 5 }, (_, i) => `M-150 ${52 - i * 40}h310`).join(''),
      2,
      'paper3',
    ) +
    `<clipPath id="run"><rect x="-146" y="-110" width="${292 * done}" height="204"/></clipPath><g clip-path="url(#run)">` +
    shape(power + 'V92H-140Z', 'tint1', 'stroke="none" opacity=".35"') +
    line(torque, 7, 'steel3') +
    line(power, 8, 'tint') +
    '</g>' +
    line('M-150 -108v200h316') +
    (done < 0.86 ? '' : line('M100 -84V92', 2.5, 'ember3') + disc(100, -90, 9, 'ember'))
  );
};

/** From cool to hot. */
const heat = ['#2b7a78', '#5fa39a', '#a9cdbd', '#f2d6a8', '#f5a86c', '#ee7c3c', '#c2410c'];
/** `filled` from 0 to 1: how much of the map is tuned already. */
export const fuelMap = (filled = 1) => {
  const side = 8;
  const column = (x: number, y: number) => {
    // Cells fill in the order they are painted, a whole x after another: with `filled` 0.5 the
    // limit is 32, so x 0 to 3 are tuned.
    const tuned = x * side + y < filled * side * side;
    // Highest at x 0, y 0, where sin(1.5) gives 0.998, and lowest at x 7, y 7 with 0.056. Times
    // 6.4 and rounded, that is index 6 and 0, so the factor must stay below 6.5 to keep within
    // `heat`.
    const load = tuned ? Math.sin(((side - x) / side) * 1.5) * (1 - y / (side * 1.25)) : 0;
    const colour = tuned ? heat[Math.round(load * 6.4)] : '#cfd9e1';
    // Isometric placing: a step in x goes 24 right and 13 down, a step in y 24 left and 13 down.
    // An untuned cell keeps a height of 10.
    const [cx, cy, top] = [(x - y) * 24, (x + y - side) * 13 + 54, -10 - load * 104];
    return at(
      cx,
      cy,
      shape(`M-24 ${top}L0 ${top + 13}V13L-24 0Z`, colour) +
        shape(`M24 ${top}L0 ${top + 13}V13L24 0Z`, colour) +
        shape(`M24 ${top}L0 ${top + 13}V13L24 0Z`, palette.ink, 'stroke="none" opacity=".25"') +
        shape(`M-24 ${top}L0 ${top - 13}L24 ${top}L0 ${top + 13}Z`, colour),
    );
  };
  // The order matters: x and y both grow towards the viewer, so a column is painted after its
  // neighbours behind and covers them. Another order would let far columns show through near ones.
  return Array.from({ length: side * side }, (_, i) => column(Math.floor(i / side), i % side)).join('');
};

/**
 * The hose starts 20 units inside the case and ends inside the fitting, so both joins are covered
 * by what is painted later.
 */
export const boostController = () =>
  tube('M104 40h56q30 0 30 30v50', 16, 'rubber') +
  solid('M-168 -100q0 -16 16 -16h260q16 0 16 16v176q0 16 -16 16h-260q-16 0 -16 -16Z', 'rubber') +
  box(-148, -94, 160, 92, '#0f3b39', 8) +
  at(-68, -48, reading(128, '#7fe0cf')) +
  line('M-144 30h24M-104 30h24M-64 30h24M-24 30h24', 12, 'iron') +
  line('M-144 62h150', 5, 'rubber1') +
  line('M-144 62h96', 5, 'ember') +
  disc(66, -30, 44, 'steel3') +
  disc(63, -33, 37, 'steel1') +
  line('M66 -34l18 -20', 7, 'ember') +
  disc(66, 56, 12, 'ember') +
  box(162, 104, 56, 44, 'steel-x', 6);

export const fuelPump = () =>
  tube('M-22 -120v-34', 16, 'brass') +
  box(8, -144, 42, 30, 'rubber-x') +
  box(-60, -118, 120, 26, 'rubber-x', 8) +
  box(-54, -92, 108, 148, 'steel-x') +
  line('M-54 -72h108M-54 36h108') +
  box(-54, -44, 108, 52, 'tint-x') +
  line('M-30 -18h60', 5, 'paper1') +
  box(-50, 56, 100, 26, 'rubber-x') +
  box(-12, 82, 24, 20, 'steel-x') +
  solid('M-96 102h170q26 0 26 20t-26 20h-170q-26 0 -26 -20t26 -20Z', 'paper') +
  line(Array.from({ length: 11 }, (_, i) => `M${-88 + i * 16} 108l10 28`).join(''), 2, 'paper3');

/**
 * Barrel and grip are a single outline, so no seam shows between them; the cord's far end
 * disappears under the clip painted last.
 */
export const timingLight = () =>
  tube('M-40 120q-10 40 60 26t120 -4', 10, 'rubber') +
  shape('M-186 -76L-150 -58v-40Z', 'ember1', 'stroke="none"') +
  line('M-150 -100L-204 -122M-154 -76h-58M-150 -52L-204 -30', 6, 'ember') +
  solid(
    'M-132 -122h62l20 18h150q24 0 24 24v20q0 24 -24 24h-96l20 132q2 18 -16 18h-44q-14 0 -16 -14l-22 -128h-58Z',
    'tint',
  ) +
  box(-146, -130, 26, 108, 'steel-x', 8) +
  shape('M-22 -28h30q4 34 -14 44h-10Z', 'ember') +
  line('M-20 52l42 -6M-16 70l42 -6M-14 88l42 -6', 4, 'tint3') +
  disc(76, -72, 14, 'steel1') +
  line('M76 -72l8 -8') +
  box(134, 122, 50, 28, 'ember-y', 6);
