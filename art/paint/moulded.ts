import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { gradient, rect, tag, type Svg } from './svg.ts';

/**
 * Gives a flat shape the body of the icon set's things: light falls on it from the top left, and it turns away from the
 * light at the right and below. Shapes that are to stand out from each other are moulded one by one.
 */
export const moulded = (inside: Svg, depth = 8, shade = '#3b1a52'): Svg =>
  tag('g', { filter: `moulded ${depth} ${shade}` }, inside);

/**
 * Gives a whole thing the body and the dark line that the icon set's things have, so that it can stand among them. The line
 * is a deep shade of what it borders on.
 */
export const chunky = (inside: Svg, depth = 6, line = 1.4): Svg =>
  tag('g', { filter: `chunky ${depth} ${line}` }, inside);

/** A soft shadow on what lies behind, to the lower right. */
export const raised = (inside: Svg, high = 8, colour = '#1c0f33', opacity = 0.4): Svg =>
  tag('g', { filter: `shadow ${high} ${colour} ${opacity}` }, inside) + inside;

/** A square tile with light in the middle, so that both a thing and its number stand out upon it. */
export const tile = (rim: string, light: string, deep: string): Recipe =>
  picture(116, 116, () => {
    const ground = gradient(
      [
        [0, light],
        [1, deep],
      ],
      'radial',
    );
    return (
      ground.define +
      moulded(rect(1, 1, 114, 114, rim, 20), 4, shade(rim, 0.4)) +
      moulded(rect(7, 7, 102, 100, ground.fill, 14), 4, rim)
    );
  });
