/** Short loops that show how a thing works, drawn frame by frame; `time` runs from 0 to 1. */
import { ground } from './grounds.ts';
import { at, box, cutOut, disc, label, line, palette, shape, sheet, tube, type Tint } from './kit.ts';
import { wheel } from './mark.ts';
import * as air from './motifs/air.ts';
import * as control from './motifs/control.ts';
import * as engine from './motifs/engine.ts';

export interface Film {
  seconds: number;
  /**
   * Must depend on `time` alone. The renderer divides the frame's index by the number of frames,
   * so 1 itself is never drawn: at 8 seconds and 24 frames a second the last call gets 191/192. A
   * loop that looks the same at 0 and 1 thus repeats no frame.
   */
  frame: (time: number) => string;
}

const scene = (tint: Tint, content: string) =>
  sheet({ width: 640, height: 360, tint }, ground(640, 360, tint, 'light') + content);
const upTo1 = (value: number) => Math.min(1, value);

const strokes = [
  ['مکش', '#8fb6cf'],
  ['تراکم', '#5b8fb0'],
  ['انفجار', '#ff8a4c'],
  ['تخلیه', '#a9b5bf'],
] as const;
/** Intake, compression, power, exhaust: two turns of the crank. */
function fourStrokes(time: number) {
  // The film holds two full cycles, each 720 degrees of crank. At time 0.3 the crank stands at 432
  // degrees, which is stroke 2, the third entry of `strokes`.
  const turn = ((time * 4) % 2) * 360;
  const stroke = Math.floor(turn / 180);
  // Cylinder axis, height of the crank's centre, crank radius and rod length. The rod must stay
  // longer than the crank radius, or the square root below could get a negative number.
  const [x, crank, throwing, reach] = [214, 282, 36, 104];
  // Less 90 degrees, so that turn 0 has the crank pin straight up and the piston at its highest.
  const angle = ((turn - 90) * Math.PI) / 180;
  const [pinX, pinY] = [x + throwing * Math.cos(angle), crank + throwing * Math.sin(angle)];
  // Pythagoras along the rod: the piston's pin stays on the axis, between y 142 at the top and 214
  // at the bottom.
  const piston = pinY - Math.sqrt(reach ** 2 - (pinX - x) ** 2);
  // Half a sine wave within the valve's own stroke: shut at both ends, 13 down in the middle, so
  // no jump when the stroke changes.
  const lift = (opens: number) => (stroke === opens ? 13 * Math.sin(((turn % 180) / 180) * Math.PI) : 0);
  const valve = (side: number, opens: number) =>
    at(x + side * 27, 64 + lift(opens), shape('M-3 -50h6v42l15 8v4h-36v-4l15 -8Z', 'steel-x'));
  // A wide dark line under a narrower coloured one leaves a rim on both sides of the duct.
  const port = (side: number, colour: string) =>
    line(`M${x + side * 27} 52q0 -22 ${side * 26} -22h${side * 46}`, 26, 'line') +
    line(`M${x + side * 27} 54q0 -24 ${side * 26} -24h${side * 48}`, 18, colour);
  // Later parts cover earlier ones. The gas is painted over the pale bore and ends 68 above the
  // piston's pin, so its lower edge moves from 74 to 146 with the piston.
  return scene(
    'blue',
    box(x - 86, 16, 172, 52, 'iron-x', 8) +
      port(-1, strokes[0][1]) +
      port(1, strokes[3][1]) +
      box(x - 76, 66, 152, 150, 'iron-x', 4) +
      shape(`M${x - 55} 66h110V216h-110Z`, '#e6ecf1') +
      shape(`M${x - 55} 66h110V${piston - 68}h-110Z`, strokes[stroke][1]) +
      valve(-1, 0) +
      valve(1, 3) +
      box(x - 6, 18, 12, 46, 'paper-x') +
      (stroke === 2 && turn % 180 < 60 ? disc(x, 78, 11, 'paper1') + disc(x, 78, 5, 'ember') : '') +
      disc(x, crank, 58, 'steel3') +
      disc(x, crank, 12, 'iron3') +
      at(pinX, pinY, box(-10, -reach, 20, reach, 'steel-x') + disc(0, 0, 20, 'steel') + disc(0, 0, 10, 'iron3'), {
        turn: (Math.atan2(x - pinX, reach) * 180) / Math.PI,
      }) +
      at(x, piston - 22, engine.pistonHead(), { scale: 0.65 }) +
      strokes
        .map(([name, colour], i) =>
          at(
            480,
            62 + i * 78,
            box(-106, -29, 212, 58, i === stroke ? colour : 'paper1', 29) +
              line(i % 2 ? 'M-66 14V-14M-76 -4L-66 -14L-56 -4' : 'M-66 -14V14M-76 4L-66 14L-56 4', 6) +
              label(22, 9, name),
          ),
        )
        .join(''),
  );
}

/** The faster the wheel, the higher the boost. */
function spoolUp(time: number) {
  // Rises from 0 to 1 at half time and back, level at both ends. The turn below is 600 degrees
  // plus 2400 times the integral of this curve, so the wheel's speed follows the gauge; change
  // both together. It ends at 1800 degrees, five whole turns.
  const boost = Math.sin(Math.PI * time) ** 2;
  // Whole blades between first and last frame, and never more than half a blade from one to the next.
  const turn = 600 * time + 2400 * (time / 2 - Math.sin(2 * Math.PI * time) / (4 * Math.PI));
  return scene(
    'ember',
    cutOut(at(196, 184, air.turbo(turn), { scale: 0.98 })) +
      cutOut(at(490, 180, control.gauge(0.06 + boost * 0.86), { scale: 0.72 })),
  );
}

/** Cell after cell is tuned until the mixture is right. */
function tuneMap(time: number) {
  // Full at about 0.77 of the film; the rest holds the finished map. The cap gives exactly 1,
  // which the colour test on the reading relies on.
  const done = upTo1(time * 1.3);
  // Counts down from 175 to 147 as the map fills; half done shows 161.
  const mixture = Math.round(147 + (1 - done) * 28);
  return scene(
    'teal',
    cutOut(tube('M340 250H500V210', 10, 'rubber')) +
      cutOut(at(212, 182, control.fuelMap(done), { scale: 0.92 })) +
      cutOut(
        at(
          516,
          170,
          box(-92, -62, 184, 124, 'rubber', 16) +
            box(-76, -46, 152, 92, 'rubber3', 8) +
            control.reading(mixture, done === 1 ? '#7fe0cf' : 'ember'),
        ),
      ),
  );
}

/** A pull on the dyno: revs up, curve drawn. */
function dynoRun(time: number) {
  const done = upTo1(time * 1.35);
  // Follows the curve until 0.8, then falls from 1 to 0 by the end. Both branches give 1 at 0.8,
  // so the needle doesn't jump, and it is back at its start when the loop restarts.
  const revs = time < 0.8 ? done : 5 * (1 - time);
  return scene(
    'ember',
    cutOut(at(216, 180, control.dyno(done), { scale: 0.98 })) +
      cutOut(at(528, 180, control.gauge(0.1 + revs * 0.78), { scale: 0.6 })),
  );
}

export const films: Record<string, Film> = {
  'video/1.mp4': { seconds: 8, frame: fourStrokes },
  'video/2.mp4': { seconds: 8, frame: spoolUp },
  'video/3.mp4': { seconds: 8, frame: tuneMap },
  'video/4.mp4': { seconds: 7, frame: dynoRun },
};

/** Opens every lesson: the wheel spins up and comes to rest as the mark. */
export const opening: Film = {
  seconds: 3,
  frame: (time) => {
    // What is left of the movement: 0 from about 0.71 on, so the mark then stands still. Cubing it
    // below brakes the wheel gently: with half left, 135 of the 1080 degrees remain and the scale
    // is already 1.94 of 2.
    const left = 1 - Math.min(1, time * 1.4);
    const logo = at(640, 360, wheel(palette.glow, palette.ember), {
      scale: 2 - left ** 3 * 0.5,
      turn: -1080 * left ** 3,
    });
    return sheet(
      { width: 1280, height: 720 },
      `<g stroke="none"><rect width="1280" height="720" fill="${palette.ink}"/>${logo}</g>`,
    );
  },
};
