import { Rect } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';

/** A light as large as its card, which shows only where it lies over the card. */
export class CardLight extends Image {
  override get x(): number {
    return super.x;
  }

  override set x(value: number) {
    super.x = value;
    this.mask = new Rect(-value, 0, this.width, this.height);
  }
}
