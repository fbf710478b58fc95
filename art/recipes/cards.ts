import { tones } from '../../src/ui/skins/tones.ts';
import { css, mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { figures, lettering } from '../paint/letters.ts';
import { poster } from '../paint/poster.ts';
import { circle, clipped, ellipse, gradient, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const GOLD = palette.yellow;
const sparkle = (x: number, y: number, size: number): Svg => polygon(starPoints(x, y, size, size / 3.5, 4), '#fff6cf');

/** A bank card that fills its picture: waves of light, the magnetic stripe and the chip. */
const face = (colour: string, width: number, height: number): Recipe =>
  picture(width, height, () => {
    const ground = gradient(
      [
        [0, shade(colour, 0.6)],
        [0.6, colour],
        [1, mix(colour, '#ffffff', 0.3)],
      ],
      'right',
    );
    const waves = [0, 1, 2, 3].map((n) =>
      circle(width * 0.86, height * 0.55, 90 + n * 62, 'none', { stroke: '#ffffff', 'stroke-width': 3, opacity: 0.16 }),
    );
    const inside = [
      rect(0, 0, width, height, ground.fill),
      ...waves,
      rect(0, height - 56, width, 44, '#000000', 0, { opacity: 0.16 }),
      sparkle(width * 0.62, 40, 12) + sparkle(width - 36, height - 84, 14),
    ];
    return ground.define + clipped(rect(0, 0, width, height, '#ffffff', 26), inside.join(''));
  });

/** How many days it lasts, on a medal. */
const medal = (colour: string, days: string): Recipe =>
  picture(
    230,
    230,
    () =>
      polygon(starPoints(115, 115, 112, 98, 24), shade(GOLD, 0.8)) +
      circle(115, 115, 94, GOLD) +
      circle(115, 115, 80, shade(colour, 0.72)) +
      circle(115, 115, 80, 'none', { stroke: '#ffffff', 'stroke-width': 3, opacity: 0.6 }) +
      lettering(days, 115, 115, 124 - 20 * days.length, '#fff6cf', shade(colour, 0.45)),
  );

function coins(left: number, bottom: number, heights: number[]): Svg {
  const coin = (x: number, y: number): Svg =>
    ellipse(x, y + 7, 30, 13, shade(GOLD, 0.7)) + ellipse(x, y, 30, 13, GOLD) + ellipse(x, y, 19, 7, shade(GOLD, 1.35));
  return heights
    .map((high, n) => Array.from({ length: high }, (_, one) => coin(left + n * 62, bottom - one * 12)).join(''))
    .join('');
}

/** The vault: its round door stands open, and the fund's cash lies before it. */
const vault = picture(
  690,
  900,
  () => {
    const wall = gradient(
      [
        [0, '#12304f'],
        [0.45, '#2a6390'],
        [1, '#17395c'],
      ],
      'down',
    );
    const rivets = Array.from({ length: 16 }, (_, n) => {
      const turn = (n / 16) * 2 * Math.PI;
      return circle(345 + 118 * Math.cos(turn), 196 + 118 * Math.sin(turn), 6, '#d5e6f1');
    });
    const inside = [
      rect(0, 0, 690, 900, wall.fill),
      ...[0, 1, 2, 3, 4].map((n) => rect(0, 84 + n * 84, 690, 3, '#ffffff', 0, { opacity: 0.06 })),
      circle(345, 196, 156, '#ffffff', { opacity: 0.08 }),
      circle(345, 196, 134, '#6f94aa'),
      ...rivets,
      circle(345, 196, 102, '#0e2740'),
      circle(345, 196, 94, '#ffd977', { opacity: 0.28 }),
      icon('money-bag', 277, 118, 136),
      coins(66, 322, [4, 7, 5]) + coins(502, 322, [6, 8, 4]),
      rect(0, 338, 690, 562, '#0c2238', 0, { opacity: 0.42 }),
      sparkle(170, 110, 16) + sparkle(528, 90, 20) + sparkle(560, 230, 12),
    ];
    return wall.define + clipped(rect(0, 0, 690, 900, '#ffffff', 18), inside.join(''));
  },
  { alone: true },
);

export const privilegeCards = pictures('FPrivilege', {
  FActivity_YearAndMonth_MonthCard_png: face(palette.orange, 658, 320),
  FActivity_YearAndMonth_WeekCard_png: face(palette.blue, 658, 320),
  FActivity_YearAndMonth_YearCard_png: face(palette.violet, 658, 320),
  FPrivilege_Day_png: face(shade(palette.green, 0.85), 580, 180),
  FActivity_YearAndMonth_Month_png: medal(palette.orange, '30'),
  FActivity_YearAndMonth_Week_png: medal(palette.blue, '7'),
  FActivity_YearAndMonth_Year_png: medal(palette.violet, '365'),
  ...figures((digit) => `FActivity_YearAndMonth_Num${digit}_png`, [53, 67], 57, GOLD, palette.yellowText),
  FPrivilege_Fund_png: vault,
  FPrivilege_Line1_png: iconPicture('coin', 64),
  FPrivilege_Line2_png: iconPicture('wrapped-gift', 64),
  FPrivilege_Line3_png: iconPicture('bank', 64),
  FPrivilege_Line4_png: iconPicture('stopwatch', 64),
  FPrivilege_Plate_png: field('#1f4b73', 16, { border: '#5d9bc4' }),
});

export const growthFund = pictures('FGrowthFund', {
  FGrowthFund_Poster_png: poster(
    shade(palette.green, 0.85),
    () =>
      icon('seedling', 418, 104, 62) +
      icon('potted-plant', 478, 76, 92) +
      icon('deciduous-tree', 548, 18, 104) +
      icon('coin', 600, 128, 50) +
      icon('coin', 562, 140, 40),
  ),
  FGrowthFund_Tab_png: field(css(tones.Amber.head), 14),
  FGrowthFund_TabOn_png: field(palette.yellow, 14),
});
