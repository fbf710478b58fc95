import { across } from '../paint/clanRooms.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, path } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet } = palette;

/** A lorry before what it brings. */
const depot = picture(
  170,
  170,
  () => icon('package', 84, 6, 74) + icon('package', 28, 18, 68) + icon('delivery-truck', 0, 26, 164),
);

const badge = (colour: string) =>
  picture(
    40,
    48,
    () =>
      path('M4 3H36Q40 3 40 7V34L20 48L0 34V7Q0 3 4 3Z', shade(colour, 0.62)) +
      across(colour, (fill) => path('M4 0H36Q40 0 40 4V31L20 44L0 31V4Q0 0 4 0Z', fill), 1.35, 0.82),
  );

export const purchase = pictures('FPurchase', {
  FPurchase_Depot_png: depot,
  FPurchase_Power1_png: badge(red),
  FPurchase_Power2_png: badge('#e39412'),
  FPurchase_Power3_png: badge(violet),
  FPurchase_Power4_png: badge(blue),
  FPurchase_Shut_png: iconPicture('no-entry', 116),
  FPurchase_Crown_png: iconPicture('crown', 116),
  FPurchase_Share_png: picture(
    116,
    116,
    () =>
      circle(54, 65, 50, shade(blue, 0.6)) +
      across(blue, (fill) => circle(54, 61, 50, fill)) +
      path('M62 58V8A50 50 0 0 1 112 58Z', shade(green, 0.6)) +
      across(green, (fill) => path('M62 54V4A50 50 0 0 1 112 54Z', fill)),
  ),
  FPurchase_Dividend_png: iconPicture('money-bag', 48),
  FPurchase_Cheaper_png: iconPicture('chart-decreasing', 48),
  FPurchase_Dearer_png: iconPicture('chart-increasing', 48),
  FPurchase_Clock_png: iconPicture('hourglass-not-done', 48),
});
