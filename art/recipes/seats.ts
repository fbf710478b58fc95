import { across, body, glowing, hanging, room, round, stand } from '../paint/clanRooms.ts';
import { shade } from '../paint/colour.ts';
import { supporters } from '../paint/crowd.ts';
import { at, blurred, circle, rect, type Svg, times } from '../paint/svg.ts';
import { throne } from '../paint/throne.ts';
import { picture, pictures } from '../recipe.ts';

const [GOLD, VELVET, WALL] = ['#ffc94d', '#d23a55', '#2c66ad'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The hall where a seat stands in the light, and what is said of it lies in the shade. */
const hall = (width: number, height: number): Svg => {
  const floor = height - 52;
  const bay = (x: number): Svg =>
    body(x, 24, 96, floor - 60, '#3b7cc6', 8) +
    rect(x + 8, 32, 80, floor - 76, shade(WALL, 0.9), 5) +
    round(x + 108, 0, 26, floor, '#a9c8ee') +
    body(x + 102, floor - 16, 38, 16, '#a9c8ee');
  return (
    room(width, height, {
      wall: WALL,
      floor: '#a8683c',
      lamp: '#ffe9b0',
      things: () =>
        times(5, (n) => bay(n * 140 - 6)) +
        times(3, (n) => hanging(300 + n * 140, 30, 62, floor - 150, n % 2 ? '#3aa0e8' : VELVET)),
    }) +
    glowing(134, height * 0.42, 190, 170, '#ffe7a6', 0.85) +
    stand(134, height - 48, 118, '#c23650')
  );
};

/** A carved frame for the likeness of who holds an office. */
const frame = (side: number): Svg =>
  blurred(rect(8, 12, side - 12, side - 14, '#0b1c33', 22, soft(0.55)), 5) +
  across(GOLD, (fill) => rect(2, 0, side - 4, side - 6, fill, 24), 1.75, 0.5) +
  rect(12, 10, side - 24, side - 26, shade(GOLD, 0.6), 18) +
  across(GOLD, (fill) => rect(14, 13, side - 28, side - 31, fill, 16), 0.8, 1.5);

/** The brass plate below it. */
const plate = (): Svg =>
  rect(0, 4, 80, 44, '#0b1c33', 12, soft(0.4)) +
  rect(0, 0, 80, 45, shade(GOLD, 0.6), 12) +
  across('#ffdc80', (fill) => rect(0, 0, 80, 41, fill, 12), 1.6, 0.86) +
  [10, 70].map((x) => circle(x, 20.5, 3, '#9a6414')).join('');

export const seats = pictures(
  'FOfficialSeat',
  {
    FOfficialSeat_Hall_png: picture(658, 316, () => hall(658, 316), { alone: true }),
    FOfficialSeat_Voters_png: picture(690, 196, () => at(0, 196, supporters(690)), { alone: true }),
    FOfficialSeat_Throne_png: picture(240, 276, throne),
    FOfficialSeat_Frame_png: picture(224, 224, () => frame(224)),
    FOfficialSeat_Plate_png: picture(80, 48, plate, { grid: [20, 12, 40, 20] }),
  },
  { gray: false, soft: true, scale: 1.5 },
);
