import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { cloud, skyline } from '../paint/scenes.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  topRounded,
} from '../paint/svg.ts';
import { field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, orange, red, yellow } = palette;
const [MARBLE, SHADOW, GOLD] = ['#fbf7ee', '#d9cfba', '#f2b632'];

/** A seat: a light head for the title, a band for the name and a light foot. Only its width stretches. */
const card = (colour: string, band = colour): Recipe =>
  picture(
    138,
    244,
    () =>
      rect(0, 5, 138, 239, shade(colour, 0.68), 18) +
      rect(0, 0, 138, 239, colour, 18) +
      rect(4, 4, 130, 231, shade(colour, 1.82), 14) +
      rect(4, 128, 130, 48, band),
    { grid: [30, 60, 78, 40] },
  );

const headFrame = (colour: string): Recipe =>
  picture(
    92,
    92,
    () =>
      rect(0, 2, 92, 90, shade(colour, 0.7), 20) + rect(0, 0, 92, 89, colour, 20) + rect(5, 5, 82, 79, '#ffffff', 16),
    { grid: inner(92, 92, 26) },
  );

const roundSign = (colour: string, thing: string): Recipe =>
  picture(
    44,
    44,
    () =>
      lit(circle(22, 23, 21, shade(colour, 0.7)) + circle(22, 21, 21, colour), 0, 0, 44) +
      circle(22, 21, 16, '#ffffff') +
      icon(thing, 9, 8, 26),
  );

const stamp = (colour: string, thing: string): Recipe =>
  picture(64, 64, () =>
    group(
      polygon(starPoints(32, 32, 31, 26, 16), colour) + circle(32, 32, 22, '#ffffff') + icon(thing, 15, 15, 34),
      'rotate(-14 32 32)',
    ),
  );

const column = (x: number, y: number, height: number, width = 26): Svg =>
  rect(x, y, width, height, MARBLE) +
  rect(x + width * 0.66, y, width * 0.34, height, SHADOW, 0, { opacity: 0.6 }) +
  rect(x - 4, y, width + 8, 9, MARBLE, 2) +
  rect(x - 4, y + height - 9, width + 8, 9, MARBLE, 2);

const flag = (x: number, y: number, colour: string): Svg =>
  rect(x, y, 3, 46, '#8a7b62') + path(`M${x + 3} ${y + 2}q10 -5 18 0t18 0v20q-10 5 -18 0t-18 0Z`, colour);

const tree = (x: number, y: number): Svg =>
  rect(x - 3, y, 6, 24, '#8a6240') + circle(x, y - 8, 22, '#4fae5b') + circle(x - 7, y - 14, 13, '#68c46e');

/** The town hall from the front. Its two doors are pictures of their own, for they are buttons. */
function hall(width: number, height: number): Svg {
  const middle = width / 2;
  const front =
    circle(middle, 62, 44, GOLD) +
    rect(middle - 3, 4, 6, 18, shade(GOLD, 0.8), 3) +
    rect(48, 112, width - 96, height - 130, '#eadfc8') +
    polygon(
      [
        [34, 104],
        [middle, 44],
        [width - 34, 104],
      ],
      MARBLE,
    ) +
    polygon(
      [
        [130, 98],
        [middle, 56],
        [width - 130, 98],
      ],
      '#eadfc8',
    ) +
    icon('balance-scale', middle - 18, 61, 36) +
    rect(28, 102, width - 56, 16, MARBLE, 4) +
    rect(48, 118, width - 96, 6, SHADOW) +
    [52, middle - 32, middle + 6, width - 78].map((x) => column(x, 118, height - 142)).join('') +
    rect(24, height - 26, width - 48, 13, MARBLE) +
    rect(0, height - 13, width, 13, SHADOW);
  const around =
    flag(60, 52, blue) + flag(width - 100, 56, green) + tree(14, height - 46) + tree(width - 14, height - 46);
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    skyline(width, height) + lit(around, 0, 0, width, 50) + lit(front, 0, 0, width, 90),
  );
}

const door = (colour: string, thing: string): Recipe =>
  picture(190, 172, () => {
    const leaf = (x: number): Svg => rect(x, 64, 62, 96, shade(colour, 1.18), 8);
    return (
      lit(
        topRounded(0, 0, 190, 172, GOLD, 70) +
          topRounded(8, 8, 174, 164, shade(colour, 0.8), 63) +
          topRounded(14, 14, 162, 158, colour, 58) +
          leaf(26) +
          leaf(102) +
          circle(95, 62, 46, shade(colour, 0.62)) +
          circle(95, 60, 44, shade(colour, 1.75)),
        0,
        0,
        190,
      ) + icon(thing, 59, 24, 72)
    );
  });

/** Four terraces under a dome, each wider than the one above: the seats stand on them. */
function terraces(width: number, height: number): Svg {
  const middle = width / 2;
  const storey = (top: number, span: number): Svg => {
    const left = middle - span / 2;
    const count = Math.round(span / 74);
    const columns = Array.from({ length: count + 1 }, (_, n) =>
      column(left + 10 + (n * (span - 42)) / count, top + 16, 258, 22),
    );
    return (
      rect(left + 6, top + 10, span - 12, 268, '#e3d6bb') +
      columns.join('') +
      rect(left - 8, top, span + 16, 18, MARBLE, 4) +
      rect(left - 8, top + 14, span + 16, 5, GOLD)
    );
  };
  const palace =
    ellipse(middle, 170, 190, 168, GOLD) +
    ellipse(middle - 26, 160, 150, 146, shade(GOLD, 1.25)) +
    rect(middle - 196, 170, 392, 110, '#e3d6bb') +
    [-190, -150, 128, 168].map((x) => column(middle + x, 176, 100, 22)).join('') +
    rect(middle - 204, 162, 408, 16, MARBLE, 4) +
    flag(middle - 236, 230, red) +
    flag(middle + 228, 230, blue) +
    tree(50, 528) +
    tree(width - 50, 528) +
    storey(274, 490) +
    storey(550, width - 40) +
    storey(826, width) +
    rect(0, height - 22, width, 22, SHADOW);
  return at(96, 96, cloud(), 0.9) + at(width - 90, 190, cloud(), 0.7) + lit(palace, 0, 0, height, 90);
}

/** A seat that nobody holds. */
const armchair =
  rect(27, 90, 10, 14, '#8a5a1c', 3) +
  rect(77, 90, 10, 14, '#8a5a1c', 3) +
  rect(29, 12, 56, 70, GOLD, 24) +
  rect(35, 18, 44, 64, '#d6405a', 19) +
  [
    [46, 34],
    [68, 34],
    [57, 44],
    [46, 54],
    [68, 54],
  ]
    .map(([x, y]) => circle(x, y, 2.5, GOLD))
    .join('') +
  rect(28, 66, 58, 18, '#ee6b80', 8) +
  rect(24, 80, 66, 14, GOLD, 5) +
  rect(17, 54, 17, 40, '#b52f4a', 8) +
  rect(80, 54, 17, 40, '#b52f4a', 8);

export const elections = pictures('FOfficial_2', {
  FOfficial_Bg_Gray_png: card('#a9b6bf', '#d5dee4'),
  FOfficial_Bg_Yellow_png: card(yellow, '#f5a623'),
  FOfficial_Bg_Red_png: card(red),
  FOfficial_Bg_Blue_png: card(blue),
  FOfficial_SavvyBg0_png: headFrame('#a9b6bf'),
  FOfficial_SavvyBg1_png: headFrame(blue),
  FOfficial_SavvyBg4_png: headFrame(orange),
  FOfficial_SavvyBg5_png: headFrame(red),
  FOfficial_headBg_vote_png: picture(114, 114, () =>
    clipped(rect(0, 0, 114, 114, '#000000', 20), rect(0, 0, 114, 114, palette.inset) + armchair),
  ),
  FOfficial_tanhezhong_png: stamp('#d6294a', 'balance-scale'),
  FOfficial_public_vote_png: stamp(palette.violet, 'megaphone'),
  FOfficial_HintCapital_png: roundSign(green, 'money-bag'),
  FOfficial_HintVote_png: roundSign(orange, 'ballot-box-with-ballot'),
  FOfficial_HintStand_png: roundSign(yellow, 'raised-hand'),
  FOfficial_Mine_png: picture(
    40,
    46,
    () => path('M2 0H38V44L20 34L2 44Z', green) + polygon(starPoints(20, 18, 13, 6), '#ffffff'),
  ),
  FOfficial_ClanHead5_png: iconPicture('shield', 24),
  FOfficial_BallotBox_png: iconPicture('ballot-box-with-ballot', 120),
  FOfficial_Medal_png: iconPicture('sports-medal', 56),
  FOfficial_Term_png: iconPicture('hourglass-not-done', 48),
  FOfficial_Privilege_png: iconPicture('crown', 72),
  FOfficial_Place_png: iconPicture('trophy', 48),
  FOfficial_Plaque_png: field(palette.plate, 16),
  /** With the square that the palace stands on. */
  FOfficial_Sky_png: picture(
    64,
    360,
    () => {
      const sky = gradient([
        [0, '#6fc0ee'],
        [0.5, '#d4eefb'],
      ]);
      const square = rect(0, 230, 64, 130, SHADOW) + rect(0, 290, 64, 3, MARBLE) + rect(0, 330, 64, 4, MARBLE);
      return sky.define + clipped(rect(0, 0, 64, 360, '#000000', 16), rect(0, 0, 64, 360, sky.fill) + square);
    },
    { grid: [20, 20, 24, 200] },
  ),
  FOfficial_Terraces_png: picture(720, 1116, () => terraces(720, 1116), { alone: true }),
});

export const townHall = pictures('FOfficial_1', {
  FOfficial_Hall_png: picture(658, 330, () => hall(658, 330)),
  FOfficial_TradeDoor_png: door(blue, 'briefcase'),
  FOfficial_RegionalDoor_png: door(green, 'cityscape'),
  FOfficial_News_png: iconPicture('loudspeaker', 40),
});
