/*
 * Paints a festive scene in red and gold, along with the closed packet, the opened one and the
 * buttons that go with it. The background is layered from sky and rays through falling coins to
 * lanterns and heaped treasure. The packets are stacked the same way, pocket over card and trim
 * over pocket, so the order of the parts decides what seems to be inside.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { at, circle, clipped, gradient, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { coinStack, confetti, shine, softShadow } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { packetIcon, weave } from '../scenery/redPacket.ts';
import { button, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [RED, GOLD] = ['#d42f40', '#ffd35c'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** None falls where the words stand. */
const WORDS = { from: 120, to: 270 };

/**
 * The count is an upper limit, since a piece whose y lies between the bounds in WORDS yields an
 * empty string.
 */
const rain = (seed: number, width: number, height: number, count: number): Svg => {
  // One roll serves all pieces, so the order of the calls decides the picture.
  const roll = dice(seed);
  return Array.from({ length: count }, (_, n) => {
    const size = 26 + roll() * 44;
    // The piece's own size is taken off the range first, so with rolls from 0 to 1 it stays within
    // width and height. All rolls are made before the test on WORDS, so a dropped piece does not
    // shift the numbers of those after it.
    const [x, y] = [roll() * (width - size), roll() * (height - size)];
    // Each third piece, beginning with the first, is a packet and the others are coins: of 16
    // pieces, 6 would be packets if none were dropped.
    return y > WORDS.from && y < WORDS.to ? '' : n % 3 ? icon('coin', x, y, size) : packetIcon(x, y, size);
  }).join('');
};

/** They hang at both sides of the words. */
const lanterns = (): Svg =>
  [
    [236, -8, 118],
    [646, -8, 118],
  ]
    .map(
      ([x, y, size]) => shine(x + size / 2, y + size / 2, size, '#ffcf6a', 0.7) + icon('red-paper-lantern', x, y, size),
    )
    .join('');

/** Gold lies heaped in both corners, clear of the button. */
const treasure = (): Svg => {
  // Each entry holds x, y and the number of coins. The right heap mirrors the left about x = 500,
  // as 150 and 850 do, so a stack moved on one side needs its partner moved too.
  const heap = [
    [150, 1318, 5],
    [216, 1330, 3],
    [276, 1334, 1],
    [850, 1318, 5],
    [784, 1330, 3],
    [724, 1334, 1],
  ].map(([x, y, count]) => coinStack(x, y, count, 40));
  // The shadows come first, so that coins and packets lie on top of them.
  return (
    softShadow(210, 1326, 150, 0.6, '#3a000c') +
    softShadow(790, 1326, 150, 0.6, '#3a000c') +
    heap.join('') +
    packetIcon(196, 1206, 100) +
    packetIcon(716, 1206, 100)
  );
};

/** The pocket's paper: lucky clouds, darker than the red around them. */
const woven = (x: number, y: number, size: number): Svg => at(x, y, weave, size);

const cross = (middle: number): Svg => {
  // The arms scale with the button: a middle of 32 gives a reach of 10.88, hence lines from 21.12
  // to 42.88.
  const reach = middle * 0.34;
  // A turn of 1 runs down to the right, and -1 flips the line upwards.
  const line = (turn: number): Svg =>
    stroke(
      [
        [middle - reach, middle - reach * turn],
        [middle + reach, middle + reach * turn],
      ],
      '#ffffff',
      8,
      { 'stroke-linecap': 'round' },
    );
  return line(1) + line(-1);
};

export const redWarsGround = pictures(
  'FRedWarsGround',
  {
    // Wider than the screen: on a low one the whole scene shrinks to its height.
    FRedWars_Ground_png: picture(
      1000,
      1334,
      () => {
        const sky = gradient([
          [0, '#a3122f'],
          [0.5, '#e0413c'],
          [1, '#8c0f2c'],
        ]);
        // The rain is given a height of 900 in a scene of 1334, which keeps it above the treasure.
        // Rays and halo share the centre (500, 640), close to the brightest part of the sky at
        // half height.
        return (
          sky.define +
          rect(0, 0, 1000, 1334, sky.fill) +
          sunburst(500, 640, 980, '#ffb04a', 0.42, 20) +
          halo(500, 640, 560, '#ffd26a', 0.95) +
          rain(6, 1000, 900, 16) +
          lanterns() +
          treasure()
        );
      },
      { alone: true },
    ),
  },
  { scale: 1 },
);

/**
 * In both packets the curved seam is stroked twice, 13 wide in brown and 8 in gold, which leaves a
 * dark edge of 2.5 on either side. The closed packet's seal is centred at (280, 238), as is its
 * coin, and covers the lowest point of the flap. In the opened one the card reaches down to 530
 * while the pocket's edge dips to 478 in the middle; painted later, the pocket hides the card's
 * foot.
 */
export const redWars = pictures('FRedWars', {
  FRedWars_Packet_png: picture(
    560,
    690,
    () =>
      moulded(rect(10, 6, 540, 676, RED, 44), 14, '#4a0014') +
      woven(14, -36, 7.4) +
      rect(26, 22, 508, 642, 'none', 32, { stroke: GOLD, 'stroke-width': 4, 'stroke-opacity': 0.8 }) +
      raised(
        moulded(path('M10 50 Q10 6 54 6 H506 Q550 6 550 50 V190 Q280 380 10 190 Z', '#f2545a'), 14, '#7a0420'),
        16,
        '#3a000c',
        0.6,
      ) +
      path('M14 190 Q280 374 546 190', 'none', { stroke: '#a8600a', 'stroke-width': 13 }) +
      path('M14 190 Q280 374 546 190', 'none', { stroke: GOLD, 'stroke-width': 8 }) +
      [92, 468].map((x) => icon('cherry-blossom', x - 44, 52, 88)).join('') +
      raised(moulded(circle(280, 238, 112, GOLD), 13, '#8a3d00'), 14, '#3a000c', 0.6) +
      moulded(circle(280, 238, 88, '#ffe9a6'), 7, '#a8600a') +
      icon('coin', 204, 162, 152),
  ),
  FActivity_red_bg2_png: picture(
    640,
    800,
    () =>
      moulded(path('M34 420 L58 96 Q64 44 116 44 H524 Q576 44 582 96 L606 420 Z', shade(RED, 0.7)), 12, '#3a000c') +
      raised(rect(70, 84, 500, 446, '#fff6df', 24), 6, '#4a0014') +
      clipped(
        rect(70, 84, 500, 446, '#000000', 24),
        sunburst(320, 210, 320, '#ffc94a', 0.55) + halo(320, 210, 190, '#ffe9a0', 0.9),
      ) +
      at(80, 92, confetti(480, 330, 40, 8, ['#ffc53d', '#f0647a', '#4cc38a', '#3aa0e8'])) +
      raised(
        moulded(path('M30 396 Q320 560 610 396 V756 Q610 790 576 790 H64 Q30 790 30 756 Z', RED), 14, '#4a0014'),
        10,
      ) +
      woven(10, -28, 8.6) +
      path('M34 402 Q320 566 606 402', 'none', { stroke: '#a8600a', 'stroke-width': 13 }) +
      path('M34 402 Q320 566 606 402', 'none', { stroke: GOLD, 'stroke-width': 8 }) +
      [
        [16, 330, 92],
        [64, 372, 74],
        [534, 330, 92],
        [502, 372, 74],
        [128, 420, 56],
        [458, 420, 56],
      ]
        .map(([x, y, size]) => icon('coin', x, y, size))
        .join(''),
  ),
  FRedWars_Star_png: picture(
    300,
    300,
    () => polygon(starPoints(150, 150, 148, 96, 14), GOLD, soft(0.55)) + circle(150, 150, 104, '#fff8dc', soft(0.85)),
  ),
  FRedWars_Money_png: picture(
    200,
    200,
    () => icon('money-bag', 16, 10, 150) + icon('coin', 110, 118, 74) + icon('coin', 8, 132, 56),
  ),
  FActivity_red_btn1_png: button(300, 104, palette.yellow),
  FActivity_red_btn2_png: button(300, 104, palette.green),
  FRedWars_Close_png: roundButton(64, '#8f1f30', cross),
});
