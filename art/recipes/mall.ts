/*
 * Paints the shop's pictures: wide fronts and banners, shelf places, price tags, offers and heaps
 * of coins. Small helpers return SVG text, larger ones join it from back to front, and the recipes
 * hand these drawings to `picture` as functions. Light is built alike in most scenes: rays and a
 * glow share one centre, and the goods stand over it. Parts may reach beyond their frame, because
 * a clip trims them.
 */
import { raised } from '../paint/moulded.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { beams, coinStack, faced, framed, shine, softShadow, standing } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, clipped, gradient, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, item } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const WIDTH = 658;
const GOLD = palette.yellow;

/**
 * The second radius is the first divided by 3.5, so a size of 9 gives about 2.6 and the four
 * points stay thin.
 */
const sparkle = (x: number, y: number, size: number): Svg => polygon(starPoints(x, y, size, size / 3.5, 4), '#fff6cf');

/**
 * `inside` is painted over the wall and cut by the same rounded outline. A shop front relies on
 * this: its counter reaches x = 670 and y = 136, beyond the 658 by 112 of the picture.
 */
function backdrop(height: number, colour: string, inside: () => Svg): Recipe {
  return picture(WIDTH, height, () => {
    // The wall is darkest at the left and reaches its full colour at the right, where a shop front
    // has its lamp and goods.
    const wall = gradient(
      [
        [0, shade(colour, 0.62)],
        [1, colour],
      ],
      'right',
    );
    return (
      wall.define + clipped(rect(0, 0, WIDTH, height, '#fff', 20), rect(0, 0, WIDTH, height, wall.fill) + inside())
    );
  });
}

/** The line around what is built, in a deep shade of its wall. */
const lined = (wall: string) => ({ stroke: shade(wall, 0.3), 'stroke-width': 3.5 });

/**
 * Must be added after the goods, so that it hangs in front of them.
 */
function awning(colour: string, wall: string): Svg {
  // 658 / 14 = 47, so the stripes fill the width exactly. The 14 stands again in the loop below,
  // and both must change together.
  const width = WIDTH / 14;
  // Starting at -22 puts the upper round corners, of radius 20, out of sight. Only the lower ones
  // show, at y = 34, and give the scalloped hem.
  const stripe = (n: number): Svg =>
    faced(n % 2 ? '#fff6e4' : colour, 'down', (fill) => rect(n * width, -22, width, 56, fill, 20, lined(wall)));
  // The shadow goes first and reaches 48, so 14 pixels of it remain visible below the stripes.
  return rect(0, 0, WIDTH, 48, '#000', 0, { opacity: 0.2 }) + Array.from({ length: 14 }, (_, n) => stripe(n)).join('');
}

/** As low as two lines of words allow, so that the shelves have the room. */
const FRONT = 112;

/** A shop's window in the evening: what it sells stands in the light. */
const shopFront = (wall: string, stripes: string, large: string, small: string): Recipe =>
  backdrop(
    FRONT,
    wall,
    () =>
      sunburst(570, 72, 560, '#ffe9a0', 0.5, 26) +
      shine(570, 72, 120, '#fff0b8', 0.95) +
      faced('#e89a4a', 'down', (fill) => rect(450, FRONT - 16, 220, 40, fill, 6, lined(wall))) +
      rect(454, FRONT - 13, 220, 4, '#fff3d6', 2) +
      standing(small, 506, FRONT - 8, 58) +
      standing(large, 584, FRONT - 7, 78) +
      awning(stripes, wall),
  );

/** Stacks of coins as [x, bottom, height], before whatever holds more of them. */
const pile = (stacks: [number, number, number][], behind?: string): Recipe =>
  picture(130, 130, () =>
    [
      behind ? icon(behind, 15, 0, 100) : '',
      ...stacks.map(([x, bottom, count]) => coinStack(x, bottom + 14, count, 21)),
      sparkle(20, 24, 9) + sparkle(112, 36, 7),
    ].join(''),
  );

/** The lit ground of an offer, which takes its colour from the skin. */
const offerGround = (): Svg => {
  // Almost without a hue of its own, which leaves the colour to the skin.
  const fall = gradient([
    [0, '#ffffff'],
    [1, '#cfd3dd'],
  ]);
  // The rays are 300 long from a centre at 74, 84 and would run far out of the card without the
  // clip.
  return (
    fall.define +
    clipped(
      rect(0, 0, 312, 156, '#000', 12),
      rect(0, 0, 312, 156, fall.fill) + beams([74, 84], 300, 16, '#5a4a6a', 0.2) + shine(74, 84, 100, '#ffffff', 1),
    )
  );
};

/**
 * The pictures' size and the drawing both read this. `edge` is the height at which the shelf
 * begins, and everything below it is measured from there.
 */
const NICHE = { width: 322, height: 400, edge: 182 };

/** One place of a shelf: a thing in the light, its price on the edge, and below it paper for the words. */
function niche(wall: string): Svg {
  // From the top: the lit window spans 8 to 190, the shelf covers its last 8 pixels from 182 on,
  // and the paper runs from 206 to 384. The front board ends at 393, so the darker one behind
  // shows as a rim 7 deep.
  const { width, height, edge } = NICHE;
  return (
    rect(0, 4, width, height - 4, '#9c5c26', 22) +
    faced('#d98f45', 'down', (fill) => rect(0, 0, width, height - 7, fill, 22)) +
    clipped(
      rect(8, 8, width - 16, edge, '#000', 15),
      faced(wall, 'down', (fill) => rect(0, 0, width, edge + 10, fill)) +
        beams([width / 2, 98], 230, 18, '#ffffff', 0.4) +
        shine(width / 2, 98, 130, '#fffbe0', 0.95) +
        softShadow(width / 2, edge + 2, 90, 0.6, '#3a1c06'),
    ) +
    rect(0, edge, width, 20, '#ffd59a', 5) +
    rect(0, edge + 12, width, 9, '#b8712f') +
    rect(8, edge + 24, width - 16, height - edge - 40, '#fffaec', 15)
  );
}

/** Hangs on the edge of a shelf. */
const priceTag = (): Svg =>
  rect(0, 3, 120, 49, '#8a2030', 14) +
  rect(0, 0, 120, 47, '#ffffff', 14) +
  faced('#f0475c', 'down', (fill) => rect(4, 4, 112, 39, fill, 11));

/**
 * Stacks in a heap are listed by rising `bottom`, since a later one covers an earlier one and
 * should stand nearer. The tag's grid leaves 24 pixels at the sides and 20 above and below, enough
 * to hold its corners of radius 14.
 */
export const mall = pictures('FMallShop', {
  FMall_Niche_png: picture(NICHE.width, NICHE.height, () => niche(palette.blue)),
  FMall_NicheSale_png: picture(NICHE.width, NICHE.height, () => niche('#f2647a')),
  FMall_Tag_png: picture(120, 52, priceTag, { grid: [24, 20, 72, 12] }),
  FMall_Front_png: shopFront(palette.blue, palette.red, 'shopping-bags', 'wrapped-gift'),
  FMall_Sale_png: shopFront(palette.red, GOLD, 'alarm-clock', 'label'),
  FMall_Counter_png: picture(572, 196, () =>
    framed(
      572,
      196,
      faced('#1f5f9a', 'across', (fill) => rect(0, 0, 572, 196, fill)) +
        beams([108, 84], 420, 20, '#fff3c4', 0.24) +
        shine(108, 84, 170, '#fff0b8', 1) +
        faced('#d98f45', 'down', (fill) => rect(0, 162, 572, 40, fill)) +
        rect(0, 158, 572, 6, '#ffd59a') +
        softShadow(112, 170, 120, 0.6, '#3a1c06') +
        raised(
          icon('shopping-bags', 494, 134, 58) +
            icon('wrapped-gift', 440, 138, 54) +
            icon('coin', 398, 150, 42) +
            icon('coin', 366, 155, 36),
          5,
          '#3a1c06',
        ),
    ),
  ),
  FMall_Offer_png: picture(312, 156, offerGround),
  FMall_Vip_png: backdrop(
    176,
    shade(palette.violet, 0.75),
    () => beams([98, 88], 330, 18, '#ffe9a8', 0.2) + shine(98, 88, 150, '#e0b8ff', 0.8),
  ),
  FMall_Total_png: field(palette.plate, 20),
  FMall_Bubble_png: field('#fffbea', 14, { border: GOLD }),
  FMall_Strike_png: picture(8, 3, () => rect(0, 0, 8, 3, palette.dot)),
  FMall_Tip_png: picture(
    60,
    60,
    () => circle(30, 30, 15, '#fff') + circle(30, 22, 2.6, palette.text) + rect(27.8, 27, 4.4, 13, palette.text, 2),
  ),
  FMall_1_png: pile([[65, 84, 3]]),
  FMall_2_png: pile([
    [48, 84, 5],
    [82, 94, 3],
  ]),
  FMall_3_png: pile([
    [65, 82, 7],
    [36, 98, 4],
    [94, 100, 5],
  ]),
  FMall_4_png: pile(
    [
      [30, 106, 3],
      [100, 106, 4],
    ],
    'money-bag',
  ),
  FMall_5_png: pile(
    [
      [26, 104, 6],
      [104, 104, 5],
      [65, 110, 3],
    ],
    'trophy',
  ),
  FMall_6_png: pile(
    [
      [22, 100, 4],
      [108, 100, 4],
      [47, 112, 2],
      [84, 112, 2],
    ],
    'crown',
  ),
});

/**
 * Both cards carry the same coin; only the kind of ticket tells them apart.
 */
export const discountCards = pictures('FMallCards', {
  Item_9121_png: item('ticket', 'coin'),
  Item_9122_png: item('admission-tickets', 'coin'),
});
