import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, path, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet } = palette;

/** A loading bay on the left; the right is left to the figures. */
const depot = picture(658, 180, () => {
  const sky = gradient([
    [0, '#cfeafb'],
    [1, '#eef8fd'],
  ]);
  const slats = [78, 92, 106].map((y) => rect(44, y, 112, 4, '#9fb6c6')).join('');
  const crates = [
    [48, 118],
    [84, 118],
    [66, 92],
  ].map(([x, y]) => icon('package', x, y, 44));
  const scene =
    rect(0, 0, 658, 180, sky.fill) +
    circle(120, 110, 130, '#ffffff', { opacity: 0.6 }) +
    ellipse(120, 180, 140, 30, '#b9d3e2') +
    rect(24, 56, 152, 104, '#f4e3c3', 4) +
    path('M12 62L100 18L188 62Z', red) +
    path('M100 18L188 62H100Z', shade(red, 0.86)) +
    rect(44, 72, 112, 88, '#5d7f99', 4) +
    rect(44, 72, 112, 40, '#cbdbe6', 4) +
    slats +
    crates.join('') +
    icon('delivery-truck', 134, 58, 116);
  return sky.define + clipped(rect(0, 0, 658, 180, '#fff', 18), scene);
});

const badge = (colour: string) =>
  picture(
    40,
    48,
    () =>
      path('M4 3H36Q40 3 40 7V34L20 48L0 34V7Q0 3 4 3Z', shade(colour, 0.72)) +
      path('M4 0H36Q40 0 40 4V31L20 44L0 31V4Q0 0 4 0Z', colour),
  );

export const purchase = pictures('FPurchase', {
  FPurchase_Depot_png: depot,
  FPurchase_Power1_png: badge(red),
  FPurchase_Power2_png: badge('#e39412'),
  FPurchase_Power3_png: badge(violet),
  FPurchase_Power4_png: badge(blue),
  FPurchase_Crate_png: iconPicture('package', 116),
  FPurchase_News_png: iconPicture('rolled-up-newspaper', 116),
  FPurchase_Crown_png: iconPicture('crown', 116),
  FPurchase_Share_png: picture(116, 116, () => circle(54, 62, 50, blue) + path('M62 54V4A50 50 0 0 1 112 54Z', green)),
  FPurchase_Dividend_png: iconPicture('money-bag', 48),
  FPurchase_Cheaper_png: iconPicture('chart-decreasing', 48),
  FPurchase_Dearer_png: iconPicture('chart-increasing', 48),
  FPurchase_Clock_png: iconPicture('hourglass-not-done', 48),
});
