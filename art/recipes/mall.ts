import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, item } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const WIDTH = 658;
const GOLD = palette.yellow;

const sparkle = (x: number, y: number, size: number): Svg => polygon(starPoints(x, y, size, size / 3.5, 4), '#fff6cf');

function backdrop(height: number, colour: string, inside: () => Svg): Recipe {
  return picture(WIDTH, height, () => {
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

function awning(colour: string): Svg {
  const width = WIDTH / 14;
  const stripe = (n: number): Svg =>
    rect(n * width, -16, width, 56, '#000', 20, { opacity: 0.18 }) +
    rect(n * width, -22, width, 56, n % 2 ? '#fff8ec' : colour, 20);
  return Array.from({ length: 14 }, (_, n) => stripe(n)).join('');
}

const shopFront = (wall: string, stripes: string, large: string, small: string): Recipe =>
  backdrop(
    160,
    wall,
    () =>
      circle(570, 110, 96, '#fff', { opacity: 0.16 }) +
      icon(large, 536, 46, 108) +
      icon(small, 478, 84, 70) +
      sparkle(506, 62, 12) +
      awning(stripes),
  );

function stack(x: number, bottom: number, coins: number): Svg {
  const coin = (y: number): Svg =>
    ellipse(x, y + 5, 19, 9, shade(GOLD, 0.72)) + ellipse(x, y, 19, 9, GOLD) + ellipse(x, y, 12, 5, shade(GOLD, 1.3));
  return Array.from({ length: coins }, (_, n) => coin(bottom - 8 * n)).join('');
}

/** Stacks of coins as [x, bottom, height], before whatever holds more of them. */
const pile = (ground: string, stacks: [number, number, number][], behind?: string): Recipe =>
  picture(130, 130, () =>
    [
      rect(0, 0, 130, 130, ground, 20),
      polygon(starPoints(65, 65, 62, 44, 12), '#fff', { opacity: 0.45 }),
      behind ? icon(behind, 21, 6, 88) : '',
      ...stacks.map((one) => stack(...one)),
      sparkle(20, 24, 9) + sparkle(112, 36, 7),
    ].join(''),
  );

export const mall = pictures('FMallShop', {
  FMall_Front_png: shopFront(palette.blue, palette.red, 'shopping-bags', 'wrapped-gift'),
  FMall_Sale_png: shopFront(palette.red, GOLD, 'alarm-clock', 'label'),
  FMall_Vip_png: backdrop(216, shade(palette.violet, 0.75), () =>
    polygon(starPoints(98, 110, 170, 70, 14), '#fff', { opacity: 0.1 }),
  ),
  FMall_Total_png: field(palette.plate, 20),
  FMall_Bubble_png: field('#fffbea', 14, { border: GOLD }),
  FMall_Strike_png: picture(8, 3, () => rect(0, 0, 8, 3, palette.dot)),
  FMall_Tip_png: picture(
    60,
    60,
    () => circle(30, 30, 15, '#fff') + circle(30, 22, 2.6, palette.text) + rect(27.8, 27, 4.4, 13, palette.text, 2),
  ),
  FMall_1_png: pile('#d9eef8', [[65, 84, 3]]),
  FMall_2_png: pile('#d3f0e0', [
    [48, 84, 5],
    [82, 94, 3],
  ]),
  FMall_3_png: pile('#cfe2fb', [
    [65, 82, 7],
    [36, 98, 4],
    [94, 100, 5],
  ]),
  FMall_4_png: pile(
    '#e4dafa',
    [
      [30, 106, 3],
      [100, 106, 4],
    ],
    'money-bag',
  ),
  FMall_5_png: pile(
    '#fcdbe1',
    [
      [26, 104, 6],
      [104, 104, 5],
      [65, 110, 3],
    ],
    'trophy',
  ),
  FMall_6_png: pile(
    '#ffe9b0',
    [
      [22, 98, 7],
      [108, 98, 7],
      [47, 110, 4],
      [84, 110, 4],
    ],
    'crown',
  ),
});

export const discountCards = pictures('FMallCards', {
  Item_9121_png: item('ticket', 'coin'),
  Item_9122_png: item('admission-tickets', 'coin'),
});
