import { iconPicture, item } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

export const shopWork = pictures(
  'FShopWork',
  {
    FShop_UpGradeType1_png: item('page-facing-up', 'waving-hand'),
    FShop_UpGradeType2_png: item('newspaper'),
    FShop_UpGradeType3_png: item('radio'),
    FShop_UpGradeType4_png: item('television', 'glowing-star'),
    FShop_PurchaseType1_png: item('package'),
    FShop_PurchaseType2_png: item('minibus', 'package'),
    FShop_PurchaseType3_png: item('delivery-truck', 'package'),
    FShop_PurchaseType4_png: item('ship', 'package'),
    FShop_Publicity_png: item('megaphone', 'sparkles'),
    FShop_Purchases_png: item('articulated-lorry', 'package'),
    FShop_Signboard_png: item('convenience-store', 'pencil'),
    FShop_Keeper_png: iconPicture('necktie', 48),
    FShop_Robbed_png: iconPicture('police-car-light', 48),
    FShop_Robbing_png: iconPicture('magnet', 48),
  },
  { gray: false },
);
