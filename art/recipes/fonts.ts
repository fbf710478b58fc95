import { palette } from '../paint/colour.ts';
import { letters, numeral } from '../paint/letters.ts';
import { picture, pictures } from '../recipe.ts';

/** The large figures of gains and prices. Letters that a font lacks are written in the ordinary type. */
const font = (name: string, height: number, colour: string, rim: string) =>
  pictures(
    name,
    Object.fromEntries(
      letters.map((letter) => [
        letter,
        picture(Math.round(height * 0.74), height, () =>
          numeral(letter, height * 0.05, height * 0.05, height * 0.9, colour, rim),
        ),
      ]),
    ),
    { gray: false, font: true },
  );

export const fonts = [
  font('art-font-small-green', 32, '#7ff0a6', '#11623a'),
  font('art-font-small0407', 34, '#ffe066', palette.yellowText),
  font('BlackMarketFnt', 44, '#ffffff', palette.edge),
];
