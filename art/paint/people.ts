import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from './colour.ts';
import { person, type Person } from './person.ts';
import { at, clipped, gradient, rect } from './svg.ts';

/** A person from the waist up on nothing, as dialogs and the choice of a character show them. */
export const halfFigure = (who: Person): Recipe => picture(360, 440, () => person(who));

/** The same figure in the shade, as it listens to another. */
export const darkFigure = (who: Person): Recipe =>
  picture(360, 440, () => person(who).replace(/#[0-9a-f]{6}\b/gi, (colour) => mix(colour, '#16283c', 0.48)));

/** A face in a square with round corners. */
export const portrait = (who: Person, size: number, sky = '#8dcbee'): Recipe =>
  picture(size, size, () => {
    const light = gradient([
      [0, shade(sky, 1.3)],
      [1, sky],
    ]);
    return clipped(
      rect(0, 0, size, size, '#000000', size * 0.17),
      light.define + rect(0, 0, size, size, light.fill) + face(who, size),
    );
  });

/** How much of the figure a portrait shows: the head, and where the shoulders begin. */
const [SHOWN, TOP] = [270, 18];

const face = (who: Person, size: number) => {
  const scale = size / SHOWN;
  return at((SHOWN / 2 - 180) * scale, -TOP * scale, person({ ...who, holds: undefined }), scale);
};

const SKIES = [
  '#8dcbee',
  '#ffd27a',
  '#a9dfb4',
  '#f7b3c0',
  '#c9b6f2',
  '#8fdcd6',
  '#ffbe94',
  '#b9cde0',
  '#d9e08a',
  '#9db4f5',
];
/** Neighbours never stand before the same one. */
export const someSky = (number: number): string => SKIES[(number * 3) % SKIES.length];
