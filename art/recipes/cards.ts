/*
 * Composes the pictures of the privilege cards and of the growth fund as SVG strings. Small
 * builders (`face`, `medal`, `lit` with `benefit` and `share`) turn a colour and a few choices
 * into a recipe, while the vault and the price tag are drawn once by hand. Within a picture the
 * order of the joined strings is the order of painting, so what comes later covers what came
 * before. A gradient is used in two halves: its `define` must be in the output wherever its `fill`
 * is used.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { css, mix, palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { armWith, person, type Person } from '../people/person.ts';
import { sunburst } from '../paint/sunburst.ts';
import { goldDrift } from '../scenery/treasure.ts';
import { figures, lettering } from '../paint/letters.ts';
import { beams, coinStack, faced, shine, softShadow } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  type Point,
  polygon,
  rect,
  starPoints,
  type Svg,
  path,
} from '../paint/svg.ts';
import { field } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const GOLD = palette.yellow;
const sparkle = (x: number, y: number, size: number): Svg => polygon(starPoints(x, y, size, size / 3.5, 4), '#fff6cf');

/** A bank card that fills its picture: metal in the light and waves, and before it somebody who has all that it brings. */
const face = (
  colour: string,
  [width, height]: readonly [number, number],
  who: Person,
  held: string,
  deep = shade(colour, 0.52),
): Recipe =>
  picture(width, height, () => {
    // The figure's scale and place follow from the picture's height, so cards of other sizes keep
    // the same composition. At 658 by 320 the scale is 326.4 / 440, about 0.74, and the figure's
    // origin is (389.2, 16); at 580 by 240 they are about 0.56 and (378.4, 12).
    const size = (height * 1.02) / 440;
    const [left, top] = [width - 0.84 * height, height * 0.05];
    const metal = gradient(
      [
        [0, shade(colour, 0.5)],
        [0.5, shade(colour, 0.92)],
        [1, mix(colour, '#ffffff', 0.25)],
      ],
      'across',
    );
    const rim = gradient(
      [
        [0, '#fff6c4'],
        [0.45, mix(colour, '#ffd977', 0.6)],
        [1, shade(colour, 0.6)],
      ],
      'across',
    );
    // Four rings about one centre, with radii 90, 152, 214 and 276. They do not grow with the
    // card; what passes its edge is cut off by the clip at the end.
    const waves = [0, 1, 2, 3].map((n) =>
      circle(width * 0.8, height * 0.5, 90 + n * 62, 'none', { stroke: '#ffffff', 'stroke-width': 3, opacity: 0.14 }),
    );
    const light: Point = [width * 0.78, height * 0.48];
    // What it is worth stands there, in gold.
    const calm = gradient(
      [
        [0, deep, 0.95],
        [0.42, deep, 0.85],
        [0.68, deep, 0],
      ],
      'right',
    );
    // The dark `calm` goes over metal, waves and beams but under the sparkles and the figure, so
    // it quiets the ground for lettering without dimming the person. It is nearly solid at the
    // left and has faded out at 0.68 of the way. The figure's own `holds` and `gesture` are
    // cleared because the arm with the gift is drawn apart by `armWith`, a little larger; its
    // offsets are multiplied by `size` to stay with the body.
    const inside = [
      rect(0, 0, width, height, metal.fill),
      ...waves,
      beams(light, width * 0.75, 20, '#fff6cf', 0.2),
      shine(...light, height * 0.72, '#fff3c4', 0.75),
      rect(0, height - 56, width, 44, '#000000', 0, { opacity: 0.22 }),
      rect(0, 0, width, height * 0.3, '#ffffff', 0, { opacity: 0.07 }),
      rect(0, 0, width, height, calm.fill),
      sparkle(width * 0.55, 40, 12) + sparkle(width - 26, height * 0.3, 14) + sparkle(width * 0.95, 46, 9),
      raised(
        at(left, top, person({ ...who, holds: undefined, gesture: undefined, turn: -1, tilt: -5, look: 0.8 }), size) +
          at(left - 64 * size, top - 52 * size, armWith(who, held), size * 1.15),
        7,
        shade(colour, 0.3),
      ),
    ];
    // The rim is a full rect beneath, and the clipped inside leaves 4 units of it free at the top
    // and sides and 5 at the bottom. All three definitions stand before the shapes that use them.
    return (
      metal.define +
      calm.define +
      rim.define +
      rect(0, 0, width, height, rim.fill, 26) +
      clipped(rect(4, 4, width - 8, height - 9, '#ffffff', 22), inside.join(''))
    );
  });

/** How many days it lasts, on a medal. */
const medal = (colour: string, days: string): Recipe =>
  picture(230, 230, () => {
    const glass = gradient(
      [
        [0, shade(colour, 1.15)],
        [1, shade(colour, 0.5)],
      ],
      'across',
    );
    // Each disc is smaller than the last, so a ring of every layer stays visible, and the brown
    // star lies 6 lower than the gold one to give thickness. The lettering shrinks with the length
    // of the text: '7' gets 104, '30' gets 84 and '365' gets 64.
    return (
      polygon(starPoints(115, 119, 110, 96, 24), '#7a4606') +
      faced(GOLD, 'across', (fill) => polygon(starPoints(115, 113, 110, 96, 24), fill)) +
      circle(115, 113, 92, '#fff0a8') +
      faced(GOLD, 'across', (fill) => circle(115, 115, 90, fill)) +
      circle(115, 115, 79, shade(colour, 0.4)) +
      glass.define +
      circle(115, 117, 77, glass.fill) +
      ellipse(104, 72, 52, 26, '#ffffff', { opacity: 0.2 }) +
      lettering(days, 115, 115, 124 - 20 * days.length, '#fff6cf', shade(colour, 0.4))
    );
  });

/**
 * Stacks stand 62 apart, which is twice the 31 passed for each. With `left` 66 and three heights
 * they are placed at 66, 128 and 190.
 */
const coins = (left: number, bottom: number, heights: number[]): Svg =>
  heights.map((high, n) => coinStack(left + n * 62, bottom + 14, high, 31)).join('');

/** The vault: its round door stands open, and the fund's cash lies before it. */
const vault = picture(
  690,
  900,
  () => {
    const wall = gradient(
      [
        [0, '#0f2a48'],
        [0.4, '#2f6f9f'],
        [1, '#122f4e'],
      ],
      'down',
    );
    const floor = gradient([
      [0, '#2f78b8'],
      [1, '#163f6e'],
    ]);
    // Sixteen rivets at steps of 22.5 degrees on a circle of radius 118, which keeps them on the
    // ring between the door's edge at 138 and the inner disc at 104. Since y grows downwards, n =
    // 0 lies at the right, (463, 196), and n = 4 at the bottom, (345, 314).
    const rivets = Array.from({ length: 16 }, (_, n) => {
      const turn = (n / 16) * 2 * Math.PI;
      const [x, y] = [345 + 118 * Math.cos(turn), 196 + 118 * Math.sin(turn)];
      return circle(x + 1, y + 2, 7, '#2b4a63') + circle(x, y, 6.5, '#eef6fb') + circle(x - 1.5, y - 2, 2.4, '#ffffff');
    });
    // Nine columns by four rows. Box 10, for instance, is column 1 of row 1 and begins at (82,
    // 90); the last column ends at 684, just inside the width of 690.
    const boxes = Array.from({ length: 36 }, (_, n) => {
      const [x, y] = [6 + (n % 9) * 76, 8 + Math.floor(n / 9) * 82];
      return (
        faced('#2a6390', 'across', (fill) => rect(x, y, 70, 76, fill, 8, { 'fill-opacity': 0.5 })) +
        circle(x + 54, y + 38, 5, '#d9b45c', { 'fill-opacity': 0.5 })
      );
    });
    // Painted from the back wall forwards. The opening's dark disc comes before its clipped beams
    // and the money bag, and the floor comes after the gold, so that it hides whatever hangs below
    // y = 426; the gold strip then covers the seam. The drift's function gives -28 in the middle
    // and 62 at x = 0 and x = 690. `Math.abs` is needed there, as a negative base with the power
    // 1.5 would give NaN.
    const inside = [
      rect(0, 0, 690, 900, wall.fill),
      ...boxes,
      shine(345, 196, 330, '#ffe08a', 0.6),
      softShadow(345, 340, 360, 0.7, '#04101e'),
      faced('#8fb2c9', 'across', (fill) => circle(345, 196, 138, fill)),
      circle(345, 196, 104, '#5d8199'),
      ...rivets,
      circle(345, 196, 100, '#0a1d30'),
      clipped(circle(345, 196, 98, '#000000'), beams([345, 196], 190, 18, '#ffe08a', 0.5)),
      shine(345, 196, 112, '#ffe08a', 1),
      icon('money-bag', 263, 106, 164),
      coins(66, 346, [4, 7, 5]) + coins(502, 346, [6, 8, 4]),
      raised(
        // What is ready to collect is written between the drifts.
        goldDrift(716, 434, 66, (x) => 90 * (Math.abs(x - 345) / 345) ** 1.5 - 28),
        5,
        '#04101e',
      ),
      floor.define + rect(0, 426, 690, 474, floor.fill),
      rect(0, 422, 690, 12, GOLD) + rect(0, 432, 690, 5, '#8a4a04'),
      sparkle(170, 110, 16) + sparkle(528, 90, 20) + sparkle(560, 230, 12),
    ];
    return wall.define + clipped(rect(0, 0, 690, 900, '#ffffff', 18), inside.join(''));
  },
  { alone: true },
);

const HERO = [658, 320] as const;

/** A window in the light of its colour, and paper below for words. */
function lit(width: number, height: number, sill: number, colour: string, inside: Svg): Svg {
  const window = gradient(
    [
      [0, mix(colour, '#ffffff', 0.8)],
      [0.6, mix(colour, '#ffffff', 0.15)],
      [1, shade(colour, 0.86)],
    ],
    'radial',
  );
  // The paper ends 7 above the bottom and shows the coloured edge beneath it. The shaded rect is 4
  // taller than the window, which leaves a thin ledge under the pane. `inside` is clipped to the
  // pane, so callers may let things run past the sill: a sill of 112 shows y from 6 to 118.
  return (
    window.define +
    rect(0, 4, width, height - 4, shade(colour, 0.42), 24) +
    rect(0, 0, width, height - 7, '#fffaf0', 24) +
    rect(6, 6, width - 12, sill + 4, shade(colour, 0.68), 19) +
    clipped(
      rect(6, 6, width - 12, sill, '#000000', 19),
      rect(6, -sill * 0.4, width - 12, sill * 1.8, window.fill) +
        sunburst(width / 2, sill * 0.6, width * 0.7, '#ffffff', 0.5, 18) +
        inside,
    )
  );
}

/** One of the things that a card brings. */
const benefit = (colour: string, main: string, [left, right]: readonly [string, string]): Recipe =>
  picture(324, 190, () =>
    lit(
      324,
      190,
      112,
      colour,
      goldDrift(330, 122, 12, (x) => 4 + 20 * Math.exp(-(((x - 162) / 90) ** 2))) +
        raised(icon(left, 54, 46, 66) + icon(right, 206, 46, 66) + icon(main, 106, 4, 112), 5, shade(colour, 0.3)),
    ),
  );

/** The same of the day's card, which says how much of it. */
const share = (colour: string, main: string, more = ''): Recipe =>
  picture(278, 158, () =>
    lit(278, 158, 90, colour, raised(icon(main, 20, 7, 86) + (more && icon(more, 74, 46, 46)), 5, shade(colour, 0.3))),
  );

/**
 * The keys are the names under which the pictures are asked for, so renaming one changes what the
 * set offers. The comma has the digits' height of 67 and their size of 57 but a narrower picture,
 * so that it can stand in a row with them. A card's medal and its `face` take the same palette
 * colour, and both must change together to keep them matched.
 */
export const privilegeCards = pictures('FPrivilege', {
  FActivity_YearAndMonth_MonthCard_png: face(palette.orange, HERO, eventHosts.dealer, 'wrapped-gift', '#8c2f12'),
  FActivity_YearAndMonth_WeekCard_png: face(palette.blue, HERO, eventHosts.surfer, 'orange-gift'),
  FActivity_YearAndMonth_YearCard_png: face(palette.violet, HERO, eventHosts.heiress, 'wrapped-gift'),
  FPrivilege_Day_png: face(shade(palette.green, 0.7), [580, 240], eventHosts.winner, 'wrapped-gift'),
  FActivity_YearAndMonth_Month_png: medal(palette.orange, '30'),
  FActivity_YearAndMonth_Week_png: medal(palette.blue, '7'),
  FActivity_YearAndMonth_Year_png: medal(palette.violet, '365'),
  ...figures((digit) => `FActivity_YearAndMonth_Num${digit}_png`, [53, 67], 57, GOLD, palette.yellowText),
  FPrivilege_Fund_png: vault,
  FActivity_YearAndMonth_NumComma_png: picture(24, 67, () => lettering(',', 12, 33, 57, GOLD, palette.yellowText)),
  FPrivilege_Line1_png: benefit('#ffa51f', 'coin', ['coin', 'coin']),
  FPrivilege_Line2_png: benefit('#ee5470', 'wrapped-gift', ['coin', 'silver-coin']),
  FPrivilege_Line3_png: benefit('#3f95e8', 'bank', ['dollar-banknote', 'money-bag']),
  FPrivilege_Line4_png: benefit('#2fae84', 'stopwatch', ['dollar-banknote', 'dollar-banknote']),
  FPrivilege_Day1_png: share('#ffa51f', 'coin'),
  FPrivilege_Day2_png: share('#ee5470', 'coin', 'blue-lock'),
  FPrivilege_Day3_png: share('#3f95e8', 'silver-coin'),
  FPrivilege_Day4_png: share('#2fae84', 'dollar-banknote'),
  FPrivilege_Plate_png: field('#17406e', 20, { border: '#8fd0ff', borderWidth: 4 }),
  /** A price hangs on its string: the figures have room from 52 on. */
  FPrivilege_Price_png: picture(
    150,
    92,
    () => {
      const tag = 'M30 4H132Q146 4 146 18V68Q146 82 132 82H30L6 54Q0 43 6 32Z';
      // The string's hole is two circles on one centre, a dark one and a smaller light one,
      // painted last so that they lie over the tag and its inner line.
      return (
        raised(moulded(path(tag, '#e8304e'), 7, '#6b0620'), 5) +
        path('M36 12H130Q138 12 138 20V66Q138 72 130 72H36L17 50Q12 43 17 36Z', 'none', {
          stroke: '#ff9aa8',
          'stroke-width': 3,
        }) +
        circle(31, 43, 10, '#6b0620') +
        circle(31, 43, 6.5, '#fff3d6')
      );
    },
    { grid: [56, 30, 66, 20] },
  ),
  /** What stands on it leads to a card. */
  FPrivilege_Buy_png: picture(
    124,
    58,
    () =>
      rect(0, 4, 124, 54, '#8a4a04', 22) +
      faced(GOLD, 'down', (fill) => rect(0, 0, 124, 52, fill, 22)) +
      rect(14, 5, 96, 8, '#ffffff', 4, { opacity: 0.5 }),
  ),
});

/**
 * The resting tab takes its colour from the interface's own `tones`, so a change of the amber
 * there reaches this picture too; the chosen tab uses the paint palette's yellow.
 */
export const growthFund = pictures('FGrowthFund', {
  FGrowthFund_Poster_png: hosted('#35a060', eventHosts.farmer, ['potted-plant', 'coin'], ['seedling', 'potted-plant']),
  FGrowthFund_Tab_png: field(css(tones.Amber.head), 14),
  FGrowthFund_TabOn_png: field(palette.yellow, 14),
});
