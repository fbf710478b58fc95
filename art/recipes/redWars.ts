import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { circle, gradient, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { packetIcon } from '../paint/redPacket.ts';
import { button, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [RED, GOLD] = ['#d42f40', '#ffd35c'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** None falls where the words stand. */
const WORDS = { from: 120, to: 270 };

const rain = (seed: number, width: number, height: number, count: number): Svg => {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, n) => {
    const size = 26 + roll() * 44;
    const [x, y] = [roll() * (width - size), roll() * (height - size)];
    return y > WORDS.from && y < WORDS.to ? '' : n % 3 ? icon('coin', x, y, size) : packetIcon(x, y, size);
  }).join('');
};

const cross = (middle: number): Svg => {
  const reach = middle * 0.34;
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
          [0, '#5c0f2c'],
          [0.5, '#b3223c'],
          [1, '#4a0b26'],
        ]);
        return (
          sky.define +
          rect(0, 0, 1000, 1334, sky.fill) +
          sunburst(500, 640, 900, '#ffe08a', 0.5, 20) +
          halo(500, 640, 620, '#ffc45a', 0.7) +
          rain(6, 1000, 1334, 44) +
          rect(0, 0, 1000, 1334, '#4a0b26', 0, soft(0.3))
        );
      },
      { alone: true },
    ),
  },
  { scale: 1, gray: false },
);

export const redWars = pictures('FRedWars', {
  FRedWars_Packet_png: picture(
    560,
    690,
    () =>
      moulded(rect(10, 6, 540, 676, RED, 44), 14, '#4a0014') +
      rect(26, 22, 508, 642, 'none', 32, { stroke: GOLD, 'stroke-width': 3, 'stroke-opacity': 0.6 }) +
      raised(
        moulded(path('M10 50 Q10 6 54 6 H506 Q550 6 550 50 V190 Q280 380 10 190 Z', shade(RED, 1.12)), 12, '#6a0420'),
        12,
        '#3a000c',
        0.55,
      ) +
      path('M14 190 Q280 374 546 190', 'none', { stroke: GOLD, 'stroke-width': 7 }) +
      raised(moulded(circle(280, 262, 94, GOLD), 11, '#8a3d00'), 12, '#3a000c', 0.6) +
      moulded(circle(280, 262, 74, '#ffe9a6'), 6, '#a8600a') +
      icon('coin', 216, 198, 128),
  ),
  FActivity_red_bg2_png: picture(
    640,
    800,
    () =>
      moulded(path('M34 420 L58 96 Q64 44 116 44 H524 Q576 44 582 96 L606 420 Z', shade(RED, 0.78)), 12, '#3a000c') +
      rect(70, 110, 500, 420, '#fff3d6', 24) +
      rect(70, 110, 500, 420, '#ffb84a', 24, soft(0.2)) +
      raised(
        moulded(path('M30 396 Q320 560 610 396 V756 Q610 790 576 790 H64 Q30 790 30 756 Z', RED), 14, '#4a0014'),
        10,
      ) +
      path('M34 402 Q320 566 606 402', 'none', { stroke: GOLD, 'stroke-width': 6 }),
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
