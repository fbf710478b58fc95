/*
 * Builds an empty throne from layered shapes, back to front: legs, back, tufts, seat and then the
 * arms. The finished chair is one string, used twice, for its contour and for itself, over a
 * blurred shadow. The crown is added apart from it and can be left out.
 */
import { across } from './clanRooms.ts';
import { shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { blurred, circle, ellipse, path, rect, type Svg } from '../paint/svg.ts';

const [GOLD, VELVET] = ['#ffc94d', '#d23a55'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The golden chair of an office that nobody holds, 240 wide and 276 high. */
export const throne = (isCrowned = true): Svg => {
  // Takes the left edge of an arm 30 wide. At 28 and 182 the two mirror each other about 120, the
  // chair's middle.
  const arm = (x: number): Svg =>
    across(GOLD, (fill) => rect(x + 6, 166, 18, 60, fill, 6)) +
    across(VELVET, (fill) => rect(x, 150, 30, 22, fill, 11), 1.7) +
    across(GOLD, (fill) => circle(x + 15, 186, 15, fill), 1.7) +
    circle(x + 15, 186, 7, shade(GOLD, 0.62));
  // Rows of three, two and three, the middle one shifted by half the spacing of 34.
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
  const chair =
    across(GOLD, (fill) => rect(52, 216, 20, 46, fill, 6) + rect(168, 216, 20, 46, fill, 6)) +
    across(GOLD, (fill) => path('M54 206V92Q54 38 120 38T186 92V206Z', fill), 1.2, 0.6) +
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
    arm(182);
  // The contour goes beneath the chair, as it would otherwise cover it.
  return (
    blurred(ellipse(126, 262, 92, 12, '#1a0d20', soft(0.5)), 6) +
    contour(chair, 6, 6) +
    chair +
    (isCrowned ? icon('crown', 86, -4, 68) : '')
  );
};
