import type { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/kit/Image.ts';

/** How much narrower than a digit. */
const COMMA = 24 / 53;

/** Puts a figure into a row, a picture for each digit and for what parts the thousands. */
export function showDigits(row: Group, value: number, width: number, height: number): void {
  row.removeChildren();
  for (const sign of String(value).replace(/\B(?=(\d{3})+$)/g, ',')) {
    const isDigit = sign !== ',';
    const image = row.addChild(new Image());
    image.source = `FActivity_YearAndMonth_Num${isDigit ? sign : 'Comma'}_png`;
    Object.assign(image, { width: isDigit ? width : width * COMMA, height });
  }
}
