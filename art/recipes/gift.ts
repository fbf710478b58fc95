import { iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

export const giftCode = pictures('FGiftCode', {
  FGiftCode_Present_png: iconPicture('wrapped-gift', 140),
  FGiftCode_Opened_png: iconPicture('party-popper', 190),
});
