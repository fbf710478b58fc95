import { mix, palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { icon, solid, tinted } from '../paint/icon.ts';
import { figures } from '../paint/letters.ts';
import type { Person } from '../paint/person.ts';
import { beams, faced, framed, shine, softShadow } from '../paint/places.ts';
import { poster } from '../paint/poster.ts';
import { clipped, ellipse, gradient, type Point, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

type Thing = [name: string, x: number, y: number, size: number];

/** A poster whose things lie on each other, the first below. */
const heap = (colour: string, ...things: Thing[]) =>
  poster(colour, () => things.map(([name, x, y, size]) => solid(name, x, y, size)).join(''));

/** From the first days of a company to its best. */
const PACKS: [colour: string, who: Person, things: string[], place: string[]][] = [
  [
    '#2fa56a',
    eventHosts.pupil,
    ['wrapped-gift', 'seedling'],
    ['seedling', 'house-with-garden', 'seedling', 'house-with-garden'],
  ],
  [
    palette.blue,
    eventHosts.inventor,
    ['package', 'rocket'],
    ['convenience-store', 'rocket', 'convenience-store', 'rocket'],
  ],
  [
    '#ee8a1e',
    eventHosts.manager,
    ['money-bag', 'chart-increasing'],
    ['office-building', 'bar-chart', 'office-building', 'bar-chart'],
  ],
  ['#e0484e', eventHosts.broker, ['briefcase', 'gem-stone'], ['hotel', 'racing-car', 'hotel', 'racing-car']],
  ['#7a55d8', eventHosts.president, ['trophy', 'crown'], ['castle', 'crown', 'castle', 'crown']],
];

/** The day's own, bronze, silver and gold. */
const BOXES = [palette.red, '#b8703a', '#93a7b6', '#eeb02c'];
/** By the pack's main item. */
const RUSH = [
  [9024, 'identification-card', 'coin'],
  [9042, 'credit-card', 'coin'],
  [9073, 'scroll', 'glowing-star'],
  [9043, 'ticket', 'gem-stone'],
  [9044, 'crown', 'gem-stone'],
] as const;
const GROUP = [
  ['woman-office-worker-medium-light', 'wrapped-gift'],
  ['briefcase', 'coin'],
  ['racing-car', 'crown'],
] as const;

export const offers = pictures('FOffers', {
  FOffers_First_png: hosted(
    '#e0484e',
    eventHosts.winner,
    ['wrapped-gift', 'money-bag'],
    ['balloon', 'party-popper', 'balloon', 'party-popper'],
  ),
  FOffers_Showroom_png: picture(658, 250, showroom),
  FOffers_Renewal_png: hosted(
    '#ee8a1e',
    eventHosts.courier,
    ['wrapped-gift', 'money-bag'],
    ['delivery-truck', 'package', 'delivery-truck', 'package'],
  ),
  FOffers_Rush_png: heap(palette.red, ['alarm-clock', 400, 20, 62]),
  FOffers_Bag_png: hosted(
    palette.blue,
    eventHosts.heiress,
    ['shopping-bags', 'gem-stone'],
    ['department-store', 'convenience-store', 'department-store', 'convenience-store'],
  ),
  FOffers_Limited_png: hosted(
    '#d8433e',
    eventHosts.tailor,
    ['wrapped-gift', 'hourglass-done'],
    ['label', 'convenience-store', 'label', 'convenience-store'],
  ),
  FOffers_Boxes_png: hosted(
    '#2fa56a',
    eventHosts.seller,
    ['package', 'wrapped-gift'],
    ['convenience-store', 'shopping-cart', 'convenience-store', 'shopping-cart'],
  ),
  FOffers_Group_png: heap('#7654c8'),
  ...Object.fromEntries(
    [palette.green, palette.orange, palette.blue, palette.yellow].map((colour, place) => [
      `FOffers_Box${place + 1}_png`,
      picture(
        150,
        150,
        () =>
          shine(75, 72, 75, colour, 0.75) +
          softShadow(78, 128, 64, 0.5) +
          tinted(icon('wrapped-gift', 18, 16, 114), BOXES[place]) +
          icon('ribbon', 74, 72, 56),
      ),
    ]),
  ),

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
        180,
        180,
        () => shine(90, 84, 90, '#fff3c4', 0.95) + icon(large, 24, 14, 126) + icon(small, 100, 100, 70),
      ),
    ]),
  ),

  FOffers_Loyalty_png: hosted('#17909c', eventHosts.scout, ['trophy', 'gem-stone'], ['crown', 'bank', 'crown', 'bank']),
  FOffers_Stage_png: picture(658, 430, stage),

  ...Object.fromEntries(PACKS.map((pack, stage) => [`FActivity_Gift_Bg${stage}_jpg`, hosted(...pack)])),
  FActivity_Gift_ItemBg_png: prizeTile('#6cc4ff'),
  FActivity_Gift_ItemBg4_png: prizeTile('#ffb92e'),
  FActivity_SuperValuePack_ItemBg_png: prizeTile('#6cc4ff'),
  FActivity_SuperValuePack_ItemBg2_png: prizeTile('#ffb92e'),
  FOffers_Shelf_png: picture(632, 108, () =>
    clipped(rect(0, 0, 632, 108, '#ffffff', 14), sunburst(632, 108, '#ffd77a')),
  ),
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
  GCommonEffect_ItemBack_png: field(palette.card, 18, { border: palette.line }),
});

/** Light that bursts from the middle, and fills so much. */
function sunburst(width: number, height: number, colour: string): Svg {
  const middle: Point = [width / 2, height / 2];
  const light = gradient(
    [
      [0, mix(colour, '#ffffff', 0.85)],
      [1, colour],
    ],
    'radial',
  );
  const far = (turn: number): Point => [middle[0] + width * Math.cos(turn), middle[1] + width * Math.sin(turn)];
  const rays = Array.from({ length: 16 }, (_, n) =>
    polygon([middle, far((n * Math.PI) / 8 - 0.1), far((n * Math.PI) / 8 + 0.1)], '#ffffff', { 'fill-opacity': 0.35 }),
  );
  return light.define + rect(0, 0, width, height, light.fill) + rays.join('');
}

/** A card for one prize: its picture lies in the light, and its name below. */
function prizeTile(colour: string): Recipe {
  return picture(212, 210, () => {
    const glass = gradient(
      [
        [0, '#ffffff'],
        [0.6, mix(colour, '#ffffff', 0.35)],
        [1, colour],
      ],
      'radial',
    );
    const plate = { 'fill-opacity': 0.72 };
    return (
      glass.define +
      rect(2, 82, 208, 126, '#34186e', 18, plate) +
      ellipse(106, 52, 52, 50, '#ffffff') +
      ellipse(106, 52, 47, 45, glass.fill) +
      ellipse(84, 24, 16, 6, '#ffffff', { transform: 'rotate(-30 84 24)' })
    );
  });
}

/** A turntable under lamps; the right is left to words. */
function showroom(): Svg {
  return framed(
    658,
    250,
    faced('#3a2a78', 'across', (fill) => rect(0, 0, 658, 250, fill)) +
      beams([190, -10], 420, 24, '#ffe9a8', 0.22) +
      shine(190, 120, 230, '#ffd98a', 0.85) +
      faced('#221548', 'down', (fill) => rect(0, 176, 658, 80, fill)) +
      softShadow(190, 214, 220, 0.8, '#0c0520') +
      faced(palette.yellow, 'right', (fill) => ellipse(190, 204, 178, 34, fill)) +
      faced('#efe6ff', 'right', (fill) => ellipse(190, 196, 174, 31, fill)) +
      shine(190, 194, 120, '#ffffff', 0.8),
  );
}

/** A present in a burst of light, with a table before it for what it holds. */
function stage(): Svg {
  const light = gradient(
    [
      [0, '#fffbe8'],
      [1, '#ffdf92'],
    ],
    'radial',
  );
  const far = (turn: number): Point => [329 + 500 * Math.cos(turn), 120 + 500 * Math.sin(turn)];
  const rays = Array.from({ length: 16 }, (_, n) =>
    polygon([[329, 120], far((n * Math.PI) / 8), far((n * Math.PI) / 8 + 0.2)], '#ffffff', { 'fill-opacity': 0.5 }),
  );
  const inside =
    rect(0, 0, 658, 430, light.fill) +
    rays.join('') +
    shine(329, 120, 230, '#ffffff', 0.9) +
    faced('#fff0c8', 'down', (fill) => rect(0, 210, 658, 220, fill), 0.94) +
    faced(palette.yellow, 'down', (fill) => rect(0, 208, 658, 12, fill)) +
    softShadow(334, 216, 160, 0.5, '#7a4306') +
    solid('wrapped-gift', 229, 12, 200) +
    icon('sparkles', 150, 40, 84) +
    icon('sparkles', 436, 96, 64);
  return light.define + clipped(rect(0, 0, 658, 430, '#ffffff', 18), inside);
}

/** As many stars as the pack is good. */
function stars(count: number) {
  const star = (n: number): Svg => {
    const turn = (2 * Math.PI * n) / count - Math.PI / 2;
    const reach = count > 1 ? 12 : 0;
    return polygon(
      starPoints(22 + reach * Math.cos(turn), 22 + reach * Math.sin(turn), count > 1 ? 10 : 18, 5),
      '#ffe08a',
    );
  };
  return picture(44, 44, () => Array.from({ length: count }, (_, n) => star(n)).join(''));
}
