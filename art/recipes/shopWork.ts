import { iconPicture, item, itemWith } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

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
    FShop_Publicity_png: itemWith('megaphone', 'sparkles'),
    FShop_Purchases_png: itemWith('articulated-lorry', 'package'),
    FShop_Signboard_png: itemWith('convenience-store', 'pencil'),
    FShop_Keeper_png: iconPicture('necktie', 48),
    FShop_Robbed_png: iconPicture('police-car-light', 48),
    FShop_Robbing_png: iconPicture('magnet', 48),
  },
  { gray: false },
);
