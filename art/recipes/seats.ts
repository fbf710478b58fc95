import { across, body, glowing, hanging, room, round, stand } from '../paint/clanRooms.ts';
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { blurred, circle, ellipse, path, rect, type Svg, times } from '../paint/svg.ts';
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

/** The golden chair of an office that nobody holds. */
const throne = (): Svg => {
  const arm = (x: number): Svg =>
    across(GOLD, (fill) => rect(x + 6, 166, 18, 60, fill, 6)) +
    across(VELVET, (fill) => rect(x, 150, 30, 22, fill, 11), 1.7) +
    across(GOLD, (fill) => circle(x + 15, 186, 15, fill), 1.7) +
    circle(x + 15, 186, 7, shade(GOLD, 0.62));
  const tufts = [
    [86, 92],
    [120, 92],
    [154, 92],
    [103, 118],
    [137, 118],
    [86, 144],
    [120, 144],
    [154, 144],
  ];
  return (
    blurred(ellipse(126, 262, 92, 12, '#1a0d20', soft(0.5)), 6) +
    across(GOLD, (fill) => rect(52, 216, 20, 46, fill, 6) + rect(168, 216, 20, 46, fill, 6)) +
    across(GOLD, (fill) => path('M54 206V92Q54 38 120 38T186 92V206Z', fill), 1.7, 0.55) +
    path('M66 202V94Q66 50 120 50T174 94V202Z', shade(GOLD, 0.55)) +
    across(VELVET, (fill) => path('M70 202V96Q70 54 120 54T170 96V202Z', fill), 1.5) +
    tufts
      .map(
        ([x, y]) =>
          circle(x + 1, y + 2, 6, shade(VELVET, 0.55)) + circle(x, y, 4.5, GOLD) + circle(x - 1, y - 1, 1.6, '#ffffff'),
      )
      .join('') +
    across(GOLD, (fill) => rect(44, 206, 152, 24, fill, 9), 1.6) +
    across(VELVET, (fill) => rect(50, 176, 140, 36, fill, 17), 1.8) +
    rect(66, 181, 86, 6, '#ffffff', 3, soft(0.35)) +
    arm(28) +
    arm(182) +
    icon('crown', 86, -4, 68)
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
    FOfficialSeat_Throne_png: picture(240, 276, throne),
    FOfficialSeat_Frame_png: picture(224, 224, () => frame(224)),
    FOfficialSeat_Plate_png: picture(80, 48, plate, { grid: [20, 12, 40, 20] }),
  },
  { gray: false, soft: true, scale: 1.5 },
);
