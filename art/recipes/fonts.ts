import { palette } from '../paint/colour.ts';
import { lettering, letters, widthOf } from '../paint/letters.ts';
import { picture, pictures } from '../recipe.ts';

/** The large figures of gains and prices. Letters that a font lacks are written in the ordinary type. */
const font = (name: string, height: number, colour: string, rim: string) => {
  // The slash rises above the figures, and the comma hangs below them.
  const size = height * 0.84;
  const draw = (letter: string) => {
    const width = Math.ceil(widthOf(letter, size));
    return picture(width, height, () => lettering(letter, width / 2, height * 0.46, size, colour, rim));
  };
  return pictures(name, Object.fromEntries(letters.map((letter) => [letter, draw(letter)])), {
    font: true,
  });
};

export const fonts = [
  font('art-font-small-green', 32, '#7ff0a6', '#11623a'),
  font('art-font-small0407', 34, '#ffe066', palette.yellowText),
  font('BlackMarketFnt', 44, '#ffffff', palette.edge),
];
