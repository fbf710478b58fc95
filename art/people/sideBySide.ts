import { picture, type Recipe } from '../recipe.ts';
import { mix } from '../paint/colour.ts';
import { sunk } from '../paint/form.ts';
import { person, type Person } from './person.ts';
import { at, clipped, gradient, rect, type Svg } from '../paint/svg.ts';

/** Somebody in a group: where his middle is, and how large he is. Who comes first stands behind. */
type Fellow = readonly [who: Person, middle: number, size: number];

/** People side by side, from the chest up, down to the line where a scene cuts them off. */
export const company = (foot: number, fellows: readonly Fellow[]): Svg =>
  fellows.map(([who, middle, size]) => at(middle - 180 * size, foot - 400 * size, person(who), size)).join('');

/** Somebody whom nobody knows yet: in the dark, but not without a face. */
export const stranger = (who: Person, colour: string, part: number): Svg => sunk(person(who), colour, part);

/** The same as a head in its frame: somebody is still to come. */
export const vacancy = (who: Person, size: number, colour: string): Recipe =>
  picture(size, size, () => {
    const scale = size / 282;
    const light = gradient(
      [
        [0, mix(colour, '#ffffff', 0.55)],
        [1, mix(colour, '#1c0f33', 0.12)],
      ],
      'across',
    );
    const bare = { ...who, holds: undefined, gesture: undefined };
    return clipped(
      rect(0, 0, size, size, '#000000', size * 0.17),
      light.define +
        rect(0, 0, size, size, light.fill) +
        at(-39 * scale, -14 * scale, stranger(bare, mix(colour, '#24124c', 0.62), 0.62), scale),
    );
  });
