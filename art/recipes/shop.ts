/*
 * Draws what the shop windows show: a street corner for the shop to stand on, round marks, closing
 * strips, customer sources and icons for sales additions. The street takes its measures from a
 * Street value, so one drawing serves two layouts. The other drawings take colours or icon names
 * as parameters, and the tables at the end bind them to picture names.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { outskirts } from '../city/outskirts.ts';
import { gathering } from '../people/gathering.ts';
import { icon } from '../paint/icon.ts';
import { tree } from '../city/plants.ts';
import { plotView } from '../windows/plotView.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, blurred, circle, clipped, gradient, group, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture, item, itemWith, roundButton, sign } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Doubles as the fill of clip shapes, where just the outline counts.
 */
const white = '#ffffff';

/**
 * A layout for the street drawing; the picture's size is read from the same value, so the frame
 * and its contents agree.
 */
interface Street {
  width: number;
  height: number;
  /** The middle of the shop's lawn, and how far its corners are from there. */
  lawn: readonly [x: number, y: number, reach: number];
  /**
   * Painted in the listed order, so a later tree covers an earlier one where they overlap.
   */
  trees: readonly (readonly [x: number, y: number, size: number])[];
}

/**
 * Its reach of 170 is the one for which the road's numbers are written, so they apply here
 * unscaled.
 */
const BESIDE_FIGURES: Street = {
  width: 658,
  height: 336,
  lawn: [155, 222, 170],
  trees: [
    [22, 178, 62],
    [286, 172, 66],
    [470, 300, 70],
    [610, 250, 76],
  ],
};
/**
 * The lawn lies in the middle, 345 of 690, with the trees in mirrored pairs. The reach of 212
 * enlarges the road's course by about 1.25.
 */
const BETWEEN_SIGNS: Street = {
  width: 690,
  height: 456,
  lawn: [345, 276, 212],
  trees: [
    [40, 250, 84],
    [152, 226, 74],
    [540, 226, 74],
    [652, 250, 84],
  ],
};

/** What brings customers stands in the light, above a dark foot for its figures. */
const source = (colour: string, foot: string): Recipe =>
  picture(212, 276, () => {
    // Lightened at one end and the full colour at the other, for the wall behind the rays.
    const back = gradient([
      [0, mix(colour, white, 0.34)],
      [1, colour],
    ]);
    // Darkens the foot colour towards its end, so that the figures have a calm ground.
    const floor = gradient([
      [0, foot],
      [1, shade(foot, 0.72)],
    ]);
    // The dark casing shows as a lip 5 high below the pale one, and the clip leaves a pale rim of
    // 4. The wall reaches down to 172 but the floor starts at 160 and is painted later, so no seam
    // can show.
    return (
      back.define +
      floor.define +
      rect(0, 4, 212, 272, '#0c1f3a', 20, { 'fill-opacity': 0.3 }) +
      rect(0, 0, 212, 271, shade(foot, 0.6), 20) +
      rect(1, 0, 210, 266, mix(colour, white, 0.62), 20) +
      clipped(
        rect(5, 5, 202, 257, '#000', 16),
        rect(0, 0, 212, 172, back.fill) +
          sunburst(106, 84, 190, white, 0.5, 14) +
          halo(106, 84, 104, white, 0.85) +
          rect(0, 160, 212, 116, floor.fill) +
          rect(0, 160, 212, 3, mix(colour, white, 0.62)),
      )
    );
  });

/** A street corner before the far city, seen as the map sees it; the shop is put on its lawn. */
function street({ width, height, lawn, trees }: Street): Svg {
  // What the interface calls reach is named size here, since plot has a reach of its own.
  const [x, y, size] = lawn;
  // Scales the course of the roads with the lawn: at a reach of 212 an offset of 420 becomes about
  // 524. The breadths of the roads are not scaled.
  const part = size / 170;
  // A square of ground seen at a slant, 0.58 as high as it is wide. A reach of 170 puts its
  // corners 170 to the sides and 98.6 above and below the middle.
  const plot = (reach: number, colour: string): Svg =>
    polygon(
      [
        [x - reach, y],
        [x, y - reach * 0.58],
        [x + reach, y],
        [x, y + reach * 0.58],
      ],
      colour,
    );
  // Falls 313 over 540 across, the same 0.58 as the lawn's edges, so it runs parallel to them. A
  // side of -1 mirrors it.
  const lane = (side: number): Svg =>
    stroke(
      [
        [x + side * 420 * part, y - 109 * part],
        [x - side * 120 * part, y + 204 * part],
      ],
      white,
      3,
      { 'stroke-dasharray': '16 16', 'stroke-opacity': 0.8 },
    );
  // On the same line as the lane but longer at both ends, so the dashes lie along its middle.
  const road = (side: number, breadth: number, colour: string): Svg =>
    stroke(
      [
        [x + side * 520 * part, y - 167 * part],
        [x - side * 220 * part, y + 262 * part],
      ],
      colour,
      breadth,
    );
  // Both pale strokes of 72 come before both grey ones of 54. The grey then joins at the crossing,
  // and the pale 9 at either side remains as a kerb. Drawing one whole road after the other would
  // lay a kerb across the first.
  const roads = [72, 54].flatMap((breadth, n) => [1, -1].map((side) => road(side, breadth, ['#dfe6ea', '#9aa7b0'][n])));
  // From grass to lawn to roads, with the dashes last.
  const ground = rect(0, 0, width, height, '#93d36e') + plot(size, '#a9df84') + roads.join('') + lane(1) + lane(-1);
  // A warm lightening in one corner and a green darkening in the opposite one. Both are fully
  // transparent where the colour changes, between 0.45 and 0.55, so the middle keeps its own
  // colours.
  const sun = gradient(
    [
      [0, white, 0.25],
      [0.45, white, 0],
      [0.55, '#1d5a3a', 0],
      [1, '#1d5a3a', 0.28],
    ],
    'across',
  );
  // The height for the outskirts is chosen so that 0.52 of it, moved up by 78, meets the ground:
  // with y at 222 this gives 161, and the ground begins at 160. The shop's shadow and the trees
  // follow the light, so it does not tint them.
  const scene =
    at(0, -78, outskirts(width, (y + 17) / 0.52)) +
    clipped(rect(0, y - 62, width, height, white), ground) +
    rect(0, 0, width, height, sun.fill) +
    group(blurred(plot(122 * part, '#21512c'), 7), 'translate(8 10)', { opacity: 0.35 }) +
    trees.map(([tx, ty, high]) => at(tx, ty, tree('linden', high))).join('');
  // The clip rounds the corners and cuts off roads and trees that run past the edges.
  return sun.define + clipped(rect(0, 0, width, height, white, 18), scene);
}

/**
 * The white disc sits 1 higher than the rim, which is therefore 2 thick at the top and 4 at the
 * bottom and looks raised.
 */
const mark = (thing: string, rim: string): Recipe =>
  picture(60, 60, () => circle(30, 31, 27, rim) + circle(30, 30, 24, white) + icon(thing, 13, 13, 34));

/** Two paper strips across the door, and the seal on them. */
function closure(): Svg {
  // Drawn around its own zero point, so the turn happens about the strip's middle before it is
  // moved to the picture's centre. The red blocks leave out -31 to 32, where the seal of radius 32
  // covers the strip.
  const strip = (turn: number): Svg =>
    group(
      rect(-108, -16, 216, 32, '#fff6dc', 3, { stroke: palette.red, 'stroke-width': 3 }) +
        [-92, -68, -44, 32, 56, 80].map((left) => rect(left, -7, 13, 14, palette.red, 2)).join(''),
      `translate(110 75) rotate(${turn})`,
    );
  // The seal must follow both strips to hide their crossing.
  return strip(26) + strip(-26) + circle(110, 75, 32, palette.red) + icon('locked', 89, 52, 42);
}

/**
 * The head and the stem of an arrow, in two strokes around the middle. As y grows downwards, the
 * tip is at -0.2.
 */
const upwards = sign(
  56,
  white,
  6,
  [
    [-0.18, 0],
    [0, -0.2],
    [0.18, 0],
  ],
  [
    [0, -0.18],
    [0, 0.2],
  ],
);

/**
 * Marks that differ in just icon and rim share one drawing, as do the two states of a source. Both
 * streets take their size from the layout they draw, so a layout can change without touching this
 * table.
 */
export const shop = pictures('FShop', {
  FShop_Summit_png: picture(658, 150, () => gathering([658, 150], 'shopkeepers', 'trophy', ['#ff9d4a', '#ffd98a'], 50)),
  FShop_Street_png: picture(BESIDE_FIGURES.width, BESIDE_FIGURES.height, () => street(BESIDE_FIGURES)),
  FShop_Corner_png: picture(BETWEEN_SIGNS.width, BETWEEN_SIGNS.height, () => street(BETWEEN_SIGNS), { alone: true }),
  FShop_Lawn_png: picture(250, 196, () => plotView(250, 196)),
  FShop_Glass_png: field(white, 16, { opacity: 0.93 }),
  FShop_TipPlate_png: field(palette.edge, 16, { opacity: 0.96 }),
  FShop_Closure_png: picture(220, 150, closure),
  FShop_Remove_png: mark('wastebasket', palette.blue),
  FShop_Rename_png: mark('pencil', palette.blue),
  FShop_Defend_png: mark('shield', palette.red),
  FShop_GiveUp_png: mark('magnet', palette.green),
  FOtherView_Mortgage_png: mark('bank', palette.yellow),
  FOtherView_NoMortgage_png: mark('locked', palette.red),
  FShop_hot_png: iconPicture('fire', 48),
  FShop_cold_png: iconPicture('snowflake', 48),
  FShop_Staff_png: iconPicture('office-worker', 56),
  FShop_Satisfaction_png: iconPicture('smiling-face-with-smiling-eyes', 148),
  FShop_Popularity_png: iconPicture('megaphone', 148),
  FShop_Addition_png: iconPicture('chart-increasing', 56),
  FShop_Willing_png: iconPicture('shopping-bags', 148),
  FShop_Strength_png: iconPicture('bullseye', 56),
  FShop_Customers_png: iconPicture('person-walking', 148),
  FShop_Reception_png: iconPicture('bellhop-bell', 148),
  FShop_Source_png: source('#35a0ea', '#1f5f9e'),
  FShop_SourceFull_png: source('#ffb52e', '#a85a10'),
  FShop_Growth_png: itemWith('chart-increasing', 'money-bag'),
  FShop_Raise_png: roundButton(56, palette.green, upwards),
});

/** The sources of sales additions; the advice after a lost fight brings 104, 106 and 107. */
const SOURCES: Record<number, [thing: string, corner?: string]> = {
  101: ['deciduous-tree', 'tulip'],
  102: ['convenience-store', 'up-arrow'],
  103: ['office-worker', 'up-arrow'],
  105: ['graduation-cap'],
  108: ['artist-palette'],
  109: ['notebook-with-decorative-cover'],
  201: ['classical-building'],
  202: ['link'],
  203: ['military-medal'],
  204: ['tokyo-tower'],
  205: ['houses'],
  221: ['bell'],
  222: ['bar-chart'],
  223: ['top-hat'],
  301: ['trophy'],
  302: ['sports-medal'],
  303: ['scroll'],
  401: ['file-cabinet'],
  402: ['ballot-box-with-ballot'],
  403: ['world-map'],
  404: ['handshake'],
  405: ['cityscape'],
  406: ['automobile'],
  407: ['briefcase'],
  408: ['crown'],
  409: ['puzzle-piece'],
  410: ['necktie'],
  411: ['office-building'],
  412: ['credit-card'],
  413: ['racing-car'],
};

/**
 * The second name is optional: 101 has a tulip in its corner and goes through itemWith, while 105
 * has none and becomes a plain item. The number is carried into the picture's name.
 */
export const shopAdditions = pictures(
  'FShopAddition',
  Object.fromEntries(
    Object.entries(SOURCES).map(([id, [thing, corner]]) => [
      `ShopAddition_${id}_png`,
      corner ? itemWith(thing, corner) : item(thing),
    ]),
  ),
);
