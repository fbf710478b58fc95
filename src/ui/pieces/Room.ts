import { Image, type ImageSource } from '../../engine/kit/Image.ts';

/** How the picture of a room without its things is called, after the room's own name. */
const WALLS = 'Walls';

/** The room that a window looks into. */
export class Room extends Image {
  /** With all that stands in it. No initialiser: the constructor of `Image` may write it. */
  declare private furnished: string;

  override get source(): ImageSource {
    return super.source;
  }

  override set source(source: ImageSource) {
    super.source = this.furnished = source as string;
  }

  /** Whether nothing ever stands in it. */
  get isBare(): boolean {
    return this.furnished.endsWith(`${WALLS}_png`);
  }

  /** Where it has place, what stands in it is shown, else only its walls. Tells whether anything stands there now. */
  furnish(hasPlace: boolean): boolean {
    if (this.furnished.includes(WALLS)) return false;
    super.source = hasPlace ? this.furnished : this.furnished.replace(/(?=_png$)/, WALLS);
    return hasPlace;
  }
}
