/** The members' pictures: half-figures of the workshop, drawn on a square of 160. */
import { box, disc, line, palette, shape, sheet } from './kit.ts';

/**
 * Ordered from light to dark and addressed by `Person.skin`, so 0 to 3 are the valid values and
 * reordering changes the portraits.
 */
const skins = ['#f4cfae', '#e5b28a', '#cf9468', '#a86f49'];
/**
 * Dealt out in turn to the avatars, so changing the count shifts the background of most pictures.
 */
const grounds = ['#cfdde7', '#f4d9c8', '#c8dfdc', '#e3e8ec', '#f3e4c4'];
const black = '#2a2320';

/**
 * Shared by the tops and the blank `member` picture. It runs down to y 166, past the sheet's 160,
 * so its lower edge stays out of sight.
 */
const shoulders = 'M14 166Q16 122 52 114L68 106H92L108 114Q144 122 146 166Z';
/**
 * A top receives one colour and lays its details over `shoulders`. In `overall` the shoulders keep
 * a fixed light tone and the colour goes to the bib and pocket; the others colour the shoulders
 * themselves.
 */
const tops: Record<string, (colour: string) => string> = {
  overall: (colour) =>
    shape(shoulders, '#dfe6ec') +
    shape('M44 117L56 112L62 136H98L104 112L116 117V166H44Z', colour) +
    box(66, 146, 28, 16, colour) +
    disc(60, 139, 3.5, 'brass') +
    disc(100, 139, 3.5, 'brass'),
  hoodie: (colour) =>
    shape(shoulders, colour) +
    shape('M56 112Q80 140 104 112L110 122Q80 156 50 122Z', colour) +
    line('M70 138v14M90 138v14', 3, 'paper'),
  shirt: (colour) =>
    shape(shoulders, colour) +
    shape('M66 106L80 126L62 134L54 114Z', 'paper') +
    shape('M94 106L80 126L98 134L106 114Z', 'paper') +
    line('M80 128v38', 2.5),
  // The lapels are painted over the light shirt front and overlap by 4 units at the bottom, from x
  // 78 to 82, which closes the jacket.
  jacket: (colour) =>
    shape(shoulders, colour) +
    shape('M66 107L80 166H94L94 107Z', 'paper') +
    shape('M66 107L52 116L74 166H82Z', colour) +
    shape('M94 107L108 116L86 166H78Z', colour) +
    line('M112 140h16', 3, 'paper'),
};

/**
 * Neck and ears come first, so that the outline of the head runs over their inner edges. Hair,
 * beards and headgear are drawn to this head, which spans x 54 to 106 and y 34 to 98.
 */
const face = (skin: string) =>
  shape('M68 84h24v26q-12 12 -24 0Z', skin) +
  disc(54, 68, 6, skin) +
  disc(106, 68, 6, skin) +
  shape('M54 56Q54 34 80 34T106 56V70Q106 98 80 98T54 70Z', skin);
const features = (brow: string) =>
  line('M69 67v3M91 67v3', 5) +
  line('M63 58q6 -4 11 -1M86 57q6 -3 11 1', 3, brow) +
  line('M80 68q4 7 -1 8', 2.5) +
  line('M70 84q10 8 20 0', 3);

/**
 * For `cap` and `beanie` the colour is that of the hat, not of hair. `bald` ignores it and draws
 * just a highlight.
 */
const hairs: Record<string, (colour: string) => string> = {
  short: (c) => shape('M52 62Q46 26 80 25T108 62Q104 50 98 46Q78 52 64 44Q56 50 52 62Z', c),
  side: (c) => shape('M52 64Q44 24 84 23Q114 26 108 64Q106 52 100 48Q82 46 72 36Q66 50 56 52Z', c),
  curls: (c) =>
    shape(
      'M52 62q-12 -10 0 -20q-2 -14 14 -14q8 -12 20 -4q16 -4 18 10q14 6 5 28q-4 -12 -12 -14q-10 4 -18 -2q-10 6 -18 2q-6 4 -9 14Z',
      c,
    ),
  bald: () => line('M66 42q6 -5 13 -5', 3, 'paper'),
  cap: (c) =>
    shape('M52 54Q50 24 80 24T108 54Z', c) +
    shape('M50 52Q80 42 118 52Q126 56 116 59Q80 52 52 60Z', c) +
    disc(80, 25, 3, c),
  beanie: (c) => shape('M52 52Q50 20 80 20T108 52Z', c) + box(49, 46, 62, 13, c, 6),
};
/**
 * Works in layers: cloth behind, then the head, a strip of hair, and the cloth again with an
 * opening. The second path holds two outlines, and `evenodd` leaves the inner one unfilled, so the
 * face shows through while ears and head edges are covered. Its outer outline repeats the first
 * shape; change both together.
 */
const scarf = (colour: string, hair: string, head: string) =>
  shape('M80 20Q116 20 114 64Q116 96 106 108L122 126Q80 150 38 126L54 108Q44 96 46 64Q44 20 80 20Z', colour) +
  head +
  shape('M58 56Q62 38 84 37Q100 40 102 56Q92 46 80 44Q68 46 58 56Z', hair, 'stroke-width="2"') +
  `<path d="M80 20Q116 20 114 64Q116 96 106 108L122 126Q80 150 38 126L54 108Q44 96 46 64Q44 20 80 20ZM80 38Q57 38 57 66Q57 97 80 97T103 66Q103 38 80 38Z" fill="${colour}" fill-rule="evenodd"/>` +
  line('M58 100Q84 124 107 104M50 118Q78 134 100 122', 2.5);

/**
 * Painted after the features. `full` covers the mouth drawn there and therefore brings a light one
 * of its own; the other two leave it visible.
 */
const beards: Record<string, (colour: string) => string> = {
  full: (c) =>
    shape('M54 66Q58 78 68 77Q80 72 92 77Q102 78 106 66V74Q104 104 80 104T54 74Z', c) +
    shape('M71 84q9 6 18 0q-9 -4 -18 0Z', 'paper', 'stroke-width="2"'),
  moustache: (c) => shape('M66 82Q72 74 80 78Q88 74 94 82Q86 84 80 81Q74 84 66 82Z', c, 'stroke-width="2"'),
  goatee: (c) => shape('M70 90Q80 86 90 90Q90 104 80 104T70 90Z', c, 'stroke-width="2"'),
};
/**
 * Each lens is two half circles, because a single SVG arc can't return to its starting point. They
 * are centred on x 68 and 92, within a unit of the eyes at 69 and 91.
 */
const glasses = line('M59 69a9 9 0 1 0 18 0a9 9 0 1 0 -18 0M83 69a9 9 0 1 0 18 0a9 9 0 1 0 -18 0M77 67q3 -3 6 0', 3);

/**
 * A choice of parts by name for `portrait`. The tables are keyed by plain strings, so the compiler
 * doesn't check the names.
 */
interface Person {
  skin: number;
  /**
   * Must be a key of `tops`. An unknown name throws as soon as the module loads, because `people`
   * is built then.
   */
  top: keyof typeof tops;
  colour: string;
  /**
   * Left out, it becomes `short`. With a `scarf` the style isn't drawn.
   */
  hair?: keyof typeof hairs;
  /**
   * Colours the hat when `hair` is a cap or beanie, and the strip at the forehead when a scarf is
   * worn.
   */
  hairColour?: string;
  /** Colour of the headscarf. */
  scarf?: string;
  beard?: keyof typeof beards;
  glasses?: boolean;
}
/**
 * `scarf` and `glasses` are renamed on the way in, since the same names stand for the drawing
 * function and the drawing used below.
 */
const portrait = ({
  skin,
  top,
  colour,
  hair = 'short',
  hairColour = black,
  scarf: cloth,
  beard,
  glasses: worn,
}: Person) => {
  const tone = skins[skin];
  // Brows and beard take this colour. Under a hat `hairColour` belongs to the hat, so they fall
  // back to black: an ember cap with a moustache gives an ember cap and a black moustache.
  const own = hair === 'cap' || hair === 'beanie' ? black : hairColour;
  // Order counts: the beard goes over the mouth, and the glasses over everything else on the face.
  const head = face(tone) + features(own) + (beard ? beards[beard](own) : '') + (worn ? glasses : '');
  const body = tops[top](colour);
  // A scarf takes precedence over hair and needs the head passed in, because its cloth lies both
  // behind and in front. The body comes first either way, so the neck stands in front of the
  // collar.
  return cloth ? body + scarf(cloth, hairColour, head) : body + head + hairs[hair](hairColour);
};

/**
 * No face is drawn, as the visor would hide it. The stripe runs down to 48 and is painted before
 * the visor, which covers its lower end.
 */
const racer = (colour: string, stripe: string) =>
  tops.overall(colour) +
  shape('M40 72Q38 18 80 18T120 72V92Q118 112 96 114H64Q42 112 40 92Z', colour) +
  shape('M72 18.5h16V48H72Z', stripe) +
  shape('M46 56Q80 42 114 56V78Q80 88 46 78Z', 'rubber3') +
  line('M56 62Q66 56 78 56', 4, 'steel') +
  line('M66 100h28M70 107h20', 3) +
  disc(44, 68, 6, 'steel') +
  disc(116, 68, 6, 'steel');
const welder = (colour: string) =>
  tops.overall(colour) +
  shape('M42 60Q42 16 80 16T118 60V90L102 120H58L42 90Z', 'iron') +
  box(54, 48, 52, 26, 'rubber3', 5) +
  box(60, 53, 40, 16, '#3f8f5f', 3) +
  line('M64 63l8 -7', 3, 'paper') +
  line('M62 92h36M66 102h28', 3) +
  disc(42, 56, 7, 'brass') +
  disc(118, 56, 7, 'brass');
/**
 * Hood first, then a face without features, in the fixed tone `skins[1]`; goggles and mask cover
 * where eyes and mouth would be.
 */
const painter = (colour: string) =>
  tops.hoodie(colour) +
  shape('M42 72Q38 18 80 18T118 72Q120 106 80 116T42 72Z', colour) +
  shape('M56 62Q56 38 80 38T104 62V76Q104 102 80 102T56 76Z', skins[1]) +
  box(53, 52, 54, 22, '#bfe0ea', 10) +
  line('M62 66l8 -8', 3, 'paper') +
  shape('M66 80h28l6 14q-20 20 -40 0Z', 'iron') +
  disc(62, 94, 10, 'ember') +
  disc(98, 94, 10, 'ember') +
  disc(62, 94, 4, 'rubber3') +
  disc(98, 94, 4, 'rubber3');

/**
 * Must stand above `people`, whose entries are drawn while the module loads. The same holds for
 * the tables and `glasses`.
 */
const { blue, teal, ember, glow, steel, ink2 } = palette;
const gray = '#8d8a87';
/** In the order of the demonstration members. */
const people = [
  portrait({ skin: 1, top: 'hoodie', colour: blue, hair: 'side' }),
  portrait({ skin: 0, top: 'shirt', colour: '#e8b4a0', scarf: teal, hairColour: '#5b3a26' }),
  portrait({ skin: 2, top: 'overall', colour: teal, hair: 'curls', beard: 'goatee' }),
  portrait({ skin: 1, top: 'jacket', colour: ink2, hair: 'short', beard: 'full' }),
  welder(blue),
  racer(glow, '#ffffff'),
  portrait({ skin: 1, top: 'shirt', colour: steel, hair: 'side', hairColour: gray, beard: 'moustache' }),
  racer(teal, palette.glow),
  painter('#f4f6f8'),
  racer(blue, '#ffffff'),
  portrait({ skin: 2, top: 'jacket', colour: steel, hair: 'bald', beard: 'full', glasses: true }),
  portrait({ skin: 0, top: 'shirt', colour: blue, hair: 'short', hairColour: gray, glasses: true }),
  portrait({ skin: 3, top: 'hoodie', colour: glow, hair: 'curls' }),
  portrait({ skin: 1, top: 'overall', colour: blue, hair: 'cap', hairColour: ember, beard: 'moustache' }),
  portrait({ skin: 0, top: 'hoodie', colour: ink2, hair: 'beanie', hairColour: glow, beard: 'full' }),
  portrait({ skin: 1, top: 'overall', colour: blue, scarf: '#e6a15a', hairColour: black }),
  portrait({ skin: 2, top: 'shirt', colour: teal, hair: 'short', glasses: true }),
  portrait({ skin: 1, top: 'hoodie', colour: ember, hair: 'side', hairColour: '#5b3a26', beard: 'goatee' }),
  portrait({ skin: 0, top: 'jacket', colour: steel, scarf: blue, hairColour: '#5b3a26', glasses: true }),
  portrait({ skin: 2, top: 'overall', colour: ink2, hair: 'beanie', hairColour: teal }),
  portrait({ skin: 1, top: 'overall', colour: ember, hair: 'cap', hairColour: ink2, beard: 'full' }),
  portrait({ skin: 2, top: 'hoodie', colour: teal, scarf: ember, hairColour: black }),
  portrait({ skin: 3, top: 'jacket', colour: blue, hair: 'short', beard: 'moustache' }),
  portrait({ skin: 0, top: 'shirt', colour: glow, hair: 'curls', hairColour: '#7a4a26', glasses: true }),
  portrait({ skin: 1, top: 'overall', colour: teal, hair: 'side', beard: 'full' }),
  portrait({ skin: 1, top: 'jacket', colour: ink2, scarf: glow, hairColour: '#5b3a26' }),
  portrait({ skin: 0, top: 'shirt', colour: steel, hair: 'bald', beard: 'moustache' }),
  portrait({ skin: 2, top: 'hoodie', colour: blue, hair: 'cap', hairColour: teal }),
  welder(ember),
  portrait({ skin: 2, top: 'overall', colour: teal, scarf: '#d9b3c4', hairColour: black, glasses: true }),
  portrait({ skin: 1, top: 'jacket', colour: teal, hair: 'short', beard: 'goatee' }),
  portrait({ skin: 0, top: 'overall', colour: steel, hair: 'short', hairColour: gray, beard: 'full' }),
  portrait({ skin: 0, top: 'hoodie', colour: glow, scarf: ink2, hairColour: '#7a4a26' }),
  portrait({ skin: 3, top: 'shirt', colour: '#e6a15a', hair: 'bald', beard: 'full' }),
  portrait({ skin: 1, top: 'hoodie', colour: steel, hair: 'curls', glasses: true }),
  portrait({ skin: 2, top: 'jacket', colour: blue, hair: 'side', hairColour: gray, glasses: true }),
  portrait({ skin: 0, top: 'overall', colour: ember, hair: 'beanie', hairColour: ink2 }),
  portrait({ skin: 2, top: 'hoodie', colour: teal, hair: 'short' }),
  portrait({ skin: 1, top: 'shirt', colour: blue, scarf: '#f0c9a0', hairColour: '#5b3a26' }),
  portrait({ skin: 1, top: 'overall', colour: blue, hair: 'curls', beard: 'moustache' }),
  portrait({ skin: 0, top: 'jacket', colour: teal, scarf: '#8fb6cf', hairColour: black }),
  portrait({ skin: 3, top: 'hoodie', colour: ember, hair: 'cap', hairColour: ink2, beard: 'goatee' }),
  portrait({ skin: 1, top: 'jacket', colour: steel, hair: 'side', glasses: true }),
  portrait({ skin: 2, top: 'shirt', colour: ink2, scarf: ember, hairColour: black, glasses: true }),
  portrait({ skin: 0, top: 'hoodie', colour: blue, hair: 'short', hairColour: '#7a4a26' }),
];

/**
 * The group's stroke width of 3.2 is inherited by whatever in the figure sets no width of its own.
 * The ground lies outside that group and has no stroke, so no frame appears.
 */
const avatar = (figure: string, ground: string) =>
  sheet(
    { width: 160, height: 160 },
    `<rect width="160" height="160" fill="${ground}" stroke="none"/><g stroke-width="3.2">${figure}</g>`,
  );
/** Who has no picture: a member, and the one who answers. */
export const member = avatar(
  shape(shoulders, 'iron1') +
    shape('M68 84h24v26q-12 12 -24 0Z', 'steel') +
    shape('M52 60Q52 30 80 30T108 60V68Q108 100 80 100T52 68Z', 'steel'),
  grounds[0],
);
export const host = avatar(racer('#f4f6f8', glow), grounds[0]);
/**
 * Keeps the order of `people`, so an index finds the same person in both. With five grounds, index
 * 7 gets 7 % 5 = 2, and inserting someone shifts the grounds of those after.
 */
export const avatars = people.map((figure, i) => avatar(figure, grounds[i % grounds.length]));
