import { palette } from '../paint/colour.ts';
import { outskirts } from '../paint/outskirts.ts';
import { at, clipped, gradient, rect, times, type Svg } from '../paint/svg.ts';
import { iconPicture, item, itemWith } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** The yard behind the shops, under a dark board for a name. */
function yard(): Svg {
  const ground = gradient([
    [0, '#c3d0d8'],
    [1, '#93a7b4'],
  ]);
  return (
    ground.define +
    clipped(
      rect(0, 0, 308, 190, '#ffffff', 16),
      at(-90, -150, outskirts(658, 460)) +
        rect(0, 118, 308, 72, ground.fill) +
        times(9, (n) => rect(n * 38 - 6, 176, 20, 6, palette.yellow, 0)) +
        rect(0, 0, 308, 38, palette.frame),
    )
  );
}

export const shopWork = pictures(
  'FShopWork',
  {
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
  },
  { gray: false },
);
