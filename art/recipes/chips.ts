/*
 * Draws two wide banners, a market stall and a pair of scales, and lists them with an hourglass
 * icon as one group. Both banners are joined from back to front and closed by framed, so moving a
 * line in the sum changes what covers what. The size given to framed is repeated in the table at
 * the end, and the two have to agree.
 */
import { palette } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { moulded } from '../paint/moulded.ts';
import { beams, faced, framed, shine, standing } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, gradient, path, rect, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The height is the stall's alone. The balance is 150 high, written out in its frame, its sky and
 * its table entry, so change those together.
 */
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
  // Fourteen strips of 47 make up the full 658. Each is drawn half a unit wider, so that no gap
  // shows between neighbours, and the circle gives it a rounded hem down to y 39.5.
  const awning = Array.from({ length: 14 }, (_, n) =>
    faced(
      n % 2 ? '#f4f1ee' : palette.red,
      'down',
      (fill) => rect(n * 47, -8, 47.5, 26, fill, 0) + circle(n * 47 + 23.5, 16, 23.5, fill),
    ),
  );
  // The dark strip from y 20 to 50 is the awning's shadow on the stall, so it comes after the
  // goods and before the awning.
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

/** Every trade in the balance: a piece on one side, gold on the other. */
function balance(): Svg {
  const [middle, foot, gold] = [WIDTH / 2, 140, '#ffc53d'];
  const sky = gradient([
    [0, '#0e6f8c'],
    [1, '#37b6c4'],
  ]);
  // The cords meet at y 34, on the beam, and end 62 to either side, inside the pan's rim at 76.
  // The y must be the one given to pan, or the two come apart.
  const cords = (x: number, y: number): Svg =>
    stroke(
      [
        [x - 62, y],
        [x, 34],
        [x + 62, y],
      ],
      '#5a2a0c',
      5,
    );
  const pan = (x: number, y: number): Svg => {
    const bowl = path(
      `M${x - 76} ${y}H${x + 76}Q${x + 62} ${y + 26} ${x} ${y + 26}Q${x - 62} ${y + 26} ${x - 76} ${y}Z`,
      gold,
    );
    return contour(bowl, 7, 4) + moulded(bowl, 5, '#8a4a04');
  };
  // Column, foot, beam and knob are joined into one string, so that contour and moulded treat them
  // as a single body without lines between the parts. The beam runs from 153 to 505, and the pans
  // hang 10 in from its ends, at 163 and 495.
  const post =
    rect(middle - 9, 20, 18, foot - 26, gold, 6) +
    path(
      `M${middle - 70} ${foot}Q${middle - 60} ${foot - 24} ${middle} ${foot - 24}Q${middle + 60} ${foot - 24} ${middle + 70} ${foot}Z`,
      gold,
    ) +
    rect(middle - 176, 27, 352, 14, gold, 7) +
    circle(middle, 30, 17, gold);
  // The pans come last so that their rims hide the feet of what lies in them: the puzzle piece
  // reaches down to y 108, past its rim at 100. The left pan hangs 6 lower than the right.
  return framed(
    WIDTH,
    150,
    sky.define +
      rect(0, 0, WIDTH, 150, sky.fill) +
      sunburst(middle, 70, 420, '#fff3c4', 0.4, 18) +
      shine(middle, 66, 200, '#fff6cf', 0.75) +
      faced('#b9713c', 'down', (fill) => rect(0, 128, WIDTH, 30, fill)) +
      rect(0, 128, WIDTH, 4, '#ffd9a0') +
      standing('package', 52, 142, 84) +
      standing('package', WIDTH - 52, 142, 84) +
      contour(post, 7, 4) +
      moulded(post, 6, '#8a4a04') +
      cords(middle - 166, 100) +
      cords(middle + 166, 94) +
      icon('puzzle-piece', middle - 204, 30, 78) +
      icon('coin', middle + 112, 46, 52) +
      icon('coin', middle + 168, 46, 52) +
      icon('coin', middle + 138, 30, 56) +
      pan(middle - 166, 100) +
      pan(middle + 166, 94),
  );
}

export const chips = pictures('FChips', {
  FChips_Stall_png: picture(WIDTH, HEIGHT, stall),
  FChips_Records_png: picture(WIDTH, 150, balance),
  FChips_Hourglass_png: iconPicture('hourglass-not-done', 48),
});
