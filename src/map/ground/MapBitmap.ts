import { Image, type ImageSource } from '../../engine/kit/Image.ts';

/** One picture of the ground. */
export class MapBitmap extends Image {
  /** Which picture of the ground set it shows. */
  r = 0;
  c = 0;
  /** Where it lies, counted on through all repeats of the set. */
  loopRow = 0;
  loopCol = 0;
  /** The picture it was last asked to show; another one that arrives late is not wanted any more. */
  wanted = '';

  constructor(source: ImageSource = null) {
    super(source);
    this.touchEnabled = false;
  }
}
