/*
 * Draws a phone and a bank card, both at size 96.
 */
import { iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

export const pay = pictures('FPay', {
  FPay_Phone_png: iconPicture('mobile-phone-with-arrow', 96),
  FPay_Card_png: iconPicture('credit-card', 96),
});
