/*
 * Draws the name by painting the same four letter paths again and again, each time in another
 * colour and mostly thinner, with rays about the last letter.
 */
import { palette, shade } from '../paint/colour.ts';
import { at, circle, group, path, stroke, type Point, type Svg } from '../paint/svg.ts';

/** L, u, m and o as rounded strokes. */
const LETTERS = [
  'M62 62 V184 H122',
  'M168 108 V154 Q168 184 197 184 Q226 184 226 154 V108',
  'M274 184 V110 M274 136 Q277 108 303 108 Q328 108 330 136 V184 M330 136 Q333 108 359 108 Q384 108 386 136 V184',
  'M462 106 A40 40 0 1 0 462 186 A40 40 0 1 0 462 106 Z',
];

const lines = (colour: string, width: number): Svg =>
  LETTERS.map((d) =>
    path(d, 'none', {
      stroke: colour,
      'stroke-width': width,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    }),
  ).join('');

/** The game's name: its last letter is a lamp, and it is on. 572 wide and 250 high. */
export function nameSign(): Svg {
  const rays = [-32, 0, 32, 64].map((degrees) => {
    // SVG counts angles from the right with y downwards, so 90 is taken off to make 0 point up:
    // that ray runs from (462, 64) to (462, 46).
    const angle = ((degrees - 90) * Math.PI) / 180;
    return [82, 100].map((far): Point => [462 + Math.cos(angle) * far, 146 + Math.sin(angle) * far]);
  });
  // From the dark edge, 64 wide, down to the glint of 6, each coat leaves a rim of the one below.
  // The lamp's disc goes on before the yellow, which covers its edge.
  return at(
    4,
    0,
    rays.map((ray) => stroke(ray, palette.edge, 18)).join('') +
      rays.map((ray) => stroke(ray, palette.yellow, 9)).join('') +
      group(lines(palette.edge, 64), 'translate(0 6)') +
      lines(palette.edge, 62) +
      lines('#ffffff', 48) +
      circle(462, 146, 30, '#fff6d6') +
      group(lines(shade(palette.yellow, 0.86), 31), 'translate(0 2)') +
      lines(palette.yellow, 29) +
      group(lines('#ffe6a3', 6), 'translate(-5 -6)'),
  );
}
