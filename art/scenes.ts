/** Pictures that tell something: what went wrong, what is missing, and the banners. */
import { ground, paper, type Tone } from './grounds.ts';
import { at, box, cutOut, disc, line, palette, shape, sheet, silhouette, solid, tube, type Tint } from './kit.ts';
import * as air from './motifs/air.ts';
import * as control from './motifs/control.ts';
import * as engine from './motifs/engine.ts';
import * as workshop from './motifs/workshop.ts';

/** The same drawing as bare lines. Paints belong to a whole sheet, so it is laid in as a picture of its own. */
const blueprint = (width: number, height: number, colour: string, paper: string, content: string) =>
  `<image width="${width}" height="${height}" href="data:image/svg+xml,${encodeURIComponent(sheet({ width, height, lines: { colour, ground: paper } }, content))}"/>`;

/** Reading matter: a page of the drawing book. */
export const draft = (drawing: string, tint: Tint, tone: Tone) =>
  sheet(
    { width: 640, height: 400 },
    ground(640, 400, tint, tone) +
      blueprint(640, 400, '#b4cbd9', paper(tint, tone), at(320, 200, drawing, { scale: 1.1 })),
  );

/** Stands on cards of both themes: a sheet with round corners and nothing around it. */
const notice = (tint: Tint, content: string) =>
  sheet(
    { width: 600, height: 400, tint },
    `<clipPath id="sheet"><rect width="600" height="400" rx="24"/></clipPath><g clip-path="url(#sheet)">${ground(600, 400, tint, 'light')}${content}</g>`,
  );

/**
 * Drawn around its own middle, so that `at` can centre it. The holes are dashes of no length every
 * 30 units, which SVG paints as dots only where the line has round or square caps. A height of 320
 * gives floor(320 / 30) = 10 rows, from y -142 to 128.
 */
const pegboard = (width: number, height: number) =>
  box(-width / 2, -height / 2, width, height, 'iron', 14) +
  line(
    Array.from(
      { length: Math.floor(height / 30) },
      (_, i) => `M${-width / 2 + 20} ${-height / 2 + 18 + i * 30}h${width - 40}`,
    ).join(''),
    5,
    'iron3',
    'stroke-dasharray="0 30"',
  );

/** Nothing found: the tool's place on the board is empty. */
const missingTool =
  cutOut(at(300, 200, pegboard(500, 320))) +
  [0, 1, 2, 3, 4]
    .map((i) => at(116 + i * 92, 200, (i === 2 ? silhouette : cutOut)(workshop.wrench(190 - i * 20))))
    .join('');

/**
 * Works in two passes. First come all the outlined discs, then, without a stroke, discs smaller by
 * 2 that cover the outlines wherever puffs overlap, so that only the outer edge of the whole cloud
 * is left. Painting each puff complete in one pass would leave rings inside. The lighter disc is
 * moved up and to the left: for a size of 40 by 4.8 each way, at size 32.
 */
const cloud = (puffs: [x: number, y: number, size: number][]) =>
  puffs.map(([x, y, size]) => disc(x, y, size, 'paper2')).join('') +
  `<g stroke="none">${puffs.map(([x, y, size]) => disc(x, y, size - 2, 'paper2') + disc(x - size * 0.12, y - size * 0.12, size * 0.8, 'paper1')).join('')}</g>`;
/** The server failed: a rod has left the block. */
const blownEngine =
  cutOut(at(330, 236, engine.engineBlock())) +
  at(
    258,
    250,
    shape('M-50 -14L-36 -38L-8 -34L10 -52L26 -34L50 -30L42 -4L54 18L30 28L20 48L-4 36L-30 42L-34 18Z', 'rubber3'),
  ) +
  cutOut(at(244, 254, engine.rod(140), { turn: 66, scale: 0.85 })) +
  cutOut(
    cloud([
      [262, 172, 20],
      [290, 134, 30],
      [334, 112, 36],
      [384, 84, 40],
      [440, 70, 28],
      [330, 76, 26],
    ]),
  );

/** Not now: the engine hangs on the hoist. */
const hoistedEngine =
  line('M300 -10V50', 10) +
  line('M300 -10V50', 4, 'steel') +
  tube('M300 54v18q0 18 -17 18t-17 -16', 9, 'brass') +
  line('M284 92L150 176M284 92L440 170', 5) +
  cutOut(at(304, 246, engine.engineBlock(), { scale: 0.9 })) +
  cutOut(at(436, 330, workshop.wrench(130, 'tint'), { turn: 74 }));

/** No way in: the wheel is locked. */
const lockedWheel =
  cutOut(at(300, 196, workshop.steeringWheel(), { scale: 0.98 })) +
  cutOut(
    at(
      300,
      200,
      box(-250, -16, 500, 32, 'ember-y', 14) +
        box(-262, -26, 40, 52, 'rubber-y', 10) +
        box(222, -26, 40, 52, 'rubber-y', 10) +
        tube('M-34 4v-42q0 -34 34 -34t34 34v42', 15) +
        solid('M-58 -6h116v84q0 12 -12 12h-92q-12 0 -12 -12Z', 'brass') +
        disc(0, 34, 13, 'rubber3') +
        shape('M-6 38h12l5 28h-22Z', 'rubber3'),
    ),
  );

/**
 * The point is at 0, 22, close to the origin, so turning the pencil swings its long end and hardly
 * moves the tip. The lead begins at y 11, where the wood has narrowed to about 3.8 on each side,
 * hence its 4. The metal end overlaps the body by 2 to leave no gap.
 */
const pencil =
  box(-11, -120, 22, 110, 'ember-x') +
  shape('M-11 -10h22L0 22Z', 'paper') +
  shape('M-4 11h8L0 22Z', 'rubber') +
  box(-11, -136, 22, 18, 'steel-x');
/**
 * Shows a column 320 wide, half of the 640 sheet, and cuts off the rest. The content isn't moved:
 * both halves are drawn in the coordinates of the full sheet and so meet at x 320. The id must
 * differ for each call within a sheet, or both groups would point to the same clip.
 */
const half = (id: string, x: number, content: string) =>
  `<clipPath id="${id}"><rect x="${x}" width="320" height="400"/></clipPath><g clip-path="url(#${id})">${content}</g>`;
/**
 * One string for both halves. Since the blueprint has the same 640 by 400 as the sheet, the lines
 * on the left run on exactly into the metal on the right; a shift in only one of them would break
 * the turbo at the seam.
 */
const turbo = at(330, 200, air.turbo(), { scale: 1.15 });
/** Still on the drawing table: half lines, half metal. */
const halfDrawn = sheet(
  { width: 640, height: 400, tint: 'blue' },
  half('drawn', 0, ground(640, 400, 'blue', 'deep') + blueprint(640, 400, '#b9d4e4', paper('blue', 'deep'), turbo)) +
    half('made', 320, ground(640, 400, 'blue', 'light') + cutOut(turbo)) +
    line('M320 0V400', 3, 'ember') +
    cutOut(at(306, 320, pencil, { turn: 28 })),
);

/** Text stands on it: lines just above the ground, and nothing in the middle. */
const background = (width: number, height: number, parts: string) =>
  sheet(
    { width, height },
    ground(width, height, 'ember', 'ink') + blueprint(width, height, '#2f4457', palette.ink, parts),
  );

/**
 * The scale stands before the drawing here, unlike in the lists of courses and products, and the
 * turn comes last because it may be left out. Coordinates are those of the whole banner and mark
 * where the drawing's origin goes.
 */
type Placed = [x: number, y: number, scale: number, drawing: string, turn?: number];
/**
 * Each part is cut out by itself, so parts that overlap keep their own edges, and a later one lies
 * over an earlier one. Without a turn, 0 is passed.
 */
const place = (parts: Placed[]) =>
  parts.map(([x, y, scale, drawing, turn = 0]) => cutOut(at(x, y, drawing, { scale, turn }))).join('');
/**
 * Three layers from back to front: the ground, what is behind, the parts. The middle layer is
 * taken as finished markup in banner coordinates and isn't cut out here, so its makers do that
 * themselves. An empty text leaves the layer out, as in product-2.
 */
const banner = (width: number, height: number, tint: Tint, tone: Tone, behind: string, parts: Placed[]) =>
  sheet({ width, height, tint }, ground(width, height, tint, tone) + behind + place(parts));
/**
 * Three times as wide as high, with the middle line at y 240, around which most entries set their
 * parts.
 */
const wide = (tint: Tint, tone: Tone, behind: string, parts: Placed[]) => banner(1440, 480, tint, tone, behind, parts);
/**
 * A square with a layout of its own, not a shrunken wide banner: an x of 1180 from there would lie
 * far outside these 720 units. Fewer or smaller parts have to do.
 */
const phone = (tint: Tint, tone: Tone, behind: string, parts: Placed[]) => banner(720, 720, tint, tone, behind, parts);

/**
 * The path is in banner coordinates. As pipes go into the layer behind, their ends can run under
 * the parts they join, and needn't meet them exactly.
 */
const pipe = (path: string, material: string) => cutOut(tube(path, 36, material));
/**
 * A third of a pipe's width. In course-3 a single cable from x 440 to 1010 passes under the fuel
 * map at 730, and so links all three devices.
 */
const cable = (path: string) => cutOut(tube(path, 12, 'rubber'));
/**
 * A centre line as in technical drawings: a long dash, a gap, a dot, a gap, 34 units in all. The
 * four lines of `openEngine` come in one path; each is 170 long, which is exactly five repeats.
 */
const axes = (path: string) => line(path, 3, 'steel', 'stroke-dasharray="16 8 2 8"');
/** Pistons above their bores, as if lifted out. */
const openEngine = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    axes([0, 1, 2, 3].map((i) => `M${-117 + i * 80} -230V-60`).join('')) +
      cutOut(engine.engineBlock()) +
      [0, 1, 2, 3]
        .map((i) => cutOut(at(-117 + i * 80, -150 - (i % 3 ? 0 : 34), engine.pistonHead(), { scale: 0.4 })))
        .join(''),
    { scale },
  );
/**
 * Leaves a twentieth of the width free at each end: on 1440 it runs from 72 to 1368, on 720 from
 * 36 to 684. The y is its upper edge, on which the things are to stand.
 */
const shelf = (y: number, width: number) => cutOut(box(width * 0.05, y, width * 0.9, 16, 'brass-y', 4));

/**
 * The key becomes the file name under images/slider/, so a new entry here is all a new banner
 * needs. Each banner has a partner ending in -phone. They are drawn while the module loads, so the
 * helpers above, being constants, must stay above.
 */
const banners: Record<string, string> = {
  // Compressed air on its way into the engine.
  'course-1': wide(
    'ember',
    'slate',
    pipe('M390 136H456Q492 136 492 172V240H560', 'ember') + pipe('M860 240H1040', 'tint'),
    [
      [252, 240, 1.1, air.turbo()],
      [724, 240, 1, air.intercooler(false)],
      [1180, 244, 1, engine.engineBlock()],
    ],
  ),
  'course-1-phone': phone('ember', 'slate', pipe('M440 120H574Q614 120 614 160V532H520', 'ember'), [
    [290, 230, 1.15, air.turbo()],
    [330, 532, 1, air.intercooler(false)],
  ]),
  'course-2': wide('blue', 'deep', openEngine(730, 312, 1), [
    [262, 244, 0.92, engine.crankshaft()],
    [1180, 244, 0.96, engine.camshaft()],
  ]),
  'course-2-phone': phone('blue', 'deep', openEngine(372, 310, 1.08), [[366, 580, 1, engine.crankshaft()]]),
  'course-3': wide('teal', 'light', cable('M440 260H1010'), [
    [276, 236, 0.98, control.ecu()],
    [730, 240, 0.98, control.fuelMap()],
    [1176, 240, 0.94, control.dyno()],
  ]),
  'course-3-phone': phone('teal', 'light', cable('M190 300V520H360') + cable('M520 260V480'), [
    [194, 206, 0.84, control.gauge()],
    [510, 206, 0.84, control.fuelMap()],
    [360, 530, 1.05, control.ecu()],
  ]),
  'product-1': wide('ember', 'light', shelf(400, 1440), [
    [290, 246, 1, air.turboSide()],
    [620, 262, 0.98, engine.sparkPlug(false)],
    [730, 262, 0.98, engine.sparkPlug(false)],
    [926, 278, 1, air.blowOff()],
    [1230, 262, 1, air.airFilter()],
  ]),
  'product-1-phone': phone('ember', 'light', shelf(336, 720) + shelf(650, 720), [
    [226, 206, 0.84, air.turboSide()],
    [538, 220, 0.84, air.airFilter()],
    [150, 526, 0.88, engine.sparkPlug(false)],
    [250, 526, 0.88, engine.sparkPlug(false)],
    [500, 542, 0.88, air.blowOff()],
  ]),
  'product-2': wide('ember', 'deep', '', [
    [222, 240, 0.96, workshop.alloyWheel()],
    [556, 240, 0.96, workshop.brakeDisc()],
    [910, 236, 0.94, workshop.steeringWheel()],
    [1226, 240, 1, workshop.seat()],
  ]),
  'product-2-phone': phone('ember', 'deep', '', [
    [198, 196, 0.84, workshop.alloyWheel()],
    [522, 194, 0.82, workshop.steeringWheel()],
    [196, 528, 0.84, workshop.brakeDisc()],
    [522, 526, 0.86, workshop.seat()],
  ]),
};

/** The way to the customer costs nothing. */
const freeDelivery = sheet(
  { width: 240, height: 160 },
  line('M6 62h34M16 86h24M2 110h30', 6, 'ember') +
    box(48, 34, 116, 84, 'ember', 8) +
    box(94, 34, 24, 36, 'paper', 2) +
    solid('M164 56h34q6 0 10 6l20 28v28h-64Z', 'paper', 5) +
    shape('M178 66h18l15 22h-33Z', '#9db9c9') +
    box(44, 112, 188, 12, 'rubber-y', 5) +
    [86, 192].map((x) => disc(x, 124, 19, 'rubber') + disc(x, 124, 8, 'steel')).join(''),
);
/**
 * The basket's outline is drawn twice: filled beneath the wires, then once more without a fill, to
 * cover the wire ends along the rim. The frame and wheels come last and lie over the basket.
 */
const emptyCart = sheet(
  { width: 320, height: 240 },
  shape('M88 70H280L258 154H112Z', 'paper') +
    line('M126 72L140 152M164 72L170 152M202 72V152M240 72L230 152M94 98H272M102 126H264', 3, 'steel3') +
    shape('M88 70H280L258 154H112Z', 'none') +
    tube('M34 40H64Q76 40 80 52L116 176Q119 184 128 184H254', 10, 'iron') +
    tube('M26 40h14', 14, 'ember') +
    [142, 238].map((x) => disc(x, 206, 17, 'rubber') + disc(x, 206, 6, 'steel')).join(''),
);
/** Stands for the outside video platform among the links: a frame of film. */
const film =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" width="48" height="48"><rect x="4" y="4" width="40" height="40" rx="9" fill="${palette.ember}"/>` +
  `<path d="M10 12v24M38 12v24" stroke="#fff" stroke-width="4" stroke-dasharray="4 6"/><path d="M19 16v16l13-8Z" fill="#fff" stroke="#fff" stroke-width="2" stroke-linejoin="round"/></svg>`;

/**
 * Paths have the same form as in `pictures`, which spreads this record into its own. All sheets
 * are finished strings, drawn once at load. The phone background is laid out anew instead of
 * scaled: its turbo sits at x 60 and its piston at 720 of 780, which keeps the middle free for the
 * text.
 */
export const scenes: Record<string, string> = {
  'icon/logo-aparat.svg': film,
  'images/send-free.svg': freeDelivery,
  'images/empty-cart.svg': emptyCart,
  'images/background.webp': background(
    1600,
    640,
    at(250, 320, air.turbo(), { scale: 1.7 }) + at(1350, 320, engine.piston(), { turn: 24, scale: 1.7 }),
  ),
  'images/background-phone.webp': background(
    780,
    680,
    at(60, 450, air.turbo(), { scale: 1.3 }) + at(720, 190, engine.piston(), { turn: 24, scale: 1.3 }),
  ),
  'images/error404.png': notice('blue', missingTool),
  'images/error500.webp': notice('ember', blownEngine),
  'images/error503.webp': notice('teal', hoistedEngine),
  'images/noaccess.png': notice('blue', lockedWheel),
  'images/in-progress.webp': halfDrawn,
  'images/in-progress.png': halfDrawn,
  ...Object.fromEntries(Object.entries(banners).map(([name, picture]) => [`images/slider/${name}.webp`, picture])),
};
