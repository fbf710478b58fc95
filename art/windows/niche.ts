import { picture, type Recipe } from '../recipe.ts';
import { shade } from '../paint/colour.ts';
import { beams, shine } from '../paint/sceneParts.ts';
import { clipped, gradient, type Point, rect } from '../paint/svg.ts';

interface Niche {
  width: number;
  height: number;
  /** How far down the coloured wall reaches; below it is white, for letters. */
  wall: number;
  /** Where the thing stands that the light falls on. */
  focus: Point;
}

/** A card whose upper part is a lit niche for a thing. */
export const litNiche = ({ width, height, wall, focus: [x, y] }: Niche, light: string, colour: string): Recipe =>
  picture(width, height, () => {
    const back = gradient(
      [
        [0, light],
        [1, colour],
      ],
      'across',
    );
    const sheet = gradient([
      [0, '#ffffff'],
      [1, '#dcebf6'],
    ]);
    return (
      back.define +
      sheet.define +
      rect(0, 3, width, height - 3, '#0c1f3a', 22, { 'fill-opacity': 0.5 }) +
      rect(0, 0, width, height - 5, shade(colour, 0.6), 22) +
      clipped(
        rect(5, 4, width - 10, height - 17, '#000', 18),
        rect(0, 0, width, wall, back.fill) +
          beams([x, y - 2], width, 14, '#ffffff', 0.24) +
          shine(x, y + 2, 112, '#fff3c0', 0.8) +
          rect(0, wall - 2, width, height - wall, sheet.fill) +
          rect(0, wall - 14, width, 14, shade(colour, 0.72)) +
          rect(0, wall - 14, width, 3, light) +
          rect(0, wall, width, 8, '#17324a', 0, { 'fill-opacity': 0.14 }),
      )
    );
  });
