import { picture, type Recipe } from '../recipe.ts';
import { mix, palette } from './colour.ts';
import { castMember, person, type Person } from './person.ts';
import { at, clipped, rect } from './svg.ts';

/** A person from the waist up on nothing, as dialogs and the choice of a character show them. */
export const halfFigure = (who: Person | number): Recipe => picture(360, 440, () => person(describe(who)));

/** The same figure in the shade, as it listens to another. */
export const darkFigure = (who: Person | number): Recipe =>
  picture(360, 440, () => person(describe(who)).replace(/#[0-9a-f]{6}\b/gi, (colour) => mix(colour, '#16283c', 0.48)));

/** A face in a square with round corners. */
export const portrait = (who: Person | number, size: number, sky = '#8dcbee'): Recipe =>
  picture(size, size, () =>
    clipped(rect(0, 0, size, size, '#000000', size * 0.17), rect(0, 0, size, size, sky) + face(who, size)),
  );

/** The face fills a square of the given size. */
const face = (who: Person | number, size: number) => {
  const scale = size / 300;
  return at(size / 2 - 180 * scale, size - 312 * scale, person(describe(who)), scale);
};

export const someSky = (number: number) =>
  mix('#8dcbee', [palette.violet, palette.green, palette.yellow, palette.red][number % 4], 0.28);

const describe = (who: Person | number): Person => (typeof who === 'number' ? castMember(who) : who);
