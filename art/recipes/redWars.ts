import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { circle, gradient, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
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
        const far = (turn: number) => [500 + 1100 * Math.cos(turn), 640 + 1100 * Math.sin(turn)] as const;
        const rays = Array.from({ length: 18 }, (_, n) => {
          const turn = (n * Math.PI) / 9;
          return polygon([[500, 640], far(turn), far(turn + 0.17)], '#ffe08a', soft(0.1));
        });
        return (
          sky.define +
          rect(0, 0, 1000, 1334, sky.fill) +
          rays.join('') +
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
      rect(10, 14, 540, 670, shade(RED, 0.65), 44) +
      rect(10, 6, 540, 670, RED, 44) +
      path('M10 50 Q10 6 54 6 H506 Q550 6 550 50 V190 Q280 380 10 190 Z', shade(RED, 1.14)) +
      path('M10 190 Q280 380 550 190', 'none', { stroke: GOLD, 'stroke-width': 8 }) +
      circle(280, 268, 92, shade(GOLD, 0.75)) +
      circle(280, 262, 90, GOLD) +
      circle(280, 262, 74, '#fff0bd') +
      icon('coin', 222, 204, 116),
  ),
  FActivity_red_bg2_png: picture(
    640,
    800,
    () =>
      path('M34 420 L58 96 Q64 44 116 44 H524 Q576 44 582 96 L606 420 Z', shade(RED, 0.72)) +
      rect(70, 110, 500, 420, '#fff3d6', 24) +
      rect(70, 110, 500, 420, '#ffb84a', 24, soft(0.2)) +
      rect(30, 400, 580, 390, shade(RED, 0.68), 34) +
      rect(30, 392, 580, 390, RED, 34) +
      path('M30 400 Q320 560 610 400 V424 Q320 590 30 424 Z', shade(RED, 0.78)),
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
