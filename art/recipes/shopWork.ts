import { palette } from '../paint/colour.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { clipped, gradient, rect, times, type Svg } from '../paint/svg.ts';
import { iconPicture, item, itemWith } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const LIT = { 'fill-opacity': 0.6 } as const;

/** The street before the shops, in the light of what stands there, under a dark board for a name. */
function yard(): Svg {
  const [sky, road, title] = [
    gradient([
      [0.2, '#3fa4f0'],
      [0.75, '#b8ecff'],
    ]),
    gradient([
      [0, '#6d7f9c'],
      [1, '#46556e'],
    ]),
    gradient([
      [0, '#2f74b8'],
      [1, palette.frame],
    ]),
  ];
  const house = (n: number): Svg => {
    const [x, high] = [n * 34 - 10, 34 + ((n * 29) % 38)];
    return (
      rect(x, 126 - high, 30, high, n % 2 ? '#5fa6e0' : '#7cc0ee', 3) +
      times(4, (w) => rect(x + 6 + (w % 2) * 11, 134 - high + Math.floor(w / 2) * 13, 6, 8, '#ffffff', 1, LIT))
    );
  };
  return (
    sky.define +
    road.define +
    title.define +
    clipped(
      rect(0, 0, 308, 190, '#ffffff', 16),
      rect(0, 0, 308, 190, sky.fill) +
        sunburst(70, 104, 300, '#ffffff', 0.6, 16) +
        times(10, house) +
        halo(70, 104, 96, '#fff6c8', 0.95) +
        rect(0, 116, 308, 14, '#6cc95a') +
        rect(0, 116, 308, 4, '#b0ec8a') +
        rect(0, 128, 308, 62, road.fill) +
        rect(0, 128, 308, 5, '#dfe8f2') +
        times(9, (n) => rect(n * 38 - 6, 174, 20, 6, palette.yellow, 0)) +
        rect(0, 0, 308, 38, title.fill) +
        rect(0, 38, 308, 4, '#0c2238', 0, { 'fill-opacity': 0.3 }),
    )
  );
}

export const shopWork = pictures('FShopWork', {
  FShop_UpGradeType1_png: itemWith('page-facing-up', 'waving-hand'),
  FShop_UpGradeType2_png: item('newspaper'),
  FShop_UpGradeType3_png: item('radio'),
  FShop_UpGradeType4_png: itemWith('television', 'glowing-star'),
  FShop_PurchaseType1_png: item('package'),
  FShop_PurchaseType2_png: itemWith('minibus', 'package'),
  FShop_PurchaseType3_png: itemWith('delivery-truck', 'package'),
  FShop_PurchaseType4_png: itemWith('ship', 'package'),
  FShop_Yard_png: picture(308, 190, yard),
  FShop_Publicity_png: itemWith('megaphone', 'sparkles'),
  FShop_Purchases_png: itemWith('articulated-lorry', 'package'),
  FShop_Signboard_png: itemWith('convenience-store', 'pencil'),
  FShop_Keeper_png: iconPicture('necktie', 48),
  FShop_Robbed_png: iconPicture('police-car-light', 48),
  FShop_Robbing_png: iconPicture('magnet', 48),
});
