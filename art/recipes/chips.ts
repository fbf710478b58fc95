import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, gradient, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 160];

/** A market stall: scales on the counter, under a striped awning. */
function stall(): Svg {
  const wall = gradient(
    [
      [0, palette.frame],
      [1, palette.blue],
    ],
    'right',
  );
  const awning = Array.from({ length: 14 }, (_, n) => {
    const colour = n % 2 ? '#ffffff' : palette.red;
    return circle(n * 47 + 23.5, 9, 23.5, '#0b213840') + circle(n * 47 + 23.5, 4, 23.5, colour);
  });
  return clipped(
    rect(0, 0, WIDTH, HEIGHT, '#fff', 18),
    wall.define +
      rect(0, 0, WIDTH, HEIGHT, wall.fill) +
      circle(520, 110, 110, '#ffffff1f') +
      icon('balance-scale', 466, 36, 110) +
      icon('puzzle-piece', 398, 80, 62) +
      icon('money-bag', 580, 80, 64) +
      rect(388, 140, 262, 30, shade(palette.orange, 0.75), 8) +
      rect(382, 138, 274, 10, palette.orange, 5) +
      awning.join(''),
  );
}

export const chips = pictures('FChips', {
  FChips_Stall_png: picture(WIDTH, HEIGHT, stall),
  FChips_Piece_png: iconPicture('puzzle-piece', 116),
  FChips_Ledger_png: iconPicture('ledger', 116),
  FChips_Hourglass_png: iconPicture('hourglass-not-done', 48),
});
