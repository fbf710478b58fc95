import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import {
  circle,
  clipped,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture, itemWith, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow } = palette;
const WIDTH = 658;
const ICE = '#85f5ff';
const ROOFS = [0.3, 0.52, 0.38, 0.66, 0.44, 0.34, 0.58, 0.76, 0.48, 0.62, 0.4, 0.7, 0.5];
const CLIMB = [0.9, 0.78, 0.84, 0.62, 0.7, 0.5, 0.58, 0.3, 0.38, 0.14];

/** The financial district by night: dark enough for light letters. */
const district = (height: number, front: () => Svg = () => '') =>
  picture(WIDTH, height, () => {
    const sky = gradient(
      [
        [0, '#1b4f83'],
        [1, '#3a8ac6'],
      ],
      'across',
    );
    const tower = (share: number, n: number): Svg => {
      const [x, top] = [n * 51, height * (1 - share)];
      const windows = Array.from({ length: 18 }, (_, w) =>
        (w * 7 + n * 3) % 4 ? '' : rect(x + 8 + (w % 3) * 12, top + 10 + Math.floor(w / 3) * 20, 6, 9, '#ffe08a2e'),
      );
      return rect(x, top, 46, height, '#0b2f5a4d', 3) + windows.join('');
    };
    return clipped(
      rect(0, 0, WIDTH, height, '#fff', 18),
      sky.define + rect(0, 0, WIDTH, height, sky.fill) + ROOFS.map(tower).join('') + front(),
    );
  });

function openingBell(): Svg {
  const line = CLIMB.map((y, n): Point => [384 + n * 17, 16 + y * 100]);
  return (
    stroke(line, `${ICE}40`, 9) +
    stroke(line, ICE, 3) +
    circle(...line.at(-1)!, 6, '#ffffff') +
    icon('bell', 552, 10, 102)
  );
}

/** By level: the sign of the title, and its colour. */
const TITLES = [
  ['seedling', green],
  ['abacus', blue],
  ['chart-increasing', violet],
  ['gem-stone', orange],
  ['ox', red],
  ['crown', yellow],
] as const;

/** A rosette that gains a star with every level. */
const rosette = (sign: string, colour: string, level: number) =>
  picture(200, 200, () => {
    const stars = Array.from({ length: level }, (_, n) => {
      const turn = (n - (level - 1) / 2) * 0.36;
      const corners = starPoints(100 + 76 * Math.sin(turn), 92 + 76 * Math.cos(turn), 15, 7);
      return polygon(corners, '#ffe27a', { stroke: '#b9770e', 'stroke-width': 2, 'stroke-linejoin': 'round' });
    });
    return (
      lit(
        path('M58 120L30 188L58 182L72 199L98 140ZM142 120L170 188L142 182L128 199L102 140Z', shade(colour, 0.7)) +
          polygon(starPoints(100, 92, 88, 78, 8 + 2 * level), '#f2b632') +
          circle(100, 92, 72, colour) +
          circle(100, 92, 57, shade(colour, 1.75)),
        0,
        0,
        200,
      ) +
      icon(sign, 59, 50, 82) +
      stars.join('')
    );
  });

const pageArrow = (way: 1 | -1) =>
  roundButton(68, blue, (middle) =>
    stroke(
      [
        [middle - 5 * way, middle - 14],
        [middle + 8 * way, middle - 1],
        [middle - 5 * way, middle + 12],
      ],
      '#ffffff',
      7,
    ),
  );

/** The four sectors on a shelf. */
function sectors(): Svg {
  const shelf = PLATES.map((sign, n): Svg => {
    const [x, colour] = [22 + n * 134, [red, orange, violet, green][n]];
    const face = gradient(
      [
        [0, shade(colour, 1.4)],
        [1, colour],
      ],
      'across',
    );
    return (
      face.define +
      rect(x, 42, 124, 118, shade(colour, 0.62), 24) +
      rect(x, 36, 124, 116, face.fill, 24) +
      icon(sign, x + 19, 50, 86)
    );
  });
  return shelf.join('');
}

const PLATES = ['shopping-bags', 'steaming-bowl', 'ring', 'ferris-wheel'];

export const bourse = pictures('FBourse', {
  ...Object.fromEntries(TITLES.map(([sign, colour], n) => [`FBourse_Title${n + 1}_png`, rosette(sign, colour, n + 1)])),
  ...Object.fromEntries(PLATES.map((sign, n) => [`FBourse_Plate${n + 1}_png`, iconPicture(sign, 110)])),
  FBourse_Floor_png: district(124, openingBell),
  FBourse_District_png: district(220),
  FBourse_Sectors_png: picture(572, 188, () =>
    clipped(rect(0, 0, 572, 188, '#ffffff', 18), district(188).draw() + sectors()),
  ),
  FBourse_Left_png: pageArrow(-1),
  FBourse_Right_png: pageArrow(1),
  FBourse_Gift_png: iconPicture('wrapped-gift', 64),
  FBourse_Trades_png: iconPicture('receipt', 116),
  FBourse_Holdings_png: iconPicture('briefcase', 116),
  FBourse_Market_png: iconPicture('chart-increasing', 116),
  FBourse_Privilege_png: itemWith('office-building', 'crown'),
  FBourse_Review_png: itemWith('clipboard', 'magnifying-glass-tilted-left'),
  FBourse_Ground_png: iconPicture('triangular-ruler', 40),
  FBourse_Reach_png: iconPicture('satellite-antenna', 40),
  FBourse_Residents_png: iconPicture('house-with-garden', 40),
  FBourse_People_png: iconPicture('busts-in-silhouette', 40),
  FBourse_Bought_png: iconPicture('inbox-tray', 64),
  FBourse_Sold_png: iconPicture('money-bag', 64),
  FBourse_News_png: iconPicture('newspaper', 48),
  FBourse_Waiting_png: iconPicture('hourglass-not-done', 110),
});
