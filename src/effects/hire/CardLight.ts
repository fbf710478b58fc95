import { Rect } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';

/** It keeps that far from the card's edges, whose corners are round. */
const ROUND = 9;

/** A light as large as its card, which shows only where it lies over the card. */
export class CardLight extends Image {
  override get x(): number {
    return super.x;
  }

  override set x(value: number) {
    super.x = value;
    this.mask = new Rect(ROUND - value, ROUND, this.width - 2 * ROUND, this.height - 2 * ROUND);
  }
}
