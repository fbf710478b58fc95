import { palette } from '../paint/colour.ts';
import { beams, faced, framed, shelf, shine, standing } from '../paint/places.ts';
import { circle, gradient, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 160];

/** A market stall: scales on the counter, under a striped awning. */
function stall(): Svg {
  const wall = gradient(
    [
      [0, '#123f66'],
      [0.5, '#1f6da8'],
      [1, '#2f8fd0'],
    ],
    'right',
  );
  const awning = Array.from({ length: 14 }, (_, n) =>
    faced(
      n % 2 ? '#f4f1ee' : palette.red,
      'down',
      (fill) => rect(n * 47, -8, 47.5, 26, fill, 0) + circle(n * 47 + 23.5, 16, 23.5, fill),
    ),
  );
  return framed(
    WIDTH,
    HEIGHT,
    wall.define +
      rect(0, 0, WIDTH, HEIGHT, wall.fill) +
      shine(520, 92, 150, '#ffe9a8', 1) +
      beams([520, 20], 260, 16, '#fff3c4', 0.16) +
      faced('#d98f45', 'down', (fill) => rect(376, 134, 300, 40, fill, 8)) +
      rect(372, 130, 300, 9, '#ffd59a', 4) +
      standing('puzzle-piece', 424, 136, 78) +
      standing('balance-scale', 520, 136, 118) +
      standing('money-bag', 612, 136, 80) +
      rect(0, 20, WIDTH, 30, '#0b2138', 0, { 'fill-opacity': 0.25 }) +
      awning.join(''),
  );
}

export const chips = pictures('FChips', {
  FChips_Stall_png: picture(WIDTH, HEIGHT, stall),
  FChips_Records_png: shelf(
    '#2f7f86',
    '#fff0c0',
    ['puzzle-piece', 62, 78],
    ['receipt', 150, 78],
    ['coin', 238, 66],
    ['ledger', 336, 120],
    ['balance-scale', 446, 92],
    ['money-bag', 530, 82],
    ['building-construction', 606, 90],
  ),
  FChips_Hourglass_png: iconPicture('hourglass-not-done', 48),
});
