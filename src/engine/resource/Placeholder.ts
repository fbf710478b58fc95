import { GREY } from './grey.ts';

/** A plate in a picture's mean colour, painted until the picture is there. */
export class Placeholder {
  /** In units of the game, as the picture's own. */
  readonly width: number;
  readonly height: number;
  /** Of the corners. */
  readonly radius: number;
  readonly colour: number;
  readonly alpha: number;

  /** From the resource list: "658x200 12 d94f" is size, radius, and colour with alpha. */
  constructor(text: string, isGrey = false) {
    const [size, radius, shades] = text.split(' ');
    [this.width, this.height] = size.split('x').map(Number);
    this.radius = Number(radius);
    const [red, green, blue, alpha] = [...shades].map((shade) => parseInt(shade, 16) * 17);
    const light = Math.round(red * GREY.red + green * GREY.green + blue * GREY.blue + 255 * GREY.paler);
    this.colour = isGrey ? light * 0x010101 : (red << 16) | (green << 8) | blue;
    this.alpha = alpha / 255;
  }
}
