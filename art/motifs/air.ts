/** What air and exhaust gas run through: from the filter over the compressor to the header. */
import { around, at, bolt, box, disc, line, outline, polar, shape, solid, tube } from '../kit.ts';
import { wheel } from '../mark.ts';

/**
 * The wheel is about 100 in radius, so dividing by 100 gives the scale: 58 becomes 0.58. Its
 * paints are the sheet's variables rather than fixed colours, so it follows a lines-only sheet
 * too. The inner stroke width overrides the one `at` sets and shrinks with the wheel.
 */
const impeller = (radius: number, turn: number) =>
  disc(0, 0, radius + 8, 'rubber3') +
  at(0, 0, `<g stroke-width="3">${wheel('var(--ember2)', 'var(--ember3)')}</g>`, { scale: radius / 100, turn });

/** A scroll that widens clockwise and leaves to the right at the top. */
const scroll = (from: number, to: number, outlet: number) => {
  // Runs from 270 degrees, straight up in SVG, back to -42 in steps of 6. The radius falls evenly
  // on the way: from 132 to 100.8 for a scroll of 96 to 132.
  const points = Array.from({ length: 53 }, (_, i) => 270 - i * 6).map((angle) =>
    polar(from + ((to - from) * (angle + 90)) / 360, angle),
  );
  // The outlet's upper edge lies at the height of the first point, so it runs level into the
  // widest part. The factor 0.72 brings the lower edge near the height of the last point, about
  // -69 against -67 for the larger scroll.
  return `M${outlet} ${-to}L${points.join('L')}L${outlet} ${-from * 0.72}Z`;
};

/** `turn` is where the wheel stands, in degrees. */
export const turbo = (turn = 0) =>
  at(
    64,
    10,
    solid(scroll(78, 108, 20), 'iron') + box(-52, 96, 92, 18, 'iron-y') + bolt(-38, 105, 7) + bolt(26, 105, 7),
    { turn: 12 },
  ) +
  at(
    -30,
    6,
    solid(scroll(96, 132, 150)) +
      box(146, -142, 18, 82, 'steel-y', 5) +
      line(`M${polar(106, 40)}A106 106 0 0 1 ${polar(106, 150)}`, 3) +
      around(6, bolt(0, -86, 6), 20) +
      disc(0, 0, 74, 'steel1') +
      impeller(58, turn),
  );

/**
 * The centre piece comes first and the two cast bodies meet its ends at -26 and 34. The tinted and
 * the brass plate come last because they cover those two seams.
 */
export const turboSide = () =>
  shape('M-26 -34h60v68h-60Z', 'iron-y') +
  box(-14, -62, 36, 30, 'iron-x') +
  box(-22, -74, 52, 14, 'brass-x') +
  box(-10, 30, 28, 42, 'iron-x') +
  box(-20, 68, 48, 12, 'steel-x') +
  solid('M34 -96q0 -14 14 -14h38q46 6 46 66v76q0 66 -52 72h-34q-12 0 -12 -14Z', 'iron') +
  box(130, -52, 42, 104, 'iron-y') +
  box(168, -66, 16, 132, 'steel-y') +
  shape('M58 104h66v34h-66Z', 'iron-x') +
  box(44, 134, 94, 16, 'steel-x') +
  solid('M-26 -118q0 -14 -14 -14h-30q-50 6 -50 70v70q0 76 50 82h30q14 0 14 -14Z', 'steel') +
  box(-170, -56, 52, 112, 'steel-y') +
  box(-182, -62, 16, 124, 'steel-y', 6) +
  disc(-72, -84, 30, 'steel1') +
  disc(-72, -84, 20, 'rubber3') +
  box(-34, -124, 14, 220, 'tint-y') +
  box(28, -102, 12, 204, 'brass-y');

/**
 * Must be a whole number, or the rotor's outline would not meet itself after a full turn.
 */
const lobes = 3;
/**
 * The radius swings by a cosine between 69 at a lobe's tip and 31 in a valley, sampled every 4
 * degrees. With three lobes the tips lie at 0, 120 and 240 degrees before `turn` is added.
 */
const rotor = (turn: number, material: string) =>
  at(
    0,
    0,
    shape(
      outline(Array.from({ length: 90 }, (_, i) => [50 + 19 * Math.cos((i * 4 * lobes * Math.PI) / 180), i * 4])),
      material,
    ) +
      disc(0, 0, 15, 'steel1') +
      disc(0, 0, 6, 'rubber3'),
    { turn },
  );
/**
 * The dark opening is two joined bores of radius 76 around -50 and 50, the same centres as the
 * rotors. Tips of 69 leave a gap of 7 to the wall, so move or resize bores and rotors together.
 */
export const supercharger = () =>
  box(-34, -150, 68, 40, 'steel-x') +
  box(-54, -158, 108, 16, 'steel-x') +
  solid('M-60 -116H60A116 116 0 0 1 60 116H-60A116 116 0 0 1 -60 -116Z', 'steel') +
  shape('M-50 -76a76 76 0 1 0 50 132a76 76 0 1 0 50 -132a76 76 0 0 0 -50 19a76 76 0 0 0 -50 -19Z', 'rubber3') +
  at(-50, 0, rotor(0, 'tint')) +
  at(50, 0, rotor(60, 'steel')) +
  [
    [-150, 0],
    [150, 0],
    [-110, -80],
    [110, -80],
    [-110, 80],
    [110, 80],
    [0, -94],
    [0, 94],
  ]
    .map(([x, y]) => bolt(x, y, 7))
    .join('');

/**
 * The 29 zigzags are 10 wide and start at -140, so the last one ends at 150, slightly past the
 * core; the end tank painted later hides that.
 */
const fin = (y: number) =>
  line(Array.from({ length: 29 }, (_, i) => `M${-140 + i * 10} ${y}l5 -14l5 14`).join(''), 1.6, 'steel3');
/**
 * Pipes are drawn first so that the tanks cover their inner ends; the left one is the right one
 * mirrored. Bars 10 high repeat every 26, and each fin row's peaks touch the bar above it.
 */
export const intercooler = (pipes = true) =>
  (pipes ? [-1, 1] : [])
    .map((side) =>
      at(
        0,
        0,
        tube('M170 30q40 0 40 40v40', 40) + box(182, 96, 56, 34, 'tint-x', 6) + line('M182 106h56M182 120h56', 3),
        { flip: side < 0 },
      ),
    )
    .join('') +
  box(-146, -92, 292, 184, 'iron3') +
  Array.from({ length: 7 }, (_, i) => fin(-68 + i * 26) + box(-146, -66 + i * 26, 292, 10, 'steel-y', 2)).join('') +
  box(-150, -100, 300, 14, 'steel-y') +
  box(-150, 86, 300, 14, 'steel-y') +
  solid('M-146 -104v208h-20q-26 0 -26 -30v-148q0 -30 26 -30Z') +
  solid('M146 -104v208h20q26 0 26 -30v-148q0 -30 -26 -30Z');

/**
 * The outer pipes come first, so the inner ones pass in front of them. The collector follows
 * because it hides all four lower ends.
 */
export const header = (collector = 'steel') =>
  [0, 3, 1, 2]
    .map((i) => {
      // Ports stand 92 apart, but the lower ends only 22: pipe 0 goes from -138 to -33. At 36 wide
      // the pipes overlap there, which is why the drawing order counts.
      const [x, end] = [-138 + i * 92, -33 + i * 22];
      // `i % 3` is 0 for the outer pipes, 0 and 3. Their first control point lies lower, so they
      // drop further before they swing inward.
      return tube(`M${x} -104C${x} ${i % 3 ? -30 : 40} ${end} -30 ${end} 64`, 36);
    })
    .join('') +
  shape('M-56 50h112l-18 44h-76Z', `${collector}-x`) +
  box(-38, 94, 76, 34, `${collector}-x`) +
  box(-60, 124, 120, 20, 'iron-y', 8) +
  bolt(-46, 134, 6) +
  bolt(46, 134, 6) +
  [0, 1, 2, 3]
    .map(
      (i) =>
        box(-176 + i * 92, -126, 76, 26, 'iron-y', 8) + bolt(-166 + i * 92, -113, 6) + bolt(-110 + i * 92, -113, 6),
    )
    .join('');

/**
 * The runners begin behind the plenum and end behind the flange, so both must be painted after
 * them. The last disc is narrow and tall: the round inlet seen from the side.
 */
export const intake = () =>
  [0, 1, 2, 3].map((i) => tube(`M${-132 + i * 72} -70q-34 20 -34 70t34 78`, 38)).join('') +
  box(-176, 92, 300, 22, 'iron-y', 6) +
  [-168, -96, -24, 48, 116].map((x) => bolt(x, 103, 7)).join('') +
  solid('M-176 -118q0 -12 12 -12h266l50 20v60l-50 20h-266q-12 0 -12 -12Z', 'tint') +
  line('M-156 -98h240M-156 -84h200', 3, 'tint1') +
  box(150, -116, 22, 72, 'steel-y') +
  disc(176, -80, 12, 'rubber3', 30);

/**
 * The plate is an ellipse of 88 by 54 in a round bore of 88, which reads as a disc tilted by about
 * 52 degrees. The shaft is 176 long, the full bore. Plate, shaft and screws share one group, so
 * the turn of -14 keeps them aligned.
 */
export const throttleBody = () =>
  solid('M104 -70h56q12 0 12 12v96q0 12 -12 12h-56Z', 'rubber') +
  box(122, 50, 34, 32, 'rubber-x') +
  box(128, 80, 22, 12, 'brass-x') +
  solid('M-118 -130h206q18 0 18 18v224q0 18 -18 18h-206q-18 0 -18 -18v-224q0 -18 18 -18Z') +
  [
    [-108, -104],
    [78, -104],
    [-108, 104],
    [78, 104],
  ]
    .map(([x, y]) => bolt(x, y, 10))
    .join('') +
  at(
    -15,
    0,
    disc(0, 0, 102, 'steel1') +
      disc(0, 0, 88, 'rubber3') +
      at(0, 0, disc(0, 0, 88, 'brass', 54) + box(-88, -7, 176, 14, 'steel-y') + bolt(-34, 0, 6) + bolt(34, 0, 6), {
        turn: -14,
      }),
  );

/**
 * Pleats are 9 apart at the top and 15 at the bottom, so they fan out with the cone. The unfilled
 * shape repeats the outline because pleats and highlight have been painted over it.
 */
export const airFilter = () =>
  shape('M-70 -120h140l44 196h-228Z', 'tint') +
  line(Array.from({ length: 15 }, (_, i) => `M${-63 + i * 9} -118L${-105 + i * 15} 76`).join(''), 3, 'tint3') +
  shape('M-70 -120l-44 196h26l34 -196Z', 'tint1', 'stroke="none" opacity=".6"') +
  shape('M-70 -120h140l44 196h-228Z', 'none') +
  box(-80, -136, 160, 26, 'rubber-x', 10) +
  box(-122, 66, 244, 30, 'rubber-x', 8) +
  box(-62, 96, 124, 42, 'rubber-x') +
  box(-68, 108, 136, 14, 'steel-x') +
  box(-16, 102, 32, 26, 'brass-x');

/**
 * The outlet pipe starts inside the body's area, at 40 of 66, so the body must come after it to
 * hide the round end.
 */
export const blowOff = () =>
  tube('M40 20h56q26 0 26 26v22', 44) +
  box(92, 66, 60, 16, 'tint-x') +
  box(-66, -60, 132, 128, 'steel-x', 8) +
  line('M-66 -34h132M-66 -22h132', 3) +
  box(-76, -92, 152, 36, 'tint-x', 8) +
  shape('M-60 -92q0 -34 60 -34t60 34Z', 'tint-x') +
  box(-9, -150, 18, 28, 'brass-x') +
  line('M-12 -142h24', 3) +
  [-62, 62].map((x) => bolt(x, -74, 6)).join('') +
  shape('M-54 68h108l14 36h-136Z', 'steel-x') +
  box(-88, 102, 176, 20, 'iron-x', 8) +
  [-72, 72].map((x) => bolt(x, 112, 6)).join('');

/**
 * Tubes 14 high repeat every 25, and the fins fill the 11 between them exactly. Nine tubes have
 * eight gaps, hence no fins after the last.
 */
export const oilCooler = () =>
  [-104, 104].map((x) => box(x - 13, -146, 26, 46, 'tint-x') + box(x - 20, -122, 40, 18, 'tint-x')).join('') +
  Array.from(
    { length: 9 },
    (_, i) =>
      box(-140, -98 + i * 25, 280, 14, 'rubber-y', 7) +
      (i < 8
        ? line(Array.from({ length: 18 }, (_, k) => `M${-126 + k * 14} ${-73 + i * 25}l7 -11l7 11`).join(''), 1.8)
        : ''),
  ).join('') +
  [-1, 1]
    .map((s) => box(s * 156 - 12, -100, 24, 220, 'steel-x') + bolt(s * 156, -80, 6) + bolt(s * 156, 100, 6))
    .join('');

/**
 * Drawn lying across an upright hose. At 88 long it overlaps a hose of 66 with its outline, 74, by
 * 7 on each side.
 */
const clamp = (x: number, y: number, turn: number) =>
  at(x, y, box(-44, -9, 88, 18, 'steel-x', 4) + box(26, -14, 28, 28, 'brass-y'), { turn });
/**
 * `tube` gives widths above 50 flat ends, so each open end gets a dark ellipse centred on the
 * path's end: the first path stops at 34, -52. That hose runs sideways there, so its ellipse is
 * narrow and its clamp turned by 90.
 */
export const hoses = () =>
  at(
    -36,
    10,
    tube('M-110 118v-70q0 -100 100 -100h44', 66, 'tint') +
      box(-148, 112, 76, 14, 'tint-x', 6) +
      disc(34, -52, 12, 'rubber3', 34) +
      clamp(-110, 84, 0) +
      clamp(2, -52, 90),
  ) +
  at(
    116,
    4,
    tube('M0 112v-200', 66, 'ember') +
      line('M-32 -34h64M-32 -12h64M-32 10h64M-32 32h64', 3, 'ember3') +
      box(-38, 110, 76, 14, 'ember-x', 6) +
      disc(0, -88, 34, 'rubber3', 12) +
      clamp(0, 84, 0) +
      clamp(0, -62, 0),
  );
