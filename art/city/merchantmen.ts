// The trade's six boats from the side, facing left, in a box of 147 by 131.
import { shade } from '../paint/colour.ts';
import { chunky } from '../paint/moulded.ts';
import { faced } from '../paint/sceneParts.ts';
import { circle, curve, ellipse, gradient, path, rect, type Svg } from '../paint/svg.ts';

/**
 * The y of the water, counted downwards, so decks have smaller values, from 83 to 92. Hull, foam
 * and shadow all take their place from it.
 */
const WATERLINE = 112;
const [WHITE, GLASS, WOOD] = ['#ffffff', '#2f7fc0', '#7d5630'];
/**
 * The 6 in containers is the length of this list, so the two have to change together.
 */
const BOXES = ['#f0647a', '#ffc53d', '#3aa0e8', '#4cc38a', '#f59a3d', '#9a7be0'];

/**
 * Joins without a separator, which lets it build path data, as for the foam, as well as markup. A
 * count of zero or less gives an empty string.
 */
const repeat = (count: number, draw: (n: number) => Svg): Svg =>
  Array.from({ length: count }, (_, n) => draw(n)).join('');
const rope = (data: string, colour = WOOD, width = 1.2): Svg =>
  path(data, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round' });

/** White in the light, and its cool shade at the right. */
export function whitewashed(draw: (fill: string) => Svg): Svg {
  // The fill refers to the gradient's definition, so the two have to be returned together; the
  // callback lets the caller choose the shape without handling the definition.
  const { define, fill } = gradient(
    [
      [0, '#ffffff'],
      [0.6, '#f1f7fb'],
      [1, '#a9c2d6'],
    ],
    'right',
  );
  return define + draw(fill);
}

/** Puffs that drift aft as they rise, and never above the box. */
const smokeFrom = ([x, y]: readonly [x: number, y: number]): Svg =>
  repeat(3, (n) => {
    // The three puffs have radii 4, 5.6 and 7.2.
    const size = 4 + n * 1.6;
    // The lower bound keeps a puff's upper edge at least 1 below the top of the box. Smoke from
    // (120, 10) would put its puffs at 10, 5 and 0; they end up at 10, 6.6 and 8.2.
    return circle(x + n * 7, Math.max(size + 1, y - n * 5), size, WHITE);
  });

/** A ship on the water: its shadow, the foam along its side, and smoke that begins at a funnel's mouth. */
const afloat = (bow: number, stern: number, ship: Svg, smoke?: readonly [x: number, y: number]): Svg =>
  ellipse((bow + stern) / 2 + 2, WATERLINE + 4, (stern - bow) / 2, 9, '#0e4478', { 'fill-opacity': 0.45 }) +
  (smoke ? smokeFrom(smoke) : '') +
  chunky(ship, 2.6, 0.9) +
  rope(curve`M${bow + 6} ${WATERLINE + 1}` + repeat(Math.floor((stern - bow - 4) / 12), () => 'q6 5 12 0'), WHITE, 4.5);

/** From bow to stern, with its deck at that height. */
function hull(bow: number, stern: number, deck: number, colour: string, stripe: string): Svg {
  // Used twice: as the upper edge of the side, which the next path continues down to the water,
  // and as the line of the stripe. It has to stay an open path that ends at the stern. The bow
  // stands 7 higher than the deck.
  const sheer = curve`M${bow} ${deck - 7}Q${bow + 22} ${deck} ${bow + 44} ${deck}H${stern}`;
  // Later parts cover earlier ones, so the portholes come last. They are 15 apart from 32 behind
  // the bow, and the 40 taken off the length keeps them clear of the stern: from 16 to 130 there
  // is room for 4, the last at 93.
  return (
    faced(colour, 'across', (fill) =>
      path(
        sheer + curve`L${stern - 7} ${WATERLINE}H${bow + 18}Q${bow + 9} ${WATERLINE - 10} ${bow} ${deck - 7}z`,
        fill,
      ),
    ) +
    path(curve`M${bow + 13} ${WATERLINE - 7}H${stern - 5}l-2 7H${bow + 18}z`, shade(colour, 0.5)) +
    rope(
      curve`M${bow + 8} ${deck + 1}Q${bow + 26} ${deck + 4} ${bow + 44} ${deck + 4}H${stern - 8}`,
      '#ffffff55',
      1.6,
    ) +
    rope(sheer, stripe, 3.5) +
    repeat(
      Math.floor((stern - bow - 40) / 15),
      (n) => circle(bow + 32 + n * 15, deck + 10, 3.2, stripe) + circle(bow + 32 + n * 15, deck + 10, 2.1, '#a9e4ff'),
    )
  );
}

function cabins(x: number, bottom: number, width: number, floors: number): Svg {
  return repeat(floors, (floor) => {
    // Floors are counted from the deck up. Each starts 3 further right and is 5 narrower, so the
    // stern end draws in by 2: at x 60 and width 64, the second floor runs from 63 to 122. They
    // rise by 13 but are 14 high, which hides the seam.
    const [left, wide, top] = [x + floor * 3, width - floor * 5, bottom - (floor + 1) * 13];
    return (
      whitewashed((fill) => rect(left, top, wide, 14, fill, 2)) +
      rect(left, top + 1.6, wide, 2.2, '#3d5a78', 0, { 'fill-opacity': 0.25 }) +
      rect(left - 2, top - 1, wide + 4, 2.6, '#dbe8f1', 1.3) +
      repeat(Math.floor((wide - 5) / 8), (n) => rect(left + 3 + n * 8, top + 4.5, 5.5, 5, GLASS, 1.2))
    );
  });
}

/**
 * The smoke's starting point is given separately in the list below, at x + 10 and bottom - 26: a
 * funnel at (90, 63) goes with smoke from (100, 37). Move both together.
 */
const funnel = (x: number, bottom: number, colour: string): Svg =>
  faced(colour, 'right', (fill) => path(curve`M${x} ${bottom}l2-19h11l1 19z`, fill)) +
  rect(x + 1.5, bottom - 20, 12, 5, '#24405a', 1);

/**
 * One number per column, from left to right, says how many boxes are piled there.
 */
const containers = (x: number, deck: number, stacks: readonly number[]): Svg =>
  repeat(stacks.length, (column) =>
    repeat(stacks[column], (tier) => {
      // The steps of 2 and 5 through six colours keep direct neighbours different: a box differs
      // from the one above it and from the one beside it.
      const [left, top, colour] = [x + column * 19, deck - (tier + 1) * 12, BOXES[(column * 2 + tier * 5) % 6]];
      return (
        faced(colour, 'across', (fill) => rect(left, top, 18, 11.4, fill, 1)) +
        rect(left, top, 18, 1.4, '#ffffff', 0.7, { 'fill-opacity': 0.45 }) +
        rope(
          repeat(3, (n) => curve`M${left + 5 + n * 4} ${top + 3}v6`),
          shade(colour, 0.78),
        )
      );
    }),
  );

/**
 * The foot is fixed at 94, below the decks of the two sailing ships, so that the hull painted
 * afterwards covers it.
 */
const mast = (x: number, top: number, flag: string): Svg =>
  rope(curve`M${x} ${top}V94`, WOOD, 3) + path(curve`M${x + 1} ${top}l17 4-17 5z`, flag);

/** Cloth that the wind fills: its belly shines. */
function sail(colour: string, data: string): Svg {
  const { define, fill } = gradient(
    [
      [0, shade(colour, 0.86)],
      [0.35, shade(colour, 1.5)],
      [0.6, colour],
      [1, shade(colour, 0.7)],
    ],
    'right',
  );
  return define + path(data, fill);
}

/**
 * Both sides bulge to the left, the way the ship faces. The lower edge is 2 wider than the upper
 * one, which brings the outline back to its start.
 */
const squareSail = (x: number, top: number, wide: number, high: number): Svg =>
  sail(
    '#fff8e6',
    curve`M${x - wide / 2} ${top}h${wide}q-7 ${high / 2} 2 ${high}h${-wide - 2}q-11 ${-high / 2} 0 ${-high}z`,
  ) + rope(curve`M${x - wide / 2 - 2} ${top}h${wide + 4}`, WOOD, 2);

const derrick = (x: number): Svg =>
  rope(curve`M${x} 88V38M${x} 70L${x - 20} 44`, '#f5a623', 3.5) + rope(curve`M${x} 38L${x - 20} 44v12`, '#24405a');

/**
 * The order of the parts is the order of painting: rigging, funnel and cargo come before the hull,
 * which hides their feet. The bow and stern given to afloat must repeat those given to hull, or
 * shadow and foam no longer fit the ship.
 */
export const merchantmen: readonly (() => Svg)[] = [
  () =>
    afloat(
      16,
      130,
      mast(72, 10, '#ffc53d') +
        sail('#f6fafd', 'M76 22Q108 48 116 82H76z') +
        sail('#f0647a', 'M76 56H105Q109 63 111 68H76z') +
        sail('#ffeab8', 'M68 26Q40 52 28 82H68z') +
        hull(16, 130, 92, '#f0402e', WHITE),
    ),
  () =>
    afloat(
      10,
      138,
      mast(58, 12, '#4cc38a') +
        mast(100, 18, '#4cc38a') +
        sail('#f6fafd', 'M48 30Q24 56 6 78L38 76z') +
        squareSail(58, 25, 28, 22) +
        squareSail(58, 51, 38, 29) +
        squareSail(100, 31, 24, 18) +
        squareSail(100, 53, 32, 24) +
        rect(110, 80, 26, 12, '#8f5f33', 2) +
        hull(10, 138, 90, '#b5702a', '#ffc92e'),
    ),
  () =>
    afloat(
      8,
      138,
      rope('M42 88V36M42 38L12 80', '#24405a', 1.6) +
        funnel(90, 63, '#f0647a') +
        containers(34, 88, [1]) +
        cabins(60, 88, 64, 2) +
        hull(8, 138, 88, '#0fb09a', WHITE),
      [100, 37],
    ),
  () =>
    afloat(
      4,
      142,
      derrick(44) +
        derrick(84) +
        funnel(108, 50, '#3aa0e8') +
        containers(28, 87, [1, 2, 1]) +
        cabins(94, 87, 42, 3) +
        hull(4, 142, 87, '#ff7e1e', WHITE),
      [118, 24],
    ),
  () =>
    afloat(
      2,
      144,
      funnel(110, 46, '#ffc53d') +
        containers(22, 85, [2, 3, 4, 3]) +
        cabins(101, 85, 38, 3) +
        hull(2, 144, 85, '#1f62c0', '#ff5f78'),
      [120, 20],
    ),
  () =>
    afloat(
      2,
      145,
      funnel(110, 36, '#c93f5a') +
        containers(20, 83, [3, 4, 5, 5]) +
        cabins(98, 83, 44, 4) +
        hull(2, 145, 83, '#6a38d0', '#ffc92e') +
        path('M14 93l-1-9 4 3 3-5 3 5 4-3-1 9z', '#ffc53d'),
      [120, 10],
    ),
];
