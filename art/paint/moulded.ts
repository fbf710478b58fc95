import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { gradient, rect, tag, type Svg } from './svg.ts';

/** Where a filter may paint; in the picture's own units, since a straight line has no height to take shares of. */
const AREA = { x: '-50%', y: '-50%', width: '200%', height: '200%' };
/** A whole thing is large, and its line thin. The less is painted, the sooner. */
const CLOSE = { x: '-7%', y: '-7%', width: '114%', height: '114%' };

const filtered = (inside: Svg, steps: Svg, area = AREA): Svg => {
  // Named by what it does: two that are alike may share a name.
  const id = `m${[...steps].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7).toString(36)}`;
  const filter = tag('filter', { id, ...area, 'color-interpolation-filters': 'sRGB' }, steps);
  return tag('defs', {}, filter) + tag('g', { filter: `url(#${id})` }, inside);
};

/** Light or shade along the edges that lie this far from where the shape would be if it were moved. */
const rim = (name: string, x: number, y: number, colour: string, opacity: number): Svg => {
  const soft = Math.hypot(x, y) * 0.55;
  return (
    tag('feOffset', { in: 'SourceAlpha', dx: x, dy: y }) +
    tag('feGaussianBlur', { stdDeviation: Math.round(soft * 100) / 100, result: `${name}Moved` }) +
    tag('feFlood', { 'flood-color': colour, 'flood-opacity': opacity }) +
    tag('feComposite', { operator: 'in', in2: 'SourceAlpha' }) +
    tag('feComposite', { operator: 'out', in2: `${name}Moved`, result: name })
  );
};

/**
 * Gives a flat shape the body of the icon set's things: light falls on it from the top left, and it turns away from the
 * light at the right and below. Shapes that are to stand out from each other are moulded one by one.
 */
export const moulded = (inside: Svg, depth = 8, shade = '#3b1a52'): Svg =>
  filtered(
    inside,
    rim('shade', -depth, -depth * 1.3, shade, 0.5) +
      rim('light', depth * 0.7, depth * 0.9, '#ffffff', 0.42) +
      tag('feMerge', {}, ['SourceGraphic', 'shade', 'light'].map((name) => tag('feMergeNode', { in: name })).join('')),
  );

/**
 * Gives a whole thing the body and the dark line that the icon set's things have, so that it can stand among them. The line
 * is a deep shade of what it borders on.
 */
export function chunky(inside: Svg, depth = 6, line = 1.4): Svg {
  /** Where the thing, moved by so much, no longer covers itself. */
  const edge = (far: number, [r, g, b]: readonly number[], opacity: number, below: string, result: string): Svg =>
    tag('feOffset', { in: 'round', dx: far, dy: far * 1.25 }) +
    tag('feColorMatrix', { values: `0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 0 0 0 ${-opacity} ${opacity}` }) +
    tag('feComposite', { operator: 'atop', in2: below, result });
  return filtered(
    inside,
    tag('feGaussianBlur', { in: 'SourceAlpha', stdDeviation: depth * 0.55, result: 'round' }) +
      edge(-depth, [0.3, 0.06, 0.18], 0.38, 'SourceGraphic', 'shaded') +
      edge(depth * 0.6, [1, 1, 1], 0.5, 'shaded', 'lit') +
      tag('feGaussianBlur', { in: 'SourceGraphic', stdDeviation: line }) +
      tag('feColorMatrix', { values: '.3 0 0 0 .055 0 .3 0 0 .027 0 0 .3 0 .08 0 0 0 14 -1.4', result: 'line' }) +
      tag('feComposite', { in: 'lit', in2: 'line', operator: 'over' }),
    CLOSE,
  );
}

/** A soft shadow on what lies behind, to the lower right. */
export const raised = (inside: Svg, high = 8, colour = '#1c0f33', opacity = 0.4): Svg =>
  // By itself, for a mere shadow is drawn coarsely.
  filtered(
    inside,
    tag('feOffset', { in: 'SourceAlpha', dx: high * 0.35, dy: high }) +
      tag('feGaussianBlur', { stdDeviation: high * 0.6, result: 'cast' }) +
      tag('feFlood', { 'flood-color': colour, 'flood-opacity': opacity }) +
      tag('feComposite', { operator: 'in', in2: 'cast' }),
  ) + inside;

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
