/*
 * Turns a number into a row of digit images and sizes the group to fit them, replacing what it
 * held.
 */
import type { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/kit/Image.ts';

const DIGIT = { width: 53, height: 74 };

/** Writes a number in drawn figures. */
export function drawNumber(group: Group, value: number, scale = 1): void {
  // Negative values become 0 and fractions are cut off: -5 draws "0" and 12.9 draws "12".
  const digits = String(Math.max(0, Math.floor(value)));
  group.removeChildren();
  group.width = DIGIT.width * scale * digits.length;
  group.height = DIGIT.height * scale;
  for (const [place, digit] of [...digits].entries()) {
    const image = new Image(`FRecharge_Num_${digit}_png`);
    Object.assign(image, { width: DIGIT.width * scale, height: DIGIT.height * scale, x: DIGIT.width * scale * place });
    group.addChild(image);
  }
}
