import type { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/kit/Image.ts';

/** Puts a figure into a row, a picture for each digit. */
export function showDigits(row: Group, value: number, width: number, height: number): void {
  row.removeChildren();
  for (const digit of String(value)) {
    const image = row.addChild(new Image());
    image.source = `FActivity_YearAndMonth_Num${digit}_png`;
    Object.assign(image, { width, height });
  }
}
