import { tones } from '../../src/ui/skins/tones.ts';
import { founders, rivals } from '../paint/cast.ts';
import { members, ring, stand } from '../paint/clanRooms.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { company } from '../paint/company.ts';
import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { hours, shine, townAt } from '../paint/places.ts';
import { farTown, litPlate } from '../paint/showcase.ts';
import { at, clipped, ellipse, polygon, rect, type Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, violet } = palette;

/** A glass tower, seen on its corner, that stands at x and y. */
function tower(x: number, y: number, half: number, height: number, colour: string): Svg {
  const drop = half * 0.57;
  const band = (side: number, from: number, to: number, fill: string, inset = 0): Svg => {
    const [near, far] = [inset, half - inset];
    const point = (along: number, up: number): [number, number] => [x + side * along, y - (along / half) * drop - up];
    return polygon([point(near, from), point(far, from), point(far, to), point(near, to)], fill);
  };
  const floors = Array.from({ length: Math.floor((height - 8) / 15) }, (_, n) => 9 + n * 15);
  const wall = (side: number, light: number): Svg =>
    band(side, 0, height, shade(colour, light)) +
    floors.map((up, n) => band(side, up, up + 7, (n + side) % 4 ? '#d6efff' : '#ffe49a', 5)).join('');
  const top = y - height;
  const roof: [number, number][] = [
    [x, top],
    [x + half, top - drop],
    [x, top - 2 * drop],
    [x - half, top - drop],
  ];
  return wall(-1, 0.76) + wall(1, 0.98) + polygon(roof, shade(colour, 1.3));
}

/** Three houses, shoulder to shoulder, in a square of 240. */
const towers = (): Svg =>
  ellipse(120, 208, 118, 29, '#163a5c', { opacity: 0.16 }) +
  chunky(tower(120, 200, 42, 132, '#ffb81e')) +
  chunky(tower(62, 224, 38, 92, '#2f86ec')) +
  chunky(tower(178, 224, 38, 76, '#8a55e8')) +
  icon('crown', 94, 2, 52);

const framed = (width: number, height: number, draw: () => Svg) =>
  picture(width, height, () => clipped(rect(0, 0, width, height, '#fff', 18), draw()), { alone: true });

export const consortium = pictures(
  'FConsortium',
  {
    FConsortium_Scene_png: framed(
      572,
      300,
      () =>
        townAt(hours.morning, 572, 300, 290, 5) +
        shine(286, 140, 200, '#ffffff', 0.9) +
        at(156, 4, towers(), 1.08) +
        company(300, [
          [{ ...rivals[3], turn: 0.9 }, 98, 0.6],
          [{ ...founders[2], holds: undefined, gesture: 'agrees', turn: -0.9 }, 474, 0.6],
        ]) +
        icon('handshake', 226, 186, 120),
    ),
    FConsortium_Friends_png: framed(
      658,
      280,
      () =>
        townAt(hours.morning, 658, 280, 270, 9) +
        shine(329, 130, 220, '#ffffff', 0.9) +
        at(203, -4, towers(), 1.05) +
        company(280, [
          [{ ...founders[5], holds: undefined, turn: 0.9 }, 206, 0.5],
          [{ ...founders[4], holds: undefined, turn: -0.9 }, 452, 0.5],
          [{ ...rivals[3], turn: 0.9 }, 86, 0.58],
          [{ ...founders[2], holds: undefined, gesture: 'agrees', turn: -0.9 }, 566, 0.58],
        ]),
    ),
    FConsortium_Banner_png: framed(658, 180, () => {
      const colour = '#7450cc';
      return litPlate(
        658,
        180,
        colour,
        farTown(658, 180, colour, 544, 160) + stand(544, 148, 104, colour) + at(460, 0, towers(), 0.7),
      );
    }),
    FConsortium_Plate_png: field(css(tones.Violet.frame), 18),
    FConsortium_Gift_png: iconPicture('red-envelope', 128),
    FConsortium_Members_png: picture(48, 48, () => members(1, 1, 46, violet)),
    FConsortium_Sales_png: iconPicture('chart-increasing', 48),
    FConsortium_Chat_png: picture(
      48,
      48,
      () => ring(48, blue, shade(blue, 1.2)) + icon('left-speech-bubble', 8, 8, 32),
    ),
    FConsortium_Crown_png: iconPicture('crown', 48),
    FConsortium_Dice_png: iconPicture('game-die', 68),
    FConsortium_Tick_png: iconPicture('check-mark-button', 52),
  },
  { gray: false },
);
