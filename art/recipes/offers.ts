/*
 * Builds the pictures for offers and packs as SVG strings and exports them as two sheets, offers
 * and firstGift. The tables at the top feed the first sheet: mapping over one gives pairs of file
 * name and recipe, and a row's place supplies the number in the name, so reordering rows moves art
 * to other files. A recipe made with picture holds a size and a drawing function; the scenes lower
 * down are such functions. Within a drawing later strings lie over earlier ones, and a gradient's
 * define must go out along with the shapes that use its fill.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { figures } from '../paint/letters.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { confetti, faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
} from '../paint/svg.ts';
import { goldDrift, openChest } from '../scenery/treasure.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { eventScene } from '../scenery/eventScenes.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** From the first days of a company to its best. */
const PACKS: [colour: string, who: Person, things: string[], place: readonly [string, string]][] = [
  ['#2fa56a', eventHosts.pupil, ['wrapped-gift', 'seedling'], ['seedling', 'house-with-garden']],
  [palette.blue, eventHosts.inventor, ['package', 'rocket'], ['convenience-store', 'rocket']],
  ['#ee8a1e', eventHosts.manager, ['money-bag', 'chart-increasing'], ['office-building', 'bar-chart']],
  ['#e0484e', eventHosts.broker, ['briefcase', 'gem-stone'], ['hotel', 'racing-car']],
  ['#7a55d8', eventHosts.president, ['trophy', 'crown'], ['castle', 'crown']],
];

/** The day's own, bronze, silver and gold: the paper and the ribbon. */
/** The dearer a box, the more runs over. */
const BOXES: readonly (() => Svg)[] = [
  () => icon('wrapped-gift', 18, 18, 164),
  () => icon('bronze-gift', 8, 10, 164) + icon('coin', 126, 124, 66),
  () => icon('silver-gift', 8, 10, 164) + icon('silver-coin', 130, 120, 66) + icon('silver-coin', 94, 144, 52),
  () => icon('crown', 61, 0, 76) + openChest(6, 42, 0.84) + icon('gem-stone', 136, 134, 60),
];
/** By the pack's main item. */
const RUSH = [
  [9024, 'identification-card', 'coin'],
  [9042, 'credit-card', 'coin'],
  [9073, 'scroll', 'glowing-star'],
  [9043, 'ticket', 'gem-stone'],
  [9044, 'crown', 'gem-stone'],
] as const;
/**
 * Large picture, then the small one at its lower right. The first row must stay first: place 0
 * takes the framed newcomer, while later places draw their large icon at 208.
 */
const GROUP = [
  ['woman-office-worker-medium-light', 'wrapped-gift'],
  ['briefcase', 'coin'],
  ['racing-car', 'crown'],
] as const;

/**
 * Used both for the picture's size in firstGift and for the frame in showroom, which have to
 * agree. The rest of that scene stands at fixed heights: the two cards end at 606 + 204 = 810,
 * which leaves 10 below them, so a much smaller value would cut into them.
 */
const FIRST_HEIGHT = 820;

/**
 * Counting starts at 1 for the boxes, rush and group pictures, but at 0 for the gift backgrounds
 * and titles. Inside those last maps stage is the index and hides the function stage. stars and
 * prizeRow are called while this object is built, which works because function declarations are
 * hoisted; as const arrows further down they would throw. newcomer is such a const, so it may be
 * called only from within a drawing function that runs once the module has loaded.
 */
export const offers = pictures('FOffers', {
  FOffers_Renewal_png: hosted(
    '#ee8a1e',
    eventHosts.courier,
    ['wrapped-gift', 'money-bag'],
    ['delivery-truck', 'package'],
  ),
  /** What is taken off the price stands on it. */
  FOffers_Burst_png: picture(150, 150, () =>
    raised(
      moulded(polygon(starPoints(75, 73, 71, 57, 14), '#ffd02e'), 7, '#a04a00') +
        circle(75, 73, 50, 'none', { stroke: '#fff6c8', 'stroke-width': 3, 'stroke-dasharray': '7 6' }),
      4,
      '#4a0418',
    ),
  ),
  FOffers_Bag_png: hosted(
    palette.blue,
    eventHosts.heiress,
    ['shopping-bags', 'gem-stone'],
    ['department-store', 'convenience-store'],
  ),
  FOffers_Limited_png: hosted(
    '#d8433e',
    eventHosts.tailor,
    ['wrapped-gift', 'hourglass-done'],
    ['label', 'convenience-store'],
  ),
  FOffers_Boxes_png: eventScene({
    place: 'Post',
    colour: '#2a9a62',
    who: { ...eventHosts.seller, holds: 'package' },
    atRight: true,
    things: ['wrapped-gift', 'blue-gift', 'package'],
  }),
  ...Object.fromEntries(
    BOXES.map((draw, place) => [`FOffers_Box${place + 1}_png`, picture(200, 200, () => raised(draw(), 7))]),
  ),
  /** Where each of them stands, in a colour of its own. */
  FOffers_Spot_png: picture(323, 336, () => {
    // Greys alone, from white at the first stop to #a8a8a8 at the last, so this picture brings no
    // hue of its own.
    const light = gradient(
      [
        [0, '#ffffff'],
        [0.7, '#dcdcdc'],
        [1, '#a8a8a8'],
      ],
      'radial',
    );
    // The dark slab reaches from 6 to 336, the full height, while the plate over it ends at 327,
    // so 9 units show below as its edge. The light is larger than the plate on each side, and the
    // clip cuts it to the rounded corners.
    return (
      light.define +
      rect(0, 6, 323, 330, '#6a6a6a', 22) +
      clipped(
        rect(0, 0, 323, 327, '#ffffff', 22),
        rect(-40, -60, 403, 430, light.fill) + sunburst(161, 150, 300, '#ffffff', 0.9, 16),
      )
    );
  }),

  ...Object.fromEntries(
    RUSH.flatMap(([id, thing, extra], place) => [
      [`FActivity_RushBuy_Type_${place + 1}_png`, plaque(thing)],
      [
        `FActivity_RushBuy_${id}_png`,
        picture(
          170,
          170,
          () => shine(85, 80, 85, '#fff6cf', 0.9) + icon(thing, 18, 14, 130) + icon(extra, 104, 104, 60),
        ),
      ],
    ]),
  ),
  ...Object.fromEntries(
    GROUP.map(([large, small], place) => [
      `F_ActivityGroupBuy${place + 1}_png`,
      picture(
        290,
        290,
        () =>
          shine(145, 136, 145, '#fff3c4', 0.95) +
          (place ? icon(large, 36, 20, 208) : newcomer()) +
          icon(small, 168, 168, 114),
      ),
    ]),
  ),

  FOffers_Loyalty_png: hosted('#17909c', eventHosts.scout, ['trophy', 'gem-stone'], 'Vault'),
  FOffers_Stage_png: picture(658, 430, stage),

  ...Object.fromEntries(PACKS.map((pack, stage) => [`FActivity_Gift_Bg${stage}_jpg`, hosted(...pack)])),
  FActivity_Gift_ItemBg_png: prizeRow('#6cc4ff'),
  FActivity_Gift_ItemBg4_png: prizeRow('#ffb92e'),
  FActivity_SuperValuePack_ItemBg_png: prizeRow('#6cc4ff'),
  FActivity_SuperValuePack_ItemBg2_png: prizeRow('#ffb92e'),
  FOffers_Deal_png: picture(658, 242, deal),
  ...Object.fromEntries(
    ['seedling', 'rocket', 'chart-increasing', 'briefcase', 'crown'].flatMap((thing, stage) => [
      [`FActivity_SuperValuePack_Title1_${stage}_png`, iconPicture(thing, 44)],
      [`FActivity_SuperValuePack_Title2_${stage}_png`, stars(stage + 1)],
    ]),
  ),

  FActivity_fund_png: picture(
    120,
    120,
    () => icon('dollar-banknote', 0, 12, 84) + icon('coin', 56, 4, 56) + icon('money-bag', 30, 34, 84),
  ),
  ...figures((digit) => `FRecharge_Num_${digit}_png`, [53, 74], 66, '#fff3c4', shade(palette.yellow, 0.45)),
  FActivity_Add_label3_png: iconPicture('wrapped-gift', 44),
  FActivity_Add_label5_png: iconPicture('party-popper', 44),
  FActivity_Add_label6_png: iconPicture('check-mark-button', 44),
  FActivity_Add_label7_png: iconPicture('coin', 44),
  GCommonEffect_ItemBack_png: picture(
    112,
    112,
    () =>
      rect(0, 5, 112, 107, '#9a4c10', 24) +
      faced('#ffc94d', 'down', (fill) => rect(0, 0, 112, 106, fill, 24)) +
      faced('#fff3d0', 'down', (fill) => rect(7, 7, 98, 90, fill, 18), 0.9),
  ),
});

/**
 * Options hold for a whole sheet, so the showroom has one to itself: scale 1.5 and soft do not
 * touch the pictures in offers.
 */
export const firstGift = pictures(
  'FFirstGift',
  { FFirstGift_Showroom_png: picture(658, FIRST_HEIGHT, showroom) },
  { scale: 1.5, soft: true },
);

/** A pack on sale: its things lie in the light, and the price stands on the red end. */
function deal(): Svg {
  // The edge only steers the slant: the red end starts at 446 + 26 = 472 on top and at 446 - 10 =
  // 436 at the bottom. Moving it shifts the red and its white stripe together.
  const [width, height, edge] = [658, 242, 446];
  const light = gradient(
    [
      [0, '#fff3a8'],
      [0.6, '#ffc53d'],
      [1, '#f08a1e'],
    ],
    'radial',
  );
  // Order matters here. The light runs to 560, beyond the slant's furthest point at 472, so no gap
  // opens where the red takes over. The stripe then lies on the seam, 9 wide, from 472 to 481 on
  // top. The clip ends at 232 and the brown slab at 242, which leaves 10 units as the lower edge.
  return (
    light.define +
    rect(0, 6, width, height - 6, '#7a2408', 22) +
    clipped(
      rect(0, 0, width, height - 10, '#ffffff', 22),
      rect(-60, -60, 620, 360, light.fill) +
        halo(226, 130, 260, '#fffbe0', 0.8) +
        faced('#e0344f', 'down', (fill) => path(`M${edge + 26} 0H${width}V${height}H${edge - 10}Z`, fill)) +
        path(`M${edge + 26} 0h9L${edge - 1} ${height}h-9Z`, '#ffffff', { 'fill-opacity': 0.65 }) +
        rect(0, 0, width, 5, '#ffffff', 0, { 'fill-opacity': 0.45 }),
    )
  );
}

/** A line of what a pack holds: the thing in the light at its left end, words and amount on the paper. */
function prizeRow(colour: string): Recipe {
  // Shared by the picture's size and its shapes, so rows of either colour have the same measures
  // and can take each other's place.
  const [width, height] = [634, 88];
  return picture(width, height, () => {
    // Made inside the drawing function, so each row carries the definition of its own gradient.
    const window = gradient(
      [
        [0, '#ffffff'],
        [0.55, mix(colour, '#ffffff', 0.3)],
        [1, shade(colour, 0.86)],
      ],
      'radial',
    );
    // The paper is 83 high on a slab that reaches 88. The clip lies 4 inside the paper, from 4 to
    // 79, so a plain rim stays round the light. The light fills -76 to 204, whose middle, 64, is
    // also the sunburst's. The last path lays paper over it again, with a slant from 140 on top to
    // 122 below, so it has to follow the light, which would otherwise run on under the words.
    return (
      window.define +
      rect(0, 4, width, height - 4, shade(colour, 0.3), 20) +
      rect(0, 0, width, height - 5, '#fffaf0', 20) +
      clipped(
        rect(4, 4, width - 8, height - 13, '#000000', 17),
        rect(-76, -56, 280, 200, window.fill) +
          sunburst(64, 42, 150, '#ffffff', 0.5, 16) +
          path(`M140 0H${width}V${height}H122Z`, '#fffaf0'),
      )
    );
  });
}

/** A car turns in the light, and what comes with it lies before it. */
function showroom(): Svg {
  const night = gradient(
    [
      [0, '#c04bd8'],
      [0.5, '#6a2fb4'],
      [1, '#2c1668'],
    ],
    'radial',
  );
  // A flattened half circle of lamps, from the left of the turntable over the top to its right.
  const lamps = times(17, (n) => {
    // Sixteen gaps for 17 lamps, so the first stands at 0 and the last at exactly half a turn.
    // Dividing by 17 would leave the right end short.
    const turn = (Math.PI * n) / 16;
    // The minus signs start the arc on the left and lift it, as y grows downwards: n = 0 gives 33,
    // 414, n = 8 gives 329, 152 and n = 16 gives 625, 414.
    const [x, y] = [329 - 296 * Math.cos(turn), 414 - 262 * Math.sin(turn)];
    // A faint disc twice as wide as the bulb goes beneath it. The colours take turns, and as 0 and
    // 16 are both even, the two ends match.
    return circle(x, y, 15, '#fff2a8', { 'fill-opacity': 0.35 }) + circle(x, y, 7.5, n % 2 ? '#ffffff' : '#ffe27a');
  });
  // Drawn from back to front, the lamps before the turntable. The cards start at 14 and 334 and
  // are 310 wide, which leaves 14 at both sides and 10 between them. Their glows come last,
  // outside the cards' clips, at 169 and 489, the middle of each card (14 + 155 and 334 + 155);
  // whoever moves a card has to move its glow too.
  return (
    night.define +
    framed(
      658,
      FIRST_HEIGHT,
      rect(-80, -160, 818, FIRST_HEIGHT + 240, night.fill) +
        sunburst(329, 330, 620, '#ffd0f4', 0.5, 20) +
        halo(329, 300, 330, '#fff0b0', 1) +
        confetti(658, 520, 46, 9, ['#ffd95e', '#5fd0ff', '#ff7aa0', '#8ff0a0']) +
        lamps +
        softShadow(329, 468, 330, 0.9, '#12062e') +
        moulded(ellipse(329, 436, 300, 46, '#ffb92e'), 9, '#7a3c00') +
        faced('#efe6ff', 'right', (fill) => ellipse(329, 422, 288, 40, fill)) +
        [14, 334]
          .map(
            (x) =>
              rect(x, 606, 310, 204, '#1c0a4a', 24) +
              rect(x, 600, 310, 202, '#fffaf0', 24) +
              clipped(
                rect(x + 6, 606, 298, 82, '#000000', 18),
                rect(x, 600, 310, 100, '#ffae2a') + sunburst(x + 155, 640, 260, '#ffffff', 0.55, 18),
              ),
          )
          .join('') +
        shine(169, 628, 100, '#fff6c8', 0.95) +
        shine(489, 628, 100, '#fff6c8', 0.95),
    )
  );
}

/** Whoever comes with the pack for hiring, in a golden frame. */
const newcomer = (): Svg =>
  raised(moulded(circle(136, 132, 118, palette.yellow), 6, '#8a4a04'), 6, '#5a1a08') +
  circle(136, 132, 104, '#2f8fe0') +
  clipped(
    circle(136, 132, 104, '#000000'),
    sunburst(136, 120, 160, '#ffffff', 0.5, 16) +
      at(30, 22, person({ ...eventHosts.winner, holds: undefined, gesture: undefined }), 0.59),
  );

/** Presents in a burst of light, with a table before them for what they hold. */
function stage(): Svg {
  const light = gradient(
    [
      [0, '#ffd36a'],
      [0.6, '#f58a2a'],
      [1, '#c8501c'],
    ],
    'radial',
  );
  // Height of the gold at x, lowest in the middle: 20 at 329, about 50 halfway out and 94 at the
  // left edge. Math.abs is needed, because a negative number to the power of 1.3 is NaN.
  const crest = (x: number): number => 20 + 74 * (Math.abs(x - 329) / 329) ** 1.3;
  // The gifts come before the drift, so the gold lies in front of them. The light starts 100 above
  // the picture, which puts its middle at 165, near the sunburst's 170.
  const inside =
    rect(0, -100, 658, 530, light.fill) +
    sunburst(329, 170, 560, '#fff3c4', 0.5, 20) +
    halo(329, 160, 250, '#fff3b0', 1) +
    raised(icon('violet-gift', 16, 262, 138) + icon('wrapped-gift', 494, 252, 150), 7, '#7a2c08') +
    raised(goldDrift(680, 436, 94, crest), 4, '#7a2c08');
  return light.define + clipped(rect(0, 0, 658, 430, '#ffffff', 18), inside);
}

/** As many stars as the pack is good. */
function stars(count: number) {
  // One star of the ring; n runs from 0 to count - 1.
  const star = (n: number): Svg => {
    // Taking off a quarter turn puts star 0 on top. With a count of 2 the stars stand at 22, 10
    // and 22, 34; with 5 they are 72 degrees apart.
    const turn = (2 * Math.PI * n) / count - Math.PI / 2;
    // A single star stays in the middle, where the angle has no effect. Several sit 12 out with a
    // radius of 10, together 22, half of the picture's 44, so no point is cut off.
    const reach = count > 1 ? 12 : 0;
    // The lone star has room to be larger, 18 against 10. The inner radius is 5 for both, which
    // gives the lone one the slimmer points.
    return polygon(
      starPoints(22 + reach * Math.cos(turn), 22 + reach * Math.sin(turn), count > 1 ? 10 : 18, 5),
      '#ffe08a',
    );
  };
  // The count is 1 to 5 here, from stage + 1. The size is the same 44 that the icons for these
  // stages get.
  return picture(44, 44, () => Array.from({ length: count }, (_, n) => star(n)).join(''));
}
