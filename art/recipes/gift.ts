/*
 * Gathers two pictures into one set: the present, at the size noticeScenes exports, and a large
 * party popper.
 */
import { HEIGHT, present, WIDTH } from '../scenery/noticeScenes.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

export const giftCode = pictures('FGiftCode', {
  FGiftCode_Present_png: picture(WIDTH, HEIGHT, present, { alone: true }),
  FGiftCode_Opened_png: iconPicture('party-popper', 280),
});
